using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the flat silhouette of a vulture, whose feet are at the origin.</summary>
internal static class DesertVulture
{
    private const string Body = "-0.6,0 -0.5,1.2 -2.6,1 -3.6,-1 -3,2.6 -1.4,5.4 0.8,6 2,5 1.8,3 0.9,1.3 1,0";
    private const string Head = "1,5.2 1.8,6.8 3.4,7.2 4.4,6.4 4.6,5 3.7,5.6 2.8,5.6 2.2,4.4";
    private const string Wing = "-1,4.8 2,5.4 7,9 13,8.4 10.8,7 11.4,5.6 8.6,5.4 8.6,3.8 5.6,4 3,2.4";

    /// <param name="lands">Time in seconds at which the wings fold.</param>
    public static SceneObject Build(float size, Material feathers, Material skin, double lands)
    {
        const float thickness = 0.01f;
        var piece = new SceneObject("Vulture");
        piece.Board(Body, default, size, size, thickness, feathers);
        piece.Board(Head, new(0, 0, -0.1f), size, size, thickness, skin);
        var wings = piece.Part("Wings", new(0, 0, 0.1f)).Leaves(lands, default, 0.01f);
        foreach (var side in new[] { -1, 1 }) wings.Board(Wing, default, side * size, size, thickness, feathers);
        return piece;
    }
}
