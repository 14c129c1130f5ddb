using Segno.Engine;

namespace Segno.Tools;

/// <summary>Builds flat silhouettes of camels.</summary>
internal static class DesertCaravan
{
    // The outline of a camel, which is 5.7 units wide.
    private const string Outline = "0.2,0 0.5,0 0.7,1.7 1,1.8 1,0 1.3,0 1.4,1.8 2.7,1.8 2.6,0 2.9,0 3.05,1.7 3.3,1.8 3.3,0 3.6,0 3.7,2.1 4.2,2.3 "
        + "4.7,3 4.9,4.1 5.6,4 5.7,4.3 5,4.8 4.6,4.6 4.3,3.4 3.8,3 3.1,3.3 2.5,4.2 1.9,3.3 0.8,3.2 0.4,2.6";

    /// <summary>Builds a row of camels, which begins at the origin and leads to the left. Each camel is about `size` units wide.</summary>
    public static SceneObject Row(int count, float size, Material paint)
    {
        var piece = new SceneObject("Caravan");
        for (var i = 0; i < count; i++) piece.Take(Camel(size / 5.7f, paint, -1.5f * size * i));
        return piece;
    }

    /// <summary>Builds a camel, which is 5.7 units wide if `size` is 1.</summary>
    public static SceneObject Camel(float size, Material paint, float right = 0)
    {
        var piece = new SceneObject("Camel");
        piece.Board(Outline, new(right, 0, 0), size, size, 0.01f, paint);
        return piece;
    }
}
