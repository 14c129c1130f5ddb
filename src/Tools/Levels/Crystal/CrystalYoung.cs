using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Young listeners beside the path. Each comes out when it hears a drop, looks, hops to the stones and sings in the choir.</summary>
internal sealed class CrystalYoung(CourseBuilder course, CrystalPaints paints)
{
    // How long before the line and behind it one of them is seen.
    private const double Before = 6, Behind = 2.5;

    private const string Head = "-1.1,-0.5 -1.16,0 -1,0.45 -0.7,0.75 -0.3,0.88 0.3,0.88 0.7,0.75 1,0.45 1.16,0 1.1,-0.5";
    private const string Ear = "-0.26,-0.16 0.26,-0.16 0.34,0.3 0.2,0.8 0,1.15 -0.2,0.8 -0.34,0.3";

    private readonly IReadOnlyList<PlayedNote> drops = course.Song.Played("drops");

    public void Settle()
    {
        Gather(1, every: 4.5, nearest: 1, farthest: 6);
        Gather(2, every: 4.5, nearest: 0.8f, farthest: 6);
        Gather(3, every: 4, nearest: 0.8f, farthest: 7, "stones");
        Gather(4, every: 3.5, nearest: 1, farthest: 8, "choir");
        Gather(5, every: 0.9, nearest: 1.5f, farthest: 22);
        Gather(6, every: 2.5, nearest: 0.8f, farthest: 9, "boulders");
        Gather(7, every: 2, nearest: 0.8f, farthest: 7, "vibraphone");
    }

    private void Gather(int phrase, double every, float nearest, float farthest, string? beat = null)
    {
        foreach (var (i, time) in course.Beats(course.Phrase(phrase) + 1.2, course.PhraseEnd(phrase) + (phrase == 7 ? 5 : 0.6), every).Index())
        {
            var size = 1.6f + 0.7f * Parts.Any(i, phrase + 50);
            // The last drop that it can have heard.
            var comes = drops.LastOrDefault(drop => drop.Time < time - 1.7 + 0.4 * Parts.Any(i, 3)).Time;
            var one = Build(size, comes, time, beat is null ? [] : course.Song.Played(beat));
            course.PutFree(one, time, i % 2 == 0, size * 1.2f, size * 1.6f, nearest + (farthest - nearest) * Parts.Any(i, 60) * 0.6f, farthest);
        }
    }

    private SceneObject Build(float size, double comes, double time, IEnumerable<PlayedNote> beat)
    {
        var piece = new SceneObject("Young");
        var head = piece.Part("Rise", default).Comes(comes, new(0, -2.4f * size, 0), 0.45f)
            .Part("Hop", new(0, 0.45f * size, 0)).Answers(Heard(beat), hop => (hop.move, hop.release) = (new(0, 0.8f * size, 0), 0.5f));
        head.Board(Head, default, size, size, 0.05f, paints.Young);
        head.Board(Head, new Vector3(0, -0.1f, -0.04f) * size, size * 0.45f, size * 0.45f, 0.05f, paints.Bib);
        var eyes = head.Part("Eyes", new(0, 0.3f * size, -0.08f * size)).Answers([new(time - 0.6, 60, 1)],
            static blink => (blink.stretch, blink.release) = (new(1, 0.06f, 1), 0.25f));
        foreach (var side in new[] { -1, 1 })
        {
            head.Board(Ear, new Vector3(0.62f * side, 0.68f, 0.03f) * size, size, size, 0.05f, paints.Young).Answers(Heard(drops),
                prick => (prick.turn, prick.release) = (new(0, 20 * side, 0), 0.6f));
            AddEye(new(0.48f * side, 0, 0), 0.62f, 20, paints.Eye);
            AddEye(new(0.48f * side, 0.02f, -0.04f), 0.36f, 16, paints.Pupil);
            AddEye(new(0.48f * side + 0.08f, 0.12f, -0.07f), 0.12f, 8, paints.Gleam);
        }

        // They are the choir.
        var song = Heard(course.Song.Played("choir")).ToArray();
        if (song.Length > 0)
            head.Part("Mouth", new(0, -0.13f * size, -0.1f * size)).Answers(song,
                    static tone => (tone.stretch, tone.release) = (new(1.1f, 3.6f, 1), 0.4f))
                .Solid("Cylinder 12", default, new Vector3(0.4f, 0.02f, 0.1f) * size, paints.Pupil, new(-90, 0, 0));
        return piece;

        void AddEye(Vector3 place, float width, int corners, Material paint) =>
            eyes.Solid($"Cylinder {corners}", place * size, new Vector3(width, 0.02f, width) * size, paint, new(-90, 0, 0));

        IEnumerable<PlayedNote> Heard(IEnumerable<PlayedNote> notes) => notes.Where(note => note.Time > time - Before && note.Time < time + Behind);
    }
}
