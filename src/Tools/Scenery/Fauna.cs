/*
 * Builds small animals whose movements are fixed from song times while building. Motions are split
 * over nested parts and add up: an outer part follows the path and an inner one bobs or leaps.
 * `Bee` and `Butterfly` get their circling from `Flier` and then their beating wings from
 * `AddWings`, which must be given the same start and total duration.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Animals beside the path. Times are seconds of the song.</summary>
public sealed class Fauna(Material skin, Material gold, Material pale, Material dark)
{
    /// <summary>Builds a frog that leaps from position to position. Each leap ends at its `Time`.</summary>
    public SceneObject Frog(IReadOnlyList<(double Time, Vector3 Place)> leaps, float size)
    {
        const float seconds = 0.3f;
        var piece = new SceneObject("Frog");
        var frog = piece.Part("Way", default);
        var body = frog.Part("Body", new(0, 0.3f * size, 0));
        foreach (var (time, place) in leaps)
        {
            // Offsets count from the first place, not from the previous one: places at x = 2, 5
            // and 7 give 0, 3 and 5. The first leap is thus a hop on the spot. An empty list is
            // fine, as `leaps[0]` is read inside the loop.
            frog.Floats(time - seconds, seconds, 1, place - leaps[0].Place, Ease.Linear);
            // Two moves of half the time, up and down, put the peak in mid-leap.
            body.Floats(time - seconds, seconds / 2, 2, new(0, 1.7f * size, 0), Ease.OutQuad);
        }

        body.Solid("Sphere 10", default, new Vector3(1, 0.66f, 1.1f) * size, skin);
        foreach (var side in new[] { -1, 1 })
        {
            body.Solid("Sphere 8", new Vector3(side * 0.48f, -0.12f, 0.1f) * size, new Vector3(0.36f, 0.36f, 0.8f) * size, skin, new(0, side * 24, 0));
            body.Solid("Sphere 8", new Vector3(side * 0.26f, 0.36f, 0.1f) * size, new Vector3(0.34f) * size, pale);
            body.Solid("Sphere 6", new Vector3(side * 0.27f, 0.42f, -0.02f) * size, new Vector3(0.2f) * size, dark);
        }

        return piece;
    }

    /// <summary>Builds a fish that jumps out of the water and back.</summary>
    public SceneObject Fish(double time, float size, Material scales)
    {
        var piece = new SceneObject("Fish");
        // The fish circles a pivot below the surface. The arm goes from -35 to 215 degrees,
        // equally deep at both ends, and is upright halfway, when the fish is 0.9 * `size` above
        // the origin.
        var arm = piece.Part("Arm", new(0, -0.9f * size, 0), new(-35, 0, 0)).Ticks(time, 0.75f, 1, new(250, 0, 0), Ease.Linear);
        var fish = arm.Part("Fish", new(0, 0, -1.8f * size));
        fish.Solid("Sphere 8", default, new Vector3(0.4f, 1.5f, 0.7f) * size, scales);
        fish.Solid("Prism 3", new(0, -0.85f * size, 0), new Vector3(0.7f, 0.12f, 0.7f) * size, scales, new(0, 0, 90));
        return piece;
    }

    /// <summary>Builds a bee that flies in circles.</summary>
    public SceneObject Bee(double time, int rounds, float radius, float height, float size)
    {
        var (piece, bee) = Flier("Bee", time, 1.2f, rounds, radius, height, size);
        bee.Solid("Sphere 8", default, new Vector3(0.75f, 0.7f, 1.1f) * size, gold);
        bee.Solid("Cylinder 8", new(0, 0, 0.1f * size), new Vector3(0.8f, 0.2f, 0.74f) * size, dark, new(90, 0, 0));
        AddWings(bee, time, rounds * 1.2f, 0.07f, new Vector3(0.5f, 0.08f, 0.9f) * size, pale);
        return piece;
    }

    /// <summary>
    /// Works like `Bee`, with slower half circles of 2 seconds and a slower wingbeat.
    /// </summary>
    public SceneObject Butterfly(double time, int rounds, float radius, float height, float size, Material wings)
    {
        var (piece, butterfly) = Flier("Butterfly", time, 2, rounds, radius, height, size);
        butterfly.Solid("Sphere 6", default, new Vector3(0.16f, 0.16f, 0.9f) * size, dark);
        AddWings(butterfly, time, rounds * 2, 0.21f, new Vector3(1.1f, 0.1f, 1.1f) * size, wings);
        return piece;
    }

    /// <summary>Builds a firefly that floats to and fro at the beginning of the song.</summary>
    public SceneObject Firefly(float seconds, float height)
    {
        var piece = new SceneObject("Firefly");
        piece.Part("Light", new(0, height, 0)).Floats(0, seconds, 8, new(0.8f, 1.2f, 0.5f)).Solid("Sphere 6", default, new(0.24f), gold);
        return piece;
    }

    /// <summary>
    /// Builds a tilted ring that turns and a flier at its edge that bobs. A count in `rounds` is a
    /// half circle: 4 at 1.2 seconds make two full circles in 4.8 seconds. The bobbing has twice as
    /// many moves of half the length, so both end together.
    /// </summary>
    private static (SceneObject Piece, SceneObject Flier) Flier(string name, double time, float halfRound, int rounds, float radius, float height, float size)
    {
        var piece = new SceneObject(name);
        var flier = piece.Part("Ring", new(0, height, 0), new(8, 0, 0)).Ticks(time, halfRound, rounds, new(0, 180, 0), Ease.Linear)
            .Part(name, new(-radius, 0, 0)).Floats(time, halfRound / 2, rounds * 2, new(0, 0.7f * size, 0));
        return (piece, flier);
    }

    /// <summary>
    /// Adds two mirrored wings that swing at their roots, since the leaf is shifted by half its
    /// length. The beat count is rounded down: 6 seconds at 0.07 give 85 beats, so the wings don't
    /// outlast the flight.
    /// </summary>
    private static void AddWings(SceneObject flier, double time, float seconds, float beat, Vector3 size, Material wings)
    {
        foreach (var side in new[] { -1, 1 })
            flier.Part("Wing", new(0, size.Y, 0)).Sways(time, beat, (int)(seconds / beat), new(0, 0, side * 38))
                .Solid("Leaf", new(side * size.Z / 2, 0, 0), size, wings, new(0, side * 90, 0));
    }
}
