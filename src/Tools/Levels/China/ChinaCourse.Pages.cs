using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The pictures of the dragon, the lion and their noodle. Each picture is visible for some bars.
internal sealed partial class ChinaCourse
{
    // Height on the page at which the feet of a standing animal are.
    private const float Floor = -9.6f;

    // The voices that play the dance and the march.
    private const string Dance = "dulcimer", March = "shawm";

    // The middle lines of bodies: one that turns on the left of a wide page, one that surrounds the path, and the lion's back from the side.
    private static readonly Vector3[] Coil = PaperCut.Read("26,-6.5,4.3 21,-4.6,4.4 12,-8,4.6 5,-8.4,4.6 -2,-6.8,4.6 "
        + "-9,-8,4.6 -14,-4.8,4.6 -12.6,0.4,4.5 -7.6,1.8,4.6 -4,3,4.6 -0.6,4.6,4.2");
    private static readonly Vector3[] Ring = PaperCut.Read("3.4,5.6,0.8 4.6,3,1.6 4.7,-1,2.4 4.2,-5.4,2.8 0.4,-8.4,3 -3.8,-6.4,3 -4.5,-1,3 "
        + "-4.2,3.4,2.9 -2.4,6.4,2.6");
    private static readonly Vector3[] Back = PaperCut.Read("-26,1.4,5.4 -22,0.8,5.4 -14,1.8,5.4 -7,1,5.4 -1,1.6,5.2 3,0.8,4.8 "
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

    // Adds a noodle through some points. It looks like the line on its path. Its later parts lie above the earlier ones.
    private void AddNoodle(SceneObject part, int layer, params Vector3[] points)
    {
        // Number of points from one piece to the next one.
        const int length = 30;
        var noodle = part.Part("Noodle", new(0, 0, -0.05f * layer));
        noodle.Transform.LocalScale = new(1, 1, 0.5f);
        Vector3[] way = [.. Outlines.Curve(points).Where(static (_, i) => i % 4 == 0)];
        for (var i = 0; i < way.Length - 1; i += length)
        {
            var end = Math.Min(i + length + 2, way.Length);
            noodle.Draw(i / length * 2, paints.Edge, Piece(i, 1.3f));
            // The white begins before the edge, so that no joint is visible.
            noodle.Draw(i / length * 2 + 1, paints.Dragon.White, Piece(Math.Max(i - 1, 0), 0.72f));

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
            AddNoodle(time > 0 ? part.Shown(time) : part, layer, At(0.54f, -0.12f), At(0.3f, 0.06f), At(-0.2f, 0.1f), At(-0.5f, -0.04f));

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
            [.. Lips(head), .. PaperCut.Places("4.8,1.4 2,-0.4 -2,0.6 -4.4,-0.6 -3.4,-2.8 0,-2.6 1.6,-5 0,-8 0,-13")]);
        AddNoodle(dragon.Shown(course.Bar(2)), 4, [.. Lips(head), .. PaperCut.Places("4.9,1.6 3.4,-1.6 0.6,-4 0,-8 0,-13")]);
    }

    // The dragon bends over the path like a gate. With each tap, the noodle winds once more around its neck.
    private void TurnBack()
    {
        var page = Page(3, 5);
        AddBowl(page.Part("Bowl", new(-12.4f, -3.4f, 0)));
        var dragon = page.Part("Dragon", default).Floats(course.Bar(3), course.Beat, 8, new(0, 0.4f, 0));
        var spine = PaperCut.Read("26,-6.8,4 24,-8,4 17,-3,4 11,-8,4 6,-9,4 4.2,-5,4 4.4,0,4 3.6,5,3.9 0.4,7.4,3.7 -2.4,6.4,3.2");
        dragon.AddBody(paints.Dragon, 0, spine);
        Wind(dragon, 8, spine, 8, 3, [0, .. Taps(3, 5).Select(static tap => tap.Time)]);
        var head = AddHead(dragon, isLion: false, -2.5f, 4.2f, 0.34f, 14, turn: -42);
        AddNoodle(dragon, 4, [.. Lips(head), .. PaperCut.Places("-1,-1 -3.8,-1.4 -4.2,-4 -1,-5 0,-8 0,-13")]);
    }

    // The dragon winds around chopsticks that are as high as the page, and climbs with the tune.
    private void ClimbTheChopsticks()
    {
        const float wide = 4.3f, pitch = 1.05f, width = 2.7f;
        var page = Page(5, 7);
        foreach (var x in new[] { -12.6f, 0, 12.6f })
            foreach (var side in Pages.Sides) AddChopstick(page, x == 0 ? 12 : 0, new(x + 0.8f * side, -13, 1), new(x + 1.7f * side, 9.4f, 1.9f));
        var dragon = Sings(page, Dance, 5, 7, new(0, 0.8f, 0));
        // The body is in front of the chopsticks in every second half turn.
        for (var half = 0; half < 5; half++)
        {
            Vector3[] spine = [.. Enumerable.Range(0, 17).Select(i => MathF.PI * (half - 0.5f + i / 16f))
                .Select(turn => new Vector3(wide * MathF.Sin(turn), -9 + pitch * turn, width))];
            dragon.Part("Half", new(0, 0, half % 2 == 0 ? -1.2f : 0)).AddBody(paints.PaleDragon, 0, spine);
        }

        var front = dragon.Part("Front", new(0, 0, -1.4f));
        var head = AddHead(front, isLion: false, 0.4f, 6.2f, 0.34f, 12, paints.PaleDragon);
        AddNoodle(front, 4, [.. Lips(head), .. PaperCut.Places("4.7,3 3.2,0.6 4.6,-2 3,-4.6 0.4,-6 0,-8 0,-13")]);
    }

    // Adds a red chopstick from its tip to its thick end, which has golden rings. The z values are the widths.
    private void AddChopstick(SceneObject part, int layer, Vector3 tip, Vector3 end)
    {
        part.Draw(layer, paints.Lion.Paper, Ink.Stroke(tip, end));
        foreach (var share in new[] { 0.84f, 0.9f, 0.96f })
            part.Draw(layer + 1, paints.Gold, Ink.Stroke(Vector3.Lerp(tip, end, share), Vector3.Lerp(tip, end, share + 0.025f)));
    }

    // The path runs on a bowl as wide as the page. The dragon dives into the soup, and the lion emerges with the other end of the noodle.
    private void DiveIntoTheBowl()
    {
        var (page, time) = (Page(7, 9), course.Bar(8) - 0.5 * course.Beat);
        page.Draw(24, paints.Lion.Paper, PaperCut.Shape("-13,0.6 0,0 13,0.6; 12.6,-5 9.6,-10 6,-13; -6,-13 -9.6,-10 -12.6,-5"));
        page.Draw(25, paints.Gold, Ink.Stroke(Outlines.Curve(new(-13.4f, 1, 1.1f), new(0, 0.4f, 1.1f), new(13.4f, 1, 1.1f))));
        for (var i = -5; i <= 5; i++)
            page.Part("Wave", new(2.4f * i, -2.2f + 0.014f * i * i, 0)).Draw(25, paints.Gold, Ink.Stroke(PaperCut.Read(
                "-1.2,-0.5,0.3 -0.9,0.6,0.34 0.2,0.8,0.34 0.7,0,0.3 0.1,-0.5,0.26 -0.3,-0.1,0.1")));
        var dragon = Sings(page.Part("Hides", default).Floats(time, course.Beat / 2, 1, new(0, -16, 0)), Dance, 7, 8, new(0, 0.9f, 0));
        dragon.AddBody(paints.PaleDragon, 0, PaperCut.Read("26,0,4.6 22,3,4.6 15,-3,4.6 9,-3,4.6 6.4,3,4.4 3,6,4"));
        var head = AddHead(dragon, isLion: false, 0.4f, 5.2f, -0.42f, 3, paints.PaleDragon);
        AddNoodle(dragon, 30, [.. Lips(head), .. PaperCut.Places("-4.4,2.6 -4.2,0 -4.4,-3 -2,-5 0,-8 0,-13")]);
        var lion = page.Part("Looks", new(0, 5, 0)).Rises(time + course.Beat / 2, new(0, -12, 0), course.Beat / 2, Ease.OutCubic);
        lion.Sized(0.48f).CutTwice(PaperLion.HalfFace, paints.Lion);
        AddNoodle(lion, 30, PaperCut.Places("0,-2.4 0.3,-4 -0.6,-6 0.4,-8 0,-11 0,-18"));
    }

    // The path runs into the dragon's mouth. The face comes nearer with the bars, and leaps with the tune.
    private void OpenTheMouth()
    {
        var face = Page(9, 11).Part("Mouth", new(0, -3, 0)).Scales(new(1.06f, 1.06f, 1), course.Bar(9.5), course.Bar(10), course.Bar(10.5));
        foreach (var side in Pages.Sides) face.Sized(0.62f * side, new(14 * side, -3, 0)).Cut(Foot, paints.PaleDragon);
        Sings(face, Dance, 9, 11, new(0, 0.4f, 0)).Part("Face", new(0, 4.6f, 0)).Sized(0.86f).CutTwice(HalfFace, paints.PaleDragon);
    }

    // The dragon pulls at the noodle. The lion hangs at its other end.
    private void FindTheOtherEnd()
    {
        var time = course.Bar(12);
        var page = Page(11, 13).Steps(new(-0.3f, -0.5f, 0), time + course.Beat, time + 2 * course.Beat);
        page.AddBody(paints.PaleDragon, 0, PaperCut.Read("26,-7.4,4.4 20,-5,4.4 12,-9,4.4 4,-8.4,4.4 -2,-7,4.4 -5,-4.4,4.2 -4.4,-1.2,3.8"));
        var dragon = AddHead(page.Part("Before", new(0, 0, -2.6f)), isLion: false, -2.4f, -0.8f, 0.35f, 3, paints.PaleDragon, 34);
        AddNoodle(page.Shown(0, time), 16, [.. Lips(dragon), .. PaperCut.Places("3,5 3.6,12")]);
        var lion = page.Part("Lion", new(0, 0, -0.8f)).Rises(time - 0.5 * course.Beat, new(4, 12, 0), course.Beat / 2, Ease.OutCubic);
        lion.Part("Body", new(2.2f, 7.3f, 0)).AddCloth(paints.Lion, 0, PaperCut.Read("-26,-2,4 -20,-4,4 -12,-0.6,4 -6,2,4 -1,3.2,3.8 1,2,3.4"));
        var head = AddHead(lion, isLion: true, 2.2f, 7.3f, -0.3f, 3, turn: 40);
        AddNoodle(page.Shown(time), 32, [.. Lips(dragon), .. Lips(head).Reverse()]);
    }

    // The lion stands above the path, which is the noodle in its mouth. In the second bar, it takes more noodles. Its face falls with the tune.
    private void ShowTheLion()
    {
        var page = Page(13, 15);
        AddLegs(page, 13, 15);
        var top = Sings(page, March, 13, 15, new(0, -1.2f, 0), isFalling: true);
        top.AddCloth(paints.Lion, 5, Back);
        var face = top.Part("Face", new(0, 3.9f, -0.6f));
        face.Sized(0.5f).CutTwice(PaperLion.HalfFace, paints.Lion);
        AddNoodle(face, 16, PaperCut.Places("0,-2.3 0.4,-4 -0.5,-6 0.4,-8 0,-11 0,-18"));
        foreach (var side in Pages.Sides)
            AddNoodle(face.Shown(course.Bar(14)), 16,
                [.. PaperCut.Places("1.5,-2.3 2.2,-4 4.4,-4.6 4.4,-7 2.6,-8 3.4,-11 3,-18").Select(place => place with { X = side * place.X })]);
    }

    // The lion struts above the path, on the legs of the dancers below its cloth. If `size` is negative, the lion looks to the left. A noodle goes from its
    // mouth through the points of `noodle`. Returns the lion.
    private SceneObject Strut(int from, int to, float size, string noodle)
    {
        var lion = Page(from, to).Part("Lion", new(0, Floor * (1 - MathF.Abs(size)), -0.8f)).Sized(size);
        AddLegs(lion, from, to);
        var top = Sings(lion, March, from, to, new(0, -0.9f, 0), isFalling: true);
        top.AddCloth(paints.Lion, 5, Back);
        AddNoodle(top, 24, [.. Lips(AddHead(top, isLion: true, -0.3f, 4.6f, 0.42f, 8)), .. PaperCut.Places(noodle)]);
        return lion;
    }

    // The lion pulls. The dragon at the other end of the noodle is beside an upright window.
    private void PullTheDragon()
    {
        var lion = Strut(15, 17, 1, "6,3.4 9.4,3.7 12.7,4.1");
        var dragon = lion.Part("Dragon", new(0, 0, -1.8f));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("36,-6,5 30,-3,5 24,-8,5 19.4,-5,5 18.4,0,4.6 16,4.6,4"));
        AddHead(dragon, isLion: false, 14.6f, 5.2f, -0.42f, 3);
    }

