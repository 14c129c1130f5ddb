using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the moon, and its parts. All positions and sizes are shares of its width.</summary>
/// <param name="Light">Material of the warm moon.</param>
/// <param name="Frost">Material of the frozen moon.</param>
/// <param name="Lids">Material of the closed eyes.</param>
/// <param name="Shine">Material of the light around the moon.</param>
/// <param name="Nose">Material of the red nose.</param>
/// <param name="Water">Material of the drop below the nose.</param>
/// <param name="Yarn">Material of the pattern on the scarf.</param>
/// <param name="Snow">Material of the snow on the moon.</param>
/// <param name="Gold">Material of the stitches along the edge.</param>
internal sealed record SleepingMoon(Material Light, Material Frost, Material Lids, Material Shine, Material Nose, Material Water, Material Yarn,
    Material Snow, Material Gold)
{
    // Thickness of the moon.
    private const float Flat = 0.2f;

    // Outline of a closed eye.
    private const string Lid = "-0.5,0.1 -0.4,0.16 -0.2,0 0,-0.05 0.2,0 0.4,0.16 0.5,0.1 0.26,-0.14 0,-0.22 -0.26,-0.14";

    // Outline of a mouth whose teeth chatter.
    private const string Chatter = "-0.5,0.1 -0.3,-0.12 -0.1,0.1 0.1,-0.12 0.3,0.1 0.5,-0.12 0.5,-0.3 0.3,-0.08 0.1,-0.3 -0.1,-0.08 -0.3,-0.3 -0.5,-0.08";

    /// <summary>Adds a moon whose middle is at `place`. Returns the part that holds everything on the moon.</summary>
    public SceneObject Add(SceneObject place, float width)
    {
        place.Glow(new(0, 0, 0.2f * width), 2.2f * width, Shine, new(0.7f, 0.7f, 0.8f, 1), tilt: 0);
        var moon = place.Scaled(width);
        AddDisc(moon, 1, Light, Gold);
        foreach (var side in Pages.Sides) moon.Board(Lid, new(0.19f * side, 0.1f, -0.54f * Flat), 0.24f, 0.24f, 0.03f, Lids);
        return moon;
    }

    /// <summary>Lets the moon turn blue at `time`, with a cap of snow. Returns the parts that disappear when the moon gets warm.</summary>
    public SceneObject[] Freeze(SceneObject moon, double time)
    {
        var (frost, snow) = (moon.Part("Frost", default), moon.Part("Snow", default));
        AddDisc(frost.Part("Grows", default).Grows(time, 0.2f), 1.01f, Frost, Snow);
        snow.Part("Falls", default).Comes(time, new(0, 0.5f, 0), 0.2f).Board(Cap(), new(0, 0, -0.56f * Flat), 1, 1, 0.04f, Snow);
        frost.Part("Mouth", new(0, -0.14f, -0.54f * Flat)).Grows(time, 0.2f).Board(Chatter, default, 0.3f, 0.24f, 0.03f, Lids);
        return [frost, snow];
    }

    /// <summary>Wraps the scarf around the lower part of the moon.</summary>
    public void Wrap(SceneObject moon, GreatElk elk)
    {
        moon.Board(Band(0, 1), new(0, 0, -0.8f * Flat), 1, 1, 0.08f, elk.Scarf);
        moon.Board(Band(0.42f, 0.54f), new(0, 0, -1.1f * Flat), 1, 1, 0.02f, Yarn);
        elk.AddCloth(moon.Part("End of the scarf", new(0.34f, -0.34f, -1.6f * Flat), new(0, 0, 10)).Scaled(0.1f), 1.9f, 5.4f);
    }

    /// <summary>Lets a red nose with a drop appear at `time`.</summary>
    public void CatchACold(SceneObject moon, double time)
    {
        var nose = moon.Part("Nose", new(0, -0.05f, -0.5f * Flat)).Grows(time, 0.2f);
        nose.Solid("Sphere 28", default, new(0.26f, 0.26f, Flat), Nose);
        nose.Solid("Turned " + GreatElk.Drop, new(0.05f, -0.2f, -Flat), new(0.12f), Water);
    }

    private static void AddDisc(SceneObject moon, float size, Material cloth, Material thread)
    {
        const float hem = 0.44f, step = 0.1f;
        moon.Solid("Sphere 60", default, new(size, size, size * Flat), cloth);
        var edge = Outlines.Circle(default, hem * size);
        moon.Sew(Sewing.Running(step, [.. edge.Append(edge[0]).Select(static corner => new Vector3(corner, -0.26f * Flat))]), 0.012f, thread);
    }

    // Returns the outline of a cap of snow: the top of a disc, with a lower side that bends upwards.
    private static string Cap()
    {
        const float radius = 0.54f, from = 24;
        return Outline(share => radius * Turn(from + (180 - 2 * from) * share),
            share => new(radius * Turn(from).X * (1 - 2 * share), 0.22f + 0.1f * MathF.Sin(share * MathF.PI)));

        static Vector2 Turn(float angle) => new(MathF.Cos(angle * Maths.Radians), MathF.Sin(angle * Maths.Radians));
    }

    // Returns the outline of a band that hangs around the lower part of the moon, between two shares of its height.
    private static string Band(float from, float to)
    {
        return Outline(share => Hang(1 - share, from), share => Hang(1 - share, to));

        static Vector2 Hang(float share, float low)
        {
            var (aside, sag) = (2 * share - 1, MathF.Sin(share * MathF.PI));
            return new(0.56f * aside, -0.13f - 0.12f * sag - low * (0.14f + 0.2f * sag));
        }
    }

    // Returns the outline between two curves that both run from right to left.
    private static string Outline(Func<float, Vector2> upper, Func<float, Vector2> lower)
    {
        const int steps = 16;
        var shares = Enumerable.Range(0, steps + 1).Select(static i => i / (float)steps).ToArray();
        return string.Join(' ', shares.Select(upper).Concat(shares.Reverse().Select(lower))
            .Select(static point => FormattableString.Invariant($"{point.X:0.###},{point.Y:0.###}")));
    }
}
