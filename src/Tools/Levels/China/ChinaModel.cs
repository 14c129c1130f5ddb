using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A dragon coiled round a lantern that floats on the river.</summary>
internal static class ChinaModel
{
    public static void Build(MenuModel model)
    {
        var paints = new ChinaPaints();
        model.Add("Cylinder 32", "#0C4A40", new(0, -0.3f, 0), new(5.4f, 0.6f, 5.4f));
        model.Add("Cylinder 32", "#FFC04A", new(0, -0.7f, 0), new(5, 0.2f, 5));
        model.AddWay("#E8442C", new(-2.2f, 0, -1.8f), new(0.2f, 0, -1.8f), new(0.2f, 0, -0.6f), new(2.2f, 0, -0.6f));
        model.Add("Prism 8", "#B8301E", new(-0.2f, 0.12f, 0.9f), new(2, 0.24f, 2));
        model.Add("Prism 8", model.Paint("#FFA63C", Shaders.Unlit), new(-0.2f, 1.5f, 0.9f), new(1.5f, 2.6f, 1.5f));
        model.Add("Cone 8", "#B8301E", new(-0.2f, 3.1f, 0.9f), new(2.2f, 0.6f, 2.2f));
        const int count = 26;
        for (var i = 0; i < count; i++)
        {
            var (share, angle) = (i / (float)(count - 1), i * 0.46f);
            var place = new Vector3(-0.2f + 1.2f * MathF.Sin(angle), 0.4f + 2.7f * share, 0.9f + 1.2f * MathF.Cos(angle));
            var size = 0.26f + 0.34f * share;
            model.Add("Sphere 8", i % 3 == 0 ? "#FFF0B8" : "#FFC23C", place, new(size));
            if (i == count - 1) Dragon.Dress(Head(place), paints);
        }

        SceneObject Head(Vector3 place)
        {
            var head = model.Parts.Part("Head", place, new(0, 150, 0));
            head.Transform.LocalScale = new(0.62f);
            return head;
        }
    }
}
