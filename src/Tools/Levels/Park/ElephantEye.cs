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
        else AddOpen(eye, isWide: mood is ParkMood.Shocked);
    }

    private static Vector3[] Brow(ParkMood mood) => mood switch
    {
        ParkMood.Sad => [new(-1, 0.2f, 0.08f), new(-0.1f, 0.95f, 0.34f), new(0.8f, 1.4f, 0.08f)],
        ParkMood.Shocked => [new(-0.9f, 1, 0.08f), new(0, 1.5f, 0.34f), new(0.9f, 1, 0.08f)],
        _ => [new(-0.9f, 0.6f, 0.08f), new(0, 1.15f, 0.34f), new(0.9f, 0.6f, 0.08f)],
    };

    private void AddClosed(SceneObject eye) => eye.Draw(Layer, paints.White, Ink.Stroke(Curve(
        new(-0.85f, -0.4f, 0.2f), new(-0.5f, 0.1f, 0.34f), new(0, 0.3f, 0.4f), new(0.5f, 0.1f, 0.34f), new(0.85f, -0.4f, 0.2f))));

    // Draws an open eye with the folds below it.
    private void AddOpen(SceneObject eye, bool isWide)
    {
        eye.Carve(Layer, paints.Cut, 2, 0.24f, [new(-0.8f, -0.5f), new(0, -0.9f), new(0.8f, -0.5f)], [new(-0.7f, -1), new(0.1f, -1.4f), new(0.9f, -0.9f)]);
        var size = isWide ? 1.3f : 0.8f;
        eye.Draw(Layer, paints.White, Oval(0, 0, size, size));
        if (isWide) eye.Draw(Layer + 1, paints.Hide, Oval(0, 0, 0.44f, 0.44f));
    }
}
