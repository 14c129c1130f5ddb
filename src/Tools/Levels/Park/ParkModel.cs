using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model: the bent clown in front of his nose, which is as high as he is.</summary>
internal static class ParkModel
{
    public static void Build(MenuModel model)
    {
        const string plum = "#3A1248";
        model.Add("Cube", "#C2AEF7", new(0, -0.15f, 0), new(5.4f, 0.3f, 5.4f));
        model.AddWay(plum, new(-2.4f, 0, -1.7f), new(0.3f, 0, -1.7f), new(0.3f, 0, -0.9f), new(2.4f, 0, -0.9f));
        model.Add("Sphere 40", model.Paint("#F0204E", Shaders.Unlit), new(1.2f, 1.5f, 1), new(3));
        var clown = model.Parts.Part("Clown", new(-1.5f, 0, 0.4f), new(0, -45, 0));
        var figure = clown.Part("Figure", default);
        figure.Transform.LocalScale = new(0.17f, 0.17f, 1);
        figure.AddBentClown(new());
        model.Dance(0.4f, clown);
    }
}
