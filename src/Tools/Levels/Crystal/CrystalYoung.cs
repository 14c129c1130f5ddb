using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Young cats beside the path, which sleep or move with the song.</summary>
internal sealed class CrystalYoung(CourseBuilder course, CrystalPaints paints)
{
    // A young cat moves with the song from `Before` seconds before the line passes until `Behind` seconds after that.
    private const double Before = 6, Behind = 2.5;

    private static readonly string Seat = Ink.Shape(Ink.Mirror(new(0, 0, 0), new(0.6f, 0.02f, 0), new(0.76f, 0.36f, 0), new(0.56f, 0.9f, 0), new(0.34f, 1.3f, 0),
        new(0, 1.4f, 0)));

    private static readonly string Loaf = Ink.Shape(Ink.Mirror(new(0, 0, 0), new(1.1f, 0.02f, 0), new(1.3f, 0.4f, 0), new(0.9f, 1, 0), new(0, 1.16f, 0)));

    private static readonly (string Inside, string Around) Tail = CrystalCat.Limb(new(0, 0, 0.26f), new(0.5f, 0.04f, 0.28f), new(0.86f, 0.4f, 0.3f),
        new(0.7f, 0.86f, 0.1f));

    private static readonly (string Inside, string Around) Wrap = CrystalCat.Limb(new(1.2f, 0.3f, 0.2f), new(0.9f, 0.16f, 0.3f), new(0.3f, 0.15f, 0.3f),
        new(-0.1f, 0.16f, 0.14f));

    private readonly IReadOnlyList<PlayedNote> drops = course.Song.Played("drops");

    public void Settle()
    {
        Gather(1, every: 3, nearest: 2, farthest: 7);
        Gather(2, every: 3, nearest: 2, farthest: 7);
        Gather(3, every: 4, nearest: 2, farthest: 7, "stones");
        Gather(4, every: 3.5, nearest: 2, farthest: 9, "choir");
        Gather(5, every: 2.4, nearest: 2.5f, farthest: 22);
        Gather(6, every: 3.5, nearest: 2, farthest: 9, "boulders");
        Gather(7, every: 2, nearest: 2, farthest: 7, "vibraphone");
    }

    private void Gather(int phrase, double every, float nearest, float farthest, string? beat = null)
    {
        foreach (var (i, time) in course.Beats(course.Phrase(phrase) + 1.2, course.PhraseEnd(phrase) + (phrase == 7 ? 5 : 0.6), every).Index())
        {
            var size = 1.3f + 0.5f * Parts.Any(i, phrase + 50);
            // The cats are flat, so the camera must not look down on them.
            if (course.ViewAt(time - 1).X > 0 || course.ViewAt(time + Behind).X > 0) continue;
            // The cat comes out with a drop, early enough before the line passes.
            var comes = drops.LastOrDefault(drop => drop.Time < time - 1.7 + 0.4 * Parts.Any(i, 3)).Time;
            var notes = beat is null ? [] : course.Song.Played(beat);
            var one = (i + phrase) % 3 == 1 && phrase < 6 ? Curl(size, comes) : Build(size, comes, time, notes, hasWool: (i + phrase) % 3 == 2);
            // The cat is flat, so it must face the camera.
            one.Child("Rise")!.Transform.LocalEulerAngles = new(0, course.ViewAt(time).Y, 0);
            course.PutFree(one, time, i % 2 == 0, size * 1.2f, size * 2.8f, nearest + (farthest - nearest) * Parts.Any(i, 60) * 0.6f, farthest);
        }
    }

    // Builds a sleeping cat.
    private SceneObject Curl(float size, double comes)
    {
        var piece = new SceneObject("Young");
        var body = piece.Part("Rise", default).Comes(comes, new(0, -3.2f * size, 0), 0.45f)
            .Part("Breath", default).Swells(comes, (float)course.Song.BarLength / 2, 8, new(1.03f, 1.1f, 1.03f));
        Cut(body, Loaf, new(0.1f, 0, 0.2f), size, paints.Young, rim: 0.07f);
        body.Board(Wrap.Around, new Vector3(0, 0, 0.02f) * size, size, size, 0.05f, paints.Bib);
        body.Board(Wrap.Inside, default, size, size, 0.05f, paints.Young);
        var head = body.Part("Head", new Vector3(-0.62f, 0.62f, -0.14f) * size, new(0, 0, 9));
        Cut(head, CrystalCat.Head, default, 0.8f * size, paints.Young, rim: 0.08f);
        head.Board(CrystalCat.Muzzle, new Vector3(0, -0.14f, -0.06f) * size, 0.7f * size, 0.7f * size, 0.05f, paints.Bib);
        foreach (var side in new[] { -1, 1 })
            head.Board(CrystalCat.Lid, new Vector3(0.38f * side, 0.1f, -0.06f) * size, size, size, 0.05f, paints.Pupil);
        return piece;
    }

