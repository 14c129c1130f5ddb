namespace Segno.Game;

/// <summary>Connects a range of points on a path with an object. This is only for authors of levels; the game does not use it.</summary>
[ForLevels]
[IgnoredMembers("TransformObject", "minIndex", "maxIndex")]
public sealed class BezierPathTransformer : Component
{
    private BezierPath? bezierPath;

    public BezierPath? BezierPath
    {
        get
        {
            if (bezierPath == null) bezierPath = SceneObject.Get<BezierPath>();
            return bezierPath;
        }
    }
}
