using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the papercut level: a sheet of white paper, from which the head of a golden dragon rises.</summary>
internal static class ChinaModel
{
    public static void Build(MenuModel model)
    {
        var (gold, red) = (model.Paint("#FFC42E", Shaders.Unlit), model.Paint("#D9161F", Shaders.Unlit));
        var colors = new CutColors(gold, red);
        model.Add("Cube", "#FFF8EC", new(0, 0.2f, 0), new(5.4f, 0.5f, 5.4f));
        model.AddWay("#3A0612", new(-2.2f, 0.46f, -1.9f), new(-0.2f, 0.46f, -1.9f), new(-0.2f, 0.46f, -0.7f), new(2, 0.46f, -0.7f));
        // The head faces the player.
        var head = model.Parts.Part("Head", new(0.3f, 2.3f, 1), new(0, -45, 0));
        head.Sized(0.23f).Cut(PaperDragon.Head, colors);
        model.Dance(0.2f, head);
    }
}
