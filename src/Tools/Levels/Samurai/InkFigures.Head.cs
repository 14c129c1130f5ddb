using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The swordsman's head.
internal sealed partial record InkFigures
{
    // Place of the right eye of `DrawHead`.
    private const float EyeApart = 1.4f, EyeHeight = 5.9f;

    // Draws a knot of hair that stands on the origin.
    private void DrawTopknot(InkPrint pen)
    {
        pen.Blob(Black, (-0.9f, -0.2f), (-0.5f, 0.3f), (-0.3f, 0.7f), (-0.9f, 1.3f), (-0.8f, 2), (0, 2.3f), (0.8f, 2), (0.9f, 1.3f), (0.3f, 0.7f), (0.5f, 0.3f),
            (0.9f, -0.2f), (0, -0.4f));
        pen.Draw(Red, Box(-0.42f, 0.42f, 0.45f, 0.8f));
    }

    /// <summary>Draws the swordsman's bare head from the front. He is blindfolded, and wrapped in a red cloth.</summary>
    public void DrawBlindfolded(InkPrint pen)
    {
        pen.Draw(Paper, Twofold([new(0, 0, 0), .. Curve(new(4, 0, 0), new(2.4f, 1.5f, 0), new(1.7f, 3.4f, 0)), new(0, 3.4f, 0)]));
        pen.Draw(Red, Twofold([new(0, -24, 0), new(34, -24, 0), .. Curve(new(20, -8, 0), new(10, -1, 0), new(5.4f, 1, 0), new(2.6f, 1.9f, 0)),
            .. Curve(new(2.6f, 1.9f, 0), new(1.2f, 1, 0), new(0, 0.7f, 0))]));
        pen.Stroke(Black, new(-1.7f, 3, 0.05f), new(0, 2.1f, 0.4f), new(1.8f, 2.9f, 0.05f));
        DrawTopknot(pen.At(0, 8.8f, 0.7f));
        DrawHead(pen, Black);
        pen.Stroke(Red, new(2.8f, 6.6f, 0.5f), new(4.4f, 7.6f, 1), new(5.6f, 7, 1), new(7.4f, 8.4f, 0.8f));
        pen.Stroke(Red, new(2.8f, 6.5f, 0.5f), new(4.2f, 6, 0.9f), new(5.4f, 4.9f, 0.9f), new(7, 5, 0.7f));
        pen.Draw(Red, [.. Curve(new(-3.2f, 7.3f, 0), new(0, 7.7f, 0), new(3.2f, 7.3f, 0)), .. Curve(new(3.1f, 5.7f, 0), new(0, 5.9f, 0), new(-3.1f, 5.7f, 0))]);
        pen.Stroke(Black, new(-2.4f, 6.8f, 0.04f), new(-0.9f, 6.6f, 0.14f), new(0.2f, 6.9f, 0.04f));
    }

    /// <summary>Draws the swordsman's masked head. The chin is at 0.</summary>
    /// <param name="isFrightened">Whether his eyes are wide open.</param>
    public void DrawMask(InkPrint pen, bool isFrightened)
    {
        pen.Blob(Black, (0, -0.1f), (1.3f, 0.3f), (1.8f, 1.6f), (1.4f, 3), (0, 3.5f), (-1.4f, 3), (-1.8f, 1.6f), (-1.3f, 0.3f));
        var (face, tall) = (pen.At(0, 1.6f, 0.31f), new Vector2(1, isFrightened ? 1.7f : 1));
        DrawMaskedFace(face.Bent(corner => corner * tall));
        foreach (var side in Pages.Sides) face.Draw(Black, Oval(2.4f * side, -0.2f, 1.5f, 1.6f));
    }

