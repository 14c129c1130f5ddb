using Segno.Engine;

namespace Segno.Tools;

/// <summary>Things around the walrus. Unless a method says otherwise, their middle is at the origin.</summary>
internal static class Props
{
    /// <summary>Adds a round mirror with a handle below.</summary>
    public static void AddMirror(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        drawing.Arm(part, paints.Green, (0, -4, 1.6f), (0.1f, -7, 1.5f), (0, -10.4f, 1.9f));
        drawing.Oval(part, paints.Green, 0, 0, 10.2f, 11);
        drawing.Oval(part, paints.Ice, 0, 0, 8.6f, 9.4f);
    }

    /// <summary>Adds a large toothbrush that is longer than the page is high.</summary>
    public static void AddToothbrush(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        for (var i = 0; i < 4; i++) drawing.Plate(part, paints.Paper, (0, 9 - 1.2f * i), (-3, 9.2f - 1.2f * i), (-3, 8.1f - 1.2f * i), (0, 7.9f - 1.2f * i));
        drawing.Arm(part, paints.Blue, (0.3f, 10, 1.2f), (0.3f, 9, 1.7f), (0.3f, 4.6f, 1.6f), (0, 2, 1.1f), (0.3f, -4, 2), (0.3f, -12, 2));
    }

    /// <summary>Adds a large pencil. Its tip is at the origin, and it points downwards.</summary>
    public static void AddPencil(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        drawing.Plate(part, paints.Yellow, (-1, 2.9f), (1, 2.9f), (1, 14), (-1, 14));
        drawing.Plate(part, paints.Paper, (0, 0), (1, 2.9f), (0.35f, 2.5f), (-0.3f, 3), (-1, 2.9f));
        drawing.Plate(part, paints.Outline, (0, 0), (0.32f, 0.95f), (-0.32f, 0.95f));
        drawing.Line(part, (-0.3f, 3.4f), (-0.3f, 13));
    }

    /// <summary>Adds a cloud of smoke that hides a head.</summary>
    public static void AddSmoke(this CrayonDrawing drawing, PlayerGudiePaints paints, Material paint)
    {
        var part = drawing.Joint(0, 0);
        part.Part.Sways(0, 0.7f, -1, new(0, 0, 4));
        foreach (var (x, y, size) in new[] { (-2.8f, 1.6f, 4f), (2.4f, 2.2f, 4.2f), (-0.4f, 3, 4), (3, -0.8f, 3.8f), (-3, -1, 3.6f), (0.4f, -1.4f, 4.4f) })
            drawing.Oval(part, paint, x, y, size, 0.94f * size);
        drawing.Oval(part, paint, 0, 0.6f, 5.6f, 5, hasLine: false);
        if (paint == paints.Paper) drawing.Line(part, (-1.6f, 0.4f), (-0.6f, 1.8f), (0.8f, 1.4f), (0.9f, 0.2f), (-0.1f, 0), (-0.2f, 0.7f));
    }

    /// <summary>Adds two round eyes that are wide open.</summary>
    public static void AddRoundEyes(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        foreach (var side in Pages.Sides)
        {
            drawing.Oval(part, paints.Paper, 1.7f * side, 0, 2.2f, 2.4f);
            drawing.Oval(part, paints.Outline, 1.6f * side, 0, 0.8f, 0.9f, hasLine: false);
        }
    }

    /// <summary>Adds the jagged light of an explosion.</summary>
    public static void AddBurst(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        const int corners = 26;
        drawing.Plate(drawing.Joint(0, 0), paints.Carrot, [.. Enumerable.Range(0, corners).Select(static i =>
        {
            var (up, right) = MathF.SinCos(MathF.Tau * (i + 0.3f) / corners);
            var reach = i % 2 == 0 ? 10.4f + i % 3 : 6.6f;
            return (reach * right, 0.8f * reach * up);
        })]);
    }

    /// <summary>Adds what a sneeze of a walrus blows to the left. The middle of its head is at the origin.</summary>
    public static void AddSpray(this CrayonDrawing drawing)
    {
        var part = drawing.Joint(0, 0);
        for (var i = 0; i < 5; i++)
        {
            var (up, left) = MathF.SinCos((170 + 12 * i) * Maths.Radians);
            drawing.Line(part, (-3 + 5.6f * left, -2 + 5.6f * up), (-3 + (8 + i % 2) * left, -2 + (8 + i % 2) * up));
        }
    }

    /// <summary>Adds snow and icicles to a walrus that is seen from the side. The middle of its head is at the origin.</summary>
    public static void AddFrost(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        drawing.Blob(part, paints.Paper, (-2.8f, 4.5f), (0, 6.4f), (4, 6.2f), (9, 6.4f), (15, 5), (20.6f, 1.4f), (19.4f, 0.8f), (17.4f, 1.2f),
            (16, 2.8f), (13.6f, 2.2f), (12, 3.8f), (9.4f, 2.8f), (7.6f, 4.2f), (5.2f, 3.2f), (3.6f, 4.2f), (1.4f, 3.6f), (0, 4.6f), (-1.6f, 4));
        foreach (var (x, y, length) in new[] { (1.6f, -6.2f, 2.4f), (3.4f, -7.4f, 1.8f), (14.6f, -8.3f, 1.4f) })
            drawing.Plate(part, paints.Ice, (x - 0.5f, y), (x + 0.6f, y - 0.3f), (x, y - length));
    }

    /// <summary>Adds ground that covers the lower part of a page. Cracks run through it from the origin.</summary>
    public static void AddCrackedGround(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        drawing.Plate(part, paints.Snout, (-20, 0.6f), (-12, 0), (-6, 0.8f), (-4.4f, 1.8f), (-3, 0.2f), (3, 0.2f), (4.6f, 1.9f), (6.4f, 0.6f),
            (13, 0.2f), (20, 0.8f), (20, -13), (-20, -13));
        drawing.Line(part, (-3.4f, -0.4f), (-4.4f, -1.6f));
        drawing.Line(part, (-4.4f, -1.6f), (-3.7f, -2.2f));
        drawing.Line(part, (-3.7f, -2.2f), (-4.8f, -3.8f));
        drawing.Line(part, (3.6f, -0.4f), (4.2f, -1.5f));
        drawing.Line(part, (4.2f, -1.5f), (3.6f, -2.1f));
        drawing.Line(part, (3.6f, -2.1f), (4.6f, -3.4f));
    }
}
