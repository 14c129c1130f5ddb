using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// Comma strokes of a folk painter. The brush is pressed on where a stroke starts, which gives it a round head, and is lifted until it ends in a fine tip.
/// </summary>
internal static class Commas
{
    /// <summary>Returns the outline of a stroke along a smooth curve through some points.</summary>
    /// <param name="width">The width of the head.</param>
    public static string Comma(float width, params Vector2[] points)
    {
        var spine = Outlines.Soft(points);
        var length = spine.Zip(spine.Skip(1), Vector2.Distance).Sum();
        var head = Math.Min(width / 2 / length, 0.5f);
        var past = 0f;
        return Outlines.Thin(Ink.Stroke([.. spine.Select((point, i) =>
        {
            if (i > 0) past += Vector2.Distance(spine[i - 1], point);
            return new Vector3(point, width * Press(Math.Min(past / length, 1), head));
        })]));
    }

    /// <summary>Draws a single stroke through some points.</summary>
    public static void Dab(this SceneObject part, int layer, Material paint, float width, params Vector2[] points) =>
        part.Draw(layer, paint, Comma(width, points));

    /// <summary>Draws strokes of the same width.</summary>
    public static void Paint(this SceneObject part, int layer, Material paint, float width, params Vector2[][] strokes) =>
        part.DrawAll(layer, paint, strokes.Select(points => Comma(width, points)));

    /// <summary>Draws a stroke on both sides. The points are those of the right side.</summary>
    public static void DabBoth(this SceneObject part, int layer, Material paint, float width, params Vector2[] points)
    {
        foreach (var side in Pages.Sides) part.Dab(layer, paint, width, [.. points.Select(point => point with { X = side * point.X })]);
    }

    /// <summary>Returns the outlines of petals around the origin. Their heads point outwards.</summary>
    public static IEnumerable<string> Petals(int count, float radius, float width) => Enumerable.Range(0, count).Select(i =>
    {
        var angle = 360f * i / count;
        return Comma(width, At(angle, radius - width / 2), At(angle + 4, 0.62f * radius), At(angle + 24, 0.24f * radius));
    });

    /// <summary>Returns a point at an angle in degrees from the origin and at a distance from it.</summary>
    public static Vector2 At(float angle, float away) => Outlines.Around(angle, away).AsVector2();

    // Returns the width of the stroke at a share of its length, as a share of its largest width. The round part takes the share `head` of the length.
    private static float Press(float share, float head)
    {
        if (share >= head) return MathF.Pow((1 - share) / (1 - head), 0.8f);
        var back = 1 - share / head;
        return MathF.Sqrt(1 - back * back);
    }
}
