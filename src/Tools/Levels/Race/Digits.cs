using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The numbers of the racers, as a stencil paints them.</summary>
internal static class Digits
{
    private static readonly Vector2[] one =
        [new(-1.1f, -5), new(1.5f, -5), new(1.5f, 5), new(-0.4f, 5), new(-3.6f, 2.6f), new(-3.6f, 0.1f), new(-1.1f, 1.5f)];

    private static readonly Vector2[] two =
        [new(-2.9f, 1.8f), new(-2.3f, 3.5f), new(0, 4.3f), new(2.3f, 3.4f), new(2.7f, 1.4f), new(1.6f, -0.7f), new(-2.4f, -4)];

    /// <summary>Draws a one or a two around the origin. It is 1 unit high.</summary>
    /// <param name="ground">The colour of the gaps, where the bridges of the stencil are.</param>
    public static void AddDigit(this SceneObject piece, int digit, Material paint, Material ground, int layer)
    {
        // The outlines are drawn ten times as large, because their corners are rounded to hundredths.
        if (digit == 1)
        {
            Draw(layer, paint, Ink.Shape(one));
            Draw(layer + 1, ground, Ink.Stroke(new(-1.3f, 0, 0.45f), new(-1.3f, 6, 0.45f)));
            return;
        }

        Draw(layer, paint, Ink.Stroke([.. Soft(two).Select(static point => new Vector3(point, 1.9f))]));
        Draw(layer, paint, Box(-3.6f, 3.5f, -5, -3.1f));
        Draw(layer + 1, ground, Ink.Stroke(new(-0.2f, 6, 0.7f), new(0.5f, 2, 0.7f)));
        Draw(layer + 1, ground, Ink.Stroke(new(0.2f, -2.6f, 0.7f), new(0.7f, -6, 0.7f)));

        void Draw(int layer, Material paint, string outline) => piece.DrawAt(layer, paint, outline, default, 0.1f, 0);
    }
}
