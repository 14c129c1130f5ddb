/*
 * Builds a stem with two leaves and a swaying head, and hangs the seeds on one part of the head
 * per gust. Each gust moves and shrinks its part, so a third of the seeds travels as one group.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A tall dandelion whose seeds are blown away in gusts.</summary>
internal static class Dandelion
{
    private const int Gusts = 3;

    /// <param name="side">The direction in which the seeds fly: -1 is left, 1 is right.</param>
    public static SceneObject Build(double blows, float beat, int side, float size, float height, Material stem, Material seeds, Material heart)
    {
        const int count = 33;
        var piece = new SceneObject("Dandelion");
        piece.Solid("Prism 5", new(0, height / 2, 0), new(0.3f, height, 0.3f), stem);
        piece.Solid("Leaf", new(0.9f, 0.3f, 0), new(1.3f, 0.3f, 3.2f), stem, new(-30, 80, 0));
        piece.Solid("Leaf", new(-0.9f, 0.3f, 0), new(1.3f, 0.3f, 2.8f), stem, new(-30, -105, 0));
        // The count is even and grows with `blows`: if that is 16 beats, it is 2 * (4 + 4) = 16.
        var head = piece.Part("Head", new(0, height, 0)).Sways(0, 2 * beat, 2 * (int)(blows / beat / 4 + 4), new(0, 0, 5));
        head.Solid("Sphere 8", default, new(0.26f * size), heart);
        // Gusts start one beat apart, and each later one goes 5 units farther sideways. The list
        // holds the inner parts, so seeds shrink and fly.
        var gusts = Enumerable.Range(0, Gusts).Select(gust => head.Part("Gust", default)
            .Leaves(blows + gust * beat, new Vector3(side * (21 + 5 * gust), 12, 14 - 3 * gust), 7 * beat, Ease.InSine)
            .Part("Shrinks", default).Swells(blows + gust * beat, 5 * beat, 1, new(0.25f), Ease.InOutSine)).ToList();
        for (var i = 0; i < count; i++)
        {
            // Distributes the seeds evenly over a sphere.
            var (up, around) = (1 - 2 * (i + 0.5f) / count, i * 137.5f);
            // Runs from about 14 to 166 degrees, so no seed stands exactly on a pole.
            var tilt = MathF.Acos(up) * Maths.Degrees;
            // As 7 % 3 is 1, successive seeds go to different gusts, 11 to each.
            var seed = gusts[i * 7 % Gusts].Part("Seed", default, new(tilt, around, 0));
            seed.Solid("Prism 3", new(0, 0.3f * size, 0), new(0.07f, 0.36f * size, 0.07f), seeds);
            seed.Solid("Petals 6", new(0, 0.48f * size, 0), new(0.26f * size, 0.14f * size, 0.26f * size), seeds);
            seed.Dissolve();
        }

        return piece;
    }
}
