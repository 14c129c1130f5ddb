using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The drawings of the ink level: the swordsman, his things, and the fly.</summary>
internal sealed partial record InkFigures(Material Paper, Material Black, Material Red, Material Copper)
{
    // The right edge of the hat from the side, from the brim to the tip.
    private static Vector3[] HatEdge => Curve(new(10, 0, 0), new(5.4f, 2.7f, 0), new(2, 5.5f, 0), new(0, 7.4f, 0));

    /// <summary>Draws a hat from the side. Its brim is 20 units wide, with its middle at the origin.</summary>
    public void DrawHat(InkPrint pen)
    {
        var side = HatEdge;
        var height = side[^1].Y;
        Vector3[] edge = [.. Enumerable.Range(-20, 41).Select(static i => new Vector3(i / 2f, Edge(i / 2f), 0))];
        pen.Draw(Paper, [.. edge, .. side, .. side.Reverse().Select(static corner => corner with { X = -corner.X })]);
        foreach (var x in new[] { -8.4f, -6.2f, -3.8f, -1.3f, 1.3f, 3.8f, 6.2f, 8.4f })
            pen.Stroke(Black, new(0.02f * x, height - 0.6f, 0.04f), new(0.42f * x, (height + Edge(x)) / 2 - 0.3f, 0.26f), new(x, Edge(x) + 0.55f, 0.42f));
        pen.Stroke(Black, [.. edge.Where(static (_, i) => i % 5 == 0).Select(static corner => new Vector3(corner.X, corner.Y + 0.3f, 0.16f))]);

        static float Edge(float x) => -1.7f * (1 - 0.01f * x * x);
    }

    /// <summary>Draws the shadow of the hat on a paper screen.</summary>
    public void DrawShadowOfHat(InkPrint pen) => pen.Draw(Copper,
        [.. HatEdge, .. HatEdge.Reverse().Select(static corner => corner with { X = -corner.X }), .. Curve(new(-10, 0, 0), new(0, -1.7f, 0), new(10, 0, 0))]);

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

    /// <summary>Draws a bare arm that holds a hilt. The guard is at the origin, and the arm leads to the right.</summary>
    public void DrawArm(InkPrint pen)
    {
        pen.Stroke(Paper, new(2.4f, -0.3f, 2), new(6, -2, 1.9f), new(11, -5.4f, 2.8f), new(20, -13, 3.6f));
        DrawFist(pen);
    }

    // Draws a fist around a hilt, with the guard at the origin.
    private void DrawFist(InkPrint pen)
    {
        pen.Draw(Black, Box(0, 4.6f, -0.6f, 0.6f));
        pen.Draw(Red, Box(0.2f, 4.4f, -0.4f, 0.4f));
        pen.Blob(Paper, (1.1f, 0.5f), (1.5f, 1.1f), (3, 1.1f), (3.8f, 0.4f), (3.7f, -1), (2.4f, -1.5f), (1.2f, -1.1f));
        foreach (var x in new[] { 1.75f, 2.4f, 3.05f }) pen.Stroke(Black, new(x, 1.05f, 0.05f), new(x - 0.1f, 0.2f, 0.16f), new(x - 0.05f, -0.6f, 0.04f));
        pen.Blob(Black, (-0.3f, 1.4f), (0.3f, 1.4f), (0.3f, -1.4f), (-0.3f, -1.4f));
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
        foreach (var side in Pages.Sides) pen.Stroke(Paper, new(3.9f * side, 5.5f, 0.03f), new(3.5f * side, 4.6f, 0.2f), new(3.6f * side, 3.5f, 0.03f));
        pen.Draw(Paper, Oval(4.9f, 4, 1, 1));
        pen.Draw(Black, "4.2,4.5 5.6,4.5 5.6,4.75 4.2,4.75");
    }

    /// <summary>Draws the wide trousers for <see cref="DrawBareMan"/>, with a red belt.</summary>
    public void DrawTrousers(InkPrint pen)
    {
        pen.Draw(Black, Twofold([.. Curve(new(0, 2.3f, 0), new(1.4f, 2, 0), new(2.5f, 0.4f, 0), new(3, -2, 0), new(3, -4.6f, 0)),
            new(6.2f, -4.6f, 0), .. Curve(new(6.2f, -4.6f, 0), new(6.1f, -1, 0), new(5.7f, 2.2f, 0), new(4.6f, 3.9f, 0),
                new(2.7f, 4.5f, 0)), new(0, 4.5f, 0)]));
        foreach (var side in Pages.Sides)
        {
            pen.Stroke(Copper, new(1.9f * side, 3.6f, 0.04f), new(3.6f * side, 1.6f, 0.3f), new(3.8f * side, -4.4f, 0.24f));
            pen.Stroke(Copper, new(2.6f * side, 3.7f, 0.04f), new(4.6f * side, 2, 0.3f), new(5.1f * side, -4.4f, 0.24f));
        }

        pen.Draw(Red, "-2.1,3.5 2.1,3.5 2,4.3 -2,4.3");
        pen.Stroke(Black, new(-2, 3.9f, 0.08f), new(2, 3.9f, 0.08f));
    }

