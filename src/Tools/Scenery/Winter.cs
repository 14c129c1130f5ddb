using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Scenery in the snow.</summary>
public static class Winter
{
    /// <summary>Builds a sledge on curved runners. It points along its z axis.</summary>
    public static SceneObject Sledge(float size, Material wood, Material runners)
    {
        var piece = new SceneObject("Sledge");
        foreach (var side in new[] { -0.56f, 0.56f })
        {
            piece.Board("-1.1,0 0.9,0 1.25,0.16 1.42,0.5 1.3,0.72 1.2,0.66 1.26,0.5 1.14,0.26 0.86,0.13 -1.1,0.13", default, size, size, 0.14f * size, runners)
                .SetSide(side * size);
            foreach (var leg in new[] { -0.75f, 0.1f, 0.8f })
                piece.Solid("Cube", new Vector3(side, 0.2f, leg) * size, new Vector3(0.1f, 0.24f, 0.12f) * size, runners);
        }

        foreach (var plank in new[] { -0.42f, 0, 0.42f })
            piece.Solid("Cube", new Vector3(plank, 0.34f, -0.1f) * size, new Vector3(0.36f, 0.09f, 2) * size, wood);
        piece.Solid("Cube", new Vector3(0, 0.5f, 1.25f) * size, new Vector3(1.3f, 0.1f, 0.1f) * size, wood);
        return piece;
    }

    // Moves a runner to its side of the sledge, and turns it to point along the sledge. Without the turn, it would face the player.
    private static void SetSide(this SceneObject runner, float aside)
    {
        runner.Transform.LocalEulerAngles = new(-90, -90, 0);
        runner.Transform.LocalPosition = new(aside, 0, 0);
    }
}
