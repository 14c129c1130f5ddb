using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A lantern of paper with a sign on it, which unfolds on the ground and rises into the sky.</summary>
internal static class PaperLantern
{
    // The flight: its height in world units, and its duration in seconds.
    private const float Height = 30, Seconds = 7;

    /// <param name="aside">How far the lantern drifts to the right, in world units.</param>
    public static SceneObject Build(double time, float beat, float size, float aside, SamuraiPaints paints)
    {
        var piece = new SceneObject("Paper lantern");
        var lantern = piece.Part("Rises", default).Floats(time, Seconds, 1, new(aside, Height, 0), Ease.InOutSine)
            .Part("Unfolds", default).Grows(time, 0.5f).Part("Sways", default).Sways(time, 2 * beat, 8, new(0, 0, 5)).Sized(size);
        lantern.Cut(0, paints.Flat, Cutout.Loop(new(-0.8f, 0.3f), new(0.8f, 0.3f), new(1, 1.5f), new(0.8f, 2.7f), new(-0.8f, 2.7f), new(-1, 1.5f)));
        // Both rims, and a sign of three strokes.
        lantern.Cut(1, paints.Strong, "-0.75,0.1 0.75,0.1 0.75,0.4 -0.75,0.4", "-0.75,2.6 0.75,2.6 0.75,2.9 -0.75,2.9",
            Cutout.Line(new(-0.35f, 2, 0.05f), new(0, 2.08f, 0.2f), new(0.4f, 2, 0.05f)),
            Cutout.Line(new(0.02f, 2.3f, 0.05f), new(0, 1.5f, 0.2f), new(-0.4f, 0.8f, 0.04f)),
            Cutout.Line(new(0.05f, 1.6f, 0.05f), new(0.3f, 1.1f, 0.2f), new(0.5f, 0.8f, 0.05f)));
        return piece;
    }
}
