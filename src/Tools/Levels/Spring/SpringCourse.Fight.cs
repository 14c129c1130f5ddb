using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The verse: the snowman fights the spring.
internal sealed partial class SpringCourse
{
    // The snowman sweeps the flowers away. In the third bar, more of them have grown.
    private void SweepTheFlowers(Page page)
    {
        AddLand(page, -0.4f, Season.Bare);
        AddThaw(page, paints.Snow, paints.Shade, 2);
        var again = After(page, 2);
        var sweeps = page.Root.Shown(0, again);
        var body = Pulses(sweeps.Sized(0.82f, new(-2.4f, -1.8f, 0), -4), page);
        AddTrunk(body, 8);
        var head = body.Sized(0.78f, new(0.3f, 8.3f, 0), -10);
        man.AddHead(head, 14, new(new(3.5f, 1), -0.5f, 1, -0.6f, new(1, 0)), page.Taps);
        man.AddHat(head.Sized(0.84f, new(0, 2.3f, 0)), 30);
        AddBroom(sweeps.Part("Broom", new(2.1f, 1.6f, 0), new(0, 0, 28)).Answers(PlayedNote.At(page.Taps), static sweep =>
            (sweep.turn, sweep.release) = (new(0, 0, 14), 0.4f)), 36);
        man.AddTwig(sweeps, 38, new(-3.3f, 3), new(-1.7f, 1), new(2.1f, 1.6f));
        man.AddTwig(sweeps, 38, new(-0.8f, 3.4f), new(0.2f, 2.9f), new(1.1f, 3.4f));
        foreach (var (i, (x, y, turn)) in new[] { (3.2f, 3, -50), (4.2f, 6.9f, 24), (0.7f, 7.2f, -10) }.Index())
            meadow.AddTulip(sweeps.Sized(0.62f, new(x, y, 0), turn).Rises(After(page, 0.5 * i), new(0, -y - 1, 0), 0.3f), 44,
                i == 1 ? paints.Yellow : paints.Pink);

        var stays = page.Root.Shown(again);
        body = Pulses(stays.Sized(0.87f, new(0, -1.8f, 0)), page);
        AddTrunk(body, 8);
        head = body.Sized(0.78f, new(0, 8.5f, 0));
        man.AddHead(head, 14, new(new(-3.6f, -2.4f), 0.6f, -0.6f, -0.5f, new(-1, -1)), page.Taps);
        man.AddHat(head.Sized(0.86f, new(0, 2.3f, 0)), 30);
        foreach (var (i, x) in new[] { -14.5f, -11, -8, -4.7f, -2.6f, 2.4f, 4.6f, 7.6f, 11, 14.2f }.Index())
            meadow.AddTulip(stays.Sized(0.8f, new(x, -2.3f + 0.5f * (i % 2), 0), 8 - 16 * (i % 2)).Grows(again + 0.06 * i, 0.2f), 40,
                i % 3 == 1 ? paints.Yellow : paints.Pink);
    }

    // Adds a broom that hangs from the middle of its stick. It covers two layers.
    private void AddBroom(SceneObject part, int layer)
    {
        part.Draw(layer, paints.Coal, Ink.Stroke(new(0, 3.2f, 0.36f), new(0, -3.4f, 0.36f)));
        part.DrawAll(layer, paints.Coal, Enumerable.Range(-3, 7).Select(static i => Thin(Ink.Stroke(Curve(new(0.12f * i, -3, 0.3f), new(0.36f * i, -4, 0.36f),
            new(0.6f * i, -5.4f, 0.1f))))));
        part.Draw(layer + 1, paints.CoalLight, Box(-0.62f, 0.62f, -3.7f, -3.35f));
    }

    // The snowman holds his hat in front of the sun.
    private void CoverTheSun(Page page)
    {
        AddLand(page, -0.4f, Season.Bare);
        AddThaw(page, paints.Snow, paints.Shade, 1);
        var sun = page.Root.Part("Sun", new(2, 6.1f, 0));
        meadow.AddSun(sun.Part("Turns", default).Sways(0, beat, -1, new(0, 0, 6)), 4, 2.9f);
        var body = Pulses(page.Root.Sized(0.84f, new(-2.3f, -1.8f, 0), 3), page);
        AddTrunk(body, 8);
        man.AddHead(body.Sized(0.76f, new(0, 8.4f, 0)), 14, new(new(3.4f, 1.7f), -0.5f, 0.7f, 0.5f, new(1, 1)), page.Taps);
        man.AddHat(sun.Sized(0.92f, new(0.1f, -1.9f, 0), -8), 30);
        man.AddArm(body, 40, new(2.4f, 5.6f), new(4.2f, 5.6f), new(4.9f, 7.2f));
        meadow.AddDrops(Hops(body, page, 0, -0.8f), 42, new Vector2(2.9f, 9.6f), new(3.3f, 3.4f), new(4.5f, 1.6f));
    }

