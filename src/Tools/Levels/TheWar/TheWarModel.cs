using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the board game level: a red king on a board of four squares, with a long shadow.</summary>
internal static class TheWarModel
{
    public static void Build(MenuModel model)
    {
        const float square = 2.7f, size = 0.68f * PieceOutlines.Unit;
        for (var i = 0; i < 4; i++)
            model.Add("Cube", i is 0 or 3 ? "#EFE9DC" : "#1C1C26", new((i % 2 - 0.5f) * square, -0.3f, (i / 2 - 0.5f) * square), new(square, 0.6f, square));
        model.AddWay("#DC3220", new(-2.4f, 0, -1.8f), new(-0.6f, 0, -1.8f), new(-0.6f, 0, 0.6f), new(2.4f, 0, 0.6f));
        var king = new SceneObject("King");
        king.SetParent(model.Parts, keepWorldPose: false);
        king.Transform.LocalPosition = new(-1.6f, 0, 1.6f);
        king.Part("Turned", default, new(0, -45, 0)).Board(PieceOutlines.King, default, size, size, 0.3f, model.Paint("#DC3220", Shaders.Unlit));
        model.Dance(0.5f, [king]);
    }
}
