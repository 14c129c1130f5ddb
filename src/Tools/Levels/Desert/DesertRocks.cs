using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Rocks, and the sand that the wind heaps around them.</summary>
internal static class DesertRocks
{
    /// <summary>Builds a layered rock with sand around its foot, and its shadow.</summary>
    public static SceneObject Mesa(int number, float width, float height, DesertPaints paints, int layers = 4) =>
        Mesa(number, width, height, paints, [.. Enumerable.Repeat(paints.Layers, layers - 1), paints.Rise]);

    /// <summary>Builds a layered rock from the materials of its layers, the lowest first.</summary>
    public static SceneObject Mesa(int number, float width, float height, DesertPaints paints, IReadOnlyList<Material> materials)
    {
        var layers = materials.Count;
        var piece = new SceneObject("Mesa");
        var thick = height / layers;
        for (var i = 0; i < layers; i++)
        {
            var size = width * (1.1f - 0.56f * i / layers + 0.12f * Any(number + i, 4));
            piece.Solid("Stump 7", new((Any(number + i, 5) - 0.5f) * 0.1f * width, (i + 0.5f) * thick, 0), new(size, 1.02f * thick, 0.9f * size),
                materials[i], new(0, 360 * Any(number + i, 6), 0));
        }

        // The shadow lies above the crests of the dunes.
        piece.Part("Shadow", new(0, 0.02f, 0)).Casts(1.3f * width, height, paints.Deep);
        return piece.Bury(number, default, new(1.9f * width, 0.16f * (width + height), 1.75f * width), paints.Slope);
    }

    /// <summary>Adds a flat heap of sand that covers the foot of an object.</summary>
    /// <param name="size">Width, height and depth of the heap in world units.</param>
    public static SceneObject Bury(this SceneObject piece, int number, Vector3 place, Vector3 size, Material sand)
    {
        piece.Solid("Cone 11", place + new Vector3(0, size.Y / 2, 0), size, sand, new(0, 360 * Any(number, 71), 0));
        return piece;
    }
}
