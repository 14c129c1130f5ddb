using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A round stage with keys around its rim. Its origin is in the middle, at the height of the path.</summary>
internal sealed record Podium(Material White, Material Black, Material Brass, Material Felt, Material Wood)
{
    public const float Radius = 10.5f;

    /// <summary>The distance from the top of the stage up to the path.</summary>
    public const float Depth = 0.66f;

    public SceneObject Build()
    {
        const int keys = 42;
        const float length = 4.2f;
        var piece = new SceneObject("Podium");
        piece.Add<StaticObjectsContainer>();
        piece.Solid("Cylinder 48", new(0, -Depth - 0.5f, 0), new(2 * Radius, 1, 2 * Radius), White);
        piece.Solid("Cylinder 48", new(0, -Depth - 1.2f, 0), new(2 * Radius + 0.8f, 1.2f, 2 * Radius + 0.8f), Brass);
        piece.Solid("Turned 0,-5 1.5,-5 3,-3.2 7,-1.8 9.6,0 0,0", new(0, -Depth - 1.6f, 0), Vector3.One, Wood);
        piece.Solid("Cylinder 48", new(0, -Depth + 0.02f, 0), new(2 * (Radius - length), 0.1f, 2 * (Radius - length)), Felt);
        for (var key = 0; key < keys; key++)
        {
            var spoke = piece.Part("Key", default, new(0, 360f * key / keys, 0));
            spoke.Solid("Cube", new(0, -Depth + 0.02f, Radius - length / 2), new(0.14f, 0.06f, length), Black);
            // There is no black key between e and f, and none between b and c.
            if (key % 7 is not (2 or 6))
                spoke.Part("Between", default, new(0, 360f / keys, 0)).Solid("Cube", new(0, -Depth + 0.15f, Radius - 3), new(1, 0.5f, 2.4f), Black);
        }

        return piece;
    }
}
