using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The pictures of the dragon and the lion. Each one is visible for some bars.
internal sealed partial class ChinaCourse
{
    // Height on the page at which the path ends, and on which figures stand.
    private const float Horizon = 1.8f;

    // Height on the page at which dancers carry a body, and length of the body's waves.
    private const float Carried = 7.4f, WaveLength = 12;

    // The middle line of the lion's back, seen from the side.
    private static readonly Vector3[] Back = PaperCut.Read("-40,5,4 -30,5,4 -22,4.6,4 -14,5,4 -7,4.6,4 -1,5,3.8");

    // The voices that play the dance and the march.
    private const string Dance = "dulcimer", March = "shawm";

    // Adds an empty page that is visible from one bar to another.
    private SceneObject Page(int from, int to) =>
        course.AddPage(Pages.Appears(course.Bar(from)), to > 48 ? course.Song.End + 60 : Pages.Appears(course.Bar(to)), paints.Page);

    // Moves a part with the tune of a voice between two bars. The highest note moves it by `by`, the lowest one hardly moves it. If `isFalling`, the lowest
    // note moves it most.
    private SceneObject Sings(SceneObject part, string voice, double from, double to, Vector3 by, bool isFalling = false)
    {
        PlayedNote[] notes = [.. course.Song.Played(voice).Where(note => note.Time > course.Bar(from) - 0.05 && note.Time < course.Bar(to) - 0.05)];
        var (low, high) = (notes.Min(static note => note.Pitch), notes.Max(static note => note.Pitch));
        return part.Part("Sings", default).Answers(notes.Select(note => note with { Strength = Strength(note.Pitch) }),
            move => (move.move, move.attack, move.release) = (by, 0.08f, 0.9f));

        float Strength(int pitch) => 0.15f + 0.85f * (isFalling ? high - pitch : pitch - low) / Math.Max(high - low, 1);
    }

    // Adds a head that looks to the right, or to the left if `size` is negative. `turn` is an angle in degrees.
    private SceneObject AddHead(SceneObject part, bool isLion, float x, float y, float size, int layer, CutColors? colors = null, float turn = 0) =>
        part.Part("Head", new(x, y, 0), new(0, 0, turn)).Sized(-size)
            .Cut(isLion ? PaperLion.Head : PaperDragon.Head, colors ?? (isLion ? paints.Lion : paints.Dragon), layer);

    // Dancers stand on both sides of the path while the page is visible. Each one jumps with the tap beside it.
    private void LineTheWay(int from, int to)
    {
        const float size = 0.48f, height = 12 * size;
        // Seconds between two dancers at least.
        const double apart = 0.8;
        var (comes, goes) = (Pages.Appears(course.Bar(from)), Pages.Appears(course.Bar(to)));
        var (i, last) = (0, comes);
        foreach (var time in course.Song.Taps.Where(tap => tap < goes + 2))
        {
            if (time < last + apart) continue;
            (i, last) = (i + 1, time);
            var dancer = new SceneObject("Dancer");
            dancer.Part("Goes", default, new(20, 0, 0)).Shrinks(goes, new(0.01f), Pages.Cut).Part("Comes", default).Grows(Math.Max(comes, time - 2 * Lead), 0.2f)
                .Answers([new(time, 60, 1)], static jump => (jump.move, jump.release) = (new(0, 1.6f, 0), 0.35f))
                .Sized(i % 2 == 0 ? -size : size).Cut(PaperDragon.Dancer, paints.Dancer);
            course.PutFree(dancer, time, i % 2 == 0, 1.6f, height, nearest: 1, farthest: 7);
        }
    }

    // Returns the taps between two bars, from the first or the second one on, and every second one after that.
    private IEnumerable<PlayedNote> Taps(int from, int to, int first) => course.Song.Taps
        .Where(tap => tap > course.Bar(from) - 0.05 && tap < course.Bar(to) - 0.05).Where((_, i) => i % 2 == first).Select(static tap => new PlayedNote(tap, 60, 1));

