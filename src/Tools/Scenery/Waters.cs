using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Scenery on the water. The origin of each piece is on the surface.</summary>
public static class Waters
{
    private const string Deck = "-0.5,-0.32 -0.34,-0.5 0.28,-0.5 0.5,0 0.28,0.5 -0.34,0.5 -0.5,0.32";

    /// <summary>Builds wave crests that grow and shrink with the beat.</summary>
    public static SceneObject Crests(int number, float beat, float radius, Material foam, int count = 7)
    {
        var piece = new SceneObject("Crests");
        for (var i = 0; i < count; i++)
        {
            var place = new Vector3((Any(number + i, 1) - 0.5f) * 2 * radius, 0.04f, (Any(number + i, 2) - 0.5f) * 2 * radius);
            piece.Part("Wave", place)
                .Floats(i % 4 * beat / 2, beat * 2, -1, new(0.9f, 0, 0)).Part("Swell", default).Swells(i % 4 * beat / 2, beat * 2, -1, new(0.25f, 1, 0.5f))
                .Solid("Plate -1,0 -0.5,0.12 0,0.17 0.5,0.12 1,0 0.5,0.05 0,0.08 -0.5,0.05", default, new(1.3f + Any(number + i, 3), 0.02f, 3.4f), foam);
        }

        return piece;
    }

    /// <summary>Builds a boat that rocks. If `sail` is set, the boat has a mast and two sails. Its part "Boat" can carry other objects.</summary>
    public static SceneObject Boat(float beat, float size, Material hull, Material trim, Material? sail = null)
    {
        var piece = new SceneObject("Boat");
        var boat = piece.Part("Boat", default).Sways(0, beat * 2, -1, new(3, 0, 6));
        boat.Solid("Plate " + Deck, new(0, 0.12f * size, 0), new Vector3(2.2f, 0.5f, 0.95f) * size, hull);
        boat.Solid("Plate " + Deck, new(0, 0.4f * size, 0), new Vector3(2.36f, 0.12f, 1.08f) * size, trim);
        boat.Solid("Plate " + Deck, new(0, 0.44f * size, 0), new Vector3(1.9f, 0.1f, 0.74f) * size, hull);
        if (sail is null) return piece;
        boat.Solid("Cube", new Vector3(0.1f, 1.5f, 0) * size, new Vector3(0.07f, 2.3f, 0.07f) * size, trim);
        boat.Board("0.06,0 1,0.06 0.5,0.5 0.06,1", new Vector3(0.1f, 0.62f, 0) * size, 0.95f * size, 1.9f * size, 0.05f * size, sail);
        boat.Board("-0.06,0 -1,0.03 -0.06,1", new Vector3(0.1f, 0.72f, 0) * size, 0.85f * size, 1.4f * size, 0.05f * size, sail);
        return piece;
    }

    /// <summary>Builds a buoy that rocks with the beat. Its lamp lights up at `time`.</summary>
    public static SceneObject Buoy(double time, float beat, float size, Material body, Material stripe, Color light)
    {
        var piece = new SceneObject("Buoy");
        var buoy = piece.Part("Buoy", default).Sways(0, beat * 2, -1, new(0, 0, 11)).Part("Lift", default).Floats(0, beat * 2, -1, new(0, 0.2f * size, 0));
        buoy.Solid("Prism 10", new(0, 0.15f * size, 0), new Vector3(1.2f, 0.5f, 1.2f) * size, body);
        buoy.Solid("Cone 8", new(0, 1.05f * size, 0), new Vector3(0.8f, 1.5f, 0.8f) * size, body);
        buoy.Solid("Prism 8", new(0, 0.9f * size, 0), new Vector3(0.52f, 0.28f, 0.52f) * size, stripe);
        buoy.Solid("Sphere 8", new(0, 1.8f * size, 0), new(0.34f * size), stripe).Lights(time, light);
        return piece;
    }

    /// <summary>Builds a pier of planks on piles. The pier leads ahead.</summary>
    public static SceneObject Pier(int planks, Material wood, Material piles, float width = 2.4f, float height = 0.8f)
    {
        var piece = new SceneObject("Pier");
        for (var i = 0; i < planks; i++)
        {
            piece.Solid("Cube", new(0, height, i * 0.7f), new(width * (0.94f + 0.12f * Any(i, 4)), 0.16f, 0.58f), wood);
            if (i % 4 != 1) continue;
            foreach (var side in new[] { -1, 1 })
                piece.Solid("Prism 6", new(side * width * 0.46f, height * 0.3f, i * 0.7f), new(0.3f, height * 2.4f, 0.3f), piles);
        }

        return piece;
    }
}
