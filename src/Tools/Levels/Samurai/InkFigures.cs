using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The drawings of the ink level: the swordsman, his things, and the fly.</summary>
internal sealed record InkFigures(Material Paper, Material Black, Material Red, Material Copper)
{
    /// <summary>Draws a hat from the side. Its brim is 20 units wide, with its middle at the origin.</summary>
    public void DrawHat(InkPrint pen)
    {
        const float height = 7.4f;
        Vector3[] side = Curve(new(10, 0, 0), new(5.4f, 2.7f, 0), new(2, 5.5f, 0), new(0, height, 0));
        Vector3[] edge = [.. Enumerable.Range(-20, 41).Select(static i => new Vector3(i / 2f, Edge(i / 2f), 0))];
        pen.Draw(Paper, [.. edge, .. side, .. side.Reverse().Select(static corner => corner with { X = -corner.X })]);
        foreach (var x in new[] { -8.4f, -6.2f, -3.8f, -1.3f, 1.3f, 3.8f, 6.2f, 8.4f })
            pen.Stroke(Black, new(0.02f * x, height - 0.6f, 0.04f), new(0.42f * x, (height + Edge(x)) / 2 - 0.3f, 0.26f), new(x, Edge(x) + 0.55f, 0.42f));
        pen.Stroke(Black, [.. edge.Where(static (_, i) => i % 5 == 0).Select(static corner => new Vector3(corner.X, corner.Y + 0.3f, 0.16f))]);

        static float Edge(float x) => -1.7f * (1 - 0.01f * x * x);
    }

    /// <summary>Draws a blade from the origin to the right. Its edge is above.</summary>
    public void DrawSword(InkPrint pen, float length, float width)
    {
        const int steps = 40;
        Vector3[] back = [.. Enumerable.Range(0, steps + 1).Select(i => Back((float)i / steps))];
        Vector3[] edge = [.. Enumerable.Range(0, steps - 3).Select(i => Back((float)i / steps) + new Vector3(0, width, 0))];
        Vector3[] temper = [.. Enumerable.Range(0, steps - 2).Select(i => Back((float)i / steps) + new Vector3(0,
            width * (0.62f + 0.1f * MathF.Sin(1.9f * i)), 0))];
        pen.Draw(Black, [.. back.Select(place => place - new Vector3(0, 0.14f * width, 0)),
            .. edge.Reverse().Select(place => place + new Vector3(0, 0.1f * width, 0))]);
        pen.Draw(Copper, [.. back, .. edge.Reverse()]);
        pen.Draw(Paper, [.. temper, .. edge.Reverse()]);

        Vector3 Back(float share) => new(length * share, 0.22f * length * share * (1 - share) - width / 2, 0);
    }

    /// <summary>Draws a hilt with the guard at the origin, and to the right a sleeve that covers the hand.</summary>
    public void DrawSleeve(InkPrint pen)
    {
        pen.Draw(Black, Box(0, 4, -0.75f, 0.75f));
        pen.Draw(Red, Box(0.3f, 4, -0.52f, 0.52f));
        for (var i = 0; i < 3; i++) pen.Draw(Black, Oval(1.1f + i, 0, 0.7f, 0.7f));
        pen.Draw(Copper, [.. Curve(new(2.6f, 2, 0), new(2.3f, 0, 0), new(2.6f, -3, 0), new(3.6f, -8, 0)),
            .. Curve(new(6, -9, 0), new(12, -8.4f, 0), new(32, -12, 0)),
            new(32, 6, 0), .. Curve(new(16, 4.8f, 0), new(8, 3.2f, 0), new(2.6f, 2, 0))]);
        pen.Stroke(Black, new(3.4f, 0.6f, 0.04f), new(4.2f, -2.6f, 0.42f), new(5.6f, -7, 0.04f));
        pen.Stroke(Black, new(6, 1.6f, 0.04f), new(8, -2, 0.5f), new(11, -6.4f, 0.04f));
        pen.Stroke(Black, new(11, 2.8f, 0.04f), new(14, -1, 0.5f), new(20, -5, 0.04f));
        pen.Blob(Black, (-0.35f, 1.5f), (0.35f, 1.5f), (0.35f, -1.5f), (-0.35f, -1.5f));
    }

