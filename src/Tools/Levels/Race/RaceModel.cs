using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the night race: the path leads to the wolf, the faster one of the two cars.</summary>
internal static class RaceModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.2f, back = 1.3f;
        const string violet = "#6A35F0", night = "#1A0B3C";
        model.Add("Cube", violet, new(0, -0.2f, 0), new(5.4f, 0.4f, 5.4f));
        model.AddWay(night, new(1.9f, 0, -2.1f), new(0.5f, 0, -2.1f), new(0.5f, 0, -0.6f), new(-0.6f, 0, -0.6f));
        var car = model.Parts.Part("Wolf", new(-back, 0.3f, back), new(0, -45, 0));
        car.Transform.LocalScale = new(size, size, 1);
        car.AddWolf(new(Print("#FF6A1A"), Print(night), Print("#FFF0D8")));
        model.Dance(0.4f, car);

        Material Print(string color) => model.Paint(color, Shaders.Unlit);
    }
}
