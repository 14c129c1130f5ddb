namespace Segno.Game;

/// <summary>Animates its object with one tween, once or repeatedly with random pauses.</summary>
[ForLevels]
[IgnoredMembers("TEST")]
public abstract class RepeatedTween : Component
{
    /// <summary>Whether the animation starts when the component is enabled.</summary>
    [Authored] public bool startOnEnable;
    [Authored] public Ease easeType;
    [Authored] public float delayAtStart;
    [Authored] public float duration = 1;
    [Authored] public bool loop;
    [Authored] public float loopDelayFrom;
    [Authored] public float loopDelayTo;

    public bool isAnim { get; private protected set; }

    private protected Tween? Motion { get; set; }

    private protected void Begin() => Begin(delayAtStart);

    /// <summary>Creates the tween, without delay and callbacks.</summary>
    private protected abstract Tween Make();

    /// <summary>Stops the current animation before the next one starts.</summary>
    private protected abstract void Interrupt();

    private protected abstract void End();

    protected override void OnEnable()
    {
        if (startOnEnable) Begin();
    }

    protected override void OnDisable()
    {
        if (startOnEnable) End();
    }

    private void Begin(float delay)
    {
        if (isAnim) Interrupt();
        isAnim = true;
        Motion = Make().SetDelay(delay).OnComplete(loop ? BeginAgain : End);
        if (easeType != Ease.Unset) Motion.SetEase(easeType);
    }

    private void BeginAgain() => Begin(Chance.Range(loopDelayFrom, loopDelayTo));
}
