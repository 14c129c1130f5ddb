using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The pages on which the dragon and the lion fight for the noodle.
internal sealed partial class ChinaCourse
{
    // The animals pull as hard as they can. With each half bar, the noodle and the faces get longer and thinner.
    private void PullHard()
    {
        const float aside = 3.2f, size = 0.29f, low = 0.7f, high = 7.7f;
        double[] steps = [0, .. new[] { 21.5, 22, 22.5 }.Select(course.Bar), course.Bar(23)];
        var page = Page(21, 23).Part("Shakes", default)
            .Answers(Taps(21, 23), static pull => (pull.move, pull.release) = (new(0.16f, 0.16f, 0), 0.2f));
        page.AddBody(paints.Dragon, 0, PaperCut.Read("-26,6,4.4 -20,9,4.4 -14,7,4.4 -9,10,4.4 -6,10.4,4.2 -4.4,8.8,3.8"));
        page.AddCloth(paints.Lion, 0, PaperCut.Read("26,2,4.4 20,-1,4.4 14,1.4,4.4 9,-1.4,4.4 6,-1.6,4.2 4.4,0,3.8"));
        for (var i = 0; i < 4; i++)
        {
            var (shown, length) = (page.Shown(steps[i], steps[i + 1]), 1.15f + 0.08f * i);
            var dragon = AddHead(shown.Part("Before", new(0, 0, -1.8f)), isLion: false, -aside, high, size, 3, turn: -46);
            dragon.Cut(ShockedEye, paints.Dragon, 30);
            var lion = AddHead(shown, isLion: true, aside, low, -size, 3, turn: -46);
            foreach (var head in new[] { dragon, lion }) head.Transform.LocalScale *= new Vector3(length, 1.9f - length, 1);
            AddNoodle(shown, 20, [.. Lips(dragon), .. Lips(lion).Reverse()], 0.8f / (i + 1));
        }
    }

    // The noodle snaps, and throws both animals on their backs, the dragon up and the lion down. The ends of the noodle roll up.
    private void SnapTheNoodle()
    {
        var time = course.Bar(23);
        var page = Page(23, 25);
        var dragon = Sings(page, Dance, 23, 25, new(0, 0.4f, 0)).Part("Dragon", new(0, 0, -1)).Rises(time, new(0, -3, 0), course.Beat / 2);
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-26,6,4 -20,8.4,4 -14,5.4,4 -9,8,4 -5,8.6,3.9 -2.6,7.6,3.6"));
        var head = AddHead(dragon.Part("Before", new(0, 0, -1.8f)), isLion: false, -1.2f, 7.4f, -0.3f, 3, turn: 176);
        head.Cut(ShockedEye, paints.Dragon, 30);
        AddNoodle(dragon, 20, [.. Lips(head), .. PaperCut.Places("3.6,8 4.8,6.8 4.2,5.3 2.9,5.4 2.7,6.5 3.6,6.7")], 0.8f);
        var lion = Sings(page, Dance, 23, 25, new(0, -0.4f, 0), isFalling: true).Part("Lion", default).Rises(time, new(0, 3, 0), course.Beat / 2);
        foreach (var (i, x) in new[] { 4.2f, 7.6f, 13, 16.4f }.Index())
            lion.Part("Leg", new(x, 4.8f, 0)).Sways(time, course.Beat / 2, 16, new(0, 0, i % 2 == 0 ? 20 : -20)).Sized(0.24f, default, 180)
                .Cut(PaperLion.Leg, paints.Lion);
        lion.AddCloth(paints.Lion, 5, PaperCut.Read("26,2,1 21,0.4,3 15,1.4,3.6 9,0.2,3.6 5,0.6,3.6 2.4,0.8,3.4"));
        head = AddHead(lion, isLion: true, 0.8f, 0.9f, 0.29f, 8, turn: 172);
        AddNoodle(lion, 24, [.. Lips(head), .. PaperCut.Places("-3.6,2.2 -4.9,2.5 -4.9,4 -3.6,4.3 -3,3.4 -3.8,3.2")], 0.8f);
    }

    // Half a dragon and half a lion share a face and a noodle. The halves jump in turn, with the taps.
    private void ShareAFace()
    {
        var page = Page(25, 27);
        page.Draw(0, paints.Sky, Outlines.Box(-40, 40, -20, 20));
        var face = page.Part("Face", new(0, 4, -0.7f)).Scales(new(1.04f, 1.04f, 1), course.Bar(26));
        foreach (var side in Pages.Sides) AddHalf(face, side, 0.58f, 25, 27);
        AddNoodle(face, 30, PaperCut.Places("0,-3.1 0.4,-4.2 -0.4,-5.6 0,-6.8 0,-7.7"));
    }

