using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The first pages, on which the dragon and the lion meet. Each page is visible for some bars.
internal sealed partial class ChinaCourse
{
    // The dragon fills the first page, and sucks in a noodle with many loops. In the second bar, the noodle is tight.
    private void GreetTheDragon()
    {
        var dragon = Sings(Page(1, 3), Dance, 1, 3, new(0, 0.9f, 0));
        dragon.AddBody(paints.Dragon, 0, Coil);
        var head = AddHead(dragon, isLion: false, -0.2f, 4.9f, 0.49f, 12);
        AddNoodle(dragon.Shown(0, course.Bar(2)), 4,
            [.. Lips(head), .. PaperCut.Places("4.8,1.6 2.4,0 -1.4,1 -4.2,0.6 -4.4,-1.4 -1.6,-1.8 -0.2,-3.4 -0.4,-5.6")]);
        AddNoodle(dragon.Shown(course.Bar(2)), 4, [.. Lips(head), .. PaperCut.Places("4.6,1.6 2.6,-1 0.4,-2.6 0,-4.6")]);
    }

    // Something pulls at the noodle. The dragon pulls back with its feet against the ground, harder with each tap.
    private void PullBack()
    {
        var page = Page(3, 5);
        AddBowl(page.Part("Bowl", new(-11.7f, -2.4f, 0)));
        var dragon = Jumps(page, default, Taps(3, 5), 0.6f, 0.4f);
        page.Sized(0.3f, new(4, -1.6f, -0.4f), 6).Cut(Foot, paints.Dragon);
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("28,-1.8,4 21,1.6,4 15,-1,4 10,1.4,4 6,0.4,4 3.4,2,4 3.2,5,3.9 1.6,6.6,3.6"));
        var front = dragon.Part("Front", new(0, 0, -1.6f));
        var head = AddHead(front, isLion: false, 0.6f, 6, -0.38f, 14, turn: -24);
        AddNoodle(front, 4, [.. Lips(head)[..2], new(-3.2f, 5.4f, 0), new(-2, 1, 0), new(-0.6f, -4.4f, 0)]);
        front.Part("Grip", new(0, 0, -1.6f)).Sized(0.28f, new(-1.9f, 0.4f, 0), -52).Cut(Foot, paints.Dragon);
    }

    // The dragon winds around a pillar of a temple, and climbs with the tune.
    private void ClimbThePillar()
    {
        const float middle = -2.2f;
        var page = Page(5, 7);
        AddPillar(page.Part("Pillar", new(middle, 0, 0)));
        var dragon = Sings(page, Dance, 5, 7, new(0, 0.6f, 0));
        dragon.AddBody(paints.PaleDragon, 4, PaperCut.Read("30,1,3.4 23,-1.2,3.4 16,1.2,3.2 10,-1,2.8 6,-0.8,2.6 2,-0.5,2.5 -2,0.3,2.4 "
            + "-4.1,1.7,2.3 -4.5,3.7,2.3 -3.2,5.3,2.3 -0.8,5.6,2.4 2,5.6,2.4"));
        // The pillar is in front of the upper half turn.
        page.Part("Front", new(0, 0, -0.6f)).Draw(0, paints.Rose, Outlines.Box(middle - PillarWidth / 2, middle + PillarWidth / 2, 2.8f, 7.9f));
        var front = dragon.Part("Front", new(0, 0, -1.6f));
        var head = AddHead(front, isLion: false, 1.7f, 5.4f, 0.32f, 12, paints.PaleDragon);
        AddNoodle(front, 4, [.. Lips(head), .. PaperCut.Places("5.1,3 4.5,0.6 4,-1.6 2,-3 0,-3.6")]);
    }

    // The path runs on a bowl. The dragon dives into the soup, and the lion comes with the other end of the noodle.
    private void DiveIntoTheBowl()
    {
        var (page, time) = (Page(7, 9), course.Bar(8) - 0.5 * course.Beat);
        page.Draw(0, paints.Rose, Outlines.Oval(0, 0.6f, 10.8f, 3.2f));
        page.Draw(1, paints.Gold, Outlines.Oval(0, 0.6f, 9.6f, 2.4f));
        page.Draw(24, paints.Sky, PaperCut.Shape(
            "-5.2,0.4 -3.6,-0.7 0,-1.1 3.6,-0.7 5.2,0.4; 5.1,-3 4,-6.4 2.6,-8; 2.9,-9.4; -2.9,-9.4; -2.6,-8 -4,-6.4 -5.1,-3"));
        page.Draw(25, paints.Rose, Ink.Stroke(PaperCut.Read("-5.3,0.7,0.3 -4.6,-0.1,0.7 -2.6,-0.8,0.8 0,-1,0.8 2.6,-0.8,0.8 4.6,-0.1,0.7 5.3,0.7,0.3")));
        for (var i = -2; i <= 2; i++)
            page.Part("Wave", new(1.9f * i, -2.7f + 0.16f * i * i, 0)).Draw(25, paints.Dragon.Paper, Ink.Stroke(PaperCut.Read(
                "-1,-0.5,0.3 -0.8,0.5,0.34 0.2,0.7,0.34 0.6,0,0.3 0.1,-0.4,0.26 -0.3,-0.1,0.1")));
        var dragon = Sings(page.Part("Hides", default).Floats(time - course.Beat / 2, course.Beat, 1, new(0, -22, 0)), Dance, 7, 8, new(0, 0.9f, 0));
        dragon.AddBody(paints.PaleDragon, 0, PaperCut.Read("26,0,4.6 22,3,4.6 15,-3,4.6 9,-3,4.6 6.4,3,4.4 3,6,4"));
        var head = AddHead(dragon, isLion: false, 0.4f, 5.2f, -0.42f, 3, paints.PaleDragon);
        // The noodle lies above the bowl, and so above the head, too. It begins between the teeth.
        AddNoodle(dragon, 30, [.. Lips(head)[1..], .. PaperCut.Places("-4.4,2.6 -4,0 -2.4,-2 -0.4,-3 0,-4.6")]);
        var lion = page.Part("Looks", default).Rises(time + course.Beat / 2, new(-24, 0, 0), course.Beat / 2, Ease.OutCubic);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("-26,0,4.6 -22,3,4.6 -15,-3,4.6 -9,-3,4.6 -6.4,3,4.4 -3,5.6,4"));
        head = AddHead(lion, isLion: true, -0.8f, 5, 0.45f, 8);
        AddNoodle(lion.Shown(time + course.Beat / 2), 26, [.. Lips(head), .. PaperCut.Places("4.6,2.4 4,0 2,-1.8 0.2,-3 0,-4.4")]);
    }

    // The path runs on the dragon's tongue into its mouth. The dragon cleans its teeth with the noodle. The face comes nearer with the bars, and leaps with
    // the tune.
    private void OpenTheMouth()
    {
        var face = Page(9, 11).Part("Mouth", new(0, -3, 0)).Scales(new(1.06f, 1.06f, 1), course.Bar(9.5), course.Bar(10), course.Bar(10.5));
        foreach (var side in Pages.Sides) face.Sized(0.62f * side, new(13 * side, -1, 0)).Cut(Foot, paints.PaleDragon);
        var head = Sings(face, Dance, 9, 11, new(0, 0.4f, 0)).Part("Face", new(0, 6.6f, 0));
        head.Sized(0.7f).CutTwice(HalfFace, paints.PaleDragon);
        head.Draw(7, paints.Rose, PaperCut.Shape("-2.2,-4; -1,-3.6 0,-3.8 1,-3.6 2.2,-4; 3.4,-6.6 5.4,-9 6.4,-13 6.6,-20; "
            + "-6.6,-20 -6.4,-13 -5.4,-9 -3.4,-6.6"));
        var floss = head.Part("Floss", new(0, -3.4f, 0)).Answers(Taps(9, 11), static pull => (pull.move, pull.release) = (new(1.4f, 0, 0), 0.4f));
        AddNoodle(floss, 8, PaperCut.Places("-22,-3 -9,-1 -5,0.4 0,-0.3 5,0.4 9,-1 22,-3"));
        head.Sized(0.69f, new(0, 0, -1.6f)).CutTwice(HalfFangs, paints.PaleDragon);
    }

    // The dragon pulls at the noodle, until the lion at its other end flies to it. At first, only a wide window shows the lion.
    private void FindTheOtherEnd()
    {
        var time = course.Bar(12);
        var page = Page(11, 13).Sized(-1.12f).Steps(new(-0.3f, -0.3f, 0), time + course.Beat, time + 2 * course.Beat);
        page.AddBody(paints.PaleDragon, 0, PaperCut.Read("-26,0,4.4 -20,-2,4.4 -14,1.4,4.4 -9,-0.4,4.4 -5.6,-0.2,4.2 -3.4,0.8,3.8"));
        var dragon = AddHead(page.Part("Before", new(0, 0, -2.6f)), isLion: false, -1.9f, 1.6f, 0.33f, 3, paints.PaleDragon, 34);
        var away = new Vector3(9.6f, -2, 0);
        var lion = page.Part("Lion", new(0, 0, -0.8f)).Rises(time - 0.5 * course.Beat, away, course.Beat / 2, Ease.OutCubic);
        lion.Part("Body", new(2.2f, 6.8f, 0)).AddCloth(paints.Lion, 0, PaperCut.Read("26,-6,4 19,-8,4 13,-4,4 8,-2,4 4,1.6,3.8 1.4,1.6,3.4"));
        var head = AddHead(lion, isLion: true, 2.2f, 6.8f, -0.3f, 3, turn: 40);
        AddNoodle(page.Shown(0, time), 32, [.. Lips(dragon), .. Lips(head).Reverse().Select(place => place + away)]);
        AddNoodle(page.Shown(time), 32, [.. Lips(dragon), .. Lips(head).Reverse()]);
    }

    // The path runs on the chest of a sitting lion. In the second bar, the lion takes more noodles. Its face falls with the tune.
    private void ShowTheLion()
    {
        var page = Page(13, 15);
        foreach (var side in Pages.Sides)
        {
            Jumps(page, new(7.8f * side, Floor, -1), Taps(13, 15, (side + 1) / 2), 0.9f, 0.3f).Sized(-0.62f * side).Cut(PaperLion.Leg, paints.Lion);
            page.AddCloth(paints.Lion, 0, [.. PaperCut.Read("26,3,4 21,0,4 16,-4,4.4 11,-5,5 6,-6,5").Select(place => place with { X = side * place.X })]);
        }

        page.Draw(8, paints.Lion.Paper, PaperCut.Shape("-3.6,3.4; 3.6,3.4; 7.4,1.6 9.4,-2 10.4,-8 10.6,-14; -10.6,-14 -10.4,-8 -9.4,-2 -7.4,1.6"));
        var face = Sings(page, March, 13, 15, new(0, -1.2f, 0), isFalling: true).Part("Face", new(0, 4.8f, -0.8f));
        face.Sized(0.5f).CutTwice(PaperLion.HalfFace, paints.Lion);
        AddNoodle(face, 16, PaperCut.Places("0,-2.8 0.4,-4.2 -0.4,-6 0,-7.4 0,-8.4"));
        foreach (var side in Pages.Sides)
            AddNoodle(face.Shown(course.Bar(14)), 16,
                [.. PaperCut.Places("1.6,-2.7 2,-4 3.6,-4.6 4.4,-3.4 5.2,-3.2").Select(place => place with { X = side * place.X })]);
    }

    // The lion struts behind the end of the path, on the legs of the dancers below its cloth. If `size` is negative, the lion looks to the left. A noodle goes
    // from its mouth through the points of `noodle`. The lion stands at `x` on the page. Returns its upper part.
    private SceneObject Strut(int from, int to, float size, string noodle, float x = 0)
    {
        var lion = Page(from, to).Part("Lion", new(x, Ground - Floor * MathF.Abs(size), -0.8f)).Sized(size);
        AddLegs(lion, from, to);
        var top = lion.Part("Top", new(0, -4, 0));
        var sings = Sings(top, March, from, to, new(0, -0.9f, 0), isFalling: true);
        sings.AddCloth(paints.Lion, 5, Back);
        AddNoodle(sings, 24, [.. Lips(AddHead(sings, isLion: true, -0.3f, 4.6f, 0.42f, 8)), .. PaperCut.Places(noodle)]);
        return top;
    }

    // The lion pulls. The dragon at the other end of the noodle is beside an upright window.
    private void PullTheDragon()
    {
        var lion = Strut(15, 17, 0.8f, "6,3.4 9.4,3.7 12.7,4.1");
        var dragon = lion.Part("Dragon", new(0, 0, -1.8f));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("44,-2,5 38,1,5 32,-1,5 27,1.6,5 22,1.4,5 18.4,3,4.6 16,4.9,4"));
        AddHead(dragon, isLion: false, 14.6f, 5.2f, -0.42f, 3);
    }

    // Adds the legs of the dancers below the lion's cloth. They step with the taps.
    private void AddLegs(SceneObject lion, int from, int to)
    {
        foreach (var (i, x) in new[] { 4, -4.2f, -11.4f, -17, -24, -30 }.Index())
            Jumps(lion, new(x, Floor, 0), Taps(from, to, i % 2), 0.9f, 0.3f).Sized(-0.62f).Cut(PaperLion.Leg, paints.Lion);
    }

    // The path runs on the soup in a bowl as wide as the page. The lion bends down to it, and sucks in the noodle. The bowl shakes with the drum.
    private void SuckTheSoup()
    {
        const int from = 17, to = 19;
        var page = Page(from, to);
        var bowl = page.Part("Bowl", new(0, -12.6f, 0))
            .Answers(Notes("taiko", from, to), static hit => (hit.stretch, hit.release) = (new(1.02f, 0.96f, 1), 0.25f));
        foreach (var (i, paint) in new[] { paints.Dragon.Paper, paints.Dragon.White, paints.Gold }.Index())
            bowl.Draw(i, paint, Outlines.Oval(0, 0, 37 - 2 * i, 24 - 1.6f * i));
        var lion = Sings(page.Part("Lion", new(0, 0, -1)), March, from, to, new(0, -0.7f, 0), isFalling: true);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("28,1,4.6 21,4,4.6 15,2,4.6 10,4.6,4.6 6.4,7.4,4.6 3.4,7,4.4"));
        var head = AddHead(lion, isLion: true, 0.8f, 5.2f, -0.46f, 6, turn: 46);
        AddNoodle(lion, 24, [.. Lips(head), .. PaperCut.Places("-1.4,-0.6 0.4,-1.6 -0.4,-2.8 0,-4.2")]);
    }

    // The dragon rides on the lion to a bowl, which only a wide window shows. The noodle between their mouths is the rein.
    private void RideTheLion()
    {
        var lion = Strut(19, 21, -0.56f, "", -1.4f);
        var dragon = lion.Part("Dragon", new(0, 0, 0.4f));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-44,8,1 -38,10,3 -30,7,4 -23,8.4,4.2 -17,6.4,4 -12.6,6.2,3.8 -9.8,8,3.8 -8,11,3.8"));
        var rein = lion.Part("Rein", new(0, 0, -4));
        var head = AddHead(rein.Part("Before", new(0, 0, -1.8f)), isLion: false, -5.8f, 12, 0.4f, 3);
        AddNoodle(rein, 0, [new(0.6f, 3.6f, 0), new(-2.2f, 4.6f, 0), new(-3, 7.4f, 0), new(-1.2f, 9.4f, 0), .. Lips(head).Reverse()]);
        rein.Draw(16, paints.Dragon.Paper, Outlines.Circle(new(0.6f, 3.6f), 1.3f));
        rein.Draw(17, paints.Gold, Outlines.Circle(new(0.6f, 3.6f), 0.9f));
        AddBowl(lion.Sized(1.4f, new(20, 4.1f, 0)));
        AddChopstick(lion, 0, new(38, Floor + 3.4f, 1), new(-44, Floor + 3.4f, 2.6f));
    }
}
