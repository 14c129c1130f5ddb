using System.Numerics;

namespace Segno.Tools;

/// <summary>The ruled sheet with the wrong sum, which the teacher has marked, and the forms into which it is folded.</summary>
internal static class ExerciseSheet
{
    /// <summary>Half the width and half the height of the sheet, in units of a page.</summary>
    public const float Half = 5, Top = 7.05f;

    // Half the diagonal of the pink sheet.
    private const float Corner = 7;

    /// <summary>The distance between two ruled lines.</summary>
    public const float LineStep = 0.94f;

    /// <summary>The points of the number 3.</summary>
    public static Vector2[] Three { get; } =
        [new(2.7f, 0.85f), new(3.3f, 1.25f), new(3.95f, 0.85f), new(3.3f, 0.15f), new(4.1f, -0.5f), new(3.4f, -1.2f), new(2.6f, -0.8f)];

    /// <summary>Returns the unfolded sheet.</summary>
    public static FoldedSheet Create(BeginningPaints paints) => Fill(new(2 * Half, 2 * Top), paints);

    /// <summary>Prints the ruled lines, the wrong sum and the teacher's ring on a sheet.</summary>
    public static FoldedSheet Fill(FoldedSheet sheet, BeginningPaints paints)
    {
        Rule(sheet, paints.Rule, new(-Half, -Top), new(Half, Top));
        Write(sheet, paints.Writing, Matrix3x2.CreateTranslation(0, 5.5f));
        // The red ring around the wrong number.
        Draw(sheet, paints.Mark, Outlines.Smooth(new(3.9f, 6.95f), new(2.7f, 6.8f), new(2.05f, 5.5f), new(2.7f, 4.15f), new(3.9f, 4), new(4.75f, 5.3f),
            new(4.3f, 6.7f), new(3.1f, 7)), 0.15f);
        return sheet;
    }

    /// <summary>Returns the sheet of another pupil, which the teacher has ticked.</summary>
    public static FoldedSheet CreateRight(BeginningPaints paints)
    {
        var sheet = new FoldedSheet(2 * Half, 2 * Top);
        Rule(sheet, paints.SeaRule, new(-Half, -Top), new(Half, Top));
        Draw(sheet, paints.Mark, [new(-2.6f, 0.4f), new(-0.8f, -2), new(3, 4)], 0.3f);
        return sheet;
    }

    /// <summary>Returns the square pink sheet with the second 1. It stands on a corner.</summary>
    public static FoldedSheet CreatePink(BeginningPaints paints)
    {
        var sheet = new FoldedSheet().Add([new(-Corner, 0), new(0, Corner), new(Corner, 0), new(0, -Corner)]);
        Rule(sheet, paints.PinkRule, new(-Corner), new(Corner), 2 * LineStep);
        Draw(sheet, paints.PinkWriting, [new(-0.9f, 1.6f), new(0.2f, 2.6f), new(0.05f, -0.1f)], 0.34f);
        return sheet;
    }

    /// <summary>Prints ruled lines on the unfolded paper, between two of its corners.</summary>
    public static void Rule(FoldedSheet sheet, PaperPaint paint, Vector2 low, Vector2 high, float step = LineStep)
    {
        const float width = 0.065f;
        for (var y = low.Y + step; y < high.Y - 0.1f; y += step)
            sheet.Print(paint, 0, new(low.X, y - width), new(low.X, y + width), new(high.X, y + width), new(high.X, y - width));
    }

    /// <summary>Folds the sheet into a plane. Returns the numbers of its forms, from the flat sheet to the flying plane.</summary>
    public static int[] FoldPlane(FoldedSheet sheet)
    {
        Vector2 tip = new(0, Top), left = new(-Half, Top - 2.4142f * Half), right = new(Half, left.Y);
        return
        [
            sheet.Keep(),
            sheet.Fold(new(-Half, Top - Half), tip).Keep(), sheet.Fold(tip, new(Half, Top - Half)).Keep(),
            sheet.Fold(left, tip).Keep(), sheet.Fold(tip, right).Keep(),
            sheet.Bend(new(35, 195, 45), (-Half, -3.1f, 0.5f), (-2, -0.2f, 0), (0, 0, -2), (2, 0.2f, 0), (Half, 3.1f, 0.5f)).Keep(),
        ];
    }

