using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Outlines of a whale. It is about 16 units long from the front, and 23 units from the side.</summary>
internal static class WhaleOutlines
{
    /// <summary>The whole whale from above, with the head at the top. It is 17 units long, and the origin is the middle.</summary>
    public static readonly string Back = Twofold((0, -7), (1.3f, -7.7f), (3, -7.8f), (5, -8.6f), (5.2f, -8.3f), (4, -6.6f), (2.2f, -5.5f), (0.8f, -4.8f), (0.8f, -3.4f),
        (1.5f, -0.4f), (2.1f, 2.2f), (3.2f, 1.4f), (4.6f, -0.8f), (5.5f, -3.2f), (5.9f, -3.2f), (5.9f, -1.2f), (5, 1.8f), (3.5f, 3.9f), (2.2f, 4.7f),
        (1.8f, 6.6f), (1, 8.2f), (0, 8.7f));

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

    /// <summary>The height of the head from the front, and of its open mouth. The origin of both is the middle of the waterline.</summary>
    public const float HeadHeight = 26, MouthHeight = 13.8f;

    private static readonly Vector3[] Brow = Ink.Mirror(new(-17.4f, -4, 0), new(-17, 3, 0), new(-15.4f, 11, 0), new(-11.6f, 19, 0), new(-6, 24.4f, 0), new(0, HeadHeight, 0));
    private static readonly Vector3[] Lip = Ink.Mirror(new(11.4f, -4, 0), new(11.2f, 3, 0), new(9.6f, 8.8f, 0), new(5.6f, 12.6f, 0), new(0, MouthHeight, 0));

    /// <summary>The head from the front as it looks out of the sea: with closed and with open mouth, and the mouth alone.</summary>
    public static readonly string Head = Ink.Shape(Brow), OpenHead = Ink.Shape([.. Brow, .. Lip]), Mouth = Ink.Shape(Lip);

    /// <summary>The line of the closed mouth.</summary>
    public static readonly string Smile = Ink.Stroke(Ink.Mirror(new(-9.6f, 8.4f, 0.1f), new(-7, 6, 0.6f), new(0, 4.4f, 0.7f)));

    /// <summary>The right flipper, raised out of the sea. The origin is the shoulder.</summary>
    public static readonly string Arm = Closed((-2, -6), (2, 2), (8, 8.6f), (15, 12), (22, 12.4f), (23.4f, 11), (17, 7.8f), (11, 2.6f), (7, -6));

    /// <summary>The furrows in the throat of `Side`.</summary>
    public static IEnumerable<string> Furrows =>
        Enumerable.Range(0, 4).Select(static i => Ink.Stroke(Ink.Round(new(-9.3f + 0.5f * i, -0.9f - 0.5f * i, 0.02f), new(-6, -1.1f - 0.5f * i, 0.16f),
            new(-2.4f, -0.9f - 0.5f * i, 0.14f), new(0.6f - 0.4f * i, -0.4f - 0.5f * i, 0.02f))));

    /// <summary>Returns the outline of a plate that hangs from the upper edge of the mouth. The middle one has the number 0.</summary>
    public static string Baleen(int number)
    {
        var (x, top) = (1.25f * number, MouthHeight + 1 - 0.11f * number * number);
        return Ink.Stroke(new(x, top, 0.5f), new(x, top - 5, 0.5f));
    }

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