    // Adds the legs of the dancers below the lion's cloth. They step with the taps.
    private void AddLegs(SceneObject lion, int from, int to)
    {
        foreach (var (i, x) in new[] { 4, -4.2f, -11.4f, -17 }.Index())
            Jumps(lion, new(x, Floor, 0), Taps(from, to, i % 2), 0.9f, 0.3f).Sized(-0.62f).Cut(PaperLion.Leg, paints.Lion);
    }

    // The path runs on the soup in a bowl. The lion beats the bowl with chopsticks, one after the other.
    private void BeatTheBowl()
    {
        const int from = 17, to = 19;
        var page = Page(from, to);
        var face = Sings(page, March, from, to, new(0, -0.7f, 0), isFalling: true).Part("Face", new(0, 5.2f, 0));
        face.Sized(0.45f).CutTwice(PaperLion.HalfFace, paints.Lion);
        PlayedNote[] beats = [.. Notes("taiko", from, to).Select(static note => note with { Strength = 1 })];
        var bowls = page.Part("Bowls", new(0, -5, -1)).Answers(beats, static hit => (hit.stretch, hit.release) = (new(1.02f, 0.96f, 1), 0.25f));
        for (var i = -1; i <= 1; i++) AddBowl(bowls.Part("Bowl", new(13.4f * i, 0, 0)));

        AddNoodle(face, 30, PaperCut.Places("0,-2.2 0.3,-4 -0.4,-6 0,-9 0,-13 0,-18"));
        foreach (var side in Pages.Sides)
        {
            var hits = beats.Where((_, i) => i % 2 == (side + 1) / 2);
            AddChopstick(Jumps(page, new(0, 0, -2.6f), hits, -0.9f, 0.25f), 0, new(3.6f * side, -2.6f, 0.5f), new(5.4f * side, 9.6f, 1.3f));
        }
    }

