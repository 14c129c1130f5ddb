using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Cut stones, crystals and stalagmites on the floor of the cave.</summary>
internal static class CrystalFloor
{
    /// <summary>Adds groups of cut stones beside the path. `nearest` is the least sideways distance from the edge of the path to the middle of a group.</summary>
    /// <param name="rises">The time at which the stones come up through the floor. 0 if they are there from the start.</param>
    public static void Fill(CourseBuilder course, CrystalPaints paints, double from, double to, float nearest = -2, double rises = 0)
    {
        var stones = new SceneObject("Stones", course.Root);
        if (rises > 0) stones.Comes(rises, new(0, -4, 0), 0.8f);
        foreach (var (i, time) in course.Beats(from, to, every: 0.2).Index())
        {
            var size = 1.8f + 4 * MathF.Pow(Any(i, 401), 1.4f);
            var spot = course.OnGround(time, i % 2 == 0, nearest + 34 * MathF.Pow(Any(i, 402), 1.3f));
            if (!course.TryTake(spot.Place, 0.9f * size, 0, Math.Max(time, 0))) continue;
            var group = new SceneObject("Group");
            foreach (var (x, z, share) in new[] { (0, 0, 1), (0.86f, -0.3f, 0.5f) })
            {
                var (width, height) = (share * size, Math.Min(0.9f * share * size, 3.2f));
                group.Solid("Facets 7", new Vector3(i % 4 < 2 ? x : -x, 0, z) * size, new(1.5f * width, height, 1.2f * width), paints.Pebble,
                    new(0, 360 * Any(i, 403), 0));
            }

            if (size > 3) AddGems(group, i, 0.8f * size, paints);

            course.Put(group, spot).SetParent(stones);
        }
    }

    /// <summary>Adds a bunch of solid crystals that lean outwards. The tallest one is a little higher than `size`.</summary>
    public static void AddGems(SceneObject part, int number, float size, CrystalPaints paints)
    {
        for (var i = 0; i < 5; i++)
        {
            var height = size * (i == 0 ? 1.3f : 0.7f + 0.4f * Any(number, i + 410));
            part.Part("Gem", default, new(i == 0 ? 6 : 34, 72 * i + 50 * Any(number, 404), 0)).AddGem(0.34f * height, height, paints.Gems[i % 2]);
        }
    }

    /// <summary>Adds an upright crystal with a pointed top, whose foot is at the position of the part.</summary>
    public static void AddGem(this SceneObject part, float width, float height, Material paint)
    {
        part.Solid("Prism 6", new(0, 0.37f * height, 0), new(width, 0.74f * height, width), paint);
        part.Solid("Cone 6", new(0, 0.87f * height, 0), new(width, 0.26f * height, width), paint);
    }

    /// <summary>Builds a stalagmite with smaller ones beside it.</summary>
    public static SceneObject Stalagmite(int number, float height, Material rock)
    {
        var piece = new SceneObject("Stalagmite");
        for (var i = 0; i < 3; i++)
        {
            var (size, turn) = (height * (1 - 0.32f * i) * (0.85f + 0.3f * Any(number, i + 3)), 360 * Any(number, 7) + 130 * i);
            var (sin, cos) = MathF.SinCos(turn * Maths.Radians);
            var part = piece.Part("Stone", new Vector3(sin, 0, cos) * (i == 0 ? 0 : 0.17f * height));
            foreach (var (width, share) in new[] { (0.5f, 0.34f), (0.3f, 0.66f), (0.17f, 1) })
                part.Solid("Cone 9", new(0, share * size / 2, 0), new(width * size, share * size, width * size), rock);
        }

        return piece;
    }
}