    /// <summary>Folds the corners of the pink sheet behind it, so that it becomes a heart. Returns the numbers of the forms.</summary>
    public static int[] FoldHeart(FoldedSheet sheet)
    {
        // The edges of the sheet after the first two folds, and the cuts of the corners that make the heart round.
        const float top = Corner / 2, bottom = -Corner / 4, peak = 0.66f * Corner, side = 0.56f * Corner;
        Vector2 tip = new(0, bottom);
        return
        [
            sheet.Keep(),
            sheet.Fold(new(-1, top), new(1, top), isBehind: true).Fold(new(1, bottom), new(-1, bottom), isBehind: true).Keep(),
            sheet.Fold(tip + new Vector2(1, 1), tip, isBehind: true).Fold(tip, tip + new Vector2(-1, 1), isBehind: true)
                .Fold(new(-1, peak), new(1, peak), isBehind: true)
                .Fold(new(side, 1), new(side, 0), isBehind: true).Fold(new(-side, 0), new(-side, 1), isBehind: true).Keep(),
        ];
    }

    /// <summary>Folds the sheet into a hat, whose brim is the bow of a boat. Returns the numbers of the forms.</summary>
    public static int[] FoldHat(FoldedSheet sheet)
    {
        // The height of the first crease, and the lower edge of the hat.
        const float crease = -1, edge = crease - Half;
        return
        [
            sheet.Keep(),
            sheet.Fold(new(-Half, crease), new(Half, crease)).Keep(),
            sheet.Fold(new(-Half, edge), new(0, crease)).Keep(), sheet.Fold(new(0, crease), new(Half, edge)).Keep(),
            sheet.Fold(new(Half, edge), new(-Half, edge), isBehind: true, static (layer, _) => layer == 0)
                .Fold(new(Half, edge), new(-Half, edge), only: static (layer, _) => layer == 1).Divide(1.7f).Keep(),
        ];
    }

    /// <summary>Writes 1 + 1 = 3.</summary>
    public static void Write(FoldedSheet sheet, PaperPaint ink, Matrix3x2 place)
    {
        foreach (var stroke in new Vector2[][]
        {
            [new(-4.3f, 0.4f), new(-3.6f, 1.2f), new(-3.75f, -1.2f)], [new(-2.9f, -0.1f), new(-1.5f, 0)], [new(-2.2f, 0.6f), new(-2.25f, -0.7f)],
            [new(-0.9f, 0.4f), new(-0.2f, 1.15f), new(-0.3f, -1.25f)], [new(0.6f, 0.3f), new(1.7f, 0.4f)], [new(0.65f, -0.4f), new(1.75f, -0.35f)],
            Outlines.Smooth(Three),
        }) Draw(sheet, ink, [.. stroke.Select(point => Vector2.Transform(point, place))], 0.2f * MathF.Sqrt(MathF.Abs(place.GetDeterminant())));
    }

    /// <summary>Draws a line with round ends and corners on the sheet as it is folded now.</summary>
    /// <param name="half">Half the width of the line.</param>
    public static void Draw(FoldedSheet sheet, PaperPaint paint, Vector2[] line, float half)
    {
        // Thin lines need fewer corners at their round ends.
        var corners = half < 0.25f && line.Length > 1 ? 8 : 20;
        for (var i = 0; i < line.Length; i++)
        {
            if (!IsSmooth(i))
                sheet.Stamp(paint, [.. Enumerable.Range(0, corners).Select(corner => MathF.SinCos(MathF.Tau * corner / corners))
                    .Select(corner => line[i] + half * new Vector2(corner.Cos, corner.Sin))]);
            if (i == 0) continue;
            var (start, end) = (Aside(i - 1, i), Aside(i, i));
            sheet.Stamp(paint, line[i - 1] - start, line[i - 1] + start, line[i] + end, line[i] - end);
        }

        // Returns the direction from the point before `i` to this point.
        Vector2 Way(int i) => Vector2.Normalize(line[i] - line[i - 1]);

        bool IsSmooth(int i) => i > 0 && i < line.Length - 1 && Vector2.Dot(Way(i), Way(i + 1)) > 0.8f;

        // Returns the way from a point to the edge of the line, for the part of the line that ends at the point `part`.
        Vector2 Aside(int i, int part)
        {
            var way = IsSmooth(i) ? Vector2.Normalize(Way(i) + Way(i + 1)) : Way(part);
            return half * new Vector2(-way.Y, way.X);
        }
    }
}
