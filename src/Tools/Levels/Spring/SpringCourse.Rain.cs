using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The song of the rain: the snowman shelters the cuckoo.
internal sealed partial class SpringCourse
{
    // The rain washes the face down, and the nest runs over.
    private void WashAway(Page page)
    {
        AddLand(page, -0.4f, Season.Buds);
        meadow.AddRain(page.Root, 5, paints.Shade, beat);
        var heap = Pulses(page.Root.Part("Man", new(-1.2f, -1.9f, 0)), page);
        man.AddSnow(heap, 8, Closed(new(-4.2f, 0.1f), new(0, -0.3f), new(4.6f, 0.1f), new(4.2f, 1.3f), new(2.9f, 2.2f), new(2.6f, 4.2f), new(1.5f, 6.1f),
            new(-0.4f, 6.6f), new(-2.1f, 5.6f), new(-2.6f, 3.6f), new(-3, 1.8f)));
        man.AddEye(heap.Sized(0.9f, new(-1.4f, 4.1f, 0), 10), 12, -1, new(default, Anger: -1, Gaze: new(1, 1)));
        man.AddEye(heap.Sized(0.9f, new(0.9f, 3.3f, 0), -14), 12, 1, new(default, Anger: -1, Gaze: new(1, 1)));
        man.AddMouth(heap, 12, new(-0.4f, 0.9f), 1.1f, -0.5f);
        man.AddNose(heap.Part("Nose", new(-0.5f, 2.9f, 0)).Sways(0, beat, -1, new(0, 0, 5)), 16, default, new(0.5f, -1), new(0.3f, -3), 1.2f);

        page.Root.DrawCurved(6, paints.Wing, Ink.Stroke(Curve(new(0.4f, 5.6f, 0.1f), new(4, 4.2f, 0.7f), new(9, 3, 1.2f), new(14, 2, 1.6f))));
        var nest = Hops(page.Root, page, 0, 0.3f).Sized(0.66f, new(2.9f, 7.6f, 0), 6);
        cuckoo.AddFront(nest.Sized(0.72f, new(0, 1.7f, 0)), 20);
        AddNest(nest, 30);
        meadow.AddDrops(page.Root.Part("Drops", default).Rains(0, beat, -1, new(0, 1.4f, 0)), 44, new Vector2(1.1f, 6), new(1, 4), new(4.9f, 6.4f),
            new(5, 4.2f));
    }

    // The nose is a roof for the wet cuckoo.
    private void ShelterTheBird(Page page)
    {
        meadow.AddRain(page.Root, 0, paints.Shade, beat);
        // No rain falls under the nose.
        page.Root.Draw(2, paints.Sky, Box(0, 5.5f, -12, 3));
        var nose = AddProfile(page, new(1, -1), -0.7f, hasHat: false);
        man.AddNose(nose, 16, default, new(1.9f, 0.3f), new(4, -0.4f));
        cuckoo.AddSitting(Hops(page.Root, page, 0, 0.2f).Sized(-0.6f, new(3.4f, -1.7f, 0)), 20, tail: -30);
    }

    // The cuckoo lives in the head of the snowman.
    private void HouseTheBird(Page page)
    {
        meadow.AddField(page.Root, 0, -0.4f);
        meadow.AddRain(page.Root, 2, paints.Shade, beat);
        var head = Pulses(page.Root.Part("Head", new(0, 3.9f, 0)), page);
        man.AddBall(head, 6, 0, 0, 10.4f, 11.4f);
        head.Draw(8, paints.Hollow, Ink.Shape(DryBrush.Ball(0, 3.3f, 4.4f, 3.9f)));
        cuckoo.AddFront(Hops(head, page, 0, 0.3f).Sized(0.68f, new(0, 3.7f, 0)), 10);
        head.DrawCurved(18, paints.Snow, Blob(1, (-2.5f, 2.2f), (-1.2f, 1.6f), (0, 1.5f), (1.2f, 1.6f), (2.5f, 2.2f), (2, -0.4f), (-2, -0.4f)));
        man.AddFace(head.Sized(1.4f, new(0, -1.9f, 0)), 20, new(new(3.1f, -1), 0, -0.6f, 0.3f, new(0, 1)), page.Taps);
    }

