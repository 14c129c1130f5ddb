using System.Numerics;

namespace Segno.Tools;

/// <summary>
/// The joints of the pig's legs in several poses. The z value of a joint is the width there. From the side, the legs are the near hind leg, the near
/// foreleg, the far hind leg and the far foreleg.
/// </summary>
internal static class PigLegs
{
    public static readonly Vector3[][] Leaping =
    [
        [new(-2.6f, -1.6f, 2.6f), new(-4.2f, -3, 1.5f), new(-5.4f, -3.6f, 0.9f)], [new(1.8f, -2, 2.2f), new(3.6f, -3.3f, 1.3f), new(2.9f, -4.5f, 0.9f)],
        [new(-1.8f, -2.2f, 2), new(-2.9f, -3.8f, 1.3f), new(-4, -4.9f, 0.9f)], [new(2.4f, -1.4f, 1.8f), new(4.8f, -2.1f, 1.2f), new(5, -3.5f, 0.9f)],
    ];

    public static readonly Vector3[][] Hanging =
    [
        [new(-2.4f, -1.8f, 2.6f), new(-2.7f, -3.6f, 1.4f), new(-2.6f, -5, 0.9f)], [new(1.7f, -1.8f, 2.2f), new(1.8f, -3.6f, 1.3f), new(2, -5, 0.9f)],
        [new(-1.3f, -2, 2), new(-1.4f, -3.6f, 1.3f), new(-1.1f, -4.8f, 0.9f)], [new(2.7f, -1.4f, 1.8f), new(3, -3.2f, 1.2f), new(3.3f, -4.6f, 0.9f)],
    ];

    /// <summary>Legs that reach down as far as they can.</summary>
    public static readonly Vector3[][] Reaching =
    [
        [new(-2.6f, -1.6f, 2.5f), new(-2.9f, -4.2f, 1.1f), new(-2.7f, -7, 0.9f)], [new(1.7f, -1.8f, 2.2f), new(1.8f, -4.2f, 1.1f), new(2.1f, -7, 0.9f)],
        [new(-1.3f, -2, 2), new(-1.4f, -4.2f, 1.1f), new(-1, -6.7f, 0.9f)], [new(2.7f, -1.4f, 1.8f), new(3, -4, 1.1f), new(3.5f, -6.6f, 0.9f)],
    ];

    /// <summary>Legs that hang down from a body which leans forward.</summary>
    public static readonly Vector3[][] Limp =
    [
        [new(-2.6f, -1.8f, 2.6f), new(-1.9f, -3.9f, 1.4f), new(-1.3f, -5.3f, 0.9f)], [new(1.5f, -2, 2.2f), new(2.3f, -4, 1.3f), new(2.9f, -5.4f, 0.9f)],
        [new(-1.4f, -2, 2), new(-0.5f, -4.2f, 1.3f), new(0.2f, -5.4f, 0.9f)], [new(2.6f, -1.4f, 1.8f), new(3.6f, -3.4f, 1.2f), new(4.3f, -4.7f, 0.9f)],
    ];

    public static readonly Vector3[][] Flying =
    [
        [new(-2.9f, -1.2f, 2.5f), new(-5, -2, 1.3f), new(-6.7f, -2.2f, 0.9f)], [new(1.9f, -1.9f, 2.1f), new(4.2f, -3.1f, 1.2f), new(6, -3, 0.9f)],
        [new(-2.4f, -1.9f, 2), new(-4.4f, -3.3f, 1.2f), new(-6, -3.9f, 0.9f)], [new(2.6f, -1.4f, 1.8f), new(5, -1.8f, 1.2f), new(6.7f, -1.4f, 0.9f)],
    ];

    /// <summary>The right foreleg and the right hind leg from the front.</summary>
    public static readonly Vector3[][] Dangling =
        [[new(2.2f, -1.4f, 1.9f), new(2.5f, -3.4f, 1.3f), new(2.3f, -4.8f, 0.9f)], [new(1.2f, -3, 1.5f), new(1.1f, -4.2f, 1.2f), new(0.9f, -5.2f, 0.9f)]];

    public static readonly Vector3[][] Spread =
        [[new(2, -1.6f, 2), new(3.9f, -3, 1.3f), new(5.2f, -4.6f, 0.9f)], [new(1.2f, -3, 1.5f), new(1.9f, -4.4f, 1.2f), new(2.4f, -5.8f, 0.9f)]];

    /// <summary>Forelegs that beg, from the front.</summary>
    public static readonly Vector3[][] Begging =
        [[new(2.9f, -1.2f, 1.6f), new(3.3f, -2.7f, 1.2f), new(2.4f, -3.7f, 1), new(0.9f, -3.4f, 0.9f)],
            [new(1.4f, -3, 1.5f), new(2.3f, -4.6f, 1.2f), new(1.6f, -5.8f, 0.9f)]];

    /// <summary>Forelegs that are raised in joy, from the front.</summary>
    public static readonly Vector3[][] Cheering =
        [[new(2.9f, -0.4f, 1.9f), new(4.8f, 0.5f, 1.4f), new(4.9f, 2.8f, 0.9f)], [new(1.2f, -3, 1.5f), new(1.1f, -4.2f, 1.2f), new(0.9f, -5.2f, 0.9f)]];

    /// <summary>The right hind leg from behind.</summary>
    public static readonly Vector3[] HindLeg = [new(2.6f, -2, 2.6f), new(3, -4, 1.4f), new(2.8f, -5, 0.9f)];
}
