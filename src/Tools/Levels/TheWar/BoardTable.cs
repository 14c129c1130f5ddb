using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>What stands on the table before the board. One looks down on it, and only the shadows tell how high it is.</summary>
internal static class BoardTable
{
    /// <summary>Coffee, for a long evening.</summary>
    public static SceneObject Cup(TheWarPaints paints, float size)
    {
        var piece = new SceneObject("Cup");
        piece.Solid("Cylinder 32", new Vector3(0.08f, 0.01f, -0.18f) * size, new(1.04f * size, 0.01f, 1.04f * size), paints.Shadow);
        piece.Solid("Cylinder 32", new(0, 0.04f * size, 0), new(size, 0.06f * size, size), paints.Ivory);
        piece.Solid("Cylinder 32", new Vector3(0.05f, 0.08f, -0.12f) * size, new(0.62f * size, 0.01f, 0.62f * size), paints.Shadow);
        piece.Solid("Cube", new Vector3(0.3f, 0.3f, 0.16f) * size, new Vector3(0.24f, 0.1f, 0.09f) * size, paints.Ivory, new(0, -28, 0));
        piece.Solid("Cylinder 32", new(0, 0.3f * size, 0), new(0.6f * size, 0.4f * size, 0.6f * size), paints.Ivory);
        piece.Solid("Cylinder 32", new(0, 0.51f * size, 0), new(0.5f * size, 0.02f, 0.5f * size), paints.Coffee);
        return piece;
    }

    /// <summary>Both sides have their dial; one hand goes with the beat.</summary>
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
            if (side > 0) hand = hand.Part("Ticks", default).Ticks(0, beat, 24, new(0, 30, 0));
            hand.Solid("Cube", new(0, 0, 0.6f), new(0.18f, 0.04f, 1.3f), paints.Accent);
        }

        return piece;
    }
}
