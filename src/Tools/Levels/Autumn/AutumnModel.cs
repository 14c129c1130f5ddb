using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The model of the level in the menu: the cow on a meadow, with washing between its horns.</summary>
internal static class AutumnModel
{
    private const string Fur = "#DE6420", Bright = "#F58A34", Dark = "#B8441A", Horn = "#FFF0D2", Hoof = "#34121E", Muzzle = "#F9BFA8",
        Linen = "#FFF8E8", Blue = "#164084";

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#8A9E3E", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", "#5E6E2C", new(0, -0.75f, 0), new(4.7f, 0.3f, 4.7f));
        model.AddWay(Blue, new(-2.1f, 0, -1.9f), new(0.9f, 0, -1.9f), new(0.9f, 0, -1.1f), new(2.1f, 0, -1.1f));

        foreach (var x in new[] { -0.7f, 1.5f })
            foreach (var z in new[] { 0.5f, 1.3f })
            {
                model.Add("Cube", Dark, new(x, 0.6f, z), new(0.5f, 0.9f, 0.5f));
                model.Add("Cube", Hoof, new(x, 0.12f, z), new(0.54f, 0.24f, 0.54f));
            }

        model.Add("Cube", Fur, new(0.4f, 1.75f, 0.9f), new(3, 1.5f, 1.5f));
        model.Add("Cube", Bright, new(0.4f, 2.53f, 0.9f), new(2.9f, 0.1f, 1.4f));
        // Long hair hangs from both sides.
        for (var i = 0; i < 6; i++)
            foreach (var z in new[] { 0.2f, 1.6f })
                model.Add("Cone 4", Dark, new(-0.85f + 0.5f * i, 0.9f, z), new(0.5f, 0.7f, 0.24f), new(180, 0, 0));

        // The head faces the player.
        var head = new Vector3(-1, 2.6f, -0.1f);
        model.Add("Cube", Dark, head + new Vector3(0, -0.2f, 0), new(1, 1.3f, 0.8f));
        model.Add("Cube", Muzzle, head + new Vector3(0, -0.85f, -0.2f), new(0.9f, 0.55f, 0.8f));
        foreach (var side in new[] { -1, 1 })
        {
            model.Add("Cube", Hoof, head + new Vector3(0.22f * side, -0.78f, -0.61f), new(0.14f, 0.14f, 0.04f));
            model.Add("Cube", Dark, head + new Vector3(0.8f * side, 0.1f, 0.1f), new(0.7f, 0.3f, 0.2f), new(0, 0, -16 * side));
            model.Add("Cylinder 8", Horn, head + new Vector3(0.95f * side, 0.45f, 0.1f), new(0.24f, 1, 0.24f), new(0, 0, -78 * side));
            model.Add("Cone 8", Horn, head + new Vector3(1.5f * side, 1.05f, 0.1f), new(0.24f, 1.2f, 0.24f), new(0, 0, -8 * side));
        }

        foreach (var (x, length, color) in new[] { (-0.38f, 1.1f, Fur), (0.38f, 1.1f, Fur), (-0.14f, 1.3f, Bright), (0.16f, 1.2f, Bright) })
            model.Add("Cone 4", color, head + new Vector3(x, 0.6f - length / 2, -0.42f), new(0.5f, length, 0.3f), new(180, 0, 0));
        model.Add("Cube", Bright, head + new Vector3(0, 0.52f, -0.05f), new(1.06f, 0.3f, 0.9f));

        model.Add("Cube", Hoof, head + new Vector3(0, 1.55f, 0.1f), new(3.1f, 0.04f, 0.04f));
        model.Add("Cube", Linen, head + new Vector3(-0.75f, 1.2f, 0.1f), new(0.6f, 0.7f, 0.06f));
        model.Add("Cube", Linen, head + new Vector3(-0.75f, 1.36f, 0.1f), new(1, 0.24f, 0.06f));
        foreach (var x in new[] { 0.05f, 0.3f }) model.Add("Cube", Blue, head + new Vector3(x, 1.2f, 0.1f), new(0.2f, 0.7f, 0.06f));
        foreach (var x in new[] { 0.8f, 1.1f }) model.Add("Cube", Linen, head + new Vector3(x, 1.32f, 0.1f), new(0.16f, 0.44f, 0.06f));
    }
}
