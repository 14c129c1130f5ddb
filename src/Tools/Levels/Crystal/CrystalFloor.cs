using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Pools of still water and stalagmites on the floor of the cave.</summary>
internal static class CrystalFloor
{
    private static readonly string[] Shores =
    [
        Shore(1, 0.9f, 0.94f, 0.82f, 0.96f, 0.86f), Shore(0.86f, 1, 0.84f, 0.94f, 0.9f, 1), Shore(0.96f, 0.84f, 1, 0.88f, 0.8f),
    ];

    private static readonly string Glint = Ink.Stroke(Ink.Round(new(-1, 0, 0.02f), new(-0.3f, 0.05f, 0.14f), new(0.4f, -0.03f, 0.12f), new(1, 0.04f, 0.02f)));

    /// <summary>Adds pools of water around the path between two times.</summary>
    public static void Fill(CourseBuilder course, CrystalPaints paints, double from, double to)
    {
        var taken = new List<(Vector3 Place, float Size)>();
        var pools = new SceneObject("Pools", course.Root);
        pools.Add<StaticObjectsContainer>();
        foreach (var (i, time) in course.Beats(from, to, every: 0.35).Index())
        {
            var size = 2 + 6 * MathF.Pow(Any(i, 401), 1.6f);
            var spot = course.OnGround(time, i % 2 == 0, -2 + 34 * MathF.Pow(Any(i, 402), 1.3f));
            if (taken.Any(pool => Vector3.Distance(pool.Place, spot.Place) < 0.96f * (pool.Size + size))) continue;
            taken.Add((spot.Place, size));
            var pool = new SceneObject("Pool");
            var shore = Shores[i % Shores.Length];
            pool.Solid("Sheet " + shore, default, new(size, 1, size), paints.Glimmer);
            pool.Solid("Sheet " + shore, new(0, 0.03f, -0.05f), new(size - 0.16f, 1, size - 0.16f), paints.Mirror);
            // Reflections on the water.
            foreach (var (x, z, length) in new[] { (-0.2f, 0.46f, 0.42f), (0.16f, 0.3f, 0.26f), (-0.34f, -0.3f, 0.2f) })
                pool.Solid("Sheet " + Glint, new(x * size, 0.06f, z * size), new(length * size, 1, length * size), paints.Glimmer);
            course.Put(pool, spot.Up(0.03f)).SetParent(pools);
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

    // Returns a smooth outline through points around the middle.
    private static string Shore(params float[] ways)
    {
        Vector3[] places = [.. ways.Select((way, i) => way * new Vector3(MathF.Sin(i * MathF.Tau / ways.Length), 0.8f * MathF.Cos(i * MathF.Tau / ways.Length), 0))];
        // The first and the last segment of the curve overlap the others, so they are cut off.
        const int steps = 5;
        return Ink.Shape(Ink.Round([places[^1], .. places, places[0], places[1]])[steps..^(steps + 1)]);
    }
}
