using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The small yellow cart that paints the white line. Its driver wears a straw hat.</summary>
internal static class PaintCart
{
    /// <summary>The distance from the middle of the cart forward to the roller, in world units. The line's head is the roller.</summary>
    public const float Reach = 4.1f;

    /// <summary>Builds a cart that drives along its z axis and stands on the origin.</summary>
    public static SceneObject Build(RacePaints paints)
    {
        const float size = 1.3f;
        var whole = new SceneObject("Paint cart");
        var cart = whole.Scaled(size);
        foreach (var side in new[] { -1, 1 })
        {
            foreach (var z in new[] { -1.1f, 0.8f }) cart.Solid("Cylinder 16", new(1.02f * side, 0.55f, z), new(1.1f, 0.4f, 1.1f), paints.Black, new(0, 0, 90));
            // The arms that hold the roller.
            cart.Solid("Cube", new(0.6f * side, 0.5f, 2), new(0.16f, 0.2f, 1.9f), paints.Amber);
        }

        cart.Solid("Cube", new(0, 0.8f, -0.1f), new(1.7f, 0.7f, 3.1f), paints.Amber);
        // The tank with the paint, and the seat behind it.
        cart.Solid("Cube", new(0, 1.5f, 0.75f), new(1.8f, 0.9f, 1.4f), paints.Yellow);
        cart.Solid("Cylinder 16", new(0, 2.02f, 0.8f), new(1.1f, 0.16f, 1.1f), paints.White);
        cart.Solid("Cube", new(0, 1.3f, -0.9f), new(1.8f, 0.5f, 1.6f), paints.Yellow);
        // The driver.
        cart.Solid("Cylinder 12", new(0, 2, -0.7f), new(0.9f, 1, 0.9f), paints.Black);
        cart.Solid("Cylinder 24", new(0, 2.6f, -0.7f), new(2.1f, 0.12f, 2.1f), paints.Straw);
        cart.Solid("Cylinder 20", new(0, 2.74f, -0.7f), new(1.24f, 0.16f, 1.24f), paints.Black);
        cart.Solid("Cylinder 20", new(0, 2.9f, -0.7f), new(0.96f, 0.4f, 0.96f), paints.Straw);
        whole.Add<StaticObjectsContainer>();
        return whole;
    }
}
