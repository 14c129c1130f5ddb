using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the night race: the path leads to the rival's black car, whose lights shine.</summary>
internal static class RaceModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.2f, back = 1.3f;
        const string pink = "#FF3A70", black = "#12101A";
        model.Add("Cube", pink, new(0, -0.2f, 0), new(5.4f, 0.4f, 5.4f));
        model.AddWay(black, new(1.9f, 0, -2.1f), new(0.5f, 0, -2.1f), new(0.5f, 0, -0.6f), new(-0.6f, 0, -0.6f));
        var car = model.Parts.Part("Rival", new(-back, 0.3f, back), new(0, -45, 0));
        car.Transform.LocalScale = new(size);
        car.AddBody(model.Paint(black, Shaders.Unlit), model.Paint(pink, Shaders.Unlit));
        car.AddLamps(model.Paint("#FFF3E4", Shaders.Unlit));
        model.Dance(0.4f, car);
    }
}
