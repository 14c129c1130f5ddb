/*
 * Paints four pictures, one per method, in which the snowman dwindles to a puddle while the chick
 * takes to the air. Each method hangs its figures on page.Root, mostly below the part that Pulses
 * or Hops returns, so that everything under that part moves as one. The number passed with a part
 * is its layer: higher layers cover lower ones, whatever the order of the calls.
 */
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The third refrain: the snowman helps the chick until he has nothing left.
internal sealed partial class SpringCourse
{
    // From above, the chick looks out of the nest and touches the nose.
    private void MeetTheChick(Page page)
    {
        var nest = Pulses(page.Root.Part("Nest", new(0, 2.5f, 0)), page);
        nest.AddBrushed(4, paints.Coal, paints.Wing, DryBrush.Ball(0, 0, 9.6f, 9), 0.2f);
        // The 22 strokes start about 16 degrees apart and span 52 each, so each one overlaps the
        // next three and the ring has no gap. The radius cycles through 4.3, 3.9 and 3.5, which
        // makes the rim ragged.
        nest.DrawAll(6, paints.Straw, Enumerable.Range(0, 22).Select(static i =>
        {
            var (from, away) = (360f / 22 * i, 4.3f - 0.4f * (i % 3));
            return Thin(Ink.Stroke(Curve(Around(from, away + 0.9f) with { Z = 0.08f }, Around(from + 24, away) with { Z = 0.5f },
                Around(from + 52, away + 0.6f) with { Z = 0.08f })));
        }));
        nest.Draw(7, paints.Shade, Ink.Shape(DryBrush.Ball(0, 0, 6.6f, 6.2f)));
        cuckoo.AddChick(Hops(nest, page, 0, 0.3f).Sized(1.1f, new(0, -0.7f, 0)), 10, true);
        var head = page.Root.Part("Head", new(0, 10.6f, 0));
        man.AddSnow(head, 30, DryBrush.Ball(0, 0, 10.4f, 7.4f), 0.2f);
        man.AddEyes(head.Sized(1.1f, new(0, -1.1f, 0)), 34, new(default, Anger: -0.6f, Gaze: new(0, -1)));
        // At rest, the tip is at a height of 10.6 - 2.4 - 4.4 = 3.8, two units above the chick's
        // origin at 2.5 - 0.7 = 1.8. Moving the head or the nest alone changes this distance.
        man.AddNose(head.Part("Nose", new(0, -2.4f, 0)).Sways(0, beat, -1, new(0, 0, 4)), 38, default, new(0.5f, -1.8f), new(0, -4.4f), 1.7f);
    }

    // The snowman has given his nose to the hungry chick.
    private void GiveTheNose(Page page)
    {
        AddLand(page, Season.Tulips);
        var heap = Pulses(page.Root.Sized(1.54f, new(-2, -2, 0)), page);
        man.AddSnow(heap, 8, Closed(new(-3.4f, 0), new(0, -0.2f), new(3.2f, 0), new(2.9f, 1.6f), new(2.6f, 4), new(1.2f, 6.4f), new(-0.8f, 6.9f),
            new(-2.6f, 5.6f), new(-3, 3.4f), new(-3.7f, 1.4f)), 0.26f);
        man.AddEyes(heap.Sized(0.8f, new(0.1f, 5.1f, 0)), 12, new(default, Anger: -0.6f, Gaze: new(1, 0)));
        // This patch between eyes and mouth marks where the nose was.
        heap.Draw(12, paints.Tone, Ink.Shape(DryBrush.Ball(0.2f, 3.9f, 0.9f, 0.8f)));
        man.AddMouth(heap, 12, new(0.1f, 2.8f), 1, 0.5f);
        var chick = Hops(page.Root, page, 0, 0.5f).Sized(1.06f, new(2.6f, 0.4f, 0));
        cuckoo.AddChick(chick, 20, false);
        chick.DrawCurved(33, paints.Yellow, Blob(1, (0, 0.8f), (0.8f, 0.1f), (0, -1.1f), (-0.8f, 0.1f)));
        // The nose hangs on the chick, not on the snowman, so it hops along. Its layer must stay
        // above the yellow blob on 33.
        man.AddNose(chick, 34, new(1.7f, -0.4f), new(0, 0), new(-3, -0.7f), 1.4f);
    }

