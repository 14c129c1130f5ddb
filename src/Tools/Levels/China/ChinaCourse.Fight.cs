using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The pages on which the dragon and the lion fight for the noodle.
internal sealed partial class ChinaCourse
{
    // The animals pull at both ends of the noodle. With each bar, the other animal wins.
    private void PullInTurn()
    {
        const float aside = 2.7f, size = 0.33f, low = 1.2f, high = 4.8f;
        var throws = new[] { 21.75, 22.75 }.Select(course.Bar).ToArray();
        var page = Sings(Page(21, 23), Dance, 21, 23, new(0, 0.6f, 0));
        var dragon = Rocks(page.Part("Dragon", new(-aside, low + high, 0)), -1);
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-26,-2,4.4 -20,-4,4.4 -13,-1,4.4 -7,-3.2,4.4 -3.4,-2.8,4.2 -0.9,-0.6,4"));
        var upper = Lips(AddHead(dragon.Part("Before", new(0, 0, -1.8f)), isLion: false, 0, 0, size, 3, turn: 18))
            .Select(static place => place + new Vector3(-aside, low + high, 0));
        var lion = Rocks(page.Part("Lion", new(aside, low, 0)), 1);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("26,-2,4.4 20,-4,4.4 13,-1,4.4 7,-3.2,4.4 3.4,-2.8,4.2 0.9,-0.6,4"));
        var lower = Lips(AddHead(lion, isLion: true, 0, 0, -size, 3, turn: -18)).Select(static place => place + new Vector3(aside, low, 0));
        Vector3[] noodle = [.. upper, new(1.6f, 4.7f, 0), new(0, 3.6f, 0), new(-1.6f, 2.5f, 0), .. lower.Reverse()];
        double[] times = [0, .. throws, double.MaxValue];
        for (var i = 0; i < 3; i++) AddNoodle(page.Shown(times[i], times[i + 1]).Sized(i % 2 == 0 ? 1 : -1), 20, noodle);

