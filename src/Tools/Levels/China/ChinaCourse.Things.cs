using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The things on the pages.
internal sealed partial class ChinaCourse
{
    // Height on the page at which the visible path ends. Below it, each page is plain.
    private const float Ground = -3.3f;

    // Height at which the feet of a standing lion are, in the coordinates of the lion.
    private const float Floor = -9.6f;

    private const float PillarWidth = 2.6f;

    // The voices that play the dance and the march.
    private const string Dance = "dulcimer", March = "shawm";

    // The middle lines of bodies: one that turns on the left of a wide page, one that is a ring, and the lion's back from the side.
    private static readonly Vector3[] Coil = PaperCut.Read("26,-1.6,4 20,1.4,4 13,-1.2,4 6,0.2,3.9 0,0.1,3.9 -7,-1,4.1 -12.6,-0.2,4.3 "
        + "-14.6,3.6,4.3 -11,6.8,4.3 -5.6,6,4.2 -0.6,4.8,4.2");
    private static readonly Vector3[] Ring = PaperCut.Read("-0.6,6.2,1 1.8,6,1.2 3.6,5.2,1.5 4.6,3.4,1.8 4.4,1.2,2.1 3,-0.8,2.2 0.6,-1.8,2.3 -2.2,-1.2,2.3 "
        + "-4.2,0.6,2.3 -4.6,3.2,2.3 -3.8,5.6,2.3 -2,6.8,2.3");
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

    // Adds a head that looks to the right, or to the left if `size` is negative. `turn` is an angle in degrees. Between the lion's mouth and its face is space
    // for a noodle.
    private SceneObject AddHead(SceneObject part, bool isLion, float x, float y, float size, int layer, CutColors? colors = null, float turn = 0)
    {
        var head = part.Part("Head", new(x, y, 0), new(0, 0, turn)).Sized(-size);
        return isLion ? head.Cut(PaperLion.Mouth, paints.Lion, layer).Cut(PaperLion.Face, paints.Lion, layer + 24)
            : head.Cut(PaperDragon.Head, colors ?? paints.Dragon, layer);
    }

    // Returns the way out of a head's mouth, from behind the cheek to the lips, in the coordinates of the part that has the head.
    private static Vector3[] Lips(SceneObject head)
    {
        var (place, size) = (head.Parent!.Transform, head.Transform.LocalScale);
        return [.. new Vector3[] { new(1.8f, -2.2f, 0), new(-4.6f, -2.6f, 0), new(-9.8f, -3, 0) }
            .Select(point => place.LocalPosition + Vector3.Transform(point * size, place.LocalRotation)).Select(static point => point with { Z = 0 })];
    }

