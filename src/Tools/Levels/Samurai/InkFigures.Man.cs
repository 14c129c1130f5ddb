using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The swordsman.
internal sealed partial record InkFigures
{
    /// <summary>Draws the swordsman without his clothes and without arms. He squats, so that his legs form a gate. The ground is at -5.3.</summary>
    public void DrawBareMan(InkPrint pen)
    {
        foreach (var side in Pages.Sides)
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
        DrawLoincloth(pen);
        pen.Draw(Paper, Oval(0, 7.5f, 2.5f, 2.9f));
        DrawTopknot(pen.At(0, 8.85f, 0.42f));
        foreach (var side in Pages.Sides)
        {
            pen.Stroke(Black, new(0.25f * side, 7.6f, 0.16f), new(0.8f * side, 7.6f, 0.16f));
            pen.Stroke(Black, new(0.2f * side, 8, 0.1f), new(0.6f * side, 8.25f, 0.2f), new(1 * side, 8.15f, 0.05f));
        }

        pen.Stroke(Black, new(0.1f, 7.4f, 0.05f), new(-0.12f, 7, 0.14f), new(0.1f, 6.95f, 0.05f));
        pen.Stroke(Black, new(-0.35f, 6.5f, 0.05f), new(0, 6.58f, 0.14f), new(0.4f, 6.45f, 0.05f));
    }

    /// <summary>Draws the blindfolded swordsman, who lunges to the right. The ground is at 0.</summary>
    /// <param name="hasStruck">Whether the sword is low, or else above his head.</param>
    public void DrawFighter(InkPrint pen, bool hasStruck)
    {
        pen.Stroke(Paper, new(-0.2f, 3.4f, 1.5f), new(-1.8f, 2.2f, 1.1f), new(-3.8f, 0.4f, 0.7f));
        pen.Stroke(Paper, new(-4, 0.3f, 0.6f), new(-2.8f, 0.2f, 0.4f));
        pen.Stroke(Paper, new(0.2f, 3.3f, 1.5f), new(2.2f, 3.3f, 1.2f), new(2.8f, 2.2f, 0.95f), new(2.5f, 0.4f, 0.65f));
        pen.Stroke(Paper, new(2.3f, 0.3f, 0.6f), new(3.7f, 0.2f, 0.4f));
        pen.Blob(Paper, (-0.95f, 3.1f), (-0.6f, 4.5f), (-0.9f, 5.8f), (0.4f, 6.5f), (1.9f, 5.9f), (1.5f, 4.5f), (0.95f, 3.1f));
        DrawLoincloth(pen.At(0, 0.7f, 0.76f));
        // The raised arms are behind his head.
        if (!hasStruck) DrawArms(new(2.6f, 8.7f), 12, new(-0.9f, 7.4f), new(3, 7));
        pen.Stroke(Red, new(0.2f, 7.9f, 0.4f), new(-1.2f, 8.4f, 0.6f), new(-2.4f, 7.9f, 0.6f), new(-3.4f, 8.3f, 0.4f));
        pen.Draw(Paper, Oval(1, 7.5f, 2, 2.4f));
        pen.Draw(Red, "0,7.5 2,7.5 1.95,8.2 0.05,8.2");
        pen.Stroke(Black, new(1.1f, 6.85f, 0.04f), new(1.4f, 6.95f, 0.14f), new(1.7f, 6.8f, 0.04f));
        if (hasStruck) DrawArms(new(3.3f, 4.8f), -14, new(1, 4.5f), new(2.5f, 5.1f));

        void DrawArms(Vector2 hands, float turn, params Vector2[] elbows)
        {
            DrawSword(pen.At(hands.X, hands.Y, 1, turn), 4.4f, 0.7f);
            foreach (var (shoulder, elbow) in new[] { -0.3f, 1.5f }.Zip(elbows))
                pen.Stroke(Paper, new(shoulder, 5.8f, 0.8f), new(elbow, 0.75f), new(hands, 0.6f));
            pen.Draw(Paper, Oval(hands.X, hands.Y, 0.9f, 0.9f));
        }
    }