    // The dragon looks into the first page, and leaps with the tune.
    private void GreetTheDragon()
    {
        var dragon = Sings(Page(1, 3), Dance, 1, 3, new(0, 1.4f, 0));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-30,-6,4.2 -18,-2,4.2 -11,0.6,4.2 -7.4,2.6,4 -4.6,5.4,3.8 -1.4,6.6,3"));
        AddHead(dragon, isLion: false, 0.2f, 6.5f, 0.39f, 3);
    }

    // The dragon's hind legs stand behind the path. They stamp with the taps.
    private void Stamp(int from, int to)
    {
        var dragon = Page(from, to).Part("Dragon", new(-6.4f, Horizon, 0));
        foreach (var (i, x) in new[] { 3.4f, 9.4f, 25, 31 }.Index())
            dragon.Part("Foot", new(x, 2.2f, 0)).Answers(Taps(from, to, i % 2), static step => (step.move, step.release) = (new(0, 1.5f, 0), 0.3f))
                .Sized(0.38f).Cut(Foot, paints.Dragon);
        dragon.Part("Flames", new(-11.6f, 4.8f, 0), new(0, 0, 76)).Sways(course.Bar(from), course.Beat, 2 * 4 * (to - from), new(0, 0, 8))
            .Sized(0.42f).Cut(Flames, paints.Dragon);
        dragon.AddBody(paints.Dragon, 3, PaperCut.Read("-11.8,4.6,0.9 -8,3.4,1.7 -4,3.6,2.6 0,5.6,3.4 5,7,4.2 11,6.6,4.4 18,7.4,4.4 25,7,4.4 34,7.4,4.4"));
    }

    // The dragon rises behind a temple, and leaps with the tune.
    private void LeapOverTheTemple()
    {
        var page = Page(5, 7);
        var dragon = Sings(page, Dance, 5, 7, new(0, 2.4f, 0));
        dragon.AddBody(paints.PaleDragon, 0, PaperCut.Read("0.4,-8,3.2 0.4,-3,3.2 -0.6,1,3.2 -2.8,4.4,3.2 -1.6,6.8,2.6"));
        AddHead(dragon, isLion: false, 0.6f, 6.7f, 0.3f, 3, paints.PaleDragon, -8);
        AddTemple(page);
    }

    // While the dance rests, the lion looks over a roof. It hides when the dragon comes back.
    private void HideTheLion()
    {
        var page = Page(7, 9);
        page.Part("Hides", new(0.4f, 6.3f, 0)).Floats(course.Bar(8) - 0.5 * course.Beat, course.Beat, 1, new(0, -7, 0))
            .Part("Looks", default).Rises(course.Bar(7), new(0, -6, 0), 2 * course.Beat, Ease.OutBack)
            .Sized(0.3f).CutTwice(PaperLion.HalfFace, paints.Lion);
        AddTemple(page);
        var dragon = page.Part("Comes", new(0, 0, -1.4f)).Rises(course.Bar(8) - 0.5 * course.Beat, new(-12, 3, 0), course.Beat, Ease.OutCubic);
        dragon.AddBody(paints.PaleDragon, 0, PaperCut.Read("-16,10,3.4 -10,8.6,3.4 -5.6,8,3.2 -2.2,7.2,2.6"));
        AddHead(dragon, isLion: false, 0, 6.6f, 0.28f, 3, paints.PaleDragon, -14);
    }

    // Adds a temple, whose eaves bend upwards. It hides everything below the horizon.
    private void AddTemple(SceneObject page)
    {
        // The animals have fewer layers.
        const int layer = 24;
        const float half = 4.6f;
        var (dark, blue) = (paints.Dragon.Black, paints.Dragon.Paper);
        var roof = page.Part("Roof", new(0, 4.4f, 0));
        roof.Draw(layer, dark, Ink.Shape([.. Outlines.Curve(new(-0.56f * half, 0, 0), new(-0.7f * half, -1, 0), new(-half, -1.8f, 0), new(-1.3f * half, -1.7f, 0)),
            .. Outlines.Curve(new(-1.2f * half, -2.2f, 0), new(-0.8f * half, -2.4f, 0), new(0.8f * half, -2.4f, 0), new(1.2f * half, -2.2f, 0)),
            .. Outlines.Curve(new(1.3f * half, -1.7f, 0), new(half, -1.8f, 0), new(0.7f * half, -1, 0), new(0.56f * half, 0, 0))]));
        roof.Draw(layer, dark, Outlines.Box(-0.8f * half, 0.8f * half, -8, -2.2f));
        for (var i = -3; i <= 3; i++) roof.Draw(layer + 1, blue, Ink.Stroke(new(0.13f * half * i, -0.4f, 0.14f), new(0.2f * half * i, -2, 0.14f)));
        page.Draw(layer + 2, paints.Page, Outlines.Box(-40, 40, -12, Horizon));
    }

