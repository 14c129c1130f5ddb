namespace Segno.Tools;

/// <summary>
/// In the song of the chaos level, a clock strikes the last note of the tune. The clock has only one note, and the band puts another chord below it each
/// time. Before midnight, the clock takes one more note from the tune in each bar. The thirteenth stroke turns time, and the tune runs backwards to the
/// first stroke of the song. At the end, the tune sounds forwards and backwards at once.
/// </summary>
public sealed class ChaosSong
{
    // Numbers of bars. Counted from bar 24, the stroke at `Midnight` is the twelfth one, and the stroke at `Thirteen` is the next one.
    private const int Start = 5, Hurry = 29, Midnight = 31, Thirteen = 33, Again = 45, Morning = 53, End = 61;

    // One sign for each bar from `Start` on. `abcdefg` is the tune. Capital letters are the same bars backwards. Digits and the other letters are explained
    // at their bars.
    private const string Form = "abcdefg1g2h3" + "ibjdekg4lmno" + "pq56" + "7GFEDCBAxyz_" + "abrscduv" + "tbcdefg.";

    // The bars of the tune. Each note names its octave and its length, so that a bar can also be played backwards.
    private static readonly string[] Tune =
    [
        "e5/4. d5/8 c5/4 a4/4", "b4/4. d5/8 g5/2", "f5/4. e5/8 c5/4 a4/4", "b4/4. e5/8 g#5/2",
        "b5/4. a5/8 g#5/4 e5/4", "a5/4. g5/8 f5/4 c5/4", "g5/4. f5/8 d5/4 b4/4",
    ];

    // Rhythms of the organ.
    private const string Silent = "........", Short = "x-.x--..", Firm = "x-.xx-x-", Held = "x--xx---",
        Late = "x-x-.x--", Reply = "..x...x.", Between = ".x.x.x.x", Taken = "x-.x-..x";

