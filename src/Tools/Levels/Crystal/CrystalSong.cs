using System.Text.RegularExpressions;

namespace Segno.Tools;

/// <summary>
/// The crystal level's song: a round in bars of five beats, and nothing else. Five voices sing the same seven lines of three bars, each one three bars
/// after the last one. Once all five take part, the round turns from minor to major. Near the end the round stops for three bars: the call wanders through
/// other chords, and its highest notes climb back to B major.
/// </summary>
public sealed partial class CrystalSong
{
    private const int LineBars = 3;

    // The bars in which B minor becomes B major, in which all voices move to D major together, in which the round stops, and in which the last voice sings
    // the call, in B major. The song ends in bar `End`.
    private const int Dawn = 16, Far = 22, Shade = 25, Last = 28, End = 31;

    // All lines sound well together: the call, two short notes and a leap into a long one, which becomes wider, and then the way home; the echo in the rests
    // of the call; a hum in long notes; the ground; a few drops; the call again, whose close now rises; and the answer, a long note from which the two short
    // ones fall.
    private static readonly (string Notes, double Loudness)[] Round =
    [
        ("b4/8 b f#5/2 r | b4/8 b g5/2 r | f#5/8 e d/4 c# b4/2", 0.96),
        ("r/2. b4/8 b f#5/4 | r/2. c5/8 c g/4 | b4/2 a#/4 b/2", 0.66),
        ("d5/1+4 | d5/2. e/2 | f#5/2 e/4 d/2", 0.48),
        ("b3/2 d4/4 f#3/2 | g3/2 b/4 e r | f#3/2 f#/4 b/2", 0.64),
        ("r/2 f#5/8 f# r/2 | r/2 d5/8 d r/2 | r/1+4", 0.5),
        ("b4/8 b f#5/4 f# b/2 | b4/8 b g5/4 b g/2 | f#5/8 g b/4 c#6 d/2", 1),
        ("d6/2. b5/8 b f#/4 | d6/2. c6/8 c g5/4 | d6/4. b5/8 a#/4 b/2", 1),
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
        for (var bar = 1; bar < End; bar += LineBars)
        {
            string[] chords = bar == Far ? ["D", "Bm/D", "Em/B", "D/A", "A/E", "D/F#"]
                : bar == Shade ? ["Em", "C", "C/E", "F#7", "F#7", "F#7"]
                : IsMajor(bar) ? ["B", "G#m", "C#m/E", "B/F#", "F#7", IsOpen(bar) ? "G#m" : "B"]
                : ["Bm", "G", "C/E", "Bm/F#", "F#7", IsOpen(bar) ? "G" : "Bm"];
            foreach (var (chord, beat) in chords.Zip([0, 5, 8, 10, 12, 13]))
                song.Harmony.Write(song.Bar(bar) + beat * Notation.Beat, chord);
        }

        song.Harmony.Write(song.Bar(End), "B");

        var vibraphone = song.Add(
            new Voice(song, "vibraphone", FontInstrument.Vibraphone) { Level = -1.2, Pan = 0.05, Room = 0.35, Echo = 0.15, LowCut = 150 });
        var kalimba = song.Add(new Voice(song, "kalimba", FontInstrument.Kalimba) { Level = 0.5, Pan = -0.3, Room = 0.2, LowCut = 120, Air = 3 });
        var boulders = song.Add(new Voice(song, "boulders", new SynthInstrument(Patch.Boulder)) { Level = -1.5, Room = 0.08, LowCut = 35 });
        var clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -5, Pan = -0.12, Room = 0.35, LowCut = 130 });
        var glass = song.Add(new Voice(song, "glass", new SynthInstrument(Patch.Glass)) { Level = -2.9, Pan = 0.3, Room = 0.4, Echo = 0.2, LowCut = 350 });
        // All sing the last chord.
        foreach (var (i, (voice, octave, last)) in new[]
            { (vibraphone, 0, "d#5"), (kalimba, -1, "b3"), (boulders, -2, "b2"), (clarinet, 0, "f#5"), (glass, 1, "b6") }.Index())
        {
            Sing(voice, 1 + i * LineBars, octave, i switch { 3 => [10, Shade], 4 => [13, Far, Shade], _ => [Shade] });
            voice.Play(End, last + "/1+4", 0.66);
        }

        // The last two voices change the call with which they enter: the clarinet's ends high, and the glass leaps an octave.
        clarinet.Play(10, "b4/8 b f#5/2 r | b4/8 b g5/2 r | f#5/8 g b/4 c#6 d/2", 0.96);
        glass.Play(13, "b5/8 b f#6/2 r | b5/8 b b6/2 r | b6/8 a f#/4 c# b5/2", 0.96);
        // In D major, the glass has a long line of its own above the round.
        glass.Play(Far, "a5/2 f#6/4 d/2 | d6/2 f#/4 e/2 | f#6/2 e/4 d/2", 0.9);
        // The goal notes b, c and c# lead to the d# with which the clarinet begins the answer.
        clarinet.Play(Shade, "b4/8 b g5/4 g b/2 | e5/8 e g/4 g c6/2 | b5/4 a# c#6/2.", 1);
        glass.Play(Shade, "r/2 g6/8 g r/2 | r/2 e6/8 e r/2 | r/2. f#6/8 f# e/4", 0.5);
        boulders.Play(Shade, "e2/2. g/2 | c2/2. e/2 | f#2/2 f#/2.", 0.64);
        // The last call stands on the ground again.
        SingLine(boulders, Round[3], Last, -2);
    }

    // Sings the round from a bar on. Lines that would begin in one of the bars `without` are left out.
    private static void Sing(Voice voice, int bar, int octave, int[] without)
    {
        foreach (var line in Round)
        {
            if (bar == End) break;
            if (!without.Contains(bar)) SingLine(voice, line, bar, octave);
            bar += LineBars;
        }
    }

    private static void SingLine(Voice voice, (string Notes, double Loudness) line, int bar, int octave)
    {
        // Before and after the first chord in major, the ground does not close on its key note.
        var notes = IsOpen(bar) ? line.Notes.Replace("f#/4 b/2", "f#/4 g/2") : line.Notes;
        voice.Play(bar, IsMajor(bar) ? MinorNotes().Replace(notes, "$0#") : notes, line.Loudness, shift: 12 * octave + (bar == Far ? 3 : 0));
    }

    // The notes that a sharp turns from B minor to B major.
    [GeneratedRegex("[acdg](?!#)")]
    private static partial Regex MinorNotes();

    // Whether the line that begins in this bar ends away from the key note.
    private static bool IsOpen(int bar) => bar is Dawn - LineBars or Dawn;

    private static bool IsMajor(int bar) => bar >= Dawn;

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
        song.Finish(End);
    }
}
