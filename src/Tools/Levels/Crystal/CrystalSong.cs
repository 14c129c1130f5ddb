using System.Text.RegularExpressions;

namespace Segno.Tools;

/// <summary>
/// The crystal level's song: a strict round in bars of five beats, and nothing else. Five voices sing the same six lines of three bars, each one three bars
/// after the last one. Where all five sing, the round turns from minor to major.
/// </summary>
public sealed partial class CrystalSong
{
    private const int LineBars = 3;

    // The bar in which B minor becomes B major, and the bar that recalls the minor before the last voice sings alone.
    private const int Dawn = 16, Shade = 27;

    // All lines sound well together, in any octave: the call, which rises and falls back to its mirror image, an answer that swings in threes, the ground, a
    // run that fills the long notes of the call, drops that rise step by step, and the call again, which now climbs on and comes home.
    private static readonly (string Notes, double Loudness)[] Round =
    [
        ("b4/4 a/8 b d5/4 g/2 | f#5/2. e/4 d | c5/4 d/8 c a#4/4 f#/2", 0.92),
        ("r/4 f#4/2 b d5/4 a4/2 b/4 g/2 e/4 f# c#5/2", 0.66),
        ("b3/2 b/4 e4/2 | d4/2 d/4 g3/2 | c4/2 f#/2 e/4", 0.62),
        ("d5/2. e/8 f# g b | a5/8 g f# e d/4 b4/2 | e5/2. c#/8 a#4 c#5 e", 0.54),
        ("r/4 f#4/8 f# f#/4 r g | r/4 a4/8 a a/4 r b | r/4 e5/8 e c#/4 r a#4", 0.5),
        ("b4/4 a/8 b d5/4 g/2 | f#5/2. d6/2 | c6/4 b5/8 c6 a#5/2.", 1),
    ];

    private readonly Song song = new("Crystal", 108, "b c# d e f# g a", beatsPerBar: 5) { Hall = 3.6, Ring = 6, EchoBeats = 1.5, Ceiling = -2.8 };

    public static Song Write()
    {
        var script = new CrystalSong();
        script.Play();
        script.Form();
        return script.song;
    }

    private void Play()
    {
        for (var bar = 1; bar < Dawn; bar += LineBars) Write(bar, "Bm Em | D G");
        for (var bar = Dawn; bar < 31; bar += LineBars) Write(bar, "B E | D#m G#m");
        song.Harmony.Write(song.Bar(Shade), "C");
        song.Harmony.Write(song.Bar(31), "B");

        var vibraphone = song.Add(new Voice(song, "vibraphone", FontInstrument.Vibraphone) { Level = -1.2, Pan = 0.05, Room = 0.35, Echo = 0.15, LowCut = 150 });
        var kalimba = song.Add(new Voice(song, "kalimba", FontInstrument.Kalimba) { Level = 0.5, Pan = -0.3, Room = 0.2, LowCut = 120, Air = 3 });
        var boulders = song.Add(new Voice(song, "boulders", new SynthInstrument(Patch.Boulder)) { Level = -1.5, Room = 0.08, LowCut = 35 });
        var clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -5, Pan = -0.12, Room = 0.35, LowCut = 130 });
        var glass = song.Add(new Voice(song, "glass", new SynthInstrument(Patch.Glass)) { Level = -3.5, Pan = 0.3, Room = 0.4, Echo = 0.2, LowCut = 350 });
        // All sing the last chord.
        foreach (var (i, (voice, octave, last)) in new[]
            { (vibraphone, 0, "d#5"), (kalimba, -1, "b3"), (boulders, -2, "b2"), (clarinet, 0, "f#4"), (glass, 1, "b6") }.Index())
        {
            Sing(voice, 1 + i * LineBars, octave);
            voice.Play(31, last + "/1+4", 0.66);
        }
    }

    // Sings the round from a bar on.
    private void Sing(Voice voice, int bar, int octave)
    {
        foreach (var (notes, loudness) in Round)
        {
            // The number of characters that are sung in major. `Shade` is the last bar of its line.
            var major = bar < Dawn ? 0 : bar == Shade - LineBars + 1 ? notes.LastIndexOf('|') : notes.Length;
            voice.Play(bar, MinorNotes().Replace(notes[..major], "$0#") + notes[major..], loudness, shift: 12 * octave);
            bar += LineBars;
        }
    }

    // The notes that a sharp turns from B minor to B major.
    [GeneratedRegex("[acdg](?!#)")]
    private static partial Regex MinorNotes();

    // Writes the chords of a line. The second chord of a bar begins on its fourth beat, but on the third one in the last bar.
    private void Write(int bar, string symbols)
    {
        foreach (var (i, names) in symbols.Split(" | ").Index())
            foreach (var (j, name) in names.Split(' ').Index())
                song.Harmony.Write(song.Bar(bar + i) + 3 * Notation.Beat * j, name);
        song.Harmony.Write(song.Bar(bar + 2), bar < Dawn ? "C" : "C#m");
        song.Harmony.Write(song.Bar(bar + 2) + 2 * Notation.Beat, "F#7");
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (3.9, 0.8), (4, 0.92), (6.9, 0.92), (7, 0.82), (13, 0.84), (16, 0.92), (21.9, 0.92), (22, 0.88), (28, 0.8), (31, 0.72));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(4, PhraseKind.Theme);
        song.Phrase(7, PhraseKind.Theme);
        song.Phrase(10, PhraseKind.Variation);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(16, PhraseKind.Climax);
        song.Phrase(19, PhraseKind.Variation);
        song.Phrase(22, PhraseKind.Variation);
        song.Phrase(25, PhraseKind.Bridge, crown: true);
        song.Phrase(28, PhraseKind.Ending);

        song.Tap(2, "x......... | x.........");
        song.Tap(4, "x......... | x.....o... | x.....x...");
        song.Tap(7, "x.....x... | x...o.x... | x...x.x...");
        song.Tap(10, "x...x.x... | x.....x.x. | x.g.x.x...");
        song.Tap(13, "......x... | x...o.x... | x.g.x.x...");
        song.Tap(16, "x.x.x.x... | x...x.x... | x.g.x.x...");
        song.Tap(19, "x...x.x... | x.g.x.x... | x.x.x.....");
        song.Tap(22, "x.x.x.x... | x...o.x... | x.g.x.x...");
        song.Tap(25, "......x... | x.....x... | x.g.x.....");
        song.Tap(28, "x.x.x.x... | x.....x... | x.x.x.....");
        song.Finish(31);
    }
}
