using System.Numerics;

namespace Segno.Tools;

/// <summary>The whale that the wrong sum becomes, and the teacher's things.</summary>
internal static class PaperThings
{
    /// <summary>The height at which the pencil breaks.</summary>
    public const float Break = 7;

    /// <summary>Returns a whale that swims to the left. The sum is on its back.</summary>
    public static FoldedSheet Whale(BeginningPaints paints)
    {
        Vector2 nose = new(-5.4f, 0.9f), brow = new(-4.7f, 3.3f), back = new(-1.2f, 4.3f), loin = new(1.8f, 2.9f), chin = new(-4.9f, -1.4f),
            belly = new(-1.5f, -2.3f), vent = new(1.8f, -0.9f), side = new(-0.6f, 0.7f), above = new(3.3f, 2.2f), below = new(4.3f, 1.1f),
            left = new(1.9f, 5.6f), notch = new(4.2f, 4.1f), right = new(6.9f, 5);
        var whale = new PaperFigure(paints.Rule).Add(20, false, nose, brow, side).Add(8, false, brow, back, side).Add(-22, false, back, loin, side)
            .Add(-40, false, loin, above, below, side).Add(-14, true, nose, side, chin).Add(30, true, chin, side, belly).Add(-20, true, belly, side, vent)
            .Add(12, true, vent, side, below).Add(-50, false, above, left, notch).Add(60, true, above, notch, below).Add(35, true, below, notch, right).Sheet;
        ExerciseSheet.Write(whale, paints.Writing, Matrix3x2.CreateScale(0.56f) * Matrix3x2.CreateTranslation(-0.2f, 2.3f));
        // The eye and the mouth.
        ExerciseSheet.Draw(whale, paints.Writing, [new(-4.1f, 1.8f)], 0.3f);
        ExerciseSheet.Draw(whale, paints.Writing, [new(-5.3f, 0.5f), new(-3.4f, 0.1f)], 0.09f);
        return whale;
    }

    /// <summary>Returns the tail of a diving whale, as large as the screen.</summary>
    public static FoldedSheet Tail(BeginningPaints paints)
    {
        Vector2 notch = new(0, 4.4f), rise = new(2.3f, 5.9f), edge = new(3, 3), root = new(0.7f, 1.8f), middle = new(0, 2.2f);
        return new PaperFigure(paints.Rule).AddPair(24, false, notch, rise, edge).AddPair(-18, true, rise, new(5.4f, 5.3f), edge)
            .AddPair(50, true, notch, edge, root, middle).AddPair(70, false, middle, root, new(3, -9), new(0, -9)).Sheet;
    }

    /// <summary>Returns the teacher's red pencil. Its tip is the origin, and its other end is above.</summary>
    public static FoldedSheet Pencil(BeginningPaints paints)
    {
        const float lead = 1, wood = 2.9f, gap = 0.01f, end = 13, half = 1.05f, inner = 0.4f;
        Vector2[] cone = [new(-0.36f, lead), new(-half, wood), new(half, wood), new(0.36f, lead)];
        var pencil = new PaperFigure(paints.RedRule).Add(0, false, default, cone[0], cone[3]).Add(0, false, cone);
        foreach (var (from, to) in new[] { (wood, Break - gap), (Break + gap, end) })
            foreach (var (left, right, turn, isDark) in new[] { (-half, -inner, 35, false), (-inner, inner, -35, false), (inner, half, 35, true) })
                pencil.Add(turn, isDark, new(left, from), new(left, to), new(right, to), new(right, from));
        pencil.Sheet.Stamp(paints.White, cone);
        return pencil.Sheet;
    }

    /// <summary>Returns a plus sign, whose arms are folded to the sides.</summary>
    public static FoldedSheet Plus(BeginningPaints paints)
    {
        const float half = 0.42f, arm = 1.5f;
        return new PaperFigure(paints.Rule).Add(0, false, new(-half, -arm), new(-half, arm), new(half, arm), new(half, -arm))
            .Add(60, false, new(half, -half), new(half, half), new(arm, half), new(arm, -half))
            .Add(-60, false, new(-half, -half), new(-half, half), new(-arm, half), new(-arm, -half)).Sheet;
    }

    /// <summary>Returns the tick that the teacher sets beside a right sum.</summary>
    public static FoldedSheet Tick(BeginningPaints paints)
    {
        Vector2 bottom = new(-0.9f, -2.9f), bend = new(-0.7f, -0.7f);
        return new PaperFigure(paints.RedRule).Add(40, true, new(-4, 1.2f), new(-2.9f, 2.2f), bend, bottom)
            .Add(-20, false, bottom, bend, new(3.2f, 5.4f), new(4.4f, 4.6f)).Sheet;
    }
}
