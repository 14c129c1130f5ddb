namespace Segno.Game;

/// <summary>Lifts its object from the ground at its trigger time in the song, and lets the object tumble.</summary>
public sealed class Antigravity : TimeAnimator
{
    // Slightly less than half a rotation: at exactly 180 degrees the shortest direction is undefined.
    private static readonly Vector3 Tumble = new(179, 179, 0);

    // The initial position and rotation; null until the object has started.
    private (Vector3 Position, Vector3 Angles)? start;

    [Authored] public float duration = 2;

    /// <summary>Duration of each tumble in seconds.</summary>
    [Authored] public float rotationDuration = 2;
    [Authored] public float high = 25;

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Tween.KillAll(Transform);
        if (start is { } pose) (Transform.Position, Transform.EulerAngles) = pose;
    }

    protected override void Start()
    {
        start = (Transform.Position, Transform.EulerAngles);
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
