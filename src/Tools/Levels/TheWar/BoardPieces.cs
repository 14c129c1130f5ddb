using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>What stands on the board. From straight above each is a sign; only from the side one sees how high it is.</summary>
internal static class BoardPieces
{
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

    /// <summary>A stone king with an arm of loose parts, which one may let go.</summary>
    public static SceneObject King(float size, Material body, Material crown, out ScullController arm)
    {
        var piece = new SceneObject("King");
        piece.Solid("Cylinder 20", new(0, 0.2f * size, 0), new(1.5f * size, 0.4f * size, 1.5f * size), body);
        piece.Solid("Cylinder 16", new(0, 1.9f * size, 0), new(0.9f * size, 3.2f * size, 0.9f * size), body);
        piece.Solid("Sphere 16", new(0, 3.8f * size, 0), new(size), body);
        piece.Solid("Cylinder 8", new(0, 4.4f * size, 0), new(0.9f * size, 0.4f * size, 0.9f * size), crown);
        piece.Solid("Cube", new(0, 5 * size, 0), new(0.16f * size, 0.9f * size, 0.16f * size), crown);
        piece.Solid("Cube", new(0, 5.05f * size, 0), new(0.6f * size, 0.16f * size, 0.16f * size), crown);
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