    // The snowman is as thin as the tree in whose shadow he stands. His nose is in the sun, and the cuckoo sits on it.
    private void HideInTheShadow(Page page)
    {
        AddLand(page, -0.4f, Season.Bare);
        meadow.AddSun(page.Root.Part("Sun", new(-4.4f, 7.2f, 0)).Sways(0, beat, -1, new(0, 0, 6)), 4, 2.2f);
        var thin = Pulses(page.Root.Part("Man", new(1.9f, -1.8f, 0)), page);
        man.AddSnow(thin, 8, Closed(new(0, 0), new(1.7f, 0.5f), new(1.5f, 2.6f), new(1.05f, 3.6f), new(1.35f, 5), new(0.95f, 6.2f), new(1.3f, 7.8f),
            new(0.9f, 9.2f),
            new(-0.9f, 9.2f), new(-1.3f, 7.8f), new(-0.95f, 6.2f), new(-1.35f, 5), new(-1.05f, 3.6f), new(-1.5f, 2.6f), new(-1.7f, 0.5f)), 0.5f);
        man.AddHat(thin.Sized(0.5f, new(0, 9.1f, 0)), 12);
        man.AddEye(thin.Sized(0.62f, new(-0.2f, 7.9f, 0)), 16, -1, new(default, Anger: -0.8f, Gaze: new(-1, 0)));
        page.Root.DrawCurved(20, paints.Wing, Ink.Stroke(Curve(new(-0.6f, -1.9f, 3.4f), new(-0.5f, 0, 2), new(-0.4f, 5, 1.7f), new(-0.5f, 12, 1.6f))));
        var nose = thin.Part("Nose", new(-0.9f, 7, 0)).Answers(PlayedNote.At(page.Taps), static nod => (nod.turn, nod.release) = (new(0, 0, 6), 0.4f));
        man.AddNose(nose, 24, default, new(-2.6f, 0.1f), new(-5.4f, -0.9f), 1);
        cuckoo.AddSitting(nose.Sized(0.42f, new(-3.6f, 0.2f, 0)), 28, sings: true, tail: 20);
    }

    // The snowman sits in a pail of cold milk.
    private void SitInThePail(Page page)
    {
        AddLand(page, -0.4f, Season.Buds);
        var pail = Pulses(page.Root.Part("Pail", new(0, -2, 0)), page);
        pail.DrawCurved(4, paints.Wing, Ink.Stroke(Curve(new(-4.2f, 5, 0.3f), new(-4.6f, 8.6f, 0.3f), new(0, 11.6f, 0.3f), new(4.6f, 8.6f, 0.3f),
            new(4.2f, 5, 0.3f))));
        pail.Draw(5, paints.Wing, Oval(0, 5, 9, 2.2f));
        pail.Draw(6, paints.Snow, Oval(0, 4.8f, 8.2f, 1.6f));
        var head = pail.Part("Head", new(0, 6.7f, 0));
        man.AddHead(head.Sized(0.82f), 8, new(new(3.8f, 1.2f), -0.4f, 0, 0.5f, Sleeps: true), page.Taps);
        man.AddHat(head.Sized(0.62f, new(0, 2, 0), -6), 24);
        pail.AddBrushed(30, paints.Feather, paints.Wing, [.. Smooth(new(-4.5f, 5), new(0, 3.9f), new(4.5f, 5)), new(3.3f, 0), new(-3.3f, 0)]);
        man.AddArm(pail, 34, new(-2.2f, 5.2f), new(-3.6f, 5.4f), new(-4.4f, 3.4f));
        man.AddArm(pail, 34, new(2.2f, 5.2f), new(3.4f, 5.2f), new(3.4f, 3.2f));
        cuckoo.AddSitting(Hops(pail, page, 0, 0.4f).Sized(-0.5f, new(4.3f, 5.1f, 0)), 36, tail: 60);
    }

    // The cuckoo pulls at an arm.
    private void FightForTheArm(Page page)
    {
        AddLand(page, -0.4f, Season.Buds);
        var body = Pulses(page.Root.Sized(0.8f, new(-1.9f, -1.9f, 0), 8), page);
        man.AddBall(body, 8, 0, 2.3f, 7, 5);
        man.AddHead(body.Sized(0.86f, new(0, 6.6f, 0), -8), 14, new(new(-3.9f, 1.5f), -0.5f, 1, 0, new(1, 0), Calls: true), page.Taps);
        man.AddHat(body.Sized(0.74f, new(0.2f, 8.7f, 0), -2), 30);
        var pull = Hops(page.Root, page, 0.4f, 0.2f);
        man.AddArm(pull, 34, new(-1, 0.8f), new(0.6f, 1.4f), new(1.7f, 2.6f));
        cuckoo.AddSitting(pull.Sized(-0.62f, new(3, -0.8f, 0), -24), 40, tail: 110);
    }
}
