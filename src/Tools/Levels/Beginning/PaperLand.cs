using System.Numerics;

namespace Segno.Tools;

/// <summary>Land and sea of folded paper. They go on beyond the sides of a wide screen.</summary>
internal static class PaperLand
{
    private const float Far = 26, Bottom = -15;

    // The distance between two ruled lines. The land is calmer than the figures.
    private const float LineStep = 2 * ExerciseSheet.LineStep;

    /// <summary>Returns two mountains with a valley between them.</summary>
    public static FoldedSheet Valley(PaperPaint rule)
    {
        // The valley can be narrower on the page.
        const float far = 32;
        Vector2 top = new(10.5f, 7.4f), shoulder = new(6.4f, 0.4f), low = new(3.4f, -3.2f), middle = new(0, -4.6f), foot = new(12, Bottom), slope = new(19, -2);
        return new PaperFigure(rule, step: LineStep).AddPair(52, false, top, shoulder, foot).AddPair(-30, true, top, foot, slope)
            .AddPair(40, true, shoulder, low, foot).AddPair(-14, false, low, middle, new(0, Bottom), foot)
            .AddPair(20, false, slope, foot, new(far, Bottom), new(far, 3)).Sheet;
    }

    /// <summary>Returns a hill whose top is the origin.</summary>
    public static FoldedSheet Hill(PaperPaint rule)
    {
        Vector2 low = new(8.6f, -3.6f), foot = new(5, Bottom);
        return new PaperFigure(rule, step: LineStep).AddPair(-22, false, default, low, foot, new(0, Bottom))
            .AddPair(16, true, low, new(Far, -1), new(Far, Bottom), foot).Sheet;
    }

    /// <summary>Returns a sheet with upright folds, whose upper edge is a zigzag line.</summary>
    /// <param name="width">The width of a fold.</param>
    public static FoldedSheet Folds(PaperPaint rule, float width)
    {
        const int turn = 24;
        var folds = new PaperFigure(rule, step: LineStep);
        var half = (int)(Far / width);
        for (var i = -half; i < half; i++)
        {
            var (isDark, left, right) = (i % 2 == 0, i * width, (i + 1) * width);
            folds.Add(isDark ? -turn : turn, isDark, new(left, Ridge(i)), new(right, Ridge(i + 1)), new(right, Bottom), new(left, Bottom));
        }

        return folds.Sheet;
    }

    /// <summary>Returns the height of the zigzag line. `place` is the distance from the middle, counted in folds.</summary>
    public static float Ridge(float place)
    {
        const float half = 0.9f;
        return half * (2 * MathF.Abs(MathF.Abs(place) % 2 - 1) - 1);
    }
}
