/*
 * Each step of scenery is one island, built from simple solids under a part of its own. `Add`
 * picks a builder by the remainder of the number, creates the part at the given place and hands it
 * over. The builder first lays the ground with `Ground`, whose upper face lies at height 0 of the
 * part, and then sets its plants or rocks on that face.
 */
namespace Segno.Game;

/// <summary>Small islands from the worlds of the levels, for the side of the road of rewards.</summary>
internal static class RoadScenery
{
    private const float Width = 3.4f;

    /// <summary>
    /// The number selects by remainder, so 5 gives `Garden`, 6 gives `Meadow` again and 7 gives
    /// `Dunes`. The number must not be negative, because its remainder could then be a negative
    /// index, which throws.
    /// </summary>
    private static readonly Action<SceneObject>[] Islands = [Meadow, Dunes, Snow, Cave, Wood, Garden];

    /// <summary>Adds an island around `place`. Neighbouring numbers give different islands.</summary>
    public static void Add(SceneObject model, int number, Vector3 place) => Islands[number % Islands.Length](model.Part("Island", place));

    private static void Ground(SceneObject island, string top, string side)
    {
        // The centre at -0.25 with a height of 0.5 puts the upper face at 0. The narrower slab
        // below spans -0.8 to -0.5 and so touches this one without a gap.
        island.Add("Cube", top, new(0, -0.25f, 0), new(Width, 0.5f, Width));
        island.Add("Cube", side, new(0, -0.65f, 0), new(Width - 0.5f, 0.3f, Width - 0.5f));
    }

    private static void Meadow(SceneObject island)
    {
        Ground(island, "#35AD74", "#14604C");
        foreach (var (x, z, size) in new[] { (-0.7f, 0.9f, 1.2f), (0.7f, 0.3f, 0.8f) })
        {
            // A solid stands on the ground if its centre is at half its height. With size 1.2, the
            // trunk reaches from 0 to 0.96, and the crown starts at 0.72, so the two overlap.
            island.Add("Prism 5", "#8A5A3C", new(x, 0.4f * size, z), new(0.2f, 0.8f * size, 0.2f));
            island.Add("Facets 7", "#7ADF8F", new(x, 1.3f * size, z), new(1.2f * size, 1.4f * size, 1.2f * size));
        }

        island.Add("Sphere 8", "#FF5C8D", new(-0.9f, 0.12f, -0.8f), new(0.34f));
        island.Add("Sphere 8", "#FFD25C", new(-0.3f, 0.1f, -1.1f), new(0.28f));
    }

    private static void Dunes(SceneObject island)
    {
        Ground(island, "#F0B060", "#9C5A3A");
        island.Add("Cone 4", "#FFD58A", new(-0.4f, 0.8f, 0.5f), new(2, 1.6f, 2), new(0, 45, 0));
        island.Add("Cone 4", "#FFC070", new(0.9f, 0.4f, -0.3f), new(1, 0.8f, 1), new(0, 45, 0));
        island.Add("Facets 6", "#B5623F", new(-0.8f, 0.15f, -1), new(0.5f, 0.4f, 0.5f));
    }

    private static void Snow(SceneObject island)
    {
        Ground(island, "#EFF6FF", "#5C88B4");
        foreach (var (x, z, size) in new[] { (-0.6f, 0.8f, 1.2f), (0.8f, 0.5f, 0.8f), (-0.9f, -0.7f, 0.6f) })
        {
            island.Add("Cone 7", "#2E8C7A", new(x, 0.6f * size, z), new(1.1f * size, 1.2f * size, 1.1f * size));
            // The white cone starts at 0.7 of the size, inside the green one, which ends at 1.2.
            island.Add("Cone 7", "#F4FAFF", new(x, 1.25f * size, z), new(0.8f * size, 1.1f * size, 0.8f * size));
        }
    }

    private static void Cave(SceneObject island)
    {
        // The crystals below have their centre at 0.42 of their height, not at half. The foot of
        // the largest is thus about 0.17 under the ground, which keeps it covered when the crystal
        // leans.
        Ground(island, "#4C4390", "#231F52");
        foreach (var (x, z, size, color) in new[] { (-0.5f, 0.7f, 2.1f, "#5CE0FF"), (0.5f, 0.2f, 1.3f, "#B08CFF"), (-0.9f, -0.5f, 1f, "#FF8AD8") })
            island.Add("Crystal 6", color, new(x, 0.42f * size, z), new(0.42f * size, size, 0.42f * size), new(8 * x, 0, 12 * z));
    }

    private static void Wood(SceneObject island)
    {
        Ground(island, "#8C5240", "#4A2A34");
        foreach (var (x, z, size, color) in new[] { (-0.6f, 0.8f, 1.2f, "#FF9A3C"), (0.7f, 0.4f, 0.9f, "#F2603C"), (-0.8f, -0.7f, 0.6f, "#FFC94F") })
        {
            island.Add("Prism 5", "#5A3430", new(x, 0.45f * size, z), new(0.18f, 0.9f * size, 0.18f));
            island.Add("Facets 7", color, new(x, 1.35f * size, z), new(1.15f * size, 1.2f * size, 1.15f * size));
        }
    }

    private static void Garden(SceneObject island)
    {
        Ground(island, "#F2B4C8", "#8C4A78");
        island.Add("Cylinder 10", "#FFE9DC", new(-0.4f, 0.55f, 0.7f), new(0.42f, 1.1f, 0.42f));
        // The cap starts at 0.65 and the stalk ends at 1.1, so the stalk's top is hidden inside
        // it.
        island.Add("Sphere 14", "#F2335F", new(-0.4f, 1.2f, 0.7f), new(1.7f, 1.1f, 1.7f));
        island.Add("Cylinder 10", "#FFE9DC", new(0.8f, 0.25f, 0), new(0.24f, 0.5f, 0.24f));
        island.Add("Sphere 12", "#FF8A4C", new(0.8f, 0.55f, 0), new(0.9f, 0.6f, 0.9f));
    }
}
