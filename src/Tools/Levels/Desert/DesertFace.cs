using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Draws the king's face from the front, as large as an upright page.</summary>
internal sealed class DesertFace(DesertPaints paints)
{
    private static readonly string head = DesertKing.Both("0,8 | 4.1,8 4.3,5 4.2,2 3.6,-1.6 | 0,-1.6");
    private static readonly string whisker = DesertKing.Curves("0,1.5 0.9,1.9 2.6,1.4 4.2,0 5.4,-2.2 | 4.4,-1.9 2.6,-1.1 1,-0.7 0,-0.7");
    private static readonly string mouth = DesertKing.Both("0,-0.4 | 3.4,-0.8 3.9,-2.2 3.6,-4 2.4,-5.6 0,-6.2");
    private static readonly string tongue = DesertKing.Both("0,-1.8 | 1.6,-1.8 2.7,-2.3 2.6,-3.4 1.5,-4.6 0,-5");
    private static readonly string tooth = DesertKing.Both("0,0.6 | 0.4,0.6 0.42,-0.5 | 0.3,-0.7 0,-0.72");

    // The sand in the moustache. The z value of a grain is its width.
    private static readonly Vector3[] grains =
    [
        new(-3.5f, 0, 0.4f), new(-2.7f, 0.7f, 0.3f), new(-1.9f, 0, 0.5f), new(-1, 0.7f, 0.35f), new(0.3f, 0.3f, 0.45f), new(1.4f, 0.9f, 0.3f),
        new(2.2f, 0.1f, 0.5f), new(3.2f, 0.5f, 0.35f), new(4.2f, -0.7f, 0.45f), new(-4.4f, -0.9f, 0.35f), new(4.7f, -3, 0.5f), new(-4.6f, -3.4f, 0.5f),
        new(5.2f, -4.6f, 0.35f), new(-5.3f, -4.8f, 0.4f),
    ];

    // The tongue as a bow: one of its loops with the fold in it, and the end that hangs down.
    private static readonly string loop = DesertKing.Curves("0,-1 1.6,0.3 3.8,1 4.9,0.2 4.9,-2.4 3.8,-3.5 1.6,-2.7 0,-1.6");
    private static readonly string fold = DesertKing.Curves("0.9,-1.3 2.2,-0.9 3.6,-1.1 2.2,-1.5 0.9,-1.3");
    private static readonly string ribbon = DesertKing.Curves("-0.6,-1.4 -0.9,-2.8 -1.4,-4.4 | 0,-5 1.4,-4.4 | 0.9,-2.8 0.6,-1.4");

    private const string Eye = "-1.1,0 0,0.95 1.1,0 0,-0.95", Smile = "-1.2,-0.3 0,0.8 1.2,-0.3 1.2,0.25 0,1.4 -1.2,0.25",
        Shut = "-1.3,0.3 0,-0.3 1.3,0.3 1.3,-0.05 0,-0.7 -1.3,-0.05";

    /// <summary>Draws the face with an open mouth, which the water runs into.</summary>
    public void DrawHappy(SceneObject page)
    {
        DrawHead(page);
        page.Draw(1, paints.Ink, mouth);
        page.Draw(2, paints.Tongue, tongue);
        page.Draw(3, paints.Groove, "-0.12,-2.2 0.12,-2.2 0,-4");
        DrawTeeth(page, -1.1f);
        foreach (var side in Pages.Sides) DrawEye(page, side, Smile, 0, 4.1f);
    }

    /// <summary>Draws the face with clenched teeth.</summary>
    /// <param name="gaze">The direction in which he looks: -1 to the left, and 1 to the right.</param>
    /// <param name="winks">Whether he squeezes the eye shut that is in this direction.</param>
    public void DrawThirsty(SceneObject page, int gaze, bool winks = false)
    {
        DrawHead(page);
        page.Draw(1, paints.Ink, mouth);
        DrawTeeth(page, -1.1f);
        DrawTeeth(page.Part("Jaw", new(0, -2.5f, 0)).Sized(-1, default, 180), 0);
        foreach (var side in Pages.Sides)
            if (winks && side == gaze) page.DrawAt(1, paints.Ink, Shut, new(2.2f * side, 4.2f), 1, 0);
            else DrawEye(page, side, Eye, 0.9f * gaze, 4.2f);
    }

    /// <summary>Draws the face with a mouth full of sand, which runs down to the ground.</summary>
    public void DrawFull(SceneObject page)
    {
        DrawHead(page);
        page.Draw(2, paints.Ground, DesertKing.Both("0,0 | 2.6,0 3.5,-2 3.2,-3.4 3.8,-5 7,-7.4 14,-9.6 28,-12 | 28,-16 0,-16"));
        page.DrawAll(4, paints.Ground, grains.Select(static grain => Outlines.Oval(grain.X, grain.Y, grain.Z, grain.Z)));
        foreach (var side in Pages.Sides)
        {
            page.DrawAt(1, paints.Ink, Shut, new(2.2f * side, 4.2f), 1, 0);
            page.Sized(side).Draw(1, paints.Ink, "0.7,5.3 3.5,6.3 3.5,7 0.7,6");
        }
    }

    /// <summary>Draws the face with a mouth that the tongue ties up with a bow. One end of the tongue hangs down.</summary>
    public void DrawTied(SceneObject page)
    {
        DrawHead(page);
        foreach (var side in Pages.Sides)
        {
            page.Sized(side).Draw(5, paints.Tongue, loop);
            page.Sized(side).Draw(6, paints.Groove, fold);
            page.DrawAt(1, paints.Ink, Eye, new(2.2f * side - 0.7f * side, 3.9f), 1, 0);
            page.Sized(side).Draw(1, paints.Ink, "0.7,5 3.5,6.2 3.5,6.9 0.7,5.7");
        }

        page.Draw(4, paints.Tongue, ribbon);
        page.Draw(7, paints.Tongue, Outlines.Oval(0, -1.3f, 1.9f, 2));
        page.Draw(6, paints.Groove, Outlines.Oval(0, -1.3f, 2.3f, 2.4f));
    }

    private void DrawHead(SceneObject page)
    {
        page.Draw(0, paints.Skin, head);
        page.Draw(1, paints.Gold, "-4.4,7 -5.9,11 -2.9,8.9 0,11.4 2.9,8.9 5.9,11 4.4,7");
        page.Draw(1, paints.Ink, "-0.3,5.4 0.3,5.4 1,1.9 0,1.2 -1,1.9");
        foreach (var side in Pages.Sides) page.Sized(side).Draw(3, paints.Beard, whisker);
    }

    private void DrawTeeth(SceneObject page, float y)
    {
        foreach (var x in new[] { -2.25f, -1.35f, -0.45f, 0.45f, 1.35f, 2.25f }) page.DrawAt(2, paints.Skin, tooth, new(x, y), 1, 0);
    }

    private void DrawEye(SceneObject page, int side, string eye, float x, float y)
    {
        page.Sized(side).Draw(1, paints.Ink, "0.7,5.9 3.5,6.1 3.5,6.8 0.7,6.5");
        page.DrawAt(1, paints.Ink, eye, new(2.2f * side + x, y), 1, 0);
    }
}
