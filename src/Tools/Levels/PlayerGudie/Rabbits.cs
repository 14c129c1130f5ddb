/*
 * Draws a rabbit into a crayon drawing in three views: from the front, from behind, and hanging by
 * its teeth. The methods share no state, and each one only adds shapes to the drawing that it
 * gets. Later shapes cover earlier ones, so the order of the calls runs from back to front, and a
 * moved call can uncover a seam. Paired features are built once and mirrored by multiplying x by
 * `side`.
 */
namespace Segno.Tools;

/// <summary>Heavy rabbits that want a carrot.</summary>
internal static class Rabbits
{
    /// <summary>Adds a rabbit that looks at the player. The middle of its head is at the origin.</summary>
    /// <param name="hasCarrot">Whether the rest of a carrot sticks out of its mouth.</param>
    public static void AddRabbit(this CrayonDrawing drawing, PlayerGudiePaints paints, bool hasCarrot = false)
    {
        var part = drawing.Joint(0, 0);
        // The body reaches up to -2 and the head, which is added later, down to about -3.5, so the
        // head hides the seam.
        drawing.Blob(part, paints.Paper, (-2, -2), (2, -2), (3.6f, -5), (4.6f, -10), (3.6f, -16), (-3.6f, -16), (-4.6f, -10), (-3.6f, -5));
        drawing.Blob(part, paints.Paper, (0.3f, 1.4f), (0.2f, 4), (0.7f, 6.6f), (1.7f, 7), (2.4f, 5.4f), (2.2f, 3), (1.7f, 1));
        // This ear bends over at a height of 5.8 and droops outwards, while the other stands up to
        // 7. Both begin below the top of the head, which then covers their roots.
        drawing.Blob(part, paints.Paper, (-0.4f, 1.4f), (-0.8f, 4), (-2, 5.8f), (-4, 5.4f), (-4.6f, 3.6f), (-3.8f, 3.3f), (-2.9f, 3.9f), (-2.2f, 3),
            (-1.8f, 1));
        drawing.Blob(part, paints.Paper, (0, 2.3f), (1.5f, 1.9f), (2.3f, 0.4f), (3.5f, -1.4f), (3.2f, -3.1f), (1.4f, -3.5f), (0, -3), (-1.4f, -3.5f),
            (-3.2f, -3.1f), (-3.5f, -1.4f), (-2.3f, 0.4f), (-1.5f, 1.9f));
        if (hasCarrot)
        {
            // The carrot has its own joint at the mouth, so it sways while the rabbit keeps still.
            // It must come before the teeth, which overlap its inner end.
            var carrot = drawing.Joint(0.6f, -2);
            carrot.Part.Sways(0, 0.35f, -1, new(0, 0, 4));
            drawing.Blob(carrot, paints.Carrot, (0.8f, -1.5f), (3, -1.5f), (5.2f, -1.9f), (5.8f, -3), (5, -4), (3, -3.3f), (0.9f, -2.4f));
            foreach (var x in new[] { 2.6f, 4 }) drawing.Line(carrot, (x, -1.7f), (x + 0.1f, -2.6f));
        }

        foreach (var side in Pages.Sides)
        {
            // The two teeth meet at x = 0, so they look like one pair with a line between them.
            drawing.Plate(part, paints.Paper, (0, -1.7f), (0.95f * side, -1.7f), (0.9f * side, -3.9f), (0, -3.9f));
            drawing.Oval(part, paints.Outline, 1.35f * side, 0.45f, 0.55f, 0.6f, hasLine: false);
            drawing.Line(part, (0.7f * side, 0.85f), (1.4f * side, 0.85f), (2.1f * side, 0.5f));
            drawing.Line(part, (0.9f * side, -0.15f), (1.4f * side, -0.25f), (1.8f * side, 0));
            drawing.Line(part, (0, -1.4f), (1.2f * side, -1.8f), (2.3f * side, -1.4f));
        }

        drawing.Blob(part, paints.Mouth, (0, -1.3f), (0.7f, -0.6f), (0, -0.3f), (-0.7f, -0.6f));
    }

    /// <summary>Adds a rabbit from behind. The middle of its head is at the origin.</summary>
    public static void AddRabbitBack(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        drawing.Blob(part, paints.Paper, (-2, -2), (2, -2), (3.8f, -5), (4.6f, -10), (3.6f, -16), (-3.6f, -16), (-4.6f, -10), (-3.8f, -5));
        // The ears come between the body and the head, so that the back of the head covers their
        // roots.
        foreach (var side in Pages.Sides)
            drawing.Blob(part, paints.Paper, (0.3f * side, 1), (0.3f * side, 4), (1 * side, 6.8f), (1.9f * side, 7), (2.5f * side, 5),
                (2.2f * side, 2.6f), (1.5f * side, 0.8f));
        drawing.Blob(part, paints.Paper, (0, 2.3f), (1.5f, 1.9f), (2.3f, 0.4f), (3.3f, -1.4f), (2.8f, -3), (0, -3.4f), (-2.8f, -3), (-3.3f, -1.4f),
            (-2.3f, 0.4f), (-1.5f, 1.9f));
    }

    /// <summary>Adds a rabbit that hangs by its teeth from a point at the origin.</summary>
    public static void AddHangingRabbit(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        drawing.Oval(part, paints.Paper, 2.5f, -9.6f, 1.9f, 1.8f);
        drawing.Blob(part, paints.Paper, (-0.9f, -3), (1.3f, -3), (1.7f, -6), (2.5f, -9), (1.9f, -11.2f), (0, -11.6f), (-1.9f, -10.8f), (-2, -8.6f),
            (-1.2f, -6));
        drawing.Blob(part, paints.Paper, (-1.8f, -10.6f), (0.2f, -10.8f), (0.4f, -12), (-1.6f, -13.4f), (-2.8f, -13.2f), (-2.6f, -12));
        drawing.Blob(part, paints.Paper, (-0.9f, -4.2f), (0.3f, -4.4f), (0, -7), (-0.9f, -8.4f), (-1.6f, -8), (-1.5f, -6));
        // The teeth reach from -0.5 to 1.5, across the origin where they bite. The head follows
        // and hides their lower end.
        drawing.Plate(part, paints.Paper, (-0.9f, -0.5f), (0.1f, -0.5f), (0, 1.5f), (-0.8f, 1.5f));
        drawing.Blob(part, paints.Paper, (-1.7f, 0.3f), (-0.4f, 0.2f), (1, 0.4f), (2.1f, -0.8f), (2.5f, -2.6f), (1.5f, -4.1f), (-0.3f, -4.3f),
            (-1.9f, -3.1f), (-2.3f, -1));
        // The ear hangs down from the head to -8.6, and it lies over the head and the body because
        // it comes after both.
        drawing.Blob(part, paints.Paper, (1.5f, -2.1f), (2.5f, -2), (3.4f, -4), (4, -7), (3.4f, -8.6f), (2.5f, -8), (2.2f, -5));
        drawing.Blob(part, paints.Mouth, (-2.5f, -0.3f), (-2.3f, 0.6f), (-1.4f, 0.7f), (-1.5f, -0.2f));
        drawing.Oval(part, paints.Outline, 0.5f, -1.3f, 0.6f, 0.6f, hasLine: false);
        drawing.Line(part, (-0.3f, -1), (0.4f, -0.8f), (1.2f, -1.2f));
        drawing.Line(part, (-0.1f, -2), (0.5f, -2.1f), (1, -1.8f));
    }
}
