/*
 * Paints three pictures, one per method, that follow the snowman's hat from its theft to its use
 * as a nest. AddNest builds that nest for the last two, at the size and layer that the caller
 * chooses. Figures hang on parts from Pulses or Hops and move with them, and higher layers cover
 * lower ones, so each caller has to keep the nest's six layers free.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The second refrain: the cuckoo builds its nest of what the snowman was proud of.
internal sealed partial class SpringCourse
{
    // The cuckoo flies away with the hat.
    private void LoseTheHat(Page page)
    {
        AddLand(page, Season.Leaves);
        var body = Pulses(page.Root.Sized(0.98f, new(-0.4f, -2, 0)), page);
        man.AddSnow(body, 8, Closed(new(-3.4f, 0), new(0, -0.3f), new(3.5f, 0), new(3.6f, 1.2f), new(2.2f, 2), new(-2, 2.1f), new(-3.6f, 1.4f)));
        // The head and the bird both take page.Taps, so they follow the same times.
        man.AddHead(body.Sized(0.9f, new(0, 3.7f, 0), 4), 14, new(new(4, 2.6f), -0.9f, -0.9f, 0, new(0.6f, 1), Calls: true), page.Taps);
        var thief = Hops(page.Root, page, 0, 0.6f).Part("Thief", new(-1.2f, 6, 0));
        cuckoo.AddFlying(thief.Sized(0.58f, default, 8), 30, page.Taps);
        // The hat is a child of the thief and hops with it. It is a sibling of the scaled bird, so
        // its 0.6 is not multiplied by 0.58.
        man.AddHat(thief.Sized(0.6f, new(3.9f, -0.7f, 0), 22), 44);
    }

    // The hat is a nest in a tree. The arms are woven around it. The snowman looks up at it.
    private void FindTheNest(Page page)
    {
        AddLand(page, Season.Leaves);
        page.Root.DrawAll(4, paints.Tone, new Vector3[][]
        {
            [new(-1.6f, 4.6f, 0.1f), new(1, 3.6f, 0.9f), new(5, 2.6f, 1.5f), new(12, 2.6f, 2.2f), new(24, 1, 2.6f)],
            [new(5.2f, 8.4f, 0.1f), new(4.9f, 5, 0.7f), new(6, 2.6f, 1.2f)],
        }.Select(static branch => Thin(Ink.Stroke(Curve(branch)))));
        var nest = Pulses(page.Root.Sized(0.86f, new(1.4f, 6, 0)), page);
        // The cuckoo starts on layer 6, below the nest on 20, so the hat covers its lower part and
        // it seems to sit inside. The negative size mirrors it.
        cuckoo.AddSitting(Hops(nest, page, 0, 0.3f).Sized(-0.7f, new(0.2f, -0.5f, 0)), 6, tail: 100);
        AddNest(nest, 20);
        var body = Hops(page.Root, page, 0, 0.3f).Sized(0.76f, new(-2.4f, -2.2f, 0));
        man.AddSnow(body, 40, Closed(new(-3.4f, 0), new(0, -0.3f), new(3.5f, 0), new(3.6f, 0.9f), new(2.2f, 1.6f), new(-2, 1.7f), new(-3.6f, 1.1f)));
        man.AddHead(body.Sized(1, new(0, 3.6f, 0), -8), 44, new(new(3.4f, 2.4f), -0.8f, -0.9f, -0.5f, new(0.8f, 1)), []);
    }

    // Adds the hat as a nest with twigs around its brim. Its origin is the middle of the brim. It covers six layers.
    private void AddNest(SceneObject part, int layer)
    {
        // Turned by 180 degrees, the hat opens upwards. Only the hat is scaled by 0.94; the twigs
        // use the coordinates of the part itself.
        man.AddHat(part.Sized(0.94f, default, 180), layer);
        // As i grows, the left ends sink from 1.2 to -0.4 and the right ends climb from -0.6 to
        // about 1.3, so the twigs cross. The remainders by 2, 3 and 4 shift the points out of
        // step, which hides the regular spacing.
        part.DrawAll(layer + 3, paints.Straw, Enumerable.Range(0, 9).Select(static i => Thin(Ink.Stroke(Curve(
            new(-3.9f + 0.3f * (i % 3), 1.2f - 0.2f * i, 0.12f), new(-1.8f, -0.7f + 0.34f * (i % 4), 0.5f),
            new(1.6f, 0.3f - 0.34f * (i % 3), 0.5f), new(4 - 0.3f * (i % 2), -0.6f + 0.24f * i, 0.12f))))));
        part.DrawAll(layer + 4, paints.CarrotRing, Enumerable.Range(0, 4).Select(static i => Thin(Ink.Stroke(Curve(new(-3 + 0.4f * i, 0.6f - 0.3f * i, 0.04f),
            new(-0.4f + 0.5f * i, 0.1f - 0.3f * i, 0.12f), new(2.2f + 0.3f * i, 0.5f - 0.24f * i, 0.04f))))));
        // The arm takes the last of the six layers, so it lies over all twigs.
        man.AddArm(part, layer + 5, new(-3.2f, 0.1f), new(-0.3f, -0.7f), new(3.3f, 0.6f));
    }

    // The first drop of rain falls from a leaf onto the nose. The snowman squints at it.
    private void FeelTheFirstDrop(Page page)
    {
        page.Root.DrawCurved(2, paints.Wing, Ink.Stroke(Curve(new(7, 1.6f, 0.1f), new(10, 0.8f, 1), new(15, 0.6f, 1.8f), new(24, -1, 2.6f))));
        page.Root.DrawCurved(2, paints.Coal, Ink.Stroke(Curve(new(0.6f, 8.4f, 0.3f), new(3, 8.3f, 0.6f), new(6, 8.9f, 0.9f), new(24, 8, 2))));
        page.Root.DrawAll(21, paints.Green, [Blob(1, (1.6f, 8.5f), (0.6f, 9), (-0.6f, 8.4f), (0.1f, 6.8f), (0.9f, 7.3f)),
            Blob(1, (3, 8.4f), (3.2f, 7.4f), (4.2f, 6.5f), (4.4f, 7.8f))]);
        var nest = page.Root.Sized(0.9f, new(11.6f, 4.6f, 0), 4);
        cuckoo.AddFront(nest.Sized(0.74f, new(0, 2.5f, 0)), 30);
        AddNest(nest, 40);
        // Layer 0 keeps this sweep behind the branches on 2, although it is drawn later.
        page.Root.DrawAll(0, paints.Tone, [.. DryBrush.Sweep(new(-20, 6.4f, 4.6f), new(-6, 8, 4.6f), new(6, 7.4f, 5), new(22, 9, 4))]);
        var head = Pulses(page.Root.Part("Head", new(0, 1, 0)), page);
        man.AddSkull(head.Sized(1.26f), 6);
        foreach (var side in Pages.Sides)
        {
            // Both eyes look up and inwards: the right one, at x = 1.9, has the gaze (-1, 1),
            // towards the tip of the nose.
            man.AddEye(head.Sized(1.5f, new(1.9f * side, 0.7f, 0), -14 * side), 10, new(default, Gaze: new(-side, 1)));
            head.DrawCurved(12, paints.Coal, Ink.Stroke(Curve(new(1.2f * side, 2.9f, 0.5f), new(2.2f * side, 2.7f, 0.5f), new(3.2f * side, 1.9f, 0.1f))));
        }

        man.AddMouth(head, 10, new(-0.2f, -2.4f), 1.2f, -0.5f);
        man.AddNose(head, 14, new(0, -0.9f), new(-0.3f, 1.6f), new(0.1f, 4), 1.9f);
        // The first drop belongs to the nose: its lower end is at 6.1 - 0.7 = 5.4, just above the
        // tip at 1 + 4 = 5, and both have x = 0.1. Its upper end is hidden by the leaf on layer
        // 21. If the head moves, this drop has to move too. All drops share one part and fall
        // together.
        page.Root.Part("Drops", default).Rains(0, 2 * beat, -1, new(0, 0.8f, 0)).DrawAll(20, paints.Snow, new Vector2[]
        {
            new(0.1f, 6.1f), new(-8.4f, 1), new(-11.6f, 5.4f), new(-15, -0.6f), new(-15.6f, 7), new(7.4f, 5.6f), new(16, 5.4f),
        }.Select(static drop => Blob(1, (drop.X, drop.Y + 1.2f), (drop.X + 0.6f, drop.Y), (drop.X, drop.Y - 0.7f), (drop.X - 0.6f, drop.Y))));
    }
}
