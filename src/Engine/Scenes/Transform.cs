using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// The position, rotation and scale of a scene object. Coordinates are left-handed, with y up and z forward. Euler angles are in degrees.
/// </summary>
[ForLevels]
public class Transform : Component
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;

    // The angles to which `LocalEulerAngles` was set, converted to the range from 0 to 360; null if the rotation was set in another way.
    private Vector3? localEuler;
    private Matrix4x4 localToWorld;
    private bool isUpToDate;

    // The previous transform, for frame interpolation. Null for objects that never move, which saves memory.
    private PreviousPose? departure;

    [Authored]
    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MarkMoved();
        }
    }

    [Authored]
    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            localEuler = null;
            MarkMoved();
        }
    }

    [Authored]
    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 LocalEulerAngles
    {
        get => localEuler ?? Maths.ToEuler(localRotation);
        set
        {
            localRotation = Maths.FromEuler(value);
            localEuler = new(Maths.Repeat(value.X, 360), Maths.Repeat(value.Y, 360), Maths.Repeat(value.Z, 360));
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Above is { } above ? above.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Above is { } above ? above.Rotation * localRotation : localRotation;
        set => LocalRotation = Above is { } above ? Quaternion.Inverse(above.Rotation) * value : value;
    }

    public Vector3 EulerAngles
    {
        get => Above is null ? LocalEulerAngles : Maths.ToEuler(Rotation);
        set
        {
            if (Above is null) LocalEulerAngles = value;
            else Rotation = Maths.FromEuler(value);
        }
    }

    /// <summary>The scale, multiplied by the scales of all parents.</summary>
    public Vector3 WorldScale => Above is { } above ? above.WorldScale * localScale : localScale;

    public ref readonly Matrix4x4 LocalToWorld
    {
        get
        {
            if (!isUpToDate)
            {
                var local = Matrix4x4.CreateFromQuaternion(localRotation);
                local.X *= localScale.X;
                local.Y *= localScale.Y;
                local.Z *= localScale.Z;
                local.W = new(LocalPosition, 1);
                localToWorld = Above is { } above ? local * above.LocalToWorld : local;
                isUpToDate = true;
            }

            return ref localToWorld;
        }
    }

    /// <summary>The matrix that converts world coordinates to local coordinates; all zeros if `LocalScale` is 0 along an axis.</summary>
    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : default;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>
    /// Whether the object has moved since the last frame in a way that can be interpolated. False after jumps. Valid only while frames are interpolated.
    /// </summary>
    internal bool HasMoved => departure?.Picture == InBetween.NextPicture && InBetween.IsNear(departure.From.Translation, LocalToWorld.Translation);

    /// <summary>
    /// The transform at which frame interpolation starts, when it draws pictures between two frames. Valid only if <see cref="HasMoved"/> is true.
    /// </summary>
    internal Matrix4x4 LastLocalToWorld => departure is null ? LocalToWorld : InBetween.Origin(departure.From, LocalToWorld);

    /// <summary>The movement since the last frame, in world space; 0 if <see cref="HasMoved"/> is false.</summary>
    internal Vector3 Way => HasMoved ? LocalToWorld.Translation - departure!.From.Translation : default;

    /// <summary>
    /// A number that changes when the object or one of its parents moves. Read the world transform after each change; otherwise, the next movement of a
    /// parent may not change the number.
    /// </summary>
    internal int MoveCount { get; private set; }

    /// <summary>Whether the physics must be informed of the next movement, because the object has colliders.</summary>
    internal bool IsWatched;

    // Lets scene files activate and deactivate the object, because they can call only components.
    [SceneCallable] internal bool IsActive { get => SceneObject.IsActive; set => SceneObject.IsActive = value; }

    private protected Transform? Above => SceneObject?.Parent?.Transform;

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, LocalToWorld);
    public Vector3 ToLocal(Vector3 worldPoint) => Vector3.Transform(worldPoint, WorldToLocal);
    public Vector3 DirectionToWorld(Vector3 localDirection) => Vector3.Transform(localDirection, Rotation);
    public Vector3 DirectionToLocal(Vector3 worldDirection) => Vector3.Transform(worldDirection, Quaternion.Inverse(Rotation));

    public void SetPose(Vector3 position, Quaternion rotation)
    {
        Rotation = rotation;
        Position = position;
    }

    /// <summary>Moves the object along its own axes, or along the world's axes if `inWorld` is true.</summary>
    public void Translate(Vector3 delta, bool inWorld = false) => Position += inWorld ? delta : DirectionToWorld(delta);

    /// <summary>Rotates the object about its own axes, or about the world's axes if `inWorld` is true.</summary>
    public void Rotate(Vector3 eulerAngles, bool inWorld = false)
    {
        var turn = Maths.FromEuler(eulerAngles);
        if (inWorld) Rotation = turn * Rotation;
        else LocalRotation = localRotation * turn;
    }

    public void LookAt(Vector3 worldPoint, Vector3? up = null)
    {
        var way = worldPoint - Position;
        if (way.LengthSquared() > 0) Rotation = Maths.LookRotation(way, up);
    }

    internal void SetWorldPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var above = Above?.WorldScale ?? Vector3.One;
        LocalScale = new(Share(scale.X, above.X), Share(scale.Y, above.Y), Share(scale.Z, above.Z));
        SetPose(position, rotation);

        static float Share(float own, float above) => above == 0 ? own : own / above;
    }

    internal virtual void MarkParentChanged() => MarkMoved();

    internal void MarkMoved()
    {
        MoveCount++;
        if (IsWatched) Space.NoteMove(this);
        // If the matrix is outdated already, the matrices of all children are outdated, too.
        if (!isUpToDate) return;
        isUpToDate = false;
        if (InBetween.IsOn && departure?.Picture != InBetween.NextPicture)
        {
            departure ??= new();
            (departure.From, departure.Picture) = (localToWorld, InBetween.NextPicture);
        }

        foreach (var child in SceneObject.ChildList) child.Transform.MarkMoved();
    }

    // The transform that an object had before its first movement in a frame, and the number of that frame.
    private sealed class PreviousPose
    {
        public Matrix4x4 From;
        public long Picture;
    }
}
