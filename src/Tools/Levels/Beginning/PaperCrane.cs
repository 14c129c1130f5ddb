using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A flat folded crane that looks to the right, without the tip of its neck. The origin is the middle of its back.</summary>
internal static class PaperCrane
{
    /// <summary>The end of the neck, from which the head folds.</summary>
    public static readonly Vector2 Nape = new(3.4f, 5), Throat = new(4.2f, 4.9f);

    /// <summary>Adds each side of the paper with `add`, which receives a layer, the material and the corners. Higher layers cover lower ones.</summary>
    public static void Build(Material side, Material lit, Material dim, Action<int, Material, Vector2[]> add)
    {
        Vector2 back = new(0, 0.2f), near = new(-1.6f, 7), far = new(1.8f, 6.4f), belly = new(0, -3.6f);
        add(0, dim, [new(-2.6f, 0.1f), new(-1.2f, -2), new(-4.8f, 5.4f)]);
        add(0, side, [new(2.6f, 0.1f), new(1.2f, -2), Nape, Throat]);
        add(0, dim, [new(-1, 0), far, new(2.4f, 0)]);
        add(1, lit, [new(-2.6f, 0), near, new(0.2f, 0)]);
        add(1, side, [new(0.2f, 0), near, new(2.2f, 0)]);
        add(2, side, [new(-3, 0.2f), belly, back]);
        add(2, dim, [new(3, 0.2f), belly, back]);
    }
}
