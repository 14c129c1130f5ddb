using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the flat skull of an animal with horns, which lies on the ground and faces the player.</summary>
internal static class DesertSkull
{
    /// <param name="size">The skull is 12 units wide and 10 units high if this is 1.</param>
    /// <param name="hollow">The material of the eye sockets and the nostrils.</param>
    public static SceneObject Build(float size, Material bone, Material hollow)
    {
        const float layer = 0.12f;
        var piece = new SceneObject("Skull");
        foreach (var side in new[] { -1, 1 })
        {
            piece.Board("0,-1 1.1,-1 1.35,0.9 1.05,3 1.9,4.4 2.2,5.7 3.8,6 5.3,7.2 6.1,9.8 4.7,8.1 3.4,7.5 1.8,7.5 0.9,8.1 0,8.2", default, side * size, size, 0.01f, bone);
            piece.Board("0.7,5.5 1.3,5.9 1.75,5.6 1.6,4.8 1.05,4.5", new(0, 0, -layer), side * size, size, 0.01f, hollow);
            piece.Board("0.2,0.9 0.6,1.1 0.5,2.2 0.2,1.8", new(0, 0, -layer), side * size, size, 0.01f, hollow);
        }

        return piece;
    }
}