    /// <summary>Draws a fly from above, about three units long. It looks upwards. A white thread is tied around it.</summary>
    public void DrawFly(InkPrint pen)
    {
        DrawWing(pen.At(0, 0, -1));
        DrawWing(pen);
        DrawFlyBody(pen);
    }

    /// <summary>Draws the body of <see cref="DrawFly"/>.</summary>
    public void DrawFlyBody(InkPrint pen)
    {
        const float edge = 0.22f;
        foreach (var side in Pages.Sides)
            foreach (var (y, reach) in new[] { (0.7f, 1.5f), (0.3f, 0.3f), (-0.2f, -1.5f) })
                pen.Stroke(Black, new(0.3f * side, y, 0.16f), new(0.95f * side, y + 0.3f * reach, 0.14f), new(1.15f * side, y + 0.66f * reach, 0.08f));
        foreach (var (paint, more) in new[] { (Paper, edge), (Black, 0) })
        {
            pen.Draw(paint, Oval(0, -0.75f, 1.05f + more, 1.7f + more));
            pen.Draw(paint, Oval(0, 0.45f, 1.05f + more, 1.15f + more));
            pen.Draw(paint, Oval(0, 1.15f, 1.15f + more, 0.75f + more));
        }

        foreach (var side in Pages.Sides)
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

    /// <summary>Draws a fly from the side. It sits on the origin, and looks to the left. A piece of its wing is missing, and its thread is cut.</summary>
    public void DrawSittingFly(InkPrint pen)
    {
        pen.Stroke(Paper, new(2.4f, 1.2f, 0.2f), new(3.6f, 0.9f, 0.24f), new(3.9f, -0.2f, 0.24f), new(4.5f, -0.9f, 0.2f));
        foreach (var (paint, more) in new[] { (Black, 0.12f), (Paper, 0) })
            pen.Draw(paint, [.. Curve(new(-0.4f - more, 2, 0), new(0.8f, 3.2f + more, 0), new(2.6f, 3.9f + more, 0), new(4 + more, 3.6f, 0),
                new(3.6f, 2.5f - more, 0), new(2, 1.9f - more, 0), new(-0.2f, 1.7f - more, 0))]);
        foreach (var (x, y) in new[] { (3.2f, 3.4f), (3.2f, 2.8f) }) pen.Stroke(Copper, new(0.3f, 2.1f, 0.12f), new(x, y, 0.12f));
        foreach (var (from, knee, to) in new[] { (-0.7f, -1.7f, -1.5f), (0, -0.5f, -0.2f), (0.5f, 1.4f, 1.2f) })
            pen.Stroke(Black, new(from, 1, 0.2f), new(knee, 0.8f, 0.18f), new(to, 0, 0.12f));
        pen.At(1.5f, 1.2f, 1, -8).Draw(Black, Oval(0, 0, 2.9f, 1.4f));
        pen.Draw(Black, Oval(-0.3f, 1.45f, 1.8f, 1.6f));
        pen.Draw(Black, Oval(-1.5f, 1.4f, 1.3f, 1.4f));
        pen.Draw(Paper, Oval(-1.6f, 1.55f, 1, 1.2f));
        pen.Draw(Red, Oval(-1.6f, 1.55f, 0.74f, 0.94f));
        pen.Stroke(Paper, new(0.6f, 0.6f, 0.2f), new(0.75f, 1.2f, 0.2f), new(0.6f, 1.9f, 0.2f));
    }

    /// <summary>Draws the piece that is missing in the fly's wing.</summary>
    public void DrawPieceOfWing(InkPrint pen)
    {
        foreach (var (paint, more) in new[] { (Black, 0.16f), (Paper, 0) })
            pen.Draw(paint, [new(-more, -0.3f - more, 0), new(0.3f - more, 0.3f, 0), new(-more, 0.7f, 0), .. Curve(new(0.4f - more, 1.2f + more, 0),
                new(2, 1.7f + more, 0), new(3.4f, 1.7f + more, 0), new(4 + more, 1, 0), new(3.5f + more, 0.1f - more, 0), new(2, -0.3f - more, 0),
                new(-more, -0.3f - more, 0))]);
        foreach (var end in new[] { 0.3f, 0.8f, 1.3f })
            pen.Stroke(Copper, new(0.4f, 0.6f * end - 0.1f, 0.16f), new(1.8f, 0.1f + 0.75f * end, 0.16f), new(3.4f, end, 0.05f));
    }

    /// <summary>Draws a fist with an upright sword whose blade is folded. The guard is at the origin.</summary>
    public void DrawBentSword(InkPrint pen)
    {
        Vector2[] folds = [new(0, 0), new(0, 1), new(0.8f, 2.2f), new(-0.8f, 3.7f), new(0.8f, 5.2f), new(-0.1f, 6.6f)];
        Fold(Black, -0.86f, 0.86f);
        Fold(Copper, -0.68f, 0.68f);
        Fold(Paper, -0.68f, -0.2f);
        pen.Blob(Paper, (-1.3f, 0.38f), (1.3f, 0.38f), (1.3f, -0.38f), (-1.3f, -0.38f));
        DrawFist(pen.At(0, 0, -0.8f, 90));

        // The blade becomes narrow at its tip.
        void Fold(Material paint, float left, float right) => pen.Draw(paint, [.. folds.Select(fold => fold + new Vector2(left, 0)),
            .. folds.Reverse().Skip(1).Select(fold => fold + new Vector2(right, 0))]);
    }

    /// <summary>Draws the right half of a bridge. The middle of its road is at the origin.</summary>
    public void DrawBridge(InkPrint pen)
    {
        foreach (var x in new[] { 10f, 17 }) pen.Draw(Black, Box(x, x + 1, -30, -2));
        pen.Stroke(Red, new(5, 1.2f, 0.3f), new(7, 0.9f, 0.3f), new(14, -0.9f, 0.3f), new(24, -5.5f, 0.3f));
        foreach (var x in new[] { 5, 7.6f, 10.2f, 12.8f, 15.4f, 18 })
        {
            var post = pen.At(x, -0.0125f * x * x);
            post.Draw(Red, Box(-0.2f, 0.2f, -0.2f, 1.9f));
            post.Draw(Red, Oval(0, 2, 0.7f, 0.7f));
        }

        pen.Draw(Red, [.. Curve(new(0, 0, 0), new(2.5f, -0.08f, 0), new(7, -0.6f, 0), new(14, -2.4f, 0), new(24, -7.2f, 0)),
            .. Curve(new(24, -9.6f, 0), new(14, -4.4f, 0), new(7, -2.1f, 0), new(2.5f, -1.4f, 0), new(0, -1.3f, 0))]);
        pen.Stroke(Black, new(0, -0.1f, 0.2f), new(2.5f, -0.18f, 0.2f), new(7, -0.7f, 0.2f), new(14, -2.5f, 0.2f), new(24, -7.3f, 0.2f));
    }

    /// <summary>Draws a blade that crosses the whole screen. An eye without a pupil is reflected in it.</summary>
    public void DrawGreatBlade(InkPrint pen)
    {
        const float guard = -12;
        pen.Draw(Black, Box(guard, 40, -2.9f, 2.8f));
        pen.Draw(Copper, Box(guard, 40, -2.6f, 2.6f));
        pen.Draw(Paper, [new(40, 2.6f, 0), new(guard, 2.6f, 0), .. Curve([.. Enumerable.Range(0, 27).Select(static i => new Vector3(guard + 2 * i,
            1.8f + 0.25f * (i % 2), 0))])]);
        pen.Draw(Black, Box(guard - 1, guard, -4, 4));
        pen.Draw(Black, Box(-40, guard - 1, -2, 2));
        for (var x = guard - 3; x > -24; x -= 3) pen.At(x, 0).Draw(Red, "-1.1,0 0,1.4 1.1,0 0,-1.4");
        pen.Draw(Paper, [.. Curve(new(-3.9f, -0.5f, 0), new(-1.8f, 0.85f, 0), new(1.2f, 0.85f, 0), new(3.9f, -0.7f, 0)),
            .. Curve(new(3.9f, -0.7f, 0), new(1.2f, -1.4f, 0), new(-1.8f, -1.4f, 0), new(-3.9f, -0.5f, 0))]);
        pen.Stroke(Black, new(-4.4f, -0.5f, 0.05f), new(-1.8f, 1, 0.36f), new(1.2f, 1, 0.42f), new(4.3f, -0.7f, 0.05f));
    }

    /// <summary>Draws a bowl of rice that stands on the origin.</summary>
    public void DrawBowl(InkPrint pen)
    {
        pen.Draw(Paper, Oval(0, 2.4f, 4.4f, 2.6f));
        pen.Draw(Black, [new(-1, 0, 0), new(1, 0, 0), .. Curve(new(1, 0.4f, 0), new(2.3f, 1.2f, 0), new(2.8f, 2.5f, 0)),
            .. Curve(new(-2.8f, 2.5f, 0), new(-2.3f, 1.2f, 0), new(-1, 0.4f, 0))]);
    }
}
