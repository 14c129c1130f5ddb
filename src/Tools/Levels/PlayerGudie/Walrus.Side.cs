using System.Numerics;
using Segno.Engine;
using Limb = Segno.Tools.CrayonDrawing.Limb;

namespace Segno.Tools;

// The walrus from the side. It looks to the left, and its body lies behind its head.
internal sealed partial class Walrus
{
    /// <summary>Where the missing tusk would begin, if the walrus is seen from the side.</summary>
    public static Vector2 SideGap => new(-5.3f, -2);

    /// <summary>Adds a walrus that looks to the left. It is 38 units long, and the middle of its head is at the origin. It has no muzzle.</summary>
    public void AddSide(CrayonDrawing drawing, Mood mood)
    {
        var whole = drawing.Joint(0, 0);
        AddTail(drawing, drawing.Joint(25, -4, whole));
        drawing.Blob(whole, paints.Skin, (-4, 1.4f), (-2.7f, 3.9f), (0.2f, 5.1f), (3.6f, 4.9f), (9, 4.9f), (15, 3.3f), (21, -0.2f), (26, -3), (26, -5.4f),
            (20, -7.4f), (12, -8.4f), (5, -7.8f), (1.4f, -5.6f), (-1, -3.8f), (-3.4f, -2.4f));
        var flipper = drawing.Joint(7, -5, whole);
        flipper.Part.Sways(0, beat, -1, new(0, 0, 8));
        drawing.Blob(flipper, paints.Skin, (5.4f, -5), (8.4f, -4.8f), (10.6f, -8), (12.4f, -11.6f), (10.2f, -12), (7, -9.6f));
        AddSideFace(drawing, whole, mood);
    }

    /// <summary>Adds a walrus that has raised its head and looks to the left. Its body reaches below the page. It has no muzzle.</summary>
    public void AddRaised(CrayonDrawing drawing, Mood mood)
    {
        var whole = drawing.Joint(0, 0);
        drawing.Blob(whole, paints.Skin, (-4, 1.4f), (-2.7f, 3.9f), (0.2f, 5.1f), (3.4f, 4.2f), (5.6f, 1), (9, -5), (16, -12), (26, -28), (-6, -30),
            (-3.6f, -17), (-0.4f, -10), (0.2f, -6), (-1.6f, -3.8f), (-3.4f, -2.4f));
        AddSideFace(drawing, whole, mood);
    }

    /// <summary>Adds the muzzle of a walrus that looks to the left. It covers the root of what hangs in the gap.</summary>
    public void AddSideMuzzle(CrayonDrawing drawing)
    {
        var muzzle = drawing.Joint(0, 0);
        for (var i = 0; i < 3; i++) drawing.Line(muzzle, (-2.4f, -0.9f - 0.6f * i), (0.2f, -0.8f - 0.9f * i), (1.8f - 0.5f * i, -1.5f - 1.2f * i));
        drawing.Oval(muzzle, paints.Snout, -4, -0.9f, 4.8f, 3.9f, 14);
        drawing.Oval(muzzle, paints.Outline, -5.3f, 1.1f, 1.9f, 1.3f, 24, hasLine: false);
        foreach (var (x, y) in new[] { (-5.2f, -0.8f), (-4.1f, -0.4f), (-3, -0.5f), (-4.7f, -1.7f), (-3.6f, -1.5f) })
            drawing.Oval(muzzle, paints.Outline, x, y, 0.3f, 0.3f, hasLine: false);
    }

    private void AddTail(CrayonDrawing drawing, Limb tail)
    {
        tail.Part.Sways(0, beat, -1, new(0, 0, 10));
        drawing.Blob(tail, paints.Skin, (24, -3), (28, -1.4f), (32, 1.2f), (33, -0.6f), (30, -3.8f), (33.4f, -6.4f), (32.2f, -8), (28, -6.8f), (24, -5.4f));
    }

    // Adds the mouth, the tusk and the eye.
    private void AddSideFace(CrayonDrawing drawing, Limb head, Mood mood)
    {
        drawing.Blob(head, paints.Mouth, (-3.6f, -2), (-0.6f, -2), (-0.2f, -3.8f), (-1.2f, -4.9f), (-2.8f, -4.2f));
        drawing.Arm(head, paints.Paper, (-3, -1.6f, 1.5f), (-3.1f, -4, 1.4f), (-2.9f, -6.4f, 0.9f), (-2.4f, -8.4f, 0.1f));
        if (mood is Mood.Glad)
        {
            drawing.Line(head, (-2.2f, 1.5f), (-1.3f, 2.6f), (-0.3f, 1.5f));
            return;
        }

        var up = mood is Mood.Amazed ? 0.8f : 0;
        drawing.Oval(head, paints.Outline, -1.3f, 2 + up / 4, 0.75f, 0.85f + up, hasLine: false);
        drawing.Line(head, (-2.3f, 2.3f + up), (-1.3f, 2.75f + up), (-0.2f, 2.1f + up));
        drawing.Line(head, (-1.6f, 1.1f), (-1, 0.95f), (-0.4f, 1.25f));
    }
}
