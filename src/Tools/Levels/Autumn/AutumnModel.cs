using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the autumn level: a red kite whose string ends at a tiny house.</summary>
internal static class AutumnModel
{
    public static void Build(MenuModel model)
    {
        const string cream = "#F3E5C6", night = "#181A2E", red = "#E03A1E";
        var (paper, ink, cloth) = (model.Paint(cream, Shaders.Unlit), model.Paint(night, Shaders.Unlit), model.Paint(red, Shaders.Unlit));
        model.Add("Cube", cream, new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.AddWay(night, new(-2.2f, 0, -1.9f), new(0.6f, 0, -1.9f), new(0.6f, 0, -0.5f), new(2.2f, 0, -0.5f));
        // The drawing faces the viewer.
        var drawing = model.Parts.Part("Drawing", new(0, 0, 0.8f), new(0, -45, 0));
        drawing.Board(StormThings.House, new(1.7f, 0.04f, 0), 0.09f, 0.09f, 0.1f, ink);
        drawing.Board(Ink.Stroke(Ink.Round(new(-0.7f, 3.3f, 0.05f), new(0.4f, 1.7f, 0.07f), new(1.2f, 1.3f, 0.07f), new(1.7f, 1.2f, 0.05f))),
            new(0, 0, -0.1f), 1, 1, 0.03f, ink);
        var kite = drawing.Part("Kite", new(-0.7f, 3.3f, 0), new(0, 0, -24));
        kite.Board(StormThings.Kite, default, 0.17f, 0.17f, 0.1f, cloth);
        kite.Board(Woodcut.Groove(new(0, 10), new(0, -17), 0.7f), new(0, 0, -0.1f), 0.17f, 0.17f, 0.02f, paper);
        kite.Board(Woodcut.Groove(new(-8, 0), new(8, 0), 0.7f), new(0, 0, -0.1f), 0.17f, 0.17f, 0.02f, paper);
        kite.Sways(0, 1.2f, -1, new(0, 0, 7));
    }
}
