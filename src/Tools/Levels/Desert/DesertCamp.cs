/*
 * Builds one lamp as a single piece: a leaning staff, an arm and a lamp that sways on its own
 * part, with a glow just above the sand. The caller's number sets the side and the timing.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Lamps for the camps in the desert.</summary>
internal static class DesertCamp
{
    private static readonly Color Light = new(1, 0.66f, 0.3f);

    /// <summary>Builds a lamp that hangs from a staff and lights the sand.</summary>
    public static SceneObject Lamp(int number, float beat, DesertPaints paints)
    {
        var piece = new SceneObject("Lamp");
        // Even numbers give 1 and odd ones -1, which mirrors the places and tilts of the staff and
        // arm.
        var side = number % 2 == 0 ? 1 : -1;
        piece.Solid("Cylinder 6", new(-0.5f * side, 1.7f, 0), new(0.16f, 3.4f, 0.16f), paints.Stone, new(0, 0, 3 * side));
        piece.Solid("Cylinder 6", new(-0.16f * side, 3.5f, 0), new(0.14f, 1, 0.14f), paints.Stone, new(0, 0, 68 * side));
        // The sway starts at 0, 0.3, 0.6 or 0.9, so that neighbours differ.
        var lamp = piece.Part("Lamp", new(0.24f * side, 3.4f, 0)).Sways(0.3 * (number % 4), 2 * beat, -1, new(0, 0, 6));
        lamp.Solid("Cylinder 6", new(0, -0.3f, 0), new(0.05f, 0.6f, 0.05f), paints.Stone);
        lamp.Solid("Crystal 6", new(0, -1, 0), new(0.95f, 1.3f, 0.95f), paints.Candle);
        lamp.Solid("Cone 6", new(0, -0.56f, 0), new(0.8f, 0.4f, 0.8f), paints.Stone);
        piece.Glow(new(0, 0.14f, 0), 8, paints.Glow, Light.WithAlpha(0.55f), tilt: 90);
        return piece;
    }
}
