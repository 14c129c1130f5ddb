using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Strokes of a broad, half dry brush. On a shape, a stroke follows the edge that is farthest from the light.</summary>
internal static class DryBrush
{
    private const int Bristles = 6;

    // The direction away from the light.
    private static readonly Vector2 Away = Vector2.Normalize(new(0.84f, -0.54f));

    /// <summary>Adds a shape and the stroke along its dark edge. It covers two layers.</summary>
    /// <param name="width">The width of the stroke, as a share of the shape's smaller side.</param>
    public static void AddBrushed(this SceneObject part, int layer, Material paint, Material stroke, Vector2[] shape, float width = 0.3f)
    {
        part.DrawCurved(layer, paint, Ink.Shape(shape));
        part.DrawAll(layer + 1, stroke, Edge(shape, width));
    }

    /// <summary>Returns the corners of a ball that is a little uneven.</summary>
    public static Vector2[] Ball(float x, float y, float width, float height)
    {
        const int corners = 12;
        return Outlines.Closed([.. Enumerable.Range(0, corners).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / corners);
            var uneven = 0.97f + 0.06f * Parts.Any(i, (int)(7 * width));
            return new Vector2(x + uneven * width / 2 * cos, y + uneven * height / 2 * sin);
        })]);
    }

    /// <summary>Returns the outlines of a free stroke, which splits into streaks at its end. The z value of a point is the width there.</summary>
    public static IEnumerable<string> Sweep(params Vector3[] points)
    {
        var spine = Outlines.Curve(points);
        for (var i = 0; i < Bristles; i++)
        {
            var aside = (i + 0.5f) / Bristles - 0.5f;
            var (from, to) = ((int)(0.06f * Parts.Any(i, 2) * spine.Length), (int)((1 - 0.3f * Parts.Any(i, 7)) * spine.Length));
            yield return Streak([.. Enumerable.Range(from, to - from).Select(n =>
            {
                var way = spine[Math.Min(n + 1, spine.Length - 1)] - spine[Math.Max(n - 1, 0)];
                var normal = Vector2.Normalize(new(-way.Y, way.X));
                return new Vector3(spine[n].X + aside * spine[n].Z * normal.X, spine[n].Y + aside * spine[n].Z * normal.Y, Thickness(i) * spine[n].Z);
            })]);
        }
    }

    // Returns the outlines of a stroke along the dark edge of a shape. Its streaks get shorter towards the middle of the shape.
    private static IEnumerable<string> Edge(Vector2[] shape, float width)
    {
        var size = new Vector2(shape.Max(static corner => corner.X) - shape.Min(static corner => corner.X),
            shape.Max(static corner => corner.Y) - shape.Min(static corner => corner.Y));
        var depth = width * MathF.Min(size.X, size.Y);
        var normals = Normals(shape);
        var start = Array.FindIndex(normals, static normal => Vector2.Dot(normal, Away) < -0.5f);
        for (var i = 0; i < Bristles; i++)
        {
            var (least, inset) = (0.02f + 0.11f * i + 0.16f * Parts.Any(i, 5), depth * (i + 0.5f) / Bristles);
            var run = new List<Vector3>();
            for (var n = 0; n <= shape.Length; n++)
            {
                var at = (start + n) % shape.Length;
                var place = shape[at] - inset * normals[at];
                // Where the shape is narrow, the streak would leave it on its other side.
                if (Vector2.Dot(normals[at], Away) > least && shape.All(corner => Vector2.Distance(corner, place) > 0.92f * inset))
                    run.Add(new(place, Thickness(i) * depth));
                else if (run.Count > 0)
                {
                    if (run.Count > 4) yield return Streak([.. run]);
                    run.Clear();
                }
            }
        }
    }

    // Returns the directions out of a shape at its corners.
    private static Vector2[] Normals(Vector2[] shape)
    {
        const int reach = 3;
        var area = shape.Select((corner, i) => corner.X * At(i + 1).Y - corner.Y * At(i + 1).X).Sum();
        return [.. shape.Select((_, i) =>
        {
            var way = At(i + reach) - At(i - reach);
            return Vector2.Normalize(new(way.Y, -way.X)) * MathF.Sign(area);
        })];

        Vector2 At(int i) => shape[(i + shape.Length) % shape.Length];
    }

    // Returns the width of a streak as a share of the stroke's width. One streak is dry.
    private static float Thickness(int bristle) => (bristle == 3 ? 0.6f : 1.12f) / Bristles;

    // Returns the outline of a streak that begins blunt and ends thin.
    private static string Streak(Vector3[] spine) => Outlines.Thin(Ink.Stroke([.. spine.Select((point, i) =>
    {
        var share = (float)i / (spine.Length - 1);
        return point with { Z = point.Z * MathF.Min(1, MathF.Min(0.5f + 8 * share, 0.06f + 2.4f * (1 - share))) };
    })]));
}