    /// <summary>Draws a knot of hair that stands on the origin.</summary>
    public void DrawTopknot(InkPrint pen)
    {
        pen.Blob(Black, (-0.9f, -0.2f), (-0.5f, 0.3f), (-0.3f, 0.7f), (-0.9f, 1.3f), (-0.8f, 2), (0, 2.3f), (0.8f, 2), (0.9f, 1.3f), (0.3f, 0.7f), (0.5f, 0.3f),
            (0.9f, -0.2f), (0, -0.4f));
        pen.Draw(Red, Box(-0.42f, 0.42f, 0.45f, 0.8f));
    }

    /// <summary>Draws the swordsman in his travelling clothes from the front. His feet are at `reach` to both sides of the origin.</summary>
    /// <param name="hip">The height of his hips.</param>
    /// <param name="hand">The place of his right hand. The left one mirrors it.</param>
    /// <param name="isFrightened">Whether he spreads his fingers.</param>
    public void DrawTraveller(InkPrint pen, float hip, float reach, Vector2 hand, bool isFrightened = false)
    {
        // The hem of a trouser leg is at a right angle to the leg.
        var (ankle, aside) = (new Vector2(reach, 0.45f), 0.7f * Vector2.Normalize(new(hip, reach)));
        foreach (var side in Pages.Sides) pen.Draw(Paper, Oval(1.14f * reach * side, 0.1f, 1.2f, 0.6f));
        pen.Draw(Black, Twofold([new(0, hip - 0.5f, 0), new(ankle - aside, 0), new(ankle + aside, 0),
            .. Curve(new(ankle + aside, 0), new(0.6f * reach + 0.4f, 0.5f * hip + 1.1f, 0), new(1.1f, hip + 0.6f, 0)), new(0, hip + 0.6f, 0)]));
        foreach (var side in Pages.Sides)
            pen.Stroke(Copper, new(0.6f * reach * side, 0.5f * hip + 0.3f, 0.02f), new(0.93f * reach * side, 0.07f * hip + 0.5f, 0.14f));

        var body = pen.At(0, hip);
        body.Draw(Black, Twofold([new(0, 0, 0), new(1.1f, 0, 0), .. Curve(new(1.2f, 0.8f, 0), new(1.6f, 1.7f, 0), new(1.4f, 2.3f, 0), new(0.5f, 2.6f, 0)),
            new(0, 2.6f, 0)]));
        body.Draw(Paper, "-0.5,2.6 0.5,2.6 0,1.5");
        body.Draw(Red, Box(-1.15f, 1.15f, 0.2f, 0.6f));
        foreach (var side in Pages.Sides)
        {
            pen.Stroke(Black, new(1 * side, hip + 2.1f, 0.8f), new((0.5f * hand.X + 1.8f) * side, (hip + hand.Y) / 2 + 0.5f, 0.9f),
                new(hand.X * side, hand.Y, 0.8f));
            pen.Draw(Paper, Oval(hand.X * side, hand.Y, 0.75f, 0.75f));
            if (!isFrightened) continue;
            foreach (var finger in new[] { -0.75f, -0.25f, 0.25f, 0.75f })
                pen.Stroke(Paper, new(hand.X * side, hand.Y, 0.2f), new(hand.X * side + finger, hand.Y + 0.85f - 0.4f * MathF.Abs(finger), 0.2f));
        }

        body.Draw(Black, Oval(0, 3.1f, 1.7f, 1.8f));
        foreach (var side in Pages.Sides) body.At(0.4f * side, 2.95f).Draw(Paper, Oval(0, 0, 0.4f, 0.4f));
        DrawHat(body.At(0, 3.35f, 0.24f));
    }

