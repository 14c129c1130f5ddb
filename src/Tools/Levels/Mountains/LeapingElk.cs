using System.Numerics;

namespace Segno.Tools;

/// <summary>The outline of an elk that leaps to the right. The origin is its belly.</summary>
internal static class LeapingElk
{
    private const float AntlerSize = 0.86f;

    /// <summary>The upper side of the outline, from the tail over the antlers to the nose.</summary>
    public static Vector2[] Back { get; } =
    [
        .. Outlines.Smooth(new(-9.8f, 0.6f), new(-9, 2.6f), new(-4, 3.2f), new(2, 4.6f), new(5, 4.3f)), .. PlaceAntler(-1, 8.6f),
        .. PlaceAntler(1, 9).Reverse(), .. Outlines.Smooth(new(11.8f, 3.6f), new(13.8f, 1), new(15.4f, -1)),
    ];

    /// <summary>The lower side of the outline, from the nose over the legs to the tail.</summary>
    public static Vector2[] Belly { get; } =
    [
        .. Outlines.Smooth(new(15.4f, -1), new(14.8f, -2.8f), new(12.4f, -2.4f), new(10.2f, -0.8f), new(8.6f, -2.4f), new(11, -6), new(14.4f, -8.6f),
            new(14, -10.2f), new(9.6f, -8.6f), new(6.6f, -6), new(7.8f, -9), new(10, -12.6f), new(8.8f, -13.6f), new(5.4f, -10.4f), new(2.4f, -5),
            new(-0.6f, -4.4f), new(-4, -4.8f), new(-7, -8.4f), new(-11.4f, -12.4f), new(-12.8f, -11.2f), new(-9, -6.8f), new(-10.4f, -7),
            new(-14.4f, -8.8f), new(-15.2f, -7.2f), new(-11.6f, -4.6f), new(-10.4f, -1.6f), new(-9.8f, 0.6f)),
    ];

    // Returns the corners of an antler without its root.
    private static IEnumerable<Vector2> PlaceAntler(int side, float root) =>
        GreatElk.Antler.Where(static corner => corner.X > 1.6f).Select(corner => new Vector2(root, 3.6f) + AntlerSize * new Vector2(side * corner.X, corner.Y));
}
