using System.Numerics;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The swordsman's body.
internal sealed partial record InkFigures
{
    // Width of the dark edge around a limb that lies in front of the body.
    private const float LimbEdge = 0.3f;

    /// <summary>Draws the swordsman, who sits on a branch at the origin. His head is missing.</summary>
    /// <param name="hasStruck">Whether his sword points down across the branch, or else is raised.</param>
    public void DrawSitter(InkPrint pen, bool hasStruck)
    {
        foreach (var side in Pages.Sides)
        {
            pen.Blob(Paper, (0.7f * side, -2.5f), (1.6f * side, -2.1f), (2.6f * side, -2.6f), (2.7f * side, -3.1f), (0.7f * side, -3.1f));
            pen.Draw(Black, [new(0.12f * side, 0.6f, 0), .. Curve(new(0.12f * side, 0.6f, 0), new(0.3f * side, -1, 0), new(0.35f * side, -2.5f, 0)),
                .. Curve(new(2.6f * side, -2.5f, 0), new(3 * side, -0.6f, 0), new(2.5f * side, 0.9f, 0))]);
            pen.Stroke(Copper, new(1 * side, -0.1f, 0.03f), new(1.1f * side, -1.2f, 0.2f), new(1.1f * side, -2.4f, 0.16f));
            pen.Stroke(Copper, new(1.9f * side, 0, 0.03f), new(2.1f * side, -1.2f, 0.2f), new(1.95f * side, -2.4f, 0.16f));
        }

        pen.Draw(Black, Twofold([new(0, 0, 0), .. Curve(new(2.5f, 0, 0), new(2.5f, 1.2f, 0), new(3.3f, 2.7f, 0), new(2.6f, 3.9f, 0), new(1, 4.4f, 0)),
            new(0, 4.4f, 0)]));
        pen.Draw(Red, "-2.45,0.5 2.45,0.5 2.45,1.15 -2.45,1.15");
        pen.Draw(Paper, "-1,4.3 1,4.3 0.1,2.3");
        pen.Stroke(Copper, new(1.1f, 4.3f, 0.5f), new(0, 2.2f, 0.5f));
        pen.Stroke(Copper, new(-1.2f, 4.4f, 0.5f), new(0.4f, 1.5f, 0.5f));
        var hand = hasStruck ? new Vector2(-4.1f, 1.5f) : new(-4.6f, 4.3f);
        DrawSword(pen.At(hand.X, hand.Y, 1, hasStruck ? 236 : 100), 5.4f, 0.8f);
        pen.Limb(Black, new(-2.4f, 3, 1.6f), new(-3.9f, 2.8f, 1.7f), new(hand, 1.2f));
        pen.Draw(Paper, Oval(hand.X, hand.Y, 1.1f, 1.1f));
        if (hasStruck)
        {
            pen.Limb(Black, new(2.4f, 3, 1.6f), new(4, 3, 1.7f), new(4.3f, 4.6f, 1.1f));
            DrawSpreadHand(pen.At(4.3f, 5));
        }
        else
        {
            pen.Limb(Black, new(2.4f, 3, 1.6f), new(3.8f, 1.7f, 1.6f), new(2.9f, 0.5f, 1.2f));
            pen.Draw(Paper, Oval(2.7f, 0.2f, 1.2f, 1));
        }

        foreach (var side in Pages.Sides) pen.Stroke(Paper, new(2.3f * side, 3.2f, 0.03f), new(2.05f * side, 2.3f, 0.18f), new(2.2f * side, 1.4f, 0.03f));
    }

    private void DrawSpreadHand(InkPrint pen)
    {
        pen.Draw(Paper, Oval(0, 0, 1.1f, 1.1f));
        foreach (var finger in new[] { -0.8f, -0.3f, 0.25f, 0.75f })
            pen.Limb(Paper, new(0.4f * finger, 0.2f, 0.34f), new(finger, 1.2f - 0.5f * MathF.Abs(finger), 0.3f));
    }

