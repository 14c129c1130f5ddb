namespace Segno.Game;

/// <summary>A sky that rotates while the line runs, with short bursts of speed at given times.</summary>
public sealed class skyWest : MultiTimeAnimator
{
    private const float BurstSeconds = 0.4f;

    private LevelBase? level;
    private Quaternion startRotation;
    private bool isBursting;

    /// <summary>Rotation speed in degrees a second.</summary>
    [Authored] public float mainRotationSpeed;

    /// <summary>Additional speed during a burst, as a multiple of the steady speed.</summary>
    [Authored] public float burstMultipler;

    // Starts a burst. If bursts overlap, the end of the first one ends all of them.
    public override void OnTimeTrigger()
    {
        // The rotation at the start of a run already includes the bursts before it.
        if (TimeAnimator.Lateness > 0) return;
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

    // Turns the sky to the rotation that fits the start time of the run.
    private void RunPrepared()
    {
        DelayedCall.CancelAll(this);
        isBursting = false;
        var time = level!.InitStartPosition.OrNull()?.SoundtrackTime ?? 0;
        var bursts = timeTriggers.Count(burst => time - burst > TimeAnimator.LateTime);
        Transform.LocalRotation = startRotation;
        Transform.Rotate(new(mainRotationSpeed * (time + bursts * BurstSeconds * burstMultipler), 0, 0));
    }
}
