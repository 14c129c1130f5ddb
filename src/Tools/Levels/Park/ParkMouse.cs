using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat drawings of the mouse, which looks to the right and is 2 units high. The origin is on the floor below it.</summary>
internal static class ParkMouse
{
    /// <summary>The outlines of its body, its ear and its tail.</summary>
    public static readonly string[] Shape =
    [
        Blob(1, (-0.8f, 0), (-0.9f, 0.7f), (-0.4f, 1.3f), (0.3f, 1.5f), (1.3f, 0.9f), (0.6f, 0.6f), (0.6f, 0)), Oval(-0.1f, 1.75f, 0.95f, 0.95f),
        Ink.Stroke(Curve(new(-0.6f, 0.2f, 0.18f), new(-1.5f, 0.2f, 0.18f), new(-2.1f, 0.9f, 0.18f), new(-1.8f, 1.7f, 0.18f), new(-2.3f, 2.4f, 0.1f))),
    ];

    /// <summary>Draws the mouse in front of everything else.</summary>
    /// <param name="hand">The end of its arm, if the arm is stretched out.</param>
    public static void AddMouse(this SceneObject part, ParkPaints paints, Vector2? hand = null)
    {
        const int layer = 24;
        foreach (var outline in Shape) part.Draw(layer, paints.White, outline);
        if (hand is { } end) part.AddLimb(layer, paints.White, new(0.3f, 0.6f, 0.36f), new(end, 0.26f));
        part.Draw(layer + 1, paints.Hide, Oval(0.6f, 1.1f, 0.2f, 0.2f));
        part.Draw(layer + 1, paints.Rail, Oval(-0.1f, 1.75f, 0.5f, 0.5f));
    }
}