    /// <summary>Draws the swordsman in a wide squat. He wears only a loincloth and the upper half of his robe. The ground is at -1.5.</summary>
    public void DrawSquatter(InkPrint pen)
    {
        foreach (var side in Pages.Sides)
        {
            pen.Blob(Paper, (3.3f * side, -0.9f), (4.1f * side, -0.4f), (5 * side, -0.6f), (5.7f * side, -1.2f), (5.5f * side, -1.5f), (3.3f * side, -1.5f));
            pen.Limb(Paper, new(0.7f * side, 3, 2.5f), new(2.6f * side, 3.2f, 2.7f), new(4.2f * side, 2.6f, 2.3f));
            pen.Limb(Paper, new(4.2f * side, 2.6f, 2.2f), new(4.5f * side, 1.1f, 2), new(4.1f * side, -0.7f, 1.1f));
            pen.Stroke(Black, new(3.5f * side, 2.5f, 0.04f), new(4 * side, 1.9f, 0.2f), new(4.8f * side, 2.1f, 0.04f));
            foreach (var (x, y) in new[] { (4.1f, 1), (4.7f, 0.8f), (4.3f, 0.3f) })
                pen.Stroke(Black, new(x * side, y, 0.14f), new((x + 0.1f) * side, y - 0.4f, 0.04f));
        }

        DrawLoincloth(pen.At(0, 0.2f, 1.1f));
        pen.Draw(Black, Twofold([new(0, 3.7f, 0), .. Curve(new(2, 3.7f, 0), new(2.2f, 4.6f, 0), new(3.2f, 5.6f, 0), new(2.8f, 6.6f, 0), new(0.9f, 7, 0)),
            new(0, 7, 0)]));
        DrawSword(pen.At(4.9f, 6.5f, 1, 96), 5, 0.8f);
        pen.Limb(Black, new(-2.5f, 5.8f, 1.7f), new(-4.6f, 5.5f, 1.5f), new(-2.7f, 4.7f, 1.1f));
        pen.Limb(Black, new(2.5f, 5.8f, 1.7f), new(4.2f, 4.8f, 1.7f), new(4.8f, 5.8f, 1.2f));
        pen.Draw(Paper, Oval(-2.4f, 4.8f, 1.2f, 1));
        pen.Draw(Paper, Oval(4.9f, 6.2f, 1.2f, 1.1f));
        pen.Draw(Black, Oval(4.85f, 6.9f, 1.7f, 0.36f));
        pen.Stroke(Paper, new(2.6f, 5.7f, 0.03f), new(2.3f, 5, 0.2f), new(2.3f, 4.3f, 0.03f));
        pen.Draw(Paper, "-1,7 1,7 0.1,5.2");
        pen.Stroke(Copper, new(1.1f, 7, 0.45f), new(0, 5, 0.45f));
        pen.Stroke(Copper, new(-1.1f, 7, 0.45f), new(0.5f, 4.2f, 0.45f));
        var face = pen.At(0, 5.1f, 0.5f);
        DrawTopknot(face.At(0, 8.7f, 0.7f));
        DrawFace(face);
        foreach (var side in Pages.Sides)
        {
            face.Draw(Black, Oval(1.35f * side, 6.1f, 0.7f, 0.8f));
            face.Stroke(Black, new(0.4f * side, 6.8f, 0.3f), new(1.4f * side, 7.3f, 0.42f), new(2.5f * side, 7.5f, 0.05f));
        }
    }

    /// <summary>Draws the wide trousers for <see cref="DrawSquatter"/>, with a red belt.</summary>
    public void DrawTrousers(InkPrint pen)
    {
        pen.Draw(Black, Twofold([.. Curve(new(0, 1.7f, 0), new(1.3f, 1.5f, 0), new(2.2f, 0.6f, 0), new(2.6f, -0.8f, 0)),
            .. Curve(new(5.7f, -0.8f, 0), new(5.8f, 1.4f, 0), new(5.3f, 3.4f, 0), new(3.6f, 4.3f, 0), new(2, 4.5f, 0)), new(0, 4.5f, 0)]));
        foreach (var side in Pages.Sides)
        {
            pen.Stroke(Copper, new(1.7f * side, 3.4f, 0.04f), new(3.1f * side, 2, 0.3f), new(3.5f * side, -0.7f, 0.24f));
            pen.Stroke(Copper, new(2.6f * side, 3.4f, 0.04f), new(4.2f * side, 2, 0.3f), new(4.6f * side, -0.7f, 0.24f));
        }

        pen.Draw(Red, "-2.1,3.7 2.1,3.7 2.1,4.5 -2.1,4.5");
        pen.Stroke(Black, new(-2.1f, 4.1f, 0.08f), new(2.1f, 4.1f, 0.08f));
    }

    /// <summary>Draws the swordsman without his clothes. He covers himself with the halves of his hat. The ground is at 0.</summary>
    public void DrawHider(InkPrint pen)
    {
        foreach (var side in Pages.Sides)
        {
            pen.Limb(Paper, new(1.3f * side, 2.8f, 2.4f), new(1.2f * side, 1.4f, 1.8f), new(1.5f * side, 0.5f, 1.1f));
            pen.Blob(Paper, (0.5f * side, 0.1f), (0.9f * side, 0.7f), (2 * side, 0.7f), (2.5f * side, 0.1f), (2.2f * side, -0.1f), (0.7f * side, -0.1f));
        }

        pen.Draw(Paper, Twofold([new(0, 2, 0), .. Curve(new(2.2f, 2, 0), new(2.4f, 3.4f, 0), new(3.2f, 4.9f, 0), new(2.8f, 6, 0), new(1.2f, 6.4f, 0)),
            new(0, 6.6f, 0)]));
        DrawLoincloth(pen.At(0, -0.4f, 1.2f));
        DrawAshamedHead(pen.At(0, 4.4f, 0.56f));
        foreach (var side in Pages.Sides) pen.Limb(Paper, new(2.5f * side, 5.3f, 1.6f), new(4.2f * side, 4.3f, 1.5f), new(3.6f * side, 2.8f, 1.2f));
        var hat = new InkPrint();
        (this with { Copper = Black }).DrawShadowOfHat(hat.At(0, 1.8f, 0.52f));
        DrawHat(hat.At(0, 2, 0.47f));
        pen.Add(hat.Halved(new(0, new(0, 2), 84, 0.3f, 0.75f)));
        foreach (var side in Pages.Sides)
            foreach (var finger in Enumerable.Range(0, 4))
            {
                var (x, y) = ((2.8f + 0.5f * finger) * side, 4.2f - 0.36f * finger);
                DrawBareArm(pen, new(x, y, 0.5f), new(x - 0.1f * side, y - 0.3f, 0.5f), new(x - 0.3f * side, y - 0.9f, 0.44f));
            }
    }

