using System.Numerics;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The last pages, on which the noodle gets so short that the dragon and the lion become friends.
internal sealed partial class ChinaCourse
{
    // Two chopsticks lift the noodle, and with it both animals off their feet.
    private void LiftTheNoodle()
    {
        var page = Page(39, 41).Steps(new(0, 0.3f, 0), course.Bar(39.5), course.Bar(40), course.Bar(40.5));
        var pair = page.Part("Pair", new(0, 7.3f, 0)).Sways(course.Bar(39), course.Beat, 8, new(0, 0, 5));
        foreach (var (i, side) in new[] { -1, -1, 1, 1 }.Index())
            pair.Part("Leg", new((i % 2 == 0 ? 2.7f : 4.7f) * side, -9.4f, 0)).Sways(course.Bar(39), course.Beat / 2, 16, new(0, 0, i % 2 == 0 ? 20 : -20))
                .Sized(side * (side < 0 ? 0.2f : 0.21f)).Cut(side < 0 ? Foot : PaperLion.Leg, side < 0 ? paints.Dragon : paints.Lion);
        pair.AddBody(paints.Dragon, 6, Hang(1));
        pair.AddCloth(paints.Lion, 6, Hang(-1));
        var left = Lips(AddHead(pair.Part("Before", new(0, 0, -3.2f)), isLion: false, -3, -3.5f, 0.25f, 3, turn: 46));
        var front = pair.Part("Front", new(0, 0, -1.4f));
        var right = Lips(AddHead(front, isLion: true, 3.2f, -3.6f, -0.24f, 3, turn: -46));
        AddNoodle(front, 20, [.. left, new(-0.8f, -0.4f, 0), new(0, 0.5f, 0), new(0.8f, -0.4f, 0), .. right.Reverse()]);
        AddChopstick(page, -2, new(-2.4f, 7, 0.5f), new(5.3f, 7.7f, 1));
        AddChopstick(page.Part("Stick", new(0, 0, -5)), 0, new(-2.4f, 7.5f, 0.5f), new(5.2f, 9.4f, 1));

        // Returns the middle line of a body, which hangs at the noodle.
        static Vector3[] Hang(int side) => [.. PaperCut.Read("-17,-3,0.6 -14.6,-5.4,1.6 -11.4,-7.4,2.6 -8,-7.6,3 -5,-7.2,3 -3.9,-5.8,2.9 -3.7,-4.4,2.6")
            .Select(place => place with { X = side * place.X })];
    }

    // On a drum, the animals dance cheek to cheek. The noodle embraces them.
    private void DanceTogether()
    {
        var page = Page(41, 43);
        AddDrum(page.Part("Drum", new(0, -2.2f, 0))
            .Answers(Notes("taiko", 41, 43), static hit => (hit.stretch, hit.release) = (new(1.02f, 0.97f, 1), 0.25f)));
        var pair = page.Part("Pair", new(0, -1.6f, -0.8f)).Sways(course.Bar(41), course.Beat, 8, new(0, 0, 6));
        pair.AddBody(paints.Dragon, 0, PaperCut.Read("-24,5,0.8 -20,3,2 -15,4.6,3 -10,1.4,3.2 -5.6,1,3.2 -3.4,3.4,3.1 -3,6.4,3 -1.2,8.6,3"));
        pair.AddCloth(paints.Lion, 3, PaperCut.Read("24,5,0.8 20,3,2 15,4.6,3 10,1.4,3.2 5.6,0.6,3.2 3.4,2,3.1 1.6,4.4,3"));
        var front = pair.Part("Front", new(0, 0, -0.8f));
        var right = Lips(AddHead(front.Part("Before", new(0, 0, -2.6f)), isLion: false, 0.4f, 8.7f, 0.3f, 3, turn: -6));
        var left = Lips(AddHead(front, isLion: true, -0.6f, 4.5f, -0.29f, 3, turn: -6));
        AddNoodle(front, 20, [.. right, new(4.9f, 5.4f, 0), new(3.8f, 2, 0), new(0.4f, 0.7f, 0), new(-3.4f, 1.1f, 0), new(-4.5f, 2.4f, 0), .. left.Reverse()]);
    }

