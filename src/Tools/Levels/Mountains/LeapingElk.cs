using System.Numerics;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The outline of an elk that leaps to the left. The origin is its belly.</summary>
internal static class LeapingElk
{
    /// <summary>The upper side of the outline, from the nose over the antlers to the tail.</summary>
    public static Vector2[] Back { get; } =
    [
        .. Smooth(new(-16.6f, 3.2f), new(-16.2f, 4.8f), new(-14, 6.2f), new(-11.4f, 8.2f)),
        .. Smooth(new(-11.4f, 8.2f), new(-13, 9), new(-16, 8.8f), new(-19, 10.4f), new(-20, 12.6f), new(-18.4f, 12.4f), new(-18.6f, 15), new(-16.8f, 13.8f),
            new(-16, 16.6f), new(-14.2f, 14.2f), new(-12.6f, 16), new(-11.6f, 13), new(-10.6f, 10.6f), new(-9.6f, 9.6f)),
        .. Smooth(new(-9.6f, 9.6f), new(-8.6f, 11.4f), new(-8, 14.6f), new(-6.8f, 18), new(-5.4f, 16), new(-3.6f, 19), new(-2, 16.2f), new(0.6f, 18),
            new(1, 15), new(3.8f, 15.6f), new(2.8f, 13), new(4.4f, 11.6f), new(1, 10.4f), new(-3.2f, 10.2f), new(-6.2f, 8.6f)),
        .. Smooth(new(-6.2f, 8.6f), new(-4.6f, 7.4f), new(-1.6f, 7.4f), new(2.4f, 5), new(7, 5), new(10.6f, 4.2f), new(12.2f, 4.8f), new(12.6f, 3.6f),
            new(11.8f, 2.2f)),
    ];

    /// <summary>The lower side of the outline, from the nose over the beard and the four legs to the tail.</summary>
    public static Vector2[] Belly { get; } =
    [
        .. Smooth(new(-16.6f, 3.2f), new(-16.4f, 1.6f), new(-14, 1.2f), new(-11.6f, 2), new(-10.2f, 0), new(-9.4f, 1), new(-8.4f, -1.6f)),
        .. Smooth(new(-8.4f, -1.6f), new(-12, -3), new(-16.4f, -1.8f), new(-18, -2.4f), new(-17.8f, -4), new(-16, -4.2f), new(-11.8f, -5), new(-6.8f, -4.2f)),
        .. Smooth(new(-6.8f, -4.2f), new(-8, -8), new(-12.2f, -10.8f), new(-12.8f, -12.4f), new(-11.4f, -13.2f), new(-10, -12.6f), new(-5.6f, -9),
            new(-3.2f, -4)),
        .. Smooth(new(-3.2f, -4), new(0.4f, -3), new(4.4f, -2.8f)),
        .. Smooth(new(4.4f, -2.8f), new(7, -7.6f), new(6.8f, -12), new(7.6f, -13.6f), new(9.2f, -13.4f), new(9.4f, -11.8f), new(9.4f, -7), new(8.6f, -3)),
        .. Smooth(new(8.6f, -3), new(12.6f, -5.2f), new(16, -9.6f), new(17.6f, -10.2f), new(18.4f, -8.8f), new(17.6f, -7.4f), new(14.8f, -3.2f),
            new(12.6f, 0.4f), new(11.8f, 2.2f)),
    ];
}
