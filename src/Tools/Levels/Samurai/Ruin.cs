/*
 * Stacks a jagged wall, two tilted eaves and nine pulsing embers as flat pieces, each kind a
 * little nearer to the viewer than the last.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The ruin of a burnt castle, with glowing embers.</summary>
internal static class Ruin
{
    /// <summary>
    /// The space at the end of the first half separates two corners and must stay.
    /// </summary>
    private const string Walls = "-4.6,-2 4.6,-2 3.7,0.5 3,0.7 3.1,2.1 2.4,1.4 2,3.2 1.3,2.2 0.8,2.4 0.5,5.1 0.2,2.7 -0.6,3 -1,6.2 -1.5,3.4 -2.2,3.8 -2.5,1.4 "
        + "-3.3,1.7 -3.6,0.5";
    private const string Eaves = "-2.6,0.1 -1.9,-0.2 1.7,0.2 2.5,0.7 1.4,0.6 0.9,1 -1.2,0.5";

    public static SceneObject Build(double from, double to, float beat, SamuraiPaints paints)
    {
        var piece = new SceneObject("Ruin");
        piece.Board(Walls, default, 1, 1, 0.01f, paints.Figure);
        piece.Part("Eaves", new(-1.5f, 2.9f, -0.1f), new(0, 0, -16)).Board(Eaves, default, 1, 1, 0.01f, paints.Figure);
        piece.Part("Eaves", new(1.6f, 1.2f, -0.1f), new(0, 0, 9)).Board(Eaves, default, 1.1f, 1, 0.01f, paints.Figure);
        // Each ember starts 0.3 seconds after the one before. The number of swells is rounded down
        // to an even one: 10.3 seconds with a beat of 0.5 give 20.
        for (var i = 0; i < 9; i++)
            piece.Part("Ember", new(5.6f * Any(i, 1) - 2.8f, 2.6f * Any(i, 2) - 0.9f, -0.2f)).Swells(from + 0.3 * i, beat, 2 * (int)((to - from) / beat / 2), new(0.3f))
                .Solid("Cube", default, new(0.34f, 0.2f, 0.01f), paints.Cord, new(0, 0, 90 * Any(i, 3)));
        return piece;
    }
}
