using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Smooth stones and stalagmites on the floor of the cave.</summary>
internal static class CrystalFloor
{
    /// <summary>Adds groups of smooth stones beside the path. `nearest` is the least sideways distance from the edge of the path to the middle of a group.</summary>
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
            foreach (var (x, z, share) in new[] { (0, 0, 1), (0.86f, -0.3f, 0.5f), (0.5f, -0.74f, 0.34f) })
            {
                var (width, height) = (share * size, Math.Min(0.9f * share * size, 3.2f));
                group.Solid(share == 1 ? "Sphere 18" : "Sphere 12", new Vector3(i % 4 < 2 ? x : -x, 0, z) * size, new(1.5f * width, height, 1.2f * width), paints.Pebble);
            }

            course.Put(group, spot).SetParent(stones);
        }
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
