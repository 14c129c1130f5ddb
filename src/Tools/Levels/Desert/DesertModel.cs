using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the desert level: a slab of sand with the king's head. An oasis stands on his crown.</summary>
internal static class DesertModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.19f;
        var ink = model.Paint("#1F1B45", Shaders.Unlit);
        model.Add("Cube", "#F9DC98", new(0, 0.2f, 0), new(5.4f, 0.5f, 5.4f));
        model.AddWay("#1F1B45", new(-2.2f, 0.46f, -1.9f), new(-0.6f, 0.46f, -1.9f), new(-0.6f, 0.46f, -0.4f), new(0.9f, 0.46f, -0.4f));

        var king = new SceneObject("King");
        king.Board(DesertKing.Curves("-1.1,3.4 -1.8,1.6 -4.6,0 | 6,0 3.4,1.6 2,4"), new(0, 0, -0.04f), 2 * size, 2 * size, 0.01f, ink);
        var head = king.Part("Head", new(0, 6.6f * size, 0));
        head.Take(new DesertKing(ink, ink, model.Paint("#6A5FC4", Shaders.Unlit), model.Paint("#FFC23C", Shaders.Unlit), model.Paint("#FFE8C4", Shaders.Unlit),
            model.Paint("#F0604B", Shaders.Unlit), layer: 0.02f).Profile(size));
        var oasis = head.Part("Oasis", new(0, 10 * size, -0.1f));
        var water = model.Paint("#35B5AC", Shaders.Unlit);
        oasis.Board(Outlines.Oval(0, 0, 5, 1.2f), default, size, size, 0.01f, water);
        oasis.Part("Palm", new(0, 0, -0.02f)).Take(new DesertPalm(model.Paint("#0C5A4C", Shaders.Unlit), water, 1).Palm(7 * size));
        model.Parts.Part("King", new(0.7f, 0.46f, 0.7f), new(0, -45, 0)).Take(king);
        model.Dance(0.2f, [king]);
    }
}
