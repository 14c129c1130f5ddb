using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Young cats beside the path, which sleep or move with the song.</summary>
internal sealed class CrystalYoung(CourseBuilder course, CrystalPaints paints)
{
    // A sitting cat moves with the song from `Before` seconds before the line passes until `Behind` seconds after that.
    private const double Before = 6, Behind = 2.5;

    private readonly PlayedNote[] call = CrystalRound.Call(course);

    public void Settle()
    {
        Gather(1, every: 3, nearest: 2, farthest: 7);
        Gather(3, every: 4, nearest: 2, farthest: 7);
        Gather(4, every: 3, nearest: 2, farthest: 7);
        Gather(8, every: 2.4, nearest: 2.5f, farthest: 22);
        Gather(9, every: 3.5, nearest: 2, farthest: 9);
        Gather(10, every: 2, nearest: 2, farthest: 7);
    }

    private void Gather(int phrase, double every, float nearest, float farthest)
    {
        foreach (var (i, time) in course.Beats(course.Phrase(phrase) + 1.2, course.PhraseEnd(phrase) + (phrase == 10 ? 5 : 0.6), every).Index())
        {
            var size = 1.3f + 0.5f * Parts.Any(i, phrase + 50);
            // No cats stand where the camera looks down from above, because cut stones or the cat in the lake fill the ground there.
            if (course.ViewAt(time - 1).X > 0 || course.ViewAt(time + Behind).X > 0) continue;
            // The cat comes up with a note of the call before the line passes. Without such a note, the cat is there from the start.
            var comes = call.LastOrDefault(note => note.Time < time - 1.7 + 0.4 * Parts.Any(i, 3)).Time;
            var one = (i + phrase) % 3 == 1 && phrase < 9 ? Curl(size, comes) : Build(size, comes, time, hops: phrase > 2, hasWool: (i + phrase) % 3 == 2);
            // The cat faces the camera.
            one.Child("Rise")!.Transform.LocalEulerAngles = new(0, course.ViewAt(time).Y, 0);
            course.PutFree(one, time, i % 2 == 0, size * 1.2f, size * 2.8f, nearest + (farthest - nearest) * Parts.Any(i, 60) * 0.6f, farthest);
        }
    }

    /// <summary>Builds a sitting cat that comes up at `comes` and then hops with the call for 8.5 seconds.</summary>
    public SceneObject Rider(float size, double comes) => Build(size, comes, comes + Before, hops: true, hasWool: false);

    /// <summary>Builds a sleeping cat that is there from the start.</summary>
    public SceneObject Sleeper(float size) => Curl(size, 0);

    // Builds a sleeping cat.
    private SceneObject Curl(float size, double comes)
    {
        var piece = new SceneObject("Young");
        var rise = Rise(piece, size, comes);
        rise.Glow(new Vector3(0.1f, 0.03f, -0.1f) * size, 4 * size, paints.Shadow, tilt: 90);
        var body = rise.Part("Breath", default).Swells(comes, (float)course.Song.BarLength / 2, 8, new(1.03f, 1.1f, 1.03f));
        AddRound(body, new(0.2f, 0.5f, 0.2f), new(2.3f, 1.3f, 1.5f), paints.Young, size);
        AddRound(body, new(0.82f, 0.36f, -0.1f), new(1, 0.86f, 1), paints.Young, size);
        // The tail lies around the cat.
        foreach (var (x, z, width) in new[] { (1.1f, -0.5f, 0.34f), (0.74f, -0.72f, 0.36f), (0.34f, -0.8f, 0.34f) })
            AddRound(body, new(x, 0.16f, z), new(0.56f, width, width), paints.Young, size);
        AddRound(body, new(0, 0.16f, -0.82f), new(0.4f, 0.3f, 0.3f), paints.Bib, size);
        var head = body.Part("Head", new Vector3(-0.74f, 0.56f, -0.34f) * size, new(8, 0, 9));
        AddSkull(head, 0.8f * size);
        foreach (var side in new[] { -1, 1 })
            head.Board(CrystalCat.Lid, new Vector3(0.34f * side, 0.06f, -0.56f) * size, 0.9f * size, 0.9f * size, 0.05f, paints.Pupil);
        return piece;
    }

    // Returns the part of a cat that comes up through the floor.
    private static SceneObject Rise(SceneObject piece, float size, double comes) =>
        piece.Part("Rise", default).Comes(comes, new(0, -3.2f * size, 0), 0.45f);

    // Adds a round part. Small parts have fewer faces.
    private static void AddRound(SceneObject part, Vector3 place, Vector3 width, Material paint, float size) =>
        part.Solid($"Sphere {(width.X > 0.7f ? 16 : 10)}", place * size, width * size, paint);

