namespace Segno.Game;

/// <summary>A piece of a generated course. It begins at a tap, or at the start of the course, and ends at the next tap.</summary>
[ForLevels]
public abstract class ObjectBase : Component
{
    [Authored] public Transform tile = null!;

    /// <summary>World rotation of pieces that run to the left.</summary>
    [Authored] public Quaternion left = Maths.FromEuler(new(0, -45, 0));
    [Authored] public Quaternion right = Maths.FromEuler(new(0, 45, 0));

    protected Vector3 targetPosition;
    protected Vector3 targetScale = Vector3.One;

    /// <summary>End of the piece in its local space.</summary>
    protected Vector3 endPosition;
    protected float trackWidth;

    /// <summary>Sideways distance of the tile from the middle of the piece, in units.</summary>
    public virtual float ShiftX => 0;
    public Vector3 EndPosition => Transform.ToWorld(endPosition);

    /// <summary>Time in seconds at which the piece begins.</summary>
    public float TapTime { get; private set; }

    public abstract void SetLength(float length);

    /// <summary>Places the piece in the course. The piece runs to the right if <paramref name="direction"/> is true, otherwise to the left.</summary>
    public virtual void Setup(Transform parent, float length, float time, float width, Vector3 position, bool direction, bool side)
    {
        SceneObject.SetParent(parent.SceneObject);
        trackWidth = width;
        SetLength(length);
        TapTime = time;
        Transform.SetPose(position, direction ? right : left);
        targetPosition = tile.LocalPosition with { X = direction ? -ShiftX : ShiftX };
        tile.LocalPosition = targetPosition;
    }

    public void SetLayer(int layer) => SetLayerRecursively(SceneObject, layer);

    public void SetLayerRecursively(SceneObject tree, int layer) => tree.SetLayer(layer);

    /// <summary>Moves an object to a height in the world.</summary>
    public void SetPositionY(Transform moved, float y)
    {
        targetPosition = moved.Position with { Y = y };
        moved.Position = targetPosition;
    }
}
