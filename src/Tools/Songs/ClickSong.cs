/*
 * Builds a song of plain clicks: one voice marks the beats and a higher one the bars, under a
 * single chord and a full form of phrases and taps.
 */
namespace Segno.Tools;

/// <summary>A metronome as a song.</summary>
public static class ClickSong
{
    public static Song Write()
    {
        var song = new Song("click", 120, "c d e f g a b") { Loudness = -24 };
        song.Harmony.Write(0, "A");
        var beat = song.Add(new Voice(song, "beat", new SynthInstrument(Patch.Click)) { Room = 0, Looseness = 0 });
        var bar = song.Add(new Voice(song, "bar", new SynthInstrument(Patch.Click)) { Room = 0, Looseness = 0 });
        // Both patterns fill 28 bars from bar 1, so they stop where bar 29 begins, the bar given
        // to Finish.
        beat.Hits(1, 28, Notation.Pitch("a5"), "o x x x");
        bar.Hits(1, 28, Notation.Pitch("a6"), "x . . .");

        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(10, PhraseKind.Variation, crown: true);
        song.Phrase(15, PhraseKind.Bridge);
        song.Phrase(19, PhraseKind.Climax, crown: true);
        song.Phrase(25, PhraseKind.Ending);

        // Each string holds one bar between separators: three bars from bar 2 reach the phrase at
        // bar 5. Bars 1 and 28 have no taps.
        song.Tap(2, "x.x. | x.x. | x.x.");
        song.Tap(5, "x.x. | xox. | x.x. | xgx. | x.x.");
        song.Tap(10, "...x | .x.x | gx.x | .xgx | .x.x");
        song.Tap(15, "x.x. | xox. | x.x. | xgx.");
        song.Tap(19, "...x | .x.x | gx.x | .xgx | .x.x | ox.x");
        song.Tap(25, "x.x. | xox. | x.x.");
        song.Finish(29);
        return song;
    }
}
