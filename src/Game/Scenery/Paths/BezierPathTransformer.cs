namespace Segno.Game;

/// <summary>
/// Records which points of this object's path belong to <see cref="TransformObject"/>, for authors of levels. The game does not use it.
/// </summary>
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