    // Adds a bowl of soup, over whose rim both ends of a noodle hang.
    private void AddBowl(SceneObject part)
    {
        part.Draw(0, paints.Dragon.Paper, PaperCut.Shape("-6.4,0 -5.6,-6 -3,-9; 3,-9 5.6,-6 6.4,0"));
        part.Draw(1, paints.Dragon.White, Outlines.Oval(0, 0, 12.8f, 8.6f));
        part.Draw(2, paints.Gold, Outlines.Oval(0, -0.1f, 11.4f, 7.4f));
        AddNoodle(part, 3, PaperCut.Places("-4.4,-9 -4.9,-4 -4.6,-1.2 -3,0 -3.4,1.8 -1.6,2.4 0,1.8 1.6,2.4 3.4,1.8 3,0 4.6,-1.2 4.9,-4 4.4,-9"));
    }

    // The lion struts back. The dragon lies on its back, and has the other end of the noodle.
    private void LookOverTheBack()
    {
        var lion = Strut(19, 21, -0.72f, "6.4,4.8 6.6,8 5.6,11 3.6,12.4 1.1,12.2 -1.2,12.3");
        var dragon = lion.Part("Dragon", new(0, 0, -1.8f));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-36,2,4.6 -30,5,4.6 -22,9,4.6 -14,7.6,4.6 -8,9,4.6 -4.4,11.6,4"));
        AddHead(dragon, isLion: false, -3, 13.4f, 0.42f, 3, turn: -4);
    }

