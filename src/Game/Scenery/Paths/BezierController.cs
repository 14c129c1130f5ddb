namespace Segno.Game;

/// <summary>Moves along a path at a steady pace.</summary>
[ForLevels]
public sealed class BezierController : Component
{
    private float progress;

    [Authored] public BezierPath path = null!;

    /// <summary>Units a second, or pieces of the path.</summary>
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
