using System.Globalization;
using System.Numerics;

namespace Segno.Engine;

/// <summary>Reads polygons, including concave ones, and cuts them into triangles.</summary>
internal static class Outline
{
    /// <summary>
    /// Reads corners such as "0,0 2,0 1,3.5" and returns them anticlockwise, even if they are clockwise in the text. Returns an empty array if the
    /// text is invalid or the polygon has no area.
    /// </summary>
    public static Vector2[] Read(ReadOnlySpan<char> text)
    {
        var corners = new List<Vector2>();
        foreach (var range in text.Split(' '))
        {
            var corner = text[range];
            var comma = corner.IndexOf(',');
            if (comma < 0 || !TryRead(corner[..comma], out var x) || !TryRead(corner[(comma + 1)..], out var y)) return [];
            corners.Add(new(x, y));
        }

        var area = AreaOf(corners);
        if (area < 0) corners.Reverse();
        return area == 0 ? [] : [.. corners];
    }

    /// <summary>
    /// Returns how much of the polygon's area <see cref="Cut"/> fills, from 0 to 1. The share is below 1 if the outline crosses or touches itself.
    /// </summary>
    public static float ShareFilled(Vector2[] corners)
    {
        var area = AreaOf(corners);
        // Triangles that are clockwise face away and stay invisible.
        var filled = Cut(corners).Sum(triangle => Math.Max(Cross(corners[triangle.B] - corners[triangle.A], corners[triangle.C] - corners[triangle.A]), 0));
        return Math.Min(filled / area, area / filled);
    }

    /// <summary>
    /// Cuts the polygon into triangles: repeatedly removes a corner whose triangle contains no other corner. What is left of an outline that crosses or
    /// touches itself stays empty.
    /// </summary>
    public static IEnumerable<(int A, int B, int C)> Cut(Vector2[] corners)
    {
        var left = Enumerable.Range(0, corners.Length).ToList();
        for (var tries = 0; left.Count > 3 && tries < left.Count; tries++)
        {
            var (a, b, c) = (left[^1], left[0], left[1]);
            left.RemoveAt(0);
            if (IsFree(a, b, c))
            {
                yield return (a, b, c);
                tries = -1;
            }
            else
            {
                left.Add(b);
            }
        }

        if (left.Count == 3) yield return (left[0], left[1], left[2]);

        bool IsFree(int a, int b, int c) => Cross(corners[b] - corners[a], corners[c] - corners[b]) >= 0
            && !left.Exists(other => other != a && other != c && IsInside(corners[other], corners[a], corners[b], corners[c]));
    }

    // Returns twice the area; negative if the corners are clockwise.
    private static float AreaOf(IReadOnlyList<Vector2> corners)
    {
        var area = 0f;
        for (var i = 0; i < corners.Count; i++) area += Cross(corners[i], corners[(i + 1) % corners.Count]);
        return area;
    }

    private static bool IsInside(Vector2 place, Vector2 a, Vector2 b, Vector2 c) =>
        Cross(b - a, place - a) >= 0 && Cross(c - b, place - b) >= 0 && Cross(a - c, place - c) >= 0;

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private static bool TryRead(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
