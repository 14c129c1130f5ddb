using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the desert level: a slab of sand with a footprint, on which the king stands. The path leads through his robe.</summary>
internal static class DesertModel
{
    public static void Build(MenuModel model)
    {
        var (ink, red) = (model.Paint("#1F1B45", Shaders.Unlit), model.Paint("#EE642A", Shaders.Unlit));
        model.Add("Cube", "#F9DC98", new(0, 0.2f, 0), new(5.4f, 0.5f, 5.4f));
        model.AddWay("#1F1B45", new(-2.2f, 0.46f, -1.9f), new(-0.6f, 0.46f, -1.9f), new(-0.6f, 0.46f, -0.4f), new(0.9f, 0.46f, -0.4f));

        // The king faces the player.
        var king = new DesertKing(ink, red, model.Paint("#FFE8C4", Shaders.Unlit), layer: 0.02f).Standing(0.25f, 0);
        model.Parts.Part("King", new(0.9f, 0.46f, 0.9f), new(0, -45, 0)).Take(king);
        var print = new DesertKing(red, red, red, layer: 0).Print(0.13f, isLeft: false);
        model.Parts.Part("Print", new(1.7f, 0.47f, -1.7f), new(90, 20, 0)).Take(print);
        model.Dance(0.2f, [king]);
    }
}
