namespace Segno.Game;

/// <summary>Holds an object, and the range of points on this object's path that belong to it.</summary>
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
