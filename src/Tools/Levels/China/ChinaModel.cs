using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the papercut level: a sheet of white paper, on which the heads of the dragon and the lion eat the same noodle.</summary>
internal static class ChinaModel
{
    public static void Build(MenuModel model)
    {
        var (white, black) = (Paint("FBF7EC"), Paint("141A44"));
        var (cobalt, vermilion, gold) = (Paint("1F46C6"), Paint("E93A1D"), Paint("FFC62E"));
        model.Add("Cube", "#FFF8EC", new(0, 0.2f, 0), new(5.4f, 0.5f, 5.4f));
        model.AddWay("#3A0612", new(-2.2f, 0.46f, -1.9f), new(-0.2f, 0.46f, -1.9f), new(-0.2f, 0.46f, -0.7f), new(2, 0.46f, -0.7f));
        // The heads face the player.
        var heads = model.Parts.Part("Heads", new(0, 2, 0.7f), new(0, -45, 0));
        Vector3[] noodle = [.. PaperCut.Places("-0.8,-0.14 -0.3,-0.22 -0.26,-0.7 0,-0.95 0.26,-0.7 0.3,-0.4 0.8,-0.34")];
        heads.Sized(-0.13f, new(-1.5f, 0.2f, 0)).Cut(PaperDragon.Head, new(cobalt, white, white, black));
        heads.Sized(0.13f, new(1.5f, 0, 0)).Cut(PaperLion.Mouth + PaperLion.Face, new(vermilion, gold, white, black));
        foreach (var (layer, paint, width) in new[] { (8, cobalt, 0.24f), (9, gold, 0.15f) })
            heads.Draw(layer, paint, Ink.Stroke([.. Outlines.Curve(noodle).Select(point => point with { Z = width })]));
        model.Dance(0.2f, heads);

        Material Paint(string color) => model.Paint("#" + color, Shaders.Unlit);
    }
}
