using System.Numerics;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The outlines of the elephant from his right side.</summary>
internal static class ElephantProfile
{
    /// <summary>The outline of his head.</summary>
    public static readonly Vector2[] Head = ParkElephant.Rounded(new(2.6f, 8.2f), new(4, 9.9f), new(5.8f, 9.9f), new(7, 8.5f), new(7.3f, 6.6f),
        new(6.6f, 4.8f), new(5.6f, 4.2f), new(4.2f, 4.8f));

    /// <summary>The outline of his body without legs.</summary>
    public static readonly Vector2[] Body = ParkElephant.Rounded(new(-5.2f, 3), new(-6, 5.6f), new(-5, 8.6f), new(-2.6f, 10.2f), new(0.4f, 10.3f),
        new(3, 9.4f), new(5, 7), new(4.4f, 3.4f), new(2.5f, 2.6f), new(-0.4f, 2.3f), new(-3.4f, 2.6f));

    /// <summary>The outline of his body when it fills the page, and of the folds on its back.</summary>
    public static readonly Vector2[] Hill =
        [.. Soft(new(-30, 6), new(-16, 8.6f), new(-6, 10), new(1, 9.6f), new(5, 6.4f), new(8, 3.8f), new(12, 2), new(15, -1.5f), new(17, -8), new(17.4f, -16)),
            new(-30, -16)];

    public static readonly string HillFolds = Carving.Cuts(7, 0.5f, [new(-18, 8.2f), new(-17, 6.8f), new(-16, 5.6f)],
        [new(-6, 10), new(-5.2f, 8.4f), new(-4.4f, 7)], [new(0.2f, 9.8f), new(0.2f, 9.2f), new(0.4f, 8.6f)]);

    /// <summary>The outline of his ear around its middle.</summary>
    public static readonly Vector2[] Ear =
        ParkElephant.Rounded(new(-1.4f, 2.1f), new(0.6f, 2.2f), new(1.5f, 0.6f), new(1, -1.9f), new(-0.1f, -3.3f), new(-1.9f, -1.9f), new(-2.4f, 0.4f));

    /// <summary>The outlines of the folds on his body, and of the folds on his ear.</summary>
    public static readonly string Folds = Carving.Cuts(5, 0.42f, [new(-5.6f, 7.8f), new(-4.4f, 7.2f), new(-3.3f, 5.9f)],
        [new(-3.4f, 10), new(-2.8f, 8.6f), new(-2.1f, 7.1f)], [new(-0.6f, 10.6f), new(-0.6f, 9.5f), new(-0.3f, 8.5f)]);

    public static readonly string EarFolds = Carving.Cuts(5, 0.4f, [new(-1.5f, 2), new(-0.6f, 1.7f), new(0.3f, 1.5f)],
        [new(-2.4f, 0.4f), new(-1.2f, 0.5f), new(0, 0.9f)], [new(-1.9f, -1.8f), new(-1.1f, -0.7f), new(0, 0.3f)],
        [new(0.2f, -3.2f), new(0.2f, -1.9f), new(0.4f, -0.5f)]);
}
