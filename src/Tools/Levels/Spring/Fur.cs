using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The furry body of a caterpillar. Each segment has a tuft of bristles, which lie along the body or stand on end.</summary>
/// <param name="ruffle">0 if the bristles lie flat, and 1 if they stand on end.</param>
internal sealed class Fur(float ruffle, params Vector3[] points)
{
    private readonly Ribbon ribbon = new(points);
    private readonly float size = points.Max(static point => point.Z) / 4;

    private float Segment => 2 * size;

    /// <summary>Returns the silhouette between two shares of the length.</summary>
    public IEnumerable<string> Body(float from, float to)
    {
        var (start, end) = (from * ribbon.Length, to * ribbon.Length);
        foreach (var piece in ribbon.Surface(start, end)) yield return piece;
        foreach (var at in new[] { start, end })
        {
            var (place, _, width) = ribbon.At(at);
            yield return Outlines.Oval(place.X, place.Y, width, width);
        }

        foreach (var bristle in Edge(start, end).Concat(End(start))) yield return bristle;
    }

    /// <summary>Returns the visible bristles between two shares of the length.</summary>
    public IEnumerable<string> Bristles(float from, float to)
    {
        const int columns = 5;
        var row = 0;
        for (var at = from * ribbon.Length; at < to * ribbon.Length; at += Segment / 3, row++)
        {
            // The first row of each segment is in the shadow of the segment before.
            if (row % 3 == 0) continue;
            for (var i = 0; i < columns; i++)
            {
                var across = (i + (row % 3 == 1 ? 0.3f : 0.7f)) / columns - 0.5f;
                var spot = Bulge(at + 0.2f * size * Any(row, i));
                var way = Rotate(-spot.Way, -across * (40 + 110 * ruffle) + 20 * (Any(i, row) - 0.5f));
                yield return Blade(spot.Aside(0.9f * across), way, size * (0.9f + 0.4f * Any(row + i, 2)), 0.21f * size);
            }
        }
    }

    /// <summary>Returns a pointed bristle. It is widest in its first half.</summary>
    public static string Blade(Vector2 root, Vector2 way, float length, float width)
    {
        var side = new Vector2(-way.Y, way.X) * (width / 2);
        return Ink.Shape([root, root + 0.3f * length * way - side, root + length * way, root + 0.3f * length * way + side]);
    }

    public static Vector2 Rotate(Vector2 way, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Maths.Radians);
        return new(way.X * cos - way.Y * sin, way.X * sin + way.Y * cos);
    }

    private static float Longer(int number, int kind) => 0.85f + 0.35f * Any(number, kind + 5);

    private IEnumerable<string> Edge(float start, float end)
    {
        const int bristles = 6;
        var number = 0;
        for (var at = start; at < end; at += Segment / bristles, number++)
            foreach (var side in Pages.Sides)
            {
                var spot = Bulge(at);
                var way = Rotate(-spot.Way, -side * (12 + 40 * Share(at) + 44 * ruffle + 10 * Any(number, side)));
                yield return Blade(spot.Aside(0.42f * side), way, size * (1 + 0.4f * ruffle) * Longer(number, side), 0.6f * size);
            }
    }

    // Returns a tuft at the rear end.
    private IEnumerable<string> End(float start)
    {
        const int half = 3;
        var spot = ribbon.At(start);
        for (var i = -half; i <= half; i++)
            yield return Blade(spot.Place + Rotate(-spot.Way, 24 * i) * (0.4f * spot.Width), Rotate(-spot.Way, (12 + 14 * ruffle) * i),
                1.4f * size * Longer(i, half), 0.8f * size);
    }

    // Returns the place in its segment: 0 at the rear, and 1 at the front.
    private float Share(float at) => at / Segment % 1;

    private Ribbon.Spot Bulge(float at)
    {
        var spot = ribbon.At(at);
        return spot with { Width = spot.Width * (0.9f + 0.2f * MathF.Sin(MathF.PI * Share(at))) };
    }
}
