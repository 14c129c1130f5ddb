/*
 * Draws a walrus from flat lines, blobs and ovals in two views: whiskers and a tusk around a
 * hidden head, and a towering body seen from below. Paired features come from one set of numbers,
 * with x and any tilt multiplied by each entry of Pages.Sides. The tower takes two calls, AddTower
 * and AddTowerMuzzle, so a caller can add something between body and muzzle. Both start from a
 * joint at (0, 0), which keeps their coordinates aligned.
 */
namespace Segno.Tools;

// The walrus from below, and behind smoke.
internal sealed partial class Walrus
{
    /// <summary>Adds the whiskers and the tusk that stick out of a cloud around a head.</summary>
    public void AddSinged(CrayonDrawing drawing)
    {
        var head = AddNeck(drawing);
        AddTusk(drawing, drawing.Joint(-1.9f, -2, head));
        foreach (var side in Pages.Sides)
            for (var i = 0; i < 4; i++)
            {
                // Each whisker starts lower and sinks further than the one before: with i = 0 it
                // runs from (3.8, -0.2) to (7.6, 0), with i = 3 from (3.2, -2.6) to (7, -5.55).
                var (x, y, fall) = (3.8f - 0.2f * i, -0.2f - 0.8f * i, 0.35f * i);
                drawing.Line(head, (x * side, y), ((x + 1.2f) * side, y + 0.7f - fall), ((x + 1.5f) * side, y - 0.3f - fall),
                    ((x + 2.5f) * side, y + 0.4f - 2 * fall), ((x + 2.8f) * side, y - 0.5f - 2 * fall), ((x + 3.8f) * side, y + 0.2f - 3 * fall));
            }
    }

    /// <summary>Adds a walrus as a rabbit sees it from below. The middle of its muzzle is at the origin.</summary>
    public void AddTower(CrayonDrawing drawing)
    {
        var whole = drawing.Joint(0, 0);
        drawing.Blob(whole, paints.Skin, (-4, 0), (0, 2), (4, 0), (6, -7), (9, -20), (-9, -20), (-6, -7));
        drawing.Blob(whole, paints.Skin, (0, 6.4f), (1.7f, 6), (2.9f, 4.2f), (4.5f, 1), (5.1f, -1.8f), (3.4f, -3.9f), (0, -4.4f), (-3.4f, -3.9f),
            (-5.1f, -1.8f), (-4.5f, 1), (-2.9f, 4.2f), (-1.7f, 6));
        drawing.Blob(whole, paints.Mouth, (0, -1.6f), (1.8f, -2.4f), (1.6f, -4.8f), (0, -5.6f), (-1.6f, -4.8f), (-1.8f, -2.4f));
        // The only tusk hangs at negative x. Mirroring this call like the eyes below would fill
        // the gap.
        drawing.Arm(whole, paints.Paper, (-2.3f, -1.6f, 2), (-2.9f, -4.4f, 2.1f), (-3.2f, -7, 1.6f), (-2.9f, -9.6f, 0.1f));
        foreach (var side in Pages.Sides)
        {
            drawing.Oval(whole, paints.Outline, 1.25f * side, 4.4f, 0.55f, 0.6f, hasLine: false);
            drawing.Line(whole, (0.6f * side, 4.7f), (1.25f * side, 5), (2 * side, 4.5f));
        }
    }

    /// <summary>Adds the large muzzle of <see cref="AddTower"/>.</summary>
    public void AddTowerMuzzle(CrayonDrawing drawing)
    {
        var muzzle = drawing.Joint(0, 0);
        // The whiskers fan out downwards: the top one ends at (7, -0.2), the lowest at (5.8,
        // -3.8).
        foreach (var side in Pages.Sides)
            for (var i = 0; i < 4; i++)
                drawing.Line(muzzle, (3.8f * side, 0.4f - 0.7f * i), ((5.6f - 0.1f * i) * side, 0.5f - 0.9f * i), ((7 - 0.4f * i) * side, -0.2f - 1.2f * i));
        foreach (var side in Pages.Sides) drawing.Oval(muzzle, paints.Snout, 2.35f * side, -0.6f, 5, 4.3f, -14 * side);
        drawing.Blob(muzzle, paints.Outline, (0, 0.3f), (1.5f, 1.1f), (1.5f, 2.3f), (0, 2.8f), (-1.5f, 2.3f), (-1.5f, 1.1f));
        foreach (var side in Pages.Sides) drawing.Oval(muzzle, paints.Snout, 0.7f * side, 1.6f, 0.5f, 0.8f, -20 * side, hasLine: false);
        foreach (var side in Pages.Sides)
            foreach (var (x, y) in new[] { (1.5f, -0.6f), (2.8f, 0.1f), (2.2f, -1.4f), (3.6f, -0.9f), (1.4f, -2), (3, -2.2f) })
                drawing.Oval(muzzle, paints.Outline, x * side, y, 0.3f, 0.3f, hasLine: false);
    }
}
