using System.Globalization;
using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Outlines of flat shapes, and curves for them.</summary>
internal static class Outlines
{
    /// <summary>Returns a smooth curve through some points. Its steps are short enough for shapes as large as the screen.</summary>
    public static Vector3[] Curve(params ReadOnlySpan<Vector3> points) => Ink.Round(Ink.Round(points));

    /// <summary>Returns a point at an angle in degrees from the origin and at a distance from it.</summary>
    public static Vector3 Around(float angle, float away) => new(away * MathF.Cos(angle * Maths.Radians), away * MathF.Sin(angle * Maths.Radians), 0);

    /// <summary>
    /// Returns a part of a spiral around the origin, for <see cref="Ink.Stroke"/>. Its angle in degrees, its radius and its width change evenly from X to Y.
    /// </summary>
    public static Vector3[] Spiral(Vector2 angle, Vector2 radius, Vector2 width)
    {
        const float step = 6;
        var steps = Math.Max((int)(MathF.Abs(angle.Y - angle.X) / step), 1);
        return [.. Enumerable.Range(0, steps + 1).Select(i => (float)i / steps).Select(share =>
            Around(float.Lerp(angle.X, angle.Y, share), float.Lerp(radius.X, radius.Y, share)) with { Z = float.Lerp(width.X, width.Y, share) })];
    }

    /// <summary>Returns the outlines of a limb with round ends, for <see cref="Pages.DrawAll"/>. The z value of a joint is the width there.</summary>
    public static string[] Limb(params Vector3[] joints) =>
        [Thin(Ink.Stroke(Curve(joints))), .. new[] { joints[0], joints[^1] }.Select(static end => Oval(end.X, end.Y, end.Z, end.Z))];

    /// <summary>Returns the outline of a circle that can be as large as the screen.</summary>
    public static string Disc(Vector2 middle, float radius) => Oval(middle.X, middle.Y, 2 * radius, 2 * radius);

    /// <summary>Returns the corners of a circle.</summary>
    public static Vector2[] Circle(Vector2 middle, float radius)
    {
        const int corners = 32;
        return [.. Enumerable.Range(0, corners).Select(i => MathF.SinCos(MathF.Tau * i / corners))
            .Select(corner => middle + radius * new Vector2(corner.Cos, corner.Sin))];
    }

    /// <summary>Returns the corners of a symmetrical shape. `half` is its right half, from the bottom to the top.</summary>
    public static Vector3[] Twofold(params Vector3[] half) =>
        [.. half, .. half.Reverse().Where(static corner => corner.X > 0).Select(static corner => corner with { X = -corner.X })];

    /// <summary>Returns the shape with each corner moved outwards, for a thick edge behind the shape.</summary>
    public static Vector2[] Widened(Vector2[] shape, float by)
    {
        // A sharp corner does not move farther than this number of widths.
        const float farthest = 2;
        Vector2[] corners = [.. shape.Where((corner, i) => Vector2.Distance(corner, shape[(i + 1) % shape.Length]) > 0.05f)];
        var area = corners.Select((corner, i) => corner.X * After(i).Y - corner.Y * After(i).X).Sum();
        return [.. corners.Select((corner, i) =>
        {
            var (to, from) = (Outwards(After(i) - corner), Outwards(corner - corners[(i + corners.Length - 1) % corners.Length]));
            var middle = Vector2.Normalize(to + from);
            return corner + middle * by * Math.Min(1 / MathF.Max(Vector2.Dot(middle, to), 0.01f), farthest);
        })];

        Vector2 After(int i) => corners[(i + 1) % corners.Length];

        Vector2 Outwards(Vector2 edge) => Vector2.Normalize(new Vector2(edge.Y, -edge.X) * MathF.Sign(area));
    }

