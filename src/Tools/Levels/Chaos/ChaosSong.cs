namespace Segno.Tools;

/// <summary>
/// In the song of the chaos level, a clock strikes into the tune. The tune stops in the middle of a line, waits, and continues with its next note. At
/// midnight, time turns: the tune runs backwards, and the strokes fall into its rests. At last it runs forwards again, and the clock strikes its last note.
/// </summary>
public sealed class ChaosSong
{
    // The bars in which the tune begins, the clock strikes twelve, the tune runs backwards for the second time and forwards again, and the song ends.
    private const int Start = 5, Midnight = 31, Return = 45, Morning = 53, End = 61;

    // One sign for each bar from `Start` on. `abcdabef` is the whole tune, and `FEBADCBA` the same bars backwards. Digits are strokes of the clock alone.
    private const string Form = "abcdabefe21f" + "abcd1ghiejk2lm" + "n" + "tEBADCBv" + "wCo.1" + "FEBADCBU" + "pqcrpqs.";

    // The bars of the tune. Each note names its octave and its length, so that a bar can also be played backwards.
    private const string Call = "a4/4 a4/8 f5/4. r/4", Answer = "e5/4 c5/8 d5/4. r/4", Climb = "c5/8 d5/8 e5/8 f5/8 g5/8 a5/8 b5/4", Top = "c6/2 a5/4 r/4",
        Descent = "e5/8 d5/8 c5/8 a4/8 b4/4 g#4/4", Last = "a4/2. r/4";

    // Rhythms of the organ, which leaves the rests of the tune free.
    private const string Silent = "........", Halves = "x---x---", Long = "x-----..", Short = "x-.x--..", Late = "..x--x--";