    /// <summary>Draws the swordsman without his clothes from behind. He covers himself with both hands.</summary>
    public void DrawSneaker(InkPrint pen)
    {
        foreach (var side in Pages.Sides)
        {
            pen.Stroke(Paper, new(1 * side, 3, 1.9f), new(0.8f * side, 1.4f, 1.2f), new(1.3f * side, 0.2f, 0.8f), new(1.5f * side, -0.6f, 0.6f));
            pen.Stroke(Paper, new(1.4f * side, -0.7f, 0.6f), new(2.5f * side, -0.75f, 0.4f));
            pen.Draw(Paper, Oval(1.2f * side, 8, 0.6f, 0.9f));
        }

        pen.Draw(Paper, Twofold([new(0, 2.2f, 0), .. Curve(new(1.7f, 2.2f, 0), new(1.9f, 3.2f, 0), new(1.5f, 4.5f, 0), new(2.3f, 5.9f, 0), new(2, 6.6f, 0),
            new(0.7f, 6.9f, 0)), new(0.6f, 7.4f, 0), new(0, 7.4f, 0)]));
        pen.Stroke(Black, new(0, 6.2f, 0.04f), new(-0.1f, 5, 0.16f), new(0, 4, 0.04f));
        DrawLoincloth(pen.At(0, -0.7f, 1.2f));
        // Black hair is invisible on the black ground.
        (this with { Black = Copper }).DrawTopknot(pen.At(0, 9.45f, 0.5f));
        pen.Draw(Paper, Oval(0, 8.1f, 2.4f, 2.7f));
        foreach (var side in Pages.Sides)
        {
            pen.Stroke(Paper, new(1.2f * side, 6.2f, 0.8f), new(2.4f * side, 5.9f, 1.1f), new(3.8f * side, 4.4f, 0.9f),
                new(2.1f * side, 3, 0.7f), new(0.9f * side, 3.1f, 0.7f));
            pen.Draw(Paper, Oval(0.8f * side, 3.1f, 1.1f, 1.3f));
            foreach (var y in new[] { 2.9f, 3.3f }) pen.Stroke(Black, new(0.35f * side, y, 0.04f), new(0.9f * side, y, 0.1f));
        }
    }

    /// <summary>Draws the swordsman's bare head from the front. He is blindfolded, and wrapped in a red cloth.</summary>
    public void DrawBlindfolded(InkPrint pen)
    {
        pen.Draw(Paper, Twofold([new(0, 0, 0), .. Curve(new(4, 0, 0), new(2.4f, 1.5f, 0), new(1.7f, 3.4f, 0)), new(0, 3.4f, 0)]));
        pen.Draw(Red, Twofold([new(0, -24, 0), new(34, -24, 0), .. Curve(new(20, -8, 0), new(10, -1, 0), new(5.4f, 1, 0), new(2.6f, 1.9f, 0)),
            .. Curve(new(2.6f, 1.9f, 0), new(1.2f, 1, 0), new(0, 0.7f, 0))]));
        pen.Stroke(Black, new(-1.7f, 3, 0.05f), new(0, 2.1f, 0.4f), new(1.8f, 2.9f, 0.05f));
        DrawTopknot(pen.At(0, 8.5f, 0.62f));
        DrawFace(pen);
        pen.Stroke(Red, new(2.8f, 6.6f, 0.5f), new(4.4f, 7.6f, 1), new(5.6f, 7, 1), new(7.4f, 8.4f, 0.8f));
        pen.Stroke(Red, new(2.8f, 6.5f, 0.5f), new(4.2f, 6, 0.9f), new(5.4f, 4.9f, 0.9f), new(7, 5, 0.7f));
        pen.Draw(Red, [.. Curve(new(-3.2f, 7.3f, 0), new(0, 7.7f, 0), new(3.2f, 7.3f, 0)), .. Curve(new(3.1f, 5.7f, 0), new(0, 5.9f, 0), new(-3.1f, 5.7f, 0))]);
        pen.Stroke(Black, new(-2.4f, 6.8f, 0.04f), new(-0.9f, 6.6f, 0.14f), new(0.2f, 6.9f, 0.04f));
    }

