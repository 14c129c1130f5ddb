using System.Numerics;

namespace Segno.Tools;

/// <summary>How the knight holds his neck and his head. He looks to the right. The middle of his foot is the origin.</summary>
/// <param name="Look">The angle by which he raises his head, in degrees.</param>
/// <param name="Neck">The line along his neck, from the foot to the nape. The z value of a point is the width there.</param>
internal sealed record KnightPose(float Look, params Vector3[] Neck)
{
    /// <summary>He is 8.5 units high, and his muzzle is 4.6 units to the right of the origin.</summary>
    public static readonly KnightPose Proud =
        new(0, new(0, 0.9f, 2.9f), new(-0.2f, 2.4f, 2.5f), new(-0.4f, 4.2f, 2.1f), new(0.1f, 5.7f, 1.9f), new(0.6f, 6.2f, 1.8f));

    /// <summary>He looks up.</summary>
    public static readonly KnightPose Eager =
        new(28, new(0, 0.9f, 2.9f), new(0, 2.4f, 2.4f), new(0.1f, 4.2f, 2), new(0.3f, 5.6f, 1.8f), new(0.3f, 6.1f, 1.8f));

    /// <summary>He pulls his head back.</summary>
    public static readonly KnightPose Startled =
        new(-6, new(0, 0.9f, 2.9f), new(-0.1f, 2.4f, 2.4f), new(-0.3f, 4, 2), new(-0.7f, 5.6f, 1.8f), new(-0.9f, 6.2f, 1.7f));

    /// <summary>His neck hangs down like that of a faded flower.</summary>
    public static readonly KnightPose Faded =
        new(-62, new(0, 0.9f, 2.9f), new(-0.7f, 2.6f, 2.4f), new(-0.3f, 4.6f, 2), new(1.2f, 5.6f, 1.9f), new(2.5f, 4.9f, 1.8f));

    /// <summary>He lowers his forehead like a bull.</summary>
    public static readonly KnightPose Charging =
        new(-40, new(0, 0.9f, 2.9f), new(-0.7f, 2.5f, 2.4f), new(-0.4f, 4.3f, 2), new(0.8f, 5.3f, 1.9f), new(2, 4.9f, 1.8f));

    /// <summary>His neck is level like a saddle.</summary>
    public static readonly KnightPose Ridden =
        new(4, new(0, 0.9f, 2.7f), new(-0.5f, 2.3f, 2.4f), new(0.3f, 3.5f, 2.2f), new(1.8f, 3.8f, 2.1f), new(3, 4.9f, 1.9f));

    /// <summary>
    /// His neck lies over a ball with a radius of 3.6 units. The middle of the ball is 4.8 units to the right of the origin and 0.9 units above it.
    /// </summary>
    public static readonly KnightPose Draped = new(-34,
        [.. Enumerable.Range(0, 8).Select(static i => Outlines.Around(180 - 17 * i, 4.8f) + new Vector3(4.8f, 0.9f, 2.8f - 0.13f * i))]);

    /// <summary>He stretches his neck far forwards, like a figurehead.</summary>
    public static readonly KnightPose Leaning =
        new(14, new(0, 0.9f, 2.9f), new(0.1f, 2.3f, 2.5f), new(0.9f, 3.9f, 2.2f), new(2.3f, 5, 2), new(3.3f, 5.5f, 1.9f));

    /// <summary>He throws his head back.</summary>
    public static readonly KnightPose Rearing =
        new(38, new(0, 0.9f, 2.9f), new(0.5f, 2.5f, 2.5f), new(0.4f, 4.1f, 2.1f), new(-0.6f, 5.3f, 1.9f), new(-1.2f, 5.8f, 1.8f));

    /// <summary>Something heavy presses his chin to the ground.</summary>
    public static readonly KnightPose Flattened =
        new(-4, new(0, 0.9f, 2.6f), new(0, 2.2f, 2.3f), new(1.1f, 3.3f, 2.1f), new(2.5f, 3.2f, 2), new(3.5f, 2.3f, 1.8f));

    /// <summary>Something heavy lies on his head, which is 5.4 units high. It presses his neck together like an accordion.</summary>
    public static readonly KnightPose Squashed = new(-6, [new(0, 0.97f, 2.3f), .. Folds(5, 0.66f, 3.7f, 2.3f)]) { IsFolded = true };

    /// <summary>He looks straight up, along his neck.</summary>
    public static readonly KnightPose Stretched = new(84, new(0, 0.9f, 2.9f), new(-0.1f, 2.4f, 2.3f), new(-0.4f, 3.6f, 2.1f), new(-0.8f, 4.8f, 2));

    /// <summary>His head hangs down, and his neck comes from far below.</summary>
    public static readonly KnightPose Hanging =
        new(-62, new(-9, -9, 7), new(-5, -3, 5.5f), new(-2.2f, 1.8f, 3.9f), new(-0.6f, 4.4f, 2.6f), new(1.2f, 5.6f, 1.9f), new(2.5f, 4.9f, 1.8f));

    /// <summary>Whether his neck has sharp folds, and no mane.</summary>
    public bool IsFolded { get; private init; }

    /// <summary>Whether his foot is visible.</summary>
    public bool HasFoot => Neck[0].Y > 0;

    // Returns the line along a neck with folds, from the bottom to the top. `height` is that of a fold, and `top` is the height of the last point.
    private static IEnumerable<Vector3> Folds(int count, float height, float wide, float narrow, float top = 4.27f) =>
        Enumerable.Range(1 - 2 * count, 2 * count).Select(i => new Vector3(0, top + i * height / 2, i % 2 == 0 ? narrow : wide));
}
