namespace Segno.Game;

/// <summary>A piece of a laid course: begins at one tap and ends at the next.</summary>
[ForLevels]
public abstract class ObjectBase : Component
{
    [Authored] public Transform tile = null!;

    /// <summary>World rotations of pieces that run to either side.</summary>
    [Authored] public Quaternion left = Maths.FromEuler(new(0, -45, 0));
    [Authored] public Quaternion right = Maths.FromEuler(new(0, 45, 0));

    /// <summary>Last values of the tile.</summary>
    protected Vector3 targetPosition;
    protected Vector3 targetScale = Vector3.One;

    /// <summary>In the piece's own space.</summary>
    protected Vector3 endPosition;
    protected float trackWidth;

    /// <summary>How far the tile lies beside the middle.</summary>
    public virtual float ShiftX => 0;
    public Vector3 EndPosition => Transform.ToWorld(endPosition);

    /// <summary>Time of the tap at which the piece begins.</summary>
    public float TapTime { get; private set; }

    public abstract void SetLength(float length);

    /// <summary>Puts the piece into the course; <paramref name="direction"/> leads it to the right.</summary>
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

    /// <summary>Moves something to a height of the world.</summary>
    public void SetPositionY(Transform moved, float y)
    {
        targetPosition = moved.Position with { Y = y };
        moved.Position = targetPosition;
    }
}