    // The path runs into the dragon's mouth. The face comes nearer with the bars, and leaps with the tune.
    private void OpenTheMouth()
    {
        var face = Page(9, 11).Part("Mouth", new(0, Horizon - 0.4f, 0)).Scales(new(1.05f, 1.05f, 1), course.Bar(9.5), course.Bar(10), course.Bar(10.5));
        Sings(face, Dance, 9, 11, new(0, 0.5f, 0)).Part("Face", new(0, 3.7f, 0)).Sized(0.54f).CutTwice(HalfFace, paints.PaleDragon);
    }

    // The lion's face falls with the tune.
    private void ShowTheLion() =>
        Sings(Page(13, 15), March, 13, 15, new(0, -1.8f, 0), isFalling: true).Part("Face", new(0, 6.2f, 0)).Sized(0.46f).CutTwice(PaperLion.HalfFace, paints.Lion);

    // The lion struts by on the legs of four dancers.
    private SceneObject Strut(int from, int to, float size)
    {
        var page = Page(from, to);
        var lion = page.Part("Lion", new(0, Horizon, -0.8f)).Sized(size);
        AddLegs(lion, from, to);
        var top = Sings(lion, March, from, to, new(0, -0.9f, 0), isFalling: true);
        top.AddCloth(paints.Lion, 5, Back);
        AddHead(top, isLion: true, 1.6f, 5.2f, 0.33f, 8);
        return page;
    }

    // Adds the legs of the dancers below the lion's cloth. They step with the taps.
    private void AddLegs(SceneObject lion, int from, int to)
    {
        foreach (var (i, x) in new[] { -0.4f, -3.8f, -11, -14.4f }.Index())
            lion.Part("Leg", new(x, 0, 0)).Answers(Taps(from, to, i % 2), static step => (step.move, step.release) = (new(0, 0.9f, 0), 0.3f))
                .Sized(-0.3f).Cut(PaperLion.Leg, paints.Lion);
    }

    // The lion beats a large drum, one stick after the other.
    private void BeatTheDrum(int from, int to)
    {
        var page = Page(from, to);
        Sings(page, March, from, to, new(0, -0.7f, 0), isFalling: true).Part("Face", new(0, 7, 0)).Sized(0.31f).CutTwice(PaperLion.HalfFace, paints.Lion);
        PlayedNote[] beats = [.. course.Song.Played("taiko").Where(note => note.Time > course.Bar(from) - 0.05 && note.Time < course.Bar(to) - 0.05)
            .Select(static note => note with { Strength = 1 })];
        var drum = page.Part("Drum", new(0, Horizon, -1)).Answers(beats, static hit => (hit.stretch, hit.release) = (new(1.05f, 0.93f, 1), 0.25f));
        drum.Draw(0, paints.Dragon.Paper, Ink.Shape([.. Outlines.Curve(new(-3.7f, 2.4f, 0), new(-4.3f, 1.2f, 0), new(-3.5f, -0.4f, 0)),
            .. Outlines.Curve(new(3.5f, -0.4f, 0), new(4.3f, 1.2f, 0), new(3.7f, 2.4f, 0))]));
        drum.Draw(1, paints.Lamp, Ink.Stroke(Outlines.Curve(new(-4.1f, 1.3f, 0.5f), new(0, 0.7f, 0.5f), new(4.1f, 1.3f, 0.5f))));
        drum.Draw(1, paints.Dragon.White, Outlines.Oval(0, 2.4f, 7.6f, 1.5f));
        foreach (var side in new[] { -1, 1 })
        {
            var hits = beats.Where((_, i) => i % 2 == (side + 1) / 2);
            page.Part("Stick", new(1.5f * side, 4.9f, -1.5f)).Answers(hits, static hit => (hit.move, hit.release) = (new(0, -0.7f, 0), 0.25f))
                .Sized(side).Cut("k~ 0,0,0.34 3.6,1.5,0.34 wo 0,0,0.55 po 3.1,1.3,1 ho 3.2,1.4,0.4 wo 2.3,0.8,0.34 2.2,1.4,0.34 2.5,2,0.34", paints.Lion);
        }
    }

