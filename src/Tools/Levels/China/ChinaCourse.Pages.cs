using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The pictures of the dragon and the lion. Each picture is visible for some bars.
internal sealed partial class ChinaCourse
{
    // Height on the page at which the feet of a standing animal are.
    private const float Floor = -9.6f;

    // The voices that play the dance and the march.
    private const string Dance = "dulcimer", March = "shawm";

    private static readonly int[] sides = [-1, 1];

    // The middle lines of bodies: one that turns on the left of a wide page, one that surrounds the path, and the lion's back from the side.
    private static readonly Vector3[] Coil = PaperCut.Read("26,-6.5,4.3 21,-4.6,4.4 12,-8,4.6 5,-8.4,4.6 -2,-6.8,4.6 "
        + "-9,-8,4.6 -14,-4.8,4.6 -12.6,0.4,4.5 -7.6,1.8,4.6 -4,3,4.6 -0.6,4.6,4.2");
    private static readonly Vector3[] Ring = PaperCut.Read("3.4,5.6,0.8 4.6,3,1.6 4.7,-1,2.4 4.2,-5.4,2.8 0.4,-8.4,3 -3.8,-6.4,3 -4.5,-1,3 "
        + "-4.2,3.4,2.9 -2.4,6.4,2.6");
    private static readonly Vector3[] Back = PaperCut.Read("-26,1.4,5.4 -22,0.8,5.4 -14,1.8,5.4 -7,1,5.4 -1,1.6,5.2 3,0.8,4.8 "
        + "6,1,4");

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
    private void AddPearl(SceneObject part, Vector3 place, float size = 0.12f, bool burns = true) =>
        part.Part("Pearl", place).Sized(size).Cut(burns ? BurningPearl : Pearl, paints.Lion, 16);

    // Puts the pearl between the teeth of a head.
    private void Bite(SceneObject head) => AddPearl(head, new(-6.6f, -2.4f, 0), 0.1f / head.Transform.LocalScale.Y, burns: false);

    // Returns the player's taps between two bars as notes.
    private IEnumerable<PlayedNote> Taps(int from, int to) =>
        PlayedNote.At(course.Song.Taps.Where(tap => tap > course.Bar(from) - 0.05 && tap < course.Bar(to) - 0.05));

    // Returns every second tap between two bars. `first` is 0 or 1.
    private IEnumerable<PlayedNote> Taps(int from, int to, int first) => Taps(from, to).Where((_, i) => i % 2 == first);

    // Adds a part that jumps equally high with all notes.
    private static SceneObject Jumps(SceneObject part, Vector3 place, IEnumerable<PlayedNote> notes, float height, float seconds) =>
        part.Part("Jumps", place).Answers(notes.Select(static note => note with { Strength = 1 }),
            jump => (jump.move, jump.release) = (new(0, height, 0), seconds));

    // The dragon fills the first page with its body, and leaps with the tune.
    private void GreetTheDragon()
    {
        var dragon = Sings(Page(1, 3), Dance, 1, 3, new(0, 0.9f, 0));
        dragon.AddBody(paints.Dragon, 0, Coil);
        Bite(AddHead(dragon, isLion: false, -0.2f, 4.9f, 0.49f, 3));
    }

