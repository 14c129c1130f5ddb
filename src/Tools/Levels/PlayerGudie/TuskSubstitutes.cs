using System.Numerics;

namespace Segno.Tools;

/// <summary>
/// What the walrus tries in place of its missing tusk, and what comes of it. Unless a method says otherwise, a thing begins at the origin,
/// where the tusk would.
/// </summary>
internal static class TuskSubstitutes
{
    public static void AddCucumber(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        drawing.Blob(part, paints.Green, (0, 0.3f), (1.1f, -0.4f), (1.8f, -2), (1.9f, -4.4f), (1.4f, -6.8f), (0.2f, -7.9f), (-0.9f, -7), (-0.9f, -4.6f),
            (-0.8f, -2), (-0.9f, -0.4f));
        foreach (var (x, y) in new[] { (0f, -1.4f), (1, -2.4f), (0.1f, -3.6f), (1.1f, -4.6f), (0, -5.6f), (0.7f, -6.4f) })
            drawing.Line(part, (x, y), (x + 0.1f, y - 0.5f));
    }

    public static void AddBanana(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        drawing.Blob(part, paints.Yellow, (-0.5f, 0.4f), (0.3f, 0.4f), (0.7f, -0.8f), (2, -2.6f), (2.4f, -4.8f), (1.4f, -6.9f), (-0.5f, -8.1f), (-0.8f, -7.6f),
            (0.2f, -6.2f), (0.5f, -4.4f), (0, -2.4f), (-0.4f, -0.8f));
        drawing.Line(part, (0.3f, -1.2f), (1.2f, -3), (1.5f, -4.8f), (0.7f, -6.6f));
    }

    /// <summary>Adds a water tap that points to the left. The water leaves it at <see cref="Spout"/>. Its handle turns at the time `opens`.</summary>
    public static void AddTap(this CrayonDrawing drawing, PlayerGudiePaints paints, double opens)
    {
        var part = drawing.Joint(0, 0);
        drawing.Arm(part, paints.Green, (0.8f, 0, 1.7f), (-2, 0, 1.7f), (-4, 0, 1.7f), (-5.3f, -0.6f, 1.6f), (-5.7f, -2.2f, 1.6f));
        drawing.Plate(part, paints.Green, (-6.9f, -2), (-4.5f, -2), (-4.5f, -2.9f), (-6.9f, -2.9f));
        drawing.Plate(part, paints.Green, (-4, 0.7f), (-3, 0.7f), (-3, 2.4f), (-4, 2.4f));
        var handle = drawing.Joint(-3.5f, 2.8f, part);
        drawing.Arm(handle, paints.Mouth, (-5.6f, 2.8f, 1.5f), (-4.4f, 2.8f, 0.9f), (-2.6f, 2.8f, 0.9f), (-1.4f, 2.8f, 1.5f));
        handle.Part.Swells(opens - 0.2, 0.15f, 6, new(-1, 1, 1));
    }

    public static Vector2 Spout => new(-5.7f, -2.9f);

    /// <summary>Adds a rubber duck that swims to the right. Water covers what lies below the origin.</summary>
    public static void AddDuck(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        drawing.Blob(part, paints.Skin, (2, 2.9f), (3.8f, 2.4f), (2, 1.9f));
        drawing.Blob(part, paints.Yellow, (-3.2f, 1.9f), (-1.8f, 0.9f), (0, 1.1f), (1.6f, 1), (2.4f, -0.2f), (1.4f, -1.5f), (-1.2f, -1.6f), (-2.8f, -0.5f));
        drawing.Oval(part, paints.Yellow, 0.9f, 2.4f, 2.6f, 2.5f);
        drawing.Oval(part, paints.Outline, 1.4f, 2.8f, 0.4f, 0.5f, hasLine: false);
        drawing.Line(part, (-1.6f, 0.2f), (-0.6f, -0.4f), (0.5f, 0.1f));
    }

