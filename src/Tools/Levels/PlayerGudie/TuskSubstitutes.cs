/*
 * Draws the things that take the place of a tusk, and what comes of them, as crayon shapes. Each
 * method adds its shapes to the given drawing and keeps no state, so a caller can combine them,
 * such as a cucumber with its flowers or a rocket with its fire. Such pairs fit only because their
 * points use the same origin. Within a method, later shapes cover earlier ones. A joint does not
 * shift the points: they stay in the coordinates of the drawing even where the joint lies
 * elsewhere.
 */
namespace Segno.Tools;

/// <summary>
/// Things that the walrus tries in place of its missing tusk, and their consequences. Unless a method says otherwise, a thing begins at the origin, where the
/// tusk would.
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

    /// <summary>Adds cucumbers that hang from a vine on the left side of a wide window.</summary>
    public static void AddCucumberVine(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        drawing.Arm(part, paints.Green, (-19, 6.4f, 0.7f), (-14.6f, 8, 0.7f), (-11, 7, 0.7f), (-8.2f, 8.4f, 0.6f), (-6.6f, 7.6f, 0.2f));
        // Each entry holds the upper end of a cucumber and its length. The first hangs from 7.2
        // down to 7.2 - 9 = -1.8.
        foreach (var (x, y, length) in new[] { (-15.4f, 7.2f, 9f), (-10.4f, 6.6f, 7) })
        {
            drawing.Blob(part, paints.Green, (x, y), (x + 1.2f, y - 1), (x + 1.6f, y - length / 2), (x + 1, y - length + 0.6f), (x, y - length),
                (x - 1, y - length + 0.8f), (x - 1.2f, y - length / 2), (x - 1, y - 1));
            // `i % 2` moves every other mark one unit to the right. For a length of 9, the four
            // marks begin 1.8, 3.6, 5.4 and 7.2 below the upper end.
            for (var i = 1; i < 5; i++) drawing.Line(part, (x - 0.5f + i % 2, y - i * length / 5), (x - 0.5f + i % 2, y - i * length / 5 - 0.5f));
            // The third number of each point is the width of the stroke. It swells from 0.2 to 2
            // and shrinks to 0.1, which gives the shape of a leaf.
            drawing.Arm(part, paints.Green, (x, y + 0.2f, 0.2f), (x + 1.2f, y + 0.4f, 2), (x + 2.6f, y - 0.6f, 1.7f), (x + 3.9f, y - 2.4f, 0.1f));
        }
    }

    /// <summary>Adds what grows out of a cucumber: a vine with leaves and large flowers.</summary>
    public static void AddFlowers(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        // The vine begins at the lower end of the cucumber from `AddCucumber`, so both must move
        // together.
        drawing.Arm(part, paints.Green, (0.3f, -7, 0.7f), (-2.6f, -7.6f, 0.7f), (-4.2f, -4.6f, 0.7f), (-5.2f, -0.6f, 0.7f), (-4.4f, 3.4f, 0.6f));
        drawing.Blob(part, paints.Green, (-3.6f, -5.6f), (-5.2f, -7.4f), (-7.4f, -7), (-6, -5.2f));
        drawing.AddFlower(paints, -3.9f, 4.4f, 1.4f);
        drawing.AddFlower(paints, -3.4f, -8, 1.1f);
    }

    private static void AddFlower(this CrayonDrawing drawing, PlayerGudiePaints paints, float x, float y, float size)
    {
        const int petals = 6;
        // The joint lies in the middle of the flower, so the flower turns around itself and not
        // around the origin.
        var part = drawing.Joint(x, y);
        part.Part.Sways(0, 0.7f, -1, new(0, 0, 14));
        for (var i = 0; i < petals; i++)
        {
            var (up, right) = MathF.SinCos(MathF.Tau * i / petals);
            // Each petal is turned by the angle at which it stands, so its long side points
            // outwards. For a size of 1.4, petal 1 stands at 60 degrees, 1.89 from the middle.
            drawing.Oval(part, paints.Paper, x + 1.35f * size * right, y + 1.35f * size * up, 2.2f * size, 1.5f * size, 360f * i / petals);
        }

        // The yellow disc comes last, because it has to cover the inner ends of the petals.
        drawing.Oval(part, paints.Yellow, x, y, 1.6f * size, 1.6f * size);
    }

    /// <summary>Adds a carrot whose tip points downwards.</summary>
    public static void AddCarrot(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        drawing.Blob(part, paints.Carrot,
            (0, 0.4f), (1.2f, -0.4f), (1.2f, -2.6f), (0.8f, -5.4f), (0.1f, -8.2f), (-0.6f, -5.4f), (-1.1f, -2.6f), (-1.1f, -0.4f));
        foreach (var (x, y) in new[] { (-0.9f, -2.4f), (0.1f, -3.4f), (-0.6f, -4.6f), (0, -5.8f) }) drawing.Line(part, (x, y), (x + 0.8f, y - 0.1f));
    }

    /// <summary>
    /// The edges step inwards at different heights, on the right near -3 and on the left near -5,
    /// which makes the ice look broken rather than smooth.
    /// </summary>
    public static void AddIcicle(this CrayonDrawing drawing, PlayerGudiePaints paints) => drawing.Plate(drawing.Joint(0, 0), paints.Ice,
        (-1, 0.2f), (1, 0.2f), (0.8f, -3), (0.5f, -3.4f), (0.5f, -5.6f), (0, -8.4f), (-0.4f, -5.2f), (-0.7f, -4.8f));

    /// <summary>Adds ice that covers the lower part of a page.</summary>
    public static void AddIceFloe(this CrayonDrawing drawing, PlayerGudiePaints paints) => drawing.Plate(drawing.Joint(0, 0), paints.Ice,
        (-20, -1), (-14, -0.4f), (-9, -2.6f), (-3, -3), (4, -2.4f), (9, -3.2f), (13, -0.8f), (20, -1.4f), (20, -12), (-20, -12));

    /// <summary>Adds a block of ice that fills an upright page.</summary>
    public static void AddIceBlock(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        // The top, the side and the front share corners, such as (4.3, 7.9), so a corner has to
        // change in each plate that uses it, or a gap opens. The block lies around the origin
        // instead of below it.
        drawing.Plate(part, paints.Paper, (-5, 7.9f), (-4, 9.2f), (5.3f, 9.2f), (4.3f, 7.9f));
        drawing.Plate(part, paints.Blue, (4.3f, 7.9f), (5.3f, 9.2f), (5.3f, -7.4f), (4.3f, -8.8f));
        drawing.Plate(part, paints.Ice, (-5, 7.9f), (4.3f, 7.9f), (4.3f, -8.8f), (-5, -8.8f));
    }

    public static void AddFirecracker(this CrayonDrawing drawing, PlayerGudiePaints paints, bool isLit = true)
    {
        var part = drawing.Joint(0, 0);
        drawing.Plate(part, paints.Blue, (-1.1f, 0.3f), (1.1f, 0.3f), (1.1f, -6), (-1.1f, -6));
        foreach (var y in new[] { -2.6f, -4.6f }) drawing.Plate(part, paints.Yellow, (-1.1f, y), (1.1f, y), (1.1f, y - 0.8f), (-1.1f, y - 0.8f));
        drawing.Line(part, (0, -6), (0.1f, -7), (0.9f, -7.4f), (0.7f, -8.4f));
        // An unlit firecracker keeps its fuse, but gets no spark.
        if (!isLit) return;
        const int corners = 16;
        var spark = drawing.Joint(0.7f, -8.6f);
        spark.Part.Sways(0, 0.35f, -1, new(0, 0, 20));
        // Long and short corners take turns, so 16 corners make a star with 8 points. Corner 0
        // lies at 0.7 + 1.5 = 2.2, and the next one is only 0.7 from the middle. The count must
        // stay even, or two long corners would meet. The middle is the same as that of the joint,
        // at the end of the fuse.
        drawing.Plate(spark, paints.Yellow, [.. Enumerable.Range(0, corners).Select(static i =>
        {
            var (up, right) = MathF.SinCos(MathF.Tau * i / corners);
            var reach = i % 2 == 0 ? 1.5f : 0.7f;
            return (0.7f + reach * right, -8.6f + reach * up);
        })]);
    }

    /// <summary>Adds what an explosion has left of a firecracker: a short tube whose end is torn into strips.</summary>
    public static void AddBurstFirecracker(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        // The three strips begin at -3, and the tube, which is added after them, reaches down to
        // -3.4 and hides their roots. Each strip narrows to 0.1 at its end.
        drawing.Arm(part, paints.Blue, (-0.4f, -3, 1.2f), (-0.7f, -4.6f, 1.3f), (-1.5f, -5.6f, 0.9f), (-2.5f, -5.6f, 0.1f));
        drawing.Arm(part, paints.Blue, (0.2f, -3, 1.2f), (0.5f, -5, 1.3f), (1.4f, -6.3f, 0.9f), (2.5f, -6.4f, 0.1f));
        drawing.Arm(part, paints.Blue, (0.6f, -3, 1.1f), (1.5f, -4.1f, 1.3f), (2.7f, -4.2f, 1), (3.4f, -3.2f, 0.1f));
        drawing.Plate(part, paints.Blue, (-1.1f, 0.3f), (1.1f, 0.3f), (1.1f, -3.4f), (-1.1f, -3.4f));
        drawing.Plate(part, paints.Yellow, (-1.1f, -2.1f), (1.1f, -2.1f), (1.1f, -2.9f), (-1.1f, -2.9f));
    }

    /// <summary>Adds a rocket that points to the left. Its fire begins at the origin.</summary>
    public static void AddRocket(this CrayonDrawing drawing, PlayerGudiePaints paints)
    {
        var part = drawing.Joint(0, 0);
        // The fins come before the hull, which covers their inner edges.
        foreach (var side in Pages.Sides) drawing.Plate(part, paints.Mouth, (-2.6f, 1.1f * side), (0.3f, 2.7f * side), (0.5f, 0.9f * side));
        drawing.Blob(part, paints.Green, (0.4f, 1.1f), (0.4f, -1.1f), (-2.8f, -1.5f), (-5.6f, -1.3f), (-8.8f, 0), (-5.6f, 1.3f), (-2.8f, 1.5f));
        drawing.Plate(part, paints.Mouth, (-6, 1.2f), (-6, -1.2f), (-9, 0));
        drawing.Oval(part, paints.Paper, -3.4f, 0, 1.5f, 1.5f);
    }

    /// <summary>Adds the fire of a rocket. It burns to the right.</summary>
    public static void AddFire(this CrayonDrawing drawing, PlayerGudiePaints paints, float length)
    {
        var part = drawing.Joint(0, 0);
        // The flame starts at 0.4, where the hull from `AddRocket` ends, and has three tips. For a
        // length of 10, they lie at (9, 1.6), (10, 0) and (9, -1.6), with notches at x = 8.5. A
        // length below about 0.5 would put the notches behind the start and fold the shape.
        drawing.Plate(part, paints.Yellow, (0.4f, 0.9f), (0.9f * length, 0.9f + 0.07f * length), (0.85f * length, 0.04f * length),
            (length, 0), (0.85f * length, -0.04f * length), (0.9f * length, -0.9f - 0.07f * length), (0.4f, -0.9f));
    }
}