    // Adds a noodle through some points. Its later parts lie above the earlier ones. It is `size` times as thick as usual. If `isLine`, it looks like the
    // line on its path.
    private void AddNoodle(SceneObject part, int layer, Vector3[] points, float size = 1, bool isLine = false)
    {
        // Number of points from one piece to the next one.
        const int length = 30;
        var (dough, edge) = isLine ? (paints.Dragon.White, paints.Edge) : (paints.Gold, paints.Dragon.Paper);
        var noodle = part.Part("Noodle", new(0, 0, -0.05f * layer));
        noodle.Transform.LocalScale = new(1, 1, 0.5f);
        Vector3[] way = [.. Outlines.Curve(points).Where(static (_, i) => i % 4 == 0)];
        foreach (var end in new[] { way[0], way[^1] })
        {
            noodle.Draw(0, edge, Outlines.Circle(new(end.X, end.Y), 0.65f * size));
            noodle.Draw(end == way[0] ? 1 : way.Length / length * 2 + 2, dough, Outlines.Circle(new(end.X, end.Y), 0.4f * size));
        }

        for (var i = 0; i < way.Length - 1; i += length)
        {
            var end = Math.Min(i + length + 2, way.Length);
            noodle.Draw(i / length * 2, edge, Piece(i, 1.3f));
            // The dough begins before the edge, so that no joint is visible.
            noodle.Draw(i / length * 2 + 1, dough, Piece(Math.Max(i - 1, 0), 0.8f));

            string Piece(int start, float width) => Outlines.Thin(Ink.Stroke([.. way[start..end].Select(point => point with { Z = width * size })]));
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

    // Adds a chopstick from its tip to its thick end, which has golden rings. The z values are the widths.
    private void AddChopstick(SceneObject part, int layer, Vector3 tip, Vector3 end, Material? paint = null)
    {
        part.Draw(layer, paint ?? paints.Lion.Paper, Ink.Stroke(tip, end));
        foreach (var share in new[] { 0.84f, 0.9f, 0.96f })
            part.Draw(layer + 1, paints.Gold, Ink.Stroke(Vector3.Lerp(tip, end, share), Vector3.Lerp(tip, end, share + 0.025f)));
    }

    // Adds a pillar on a stone, with a small roof. The middle of the page is the origin.
    private void AddPillar(SceneObject part)
    {
        const float half = PillarWidth / 2;
        part.Draw(0, paints.Rose, Outlines.Box(-half, half, Ground, 8));
        part.Draw(1, paints.Sky, Outlines.Box(-half - 1.1f, half + 1.1f, Ground, -2.5f));
        part.Draw(1, paints.Lion.Paper, PaperCut.Shape("-3.3,9; -1.8,7.9 0,7.7 1.8,7.9 3.3,9; 1.7,8.9 0.5,9.8; -0.5,9.8 -1.7,8.9"));
        part.DrawAll(1, paints.Gold, [Outlines.Box(-half - 0.5f, half + 0.5f, -2.5f, -1.9f), Outlines.Box(-half - 0.5f, half + 0.5f, 7.3f, 7.8f)]);
    }

    // Adds a bowl from the side, which is full of noodles. The middle of its rim is the origin.
    private void AddBowl(SceneObject part)
    {
        AddNoodle(part, 0, PaperCut.Places("-4.4,-0.4 -3.8,1.4 -2.4,0.4 -1.6,2.4 0,1 1.4,2.6 2.6,0.6 3.8,1.6 4.4,-0.4"));
        part.Draw(16, paints.Dragon.Paper, PaperCut.Shape("-5.6,0; 5.6,0; 5.2,-3.4 2.6,-5.6; 2.6,-6.8; -2.6,-6.8; -2.6,-5.6 -5.2,-3.4"));
        part.Draw(17, paints.Dragon.White, Outlines.Box(-5.9f, 5.9f, -0.9f, 0));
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

    // Adds a drum, whose skin is visible from above. The middle of its skin is the origin. If `isBroken`, the skin has a hole with torn edges, and
    // shapes on the layers 8 to 19 come out of it.
    private void AddDrum(SceneObject part, bool isBroken = false)
    {
        part.Draw(0, paints.Gold, Outlines.Oval(0, 0, 10.6f, 3));
        part.Draw(1, isBroken ? paints.Lion.Black : paints.Rose, Outlines.Oval(0, 0, 9.6f, 2.4f));
        var front = isBroken ? part.Part("Front", new(0, 0, -1)) : part;
        front.Draw(2, paints.Lion.Paper, PaperCut.Shape(
            "-5.3,0 -3.8,-1.05 0,-1.5 3.8,-1.05 5.3,0; 5.6,-3 5.3,-6; 3.8,-7.05 0,-7.5 -3.8,-7.05 -5.3,-6; -5.6,-3"));
        if (isBroken)
            foreach (var x in new[] { -4.2f, -0.4f, 4 }) front.Draw(1, paints.Rose, new(x - 1.1f, -1.6f), new(x + 0.2f, 0.4f), new(x + 1.1f, -1.6f));
        for (var i = 1; i < 10; i++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.PI * i / 10);
            front.Draw(3, paints.Gold, Outlines.Circle(new(5.2f * cosine, -1.5f * sine - 0.7f), 0.28f));
        }
    }
}