    /// <summary>Draws a foot in a wooden shoe with two high teeth.</summary>
    public void DrawShoe(InkPrint pen)
    {
        pen.Draw(Red, "-5.4,2 -2.6,2 -2.2,-10 -5.9,-10");
        pen.Draw(Red, "1.6,2 4.4,2 4.9,-10 1.2,-10");
        pen.Draw(Red, "-7.3,2.9 7.1,2.9 7.3,2.6 6.8,1.3 -7,1.3 -7.5,2.6");
        foreach (var (x, y) in new[] { (-4.6f, 0.4f), (-3.4f, -0.8f), (2.5f, 0), (3.6f, -1.2f) }) pen.Stroke(Black, new(x, y, 0.03f),
            new(x + 0.1f, y - 3, 0.24f), new(x, y - 6.4f, 0.03f));
        pen.Draw(Paper, [.. Curve(new(-4.4f, 10, 0), new(-4.5f, 7.6f, 0), new(-5.7f, 5.6f, 0), new(-6, 4, 0), new(-5, 2.9f, 0)),
            .. Curve(new(4.9f, 2.9f, 0), new(6.2f, 3.1f, 0),
            new(6.7f, 3.9f, 0), new(6.2f, 4.7f, 0), new(5, 4.6f, 0), new(4.1f, 4.3f, 0), new(2.4f, 5, 0), new(0.4f, 6.4f, 0), new(-0.9f, 8, 0),
                new(-1, 10, 0))]);
        pen.Stroke(Black, new(4.1f, 4.3f, 0.06f), new(4, 3.7f, 0.2f), new(3.5f, 2.9f, 0.16f));
        pen.Stroke(Black, new(6, 4.5f, 0.05f), new(5.6f, 4.2f, 0.16f), new(5.9f, 3.7f, 0.05f));
        pen.Stroke(Black, new(-4.2f, 6.1f, 0.05f), new(-3.5f, 5.7f, 0.22f), new(-3.4f, 5, 0.05f));
        pen.Draw(Black, [.. Curve(new(3.9f, 4.3f, 0), new(2.5f, 4.4f, 0), new(0.6f, 4.2f, 0), new(-0.8f, 2.9f, 0)),
            .. Curve(new(0.6f, 2.9f, 0), new(1.4f, 3.4f, 0), new(2.6f, 3.6f, 0), new(3.8f, 3.6f, 0))]);
        pen.Draw(Black, [.. Curve(new(-8.6f, 7.9f, 0), new(-4, 7.2f, 0), new(0, 7.6f, 0), new(2.8f, 8.6f, 0)), new(5, 16, 0), new(-12, 16, 0)]);
        foreach (var x in new[] { -6.4f, -3.4f, -0.4f }) pen.Stroke(Paper, new(x, 8.1f, 0.26f), new(x, 10, 0.16f), new(x - 0.3f, 13, 0.05f));
    }

    /// <summary>Draws a man who runs to the right, about three units high.</summary>
    public void DrawRunner(InkPrint pen)
    {
        pen.Stroke(Black, new(-0.1f, 1.75f, 0.1f), new(-1.5f, 2.2f, 0.12f), new(-2.9f, 3.1f, 0.02f));
        pen.Stroke(Black, new(0.1f, 1.35f, 0.7f), new(-0.7f, 1, 0.62f), new(-1.3f, 0.86f, 0.5f));
        pen.Stroke(Black, new(-1.2f, 0.86f, 0.2f), new(-1.8f, 0.8f, 0.16f), new(-1.95f, 1.1f, 0.12f));
        pen.Stroke(Black, new(0.1f, 1.35f, 0.7f), new(0.85f, 1.1f, 0.6f), new(1, 0.56f, 0.56f));
        pen.Stroke(Black, new(1, 0.6f, 0.2f), new(1, 0.08f, 0.16f), new(1.4f, 0.06f, 0.1f));
        pen.Stroke(Black, new(0, 1.2f, 0.6f), new(0.4f, 1.8f, 0.72f), new(0.8f, 2.4f, 0.5f));
        pen.Stroke(Black, new(0.6f, 2.2f, 0.4f), new(0.1f, 1.6f, 0.3f), new(-0.2f, 1.8f, 0.16f));
        pen.Stroke(Red, new(-0.3f, 1.5f, 0.16f), new(0.5f, 1.35f, 0.18f));
        pen.Stroke(Red, new(-0.2f, 1.5f, 0.16f), new(-0.9f, 1.6f, 0.14f), new(-1.5f, 1.4f, 0.03f));
        pen.Draw(Black, Oval(0.95f, 2.52f, 0.46f, 0.5f));
        pen.At(1, 2.6f, 1, -14).Draw(Black, "-1,-0.05 -0.1,0.62 0.05,0.66 0.16,0.6 1,-0.05 0.5,-0.14 -0.5,-0.14");
    }

