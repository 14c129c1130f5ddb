using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Shapes that look as if scissors had cut them out of coloured paper. Each one casts a soft shadow on the paper below.</summary>
internal static class Scissors
{
    /// <summary>Adds a piece of paper on the layer `layer` + 1. Its shadow lies on `layer`.</summary>
    public static void Cut(this SceneObject part, int layer, SpringPaints paints, Material paint, string outline)
    {
        // Two transparent shapes make the edge of the shadow soft.
        part.Part("Shadow", new(0.1f, -0.16f, -0.01f)).DrawCurved(layer, paints.Shadow, outline);
        part.Part("Outer shadow", new(0.2f, -0.36f, 0)).DrawCurved(layer, paints.Shadow, outline);
        part.DrawCurved(layer + 1, paint, outline);
    }

    /// <summary>Adds a strip of lace. The z values of `spine` are widths.</summary>
    public static void Lace(this SceneObject part, int layer, SpringPaints paints, params ReadOnlySpan<Vector3> spine) =>
        part.Cut(layer, paints, paints.Lace, Ink.Stroke(spine.Length > 2 ? Outlines.Curve(spine) : spine));
}