    /// <summary>Draws the eyes without pupils, the brows and the nose on a black mask. The eyes are at the height 0.</summary>
    public void DrawMaskedFace(InkPrint pen)
    {
        foreach (var side in Pages.Sides)
        {
            var eye = pen.At(2.95f * side, 0, side);
            eye.Draw(Paper, [.. Curve(new(-2.1f, -0.75f, 0), new(-0.9f, 0.6f, 0), new(0.9f, 0.95f, 0), new(2.4f, 0.35f, 0)),
                .. Curve(new(2.4f, 0.35f, 0), new(1, -0.7f, 0), new(-0.7f, -1.1f, 0), new(-2.1f, -0.75f, 0))]);
            eye.Stroke(Paper, new(-2.1f, 0.9f, 0.05f), new(-0.9f, 1.75f, 0.42f), new(1, 2.1f, 0.42f), new(2.8f, 1.4f, 0.05f));
            pen.Stroke(Paper, new(0.5f * side, 0.6f, 0.04f), new(0.62f * side, -1.1f, 0.2f), new(1.25f * side, -2.2f, 0.3f), new(0.85f * side, -2.8f, 0.05f));
        }
    }

    /// <summary>Draws the upper half of the head from the front. He looks up. The top of his head is at 6. A scarf hides his mouth.</summary>
    public void DrawUpperFace(InkPrint pen)
    {
        var face = pen.At(0, -5.6f, 1.29f);
        DrawHead(face, Copper);
        DrawEyes(face, new(-0.1f, 0.85f, new(0, 0.3f)));
        foreach (var x in new[] { -0.8f, -0.3f, 0.2f, 0.7f }) pen.Stroke(Black, new(2.4f * x, 5.2f, 0.05f), new(2.5f * x, 5.7f, 0.16f));
        pen.Draw(Copper, [new(-40, -24, 0), new(-40, -8, 0), .. Curve(new(-18, -4, 0), new(-9, -1.2f, 0), new(-4.6f, 0.4f, 0), new(0, -0.5f, 0),
            new(4.6f, 0.4f, 0), new(9, -1.2f, 0), new(18, -4, 0)), new(40, -8, 0), new(40, -24, 0)]);
    }

    /// <summary>Draws a man who lies on his side in bed, with his head on a red pillow. His upper eye is missing. The bed is at 0.</summary>
    public void DrawSleeper(InkPrint pen)
    {
        pen.Blob(Red, (-5.2f, -0.6f), (-4.9f, 1), (-5.3f, 2.9f), (-3.4f, 2.6f), (0, 2.2f), (3.4f, 2.6f), (5, 2.4f), (5, -0.6f));
        pen.Stroke(Black, new(-5, 2.5f, 0.05f), new(-4.3f, 1.9f, 0.24f), new(-3.2f, 1.7f, 0.04f));
        pen.Stroke(Black, new(-4.7f, 1.2f, 0.05f), new(-4, 1, 0.2f), new(-3.2f, 1, 0.04f));
        var face = LyingFace(pen);
        DrawPlasteredBump(face.At(0.4f, 8.8f));
        DrawHead(face, Copper);
        DrawClosedEye(face.At(-EyeApart, EyeHeight));
        pen.Draw(Copper, [new(-40, -24, 0), new(-40, 0, 0), new(0, 0, 0), .. Curve(new(1.4f, 0.1f, 0), new(2.4f, 1, 0), new(3, 3, 0), new(4.6f, 5, 0),
            new(7, 5.6f, 0), new(11, 4.6f, 0), new(18, 3.4f, 0), new(40, 2, 0)), new(40, -24, 0)]);
        pen.Stroke(Black, new(4.2f, 1.9f, 0.04f), new(5, 1.1f, 0.3f), new(7, 0.6f, 0.04f));
        for (var i = 0; i < 4; i++) DrawBareArm(pen, new(2.2f + 0.25f * i, 1.5f + 0.62f * i, 0.6f), new(3.7f + 0.15f * i, 1.3f + 0.6f * i, 0.6f));
    }