    // Adds a head with ears, without eyes.
    private void AddSkull(SceneObject head, float size)
    {
        AddRound(head, new(0, 0.04f, 0), new(1.8f, 1.42f, 1.3f), paints.Young, size);
        foreach (var side in new[] { -1, 1 })
        {
            AddRound(head, new(0.5f * side, -0.2f, -0.04f), new(0.96f, 0.8f, 1.06f), paints.Young, size);
            AddRound(head, new(0.15f * side, -0.24f, -0.56f), new(0.42f, 0.34f, 0.3f), paints.Bib, size);
            var ear = head.Part("Ear", new Vector3(0.56f * side, 0.74f, 0) * size, new(0, 0, -17 * side));
            ear.Solid("Cone 12", default, new Vector3(0.7f, 0.94f, 0.4f) * size, paints.Young);
            ear.Solid("Cone 12", new Vector3(0, -0.06f, -0.1f) * size, new Vector3(0.42f, 0.66f, 0.26f) * size, paints.Bib);
        }

        AddRound(head, new(0, -0.11f, -0.7f), new(0.2f, 0.14f, 0.12f), paints.Pupil, size);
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

    // Builds a cat that sits.
    private SceneObject Build(float size, double comes, double time, bool hops, bool hasWool)
    {
        PlayedNote[] heard = [.. call.Where(note => note.Time > time - Before && note.Time < time + Behind)];
        var piece = new SceneObject("Young");
        var rise = Rise(piece, size, comes);
        rise.Glow(new Vector3(0, 0.03f, 0) * size, 3 * size, paints.Shadow, tilt: 90);
        var body = rise.Part("Hop", default).Answers(hops ? heard : [], hop => (hop.move, hop.release) = (new(0, 0.8f * size, 0), 0.5f));
        AddRound(body, new(0, 0.66f, 0), new(1.16f, 1.5f, 1.06f), paints.Young, size);
        AddRound(body, new(0, 0.76f, -0.3f), new(0.74f, 0.9f, 0.56f), paints.Bib, size);
        var tail = body.Part("Tail", new Vector3(0.4f, 0.2f, 0.3f) * size)
            .Answers(heard, static wag => (wag.turn, wag.release) = (new(0, 0, -24), 0.7f));
        foreach (var (x, y, turn) in new[] { (0.24f, 0, 80), (0.58f, 0.16f, 45), (0.74f, 0.5f, 10) })
            tail.Solid("Sphere 8", new Vector3(x, y, 0) * size, new Vector3(0.32f, 0.64f, 0.32f) * size, paints.Young, new(0, 0, -turn));
        AddRound(tail, new(0.74f, 0.8f, 0), new(0.3f, 0.36f, 0.3f), paints.Bib, size);

        if (hasWool) AddWool(piece, size, heard);
        var head = body.Part("Head", new Vector3(0, 1.72f, -0.12f) * size, new(16, 0, 0))
            .Part("Nod", default).Answers(heard, static nod => (nod.turn, nod.release) = (new(0, 0, 8), 0.6f));
        AddSkull(head, size);
        var eyes = head.Part("Eyes", new Vector3(0, 0.12f, -0.56f) * size).Answers([new(time - 0.6, 60, 1)],
            static blink => (blink.stretch, blink.release) = (new(1, 0.06f, 1), 0.25f));
        foreach (var side in new[] { -1, 1 })
        {
            AddRound(body, new(0.44f * side, 0.3f, -0.06f), new(0.66f, 0.62f, 0.9f), paints.Young, size);
            AddRound(body, new(0.24f * side, 0.14f, -0.56f), new(0.38f, 0.3f, 0.46f), paints.Bib, size);
            AddRound(eyes, new(0.42f * side, 0, 0), new(0.52f, 0.54f, 0.18f), paints.Iris, size);
            AddRound(eyes, new(0.4f * side, 0, -0.06f), new(0.36f, 0.4f, 0.12f), paints.Pupil, size);
            AddRound(eyes, new(0.4f * side + 0.08f, 0.1f, -0.12f), new(0.12f, 0.12f, 0.04f), paints.Gleam, size);
        }

        // The mouth opens with the notes of the call.
        var mouth = head.Part("Mouth", new Vector3(0, -0.36f, -0.6f) * size).Answers(heard,
            static tone => (tone.stretch, tone.release) = (new(1.1f, 2.6f, 1), 0.4f));
        AddRound(mouth, default, new(0.2f, 0.1f, 0.2f), paints.Pupil, size);
        return piece;
    }
}
