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
        // The point begins at this share of the length.
        const float point = 0.84f;
        const int steps = 40;
        float[] shares = [.. Enumerable.Range(0, steps + 1).Select(static i => (float)i / steps)];
        Vector3[] back = [.. shares.Select(Back)];
        Vector3[] edge = [.. shares.Select(share => Back(share) + new Vector3(0, Width(share), 0))];
        Vector3[] temper = [.. shares.Select((share, i) => Back(share) + new Vector3(0, Width(share) * (0.62f + 0.1f * MathF.Sin(1.9f * i)), 0))];
        pen.Draw(Black, [.. back.Select(place => place - new Vector3(0, 0.14f * width, 0)),
            .. edge.Reverse().Select(place => place + new Vector3(0, 0.1f * width, 0))]);
        pen.Draw(Copper, [.. back, .. edge.Reverse().Skip(1)]);
        pen.Draw(Paper, [.. temper, .. edge.Reverse().Skip(1)]);

        float Width(float share) => width * (1 - MathF.Pow(Math.Max(share - point, 0) / (1 - point), 2));

        Vector3 Back(float share) => new(length * share, 0.22f * length * share * (1 - share) - width / 2, 0);
    }

    /// <summary>Draws a straight blade from the origin to the right.</summary>
    public void DrawBlade(InkPrint pen, float length)
    {
        pen.Draw(Black, Box(0, length, -0.75f, 0.85f));
        pen.Draw(Copper, Box(0, length, -0.6f, 0.7f));
        pen.Draw(Paper, Box(0, length, 0.2f, 0.7f));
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
        // The guard has a bright edge, because it also lies on the black sky.
        pen.Blob(Paper, (-0.47f, 1.64f), (0.47f, 1.64f), (0.47f, -1.64f), (-0.47f, -1.64f));
        pen.Blob(Black, (-0.35f, 1.5f), (0.35f, 1.5f), (0.35f, -1.5f), (-0.35f, -1.5f));
    }

    /// <summary>Draws a man from behind, about three units high. His sword hangs down.</summary>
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

    /// <summary>Draws <see cref="DrawStander"/> without his clothes and his hair.</summary>
    public static void DrawBareStander(InkPrint pen, Material paint)
    {
        pen.Draw(paint, Twofold([new(0, 1.05f, 0), new(0.2f, 0.95f, 0), new(0.34f, 0.1f, 0), new(0.36f, 0, 0), new(0.7f, 0, 0), new(0.56f, 0.14f, 0),
            .. Curve(new(0.56f, 0.14f, 0), new(0.62f, 0.6f, 0), new(0.56f, 1.2f, 0), new(0.44f, 1.6f, 0), new(0.58f, 2.1f, 0)), new(0.76f, 1.6f, 0),
            new(0.86f, 1.1f, 0), new(1.06f, 1.14f, 0), new(0.98f, 1.7f, 0), .. Curve(new(0.84f, 2.3f, 0), new(0.66f, 2.5f, 0), new(0.14f, 2.6f, 0)),
            new(0.13f, 2.8f, 0)]));
        pen.Draw(paint, Oval(0, 3.02f, 0.62f, 0.72f));
        foreach (var side in new[] { -1, 1 }) pen.Draw(paint, Oval(0.33f * side, 2.98f, 0.14f, 0.22f));
        pen.Stroke(paint, new(0.9f, 1.2f, 0.12f), new(1.5f, 0.7f, 0.12f), new(2.3f, 0.2f, 0.02f));
    }

    /// <summary>Draws a bare arm that holds a hilt. The guard is at the origin, and the arm leads to the right.</summary>
    public void DrawArm(InkPrint pen)
    {
        pen.Draw(Black, Box(0, 4.6f, -0.6f, 0.6f));
        pen.Draw(Red, Box(0.2f, 4.4f, -0.4f, 0.4f));
        pen.Stroke(Paper, new(2.4f, -0.3f, 2), new(6, -2, 1.9f), new(11, -5.4f, 2.8f), new(20, -13, 3.6f));
        pen.Blob(Paper, (1.1f, 0.5f), (1.5f, 1.1f), (3, 1.1f), (3.8f, 0.4f), (3.7f, -1), (2.4f, -1.5f), (1.2f, -1.1f));
        foreach (var x in new[] { 1.75f, 2.4f, 3.05f }) pen.Stroke(Black, new(x, 1.05f, 0.05f), new(x - 0.1f, 0.2f, 0.16f), new(x - 0.05f, -0.6f, 0.04f));
        pen.Blob(Black, (-0.3f, 1.4f), (0.3f, 1.4f), (0.3f, -1.4f), (-0.3f, -1.4f));
    }

    /// <summary>Draws the swordsman without his clothes and without arms. He squats, so that his legs form a gate. The ground is at -5.3.</summary>
    public void DrawBareMan(InkPrint pen)
    {
        foreach (var side in new[] { -1, 1 })
        {
            pen.Stroke(Paper, new(0.8f * side, 3.5f, 1.5f), new(2.8f * side, 3.4f, 1.25f), new(4.5f * side, 2.8f, 1), new(4.6f * side, 1.4f, 0.9f),
                new(4.4f * side, -1.4f, 0.95f), new(4.3f * side, -4.8f, 0.6f));
            pen.Stroke(Paper, new(4.1f * side, -4.9f, 0.7f), new(4.8f * side, -5, 0.6f), new(5.5f * side, -5.15f, 0.3f));
            pen.Stroke(Black, new(4.1f * side, 2.6f, 0.04f), new(4.5f * side, 2.2f, 0.13f), new(4.9f * side, 2.5f, 0.04f));
            pen.Draw(Paper, Oval(1.35f * side, 7.4f, 0.6f, 0.9f));
        }

        pen.Draw(Paper, Twofold([.. Curve(new(0, 3, 0), new(1.3f, 3.1f, 0), new(1.5f, 4.4f, 0), new(2.1f, 5.6f, 0), new(2.2f, 6.1f, 0), new(1.5f, 6.4f, 0),
            new(0.6f, 6.5f, 0)), new(0, 6.5f, 0)]));
        pen.Stroke(Black, new(-1.3f, 5.3f, 0.04f), new(-0.7f, 5.1f, 0.12f), new(-0.1f, 5.3f, 0.04f));
        pen.Stroke(Black, new(1.3f, 5.3f, 0.04f), new(0.7f, 5.1f, 0.12f), new(0.1f, 5.3f, 0.04f));
        // The loincloth with its dots.
        pen.Draw(Copper, "-1.55,4.4 1.55,4.4 1.5,3.7 0.9,3.1 0.5,2.5 -0.5,2.5 -0.9,3.1 -1.5,3.7");
        foreach (var (x, y) in new[] { (-1.05f, 3.95f), (-0.35f, 3.95f), (0.35f, 3.95f), (1.05f, 3.95f), (-0.5f, 3.3f), (0.15f, 3.3f), (0.7f, 3.4f),
            (-0.1f, 2.75f) })
            pen.Draw(Black, Oval(x, y, 0.3f, 0.3f));
        pen.Draw(Paper, Oval(0, 7.5f, 2.5f, 2.9f));
        DrawTopknot(pen.At(0, 8.85f, 0.42f));
        foreach (var side in new[] { -1, 1 })
        {
            pen.Stroke(Black, new(0.25f * side, 7.6f, 0.16f), new(0.8f * side, 7.6f, 0.16f));
            pen.Stroke(Black, new(0.2f * side, 8, 0.1f), new(0.6f * side, 8.25f, 0.2f), new(1 * side, 8.15f, 0.05f));
        }

        pen.Stroke(Black, new(0.1f, 7.4f, 0.05f), new(-0.12f, 7, 0.14f), new(0.1f, 6.95f, 0.05f));
        pen.Stroke(Black, new(-0.35f, 6.5f, 0.05f), new(0, 6.58f, 0.14f), new(0.4f, 6.45f, 0.05f));
    }

    /// <summary>Draws <see cref="DrawBareMan"/> with a blindfold and a raised sword.</summary>
    public void DrawFighter(InkPrint pen)
    {
        DrawSword(pen.At(5.2f, 7.4f, 1, 128), 12, 1);
        DrawBareMan(pen);
        pen.Draw(Paper, Oval(0, 8.7f, 2, 1));
        pen.Stroke(Paper, new(1.8f, 5.8f, 1), new(4, 5.4f, 0.9f), new(5, 7.2f, 0.9f));
        pen.Stroke(Paper, new(-1.8f, 5.8f, 1), new(-3.8f, 6.4f, 0.9f), new(-5.4f, 5.2f, 0.8f));
        foreach (var (x, y) in new[] { (5.1f, 7.3f), (-5.5f, 5.1f) }) pen.Draw(Paper, Oval(x, y, 1.3f, 1.3f));
        pen.Draw(Red, "-1.3,7.2 1.3,7.2 1.25,8.2 -1.25,8.2");
        pen.Stroke(Red, new(-1.2f, 7.8f, 0.5f), new(-2.4f, 8.4f, 0.7f), new(-4, 8, 0.5f));
    }

    /// <summary>Draws a knot of hair that stands on the origin.</summary>
    public void DrawTopknot(InkPrint pen)
    {
        pen.Blob(Black, (-0.9f, -0.2f), (-0.5f, 0.3f), (-0.3f, 0.7f), (-0.9f, 1.3f), (-0.8f, 2), (0, 2.3f), (0.8f, 2), (0.9f, 1.3f), (0.3f, 0.7f), (0.5f, 0.3f),
            (0.9f, -0.2f), (0, -0.4f));
        pen.Draw(Red, Box(-0.42f, 0.42f, 0.45f, 0.8f));
    }

    /// <summary>Draws the swordsman's robe, which hides the upper part of <see cref="DrawBareMan"/>, and his sword.</summary>
    public void DrawRobe(InkPrint pen)
    {
        DrawSword(pen.At(4.9f, 4.6f, 1, 92), 9, 0.62f);
        pen.Draw(Black, Twofold([new(0, 4.2f, 0), new(2, 4.2f, 0), .. Curve(new(2.4f, 4, 0), new(3.2f, 3.1f, 0), new(4.4f, 2.8f, 0), new(5.3f, 3.2f, 0),
            new(5.3f, 4.6f, 0), new(4.2f, 5.9f, 0), new(2.4f, 6.5f, 0), new(0.8f, 6.7f, 0)), new(0, 6.7f, 0)]));
        pen.Draw(Paper, "-0.75,6.75 0.75,6.75 0,4.9");
        pen.Stroke(Copper, new(-0.9f, 6.7f, 0.34f), new(0.3f, 4.4f, 0.34f));
        pen.Stroke(Copper, new(0.9f, 6.7f, 0.34f), new(0, 4.9f, 0.34f));
        foreach (var side in new[] { -1, 1 }) pen.Stroke(Paper, new(3.9f * side, 5.5f, 0.03f), new(3.5f * side, 4.6f, 0.2f), new(3.6f * side, 3.5f, 0.03f));
        pen.Draw(Paper, Oval(4.9f, 4, 1, 1));
        pen.Draw(Black, "4.2,4.5 5.6,4.5 5.6,4.75 4.2,4.75");
    }

    /// <summary>Draws the wide trousers for <see cref="DrawBareMan"/>, with a red belt.</summary>
    public void DrawTrousers(InkPrint pen)
    {
        pen.Draw(Black, Twofold([.. Curve(new(0, 2.3f, 0), new(1.4f, 2, 0), new(2.5f, 0.4f, 0), new(3, -2, 0), new(3, -4.6f, 0)),
            new(6.2f, -4.6f, 0), .. Curve(new(6.2f, -4.6f, 0), new(6.1f, -1, 0), new(5.7f, 2.2f, 0), new(4.6f, 3.9f, 0),
                new(2.7f, 4.5f, 0)), new(0, 4.5f, 0)]));
        foreach (var side in new[] { -1, 1 })
        {
            pen.Stroke(Copper, new(1.9f * side, 3.6f, 0.04f), new(3.6f * side, 1.6f, 0.3f), new(3.8f * side, -4.4f, 0.24f));
            pen.Stroke(Copper, new(2.6f * side, 3.7f, 0.04f), new(4.6f * side, 2, 0.3f), new(5.1f * side, -4.4f, 0.24f));
        }

        pen.Draw(Red, "-2.1,3.5 2.1,3.5 2,4.3 -2,4.3");
        pen.Stroke(Black, new(-2, 3.9f, 0.08f), new(2, 3.9f, 0.08f));
    }

    /// <summary>Draws the swordsman's bare head from the front, as far as the shoulders. He is blindfolded.</summary>
    public void DrawBlindfolded(InkPrint pen)
    {
        pen.Draw(Paper, Twofold([new(0, -14, 0), new(24, -14, 0), .. Curve(new(14, -4, 0), new(9, -0.6f, 0), new(5, 0.9f, 0), new(2, 1.7f, 0),
            new(1.7f, 3.4f, 0)), new(0, 3.4f, 0)]));
        pen.Stroke(Black, new(-1.7f, 3, 0.05f), new(0, 2.1f, 0.4f), new(1.8f, 2.9f, 0.05f));
        DrawTopknot(pen.At(0, 8.5f, 0.62f));
        foreach (var side in new[] { -1, 1 })
        {
            pen.Draw(Paper, Oval(3.2f * side, 5.6f, 1.3f, 2));
            pen.Stroke(Black, new(3.2f * side, 6.1f, 0.05f), new(3.5f * side, 5.7f, 0.16f), new(3.2f * side, 5.1f, 0.05f));
        }

        pen.Blob(Paper, (0, 2.4f), (1.9f, 3), (2.9f, 4.8f), (3.1f, 6.8f), (2, 8.5f), (0, 9), (-2, 8.5f), (-3.1f, 6.8f), (-2.9f, 4.8f), (-1.9f, 3));
        pen.Stroke(Black, new(0.3f, 5.6f, 0.06f), new(-0.5f, 4.5f, 0.26f), new(0.3f, 4.35f, 0.06f));
        pen.Stroke(Black, new(-0.9f, 3.5f, 0.06f), new(0, 3.62f, 0.26f), new(1.1f, 3.25f, 0.06f));
        pen.Stroke(Red, new(2.8f, 6.6f, 0.5f), new(4.4f, 7.6f, 1), new(5.6f, 7, 1), new(7.4f, 8.4f, 0.8f));
        pen.Stroke(Red, new(2.8f, 6.5f, 0.5f), new(4.2f, 6, 0.9f), new(5.4f, 4.9f, 0.9f), new(7, 5, 0.7f));
        pen.Draw(Red, [.. Curve(new(-3.2f, 7.3f, 0), new(0, 7.7f, 0), new(3.2f, 7.3f, 0)), .. Curve(new(3.1f, 5.7f, 0), new(0, 5.9f, 0), new(-3.1f, 5.7f, 0))]);
        pen.Stroke(Black, new(-2.4f, 6.8f, 0.04f), new(-0.9f, 6.6f, 0.14f), new(0.2f, 6.9f, 0.04f));
    }

    /// <summary>Draws the swordsman's bald head from behind. Its top is at 4.</summary>
    public void DrawBackOfHead(InkPrint pen)
    {
        pen.Draw(Paper, Twofold([new(0, -14, 0), new(26, -14, 0), .. Curve(new(16, -10.6f, 0), new(9, -9.4f, 0), new(4.4f, -8.4f, 0), new(3.4f, -5, 0)),
            new(0, -5, 0)]));
        foreach (var side in new[] { -1, 1 })
        {
            pen.Blob(Paper, (4.4f * side, 0), (5.4f * side, 0.7f), (6.1f * side, -0.4f), (5.8f * side, -2.2f), (4.9f * side, -3.4f), (4 * side, -3));
            }

        pen.Blob(Paper, (0, 4), (2.6f, 3.4f), (4.4f, 1.5f), (4.9f, -1.4f), (4.3f, -4.6f), (3, -7), (0, -7.8f), (-3, -7), (-4.3f, -4.6f), (-4.9f, -1.4f),
            (-4.4f, 1.5f), (-2.6f, 3.4f));
        foreach (var side in new[] { -1, 1 })
            pen.Stroke(Black, new(4.9f * side, 0.1f, 0.05f), new(5.2f * side, -1.3f, 0.34f), new(4.7f * side, -3, 0.05f));
        pen.Stroke(Black, new(-2.6f, -7, 0.05f), new(0, -7.7f, 0.3f), new(2.6f, -7, 0.05f));
        pen.Stroke(Black, new(-2, -8.2f, 0.05f), new(0, -8.8f, 0.3f), new(2, -8.2f, 0.05f));
        // The stubble of the hair that he has cut off.
        foreach (var x in new[] { -0.8f, -0.3f, 0.2f, 0.7f }) pen.Stroke(Black, new(x, 3.7f, 0.16f), new(1.3f * x, 4.5f, 0.05f));
    }

    /// <summary>Draws a wave that breaks to the right. Its sea continues to both sides.</summary>
    public void DrawWave(InkPrint pen)
    {
        Vector3[] back = Curve(new(-24, 1.4f, 0), new(-13, 3, 0), new(-8, 5.8f, 0), new(-4.4f, 8, 0), new(-0.6f, 8.9f, 0), new(2.8f, 8, 0), new(4.6f, 5.8f, 0)),
            hollow = Curve(new(4.6f, 5.8f, 0), new(3, 6.7f, 0), new(1, 6.6f, 0), new(-0.5f, 5.3f, 0), new(-0.8f, 3.4f, 0), new(0.5f, 1.7f, 0),
                new(3.4f, 0.7f, 0), new(8, 0.8f, 0), new(14, 1.9f, 0), new(24, 1.2f, 0));
        pen.Draw(Black, [new(-40, -20, 0), new(-40, 1, 0), .. back, .. hollow, new(40, 1, 0), new(40, -20, 0)]);
        for (var i = 1; i <= 5; i++) pen.Stroke(Copper, new(3.4f - 2.6f * i, -4 + 0.5f * i, 0.04f), new(-0.5f - 1.5f * i, 1.4f, 0.5f),
            new(-0.9f - 1.35f * i, 4.6f - 0.35f * i, 0.4f), new(0.4f - 1.35f * i, 7.1f - 0.5f * i, 0.04f));
        // The foam, with claws that reach down into the hollow.
        Vector3[] crest = Curve(new(-9, 5.5f, 0.04f), new(-4.5f, 8, 0.5f), new(-0.6f, 8.8f, 1.1f), new(2.8f, 7.8f, 1.3f), new(4.7f, 5.7f, 0.7f));
        pen.Stroke(Paper, new(-9, 5.5f, 0.04f), new(-4.5f, 8, 0.5f), new(-0.6f, 8.8f, 1.1f), new(2.8f, 7.8f, 1.3f), new(4.7f, 5.7f, 0.7f));
        for (var i = 46; i < crest.Length; i += 6)
        {
            var (place, reach) = (crest[i], 0.5f + 0.32f * (i % 4));
            pen.Stroke(Paper, place with { Z = 0.8f }, place + new Vector3(0.1f, -0.9f * reach - 0.3f, 0) with { Z = 0 } + new Vector3(0, 0, 0.5f - place.Z),
                place + new Vector3(-0.5f, -1.5f * reach - 0.4f, 0.04f - place.Z));
            pen.Draw(Paper, Oval(place.X + 0.5f, place.Y + 0.45f, 0.9f, 0.9f));
        }

        foreach (var (x, y, size) in new[] { (5.1f, 4.4f, 0.4f), (4.2f, 3.9f, 0.26f), (5.9f, 6.9f, 0.34f), (3.4f, 9.4f, 0.3f), (6.6f, 5.4f, 0.24f) })
            pen.Draw(Paper, Oval(x, y, size, size));
        foreach (var (x, y) in new[] { (5f, -0.4f), (9, 0.2f), (14, 1), (19, 0.4f) })
            pen.Stroke(Paper, new(x - 2, y, 0.03f), new(x, y + 0.3f, 0.2f), new(x + 2, y - 0.1f, 0.03f));
    }

    /// <summary>Draws an open hand.</summary>
    public void DrawHand(InkPrint pen)
    {
        pen.Blob(Paper, (-2.8f, -10), (-3.6f, -4), (-3.9f, 0), (-3.6f, 2.4f), (-1, 3.2f), (1.6f, 3), (3.2f, 1.8f), (3.6f, -1), (3.2f, -5),
            (2.8f, -10), (3.2f, -22), (3.4f, -34), (-3.4f, -34), (-3.2f, -22));
        pen.Stroke(Paper, new(-2.9f, 1, 1.7f), new(-3.9f, 3.6f, 1.5f), new(-4.7f, 5.8f, 1.3f), new(-5, 6.7f, 0.7f), new(-5.1f, 7, 0.1f));
        pen.Stroke(Paper, new(-1.3f, 2, 1.8f), new(-1.9f, 5.4f, 1.7f), new(-2.2f, 8, 1.5f), new(-2.3f, 8.9f, 0.8f), new(-2.3f, 9.2f, 0.1f));
        pen.Stroke(Paper, new(0.7f, 2, 1.9f), new(0.8f, 5.6f, 1.8f), new(0.8f, 8.4f, 1.6f), new(0.8f, 9.4f, 0.8f), new(0.8f, 9.7f, 0.1f));
        pen.Stroke(Paper, new(2.5f, 1.2f, 1.8f), new(3.2f, 4.6f, 1.7f), new(3.8f, 7.3f, 1.5f), new(4, 8.2f, 0.7f), new(4.1f, 8.5f, 0.1f));
        pen.Stroke(Paper, new(1.6f, -5.4f, 3.4f), new(4, -2.2f, 2.5f), new(5.6f, 0.4f, 1.8f), new(6.8f, 2.6f, 1.5f), new(7.3f, 3.6f, 0.8f),
            new(7.5f, 4, 0.1f));
        foreach (var (x, y, turn) in new[] { (-4f, 3.7f, 22f), (-4.5f, 5.3f, 18), (-1.9f, 5f, 8f), (-2.1f, 7, 6), (0.8f, 5.3f, 0f), (0.8f, 7.5f, 0),
            (3.2f, 4.5f, -12), (3.6f, 6.3f, -12) })
            pen.At(x, y, 1, turn).Stroke(Black, new(-0.5f, 0.04f, 0.03f), new(0, -0.06f, 0.16f), new(0.5f, 0.04f, 0.03f));
        pen.Stroke(Black, new(1.8f, -3.4f, 0.05f), new(0.6f, -5, 0.3f), new(0.4f, -8, 0.3f), new(1, -10.4f, 0.05f));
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

    /// <summary>Draws a fly from above, about three units long. It looks upwards. A white thread is tied around it.</summary>
    public void DrawFly(InkPrint pen, bool isClipped = false)
    {
        DrawWing(pen.At(0, 0, -1));
        DrawWing(pen, isClipped);
        DrawFlyBody(pen);
    }

    /// <summary>Draws the body of <see cref="DrawFly"/>.</summary>
    public void DrawFlyBody(InkPrint pen)
    {
        const float edge = 0.22f;
        foreach (var side in new[] { -1, 1 })
            foreach (var (y, reach) in new[] { (0.7f, 1.5f), (0.3f, 0.3f), (-0.2f, -1.5f) })
                pen.Stroke(Black, new(0.3f * side, y, 0.16f), new(0.95f * side, y + 0.3f * reach, 0.14f), new(1.15f * side, y + 0.66f * reach, 0.08f));
        foreach (var (paint, more) in new[] { (Paper, edge), (Black, 0) })
        {
            pen.Draw(paint, Oval(0, -0.75f, 1.05f + more, 1.7f + more));
            pen.Draw(paint, Oval(0, 0.45f, 1.05f + more, 1.15f + more));
            pen.Draw(paint, Oval(0, 1.15f, 1.15f + more, 0.75f + more));
        }

        foreach (var side in new[] { -1, 1 })
        {
            var eye = pen.At(0.38f * side, 1.22f, 1, -20 * side);
            eye.Draw(Paper, Oval(0, 0, 0.76f, 0.92f));
            eye.Draw(Red, Oval(0, 0, 0.54f, 0.7f));
        }

        // The thread and its bow.
        pen.Stroke(Paper, new(-0.55f, -0.1f, 0.2f), new(0, -0.2f, 0.2f), new(0.55f, -0.1f, 0.2f));
        pen.Stroke(Paper, new(0, -0.2f, 0.14f), new(-0.3f, 0.2f, 0.16f), new(-0.42f, -0.06f, 0.16f), new(0, -0.2f, 0.14f));
        pen.Stroke(Paper, new(0, -0.2f, 0.14f), new(0.3f, 0.2f, 0.16f), new(0.42f, -0.06f, 0.16f), new(0, -0.2f, 0.14f));
        pen.Stroke(Paper, new(0, -0.2f, 0.2f), new(0, -1.8f, 0.24f));
    }

    /// <summary>Draws the right wing of <see cref="DrawFly"/>.</summary>
    /// <param name="isClipped">Whether the outer half of the wing is missing.</param>
    public void DrawWing(InkPrint pen, bool isClipped = false)
    {
        foreach (var (paint, more) in new[] { (Black, 0.1f), (Paper, 0) })
        {
            if (isClipped) pen.Draw(paint, (Vector2[])[new(0.2f - more, 0.5f + more), new(1.15f + more, 0.4f + more), new(0.95f, 0), new(1.2f + more, -0.2f),
                new(0.8f + more, -0.75f - more), new(0.2f - more, 0.1f - more)]);
            else pen.Draw(paint, [.. Curve(new(0.2f - more, 0.3f, 0), new(1, 0.6f + more, 0), new(2 + 0.6f * more, 0.2f + more, 0), new(2.35f + more, -0.6f, 0),
                new(1.9f, -1.15f - more, 0), new(1.1f, -0.85f - more, 0), new(0.2f - more, 0.1f - more, 0))]);
        }

        var far = isClipped ? 0.45f : 1;
        pen.Stroke(Copper, new(0.3f, 0.25f, 0.1f), new(0.3f + 1.7f * far, 0.25f - 0.3f * far, 0.12f));
        pen.Stroke(Copper, new(0.3f, 0.15f, 0.1f), new(0.3f + 1.4f * far, 0.15f - 0.9f * far, 0.12f));
    }
}
