using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The verse: the snowman fights the spring.
internal sealed partial class SpringCourse
{
    // The snowman sweeps the snowdrop away, with its bulb. In the third bar, he stands among tulips, and one grows on his hat.
    private void SweepTheFlowers(Page page)
    {
        AddLand(page, Season.Bare);
        var again = After(page, 2);
        var sweeps = page.Root.Shown(0, again);
        sweeps.DrawAll(4, paints.Tone, DryBrush.Sweep(new(2.4f, -1.6f, 1), new(5, 1, 1.7f), new(4.9f, 5, 2), new(2.8f, 8.4f, 1.6f)));
        var body = Pulses(sweeps.Sized(0.72f, new(-2.6f, -2, 0), -5), page);
        man.AddTrunk(body, 8);
        AddHead(body.Sized(0.96f, new(0.4f, 9, 0), -10), 12, new(new(4, 1.2f), -0.6f, 1, -0.6f, new(1, 0)), page);
        AddBroom(sweeps.Part("Broom", new(1.7f, 0.3f, 0), new(0, 0, 58)).Answers(PlayedNote.At(page.Taps), static sweep =>
            (sweep.turn, sweep.release) = (new(0, 0, 16), 0.4f)), 36);
        man.AddArm(sweeps, 38, new(-4.1f, 2.2f), new(-3, 0.2f), new(0, 1));
        var flung = sweeps.Sized(-1.24f, new(4, 4.6f, 0), 8).Rises(After(page, 0.5), new(0, -6, 0), 0.3f);
        meadow.AddShoot(flung, 44);
        meadow.AddBulb(flung.Sized(0.34f, new(0, -1.6f, 0)), 56, paints.Snow, paints.Shade);

        var stays = page.Root.Shown(again);
        body = Pulses(stays.Sized(0.76f, new(0, -2, 0)), page);
        man.AddTrunk(body, 8);
        var head = body.Sized(0.96f, new(0, 8.8f, 0));
        AddHead(head, 12, new(new(-4, -2), 0.6f, 0.6f, -0.6f, new(-1, -1)), page);
        meadow.AddTulip(head.Sized(0.62f, new(1.2f, 3.5f, 0), -28), 32, paints.Yellow);
        foreach (var (i, x) in new[] { -15.4f, -11.6f, -8, -4.1f, 4.2f, 8.1f, 11.8f, 15.6f }.Index())
            meadow.AddTulip(stays.Sized(1.34f, new(x, -2.4f, 0), 6 - 12 * (i % 2)).Grows(again + 0.06 * i, 0.2f), 40, i % 3 == 1 ? paints.Yellow : paints.Pink,
                4.4f + 1.4f * (i % 2));
    }

    // Adds a broom that hangs from the middle of its stick. It covers two layers.
    private void AddBroom(SceneObject part, int layer)
    {
        part.Draw(layer, paints.Coal, Ink.Stroke(new(0, 4, 0.4f), new(0, -2.4f, 0.4f)));
        part.DrawAll(layer, paints.Coal, Enumerable.Range(-3, 7).Select(static i => Thin(Ink.Stroke(Curve(new(0.12f * i, -2, 0.34f),
            new(0.4f * i, -3.2f, 0.42f), new(0.66f * i, -4.8f, 0.1f))))));
        part.Draw(layer + 1, paints.Band, Box(-0.7f, 0.7f, -2.8f, -2.3f));
    }

    // The snowman holds his hat above himself. Only its narrow shade is cool.
    private void CoverTheSun(Page page)
    {
        const float brim = 6.1f;
        AddLand(page, Season.Bare);
        page.Root.DrawAll(4, paints.Water, [Box(-3.9f, 3.9f, -2, brim), Oval(0, -2, 7.8f, 1.4f)]);
        var body = Pulses(page.Root.Part("Man", new(0, -2, 0)), page);
        man.AddSnow(body, 8, Closed(new(-3.4f, 0), new(0, -0.3f), new(3.5f, 0), new(3.6f, 1.6f), new(2.2f, 2.8f), new(-2, 2.9f), new(-3.6f, 1.8f)));
        man.AddHead(body.Sized(0.96f, new(0, 4.5f, 0)), 12, new(new(2.6f, -2.7f), 0.5f, 0.5f, -0.5f, new(0, 1)), page.Taps);
        var held = Hops(page.Root, page, 0, -0.3f);
        man.AddHat(held.Sized(1.3f, new(0, brim, 0)), 30);
        foreach (var side in Pages.Sides)
            man.AddArm(held, 34, new(2.6f * side, 0), new(5 * side, 2.2f), new(3.2f * side, brim - 0.6f));
        meadow.AddDrops(Hops(body, page, 0, -0.8f), 42, new Vector2(-4.9f, 2.7f), new(5, 2.3f), new(4.6f, 0.4f));
    }