        // The animal that wins rises, and the other animal sinks. `way` is 1 for the animal that wins first.
        SceneObject Rocks(SceneObject part, int way)
        {
            foreach (var (i, time) in throws.Index()) part = part.Steps(new(0, high * (i % 2 == 0 ? way : -way), 0), time);
            return part;
        }
    }

    // The lion stands on the dragon's head, and pulls the noodle up out of its mouth with each tap.
    private void StandOnTheDragon()
    {
        var page = Page(23, 25);
        var dragon = Sings(page, Dance, 23, 25, new(0, 0.4f, 0));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-30,1,5.6 -23,-2,5.6 -16,1,5.6 -10,-0.4,5.2 -5,-0.4,4.6"));
        var below = Lips(AddHead(dragon.Part("Before", new(0, 0, -1.8f)), isLion: false, -1.2f, 0.1f, 0.42f, 3));
        var lion = Jumps(page.Part("Lion", new(0, 0, -2.8f)), default, Taps(23, 25), 0.4f, 0.4f);
        foreach (var x in new[] { -3.8f, 0.2f }) lion.Part("Leg", new(x, 1.7f, 0)).Sized(-0.24f).Cut(PaperLion.Leg, paints.Lion);
        lion.AddCloth(paints.Lion, 5, PaperCut.Read("-30,7,3.4 -23,4.6,3.4 -16,6.6,3.4 -9,5,3.4 -4,5.4,3.4 1,5.6,3.2"));
        var above = Lips(AddHead(lion, isLion: true, 1.4f, 6, 0.27f, 8));
        AddNoodle(lion, 24, [.. above, new(4.7f, 3.4f, 0), new(4.3f, 0.4f, 0), .. below.Reverse()]);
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
        var lion = pair.Part("Lion", new(0.6f, 1.4f, 0)).Steps(new(-6, 0, 0), turns).Part("Jumps", default)
            .Answers(Halves(29.25), static jump => (jump.move, jump.attack, jump.release) = (new(0, 0.8f, 0), 0.15f, 0.4f));
        foreach (var (i, x) in new[] { 0.6f, -2.4f, -8.4f, -11.4f }.Index())
            lion.Part("Leg", new(x, 0, 0)).Sways(course.Bar(29), course.Beat / 2, 32, new(0, 0, i % 2 == 0 ? 24 : -24))
                .Sized(-0.2f).Cut(PaperLion.Leg, paints.Lion);
        lion.AddCloth(paints.Lion, 5, PaperCut.Read("-17,6,0.8 -15,4.4,1.8 -11,3,3 -6,3.8,3.2 -2,3,3.2 1.4,3.6,3"));
        var lips = Lips(AddHead(lion, isLion: true, 1.4f, 4.6f, 0.29f, 8));
        AddNoodle(lion.Shown(0, turns), 24, [.. lips, .. PaperCut.Places("4.9,5 4.4,7 1.4,7.6 -2,6.6 -5,7.4 -9,6 -13,7.4 -18,6 -24,7.4 -34,6")]);
        AddNoodle(lion.Shown(turns), 24, [.. lips, .. PaperCut.Places("5,2.6 6,1 7,2.4 7.4,4 9.6,4.2")]);
        var dragon = pair.Part("Dragon", new(3.4f, 6.2f, 0.6f)).Rises(turns - course.Beat / 2, new(6.6f, 0, 0), course.Beat / 2, Ease.OutCubic);
        dragon.Sized(-1).AddBody(paints.PaleDragon, 0, PaperCut.Read("-9.6,-7.4,5 -9.4,-2.6,4.8 -6.4,0.4,4.4 -2,0.6,4"));
        AddHead(dragon.Part("Before", new(0, 0, -3.6f)), isLion: false, 0, 0, -0.34f, 3, paints.PaleDragon);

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

    // Two chopsticks lift the noodle. The dragon and the lion hang from its ends.
    private void LiftTheNoodle()
    {
        var page = Page(39, 41).Steps(new(0, 0.3f, 0), course.Bar(39.5), course.Bar(40), course.Bar(40.5));
        var pair = page.Part("Pair", new(0, 6.6f, 0)).Sways(course.Bar(39), course.Beat, 8, new(0, 0, 6));
        pair.AddBody(paints.Dragon, 0, Hang(1));
        pair.AddCloth(paints.Lion, 0, Hang(-1));
        var front = pair.Part("Front", new(0, 0, -1.4f));
        var left = Lips(AddHead(front.Part("Before", new(0, 0, -1.8f)), isLion: false, -3.3f, -5.5f, 0.31f, 3, turn: 50));
        var right = Lips(AddHead(front, isLion: true, 3.7f, -5.5f, -0.31f, 3, turn: -48));
        AddNoodle(front, 20, [.. left, new(-1, -1.2f, 0), new(0, 0.2f, 0), new(1, -1.2f, 0), .. right.Reverse()]);
        foreach (var side in Pages.Sides)
            AddChopstick(page.Part("Stick", new(0, 0, -4)), 0, new(0.5f * side, 5.9f, 0.7f), new(3.4f * side, 14, 1.7f), paints.Rose);

        // Returns the middle line of a body, which comes from one side and rises to the noodle.
        static Vector3[] Hang(int side) => [.. PaperCut.Read("-27,-6,3.6 -21,-8.4,3.6 -15,-6.4,3.6 -10,-9.6,3.6 -6.8,-10.2,3.6 -5,-8.8,3.4 -4.3,-6.6,3")
            .Select(place => place with { X = side * place.X })];
    }

    // The path runs on a drum as wide as the page. On the drum, the dragon and the lion dance. Their necks form a heart.
    private void DanceTogether()
    {
        var page = Page(41, 43);
        AddDrum(page.Part("Drum", new(0, -2.2f, 0))
            .Answers(Notes("taiko", 41, 43), static hit => (hit.stretch, hit.release) = (new(1.02f, 0.97f, 1), 0.25f)));
        page = page.Part("Pair", new(0, 0.3f, -0.8f));
        var dragon = Sings(page, Dance, 41, 43, new(0, 0.3f, 0));
        var lion = Sings(page.Part("Before", new(0, 0, -0.4f)), March, 41, 43, new(0, -0.3f, 0), isFalling: true);
        dragon.AddBody(paints.Dragon, 0, Hug(1));
        lion.AddCloth(paints.Lion, 0, Hug(-1));
        Vector3[] left = Lips(AddHead(dragon.Part("Front", new(0, 0, -3.6f)), isLion: false, -3.4f, 6.2f, 0.24f, 3, turn: -16));
        Vector3[] right = Lips(AddHead(lion.Part("Front", new(0, 0, -1)), isLion: true, 3.4f, 6.2f, -0.23f, 3, turn: 16));
        // The noodle gets shorter with each bar.
        double[] times = [0, course.Bar(41.75), course.Bar(42.75), double.MaxValue];
        foreach (var (i, low) in new[] { 0.8f, 1.8f, 2.8f }.Index())
            AddNoodle(page.Part("Front", new(0, 0, -2)).Shown(times[i], times[i + 1]), 8,
                [.. left, new(-0.9f, low + 1.2f, 0), new(0, low, 0), new(0.9f, low + 1.2f, 0), .. right.Reverse()]);

        // Returns the middle line of a body that comes from one side and goes to the other one.
        static Vector3[] Hug(int side) => [.. PaperCut.Read("26,0,3.4 20,2.4,3.4 14,-0.4,3.2 8,0.8,2.8 4,-0.8,2.6 0,-0.2,2.5 -2.8,1.6,2.4 -4.2,3.8,2.3 -3.6,6,2.2")
            .Select(place => place with { X = side * place.X })];
    }

    // The dancers have fallen through the skin of the drum. They look out of it, and still eat.
    private void BreakTheDrum()
    {
        var page = Page(43, 45);
        var drum = page.Part("Drum", new(0, -2.2f, -2.4f));
        AddDrum(drum);
        for (var i = -5; i <= 5; i++) drum.Draw(0, paints.Rose, new(2.3f * i - 1.2f, 0), new(2.3f * i + 0.2f * i, i % 2 == 0 ? 3 : 2), new(2.3f * i + 1.2f, 0));
        var dragon = Sings(page, Dance, 43, 45, new(0, 0.6f, 0));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("3,-8,3.8 3.8,-4,3.8 2.8,0,3.7 3.5,5,3.3"));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("11,7,0.8 9,4.6,1.6 10,1.6,2.4 9.4,-2,3 10,-8,3.6"));
        dragon.Part("Tail", new(10.8f, 6.8f, 0)).Sways(course.Bar(43), course.Beat, 8, new(0, 0, 16)).Sized(0.3f).Cut(Flames, paints.Dragon);
        var lion = Sings(page, March, 43, 45, new(0, -0.6f, 0), isFalling: true);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("-3,-8,3.8 -3.8,-4,3.8 -2.8,0,3.7 -3.5,5,3.3"));
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("-11,6,1 -9.4,4,2 -10,1,2.8 -9.4,-2,3 -10,-8,3.6"));
        var right = Lips(AddHead(dragon.Part("Front", new(0, 0, -1.6f)), isLion: false, 3.4f, 6.2f, -0.27f, 3));
        var left = Lips(AddHead(lion, isLion: true, -3.4f, 6.2f, 0.27f, 3));
        AddNoodle(page, 20, [.. left, new(0, 3.6f, 0), .. right.Reverse()]);
    }

    // The animals eat the rest of the noodle cheek by cheek. With each step, they come nearer, and the noodle gets shorter.
    private void TouchCheeks()
    {
        const float size = 0.37f, high = 4.6f, near = 0.1f;
        var page = Page(45, 47);
        double[] steps = [.. new[] { 45.5, 46, 46.5 }.Select(course.Bar)];
        foreach (var side in Pages.Sides)
        {
            var isLion = side > 0;
            var animal = page.Part("Animal", new(3.3f * side, high, 0)).Steps(new(-near * side, 0, 0), steps);
            Vector3[] spine = [.. PaperCut.Read("27,-4,4.6 21,-1,4.6 14,-4,4.6 8,-2,4.6 2,-1.4,4.4").Select(place => place with { X = side * place.X })];
            if (isLion) animal.AddCloth(paints.Lion, 0, spine);
            else animal.AddBody(paints.Dragon, 0, spine);
            animal.Sized(size, new(0, 0, isLion ? -1.8f : -0.6f), 8 * side).CutTwice(isLion ? PaperLion.HalfFace : HalfFace, isLion ? paints.Lion : paints.Dragon);
        }

        double[] times = [0, .. steps, double.MaxValue];
        for (var i = 0; i < 4; i++)
        {
            var (aside, mouth, low) = (3.2f - near * i, high - 2.2f, 1.1f * i - 2.6f);
            var middle = (mouth + low) / 2;
            AddNoodle(page.Shown(times[i], times[i + 1]), 56,
                [new(-aside, mouth, 0), new(-0.7f * aside, middle, 0), new(0, low, 0), new(0.7f * aside, middle, 0), new(aside, mouth, 0)]);
        }
    }

    // The lion has sucked in the noodle with the dragon at its other end. The path runs on the lion's full belly. The dragon looks out of its mouth, and still
    // eats: the noodle in its mouth becomes the line.
    private void SwallowTheDragon()
    {
        const float size = 0.46f;
        var page = Page(47, 49);
        page.AddCloth(paints.Lion, 0, PaperCut.Read("-9.6,7.6,0.8 -11.8,6,1.8 -11.4,3,2.8 -12.4,-1,3.8 -11,-6,5 -9,-12,5"));
        page.AddCloth(paints.Lion, 0, PaperCut.Read("9,-14,5 12.6,-7,5 13.4,-1,5 11,3.6,5 5,4.6,5"));
        page.AddCloth(paints.Lion, 3, PaperCut.Read("-14,-13,4 -9.6,-8.8,4 0,-6.4,4 9.6,-8.8,4 14,-13,4"), isStriped: false);
        page.Draw(6, paints.Lion.Paper, Outlines.Oval(0, -15, 27, 19));
        var lion = page.Part("Head", new(0, 3.5f, -0.6f)).Swells(course.Song.End, 0.2f, 2, new(1.04f, 1.04f, 1)).Sized(size);
        lion.CutTwice(PaperLion.HalfJaws, paints.Lion);
        var dragon = Jumps(lion.Part("Inside", new(0, -4.2f, -0.6f)), default, Notes(Dance, 47, 49), 0.8f, 0.3f);
        var face = dragon.Sized(0.7f);
        face.CutTwice(HalfFace, paints.Dragon);
        face.Part("Mouth", new(0, 0, -0.8f)).CutTwice(HalfMouth, paints.Dragon);
        // The noodle is hardly wider than the end of the line.
        var noodle = dragon.Sized(0.75f / size, new(0, 0, -1.2f));
        var way = PaperCut.Places("0,-2 0,-3.4 0.25,-4.8 0.75,-6.7");
        AddNoodle(noodle.Shown(0, course.Song.End), 0, way);
        AddNoodle(noodle.Shown(course.Song.End), 0, way, isLine: true);
        face.Part("Lip", new(0, 0, -1.8f)).CutTwice(HalfLip, paints.Dragon);
        var front = lion.Part("Front", new(0, 0, -3));
        front.CutTwice(PaperLion.HalfBrow, paints.Lion);
        front.Shown(course.Song.End).Part("Eyes", new(0, 0, -1)).CutTwice(PaperLion.ClosedEye, paints.Lion);
    }
}
