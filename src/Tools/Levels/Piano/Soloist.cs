using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Outlines of the tiny pianist, who looks to the right and is 2 units high. The origin is on the floor below her.</summary>
internal static class Soloist
{
    /// <summary>The dress, the head and the bun.</summary>
    public static readonly string[] Pianist =
    [
        Ink.Shape(new(-0.34f, 0.74f, 0), new(-0.26f, 1.3f, 0), new(-0.1f, 1.46f, 0), new(0.08f, 1.34f, 0), new(0.16f, 1.2f, 0), new(0.6f, 1.04f, 0),
            new(0.62f, 0.92f, 0), new(0.1f, 0.98f, 0), new(0.14f, 0.78f, 0), new(0.46f, 0.72f, 0), new(0.52f, 0.06f, 0), new(0.3f, 0, 0), new(-0.62f, 0, 0)),
        Oval(0.02f, 1.72f, 0.42f, 0.46f), Oval(-0.24f, 1.84f, 0.24f, 0.24f),
    ];

    /// <summary>The case and the lid of her grand piano.</summary>
    public static readonly string[] Piano =
    [
        "0.62,0.88 0.62,0.66 0.8,0.6 0.8,0 0.92,0 0.96,0.6 2.5,0.6 2.56,0 2.66,0 2.74,0.62 2.74,1 0.9,1 0.86,0.88",
        "0.96,1.08 2.74,1.08 2.4,1.5 2,1.72 1.7,2.16 1.36,2.3",
    ];

    /// <summary>Draws the pianist on a page, in front of everything else.</summary>
    /// <param name="hasPiano">Whether she sits at her piano.</param>
    public static void AddSoloist(this SceneObject part, Material paint, bool hasPiano = true)
    {
        const int layer = 8;
        foreach (var outline in hasPiano ? [.. Pianist, .. Piano] : Pianist) part.Draw(layer, paint, outline);
    }
}