    private static readonly Dictionary<char, Measure> Measures = new()
    {
        ['a'] = new(Call, "Am:3 Dm:5", "a1/4. d2/4 a1/8 r/4", Short),
        ['b'] = new(Answer, "C:3 G:5", "c2/4. g1/4 b1/8 r/4", Short),
        ['c'] = new(Climb, "Am:4 G/B:4", "a1/4 c2/4 b1/4 g1/4", Halves),
        ['d'] = new(Top, "F:8", "f1/4. c2/4 f2/8 r/4", Long),
        ['e'] = new(Descent, "F:4 E:4", "f1/4 a1/4 e1/4 e2/4", Halves),
        ['f'] = new(Last, "Am:8", "a1/4. e1/4 a1/8 r/4", Long),
        ['A'] = new(Backwards(Call), "Dm:5 Am/C:3", "d2/4. a1/4 c2/4.", Late, "x..."),
        ['B'] = new(Backwards(Answer), "Dm/F:5 C/E:3", "f2/4. f1/4 e2/4.", Late, "x..."),
        ['C'] = new(Backwards(Climb), "G:4 C/E:4", "g1/4 b1/4 e2/4 c2/4", Halves),
        ['D'] = new(Backwards(Top), "F:8", "f1/4. c2/4 f2/4.", Late, "x..."),
        ['E'] = new(Backwards(Descent), "E:4 Am:4", "e2/4 e1/4 a1/4 c2/4", Halves),
        ['F'] = new(Backwards(Last), "Am:8", "a1/4. e1/4 a1/4.", Late, "x..."),
        // Strokes stop the tune within the bar.
        ['g'] = new("a4/4 a4/8 r/8 r/2", "Am:8", "a1/4. r/8 r/2", Silent, "..x."),
        ['h'] = new("f5/4. r/8 e5/4 c5/8 r/8", "Dm:4 C:4", "d2/4 a1/8 r/8 c2/4 g1/8 r/8"),
        ['i'] = new("r/2 d5/4. r/8", "G:8", "r/2 g1/4 b1/8 r/8", Silent, "x..."),
        ['j'] = new("r/2 b4/4 g#4/4", "E:8", "r/2 e1/4 e2/4", Silent, "x..."),
        ['k'] = new("b4/4 g#4/4 r/2", "E:4 Am:4", "e1/4 e2/4 r/2", Silent, "..x."),
        // The line that led up to c in eighths leads up in quarters, and to c sharp.
        ['l'] = new("c5/4 d5/4 e5/4 f5/4", "Am:4 Am/G:4", "a1/2 g1/2", Halves, "xxxx"),
        ['m'] = new("g5/4 a5/4 b5/2", "F:4 E7sus4:4", "f1/2 e1/2", Halves, "xxxx"),
        ['n'] = new("c#6/2. r/4", "A:8", "a1/2. r/4", Long, "x..."),
        // Tune and clock are alone.
        ['t'] = new(Backwards(Last), "Am:8", "", Silent, "x..."),
        // The clock strikes a beat early and takes the last note of the line, so the next line also begins a beat early.
        ['v'] = new("r/4 f5/4. a4/8 r/4", "Dm:5 Am:3", "d2/4. a1/4 r/4.", "..x--...", "x..x"),
        ['w'] = new("a5/4 c6/2 r/4", "F:8", "f1/4. c2/4 r/4.", "x-x--...", "...x"),
        // The tune waits for the clock.
        ['o'] = new("b4/1+1", "E:8", "e1/2. r/4"),
        // The chord of midnight returns where the tune turns round again.
        ['U'] = new(Backwards(Call), "Dm:5 A/C#:3", "d2/4. a1/4 c#2/4.", Late, "x..."),
        // The strokes fall into the rests of the tune.
        ['p'] = new(Call, "Am:3 Dm:5", "a1/4. d2/4 a1/8 r/4", Short, "...x"),
        ['q'] = new(Answer, "C:3 D/F#:5", "c2/4. f#1/4. r/4", Short, "...x"),
        ['r'] = new(Top, "C:3 Am:5", "c2/4. a1/4 e2/8 r/4", Long, "...x"),
        // The last note of the tune is missing.
        ['s'] = new("e5/8 d5/8 c5/8 a4/8 b4/4 g#4/4+2 r/2", "F:4 E:4", "f1/4 a1/4 e1/4 r/4", Halves),
        ['1'] = new("", "Am:8", "", Silent, "x..."),
        ['2'] = new("", "Am:8", "", Silent, "x.x."),
        ['.'] = new("", "E:8", ""),
    };

    private readonly Song song = new("Chaos", 160, "a b c d e f g") { Hall = 1.8, Ring = 4.5, EchoBeats = 1.5 };
    private readonly Voice lead, organ, bell, box, bass, kick, drums;

