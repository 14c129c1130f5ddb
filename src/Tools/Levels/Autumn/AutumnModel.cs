using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The model of the level in the menu: a tree that is bare on its left side, and leaves that circle around it.</summary>
internal static class AutumnModel
{
    private const string Bark = "#3A2822";

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#4C5C70", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", "#2C3644", new(0, -0.75f, 0), new(4.7f, 0.3f, 4.7f));
        model.AddWay("#E8963C", new(-2.1f, 0, -1.9f), new(0.9f, 0, -1.9f), new(0.9f, 0, -0.2f), new(2.1f, 0, -0.2f));
        for (var i = 0; i < 12; i++)
            model.Add("Flake", i % 2 == 0 ? "#FFC63A" : "#D8541E",
                new(4.4f * Any(i, 1) - 2.2f, 0.04f, 1.9f * Any(i, 2) + 0.3f), new(0.5f, 0.2f, 0.5f), new(0, 360 * Any(i, 3), 0));

        var foot = new Vector3(-0.3f, 0, 0.9f);
        model.Add("Cone 6", Bark, foot + new Vector3(0, 1.9f, 0), new(0.66f, 3.8f, 0.66f));
        // The branches to the left, with a positive tilt, are already bare.
        foreach (var (height, length, tilt) in new[] { (0.9f, 2.2f, 58f), (1.4f, 2, 40), (2, 1.6f, 24), (1.1f, 1.8f, -54), (1.7f, 1.7f, -36) })
        {
            var way = Vector3.Transform(Vector3.UnitY, Maths.FromEuler(new(0, 0, tilt)));
            model.Add("Cone 4", Bark, foot + new Vector3(0, height, 0) + way * length / 2, new(0.26f, length, 0.26f), new(0, 0, tilt));
            if (tilt > 0)
                model.Add("Cone 4", Bark, foot + new Vector3(0, height + 0.4f, 0) + way * length * 0.55f, new(0.14f, 0.9f, 0.14f), new(0, 0, tilt - 40));
        }

        foreach (var (place, size, color) in new[] { (new Vector3(1.5f, 2.1f, 0), 1.5f, "#F0862A"),
            (new(0.95f, 3.1f, 0), 1.7f, "#FFB52E"), (new(0.6f, 2.3f, -0.7f), 1.2f, "#D8541E"), (new(0.3f, 3.9f, 0), 1.1f, "#FFC63A") })
            model.Add("Crystal 6", color, foot + place, new Vector3(1, 0.85f, 1) * size, new(0, 50 * size, 0));

        // The lower rings of leaves are wider and turn more slowly.
        for (var ring = 0; ring < 3; ring++)
        {
            var wind = model.Parts.Part("Wind", foot + new Vector3(0, 0.9f + 1.1f * ring, 0), new(8, 0, 6 - 6 * ring));
            wind.Add<SimpleRotate>(turn => turn.DegPerSec = -50 - 25 * ring);
            for (var i = 0; i < 6; i++)
            {
                var around = (i + 0.6f * Any(i, 4 + ring)) * MathF.Tau / 6;
                var place = new Vector3(MathF.Cos(around), 0.25f * MathF.Sin(3 * around), MathF.Sin(around)) * (2.1f - 0.3f * ring);
                wind.Solid("Flake", place, new Vector3(0.62f, 0.62f, 0.62f),
                    model.Paint(i % 3 == 0 ? "#E8281C" : i % 3 == 1 ? "#FFC63A" : "#F0862A"), new(40 * i, -around * Maths.Degrees, 30));
            }
        }
    }
}