    /// <summary>Returns the corners of a symmetrical shape. `half` is its right half, from the top to the bottom.</summary>
    public static Vector2[] Halves(params Vector2[] half) =>
        [.. half, .. half.Reverse().Where(static corner => corner.X != 0).Select(static corner => corner with { X = -corner.X })];

    /// <summary>Returns a smooth curve through some points.</summary>
    public static Vector2[] Smooth(params Vector2[] points) =>
        [.. Ink.Round([.. points.Select(static point => new Vector3(point, 0))]).Select(static point => new Vector2(point.X, point.Y))];

    /// <summary>Returns a smooth curve whose steps are short enough for shapes as large as the screen.</summary>
    public static Vector2[] Soft(params Vector2[] points) => Smooth(Smooth(points));

    /// <summary>Returns the corners of a smooth closed shape through some points.</summary>
    public static Vector2[] Closed(params Vector2[] points)
    {
        // `Smooth` returns this number of points for each given one.
        const int steps = 5;
        // The curve begins and ends with some additional points, so that it is smooth where the shape closes.
        const int more = 2;
        return Smooth([.. points[^more..], .. points, .. points[..(more + 1)]])[(more * steps)..((more + points.Length) * steps)];
    }

    /// <summary>Returns the outline of a smooth closed shape. If `side` is -1, the shape is mirrored.</summary>
    public static string Blob(float side, params ReadOnlySpan<(float X, float Y)> corners)
    {
        // `Curve` returns this number of points for each corner.
        const int steps = 25;
        // The curve begins and ends with some additional corners, so that it is smooth where the shape closes.
        const int more = 2;
        var points = new Vector3[corners.Length + 2 * more + 1];
        for (var i = 0; i < points.Length; i++)
        {
            var (x, y) = corners[(i - more + corners.Length) % corners.Length];
            points[i] = new(side * x, y, 0);
        }

        return Ink.Shape(Curve(points).AsSpan(more * steps, corners.Length * steps));
    }

    public static string Box(float left, float right, float bottom, float top) =>
        FormattableString.Invariant($"{left},{bottom} {right},{bottom} {right},{top} {left},{top}");

    public static string Oval(float x, float y, float width, float height)
    {
        const int corners = 64;
        return Ink.Shape(Enumerable.Range(0, corners).Select(i => MathF.Tau * i / corners)
            .Select(angle => new Vector2(x + width / 2 * MathF.Cos(angle), y + height / 2 * MathF.Sin(angle))));
    }

    /// <summary>Returns the outline of a narrow upright shape with a tip at each end, such as the pupil of a cat.</summary>
    public static string Lens(float width, float height)
    {
        const int half = 24;
        return Ink.Shape(Enumerable.Range(0, 2 * half).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / half);
            return new Vector2(width / 2 * sin * MathF.Abs(sin), height / 2 * cos);
        }));
    }

    /// <summary>Returns the outline without the corners that lie almost on the line between their neighbours.</summary>
    public static string Thin(string outline)
    {
        const float limit = 0.007f;
        var corners = outline.Split(' ').Select(static corner => corner.Split(','))
            .Select(static corner => new Vector2(float.Parse(corner[0], CultureInfo.InvariantCulture), float.Parse(corner[1], CultureInfo.InvariantCulture))).ToArray();
        var kept = new List<Vector2> { corners[0] };
        var last = 0;
        for (var i = 2; i < corners.Length; i++)
        {
            var (start, edge) = (corners[last], corners[i] - corners[last]);
            if (corners[(last + 1)..i].All(corner => Distance(corner - start, edge) < limit)) continue;
            last = i - 1;
            kept.Add(corners[last]);
        }

        return Ink.Shape(kept.Append(corners[^1]));

        // Returns the distance of a point from an edge that starts at the origin.
        static float Distance(Vector2 point, Vector2 edge) =>
            Vector2.Distance(point, edge * Math.Clamp(Vector2.Dot(point, edge) / Math.Max(edge.LengthSquared(), 1e-6f), 0, 1));
    }
}