    /// <summary>Draws the upper eye of <see cref="DrawSleeper"/>.</summary>
    public void DrawSleepersEye(InkPrint pen, bool isOpen)
    {
        var eye = LyingFace(pen).At(EyeApart, EyeHeight);
        if (isOpen) DrawEye(eye, new(-0.4f, 0.9f, new(-0.25f, 0.1f)));
        else DrawClosedEye(eye);
    }

    // Returns a pen for a face that lies on its side.
    private static InkPrint LyingFace(InkPrint pen) => pen.At(5.6f, 3.7f, 1, 84);

    private void DrawClosedEye(InkPrint pen) => pen.Stroke(Black, new(-0.9f, 0.1f, 0.05f), new(0, -0.3f, 0.3f), new(0.9f, 0.1f, 0.05f));

    // Draws the head from the front, without its eyes. Its chin is at 2.4 and its top at 9.
    private void DrawHead(InkPrint pen, Material hair)
    {
        foreach (var side in Pages.Sides)
        {
            pen.Draw(Paper, Oval(3.2f * side, 5.6f, 1.3f, 2));
            pen.Stroke(Black, new(3.2f * side, 6.1f, 0.05f), new(3.5f * side, 5.7f, 0.16f), new(3.2f * side, 5.1f, 0.05f));
        }

        pen.Blob(Paper, (0, 2.4f), (1.7f, 2.8f), (2.8f, 4.5f), (3.1f, 6.8f), (2, 8.5f), (0, 9), (-2, 8.5f), (-3.1f, 6.8f), (-2.8f, 4.5f), (-1.7f, 2.8f));
        pen.Draw(hair, Twofold([new(0, 7.8f, 0), .. Curve(new(0.3f, 7.9f, 0), new(1.4f, 8.2f, 0), new(2.3f, 7.5f, 0), new(2.6f, 6.2f, 0)),
            .. Curve(new(3.1f, 6, 0), new(3.2f, 7.1f, 0), new(2.1f, 8.6f, 0), new(0.2f, 9.15f, 0)), new(0, 9.15f, 0)]));
        pen.Stroke(Black, new(0.3f, 5.6f, 0.06f), new(-0.5f, 4.5f, 0.26f), new(0.3f, 4.35f, 0.06f));
        pen.Stroke(Black, new(-1.1f, 3.35f, 0.06f), new(0, 3.62f, 0.26f), new(1.1f, 3.25f, 0.06f));
    }

    // Draws both eyes of `DrawHead`.
    private void DrawEyes(InkPrint pen, Look look)
    {
        foreach (var side in Pages.Sides) DrawEye(pen.At(EyeApart * side, EyeHeight, side), look with { Gaze = look.Gaze * new Vector2(side, 1) });
    }

    // Draws the right eye around the origin, and its brow.
    private void DrawEye(InkPrint pen, Look look)
    {
        pen.Draw(Black, Oval(look.Gaze.X, look.Gaze.Y, 0.85f, Math.Min(0.95f, 1.5f * look.Open)));
        pen.Stroke(Black, new(-1, -0.1f, 0.05f), new(-0.4f, 0.8f * look.Open, 0.26f), new(0.4f, 0.8f * look.Open, 0.28f), new(1.15f, -0.05f, 0.05f));
        pen.Stroke(Black, new(-0.8f, -0.2f, 0.03f), new(0, -0.7f * look.Open, 0.12f), new(0.9f, -0.15f, 0.03f));
        var (brow, rise) = (0.7f + 0.7f * look.Open, look.Brow);
        pen.Stroke(Black, new(-1, brow - rise, 0.3f), new(0.1f, brow + 0.3f, 0.56f), new(1.35f, brow + rise, 0.05f));
    }

    /// <summary>Draws the head from the front, and a red cloth around the shoulders. He looks to the right.</summary>
    public void DrawBeaten(InkPrint pen)
    {
        pen.Draw(Paper, Box(-2.8f, 0, 0, 4));
        pen.Draw(Red, Twofold([new(0, -24, 0), new(34, -24, 0), .. Curve(new(20, -8, 0), new(11, -1.6f, 0), new(5.4f, 0.8f, 0), new(1, 1.7f, 0)),
            new(0, 1.8f, 0)]));
        var face = pen.At(-1.4f, 0.7f, 0.8f);
        DrawHead(face, Copper);
        DrawEyes(face, new(-0.3f, 0.7f, new(0.4f, 0.05f)));
    }

