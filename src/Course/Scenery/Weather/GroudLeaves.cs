namespace Segno.Game;

/// <summary>
/// Leaves that lie still on the course until the line comes near, and then blow away. Their particle system must emit them in a burst at its
/// beginning.
/// </summary>
public sealed class GroudLeaves : TimeAnimator
{
    private const float SettleTime = 0.5f;

    private ParticleSystem? emitter;

    /// <summary>Seconds between the line's arrival and the movement; below 0 the leaves move earlier.</summary>
    [Authored] public float TriggerTimeOffset = -0.5f;

    [SceneCallable] public void Play() => emitter.OrNull()?.Play();

    public override void Init(LevelBase _level)
    {
        Settle();
        base.Init(_level);
    }

    public override void ResetAnimation()
    {
        Settle();
        base.ResetAnimation();
    }

    protected override void Start()
    {
        TriggerTime = Transform.Position.Z / (Hero.SPEED / GameCharacter.DiagonalLength) + TriggerTimeOffset;
        emitter = SceneObject.Get<ParticleSystem>();
        Play();
        Settle();
        base.Start();
    }

    protected override void OnEnable()
    {
        Settle();
        base.OnEnable();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        Play();
    }

    private void Settle()
    {
        if (emitter == null) return;
        Routine.StopAll(this);
        Run(Freeze(emitter));
    }

    // Emits leaves for one frame and then pauses the system, so that they hang still.
    private static IEnumerator Freeze(ParticleSystem leaves)
    {
        yield return Wait.Seconds(SettleTime);
        leaves.Stop(clear: true);
        yield return Wait.EndOfFrame;
        leaves.Play();
        yield return Wait.EndOfFrame;
        leaves.Pause();
    }
}
