using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the race: the path leads to the bull, the larger one of the two cars.</summary>
internal static class RaceModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.2f, back = 1.3f;
        const string lemon = "#FFE52E", plum = "#3B0B4B";
        model.Add("Cube", lemon, new(0, -0.2f, 0), new(5.4f, 0.4f, 5.4f));
        model.AddWay(plum, new(1.9f, 0, -2.1f), new(0.5f, 0, -2.1f), new(0.5f, 0, -0.6f), new(-0.6f, 0, -0.6f));
        var car = model.Parts.Part("Bull", new(-back, 0.3f, back), new(0, -45, 0));
        car.Transform.LocalScale = new(size, size, 1);
        car.AddBull(new(Print("#FF3377"), Print(plum), Print("#FFF1EC")));
        model.Dance(0.4f, car);

        Material Print(string color) => model.Paint(color, Shaders.Unlit);
    }
}
