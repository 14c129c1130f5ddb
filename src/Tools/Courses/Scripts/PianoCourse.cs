/*
 * Builds a course whose scenery is placed mostly by bars: each bar's keys and strings lie one
 * parts.Octave further along z than the last. Build lays the floors and the colors of the phrases,
 * then loops over the bars, and Show adds what happens at single moments, such as moon, candles
 * and applause. Both get their bar places from Start, which reads floor heights, so the floors
 * must be laid first. PianoParts and PianoShow work with the same paint and notes.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>By night over a concert grand without end: along its keys, inside over hammers and strings, and back into the light.</summary>
internal static class PianoCourse
{
    //       air    path   white  black  struck echo   brass  felt   wood   string spot   beam
    private static readonly string[] Looks =
    [
        "07070F C02834 242238 0A0912 F0B050 6A6890 B88A3C 4A121C 14121E 6A6878 6C5030 302820",
        "0A1434 EA464C 26427A 0C1630 FFBE58 6C90D8 C8963C 6A1828 141E3C 8A93A8 3C4C80 202840",
        "062028 F05C42 20464F 08181E FFC860 5CA8B0 C8963C 6A2018 0E2C34 8AA8A8 306068 103038",
        "180C2C EA4A68 403260 120A20 FFB060 9070D8 C08A50 6A1838 22143A 9A8AB0 543C78 301848",
        "0A1614 EE5042 283F3A 0A1412 FFC860 B0C888 B88838 7A2420 20302A A88040 4C5038 202820",
        "0C1A38 6896E8 243E72 0A1430 C4D8FF 88A8E8 7088B8 203C74 14264C 7C98CC 405CA0 203060",
        "08222E 36A6C6 1E4858 081C2C FFCC70 88D0D8 7098A8 1C4868 103040 6CA0B4 2C5C70 103848",
        "200C30 F0648C 503468 180A24 FFC0A0 C088D8 B07868 4C1238 2C1440 A888B8 604078 301848",
        "2A060E F08C20 7A1420 26060C FFE090 E87048 E0A040 A01020 3C0A10 D8A050 704020 3C1808",
        "300A08 F4405A 573812 2A0C08 FFE8A0 D89840 F0B850 A81018 40120A E0A850 704820 301C08",
        "2A0410 F89828 84102C 22040C FFE8A0 E8704C F0B850 C01830 3C0818 E0A850 784028 3C140C",
        "0A1028 EE4A52 2A3A68 0C1228 FFD070 7090D8 E0A848 701828 141C3C A0A8C0 506098 303020",
    ];

    /// <summary>
    /// Exclusive end: the loops run from bar -1, which lies behind the start, to bar 53.
    /// </summary>
    private const int LastBar = 54;

    public static void Build(CourseBuilder course)
    {
        var song = course.Song;
        var paint = new PianoPaint();
        var notes = new PianoNotes(song);
        notes.Add("piano", 0.75, 1);
        notes.Add("left", 0.35, 0.45f);
        var parts = new PianoParts(song, paint, notes);

        course.Floor(0, width: 3, thickness: 0.6f);
        course.Floor(course.Phrase(2), width: 2.8f);
        course.Floor(course.Phrase(4), width: 2.6f);
        course.Floor(song.Crowns[0] + 0.4, width: 2.4f, drop: 1.2f);
        course.Floor(song.Crowns[1] + 0.2, width: 2.6f, drop: 1.2f);
        course.Floor(course.Phrase(9), drop: 1.2f);
        course.Floor(course.Phrase(10), motion: static (piece, comes, _) => piece.Comes(comes, new(0, -6, 0)));
        course.Floor(course.Phrase(11), motion: static (_, _, _) => { });

        // Zip pairs looks and phrases in order and stops at the shorter list, so a phrase beyond
        // the twelfth would get no colors here.
        foreach (var (look, phrase) in Looks.Zip(song.Phrases)) course.Put(Moods.Colors(phrase.Time, paint.Look(look), 1.2f), course.On(phrase.Time));

        for (var bar = -1; bar < LastBar; bar++)
        {
            var spot = Start(course, bar, parts);
            course.Put(parts.Keys(bar), spot);
            course.Put(parts.Strings(bar), spot);
            if (bar is >= 11 and <= 30) course.Put(parts.Hammers(bar), spot);
        }

        Show(course, parts, new(parts, paint, notes));
    }

    private static void Show(CourseBuilder course, PianoParts parts, PianoShow show)
    {
        var song = course.Song;
        var beat = (float)song.BarLength / 2;
        course.Put(show.Spotlight(), course.On(0) with { Yaw = 0 });

        // The keys lie under their lid, which opens before the line, beat by beat.
        for (var half = 3; half < 10; half++) course.Put(show.Doors((half - 2) * beat), Bar(half / 2f));

        foreach (var (i, bar) in new[] { 8, 9.5f, 11, 12.5f, 14 }.Index())
            course.Put(show.Metronome(course.Phrase(3) - 1.5 + i * beat, beat, 20, i % 2 == 1), Bar(bar).Moved(i % 2 == 0 ? PianoParts.KeysTo + 2.4f : 0.5f, 0).Up(PianoParts.KeyHeight + 0.4f));

        // Each lid gets a time 0.12 s after its neighbor's; the last, at bar 28, gets the start of
        // phrase 6, since 10 * 0.12 makes up for the 1.2.
        for (var bar = 18; bar < 29; bar++) course.Put(show.Lid(course.Phrase(6) - 1.2 + (bar - 18) * 0.12), Bar(bar));
        course.Put(show.Moon(course.Phrase(6), course.Phrase(8) - 0.5), course.On(course.Phrase(6)).Up(-6) with { Yaw = 0 });

        var tune = song.Played("piano");
        // The margin of 0.1 s keeps a note that falls on the start of the phrase. Each note is
        // placed where the line comes 1.3 s after it sounds, so it is seen ahead.
        foreach (var (i, note) in tune.Where(note => note.Time > course.Phrase(7) - 0.1 && note.Time < course.Phrase(8) - 1).Index())
            course.Put(show.Note(note.Time, i % 3 != 0), course.Side(note.Time + 1.3, i % 2 == 0, 2.5f) with { Yaw = 0 });

        for (var bar = 28; bar < 38; bar++) course.Put(show.Cloth(bar, course.Phrase(9) - 0.3 + (bar - 31) * 0.1), Bar(bar));
        for (var bar = 32; bar < 44; bar++) course.Put(show.Sweep(course.Phrase(9), beat * 2, 14, bar % 2 == 0), Bar(bar).Moved(bar % 2 == 0 ? PianoParts.KeysTo + 1.6f : 2, 0).Up(-1.3f));

        for (var bar = 37; bar < 47; bar++)
        {
            // The lower limit moves only bar 37, from 35.5 to 36; bar 38 already has 36.5. The
            // three times then follow a third of a beat apart.
            var first = Math.Max(bar - 1.5, 36) * song.BarLength;
            course.Put(show.Candles([first, first + beat / 3, first + beat * 2 / 3]), Bar(bar + 0.5f).Moved(bar % 2 == 1 ? PianoParts.KeysTo + 2.4f : 1.2f, 0).Up(PianoParts.KeyHeight + 0.3f));
        }

        var claps = song.Played("drums").Where(note => note.Time > course.Phrase(9) - 0.1 && note.Pitch == Drum.Clap)
            .Concat(course.Beats(song.End, song.End + 4, every: 0.5).Select(static time => new PlayedNote(time, Drum.Clap, 1))).ToList();
        for (var bar = -1; bar < LastBar; bar++)
        {
            // Each piece of the audience gets only the claps from 3 bars before to 4 bars after
            // it: bar 10 gets those between bars 7 and 14, both ends excluded.
            var near = ((bar - 3) * song.BarLength, (bar + 4) * song.BarLength);
            course.Put(show.Audience([.. claps.Where(clap => clap.Time > near.Item1 && clap.Time < near.Item2)]), Bar(bar));
        }

        course.Put(show.Petals(course.Phrase(11), song.End + 6), course.On(course.Phrase(11)) with { Yaw = 0 });
        foreach (var crash in new[] { 32, 40 }) course.Put(Moods.Quake(crash * song.BarLength), course.On(crash * song.BarLength));
        course.Put(show.Grand(song.End - beat * 2), course.On(song.End).Moved(6.5f, 17).Up(-0.7f) with { Yaw = 76 });

        Spot Bar(float bar) => Start(course, bar, parts);
    }

    // The instrument lies below the lower one of two floors.
    private static Spot Start(CourseBuilder course, float bar, PianoParts parts)
    {
        // Only the time is clamped to the song; z keeps the true bar, so bar -1 lies one octave
        // behind the start although its time is 0. Looking 1.9 s ahead lets a piece that reaches
        // under the next floor already take that floor's height.
        var time = Math.Clamp(bar * course.Song.BarLength, 0, course.Song.End);
        return new(time, new(0, course.FloorAt(time + 1.9).Height, bar * parts.Octave), 0);
    }
}
