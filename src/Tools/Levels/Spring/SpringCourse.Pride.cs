using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The first refrain: a cuckoo disturbs the proud snowman.
internal sealed partial class SpringCourse
{
    // The snowman sees the first snowdrop.
    private void StandProud(Page page)
    {
        AddLand(page, Season.Snowdrops);
        var body = Pulses(page.Root.Sized(0.74f, new(-1.8f, -2, 0)), page);
        man.AddArm(body, 13, new(2.4f, 5.6f), new(4.9f, 4.6f), new(3.2f, 2.6f));
        man.AddArm(body, 13, new(-2.3f, 5.6f), new(-4.9f, 4.8f), new(-3.3f, 2.8f));
        man.AddTrunk(body, 8);
        AddHead(body.Sized(0.98f, new(0.3f, 8.9f, 0), -6), 14, new(new(5.2f, -2.6f), 0.7f, 1, -0.6f, new(1, -1)), page);
        meadow.AddShoot(page.Root.Sized(-1.08f, new(4.9f, -2.3f, 0)).Grows(After(page, 0.25), 0.3f), 40);
    }

    // Adds a head with the hat. Its origin is its middle. It covers twenty layers.
    private void AddHead(SceneObject part, int layer, Mien mien, Page page)
    {
        man.AddHead(part, layer, mien, page.Taps);
        man.AddHat(part.Sized(0.82f, new(-0.1f, 3, 0), 5), layer + 14);
    }

    // The cuckoo sits on the nose and calls.
    private void MeetTheCuckoo(Page page)
    {
        var nose = AddProfile(page);
        man.AddHat(page.Root.Sized(2.3f, new(-6.2f, 8.9f, 0), 5), 8);
        cuckoo.AddSitting(nose.Sized(-0.86f, new(3.4f, 1, 0)), 30, sings: true, tail: 60);
    }

    // Adds a very near, angry head that looks to the right. Returns the root of its nose.
    private SceneObject AddProfile(Page page)
    {
        var head = Pulses(page.Root.Part("Head", new(0, 2.4f, 0)), page);
        man.AddSnow(head, 4, Closed(new(-7.4f, -5), new(-3.4f, -4.9f), new(-0.8f, -3.6f), new(-0.7f, -1.4f), new(-1.3f, 1), new(-1, 3), new(-1.9f, 5.6f),
            new(-5, 7.2f), new(-9.4f, 6.6f), new(-11.8f, 3.2f), new(-12.6f, -0.6f), new(-11, -3.8f)), 0.2f);
        man.AddEye(head.Sized(1.7f, new(-3.2f, 1.9f, 0)), 14, new(default, Gaze: new(1, 0.3f)));
        head.DrawCurved(17, paints.Coal, Ink.Stroke(Curve(new(-6.4f, 4.6f, 0.3f), new(-4.4f, 4.3f, 0.9f), new(-2.6f, 3.4f, 0.8f),
            new(-0.9f, 2.5f, 0.3f))));
        man.AddMouth(head, 14, new(-2.7f, -2.9f), 1.4f, -0.6f);
        var nose = head.Part("Nose", new(-1.5f, -0.4f, 0)).Answers(PlayedNote.At(page.Taps), static nod => (nod.turn, nod.release) = (new(0, 0, -4), 0.4f));
        man.AddNose(nose, 20, default, new(4, 0.3f), new(9, -0.6f), 2.6f);
        return nose;
    }

    // The cuckoo stamps on the hat, and the buttons jump off.
    private void LoseTheButtons(Page page)
    {
        AddLand(page, Season.Snowdrops);
        var body = Pulses(page.Root.Sized(0.78f, new(-0.1f, -2, 0)), page);
        man.AddArm(body, 4, new(2.2f, 3), new(4.4f, 3.4f), new(5.1f, 5.6f));
        man.AddArm(body, 4, new(-2.2f, 3), new(-4.4f, 3.4f), new(-5.1f, 5.2f));
        man.AddTrunk(body.Part("Trunk", default, new(0, 0, 3)), 6, hasButtons: false);
        var head = body.Part("Head", new(0, 5.1f, 0));
        man.AddHead(head.Sized(0.98f), 10, new(new(-4.6f, 1.2f), -0.6f, -0.8f, 0, new(0, 1), Calls: true), page.Taps);
        // The hat is folded like a bellows.
        head.DrawAll(24, paints.Coal, Enumerable.Range(0, 4).Select(static i => Thin(Ink.Stroke(Curve(new(-1.9f + 0.3f * (i % 2), 3.2f + 0.42f * i, 0.3f),
            new(0, 3 + 0.42f * i, 0.62f), new(1.9f - 0.3f * (i % 2), 3.2f + 0.42f * i, 0.3f))))).Append(Thin(Ink.Stroke(Curve(new(-3, 3.1f, 0.3f),
            new(-1.4f, 2.7f, 0.7f), new(1.4f, 2.7f, 0.7f), new(3, 2.9f, 0.3f))))));
        head.DrawCurved(25, paints.Pink, Ink.Stroke(Curve(new(-1.5f, 3.5f, 0.1f), new(0, 3.34f, 0.26f), new(1.6f, 3.5f, 0.1f))));
        cuckoo.AddSitting(Hops(head, page, 0, 0.6f).Sized(0.74f, new(-0.3f, 4.6f, 0)), 30, sings: true, tail: 40);
        foreach (var (i, (x, y)) in new[] { (5, 8.6f), (-5.2f, 8.2f), (5.9f, 1.4f) }.Index())
            body.Part("Button", new(x, y, 0)).Rises(After(page, 0.5), new(-x, 0.5f + 0.9f * i - y, 0), 0.3f).Draw(28, paints.Coal, Oval(0, 0, 1, 1));
    }

    // The head has fallen into the arms. The cuckoo stands in its place and wears the hat.
    private void LoseTheHead(Page page)
    {
        AddLand(page, Season.Snowdrops);
        var body = Pulses(page.Root.Sized(0.92f, new(0, -2, 0)), page);
        man.AddTrunk(body, 12, hasButtons: false);
        var bird = Hops(body, page, 0, 0.3f).Sized(0.6f, new(-0.4f, 6.8f, 0));
        cuckoo.AddSitting(bird, 0, sings: true, tail: 10);
        man.AddHat(bird.Sized(0.62f, new(1.2f, 5.7f, 0), 6), 34);
        man.AddHead(body.Sized(0.9f, new(0.2f, 2.8f, 0), 16), 20, new(new(4.8f, 1), -0.6f, 1, -0.6f, new(0, 1)), page.Taps);
        man.AddArm(body, 40, new(-2.6f, 5.6f), new(-5, 3.6f), new(-2.7f, 0.9f));
        man.AddArm(body, 40, new(2.6f, 5.6f), new(5, 3.6f), new(3, 0.6f));
    }
}
