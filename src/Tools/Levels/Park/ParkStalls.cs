/*
 * Assembles fairground models from simple solids and hands each back as a new object that the
 * caller still has to place. Positions and sizes are shares of one measure, `width` for the stalls
 * and `radius` for the tent, so a model keeps its proportions at any scale. The three stalls start
 * with the same counter and stack their goods from its top upwards, while the tent stands on the
 * ground and is the one model with a moving part.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Stalls with a giant model of what they sell, and a big top.</summary>
internal static class ParkStalls
{
    /// <summary>Builds a round counter with a giant ice cream on it.</summary>
    public static SceneObject IceCream(float width, Material counter, Material waffle, Material light, Material dark, Material scoop)
    {
        var piece = new SceneObject("Ice cream");
        AddCounter(piece, width, counter, light);
        piece.Solid("Prism 5", new Vector3(0, 0.5f, 0) * width, new Vector3(0.08f, 0.4f, 0.08f) * width, waffle);
        // Turned upside down, the cone has its tip at 0.92 - 0.36 = 0.56, inside the holder, which
        // ends at 0.7.
        piece.Solid("Cone 12", new Vector3(0, 0.92f, 0) * width, new Vector3(0.56f, 0.72f, 0.56f) * width, waffle, new(180, 0, 0));
        piece.Solid("Sphere 14", new Vector3(0, 1.36f, 0) * width, new Vector3(0.7f, 0.56f, 0.7f) * width, scoop);
        piece.Solid("Sphere 14", new Vector3(0.03f, 1.68f, 0) * width, new Vector3(0.54f, 0.46f, 0.54f) * width, light);
        piece.Solid("Sphere 8", new Vector3(0.05f, 1.95f, 0) * width, new(0.18f * width), dark);
        return piece;
    }

    /// <summary>Builds a striped bucket of popcorn on a counter.</summary>
    public static SceneObject Popcorn(float width, Material counter, Material light, Material dark, Material corn)
    {
        // An even number, so that light and dark also alternate where the last panel meets the
        // first.
        const int stripes = 10;
        var piece = new SceneObject("Popcorn");
        AddCounter(piece, width, counter, light);
        for (var i = 0; i < stripes; i++)
        {
            var turn = 360f * i / stripes;
            // The same turn moves the panel around the axis and rotates it, so its flat side faces
            // outwards.
            var place = Vector3.Transform(new(0, 0.72f, -0.35f), Maths.FromEuler(new(0, turn, 0)));
            piece.Solid("Cube", place * width, new Vector3(0.25f, 0.72f, 0.05f) * width, i % 2 == 0 ? light : dark, new(9, turn, 0));
        }

        // Six balls form a ring, 60 degrees apart, and the seventh lies higher in the middle.
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            var place = i == 6 ? new Vector3(0, 1.24f, 0) : new(0.26f * sin, 1.1f, 0.26f * cos);
            piece.Solid("Sphere 8", place * width, new((0.34f + 0.06f * Any(i, 71)) * width), corn);
        }

        return piece;
    }

    /// <summary>Builds a round counter with a giant lollipop on it.</summary>
    public static SceneObject Lollipop(float width, Material counter, Material light, Material dark, Material stick)
    {
        var piece = new SceneObject("Lollipop");
        AddCounter(piece, width, counter, light);
        piece.Solid("Prism 6", new Vector3(0, 0.7f, 0.1f) * width, new Vector3(0.08f, 1.1f, 0.08f) * width, stick);
        // Each smaller disc sits 0.03 further forward, so its face shows in front of the larger
        // one instead of coinciding with it.
        foreach (var (i, size) in new[] { 0.94f, 0.72f, 0.5f, 0.28f }.Index())
            piece.Solid("Cylinder 20", new Vector3(0, 1.42f, 0.1f - 0.03f * i) * width, new Vector3(size, 0.12f, size) * width, i % 2 == 0 ? dark : light, new(-90, 0, 0));
        return piece;
    }

    /// <summary>Builds the round tent of a circus, whose roof turns with the beat.</summary>
    public static SceneObject BigTop(float beat, float radius, Material light, Material dark, Material flag, params ReadOnlySpan<Material> lamps)
    {
        var piece = new SceneObject("Big top");
        piece.Solid("Cylinder 24", new Vector3(0, 0.18f, 0) * radius, new Vector3(1.7f, 0.36f, 1.7f) * radius, light);
        // A step of 30 degrees is the distance between two of the twelve lamps, so after each beat
        // every lamp stands where its neighbour was.
        var roof = piece.Part("Roof", new(0, 0.36f * radius, 0)).Ticks(0, beat, -1, new(0, 30, 0), Ease.OutBack);
        roof.Canopy(radius, 0.5f * radius, light, dark);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            // The materials repeat around the edge. At least one is needed, since an empty list
            // would divide by zero.
            roof.Solid("Sphere 8", new Vector3(1.02f * sin, 0, 1.02f * cos) * radius, new(0.17f * radius), lamps[i % lamps.Length]);
        }

        roof.Add<StaticObjectsContainer>();
        // Belongs to the tent and not to the roof, so it doesn't turn.
        piece.Solid("Cone 12", new Vector3(0, 0.94f, 0) * radius, new Vector3(0.34f, 0.32f, 0.34f) * radius, flag);
        return piece;
    }

    /// <summary>
    /// The plate starts at 0.315, just below the counter's upper end at 0.32, which leaves no gap.
    /// It ends at 0.365, and the goods are placed by fixed heights, so they must move along if this
    /// changes.
    /// </summary>
    private static void AddCounter(SceneObject piece, float width, Material counter, Material top)
    {
        piece.Solid("Cylinder 12", new Vector3(0, 0.16f, 0) * width, new Vector3(0.86f, 0.32f, 0.86f) * width, counter);
        piece.Solid("Cylinder 12", new Vector3(0, 0.34f, 0) * width, new Vector3(0.98f, 0.05f, 0.98f) * width, top);
    }
}
