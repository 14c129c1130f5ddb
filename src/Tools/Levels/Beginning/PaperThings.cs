using System.Numerics;

namespace Segno.Tools;

/// <summary>The things of folded paper that the wrong sum meets, and those that it becomes.</summary>
internal static class PaperThings
{
    /// <summary>Returns a whale that swims to the left. The sum is on its back.</summary>
    public static FoldedSheet Whale(BeginningPaints paints)
    {
        Vector2 nose = new(-5.4f, 0.9f), brow = new(-4.7f, 3.3f), back = new(-1.2f, 4.3f), loin = new(1.8f, 2.9f), chin = new(-4.9f, -1.4f),
            belly = new(-1.5f, -2.3f), vent = new(1.8f, -0.9f), side = new(-0.6f, 0.7f), above = new(3.3f, 2.2f), below = new(4.3f, 1.1f),
            left = new(1.9f, 5.6f), notch = new(4.2f, 4.1f), right = new(6.9f, 5);
        var whale = new PaperFigure(paints.Rule).Add(20, false, nose, brow, side).Add(8, false, brow, back, side).Add(-22, false, back, loin, side)
            .Add(-40, false, loin, above, below, side).Add(-14, true, nose, side, chin).Add(30, true, chin, side, belly).Add(-20, true, belly, side, vent)
            .Add(12, true, vent, side, below).Add(-50, false, above, left, notch).Add(60, true, above, notch, below).Add(35, true, below, notch, right).Sheet;
        ExerciseSheet.Write(whale, paints.Writing, Matrix3x2.CreateScale(0.6f) * Matrix3x2.CreateTranslation(-0.8f, 2.4f));
        ExerciseSheet.Draw(whale, paints.Writing, [new(-4.1f, 1.7f)], 0.28f);
        ExerciseSheet.Draw(whale, paints.Writing, [new(-5.3f, 0.5f), new(-3.4f, 0.1f)], 0.09f);
        return whale;
    }

    /// <summary>Returns the tail of a diving whale, as large as the screen.</summary>
    public static FoldedSheet Tail(BeginningPaints paints)
    {
        var tail = new PaperFigure(paints.Rule);
        foreach (var side in Pages.Sides)
        {
            Vector2 notch = new(0, 4.4f), rise = new(2.3f, 5.9f), tip = new(5.4f, 5.3f), edge = new(3, 3), root = new(0.7f, 1.8f), middle = new(0, 2.2f), foot = new(3, -9);
            Add(24, false, notch, rise, edge);
            Add(-18, true, rise, tip, edge);
            Add(50, true, notch, edge, root, middle);
            Add(70, false, middle, root, foot, new(0, -9));

            void Add(float turn, bool isDark, params Vector2[] corners) =>
                tail.Add(side * turn, isDark == side < 0, [.. corners.Select(corner => corner with { X = side * corner.X })]);
        }

        return tail.Sheet;
    }

    /// <summary>The height at which the pencil breaks.</summary>
    public const float Break = 7;

    /// <summary>Returns the teacher's red pencil. Its tip is the origin, and its other end is above.</summary>
    public static FoldedSheet Pencil(BeginningPaints paints)
    {
        const float lead = 1, wood = 2.9f, gap = 0.01f, end = 13, half = 1.05f, inner = 0.4f;
        var pencil = new PaperFigure(paints.RedRule).Add(0, false, new(0, 0), new(-0.36f, lead), new(0.36f, lead))
            .Add(0, false, new(-0.36f, lead), new(-half, wood), new(half, wood), new(0.36f, lead));
        foreach (var (from, to) in new[] { (wood, Break - gap), (Break + gap, end) })
            foreach (var (left, right, turn, isDark) in new[] { (-half, -inner, 35, false), (-inner, inner, -35, false), (inner, half, 35, true) })
                pencil.Add(turn, isDark, new(left, from), new(left, to), new(right, to), new(right, from));
        pencil.Sheet.Stamp(paints.White, 1, new(-0.36f, lead), new(-half, wood), new(half, wood), new(0.36f, lead));
        return pencil.Sheet;
    }

    /// <summary>Returns two mountains with a valley between them.</summary>
    public static FoldedSheet Valley(PaperPaint rule)
    {
        var valley = new PaperFigure(rule);
        foreach (var side in Pages.Sides)
        {
            Vector2 top = new(10.5f, 7.4f), shoulder = new(6.4f, 0.4f), low = new(3.4f, -3.2f), middle = new(0, -4.6f), foot = new(12, -16), far = new(19, -2);
            Add(-52, false, top, shoulder, foot);
            Add(30, true, top, foot, far);
            Add(-40, true, shoulder, low, foot);
            Add(14, false, low, middle, new(0, -16), foot);
            Add(-20, false, far, foot, new(26, -16), new(26, 3));

            void Add(float turn, bool isDark, params Vector2[] corners) =>
                valley.Add(-side * turn, isDark, [.. corners.Select(corner => corner with { X = side * corner.X })]);
        }

        return valley.Sheet;
    }

    /// <summary>Returns a hill whose top is the origin.</summary>
    public static FoldedSheet Hill(PaperPaint rule)
    {
        var hill = new PaperFigure(rule);
        foreach (var side in Pages.Sides)
        {
            Vector2 top = default, low = new(8.6f, -3.6f), far = new(26, -1), foot = new(5, -20);
            Add(-22, top, low, foot, new(0, -20));
            Add(16, low, far, new(26, -20), foot);

            void Add(float turn, params Vector2[] corners) =>
                hill.Add(side * turn, turn > 0 == side < 0, [.. corners.Select(corner => corner with { X = side * corner.X })]);
        }

        return hill.Sheet;
    }

    /// <summary>Returns a ruled sheet with upright folds, whose upper edge is a zigzag line.</summary>
    /// <param name="width">The width of a fold.</param>
    public static FoldedSheet Folds(PaperPaint rule, float width)
    {
        const float far = 24, bottom = -16;
        var folds = new PaperFigure(rule);
        var half = (int)(far / width);
        for (var i = -half; i < half; i++)
        {
            var isDark = i % 2 == 0;
            folds.Add(isDark ? -24 : 24, isDark, new(i * width, Ridge(i)), new((i + 1) * width, Ridge(i + 1)), new((i + 1) * width, bottom), new(i * width, bottom));
        }

        return folds.Sheet;
    }

    /// <summary>Returns the height of the folds at a place, in widths of a fold.</summary>
    public static float Ridge(float place)
    {
        const float half = 0.9f;
        var share = MathF.Abs(place) % 2;
        return half * (2 * MathF.Abs(share - 1) - 1);
    }
}
