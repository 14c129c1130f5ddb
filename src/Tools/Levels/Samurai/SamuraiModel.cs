using Segno.Engine;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the ink level: a painted sheet of paper, cut diagonally, with its halves slightly apart.</summary>
internal static class SamuraiModel
{
    public static void Build(MenuModel model)
    {
        var (paper, ink, wash, red) = (model.Paint("#F6F2EA"), model.Paint("#26242C"), model.Paint("#8C8890"), model.Paint("#E03428", Shaders.Unlit));
        model.Add("Plate -2.7,-2.7 0.9,-2.7 -0.7,2.7 -2.7,2.7", paper, new(0, -0.15f, 0), new(1, 0.3f, 1));
        model.Add("Plate 1.3,-2.7 2.9,-2.7 2.9,2.7 -0.3,2.7", paper, new(0.1f, 0.2f, 0.25f), new(1, 0.3f, 1));
        model.AddWay("#26242C", new(-2.2f, 0, -1.9f), new(-0.9f, 0, -1.9f), new(-0.9f, 0, 0.2f), new(-0.2f, 0, 0.2f));
        model.Add("Cube", ink, new(1.7f, 0.4f, 0.45f), new(2.2f, 0.1f, 0.7f));
        model.Add("Cylinder 40", red, new(1.6f, 1.5f, 2.3f), new(2.5f, 0.06f, 2.5f), new(-90, -45, 0));

        var plants = new List<SceneObject>();
        foreach (var (i, (x, z)) in new[] { (-2.1f, 0.9f), (-1.4f, 1.9f) }.Index())
        {
            var bamboo = Ink.Bamboo(i, 0, 2.6f, ink, wash, stalks: 2);
            bamboo.SetParent(model.Parts, keepWorldPose: false);
            bamboo.Transform.LocalPosition = new(x, 0, z);
            plants.Add(bamboo);
        }

        var gate = Ink.Torii(0, 1.5f, 1.5f, ink);
        gate.SetParent(model.Parts, keepWorldPose: false);
        gate.Transform.LocalPosition = new(1.9f, 0.35f, -1.6f);
        model.Dance(0.4f, [.. plants, gate]);
    }
}