    // The snowman is a ramp, and the chick flies for the first time.
    private void LaunchTheChick(Page page)
    {
        AddLand(page, Season.Tulips);
        var ramp = Pulses(page.Root.Part("Man", new(0, -2, 0)), page);
        man.AddSnow(ramp, 8, Closed(new(-9.4f, 0), new(-7.8f, 4.6f), new(-6.4f, 9), new(-4, 11.2f), new(-1.7f, 10.2f), new(-1, 7), new(0.1f, 4.2f),
            new(1.8f, 2.4f), new(3.6f, 2.2f), new(5.2f, 3.4f), new(5.3f, 2.6f), new(4.9f, 1.2f), new(3.8f, 0.1f), new(-2, -0.3f)), 0.14f);
        man.AddEyes(ramp.Sized(0.86f, new(-3.4f, 7.6f, 0), -6), 12, new(default, Anger: -0.5f, Gaze: new(1, 0.4f)));
        man.AddMouth(ramp, 12, new(-2.8f, 4.6f), 1.2f, 0.7f);
        // The hop is the parent of the tilted part, so its direction does not turn with the 16
        // degrees.
        var chick = Hops(page.Root, page, 0.4f, 0.6f).Part("Chick", new(2.8f, 6.2f, 0), new(0, 0, 16));
        cuckoo.AddChick(chick.Sized(0.72f), 20, true, flies: true);
    }

    // The snowman is a puddle, which reflects two cuckoos that fly away.
    private void WatchThemLeave(Page page)
    {
        AddLand(page, Season.Bare, 4.6f);
        meadow.AddPlants(page.Root, 3, -0.8f, Season.Tulips, page.Bar);
        var puddle = Pulses(page.Root.Sized(0.94f, new(0, 0.9f, 0)), page);
        // The hollow and the snow share this outline, so the strip of hollow that shows above the
        // snow follows any change of it.
        var shape = Closed(new(-5, -0.4f), new(-3.6f, -1.9f), new(-1, -2.6f), new(1.8f, -2.2f), new(3.6f, -2.4f), new(5.1f, -0.9f), new(4.4f, 0.7f),
            new(4.7f, 2.2f), new(2.4f, 3.1f), new(-0.4f, 2.8f), new(-2.8f, 3.2f), new(-4.8f, 2));
        // The puddle lies in a hollow, whose far edge is in the shade.
        puddle.Part("Hollow", new(0, 0.3f, 0)).DrawCurved(29, paints.DarkGreen, Ink.Shape(shape));
        man.AddSnow(puddle, 30, shape, 0.12f);
        man.AddEyes(puddle.Sized(0.86f, new(0, -0.8f, 0)), 34, new(default, Anger: -0.8f, Gaze: new(0.2f, 1)));
        man.AddMouth(puddle, 34, new(0.1f, -1.95f), 1.2f, 0.3f);
        foreach (var (i, (x, y)) in new[] { (-2.7f, 7.2f), (2.7f, 7.6f) }.Index())
        {
            cuckoo.AddAbove(Hops(page.Root, page, 0.2f, 0.5f).Sized(0.5f, new(x, y, 0), -16), 40 + 3 * i);
            var image = Hops(puddle, page, 0.1f, -0.2f).Part("Image", new(0.95f * x, 1.7f, 0));
            // The negative Y turns the image upside down and the smaller amount flattens it, which
            // the single factor of Sized cannot do. The hop of the image is reversed in height
            // too: -0.2 against 0.5 for the bird.
            image.Transform.LocalScale = new(0.4f, -0.28f, 1);
            cuckoo.AddImage(image, 32);
        }
    }
}