    private static readonly Dictionary<char, Measure> Measures = new()
    {
        // The bass falls from a to e and climbs back. The harmony of the tune is therefore the same backwards.
        ['a'] = new(Tune[0], "Am:8", "a1/4. a1/8 e1/4 c2/4", Short),
        ['b'] = new(Tune[1], "G7:8", "g1/4. g1/8 b1/4 a1/8 g1/8", Held),
        ['c'] = new(Tune[2], "F:8", "f1/4. f1/8 a1/4 c2/4", Short),
        ['d'] = new(Tune[3], "E7:8", "e1/4. e1/8 b1/4 a1/8 g#1/8", Held),
        ['e'] = new(Tune[4], "E7:8", "e1/4. e1/8 b1/4 g#1/4", Firm),
        ['f'] = new(Tune[5], "F:8", "f1/4. f1/8 c2/4 a1/4", Firm),
        ['g'] = new(Tune[6], "G7:8", "g1/4. g1/8 b1/4 d2/4", Firm),
        // The tune tries three times to end. Its first note rises by a semitone before the chord of the stroke is the right one.
        ['1'] = new("", "F:8", "f1/4. f1/8 c2/4 f1/4", Reply, "x---"),
        ['2'] = new("", "D/F#:8", "f#1/4. f#1/8 d2/4 f#1/4", Reply, "x---"),
        ['h'] = new("g#5/4. f5/8 d5/4 b4/4", "E7b9:8", "e1/4. e1/8 b1/4 e1/4", Firm),
        ['3'] = new("", "Am:8", "a1/4. a1/8 e1/4 a1/4", Reply, "x---"),
        // The clock strikes wherever the tune comes to its note.
        ['i'] = new(Shared(Tune[0]), "Am:6 D7/F#:2", "a1/4. a1/8 e1/4 f#1/4", Taken, "...x"),
        ['j'] = new(Shared(Tune[2]), "F:6 B7:2", "f1/4. f1/8 a1/4 b1/4", Taken, "...x"),
        ['k'] = new("r/4. g5/8 f5/4 c5/4", "Dm7:8", "d2/4. d2/8 a1/4 f1/4", Firm, "x..."),
        ['4'] = new("", "Bbmaj7:8", "a#1/4. a#1/8 f1/4 a#1/4", Reply, "x---"),
        // The clock takes one more note in each bar, above a bass that climbs.
        ['l'] = new("g5/4. f5/8 d5/4 r/4", "G7/B:6 Am/C:2", "b1/4. b1/8 b1/4 c2/4", Taken, "...x"),
        ['m'] = new("g5/4. f5/8 r/2", "A7/C#:4 Dm:2 D#dim7:2", "c#2/4. c#2/8 d2/4 d#2/4", "x-.x.x.x", "..xx"),
        ['n'] = new("g5/4 r/2.", "C/E:2 F:2 D7/F#:2 A7/G:2", "e2/4 f2/4 f#2/4 g2/4", Between, ".xxx"),
        ['o'] = new("", "Am:2 Bbmaj7:2 B7:2 E7sus4:2", "a2/4 a#2/4 b2/4 e2/4", Between, "xxxx"),
        // The first half of the tune hurries by at double speed.
        ['p'] = new("e5/8. d5/16 c5/8 a4/8 b4/8. d5/16 g5/4", "Am:4 G7:4", "a1/4 e1/4 g1/4 d2/4", "x---x---"),
        ['q'] = new("f5/8. e5/16 c5/8 a4/8 b4/8. e5/16 g#5/4", "F:4 E7:4", "f1/4 a1/4 e1/4 b1/4", "x---x---"),
        // The stroke rings on while its chord sinks by a semitone.
        ['5'] = new("", "F#m:8", "f#1/1", "x-------", "x---"),
        ['6'] = new("", "F:8", "f1/1", "x-------"),
        ['7'] = new("", "Dm:8", "d2/4. d2/8 a1/4 d2/4", Reply, "x---"),
        ['G'] = new(Backwards(Tune[6]), "G7:8", "g1/4 b1/4 d2/8 g1/4.", Late),
        ['F'] = new(Backwards(Tune[5]), "F:8", "f1/4 a1/4 c2/8 f1/4.", Late),
        ['E'] = new(Backwards(Tune[4]), "E7:8", "e1/4 b1/4 e2/8 e1/4.", Late),
        ['D'] = new(Backwards(Tune[3]), "E7:8", "e1/2 b1/8 e1/4.", "x---.x--"),
        ['C'] = new(Backwards(Shared(Tune[2])), "F#m7b5:2 F:6", "f#1/4 f1/4 c2/8 a1/4.", Late, "x..."),
        ['B'] = new(Backwards(Tune[1]), "G7:8", "g1/2 b1/8 g1/4.", "x---.x--"),
        ['A'] = new(Backwards(Shared(Tune[0])), "D7/F#:2 Am/E:6", "f#1/4 e1/4 a1/8 e1/4.", Late, "x..."),
        // The pendulum swings backwards above the bass of the tune.
        ['x'] = new("", "Am:8", "a1/4. a1/8 e1/4 a1/4", "x......."),
        ['y'] = new("", "Am/G:8", "g1/4. g1/8 e1/4 g1/4", "x......."),
        ['z'] = new("", "Fmaj7:8", "f1/4. f1/8 c2/4 f1/4", "x......."),
        ['_'] = new("", "Am:8", "a1/4 c2/4 d2/4 e2/4", Silent, "x---"),
        // The clock sings the tune in the right rhythm on its only note, and the bass plays the right notes. Where even the chord does not help, the clock
        // is silent.
        ['r'] = new("", "Am/E:3 D:1 Am/C:2 Am:2", "e2/4. d2/8 c2/4 a1/4", ".x-..x.x", "x--xx-x-"),
        ['s'] = new("", "B7:3 D:1 Am/G:4", "b1/4. d2/8 g2/2", ".x-..x--", "x--xx---"),
        ['u'] = new("", "F:3 Am/E:1 Am/C:2 Am:2", "f2/4. e2/8 c2/4 a1/4", ".x-..x.x", "x--xx-x-"),
        ['v'] = new("", "B7:3 E7sus4:1 E7/G#:4", "b1/4. e2/8 g#2/2", ".x-.x---", "x--x...."),
        // The stroke is the beginning of the tune that runs backwards. The forward one waits for it in its last bar.
        ['t'] = new(Tune[0], "Am:8", "a1/4. a1/8 e1/4 c2/4", Short, "x---"),
        ['.'] = new("", "Am:8", ""),
    };

    private readonly Song song = new("Chaos", 160, "a b c d e f g") { Hall = 1.8, Ring = 4.5, EchoBeats = 1.5 };
    private readonly Voice lead, organ, bell, box, bass, kick, drums;

