using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The pictures of the dragon, the lion and their noodle. Each picture is visible for some bars.
internal sealed partial class ChinaCourse
{
    // Height on the page at which the visible path ends. Below it, each page is plain.
    private const float Ground = -3.3f;

    // Height at which the feet of a standing lion are, in the coordinates of the lion.
    private const float Floor = -9.6f;

    // The voices that play the dance and the march.
    private const string Dance = "dulcimer", March = "shawm";

    // The middle lines of bodies: one that turns on the left of a wide page, one that is a ring, and the lion's back from the side.
    private static readonly Vector3[] Coil = PaperCut.Read("26,-1.6,4 20,1.4,4 13,-1.2,4 6,0.2,3.9 0,0.1,3.9 -7,-1,4.1 -12.6,-0.2,4.3 "
        + "-14.6,3.6,4.3 -11,6.8,4.3 -5.6,6,4.2 -0.6,4.8,4.2");
    private static readonly Vector3[] Ring = PaperCut.Read("3.6,6,0.8 4.9,4,1.6 5.4,0,2.4 5.6,-5,2.7 5,-10,2.8 0,-13,2.8 -5,-10,2.8 -5.5,-5,2.8 "
        + "-5.3,0,2.8 -4.6,3.8,2.7 -2.8,6.2,2.5");
    private static readonly Vector3[] Back = PaperCut.Read("-36,1.4,5.4 -29,0.8,5.4 -22,1.4,5.4 -14,1.8,5.4 -7,1,5.4 -1,1.6,5.2 3,0.8,4.8 "
        + "6,1,4");

    // Adds an empty page that is visible from one bar to another. Its layers of paper lie close together, so that the upper ones are hardly larger.
    private SceneObject Page(int from, int to)
    {
        var page = course.AddPage(Pages.Appears(course.Bar(from)), to > 48 ? course.Song.End + 60 : Pages.Appears(course.Bar(to)), paints.Page);
        var papers = page.Part("Papers", default);
        papers.Transform.LocalScale = new(1, 1, 0.4f);
        return papers;
    }

    // Returns the notes of a voice between two bars.
    private PlayedNote[] Notes(string voice, double from, double to) =>
        [.. course.Song.Played(voice).Where(note => note.Time > course.Bar(from) - 0.05 && note.Time < course.Bar(to) - 0.05)];

    // Adds a part that moves with the tune of a voice between two bars. The highest note moves the part by `by`, and the lowest note moves it least. If
    // `isFalling`, the lowest note moves the part by `by`.
    private SceneObject Sings(SceneObject part, string voice, double from, double to, Vector3 by, bool isFalling = false)
    {
        var notes = Notes(voice, from, to);
        var (low, high) = (notes.Min(static note => note.Pitch), notes.Max(static note => note.Pitch));
        return part.Part("Sings", default).Answers(notes.Select(note => note with { Strength = Strength(note.Pitch) }),
            move => (move.move, move.attack, move.release) = (by, 0.08f, 0.9f));

        float Strength(int pitch) => 0.15f + 0.85f * (isFalling ? high - pitch : pitch - low) / Math.Max(high - low, 1);
    }

    // Adds a head that looks to the right, or to the left if `size` is negative. `turn` is an angle in degrees.
    private SceneObject AddHead(SceneObject part, bool isLion, float x, float y, float size, int layer, CutColors? colors = null, float turn = 0) =>
        part.Part("Head", new(x, y, 0), new(0, 0, turn)).Sized(-size)
            .Cut(isLion ? PaperLion.Head : PaperDragon.Head, colors ?? (isLion ? paints.Lion : paints.Dragon), layer);

    // Returns two points in a head's mouth, at the root and before the lips, in the coordinates of the part that has the head.
    private static Vector3[] Lips(SceneObject head)
    {
        var (place, size) = (head.Parent!.Transform, head.Transform.LocalScale);
        return [.. new Vector3[] { new(-4.6f, -2.6f, 0), new(-9.8f, -3, 0) }
            .Select(point => place.LocalPosition + Vector3.Transform(point * size, place.LocalRotation)).Select(static point => point with { Z = 0 })];
    }

    // Adds a noodle through some points. Its later parts lie above the earlier ones. If `isLine`, it looks like the line on its path.
    private void AddNoodle(SceneObject part, int layer, Vector3[] points, bool isLine = false)
    {
        // Number of points from one piece to the next one.
        const int length = 30;
        var (dough, edge) = isLine ? (paints.Dragon.White, paints.Edge) : (paints.Gold, paints.Dragon.Paper);
        var noodle = part.Part("Noodle", new(0, 0, -0.05f * layer));
        noodle.Transform.LocalScale = new(1, 1, 0.5f);
        Vector3[] way = [.. Outlines.Curve(points).Where(static (_, i) => i % 4 == 0)];
        var tip = new Vector2(way[^1].X, way[^1].Y);
        noodle.Draw(0, edge, Outlines.Circle(tip, 0.65f));
        noodle.Draw(way.Length / length * 2 + 2, dough, Outlines.Circle(tip, 0.4f));
        for (var i = 0; i < way.Length - 1; i += length)
        {
            var end = Math.Min(i + length + 2, way.Length);
            noodle.Draw(i / length * 2, edge, Piece(i, 1.3f));
            // The dough begins before the edge, so that no joint is visible.
            noodle.Draw(i / length * 2 + 1, dough, Piece(Math.Max(i - 1, 0), 0.8f));

            string Piece(int start, float width) => Outlines.Thin(Ink.Stroke([.. way[start..end].Select(point => point with { Z = width })]));
        }
    }

