using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The chess pieces: solid ones, and printed marks for the view from above.</summary>
internal static class BoardPieces
{
    // The outlines of the marks, as in printed chess diagrams. Each fits into a square of one unit.
    private const string PawnMark = "-0.3,-0.42 0.3,-0.42 0.3,-0.28 0.14,-0.18 0.1,0.02 0.2,0.12 0.22,0.3 0.12,0.44 -0.12,0.44 -0.22,0.3 -0.2,0.12 -0.1,0.02 "
        + "-0.14,-0.18 -0.3,-0.28";
    private const string RookMark = "-0.34,-0.42 0.34,-0.42 0.34,-0.28 0.24,-0.2 0.2,0.14 0.32,0.2 0.32,0.46 0.18,0.46 0.18,0.34 0.07,0.34 0.07,0.46 "
        + "-0.07,0.46 -0.07,0.34 -0.18,0.34 -0.18,0.46 -0.32,0.46 -0.32,0.2 -0.2,0.14 -0.24,-0.2 -0.34,-0.28";
    private const string BishopMark = "-0.32,-0.42 0.32,-0.42 0.32,-0.3 0.12,-0.22 0.1,-0.06 0.24,0.1 0.2,0.28 0.04,0.42 0.04,0.5 -0.04,0.5 -0.04,0.42 "
        + "-0.2,0.28 -0.24,0.1 -0.1,-0.06 -0.12,-0.22 -0.32,-0.3";
    private const string KnightMark = "-0.28,-0.42 0.3,-0.42 0.3,-0.3 0.24,-0.2 0.3,0.1 0.18,0.34 0.04,0.42 0.02,0.5 -0.08,0.4 -0.2,0.2 -0.38,0.02 "
        + "-0.34,-0.08 -0.24,-0.06 -0.08,0.02 -0.04,-0.02 -0.22,-0.24 -0.28,-0.3";
    private const string Mane = "0.3,2.6 0,2.62 -0.34,2.42 -0.58,2.04 -0.68,1.54 -0.62,1 -0.44,1.06 -0.46,1.52 -0.36,1.92 -0.14,2.22 0.16,2.36";
    private const string Crack = "0,0 0.14,0.3 0.02,0.52 0.2,0.86 0.1,1.1 0.26,1.5 0,1.14 0.08,0.88 -0.1,0.54 0.02,0.32";
    private const string Cross = "-0.12,0 0.12,0 0.08,0.22 0.34,0.16 0.34,0.48 0.08,0.42 0.14,0.74 -0.14,0.74 -0.08,0.42 -0.34,0.48 -0.34,0.16 -0.08,0.22";

    /// <summary>Builds the foot of a piece, `size` units wide.</summary>
    public static SceneObject Foot(float size, Material army, Material rim)
    {
        var foot = new SceneObject("Foot");
        foot.Solid("Cylinder 24", new(0, 0.05f, 0), new(size, 0.06f, size), rim);
        foot.Solid("Cylinder 24", new(0, 0.08f, 0), new(0.9f * size, 0.06f, 0.9f * size), army);
        return foot;
    }

    /// <summary>Builds the flat symbol on the base of a chess piece. `piece` is the name of the piece, such as "Rook".</summary>
    public static SceneObject Mark(string piece, float size, Material ink)
    {
        var outline = piece switch { "Rook" => RookMark, "Bishop" => BishopMark, "Knight" => KnightMark, _ => PawnMark };
        var mark = new SceneObject("Mark");
        if (piece == "King")
        {
            mark.Solid("Plate " + PieceOutlines.King, new(0, 0.12f, -0.38f * size), new(0.24f * size, 0.02f, 0.17f * size), ink);
            return mark;
        }

        mark.Solid("Plate " + outline, new(0, 0.12f, 0), new(0.74f * size, 0.02f, 0.74f * size), ink);
        return mark;
    }

    public static SceneObject Pawn(float size, Material body)
    {
        var piece = new SceneObject("Pawn");
        piece.Solid(PieceOutlines.SolidPawn, default, new(size), body);
        return piece;
    }

    public static SceneObject Rook(float size, Material body, Material roof, bool isCracked = false)
    {
        var piece = new SceneObject("Rook");
        piece.Solid(PieceOutlines.SolidRook, default, new(size), body);
        for (var i = 0; i < 5; i++)
        {
            // One battlement of a cracked tower is missing.
            if (isCracked && i == 2) continue;
            var around = Vector3.Transform(new Vector3(0, 0, 0.5f), Maths.FromEuler(new(0, i * 72, 0)));
            piece.Solid("Cube", (around + new Vector3(0, 2.72f, 0)) * size, new Vector3(0.42f, 0.3f, 0.2f) * size, roof, new(0, i * 72, 0));
        }

        if (isCracked) piece.Board(Crack, new Vector3(-0.1f, 0.66f, -0.4f) * size, size, size, 0.1f * size, roof);
        return piece;
    }

