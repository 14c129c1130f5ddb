using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The pictures of the dragon and the lion. Each picture is visible for some bars.
internal sealed partial class ChinaCourse
{
    // Height on the page at which the path ends, and on which figures stand.
    private const float Horizon = 1.8f;

    // Length of the waves of a flying body.
    private const float WaveLength = 12;

    // The middle line of the lion's back, seen from the side.
    private static readonly Vector3[] Back = PaperCut.Read("-40,5,4 -30,5,4 -22,4.6,4 -14,5,4 -7,4.6,4 -1,5,3.8");

    // The voices that play the dance and the march.
    private const string Dance = "dulcimer", March = "shawm";

    // Adds an empty page that is visible from one bar to another.
    private SceneObject Page(int from, int to) =>
        course.AddPage(Pages.Appears(course.Bar(from)), to > 48 ? course.Song.End + 60 : Pages.Appears(course.Bar(to)), paints.Page);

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

    // Adds the pearl that both animals want. `burns` adds flames above the pearl.
    private void AddPearl(SceneObject part, Vector3 place, float size = 0.1f, bool burns = true) =>
        part.Part("Pearl", place).Sized(size).Cut(burns ? BurningPearl : Pearl, paints.Lion, 16);

    // Puts the pearl between the teeth of a head.
    private void Bite(SceneObject head) => AddPearl(head, new(-6.6f, -2.4f, 0), 0.08f / head.Transform.LocalScale.Y, burns: false);

    // Returns the player's taps between two bars as notes.
    private IEnumerable<PlayedNote> Taps(int from, int to) =>
        PlayedNote.At(course.Song.Taps.Where(tap => tap > course.Bar(from) - 0.05 && tap < course.Bar(to) - 0.05));

    // Returns every second tap between two bars. `first` is 0 or 1.
    private IEnumerable<PlayedNote> Taps(int from, int to, int first) => Taps(from, to).Where((_, i) => i % 2 == first);

    // Adds a part that jumps equally high with all notes.
    private static SceneObject Jumps(SceneObject part, Vector3 place, IEnumerable<PlayedNote> notes, float height, float seconds) =>
        part.Part("Jumps", place).Answers(notes.Select(static note => note with { Strength = 1 }),
            jump => (jump.move, jump.release) = (new(0, height, 0), seconds));

    // The dragon looks into the first page, and leaps with the tune.
    private void GreetTheDragon()
    {
        var dragon = Sings(Page(1, 3), Dance, 1, 3, new(0, 1.4f, 0));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-30,-6,4.2 -18,-2,4.2 -11,0.6,4.2 -7.4,2.6,4 -4.6,5.4,3.8 -1.4,6.6,3"));
        Bite(AddHead(dragon, isLion: false, 0.2f, 6.5f, 0.39f, 3));
    }

