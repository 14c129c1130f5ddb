using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the paper level: the sheet with its bent corner.</summary>
internal static class BeginningModel
{
    public static void Build(MenuModel model)
    {
        var (white, shade, red, dark, hole) = (Paint("FFF4DF"), Paint("EBD9BA"), Paint("F4442E"), Paint("C92B25"), Paint("2B1238"));
        model.Add("Cube", "#0E9C9A", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.AddWay("#2B1238", new(-2, 0, -1.9f), new(0.3f, 0, -1.9f), new(0.3f, 0, -0.9f), new(2, 0, -0.9f));
        // The sheet faces the player.
        var sheet = model.Parts.Part("Sheet", new(0, 0.1f, 0.8f), new(0, -45, 0));
        sheet.Draw(0, white, "-2.1,0 -2.1,4.3 -0.6,4.3 -0.2,0");
        sheet.Draw(0, shade, "-0.6,4.3 0.4,4.3 2.1,2.3 2.1,0 -0.2,0");
        sheet.Draw(1, dark, "0.4,4.3 1.2,3.4 0.1,2.6");
        sheet.Draw(1, red, "1.2,3.4 2.1,2.3 0.1,2.6");
        foreach (var x in new[] { -1.5f, -0.5f }) sheet.Draw(1, hole, Outlines.Oval(x, 2.7f, 0.7f, 0.7f));
        model.Dance(0.5f, sheet);

        Material Paint(string color) => model.Paint("#" + color, Shaders.Unlit);
    }
}
