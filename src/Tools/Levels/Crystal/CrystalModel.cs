using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The model of the crystal level in the menu: the head of a dark cat with one eye open, and a kitten.</summary>
internal static class CrystalModel
{
    private static readonly string Head = Ink.Shape(Twofold([.. Ink.Round(new(0, -2.6f, 0), new(1.3f, -2.4f, 0), new(2.6f, -1.4f, 0), new(2.9f, 0.1f, 0),
        new(2.6f, 1.4f, 0)), new(2.7f, 3.3f, 0), .. Ink.Round(new(1.2f, 2.2f, 0), new(0.6f, 2.2f, 0), new(0, 2.2f, 0))]));

    public static void Build(MenuModel model)
    {
        const float size = 0.3f;
        var (fur, light) = (model.Paint("#262A5C"), model.Paint("#E9F7B4", Shaders.Unlit));
        // The chin points to the viewer.
        var head = model.Parts.Part("Head", default, new(0, -45, 0));
        head.Sheet(Head, new(0, -0.7f, 0), 1, 0.7f, fur);
        head.Sheet(Oval(0, 0, 6, 6), new(-1.3f, 0, 0.6f), size, 0.04f, light);
        head.Sheet(Lens(2, 5.4f), new(-1.3f, 0.04f, 0.6f), size, 0.04f, fur);
        head.Sheet(Ink.Stroke(Curve(new(-2.8f, 0.6f, 0.1f), new(0, -0.9f, 0.8f), new(2.8f, 0.6f, 0.1f))), new(1.3f, 0, 0.6f), size, 0.04f, light);
        model.AddWay("#FF4338", new(-1.2f, 0, -1.9f), new(0.3f, 0, -1.9f), new(0.3f, 0, -0.7f), new(1.8f, 0, -0.7f), new(1.8f, 0, 0.9f));
        var kitten = model.Parts.Part("Kitten", new(-1.4f, 0, 1.4f), new(0, -45, 0));
        foreach (var outline in CrystalKitten.Seated) kitten.Board(outline, default, 0.5f, 0.5f, 0.1f, model.Paint("#FFAE1A", Shaders.Unlit));
        model.Dance(0.35f, kitten);
    }
}
