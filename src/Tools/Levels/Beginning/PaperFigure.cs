using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A figure of folded paper. The ruled lines of each facet have their own direction.</summary>
/// <param name="hasCreases">Whether the edges of the facets are visible creases.</param>
/// <param name="step">The distance between two ruled lines.</param>
internal sealed class PaperFigure(PaperPaint rule, bool hasCreases = true, float step = ExerciseSheet.LineStep)
{
    // Each facet has its own place in the unfolded sheet, so that its prints are on no other facet. The distance is a multiple of that of the ruled lines.
    private const float Apart = 40 * ExerciseSheet.LineStep;
    private const int Columns = 8;

    private int count;

    public FoldedSheet Sheet { get; } = new();

    /// <summary>Adds a convex facet.</summary>
    /// <param name="turn">The direction of its ruled lines in degrees.</param>
    public PaperFigure Add(float turn, bool isDark, params Vector2[] corners)
    {
        var place = Matrix3x2.CreateTranslation(-Apart * (count % Columns), Apart * (count++ / Columns)) * Matrix3x2.CreateRotation(turn * Maths.Radians);
        Sheet.Lay(corners, place, isDark, hasCreases);
        Matrix3x2.Invert(place, out var back);
        var flat = corners.Select(corner => Vector2.Transform(corner, back)).ToList();
        var (low, high) = (flat.Aggregate(Vector2.Min), flat.Aggregate(Vector2.Max));
        // The lines of facets with the same direction fit together.
        var bottom = step * MathF.Floor(low.Y / step - 1);
        ExerciseSheet.Rule(Sheet, rule, low with { Y = bottom }, high with { Y = high.Y + step }, step);
        return this;
    }

    /// <summary>Adds a facet on the right, and its mirror image on the left. One of them is light and the other one dark.</summary>
    public PaperFigure AddPair(float turn, bool isLeftDark, params Vector2[] corners) =>
        Add(turn, !isLeftDark, corners).Add(-turn, isLeftDark, [.. corners.Select(static corner => corner with { X = -corner.X })]);
}
