using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A figure of folded paper. The ruled lines of each facet have their own direction.</summary>
internal sealed class PaperFigure
{
    // Each facet has its own place in the unfolded sheet, so that its prints are on no other facet.
    private const float Apart = 40;

    private readonly FoldedSheet sheet = new();
    private readonly PaperPaint rule;
    private readonly bool hasCreases;
    private int count;

    /// <summary>Creates a figure without facets.</summary>
    /// <param name="hasCreases">Whether the edges of the facets are visible creases.</param>
    public PaperFigure(PaperPaint rule, bool hasCreases = true)
    {
        this.rule = rule;
        this.hasCreases = hasCreases;
    }

    public FoldedSheet Sheet => sheet;

    /// <summary>Adds a convex facet.</summary>
    /// <param name="turn">The direction of its ruled lines in degrees.</param>
    public PaperFigure Add(float turn, bool isDark, params Vector2[] corners)
    {
        var place = Matrix3x2.CreateTranslation(-Apart * count++, 0) * Matrix3x2.CreateRotation(turn * Maths.Radians);
        sheet.Lay(corners, place, isDark, hasCreases);
        Matrix3x2.Invert(place, out var back);
        var flat = corners.Select(corner => Vector2.Transform(corner, back)).ToList();
        // The lines of facets with the same direction fit together.
        const float apart = 0.94f;
        ExerciseSheet.Rule(sheet, rule, new(flat.Min(static corner => corner.X), apart * MathF.Floor(flat.Min(static corner => corner.Y) / apart - 1)),
            new(flat.Max(static corner => corner.X), flat.Max(static corner => corner.Y) + apart));
        return this;
    }
}
