using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the board game level: a corner of the board before the storm.</summary>
internal static class TheWarModel
{
    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#2A303E", new(0, -0.3f, 0), new(5.4f, 0.6f, 5.4f));
        for (var i = 0; i < 16; i++)
            model.Add("Cube", i / 4 % 2 == i % 2 ? "#EEEBD2" : "#9DB67C", new(-1.8f + i % 4 * 1.2f, 0.03f, -1.8f + i / 4 * 1.2f), new(1.2f, 0.06f, 1.2f));
        model.AddWay("#E83A3A", new(-2.4f, 0.06f, -1.8f), new(-0.6f, 0.06f, -1.8f), new(-0.6f, 0.06f, 0.6f), new(2.4f, 0.06f, 0.6f));
        var (ivory, red, slate) = (model.Paint("#FFF6E6"), model.Paint("#E83A3A"), model.Paint("#3C4A44"));
        SceneObject[] pieces =
        [
            Stand(BoardPieces.Pawn(0.8f, slate), -1.8f, 0.6f),
            Stand(BoardPieces.Knight(0.9f, slate, ivory), -1.8f, 1.8f),
            Stand(BoardPieces.Pawn(0.8f, slate), 0.6f, 1.8f),
            Stand(BoardPieces.Pawn(0.8f, slate), 1.8f, 1.8f),
            Stand(BoardPieces.Rook(0.9f, ivory, red), 1.3f, -1.4f),
        ];
        model.Dance(0.5f, pieces);

        SceneObject Stand(SceneObject piece, float x, float z)
        {
            piece.SetParent(model.Parts, keepWorldPose: false);
            piece.Transform.LocalPosition = new(x, 0.06f, z);
            return piece;
        }
    }
}
