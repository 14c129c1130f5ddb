/*
 * Builds a fish from stacked flat strokes and swings it once over an arc, like the tip of a clock
 * hand. Leap nests the motions around a pivot below the water and takes the finished fish from
 * Build as the innermost piece. Build adds no motion, so `size` changes the fish but not its path.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A white carp with red patches, thirteen units long, that looks to the right.</summary>
internal static class Koi
{
    private const float Sheet = 0.01f, Layer = 0.12f;

    /// <summary>It leaps in an arc out of the water behind which it is, so high above its place, and is gone.</summary>
    public static SceneObject Leap(double time, float seconds, float height, float size, SamuraiPaints paints)
    {
        // The middle of the arc lies below the water.
        const float reach = 100;
        // The pivot lies 0.9 times the height below the place. With height 10 the radius is 19 and
        // the pivot is at -9, so the fish peaks at 10 and, turned by 100 degrees, is near -12.3.
        var (radius, half) = (1.9f * height, seconds / 2);
        var piece = new SceneObject("Leap");
        piece.Part("Sinks", new(0, height - radius, 0)).Leaves(time + seconds, new(0, -1, 0), 0.05f)
            .Part("Dives", default).Ticks(time + half, half, 1, new(0, 0, -reach), Ease.InSine)
            .Part("Rises", default).Unfolds(time, new(0, 0, reach), half, Ease.OutSine)
            .Part("Appears", new(0, radius, 0)).Grows(time, 0.1f, Ease.Linear)
            .Take(Build(size, paints));
        return piece;
    }

    private static SceneObject Build(float size, SamuraiPaints paints)
    {
        var fish = new SceneObject("Koi");
        Vector3[] body = Ink.Round(new(-5, 0.1f, 0.5f), new(-3, 0.3f, 1.5f), new(0, 0.5f, 2.7f),
            new(2.7f, 0.3f, 2.4f), new(4.6f, 0, 1.3f), new(5.3f, -0.1f, 0.4f));
        foreach (var (up, tip) in new[] { (1, 2.6f), (-1, -2) })
            Add(1, paints.Shallow, new(-4.6f, 0.1f, 0.3f), new(-6, 0.9f * up, 1.2f), new(-7.6f, tip, 0.1f));
        // The body's own spine, 0.3 wider, lies behind it and shows as a rim of 0.15 on both
        // sides.
        Add(0, paints.Hilt, [.. body.Select(static place => place with { Z = place.Z + 0.3f })]);
        Add(2, paints.Steel, body);
        Add(3, paints.Cord, new(-3.6f, 0.7f, 0.1f), new(-2.4f, 0.9f, 0.9f), new(-1.2f, 1, 0.2f));
        Add(3, paints.Cord, new(-0.6f, 1.2f, 0.2f), new(0.8f, 0.9f, 1.5f), new(2.2f, 0.9f, 0.3f));
        Add(3, paints.Cord, new(3.3f, 0.5f, 0.2f), new(4, 0.35f, 0.8f), new(4.8f, 0.1f, 0.2f));
        Add(1, paints.Shallow, new(-1.6f, 1.6f, 0.4f), new(-0.4f, 2.3f, 1), new(1.4f, 1.7f, 0.2f));
        Add(4, paints.Shallow, new(1.8f, -0.5f, 0.4f), new(0.9f, -1.6f, 1.1f), new(-0.2f, -2.4f, 0.1f));
        Add(4, paints.Hilt, new(4.1f, 0.25f, 0.28f), new(4.35f, 0.25f, 0.3f));
        return fish;

        // A higher layer lies nearer to the viewer, and `size` does not scale this distance.
        void Add(int layer, Material paint, params ReadOnlySpan<Vector3> spine) =>
            fish.Board(Ink.Stroke(spine), new(0, 0, -Layer * layer), size, size, Sheet, paint);
    }
}