    // The face breaks into its halves, which still bite the two ends of the noodle.
    private void TearTheFace()
    {
        var page = Page(27, 29);
        page.Draw(0, paints.Sky, Outlines.Box(-40, 40, -20, 20));
        var face = page.Part("Face", new(0, 3.4f, -0.7f));
        foreach (var side in Pages.Sides) AddHalf(face.Part("Torn", new(1.1f * side, 0, 0), new(0, 0, -9 * side)), side, 0.45f, 27, 29);
        AddNoodle(face, 30, PaperCut.Places("-2.6,-2.3 -1,-2.5 0,-2.7 1,-2.5 2.6,-2.3"));
    }

    // Adds half a face from the front: the dragon's left one, or the lion's right one. It jumps with every second tap between two bars.
    private void AddHalf(SceneObject face, int side, float size, int from, int to)
    {
        var isLion = side > 0;
        var half = Jumps(face, default, Taps(from, to, isLion ? 1 : 0), 1, 0.6f).Sized(side * size);
        half.Cut(isLion ? PaperLion.HalfFace : HalfFace, isLion ? paints.Lion : paints.Dragon);
        var (body, spine) = (half.Part("Body", new(0, 0, 0.4f)), PaperCut.Read("36,-2,7 28,-4,7 20,-1,7 12,-3,6.6 5,-2,5.6"));
        if (isLion) body.AddCloth(paints.Lion, 0, spine);
        else body.AddBody(paints.Dragon, 0, spine);
    }

    // The lion runs away with the noodle over hills. But the hills are the scales of the dragon, whose head comes round and bites the other end.
    private void Chase()
    {
        var (page, turns) = (Page(29, 33), course.Bar(31));
        var back = page.Part("Back", new(0, -1.2f, 0)).Floats(course.Bar(29), 4 * (float)course.Song.BarLength, 1, new(-9, 0, 0), Ease.Linear);
        back.Draw(0, paints.Dragon.Paper, Outlines.Box(-40, 60, -20, 0));
        var waves = Enumerable.Range(0, 10).Select(static i => new Vector3(8 * i - 30, i % 2 == 0 ? 0.5f : -0.1f, 4.6f));
        back.AddBody(paints.PaleDragon, 1, Outlines.Curve([.. waves]), fin: 0.66f);
        // The lion runs with jumps. Then the dragon drags the noodle and the lion back with each half bar.
        var pair = page.Part("Pair", new(0, 0, -1.2f)).Answers(Halves(31.5), static pull => (pull.move, pull.release) = (new(0.8f, 0, 0), 0.5f));
        var running = pair.Shown(0, turns).Part("Lion", new(0.6f, 1.4f, 0))
            .Answers(Halves(29.25), static jump => (jump.move, jump.attack, jump.release) = (new(0, 0.8f, 0), 0.15f, 0.4f));
        AddNoodle(running, 24, [.. AddRunner(running), .. PaperCut.Places("4.9,5 4.4,7 1.4,7.6 -2,6.6 -5,7.4 -9,6 -13,7.4 -18,6 -24,7.4 -34,6")]);
        // The noodle throws the lion on its back.
        var lying = pair.Shown(turns).Part("Lion", new(-3, 7, 0)).Sized(-0.9f, default, 186);
        AddNoodle(lying, 24, [.. AddRunner(lying), .. PaperCut.Places("5.4,3 5.6,1.4 5,0.4")]);
        var dragon = pair.Part("Dragon", new(3.4f, 6.2f, 0.6f)).Rises(turns - course.Beat / 2, new(6.6f, 0, 0), course.Beat / 2, Ease.OutCubic);
        dragon.Sized(-1).AddBody(paints.PaleDragon, 0, PaperCut.Read("-9.6,-7.4,5 -9.4,-2.6,4.8 -6.4,0.4,4.4 -2,0.6,4"));
        AddHead(dragon.Part("Before", new(0, 0, -3.6f)), isLion: false, 0, 0, -0.34f, 3, paints.PaleDragon);

        // Adds a lion with running legs, and returns the way out of its mouth.
        Vector3[] AddRunner(SceneObject lion)
        {
            foreach (var (i, x) in new[] { 0.6f, -2.4f, -8.4f, -11.4f }.Index())
                lion.Part("Leg", new(x, 0, 0)).Sways(course.Bar(29), course.Beat / 2, 32, new(0, 0, i % 2 == 0 ? 24 : -24))
                    .Sized(-0.2f).Cut(PaperLion.Leg, paints.Lion);
            lion.AddCloth(paints.Lion, 5, PaperCut.Read("-17,6,0.8 -15,4.4,1.8 -11,3,3 -6,3.8,3.2 -2,3,3.2 1.4,3.6,3"));
            return Lips(AddHead(lion, isLion: true, 1.4f, 4.6f, 0.29f, 8));
        }

        // Returns a moment for each half bar of one and a half bars.
        PlayedNote[] Halves(double bar) => [.. PlayedNote.At(Enumerable.Range(0, 3).Select(i => course.Bar(bar + 0.5 * i)))];
    }

