using System.Numerics;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The swordsman's body.
internal sealed partial record InkFigures
{
    // Width of the dark edge around a limb that lies in front of the body.
    private const float LimbEdge = 0.3f;

    /// <summary>Draws the upper half of the swordsman's robe. His arms are hidden in its sleeves, and the sword is on his back. The neck is at 6.</summary>
    public void DrawRobe(InkPrint pen)
    {
        var sword = pen.At(3.5f, 6.1f, 1, 40);
        sword.Draw(Black, Box(-5, 3.4f, -0.4f, 0.4f));
        for (var i = 0; i < 3; i++) sword.At(0.9f + 0.85f * i, 0).Draw(Paper, "-0.36,0 0,0.3 0.36,0 0,-0.3");
        sword.Draw(Black, Box(-0.2f, 0.2f, -1, 1));
        pen.Draw(Black, Twofold([new(0, 2.6f, 0), new(2.4f, 2.6f, 0), .. Curve(new(4.4f, 2.5f, 0), new(5.2f, 3.2f, 0), new(4.6f, 4.9f, 0), new(3.2f, 5.9f, 0),
            new(1, 6.3f, 0)), new(0, 6.3f, 0)]));
        pen.Draw(Copper, "-1.8,6.25 1.8,6.25 0,3.9");
        pen.Draw(Paper, "-0.9,6.3 0.9,6.3 0,5.1");
        pen.Stroke(Black, new(0, 5.1f, 0.14f), new(0.42f, 4.4f, 0.14f));
        pen.Stroke(Paper, new(-3.9f, 4.1f, 0.03f), new(-1.6f, 3.9f, 0.26f), new(0.7f, 3.8f, 0.26f), new(1.6f, 2.7f, 0.05f));
        pen.Stroke(Paper, new(3.9f, 4.1f, 0.03f), new(2.6f, 3.9f, 0.24f), new(1.3f, 3.9f, 0.05f));
    }

    /// <summary>Draws the bare legs below <see cref="DrawRobe"/>, and a loincloth. The ground is at -1.5.</summary>
    public void DrawLegs(InkPrint pen)
    {
        foreach (var side in Pages.Sides)
        {
            pen.Limb(Paper, new(1.1f * side, 2.6f, 2.3f), new(2.8f * side, 0.9f, 2), new(4.1f * side, -1, 1.2f));
            pen.Stroke(Black, new(1.9f * side, 1.4f, 0.04f), new(2.4f * side, 1.1f, 0.2f), new(3 * side, 1.5f, 0.04f));
        }

        DrawLoincloth(pen.At(0, -1.35f, 1.1f));
    }

    /// <summary>Draws the wide trousers below <see cref="DrawRobe"/>, without their belt. The ground is at -1.5.</summary>
    public void DrawTrousers(InkPrint pen)
    {
        foreach (var side in Pages.Sides) pen.Draw(Paper, Oval(4 * side, -1.2f, 2.8f, 1));
        pen.Draw(Black, Twofold([new(0, 1.3f, 0), .. Curve(new(0.3f, 1.2f, 0), new(1.9f, 0.3f, 0), new(2.6f, -1.2f, 0)),
            .. Curve(new(5.7f, -1.2f, 0), new(4.5f, 1, 0), new(2.4f, 3.2f, 0)), new(0, 3.2f, 0)]));
        foreach (var side in Pages.Sides)
            foreach (var (top, bottom) in new[] { (1f, 3.2f), (1.7f, 4.4f) })
                pen.Stroke(Copper, new(top * side, 2.3f, 0.1f), new((0.6f * top + 0.4f * bottom) * side, 0.7f, 0.34f), new(bottom * side, -1.2f, 0.4f));
    }

    /// <summary>Draws the face of the swordsman for <see cref="DrawRobe"/>. He looks stern.</summary>
    public void DrawSternHead(InkPrint pen)
    {
        DrawTopknot(pen.At(0, 8.8f, 0.7f));
        DrawHead(pen, Black);
        DrawEyes(pen, new(0.4f, 0.45f, default));
    }

