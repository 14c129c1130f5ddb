using System.Numerics;

namespace Segno.Tools;

/// <summary>Points on circles, for flat shapes.</summary>
internal static class Arcs
{
    /// <summary>Returns a part of a circle. Its angle in degrees changes from `from` to `to`.</summary>
    public static Vector2[] Arc(Vector2 middle, float radius, float from, float to) =>
        [.. Outlines.Spiral(new(from, to), new(radius), default).Select(point => middle + point.AsVector2())];

    /// <summary>Returns a rectangle with round corners.</summary>
    public static Vector2[] Rounded(Vector2 from, Vector2 to, float radius)
    {
        var (left, right, low, high) = (from.X + radius, to.X - radius, from.Y + radius, to.Y - radius);
        return [.. Arc(new(right, high), radius, 0, 90), .. Arc(new(left, high), radius, 90, 180), .. Arc(new(left, low), radius, 180, 270),
            .. Arc(new(right, low), radius, 270, 360)];
    }
}
