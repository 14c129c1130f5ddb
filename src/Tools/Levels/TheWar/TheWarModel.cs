/*
 * Builds the menu scene: a chequered board, a red way across it, and the pieces on top. `Stand`
 * attaches each piece to `model.Parts` and places it on the board, and `CrownedPawn` assembles the
 * main figure. The standing pieces are collected for `Dance`, which the fallen king is left out
 * of.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the board game level: the crowned golden pawn on a corner of the board, with a fallen king beside it.</summary>
internal static class TheWarModel
{
    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#A8683C", new(0, -0.3f, 0), new(5.4f, 0.6f, 5.4f));
        // `i % 4` gives the column and `i / 4` the row; squares with equal parity are light. So 5
        // is column 1, row 1: light, at (-0.6, -0.6).
        for (var i = 0; i < 16; i++)
            model.Add("Cube", i / 4 % 2 == i % 2 ? "#EEE6F4" : "#8C7CC0", new(-1.8f + i % 4 * 1.2f, 0.03f, -1.8f + i / 4 * 1.2f), new(1.2f, 0.06f, 1.2f));
        model.AddWay("#E83A3A", new(-2.4f, 0.06f, -1.8f), new(-0.6f, 0.06f, -1.8f), new(-0.6f, 0.06f, 0.6f), new(2.4f, 0.06f, 0.6f));
        var ivory = model.Paint("#FFF6E6");
        var red = model.Paint("#E83A3A");
        var slate = model.Paint("#3A2C60");
        SceneObject[] pieces =
        [
            Stand(CrownedPawn(model), 1.2f, -1),
            Stand(BoardPieces.Pawn(0.7f, slate), 0.6f, 1.9f),
            Stand(BoardPieces.Pawn(0.7f, red), 1.8f, 1.9f),
            Stand(BoardPieces.Knight(0.8f, ivory, red), -1.9f, 1.8f),
        ];
        Stand(BoardPieces.Lying(BoardPieces.King(0.6f, slate, ivory), 0.45f, 2.6f, 150), -1.8f, -0.4f);
        model.Dance(0.5f, pieces);

        SceneObject Stand(SceneObject piece, float x, float z)
        {
            piece.SetParent(model.Parts, keepWorldPose: false);
            // 0.06 is the top of the squares, whose centre is at 0.03 and whose height is 0.06.
            piece.Transform.LocalPosition = new(x, 0.06f, z);
            return piece;
        }
    }

    // Builds the golden pawn with its crown. It looks at the viewer.
    private static SceneObject CrownedPawn(MenuModel model)
    {
        const float scale = 0.46f;
        var gold = model.Paint("#FFC41E");
        var shine = model.Paint("#FFE47A");
        var white = model.Paint("#FFFFFF");
        var piece = new SceneObject("Crowned pawn");
        var pawn = piece.Part("Small", default);
        pawn.Transform.LocalScale = new(scale);
        pawn.Take(new GoldenPawn(gold, shine, white, model.Paint("#3A2408")).BuildFigure(out var face));
        face.Transform.LocalEulerAngles = new(0, 135, 0);
        // The crown hangs under the scaled `pawn`, so its height is in unscaled pawn units and it
        // shrinks along.
        pawn.Part("Head", new(0, GoldenPawn.Size * (GoldenPawn.Height - 0.12f), 0))
            .Take(GoldCrown.Build(1.5f, gold, shine, white, model.Paint("#E83A3A"), model.Paint("#2C6FC4")));
        return piece;
    }
}