    /// <summary>Draws the swordsman without his clothes. He hides behind the halves of his hat. The ground is at 0.</summary>
    public void DrawHider(InkPrint pen)
    {
        foreach (var side in Pages.Sides) pen.Draw(Paper, Oval(1.5f * side, 0.1f, 2.3f, 1.1f));
        pen.Draw(Paper, Twofold([new(0, 0.6f, 0), new(2.3f, 0.6f, 0), .. Curve(new(2.3f, 2, 0), new(4, 2.4f, 0), new(4.3f, 3.7f, 0), new(3.2f, 5, 0),
            new(1, 5.6f, 0)), new(0, 5.6f, 0)]));
        pen.Draw(Copper, Box(-1.4f, 1.4f, 0.3f, 3.2f));
        foreach (var (x, y) in new[] { (-0.4f, 2.7f), (0.4f, 2.2f), (-0.4f, 1.7f), (0.4f, 1.2f), (-0.4f, 0.7f) }) pen.Draw(Black, Oval(x, y, 0.42f, 0.42f));
        // Black hair is invisible on black ground.
        var head = pen.At(0, 3.7f, 0.62f);
        (this with { Black = Copper }).DrawTopknot(head.At(0, 8.8f, 0.7f));
        DrawHead(head, Copper);
        DrawEyes(head, new(-0.35f, 0.7f, new(-0.35f, -0.1f)));
        foreach (var x in new[] { -2.2f, -1.7f, 1.7f, 2.2f }) head.Stroke(Red, new(x + 0.2f, 4.9f, 0.05f), new(x, 4.4f, 0.26f), new(x - 0.2f, 4, 0.05f));
        var hat = new InkPrint();
        (this with { Copper = Black }).DrawShadowOfHat(hat.At(0, 0.9f, 0.56f));
        DrawHat(hat.At(0, 1.1f, 0.5f));
        pen.Add(hat.Halved(new(0, new(0, 2), 90, 0, 0.75f)));
        foreach (var side in Pages.Sides)
        {
            pen.Stroke(Black, new(0.8f * side, 0.1f, 0.2f), new(0.8f * side, 4.6f, 0.2f));
            var hand = pen.At(3.4f * side, 3.1f, side, -38 * side);
            foreach (var x in new[] { -0.8f, -0.25f, 0.3f, 0.85f })
            {
                hand.Limb(Black, new(x, 0.3f, 0.8f), new(x, -0.4f, 0.8f));
                hand.Limb(Paper, new(x, 0.4f, 0.52f), new(x, -0.4f, 0.52f));
            }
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

    /// <summary>Draws the upper half of the blindfolded swordsman from the front, with his waist at 0. He holds the sword above his head.</summary>
    public void DrawFighter(InkPrint pen)
    {
        var (lean, grip) = (pen.At(0, 0, 1, -5), pen.At(-1.6f, 8.8f, 0.68f, -6));
        var torso = Twofold([new(0, -2, 0), .. Curve(new(2.3f, -2, 0), new(2.35f, 0.6f, 0), new(2.6f, 2.6f, 0), new(2.9f, 4, 0), new(1.3f, 4.7f, 0)),
            new(0, 4.8f, 0)]);
        // A dark edge separates him from the bamboo.
        lean.At(0, 0, 1.12f).Draw(Black, torso);
        lean.Draw(Paper, torso);
        foreach (var side in Pages.Sides) lean.Stroke(Black, new(0.3f * side, 2.6f, 0.04f), new(1.2f * side, 2.3f, 0.2f), new(2 * side, 2.9f, 0.04f));
        DrawLoincloth(lean.At(0, -5.7f, 1.5f));
        DrawSword(grip.At(0, 0, 1, 180), 7, 1.6f);
        DrawBareArm(pen, new(-2.5f, 3.6f, 1.5f), new(-4.3f, 6.3f, 1.5f), new(0, 8.5f, 1));
        DrawBareArm(pen, new(2.5f, 3.6f, 1.5f), new(4.4f, 6.5f, 1.5f), new(1.8f, 8.3f, 1));
        DrawFist(grip, 2);
        var face = lean.At(0.2f, 2.9f, 0.54f);
        face.Stroke(Red, new(-2.4f, 6.6f, 0.6f), new(-5, 7.8f, 1.2f), new(-7, 6.6f, 1.2f), new(-9.4f, 8, 0.9f));
        face.Stroke(Red, new(-2.4f, 6.4f, 0.6f), new(-4.6f, 5.8f, 1), new(-6.4f, 4.6f, 1), new(-8.4f, 5, 0.7f));
        face.Stroke(Black, new(-1.9f, 2.9f, 0.1f), new(0, 2, 0.7f), new(1.9f, 2.9f, 0.1f));
        DrawHead(face, Copper);
        face.Draw(Red, [.. Curve(new(-3.3f, 7.6f, 0), new(0, 8, 0), new(3.3f, 7.6f, 0)), .. Curve(new(3.2f, 5.6f, 0), new(0, 5.8f, 0), new(-3.2f, 5.6f, 0))]);
    }

    /// <summary>Draws the upper half of the blindfolded swordsman from the side, with his waist at 0. He holds out the sword.</summary>
    public void DrawStriker(InkPrint pen)
    {
        var (guard, face) = (new Vector2(4.1f, 3.8f), pen.At(-1.4f, 3.7f, 0.64f));
        pen.Draw(Paper, [new(-4.4f, -2, 0), .. Curve(new(-4.4f, 0, 0), new(-4.6f, 2, 0), new(-3.9f, 3.8f, 0), new(-2.2f, 4.6f, 0),
            new(-0.9f, 3.8f, 0), new(0.2f, 2.2f, 0), new(0.55f, 0.6f, 0), new(0.5f, -2, 0))]);
        face.Stroke(Red, new(-3, 5.2f, 0.7f), new(-5, 6.6f, 1.4f), new(-7, 5.6f, 1.3f), new(-9, 7, 0.9f));
        face.Stroke(Red, new(-3, 5, 0.7f), new(-4.8f, 4.2f, 1.2f), new(-6.2f, 2.8f, 1.2f), new(-8.4f, 3, 0.7f));
        DrawProfile(face);
        face.Draw(Red, [.. Curve(new(-3.75f, 6.1f, 0), new(0, 6.5f, 0), new(3.5f, 6.1f, 0)),
            .. Curve(new(3.5f, 4.3f, 0), new(0, 4.5f, 0), new(-3.75f, 4.1f, 0))]);
        face.Stroke(Black, new(3, 1.85f, 0.2f), new(2.3f, 1.8f, 0.24f), new(1.5f, 1.3f, 0.05f));
        DrawSword(pen.At(guard.X, guard.Y, 1, 86), 5.7f, 1.1f);
        DrawBareArm(pen, new(-2.8f, 2.6f, 2.4f), new(0.4f, 1.6f, 1.7f), new(3.6f, 2.1f, 1.2f));
        DrawFist(pen.At(guard.X, guard.Y, -0.75f, 90));
    }

    private void DrawLoincloth(InkPrint pen)
    {
        pen.Draw(Copper, "-1.55,4.4 1.55,4.4 1.5,3.7 0.9,3.1 0.5,2.5 -0.5,2.5 -0.9,3.1 -1.5,3.7");
        foreach (var (x, y) in new[] { (-1.05f, 3.95f), (-0.35f, 3.95f), (0.35f, 3.95f), (1.05f, 3.95f), (-0.5f, 3.3f), (0.15f, 3.3f), (0.7f, 3.4f),
            (-0.1f, 2.75f) })
            pen.Draw(Black, Oval(x, y, 0.3f, 0.3f));
    }
}
