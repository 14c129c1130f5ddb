using System.Numerics;

namespace Segno.Engine;

/// <summary>The view frustum: the space that a camera sees.</summary>
internal readonly struct Frustum
{
    private readonly Vector4 left, right, low, high, near, far;

    public Frustum(in Matrix4x4 view, in Matrix4x4 projection)
    {
        var m = view * projection;
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        left = w + x;
        right = w - x;
        low = w + y;
        high = w - y;
        near = z;
        far = w - z;
    }

    /// <summary>Returns false only if the box lies outside. Can return true for a box outside, for example near a corner of the frustum.</summary>
    public bool Sees(in Bounds box)
    {
        var (middle, reach) = (new Vector4(box.Center, 1), new Vector4(box.Size / 2, 0));
        return IsInside(left, middle, reach) && IsInside(right, middle, reach) && IsInside(low, middle, reach)
            && IsInside(high, middle, reach) && IsInside(near, middle, reach) && IsInside(far, middle, reach);
    }

    private static bool IsInside(Vector4 plane, Vector4 middle, Vector4 reach) => Vector4.Dot(plane, middle) + Vector4.Dot(Vector4.Abs(plane), reach) >= 0;
}
