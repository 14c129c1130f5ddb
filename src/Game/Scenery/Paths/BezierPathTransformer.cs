namespace Segno.Game;

/// <summary>Assigns an object to a range of points on the path of this component's object.</summary>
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
