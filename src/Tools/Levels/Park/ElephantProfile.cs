using System.Numerics;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The outlines of the elephant from his right side.</summary>
internal static class ElephantProfile
{
    /// <summary>The outlines of his body, his legs and his head. The floor is at height 0.</summary>
    public static readonly Vector2[][] Body =
    [
        ParkElephant.Rounded(new(-5.2f, 3), new(-6, 5.6f), new(-5, 8.6f), new(-2.6f, 10.2f), new(0.4f, 10.3f), new(3, 9.4f), new(5, 7), new(4.4f, 3.4f),
            new(2.5f, 2.6f), new(-0.4f, 2.3f), new(-3.4f, 2.6f)),
        [new(-5.2f, 0), new(-1.9f, 0), new(-1.8f, 2), new(-1.4f, 4), new(-5.75f, 4.6f), new(-5.5f, 2)],
        [new(1.1f, 0), new(4.4f, 0), new(4.3f, 2), new(4.6f, 4.4f), new(0.8f, 4), new(1, 2)],
        ParkElephant.Rounded(new(2.6f, 8.2f), new(4, 9.9f), new(5.8f, 9.9f), new(7, 8.5f), new(7.3f, 6.6f), new(6.6f, 4.8f), new(5.6f, 4.2f), new(4.2f, 4.8f)),
    ];

    /// <summary>The outline of his ear around its middle.</summary>
    public static readonly Vector2[] Ear =
        Closed(new(-1.4f, 2.1f), new(0.6f, 2.2f), new(1.5f, 0.6f), new(1, -1.9f), new(-0.1f, -3.3f), new(-1.9f, -1.9f), new(-2.4f, 0.4f));

    /// <summary>The outlines of the folds on his body and his legs, and of the folds on his ear.</summary>
    public static readonly string[] Folds =
    [
        Carving.Cuts(13, ParkElephant.Cut, [new(-6.1f, 4.8f), new(-4.8f, 5), new(-3.7f, 4.4f)], [new(-5.6f, 7.8f), new(-4.4f, 7.2f), new(-3.3f, 5.9f)],
            [new(-3.4f, 10), new(-2.8f, 8.6f), new(-2.1f, 7.1f)], [new(-0.6f, 10.6f), new(-0.6f, 9.5f), new(-0.3f, 8.5f)],
            [new(1.9f, 10), new(1.7f, 9.7f), new(1.6f, 9.5f)]),
        Carving.Cuts(3, ParkElephant.Cut, [new(-2.2f, 3.6f), new(-0.4f, 3.5f), new(1.2f, 3.9f)], [new(-2.4f, 5), new(-0.8f, 4.8f), new(0.4f, 5)]),
        Carving.Cuts(4, ParkElephant.Cut, [new(-5.6f, 3.4f), new(-4.6f, 3.1f), new(-3.4f, 3.4f)], [new(-5.3f, 1.2f), new(-4.5f, 1), new(-3.6f, 1.2f)]),
        Carving.Cuts(4, ParkElephant.Cut, [new(4.3f, 3.4f), new(3.4f, 3.1f), new(2.2f, 3.4f)], [new(4.4f, 1.2f), new(3.6f, 1), new(2.6f, 1.2f)]),
    ];

    public static readonly string EarFolds = Carving.Cuts(9, ParkElephant.Cut, [new(-1.5f, 2), new(-0.6f, 1.7f), new(0.3f, 1.5f)],
        [new(-2.4f, 0.4f), new(-1.2f, 0.5f), new(0, 0.9f)], [new(-1.9f, -1.8f), new(-1.1f, -0.7f), new(0, 0.3f)],
        [new(0.2f, -3.2f), new(0.2f, -1.9f), new(0.4f, -0.5f)]);

    public static readonly string Tusk = Ink.Stroke(Curve(new(5.3f, 6.1f, 0.04f), new(5.6f, 5.3f, 0.6f), new(6.6f, 4.1f, 0.5f), new(8.2f, 3.7f, 0.04f)));
}