    private ChaosSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SquareLead) { Level = 0.8, Pan = 0.06, Room = 0.14, Echo = 0.1, LowCut = 180 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -10, Pan = -0.15, Room = 0.2, LowCut = 160 });
        bell = song.Add(new Voice(song, "bell", FontInstrument.TubularBells) { Level = -2.5, Room = 0.35, LowCut = 160, Looseness = 0 });
        box = song.Add(new Voice(song, "music box", FontInstrument.MusicBox) { Level = -3, Pan = -0.25, Room = 0.25, Echo = 0.1, LowCut = 250 });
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

    // The song begins and ends with a stroke. Before the tune, the pendulum swings once in three beats.
    private void Clock()
    {
        const string pendulum = "e6/4 a5/4 r/4 c6/4 a5/4 r/4 b5/4 a5/4 r/4 g#5/4 a5/4 r/4";
        song.Harmony.Write(song.Bar(1), "Am");
        bell.Play(1, "a4/1", 0.8);
        box.Play(2, pendulum, 0.8);
        box.Play(Again - 4, Backwards(pendulum), 0.9);
        // The tune runs backwards above itself, and its last bar sounds alone.
        box.Play(Morning + 1, string.Join(" | ", Tune.Reverse().Select(Backwards)), 0.5, 12);
        song.Harmony.Write(song.Bar(End), "Am");
        bell.Play(End, "a4/1", 1);
        bass.Play(End, "a1/1", 0.8);
        kick.Hits(End, 1, Drum.Kick, "x...", 0.9);
    }

    private void Play(int bar, char sign)
    {
        var measure = Measures[sign];
        var isFull = bar is >= 17 and < Midnight or >= Again;
        var tick = song.Bar(bar);
        foreach (var chord in measure.Chords.Split(' '))
        {
            var parts = chord.Split(':');
            song.Harmony.Write(tick, parts[0]);
            tick += int.Parse(parts[1]) * Notation.Beat / 2;
        }

        var isBackwards = bar is >= Thirteen and < Again;
        lead.Play(bar, measure.Tune, 0.9, under: isFull ? Under.ChordTone : Under.Nothing);
        if (isBackwards) box.Play(bar, measure.Tune, 0.9, 12);
        foreach (var stroke in Notation.Steps(measure.Strokes, 1, song.BarLength))
            bell.Add(song.Bar(bar) + stroke.Start, bar == Midnight ? 2 * song.BarLength : stroke.Length, Notation.Pitch("a4"), 0.9);
        bass.Play(bar, measure.Bass, 0.8);
        foreach (var note in Notation.Phrase(measure.Bass, song.BarLength)) kick.Add(song.Bar(bar) + note.Start, Notation.Beat, Drum.Kick, 0.8);
        if (measure.Organ == Silent || bar is Midnight or Midnight + 1) return;

        drums.Hits(bar, 1, Drum.ClosedHat, isBackwards ? ".xx.xx.x" : "x.xx.xx.", 0.42);
        if (!measure.Strokes.Contains('x')) drums.Hits(bar, 1, Drum.HighBlock, "...x", 0.7);
        if (isFull) drums.Hits(bar, 1, Drum.Snare, ".x.x", 0.62);
        if (isBackwards) drums.Hits(bar, 1, Drum.Snare, "..x.", 0.62);
    }

    // Leaves out the notes that the clock can strike.
    private static string Shared(string words) => words.Replace("a4", "r");

    private static string Backwards(string words) => string.Join(' ', words.Split(' ').Reverse());

    private void Marks()
    {
        song.Dynamics((1, 1), (5, 0.9), (17, 0.95), (Hurry, 0.9), (Midnight, 1), (32, 0.88), (Again, 0.95), (End, 1));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(17, PhraseKind.Variation, crown: true);
        song.Phrase(Hurry, PhraseKind.Climax);
        song.Phrase(Midnight, PhraseKind.Climax);
        song.Phrase(Thirteen, PhraseKind.Climax);
        song.Phrase(Again, PhraseKind.Theme, crown: true);
        song.Phrase(57, PhraseKind.Ending);

        song.Tap(2, "x.....x. | ....x... | ..x.....");
        song.Tap(5, "x...x.x. | x...x.o. | x...x.x. | x...g... | x...x.x. | x...x.x. | x...x.x. | x....... | x...x.x. | x....... | x...x.x. | x...o...");
        song.Tap(18, "x...x... | x...x.x. | x...g... | x...x.x. | x...x.x. | x...x.x. | x....... | x...x.x. | x...x.x. | x.x.x.x. | x.x.x... | x.......");
        song.Tap(Midnight, "x....... | x...o... | x...x...");
        song.Tap(34, "x.x..x.. | x.x..x.. | x.x..g.. | x....x.. | x.x..g.. | x....x.. | x.x..x.. | ..x..... | x....... | ....o... | x.......");
        song.Tap(46, "x...x... | x...x.x. | x...x... | x...x.x. | x...g... | x...x.x. | x...x...");
        song.Tap(Morning, "x...x.x. | x...x... | x...x.x. | x...g... | x...x.x. | x...x.x. | x...x.x.");
        song.Finish(End);
    }

    /// <param name="Chords">The chords, each with its length in eighths.</param>
    /// <param name="Organ">The rhythm in which the organ plays the chords.</param>
    /// <param name="Strokes">The steps on which the clock strikes, marked <c>x</c>.</param>
    private sealed record Measure(string Tune, string Chords, string Bass, string Organ = Silent, string Strokes = "....");
}
