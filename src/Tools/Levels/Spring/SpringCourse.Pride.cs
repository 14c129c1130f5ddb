using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The first refrain: a cuckoo disturbs the proud snowman.
internal sealed partial class SpringCourse
{
    // The snowman sees the first green shoot.
    private void StandProud(Page page)
    {
        AddLand(page, -0.4f, Season.Snow);
        var body = Pulses(page.Root.Sized(0.85f, new(-0.9f, -1.9f, 0)), page);
        man.AddArm(body, 6, new(2.3f, 5.6f), new(4.4f, 6.2f), new(5.2f, 8));
        man.AddArm(body, 6, new(-2.3f, 5.6f), new(-4.2f, 4.8f), new(-3.2f, 3));
        AddTrunk(body, 8);
        var head = body.Sized(0.78f, new(0, 8.5f, 0), -4);
        man.AddHead(head, 14, new(new(4.6f, -2), 0.4f, 0.9f, -0.5f, new(1, -1)), page.Taps);
        man.AddHat(head.Sized(0.86f, new(0, 2.3f, 0)), 30);
        meadow.AddShoot(page.Root.Sized(-0.86f, new(4.3f, -2.1f, 0)).Grows(After(page, 0.25), 0.3f), 40);
    }

    // Adds the two lower balls of the snowman, with buttons. Its origin is their bottom. They cover five layers.
    private void AddTrunk(SceneObject part, int layer, bool hasButtons = true)
    {
        man.AddBall(part, layer, 0, 2.1f, 7.6f, 4.8f);
        man.AddBall(part, layer + 2, 0, 5.4f, 5.6f, 3.8f);
        if (hasButtons) part.DrawAll(layer + 4, paints.Coal, new[] { 2.6f, 4.6f, 6 }.Select(static y => Oval(0, y, 0.66f, 0.66f)));
    }

    // The cuckoo sits on the nose and calls.
    private void MeetTheCuckoo(Page page)
    {
        var nose = AddProfile(page, new(1, 0.3f), 1);
        man.AddNose(nose, 16, default, new(1.8f, 0.1f), new(3.7f, -0.7f));
        cuckoo.AddSitting(nose.Sized(-0.42f, new(1.9f, 0.5f, 0)), 20, sings: true, tail: 80);
    }

    // Adds a very near head that looks to the right. Returns the root of its nose.
    private SceneObject AddProfile(Page page, Vector2 gaze, float anger, bool hasHat = true)
    {
        var head = Pulses(page.Root.Part("Head", new(-3.6f, 3.6f, 0)), page);
        man.AddBall(head, 4, 0, 0, 9.6f, 9.4f);
        head = head.Sized(1.6f);
        if (hasHat) man.AddHat(head.Sized(0.94f, new(-0.4f, 2.7f, 0), 6), 8);
        man.AddEye(head.Part("Eye", new(1.2f, 0.8f, 0)), 14, 1, new(default, Anger: anger, Gaze: gaze));
        man.AddMouth(head, 14, new(1.3f, -1.7f), 0.8f, -0.5f * anger);
        return head.Part("Nose", new(2.4f, -0.2f, 0)).Answers(PlayedNote.At(page.Taps), static nod => (nod.turn, nod.release) = (new(0, 0, -6), 0.4f));
    }

