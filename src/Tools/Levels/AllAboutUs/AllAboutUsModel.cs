using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The model of the level in the menu: the fat frog, whose belly shows a blue and a yellow half.</summary>
internal static class AllAboutUsModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.36f;
        var (green, yellow, blue, black) = (model.Paint("#1E8F1E", Shaders.Unlit), model.Paint("#FFC51E", Shaders.Unlit), model.Paint("#1E8FEA", Shaders.Unlit), model.Paint("#14213D", Shaders.Unlit));
        model.Add("Cylinder 40", blue, new(0, -0.3f, 0), new(5.8f, 0.6f, 5.8f));
        model.AddWay("#14213D", new(-2.2f, 0, -1.5f), new(-0.1f, 0, -1.5f), new(-0.1f, 0, -0.6f), new(2.3f, 0, -0.6f));
        var frog = model.Parts.Part("Frog", new(-0.4f, 0.3f, 0.9f), new(0, -45, 0));
        foreach (var outline in PrintedFrog.Fat) frog.Board(outline, default, size, size, 0.5f, green);
        frog.Board(Outlines.Oval(0, 4.3f, 7, 6), new(0, 0, -0.3f), size, size, 0.06f, yellow);
        frog.Board(Outlines.Oval(3.1f, 10.2f, 2, 2), new(0, 0, -0.3f), size, size, 0.06f, yellow);
        frog.Board(Outlines.Oval(3.3f, 9.9f, 1.4f, 0.5f), new(0, 0, -0.36f), size, size, 0.06f, black);
        model.Dance(0.35f, frog);
    }
}