    /// <summary>Draws the swordsman's shaven head from behind. Its top is at 4.</summary>
    public void DrawBackOfHead(InkPrint pen)
    {
        pen.Draw(Paper, Twofold([new(0, -14, 0), new(26, -14, 0), .. Curve(new(16, -10.6f, 0), new(9, -9.4f, 0), new(4.4f, -8.4f, 0), new(3.4f, -5, 0)),
            new(0, -5, 0)]));
        foreach (var side in Pages.Sides)
            pen.Blob(Paper, (4.4f * side, 0), (5.4f * side, 0.7f), (6.1f * side, -0.4f), (5.8f * side, -2.2f), (4.9f * side, -3.4f), (4 * side, -3));
        pen.Blob(Copper, (0, 4), (2.6f, 3.4f), (4.4f, 1.5f), (4.9f, -1.4f), (4.3f, -4.6f), (3, -7), (0, -7.8f), (-3, -7), (-4.3f, -4.6f), (-4.9f, -1.4f),
            (-4.4f, 1.5f), (-2.6f, 3.4f));
        foreach (var side in Pages.Sides)
            pen.Stroke(Black, new(4.9f * side, 0.1f, 0.05f), new(5.2f * side, -1.3f, 0.34f), new(4.7f * side, -3, 0.05f));
        pen.Stroke(Black, new(-2.6f, -7, 0.05f), new(0, -7.7f, 0.3f), new(2.6f, -7, 0.05f));
        pen.Stroke(Black, new(-2, -8.2f, 0.05f), new(0, -8.8f, 0.3f), new(2, -8.2f, 0.05f));
        // The stubble of the hair that he has cut off.
        foreach (var x in new[] { -0.8f, -0.3f, 0.2f, 0.7f }) pen.Stroke(Black, new(x, 3.7f, 0.16f), new(1.3f * x, 4.5f, 0.05f));
    }

    // Draws the face of a bald man from the front. Its chin is at 2.4 and its top at 9.
    private void DrawFace(InkPrint pen)
    {
        foreach (var side in Pages.Sides)
        {
            pen.Draw(Paper, Oval(3.2f * side, 5.6f, 1.3f, 2));
            pen.Stroke(Black, new(3.2f * side, 6.1f, 0.05f), new(3.5f * side, 5.7f, 0.16f), new(3.2f * side, 5.1f, 0.05f));
        }

        pen.Blob(Paper, (0, 2.4f), (1.9f, 3), (2.9f, 4.8f), (3.1f, 6.8f), (2, 8.5f), (0, 9), (-2, 8.5f), (-3.1f, 6.8f), (-2.9f, 4.8f), (-1.9f, 3));
        pen.Stroke(Black, new(0.3f, 5.6f, 0.06f), new(-0.5f, 4.5f, 0.26f), new(0.3f, 4.35f, 0.06f));
        pen.Stroke(Black, new(-0.9f, 3.5f, 0.06f), new(0, 3.62f, 0.26f), new(1.1f, 3.25f, 0.06f));
    }

    /// <summary>Draws the bald head from the front, and a red cloth around the shoulders. He looks to the right.</summary>
    public void DrawBeaten(InkPrint pen)
    {
        pen.Draw(Paper, Box(-2.8f, 0, 0, 4));
        pen.Draw(Red, Twofold([new(0, -24, 0), new(34, -24, 0), .. Curve(new(20, -8, 0), new(11, -1.6f, 0), new(5.4f, 0.8f, 0), new(1, 1.7f, 0)),
            new(0, 1.8f, 0)]));
        var face = pen.At(-1.4f, 0.7f, 0.8f);
        DrawFace(face);
        foreach (var side in Pages.Sides)
        {
            face.Draw(Black, Oval(0.5f + 1.2f * side, 6, 0.62f, 0.8f));
            face.Stroke(Black, new(0.6f * side, 7.5f, 0.05f), new(1.4f * side, 7.8f, 0.3f), new(2.3f * side, 7.1f, 0.05f));
        }
    }

