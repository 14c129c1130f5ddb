/*
 * Assembles each prop from painted primitive solids under one scene object, whose origin lies at
 * table height with y up. The methods share no state and can be called in any order. Flat layers
 * are stacked by small steps in y, so that the upper ones show from above. Shadows are thin plates
 * shifted towards +x and -z in the coordinates of their part, so a new prop needs the same shift
 * to match.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Cups, a clock, biscuits and paper on the table around the boards.</summary>
internal static class BoardTable
{
    /// <summary>
    /// `size` is the width of the saucer. Most measures are fractions of it, but some thin layers
    /// keep a fixed thickness.
    /// </summary>
    public static SceneObject Cup(TheWarPaints paints, float size)
    {
        var piece = new SceneObject("Cup");
        piece.Solid("Cylinder 32", new Vector3(0.08f, 0.01f, -0.18f) * size, new(1.04f * size, 0.01f, 1.04f * size), paints.Shadow);
        piece.Solid("Cylinder 32", new(0, 0.04f * size, 0), new(size, 0.06f * size, size), paints.Ivory);
        piece.Solid("Cylinder 32", new Vector3(0.05f, 0.08f, -0.12f) * size, new(0.62f * size, 0.01f, 0.62f * size), paints.Shadow);
        piece.Solid("Cube", new Vector3(0.3f, 0.3f, 0.16f) * size, new Vector3(0.24f, 0.1f, 0.09f) * size, paints.Ivory, new(0, -28, 0));
        piece.Solid("Cylinder 32", new(0, 0.3f * size, 0), new(0.6f * size, 0.4f * size, 0.6f * size), paints.Ivory);
        // The cup is not hollow. The coffee is a disc laid over it, 0.5 wide against 0.6, which
        // leaves an ivory rim.
        piece.Solid("Cylinder 32", new(0, 0.51f * size, 0), new(0.5f * size, 0.02f, 0.5f * size), paints.Coffee);
        return piece;
    }

    /// <summary>Builds a sheet of paper with the moves of a game, and a pencil.</summary>
    public static SceneObject Record(TheWarPaints paints)
    {
        const float width = 22, height = 30;
        var piece = new SceneObject("Record");
        piece.Solid("Cube", new(0.4f, 0.01f, -0.9f), new(width, 0.01f, height), paints.Shadow);
        piece.Solid("Cube", new(0, 0.04f, 0), new(width, 0.02f, height), paints.Ivory);
        for (var i = 0; i < 9; i++)
            foreach (var side in new[] { -1, 1 })
            {
                var length = 4 + 4 * Parts.Any(i, side + 30);
                // A cube is placed by its middle, so half the length is added to x. The rows of a
                // column thus share a left edge, at -9.2 or 1.2, whatever their length.
                piece.Solid("Cube", new(side * 5.2f - 4 + length / 2, 0.06f, 11.5f - 2.6f * i), new(length, 0.01f, 0.7f),
                    i == 0 ? paints.Accent : paints.Slate);
            }

        var pencil = piece.Part("Pencil", new(9, 0.1f, -4), new(0, 24, 0));
        pencil.Solid("Cube", new(0.6f, 0, -1.3f), new(2, 0.01f, 24), paints.Shadow);
        pencil.Solid("Cube", new(0, 0.06f, 0), new(2, 0.1f, 20), paints.Spots);
        pencil.Solid("Plate -1,0 1,0 0,3.6", new(0, 0.06f, 10), new(1, 0.1f, 1), paints.Skin);
        // The lead starts at 2.2 of 3.6, where the wood is still about 0.39 wide on each side, so
        // 0.4 continues its slope.
        pencil.Solid("Plate -0.4,2.2 0.4,2.2 0,3.6", new(0, 0.14f, 10), new(1, 0.1f, 1), paints.Slate);
        pencil.Solid("Cube", new(0, 0.06f, -11), new(2, 0.1f, 2), paints.Accent);
        return piece;
    }

    public static SceneObject Biscuits(TheWarPaints paints)
    {
        const float size = 19;
        var piece = new SceneObject("Plate");
        piece.Solid("Cylinder 40", new(0.8f, 0.01f, -1.7f), new(size, 0.01f, size), paints.Shadow);
        piece.Solid("Cylinder 40", new(0, 0.06f, 0), new(size, 0.1f, size), paints.Ivory);
        piece.Solid("Cylinder 40", new(0, 0.14f, 0), new(0.72f * size, 0.02f, 0.72f * size), paints.Daylight);
        foreach (var (i, (x, z)) in new[] { (-2.6f, 1.6f), (2.8f, 2.2f), (0.4f, -3) }.Index())
        {
            piece.Solid("Cylinder 24", new(x + 0.3f, 0.17f, z - 0.6f), new(5.6f, 0.01f, 5.6f), paints.Shadow);
            // The first biscuit overlaps both others, as their middles are less than 5.6 apart.
            // Steps of 0.1 in height keep them from cutting into each other.
            piece.Solid("Cylinder 24", new(x, 0.22f + 0.1f * i, z), new(5.6f, 0.08f, 5.6f), paints.Wood);
            for (var k = 0; k < 5; k++)
            {
                // Five steps of 1.3 radians go about once around, and `i` turns the pattern for
                // each biscuit.
                var (sin, cos) = MathF.SinCos(1.3f * k + i);
                piece.Solid("Cylinder 8", new(x + 1.6f * cos, 0.28f + 0.1f * i, z + 1.6f * sin), new(0.8f, 0.04f, 0.8f), paints.Coffee);
            }
        }

        // This disc covers part of the third biscuit's edge, so it must stay above that biscuit's
        // height of 0.42.
        piece.Solid("Cylinder 16", new(3, 0.46f, -4.6f), new(2.6f, 0.04f, 2.6f), paints.Ivory);
        return piece;
    }

    /// <summary>Builds a chess clock with a dial for each side. One hand ticks for 24 beats.</summary>
    public static SceneObject Clock(TheWarPaints paints, float beat)
    {
        const float width = 7.6f, depth = 3.8f, height = 2;
        var piece = new SceneObject("Clock");
        piece.Solid("Cube", new(0.5f, 0.01f, -1.1f), new(width, 0.01f, depth), paints.Shadow);
        piece.Solid("Cube", new(0, height / 2, 0), new(width, height, depth), paints.Wood);
        foreach (var side in new[] { -1, 1 })
        {
            var dial = piece.Part("Dial", new(side * 1.95f, height, 0));
            dial.Solid("Cylinder 32", default, new(3.3f, 0.1f, 3.3f), paints.Ivory);
            dial.Part("Hour", new(0, 0.08f, 0), new(0, side * 50, 0)).Solid("Cube", new(0, 0, 0.45f), new(0.26f, 0.04f, 0.9f), paints.Table);
            var hand = dial.Part("Minute", new(0, 0.1f, 0), new(0, side * -20, 0));
            // The 24 ticks of 30 degrees make two full turns, so the hand ends where it began. The
            // extra part adds them to the fixed starting angle.
            if (side > 0) hand = hand.Part("Ticks", default).Ticks(0, beat, 24, new(0, 30, 0));
            hand.Solid("Cube", new(0, 0, 0.6f), new(0.18f, 0.04f, 1.3f), paints.Accent);
        }

        return piece;
    }
}
