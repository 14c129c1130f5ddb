/*
 * Assembles the gate from pillars, beams, roofs and lanterns below one object. Build places the
 * upper parts by their distance below `height`, while the pillars stretch from the ground, so
 * another height changes only the pillars' length and not the proportions of the roofs. The local
 * functions AddPillar and AddRoof add to the same gate object.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A festive gate over the path: red pillars, a lower side gate on each side, and stacked curved roofs.</summary>
internal static class FeastGate
{
    private const string Roof = "-0.56,0.5 -0.44,0.16 -0.24,0.02 0.24,0.02 0.44,0.16 0.56,0.5 0.45,0.54 0.37,1 -0.37,1 -0.45,0.54";

    /// <summary>The distance from the middle to the outer pillars, in world units.</summary>
    public const float Reach = 6.4f;

    /// <summary>
    /// The distance from the middle to the inner pillars, which the main beam connects.
    /// </summary>
    private const float Half = 3.9f;

    /// <param name="height">The height of the upper ridge, on which the dragon sleeps.</param>
    public static SceneObject Build(float height, ChinaPaints paints)
    {
        var gate = new SceneObject("Gate of the feast");
        foreach (var side in new[] { -1, 1 })
        {
            // These pillars end inside the middle roof, which spans from about 3.2 to 1.9 below
            // `height`.
            AddPillar(side * Half, height - 2.2f, 0.7f);
            AddPillar(side * Reach, height - 4.6f, 0.5f);
            gate.Solid("Cube", new(side * (Half + Reach) / 2, height - 5, 0), new(Reach - Half, 0.52f, 0.42f), paints.Gold);
            AddRoof(new(side * (Half + Reach) / 2, height - 4.5f, 0), 3.6f, 1.1f);
        }

        gate.Solid("Cube", new(0, height - 4.1f, 0), new(2 * Half, 0.5f, 0.5f), paints.Gold);
        AddRoof(new(0, height - 3.2f, 0), 9.6f, 1.3f);
        gate.Solid("Cube", new(0, height - 1.64f, 0), new(5.4f, 1, 0.6f), paints.Mane);
        gate.Solid("Cube", new(0, height - 1.7f, -0.34f), new(2.2f, 0.8f, 0.1f), paints.Window);
        // The ridge bar ends exactly at `height`: -1.2 + 1.1 for the roof, plus half of the bar's
        // 0.2.
        AddRoof(new(0, height - 1.2f, 0), 6.6f, 1.1f);
        foreach (var side in new[] { -1, 1 })
        {
            gate.Solid("Sphere 10", new(side * 2.6f, height - 4.9f, -0.5f), new(1.1f, 0.95f, 1.1f), paints.Paper);
            gate.Solid("Prism 5", new(side * 2.6f, height - 5.6f, -0.5f), new(0.24f, 0.6f, 0.24f), paints.Gold);
        }

        return gate;

        void AddPillar(float x, float top, float width)
        {
            // The middle lies at half the height, so the pillar stands on the ground at 0.
            gate.Solid("Cylinder 12", new(x, top / 2, 0), new(width, top, width), paints.Mane);
            gate.Solid("Cylinder 12", new(x, 0.5f, 0), new(1.7f * width, 1, 1.7f * width), paints.Gold);
        }

        void AddRoof(Vector3 place, float width, float tall)
        {
            gate.Board(Roof, place, width, tall, 2, paints.Roof);
            gate.Solid("Cube", place + new Vector3(0, tall, 0), new(0.8f * width, 0.2f, 0.5f), paints.Gold);
            // The bar is slightly deeper than the roof's 2, so its ends stick out instead of lying
            // in the same plane.
            gate.Solid("Cube", place + new Vector3(0, 0.02f * tall, 0), new(0.5f * width, 0.16f, 2.04f), paints.Gold);
        }
    }
}
