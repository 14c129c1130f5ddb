using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat chess pieces of one colour. The middle of their foot is the origin.</summary>
internal sealed class ChessArmy(Material body, Material cut)
{
    // The pawn is 4.8 units high.
    private static readonly Vector3[] Pawn = Twofold([.. Foot, .. Curve(new(1.3f, 1.2f, 0), new(0.8f, 1.9f, 0), new(0.7f, 2.7f, 0)), new(1.2f, 2.75f, 0),
        new(1.2f, 3.05f, 0), .. Curve(new(0.8f, 3.1f, 0), new(1.15f, 3.7f, 0), new(0.95f, 4.4f, 0), new(0, 4.8f, 0))]);

    // The rook is 5.4 units high.
    private static readonly Vector3[] Rook = Twofold([.. Foot, .. Curve(new(1.3f, 1.2f, 0), new(1, 2.2f, 0), new(1, 3.5f, 0)), new(1.6f, 3.9f, 0),
        new(1.6f, 5.4f, 0), new(0.95f, 5.4f, 0), new(0.95f, 4.8f, 0), new(0.45f, 4.8f, 0), new(0.45f, 5.4f, 0), new(0, 5.4f, 0)]);

    // The bishop is 6.7 units high.
    private static readonly Vector3[] Bishop = Twofold([.. Foot, .. Curve(new(1.3f, 1.2f, 0), new(0.8f, 2.1f, 0), new(0.7f, 3.2f, 0)), new(1.2f, 3.25f, 0),
        new(1.2f, 3.6f, 0), .. Curve(new(0.8f, 3.65f, 0), new(1.25f, 4.5f, 0), new(0.9f, 5.6f, 0), new(0.2f, 6.2f, 0)),
        .. Curve(new(0.2f, 6.2f, 0), new(0.35f, 6.5f, 0), new(0, 6.7f, 0))]);

    // The fat king has a crown with a cross. He is 9.6 units high.
    private static readonly Vector3[] King = Twofold([new(2.7f, 0, 0), new(2.7f, 0.75f, 0), new(2.2f, 0.9f, 0), new(2.2f, 1.3f, 0),
        .. Curve(new(2.1f, 1.35f, 0), new(2.5f, 2.6f, 0), new(2.4f, 4.4f, 0), new(1.8f, 6, 0)), new(2.6f, 8.1f, 0), new(1.25f, 7.2f, 0), new(0.28f, 8.2f, 0),
        new(0.28f, 8.65f, 0), new(0.75f, 8.65f, 0), new(0.75f, 9.15f, 0), new(0.28f, 9.15f, 0), new(0.28f, 9.6f, 0), new(0, 9.6f, 0)]);

    private static Vector3[] Foot => [new(1.8f, 0, 0), new(1.8f, 0.55f, 0), new(1.4f, 0.7f, 0), new(1.4f, 1.1f, 0)];

    /// <summary>Adds a pawn with a face. It laughs, or it is frightened.</summary>
    public void AddPawn(SceneObject part, float size, bool laughs = true) => Add(part, Pawn, size, 4.1f, laughs);

    /// <summary>Adds a rook with a face. It laughs, or it is frightened.</summary>
    public void AddRook(SceneObject part, float size, bool laughs = true) => Add(part, Rook, size, 3.3f, laughs);

    /// <summary>Adds a bishop with a face. It laughs, or it is frightened.</summary>
    public void AddBishop(SceneObject part, float size, bool laughs = true) => Add(part, Bishop, size, 4.9f, laughs);

    // Adds a piece with a face. `eyes` is the height of its eyes.
    private void Add(SceneObject part, Vector3[] piece, float size, float eyes, bool laughs)
    {
        part.Sized(size).DrawCurved(0, body, Ink.Shape(piece));
        part.Sized(size, new(0, size * eyes, 0)).DrawAll(1, cut,
        [
            .. Pages.Sides.Select(static side => Oval(0.45f * side, 0, 0.3f, 0.4f)),
            laughs ? Blob(1, (-0.6f, -0.35f), (0, -0.45f), (0.6f, -0.35f), (0, -0.95f)) : Oval(0, -0.6f, 0.5f, 0.6f),
        ]);
    }

    /// <summary>Adds the king, who laughs.</summary>
    public void AddKing(SceneObject part, float size)
    {
        var king = part.Sized(size);
        king.DrawCurved(0, body, Ink.Shape(King));
        // The edge of the crown, the eyes and the mouth.
        king.DrawAll(1, cut,
        [
            Ink.Stroke(new Vector3(-1.75f, 5.95f, 0.16f), new Vector3(1.75f, 5.95f, 0.16f)),
            .. Pages.Sides.Select(static side =>
                Ink.Stroke(Curve(new(0.5f * side, 4.7f, 0.08f), new(0.9f * side, 5.15f, 0.26f), new(1.35f * side, 4.7f, 0.08f)))),
            Blob(1, (-1.6f, 4), (0, 3.7f), (1.6f, 4), (1.2f, 2.7f), (0, 2.1f), (-1.2f, 2.7f)),
        ]);
    }
}
