using System.Numerics;

namespace Segno.Tools;

/// <summary>The model of the level in the menu: the knitted cow on a meadow, with one yellow sock.</summary>
internal static class AutumnModel
{
    private const string Wool = "#CC6034", Dark = "#A63A1E", Ivory = "#F4EAD6", Yellow = "#F2BE2E", Hoof = "#2B1C20", Muzzle = "#F8D3C6", Ear = "#D08C80";

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#98A065", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", "#6E7A44", new(0, -0.75f, 0), new(4.7f, 0.3f, 4.7f));
        model.AddWay(Dark, new(-2.1f, 0, -1.9f), new(0.9f, 0, -1.9f), new(0.9f, 0, -1.1f), new(2.1f, 0, -1.1f));

        foreach (var x in new[] { -0.7f, 1.5f })
            foreach (var z in new[] { 0.5f, 1.3f })
            {
                model.Add("Cube", x > 1 && z < 1 ? Yellow : Wool, new(x, 0.6f, z), new(0.5f, 0.9f, 0.5f));
                model.Add("Cube", Ivory, new(x, 0.42f, z), new(0.54f, 0.12f, 0.54f));
                model.Add("Cube", Hoof, new(x, 0.12f, z), new(0.46f, 0.24f, 0.46f));
            }

        // The trunk consists of knitted rows.
        for (var i = 0; i < 10; i++)
            model.Add("Cylinder 12", i is 2 or 7 ? Ivory : i % 2 == 0 ? Wool : Dark, new(-0.95f + 0.3f * i, 1.7f, 0.9f), new(1.6f, 0.3f, 1.6f), new(0, 0, 90));

        // The head faces the player.
        var head = new Vector3(-1, 2.6f, -0.1f);
        model.Add("Cube", Dark, head + new Vector3(0, -0.2f, 0), new(1, 1.3f, 0.8f));
        model.Add("Cube", Muzzle, head + new Vector3(0, -0.85f, -0.2f), new(0.9f, 0.55f, 0.8f));
        foreach (var side in Pages.Sides)
        {
            model.Add("Cube", Hoof, head + new Vector3(0.22f * side, -0.78f, -0.61f), new(0.14f, 0.14f, 0.04f));
            model.Add("Cube", Ear, head + new Vector3(0.8f * side, 0.1f, 0.1f), new(0.7f, 0.3f, 0.2f), new(0, 0, -16 * side));
            model.Add("Cylinder 8", Ivory, head + new Vector3(0.95f * side, 0.45f, 0.1f), new(0.24f, 1, 0.24f), new(0, 0, -78 * side));
            model.Add("Cone 8", Ivory, head + new Vector3(1.5f * side, 1.05f, 0.1f), new(0.24f, 1.2f, 0.24f), new(0, 0, -8 * side));
        }

        // Plaits cover the eyes.
        for (var i = 0; i < 4; i++)
            for (var row = 0; row < 4; row++)
                model.Add("Cube", (i + row) % 2 == 0 ? Wool : Dark,
                    head + new Vector3(-0.39f + 0.26f * i, 0.42f - 0.26f * row, -0.45f), new(0.26f, 0.26f, 0.2f));
        model.Add("Cube", Wool, head + new Vector3(0, 0.52f, -0.05f), new(1.06f, 0.3f, 0.9f));
    }
}
