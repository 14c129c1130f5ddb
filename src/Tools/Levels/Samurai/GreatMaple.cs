/*
 * Builds the tree from one trunk part, which holds the strokes of all branches, and one part per
 * cloud of leaves. The clouds share a single outline and differ in place, size, depth and paint.
 * Their index in Leaves also sets when they appear and which way they sway, so reordering the
 * table changes the animation as well as the depth.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A flat picture of an old maple with red leaves.</summary>
internal static class GreatMaple
{
    /// <summary>
    /// Sheet is smaller than Layer, so neighbouring sheets do not touch.
    /// </summary>
    private const float Sheet = 0.04f, Layer = 0.05f;

    // Outline of a cloud of leaves, one unit wide.
    private static readonly string Cloud = Ink.Shape(Ink.Round(new(-0.5f, 0, 0), new(-0.46f, 0.12f, 0), new(-0.33f, 0.15f, 0), new(-0.24f, 0.27f, 0), new(-0.06f, 0.25f, 0),
        new(0.05f, 0.34f, 0), new(0.22f, 0.25f, 0), new(0.32f, 0.24f, 0), new(0.4f, 0.1f, 0), new(0.5f, 0.04f, 0), new(0.42f, -0.05f, 0), new(0.2f, -0.02f, 0), new(0.04f, -0.08f, 0),
        new(-0.2f, -0.03f, 0), new(-0.36f, -0.07f, 0), new(-0.5f, 0, 0)));

    // The clouds of leaves: position, width, and whether they hang behind the branches.
    private static readonly (float X, float Y, float Width, bool IsBehind)[] Leaves =
    [
        (-5.4f, 8.2f, 9, true), (4.6f, 9.6f, 10, true), (-1.2f, 11.6f, 9, true), (9, 7, 6.4f, true), (-8.6f, 6, 6, false), (-3.4f, 9.6f, 7.4f, false),
        (1.8f, 12.4f, 8.6f, false), (7.4f, 9, 7.6f, false), (1.4f, 7.6f, 5.4f, false), (11.4f, 5.6f, 4.4f, false),
    ];

    /// <summary>Builds a maple whose trunk grows at `time`, followed by its clouds of leaves.</summary>
    public static SceneObject Build(double time, float beat, SamuraiPaints paints)
    {
        var tree = new SceneObject("Great maple");
        var trunk = tree.Part("Trunk", default).Flows(time, 2 * beat, isUpwards: true, Ease.OutCubic);
        // The third number of a point is the width of the stroke. Side branches and roots start
        // within a thicker stroke, which hides their blunt ends.
        foreach (var branch in new Vector3[][]
        {
            [new(-0.4f, 0, 2), new(0.3f, 2.2f, 1.3f), new(-0.7f, 4.4f, 1.1f), new(0.4f, 7, 0.8f), new(0, 9.4f, 0.5f), new(1, 12, 0.1f)],
            [new(-0.6f, 4.2f, 0.9f), new(-2.8f, 5.6f, 0.6f), new(-4.4f, 7.6f, 0.4f), new(-7.6f, 7, 0.1f)], [new(0.2f, 5.8f, 0.8f), new(3, 6.4f, 0.6f), new(5.6f, 8.6f, 0.4f), new(8.6f, 8.4f, 0.1f)],
            [new(3.4f, 6.6f, 0.4f), new(6.6f, 6.2f, 0.3f), new(10.4f, 5.8f, 0.1f)], [new(-0.5f, 0.5f, 0.9f), new(-2, 0.1f, 0.5f), new(-3.6f, 0, 0.1f)], [new(0, 0.5f, 0.9f), new(1.6f, 0.1f, 0.5f), new(3.4f, 0, 0.1f)],
        })
            trunk.Board(Ink.Stroke(Ink.Round(branch)), default, 1, 1, Sheet, paints.Strong);

        // Positive z is away from the viewer. The clouds behind get z from 0.1 (i = 0) to 0.25 (i
        // = 3), those in front from -0.2 (i = 4) to -0.45 (i = 9), and the trunk stays between
        // them at 0. A front cloud at index 0 would land in the plane of the trunk. The first
        // cloud starts one beat after `time`, the last one 5.5 beats after it. The outline is one
        // unit wide, so `width` is directly the width of the cloud.
        foreach (var (i, (x, y, width, isBehind)) in Leaves.Index())
            tree.Part("Leaves", new(x, y, isBehind ? Layer * (i + 2) : -Layer * i)).Grows(time + (1 + 0.5 * i) * beat, 0.5f)
                .Part("Sways", default).Sways(time, 2 * beat, 10, new(0, 0, i % 2 == 0 ? 2 : -2)).Board(Cloud, default, width, width, Sheet, isBehind ? paints.Shade : paints.Flat);
        return tree;
    }
}
