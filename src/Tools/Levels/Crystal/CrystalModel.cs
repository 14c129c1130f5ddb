/*
 * Builds the menu model in one pass: the stone and the line on it, then a ring of crystals,
 * collected in an array so that `Dance` gets them together.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The model of the crystal level in the menu: an open stone with crystals inside, and a small crystal that turns above the stone.</summary>
internal static class CrystalModel
{
    public static void Build(MenuModel model)
    {
        model.Add("Sphere 12", "#20203C", new(0, -0.1f, 0), new(5.4f, 3.4f, 5.4f));
        model.Add("Cylinder 16", "#0C0C22", new(0, 0.9f, 0), new(4.5f, 1.5f, 4.5f));
        model.AddWay("#6478D8", new(-1.7f, 1.68f, -1.5f), new(-0.2f, 1.68f, -1.5f), new(-0.2f, 1.68f, 0.2f), new(1.7f, 1.68f, 0.2f));
        var colors = new[] { "#9AE8FF", "#7A8CFF", "#C8A0FF", "#5FC8F0" };
        var crystals = new SceneObject[11];
        for (var i = 0; i < crystals.Length; i++)
        {
            // Eleven steps of 32.7 degrees almost close the circle (359.7), so another number of
            // crystals needs another step.
            var angle = (i * 32.7f + 60) * Maths.Radians;
            var size = 0.7f + 0.9f * Parts.Any(i, 1);
            // The tilt follows the angle, so that crystals lean outwards: at 60 degrees, X is
            // 0.93, Z is 1.6, and the tilts are 15.6 and -9.
            crystals[i] = model.Add("Crystal 6", colors[i % 4],
                new(1.85f * MathF.Cos(angle), 1.6f + size * 0.5f, 1.85f * MathF.Sin(angle)),
                new(0.45f * size, 1.7f * size, 0.45f * size),
                new(18 * MathF.Sin(angle), 0, -18 * MathF.Cos(angle)));
        }

        model.Dance(0.35f, crystals);
        // Stays out of `crystals`, so `Dance` doesn't get it. A full turn takes six seconds.
        model.Add("Crystal 6", "#FFB860", new(0.5f, 3.1f, 1), new(0.4f, 0.6f, 0.4f)).Add<SimpleRotate>(static turn => turn.DegPerSec = 60);
    }
}