    // Draws an arm. Its dark edge begins below the shoulder, and separates the arm from the body.
    private void DrawBareArm(InkPrint pen, params Vector3[] joints)
    {
        var edge = joints.ToArray();
        edge[0] = Vector3.Lerp(edge[0], edge[1], 0.5f);
        pen.Limb(Black, [.. edge.Select(static joint => joint with { Z = joint.Z + LimbEdge })]);
        pen.Limb(Paper, joints);
    }

    /// <summary>Draws the upper half of the blindfolded swordsman, with his waist at 0.</summary>
    /// <param name="hasStruck">Whether the sword lies across his body, or else above his head.</param>
    public void DrawFighter(InkPrint pen, bool hasStruck)
    {
        var lean = pen.At(0, 0, 1, hasStruck ? 6 : -5);
        lean.Draw(Paper, Twofold([new(0, -2, 0), .. Curve(new(1.8f, -2, 0), new(1.7f, 0.6f, 0), new(2.5f, 2.8f, 0), new(2.9f, 4, 0), new(1.3f, 4.7f, 0)),
            new(0, 4.8f, 0)]));
        foreach (var side in Pages.Sides) lean.Stroke(Black, new(0.3f * side, 2.6f, 0.04f), new(1.2f * side, 2.3f, 0.2f), new(2 * side, 2.9f, 0.04f));
        DrawLoincloth(lean.At(0, -4.6f, 1.25f));
        if (!hasStruck) DrawArms(new(0.3f, 8.8f), 174, new(-4.3f, 6.3f), new(4.4f, 6.5f));
        var face = lean.At(0.2f, 2.9f, 0.54f);
        face.Stroke(Red, new(-2.4f, 6.6f, 0.6f), new(-5, 7.8f, 1.2f), new(-7, 6.6f, 1.2f), new(-9.4f, 8, 0.9f));
        face.Stroke(Red, new(-2.4f, 6.4f, 0.6f), new(-4.6f, 5.8f, 1), new(-6.4f, 4.6f, 1), new(-8.4f, 5, 0.7f));
        face.Stroke(Black, new(-1.9f, 2.9f, 0.1f), new(0, 2, 0.7f), new(1.9f, 2.9f, 0.1f));
        DrawFace(face);
        face.Draw(Red, [.. Curve(new(-3.3f, 7.6f, 0), new(0, 8, 0), new(3.3f, 7.6f, 0)), .. Curve(new(3.2f, 5.6f, 0), new(0, 5.8f, 0), new(-3.2f, 5.6f, 0))]);
        if (hasStruck) DrawArms(new(-0.4f, 1.6f), 52, new(-4.2f, 1.5f), new(3.8f, 1.2f));

        void DrawArms(Vector2 hands, float turn, Vector2 left, Vector2 right)
        {
            var hilt = pen.At(hands.X, hands.Y, 1, turn);
            DrawSword(hilt.At(1.5f, 0), 8, 1.2f);
            hilt.Draw(Red, Box(-2, 1.5f, -0.32f, 0.32f));
            hilt.Draw(Black, Oval(1.5f, 0, 0.9f, 2.5f));
            hilt.Draw(Red, Oval(1.5f, 0, 0.6f, 2.2f));
            DrawBareArm(pen, new(-2.5f, 3.6f, 1.5f), new(left, 1.5f), new(hands, 1));
            DrawBareArm(pen, new(2.5f, 3.6f, 1.5f), new(right, 1.5f), new(hands + new Vector2(0.6f, 0), 1));
            pen.Draw(Black, Oval(hands.X + 0.2f, hands.Y, 1.9f, 1.5f));
            pen.Draw(Paper, Oval(hands.X + 0.2f, hands.Y, 1.6f, 1.2f));
        }
    }

    private void DrawLoincloth(InkPrint pen)
    {
        pen.Draw(Copper, "-1.55,4.4 1.55,4.4 1.5,3.7 0.9,3.1 0.5,2.5 -0.5,2.5 -0.9,3.1 -1.5,3.7");
        foreach (var (x, y) in new[] { (-1.05f, 3.95f), (-0.35f, 3.95f), (0.35f, 3.95f), (1.05f, 3.95f), (-0.5f, 3.3f), (0.15f, 3.3f), (0.7f, 3.4f),
            (-0.1f, 2.75f) })
            pen.Draw(Black, Oval(x, y, 0.3f, 0.3f));
    }
}