    /// <summary>Adds a bubble of gum that hangs from its neck.</summary>
    public static void AddBubble(this CrayonDrawing drawing, PlayerGudiePaints paints, float width, float height)
    {
        var part = drawing.Joint(0, 0);
        var (x, y) = (width / 2, -height);
        drawing.Blob(part, paints.Gum, (-0.5f, 0.3f), (0.5f, 0.3f), (0.6f, -0.6f), (0.62f * x, 0.12f * y), (x, 0.42f * y), (0.74f * x, 0.82f * y), (0, y),
            (-0.74f * x, 0.82f * y), (-x, 0.42f * y), (-0.62f * x, 0.12f * y), (-0.6f, -0.6f));
    }

    /// <summary>Adds burst gum that sticks to the face. It drips from the gap. The middle of the head is at the origin.</summary>
    public static void AddStickyGum(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        // Strings of gum lead to the edges of wide windows.
        foreach (var side in Pages.Sides)
            drawing.Arm(part, paints.Gum, (4 * side, -0.9f, 2), (8 * side, -2.8f, 0.9f), (13 * side, -2.6f, 0.8f), (18 * side, -0.2f, 1.2f),
                (23 * side, 4, 2.4f));
        drawing.Blob(part, paints.Gum, (-5.3f, -0.4f), (-3.6f, 0.6f), (-1.6f, 0), (0.2f, 0.9f), (2, 0.1f), (3.8f, 0.8f), (5.6f, -0.6f), (5, -2.4f), (5, -5.2f),
            (4.2f, -5.6f), (3.6f, -3.9f), (2.8f, -4.6f), (2.5f, -8.6f), (1.7f, -8.8f), (1.1f, -4.6f), (0, -4.1f), (-0.9f, -5.6f), (-1.6f, -4.1f), (-3.4f, -3.8f),
            (-4, -6.2f), (-4.8f, -6), (-5, -2.6f));
    }

    /// <summary>Adds a trumpet that points to the right.</summary>
    public static void AddTrumpet(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        foreach (var x in new[] { 2.8f, 4.2f }) drawing.Plate(part, paints.Mouth, (x - 0.45f, 0.2f), (x + 0.45f, 0.2f), (x + 0.45f, 1.6f), (x - 0.45f, 1.6f));
        drawing.Blob(part, paints.Yellow, (1, -0.2f), (1.2f, -1.9f), (2.9f, -2.2f), (4.6f, -1.9f), (4.8f, -0.2f));
        drawing.Plate(part, paints.Yellow, (-0.4f, 0.45f), (4.6f, 0.5f), (5.9f, 0.9f), (7, 1.9f), (7.5f, 2.8f), (7.9f, 2.7f), (7.9f, -2.7f), (7.5f, -2.8f),
            (7, -1.9f), (5.9f, -0.9f), (4.6f, -0.5f), (-0.4f, -0.45f));
    }

    /// <summary>Adds a rocket that points to the left. Its fire begins at the origin.</summary>
    public static void AddRocket(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        foreach (var side in Pages.Sides) drawing.Plate(part, paints.Mouth, (-2.6f, 1.1f * side), (0.3f, 2.7f * side), (0.5f, 0.9f * side));
        drawing.Blob(part, paints.Green, (0.4f, 1.1f), (0.4f, -1.1f), (-2.8f, -1.5f), (-5.6f, -1.3f), (-8.8f, 0), (-5.6f, 1.3f), (-2.8f, 1.5f));
        drawing.Plate(part, paints.Mouth, (-6, 1.2f), (-6, -1.2f), (-9, 0));
        drawing.Oval(part, paints.Paper, -3.4f, 0, 1.5f, 1.5f);
    }

    /// <summary>Adds the fire of a rocket. It burns to the right.</summary>
    public static void AddFire(this CrayonDrawing drawing, PlayerGudiePaints paints, float length)
    {
        var part = drawing.Joint(0, 0);
        drawing.Plate(part, paints.Yellow, (0.4f, 0.9f), (0.9f * length, 0.9f + 0.07f * length), (0.85f * length, 0.04f * length),
            (length, 0), (0.85f * length, -0.04f * length), (0.9f * length, -0.9f - 0.07f * length), (0.4f, -0.9f));
    }
}