    // The snowman is as thin as the tree in whose shade he stands. His nose is in the sun, and the cuckoo sits on it.
    private void HideInTheShadow(Page page)
    {
        AddLand(page, Season.Leaves);
        var thin = Pulses(page.Root.Part("Man", new(2.4f, -2, 0)), page);
        man.AddSnow(thin, 8, Closed(new(0, 0), new(2, 0.5f), new(1.9f, 2.4f), new(1.2f, 3.6f), new(1.6f, 4.8f), new(1.1f, 6), new(1.6f, 7.6f), new(1, 9),
            new(-0.9f, 9), new(-1.3f, 7.8f), new(-0.9f, 6.2f), new(-1.4f, 5), new(-1, 3.6f), new(-1.6f, 2.6f), new(-1.9f, 0.5f)), 0.5f);
        man.AddHat(thin.Sized(0.56f, new(0, 9.1f, 0)), 12);
        man.AddEye(thin.Sized(0.8f, new(0.1f, 6.9f, 0)), 16, new(default, Gaze: new(-1, 0)));
        thin.DrawCurved(18, paints.Coal, Ink.Stroke(Curve(new(-1.3f, 7.4f, 0.2f), new(0, 7.9f, 0.42f), new(1.4f, 8.3f, 0.16f))));
        page.Root.DrawCurved(20, paints.Wing, Ink.Stroke(Curve(new(-0.3f, -2.1f, 4.2f), new(-0.1f, 0, 2.4f), new(0, 5, 2), new(-0.1f, 12, 2))));
        var nose = thin.Part("Nose", new(-0.9f, 5.3f, 0)).Answers(PlayedNote.At(page.Taps), static nod => (nod.turn, nod.release) = (new(0, 0, 6), 0.4f));
        man.AddNose(nose, 24, default, new(-3.2f, 0.2f), new(-7, -0.8f), 1.5f);
        cuckoo.AddSitting(nose.Sized(0.62f, new(-4.3f, 0.4f, 0)), 30, sings: true, tail: 50);
    }

    // The snowman sits in a pail of cold milk. The cuckoo looks at his arm.
    private void SitInThePail(Page page)
    {
        AddLand(page, Season.Leaves);
        var pail = Pulses(page.Root.Part("Pail", new(0, -2.1f, 0)), page);
        pail.DrawCurved(4, paints.Wing, Ink.Stroke(Curve(new(-5, 4.6f, 0.4f), new(-5.2f, 9, 0.4f), new(0, 13.4f, 0.4f), new(5.2f, 9, 0.4f),
            new(5, 4.6f, 0.4f))));
        pail.Draw(5, paints.Wing, Oval(0, 4.6f, 10.4f, 2.4f));
        pail.Draw(6, paints.Snow, Oval(0, 4.4f, 9.6f, 1.8f));
        AddHead(pail.Sized(0.96f, new(0, 6.6f, 0), 4), 8, new(new(-4.4f, 1.4f), -0.6f, 0, 0.6f, Sleeps: true), page);
        pail.AddBrushed(30, paints.Feather, paints.Wing, [.. Soft(new(-5.2f, 4.6f), new(0, 3.4f), new(5.2f, 4.6f)), .. Soft(new(5.2f, 4.6f), new(4.4f, 2),
            new(3.8f, 0)), .. Soft(new(3.8f, 0), new(0, -0.5f), new(-3.8f, 0)), .. Soft(new(-3.8f, 0), new(-4.4f, 2), new(-5.2f, 4.6f))], 0.4f);
        man.AddArm(pail, 34, new(-2.6f, 4.8f), new(-4.2f, 5.2f), new(-4.8f, 2.8f));
        man.AddArm(pail, 34, new(2.6f, 4.8f), new(3.9f, 4.9f), new(3.6f, 2.2f));
        cuckoo.AddSitting(Hops(pail, page, 0, 0.3f).Sized(-0.56f, new(4.5f, 5.2f, 0), 20), 36, tail: 60);
    }

    // The snowman and the cuckoo pull at the same arm.
    private void FightForTheArm(Page page)
    {
        AddLand(page, Season.Leaves);
        var pull = Hops(page.Root, page, 0.5f, 0);
        var body = Pulses(page.Root.Sized(0.72f, new(-1.6f, -2, 0), 10), page);
        man.AddTrunk(body, 8, hasButtons: false);
        AddHead(body.Sized(0.96f, new(0.4f, 8.8f, 0), -4), 12, new(new(4.2f, 1.6f), -0.8f, 1, -0.6f, new(1, 0)), page);
        man.AddArm(pull, 6, new(-2.4f, 2), new(-0.8f, 1.9f), new(1.2f, 2.6f));
        cuckoo.AddSitting(pull.Sized(-0.76f, new(2.7f, -2, 0), -32), 40, tail: 110);
    }
}
