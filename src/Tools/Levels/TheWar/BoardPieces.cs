using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The pieces on the board. From straight above each looks like a sign; its height is visible only from the side.</summary>
internal static class BoardPieces
{
    // Outlines of the chess symbols, one unit high and wide, as printed in newspapers.
    private const string PawnMark = "-0.3,-0.42 0.3,-0.42 0.3,-0.28 0.14,-0.18 0.1,0.02 0.2,0.12 0.22,0.3 0.12,0.44 -0.12,0.44 -0.22,0.3 -0.2,0.12 -0.1,0.02 "
        + "-0.14,-0.18 -0.3,-0.28";
    private const string RookMark = "-0.34,-0.42 0.34,-0.42 0.34,-0.28 0.24,-0.2 0.2,0.14 0.32,0.2 0.32,0.46 0.18,0.46 0.18,0.34 0.07,0.34 0.07,0.46 "
        + "-0.07,0.46 -0.07,0.34 -0.18,0.34 -0.18,0.46 -0.32,0.46 -0.32,0.2 -0.2,0.14 -0.24,-0.2 -0.34,-0.28";
    private const string BishopMark = "-0.32,-0.42 0.32,-0.42 0.32,-0.3 0.12,-0.22 0.1,-0.06 0.24,0.1 0.2,0.28 0.04,0.42 0.04,0.5 -0.04,0.5 -0.04,0.42 "
        + "-0.2,0.28 -0.24,0.1 -0.1,-0.06 -0.12,-0.22 -0.32,-0.3";
    private const string KnightMark = "-0.28,-0.42 0.3,-0.42 0.3,-0.3 0.24,-0.2 0.3,0.1 0.18,0.34 0.04,0.42 0.02,0.5 -0.08,0.4 -0.2,0.2 -0.38,0.02 "
        + "-0.34,-0.08 -0.24,-0.06 -0.08,0.02 -0.04,-0.02 -0.22,-0.24 -0.28,-0.3";
    private const string KnightOutline = "-0.5,0 0.5,0 0.5,0.3 0.36,0.45 0.2,1.2 0.35,1.65 0.85,1.4 1,1.7 0.6,2.35 "
        + "0.3,2.65 0.25,3.05 0,2.7 -0.35,2.4 -0.5,1.6 -0.4,0.45 -0.5,0.3";

    /// <summary>Builds the foot of a piece, `size` units wide. While the board is seen as a map, only the foot and its mark are visible.</summary>
    public static SceneObject Foot(float size, Material army, Material rim)
    {
        var foot = new SceneObject("Foot");
        foot.Solid("Cylinder 24", new(0, 0.05f, 0), new(size, 0.06f, size), rim);
        foot.Solid("Cylinder 24", new(0, 0.08f, 0), new(0.9f * size, 0.06f, 0.9f * size), army);
        return foot;
    }

    /// <summary>Builds the mark on a foot for a piece such as "Rook".</summary>
    public static SceneObject Mark(string piece, float size, Material ink)
    {
        var outline = piece switch { "Rook" => RookMark, "Bishop" => BishopMark, "Knight" => KnightMark, _ => PawnMark };
        var mark = new SceneObject("Mark");
        mark.Solid("Plate " + outline, new(0, 0.12f, 0), new(0.74f * size, 0.02f, 0.74f * size), ink);
        return mark;
    }

    public static SceneObject Pawn(float size, Material body)
    {
        var piece = new SceneObject("Pawn");
        piece.Solid("Cylinder 16", new(0, 0.12f * size, 0), new(0.9f * size, 0.24f * size, 0.9f * size), body);
        piece.Solid("Cylinder 12", new(0, 0.6f * size, 0), new(0.4f * size, 0.9f * size, 0.4f * size), body);
        piece.Solid("Sphere 12", new(0, 1.25f * size, 0), new(0.62f * size), body);
        return piece;
    }

    public static SceneObject Rook(float size, Material body, Material roof)
    {
        var piece = new SceneObject("Rook");
        piece.Solid("Cylinder 16", new(0, 0.15f * size, 0), new(1.1f * size, 0.3f * size, 1.1f * size), body);
        piece.Solid("Cylinder 16", new(0, 1.5f * size, 0), new(0.76f * size, 3 * size, 0.76f * size), body);
        piece.Solid("Cylinder 16", new(0, 3.1f * size, 0), new(1.06f * size, 0.3f * size, 1.06f * size), roof);
        piece.Solid("Cylinder 16", new(0, 3.25f * size, 0), new(0.72f * size, 0.04f * size, 0.72f * size), body);
        for (var i = 0; i < 6; i++)
            piece.Part("Side", default, new(0, i * 60, 0)).Solid("Cube", new(0, 3.4f * size, 0.42f * size), new(0.3f * size, 0.4f * size, 0.2f * size), roof);
        return piece;
    }

    public static SceneObject Bishop(float size, Material body, Material top)
    {
        var piece = new SceneObject("Bishop");
        piece.Solid("Cylinder 16", new(0, 0.12f * size, 0), new(size, 0.24f * size, size), body);
        piece.Solid("Cylinder 12", new(0, 1.2f * size, 0), new(0.5f * size, 2.2f * size, 0.5f * size), body);
        piece.Solid("Crystal 6", new(0, 2.6f * size, 0), new(0.8f * size, 1.3f * size, 0.8f * size), top);
        return piece;
    }

    public static SceneObject Knight(float size, Material body)
    {
        var piece = new SceneObject("Knight");
        piece.Solid("Cylinder 16", new(0, 0.15f * size, 0), new(1.1f * size, 0.3f * size, 1.1f * size), body);
        piece.Board(KnightOutline, default, size, size, 0.45f * size, body);
        return piece;
    }

    public static SceneObject King(float size, Material body, Material crown)
    {
        var piece = new SceneObject("King");
        piece.Solid("Cylinder 20", new(0, 0.2f * size, 0), new(1.5f * size, 0.4f * size, 1.5f * size), body);
        piece.Solid("Cylinder 16", new(0, 1.9f * size, 0), new(0.9f * size, 3.2f * size, 0.9f * size), body);
        piece.Solid("Sphere 16", new(0, 3.8f * size, 0), new(size), body);
        piece.Solid("Cylinder 8", new(0, 4.4f * size, 0), new(0.9f * size, 0.4f * size, 0.9f * size), crown);
        piece.Solid("Cube", new(0, 5 * size, 0), new(0.16f * size, 0.9f * size, 0.16f * size), crown);
        piece.Solid("Cube", new(0, 5.05f * size, 0), new(0.6f * size, 0.16f * size, 0.16f * size), crown);
        return piece;
    }

    /// <summary>Builds a king whose arm consists of loose parts; `arm` can let them fall.</summary>
    public static SceneObject StoneKing(float size, Material body, Material crown, out ScullController arm)
    {
        var piece = King(size, body, crown);
        var shoulder = piece.Part("Arm", new(0.6f * size, 2.9f * size, 0));
        for (var i = 0; i < 4; i++)
        {
            var stone = shoulder.Part("Stone", new(0.42f * size * i, -0.12f * size * i, 0));
            stone.Solid("Cube", default, new(0.44f * size, 0.4f * size, 0.4f * size), i == 3 ? crown : body);
            stone.Add<Body>(static stone => (stone.IsKinematic, stone.UsesGravity) = (true, true));
        }

        arm = piece.Add<ScullController>(controller => controller.rArm = shoulder.Transform);
        return piece;
    }
}
