using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Shapes with the strokes of a broad, half dry brush. All strokes have the same direction, and lie on the lower right side of a shape.</summary>
internal static class DryBrush
{
    private static readonly Vector2 along = Vector2.Normalize(new(0.66f, 0.75f)), aside = new(along.Y, -along.X);

    /// <summary>Adds a shape and its brush strokes. It covers two layers.</summary>
    /// <param name="share">The share of the shape that has strokes.</param>
    public static void AddBrushed(this SceneObject part, int layer, Material paint, Material stroke, Vector2[] shape, float share = 0.42f)
    {
        part.DrawCurved(layer, paint, Ink.Shape(shape));
        part.DrawAll(layer + 1, stroke, Streaks(shape, share));
    }

    /// <summary>Returns the corners of a ball that is a little uneven.</summary>
    public static Vector2[] Ball(float x, float y, float width, float height)
    {
        const int corners = 12;
        return Outlines.Closed([.. Enumerable.Range(0, corners).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / corners);
            var uneven = 0.985f + 0.03f * Parts.Any(i, (int)(7 * width));
            return new Vector2(x + uneven * width / 2 * cos, y + uneven * height / 2 * sin);
        })]);
    }

    /// <summary>Returns the outlines of a single broad stroke. It splits into streaks at both ends.</summary>
    public static IEnumerable<string> Stroke(Vector2 middle, float length, float width)
    {
        const int bristles = 8;
        for (var i = 0; i < bristles; i++)
        {
            var (from, to) = (length * (0.1f * Parts.Any(i, (int)(10 * length)) - 0.5f), length * (0.5f - 0.3f * Parts.Any(i, (int)(7 * length))));
            var place = middle + aside * width * ((i + 0.5f) / bristles - 0.5f);
            // One of the bristles is dry.
            var thick = (i == 5 ? 0.5f : 1.12f) * width / bristles;
            yield return Ink.Stroke([.. new (float, float)[] { (0, 0.3f), (0.03f, 1), (0.75f, 1), (1, 0.1f) }.Select(point =>
                new Vector3(place + float.Lerp(from, to, point.Item1) * along, thick * point.Item2))]);
        }
    }

    /// <summary>Returns the outlines of parallel streaks in a shape. They get thinner and shorter towards its middle.</summary>
    /// <param name="share">The share of the shape that has streaks.</param>
    public static IEnumerable<string> Streaks(Vector2[] shape, float share)
    {
        const int count = 8, bristles = 4;
        var (least, most) = (shape.Min(static corner => Vector2.Dot(corner, aside)), shape.Max(static corner => Vector2.Dot(corner, aside)));
        var pitch = share * (most - least) / count;
        for (var i = 0; i < count; i++)
        {
            // A stroke consists of some streaks, which touch each other at its start. There is a gap before the next stroke.
            var (stroke, across) = (i / bristles, most - pitch * (i + 0.7f + 0.5f * (i / bristles)));
            var width = pitch * (1.06f - 0.16f * stroke);
            foreach (var (from, to) in Chords(shape, across))
            {
                var length = to - from;
                var start = from + length * (0.08f + 0.1f * stroke + 0.03f * Parts.Any(i, 3));
                var end = to - length * (0.06f + 0.14f * stroke + 0.3f * Parts.Any(i, 5));
                if (end - start < 2 * width) continue;
                yield return Streak(across * aside + start * along, end - start, width);
            }
        }
    }

    private static string Streak(Vector2 start, float length, float width) =>
        Ink.Stroke([.. new[] { (0, 0.5f), (0.07f, 1), (0.45f, 1), (0.7f, 0.66f), (1, 0.06f) }.Select(point =>
            new Vector3(start + length * point.Item1 * along, width * point.Item2))]);

    // Returns the parts of a line that lie in the shape.
    private static IEnumerable<(float From, float To)> Chords(Vector2[] shape, float across)
    {
        var cuts = new List<float>();
        for (var i = 0; i < shape.Length; i++)
        {
            var (from, to) = (shape[i], shape[(i + 1) % shape.Length]);
            var (before, after) = (Vector2.Dot(from, aside) - across, Vector2.Dot(to, aside) - across);
            if (before < 0 != after < 0) cuts.Add(Vector2.Dot(Vector2.Lerp(from, to, before / (before - after)), along));
        }

        cuts.Sort();
        for (var i = 0; i + 1 < cuts.Count; i += 2) yield return (cuts[i], cuts[i + 1]);
    }
}