    /// <summary>Draws a bump that grows out of a head.</summary>
    public static void DrawBump(InkPrint pen, Material skin) =>
        pen.Draw(skin, Twofold([new(0, -0.8f, 0), .. Curve(new(2.2f, -0.8f, 0), new(1.3f, -0.2f, 0), new(1.05f, 0.6f, 0), new(0.9f, 1.3f, 0),
            new(0, 1.8f, 0))]));

    /// <summary>Draws the shaven head from the side. It looks to the right. The chin is at 0 and the top at 8.4. The eye and the mouth are missing.</summary>
    public void DrawProfile(InkPrint pen)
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
    }

    /// <summary>Draws the eye and the mouth of <see cref="DrawProfile"/>.</summary>
    /// <param name="isAmazed">Whether his eye and his mouth are wide open, or else he smiles.</param>
    public void DrawLook(InkPrint pen, bool isAmazed)
    {
        var (open, brow) = isAmazed ? (1.1f, 0.8f) : (0.5f, 0);
        var eye = pen.At(2.2f, 4.5f);
        eye.Draw(Black, Oval(0.35f, 0, 0.75f, Math.Min(1, 1.5f * open)));
        eye.Stroke(Black, new(-1, -0.1f, 0.05f), new(-0.3f, 0.8f * open, 0.28f), new(0.8f, 0.7f * open, 0.28f));
        eye.Stroke(Black, new(-0.7f, -0.3f, 0.03f), new(0, -0.7f * open, 0.12f), new(0.7f, -0.5f * open, 0.03f));
        eye.Stroke(Black, new(-1.2f, 1.2f + 0.6f * brow, 0.05f), new(0, 1.4f + brow, 0.56f), new(1.05f, 0.7f + 1.2f * brow, 0.3f));
        if (isAmazed) pen.Draw(Black, Oval(2.6f, 1.6f, 1, 1.3f));
        else pen.Stroke(Black, new(3.2f, 1.85f, 0.18f), new(2.4f, 1.8f, 0.2f), new(1.5f, 2.5f, 0.05f));
    }

    /// <summary>Draws a bump with a plaster, which grows out of a head.</summary>
    public void DrawPlasteredBump(InkPrint pen)
    {
        DrawBump(pen, Copper);
        foreach (var turn in new[] { 45, -45 }) pen.At(0, 0.8f, 1, turn).Draw(Paper, Box(-0.75f, 0.75f, -0.2f, 0.2f));
    }

    // Draws an ear from the side, for a head that looks to the right.
    private void DrawEar(InkPrint pen)
    {
        pen.Blob(Paper, (0.5f, -0.9f), (0.9f, 0.3f), (0.7f, 1.5f), (-0.3f, 1.9f), (-1.2f, 1.3f), (-1.2f, 0.2f), (-0.5f, -0.8f), (-0.1f, -1.5f), (0.4f, -1.5f));
        pen.Stroke(Black, new(0.4f, 1.1f, 0.05f), new(-0.3f, 1.4f, 0.2f), new(-0.8f, 0.9f, 0.22f), new(-0.7f, 0.1f, 0.2f), new(-0.1f, -0.7f, 0.05f));
        pen.Stroke(Black, new(0.3f, 0.5f, 0.05f), new(-0.2f, 0.6f, 0.2f), new(-0.2f, 0, 0.2f), new(0.2f, -0.3f, 0.05f));
    }

    // How an eye looks. `Brow` is the height of the brow's outer end above its middle, `Open` is 1 for a wide open eye, and `Gaze` is the place of the pupil.
    private readonly record struct Look(float Brow, float Open, Vector2 Gaze);
}
