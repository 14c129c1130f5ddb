using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// A folded crane that flies to the right, without the tip of its neck. One wing comes towards the viewer, the other one points away. The origin is
/// the middle of its back.
/// </summary>
internal static class PaperCrane
{
    /// <summary>The end of the neck, from which the head folds.</summary>
    public static readonly Vector2 Nape = new(4.2f, 7), Throat = new(3.95f, 5.7f);

    /// <summary>The lowest point of the body.</summary>
    public static readonly Vector2 Belly = new(-0.9f, -4.4f);

    /// <summary>Adds one side of the paper. Higher layers cover lower ones.</summary>
    public delegate void AddSide(int layer, Material paper, params Vector2[] corners);

    public static void Build(Material side, Material lit, Material dim, AddSide add)
    {
        Vector2 back = new(0.1f, 1.3f), rump = new(-2.4f, -0.2f), breast = new(2.3f, 0.4f), middle = new(0.2f, -0.2f);
        Vector2 tail = new(-6.2f, 4.6f), farTip = new(-3.4f, 9), nearTip = new(5.8f, -4);
        add(0, side, rump, new(-1.8f, -1), tail);
        add(0, dim, new(-1.8f, -1), new(-1.2f, -2.2f), tail);
        add(0, lit, rump, middle, back, farTip);
        add(0, side, back, middle, breast, farTip);
        add(1, dim, new(1.2f, -0.6f), new(2.7f, -0.6f), Throat, Nape);
        add(2, dim, rump, Belly, breast);
        add(3, side, rump, back, middle);
        add(3, lit, back, breast, middle);
        add(4, lit, rump, middle, nearTip);
        add(4, side, middle, breast, nearTip);
    }
}
