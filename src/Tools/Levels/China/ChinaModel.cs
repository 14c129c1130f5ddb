using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model: a dragon coiled around a lantern, with small dancing lanterns beside it.</summary>
internal static class ChinaModel
{
    public static void Build(MenuModel model)
    {
        var paints = new ChinaPaints();
        model.Add("Cylinder 32", "#0C5A4C", new(0, -0.3f, 0), new(5.7f, 0.6f, 5.7f));
        model.Add("Cylinder 32", "#FFC04A", new(0, -0.7f, 0), new(5.2f, 0.2f, 5.2f));
        model.AddWay("#E8442C", new(-1.7f, 0, -1.7f), new(0.4f, 0, -1.7f), new(0.4f, 0, -0.7f), new(2.3f, 0, -0.7f));

        var (middle, flame) = (new Vector3(-0.3f, 0, 0.9f), model.Paint("#FFA63C", Shaders.Unlit));
        model.Add("Prism 8", "#B8301E", middle + new Vector3(0, 0.12f, 0), new(2, 0.24f, 2));
        model.Add("Prism 8", flame, middle + new Vector3(0, 1.15f, 0), new(1.5f, 1.9f, 1.5f));
        model.Add("Cone 8", "#B8301E", middle + new Vector3(0, 2.3f, 0), new(2.1f, 0.5f, 2.1f));

        const int pieces = 46;
        for (var i = 0; i < pieces; i++)
        {
            var share = i / (pieces - 1f);
            var (sin, cos) = MathF.SinCos(i * 0.27f - 0.6f);
            var place = middle + new Vector3(1.15f * sin, 0.35f + 2.1f * share, 1.15f * cos);
            model.Add("Sphere 8", i % 4 == 0 ? "#FFF0B8" : "#FFC23C", place, new(0.3f + 0.34f * share));
            if (i < pieces - 1) continue;
            var head = model.Parts.Part("Head", place + new Vector3(0, 0.2f, 0), new(8, 150, 0));
            head.Transform.LocalScale = new(0.54f);
            DragonHead.Dress(head, paints.Golden, paints);
        }

        var lanterns = new SceneObject[4];
        foreach (var (i, place) in new Vector3[] { new(1.5f, 0, -1.6f), new(1.9f, 0, 0.6f), new(1.5f, 0, 1.6f), new(-2, 0, -0.4f) }.Index())
        {
            lanterns[i] = model.Parts.Part("Lantern", place);
            lanterns[i].Solid("Star 6", new(0, 0.05f, 0), new(0.9f, 0.14f, 0.9f), model.Paint("#E8442C"));
            lanterns[i].Solid("Prism 6", new(0, 0.32f, 0), new(0.42f, 0.44f, 0.42f), flame);
        }

        model.Dance(0.4f, lanterns);
    }
}