    /// <summary>Draws the swordsman as one half of the duel. He looks to the right.</summary>
    public void DrawRival(InkPrint pen)
    {
        pen.Draw(Black, [new(-40, -14, 0), .. Curve(new(-22, -6, 0), new(-14, 0.6f, 0), new(-8, 2.6f, 0)), new(-7.6f, 6, 0), new(-1.2f, 6, 0),
            .. Curve(new(-1, 4.9f, 0), new(-0.4f, 4, 0), new(-1, 3.7f, 0), new(-1.1f, 3, 0), new(-1.6f, 2.2f, 0), new(-3.2f, 2, 0)),
            .. Curve(new(-3, 0.6f, 0), new(-1.4f, -2, 0), new(-1.4f, -6, 0), new(-3.6f, -14, 0))]);
        pen.Draw(Paper, [.. Curve(new(-3.8f, 4.7f, 0), new(-2.8f, 4.86f, 0), new(-1.7f, 4.4f, 0)), .. Curve(new(-1.7f, 4.4f, 0),
            new(-2.8f, 4.26f, 0), new(-3.8f, 4.7f, 0))]);
        pen.Draw(Black, Oval(-2.2f, 4.5f, 0.4f, 0.5f));
        DrawHat(pen.At(-4.4f, 6.6f, 0.52f, -9));
    }

    /// <summary>Draws the fly as the other half of the duel. It looks to the left.</summary>
    public void DrawGiant(InkPrint pen)
    {
        DrawLeg(pen, new(10, 4, 1.6f), new(7, 1.4f, 1.5f), new(4.4f, -1.6f, 1.1f), new(4.6f, -6, 0.8f), new(3.6f, -12, 0.5f));
        DrawLeg(pen, new(12, 4, 1.8f), new(13, -1, 1.6f), new(11, -6, 1.1f), new(12, -14, 0.7f));
        pen.Blob(Copper, (9, 9), (10, 13), (15, 18), (24, 20), (24, 12), (14, 8));
        pen.Blob(Black, (6.4f, 6.4f), (8, 9.4f), (12, 10.4f), (18, 9), (26, 7), (26, 2), (17, 2.4f), (10, 3));
        pen.Stroke(Black, new(3.8f, 5, 1.3f), new(3.1f, 3.5f, 0.8f), new(2.3f, 2.9f, 0.9f), new(1.9f, 2.8f, 0.5f));
        pen.Blob(Black, (2.3f, 6.4f), (2.7f, 8.6f), (4.6f, 9.6f), (6.8f, 8.8f), (7.4f, 6.6f), (6.2f, 4.6f), (4, 4.2f));
        foreach (var (x, y, lean) in new[] { (3.4f, 9.1f, -1.3f), (4.4f, 9.5f, -0.8f), (5.6f, 9.4f, 0.2f) }) pen.Stroke(Black,
            new(x, y - 0.3f, 0.3f), new(x + 0.4f * lean, y + 0.8f, 0.16f), new(x + lean, y + 1.3f, 0.03f));
        pen.Blob(Red, (2.9f, 6.8f), (3.3f, 8.3f), (4.6f, 8.8f), (5.7f, 7.9f), (5.8f, 6.5f), (4.8f, 5.4f), (3.5f, 5.5f));
        for (var row = 0; row < 4; row++)
            for (var i = 0; i < 4; i++)
                pen.Draw(Black, Circle(new(3.45f + 0.58f * i + 0.1f * row, 6.1f + 0.62f * row - 0.06f * i), 0.11f));
    }

    /// <summary>Draws a leg of a giant fly, with hairs. The z value of a point is the leg's width there.</summary>
    public void DrawLeg(InkPrint pen, params ReadOnlySpan<Vector3> points)
    {
        pen.Stroke(Black, points);
        var bone = Curve(points);
        for (var i = 6; i < bone.Length - 6; i += 9)
            foreach (var side in new[] { -1, 1 })
            {
                var (place, way) = (bone[i], Vector3.Normalize((bone[i + 1] - bone[i]) with { Z = 0 }));
                var tip = place + 0.7f * way + side * (0.5f * place.Z + 0.9f) * new Vector3(-way.Y, way.X, 0);
                pen.Stroke(Black, place with { Z = 0.5f }, tip with { Z = 0.03f });
            }
    }