    /// <summary>Draws a bump that grows out of a head.</summary>
    public static void DrawBump(InkPrint pen, Material skin) =>
        pen.Draw(skin, Twofold([new(0, -0.8f, 0), .. Curve(new(2.2f, -0.8f, 0), new(1.3f, -0.2f, 0), new(1.05f, 0.6f, 0), new(0.9f, 1.3f, 0),
            new(0, 1.8f, 0))]));

    /// <summary>Draws the shaven head from the side. It looks to the right. The chin is at 0 and the top at 8.4.</summary>
    /// <param name="isListening">Whether the eye is closed.</param>
    public void DrawProfile(InkPrint pen, bool isListening)
    {
        Vector3[] back = Curve(new(2.2f, 7.75f, 0), new(0, 8.4f, 0), new(-2.4f, 7.7f, 0), new(-3.7f, 5.8f, 0), new(-3.5f, 3.8f, 0), new(-2.7f, 2.2f, 0));
        pen.Draw(Paper, [.. Curve(new(1, -2, 0), new(1.3f, -0.5f, 0), new(2.2f, 0, 0)),
            .. Curve(new(2.2f, 0, 0), new(3, 0.1f, 0), new(3.3f, 0.7f, 0), new(2.95f, 1.3f, 0)),
            .. Curve(new(2.95f, 1.3f, 0), new(3.4f, 1.55f, 0), new(3.15f, 1.85f, 0)), .. Curve(new(3.15f, 1.85f, 0), new(3.5f, 2.15f, 0), new(3.1f, 2.65f, 0)),
            .. Curve(new(3.1f, 2.65f, 0), new(3.9f, 2.6f, 0), new(4.3f, 2.95f, 0), new(3.7f, 4.2f, 0), new(3.25f, 4.9f, 0)),
            .. Curve(new(3.25f, 4.9f, 0), new(3.45f, 5.5f, 0), new(3.1f, 6.8f, 0), new(2.2f, 7.75f, 0)), .. back,
            .. Curve(new(-2.7f, 2.2f, 0), new(-2.5f, 0.4f, 0), new(-3, -2, 0))]);
        pen.Draw(Copper, [.. back, .. Curve(new(-2.7f, 2.2f, 0), new(-1.6f, 3, 0), new(-1, 4.6f, 0), new(0.4f, 5.4f, 0), new(1.2f, 6.6f, 0),
            new(2.2f, 7.75f, 0))]);
        DrawEar(pen.At(-0.3f, 3.7f));
        pen.Stroke(Black, new(1.5f, 5.4f, 0.05f), new(2.3f, 5.9f, 0.34f), new(3.2f, 5.5f, 0.05f));
        pen.Stroke(Black, new(3.2f, 1.85f, 0.16f), new(2.6f, 1.8f, 0.16f), new(2.1f, 1.5f, 0.04f));
        if (isListening) pen.Stroke(Black, new(1.7f, 4.6f, 0.05f), new(2.3f, 4.25f, 0.24f), new(2.9f, 4.45f, 0.05f));
        else pen.Draw(Black, Oval(2.5f, 4.5f, 0.62f, 0.86f));
        var bump = pen.At(0.3f, 8.3f, 0.8f);
        DrawBump(bump, Copper);
        // The plaster on the bump.
        foreach (var turn in new[] { 45, -45 }) bump.At(0, 0.8f, 1, turn).Draw(Paper, Box(-0.75f, 0.75f, -0.2f, 0.2f));
    }

