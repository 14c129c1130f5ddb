using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the moon, and its parts. All positions and sizes are shares of its width.</summary>
/// <param name="Light">Material of the warm moon. `Frost` is for the moon that is cold.</param>
/// <param name="Lids">Material of the closed eyes.</param>
/// <param name="Shine">Material of the light around the moon.</param>
internal sealed record SleepingMoon(Material Light, Material Frost, Material Lids, Material Shine, Material Snow, Material Nose, Material Scarf, Material Yarn)
{
    // Thickness of the moon.
    private const float Flat = 0.2f;

    // Outline of a closed eye.
    private const string Lid = "-0.5,0.1 -0.4,0.16 -0.2,0 0,-0.05 0.2,0 0.4,0.16 0.5,0.1 0.26,-0.14 0,-0.22 -0.26,-0.14";

    /// <summary>Adds a moon whose middle is at `place`. Returns the part that holds everything on the moon.</summary>
    public SceneObject Add(SceneObject place, float width, bool hasFace = true)
    {
        place.Glow(new(0, 0, 0.2f * width), 2.2f * width, Shine, new(0.7f, 0.7f, 0.8f, 1), tilt: 0);
        var moon = place.Scaled(width);
        AddDisc(moon, 1, Light);
        if (!hasFace) return moon;
        foreach (var side in new[] { -1, 1 }) moon.Board(Lid, new(0.19f * side, 0.1f, -0.54f * Flat), 0.24f, 0.24f, 0.03f, Lids);
        return moon;
    }

    /// <summary>Lets the moon turn blue at `time`, with a cap of snow.</summary>
    public void Freeze(SceneObject moon, double time)
    {
        AddDisc(moon.Part("Frost", default).Grows(time, 0.2f), 1.01f, Frost);
        moon.Part("Snow", default).Comes(time, new(0, 0.5f, 0), 0.2f).Board(Arc(0.54f, 24, 156, 0.24f, 0.1f), new(0, 0, -0.56f * Flat), 1, 1, 0.04f, Snow);
    }

    /// <summary>Wraps the scarf around the lower part of the moon.</summary>
    public void Wrap(SceneObject moon, GreatElk elk)
    {
        moon.Board(Arc(0.57f, 204, 336, -0.23f, -0.07f), new(0, 0, -0.7f * Flat), 1, 1, 0.06f, Scarf);
        moon.Board("-0.47,-0.335 -0.24,-0.41 0,-0.435 0.24,-0.41 0.47,-0.335 0.47,-0.31 0.24,-0.385 0,-0.41 -0.24,-0.385 -0.47,-0.31",
            new(0, 0, -0.9f * Flat), 1, 1, 0.02f, Yarn);
        elk.AddCloth(moon.Part("End of the scarf", new(0.34f, -0.34f, -Flat), new(0, 0, 10)).Scaled(0.1f), 1.9f, 5.4f);
    }

    /// <summary>Lets a red nose appear at `time`.</summary>
    public void CatchACold(SceneObject moon, double time) =>
        moon.Part("Nose", new(0, -0.06f, -0.5f * Flat)).Grows(time, 0.2f).Solid("Sphere 28", default, new(0.25f), Nose);

    private static void AddDisc(SceneObject moon, float size, Material material) => moon.Solid("Sphere 60", default, new(size, size, size * Flat), material);

    // Returns the outline of a part of a disc between two angles in degrees. Its straight side is at the height `edge` and bends by `bend` in the middle.
    private static string Arc(float radius, float from, float to, float edge, float bend)
    {
        const int steps = 16;
        var rim = Enumerable.Range(0, steps + 1).Select(i => Maths.Radians * (from + (to - from) * i / steps)).Select(angle => radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
        var (start, end) = (radius * MathF.Cos(to * Maths.Radians), radius * MathF.Cos(from * Maths.Radians));
        var side = Enumerable.Range(1, steps - 1).Select(static i => i / (float)steps)
            .Select(share => new Vector2(start + (end - start) * share, edge + bend * MathF.Sin(share * MathF.PI)));
        return string.Join(' ', rim.Concat(side).Select(static point => FormattableString.Invariant($"{point.X:0.###},{point.Y:0.###}")));
    }
}
