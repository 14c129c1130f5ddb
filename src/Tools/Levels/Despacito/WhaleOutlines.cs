using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Outlines of a whale. It is about 16 units long from the front, and 23 units from the side.</summary>
internal static class WhaleOutlines
{
    /// <summary>The body from the front, with the head at the top. The origin is the tip of the snout.</summary>
    public static readonly string Body = Twofold((0, -15), (1, -15.6f), (3.2f, -15.3f), (4.9f, -13.9f), (5.1f, -13.1f), (3.2f, -14), (1.2f, -14),
        (0.7f, -13), (1.5f, -11), (2.5f, -8.2f), (3, -5.2f), (2.8f, -2.8f), (1.8f, -0.7f), (0, 0));

    /// <summary>The body from above, with the head at the top. The origin is the tip of the snout.</summary>
    public static readonly string Back = Twofold((0, -16.6f), (1, -17.2f), (3.4f, -17.2f), (5.4f, -15.8f), (5.5f, -15.1f), (3.2f, -15.6f), (1, -15.4f),
        (0.5f, -14), (1.3f, -11), (2.3f, -8), (2.5f, -5.6f), (1.9f, -3), (1.1f, -0.7f), (0, 0));

    /// <summary>The tail as it stands upright in the sea. The origin is the middle of the fluke's lower edge, 6 units above the lower end.</summary>
    public static readonly string Tail = Twofold((0, -6), (1.3f, -6), (1.25f, -3.5f), (1.2f, -1), (2.2f, 1.2f), (4.6f, 2.6f), (7.6f, 2.2f), (9.2f, 1.1f),
        (9.1f, 2), (7, 4.8f), (4, 6), (1.2f, 5.6f), (0, 4.4f));

    /// <summary>The whale from its left side, without the flipper (`Fin`). The origin is the middle of the body.</summary>
    public static readonly string Side = Closed((-10, 0.5f), (-8.4f, 1.9f), (-4.5f, 2.8f), (0, 2.8f), (2.4f, 2.5f), (3.6f, 3), (4.2f, 2), (6.5f, 1.2f),
        (9, 0.6f), (10.6f, 1.6f), (12.6f, 3.1f), (12.7f, 2.2f), (11.5f, 0.2f), (12, -1.8f), (11.7f, -2.4f), (10, -0.8f), (8.6f, -0.4f), (6, -0.9f),
        (2, -2.3f), (-2, -3.3f), (-6, -3.2f), (-9, -2), (-10.2f, -0.6f));

    /// <summary>The flipper on the left side. The origin is the shoulder.</summary>
    public static readonly string Fin = Closed((-0.9f, 0.4f), (-1.2f, -2), (-0.4f, -5), (1.2f, -7.6f), (1.9f, -7.8f), (1.8f, -6.6f), (1.4f, -4.4f),
        (1.2f, -2), (0.9f, 0.4f));

    /// <summary>The right flipper beside `Body` and `Back`.</summary>
    public static readonly string Flipper = Closed((2, -4), (4, -5), (5.4f, -7.2f), (6, -10), (5.6f, -10.5f), (4.6f, -9), (3.6f, -7.4f), (2, -6.6f));

    /// <summary>The furrows in the throat of `Side`.</summary>
    public static IEnumerable<string> Furrows =>
        Enumerable.Range(0, 4).Select(static i => Ink.Stroke(Ink.Round(new(-9.3f + 0.5f * i, -0.9f - 0.5f * i, 0.02f), new(-6, -1.1f - 0.5f * i, 0.16f),
            new(-2.4f, -0.9f - 0.5f * i, 0.14f), new(0.6f - 0.4f * i, -0.4f - 0.5f * i, 0.02f))));

    /// <summary>Returns the outline of an arc around the origin. The middle of the arc is on the right.</summary>
    public static string Arc(float radius, float width)
    {
        const int steps = 24;
        const float spread = 42 * Maths.Radians;
        return Ink.Stroke([.. Enumerable.Range(0, steps + 1).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((2f * i / steps - 1) * spread);
            return new Vector3(radius * cos, radius * sin, width);
        })]);
    }

    /// <summary>Returns the outline of a smooth closed shape. It has few enough points for a shape with 30 corners in a scene file.</summary>
    public static string Closed(params ReadOnlySpan<(float X, float Y)> corners)
    {
        // The curve begins before the first corner and ends behind the last one, so that it is smooth where the shape closes.
        var points = new Vector3[corners.Length + 3];
        for (var i = 0; i < points.Length; i++)
        {
            var (x, y) = corners[(i - 1 + corners.Length) % corners.Length];
            points[i] = new(x, y, 0);
        }

        var curve = Ink.Round(points);
        var steps = (curve.Length - 1) / (points.Length - 1);
        return Ink.Shape(curve.AsSpan(steps, steps * corners.Length));
    }

    // Returns the outline of a symmetrical shape. `half` is its right half, from the lower end to the upper one.
    private static string Twofold(params (float X, float Y)[] half) =>
        Closed([.. half, .. half.Reverse().Where(static corner => corner.X > 0).Select(static corner => (-corner.X, corner.Y))]);
}
