using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>An outline for <see cref="CourseBuilder.Pattern"/>, and a shape for <see cref="CourseBuilder.CrossCorners"/>.</summary>
public static class Motifs
{
    /// <summary>A drift of sand, from -1 to 1.</summary>
    public const string Drift = "-1,-0.1 -0.5,0.08 0,0.06 0.5,-0.06 1,-0.02 0.55,0.12 0.05,0.3 -0.5,0.24";

    /// <summary>Builds a leaf or a petal. One half has the colour of `paint`, the other that of `light`.</summary>
    public static SceneObject Leaf(Material paint, Material light)
    {
        const float size = 1.3f;
        var leaf = new SceneObject("Leaf");
        leaf.Board("-1,0 -0.5,-0.34 0.1,-0.38 0.6,-0.22 1,0.05 0,0.02", default, size, size, 0.05f, paint);
        leaf.Board("-1,0 0,0.02 1,0.05 0.6,0.26 0.1,0.36 -0.5,0.28", default, size, size, 0.05f, light);
        return leaf;
    }
}
