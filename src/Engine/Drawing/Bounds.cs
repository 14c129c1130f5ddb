using System.Numerics;

namespace Segno.Engine;

/// <summary>An axis-aligned bounding box, by its centre and size.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Size)
{
    public Vector3 Min => Center - Size / 2;
    public Vector3 Max => Center + Size / 2;
    public static Bounds FromMinMax(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);
    /// <summary>Returns whether a part of the line from `from` to `from + way` lies inside the box.</summary>
    internal bool IsCrossed(Vector3 from, Vector3 way)
    {
        // The tiny offset avoids a division by 0. Without it, the test would miss lines that run exactly within a side of the box.
        var back = Vector3.One / (way + new Vector3(1e-9f));
        var (one, other) = ((Min - from) * back, (Max - from) * back);
        var (enter, leave) = (Vector3.Min(one, other), Vector3.Max(one, other));
        return Math.Max(Math.Max(enter.X, enter.Y), Math.Max(enter.Z, 0)) <= Math.Min(Math.Min(leave.X, leave.Y), Math.Min(leave.Z, 1));
    }

    public Bounds Including(Bounds other) => FromMinMax(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));
}
