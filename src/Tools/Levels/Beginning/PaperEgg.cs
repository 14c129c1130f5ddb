using System.Numerics;

namespace Segno.Tools;

/// <summary>The teacher's red ring around the 3, which is an egg. It breaks into two shells.</summary>
internal static class PaperEgg
{
    private const int Strips = 32;
    private const float Half = 3.7f, Lower = 4.1f, Upper = 5.3f;

    /// <summary>Returns the upper or the lower shell.</summary>
    public static FoldedSheet Create(BeginningPaints paints, bool isUpper)
    {
        const float size = 2.1f, ring = 0.26f, ink = 0.42f, crease = 1.9f;
        var egg = new PaperFigure(paints.Rule, hasCreases: false);
        for (var i = 0; i < Strips; i++)
        {
            Vector2[] corners = [Edge(i, isUpper), Edge(i + 1, isUpper), Crack(i + 1), Crack(i)];
            // The first strip and the last one are triangles.
            if (i == 0) corners = corners[1..];
            if (i == Strips - 1) corners = [corners[0], .. corners[2..]];
            // The egg has upright creases. The part on the right is dark.
            var fold = (int)MathF.Floor((corners[0].X + 0.01f) / crease);
            egg.Add(fold % 2 == 0 ? 16 : -16, fold == 1, corners);
        }

        var outline = Enumerable.Range(0, 2 * Strips + 1).Select(static i => i < Strips ? Edge(i, true) : Edge(2 * Strips - i, false));
        ExerciseSheet.Draw(egg.Sheet, paints.Mark, [.. outline.Select(static place => 0.97f * place)], ring);
        var three = ExerciseSheet.Three.Select(static place => size * (place - new Vector2(3.35f, 0))).ToArray();
        ExerciseSheet.Draw(egg.Sheet, paints.Writing, [.. Outlines.Soft(three).Where(static (_, i) => i % 3 == 0)], ink);
        return egg.Sheet;
    }

    private static Vector2 Edge(int i, bool isUpper)
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * i / Strips);
        return new(-Half * cos, isUpper ? Upper * sin : -Lower * sin);
    }

    // Returns a corner of the zigzag line between the shells. It is flat at both ends, where the shells would be too thin for teeth.
    private static Vector2 Crack(int i) =>
        new(Edge(i, true).X, 0.35f * (MathF.Abs((i + 2) % 8 - 4) - 2) * Math.Min(Math.Min(i, Strips - i) / 6f, 1));
}