    // Draws an ear from the side, for a head that looks to the right.
    private void DrawEar(InkPrint pen)
    {
        pen.Blob(Paper, (0.5f, -0.9f), (0.9f, 0.3f), (0.7f, 1.5f), (-0.3f, 1.9f), (-1.2f, 1.3f), (-1.2f, 0.2f), (-0.5f, -0.8f), (-0.1f, -1.5f), (0.4f, -1.5f));
        pen.Stroke(Black, new(0.4f, 1.1f, 0.05f), new(-0.3f, 1.4f, 0.2f), new(-0.8f, 0.9f, 0.22f), new(-0.7f, 0.1f, 0.2f), new(-0.1f, -0.7f, 0.05f));
        pen.Stroke(Black, new(0.3f, 0.5f, 0.05f), new(-0.2f, 0.6f, 0.2f), new(-0.2f, 0, 0.2f), new(0.2f, -0.3f, 0.05f));
    }

    /// <summary>Draws a hand behind an ear to the left of the origin, and its bare arm.</summary>
    public void DrawCuppedHand(InkPrint pen)
    {
        pen.Stroke(Paper, new(0.6f, -0.6f, 1.9f), new(1.6f, -2.4f, 1.9f), new(4, -5, 2.8f), new(12, -12, 3.8f), new(26, -25, 5));
        pen.Blob(Paper, (-0.7f, -0.6f), (-0.5f, 0.7f), (0.8f, 1), (2, 0.6f), (1.9f, -0.8f), (1.2f, -2), (0, -1.8f));
        foreach (var (x, top) in new[] { (1.6f, 1.8f), (0.9f, 2.4f), (0.2f, 2.6f), (-0.4f, 2.1f) })
        {
            pen.Stroke(Black, new(x + 0.1f, 0.2f, 0.9f), new(x, 0.6f * top, 0.9f), new(x - 0.5f, top + 0.1f, 0.8f));
            pen.Draw(Black, Oval(x - 0.5f, top + 0.1f, 0.8f, 0.8f));
            pen.Stroke(Paper, new(x + 0.1f, -0.2f, 0.74f), new(x, 0.6f * top, 0.74f), new(x - 0.5f, top + 0.1f, 0.62f));
            pen.Draw(Paper, Oval(x - 0.5f, top + 0.1f, 0.62f, 0.62f));
        }
    }

    /// <summary>Draws a hand that holds a chopstick, and a black sleeve. The tip of the chopstick is at (3.5, 4.6).</summary>
    public void DrawHandWithStick(InkPrint pen)
    {
        pen.Stroke(Black, new(-0.7f, -0.9f, 0.34f), new(3.6f, 4.6f, 0.16f));
        pen.Stroke(Black, new(-0.2f, -0.5f, 1.5f), new(-2.6f, -0.5f, 1.9f), new(-5, 0.2f, 1.4f));
        pen.Blob(Paper, (-0.7f, -1), (-0.9f, 0.2f), (0, 1.1f), (1.1f, 1.3f), (1.5f, 0.6f), (1.1f, -0.5f), (0.2f, -1.2f));
        foreach (var y in new[] { 0.1f, -0.4f }) pen.Stroke(Black, new(0.3f, y + 0.4f, 0.04f), new(0.9f, y + 0.3f, 0.13f), new(1.3f, y + 0.4f, 0.04f));
    }

    private void DrawLoincloth(InkPrint pen)
    {
        pen.Draw(Copper, "-1.55,4.4 1.55,4.4 1.5,3.7 0.9,3.1 0.5,2.5 -0.5,2.5 -0.9,3.1 -1.5,3.7");
        foreach (var (x, y) in new[] { (-1.05f, 3.95f), (-0.35f, 3.95f), (0.35f, 3.95f), (1.05f, 3.95f), (-0.5f, 3.3f), (0.15f, 3.3f), (0.7f, 3.4f),
            (-0.1f, 2.75f) })
            pen.Draw(Black, Oval(x, y, 0.3f, 0.3f));
    }
}
