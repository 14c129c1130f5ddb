using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A dune with half a sky above it, which turns.</summary>
internal static class DesertModel
{
    public static void Build(MenuModel model)
    {
        model.Add("Cylinder 24", "#B86A3C", new(0, 0.2f, 0), new(5, 1.4f, 5));
        model.Add("Crystal 8", "#E8B070", new(0.3f, 0.9f, 0.5f), new(4.2f, 2, 2.8f), new(0, 20, 0));
        model.Add("Crystal 7", "#D89A58", new(-1.1f, 0.9f, -0.7f), new(2.6f, 1.1f, 2), new(0, -14, 0));
        model.AddWay("#7A2418", new(-1.9f, 0.96f, -1.7f), new(-0.4f, 0.96f, -1.7f), new(-0.4f, 0.96f, -1), new(1.8f, 0.96f, -1));
        var sky = model.Add("Torus 24", "#FFE0A0", new(0, 2, 1.2f), new(4.6f, 0.5f, 4.6f), new(-90, 0, 0));
        sky.Add<SimpleRotate>(static turn => turn.DegPerSec = 24);
        sky.Solid("Sphere 12", new(0, 0, 0.46f), new(0.24f, 2.2f, 0.24f), new(Shaders.Diffuse, "Sun") { Color = new(1, 0.78f, 0.3f) });
        sky.Solid("Sphere 12", new(0, 0, -0.46f), new(0.17f, 1.6f, 0.17f), new(Shaders.Diffuse, "Moon") { Color = new(0.86f, 0.9f, 1) });
        foreach (var (x, height) in new[] { (1.5f, 1.5f), (1.9f, 1) }) model.Add("Prism 6", "#2C8C80", new(x, 0.9f + height / 2, -0.2f), new(0.26f, height, 0.26f));
    }
}