    // The dragon turns back below its own body, and plays with the pearl.
    private void TurnBack()
    {
        var page = Page(3, 5);
        var dragon = page.Part("Dragon", default).Floats(course.Bar(3), course.Beat, 8, new(0, 0.5f, 0));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("40,9.4,3 24,9,3 12,9.6,3 5,9.6,3 0,9.8,3 -3.6,9,3 -5.2,6.6,2.8 -4,4.8,2.5 -2,4.4,2.2"));
        AddHead(dragon, isLion: false, -0.4f, 4.7f, 0.27f, 3);
        AddPearl(Jumps(page, new(3.9f, 4, 0), Taps(3, 5), 2, 0.8f), default);
    }

    // The dragon rises behind a temple, and leaps with the tune.
    private void LeapOverTheTemple()
    {
        var page = Page(5, 7);
        var dragon = Sings(page, Dance, 5, 7, new(0, 2.4f, 0));
        AddRisingDragon(dragon);
        AddTemple(page);
    }

    // The dragon hides behind the temple. The lion looks out instead.
    private void HideTheDragonBehindTheTemple()
    {
        var (page, time) = (Page(7, 9), course.Bar(8.5) - 0.5 * course.Beat);
        AddTemple(page);
        var dragon = Sings(page.Part("Hides", default).Floats(time, course.Beat / 2, 1, new(0, -10, 0)), Dance, 7, 8.5, new(0, 1.4f, 0)).Sized(-1);
        AddRisingDragon(dragon);
        page.Part("Looks", new(0, 6.2f, 0)).Rises(time + course.Beat / 2, new(0, -8, 0), course.Beat).Sized(0.34f).CutTwice(PaperLion.HalfFace, paints.Lion);
    }

    // Adds the dragon that rises behind the temple, with the pearl between its teeth.
    private void AddRisingDragon(SceneObject dragon)
    {
        dragon.AddBody(paints.PaleDragon, 0, PaperCut.Read("0.4,-8,3.2 0.4,-3,3.2 -0.6,1,3.2 -2.8,4.4,3.2 -1.6,6.8,2.6"));
        Bite(AddHead(dragon, isLion: false, 0.6f, 6.7f, 0.3f, 3, paints.PaleDragon, -8));
    }

    // Adds a temple, and hides everything below the horizon.
    private void AddTemple(SceneObject page)
    {
        AddRoof(page, 0, paints.Dragon.Black, paints.Dragon.Paper);
        HideBelowTheHorizon(page);
    }

    // Adds a house with a roof whose eaves bend upwards. The house covers the animals, which have fewer layers.
    private static void AddRoof(SceneObject page, float x, Material paint, Material lines)
    {
        const int layer = 24;
        const float half = 4.6f;
        var roof = page.Part("Roof", new(x, 4.4f, 0));
        roof.Draw(layer, paint, Ink.Shape([
            .. Outlines.Curve(new(-0.56f * half, 0, 0), new(-0.7f * half, -1, 0), new(-half, -1.8f, 0), new(-1.3f * half, -1.7f, 0)),
            .. Outlines.Curve(new(-1.2f * half, -2.2f, 0), new(-0.8f * half, -2.4f, 0), new(0.8f * half, -2.4f, 0), new(1.2f * half, -2.2f, 0)),
            .. Outlines.Curve(new(1.3f * half, -1.7f, 0), new(half, -1.8f, 0), new(0.7f * half, -1, 0), new(0.56f * half, 0, 0))]));
        roof.Draw(layer, paint, Outlines.Box(-0.8f * half, 0.8f * half, -8, -2.2f));
        for (var i = -3; i <= 3; i++) roof.Draw(layer + 1, lines, Ink.Stroke(new(0.13f * half * i, -0.4f, 0.14f), new(0.2f * half * i, -2, 0.14f)));
    }

    private void HideBelowTheHorizon(SceneObject page) => page.Draw(26, paints.Page, Outlines.Box(-40, 40, -12, Horizon));

    // The path runs into the dragon's mouth. The face comes nearer with the bars, and leaps with the tune.
    private void OpenTheMouth()
    {
        var face = Page(9, 11).Part("Mouth", new(0, Horizon - 0.4f, 0)).Scales(new(1.05f, 1.05f, 1), course.Bar(9.5), course.Bar(10), course.Bar(10.5));
        Sings(face, Dance, 9, 11, new(0, 0.5f, 0)).Part("Face", new(0, 3.7f, 0)).Sized(0.54f).CutTwice(HalfFace, paints.PaleDragon);
    }

    // The lion's face falls with the tune. The pearl is between its teeth.
    private void ShowTheLion()
    {
        var face = Sings(Page(13, 15), March, 13, 15, new(0, -1.8f, 0), isFalling: true).Part("Face", new(0, 6.2f, 0));
        face.Sized(0.46f).CutTwice(PaperLion.HalfFace, paints.Lion);
        AddPearl(face, new(0, -2.4f, 0), burns: false);
    }

    // The lion struts on the legs of the dancers below its cloth. If `size` is negative, the lion looks to the left. Returns the page.
    private SceneObject Strut(int from, int to, float size)
    {
        var page = Page(from, to);
        var lion = page.Part("Lion", new(0, Horizon, -0.8f)).Sized(size);
        AddLegs(lion, from, to);
        var top = Sings(lion, March, from, to, new(0, -0.9f, 0), isFalling: true);
        top.AddCloth(paints.Lion, 5, Back);
        Bite(AddHead(top, isLion: true, 1.6f, 5.2f, 0.33f, 8));
        return page;
    }

    // Adds the legs of the dancers below the lion's cloth. They step with the taps.
    private void AddLegs(SceneObject lion, int from, int to)
    {
        foreach (var (i, x) in new[] { -0.4f, -3.8f, -11, -14.4f }.Index())
            Jumps(lion, new(x, 0, 0), Taps(from, to, i % 2), 0.9f, 0.3f).Sized(-0.3f).Cut(PaperLion.Leg, paints.Lion);
    }

    // The lion beats a large drum, one stick after the other.
    private void BeatTheDrum()
    {
        const int from = 17, to = 19;
        var page = Page(from, to);
        Sings(page, March, from, to, new(0, -0.7f, 0), isFalling: true).Part("Face", new(0, 7, 0)).Sized(0.31f).CutTwice(PaperLion.HalfFace, paints.Lion);
        PlayedNote[] beats = [.. Notes("taiko", from, to).Select(static note => note with { Strength = 1 })];
        var drum = page.Part("Drum", new(0, Horizon, -1)).Answers(beats, static hit => (hit.stretch, hit.release) = (new(1.05f, 0.93f, 1), 0.25f));
        drum.Draw(0, paints.Dragon.Paper, Ink.Shape([.. Outlines.Curve(new(-3.7f, 2.4f, 0), new(-4.3f, 1.2f, 0), new(-3.5f, -0.4f, 0)),
            .. Outlines.Curve(new(3.5f, -0.4f, 0), new(4.3f, 1.2f, 0), new(3.7f, 2.4f, 0))]));
        drum.Draw(1, paints.Gold, Ink.Stroke(Outlines.Curve(new(-4.1f, 1.3f, 0.5f), new(0, 0.7f, 0.5f), new(4.1f, 1.3f, 0.5f))));
        drum.Draw(1, paints.Dragon.White, Outlines.Oval(0, 2.4f, 7.6f, 1.5f));
        foreach (var side in new[] { -1, 1 })
        {
            var hits = beats.Where((_, i) => i % 2 == (side + 1) / 2);
            Jumps(page, new(1.5f * side, 4.9f, -1.5f), hits, -0.7f, 0.25f).Sized(side)
                .Cut("k~ 0,0,0.34 3.6,1.5,0.34 wo 0,0,0.55 po 3.1,1.3,1 ho 3.2,1.4,0.4 wo 2.3,0.8,0.34 2.2,1.4,0.34 2.5,2,0.34", paints.Lion);
        }
    }

    // The lion struts back. Before the dance returns, the dragon looks over the lion's back.
    private void LookOverTheBack()
    {
        var dragon = Strut(19, 21, -0.62f).Part("Hides", new(2.5f, 8, 0)).Rises(course.Bar(19.5), new(21, 0, 0), 2 * course.Beat, Ease.OutCubic);
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("2.4,-3.2,2.4 2.6,-2.6,2.4 2.4,-1.6,2.4 1.4,-0.2,2"));
        AddHead(dragon, isLion: false, 0, 0, -0.22f, 3, turn: 14);
    }

    // Adds two rows of houses with a narrow street between them.
    private void BuildTheStreet(SceneObject page)
    {
        const float half = 5;
        var street = page.Part("Street", new(0, 0, -1.9f));
        foreach (var side in new[] { -1, 1 })
        {
            var house = street.Sized(side, new(side * half, Horizon, 0));
            house.Draw(0, paints.House, new(0.7f, 0), new(0.7f, 12), new(40, 12), new(40, -12), new(8, -12));
        }
    }

    // The animals take turns to play with the pearl, which changes sides with each bar.
    private void TossThePearl()
    {
        const float aside = 3.8f, size = 0.26f;
        var page = Page(21, 25);
        var dragon = Sings(page.Part("Dragon", new(-aside, 4.7f, 0)), Dance, 21, 25, new(0, 0.7f, 0));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-18,-3,3.4 -12,-4,3.4 -6,-3.4,3.2 -3,-1.4,3 -1,0,2.6"));
        AddHead(dragon, isLion: false, 0, 0, size, 3);
        var lion = Sings(page.Part("Lion", new(aside, 4.7f, 0)), Dance, 21, 25, new(0, 0.7f, 0));
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("18,-2,3.2 12,-1,3.2 6,-1.6,3.2 1,0,3"));
        AddHead(lion, isLion: true, 0, 0, -size, 3);
        var pearl = page.Part("Thrown", new(-1.3f, 6.8f, 0));
        foreach (var bar in new[] { 22, 23, 24 }) pearl = pearl.Steps(new(bar % 2 == 0 ? 2.6f : -2.6f, 0, 0), course.Bar(bar) - 0.15);
        AddPearl(Jumps(pearl, default, Notes(Dance, 21, 25), 0.9f, 0.6f), default);
        BuildTheStreet(page);
    }

    // Half a dragon and half a lion share a face, and the pearl between their teeth. The halves jump in turn, with the taps. The page has two colours.
    private void ShareAFace()
    {
        const float size = 0.4f;
        var page = Page(25, 29);
        page.Draw(0, paints.Gold, Outlines.Box(-40, 0, -20, 20));
        var face = page.Part("Face", new(0, 5.5f, -0.1f)).Scales(new(1.05f, 1.05f, 1), course.Bar(26), course.Bar(27), course.Bar(28));
        foreach (var isLion in new[] { false, true })
        {
            Jumps(face, default, Taps(25, 29, isLion ? 1 : 0), 1.6f, 0.6f).Sized(isLion ? size : -size)
                .Cut(isLion ? PaperLion.HalfFace : HalfFace, isLion ? paints.Lion : paints.Dragon);
        }

        AddPearl(face, new(0, -2.3f, 0), burns: false);
    }

    // The lion runs away over the roofs with the pearl. One roof passes with each bar. The dragon comes nearer, and dives at the end.
    private void Chase()
    {
        const float apart = 13;
        var page = Page(29, 33);
        var roofs = page.Part("Roofs", new(0, -0.9f, 0)).Floats(course.Bar(29), 4 * (float)course.Song.BarLength, 1, new(-4 * apart, 0, 0), Ease.Linear);
        for (var i = -2; i < 7; i++) AddRoof(roofs, apart * i, paints.Dragon.Paper, paints.Page);
        HideBelowTheHorizon(page);
        var jumps = Enumerable.Range(0, 4).Select(i => new PlayedNote(course.Bar(29.5 + i), 60, 1));
        var lion = page.Part("Lion", new(1, 3.4f, -0.4f)).Answers(jumps, static jump => (jump.move, jump.attack, jump.release) = (new(0, 1, 0), 0.3f, 0.7f));
        foreach (var (i, x) in new[] { 0.2f, -1.6f, -6.4f, -8.2f }.Index())
            lion.Part("Leg", new(x, -0.4f, 0)).Sways(course.Bar(29), course.Beat / 2, 32, new(0, 0, i % 2 == 0 ? 24 : -24))
                .Sized(-0.13f).Cut(PaperLion.Leg, paints.Lion);
        lion.AddCloth(paints.Lion, 5, PaperCut.Read("-12,2.6,0.5 -10,1.8,1.2 -7,1.3,1.9 -4,1.8,1.9 -1,1.3,1.9 1,1.6,1.8"));
        Bite(AddHead(lion, isLion: true, 1.8f, 1.7f, 0.175f, 8));
        var dragon = page.Part("Dragon", new(-3, 7.4f, -1.6f)).Steps(new(0.7f, 0, 0), course.Bar(30), course.Bar(31), course.Bar(32));
        dragon = Sings(dragon, Dance, 29, 33, new(0.6f, -0.6f, 0)).Part("Dives", default)
            .Floats(course.Bar(32.5), 2 * course.Beat, 1, new(1.6f, -1.4f, 0), Ease.InQuad);
        dragon.AddBody(paints.PaleDragon, 0, PaperCut.Read("-40,2,3 -28,-1,3 -20,1,3 -12,-0.6,3 -6,0.8,2.8 -1.4,0,2.2"));
        AddHead(dragon, isLion: false, 0, 0, 0.22f, 3, paints.PaleDragon, -14);
    }

    // The lion has the dragon's body, and dances.
    private void DanceAsLion()
    {
        var lion = Sings(Page(33, 35).Part("Lion", new(0, Horizon, 0)), March, 33, 35, new(0, 1.5f, 0));
        foreach (var (i, x) in new[] { -0.6f, -4, -13 }.Index())
            Jumps(lion, new(x, 1.3f, 0), Taps(33, 35, i % 2), 1.2f, 0.3f).Sized(-0.21f).Cut(Foot, paints.Dragon);
        lion.AddBody(paints.Dragon, 3, PaperCut.Read("-40,4.6,3.6 -26,4.6,3.6 -18,3.8,3.6 -11,4.8,3.6 -5,4,3.6 -0.6,4.2,3.4"));
        AddHead(lion, isLion: true, 2.4f, 4.6f, 0.27f, 6);
    }

    // The lion finds a dragon's tail at its own end.
    private void FindTheTail()
    {
        var page = Page(35, 37);
        var lion = Sings(page, March, 35, 37, new(-0.6f, 0.6f, 0));
        lion.AddBody(paints.Dragon, 0, PaperCut.Read("-40,4.6,3.6 -26,4.6,3.6 -18,3.8,3.6 -11,4.8,3.6 -5.6,5.4,3.4 -3,6,3"));
        AddHead(lion, isLion: true, -2.5f, 6.2f, 0.25f, 3);
        var tail = page.Part("Tail", new(4, 3.4f, 0)).Sways(course.Bar(35), course.Beat, 8, new(0, 0, 9));
        tail.Part("Flames", default, new(0, 0, 24)).Sized(0.46f).Cut(Flames, paints.Dragon);
        tail.AddBody(paints.Dragon, 3, PaperCut.Read("0,0,0.9 2.4,-1,1.8 6,-0.6,2.8 11,1,3.6 18,0,3.6 26,1,3.6 40,0.6,3.6"));
    }

    // The dragon has the lion's body, and marches.
    private void MarchAsDragon()
    {
        var dragon = Page(37, 39).Part("Dragon", new(0, Horizon, 0)).Sized(-1);
        AddLegs(dragon, 37, 39);
        var top = Sings(dragon, March, 37, 39, new(0, -1, 0), isFalling: true);
        top.AddCloth(paints.Lion, 5, Back);
        AddHead(top, isLion: false, 1, 5.4f, 0.34f, 8);
    }

    // The heads change places, so that each animal has its own body again.
    private void ChangeHeads()
    {
        const float aside = 2.7f, high = 6.4f, size = 0.23f;
        var page = Page(39, 41);
        page.AddBody(paints.Dragon, 0, PaperCut.Read("-9,-12,3.6 -5.4,-4,3.6 -5.4,0,3.6 -4.4,4,3.4 -3.4,6,3"));
        page.AddCloth(paints.Lion, 0, PaperCut.Read("9,-12,3.6 5.4,-4,3.6 5.4,0,3.6 4.4,4,3.4 3.4,6,3"));
        foreach (var side in new[] { -1, 1 })
        {
            var isLion = side < 0;
            var time = course.Bar(40.25);
            var head = page.Part("Jumps", new(side * aside, high, isLion ? 0 : -1)).Floats(time, 2 * course.Beat, 1, new(-2 * side * aside, 0, 0))
                .Part("Rises", default).Floats(time, course.Beat, 2, new(0, isLion ? 1.2f : -2.4f, 0), Ease.OutSine);
            AddHead(Sings(head, March, 39, 40.2, new(0, 1, 0)), isLion, 0, 0, -side * size, 4);
        }
    }

    // Both dance beside the path. The dragon leaps with its tune, and the lion falls with its own.
    private void DanceTogether()
    {
        var page = Page(41, 45);
        var dragon = Sings(page, Dance, 41, 45, new(0, 1.6f, 0));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-5,-16,3.4 -6,-10,3.4 -4.8,-5,3.4 -6,0,3.4 -4.8,3.4,3.2 -3.4,5.8,2.8"));
        AddHead(dragon, isLion: false, -2.9f, 6.1f, 0.23f, 3);
        var lion = Sings(page.Part("Before", new(0, 0, -0.8f)), March, 41, 45, new(0, -1.6f, 0), isFalling: true);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("5,-16,3.4 6,-10,3.4 4.8,-5,3.4 6,0,3.4 4.8,3.4,3.2 3.4,5.8,2.8"));
        AddHead(lion, isLion: true, 2.9f, 6.7f, -0.23f, 3);
        AddPearl(Sings(page, Dance, 41, 45, new(0, 0.5f, 0)), new(0, 8.2f, 0), burns: false);
    }

    // Returns the middle line of a flying body between two x coordinates, with waves of the given height.
    private static Vector3[] Wave(float from, float to, float height, float width) =>
        [.. Enumerable.Range(0, 1 + (int)(4 * (to - from))).Select(i => from + i / 4f)
            .Select(x => new Vector3(x, height * MathF.Sin(x * MathF.Tau / WaveLength), width))];

    // The dragon flies by, and the lion takes its pearl away.
    private void StealThePearl()
    {
        const float size = 0.25f, high = 5.8f;
        var time = course.Bar(12);
        var page = Page(11, 13);
        var body = Comes(page, new(-2.9f, high, 0));
        body.AddBody(paints.PaleDragon, 0, Wave(-36, -1, 0.8f, 3));
        AddHead(body, isLion: false, 0, 0, size, 3, paints.PaleDragon);
        var pulls = page.Part("Pulls", default).Steps(new(0.3f, 0.3f, 0), time + course.Beat, time + 2 * course.Beat);
        AddPearl(Comes(pulls, new(0.4f, high - 0.6f, 0)), default, burns: false);
        var lion = pulls.Part("Lion", new(3.5f, high, -0.8f)).Rises(time - 0.5 * course.Beat, new(9, 3, 0), course.Beat / 2, Ease.OutCubic);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("20,9,3 12,6,3 6,2,3 1.4,0,2.6"));
        AddHead(lion, isLion: true, 0, 0, -size, 3);

        SceneObject Comes(SceneObject part, Vector3 place) => part.Part("Comes", place).Rises(course.Bar(11), new(-3, 0, 0), 3 * course.Beat, Ease.Linear);
    }

    // Both fly after the pearl. Their bodies are wound around each other.
    private void FlyTogether()
    {
        const float half = WaveLength / 2, width = 2.6f, size = 0.23f;
        var pair = Page(45, 47).Part("Pair", new(0, 6, 0)).Floats(course.Bar(45), 2 * (float)course.Song.BarLength, 1, new(1.6f, 0, 0), Ease.Linear);
        pair.AddCloth(paints.Lion, 3, Wave(-5.5f * half, -0.5f * half, 1.7f, width));
        // The dragon is in front of the lion at every second crossing.
        for (var i = -5; i < 0; i++) pair.AddBody(paints.Dragon, i % 2 == 0 ? 0 : 6, Wave((i - 0.5f) * half, (i + 0.5f) * half, -1.7f, width));
        AddHead(Sings(pair, Dance, 45, 47, new(0, 0.5f, 0)), isLion: false, -1.5f, 1.9f, size, 9);
        AddHead(Sings(pair, March, 45, 47, new(0, -0.4f, 0), isFalling: true), isLion: true, -1.5f, -2, size, 9);
        AddPearl(Jumps(pair, new(2.6f, -0.4f, 0), Taps(45, 47), 0.9f, 0.4f), default);
    }

    // The bodies of both form a heart behind the finish.
    private void FormAHeart()
    {
        var heart = Page(47, 49).Part("Heart", new(0, 1.4f, 0)).Swells(course.Song.End, 0.2f, 2, new(1.06f, 1.06f, 1));
        heart.AddBody(paints.Dragon, 0, PaperCut.Read("1.2,-7.6,0.6 -0.4,-5.6,1.4 -2.4,-3,2 -4.1,0,2.3 -4.6,2.4,2.4 -4.3,4.4,2.4 -3,5.6,2.2"));
        heart.AddCloth(paints.Lion, 3, PaperCut.Read("-1.2,-7.6,0.6 0.4,-5.6,1.4 2.4,-3,2 4.1,0,2.3 4.6,2.4,2.4 4.3,4.4,2.4 3,5.6,2.2"));
        AddHead(heart, isLion: false, -2.5f, 5.2f, 0.225f, 6, turn: -14);
        AddHead(heart, isLion: true, 2.5f, 5.2f, -0.225f, 6, turn: 14);
        AddPearl(Jumps(heart, new(0, 6.5f, 0), Notes(Dance, 47, 49), 0.8f, 0.6f), default, burns: false);
    }
}