    // Winds a noodle around a body, whose middle line is `spine`. Each turn appears at one of the times. The first one is `first` points from the neck, and
    // the distance between two turns is `every` points.
    private void Wind(SceneObject part, int layer, Vector3[] spine, int first, int every, double[] times)
    {
        var places = Space(spine);
        foreach (var (i, time) in times.Index())
        {
            var (place, along, width) = places[^(first + every * i + 1)];
            var aside = new Vector2(-along.Y, along.X);
            AddNoodle(time > 0 ? part.Shown(time) : part, layer, [At(0.54f, -0.12f), At(0.3f, 0.06f), At(-0.2f, 0.1f), At(-0.5f, -0.04f)]);

            Vector3 At(float across, float on) => new(place + width * (across * aside + on * along), 0);
        }
    }

    // Returns the player's taps between two bars as notes.
    private IEnumerable<PlayedNote> Taps(int from, int to) =>
        PlayedNote.At(course.Song.Taps.Where(tap => tap > course.Bar(from) - 0.05 && tap < course.Bar(to) - 0.05));

    // Returns every second tap between two bars. `first` is 0 or 1.
    private IEnumerable<PlayedNote> Taps(int from, int to, int first) => Taps(from, to).Where((_, i) => i % 2 == first);

    // Adds a part that jumps equally high with all notes.
    private static SceneObject Jumps(SceneObject part, Vector3 place, IEnumerable<PlayedNote> notes, float height, float seconds) =>
        part.Part("Jumps", place).Answers(notes.Select(static note => note with { Strength = 1 }),
            jump => (jump.move, jump.release) = (new(0, height, 0), seconds));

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

    // The path runs on the noodle, which is as wide as a road near the player. With each tap, the noodle winds once more around the dragon's neck.
    private void TurnBack()
    {
        var page = Page(3, 5);
        AddBowl(page.Part("Bowl", new(-11.7f, -2.4f, 0)));
        var dragon = page.Part("Dragon", default).Floats(course.Bar(3), course.Beat, 8, new(0, 0.4f, 0));
        var spine = PaperCut.Read("26,-1.8,4 21,1.6,4 15,-1,4 10,-0.8,4 6,-0.4,4 3.9,2,4 3.2,5.4,3.9 0.4,7.4,3.7 -2.4,6.4,3.2");
        dragon.AddBody(paints.Dragon, 0, spine);
        Wind(dragon, 8, spine, 8, 3, [0, .. Taps(3, 5).Select(static tap => tap.Time)]);
        var head = AddHead(dragon, isLion: false, -2.5f, 4.2f, 0.34f, 14, turn: -42);
        AddNoodle(dragon, 4, [.. Lips(head), .. PaperCut.Places("-0.9,-0.4 -0.8,-1.2")]);
        var road = PaperCut.Read("-0.9,-0.4,0.8 -0.8,-1.4,1.1 0,-3.2,2.8 0.5,-5.2,5.4 0.3,-8,8.8 -0.6,-11,12.4 -1,-14,16");
        page.Draw(16, paints.Dragon.Paper, Ink.Stroke([.. road.Select(static place => place with { Z = place.Z + 0.5f + 0.05f * place.Z })]));
        page.Draw(17, paints.Gold, Ink.Stroke(road));
    }

    // The dragon winds around a giant chopstick, and climbs with the tune.
    private void ClimbTheChopstick()
    {
        const float middle = -1.1f, wide = 2.7f, pitch = 0.6f, width = 2.3f;
        var page = Page(5, 7);
        AddChopstick(page, 12, new(-0.6f, Ground - 0.2f, 1.8f), new(-1.3f, 12, 4), paints.Rose);
        var dragon = Sings(page, Dance, 5, 7, new(0, 0.6f, 0));
        dragon.AddBody(paints.PaleDragon, 0, PaperCut.Read("-26,-1.4,3.6 -20,2,3.6 -14,-1,3.6 -9,0,3.2 -5.4,-2,2.5 -3.4,-1.9,2.3"));
        // The body is in front of the chopstick in every second half turn.
        for (var half = 0; half < 5; half++)
        {
            Vector3[] spine = [.. Enumerable.Range(0, 17).Select(i => MathF.PI * (half - 0.5f + i / 16f))
                .Select(turn => new Vector3(middle + wide * MathF.Sin(turn), -0.9f + pitch * turn, width))];
            dragon.Part("Half", new(0, 0, half % 2 == 0 ? -1.2f : 0)).AddBody(paints.PaleDragon, 0, spine, fin: 0.5f);
        }

        var front = dragon.Part("Front", new(0, 0, -1.6f));
        var head = AddHead(front, isLion: false, 1.6f, 6.3f, 0.34f, 12, paints.PaleDragon);
        AddNoodle(front, 4, [.. Lips(head), .. PaperCut.Places("5,3.4 4.4,0.6 4.2,-1.6 2,-3 0,-3.6")]);
    }

