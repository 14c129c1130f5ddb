using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Builds the menu's model of the desert level: a slab of sand with the thirsty king. His tongue is the path, and the oasis sits on his crown.
/// </summary>
internal static class DesertModel
{
    private const float Layer = 0.02f, Sheet = 0.01f;

    private static readonly Tuft Beard = Tuft.Between("0,1.3 0,0.9 0,0.4 0,0", "0.7,1.7 1.3,1.4 2,0.8 2.5,0", locks: 6, tips: 0);

    public static void Build(MenuModel model)
    {
        var (ink, furrow, tongue) = (model.Paint("#1B1440", Shaders.Unlit), model.Paint("#6E62CC", Shaders.Unlit), model.Paint("#CC2F3F", Shaders.Unlit));
        model.Add("Cube", "#FFE0B8", new(0, 0.2f, 0), new(5.4f, 0.5f, 5.4f));
        model.AddWay("#CC2F3F", new(-2.2f, 0.46f, -1.9f), new(-0.6f, 0.46f, -1.9f), new(-0.6f, 0.46f, -0.4f), new(0.5f, 0.46f, -0.4f), new(0.5f, 0.46f, 0.5f));

        var king = new SceneObject("King");
        foreach (var side in Pages.Sides)
        {
            king.Board(Beard.Outline(), default, side, 1, Sheet, ink);
            foreach (var line in Beard.Furrows()) king.Board(line, new(0, 0, -Layer), side, 1, Sheet, furrow);
        }

        king.Board("-0.17,1.2 0.17,1.2 0.2,0 -0.2,0", new(0, 0, -8 * Layer), 1, 1, Sheet, tongue);
        var head = king.Part("Head", new(0, 1, -2 * Layer));
        head.Take(new DesertKing(ink, ink, furrow, model.Paint("#FFC23C", Shaders.Unlit), model.Paint("#FFE9CF", Shaders.Unlit), tongue, Layer).Front(0.46f));
        var (water, oasis) = (model.Paint("#35B5AC", Shaders.Unlit), head.Part("Oasis", new(0, 2.4f, Layer)));
        oasis.Board(Outlines.Oval(0, 0, 2, 0.4f), default, 1, 1, Sheet, water);
        oasis.Part("Palm", new(0, 0, -Layer / 2)).Take(new DesertPalm(model.Paint("#0D6B55", Shaders.Unlit), water, 1).Palm(1.6f));
        model.Parts.Part("King", new(0.6f, 0.46f, 0.6f), new(0, -45, 0)).Take(king);
        model.Dance(0.2f, [king]);
    }
}
