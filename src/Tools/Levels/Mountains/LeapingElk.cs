using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The flat outline of an elk that leaps to the right. Its parts overlap.</summary>
internal static class LeapingElk
{
    private const float AntlerSize = 0.86f;

    private static readonly Vector2[] Body = Outlines.Closed(new(-9, 2.4f), new(-4, 3.2f), new(2, 4.8f), new(5.6f, 4.4f), new(9, 5), new(11, 4), new(13.8f, 1),
        new(15.4f, -1), new(14.8f, -2.8f), new(12.4f, -2.4f), new(10.2f, -0.6f), new(8.4f, -1.4f), new(7, -4), new(1, -4.4f), new(-6, -3), new(-9.8f, -1.2f));

    private static readonly Vector2[][] Legs =
    [
        Outlines.Closed(new(3, -2), new(7, -3), new(11, -7), new(14.4f, -9), new(14, -10.4f), new(9.4f, -8.8f), new(2, -5)),
        Outlines.Closed(new(2, -2), new(6, -4), new(7.6f, -9), new(10, -12.6f), new(8.8f, -13.6f), new(5.4f, -10.4f), new(1, -4.6f)),
        Outlines.Closed(new(-8, 1), new(-4.6f, -3), new(-9, -6.4f), new(-14.6f, -8.6f), new(-15.2f, -7.2f), new(-11.6f, -4.6f), new(-10.4f, -1)),
        Outlines.Closed(new(-8, 0), new(-3, -3.4f), new(-7, -8), new(-11.6f, -12.4f), new(-12.8f, -11.4f), new(-9.8f, -6.6f), new(-9.4f, -2)),
    ];

    private static readonly Vector2[][] Antlers = [PlaceAntler(-1, new(8.6f, 3.6f)), PlaceAntler(1, new(9, 3.6f))];

    /// <summary>Adds the outline. The origin is the elk's belly.</summary>
    public static void Add(SceneObject place, Material material)
    {
        foreach (var part in (Vector2[][])[Body, .. Legs, .. Antlers]) place.Board(Ink.Shape(part), default, 1, 1, 0.1f, material);
    }

    private static Vector2[] PlaceAntler(int side, Vector2 root) =>
        [.. GreatElk.Antler.Select(corner => root + AntlerSize * new Vector2(side * corner.X, corner.Y))];
}
