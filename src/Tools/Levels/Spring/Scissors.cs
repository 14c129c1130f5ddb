using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Shapes that look as if scissors had cut them out of coloured paper. Each one casts a narrow shadow on the paper below.</summary>
internal static class Scissors
{
    /// <summary>Adds a piece of paper on the layer `layer` + 1. Its shadow lies on `layer`.</summary>
    public static void Cut(this SceneObject part, int layer, SpringPaints paints, Material paint, string outline)
    {
        part.Part("Shadow", new(0.13f, -0.2f, 0)).Draw(layer, paints.Shadow, outline);
        part.Draw(layer + 1, paint, outline);
    }

    /// <summary>Adds a strip of lace. The z values of `spine` are widths.</summary>
    public static void Lace(this SceneObject part, int layer, SpringPaints paints, params ReadOnlySpan<Vector3> spine) =>
        part.Cut(layer, paints, paints.Lace, Ink.Stroke(spine.Length > 2 ? Ink.Round(spine) : spine));

    /// <summary>Returns the outline of a disc with straight cuts. Discs with different numbers differ a little.</summary>
    public static string Disc(float x, float y, float width, float height, int number = 0)
    {
        const int cuts = 15;
        return Ink.Shape(Enumerable.Range(0, cuts).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f * Any(i, number % 5)) / cuts);
            var reach = 0.5f + 0.035f * Any(i + 20, number % 5);
            return new Vector2(x + width * reach * cos, y + height * reach * sin);
        }));
    }
}
