/*
 * Builds the dragon as a row of parts: a head, 26 plates and a tail. `Build` gives none of them a
 * place along the body but hands the way and the distance to `Serpent`. Heights fall in small
 * steps from the head to the last plate, so flat sheets can overlap the ones behind them. The
 * plates share the same beats, each delayed by its number, which makes the light travel.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A flat dragon of dark red plates with wine-red edges, seen from above. It swims on the water, and each beat runs through its body as light.</summary>
internal static class WaterDragon
{
    private const int Length = 26;
    private const float Apart = 2.1f;

    // Outlines from above; y points ahead.
    private const string Plate = "-0.46,0.62 0.46,0.62 0.54,0.1 0.42,-0.34 0,-0.62 -0.42,-0.34 -0.54,0.1";
    private const string Spine = "-0.1,0.5 0.1,0.5 0.17,0.1 0,-0.5 -0.17,0.1";
    private const string Leg = "0,0.8 1.5,0.5 2.2,1.1 2,2.2 2.5,1.6 2.9,2.5 3,1.5 3.7,1.9 3.3,0.9 2.7,0.1 1.8,-0.5 0,-0.5";
    private const string Skull = "0,1.84 0.3,1.8 0.54,1.54 0.6,1.2 0.46,0.8 0.6,0.4 0.84,0 0.8,-0.5 0.5,-0.9 0,-1 "
        + "-0.5,-0.9 -0.8,-0.5 -0.84,0 -0.6,0.4 -0.46,0.8 -0.6,1.2 -0.54,1.54 -0.3,1.8";
    private const string Brow = "0.2,0.5 0.44,0.74 0.9,0.3 1.1,-0.3 0.66,0.1";

    /// <param name="beats">The times at which light starts to run through the body.</param>
    public static SceneObject Build(SerpentWay way, IReadOnlyList<double> beats, ChinaPaints paints)
    {
        var dragon = new SceneObject("Dragon on the water");
        dragon.Add<Serpent>(body => (body.ways, body.apart) = ([way], Apart));
        // `Face` takes the height and the scale, so the transform of `Head` itself stays
        // untouched. The height is 0.02 * 27 = 0.54, just above plate 1 at 0.5.
        AddHead(dragon.Part("Head", default).Part("Face", new(0, 0.02f * (Length + 1), 0)), paints);
        for (var i = 1; i <= Length; i++)
        {
            // Each plate lies slightly lower than the one in front of it.
            var height = 0.02f * (Length - i);
            // The smaller term counts: the first widens the neck, the root narrows the rest. Plate
            // 1 is 0.79 * 5.4 = 4.3 wide, plate 4 is the widest with 5.1, and plate 26 has 0.2 *
            // 5.4 = 1.1. The 1.04 keeps the root above zero at the last plate.
            var width = 5.4f * MathF.Min(0.72f + 0.07f * i, MathF.Sqrt(1.04f - (float)i / Length));
            var piece = dragon.Part("Plate", default);
            // A beat reaches plate 1 after 0.016 and plate 26 after 0.416.
            piece.Solid("Sheet " + Plate, new(0, height + 0.01f, 0), new(width, 1, 3.6f), paints.Ember)
                .Answers(beats.Select(beat => new PlayedNote(beat + 0.016 * i, 0, 1)), light => (light.glow, light.attack, light.release) = (paints.Flare, 0.04f, 0.3f));
            var edges = piece.Part("Edges", new(0, height, 0));
            // Only sheets that do not glow go under this container; the plate that answers the
            // beats stays outside it.
            edges.Add<StaticObjectsContainer>();
            edges.Solid("Sheet " + Plate, new(0, 0, -0.3f), new(width + 0.7f, 1, 3.9f), paints.Wine);
            edges.Solid("Sheet " + Spine, new(0, 0.015f, 0), new(width, 1, 2.6f), paints.Wine);
            if (i is not (4 or 14)) continue;
            // The negative scale mirrors the leg. It lies 0.015 below this plate's edges, yet
            // above those of the next plate, which are 0.02 lower.
            foreach (var side in new[] { -1, 1 }) edges.Solid("Sheet " + Leg, new(0.3f * width * side, -0.015f, 0), new(1.2f * side, 1, 1.2f), paints.Wine);
        }

        dragon.Part("Tail", default).Solid("Sheet " + Flames(7, 130, 1, 0.5f), default, new(4, 1, 4), paints.Wine);
        return dragon;
    }

    private static void AddHead(SceneObject head, ChinaPaints paints)
    {
        head.Transform.LocalScale = new(3.3f, 1, 3.3f);
        head.Add<StaticObjectsContainer>();
        Add("Sheet " + Flames(11, 230, 2.5f, 1.5f), 0, paints.Wine);
        Add("Sheet " + Flames(10, 200, 1.9f, 1.1f), 1, paints.Ember);
        Add("Sheet " + Skull, 2, paints.Flare);
        Add("Sheet 0,1.5 0.2,1.1 0.14,0.4 0.24,-0.5 0,-1 -0.24,-0.5 -0.14,0.4 -0.2,1.1", 3, paints.Wine);
        foreach (var side in new[] { -1, 1 })
        {
            Add("Sheet " + Ink.Stroke(new(0.4f, -0.4f, 0.24f), new(0.8f, -1.2f, 0.2f), new(1, -2, 0.14f), new(0.8f, -2.8f, 0.04f)), 4, paints.Belly, side);
            // This strand branches off at the second point of the stroke above.
            Add("Sheet " + Ink.Stroke(new(0.8f, -1.2f, 0.16f), new(1.3f, -1.6f, 0.12f), new(1.5f, -2.2f, 0.04f)), 4, paints.Belly, side);
            Add("Sheet " + Ink.Stroke(new(0.5f, 1.5f, 0.14f), new(1.1f, 1.9f, 0.12f), new(1.7f, 1.6f, 0.1f), new(2, 0.8f, 0.08f), new(2.5f, 0.3f, 0.03f)), 4, paints.Belly, side);
            Add("Sheet 0.3,0.3 0.42,0.52 0.66,0.3 0.7,0 0.5,-0.06 0.34,0.06", 4, paints.Ivory, side);
            Add("Sheet 0.42,0.3 0.52,0.34 0.6,0.2 0.56,0.06 0.44,0.08", 5, paints.Dark, side);
            Add("Sheet " + Brow, 3, paints.Mane, side);
            Add("Sheet 0.2,1.56 0.34,1.6 0.4,1.4 0.26,1.34", 4, paints.Mane, side);
        }

        // Shapes that overlap in different paints need different layers, or they would lie at the
        // same height.
        void Add(string shape, int layer, Material paint, int side = 1) => head.Solid(shape, new(0, 0.012f * layer, 0), new(side, 1, 1), paint);
    }

    /// <summary>Returns the outline of flames that point backwards and spread over `angle` degrees.</summary>
    public static string Flames(int count, float angle, float reach, float root) => Ink.Shape([new(0, 0.3f, 0), .. Enumerable.Range(0, 2 * count + 1).Select(i =>
    {
        // The 2 * count + 1 points run from -angle / 2 to angle / 2, so 7 flames over 130 degrees
        // take 15 points from -65 to 65. `count` must be at least 1, because 0 / 0 gives NaN.
        var (sin, cos) = MathF.SinCos(angle * ((float)i / (2 * count) - 0.5f) * Maths.Radians);
        // Even points are the notches at `root`, odd ones the tips, which alternate between full
        // and 0.84 reach.
        var away = i % 2 == 0 ? root : reach * (i % 4 == 1 ? 1 : 0.84f);
        return new Vector3(away * sin, -away * cos, 0);
    })]);
}
