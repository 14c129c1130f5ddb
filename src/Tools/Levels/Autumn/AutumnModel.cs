/*
 * Builds a small still scene from plain shapes: a base, a path, strewn leaves, the level's own
 * stag, and four trees. Two tilted rings of leaves turn around him, the only parts given a
 * rotation over time. Scattered values come from `Any`, called with the leaf's index and a
 * different second number for each use.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The model of the level in the menu: the great stag stands on the path, and the wind carries leaves around him.</summary>
internal static class AutumnModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.105f;
        // The upper slab is centred at half its height below zero, so its top lies at 0, where the
        // path runs; the lower slab begins at -0.6, where it ends.
        model.Add("Cube", "#4C5C70", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", "#2C3644", new(0, -0.75f, 0), new(4.7f, 0.3f, 4.7f));
        model.AddWay("#E8963C", new(-2.1f, 0, -1.9f), new(0.9f, 0, -1.9f), new(0.9f, 0, -0.2f), new(2.1f, 0, -0.2f));
        for (var i = 0; i < 12; i++)
            model.Add("Flake", i % 2 == 0 ? "#FFC63A" : "#D8541E",
                new(4.4f * Any(i, 1) - 2.2f, 0.04f, 1.9f * Any(i, 2) + 0.3f), new(0.5f, 0.2f, 0.5f), new(0, 360 * Any(i, 3), 0));

        var stag = new GreatStag(new AutumnPaints().Coat);
        // Scaling the piece and not the part around it keeps the part's position in the model's
        // own units.
        stag.Piece.Transform.LocalScale = new(size);
        model.Parts.Part("Stag", new(-0.3f, 0, 0.9f), new(0, 160, 0)).Take(stag.Piece);
        AddTrees(model);

        // The lower ring of leaves is wider and turns more slowly.
        for (var ring = 0; ring < 2; ring++)
        {
            var wind = model.Parts.Part("Wind", new(-0.4f, 1 + 1.6f * ring, 0.7f), new(8, 0, 6 - 12 * ring));
            wind.Add<SimpleRotate>(turn => turn.DegPerSec = -50 - 25 * ring);
            for (var i = 0; i < 6; i++)
            {
                // Each leaf has a sixth of the circle and is shifted by a share of it. With i = 2
                // and `Any` at 0.5, it sits at 2.3 sixths, or 138 degrees.
                var around = (i + 0.6f * Any(i, 4 + ring)) * MathF.Tau / 6;
                // The sine of three times the angle makes the ring rise and dip three times per
                // round.
                var place = new Vector3(MathF.Cos(around), 0.25f * MathF.Sin(3 * around), MathF.Sin(around)) * (2.3f - 0.3f * ring);
                wind.Solid("Flake", place, new(0.5f), model.Paint(i % 3 == 0 ? "#E8281C" : i % 3 == 1 ? "#FFC63A" : "#F0862A"),
                    new(40 * i, -around * Maths.Degrees, 30));
            }
        }
    }

    private static void AddTrees(MenuModel model)
    {
        (float X, float Z, float Height, string Color)[] trees =
            [(-2, 1.9f, 1.5f, "#F0862A"), (1.7f, 1.6f, 1.9f, "#FFB52E"), (2, 0.8f, 1.2f, "#D8541E"), (-2.1f, 0, 1.1f, "#FFC63A")];
        foreach (var (x, z, height, color) in trees)
        {
            // All measures are shares of the height, so trees keep their proportions. At height 2,
            // the trunk is centred at 0.5 and the crown at 1.32.
            model.Add("Cone 5", "#3A2822", new(x, 0.25f * height, z), new(0.12f * height, 0.5f * height, 0.12f * height));
            model.Add("Crystal 6", color, new(x, 0.66f * height, z), new(0.36f * height, 0.9f * height, 0.36f * height));
        }
    }
}
