using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A night on an endless concert grand. The path leads along its keys, and in the middle of the song over its strings. With each leap of the tune, the line
/// flies farther and the conductor's arms grow longer.
/// </summary>
internal sealed partial class PianoCourse
{
    private const int LastBar = 54;

    private readonly CourseBuilder course;
    private readonly SongMarks song;
    private readonly PianoPaint paint;
    private readonly PianoLeaps leaps;
    private readonly KeyboardNotes notes;
    private readonly Keyboard parts;
    private readonly PianoShow show;
    private readonly Views views;
    private readonly PianoTerraces terraces;
    private readonly float beat;

    // The distance by which the path lies farther right on the keys of the second half than on those of the first half.
    private readonly float drift;

    private PianoCourse(CourseBuilder course)
    {
        this.course = course;
        song = course.Song;
        beat = (float)song.BarLength / 2;
        leaps = new(course);
        paint = new(new(course, leaps));
        notes = ListNotes();
        parts = new(song, notes, paint.Keyboard);
        show = new(parts, paint, notes);
        views = ListViews();
        LayPath();
        terraces = new(course, parts.Key);
        drift = MiddleOf(28, 47) - MiddleOf(0, 16);

        float MiddleOf(int from, int to) => course.Way.MeanX(Enumerable.Range(8 * from, 8 * (to - from)).Select(step => step * song.BarLength / 8));
    }

    public static void Build(CourseBuilder course)
    {
        var piano = new PianoCourse(course);
        piano.BuildInstrument();
        course.CrossCorners(_ => Motifs.Note(piano.paint.Brass, piano.paint.White), course.Bar(5), course.Song.End);
        piano.StrideOverKeys();
        piano.PlayWithBothHands();
        piano.OpenStrings();
        piano.DanceOnStrings();
        piano.HangHoops();
        piano.RaiseRibs();
        piano.CoverKeys();
        piano.RaisePipes();
        piano.PutOrchestra();
        piano.StrikeHammers();
        piano.EndOnStage();
        piano.Applaud();
        piano.WriteNotes();
        piano.WriteOnBoard();
    }

    // Distributes the notes of the song to the keys.
    private KeyboardNotes ListNotes()
    {
        var keys = new KeyboardNotes(song);
        // Each note of the piano lights up its own key, and the same key in one or two neighbouring octaves.
        foreach (var octave in new[] { -1, 0, 1 })
        {
            keys.Add("piano", 0.75 + octave, octave == 0 ? 1 : 0.9f);
            if (octave < 1) keys.Add("left", 0.35 + octave, 0.45f);
        }

        // Waves run through the piano in time with the music.
        foreach (var drum in course.Notes("kettledrums", 8).Skip(1)) keys.Ripple(drum, 4, 0.2f);
        foreach (var bar in course.Beats(course.Phrase(5), course.Phrase(6), every: 3).Concat(course.Beats(course.Phrase(9), course.Phrase(12), every: 3)))
            keys.Ripple(bar, 5, 0.3f);
        foreach (var bar in course.Beats(course.Phrase(7), course.Phrase(8), every: 1.5)) keys.Ripple(bar, 8, 0.12f);
        return keys;
    }

    // Places an object beside the path if its position is free.
    private void PutBeside(SceneObject thing, Spot spot, float radius = 1.8f)
    {
        if (course.TryTake(spot.Place, radius, 0, spot.Time)) course.Put(thing, spot);
    }

    // Returns the position of the keys in a bar of the song, counted from 0.
    private Spot At(float bar)
    {
        var time = Math.Clamp(bar * song.BarLength, 0, song.End);
        return new(time, new(Aside(bar), terraces.HeightAt(bar), bar * parts.Octave), 0);
    }

    // Returns a position beside the keys in a bar of the song, counted from 0.
    private Spot Beside(float bar, bool isRight) => At(bar).Moved(isRight ? Keyboard.KeysTo + 2.8f : 0.4f, 0).Up(Keyboard.KeyHeight + 0.3f);

    // Returns how far right the piano lies in a bar. Inside the piano, the strings lead from the keys of the first half to those of the second half.
    private float Aside(float bar)
    {
        var share = Math.Clamp((bar - 18) / 8, 0, 1);
        return drift * share * share * (3 - 2 * share);
    }

    // Returns the smallest or, if `isRight` is true, the largest x coordinate of the line near the z coordinate `z`.
    private float EdgeOf(float z, bool isRight)
    {
        var near = Enumerable.Range(-4, 9).Select(step => course.Way.At(Math.Clamp((z + step) / CourseWay.Ahead(1), 0, song.End)).X);
        return isRight ? near.Max() : near.Min();
    }
}
