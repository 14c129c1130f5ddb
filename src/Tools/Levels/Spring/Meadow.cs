using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The ground of the pages. Its grass consists of the same bristles as the fur.</summary>
internal static class Meadow
{
    /// <summary>Adds a meadow below a height. It covers two layers.</summary>
    /// <param name="lean">The angle in degrees by which the grass leans to the left.</param>
    public static void Add(SceneObject part, int layer, SpringPaints paints, float high, float lean)
    {
        part.Draw(layer, paints.Field, Outlines.Box(-40, 40, -40, high));
        part.DrawAll(layer, paints.Field, Enumerable.Range(-46, 93).Select(i => Grass(new(0.42f * i, high - 0.3f), i, 1.5f)));
        part.DrawAll(layer + 1, paints.Page, Enumerable.Range(0, 90).Select(i => Grass(new(40 * (Any(i, 1) - 0.5f), high - 1.4f - 9 * Any(i, 2)), i, 1)));

        string Grass(Vector2 root, int number, float length) =>
            Fur.Blade(root, Fur.Rotate(Vector2.UnitY, lean + 22 * (Any(number, 3) - 0.5f)), length * (0.7f + 0.6f * Any(number, 4)), 0.3f * length);
    }
}
