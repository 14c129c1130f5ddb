using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Drawings of the elephant's eye, which shows his mood.</summary>
internal sealed class ElephantEye(ParkPaints paints)
{
    private const int Layer = 8;

    /// <summary>Draws an eye around the origin, with its brow. The nose is on the right side.</summary>
    public void Add(SceneObject eye, ParkMood mood)
    {
        eye.Draw(Layer, paints.Cut, Ink.Stroke(Curve(Brow(mood))));
        if (mood is ParkMood.Glad) AddClosed(eye);
        else AddOpen(eye, isWide: mood is ParkMood.Shocked, Look(mood));
    }

    private static Vector3[] Brow(ParkMood mood) => mood switch
    {
        ParkMood.Sad => [new(-1, 0.2f, 0.08f), new(-0.1f, 0.95f, 0.34f), new(0.8f, 1.4f, 0.08f)],
        ParkMood.Shocked => [new(-0.9f, 1, 0.08f), new(0, 1.5f, 0.34f), new(0.9f, 1, 0.08f)],
        _ => [new(-0.9f, 0.6f, 0.08f), new(0, 1.15f, 0.34f), new(0.9f, 0.6f, 0.08f)],
    };

    // Returns the place of the pupil.
    private static Vector2 Look(ParkMood mood) => mood switch
    {
        ParkMood.Hopeful => new(0.16f, 0.18f),
        ParkMood.Sad => new(0.1f, -0.2f),
        _ => default,
    };

    private void AddClosed(SceneObject eye) => eye.Draw(Layer, paints.White, Ink.Stroke(Curve(
        new(-0.85f, -0.4f, 0.2f), new(-0.5f, 0.1f, 0.34f), new(0, 0.3f, 0.4f), new(0.5f, 0.1f, 0.34f), new(0.85f, -0.4f, 0.2f))));

    // Draws an open eye with the folds below it.
    private void AddOpen(SceneObject eye, bool isWide, Vector2 look)
    {
        eye.Draw(Layer, paints.Cut, Ink.Stroke(Curve(new(-0.8f, -0.7f, 0.04f), new(0, -1.15f, 0.3f), new(0.8f, -0.7f, 0.04f))));
        var size = isWide ? 1.4f : 1.05f;
        eye.Draw(Layer, paints.White, Oval(0, 0, size, size));
        eye.Draw(Layer + 1, paints.Hide, Oval(look.X, look.Y, 0.46f, 0.46f));
    }
}
