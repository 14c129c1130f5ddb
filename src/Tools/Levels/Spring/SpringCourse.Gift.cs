using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The third refrain: the snowman helps the chick until he has nothing left.
internal sealed partial class SpringCourse
{
    // From above, the chick looks out of the nest and touches the nose.
    private void MeetTheChick(Page page)
    {
        var nest = Pulses(page.Root.Part("Nest", new(0, 2.6f, 0)), page);
        foreach (var angle in new[] { 20, 160, 205, -25 })
        {
            var way = Flat(Around(angle, 1));
            man.AddArm(nest, 2, 2 * way, 4 * way + new Vector2(0, 0.3f), 5 * way);
        }

        nest.AddBrushed(4, paints.Coal, paints.CoalLight, DryBrush.Ball(0, 0, 8.6f, 8.4f), 0.3f);
        nest.Draw(6, paints.Shade, Ink.Shape(DryBrush.Ball(0, 0, 6, 5.8f)));
        cuckoo.AddChick(Hops(nest, page, 0, 0.3f).Sized(1, new(0, -0.9f, 0)), 10, true);
        var head = page.Root.Part("Head", new(0, 10.4f, 0));
        man.AddBall(head, 30, 0, 0, 8, 6.4f);
        foreach (var side in Pages.Sides) man.AddEye(head.Part("Eye", new(1.7f * side, -1.2f, 0)), 34, side, new(default, Anger: -0.6f, Gaze: new(0, -1)));
        man.AddNose(head.Part("Nose", new(0, -2, 0)).Sways(0, beat, -1, new(0, 0, 4)), 38, default, new(0.4f, -1.8f), new(0, -4.2f), 1.5f);
    }

    // The snowman has given his nose to the hungry chick.
    private void GiveTheNose(Page page)
    {
        AddLand(page, -0.4f, Season.Leaves);
        var heap = Pulses(page.Root.Sized(1.14f, new(-2.1f, -1.9f, 0)), page);
        man.AddSnow(heap, 8, Closed(new(-3.4f, 0), new(0, -0.2f), new(3.2f, 0), new(3, 1.8f), new(2.5f, 4.4f), new(0.6f, 6.2f), new(-1.8f, 5.6f),
            new(-3, 3.4f), new(-3.5f, 1.4f)));
        foreach (var side in Pages.Sides)
            man.AddEye(heap.Part("Eye", new(0.3f + 1.1f * side, 3.9f, 0)), 12, side, new(default, Anger: -0.5f, Gaze: new(1, 0.4f)));
        heap.Draw(12, paints.Shade, Oval(0.4f, 2.6f, 0.9f, 0.8f));
        man.AddMouth(heap, 12, new(0.4f, 1.4f), 1.1f, 0.5f);
        var chick = Hops(page.Root, page, 0, 0.5f).Sized(1.1f, new(2.7f, 1, 0));
        cuckoo.AddChick(chick, 20, false);
        chick.DrawCurved(33, paints.Yellow, Blob(1, (0, 0.8f), (0.8f, 0.1f), (0, -1.1f), (-0.8f, 0.1f)));
        man.AddNose(chick, 34, new(1.9f, -0.5f), new(0, -0.1f), new(-2.6f, -0.6f), 1.2f);
    }

    // The snowman is a ramp, and the chick flies for the first time.
    private void LaunchTheChick(Page page)
    {
        AddLand(page, -0.4f, Season.Leaves);
        var ramp = Pulses(page.Root.Part("Man", new(0.8f, -1.9f, 0)), page);
        man.AddSnow(ramp, 8, Closed(new(-9, 0), new(-2, -0.2f), new(3, 0), new(3.4f, 1.4f), new(4, 3.1f), new(2.4f, 2.4f), new(0.4f, 2.5f), new(-1.6f, 4.1f),
            new(-3, 7), new(-4.4f, 9), new(-6.4f, 9.6f), new(-9, 8.6f)), 0.3f);
        foreach (var side in Pages.Sides)
            man.AddEye(ramp.Part("Eye", new(-3.6f + 1.1f * side, 4.2f, 0)), 12, side, new(default, Anger: -0.5f, Gaze: new(1, 1)));
        man.AddMouth(ramp, 12, new(-3.2f, 1.9f), 1.1f, 0.6f);
        var chick = Hops(page.Root, page, 0.4f, 0.6f).Part("Chick", new(2.9f, 6, 0), new(0, 0, 16));
        cuckoo.AddChick(chick.Sized(0.8f), 20, true, flies: true);
    }

    // Two cuckoos fly away over the last snow.
    private void WatchThemLeave(Page page)
    {
        AddLand(page, 1.4f, Season.Blossom);
        var heap = Pulses(page.Root.Part("Man", new(0, -1.8f, 0)), page);
        man.AddSnow(heap, 8, Closed(new(-4.6f, 0), new(0, -0.4f), new(4.6f, 0), new(4, 1.6f), new(2.2f, 3.4f), new(0, 3.9f), new(-2.4f, 3.2f),
            new(-4.1f, 1.5f)));
        foreach (var side in Pages.Sides) man.AddEye(heap.Part("Eye", new(1.1f * side, 1.9f, 0)), 12, side, new(default, Anger: -0.8f, Gaze: new(0.3f, 1)));
        foreach (var (i, x) in new[] { -3, 0.2f, 3 }.Index())
            meadow.AddTulip(heap.Sized(0.8f, new(x, 3.4f - 0.16f * x * x, 0), -7 * x).Grows(After(page, 0.25 * i), 0.3f), 6,
                i == 1 ? paints.Yellow : paints.Pink);
        cuckoo.AddFlying(Hops(page.Root, page, 0.3f, 0.4f).Sized(0.46f, new(-2, 6.2f, 0), 12), 20, page.Taps);
        cuckoo.AddFlying(Hops(page.Root, page, 0.3f, 0.4f).Sized(0.38f, new(2.7f, 7, 0), 16), 32, page.Taps, sings: true);
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
