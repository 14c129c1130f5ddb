namespace Segno.Game;

/// <summary>Moves its object along a path.</summary>
[ForLevels]
public sealed class BezierController : Component
{
    private float progress;

    [Authored] public BezierPath path = null!;

    /// <summary>Speed in units a second if <see cref="byDist"/> is true, otherwise in path segments a second.</summary>
    [Authored] public float speed = 1;
    [Authored] public bool byDist;
    [Authored] public bool playMode;

    protected override void Update()
    {
        if (!playMode) return;
        progress += speed * Clock.FrameTime;
        Transform.Position = byDist ? path.GetPositionByDistance(progress) : path.GetPositionByT(progress);
    }
}
