/*
 * Draws a barn, a house and a bucket as flat outlines on consecutive layers, where a higher layer
 * covers a lower one. Each method counts up from the `layer` it is given; the barn goes furthest,
 * to `layer + 5`, so a thing in front of it must start at `layer + 6`. The buildings show their
 * front on the left and their side on the right, and the two walls overlap a little so that no gap
 * opens.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>What the storm takes from the farm. The origin of each thing is the middle of its lower edge.</summary>
internal static class Farmyard
{
    /// <summary>Draws a barn, 7 units wide and 5.4 units high.</summary>
    public static void AddBarn(this SceneObject part, AutumnPaints paints, int layer)
    {
        part.Draw(layer, paints.BarnShade, "0.8,0 3.5,0 3.5,2.6 0.8,2.6");
        part.Draw(layer + 1, paints.LinenShade, "-1.4,5.4 2.2,5.4 3.3,4.3 3.8,2.5 1.2,2.5 0.4,4.4");
        part.Draw(layer + 2, paints.Barn, "-3.3,0 0.9,0 0.9,2.7 0.3,4.2 -1.2,5.2 -2.7,4.2 -3.3,2.7");
        // The trim follows the slopes of the gable and covers the seam between the front wall and
        // the roof.
        part.Draw(layer + 3, paints.Linen, Ink.Stroke(new(-3.5f, 2.5f, 0.34f), new(-2.8f, 4.2f, 0.34f), new(-1.2f, 5.3f, 0.34f), new(0.4f, 4.2f, 0.34f),
            new(1.1f, 2.5f, 0.34f)));
        part.Draw(layer + 3, paints.Linen, Outlines.Box(-2.3f, -0.1f, 0, 2.1f));
        // The door is inset by 0.25 at the sides and the top, which leaves a frame there but none
        // at the ground.
        part.Draw(layer + 4, paints.BarnShade, Outlines.Box(-2.05f, -0.35f, 0, 1.85f));
        part.Draw(layer + 5, paints.Linen, Ink.Stroke(new(-2.1f, 0, 0.22f), new(-0.3f, 1.9f, 0.22f)));
        part.Draw(layer + 5, paints.Linen, Ink.Stroke(new(-0.3f, 0, 0.22f), new(-2.1f, 1.9f, 0.22f)));
        part.Draw(layer + 4, paints.Linen, Outlines.Box(-1.65f, -0.75f, 2.9f, 3.8f));
    }

    /// <summary>Draws a house, 5 units wide and 5 units high.</summary>
    public static void AddHouse(this SceneObject part, AutumnPaints paints, int layer)
    {
        part.Draw(layer, paints.LinenShade, "0.5,0 2.4,0 2.4,2.4 0.5,2.4");
        part.Draw(layer + 1, paints.Linen, "-2.4,0 0.6,0 0.6,2.4 -0.9,4.2 -2.4,2.4");
        // The roof on the next layer hides the foot of the chimney, so just its top shows.
        part.Draw(layer + 1, paints.BarnShade, "1,3.6 1.8,3.6 1.8,5 1,5");
        part.Draw(layer + 2, paints.Barn, "-1.1,4.6 1.6,4.6 2.9,2.2 0.7,2.2");
        part.Draw(layer + 3, paints.BarnShade, Ink.Stroke(new(-2.8f, 2, 0.4f), new(-0.95f, 4.4f, 0.4f), new(0.9f, 2, 0.4f)));
        part.Draw(layer + 4, paints.Ink, Outlines.Box(-1.4f, -0.4f, 0, 1.7f));
    }

    /// <summary>Draws a bucket, 2.4 units high.</summary>
    public static void AddBucket(this SceneObject part, AutumnPaints paints, int layer)
    {
        // The handle ends at a height of 2, below the rim at 2.2, so that the body on the next
        // layer covers its ends.
        part.Draw(layer, paints.Ink, Ink.Stroke(Outlines.Curve(new(-1.1f, 2, 0.16f), new(-0.8f, 3.2f, 0.16f), new(0.8f, 3.2f, 0.16f),
            new(1.1f, 2, 0.16f))));
        part.Draw(layer + 1, paints.String, "-0.8,0 0.8,0 1.2,2.2 -1.2,2.2");
        part.Draw(layer + 2, paints.StringShade, "0.2,0 0.8,0 1.2,2.2 0.3,2.2");
        part.Draw(layer + 3, paints.Ink, Outlines.Oval(0, 2.2f, 2.4f, 0.6f));
    }
}
