using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the ink level: a large hat with a fly on its tip.</summary>
internal static class SamuraiModel
{
    // Thickness of a layer of the drawing as a share of its usual thickness.
    private const float Thin = 0.2f;

    public static void Build(MenuModel model)
    {
        var (paper, ink, red, copper) = (Paint(SamuraiPaints.PaperColor), Paint(SamuraiPaints.InkColor), Paint(SamuraiPaints.RedColor),
            Paint(SamuraiPaints.CopperColor));
        model.Add("Cube", "#" + SamuraiPaints.RedColor, new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.AddWay("#" + SamuraiPaints.InkColor, new(-2, 0, -1.9f), new(0.3f, 0, -1.9f), new(0.3f, 0, -0.9f), new(2, 0, -0.9f));
        // The hat faces the player.
        var hat = model.Parts.Part("Hat", new(0.2f, 0.6f, 0.6f), new(0, -45, 0));
        hat.Transform.LocalScale = new(1, 1, Thin);
        var (body, print) = (new InkPrint(), new InkPrint());
        body.Draw(ink, "-2,-0.6 2,-0.6 1.2,0.6 -1.2,0.6");
        body.Show(hat.Part("Body", new(0, 0, 0.3f)));
        var figures = new InkFigures(paper, ink, red, copper);
        figures.DrawHat(print.At(0, 0.4f, 0.28f));
        print.Show(hat);
        var (place, fly) = (hat.Part("Fly", new(0, 3, -1)), new InkPrint());
        figures.DrawFly(fly.At(0, 0, 0.5f, -40));
        fly.Show(place);
        model.Dance(0.5f, place);

        Material Paint(string color) => model.Paint("#" + color, Shaders.Unlit);
    }
}