    // The animals pull at both ends of the noodle. With each bar, the other animal wins.
    private void PullInTurn()
    {
        const float aside = 2.7f, size = 0.33f, high = 4.8f;
        var throws = new[] { 21.75, 22.75, 23.75 }.Select(course.Bar).ToArray();
        var page = Sings(Page(21, 25), Dance, 21, 25, new(0, 0.6f, 0));
        var dragon = Rocks(page.Part("Dragon", new(-aside, high, 0)), -1);
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-26,-6.5,4.6 -22,-9,4.6 -15,-5,4.6 -9,-9,4.6 "
            + "-4.4,-13,4.4 -1,-10,4.2 0,-6,4.2 -0.9,-1,4"));
        var upper = Lips(AddHead(dragon.Part("Before", new(0, 0, -1.8f)), isLion: false, 0, 0, size, 3, turn: 18))
            .Select(static place => place + new Vector3(-aside, high, 0));
        var lion = Rocks(page.Part("Lion", new(aside, 0, 0)), 1);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("26,-6.5,4.6 22,-9,4.6 15,-5,4.6 9,-9,4.6 "
            + "4.4,-13,4.4 1,-10,4.2 0,-6,4.2 0.9,-1,4"));
        var lower = Lips(AddHead(lion, isLion: true, 0, 0, -size, 3, turn: -18)).Select(static place => place + new Vector3(aside, 0, 0));
        Vector3[] noodle = [.. upper, new(1.6f, 3.5f, 0), new(0, 2.4f, 0), new(-1.6f, 1.3f, 0), .. lower.Reverse()];
        double[] times = [0, .. throws, double.MaxValue];
        for (var i = 0; i < 4; i++) AddNoodle(page.Shown(times[i], times[i + 1]).Sized(i % 2 == 0 ? 1 : -1), 24, noodle);

        // The animal that wins rises, and the other animal sinks. `way` is 1 for the animal that wins first.
        SceneObject Rocks(SceneObject part, int way)
        {
            foreach (var (i, time) in throws.Index()) part = part.Steps(new(0, high * (i % 2 == 0 ? way : -way), 0), time);
            return part;
        }
    }

    // Half a dragon and half a lion share a face and a noodle. The halves jump in turn, with the taps, and change sides. The page has
    // two colours.
    private void ShareAFace()
    {
        const float size = 0.72f;
        var page = Page(25, 29);
        page.Draw(0, paints.Sky, Outlines.Box(-40, 0, -20, 20));
        var face = page.Part("Face", new(0, 2.4f, -0.7f)).Scales(new(1.05f, 1.05f, 1), course.Bar(26), course.Bar(27), course.Bar(28))
            .Scales(new(-1, 1, 1), course.Bar(27));
        foreach (var isLion in new[] { false, true })
        {
            var half = Jumps(face, default, Taps(25, 29, isLion ? 1 : 0), 1.6f, 0.6f).Sized(isLion ? size : -size);
            half.Cut(isLion ? PaperLion.HalfFace : HalfFace, isLion ? paints.Lion : paints.Dragon);
            var body = half.Part("Body", new(0, 0, 0.4f));
            var spine = PaperCut.Read("26,-7.3,6 20,-9,6 10,-7,6 5,-4.6,5");
            if (isLion) body.AddCloth(paints.Lion, 0, spine);
            else body.AddBody(paints.Dragon, 0, spine);
        }

        AddNoodle(face, 30, PaperCut.Places("0,-3 0.4,-5 -0.4,-7 0,-10 0,-18"));
    }

    // The lion runs away with the noodle over hills. But the hills are the scales of the dragon, who catches the other end.
    private void Chase()
    {
        var (page, turns) = (Page(29, 33), course.Bar(31));
        var back = page.Part("Back", default).Floats(course.Bar(29), 4 * (float)course.Song.BarLength, 1, new(-9, 0, 0), Ease.Linear);
        back.AddBody(paints.PaleDragon, 0, PaperCut.Read("-30,-5,11 -15,-5.6,11 0,-4.8,11 15,-5.6,11 30,-5,11 45,-5.6,11"));
        var jumps = PlayedNote.At(Enumerable.Range(0, 8).Select(i => course.Bar(29.25 + 0.5 * i)));
        var lion = page.Part("Lion", new(0, 2.8f, -1.2f)).Steps(new(-0.6f, 0, 0), turns).Scales(new(-1, 1, 1), turns).Part("Jumps", default)
            .Answers(jumps, static jump => (jump.move, jump.attack, jump.release) = (new(0, 0.8f, 0), 0.15f, 0.4f));
        foreach (var (i, x) in new[] { 0.2f, -1.6f, -6.4f, -8.2f }.Index())
            lion.Part("Leg", new(x, -0.4f, 0)).Sways(course.Bar(29), course.Beat / 2, 32, new(0, 0, i % 2 == 0 ? 24 : -24))
                .Sized(-0.13f).Cut(PaperLion.Leg, paints.Lion);
        lion.AddCloth(paints.Lion, 5, PaperCut.Read("-12,2.6,0.5 -10,1.8,1.2 -7,1.3,1.9 -4,1.8,1.9 -1,1.3,1.9 1,1.6,1.8"));
        var lips = Lips(AddHead(lion, isLion: true, 1.8f, 1.7f, 0.175f, 8));
        AddNoodle(lion.Shown(0, turns), 24, [.. lips, .. PaperCut.Places("4.8,2.4 3.8,4.4 0.6,4.8 -3,3 -6,4.4 -9,3 -12,4.4 -16,3 -20,4.4 -30,3")]);
        AddNoodle(lion.Shown(turns), 24, [.. lips, .. PaperCut.Places("4.7,2 4.4,3.6 2.6,4 0.6,3.4 -0.8,3.6")]);
        var head = page.Part("Dragon", new(2.5f, 7.3f, -0.6f)).Rises(turns - course.Beat, new(16, 2, 0), course.Beat, Ease.OutCubic);
        head.AddBody(paints.PaleDragon, 0, PaperCut.Read("16,-14,7 15,-6,7 10,-0.6,6 3,0.4,4"));
        AddHead(head.Part("Before", new(0, 0, -3)), isLion: false, 0, 0, -0.34f, 3, paints.PaleDragon);
    }

    // The noodle winds around the lion, once more with each tap.
    private void WrapTheLion()
    {
        var lion = Sings(Page(33, 35), March, 33, 35, new(0, 0.9f, 0));
        lion.AddCloth(paints.Lion, 0, Coil);
        Wind(lion, 2, Coil, 7, 3, [0, 0, 0, 0, .. Taps(33, 35).Select(static tap => tap.Time), .. Enumerable.Repeat(0.0, 8)]);
        AddNoodle(lion, 24, [.. Lips(AddHead(lion, isLion: true, 0.4f, 4.7f, 0.46f, 8)), .. PaperCut.Places("5,1.4 3,-0.6 1,-2.6 0,-6 0,-13")]);
    }

    // The dragon takes its own tail for the noodle, and runs after it around the path.
    private void FindTheTail()
    {
        var dragon = Sings(Page(35, 37), March, 35, 37, new(-0.3f, 0.5f, 0));
        foreach (var side in Pages.Sides)
            foreach (var (i, y) in new[] { 2.6f, -4.4f }.Index())
                dragon.Part("Foot", new(4.8f * side, y, 0)).Sways(course.Bar(35), course.Beat, 8, new(0, 0, i == 0 ? 14 : -14))
                    .Part("Leg", new(8.6f * side, 0, 0), new(0, 0, 90 * side)).Sized(0.46f * side).Cut(Foot, paints.Dragon);
        dragon = dragon.Part("Before", new(0, 0, -0.2f));
        dragon.AddBody(paints.Dragon, 0, Ring);
        Wind(dragon, 8, Ring, 6, 5, new double[7]);
        dragon.Part("Tail", new(3.3f, 5.8f, 0)).Sways(course.Bar(35), course.Beat, 8, new(0, 0, 12)).Part("Flames", default, new(0, 0, 24)).Sized(0.3f)
            .Cut(Flames, paints.Dragon);
        AddHead(dragon, isLion: false, -1.6f, 6, 0.32f, 12);
    }

    // The dragon and the lion are in one ball of noodles, which walks on the legs of the lion.
    private void WalkAsBall()
    {
        var ball = Sings(Page(37, 39), March, 37, 39, new(0, -0.8f, 0), isFalling: true);
        foreach (var (i, x) in new[] { -4f, 3.4f }.Index())
            Jumps(ball, new(x, -9.4f, 0), Taps(37, 39, i), 1, 0.3f).Sized(x < 0 ? 0.5f : -0.5f).Cut(PaperLion.Leg, paints.Lion);
        AddHead(ball, isLion: false, -2.6f, 6, -0.27f, 3);
        AddHead(ball, isLion: true, 2.6f, 5.8f, 0.26f, 20);
        AddBall(ball.Part("Before", new(0, -0.4f, -2)), 4.5f);
        // In a wide window, chopsticks reach for the ball.
        foreach (var side in Pages.Sides)
            foreach (var y in new[] { 1.6f, -1.2f })
                AddChopstick(ball, 0, new(7.4f * side, y, 0.7f), new(20 * side, 4 * y + 4, 1.8f));
    }

    // Adds a ball of noodles around the origin.
    private void AddBall(SceneObject part, float radius)
    {
        part.Draw(0, paints.Edge, Outlines.Circle(default, radius + 0.4f));
        part.Draw(1, paints.Dragon.White, Outlines.Circle(default, radius));
        // Some groups of noodles go around the ball, each in another direction.
        const int groups = 5, noodles = 4;
        radius -= 0.4f;
        for (var i = 0; i < groups * noodles; i++)
        {
            var (sin, cos) = MathF.SinCos(2.2f * (i / noodles));
            var bow = radius * (0.84f - 0.28f * (i % noodles));
            AddNoodle(part, 2 * (i + 1), [.. Enumerable.Range(1, 9).Select(static step => MathF.PI * step / 10)
                .Select(turn => new Vector2(radius * MathF.Cos(turn), bow * MathF.Sin(turn)))
                .Select(at => new Vector3(at.X * cos - at.Y * sin, at.X * sin + at.Y * cos, 0))]);
        }
    }

    // Two chopsticks lift the ball. The animals hang down from it, look at each other, and kick.
    private void LiftTheBall()
    {
        var page = Page(39, 41).Steps(new(0, 0.3f, 0), course.Bar(39.5), course.Bar(40), course.Bar(40.5));
        var ball = page.Part("Ball", new(0, 3.6f, 0)).Sways(course.Bar(39), course.Beat, 8, new(0, 0, 7));
        foreach (var (i, side) in Pages.Sides.Index())
            ball.Part("Leg", new(2.6f * side, 0.6f, 0), new(0, 0, 64 * side)).Sways(course.Bar(39), course.Beat / 2, 16, new(0, 0, i == 0 ? 24 : -24))
                .Part("Foot", new(0, -4.6f, 0)).Sized(-0.36f * side).Cut(PaperLion.Leg, paints.Lion);
        AddHead(ball, isLion: false, -2.8f, -5, 0.26f, 3, turn: -16);
        AddHead(ball, isLion: true, 2.9f, -4.9f, -0.25f, 3, turn: 16);
        AddBall(ball.Part("Before", new(0, 0, -1.4f)), 3.3f);
        foreach (var side in Pages.Sides)
        {
            AddChopstick(page.Part("Stick", new(0, 0, -4)), 0, new(1.2f * side, 3, 0.7f), new(4.6f * side, 13, 1.7f));
            AddBowl(page.Part("Bowl", new(13 * side, -4, 0)));
        }
    }

    // The dragon and the lion wind around the path and around each other. The dragon rises with its tune, and the lion falls with its own.
    private void DanceTogether()
    {
        const float width = 3, wide = 3.6f, high = 3.6f;
        var page = Page(41, 45).Part("Turns", default).Scales(new(-1, 1, 1), course.Bar(43)).Part("Pair", new(0, -0.5f, 0));
        var dragon = Sings(page, Dance, 41, 45, new(0, 0.3f, 0));
        var lion = Sings(page.Part("Before", new(0, 0, -0.4f)), March, 41, 45, new(0, -0.3f, 0), isFalling: true);
        lion.AddCloth(paints.Lion, 0, [.. Tail(1), .. Twist(-1.5f, 0, 1)]);
        // The dragon is in front of the lion at the upper crossing.
        dragon.AddBody(paints.Dragon, 0, [.. Tail(-1), .. Twist(-1.5f, -1, -1)]);
        dragon.Part("Before", new(0, 0, -0.7f)).AddBody(paints.Dragon, 0, Twist(-1.1f, 0, -1));
        Vector3[] left = Lips(AddHead(dragon.Part("Front", new(0, 0, -3.6f)), isLion: false, -3.7f, 5.6f, 0.245f, 3));
        Vector3[] right = Lips(AddHead(lion.Part("Front", new(0, 0, -1)), isLion: true, 3.7f, 5.7f, -0.245f, 3));
        // The noodle gets shorter with each bar.
        double[] times = [0, .. new[] { 41.75, 42.75, 43.75 }.Select(course.Bar), double.MaxValue];
        foreach (var (i, low) in new[] { -1.6f, 0, 1.4f, 2.6f }.Index())
            AddNoodle(page.Part("Front", new(0, 0, -2)).Shown(times[i], times[i + 1]), 16,
                [.. left, new(-1, Math.Min(low + 1.6f, 3.6f), 0), new(0, low, 0), new(1, Math.Min(low + 1.6f, 3.6f), 0), .. right.Reverse()]);

        // Returns the part of a body that lies on the ground beside the path.
        static Vector3[] Tail(int side) =>
            [.. PaperCut.Read("26,-7,3 24,-8,3 16,-4,3 9,-8,3 5,-9,3 2.4,-8,3").Select(place => place with { X = side * place.X })];

        // Returns some half turns of a body. The last one ends at the neck.
        Vector3[] Twist(float from, float to, int side) =>
            [.. Enumerable.Range(0, 1 + (int)(12 * (to - from))).Select(i => from + i / 12f)
                .Select(turn => new Vector3(side * wide * MathF.Cos(MathF.PI * (turn + 0.1f)), 4.6f + 2 * high * turn, width))];
    }

    // Only a short piece of the noodle is left. With each step, the noses come nearer.
    private void TouchNoses()
    {
        var (page, seconds) = (Page(45, 47), 2 * (float)course.Song.BarLength);
        var tails = page.Part("Tails", default).Floats(course.Bar(45), seconds, 1, new(-5, 0, 0), Ease.Linear);
        tails.AddCloth(paints.Lion, 0, PaperCut.Read("44,-4.8,3.8 33,-6,3.8 22,-4.8,3.8 11,-6,3.8 0,-4.8,3.8 -11,-6,3.8 -22,-4.8,3.8"));
        tails.AddBody(paints.Dragon, 3, PaperCut.Read("44,-8.4,4.4 33,-9.6,4.4 22,-8.4,4.4 11,-9.6,4.4 0,-8.4,4.4 -11,-9.6,4.4 -22,-8.4,4.4"));
        double[] steps = [.. new[] { 45.5, 46, 46.5 }.Select(course.Bar)];
        var (left, right) = (new Vector2(-3, -0.5f), new Vector2(3, 7.2f));
        var dragon = page.Part("Dragon", new(left, -2)).Steps(new(0.3f, 0.42f, 0), steps);
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-26,-3,4.4 -20,0,4.4 -12,-5,4.4 -6,-5,4.4 -2.4,-3,4 -0.6,-0.6,3.4"));
        var from = Lips(AddHead(dragon, isLion: false, 0, 0, 0.32f, 3, turn: 48)).Select(place => place + new Vector3(left, 0));
        var lion = page.Part("Lion", new(right, 0)).Steps(new(-0.3f, -0.42f, 0), steps);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("26,2,4.4 20,-2,4.4 12,3,4.4 6,4,4.4 2.4,3,4 0.6,0.6,3.4"));
        var to = Lips(AddHead(lion, isLion: true, 0, 0, -0.31f, 3, turn: 48)).Select(place => place + new Vector3(right, 0));
        AddNoodle(page, 28, [.. from, to.Last()]);
    }

    // The lion has sucked in the noodle with the dragon at its other end. The dragon looks out of its mouth, and still eats: the end of the path is in its
    // mouth.
    private void SwallowTheDragon()
    {
        var page = Page(47, 49);
        page.AddCloth(paints.Lion, 0, PaperCut.Read("-30,-5,4 -22,-3,4 -13,-7.6,5 -6,-9,5.6 1,-8,6 8,-7,8 13,-2,8.6 12,5,7 7,7.4,5.6 3,6.4,5"));
        var lion = page.Part("Head", new(1.7f, 4.9f, -0.6f), new(0, 0, 35)).Swells(course.Song.End, 0.2f, 2, new(1.04f, 1.04f, 1)).Sized(0.48f);
        lion.Cut(PaperLion.OpenMouth, paints.Lion);
        var dragon = Jumps(lion.Part("Inside", new(0, 0, -0.3f)), default, Notes(Dance, 47, 49), 1.2f, 0.3f);
        var head = AddHead(dragon, isLion: false, -5.6f, -5.4f, -0.62f, 8, turn: 25);
        AddNoodle(dragon, 0, [.. Lips(head), .. PaperCut.Places("-11.1,-11.3 -12.7,-13.6")]);
        lion.Part("Front", new(0, 0, -2)).Cut(PaperLion.OpenHead, paints.Lion);
    }
}
