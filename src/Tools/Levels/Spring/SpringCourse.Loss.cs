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
        AddLand(page, -0.4f, Season.Buds);
        var body = Pulses(page.Root.Sized(0.92f, new(-0.8f, -1.9f, 0)), page);
        man.AddBall(body, 8, 0, 1.6f, 6.6f, 3.8f);
        man.AddHead(body.Sized(0.8f, new(0, 4.9f, 0)), 14, new(new(3.9f, 2.2f), -0.7f, -0.8f, 0, new(0.6f, 1), Calls: true), page.Taps);
        var thief = Hops(page.Root, page, 0, 0.6f).Part("Thief", new(-0.9f, 5.9f, 0));
        cuckoo.AddFlying(thief.Sized(0.58f, default, 6), 30, page.Taps);
        man.AddHat(thief.Sized(0.56f, new(3.9f, -0.9f, 0), 20), 44);
    }

    // The hat is a nest with arms, and the buttons lie in it like eggs.
    private void FindTheNest(Page page)
    {
        AddLand(page, -0.4f, Season.Buds);
        page.Root.DrawCurved(4, paints.Wing, Ink.Stroke(Curve(new(-9, 2, 0.1f), new(-2, 3.8f, 0.7f), new(4, 4.2f, 1.1f), new(12, 3, 1.6f), new(24, 1, 2))));
        var nest = Pulses(page.Root.Sized(0.86f, new(1, 7, 0)), page);
        cuckoo.AddFront(Hops(nest, page, 0, 0.3f).Sized(0.78f, new(0, 2.2f, 0)), 6, sings: true);
        nest.DrawAll(16, paints.Coal, Enumerable.Range(-1, 3).Select(static i => Oval(1.15f * i, 0.55f, 1.1f, 1.2f)));
        nest.DrawAll(17, paints.Snow, Enumerable.Range(-1, 3).Select(static i => Oval(1.15f * i - 0.2f, 0.8f, 0.26f, 0.3f)));
        AddNest(nest, 20);
        man.AddHead(Hops(page.Root, page, 0, 0.3f).Sized(0.86f, new(-2.2f, 0.6f, 0)), 40, new(new(4.1f, 1.6f), -0.5f, -0.9f, -0.4f, new(0.6f, 1)), []);
    }

    // Adds the hat as a nest. Its origin is the middle of the brim. It covers ten layers.
    private void AddNest(SceneObject part, int layer)
    {
        man.AddArm(part, layer, new(1, -0.4f), new(2.4f, 0.5f), new(3.6f, 1.6f));
        man.AddArm(part, layer, new(-1, -0.4f), new(-2.6f, 0.4f), new(-3.8f, 1.2f));
        man.AddHat(part.Sized(0.9f, default, 180), layer + 4);
    }

    // Only a small heap with a head is left. In the water, the snowman sees himself as he was.
    private void SeeTheReflection(Page page)
    {
        const float shore = 5.6f;
        meadow.AddField(page.Root, 0, shore + 1);
        meadow.AddTrees(page.Root, 2, shore + 0.4f, Season.Buds, page.Bar);
        page.Root.Draw(5, paints.Water, Ink.Shape(DryBrush.Ball(0, 0.4f, 28, 2 * shore + 0.6f)));
        var water = page.Root.Part("Water", new(0, shore - 0.2f, 0));
        // The reflection is lower than the snowman was.
        water.Transform.LocalScale = new(1, 0.7f, 1);
        var old = water.Part("Reflection", default).Sways(0, beat, -1, new(0, 0, 1.4f)).Sized(-0.78f, default, 180);
        reflection.AddArm(old, 6, new(2.3f, 5.6f), new(4.4f, 6.2f), new(5.2f, 8));
        reflection.AddArm(old, 6, new(-2.3f, 5.6f), new(-4.2f, 4.8f), new(-3.2f, 3));
        reflection.AddBall(old, 8, 0, 2.1f, 7.6f, 4.8f);
        reflection.AddBall(old, 10, 0, 5.4f, 5.6f, 3.8f);
        reflection.AddHead(old.Sized(0.78f, new(0, 8.5f, 0)), 14, new(new(4.4f, 1.6f), 0.7f, 0.3f, 0.5f), []);
        reflection.AddHat(old.Sized(0.7f, new(0, 10.3f, 0)), 30);
        // Waves cut the reflection.
        page.Root.DrawAll(40, paints.Water, new[] { 3.6f, 0.9f, -0.6f }.Select(static y => Ink.Stroke(new(-5, y, 0.02f), new(-2, y + 0.06f, 0.16f),
            new(1, y - 0.06f, 0.2f), new(5, y, 0.02f))));
        var rest = Pulses(page.Root.Part("Man", new(0, shore, 0)), page);
        man.AddBall(rest, 44, 0, 0, 7, 1.5f);
        man.AddHead(rest.Sized(0.66f, new(0, 2.1f, 0)), 46, new(new(2.4f, -2), 0.4f, -1, -0.5f, new(0, -1)), page.Taps);
    }
}
