namespace Segno.Game;

/// <summary>Rises from the ground at a moment of the song, and tumbles.</summary>
public sealed class Antigravity : TimeAnimator
{
    // Nearly half a turn: a whole half has no shortest way.
    private static readonly Vector3 Tumble = new(179, 179, 0);

    private Vector3 startingTpos;
    private Vector3 startingTrot;

    [Authored] public float duration = 2;

    /// <summary>Of each tumble.</summary>
    [Authored] public float rotationDuration = 2;
    [Authored] public float high = 25;

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Tween.KillAll(Transform);
        (Transform.Position, Transform.EulerAngles) = (startingTpos, startingTrot);
    }

    protected override void Start()
    {
        (startingTpos, startingTrot) = (Transform.Position, Transform.EulerAngles);
        base.Start();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        Tween.Position(this, Transform, Transform.Position + new Vector3(0, high, 0), duration, Axes.Y).SetEase(Ease.Linear);
        Tween.Rotation(this, Transform, Transform.EulerAngles + Tumble, rotationDuration)
            .SetLoops((int)Maths.SafeRatio(duration, rotationDuration), LoopKind.Incremental);
    }
}
