using System.Numerics;

namespace Segno.Engine;

/// <summary>Place, turn and size of a scene object. Left-handed, y up, z forward; Euler angles in degrees, turned about z, then x, then y.</summary>
public class Transform : Component
{
    [Authored] public virtual Vector3 LocalPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    [Authored] public Quaternion LocalRotation { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    [Authored] public Vector3 LocalScale { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public Vector3 LocalEulerAngles { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector3 Position { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Quaternion Rotation { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector3 EulerAngles { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Scale with all parents' scales.</summary>
    public Vector3 WorldScale => throw new NotImplementedException();
    public ref readonly Matrix4x4 LocalToWorld => throw new NotImplementedException();
    public Matrix4x4 WorldToLocal => throw new NotImplementedException();
    public Vector3 Forward => throw new NotImplementedException();
    public Vector3 Right => throw new NotImplementedException();
    public Vector3 Up => throw new NotImplementedException();

    public Vector3 ToWorld(Vector3 localPoint) => throw new NotImplementedException();
    public Vector3 ToLocal(Vector3 worldPoint) => throw new NotImplementedException();
    public Vector3 DirectionToWorld(Vector3 localDirection) => throw new NotImplementedException();
    public Vector3 DirectionToLocal(Vector3 worldDirection) => throw new NotImplementedException();

    public void SetPose(Vector3 position, Quaternion rotation) => throw new NotImplementedException();

    /// <summary>Moves along the object's own axes, or the world's.</summary>
    public void Translate(Vector3 delta, bool inWorld = false) => throw new NotImplementedException();

    /// <summary>Turns about the object's own axes, or the world's.</summary>
    public void Rotate(Vector3 eulerAngles, bool inWorld = false) => throw new NotImplementedException();

    public void LookAt(Vector3 worldPoint, Vector3? up = null) => throw new NotImplementedException();
}
