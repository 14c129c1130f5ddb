/*
 * Turns half profiles of chess pieces, listed from the bottom up with x as the distance from the
 * axis, into shape texts. Turned closes a profile on the axis for a solid of revolution, and
 * Silhouette mirrors it into a flat outline. Several pieces share a profile and add their own top.
 * The knight is not symmetrical, so its outline is written out in full.
 */
using System.Numerics;

namespace Segno.Tools;

/// <summary>Outlines of the chess pieces: profiles for solid pieces, and silhouettes.</summary>
internal static class PieceOutlines
{
    /// <summary>
    /// Static initializers run in the order of the text, so these arrays must stay above the
    /// properties that read them, which would otherwise get null.
    /// </summary>
    private static readonly Vector2[] pawn = [new(0.58f, 0), new(0.58f, 0.16f), new(0.42f, 0.3f), new(0.28f, 0.54f), new(0.2f, 0.92f), new(0.36f, 1.02f),
        new(0.36f, 1.12f), new(0.22f, 1.17f), new(0.34f, 1.3f), new(0.38f, 1.46f), new(0.33f, 1.64f), new(0.18f, 1.79f)];
    private static readonly Vector2[] rook = [new(0.66f, 0), new(0.7f, 0.14f), new(0.62f, 0.28f), new(0.48f, 0.42f), new(0.4f, 0.8f), new(0.36f, 1.4f),
        new(0.4f, 1.96f), new(0.58f, 2.14f)];
    private static readonly Vector2[] bishop = [new(0.6f, 0), new(0.64f, 0.12f), new(0.56f, 0.26f), new(0.42f, 0.38f), new(0.26f, 0.76f), new(0.18f, 1.36f),
        new(0.2f, 1.54f), new(0.42f, 1.62f), new(0.42f, 1.72f), new(0.24f, 1.8f), new(0.38f, 2.04f), new(0.38f, 2.24f), new(0.24f, 2.58f), new(0.08f, 2.78f),
        new(0.14f, 2.88f), new(0.08f, 2.99f)];
    private static readonly Vector2[] stand = [new(0.64f, 0), new(0.68f, 0.12f), new(0.6f, 0.28f), new(0.46f, 0.42f)];
    private static readonly Vector2[] king = [new(0.74f, 0), new(0.78f, 0.16f), new(0.7f, 0.34f), new(0.52f, 0.5f), new(0.36f, 0.96f), new(0.26f, 1.7f),
        new(0.27f, 2.36f), new(0.54f, 2.48f), new(0.54f, 2.6f), new(0.32f, 2.68f), new(0.42f, 2.76f), new(0.42f, 2.84f), new(0.3f, 2.92f),
        new(0.36f, 3.24f), new(0.52f, 3.62f), new(0.48f, 3.74f), new(0.24f, 3.88f)];

    /// <summary>The shapes of the solid pieces, as names for <see cref="Segno.Engine.Mesh.Shape"/>.</summary>
    public static string SolidPawn { get; } = Turned(pawn);
    /// <summary>
    /// The wall rises to 2.62 and drops inside to 2.4, where Turned closes it with a flat floor, so
    /// the top is hollow. Battlements cannot be turned, so only the silhouette has them.
    /// </summary>
    public static string SolidRook { get; } = Turned([.. rook, new(0.6f, 2.62f), new(0.42f, 2.62f), new(0.42f, 2.4f)]);
    public static string SolidBishop { get; } = Turned(bishop);
    public static string SolidStand { get; } = Turned(stand);
    public static string SolidKing { get; } = Turned(king);

    /// <summary>The lower part of a rook whose upper part has broken off.</summary>
    public static string SolidStump { get; } = Turned([.. rook[..5], new(0.38f, 1.1f)]);

    /// <summary>Silhouettes of the pieces, for flat shapes such as <see cref="Parts.Board"/>.</summary>
    public static string Pawn { get; } = Silhouette(pawn);
    /// <summary>
    /// The notch from 0.36 to 0.13 appears on both sides once mirrored, and the last two points
    /// join their mirror images to form the middle battlement.
    /// </summary>
    public static string Rook { get; } = Silhouette([.. rook, new(0.6f, 2.8f), new(0.36f, 2.8f), new(0.36f, 2.54f), new(0.13f, 2.54f), new(0.13f, 2.8f)]);
    public static string Bishop { get; } = Silhouette(bishop);
    /// <summary>
    /// The queen shares the first 13 points of the king, up to a height of 2.92, so a change to
    /// those points alters both pieces.
    /// </summary>
    public static string Queen { get; } = Silhouette([.. king[..13], new(0.46f, 3.3f), new(0.72f, 3.86f), new(0.4f, 3.5f), new(0.26f, 4.04f), new(0.1f, 3.62f),
        new(0.13f, 3.96f), new(0.09f, 4.14f)]);
    public static string King { get; } = Silhouette([.. king, new(0.13f, 3.94f), new(0.09f, 4.16f), new(0.34f, 4.1f), new(0.34f, 4.4f), new(0.09f, 4.34f),
        new(0.15f, 4.66f)]);

    /// <summary>The outline of a knight's head, which looks to the right.</summary>
    public const string Horse = "0.42,0.4 0.5,0.7 0.46,1 0.36,1.24 0.4,1.42 0.58,1.42 0.84,1.2 1,1.2 1.1,1.36 1.06,1.6 0.82,1.88 0.62,2.2 0.46,2.42 0.46,2.82 "
        + "0.22,2.54 0,2.56 -0.3,2.38 -0.52,2.02 -0.62,1.54 -0.58,1.04 -0.46,0.66 -0.44,0.4";

    /// <summary>
    /// The head runs from its right lower corner round to its left one, so it fits between the
    /// right and the left side of the foot.
    /// </summary>
    public static string Knight { get; } = "-0.64,0 0.64,0 0.68,0.12 0.6,0.28 " + Horse + " -0.6,0.28 -0.68,0.12";

    private static string Turned(IEnumerable<Vector2> half)
    {
        Vector2[] side = [.. half];
        // A narrow top gets a tip 0.04 higher, and a wide one is closed flat: the pawn ends at
        // 0.18, 1.79 and gets 0, 1.83, while the king stays at 3.88. The profile needs at least
        // one point.
        return "Turned " + Ink.Shape([Vector2.Zero, .. side, new(0, side[^1].Y + (side[^1].X < 0.2f ? 0.04f : 0))]);
    }

    /// <summary>
    /// The right side runs upwards and its mirror image back down, which gives one closed loop. A
    /// point on the axis would appear twice, so the profiles stop short of it.
    /// </summary>
    private static string Silhouette(Vector2[] half) => Ink.Shape(half.Concat(half.Reverse().Select(static place => place with { X = -place.X })));
}
