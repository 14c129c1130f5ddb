using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Folds in sheets of paper.</summary>
internal static class PaperFold
{
    // The overlap of a flap and the rest of its sheet, so that no gap is visible between them.
    private const float Seam = 0.06f;

    // Seconds in which a flap leaves its place, and in which it lies down on the other side of the crease.
    private const float Lifts = 0.1f, Lies = 0.22f;

    /// <summary>Adds a triangular flap that folds over the crease between two points. It reaches the other side at `time`.</summary>
    /// <param name="tip">The third corner of the flap before it folds.</param>
    /// <param name="front">The side that is visible before, or null if the flap is not visible before.</param>
    /// <param name="back">The side that is visible afterwards.</param>
    public static void Fold(this SceneObject sheet, double time, int layer, Vector2 from, Vector2 to, Vector2 tip, Material? front, Material back)
    {
        var (along, reach) = (Vector2.Normalize(to - from), tip - from);
        var (end, there) = (new Vector2(Vector2.Distance(from, to), 0), new Vector2(Vector2.Dot(reach, along), along.X * reach.Y - along.Y * reach.X));
        var crease = sheet.Part("Crease", new(from, 0), new(0, 0, MathF.Atan2(along.Y, along.X) * Maths.Degrees));
        var seam = Seam / MathF.Abs(there.Y);
        if (front is not null)
            crease.Part("Front", default).Shrinks(time - Lifts, new(1, 0.01f, 1), Lifts).Draw(layer, front, -seam * there, end + seam * (end - there), there);
        crease.Part("Back", default).Flows(time, Lies, isUpwards: true, Ease.OutBack).Draw(layer, back, default, end, there with { Y = -there.Y });
    }
}