    // The dragon bends over the path like a gate, and plays with the pearl.
    private void TurnBack()
    {
        var page = Page(3, 5);
        var dragon = page.Part("Dragon", default).Floats(course.Bar(3), course.Beat, 8, new(0, 0.4f, 0));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("26,-6.8,4 24,-8,4 17,-3,4 11,-8,4 6,-9,4 4.2,-5,4 4.4,0,4 3.6,5,3.9 0.4,7.4,3.7 -2.4,6.4,3.2"));
        AddHead(dragon, isLion: false, -2.5f, 4.2f, 0.34f, 3, turn: -42);
        AddPearl(Jumps(page, new(0.9f, -0.7f, 0), Taps(3, 5), 1.4f, 0.8f), default);
    }

    // The dragon winds around a tower, and climbs with the tune.
    private void ClimbTheTower()
    {
        const float wide = 4.3f, pitch = 1.05f, width = 2.7f;
        var page = Page(5, 7);
        foreach (var x in new[] { -12.6f, 12.6f }) AddTower(page.Sized(0.7f, new(x, -3, 0)), 0);
        AddTower(page, 12);
        var dragon = Sings(page, Dance, 5, 7, new(0, 0.8f, 0));
        // The body is in front of the tower in every second half turn.
        for (var half = 0; half < 5; half++)
        {
            Vector3[] spine = [.. Enumerable.Range(0, 17).Select(i => MathF.PI * (half - 0.5f + i / 16f))
                .Select(turn => new Vector3(wide * MathF.Sin(turn), -9 + pitch * turn, width))];
            dragon.Part("Half", new(0, 0, half % 2 == 0 ? -1.2f : 0)).AddBody(paints.PaleDragon, 0, spine);
        }

        Bite(AddHead(dragon.Part("Front", new(0, 0, -1.4f)), isLion: false, 0.8f, 6.4f, 0.3f, 3, paints.PaleDragon));
    }

    // Adds a tower with three roofs.
    private void AddTower(SceneObject page, int layer)
    {
        page.Draw(layer, paints.Dragon.Black, Outlines.Box(-2.6f, 2.6f, -14, 6));
        foreach (var (y, half) in new[] { (8f, 2.5f), (3.2f, 3.3f), (-2.2f, 4.2f) }) AddRoof(page, y, half, layer);
    }

    // Adds a roof whose eaves bend upwards.
    private void AddRoof(SceneObject page, float y, float half, int layer)
    {
        var roof = page.Part("Roof", new(0, y, 0));
        roof.Draw(layer, paints.Dragon.Black, Ink.Shape([
            .. Outlines.Curve(new(-0.56f * half, 0, 0), new(-0.7f * half, -1, 0), new(-half, -1.8f, 0), new(-1.3f * half, -1.7f, 0)),
            .. Outlines.Curve(new(-1.2f * half, -2.2f, 0), new(-0.8f * half, -2.4f, 0), new(0.8f * half, -2.4f, 0), new(1.2f * half, -2.2f, 0)),
            .. Outlines.Curve(new(1.3f * half, -1.7f, 0), new(half, -1.8f, 0), new(0.7f * half, -1, 0), new(0.56f * half, 0, 0))]));
        for (var i = -3; i <= 3; i++)
            roof.Draw(layer + 1, paints.Dragon.Paper, Ink.Stroke(new(0.13f * half * i, -0.4f, 0.14f), new(0.2f * half * i, -2, 0.14f)));
    }

    // The path runs on a roof, behind which the dragon hides. The lion looks out instead.
    private void HideBehindTheRoof()
    {
        var (page, time) = (Page(7, 9), course.Bar(8.5) - 0.5 * course.Beat);
        page.Draw(24, paints.Dragon.Black, PaperCut.Shape("-7,0.6 0,0.2 7,0.6; 9,-2 13,-4 19,-3.6; 30,-13; -30,-13; -19,-3.6 -13,-4 -9,-2"));
        page.Draw(25, paints.Dragon.White, Ink.Stroke(Outlines.Curve(new(-7.4f, 1.1f, 0.9f), new(0, 0.5f, 0.9f), new(7.4f, 1.1f, 0.9f))));
        for (var i = -6; i <= 6; i++)
            page.Draw(25, paints.Dragon.Paper, Ink.Stroke(Outlines.Curve(new(1.05f * i, 0, 0.2f), new(1.5f * i, -4, 0.3f), new(2.6f * i, -13, 0.5f))));
        var dragon = Sings(page.Part("Hides", default).Floats(time, course.Beat / 2, 1, new(0, -14, 0)), Dance, 7, 8.5, new(0, 0.9f, 0));
        dragon.AddBody(paints.PaleDragon, 0, PaperCut.Read("26,0,4.6 22,3,4.6 15,-3,4.6 9,-3,4.6 6.4,3,4.4 3,6,4"));
        Bite(AddHead(dragon, isLion: false, 0.4f, 5.2f, -0.42f, 3, paints.PaleDragon));
        page.Part("Looks", new(0, 4.6f, 0)).Rises(time + course.Beat / 2, new(0, -12, 0), course.Beat).Sized(0.48f).CutTwice(PaperLion.HalfFace, paints.Lion);
    }

    // The path runs into the dragon's mouth. The face comes nearer with the bars, and leaps with the tune.
    private void OpenTheMouth()
    {
        var face = Page(9, 11).Part("Mouth", new(0, -3, 0)).Scales(new(1.06f, 1.06f, 1), course.Bar(9.5), course.Bar(10), course.Bar(10.5));
        foreach (var side in sides) face.Sized(0.62f * side, new(14 * side, -3, 0)).Cut(Foot, paints.PaleDragon);
        Sings(face, Dance, 9, 11, new(0, 0.4f, 0)).Part("Face", new(0, 4.6f, 0)).Sized(0.86f).CutTwice(HalfFace, paints.PaleDragon);
    }

    // The lion hangs down into the page, and takes the dragon's pearl away.
    private void StealThePearl()
    {
        var time = course.Bar(12);
        var page = Page(11, 13);
        var dragon = Sings(page, Dance, 11, 13, new(0, 0.6f, 0));
        dragon.AddBody(paints.PaleDragon, 0, PaperCut.Read("26,-7.4,4.4 20,-5,4.4 12,-9,4.4 4,-8.4,4.4 -2,-7,4.4 -5,-4.4,4.2 -4.4,-1.2,3.8"));
        AddHead(dragon, isLion: false, -1.8f, 0.6f, 0.36f, 3, paints.PaleDragon, 34);
        var pearl = page.Part("Pearl", new(1.5f, 3.7f, -1.2f)).Steps(new(0.2f, 0.7f, 0), time + course.Beat, time + 2 * course.Beat);
        var lion = page.Part("Lion", new(2.4f, 5.5f, -0.8f)).Rises(time - 0.5 * course.Beat, new(4, 12, 0), course.Beat / 2, Ease.OutCubic)
            .Steps(new(0.2f, 0.7f, 0), time + course.Beat, time + 2 * course.Beat);
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("-26,6.4,4 -20,4,4 -12,6,4 -5,3,4 -1,4,3.8 1,2,3.4"));
        AddHead(lion, isLion: true, 0, 0, -0.3f, 3, turn: 40);
        AddPearl(pearl, default, 0.1f, burns: false);
    }

    // The lion stands above the path with the pearl between its teeth. Its face falls with the tune.
    private void ShowTheLion()
    {
        var page = Page(13, 15);
        AddLegs(page, 13, 15);
        var top = Sings(page, March, 13, 15, new(0, -1.2f, 0), isFalling: true);
        top.AddCloth(paints.Lion, 5, Back);
        var face = top.Part("Face", new(0, 3.9f, -0.6f));
        face.Sized(0.5f).CutTwice(PaperLion.HalfFace, paints.Lion);
        AddPearl(face, new(0, -2.6f, 0), burns: false);
    }

    // The lion struts above the path, on the legs of the dancers below its cloth. If `size` is negative, the lion looks to the left. Returns the page.
    private SceneObject Strut(int from, int to, float size)
    {
        var page = Page(from, to);
        var lion = page.Part("Lion", new(0, 0, -0.8f)).Sized(size);
        AddLegs(lion, from, to);
        var top = Sings(lion, March, from, to, new(0, -0.9f, 0), isFalling: true);
        top.AddCloth(paints.Lion, 5, Back);
        Bite(AddHead(top, isLion: true, 0.5f, 4.6f, 0.42f, 8));
        return page;
    }

    // Adds the legs of the dancers below the lion's cloth. They step with the taps.
    private void AddLegs(SceneObject lion, int from, int to)
    {
        foreach (var (i, x) in new[] { 4, -4.2f, -11.4f, -17 }.Index())
            Jumps(lion, new(x, Floor, 0), Taps(from, to, i % 2), 0.9f, 0.3f).Sized(-0.62f).Cut(PaperLion.Leg, paints.Lion);
    }

    // The path runs on a drum. The lion beats it, one stick after the other.
    private void BeatTheDrum()
    {
        const int from = 17, to = 19;
        var page = Page(from, to);
        Sings(page, March, from, to, new(0, -0.7f, 0), isFalling: true).Part("Face", new(0, 5.2f, 0)).Sized(0.45f).CutTwice(PaperLion.HalfFace, paints.Lion);
        PlayedNote[] beats = [.. Notes("taiko", from, to).Select(static note => note with { Strength = 1 })];
        var drum = page.Part("Drum", new(0, -5, -1)).Answers(beats, static hit => (hit.stretch, hit.release) = (new(1.02f, 0.96f, 1), 0.25f));
        for (var i = -1; i <= 1; i++)
        {
            drum.Draw(0, paints.Dragon.Paper, Outlines.Box(15 * i - 6.6f, 15 * i + 6.6f, -12, 0));
            drum.Draw(1, paints.Lion.Paper, Outlines.Oval(15 * i, 0, 13.2f, 8.4f));
            drum.Draw(2, paints.Dragon.White, Outlines.Oval(15 * i, 0, 12, 7.4f));
        }

        foreach (var side in sides)
        {
            var hits = beats.Where((_, i) => i % 2 == (side + 1) / 2);
            Jumps(page, new(2.6f * side, 0, -1.5f), hits, -0.9f, 0.25f).Sized(1.3f * side)
                .Cut("k~ 0,0,0.34 3.6,1.5,0.34 wo 0,0,0.55 po 3.1,1.3,1 ho 3.2,1.4,0.4 wo 2.3,0.8,0.34 2.2,1.4,0.34 2.5,2,0.34", paints.Lion);
        }
    }

    // The lion struts back. Before the dance returns, the dragon looks over the lion's back.
    private void LookOverTheBack()
    {
        var dragon = Strut(19, 21, -1).Part("Hides", new(3.9f, 7.9f, 0)).Rises(course.Bar(19.25), new(21, 0, 0), 2 * course.Beat, Ease.OutCubic);
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("26,-2,3.4 20,1,3.4 12,-4,3.4 6,-4,3.4 4,-1.6,3.2 1.4,0,2.8"));
        AddHead(dragon, isLion: false, 0, 0, -0.26f, 3, turn: 14);
    }

    // The animals take turns to play with the pearl, which changes sides with each bar.
    private void TossThePearl()
    {
        const float aside = 4.4f, size = 0.36f;
        var (page, throws) = (Page(21, 25), new[] { 21.8, 22.8, 23.8 }.Select(course.Bar).ToArray());
        var dragon = Sings(Rocks(page.Part("Dragon", new(-aside, 3.4f, 0)), -1), Dance, 21, 25, new(0, 0.6f, 0));
        dragon.AddBody(paints.Dragon, 0, PaperCut.Read("-26,-6.5,4.6 -22,-9,4.6 -15,-5,4.6 -9,-9,4.6 "
            + "-4.4,-11.6,4.4 -1,-10,4.2 0,-6,4.2 -0.9,-1,4"));
        AddHead(dragon, isLion: false, 0, 0, size, 3, turn: 18);
        var lion = Sings(Rocks(page.Part("Lion", new(aside, 0, 0)), 1), Dance, 21, 25, new(0, 0.6f, 0));
        lion.AddCloth(paints.Lion, 0, PaperCut.Read("26,-6.5,4.6 22,-9,4.6 15,-5,4.6 9,-9,4.6 "
            + "4.4,-11.6,4.4 1,-10,4.2 0,-6,4.2 0.9,-1,4"));
        AddHead(lion, isLion: true, 0, 0, -size, 3, turn: -18);
        var pearl = page.Part("Thrown", new(-1.8f, 6.4f, 0));
        foreach (var (i, time) in throws.Index()) pearl = pearl.Steps(new(i % 2 == 0 ? 3.6f : -3.6f, 0, 0), time);
        AddPearl(Jumps(pearl, default, Notes(Dance, 21, 25), 0.9f, 0.6f), default, 0.14f);

        // The animal that catches the pearl rises, and the other one sinks. `way` is 1 for the animal that catches it first.
        SceneObject Rocks(SceneObject part, int way)
        {
            foreach (var (i, time) in throws.Index()) part = part.Steps(new(0, 3.4f * (i % 2 == 0 ? way : -way), 0), time);
            return part;
        }
    }

    // Half a dragon and half a lion share a face, and the pearl between their teeth. The halves jump in turn, with the taps, and change sides. The page has
    // two colours.
    private void ShareAFace()
    {
        const float size = 0.72f;
        var page = Page(25, 29);
        page.Draw(0, paints.Gold, Outlines.Box(-40, 0, -20, 20));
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

        AddPearl(face, new(0, -3.4f, 0), 0.16f, burns: false);
    }

    // The lion runs away with the pearl over the roofs. But the roofs are the scales of the dragon, whose head appears before the lion.
    private void Chase()
    {
        var (page, turns) = (Page(29, 33), course.Bar(31));
        var back = page.Part("Back", default).Floats(course.Bar(29), 4 * (float)course.Song.BarLength, 1, new(-9, 0, 0), Ease.Linear);
        back.AddBody(paints.PaleDragon, 0, PaperCut.Read("-30,-5,11 -15,-5.6,11 0,-4.8,11 15,-5.6,11 30,-5,11 45,-5.6,11"));
        var jumps = Enumerable.Range(0, 8).Select(i => new PlayedNote(course.Bar(29.25 + 0.5 * i), 60, 1));
        var lion = page.Part("Lion", new(0, 2.8f, -1.2f)).Steps(new(-0.6f, 0, 0), turns).Scales(new(-1, 1, 1), turns).Part("Jumps", default)
            .Answers(jumps, static jump => (jump.move, jump.attack, jump.release) = (new(0, 0.8f, 0), 0.15f, 0.4f));
        foreach (var (i, x) in new[] { 0.2f, -1.6f, -6.4f, -8.2f }.Index())
            lion.Part("Leg", new(x, -0.4f, 0)).Sways(course.Bar(29), course.Beat / 2, 32, new(0, 0, i % 2 == 0 ? 24 : -24))
                .Sized(-0.13f).Cut(PaperLion.Leg, paints.Lion);
        lion.AddCloth(paints.Lion, 5, PaperCut.Read("-12,2.6,0.5 -10,1.8,1.2 -7,1.3,1.9 -4,1.8,1.9 -1,1.3,1.9 1,1.6,1.8"));
        Bite(AddHead(lion, isLion: true, 1.8f, 1.7f, 0.175f, 8));
        var head = page.Part("Dragon", new(3.8f, 6.9f, -0.6f)).Rises(turns - course.Beat, new(16, 2, 0), course.Beat, Ease.OutCubic);
        head.AddBody(paints.PaleDragon, 0, PaperCut.Read("16,-14,7 14,-6,7 9,-0.6,6.4 4,0,5"));
        AddHead(Sings(head, Dance, 31, 33, new(-0.6f, 0.4f, 0)), isLion: false, 0, 0, -0.46f, 3, paints.PaleDragon, 10);
    }

    // The lion has the dragon's body, and dances as the dragon does on the first page.
    private void DanceAsLion()
    {
        var lion = Sings(Page(33, 35), March, 33, 35, new(0, 0.9f, 0));
        lion.AddBody(paints.Dragon, 0, Coil);
        AddHead(lion, isLion: true, 0.4f, 4.7f, 0.46f, 3);
    }

    // The lion finds a dragon's tail, which is its own, and runs after it around the path.
    private void FindTheTail()
    {
        var lion = Sings(Page(35, 37), March, 35, 37, new(-0.3f, 0.5f, 0));
        foreach (var side in sides)
            foreach (var (i, y) in new[] { 2.6f, -4.4f }.Index())
                lion.Part("Foot", new(4.8f * side, y, 0)).Sways(course.Bar(35), course.Beat, 8, new(0, 0, i == 0 ? 14 : -14))
                    .Part("Leg", new(8.6f * side, 0, 0), new(0, 0, 90 * side)).Sized(0.46f * side).Cut(Foot, paints.Dragon);
        lion = lion.Part("Before", new(0, 0, -0.2f));
        lion.AddBody(paints.Dragon, 0, Ring);
        lion.Part("Tail", new(3.3f, 5.8f, 0)).Sways(course.Bar(35), course.Beat, 8, new(0, 0, 12)).Part("Flames", default, new(0, 0, 24)).Sized(0.3f)
            .Cut(Flames, paints.Dragon);
        AddHead(lion, isLion: true, -1.6f, 6, 0.3f, 3);
    }

    // The dragon has the lion's body, and marches.
    private void MarchAsDragon()
    {
        var dragon = Page(37, 39).Sized(-1);
        AddLegs(dragon, 37, 39);
        var top = Sings(dragon, March, 37, 39, new(0, -1, 0), isFalling: true);
        top.AddCloth(paints.Lion, 5, Back);
        AddHead(top, isLion: false, 1, 4.8f, 0.42f, 8);
    }

    // The heads change places, so that each animal has its own body again.
    private void ChangeHeads()
    {
        const float aside = 2.9f, high = 5.8f, size = 0.27f;
        var page = Page(39, 41);
        page.AddBody(paints.Dragon, 0, PaperCut.Read("-26,-4.2,4.2 -24,-3,4.2 -16,-8,4.2 -9,-9.6,4.2 -5,-7,4.2 -4.6,-1,4.2 -4.6,3,3.8 -3.6,5.4,3.2"));
        page.AddCloth(paints.Lion, 0, PaperCut.Read("26,-4.2,4.2 24,-3,4.2 16,-8,4.2 9,-9.6,4.2 5,-7,4.2 4.6,-1,4.2 4.6,3,3.8 3.6,5.4,3.2"));
        foreach (var side in sides)
        {
            var isLion = side < 0;
            var time = course.Bar(40.25);
            var head = page.Part("Jumps", new(side * aside, high, isLion ? 0 : -1)).Floats(time, 2 * course.Beat, 1, new(-2 * side * aside, 0, 0))
                .Part("Rises", default).Floats(time, course.Beat, 2, new(0, isLion ? 1.2f : -3, 0), Ease.OutSine);
            AddHead(Sings(head, March, 39, 40.2, new(0, 1, 0)), isLion, 0, 0, -side * size, 4);
        }
    }

    // Both dance around the path, and around each other. The dragon leaps with its tune, and the lion falls with its own.
    private void DanceTogether()
    {
        const float width = 3, wide = 3.6f, high = 3.6f;
        var page = Page(41, 45).Part("Turns", default).Scales(new(-1, 1, 1), course.Bar(43)).Part("Pair", new(0, -0.5f, 0));
        var dragon = Sings(page, Dance, 41, 45, new(0, 0.9f, 0));
        var lion = Sings(page.Part("Before", new(0, 0, -0.4f)), March, 41, 45, new(0, -0.9f, 0), isFalling: true);
        lion.AddCloth(paints.Lion, 0, [.. Tail(1), .. Twist(-1.5f, 0, 1)]);
        // The dragon is in front of the lion at the upper crossing.
        dragon.AddBody(paints.Dragon, 0, [.. Tail(-1), .. Twist(-1.5f, -1, -1)]);
        dragon.Part("Before", new(0, 0, -0.7f)).AddBody(paints.Dragon, 0, Twist(-1.1f, 0, -1));
        AddHead(dragon.Part("Front", new(0, 0, -1)), isLion: false, -2.6f, 5.6f, 0.27f, 3);
        AddHead(lion.Part("Front", new(0, 0, -1)), isLion: true, 2.7f, 5.8f, -0.27f, 3);
        AddPearl(Sings(page.Part("Front", new(0, 0, -1)), Dance, 41, 45, new(0, 0.5f, 0)), new(0, 7.6f, 0), burns: false);

        // Returns the part of a body that lies on the ground beside the path.
        static Vector3[] Tail(int side) =>
            [.. PaperCut.Read("26,-7,3 24,-8,3 16,-4,3 9,-8,3 5,-9,3 2.4,-8,3").Select(place => place with { X = side * place.X })];

        // Returns some half turns of a body. The last one ends at the neck.
        Vector3[] Twist(float from, float to, int side) =>
            [.. Enumerable.Range(0, 1 + (int)(12 * (to - from))).Select(i => from + i / 12f)
                .Select(turn => new Vector3(side * wide * MathF.Cos(MathF.PI * (turn + 0.1f)), 4.6f + 2 * high * turn, width))];
    }

    // Both fly after the pearl. Their bodies are wound around each other, and so long that they pass twice.
    private void FlyTogether()
    {
        const float half = 5.4f, height = 2.1f, width = 3, size = 0.31f;
        var (page, seconds) = (Page(45, 47), 2 * (float)course.Song.BarLength);
        var tails = page.Part("Tails", default).Floats(course.Bar(45), seconds, 1, new(-5, 0, 0), Ease.Linear);
        tails.AddCloth(paints.Lion, 0, PaperCut.Read("44,-3.8,3.8 33,-5,3.8 22,-3.8,3.8 11,-5,3.8 0,-3.8,3.8 -11,-5,3.8 -22,-3.8,3.8"));
        tails.AddBody(paints.Dragon, 3, PaperCut.Read("44,-7.8,4.4 33,-9,4.4 22,-7.8,4.4 11,-9,4.4 0,-7.8,4.4 -11,-9,4.4 -22,-7.8,4.4"));
        var pair = page.Part("Pair", new(-0.8f, 3.4f, -0.9f)).Floats(course.Bar(45), seconds, 1, new(1.4f, 0, 0), Ease.Linear);
        // The dragon is in front of the lion at every second crossing.
        pair.AddCloth(paints.Lion, 3, Wave(-4.5f, -0.4f, height));
        for (var i = -4; i < 0; i++) pair.AddBody(paints.Dragon, i % 2 == 0 ? 0 : 6, Wave(i - 0.5f, i + 0.5f, -height));
        AddHead(Sings(pair, Dance, 45, 47, new(0, 0.5f, 0)), isLion: false, -0.6f, 3.2f, size, 9);
        AddHead(Sings(pair, March, 45, 47, new(0, -0.4f, 0), isFalling: true), isLion: true, -0.6f, -2.6f, size, 9);
        AddPearl(Jumps(pair, new(3.4f, 0.2f, 0), Taps(45, 47), 0.9f, 0.4f), default, 0.1f);

        // Returns the middle line of a body between two half waves.
        Vector3[] Wave(float from, float to, float high) =>
            [.. Enumerable.Range(0, 1 + (int)(24 * (to - from))).Select(i => from + i / 24f)
                .Select(turn => new Vector3(turn * half, high * MathF.Sin(turn * MathF.PI), width))];
    }

    // The bodies of both form a heart behind the finish.
    private void FormAHeart()
    {
        var heart = Page(47, 49).Part("Heart", new(0, 0.6f, 0)).Swells(course.Song.End, 0.2f, 2, new(1.04f, 1.04f, 1));
        heart.AddBody(paints.Dragon, 0, PaperCut.Read("26,-6.7,3.4 23,-5,3.4 15,-9,3.4 8,-9.4,3.2 "
            + "2,-7.6,3 -1.8,-4.4,3 -4.2,-0.6,3 -4.6,2.6,3 -4.2,4.6,2.9 -3,5.8,2.6"));
        heart.AddCloth(paints.Lion, 3, PaperCut.Read("-26,-6.7,3.4 -23,-5,3.4 -15,-9,3.4 -8,-9.4,3.2 "
            + "-2,-7.6,3 1.8,-4.4,3 4.2,-0.6,3 4.6,2.6,3 4.2,4.6,2.9 3,5.8,2.6"));
        AddHead(heart, isLion: false, -2.6f, 5.6f, 0.25f, 6, turn: -14);
        AddHead(heart, isLion: true, 2.6f, 5.6f, -0.25f, 6, turn: 14);
        AddPearl(Jumps(heart, new(0, 6.7f, 0), Notes(Dance, 47, 49), 0.7f, 0.6f), default, burns: false);
    }
}
