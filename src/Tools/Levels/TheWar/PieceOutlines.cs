using System.Numerics;

namespace Segno.Tools;

/// <summary>Silhouettes of chess pieces, for flat shapes such as <see cref="Parts.Board"/>. The middle of the foot is the origin.</summary>
internal static class PieceOutlines
{
    /// <summary>The size at which the base of a king is 1.84 units wide. The outlines are larger, because their corners are rounded to 0.01 units.</summary>
    public const float Unit = 0.1f;

    // The right side of each piece, from the foot to the top.
    private static readonly Vector2[] pawn =
    [
        new(0.62f, 0), new(0.62f, 0.14f), new(0.5f, 0.2f), .. Curve(new(0.5f, 0.28f), new(0.28f, 0.54f), new(0.2f, 0.96f)), new(0.4f, 1), new(0.4f, 1.1f), new(0.2f, 1.14f),
        .. Curve(new(0.24f, 1.18f), new(0.37f, 1.36f), new(0.36f, 1.56f), new(0.22f, 1.74f), new(0.06f, 1.8f)),
    ];
    private static readonly Vector2[] king =
    [
        new(0.92f, 0), new(0.92f, 0.2f), new(0.8f, 0.26f), new(0.8f, 0.4f), .. Curve(new(0.66f, 0.46f), new(0.42f, 0.94f), new(0.31f, 1.6f), new(0.28f, 2.28f)),
        new(0.56f, 2.34f), new(0.56f, 2.48f), new(0.34f, 2.52f), new(0.34f, 2.62f), new(0.46f, 2.66f), new(0.46f, 2.78f),
        .. Curve(new(0.28f, 2.82f), new(0.35f, 3.22f), new(0.55f, 3.66f)), .. Curve(new(0.5f, 3.72f), new(0.34f, 3.86f), new(0.09f, 3.92f)),
        new(0.09f, 4.2f), new(0.32f, 4.2f), new(0.32f, 4.4f), new(0.09f, 4.4f), new(0.09f, 4.72f),
    ];

    public static string Pawn { get; } = Both(pawn);
    public static string King { get; } = Both(king);

    /// <summary>Returns the left (`side` -1) or the right half (`side` 1) of the king.</summary>
    public static string HalfKing(int side) =>
        Ink.Shape([Vector2.Zero, .. king.Select(place => new Vector2(side * place.X, place.Y) / Unit), new(0, king[^1].Y / Unit)]);

    private static string Both(Vector2[] half) =>
        Ink.Shape(half.Concat(half.Reverse().Select(static place => place with { X = -place.X })).Select(static place => place / Unit));

    private static IEnumerable<Vector2> Curve(params Vector2[] places) =>
        Ink.Round([.. places.Select(static place => new Vector3(place, 0))]).Select(static place => new Vector2(place.X, place.Y));
}
