using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The strokes of a crayon and of a pencil.</summary>
internal static class Crayon
{
    /// <summary>One stroke of a crayon. Its corners are relative to `Start`, and its y axis points along the stroke at an angle of `Turn` degrees.</summary>
    public sealed record Stroke(Vector2 Start, float Turn, Vector2[] Corners);

    /// <summary>Returns strokes to and fro that fill a shape. Some strokes leave the shape, by up to `over` times their width.</summary>
    /// <param name="number">Shapes with different numbers get different strokes.</param>
    public static IEnumerable<Stroke> Fill(Vector2[] shape, int number, float width, float over)
    {
        const int samples = 6;
        var slope = Slope(number);
        var (turned, low, high) = Tilt(shape, slope);
        var count = Math.Max((int)MathF.Round((high - low) / width), 1);
        // Each stroke reaches below its neighbour.
        var lap = 0.05f * (high - low) / count;
        for (var i = 0; i < count; i++)
        {
            var rows = new List<(float Y, float[] Places)>();
            for (var n = 0; n <= samples; n++)
            {
                var y = float.Lerp(low, high, Math.Clamp((i + (float)n / samples) / count, 0.01f, 0.99f));
                rows.Add((n == 0 ? y - lap : y, Cross(turned, y)));
            }

            var isBack = i % 2 == 1;
            for (var span = 0; span + 1 < rows.Min(static row => row.Places.Length); span += 2)
            {
                Vector2[] left = [.. rows.Select(row => new Vector2(row.Places[span] - Over(0), row.Y))];
                Vector2[] right = [.. rows.Select(row => new Vector2(row.Places[span + 1] + Over(1), row.Y))];
                var from = isBack ? (right[0] + right[^1]) / 2 : (left[0] + left[^1]) / 2;
                yield return new(Turn(from, slope), slope + (isBack ? 90 : -90),
                [
                    .. left.Concat(right.Reverse()).Select(corner => corner - from)
                        .Select(corner => isBack ? new Vector2(corner.Y, -corner.X) : new Vector2(-corner.Y, corner.X)),
                ]);
            }

            float Over(int side) => width * (over * Any(i + 7 * side, number) - 0.1f);
        }
    }

    /// <summary>Returns a scribble to and fro inside a shape, along its lower right edge.</summary>
    /// <param name="width">The width of the crayon. Shapes that are hardly broader get no scribble.</param>
    public static IEnumerable<Vector2[]> Shade(Vector2[] shape, int number, float width)
    {
        // Slope of the strokes in degrees, and the longest stroke in widths.
        const float slope = 52, longest = 8;
        var (turned, low, high) = Tilt(shape, slope);
        var points = new List<Vector2>();
        var row = 0;
        for (var y = low + 1.6f * width; y < high - 1.6f * width; y += 0.95f * width, row++)
        {
            var places = Cross(turned, y);
            if (places.Length < 2 || places[^1] - places[^2] < 3.5f * width) continue;
            var reach = Math.Min((places[^1] - places[^2]) * 0.42f, longest * width) * (0.55f + 0.45f * Any(row, number));
            points.Add(Turn(new(places[^1] - (row % 2 == 0 ? 1.1f * width : reach), y), slope));
        }

        for (var i = 0; i + 1 < points.Count; i++)
            if (Vector2.Distance(points[i], points[i + 1]) < 1.2f * longest * width) yield return Bar(points[i], points[i + 1], width);
    }

    /// <summary>Returns the spines of pencil strokes around a shape. The z value of a point is the width there.</summary>
    public static IEnumerable<Vector3[]> Trace(Vector2[] shape, int number, float width, int strokes)
    {
        var every = (int)MathF.Ceiling((float)shape.Length / strokes);
        for (var i = 0; i < shape.Length; i += every)
            yield return
            [
                .. Enumerable.Range(i, Math.Min(every, shape.Length - i) + 1)
                    .Select(n => new Vector3(shape[n % shape.Length], width * (0.85f + 0.3f * MathF.Sin(0.31f * n + number)))),
            ];
    }

    private static float Slope(int number) => 28 + 22 * Any(number, 3);

    // Turns the shape so that strokes with this slope are level. Returns its lowest and its highest point, too.
    private static (Vector2[] Shape, float Low, float High) Tilt(Vector2[] shape, float slope)
    {
        Vector2[] turned = [.. shape.Select(point => Turn(point, -slope))];
        return (turned, turned.Min(static point => point.Y), turned.Max(static point => point.Y));
    }

    // Returns a straight stroke with round ends.
    private static Vector2[] Bar(Vector2 from, Vector2 to, float width)
    {
        const int corners = 5;
        var along = Vector2.Normalize(to - from) * width / 2;
        return [.. End(to, along), .. End(from, -along)];

        static IEnumerable<Vector2> End(Vector2 middle, Vector2 along) =>
            Enumerable.Range(0, corners).Select(i => middle + Turn(along, 180f * i / (corners - 1) - 90));
    }

    private static Vector2 Turn(Vector2 point, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
        return new(point.X * cos - point.Y * sin, point.X * sin + point.Y * cos);
    }

    // Returns where the outline crosses a height, from left to right.
    private static float[] Cross(Vector2[] points, float y)
    {
        var places = new List<float>();
        for (var i = 0; i < points.Length; i++)
        {
            var (from, to) = (points[i], points[(i + 1) % points.Length]);
            if (from.Y > y != to.Y > y) places.Add(float.Lerp(from.X, to.X, (y - from.Y) / (to.Y - from.Y)));
        }

        places.Sort();
        return [.. places];
    }
}
