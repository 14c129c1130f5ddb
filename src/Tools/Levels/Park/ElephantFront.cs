using System.Numerics;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The outlines of the elephant from the front. The origin is between his eyes.</summary>
internal static class ElephantFront
{
    /// <summary>The height of his soles below his eyes.</summary>
    public const float Tall = 12.6f;

    /// <summary>The outline of his left ear. The origin is where it grows from the head.</summary>
    public static readonly Vector2[] Ear = ParkElephant.Rounded(new(-0.3f, 1.6f), new(1.7f, 2.9f), new(3.7f, 1.9f), new(4.2f, -0.8f), new(3.1f, -3.8f),
        new(1.6f, -4), new(-0.2f, -2.4f));

    /// <summary>The outline of the folds on his ear.</summary>
    public static readonly string EarFolds = Carving.Cuts(4, 0.42f, [new(3.3f, 2.4f), new(2.4f, 1.7f), new(1.3f, 0.8f)],
        [new(4.1f, -1.2f), new(2.8f, -0.8f), new(1.3f, -0.4f)], [new(2.6f, -4), new(2, -2.8f), new(1, -1.4f)]);

    /// <summary>The outline of his head.</summary>
    public static readonly Vector2[] Head = ParkElephant.Rounded(new(-2.5f, 0.6f), new(-2.1f, 2.8f), new(-0.9f, 3.8f), new(0, 3.6f), new(0.9f, 3.8f),
        new(2.1f, 2.8f), new(2.5f, 0.6f), new(2, -1.9f), new(0, -3), new(-2, -1.9f));

    /// <summary>The outline of his body behind the head, which goes on to the right. His forelegs stand at both sides of the path.</summary>
    public static readonly Vector2[] Body =
    [
        new(-6.5f, -Tall), .. Soft(new(-6.3f, -10), new(-6.1f, -6), new(-5.2f, -2), new(-2, 1), new(4, 2.2f), new(9, 2.6f), new(13.4f, 1.6f), new(16, -1.6f),
            new(16.6f, -6), new(16.8f, -10)), new(17, -Tall),
        new(13.4f, -Tall), .. Soft(new(13.3f, -10), new(12.6f, -7.4f), new(10, -6.4f), new(7.4f, -7.2f), new(6.6f, -10)), new(6.7f, -Tall),
        new(3.3f, -Tall), .. Soft(new(3.2f, -10), new(2.9f, -7), new(1.8f, -5.3f), new(0, -4.9f), new(-1.8f, -5.3f), new(-2.9f, -7), new(-3.2f, -10)),
        new(-3.3f, -Tall),
    ];
}
