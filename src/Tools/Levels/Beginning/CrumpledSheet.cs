using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The sheet with the wrong sum, which the teacher has crumpled. It opens again, but the creases remain.</summary>
internal static class CrumpledSheet
{
    /// <summary>The numbers of the two forms.</summary>
    public const int Crumpled = 0, Open = 1;

    private const int Columns = 5, Rows = 7;
    private const float Half = ExerciseSheet.Half, Top = ExerciseSheet.Top;

    /// <summary>Returns the sheet with its two forms.</summary>
    public static FoldedSheet Create(BeginningPaints paints)
    {
        var (sheet, corners) = (new FoldedSheet(), Corners());
        // Only some of the facets show their creases.
        foreach (var (i, (a, b, c)) in corners.Index()) sheet.Add([a, b, c], hasCreases: i % 3 == 0);
        ExerciseSheet.Fill(sheet, paints);
        foreach (var form in new Func<Vector2, Vector3>[] { Ball, Flat })
        {
            sheet.Place([.. corners.Select(facet => (form(facet.A), form(facet.B), form(facet.C)))], isRound: true);
            sheet.Keep();
        }

        return sheet;
    }

    private static List<(Vector2 A, Vector2 B, Vector2 C)> Corners()
    {
        var facets = new List<(Vector2, Vector2, Vector2)>();
        for (var x = 0; x < Columns; x++)
            for (var y = 0; y < Rows; y++)
            {
                var (a, b, c, d) = (Corner(x, y), Corner(x, y + 1), Corner(x + 1, y + 1), Corner(x + 1, y));
                if ((x + y) % 2 == 0) facets.AddRange([(a, b, c), (a, c, d)]);
                else facets.AddRange([(a, b, d), (b, c, d)]);
            }

        return facets;

        static Vector2 Corner(int x, int y)
        {
            var isInside = new Vector2(x is > 0 and < Columns ? 1 : 0, y is > 0 and < Rows ? 1 : 0);
            var moved = new Vector2(Parts.Any(x, y), Parts.Any(y + 9, x)) - new Vector2(0.5f);
            return new Vector2(Half * (2f * x / Columns - 1), Top * (2f * y / Rows - 1)) + 1.1f * moved * isInside;
        }
    }

    // Wraps the sheet around a ball with dents. The end of the sum is in front.
    private static Vector3 Ball(Vector2 corner)
    {
        // The edge of the sheet lies behind the ball, at an angle of `back` degrees from the front.
        const float radius = 4.6f, back = 130;
        Vector2 front = new(2.2f, 4.7f);
        var way = corner - front;
        if (way == default) return new(0, 0, -radius);
        // The part of the way from the front to the edge of the sheet.
        var share = MathF.Max(way.X / ((way.X > 0 ? Half : -Half) - front.X), way.Y / ((way.Y > 0 ? Top : -Top) - front.Y));
        var (sin, cos) = MathF.SinCos(back * Maths.Radians * share);
        var dent = 0.84f + 0.3f * Any(corner);
        return radius * dent * new Vector3(Vector2.Normalize(way) * sin, -cos);
    }

    private static Vector3 Flat(Vector2 corner) => new(corner, 2 * Any(corner));

    private static float Any(Vector2 corner) => Parts.Any((int)MathF.Round(corner.X * 10), (int)MathF.Round(corner.Y * 10));
}
