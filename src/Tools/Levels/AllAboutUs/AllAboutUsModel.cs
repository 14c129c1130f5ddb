using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The model of the AllAboutUs level in the menu: the fat frog with the piano and the trumpet in its belly.</summary>
internal static class AllAboutUsModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.28f, depth = 0.5f;
        var (green, yellow, blue, white, black) = (Flat("#1E8F1E"), Flat("#FFC51E"), Flat("#1E8FEA"), Flat("#FFF5E1"), Flat("#14213D"));
        var print = new PrintColors(white, black);
        model.Add("Cube", blue, new(0, -0.3f, 0), new(5.4f, 0.6f, 5.4f));
        model.AddWay("#14213D", new(-2.2f, 0, -1.9f), new(0, 0, -1.9f), new(0, 0, -1), new(2.2f, 0, -1));
        var frog = model.Parts.Part("Frog", new(-0.5f, 6 * size, 0.7f), new(0, -45, 0)).Sized(size);
        foreach (var outline in PrintedFrog.Fat) frog.Board(outline, default, 1, 1, depth, green);
        var front = frog.Part("Front", new(0, 0, -0.6f * depth));
        foreach (var line in PrintedFrog.FatLines) front.Draw(0, yellow, line);
        front.Draw(0, yellow, Outlines.Oval(3.1f, 10.2f, 2, 2));
        front.Draw(1, black, Outlines.Oval(3.3f, 9.85f, 1.4f, 0.6f));
        front.Draw(0, white, Outlines.Oval(0, 4.3f, 9.8f, 8));
        front.Sized(0.36f, new(-1.3f, 3.6f, -0.1f), 4).AddPiano(print, blue, 30, []);
        front.Sized(0.32f, new(1.9f, 5.6f, -0.4f), 26).AddTrumpet(print, yellow, []);
        model.Dance(0.35f, frog.Parent!);

        Material Flat(string color) => model.Paint(color, Shaders.Unlit);
    }
}