    // Adds a chopstick from its tip to its thick end, which has golden rings. The z values are the widths.
    private void AddChopstick(SceneObject part, int layer, Vector3 tip, Vector3 end, Material? paint = null)
    {
        part.Draw(layer, paint ?? paints.Lion.Paper, Ink.Stroke(tip, end));
        foreach (var share in new[] { 0.84f, 0.9f, 0.96f })
            part.Draw(layer + 1, paints.Gold, Ink.Stroke(Vector3.Lerp(tip, end, share), Vector3.Lerp(tip, end, share + 0.025f)));
    }

    // The path runs on a bowl as wide as the page. The dragon dives into the soup, and the lion emerges with the other end of the noodle.
    private void DiveIntoTheBowl()
    {
        var (page, time) = (Page(7, 9), course.Bar(8) - 0.5 * course.Beat);
        page.Draw(24, paints.Sky, PaperCut.Shape("-13,0.6 0,0 13,0.6; 12.6,-5 9.6,-10 6,-13; -6,-13 -9.6,-10 -12.6,-5"));
        page.Draw(25, paints.Rose, Ink.Stroke(Outlines.Curve(new(-13.4f, 1, 1.1f), new(0, 0.4f, 1.1f), new(13.4f, 1, 1.1f))));
        for (var i = -5; i <= 5; i++)
            page.Part("Wave", new(2.4f * i, -1.6f + 0.014f * i * i, 0)).Draw(25, paints.Dragon.Paper, Ink.Stroke(PaperCut.Read(
                "-1.2,-0.5,0.3 -0.9,0.6,0.34 0.2,0.8,0.34 0.7,0,0.3 0.1,-0.5,0.26 -0.3,-0.1,0.1")));
        var dragon = Sings(page.Part("Hides", default).Floats(time, course.Beat / 2, 1, new(0, -16, 0)), Dance, 7, 8, new(0, 0.9f, 0));
        dragon.AddBody(paints.PaleDragon, 0, PaperCut.Read("26,0,4.6 22,3,4.6 15,-3,4.6 9,-3,4.6 6.4,3,4.4 3,6,4"));
        var head = AddHead(dragon, isLion: false, 0.4f, 5.2f, -0.42f, 3, paints.PaleDragon);
        AddNoodle(dragon, 30, [.. Lips(head), .. PaperCut.Places("-4.4,2.6 -4,0 -2.4,-2 -0.4,-3 0,-4.6")]);
        var lion = page.Part("Looks", default).Rises(time + course.Beat / 2, new(0, -16, 0), course.Beat / 2, Ease.OutCubic);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("-26,0,4.6 -22,3,4.6 -15,-3,4.6 -9,-3,4.6 -6.4,3,4.4 -3,5.6,4"));
        head = AddHead(lion, isLion: true, -0.8f, 5, 0.45f, 3);
        AddNoodle(lion.Shown(time + course.Beat / 2), 30, [.. Lips(head), .. PaperCut.Places("4.6,2.4 4,0 2,-1.8 0.2,-3 0,-4.4")]);
    }

    // The path runs on the dragon's tongue into its mouth. The face comes nearer with the bars, and leaps with the tune.
    private void OpenTheMouth()
    {
        var face = Page(9, 11).Part("Mouth", new(0, -3, 0)).Scales(new(1.06f, 1.06f, 1), course.Bar(9.5), course.Bar(10), course.Bar(10.5));
        foreach (var side in Pages.Sides) face.Sized(0.62f * side, new(13 * side, -1, 0)).Cut(Foot, paints.PaleDragon);
        var head = Sings(face, Dance, 9, 11, new(0, 0.4f, 0)).Part("Face", new(0, 6.6f, 0));
        head.Sized(0.7f).CutTwice(HalfFace, paints.PaleDragon);
        head.Draw(30, paints.Rose, PaperCut.Shape("-2.2,-4; -1,-3.6 0,-3.8 1,-3.6 2.2,-4; 3.4,-6.6 5.4,-9 6.4,-13 6.6,-20; -6.6,-20 -6.4,-13 -5.4,-9 -3.4,-6.6"));
    }

    // The dragon pulls at the noodle. The lion hangs at its other end.
    private void FindTheOtherEnd()
    {
        var time = course.Bar(12);
        var page = Page(11, 13).Sized(-1).Steps(new(-0.3f, -0.3f, 0), time + course.Beat, time + 2 * course.Beat);
        page.AddBody(paints.PaleDragon, 0, PaperCut.Read("-26,0,4.4 -20,-2,4.4 -14,1.4,4.4 -9,-0.4,4.4 -5.6,-0.2,4.2 -3.4,0.8,3.8"));
        var dragon = AddHead(page.Part("Before", new(0, 0, -2.6f)), isLion: false, -1.9f, 1.6f, 0.33f, 3, paints.PaleDragon, 34);
        AddNoodle(page.Shown(0, time), 16, [.. Lips(dragon), .. PaperCut.Places("3,5 3.6,12")]);
        var lion = page.Part("Lion", new(0, 0, -0.8f)).Rises(time - 0.5 * course.Beat, new(4, 12, 0), course.Beat / 2, Ease.OutCubic);
        lion.Part("Body", new(2.2f, 7.3f, 0)).AddCloth(paints.Lion, 0, PaperCut.Read("26,-6,4 19,-8,4 13,-4,4 8,-2,4 4,1.6,3.8 1.4,1.6,3.4"));
        var head = AddHead(lion, isLion: true, 2.2f, 7.3f, -0.3f, 3, turn: 40);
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
        AddNoodle(face, 16, PaperCut.Places("0,-2.3 0.4,-4 -0.4,-6 0,-7.4 0,-8.4"));
        foreach (var side in Pages.Sides)
            AddNoodle(face.Shown(course.Bar(14)), 16,
                [.. PaperCut.Places("1.5,-2.3 2,-4 3.6,-4.6 4.4,-3.4 5.2,-3.2").Select(place => place with { X = side * place.X })]);
    }

    // The lion struts behind the end of the path, on the legs of the dancers below its cloth. If `size` is negative, the lion looks to the left. A noodle goes
    // from its mouth through the points of `noodle`. Returns the lion's upper part.
    private SceneObject Strut(int from, int to, float size, string noodle)
    {
        var lion = Page(from, to).Part("Lion", new(0, Ground - Floor * MathF.Abs(size), -0.8f)).Sized(size);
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
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("36,1,5 31,-1,5 26,2,5 21,0,5 18.6,2,4.6 16,4.6,4"));
        AddHead(dragon, isLion: false, 14.6f, 5.2f, -0.42f, 3);
    }

    // Adds the legs of the dancers below the lion's cloth. They step with the taps.
    private void AddLegs(SceneObject lion, int from, int to)
    {
        foreach (var (i, x) in new[] { 4, -4.2f, -11.4f, -17, -24, -30 }.Index())
            Jumps(lion, new(x, Floor, 0), Taps(from, to, i % 2), 0.9f, 0.3f).Sized(-0.62f).Cut(PaperLion.Leg, paints.Lion);
    }

    // The path runs on the soup in a bowl as wide as the page. The lion beats the bowl with chopsticks, one after the other.
    private void BeatTheBowl()
    {
        const int from = 17, to = 19;
        var page = Page(from, to);
        var lion = Sings(page, March, from, to, new(0, -0.7f, 0), isFalling: true);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("-26,5,5 -21,7,5 -15,3,5 -9,3,5 -5,4.4,4.6"));
        var head = AddHead(lion, isLion: true, -1, 4.8f, 0.5f, 3);
        PlayedNote[] beats = [.. Notes("taiko", from, to).Select(static note => note with { Strength = 1 })];
        var bowl = page.Part("Bowl", new(0, -12, -1)).Answers(beats, static hit => (hit.stretch, hit.release) = (new(1.02f, 0.96f, 1), 0.25f));
        foreach (var (i, paint) in new[] { paints.Dragon.Paper, paints.Dragon.White, paints.Gold }.Index())
            bowl.Draw(i, paint, Outlines.Oval(0, 0, 37 - 2 * i, 24 - 1.6f * i));
        AddNoodle(lion, 30, [.. Lips(head), .. PaperCut.Places("4.6,1.8 3.2,0.4 1,-1 0,-2.4 0,-3.7")]);
        foreach (var side in Pages.Sides)
        {
            var hits = beats.Where((_, i) => i % 2 == (side + 1) / 2);
            AddChopstick(Jumps(page, new(0, 0, -2.6f), hits, -0.9f, 0.25f), 0, new(4.9f * side, 0.4f, 0.5f), new(5.1f * side, 9.6f, 1.2f), paints.Rose);
        }
    }

    // Adds a bowl from the side, which is full of noodles. The middle of its rim is the origin.
    private void AddBowl(SceneObject part)
    {
        AddNoodle(part, 0, PaperCut.Places("-4.4,-0.4 -3.8,1.4 -2.4,0.4 -1.6,2.4 0,1 1.4,2.6 2.6,0.6 3.8,1.6 4.4,-0.4"));
        part.Draw(16, paints.Dragon.Paper, PaperCut.Shape("-5.6,0; 5.6,0; 5.2,-3.4 2.6,-5.6; 2.6,-6.8; -2.6,-6.8; -2.6,-5.6 -5.2,-3.4"));
        part.Draw(17, paints.Dragon.White, Outlines.Box(-5.9f, 5.9f, -0.9f, 0));
    }

    // The lion struts back. The dragon lies on its back, and has the other end of the noodle.
    private void LookOverTheBack()
    {
        var lion = Strut(19, 21, -0.56f, "6.4,4.8 6.6,8 5.6,11 3.6,12.4 1.1,12.2 -1.2,12.3");
        var dragon = lion.Part("Dragon", new(0, 0, -1.8f));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-36,6,4.6 -30,9,4.6 -22,7,4.6 -14,7.6,4.6 -8,9,4.6 -4.4,11.6,4"));
        AddHead(dragon, isLion: false, -3, 13.4f, 0.42f, 3, turn: -4);
        AddChopstick(lion, 0, new(9, Floor + 3.4f, 1.2f), new(-38, Floor + 3.4f, 2.4f));
    }

    // The animals pull at both ends of the noodle. With each bar, the other animal wins.
    private void PullInTurn()
    {
        const float aside = 2.7f, size = 0.33f, low = 1.2f, high = 4.8f;
        var throws = new[] { 21.75, 22.75, 23.75 }.Select(course.Bar).ToArray();
        var page = Sings(Page(21, 25), Dance, 21, 25, new(0, 0.6f, 0));
        var dragon = Rocks(page.Part("Dragon", new(-aside, low + high, 0)), -1);
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-26,-2,4.4 -20,-4,4.4 -13,-1,4.4 -7,-3.2,4.4 -3.4,-2.8,4.2 -0.9,-0.6,4"));
        var upper = Lips(AddHead(dragon.Part("Before", new(0, 0, -1.8f)), isLion: false, 0, 0, size, 3, turn: 18))
            .Select(static place => place + new Vector3(-aside, low + high, 0));
        var lion = Rocks(page.Part("Lion", new(aside, low, 0)), 1);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("26,-2,4.4 20,-4,4.4 13,-1,4.4 7,-3.2,4.4 3.4,-2.8,4.2 0.9,-0.6,4"));
        var lower = Lips(AddHead(lion, isLion: true, 0, 0, -size, 3, turn: -18)).Select(static place => place + new Vector3(aside, low, 0));
        Vector3[] noodle = [.. upper, new(1.6f, 4.7f, 0), new(0, 3.6f, 0), new(-1.6f, 2.5f, 0), .. lower.Reverse()];
        double[] times = [0, .. throws, double.MaxValue];
        for (var i = 0; i < 4; i++) AddNoodle(page.Shown(times[i], times[i + 1]).Sized(i % 2 == 0 ? 1 : -1), 24, noodle);

        // The animal that wins rises, and the other animal sinks. `way` is 1 for the animal that wins first.
        SceneObject Rocks(SceneObject part, int way)
        {
            foreach (var (i, time) in throws.Index()) part = part.Steps(new(0, high * (i % 2 == 0 ? way : -way), 0), time);
            return part;
        }
    }

    // Half a dragon and half a lion share a face and a noodle. The halves jump in turn, with the taps. In the third bar, the face tears, and the noodle
    // sews it together.
    private void ShareAFace()
    {
        const float size = 0.58f;
        var (page, tears) = (Page(25, 29), course.Bar(27));
        page.Draw(0, paints.Sky, Outlines.Box(-40, 40, -20, 20));
        var face = page.Part("Face", new(0, 4, -0.7f)).Scales(new(1.04f, 1.04f, 1), course.Bar(26), course.Bar(28));
        foreach (var side in Pages.Sides)
        {
            var isLion = side > 0;
            var torn = face.Steps(new(1.8f * side, 0, 0), tears);
            var half = Jumps(torn, default, Taps(25, 29, isLion ? 1 : 0), 1, 0.6f).Sized(side * size);
            half.Cut(isLion ? PaperLion.HalfFace : HalfFace, isLion ? paints.Lion : paints.Dragon);
            var (body, spine) = (half.Part("Body", new(0, 0, 0.4f)), PaperCut.Read("36,-2,7 28,-4,7 20,-1,7 12,-3,6.6 5,-2,5.6"));
            if (isLion) body.AddCloth(paints.Lion, 0, spine);
            else body.AddBody(paints.Dragon, 0, spine);
        }

        AddNoodle(face.Shown(0, tears), 30, PaperCut.Places("0,-2.6 0.4,-4 -0.4,-5.6 0,-6.8 0,-7.7"));
        AddNoodle(face.Part("Behind", new(0, 0, 0.3f)).Shown(tears), 0,
            PaperCut.Places("-3,4.6 -1.8,4 1.8,2.8 3,2 1.8,1.2 -1.8,0 -3,-0.8 -1.8,-1.6 1.8,-2.8 3,-3.4"));
    }

    // The lion runs away with the noodle over hills. But the hills are the scales of the dragon, who catches the other end.
    private void Chase()
    {
        var (page, turns) = (Page(29, 33), course.Bar(31));
        var back = page.Part("Back", new(0, 0.4f, 0)).Floats(course.Bar(29), 4 * (float)course.Song.BarLength, 1, new(-9, 0, 0), Ease.Linear);
        back.Draw(0, paints.Dragon.Paper, Outlines.Box(-40, 60, -20, 0));
        back.AddBody(paints.PaleDragon, 1, PaperCut.Read("-30,0.6,5.6 -22,-0.2,5.6 -14,0.6,5.6 -6,-0.2,5.6 2,0.6,5.6 10,-0.2,5.6 18,0.6,5.6 26,-0.2,5.6 34,0.6,5.6 42,-0.2,5.6"), fin: 0.66f);
        var jumps = PlayedNote.At(Enumerable.Range(0, 8).Select(i => course.Bar(29.25 + 0.5 * i)));
        var lion = page.Part("Lion", new(0, 4.3f, -1.2f)).Steps(new(-1.8f, 0, 0), turns).Scales(new(-0.8f, 0.8f, 1), turns).Part("Jumps", default)
            .Answers(jumps, static jump => (jump.move, jump.attack, jump.release) = (new(0, 0.8f, 0), 0.15f, 0.4f));
        foreach (var (i, x) in new[] { 0.2f, -1.6f, -6.4f, -8.2f }.Index())
            lion.Part("Leg", new(x, -0.4f, 0)).Sways(course.Bar(29), course.Beat / 2, 32, new(0, 0, i % 2 == 0 ? 24 : -24))
                .Sized(-0.13f).Cut(PaperLion.Leg, paints.Lion);
        lion.AddCloth(paints.Lion, 5, PaperCut.Read("-12,2.6,0.5 -10,1.8,1.2 -7,1.3,1.9 -4,1.8,1.9 -1,1.3,1.9 1,1.6,1.8"));
        var lips = Lips(AddHead(lion, isLion: true, 1.8f, 1.7f, 0.175f, 8));
        AddNoodle(lion.Shown(0, turns), 24, [.. lips, .. PaperCut.Places("4.8,2.4 3.8,4.4 0.6,4.8 -3,3 -6,4.4 -9,3 -12,4.4 -16,3 -20,4.4 -30,3")]);
        AddNoodle(lion.Shown(turns), 24, [.. lips, .. PaperCut.Places("4.7,2 4.4,3.8 2.6,4.6 0.2,4.2 -1.6,3 -3,2.6")]);
        var head = page.Part("Dragon", new(3, 7.4f, -0.6f)).Rises(turns - course.Beat, new(16, 2, 0), course.Beat, Ease.OutCubic);
        head.Sized(-1).AddBody(paints.PaleDragon, 0, PaperCut.Read("-15,-9,6 -14.6,-5,6 -11.6,-1,5.6 -7,0.8,5 -3,0.4,4"));
        AddHead(head.Part("Before", new(0, 0, -3)), isLion: false, 0, 0, -0.34f, 3, paints.PaleDragon);
    }

    // The noodle winds around the lion, once more with each tap.
    private void WrapTheLion()
    {
        var lion = Sings(Page(33, 35), March, 33, 35, new(0, 0.9f, 0));
        lion.AddCloth(paints.Lion, 0, Coil);
        Wind(lion, 2, Coil, 7, 3, [0, 0, 0, 0, .. Taps(33, 35).Select(static tap => tap.Time), .. Enumerable.Repeat(0.0, 8)]);
        AddNoodle(lion, 24, [.. Lips(AddHead(lion, isLion: true, 0.4f, 4.7f, 0.46f, 8)), .. PaperCut.Places("4.8,1.6 2.6,-1 0.4,-2.6 0,-4.6")]);
    }

    // The dragon takes its own tail for the noodle, and runs after it around the path. In a wide window, the lion pulls at the real noodle.
    private void FindTheTail()
    {
        var dragon = Sings(Page(35, 37), March, 35, 37, new(-0.3f, 0.5f, 0));
        dragon.AddCloth(paints.Lion, 0, PaperCut.Read("28,-4,4.4 22,-1,4.4 17,-2.6,4.4 13.4,-0.4,4.2 12.6,2.6,4"));
        var lion = AddHead(dragon.Part("Lion", new(0, 0, -0.4f)), isLion: true, 11.6f, 4.4f, -0.42f, 3);
        AddNoodle(dragon, 12, [.. Lips(lion), .. PaperCut.Places("6.8,2.4 5.3,1")]);
        dragon = dragon.Part("Before", new(0, 0, -0.2f));
        dragon.AddBody(paints.Dragon, 0, Ring);
        Wind(dragon, 8, Ring, 6, 5, new double[7]);
        dragon.Part("Tail", new(3.3f, 6.2f, 0)).Sways(course.Bar(35), course.Beat, 8, new(0, 0, 12)).Part("Flames", default, new(0, 0, 24)).Sized(0.3f)
            .Cut(Flames, paints.Dragon);
        AddHead(dragon, isLion: false, -1.6f, 6.4f, 0.32f, 12);
    }

    // A noodle ties the dragon and the lion together like a present. The present walks on the legs of the lion.
    private void WalkAsPresent()
    {
        var present = Sings(Page(37, 39), March, 37, 39, new(0, -0.6f, 0), isFalling: true);
        foreach (var (i, x) in new[] { -2.4f, 2.4f }.Index())
            Jumps(present, new(x, Ground + 0.3f, 0), Taps(37, 39, i), 0.8f, 0.3f).Sized(x < 0 ? 0.42f : -0.42f).Cut(PaperLion.Leg, paints.Lion);
        var front = present.Part("Front", new(0, 0, -1.2f));
        front.AddBody(paints.Dragon, 0, PaperCut.Read("-26,0.6,3.6 -20,3.2,3.6 -13,0.6,3.6 -7,1.8,3.6 -3.2,1,3.8 -1.8,3,3.8 -2.2,6,3.4"));
        front.AddCloth(paints.Lion, 0, PaperCut.Read("26,0.6,3.6 20,3.2,3.6 13,0.6,3.6 7,1.8,3.6 3.2,1,3.8 1.8,3,3.8 2.2,6,3.4"));
        AddHead(front, isLion: false, -2.5f, 7, -0.27f, 5);
        AddHead(front, isLion: true, 2.6f, 6.8f, 0.26f, 5);
        for (var i = 0; i < 3; i++)
            AddNoodle(front, 24 + i, [.. PaperCut.Places("-4,0 -2,-0.3 0,-0.4 2,-0.3 4,0").Select(place => place + new Vector3(0, 0.6f + 1.3f * i, 0))]);
        AddBow(front.Part("Bow", new(0, 2.8f, -1.6f)));
    }

    // Adds a bow, whose knot is at the origin.
    private void AddBow(SceneObject part)
    {
        foreach (var side in Pages.Sides)
            foreach (var way in new[] { "0,0 1,-1.2 1.9,-2.6 3,-3", "0.3,0.7 1.6,1.8 3.2,1.9 3.8,0.6 2.6,-0.5 0.4,-0.7" })
                AddNoodle(part, 0, [.. PaperCut.Places(way).Select(place => place with { X = side * place.X })]);
        part.Draw(12, paints.Dragon.Paper, Outlines.Circle(default, 0.95f));
        part.Draw(13, paints.Gold, Outlines.Circle(default, 0.7f));
    }

    // Two chopsticks lift the present. The animals hang down from the noodle, and look at each other.
    private void LiftThePresent()
    {
        var page = Page(39, 41).Steps(new(0, 0.3f, 0), course.Bar(39.5), course.Bar(40), course.Bar(40.5));
        var present = page.Part("Present", new(0, 5.3f, 0)).Sways(course.Bar(39), course.Beat, 8, new(0, 0, 7));
        present.AddBody(paints.Dragon, 0, Hang(1));
        present.Part("Before", new(0, 0, -0.4f)).AddCloth(paints.Lion, 0, Hang(-1));
        var front = present.Part("Front", new(0, 0, -1.4f));
        AddHead(front, isLion: false, -2.9f, -5, 0.26f, 3, turn: -10);
        AddHead(front, isLion: true, 2.9f, -4.9f, -0.25f, 3, turn: 10);
        AddBow(front.Part("Bow", new(0, 0.4f, -1)).Sized(0.8f));
        foreach (var side in Pages.Sides)
            AddChopstick(page.Part("Stick", new(0, 0, -4)), 0, new(0.7f * side, 5.9f, 0.7f), new(3.4f * side, 14, 1.7f), paints.Rose);

        // Returns the middle line of a body, which hangs down on both sides of the noodle.
        static Vector3[] Hang(int side) => [.. PaperCut.Read("27,-6,3.6 21,-8.4,3.6 15,-5.6,3.6 10,-2,3.4 5.6,0.6,3.2 2,0.8,3 -1.4,0.8,3.2 -3.6,-0.6,3.2 -3.9,-3,3")
            .Select(place => place with { X = side * place.X })];
    }

    // The path runs on a drum as wide as the page. On the drum, the dragon and the lion hug and dance. The dragon rises with its tune, and the lion falls with its own.
    private void DanceTogether()
    {
        var page = Page(41, 45);
        AddDrum(page.Part("Drum", new(0, -2.2f, 0)).Answers(Notes("taiko", 41, 45), static hit => (hit.stretch, hit.release) = (new(1.02f, 0.97f, 1), 0.25f)));
        page = page.Part("Turns", new(0, 0.5f, -0.8f)).Scales(new(-1, 1, 1), course.Bar(43));
        var dragon = Sings(page, Dance, 41, 45, new(0, 0.3f, 0));
        var lion = Sings(page.Part("Before", new(0, 0, -0.4f)), March, 41, 45, new(0, -0.3f, 0), isFalling: true);
        dragon.AddBody(paints.Dragon, 0, Hug(1));
        lion.AddCloth(paints.Lion, 0, Hug(-1));
        Vector3[] left = Lips(AddHead(dragon.Part("Front", new(0, 0, -3.6f)), isLion: false, -3.5f, 6.4f, 0.26f, 3));
        Vector3[] right = Lips(AddHead(lion.Part("Front", new(0, 0, -1)), isLion: true, 3.5f, 6.5f, -0.26f, 3));
        // The noodle gets shorter with each bar.
        double[] times = [0, .. new[] { 41.75, 42.75, 43.75 }.Select(course.Bar), double.MaxValue];
        foreach (var (i, low) in new[] { -1, 0.8f, 2.4f, 3.8f }.Index())
            AddNoodle(page.Part("Front", new(0, 0, -2)).Shown(times[i], times[i + 1]), 16,
                [.. left, new(-1, Math.Min(low + 1.6f, 4.6f), 0), new(0, low, 0), new(1, Math.Min(low + 1.6f, 4.6f), 0), .. right.Reverse()]);

        // Returns the middle line of a body that comes from one side and goes to the other one.
        static Vector3[] Hug(int side) => [.. PaperCut.Read("26,0,3.6 20,2.6,3.6 14,-0.6,3.6 8,0.6,3.6 4,-0.9,3.6 0,0.6,3.6 -3.6,2.6,3.5 -3.9,5.4,3.2")
            .Select(place => place with { X = side * place.X })];
    }

    // Adds a drum from the side. The middle of its skin is the origin.
    private void AddDrum(SceneObject part)
    {
        part.Draw(0, paints.Lion.Paper, PaperCut.Shape("-12,0; 12,0; 14,-4 14.4,-8 14,-12; -14,-12 -14.4,-8 -14,-4"));
        part.Draw(1, paints.Rose, Outlines.Box(-12.6f, 12.6f, -0.8f, 0.8f));
        for (var x = -12; x <= 12; x += 2) part.Draw(2, paints.Gold, Outlines.Circle(new(x, -0.2f), 0.4f));
    }

    // Only a short piece of the noodle is left. With each step, the noses come nearer.
    private void TouchNoses()
    {
        var page = Page(45, 47);
        double[] steps = [.. new[] { 45.5, 46, 46.5 }.Select(course.Bar)];
        var (left, right) = (new Vector2(-2.9f, 0.6f), new Vector2(2.9f, 7.4f));
        var dragon = page.Part("Dragon", new(left, -2)).Steps(new(0.3f, 0.42f, 0), steps);
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-26,-1,4.4 -20,-3,4.4 -13,0,4.4 -7,-2.4,4.4 -3,-1.8,4 -0.6,-0.4,3.4"));
        var from = Lips(AddHead(dragon, isLion: false, 0, 0, 0.32f, 3, turn: 48)).Select(place => place + new Vector3(left, 0));
        var lion = page.Part("Lion", new(right, 0)).Steps(new(-0.3f, -0.42f, 0), steps);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("26,2,4.4 20,-2,4.4 12,3,4.4 6,4,4.4 2.4,3,4 0.6,0.6,3.4"));
        var to = Lips(AddHead(lion, isLion: true, 0, 0, -0.31f, 3, turn: 48)).Select(place => place + new Vector3(right, 0));
        AddNoodle(page, 28, [.. from, to.Last()]);
    }

    // The lion has sucked in the noodle with the dragon at its other end. The path runs on the lion's full belly. The dragon looks out of its mouth, and still
    // eats: the noodle in its mouth becomes the line.
    private void SwallowTheDragon()
    {
        var page = Page(47, 49);
        page.AddCloth(paints.Lion, 0, PaperCut.Read("-30,-5,4 -22,-3,4 -13,-7.6,5 -6,-9,5.6 1,-8,6 8,-7,8 13,-2,8.6 12,5,7 7,7.4,5.6 3,6.4,5"));
        page.Draw(3, paints.Lion.Paper, Outlines.Oval(0, -14, 26, 17));
        page.AddCloth(paints.Lion with { Hole = paints.Lion.Paper }, 3, PaperCut.Read("-14,-11,4 -8,-7.6,4 0,-6,4 8,-7.6,4 14,-11,4"));
        var lion = page.Part("Head", new(1.7f, 4.9f, -0.6f), new(0, 0, 35)).Swells(course.Song.End, 0.2f, 2, new(1.04f, 1.04f, 1)).Sized(0.48f);
        lion.Cut(PaperLion.OpenMouth, paints.Lion);
        var dragon = Jumps(lion.Part("Inside", new(0, 0, -0.3f)), default, Notes(Dance, 47, 49), 1.2f, 0.3f);
        var head = AddHead(dragon, isLion: false, -5.6f, -5.4f, -0.62f, 8, turn: 25);
        foreach (var isLine in new[] { false, true })
            AddNoodle(isLine ? dragon.Shown(course.Song.End) : dragon.Shown(0, course.Song.End), 0, [.. Lips(head), .. PaperCut.Places("-11.1,-11.3 -12.7,-13.6")], isLine);
        lion.Part("Front", new(0, 0, -2)).Cut(PaperLion.OpenHead, paints.Lion);
    }
}
