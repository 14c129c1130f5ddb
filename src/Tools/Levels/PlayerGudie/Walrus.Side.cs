using System.Numerics;
using Segno.Engine;
using Limb = Segno.Tools.CrayonDrawing.Limb;

namespace Segno.Tools;

// The walrus from the side. It looks to the left, and its body lies behind its head.
internal sealed partial class Walrus
{
    /// <summary>The root of the missing tusk of a walrus that is seen from the side.</summary>
    public static Vector2 SideGap => new(-2.5f, -2.2f);

    /// <summary>Adds a walrus that looks to the left. It is 38 units long, and the middle of its head is at the origin. It has no muzzle.</summary>
    public void AddSide(CrayonDrawing drawing, Material skin, Mood mood)
    {
        var whole = drawing.Joint(0, 0);
        AddTail(drawing, drawing.Joint(25, -4, whole), skin);
        drawing.Blob(whole, skin, (-5.4f, 0.6f), (-4.5f, 2.7f), (-2.4f, 4.5f), (0.6f, 5.3f), (3.8f, 4.9f), (9, 5.2f), (15, 3.8f), (21, 0.2f), (26, -3),
            (26, -5.4f), (20, -7.8f), (12, -9), (5, -8.6f), (1.4f, -6.6f), (-0.8f, -5.4f), (-3.2f, -5.2f), (-4.8f, -3.4f));
        var flipper = drawing.Joint(8, -4, whole);
        flipper.Part.Sways(0, beat, -1, new(0, 0, 8));
        drawing.Blob(flipper, skin, (5.6f, -4.6f), (8.4f, -3.4f), (11, -6.6f), (13.4f, -11.4f), (11.4f, -12.4f), (7.6f, -9.8f));
        AddSideFace(drawing, whole, mood);
    }

    /// <summary>Adds a walrus that has raised its head and looks to the left. Its body reaches below the page. It has no muzzle.</summary>
    public void AddRaised(CrayonDrawing drawing, Mood mood)
    {
        var whole = drawing.Joint(0, 0);
        drawing.Blob(whole, paints.Skin, (-5.4f, 0.6f), (-4.5f, 2.7f), (-2.4f, 4.5f), (0.6f, 5.3f), (3.6f, 4.4f), (5.4f, 1.4f), (7.6f, -4), (13, -11),
            (26, -28), (-8, -30), (-5.4f, -18), (-1.6f, -10.6f), (-0.2f, -7), (-1.2f, -5.5f), (-3.2f, -5.2f), (-4.8f, -3.4f));
        drawing.Line(whole, (3.4f, -3.4f), (2.2f, -5.2f), (2.4f, -7));
        drawing.Line(whole, (5, -5), (3.9f, -6.8f), (4.2f, -8.6f));
        AddSideFace(drawing, whole, mood);
    }

    /// <summary>Adds a short walrus that looks to the left. The middle of its head is at the origin. It has no muzzle.</summary>
    public void AddShort(CrayonDrawing drawing)
    {
        var whole = drawing.Joint(0, 0);
        AddTail(drawing, drawing.Joint(11, -1, whole), paints.Skin);
        drawing.Blob(whole, paints.Skin, (-5.4f, 0.6f), (-4.5f, 2.7f), (-2.4f, 4.5f), (0.6f, 5.5f), (4.4f, 5.8f), (8, 4.6f), (10.8f, 1.6f), (12.4f, 0),
            (12.4f, -2.2f), (10, -4.6f), (5.6f, -7.4f), (1.4f, -7), (-0.8f, -5.6f), (-3.2f, -5.2f), (-4.8f, -3.4f));
        var flipper = drawing.Joint(5, -3, whole);
        flipper.Part.Sways(0, beat / 2, -1, new(0, 0, 8));
        drawing.Blob(flipper, paints.Skin, (3.4f, -3.4f), (5.4f, -2.4f), (7, -5), (7.6f, -9.4f), (5.8f, -10.6f), (3.8f, -7.4f));
        AddSideFace(drawing, whole, Mood.Amazed);
    }

    /// <summary>Adds the muzzle of a walrus that looks to the left. It covers the root of what hangs in the gap.</summary>
    public void AddSideMuzzle(CrayonDrawing drawing, Material paint)
    {
        var muzzle = drawing.Joint(0, 0);
        for (var i = 0; i < 4; i++)
            drawing.Line(muzzle, (-1.6f, -0.5f - 0.5f * i), (1.1f - 0.2f * i, -0.4f - 0.8f * i), (2.9f - 0.6f * i, -1.1f - 1.1f * i));
        drawing.Blob(muzzle, paint, (-6.5f, -0.4f), (-5.5f, 1.2f), (-3.4f, 1.5f), (-1.2f, 0.8f), (-0.2f, -1), (-1.1f, -2.8f), (-3.4f, -3.5f), (-5.7f, -2.6f));
        drawing.Blob(muzzle, paints.Outline, (-6.9f, 1.2f), (-6, 2.5f), (-4.4f, 2.3f), (-4.5f, 1.1f), (-5.8f, 0.6f));
        foreach (var (x, y) in new[] { (-5.1f, -0.5f), (-3.9f, 0), (-2.6f, -0.2f), (-4.6f, -1.6f), (-3.3f, -1.2f), (-2, -1.4f), (-3.6f, -2.4f) })
            drawing.Oval(muzzle, paints.Outline, x, y, 0.28f, 0.28f, hasLine: false);
    }

    private void AddTail(CrayonDrawing drawing, Limb tail, Material skin)
    {
        tail.Part.Sways(0, beat, -1, new(0, 0, 10));
        (float X, float Y)[] corners = [(-1, 1), (3, 2.6f), (7, 5.2f), (8, 3.4f), (5, 0.2f), (8.4f, -2.4f), (7.2f, -4), (3, -2.8f), (-1, -1.4f)];
        drawing.Blob(tail, skin, [.. corners.Select(at => (tail.Pivot.X + at.X, tail.Pivot.Y + at.Y))]);
    }

    // Adds the mouth, the tusk and the eye.
    private void AddSideFace(CrayonDrawing drawing, Limb head, Mood mood)
    {
        drawing.Blob(head, paints.Mouth, (-4.4f, -2), (-0.9f, -1.6f), (-0.6f, -3.4f), (-1.8f, -4.6f), (-3.6f, -4.4f));
        drawing.Arm(head, paints.Paper, (-5, -1.6f, 1.4f), (-5.2f, -4.4f, 1.35f), (-5, -7, 0.9f), (-4.4f, -9.2f, 0.1f));
        if (mood is Mood.Glad)
        {
            drawing.Line(head, (-1.6f, 2.1f), (-0.6f, 3.2f), (0.5f, 2.1f));
            return;
        }

        var up = mood is Mood.Amazed ? 0.8f : 0;
        drawing.Oval(head, paints.Outline, -0.7f, 2.4f + up / 4, 0.78f, 0.88f + up, hasLine: false);
        drawing.Line(head, (-1.8f, 2.7f + up), (-0.7f, 3.25f + up), (0.5f, 2.6f + up));
        drawing.Line(head, (-1.1f, 1.55f), (-0.4f, 1.4f), (0.3f, 1.7f));
    }
}
