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
        // The head is round.
        .. Enumerable.Range(0, 25).Select(static step => MathF.SinCos((-50 + 5.6f * step) * MathF.PI / 180))
            .Select(static way => new Vector2(0.37f * way.Cos, 1.45f + 0.37f * way.Sin)),
    ];
    private static readonly Vector2[] king =
    [
        new(0.92f, 0), new(0.92f, 0.2f), new(0.8f, 0.26f), new(0.8f, 0.4f), .. Curve(new(0.66f, 0.46f), new(0.42f, 0.94f), new(0.31f, 1.6f), new(0.28f, 2.28f)),
        new(0.56f, 2.34f), new(0.56f, 2.48f), new(0.34f, 2.52f), new(0.34f, 2.62f), new(0.46f, 2.66f), new(0.46f, 2.78f),
        .. Curve(new(0.28f, 2.82f), new(0.35f, 3.22f), new(0.55f, 3.66f)), .. Curve(new(0.5f, 3.72f), new(0.34f, 3.86f), new(0.09f, 3.92f)),
        new(0.09f, 4.2f), new(0.32f, 4.2f), new(0.32f, 4.4f), new(0.09f, 4.4f), new(0.09f, 4.72f),
    ];

    private static readonly Vector2[] rook =
    [
        new(0.84f, 0), new(0.84f, 0.2f), new(0.72f, 0.26f), new(0.72f, 0.4f), .. Curve(new(0.6f, 0.46f), new(0.46f, 0.9f), new(0.42f, 1.76f)), new(0.66f, 1.92f),
        new(0.66f, 2.6f), new(0.38f, 2.6f), new(0.38f, 2.34f), new(0.17f, 2.34f), new(0.17f, 2.6f),
    ];

    private static readonly Vector2[] bishop =
    [
        new(0.84f, 0), new(0.84f, 0.2f), new(0.72f, 0.26f), new(0.72f, 0.4f), .. Curve(new(0.58f, 0.46f), new(0.34f, 0.94f), new(0.22f, 1.9f)), new(0.5f, 1.96f),
        new(0.5f, 2.1f), new(0.26f, 2.14f), .. Curve(new(0.3f, 2.2f), new(0.46f, 2.5f), new(0.36f, 2.92f), new(0.08f, 3.26f)),
        .. Curve(new(0.15f, 3.36f), new(0.12f, 3.5f), new(0.03f, 3.56f)),
    ];

    private static readonly Vector2[] queen =
    [
        new(0.9f, 0), new(0.9f, 0.2f), new(0.78f, 0.26f), new(0.78f, 0.4f), .. Curve(new(0.64f, 0.46f), new(0.38f, 0.94f), new(0.26f, 2.16f)), new(0.54f, 2.22f),
        new(0.54f, 2.36f), new(0.3f, 2.4f), .. Curve(new(0.28f, 2.5f), new(0.36f, 2.96f), new(0.68f, 3.54f)), new(0.42f, 3.3f), new(0.3f, 3.72f), new(0.14f, 3.36f),
        new(0.04f, 3.84f),
    ];

    // The whole outline of a knight, which looks to the left.
    private static readonly Vector2[] knight =
    [
        new(-0.84f, 0), new(0.84f, 0), new(0.84f, 0.2f), new(0.72f, 0.26f), new(0.72f, 0.4f),
        .. Curve(new(0.7f, 0.5f), new(0.86f, 1.1f), new(0.82f, 1.8f), new(0.52f, 2.46f), new(0.06f, 2.84f)), new(0, 3.2f), new(-0.22f, 2.82f),
        .. Curve(new(-0.3f, 2.74f), new(-0.56f, 2.42f), new(-0.84f, 1.98f), new(-1.14f, 1.66f), new(-1.12f, 1.4f), new(-0.9f, 1.3f)), new(-0.7f, 1.44f),
        .. Curve(new(-0.6f, 1.5f), new(-0.3f, 1.58f), new(-0.06f, 1.8f)), .. Curve(new(-0.08f, 1.6f), new(-0.26f, 1.16f), new(-0.6f, 0.8f), new(-0.72f, 0.4f)),
        new(-0.72f, 0.26f), new(-0.84f, 0.2f),
    ];

    public static string Pawn { get; } = Both(pawn);
    public static string Rook { get; } = Both(rook);
    public static string Bishop { get; } = Both(bishop);
    public static string Queen { get; } = Both(queen);
    public static string Knight { get; } = Ink.Shape(knight.Select(static place => place / Unit));
    public static string King { get; } = Both(king);

    /// <summary>Returns the left (`side` -1) or the right half (`side` 1) of the king.</summary>
    public static string HalfKing(int side) =>
        Ink.Shape([Vector2.Zero, .. king.Select(place => new Vector2(side * place.X, place.Y) / Unit), new(0, king[^1].Y / Unit)]);

    private static string Both(Vector2[] half) =>
        Ink.Shape(half.Concat(half.Reverse().Select(static place => place with { X = -place.X })).Select(static place => place / Unit));

    private static IEnumerable<Vector2> Curve(params Vector2[] places) =>
        Ink.Round([.. places.Select(static place => new Vector3(place, 0))]).Select(static place => new Vector2(place.X, place.Y));
}