    // The animals have fallen through the skin of the drum. They look out of it, and the rest of the noodle squashes their noses together.
    private void SquashTheNoses()
    {
        const float aside = 2.9f, high = 4.6f;
        var page = Page(43, 45);
        AddDrum(page.Part("Drum", new(0, -2.2f, 0)), isBroken: true);
        foreach (var side in Pages.Sides)
        {
            var spine = PaperCut.Read("-2.6,-6,3.4 -2.8,-2,3.4 -3.8,1,3.4 -4.2,4,3.4").Select(place => place with { X = -side * place.X }).ToArray();
            if (side > 0) page.AddCloth(paints.Lion, 8, spine);
            else page.AddBody(paints.Dragon, 8, spine);
        }

        var pair = page.Part("Pair", new(0, 0, -1)).Answers(Taps(43, 45), static push => (push.stretch, push.release) = (new(0.96f, 1.03f, 1), 0.3f));
        var dragon = AddHead(pair.Part("Before", new(0, 0, -1.8f)), isLion: false, -aside, high, 0.37f, 3);
        var lion = AddHead(pair, isLion: true, aside, high, -0.37f, 3);
        foreach (var head in new[] { dragon, lion }) head.Transform.LocalScale *= new Vector3(0.78f, 1.06f, 1);
        AddNoodle(pair, 20, [.. Lips(dragon)[..2], .. Lips(lion)[..2].Reverse()]);
        // The white ball on the lion's nose is flat.
        pair.Part("Ball", new(0.2f, high + 1.6f, -4.4f)).Draw(0, paints.Lion.White, Outlines.Oval(0, 0, 0.8f, 2.3f));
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
            animal.Sized(size, new(0, 0, isLion ? -1.8f : -0.6f), 8 * side)
                .CutTwice(isLion ? PaperLion.HalfFace : HalfFace, isLion ? paints.Lion : paints.Dragon);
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

    // Both animals suck in the line together. Their necks form a heart, whose tip is the end of the path.
    private void ShareTheLine()
    {
        var (page, end) = (Page(47, 49), course.Song.End);
        page.AddBody(paints.Dragon, 0, Arch(1));
        page.AddCloth(paints.Lion, 0, Arch(-1));
        var pair = page.Part("Pair", new(0, 0, -1));
        var dragon = AddHead(pair.Part("Before", new(0, 0, -1.8f)), isLion: false, -3.1f, 5.3f, 0.35f, 3, turn: -60);
        var lion = AddHead(pair, isLion: true, 3.1f, 5.3f, -0.35f, 3, turn: 60);
        dragon.Shown(end).Cut(PaperDragon.ClosedEye, paints.Dragon, 40);
        lion.Shown(end).Cut(PaperLion.ClosedEye, paints.Lion, 50);
        foreach (var head in new[] { dragon, lion })
        {
            Vector3[] way = [.. Lips(head), new(head == dragon ? -1.9f : 2.2f, -0.4f, 0), new(head == dragon ? -0.8f : 1.6f, -2.2f, 0), new(0.56f, -3.46f, 0)];
            AddNoodle(pair.Shown(0, end), 20, way, 0.75f);
            AddNoodle(pair.Shown(end), 20, way, 0.75f, isLine: true);
        }

        // A disc hides the joint of the two noodles.
        pair.Shown(0, end).Draw(60, paints.Gold, Outlines.Circle(new(0.54f, -3.2f), 0.4f));
        pair.Shown(end).Draw(60, paints.Dragon.White, Outlines.Circle(new(0.54f, -3.2f), 0.4f));

        // Returns the middle line of a body, which is half a heart.
        static Vector3[] Arch(int side) => [.. PaperCut.Read("-6,-15,4 -9.4,-9,4 -12.6,-3,4 -13.6,3,4 -10.6,7.4,4 -7,8.4,4 -4.4,6.6,4")
            .Select(place => place with { X = side * place.X })];
    }
}
