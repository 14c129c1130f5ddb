namespace Segno.Game;

/// <summary>A sky that turns while the line runs, faster for a moment at given times.</summary>
public sealed class skyWest : MultiTimeAnimator
{
    private const float BurstSeconds = 0.4f;

    private LevelBase? level;
    private Quaternion startRotation;
    private bool isBursting;

    /// <summary>Degrees a second.</summary>
    [Authored] public float mainRotationSpeed;

    /// <summary>Speed that a burst adds, as a multiple of the steady one.</summary>
    [Authored] public float burstMultipler;

    // Of bursts that overlap, the first to end ends them all.
    public override void OnTimeTrigger()
    {
        isBursting = true;
        After(BurstSeconds, () => isBursting = false);
    }

    protected override void Start()
    {
        isBursting = false;
        startRotation = Transform.LocalRotation;
        level = LevelsController.FocusedOrCurrentLevel;
        if (level != null) Listen(level.OnInited, RunPrepared);
        base.Start();
    }

    protected override void PhysicsStep()
    {
        if (GameCharacter.Instance is { HeroObject.Started: true })
            Transform.Rotate(new((isBursting ? 1 + burstMultipler : 1) * mainRotationSpeed * Clock.PhysicsStep, 0, 0));
    }

    // As far as it has turned when a run from the beginning comes there.
    private void RunPrepared()
    {
        DelayedCall.CancelAll(this);
        isBursting = false;
        var time = level!.InitStartPosition.OrNone()?.SoundtrackTime ?? 0;
        var bursts = timeTriggers.Count(burst => burst < time);
        Transform.LocalRotation = startRotation;
        Transform.Rotate(new(mainRotationSpeed * (time + bursts * BurstSeconds * burstMultipler), 0, 0));
    }
}
