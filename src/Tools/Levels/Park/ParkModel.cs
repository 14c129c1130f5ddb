using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model: the huge red ball on a sheet of the poster, and a tiny clown in front of the ball.</summary>
internal static class ParkModel
{
    public static void Build(MenuModel model)
    {
        var (cream, blue, red) = (model.Paint("#F6E8CC"), model.Paint("#2A62D2"), model.Paint("#E2331F", Shaders.Unlit));
        model.Add("Cube", cream, new(0, -0.15f, 0), new(5.4f, 0.3f, 5.4f));
        model.AddWay("#10184A", new(-2.4f, 0, -1.7f), new(0.3f, 0, -1.7f), new(0.3f, 0, -0.9f), new(2.4f, 0, -0.9f));
        model.Add("Sphere 40", red, new(0.2f, 1.7f, 1), new(3.4f));
        model.Add("Sphere 12", model.Paint("#F6E8CC", Shaders.Unlit), new(0.43f, 2.91f, -0.1f), new(0.6f));
        var clown = model.Parts.Part("Clown", new(-1.6f, 0, -0.6f));
        clown.Solid("Cone 12", new(0, 0.35f, 0), new(0.5f, 0.7f, 0.5f), blue);
        clown.Solid("Sphere 12", new(0, 0.8f, 0), new(0.34f), cream);
        clown.Solid("Cone 12", new(0, 1.1f, 0), new(0.3f, 0.4f, 0.3f), blue);
        model.Dance(0.4f, clown);
    }
}