    // The noodle winds around the lion, once more with each tap.
    private void WrapTheLion()
    {
        var lion = Sings(Page(33, 35), March, 33, 35, new(0, 0.9f, 0));
        lion.AddCloth(paints.Lion, 0, Coil, isStriped: false);
        Wind(lion, 2, Coil, 7, 3, [0, 0, 0, 0, .. Taps(33, 35).Select(static tap => tap.Time), .. Enumerable.Repeat(0.0, 8)]);
        AddNoodle(lion, 24, [.. Lips(AddHead(lion, isLion: true, 0.4f, 4.7f, 0.46f, 8)), .. PaperCut.Places("4.8,1.6 2.6,-1 0.4,-2.6 0,-4.6")]);
    }

    // The dragon surrounds the lion, and bites its own tail by mistake. The lion in the ring still eats the noodle.
    private void FindTheTail()
    {
        var page = Page(35, 37);
        AddBowl(page.Part("Bowl", new(-11.7f, -1, 0)));
        var lion = Sings(page, March, 35, 37, new(0, -0.5f, 0), isFalling: true);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("28,-1,4 22,2,4 16,-0.6,4 10,2.2,4 5,1.6,4 2,2.4,4"));
        lion = lion.Part("Front", new(0, 0, -3));
        var lips = Lips(AddHead(lion, isLion: true, 0.3f, 2.3f, -0.26f, 4));
        var ring = page.Part("Ring", new(0, 0, -1))
            .Answers(Notes("taiko", 35, 37), static hit => (hit.stretch, hit.release) = (new(1.02f, 1.02f, 1), 0.25f));
        ring.AddBody(paints.Dragon, 0, Ring);
        var head = AddHead(ring.Part("Front", new(0, 0, -5)), isLion: false, -0.8f, 6.5f, 0.32f, 12);
        head.Cut(PaperDragon.ShockedEye, paints.Dragon, 40);
        AddNoodle(lion, 24, [.. lips, .. PaperCut.Places("-3,0.4 -1.4,-1 0,-2.4 0,-4.6")]);
    }

    // A noodle ties the dragon and the lion together like a present. The present walks on the legs of the lion.
    private void WalkAsPresent()
    {
        var present = Sings(Page(37, 39), March, 37, 39, new(0, -0.6f, 0), isFalling: true);
        foreach (var (i, x) in new[] { -2.4f, 2.4f }.Index())
            Jumps(present, new(x, Ground + 0.3f, 0), Taps(37, 39, i), 0.8f, 0.3f).Sized(x < 0 ? 0.42f : -0.42f).Cut(PaperLion.Leg, paints.Lion);
        var front = present.Part("Front", new(0, 0, -1.2f));
        front.AddBody(paints.Dragon, 0, PaperCut.Read("-26,0.6,3.6 -20,3.2,3.6 -13,0.6,3.6 -7,1.8,3.6 -3.6,1.2,3.4 -1.6,1.8,3 -1.6,4,3 -2.8,6.4,2.8"));
        front.AddCloth(paints.Lion, 0, PaperCut.Read("26,0.6,3.6 20,3.2,3.6 13,0.6,3.6 7,1.8,3.6 3.6,1.2,3.4 1.6,1.8,3 1.6,4,3 2.8,6.4,2.8"));
        AddHead(front, isLion: false, -2.8f, 7, -0.25f, 5);
        AddHead(front, isLion: true, 2.7f, 6.9f, 0.24f, 5);
        for (var i = 0; i < 3; i++)
            AddNoodle(front, 24 + i, [.. PaperCut.Places("-3,0 -1.5,-0.3 0,-0.4 1.5,-0.3 3,0").Select(place => place + new Vector3(0, 0.4f + 1.3f * i, 0))]);
        AddBow(front.Part("Bow", new(0, 1.4f, -2.2f)).Sized(0.8f));
    }
}
