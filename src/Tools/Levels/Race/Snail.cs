using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat drawings of the calm snail with the number two. Her trail is the white line.</summary>
/// <param name="ground">The colour behind the snail, which is visible in her slots.</param>
/// <param name="number">The number on her shell.</param>
internal sealed class Snail(RacePaints paints, Material ground, int number = 2)
{
    private static readonly Vector2[] body =
    [
        .. Soft(new(-5.4f, 0), new(-3.4f, 0.7f), new(-0.4f, 1), new(1.5f, 1.5f), new(2.4f, 2.8f), new(2.8f, 4.1f), new(3.7f, 4.7f), new(4.7f, 4.3f),
            new(4.9f, 3.3f), new(4.4f, 2.2f), new(4.3f, 1), new(4.6f, 0.2f), new(4.5f, 0)),
    ];

    /// <summary>The place of her left eye in <see cref="AddSide"/>.</summary>
    public Vector2 LeftEye { get; init; } = new(3.1f, 6.7f);

    /// <summary>The place of her right eye in <see cref="AddSide"/>.</summary>
    public Vector2 RightEye { get; init; } = new(4.9f, 6.5f);

    /// <summary>Draws the snail from the side. She creeps to the right on the origin, and is 10 units long and 7 units high.</summary>
    /// <param name="isMirrored">Whether `piece` is mirrored, so that she creeps to the left. The number stays readable.</param>
    public void AddSide(SceneObject piece, bool isMirrored = false)
    {
        AddBody(piece);
        AddShell(piece.Part("Shell", new(-0.8f, 3, 0)).Sized(isMirrored ? -2.7f : 2.7f), 6);
    }

    /// <summary>Draws the snail without her shell.</summary>
    public void AddBody(SceneObject piece)
    {
        Stencil stencil = new(piece, ground);
        stencil.Paint(1, paints.Black, body);
        stencil.CutArrows(2, 0.6f, new(2.2f, 0.65f, 0.9f), new(0, 0.45f, 0.6f), new(-4.6f, 0.2f, 0.3f));
        AddNeck(piece);
    }

    /// <summary>Draws only the neck and the head of the snail.</summary>
    public void AddNeck(SceneObject piece)
    {
        const float shoulder = 1.5f;
        Stencil stencil = new(piece, ground);
        stencil.Paint(1, paints.Black, [.. body.Where(static corner => corner.X > shoulder)]);
        stencil.CutArrows(2, 0.6f, new(3.8f, 3.2f, 1.2f), new(3.5f, 2, 1.2f), new(2.8f, 0.9f, 0.9f));
        // Her smile.
        piece.Draw(2, ground, Ink.Stroke(Curve(new(4.9f, 3.5f, 0.16f), new(4.4f, 3.3f, 0.16f), new(4, 3.7f, 0.1f))));
        AddEye(piece, paints.Black, 1, new(3.4f, 4.3f), LeftEye);
        AddEye(piece, paints.Black, 1, new(4.3f, 4.3f), RightEye);
    }

    /// <summary>Draws the snail from above, with a white edge. She creeps upwards, and the origin is between her neck and her shell.</summary>
    /// <param name="reach">How far her eyes reach upwards.</param>
    public void AddTop(SceneObject piece, float reach = 2.6f)
    {
        const float edge = 0.25f, radius = 1.5f;
        Vector2[] half = [new(0, 1.5f), new(0.5f, 1.25f), new(0.6f, 0.6f), new(0.7f, -1.5f), new(0.5f, -3.2f), new(0, -4.2f)];
        var shell = new Vector2(0, -1.4f);
        piece.Draw(0, paints.White, Widened(Halves(Smooth(half)), edge));
        piece.Draw(0, paints.White, Disc(shell, radius + edge));
        piece.Draw(1, paints.Black, Halves(Soft(half)));
        Stencil stencil = new(piece, paints.White);
        stencil.CutArrows(2, 0.5f, new(0, -3.9f, 0.2f), new(0, -2.8f, 0.7f));
        stencil.CutArrows(2, 0.5f, new(0, 0, 0.8f), new(0, 1, 0.7f));
        foreach (var side in Pages.Sides)
        {
            var (foot, eye) = (new Vector2(0.25f * side, 1.1f), new Vector2(0.85f * side, reach));
            AddEye(piece, paints.White, 0, foot, eye, 0.6f);
            AddEye(piece, paints.Black, 1, foot, eye, 0.32f);
        }

        AddShell(piece.Part("Shell", new(shell, 0)).Sized(radius), 2);
    }

    // Draws an eye on its stalk.
    private static void AddEye(SceneObject piece, Material paint, int layer, Vector2 foot, Vector2 eye, float size = 0.46f)
    {
        piece.Draw(layer, paint, Ink.Stroke(new(foot, 0.9f * size), new(eye, 0.7f * size)));
        piece.Draw(layer, paint, Disc(eye, size));
    }

    /// <summary>Draws the shell, whose radius is 1. Its spiral ends around the number.</summary>
    public void AddShell(SceneObject shell, int layer)
    {
        // The outlines are drawn ten times as large, because their corners are rounded to hundredths.
        shell.DrawAt(layer, paints.Black, Disc(default, 10), default, 0.104f, 0);
        shell.DrawAt(layer + 1, paints.White, Disc(default, 10), default, 0.092f, 0);
        shell.DrawAt(layer + 2, paints.Black, Ink.Stroke(Spiral(new(-97, 260), new(9.4f, 6.8f), new(1.1f))), default, 0.1f, 0);
        shell.AddDigit(number, paints.Black, paints.White, layer + 3);
    }
}