    /// <summary>Draws the swordsman from above: his hat, his shoulders, and the sheath in his belt.</summary>
    public void DrawFromAbove(InkPrint pen)
    {
        const int ribs = 16;
        const float radius = 6;
        Vector2 middle = new(-0.2f, 3.9f), tip = new(0.5f, 4.6f);
        pen.Stroke(Copper, new(-16, -6.4f, 0.8f), new(-4, -2.6f, 0.9f), new(6, 1.6f, 0.9f));
        foreach (var (x, y) in new[] { (-3.2f, -8.4f), (2.6f, -7.6f) })
        {
            pen.Draw(Copper, Box(x - 1.4f, x + 1.4f, y - 1.2f, y + 4));
            pen.Draw(Paper, Oval(x, y + 1.6f, 2.2f, 4.4f));
        }

        pen.Blob(Black, (-8, 4.6f), (-12.4f, 0), (-14, -6), (-10.6f, -7.4f), (-7, -4), (-5.4f, -6), (0, -6.6f), (5, -5.8f), (7, -3.6f), (10.6f, -6.6f),
            (14, -5), (12.4f, 1), (8, 4.6f), (0, 7));
        foreach (var (x, lean) in new[] { (-7.2f, -0.4f), (-3, -0.6f), (3.2f, 0.6f), (7.4f, 0.4f) })
            pen.Stroke(Red, new(x, -0.4f, 0.04f), new(x + 0.6f * lean, -3, 0.34f), new(x + lean, -5.4f, 0.04f));
        pen.Draw(Paper, Oval(middle.X, middle.Y, 2 * radius, 2 * radius));
        for (var i = 0; i < ribs; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.3f) / ribs);
            var end = middle + (radius - 0.4f) * new Vector2(cos, sin);
            pen.Stroke(Black, new(Vector2.Lerp(tip, end, 0.08f), 0.05f), new(Vector2.Lerp(tip, end, 0.6f), 0.24f), new(end, 0.34f));
        }
    }

    /// <summary>Draws a man from behind, about three units high. He has lost his hat, and his sword hangs down.</summary>
    public static void DrawStander(InkPrint pen, Material paint)
    {
        Vector3[] half = [new(0, 0.95f, 0), new(0.14f, 0.2f, 0), new(0.28f, 0.2f, 0), new(0.3f, 0, 0), new(0.56f, 0, 0), new(0.58f, 0.2f, 0),
            new(0.8f, 0.2f, 0), new(0.5f, 1.5f, 0),
            new(0.56f, 1.8f, 0), new(0.86f, 1.2f, 0), new(1.16f, 1.36f, 0), new(0.82f, 2.3f, 0), new(0.6f, 2.5f, 0), new(0.14f, 2.64f, 0),
                new(0.13f, 2.8f, 0)];
        pen.Draw(paint, Twofold(half));
        pen.Blob(paint, (-0.3f, 3.04f), (-0.2f, 2.74f), (0.2f, 2.74f), (0.3f, 3.04f), (0.2f, 3.3f), (0.07f, 3.36f), (0.18f, 3.5f), (0, 3.62f),
            (-0.18f, 3.5f), (-0.07f, 3.36f), (-0.2f, 3.3f));
        pen.Stroke(paint, new(0.9f, 1.4f, 0.12f), new(1.5f, 0.8f, 0.12f), new(2.3f, 0.3f, 0.02f));
    }

    /// <summary>Draws an open hand.</summary>
    public void DrawHand(InkPrint pen)
    {
        pen.Blob(Paper, (-2.8f, -10), (-3.6f, -4), (-3.9f, 0), (-3.6f, 2.4f), (-1, 3.2f), (1.6f, 3), (3.2f, 1.8f), (3.6f, -1), (3.2f, -5), (2.7f, -10));
        pen.Stroke(Paper, new(-2.9f, 1, 1.7f), new(-3.9f, 3.6f, 1.5f), new(-4.7f, 5.8f, 1.3f), new(-5, 6.7f, 0.7f), new(-5.1f, 7, 0.1f));
        pen.Stroke(Paper, new(-1.3f, 2, 1.8f), new(-1.9f, 5.4f, 1.7f), new(-2.2f, 8, 1.5f), new(-2.3f, 8.9f, 0.8f), new(-2.3f, 9.2f, 0.1f));
        pen.Stroke(Paper, new(0.7f, 2, 1.9f), new(0.8f, 5.6f, 1.8f), new(0.8f, 8.4f, 1.6f), new(0.8f, 9.4f, 0.8f), new(0.8f, 9.7f, 0.1f));
        pen.Stroke(Paper, new(2.5f, 1.2f, 1.8f), new(3.2f, 4.6f, 1.7f), new(3.8f, 7.3f, 1.5f), new(4, 8.2f, 0.7f), new(4.1f, 8.5f, 0.1f));
        pen.Stroke(Paper, new(1.6f, -5.4f, 3.4f), new(4, -2.2f, 2.5f), new(5.6f, 0.4f, 1.8f), new(6.8f, 2.6f, 1.5f), new(7.3f, 3.6f, 0.8f),
            new(7.5f, 4, 0.1f));
        foreach (var (x, y, turn) in new[] { (-4f, 3.7f, 22f), (-4.5f, 5.3f, 18), (-1.9f, 5f, 8f), (-2.1f, 7, 6), (0.8f, 5.3f, 0f), (0.8f, 7.5f, 0),
            (3.2f, 4.5f, -12), (3.6f, 6.3f, -12) })
            pen.At(x, y, 1, turn).Stroke(Black, new(-0.5f, 0.04f, 0.03f), new(0, -0.06f, 0.16f), new(0.5f, 0.04f, 0.03f));
        pen.Stroke(Black, new(3.4f, 0, 0.05f), new(0.9f, -1.4f, 0.3f), new(-0.1f, -4, 0.34f), new(0.6f, -7.4f, 0.05f));
        pen.Stroke(Black, new(3.2f, 0.5f, 0.05f), new(0.4f, -0.4f, 0.26f), new(-2.8f, -2.4f, 0.05f));
        pen.Stroke(Black, new(-3.7f, 0.7f, 0.05f), new(-1, 1, 0.26f), new(1.6f, 2.5f, 0.05f));
        pen.Draw(Black, [new(-24, -16, 0), .. Curve(new(-9, -8.6f, 0), new(-4, -7.4f, 0), new(0, -7, 0), new(4, -7.4f, 0), new(9, -8.6f, 0)),
            new(24, -16, 0)]);
    }

    public void DrawEar(InkPrint pen)
    {
        pen.Draw(Black, [new(-14, 14, 0), .. Curve(new(-9, 9.6f, 0), new(-4.6f, 8.4f, 0), new(-3.6f, 4, 0), new(-3.2f, 1.4f, 0)), new(2, 0.6f, 0),
            new(8, -2, 0), new(30, -3, 0), new(30, 14, 0)]);
        pen.Blob(Paper, (-3, 1.6f), (-3.3f, 5), (-2.4f, 8.2f), (0.4f, 9.4f), (3.2f, 8.2f), (3.8f, 5.4f), (2.6f, 2.6f), (1.2f, 0.8f), (0.6f, -1.4f),
            (-1, -2.2f), (-2.4f, -1));
        pen.Stroke(Black, new(-1.6f, 5.4f, 0.1f), new(-1.6f, 7.2f, 0.4f), new(0.4f, 8.2f, 0.46f), new(2.4f, 7.2f, 0.46f), new(2.6f, 5.2f, 0.4f),
            new(1.4f, 2.8f, 0.06f));
        pen.Stroke(Black, new(1.6f, 6.2f, 0.06f), new(0.2f, 6.6f, 0.4f), new(-0.4f, 5.4f, 0.5f), new(0.8f, 4.2f, 0.5f), new(0.4f, 2.4f, 0.4f),
            new(-1, 1.6f, 0.06f));
        pen.Blob(Black, (-1.8f, 3.8f), (-0.8f, 4.2f), (-0.3f, 3.2f), (-1.2f, 2.4f));
    }

    /// <summary>Draws a fly that looks to the right and stands on the origin. It is about two units long.</summary>
    /// <param name="isClipped">Whether the outer half of its wing is missing.</param>
    public static void DrawFly(InkPrint pen, Material body, Material wing, Material eye, bool isClipped = false)
    {
        foreach (var (x, reach) in new[] { (-0.35f, -0.75f), (0.05f, -0.05f), (0.4f, 0.75f) })
            pen.Stroke(body, new(x, 0.35f, 0.1f), new(x + 0.6f * (reach - x), 0.3f, 0.08f), new(reach, 0, 0.05f));
        pen.Blob(body, (-1.3f, 0.42f), (-0.8f, 0.72f), (-0.1f, 0.86f), (0.45f, 0.76f), (0.6f, 0.5f), (0.3f, 0.26f), (-0.5f, 0.22f));
        if (isClipped) pen.Draw(wing, [.. Curve(new(0.2f, 0.7f, 0), new(0.06f, 1.05f, 0), new(-0.2f, 1.36f, 0)), new(-0.86f, 0.9f, 0), new(-0.4f, 0.7f, 0)]);
        else pen.Blob(wing, (0.2f, 0.7f), (-0.2f, 1.3f), (-0.9f, 1.75f), (-1.35f, 1.6f), (-1.1f, 1.1f), (-0.4f, 0.7f));
        pen.Draw(body, Oval(0.75f, 0.62f, 0.66f, 0.66f));
        pen.Draw(eye, Oval(0.84f, 0.7f, 0.4f, 0.48f));
    }
}
