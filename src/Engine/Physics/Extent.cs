/*
 * Immutable bounds for quick overlap tests: every operation returns a new box, and callers must
 * pass corners with `min` no greater than `max` on each axis, because the tests compare them
 * unsorted.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>An axis-aligned bounding box, stored as two opposite corners.</summary>
internal readonly struct Extent(Vector3 min, Vector3 max)
{
    public readonly Vector3 Min = min;
    public readonly Vector3 Max = max;

    /// <summary>Half the surface area of the box.</summary>
    public float Surface
    {
        get
        {
            var size = Max - Min;
            // A box of 1 by 2 by 3 gives 2 + 6 + 3 = 11.
            return size.X * size.Y + size.Y * size.Z + size.Z * size.X;
        }
    }

    public Extent With(in Extent other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public Extent Grown(float margin) => new(Min - new Vector3(margin), Max + new Vector3(margin));

    public Extent Moved(Vector3 way) => new(Min + way, Max + way);

    /// <summary>
    /// Covers the whole movement, start included: a `way` of (2, 0, -1) raises `Max.X` by 2 and
    /// lowers `Min.Z` by 1.
    /// </summary>
    public Extent Stretched(Vector3 way) => new(Min + Vector3.Min(way, default), Max + Vector3.Max(way, default));

    /// <summary>Transforms this box and returns the smallest axis-aligned box around the result.</summary>
    public Extent Through(in Matrix4x4 matrix)
    {
        var center = Vector3.Transform((Min + Max) / 2, matrix);
        var half = (Max - Min) / 2;
        // Each matrix row is where a box axis ends up. Summing absolute values finds the farthest
        // corner without transforming all eight.
        var reach = Vector3.Abs(half.X * new Vector3(matrix.M11, matrix.M12, matrix.M13))
            + Vector3.Abs(half.Y * new Vector3(matrix.M21, matrix.M22, matrix.M23))
            + Vector3.Abs(half.Z * new Vector3(matrix.M31, matrix.M32, matrix.M33));
        return new(center - reach, center + reach);
    }

    /// <summary>
    /// Boxes that only share a border count as touching.
    /// </summary>
    public bool Touches(in Extent other) =>
        Min.X <= other.Max.X && Max.X >= other.Min.X && Min.Z <= other.Max.Z && Max.Z >= other.Min.Z && Min.Y <= other.Max.Y && Max.Y >= other.Min.Y;

    public bool Contains(in Extent other) =>
        Min.X <= other.Min.X && Max.X >= other.Max.X && Min.Y <= other.Min.Y && Max.Y >= other.Max.Y && Min.Z <= other.Min.Z && Max.Z >= other.Max.Z;
}
