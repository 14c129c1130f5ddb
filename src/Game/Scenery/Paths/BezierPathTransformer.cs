namespace Segno.Game;

/// <summary>Names an object and the points of the path on its own object that concern it.</summary>
[ForLevels]
public sealed class BezierPathTransformer : Component
{
    private BezierPath? bezierPath;

    [Authored] public Transform? TransformObject;
    [Authored] public int minIndex;
    [Authored] public int maxIndex = -1;

    public BezierPath? BezierPath
    {
        get
        {
            if (bezierPath == null) bezierPath = SceneObject.Get<BezierPath>();
            return bezierPath;
        }
    }
}
