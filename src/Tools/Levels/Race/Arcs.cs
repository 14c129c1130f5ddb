using System.Numerics;

namespace Segno.Tools;

/// <summary>Points on circles, for flat shapes.</summary>
internal static class Arcs
{
    /// <summary>Returns a part of a circle. Its angle in degrees changes from `from` to `to`.</summary>
    public static Vector2[] Arc(Vector2 middle, float radius, float from, float to) =>
        [.. Outlines.Spiral(new(from, to), new(radius), default).Select(point => middle + point.AsVector2())];
}
