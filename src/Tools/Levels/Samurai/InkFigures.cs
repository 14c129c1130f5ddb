using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The drawings of the ink level: the swordsman, his things, and the fly.</summary>
internal sealed partial record InkFigures(Material Paper, Material Black, Material Red, Material Copper)
{
    /// <summary>The place of the second eye in the great blade.</summary>
    public const float OtherEye = 11;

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

    // Draws one or two fists around a hilt, with the guard at the origin.
    private void DrawFist(InkPrint pen, int fists = 1)
    {
        const float apart = 2.7f;
        var end = 1.9f + apart * fists;
        pen.Draw(Black, Box(0, end, -0.6f, 0.6f));
        pen.Draw(Red, Box(0.2f, end - 0.2f, -0.4f, 0.4f));
        for (var i = 0; i < fists; i++)
        {
            var fist = pen.At(apart * i, 0);
            // A dark edge separates the fists.
            if (i > 0) fist.Draw(Black, Oval(1.6f, -0.2f, 1.5f, 2.7f));
            fist.Blob(Paper, (1.1f, 0.5f), (1.5f, 1.1f), (3, 1.1f), (3.8f, 0.4f), (3.7f, -1), (2.4f, -1.5f), (1.2f, -1.1f));
            foreach (var x in new[] { 1.75f, 2.4f, 3.05f })
                fist.Stroke(Black, new(x, 1.05f, 0.05f), new(x - 0.1f, 0.2f, 0.16f), new(x - 0.05f, -0.6f, 0.04f));
        }

        pen.Blob(Black, (-0.3f, 1.4f), (0.3f, 1.4f), (0.3f, -1.4f), (-0.3f, -1.4f));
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

    /// <summary>Draws a hand that holds two chopsticks, and a black sleeve. The tips of the chopsticks are at (0.7, 5.2).</summary>
    public void DrawChopsticks(InkPrint pen)
    {
        pen.Stroke(Black, new(-0.9f, -0.7f, 0.4f), new(0.5f, 5.3f, 0.2f));
        pen.Stroke(Black, new(0.6f, -0.9f, 0.4f), new(0.9f, 5.2f, 0.2f));
        pen.Limb(Black, new(-0.2f, -0.6f, 1.7f), new(-2.6f, -0.6f, 2), new(-5, 0.2f, 1.6f));
        pen.Blob(Paper, (-0.9f, -1.1f), (-1.1f, 0.2f), (-0.3f, 1.2f), (0.9f, 1.4f), (1.4f, 0.6f), (1.1f, -0.6f), (0.2f, -1.3f));
        foreach (var y in new[] { 0.5f, 0, -0.5f }) pen.Stroke(Black, new(0.1f, y + 0.3f, 0.04f), new(0.7f, y + 0.15f, 0.16f), new(1.3f, y + 0.3f, 0.04f));
    }

    /// <summary>Draws the swordsman's shoulders below his chin, which is at the origin.</summary>
    public void DrawShoulders(InkPrint pen)
    {
        pen.Draw(Black, Twofold([new(0, -2.4f, 0), .. Curve(new(3.5f, -2.4f, 0), new(3.4f, -1.6f, 0), new(2.4f, -0.2f, 0), new(0.8f, 0.3f, 0)), new(0, 0.3f, 0)]));
        pen.Stroke(Copper, new(1.2f, 0.2f, 0.6f), new(-0.3f, -2, 0.6f));
        pen.Stroke(Copper, new(-1.2f, 0.2f, 0.6f), new(0.8f, -2.9f, 0.6f));
    }

    /// <summary>Draws the right half of a boat from the side. Its middle is at the origin.</summary>
    public void DrawHalfBoat(InkPrint pen)
    {
        pen.Draw(Red, [new(0, -2.2f, 0), .. Curve(new(0.1f, -2.2f, 0), new(3.4f, -1.9f, 0), new(5.6f, -0.6f, 0), new(7.6f, 2.5f, 0)),
            .. Curve(new(7, 2.4f, 0), new(5.4f, 1.3f, 0), new(3, 0.7f, 0), new(0, 0.5f, 0))]);
        pen.Stroke(Black, new(0, 0.4f, 0.55f), new(3.1f, 0.6f, 0.55f), new(5.4f, 1.3f, 0.55f), new(7.5f, 2.7f, 0.55f));
        foreach (var (y, reach) in new[] { (-0.5f, 6f), (-1.3f, 5) })
            pen.Stroke(Black, new(0, y, 0.14f), new(0.55f * reach, y + 0.15f, 0.14f), new(reach, y + 1, 0.05f));
    }

    /// <summary>Draws a bowl of rice that stands on the origin.</summary>
    public void DrawBowl(InkPrint pen)
    {
        pen.Draw(Paper, Oval(0, 2.4f, 4.4f, 2.6f));
        pen.Draw(Black, [new(-1, 0, 0), new(1, 0, 0), .. Curve(new(1, 0.4f, 0), new(2.3f, 1.2f, 0), new(2.8f, 2.5f, 0)),
            .. Curve(new(-2.8f, 2.5f, 0), new(-2.3f, 1.2f, 0), new(-1, 0.4f, 0))]);
    }

    /// <summary>
    /// Draws a blade that crosses the whole screen. Two eyes without pupils are reflected in it. One is at the origin, and wide windows show the other.
    /// </summary>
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
        foreach (var x in new[] { 0, OtherEye })
        {
            var eye = pen.At(x, 0);
            eye.Draw(Paper, [.. Curve(new(-3.9f, -0.5f, 0), new(-1.8f, 0.85f, 0), new(1.2f, 0.85f, 0), new(3.9f, -0.7f, 0)),
                .. Curve(new(3.9f, -0.7f, 0), new(1.2f, -1.4f, 0), new(-1.8f, -1.4f, 0), new(-3.9f, -0.5f, 0))]);
            eye.Stroke(Black, new(-4.5f, -0.75f, 0.05f), new(-1.8f, 0.9f, 0.4f), new(1.2f, 0.9f, 0.46f), new(4.6f, -1, 0.05f));
        }
    }
}
