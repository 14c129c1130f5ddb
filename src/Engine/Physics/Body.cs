using System.Numerics;

namespace Segno.Engine;

/// <summary>Makes an object move by forces, or as a kinematic one by hand.</summary>
public sealed class Body : Component
{
    [Authored] public bool IsKinematic { get; set; }
    [Authored] public bool UsesGravity { get; set; } = true;
    [Authored] public float Mass { get; set; } = 1;
    [Authored] public float Drag { get; set; }
    [Authored] public Axes FrozenPosition { get; set; }
    [Authored] public Axes FrozenRotation { get; set; }
    [Authored] public Vector3 Velocity { get; set; }

    /// <summary>Radians a second about the world's axes.</summary>
    [Authored] public Vector3 AngularVelocity { get; set; }

    /// <summary>Goes the whole way, stopped by nothing; the next step reports all that was crossed, in order.</summary>
    public void Move(Vector3 delta) => throw new NotImplementedException();

    /// <summary>Acts over the next physics step: velocity changes by force / mass x step.</summary>
    public void AddForce(Vector3 force) => throw new NotImplementedException();
    public void AddImpulse(Vector3 impulse) => throw new NotImplementedException();
    public void AddTorque(Vector3 torque) => throw new NotImplementedException();
}