    // An egg rolls out of the head, and the snowman catches it with his nose.
    private void CatchTheEgg(Page page)
    {
        AddLand(page, -0.4f, Season.Buds);
        var head = Pulses(page.Root.Part("Head", new(-1.7f, 3.1f, 0), new(0, 0, 5)), page);
        man.AddBall(head, 6, 0, 0, 8.6f, 9.6f);
        head.Draw(8, paints.Hollow, Ink.Shape(DryBrush.Ball(0.6f, 3.3f, 3.6f, 2.6f)));
        cuckoo.AddFront(Hops(head, page, 0, 0.3f).Sized(0.56f, new(1, 4.1f, 0), -16), 10, sings: true);
        head.DrawCurved(18, paints.Snow, Blob(1, (-1.6f, 2.6f), (-0.4f, 2), (0.6f, 1.9f), (1.6f, 2), (2.9f, 2.6f), (2.4f, 0.4f), (-1.2f, 0.4f)));
        man.AddFace(head.Sized(1.2f, new(0.5f, -1.7f, 0)), 20, new(new(4.8f, 1.1f), -0.5f, -0.8f, 0, new(1, 0.5f), Calls: true), []);
        AddEgg(page.Root.Part("Egg", new(3.5f, 3.9f, 0)).Sways(0, beat, -1, new(0, 0, 9)).Sized(0.9f), 40);
    }

    // Adds an egg with dots. Its origin is its middle, and it is 3 units high. It covers two layers.
    private void AddEgg(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Yellow, Blob(1, (0, 1.6f), (0.9f, 0.7f), (1.15f, -0.5f), (0, -1.5f), (-1.15f, -0.5f), (-0.9f, 0.7f)));
        part.DrawAll(layer + 1, paints.Wing, new[] { (-0.4f, 0.6f), (0.4f, 0.2f), (-0.5f, -0.4f), (0.2f, -0.8f), (0.2f, 1) }
            .Select(static dot => Oval(dot.Item1, dot.Item2, 0.32f, 0.26f)));
    }

    // The sun is back. The snowman bends over the nest, so that the egg stays in the shade.
    private void BendOverTheNest(Page page)
    {
        AddLand(page, -0.4f, Season.Leaves);
        meadow.AddSun(page.Root.Part("Sun", new(-3.8f, 8.2f, 0)).Sways(0, beat, -1, new(0, 0, 6)), 4, 1.8f);
        var arch = Pulses(page.Root.Part("Man", new(0, -1.9f, 0)), page);
        man.AddSnow(arch, 8, Closed(new(-5.2f, 0), new(-2, 0), new(-1.7f, 2.4f), new(-1.5f, 4.8f), new(-0.4f, 6.3f), new(1.2f, 6.6f), new(3.4f, 8.6f),
            new(1.6f, 10), new(-1.4f, 9.8f), new(-3.7f, 8), new(-4.7f, 5), new(-5, 2)), 0.36f);
        man.AddHead(arch.Sized(0.8f, new(2.6f, 7.6f, 0), -24), 14, new(new(0.6f, -4), 0, -0.6f, 0.4f, new(0, -1)), page.Taps);
        var nest = arch.Sized(0.62f, new(2.6f, 2.7f, 0));
        AddEgg(Hops(nest, page, 0, 0.4f).Part("Egg", new(0, 0.9f, 0)), 30);
        AddNest(nest, 34);
        meadow.AddDrops(page.Root.Part("Drops", default).Rains(0, beat, -1, new(0, 1.4f, 0)), 46, new Vector2(-0.8f, 1.5f), new(-0.7f, 3.2f));
    }
}
