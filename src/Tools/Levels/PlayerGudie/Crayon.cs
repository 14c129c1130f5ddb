using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The strokes of a crayon and of a pencil.</summary>
internal static class Crayon
{
    // The part of its width by which a narrow stroke is narrower where it starts.
    private const float Gap = 0.26f;

    /// <summary>One stroke of a crayon. Its corners are relative to `Start`, and its y axis points along the stroke at an angle of `Turn` degrees.</summary>
    public sealed record Stroke(Vector2 Start, float Turn, Vector2[] Corners);

    /// <summary>
    /// Returns strokes to and fro that fill a shape. Each third one is narrower where it starts. Some strokes leave the shape, by up to `over` times their
    /// width.
    /// </summary>
    /// <param name="number">Shapes with different numbers get different strokes.</param>
    public static IEnumerable<Stroke> Fill(Vector2[] shape, int number, float width, float over)
    {
        const int samples = 6;
        var slope = Slope(number);
        var (turned, low, high, count) = Divide(shape, slope, width);
        for (var i = 0; i < count; i++)
        {
            var rows = new List<(float Y, float[] Places)>();
            for (var n = 0; n <= samples; n++)
            {
                var y = float.Lerp(low, high, Math.Clamp((i + (float)n / samples) / count, 0.01f, 0.99f));
                rows.Add((y, Cross(turned, y)));
            }

            var isBack = IsBack(i);
            // The other strokes reach below their neighbours.
            var gap = (IsNarrow(i) ? Gap : -0.05f) * (high - low) / count;
            for (var span = 0; span + 1 < rows.Min(static row => row.Places.Length); span += 2)
            {
                Vector2[] left = [.. rows.Select(row => new Vector2(row.Places[span] - Over(0), row.Y))];
                Vector2[] right = [.. rows.Select(row => new Vector2(row.Places[span + 1] + Over(1), row.Y))];
                if (isBack) right = [.. right.Select(Narrow)];
                else left = [.. left.Select(Narrow)];
                var from = isBack ? (right[0] + right[^1]) / 2 : (left[0] + left[^1]) / 2;
                yield return new(Turn(from, slope), slope + (isBack ? 90 : -90),
                [
                    .. left.Concat(right.Reverse()).Select(corner => corner - from)
                        .Select(corner => isBack ? new Vector2(corner.Y, -corner.X) : new Vector2(-corner.Y, corner.X)),
                ]);
            }

            Vector2 Narrow(Vector2 corner) => corner with { Y = gap < 0 && corner.Y == rows[0].Y ? corner.Y + gap : Math.Max(corner.Y, rows[0].Y + gap) };
            float Over(int side) => width * (over * Any(i + 7 * side, number) - 0.1f);
        }
    }

    /// <summary>Returns the wedges that the strokes of <see cref="Fill"/> leave free.</summary>
    public static IEnumerable<Vector2[]> Gaps(Vector2[] shape, int number, float width)
    {
        var slope = Slope(number);
        var (turned, low, high, count) = Divide(shape, slope, width);
        for (var i = 0; i < count; i++)
        {
            if (!IsNarrow(i)) continue;
            var y = float.Lerp(low, high, (float)i / count);
            var top = y + Gap * (high - low) / count;
            var (below, above) = (Cross(turned, y), Cross(turned, top));
            for (var span = 0; span + 1 < Math.Min(below.Length, above.Length); span += 2)
            {
                var start = above[IsBack(i) ? span + 1 : span];
                yield return [Turn(new(below[span], y), slope), Turn(new(below[span + 1], y), slope), Turn(new(start, top), slope)];
            }
        }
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

    private static bool IsBack(int stroke) => stroke % 2 == 1;

    private static bool IsNarrow(int stroke) => stroke % 3 == 1;

    // Turns the shape so that its strokes are level. Returns its lowest and its highest point, too, and the number of strokes.
    private static (Vector2[] Shape, float Low, float High, int Count) Divide(Vector2[] shape, float slope, float width)
    {
        Vector2[] turned = [.. shape.Select(point => Turn(point, -slope))];
        var (low, high) = (turned.Min(static point => point.Y), turned.Max(static point => point.Y));
        return (turned, low, high, Math.Max((int)MathF.Round((high - low) / width), 1));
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