    private ChaosSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SquareLead) { Pan = 0.06, Room = 0.14, Echo = 0.1, LowCut = 180 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -8, Pan = -0.15, Room = 0.2, LowCut = 160 });
        bell = song.Add(new Voice(song, "bell", FontInstrument.TubularBells) { Level = -2, Room = 0.35, LowCut = 160, Looseness = 0 });
        box = song.Add(new Voice(song, "music box", FontInstrument.MusicBox) { Level = -4, Pan = -0.25, Room = 0.25, Echo = 0.1, LowCut = 250 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.SynthBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -2, Room = 0.12, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new ChaosSong();
        script.Clock();
        foreach (var (i, sign) in Form.Index()) script.Play(Start + i, sign);
        script.organ.Chords(Start, Form.Length, string.Join('|', Form.Select(static sign => Measures[sign].Organ)), 0.6, "e3");
        script.Marks();
        return script.song;
    }

    // The song begins and ends with a stroke. Before the tune, the pendulum swings once in three beats, through the notes of the tune's first two bars.
    private void Clock()
    {
        song.Harmony.Write(song.Bar(1), "Am");
        bell.Play(1, "a4/1", 0.8);
        box.Play(2, "f6/4 a5/4 r/4 e6/4 a5/4 r/4 c6/4 a5/4 r/4 d6/4 a5/4 r/4", 0.8);
        song.Harmony.Write(song.Bar(End), "Am");
        bell.Play(End, "a4/1", 1);
        bass.Play(End, "a1/1", 0.8);
        kick.Hits(End, 1, Drum.Kick, "x...", 0.9);
    }

    private void Play(int bar, char sign)
    {
        var measure = Measures[sign];
        // In the last two bars, the tune has no second voice.
        var isFull = bar is >= 17 and < Midnight or >= Return and < End - 2;
        var tick = song.Bar(bar);
        foreach (var chord in measure.Chords.Split(' '))
        {
            var parts = chord.Split(':');
            song.Harmony.Write(tick, parts[0]);
            tick += int.Parse(parts[1]) * Notation.Beat / 2;
        }

        lead.Play(bar, measure.Tune, 0.9, under: isFull ? Under.ChordTone : Under.Nothing);
        foreach (var stroke in Notation.Steps(measure.Strokes, 1, song.BarLength))
            bell.Add(song.Bar(bar) + stroke.Start, 2 * Notation.Beat, Notation.Pitch("a4"), 0.9);
        bass.Play(bar, measure.Bass, 0.8);
        foreach (var note in Notation.Phrase(measure.Bass, song.BarLength)) kick.Add(song.Bar(bar) + note.Start, Notation.Beat, Drum.Kick, 0.8);
        // The strokes before midnight need no other beat.
        if (measure.Organ == Silent || bar is >= 29 and <= Midnight) return;

        var isBackwards = char.IsUpper(sign);
        drums.Hits(bar, 1, Drum.ClosedHat, isBackwards ? "..x.x.x." : "x.x.x...", 0.5);
        if (!measure.Strokes.Contains('x')) drums.Hits(bar, 1, Drum.HighBlock, "...x", 0.7);
        if (isFull) drums.Hits(bar, 1, Drum.Snare, isBackwards ? "..x." : ".x..", 0.7);
    }

    private static string Backwards(string words) => string.Join(' ', words.Split(' ').Reverse());

    private void Marks()
    {
        song.Dynamics((1, 1), (5, 0.9), (17, 0.95), (29, 0.9), (Midnight, 1), (32, 0.88), (Return, 0.95), (End, 1));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(17, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Climax);
        song.Phrase(Midnight, PhraseKind.Climax);
        song.Phrase(33, PhraseKind.Climax);
        song.Phrase(Return, PhraseKind.Theme, crown: true);
        song.Phrase(57, PhraseKind.Ending);

        song.Tap(2, "x.....x. | ....x... | ..x.....");
        song.Tap(5, "x..x..o. | x..x.... | x...x.x. | x...g... | x..x.... | x..x.... | x...x.x. | x....... | x...x.x. | x...x... | x....... | x...o...");
        song.Tap(18, "x..x.... | x...x.x. | x...g... | x....... | x...x... | x...x.x. | x...x... | x...x.x. | x...x.x. | x.x.x... | x...x... | x.......");
        song.Tap(Midnight, "x....... | x...o... | x...x...");
        song.Tap(34, "x.x...x. | x.x...x. | x.x.g... | x...x.x. | x.x...x. | x.x...x. | x.x...g. | x...x... | x....... | ..o..... | x.......");
        song.Tap(46, "x...x... | x.x...x. | x.x...x. | x.x.g... | x...x.x. | x.x...x. | x.x...x.");
        song.Tap(Morning, "x..x..x. | x..x..x. | x...x.x. | x...g... | x..x..x. | x..x..x. | x...x.x.");
        song.Finish(End);
    }

    /// <param name="Chords">The chords, each with its length in eighths.</param>
    /// <param name="Organ">The rhythm in which the organ plays the chords.</param>
    /// <param name="Strokes">The beats on which the clock strikes, marked <c>x</c>.</param>
    private sealed record Measure(string Tune, string Chords, string Bass, string Organ = Silent, string Strokes = "....");
}
