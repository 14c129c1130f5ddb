/*
 * Draws five pages of one song, a method for each. A method adds the background, then hangs the
 * snowman on a part that goes through Pulses, so that whatever is attached to this part moves and
 * scales with it, while things attached to page.Root keep their own motion. The numbers passed
 * along are layers, and higher ones cover lower ones, which is how the bird comes to sit inside a
 * nest or a head. Places are relative to the parent part, so moving a parent moves its children
 * too.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The song of the rain: the snowman shelters the cuckoo.
internal sealed partial class SpringCourse
{
    // The nest runs over, and its water washes the face of the snowman down.
    private void WashAway(Page page)
    {
        AddLand(page, Season.Leaves);
        meadow.AddRain(page.Root, 5, beat);
        var heap = Pulses(page.Root.Sized(0.88f, new(-1.5f, -2, 0)), page);
        man.AddSnow(heap, 8, Closed(new(-4.2f, 0.1f), new(0, -0.3f), new(5, 0.1f), new(4.4f, 1.2f), new(2.9f, 2), new(2.6f, 4), new(1.3f, 5.9f),
            new(-0.6f, 6.2f), new(-2.3f, 5), new(-2.6f, 3.2f), new(-3.2f, 1.6f)));
        man.AddEyes(heap.Sized(0.9f, new(0, 3.9f, 0), -12), 12, new(default, Anger: -1, Gaze: new(1, 1)));
        man.AddMouth(heap, 12, new(-0.2f, 0.8f), 1.4f, -0.6f);
        man.AddNose(heap.Part("Nose", new(-0.3f, 2.7f, 0)).Sways(0, beat, -1, new(0, 0, 5)), 16, default, new(0.9f, -1), new(0.5f, -3), 1.3f);

        page.Root.DrawCurved(6, paints.Tone, Ink.Stroke(Curve(new(0.6f, 5, 0.1f), new(4, 3.6f, 0.9f), new(9, 2.6f, 1.4f), new(14, 2, 1.8f), new(24, 0, 2.4f))));
        // The nest hangs on the page and not on the heap, so it hops without the pulse of the
        // snow. The bird is its child and hops along, at 0.78 * 0.74, or about 0.58 of its full
        // size. The nest begins at layer 30 and covers the lower part of the bird at 20.
        var nest = Hops(page.Root, page, 0, 0.3f).Sized(0.78f, new(1.6f, 6.6f, 0), 6);
        cuckoo.AddFront(nest.Sized(0.74f, new(0, 2.5f, 0)), 20);
        AddNest(nest, 30);
        // The water is placed in page units. The heap's top is at -2 + 0.88 * 6.2, or about 3.5,
        // so the stroke, which ends at 2.8, just reaches the snow. Moving the nest or the heap
        // means moving these points as well.
        page.Root.DrawAll(40, paints.Shade, DryBrush.Sweep(new(0.6f, 6.7f, 0.9f), new(-0.8f, 7.1f, 1), new(-1.9f, 6, 1.1f), new(-2.3f, 4.2f, 1.3f),
            new(-2.4f, 2.8f, 1.2f)));
    }

    // The snowman has opened his head for the wet cuckoo, which walks in over his nose.
    private void ShelterTheBird(Page page)
    {
        AddLand(page, Season.Leaves);
        meadow.AddRain(page.Root, 5, beat);
        var heap = Pulses(page.Root.Sized(0.92f, new(-1.4f, -2, 0)), page);
        // The outline of the lid starts at its own origin, so this left corner acts as the hinge.
        // The inner part holds it open at 62 degrees, and the outer part adds up to 9 more when a
        // tap is played.
        var lid = heap.Part("Lid", new(-2.5f, 6.1f, 0)).Answers(PlayedNote.At(page.Taps), static open => (open.turn, open.release) = (new(0, 0, 9), 0.4f))
            .Part("Opens", default, new(0, 0, 62));
        man.AddSnow(lid, 8, Closed(new(0, 0), new(2.8f, -0.3f), new(5.6f, 0), new(5, 1.6f), new(3.2f, 2.5f), new(1.2f, 2), new(0.1f, 1)), 0.24f);
        lid.Draw(10, paints.Wing, Oval(2.8f, 0.1f, 5, 1));
        man.AddSnow(heap, 14, Closed(new(-4.4f, 0), new(0, -0.3f), new(4.4f, 0), new(4, 1.1f), new(3, 2.2f), new(2.9f, 4), new(2.9f, 6), new(1.6f, 6.7f),
            new(-1.6f, 6.7f), new(-2.9f, 6), new(-2.9f, 4), new(-3.2f, 2.2f), new(-4.1f, 1.1f)), 0.24f);
        heap.Draw(17, paints.Wing, Oval(0, 6, 5, 1.3f));
        // The lid answers the taps on this page, and the face gets an empty list.
        man.AddFace(heap.Sized(0.9f, new(0, 3, 0)), 20, new(new(6, -0.9f), 0.4f, -0.9f, 0.5f, new(1, 0.6f)), []);
        var bird = Hops(heap, page, -0.2f, 0.3f).Sized(-0.56f, new(4.5f, 3.2f, 0));
        cuckoo.AddSitting(bird, 30, tail: -20);
        meadow.AddDrops(bird, 41, new Vector2(-3.4f, 0.4f), new(-0.8f, -1.4f), new(3.2f, 2.2f));
    }

    // The cuckoo lives in the head of the snowman.
    private void HouseTheBird(Page page)
    {
        meadow.AddRain(page.Root, 2, beat);
        var head = Pulses(page.Root.Part("Head", new(0, 3.4f, 0)), page);
        man.AddSnow(head, 6, DryBrush.Ball(0, 0, 12.6f, 11), 0.22f);
        head.Draw(8, paints.Tone, Ink.Shape(DryBrush.Ball(0, 3.6f, 5.4f, 4.2f)));
        cuckoo.AddFront(Hops(head, page, 0, 0.3f).Sized(0.8f, new(0, 4.1f, 0)), 10);
        // This strip of snow lies over the bird and the lower edge of the hollow, but under the
        // face, so the bird seems to sit inside. Its upper edge dips from 2.4 to 1.7 to follow the
        // hollow.
        head.DrawCurved(18, paints.Snow, Blob(1, (-3, 2.4f), (-1.4f, 1.8f), (0, 1.7f), (1.4f, 1.8f), (3, 2.4f), (2.4f, -0.4f), (-2.4f, -0.4f)));
        man.AddFace(head.Sized(1.5f, new(0, -1.9f, 0)), 20, new(new(3.6f, -0.8f), 0.2f, -0.7f, 0.4f, new(0, 1)), page.Taps);
    }

    // An egg rolls out of the head, and the snowman catches it with his nose.
    private void CatchTheEgg(Page page)
    {
        AddLand(page, Season.Leaves);
        var head = Pulses(page.Root.Part("Head", new(-1.9f, 2.9f, 0), new(0, 0, 5)), page);
        man.AddSnow(head, 6, DryBrush.Ball(0, 0, 9, 9.8f), 0.24f);
        head.Draw(8, paints.Tone, Ink.Shape(DryBrush.Ball(0.6f, 3.4f, 4, 2.8f)));
        cuckoo.AddFront(Hops(head, page, 0, 0.3f).Sized(0.62f, new(1, 4.3f, 0), -16), 10, sings: true);
        // The hollow is 0.6 to the right of the middle, and this rim is shifted with it; change
        // both together.
        head.DrawCurved(18, paints.Snow, Blob(1, (-1.8f, 2.7f), (-0.4f, 2.1f), (0.6f, 2), (1.8f, 2.1f), (3.1f, 2.7f), (2.4f, 0.4f), (-1.2f, 0.4f)));
        man.AddFace(head.Sized(1.1f, new(0.4f, -1.7f, 0)), 20, new(new(5.4f, 1.8f), -1, -0.8f, 0, new(1, 0.5f), Calls: true), []);
        // The egg is no child of the head, so it must be moved by hand when the head or its nose
        // moves.
        AddEgg(page.Root.Part("Egg", new(3.7f, 3.7f, 0)).Sways(0, beat, -1, new(0, 0, 9)).Sized(1.05f), 40);
    }

    // Adds an egg with dots. Its origin is its middle, and it is 3 units high. It covers two layers.
    private void AddEgg(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Yellow, Blob(1, (0, 1.6f), (0.9f, 0.7f), (1.15f, -0.5f), (0, -1.5f), (-1.15f, -0.5f), (-0.9f, 0.7f)));
        part.DrawAll(layer + 1, paints.Wing, new[] { (-0.4f, 0.6f), (0.4f, 0.2f), (-0.5f, -0.4f), (0.2f, -0.8f), (0.2f, 1) }
            .Select(static dot => Oval(dot.Item1, dot.Item2, 0.36f, 0.3f)));
    }

    // The sun is back. The snowman bends over the nest, so that the egg stays in the shade.
    private void BendOverTheNest(Page page)
    {
        AddLand(page, Season.Tulips);
        var arch = Pulses(page.Root.Part("Man", new(0, -2, 0)), page);
        arch.Draw(4, paints.Tone, Oval(1, 0, 9, 1.4f));
        // Only the foot, from -5.6 to -2.2, touches the ground. The underside stays near 5.9 above
        // the nest, while the egg's top is at 3.2 + 0.68 * (0.9 + 1.6), or 4.9.
        man.AddSnow(arch, 8, Closed(new(-5.6f, 0), new(-2.2f, 0), new(-2.2f, 2.4f), new(-1.8f, 4.8f), new(-0.7f, 6.5f), new(0.8f, 6), new(3.4f, 5.8f),
            new(5.2f, 7.2f), new(5.1f, 9.6f), new(3.2f, 11.3f), new(0, 11.8f), new(-3, 10.6f), new(-4.9f, 7.4f), new(-5.6f, 3.6f)), 0.2f);
        man.AddFace(arch.Sized(0.96f, new(2.4f, 8.7f, 0), -8), 14, new(new(0.4f, -3), 0, -0.7f, 0, new(0, -1)), page.Taps);
        var nest = arch.Sized(0.68f, new(2.2f, 3.2f, 0));
        AddEgg(Hops(nest, page, 0, 0.4f).Part("Egg", new(0, 0.9f, 0)), 30);
        AddNest(nest, 34);
        // The arch starts 2 units lower than the page's origin, so these drops are at 3.5 and 5.2
        // in its units, just right of its inner edge.
        meadow.AddDrops(page.Root.Part("Drops", default).Rains(0, beat, -1, new(0, 1.4f, 0)), 46, new Vector2(-1.2f, 1.5f), new(-0.9f, 3.2f));
    }
}
