using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>It sleeps through half of the song, with a bubble at its nose that swells with each bar. In the silence that bursts: it pricks up its ears and looks.</summary>
internal static class CrystalListener
{
    private const string Head = "-1.16,-0.42 -1.12,0.05 -1,0.42 -0.72,0.72 -0.34,0.88 0.34,0.88 0.72,0.72 1,0.42 1.12,0.05 1.16,-0.42";
    private const string Ear = "-0.24,-0.16 0.24,-0.16 0.32,0.3 0.2,0.74 0,1.1 -0.2,0.74 -0.32,0.3";

    public static SceneObject Build(CourseBuilder course, CrystalPaints paints, float size)
    {
        var (wakes, dances, beat) = (course.Phrase(5), course.Phrase(6), course.Beat);
        var beats = (int)((course.Song.End + 6 - dances) / beat);
        var piece = new SceneObject("Listener");
        var head = piece.Part("Dance", default).Floats(dances, beat, beats, new(0, 0.07f * size, 0)).Part("Sway", default)
            .Sways(dances, 2 * beat, beats / 2, new(0, 0, 3));
        foreach (var side in new[] { -1, 1 })
        {
            var ear = head.Part("Ear", new Vector3(0.62f * side, 0.66f, 0.02f) * size, new(0, 0, -14 * side))
                .Unfolds(wakes + (side > 0 ? 0 : 1), new(0, 0, -58 * side), 0.9f)
                .Part("Twitch", default).Answers(Taps(course, course.Phrase(3)), answer => (answer.turn, answer.release) = (new(0, 0, -16 * side), 0.5f));
            Cut(ear, Ear, default, 1, paints.Fur);
            Cut(ear, Ear, new(0, 0.06f, -0.01f), 0.62f, paints.Belly);
        }

        Cut(head, Head, default, 1, paints.Fur);
        Cut(head, Head, new(0, -0.1f, -0.01f), 0.42f, paints.Belly);
        foreach (var side in new[] { -1, 1 }) AddEye(head, side);
        head.Part("Nose", new Vector3(0, 0.12f, -0.03f) * size).Grows(wakes + 3 * beat, 0.6f)
            .Board("-0.09,0.05 0.09,0.05 0.05,-0.04 0,-0.07 -0.05,-0.04", default, size, size, 0.05f, paints.Pupil);
        BlowBubble();
        // It sings along when everybody plays.
        head.Part("Mouth", new Vector3(0, 0.02f, -0.03f) * size).Grows(dances - beat, 0.6f).Part("Song", default)
            .Answers(course.Song.Played("vibraphone").Where(note => note.Time > dances),
                static answer => (answer.stretch, answer.release) = (new(0.8f, 2.2f, 1), 0.7f))
            .Board("-0.3,0.04 -0.16,0 0,-0.02 0.16,0 0.3,0.04 0.18,-0.09 0,-0.13 -0.18,-0.09", default, size, size, 0.05f, paints.Pupil);
        return piece;

        void Cut(SceneObject part, string outline, Vector3 place, float share, Material paint) =>
            part.Board(outline, place * size, size * share, size * share, 0.05f, paint);

        void BlowBubble()
        {
            double[] breaths = [.. course.Beats(course.Bar(1.6), wakes - 2 * beat, 5)];
            var bubble = head.Part("Nostril", new Vector3(0.05f, 0.1f, -0.05f) * size).Leaves(wakes, new(0, 2, 0), 0.08f)
                .Part("Bubble", default).Answers(breaths.Select(static time => new PlayedNote(time, 60, 1)),
                    static breath => (breath.stretch, breath.attack, breath.release) = (new(3.2f, 3.2f, 1), 1.3f, 2));
            var (middle, width) = (new Vector3(0.07f, -0.03f, 0) * size, 0.17f * size);
            bubble.Solid("Cylinder 32", middle, new(width, 0.01f, width), paints.Shaft, new(-90, 0, 0));
            bubble.Solid("Ripple 32", middle - new Vector3(0, 0, 0.1f), new(width, 1, width), paints.Breath, new(-90, 0, 0));
            bubble.Solid("Cylinder 12", middle + new Vector3(-0.03f, 0.04f, -0.01f) * size, new(0.16f * width, 0.01f, 0.22f * width), paints.Gleam, new(-90, 0, 0));
        }

        // Closed, it is a line that glimmers, and one of them peeps out once. Open, it looks to where the line turns.
        void AddEye(SceneObject face, int side)
        {
            var eye = face.Part("Eye", new Vector3(0.46f * side, 0.3f, -0.03f) * size).Pops(wakes + 2 * beat, 0.8f)
                .Part("Peep", default).Answers(side > 0 ? [new(course.Bar(19), 60, 1)] : [],
                    static peep => (peep.stretch, peep.attack, peep.release) = (new(1, 18, 1), 0.4f, 2.4f))
                .Part("Blink", default).Answers(Blinks(), static answer => (answer.stretch, answer.release) = (new(1, 0.06f, 1), 0.3f));
            eye.Solid("Cylinder 32", default, new Vector3(0.46f, 0.005f, 0.46f) * size, paints.Eye, new(-90, 0, 0));
            var pupil = eye.Part("Look", new Vector3(0, -0.03f, -0.02f) * size);
            foreach (var way in new[] { -1, 1 })
                pupil = pupil.Part("Look", default).Answers(Taps(course, wakes, way),
                    answer => (answer.move, answer.release) = (new(0.09f * way * size, 0, 0), 1.4f));
            pupil.Solid("Cylinder 24", default, new Vector3(0.24f, 0.005f, 0.26f) * size, paints.Pupil, new(-90, 0, 0));
            pupil.Solid("Cylinder 12", new Vector3(0.05f, 0.06f, -0.01f) * size, new Vector3(0.07f, 0.005f, 0.07f) * size, paints.Gleam, new(-90, 0, 0));
        }

        IEnumerable<PlayedNote> Blinks() => course.Beats(wakes + 6 * beat, course.Song.End + 4, 7).Select(static time => new PlayedNote(time, 60, 1));
    }

    // All of them from a moment on, or those that lead to one side.
    private static IEnumerable<PlayedNote> Taps(CourseBuilder course, double from, int way = 0) =>
        course.Song.Taps.Where(tap => tap > from && (way == 0 || course.Way.Heading(course.Way.LegAt(tap)).X * way > 0))
            .Select(static tap => new PlayedNote(tap, 60, 1));
}