    // While the march rests, the dragon looks over the lion's back.
    private void HideTheDragon()
    {
        var dragon = Strut(19, 21, -0.8f).Part("Hides", new(1.7f, 6.2f, -2)).Rises(course.Bar(20), new(5, 5, 0), course.Beat);
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("14,8,2.8 8,4,2.8 4.4,1.4,2.6 1.6,0.2,2.2"));
        AddHead(dragon, isLion: false, 0, 0, -0.22f, 3, turn: 14);
    }

    // Two rows of houses leave a narrow street between them.
    private void BuildTheStreet(SceneObject page, float half)
    {
        var street = page.Part("Street", new(0, 0, -1.9f));
        foreach (var side in new[] { -1, 1 })
        {
            var house = street.Sized(side, new(side * half, Horizon, 0));
            house.Draw(0, paints.House, new(0.7f, 0), new(0.7f, 12), new(40, 12), new(40, -12), new(8, -12));
            house.Draw(0, paints.House, Ink.Shape([.. Outlines.Curve(new(-1.3f, 7, 0), new(-0.4f, 7.2f, 0), new(1, 8.4f, 0), new(3, 11, 0)),
                .. Outlines.Curve(new(3, 5.4f, 0), new(0.7f, 5.6f, 0), new(-0.6f, 6.1f, 0), new(-1.3f, 7, 0))]));
            for (var i = 0; i < 10; i++)
                house.Draw(1, paints.Lamp, Outlines.Circle(new(1.8f + 3 * i, 3), 0.7f));
        }
    }

    // The bands meet, and push each other to and fro.
    private void MeetInTheStreet()
    {
        const float size = 0.22f;
        var page = Page(21, 25);
        var both = page.Part("Both", new(0, 6, 0)).Steps(new(0.5f, 0, 0), course.Bar(23)).Steps(new(-0.6f, 0, 0), course.Bar(24));
        var dragon = Sings(both.Part("Dragon", new(-0.6f, 0.6f, 0)).Steps(new(-2, 0, 0), course.Bar(22)), Dance, 21, 25, new(0, 1.6f, 0));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-18,-3,3.4 -12,-4,3.4 -6,-3.4,3.2 -3,-1.4,3 -1,0,2.6"));
        AddHead(dragon, isLion: false, 0, 0, size, 3);
        var lion = Sings(both.Part("Lion", new(2.4f, -0.4f, -0.8f)).Rises(course.Bar(22), new(7, 0, 0), course.Beat, Ease.OutCubic),
            March, 22, 25, new(0, -1.2f, 0), isFalling: true);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("18,-2,3.2 12,-1,3.2 6,-1.6,3.2 1,0,3"));
        AddHead(lion, isLion: true, 0, 0, -size, 3);
        BuildTheStreet(page, 3.6f);
    }

    // Both heads are stuck between the houses. The crowd becomes narrower with each bar.
    private void GetStuck()
    {
        var page = Page(25, 29);
        var crowd = page.Part("Crowd", new(0, 5.6f, 0)).Scales(new(0.95f, 1, 1), course.Bar(26), course.Bar(27), course.Bar(28));
        // Behind each head is the body of the other animal.
        crowd.AddCloth(paints.Lion, 0, PaperCut.Read("-7,3,5 -3,2.4,5 0,2.8,5 3,2.2,5 7,2.8,5"));
        crowd.AddBody(paints.Dragon, 3, PaperCut.Read("-7,-2.4,3.8 -3,-1.6,3.8 0,-2,3.8 3,-1.4,3.8 7,-2,3.8"));
        AddHead(Sings(crowd, Dance, 25, 29, new(0, 0.4f, 0)), isLion: false, -0.2f, 2, 0.24f, 9);
        AddHead(Sings(crowd.Part("Before", new(0, 0, -0.8f)), March, 25, 29, new(0, -0.3f, 0), isFalling: true), isLion: true, 0.1f, -1.7f, -0.2f, 9);
        BuildTheStreet(page, 2.9f);
    }

    // Both pull in opposite directions, which tightens the knot.
    private void Pull()
    {
        var page = Page(29, 33);
        var knot = page.Part("Knot", new(0, -0.2f, 0)).Scales(new(0.98f, 1.02f, 1), course.Bar(30), course.Bar(31), course.Bar(32));
        knot.AddBody(paints.PaleDragon, 0, PaperCut.Read("18,1.6,2 9,2.4,2 5,3.4,2 2.6,4.8,2 0.8,4.2,2"));
        knot.AddCloth(paints.Lion, 5, PaperCut.Read("-18,1.6,2 -9,2.4,2 -5,3.4,2 -2.6,4.8,2 -0.8,4.2,2 1,2.8,2 3,2.7,2 4.2,3.8,2 3.8,5.6,1.9"));
        knot.AddBody(paints.PaleDragon, 10, PaperCut.Read("0.8,4.2,2 -1,2.8,2 -3,2.7,2 -4.2,3.8,2 -3.8,5.6,1.9"));
        AddHead(Sings(knot, Dance, 29, 33, new(-0.3f, 0.8f, 0)), isLion: false, -2.9f, 7, -0.21f, 14, paints.PaleDragon, -10);
        AddHead(Sings(knot, Dance, 29, 33, new(0.3f, 0.8f, 0)), isLion: true, 2.9f, 7, 0.21f, 14, turn: 10);
    }

    // The lion has got the dragon's body, and dances.
    private void DanceAsLion()
    {
        var lion = Sings(Page(33, 36).Part("Lion", new(0, Horizon, 0)), March, 33, 36, new(0, 1.5f, 0));
        foreach (var (i, x) in new[] { -0.6f, -4, -13 }.Index())
            lion.Part("Foot", new(x, 1.3f, 0)).Answers(Taps(33, 36, i % 2), static step => (step.move, step.release) = (new(0, 1.2f, 0), 0.3f))
                .Sized(-0.21f).Cut(Foot, paints.Dragon);
        lion.AddBody(paints.Dragon, 3, PaperCut.Read("-40,4.6,3.6 -26,4.6,3.6 -18,3.8,3.6 -11,4.8,3.6 -5,4,3.6 -0.6,4.2,3.4"));
        AddHead(lion, isLion: true, 2.4f, 4.6f, 0.27f, 6);
    }

    // The dragon has got the lion's body, and marches.
    private void MarchAsDragon()
    {
        var dragon = Page(36, 39).Part("Dragon", new(0, Horizon, 0)).Sized(-1);
        AddLegs(dragon, 36, 39);
        var top = Sings(dragon, Dance, 36, 39, new(0, -1, 0), isFalling: true);
        top.AddCloth(paints.Lion, 5, Back);
        AddHead(top, isLion: false, 1, 5.4f, 0.34f, 8);
    }

    // The heads change places, so that each animal has its own body again.
    private void ChangeHeads()
    {
        const float aside = 2.9f, high = 6.4f, size = 0.25f;
        var page = Page(39, 41);
        page.AddBody(paints.Dragon, 0, PaperCut.Read("-9,-12,3.6 -5.4,-4,3.6 -5.4,0,3.6 -4.4,4,3.4 -3.4,6,3"));
        page.AddCloth(paints.Lion, 0, PaperCut.Read("9,-12,3.6 5.4,-4,3.6 5.4,0,3.6 4.4,4,3.4 3.4,6,3"));
        foreach (var side in new[] { -1, 1 })
        {
            var isLion = side < 0;
            var time = course.Bar(40.25);
            var head = page.Part("Jumps", new(side * aside, high, isLion ? 0 : -1)).Floats(time, 2 * course.Beat, 1, new(-2 * side * aside, 0, 0))
                .Part("Rises", default).Floats(time, course.Beat, 2, new(0, isLion ? 1.2f : -2.4f, 0), Ease.OutSine);
            AddHead(Sings(head, Dance, 39, 40.2, new(0, 1, 0)), isLion, 0, 0, -side * size, 4);
        }
    }

    // Both dance beside the path. One falls when the other one leaps.
    private void DanceTogether()
    {
        var page = Page(41, 45);
        var dragon = Sings(page, Dance, 41, 45, new(0, 1.6f, 0));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-5,-16,3.4 -6,-10,3.4 -4.8,-5,3.4 -6,0,3.4 -4.8,4,3.2 -3.4,6.6,2.8"));
        AddHead(dragon, isLion: false, -2.9f, 7, 0.25f, 3);
        var lion = Sings(page.Part("Before", new(0, 0, -0.8f)), March, 41, 45, new(0, -1.6f, 0), isFalling: true);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("5,-16,3.4 6,-10,3.4 4.8,-5,3.4 6,0,3.4 4.8,4,3.2 3.4,6.6,2.8"));
        AddHead(lion, isLion: true, 2.9f, 7, -0.25f, 3);
    }

    private static Vector3[] Wave(float from, float to, float height, float width) =>
        [.. Enumerable.Range(0, 1 + (int)(4 * (to - from))).Select(i => from + i / 4f).Select(x => new Vector3(x, height * MathF.Sin(x * MathF.Tau / WaveLength), width))];

    // Dancers carry the belly of the dragon on poles.
    private void CarryTheBelly()
    {
        var body = Procession(11, 13);
        body.AddBody(paints.PaleDragon, 0, Wave(-26, 20, 1.2f, 4));
        AddCarriers(body, 11, 13, -8, 6);
    }

    // Dancers carry both animals, whose bodies are wound around each other.
    private void CarryBoth()
    {
        const float half = WaveLength / 2, width = 2.5f, head = 0.19f;
        var body = Procession(45, 47);
        body.AddCloth(paints.Lion, 3, Wave(-5.5f * half, -0.5f * half, 1.4f, width));
        // The dragon is in front of the lion at every second crossing.
        for (var i = -5; i < 0; i++) body.AddBody(paints.Dragon, i % 2 == 0 ? 0 : 6, Wave((i - 0.5f) * half, (i + 0.5f) * half, -1.4f, width));
        AddHead(Sings(body, Dance, 45, 47, new(0, 0.5f, 0)), isLion: false, -1.7f, 0.9f, head, 9);
        AddHead(Sings(body, March, 45, 47, new(0, -0.4f, 0), isFalling: true), isLion: true, -1.8f, -2.3f, head, 9);
        AddCarriers(body, 45, 47, -10, -1);
    }

    // Adds a part that crosses the page to the right.
    private SceneObject Procession(int from, int to) => Page(from, to).Part("Body", new(0, Carried, 0))
        .Floats(course.Bar(from), (to - from) * (float)course.Song.BarLength, 1, new(WaveLength / 2, 0, 0), Ease.Linear);

    private void AddCarriers(SceneObject body, int from, int to, int first, int last)
    {
        for (var i = first; i < last; i++)
            body.Part("Dancer", new(WaveLength / 4 * (i + 0.5f), Horizon - Carried, -1))
                .Answers(Taps(from, to, i & 1), static jump => (jump.move, jump.release) = (new(0, 0.7f, 0), 0.35f)).Sized(0.36f).Cut(Dancer, paints.Dancer);
    }

    // The bodies of both form a heart behind the finish.
    private void FormAHeart()
    {
        var heart = Page(47, 49).Part("Heart", new(0, 1.4f, 0)).Swells(course.Song.End, 0.2f, 2, new(1.06f, 1.06f, 1));
        heart.AddBody(paints.Dragon, 0, PaperCut.Read("1.2,-7.6,0.6 -0.4,-5.6,1.4 -2.4,-3,2 -4.1,0,2.3 -4.6,2.4,2.4 -4.3,4.4,2.4 -3,5.6,2.2"));
        heart.AddCloth(paints.Lion, 3, PaperCut.Read("-1.2,-7.6,0.6 0.4,-5.6,1.4 2.4,-3,2 4.1,0,2.3 4.6,2.4,2.4 4.3,4.4,2.4 3,5.6,2.2"));
        AddHead(heart, isLion: false, -2.5f, 5.2f, 0.225f, 6, turn: -14);
        AddHead(heart, isLion: true, 2.5f, 5.2f, -0.225f, 6, turn: 14);
    }
}
