/*
 * Builds a crown from a tube, a torus at its base and a ring of leaning points, each with a pearl
 * and a jewel. Lengths are multiples of the radius, so the proportions hold at any size.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A crown with eight points, pearls and two kinds of jewels. Its origin is the middle of its lower edge.</summary>
internal static class GoldCrown
{
    public static SceneObject Build(float radius, Material gold, Material rim, Material pearls, Material jewel, Material otherJewel)
    {
        const int points = 8;
        var crown = new SceneObject("Crown");
        crown.Solid("Tube 32", new(0, 0.24f * radius, 0), new(2 * radius, 0.5f * radius, 2 * radius), gold);
        crown.Solid("Torus 32", default, new(2.14f * radius, 0.5f * radius, 2.14f * radius), rim);
        for (var i = 0; i < points; i++)
        {
            // The outer part turns about the crown's axis, 45 degrees per point. The inner one is
            // moved out and tilted within that turn, so each point leans relative to its own side.
            var side = crown.Part("Point", default, new(0, 360f * i / points, 0)).Part("Leans", new(0, 0.4f * radius, -0.96f * radius), new(-10, 0, 0));
            side.Board("-0.4,0 0.4,0 0.3,0.3 0,1.15 -0.3,0.3", default, radius, radius, 0.1f * radius, gold);
            side.Solid("Sphere 12", new(0, 1.22f * radius, 0), new(0.26f * radius), pearls);
            // The jewels alternate all the way round only while the number of points is even.
            side.Solid("Crystal 6", new(0, 0.1f * radius, -0.06f * radius), new Vector3(0.24f, 0.36f, 0.16f) * radius, i % 2 == 0 ? jewel : otherJewel);
        }

        return crown;
    }
}
