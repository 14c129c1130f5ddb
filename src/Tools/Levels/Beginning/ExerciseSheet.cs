using System.Numerics;

namespace Segno.Tools;

/// <summary>The ruled sheet with the wrong sum, which the teacher has marked, and the forms into which it is folded.</summary>
internal static class ExerciseSheet
{
    // Half the width and half the height of the sheet, in units of a page.
    private const float Half = 5, Top = 7.05f;

    /// <summary>Returns the unfolded sheet.</summary>
    public static FoldedSheet Create(BeginningPaints paints)
    {
        var sheet = CreateRuled(paints.Rule);
        Write(sheet, paints.Writing, Matrix3x2.CreateTranslation(0, 5.5f));
        // The red ring around the wrong number.
        Draw(sheet, paints.Mark, Outlines.Smooth(new(3.9f, 6.95f), new(2.7f, 6.8f), new(2.05f, 5.5f), new(2.7f, 4.15f), new(3.9f, 4), new(4.75f, 5.3f),
            new(4.3f, 6.7f), new(3.1f, 7)), 0.09f);
        return sheet;
    }

    /// <summary>Returns the sheet of another pupil, with the right sum.</summary>
    public static FoldedSheet CreateOther(PaperPaint ink)
    {
        var sheet = CreateRuled(ink);
        Write(sheet, ink, Matrix3x2.CreateTranslation(0, 5.5f), isRight: true);
        return sheet;
    }

    /// <summary>Returns the sheet for the whale. The sum and the eye are on its back.</summary>
    public static FoldedSheet CreateWhale(BeginningPaints paints)
    {
        var sheet = CreateRuled(paints.Rule);
        Write(sheet, paints.BackWriting, new(0, -0.52f, -0.52f, 0, -1.9f, 0.5f));
        Draw(sheet, paints.BackWriting, [new(-1.7f, 4)], 0.22f);
        Draw(sheet, paints.BackWriting, Outlines.Smooth(new(-0.6f, 4.6f), new(-0.55f, 3.9f), new(-0.8f, 3.1f)), 0.06f);
        return sheet;
    }

    /// <summary>Prints ruled lines on the paper, from `-half` to `half` and from `-top` to `top`.</summary>
    public static void Rule(FoldedSheet sheet, PaperPaint paint, float half, float top)
    {
        const float apart = 0.94f, width = 0.05f;
        for (var y = -top + apart; y < top - 0.1f; y += apart)
            sheet.Print(paint, 0, new(-half, y - width), new(-half, y + width), new(half, y + width), new(half, y - width));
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
            sheet.Bend(new(20, 60, -60), (-Half, -3.8f, 0.7f), (-1.3f, -0.15f, 0), (0, 0, -1.3f), (1.3f, 0.15f, 0), (Half, 3.8f, 0.7f)).Keep(),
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
                .Fold(new(Half, edge), new(-Half, edge), only: static (layer, _) => layer == 1).Divide(0.8f).Keep(),
        ];
    }

    /// <summary>Folds the sheet into a kite. Returns the numbers of the forms.</summary>
    public static int[] FoldKite(FoldedSheet sheet)
    {
        Vector2 top = new(0, Top), left = new(-Half, Top - Half), right = new(Half, Top - Half), bottom = new(0, -Top);
        return
        [
            sheet.Keep(), sheet.Fold(left, top).Fold(top, right).Keep(), sheet.Fold(bottom, left).Keep(), sheet.Fold(right, bottom).Keep(),
        ];
    }

    /// <summary>Folds the kite into a whale. Returns the numbers of the forms.</summary>
    public static int[] FoldWhale(FoldedSheet sheet)
    {
        Vector2 tail = new(0, -2.2f), crease = new(1.5f, -4.8f), fluke = new(2, -3.35f), tip = new(2.996f, -3.26f);
        int[] forms = [sheet.Fold(new(-Half, 4.9f), new(Half, 4.9f), isBehind: true).Keep(), sheet.Fold(new(0, -Top), new(0, Top)).Keep()];
        var body = sheet.Top;
        var raised = sheet.Fold(crease, tail).Keep();
        // The front half of the tail is folded towards the head, so that the tail has two tips.
        sheet.Fold(tip, fluke, only: (layer, place) => layer > body && place.X < 0);
        return [.. forms, raised, sheet.Keep()];
    }

    /// <summary>Writes 1 + 1 = 3, or the right sum.</summary>
    public static void Write(FoldedSheet sheet, PaperPaint ink, Matrix3x2 place, bool isRight = false)
    {
        var last = isRight
            ? Outlines.Smooth(new(2.6f, 0.7f), new(3.3f, 1.25f), new(3.9f, 0.6f), new(2.6f, -1.2f), new(4.1f, -1.15f))
            : Outlines.Smooth(new(2.7f, 0.85f), new(3.3f, 1.25f), new(3.95f, 0.85f), new(3.3f, 0.15f), new(4.1f, -0.5f), new(3.4f, -1.2f), new(2.6f, -0.8f));
        foreach (var stroke in new Vector2[][]
        {
            [new(-4.3f, 0.4f), new(-3.6f, 1.2f), new(-3.75f, -1.2f)], [new(-2.9f, -0.1f), new(-1.5f, 0)], [new(-2.2f, 0.6f), new(-2.25f, -0.7f)],
            [new(-0.9f, 0.4f), new(-0.2f, 1.15f), new(-0.3f, -1.25f)], [new(0.6f, 0.3f), new(1.7f, 0.4f)], [new(0.65f, -0.4f), new(1.75f, -0.35f)], last,
        }) Draw(sheet, ink, [.. stroke.Select(point => Vector2.Transform(point, place))], 0.17f * MathF.Sqrt(MathF.Abs(place.GetDeterminant())));
    }

    private static FoldedSheet CreateRuled(PaperPaint rule)
    {
        var sheet = new FoldedSheet(2 * Half, 2 * Top);
        Rule(sheet, rule, Half, Top);
        return sheet;
    }

    // Draws a line with round ends.
    private static void Draw(FoldedSheet sheet, PaperPaint paint, Vector2[] line, float half)
    {
        var corners = line.Length > 1 ? 8 : 20;
        for (var i = 0; i < line.Length; i++)
        {
            sheet.Print(paint, 1, [.. Enumerable.Range(0, corners).Select(corner => MathF.SinCos(MathF.Tau * corner / corners))
                .Select(corner => line[i] + half * new Vector2(corner.Cos, corner.Sin))]);
            if (i == 0) continue;
            var way = Vector2.Normalize(line[i] - line[i - 1]) * half;
            Vector2 aside = new(-way.Y, way.X);
            sheet.Print(paint, 1, line[i - 1] - aside, line[i - 1] + aside, line[i] + aside, line[i] - aside);
        }
    }
}
