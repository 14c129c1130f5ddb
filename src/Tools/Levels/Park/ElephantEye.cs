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
    /// <param name="look">The place of the pupil.</param>
    public void Add(SceneObject eye, ParkMood mood, Vector2 look = default)
    {
        if (mood is ParkMood.Hidden) AddSqueezed(eye);
        else if (mood is ParkMood.Glad) AddSmiling(eye);
        else AddOpen(eye, isWide: mood is ParkMood.Shocked, look);
    }

    // Draws an eye that is squeezed shut, with its folds.
    private void AddSqueezed(SceneObject eye)
    {
        eye.DrawAll(Layer, paints.White, Pages.Sides.SelectMany(static side => Limb(new(-0.9f, 0.62f * side, 0.34f), new(0.75f, 0, 0.4f))));
        eye.Draw(Layer, paints.Cut, Ink.Stroke(Curve(new(-0.9f, 1.4f, 0.08f), new(0, 1.1f, 0.34f), new(0.9f, 0.6f, 0.08f))));
    }

    private void AddSmiling(SceneObject eye)
    {
        AddBrow(eye, 0.5f);
        eye.Draw(Layer, paints.White, Ink.Stroke(Curve(
            new(-0.95f, -0.5f, 0.2f), new(-0.55f, 0.1f, 0.38f), new(0, 0.32f, 0.44f), new(0.55f, 0.1f, 0.38f), new(0.95f, -0.5f, 0.2f))));
    }

    private void AddOpen(SceneObject eye, bool isWide, Vector2 look)
    {
        AddBrow(eye, isWide ? 0.8f : 0.3f);
        var size = isWide ? 1.7f : 1.3f;
        eye.Draw(Layer, paints.White, Oval(0, 0, size, size));
        eye.Draw(Layer + 1, paints.Hide, Oval(look.X, look.Y, 0.5f, 0.5f));
    }

    private void AddBrow(SceneObject eye, float height) => eye.Draw(Layer, paints.Cut,
        Ink.Stroke(Curve(new(-0.9f, 0.4f + height, 0.08f), new(0, 0.9f + height, 0.34f), new(0.9f, 0.4f + height, 0.08f))));
}
