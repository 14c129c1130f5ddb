using System.Numerics;

namespace Segno.Engine;

/// <summary>How a loose body moves and how hard it is to turn from that.</summary>
internal sealed class Momentum
{
    /// <summary>Of everything that no push can move.</summary>
    public static readonly Momentum Fixed = new();

    public Vector3 Velocity;
    public Vector3 Spin;

    /// <summary>Middle of the mass, around which it turns.</summary>
    public Vector3 Center;

    // Speed gained by one unit of push along each axis, and spin gained by one unit of turning about each.
    private Vector3 lightness;
    private Vector3 turnX;
    private Vector3 turnY;
    private Vector3 turnZ;

    /// <summary>Takes the weight of a box of the given size; zero in the free axes holds them.</summary>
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

    /// <summary>Speed that one unit of push in the direction gives to the place at the end of the arm.</summary>
    public float Yield(Vector3 direction, Vector3 arm) =>
        Vector3.Dot(direction * direction, lightness) + Vector3.Dot(Vector3.Cross(Turn(Vector3.Cross(arm, direction)), arm), direction);

    public Vector3 Turn(Vector3 torque) => turnX * torque.X + turnY * torque.Y + turnZ * torque.Z;
}