    // The cuckoo stamps on the hat, and the buttons jump off.
    private void LoseTheButtons(Page page)
    {
        AddLand(page, -0.4f, Season.Snow);
        AddThaw(page, paints.Grass, paints.Green, 1);
        var body = Pulses(page.Root.Sized(0.84f, new(0.2f, -1.9f, 0)), page);
        man.AddArm(body, 4, new(2.2f, 3.6f), new(4, 4.2f), new(4.4f, 6));
        man.AddArm(body, 4, new(-2.2f, 3.6f), new(-4, 4.2f), new(-4.4f, 6));
        man.AddBall(body, 6, 0, 2.1f, 7.6f, 4.8f);
        var head = body.Part("Head", new(0, 5.6f, 0));
        man.AddHead(head.Sized(0.84f), 10, new(new(-4, 1.5f), -0.5f, -0.8f, 0, new(0, 1), Calls: true), page.Taps);
        // The hat is folded like a bellows.
        head.DrawAll(24, paints.Coal, Enumerable.Range(0, 4).Select(static i => Thin(Ink.Stroke(Curve(new(-1.9f + 0.2f * (i % 2), 2.2f + 0.4f * i, 0.3f),
            new(0, 2.1f + 0.4f * i, 0.62f), new(1.9f - 0.2f * (i % 2), 2.2f + 0.4f * i, 0.3f))))).Append(Thin(Ink.Stroke(Curve(new(-2.8f, 2.1f, 0.3f),
            new(-1.4f, 1.8f, 0.6f), new(1.4f, 1.8f, 0.6f), new(2.8f, 2.1f, 0.3f))))));
        head.DrawAll(25, paints.CoalLight, Enumerable.Range(0, 3).Select(static i => Ink.Stroke(new(-1.4f, 2.42f + 0.4f * i, 0.03f),
            new(0.4f, 2.33f + 0.4f * i, 0.1f), new(1.6f, 2.42f + 0.4f * i, 0.03f))));
        cuckoo.AddSitting(Hops(head, page, 0, 0.7f).Sized(0.54f, new(-0.3f, 3.7f, 0)), 30, sings: true, tail: 30);
        foreach (var (x, y) in new[] { (1.6f, 3.4f), (-2.1f, 2.6f), (2.4f, 1.2f) })
            body.Part("Button", new(x, y, 0)).Rises(After(page, 0.5), new(-x, 0, 0), 0.3f).Draw(28, paints.Coal, Oval(0, 0, 0.8f, 0.8f));
    }

    // The head has fallen into the arms. The cuckoo stands in its place and wears the hat.
    private void LoseTheHead(Page page)
    {
        AddLand(page, -0.4f, Season.Snow);
        AddThaw(page, paints.Grass, paints.Green, 2);
        var body = Pulses(page.Root.Sized(0.88f, new(0, -1.9f, 0)), page);
        AddTrunk(body, 12, hasButtons: false);
        var bird = Hops(body, page, 0, 0.3f).Sized(0.6f, new(-0.4f, 7.2f, 0));
        cuckoo.AddSitting(bird, 0, sings: true, tail: 10);
        man.AddHat(bird.Sized(0.62f, new(1.2f, 5.7f, 0), 6), 34);
        body.Draw(18, paints.Shade, Ink.Shape(DryBrush.Ball(0.34f, 2.9f, 4.8f, 4.4f)));
        man.AddHead(body.Sized(0.76f, new(0.2f, 3, 0), 14), 20, new(new(4.2f, 1.2f), -0.5f, 0.9f, -0.6f, new(0, 1)), page.Taps);
        man.AddArm(body, 40, new(-2.6f, 5.8f), new(-4.6f, 3.6f), new(-2.6f, 1.2f));
        man.AddArm(body, 40, new(2.6f, 5.8f), new(4.6f, 3.6f), new(2.8f, 1));
    }

    // Adds the ground with the top `top`, and trees at the sides of wide windows. They cover five layers.
    private void AddLand(Page page, float top, Season season)
    {
        meadow.AddField(page.Root, 0, top);
        meadow.AddTrees(page.Root, 2, top - 0.8f, season, page.Bar);
    }

    // Adds the first patches of grass to the snow, or the last patches of snow to the grass. They cover two layers.
    private void AddThaw(Page page, Material paint, Material stroke, int count)
    {
        (float, float, float)[] patches = [(4.9f, -3.8f, 4.6f), (-4.8f, -6.4f, 5.4f), (11.5f, -4.6f, 6), (-12, -4.4f, 7), (15, -8, 7)];
        foreach (var (x, y, width) in patches.Where((_, i) => i % 2 < count))
            page.Root.AddBrushed(1, paint, stroke, DryBrush.Ball(x, y, width, 0.34f * width), 0.5f);
    }
}
