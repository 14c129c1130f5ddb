using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The snail with the number two. Her trail is the white line.</summary>
internal static class Snail
{
    private static readonly Vector2[] body = [.. Soft(new(-4.4f, 0), new(-2.6f, 0.8f), new(0.6f, 1), new(2, 1.7f), new(2.5f, 3.2f), new(3.1f, 4), new(3.9f, 4),
        new(4.4f, 3.3f), new(4.1f, 2), new(3.9f, 0.8f), new(3.5f, 0))];

    /// <summary>Draws the snail from the side. She creeps to the right on the origin, and is 9 units long.</summary>
    /// <param name="isMirrored">Whether `piece` is mirrored, so that she creeps to the left. The number stays readable.</param>
    public static void AddSnail(this SceneObject piece, RacePaints paints, bool isMirrored = false)
    {
        piece.AddBody(paints, new(3, 6), new(4.9f, 5.8f));
        piece.Part("Shell", new(-0.7f, 2.9f, 0)).Sized(isMirrored ? -2.5f : 2.5f).AddShell(paints, 2);
    }

    /// <summary>Draws the snail without her shell. Her eyes are at two places.</summary>
    public static void AddBody(this SceneObject piece, RacePaints paints, Vector2 left, Vector2 right)
    {
        piece.Draw(1, paints.Black, body);
        piece.AddEye(paints.Black, 1, new(3.2f, 3.7f), left);
        piece.AddEye(paints.Black, 1, new(4, 3.7f), right);
    }

    /// <summary>Draws the snail from above, with a white edge. She creeps upwards, and the origin is between her neck and her shell.</summary>
    public static void AddSnailTop(this SceneObject piece, RacePaints paints)
    {
        const float edge = 0.25f, radius = 1.5f;
        Vector2[] back = Halves(Soft(new(0, 1.5f), new(0.5f, 1.25f), new(0.6f, 0.6f), new(0.7f, -1.5f), new(0.5f, -3.2f), new(0, -4.2f)));
        var shell = new Vector2(0, -1.4f);
        piece.Draw(0, paints.White, Widened(back, edge));
        piece.Draw(0, paints.White, Disc(shell, radius + edge));
        piece.Draw(1, paints.Black, back);
        foreach (var side in Pages.Sides)
        {
            var (foot, eye) = (new Vector2(0.25f * side, 1.1f), new Vector2(0.85f * side, 2.6f));
            piece.AddEye(paints.White, 0, foot, eye, 0.6f);
            piece.AddEye(paints.Black, 1, foot, eye, 0.32f);
        }

        piece.Part("Shell", new(shell, 0)).Sized(radius).AddShell(paints, 2);
    }

    /// <summary>Draws an eye on its stalk.</summary>
    public static void AddEye(this SceneObject piece, Material paint, int layer, Vector2 foot, Vector2 eye, float size = 0.42f)
    {
        piece.Draw(layer, paint, Ink.Stroke(new(foot, 0.9f * size), new(eye, 0.7f * size)));
        piece.Draw(layer, paint, Circle(eye, size));
    }

    /// <summary>Draws the shell, whose radius is 1. Its spiral ends around the number.</summary>
    public static void AddShell(this SceneObject shell, RacePaints paints, int layer)
    {
        shell.DrawAt(layer, paints.Black, Disc(default, 10), default, 0.104f, 0);
        shell.DrawAt(layer + 1, paints.White, Disc(default, 10), default, 0.092f, 0);
        // The outlines are drawn ten times as large, because their corners are rounded to hundredths.
        shell.DrawAt(layer + 2, paints.Black, Ink.Stroke(Spiral(new(-97, 260), new(9.4f, 6.8f), new(1.1f))), default, 0.1f, 0);
        shell.AddDigit(paints.Black, layer + 3);
    }

    /// <summary>Draws the number of the snail. It is about 1 unit high.</summary>
    public static void AddDigit(this SceneObject piece, Material paint, int layer)
    {
        Vector2[] digit = [new(-3, 1.9f), new(-2.4f, 3.7f), new(0, 4.7f), new(2.3f, 3.8f), new(2.8f, 1.6f), new(1.7f, -0.6f), new(-2.6f, -4)];
        piece.DrawAt(layer, paint, Ink.Stroke([.. Soft(digit).Select(static point => new Vector3(point, 1.9f))]), default, 0.1f, 0);
        piece.DrawAt(layer, paint, Box(-3.6f, 3.5f, -5, -3.1f), default, 0.1f, 0);
    }
}