    /// <summary>Builds a rook that has broken off its stump and fallen over.</summary>
    public static SceneObject BrokenRook(float size, Material body, Material roof)
    {
        var piece = new SceneObject("Broken rook");
        piece.Solid(PieceOutlines.SolidStump, default, new(size), body);
        for (var i = 0; i < 3; i++)
            piece.Solid("Crystal 5", new Vector3(0.2f * (i - 1), 1.08f, 0.12f * (i % 2)) * size, new Vector3(0.3f, 0.5f + 0.3f * (i % 2), 0.3f) * size, body,
                new(0, 40 * i, 14 * (i - 1)));
        var top = piece.Part("Top", new Vector3(0.8f, 0.52f, 0.3f) * size, new(0, -52, -98));
        top.Part("Lies", new Vector3(0, -2.2f, 0) * size).Take(Rook(size, body, roof, isCracked: true));
        return piece;
    }

    public static SceneObject Bishop(float size, Material body, Material top)
    {
        var piece = new SceneObject("Bishop");
        piece.Solid(PieceOutlines.SolidBishop, default, new(size), body);
        piece.Solid("Cylinder 14", new Vector3(0.06f, 2.26f, 0) * size, new Vector3(0.78f, 0.07f, 0.74f) * size, top, new(0, 0, 38));
        return piece;
    }

    public static SceneObject Knight(float size, Material body, Material mane)
    {
        var piece = new SceneObject("Knight");
        piece.Solid(PieceOutlines.SolidStand, default, new(size), body);
        piece.Board(PieceOutlines.Horse, default, size, size, 0.34f * size, body);
        // A smaller, thicker board makes the head look rounder.
        piece.Board(PieceOutlines.Horse, new Vector3(0.02f, 0.22f, 0) * size, 0.84f * size, 0.84f * size, 0.54f * size, body);
        piece.Board(Mane, default, size, size, 0.2f * size, mane);
        piece.Solid("Cylinder 8", new Vector3(0.5f, 1.9f, 0) * size, new Vector3(0.16f, 0.6f, 0.16f) * size, mane, new(90, 0, 0));
        return piece;
    }

    public static SceneObject King(float size, Material body, Material crown)
    {
        var piece = new SceneObject("King");
        piece.Solid(PieceOutlines.SolidKing, default, new(size), body);
        piece.Solid("Cylinder 14", new Vector3(0, 3.66f, 0) * size, new Vector3(1.08f, 0.12f, 1.08f) * size, crown);
        piece.Board(Cross, new Vector3(0, 3.86f, 0) * size, size, size, 0.2f * size, crown);
        return piece;
    }

    /// <summary>Lays a piece on its side, with its middle above the origin. `yaw` is the direction of its head, in degrees from straight ahead.</summary>
    /// <param name="radius">Radius of the piece's foot in world units.</param>
    public static SceneObject Lying(SceneObject piece, float radius, float height, float yaw)
    {
        // The head is narrower than the foot, so the lying piece slopes down towards its head.
        const float slope = 7;
        var lying = new SceneObject("Lying");
        lying.Part("Side", new(0, 0.8f * radius, 0), new(90 + slope, yaw, 0)).Part("Middle", new(0, -height / 2, 0)).Take(piece);
        return lying;
    }

    /// <summary>Lets a standing piece fall onto its side. The piece lies from the time `lands` until it stands up again.</summary>
    /// <param name="radius">Radius of the piece's foot in world units.</param>
    /// <param name="yaw">The direction in which the piece falls, in degrees. With 0, its head falls to the right.</param>
    /// <param name="stands">The time in seconds at which the piece stands up; null for never.</param>
    /// <param name="angle">How far the piece turns in degrees. The head is narrower than the foot, so a lying piece has turned by more than a quarter.</param>
    public static SceneObject Toppling(SceneObject piece, float radius, float yaw, double lands, double? stands = null, float seconds = 0.5f, float angle = 97)
    {
        var toppling = new SceneObject("Toppling");
        var tips = toppling.Part("Direction", default, new(0, yaw, 0)).Part("Rim", new(radius, 0, 0)).Ticks(lands - seconds, seconds, 1, new(0, 0, -angle), Ease.InQuad);
        if (stands is { } time) tips = tips.Part("Stands up", default).Ticks(time, 0.45f, 1, new(0, 0, angle), Ease.OutBack);
        tips.Part("Back", new(-radius, 0, 0)).Take(piece);
        return toppling;
    }

    /// <summary>Builds a king whose arm consists of loose parts. `arm` can let them fall.</summary>
    public static SceneObject StoneKing(float size, Material body, Material crown, out ScullController arm)
    {
        var piece = King(size, body, crown);
        // The arm holds a sceptre.
        var shoulder = piece.Part("Arm", new(0.3f * size, 2.1f * size, 0));
        (float X, float Y, float Width, float Height)[] stones = [(0.12f, 0, 0.5f, 0.5f), (0.48f, 0.06f, 0.46f, 0.36f), (0.8f, 0.3f, 0.34f, 0.44f), (0.86f, 0.8f, 0.3f, 0.9f)];
        foreach (var (i, (x, y, width, height)) in stones.Index())
        {
            var stone = shoulder.Part("Stone", new(x * size, y * size, 0));
            stone.Solid(i == 3 ? "Crystal 6" : "Facets 8", default, new Vector3(width, height, 0.4f) * size, i == 3 ? crown : body);
            stone.Add<Body>(static stone =>
            {
                stone.IsKinematic = true;
                stone.UsesGravity = true;
            });
        }

        arm = piece.Add<ScullController>(controller => controller.rArm = shoulder.Transform);
        return piece;
    }
}
