using System.Numerics;

namespace Segno.Engine;

/// <summary>The velocity and the inertia of a body.</summary>
internal sealed class Momentum
{
    /// <summary>The shared momentum of all colliders that cannot be pushed.</summary>
    public static readonly Momentum Fixed = new();

    public Vector3 Velocity;
    public Vector3 Spin;

    /// <summary>The centre of mass, around which the body rotates.</summary>
    public Vector3 Center;

    // `lightness` is the velocity that an impulse of 1 causes along each axis. `turnX`, `turnY` and `turnZ` are the angular velocities that an
    // angular impulse of 1 about each axis causes.
    private Vector3 lightness;
    private Vector3 turnX;
    private Vector3 turnY;
    private Vector3 turnZ;

    /// <summary>
    /// Calculates the inertia of a box of this size. A 0 in `freeMoves` freezes the movement along that axis. A 0 in `freeTurns` freezes the rotation
    /// about that axis.
    /// </summary>
    public void Weigh(float mass, Vector3 center, Quaternion rotation, Vector3 size, Vector3 freeMoves, Vector3 freeTurns)
    {
        Center = center;
        lightness = freeMoves / mass;
        var squares = size * size;
        var ease = new Vector3(12 / mass) / Vector3.Max(new(squares.Y + squares.Z, squares.Z + squares.X, squares.X + squares.Y), new(1e-4f));
        var back = Quaternion.Conjugate(rotation);
        turnX = Column(Vector3.UnitX);
        turnY = Column(Vector3.UnitY);
        turnZ = Column(Vector3.UnitZ);

        Vector3 Column(Vector3 axis) => Vector3.Transform(Vector3.Transform(axis * freeTurns, back) * ease, rotation) * freeTurns;
    }

    public Vector3 SpeedAt(Vector3 arm) => Velocity + Vector3.Cross(Spin, arm);

    public void Push(Vector3 impulse, Vector3 arm)
    {
        Velocity += impulse * lightness;
        Spin += Turn(Vector3.Cross(arm, impulse));
    }

    /// <summary>
    /// Returns how much an impulse of 1 changes the speed of a point of the body. Both the impulse and the speed are along `direction`. `arm` leads
    /// from the centre of mass to the point.
    /// </summary>
    public float Yield(Vector3 direction, Vector3 arm) =>
        Vector3.Dot(direction * direction, lightness) + Vector3.Dot(Vector3.Cross(Turn(Vector3.Cross(arm, direction)), arm), direction);

    public Vector3 Turn(Vector3 torque) => turnX * torque.X + turnY * torque.Y + turnZ * torque.Z;
}