    // Adds a flat part with a pale edge.
    private void Cut(SceneObject part, string outline, Vector3 place, float size, Material paint, float rim)
    {
        part.Board(outline, place * size, size, size, 0.05f, paint);
        part.Board(outline, (place + new Vector3(0, -0.3f * rim, 0.07f)) * size, size * (1 + rim), size * (1 + rim), 0.05f, paints.Bib);
    }

    // Adds a ball of wool that rolls to and fro with the tune.
    private void AddWool(SceneObject piece, float size, IEnumerable<PlayedNote> tune)
    {
        var ball = piece.Part("Wool", new Vector3(-1.1f, 0.46f, -0.9f) * size)
            .Answers(tune, roll => (roll.move, roll.turn, roll.release) = (new(-0.9f * size, 0, 0), new(0, 0, 150), 0.9f));
        ball.Solid("Sphere 12", default, new(0.9f * size), paints.Wool);
        foreach (var turn in new[] { 20, 80, 140 })
            ball.Solid("Cylinder 14", default, new Vector3(0.94f, 0.07f, 0.94f) * size, paints.Bib, new(turn, 0, turn));
    }

    private SceneObject Build(float size, double comes, double time, IEnumerable<PlayedNote> beat, bool hasWool)
    {
        var piece = new SceneObject("Young");
        var body = piece.Part("Rise", default).Comes(comes, new(0, -3.2f * size, 0), 0.45f)
            .Part("Hop", default).Answers(Heard(beat), hop => (hop.move, hop.release) = (new(0, 0.8f * size, 0), 0.5f));
        Cut(body, Seat, default, size, paints.Young, rim: 0.08f);
        body.Board(Seat, new Vector3(0, 0.16f, -0.06f) * size, 0.56f * size, 0.74f * size, 0.05f, paints.Bib);
        var tail = body.Part("Tail", new Vector3(0.4f, 0.2f, 0.16f) * size).Answers(Heard(drops), static wag => (wag.turn, wag.release) = (new(0, 0, -24), 0.7f));
        tail.Board(Tail.Inside, default, size, size, 0.05f, paints.Young);
        tail.Board(Tail.Around, new Vector3(0, 0, 0.06f) * size, size, size, 0.05f, paints.Bib);

        if (hasWool) AddWool(piece, size, Heard(course.Song.Played("vibraphone")));
        var head = body.Part("Head", new Vector3(0, 1.66f, -0.16f) * size, new(12, 0, 0))
            .Part("Nod", default).Answers(Heard(drops), static nod => (nod.turn, nod.release) = (new(0, 0, 8), 0.6f));
        Cut(head, CrystalCat.Head, default, size, paints.Young, rim: 0.07f);
        head.Board(CrystalCat.Muzzle, new Vector3(0, -0.14f, -0.06f) * size, 0.9f * size, 0.8f * size, 0.05f, paints.Bib);
        head.Board("-0.1,0.05 0.1,0.05 0,-0.07", new Vector3(0, -0.06f, -0.12f) * size, size, size, 0.05f, paints.Pupil);
        var eyes = head.Part("Eyes", new Vector3(0, 0.1f, -0.1f) * size).Answers([new(time - 0.6, 60, 1)],
            static blink => (blink.stretch, blink.release) = (new(1, 0.06f, 1), 0.25f));
        foreach (var side in new[] { -1, 1 })
        {
            body.Board(CrystalCat.Toes, new Vector3(0.34f * side, 0.18f, -0.12f) * size, 0.8f * size, 0.7f * size, 0.05f, paints.Bib);
            head.Board(CrystalCat.Ear, new Vector3(0.72f * side, 0.66f, -0.06f) * size, 0.44f * size, 0.44f * size, 0.05f, paints.Bib);
            AddDisc(eyes, new(0.42f * side, 0, 0), 0.54f, 18, paints.Iris);
            AddDisc(eyes, new(0.4f * side, 0, -0.04f), 0.36f, 14, paints.Pupil);
            AddDisc(eyes, new(0.4f * side + 0.08f, 0.1f, -0.07f), 0.12f, 8, paints.Gleam);
        }

        // The mouth opens with the notes of the choir.
        var mouth = head.Part("Mouth", new Vector3(0, -0.26f, -0.14f) * size).Answers(Heard(course.Song.Played("choir")),
            static tone => (tone.stretch, tone.release) = (new(1.1f, 2.6f, 1), 0.4f));
        mouth.Solid("Cylinder 10", default, new Vector3(0.24f, 0.02f, 0.12f) * size, paints.Pupil, new(-90, 0, 0));
        return piece;

        void AddDisc(SceneObject part, Vector3 place, float width, int corners, Material paint) =>
            part.Solid($"Cylinder {corners}", place * size, new Vector3(width, 0.02f, width) * size, paint, new(-90, 0, 0));

        IEnumerable<PlayedNote> Heard(IEnumerable<PlayedNote> notes) => notes.Where(note => note.Time > time - Before && note.Time < time + Behind);
    }
}
