using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A cow that faces left. Its origin is on the ground.</summary>
internal static class Cow
{
    public static SceneObject Build(float size, Material hide, Material patches, Material muzzle)
    {
        var piece = new SceneObject("Cow");
        Cube(default, new(0, 1.35f, 0), new(2.1f, 1, 0.95f), hide);
        Cube(default, new(0.45f, 1.42f, 0), new(0.7f, 0.9f, 1.01f), patches);
        Cube(default, new(-0.55f, 1.62f, 0), new(0.5f, 0.5f, 1.01f), patches);
        Cube(default, new(0.35f, 0.78f, 0), new(0.5f, 0.3f, 0.45f), muzzle);
        foreach (var x in new[] { -0.8f, 0.8f })
            foreach (var z in new[] { -0.32f, 0.32f })
                Cube(new(0, 0, x * 14), new(x, 0.42f, z), new(0.26f, 0.95f, 0.26f), hide);
        Cube(new(0, 0, 34), new(-1.28f, 1.55f, 0), new(0.8f, 0.5f, 0.5f), hide);
        Cube(default, new(-1.62f, 1.42f, 0), new(0.62f, 0.62f, 0.62f), patches);
        Cube(default, new(-1.98f, 1.28f, 0), new(0.3f, 0.36f, 0.54f), muzzle);
        foreach (var side in new[] { -1, 1 })
        {
            Cube(new(side * 20, 0, 0), new(-1.45f, 1.76f, side * 0.44f), new(0.16f, 0.14f, 0.44f), hide);
            piece.Solid("Cone 5", new Vector3(-1.52f, 1.9f, side * 0.2f) * size, new Vector3(0.14f, 0.4f, 0.14f) * size, muzzle, new(side * 24, 0, 0));
        }

        Cube(new(0, 0, 28), new(1.22f, 1.3f, 0), new(0.1f, 1, 0.1f), hide);
        return piece;

        void Cube(Vector3 angles, Vector3 place, Vector3 sides, Material material) => piece.Solid("Cube", place * size, sides * size, material, angles);
    }
}
