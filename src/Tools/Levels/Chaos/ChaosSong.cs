namespace Segno.Tools;

/// <summary>
/// In the song of the chaos level, a clock strikes into the tune. The clock has only one note, and the band plays another chord to each stroke. Before
/// midnight, the clock keeps the tune from its highest note. At midnight, the tune leaps to that note, and time turns: the tune runs backwards to
/// the first stroke of the song. It runs forwards again a beat late, then in time. At last the clock strikes the last note of the tune.
/// </summary>
public sealed class ChaosSong
{
    // The bars in which the tune begins, the clock strikes twelve, the tune runs forwards again, the tune is in time again, and the song ends.
    private const int Start = 5, Midnight = 31, Return = 45, Morning = 53, End = 61;

    // One sign for each bar from `Start` on. `abcdxyef` is the whole tune. Up to `F`, and as `X` and `Y`, capital letters are the same bars backwards.
    // From `I` to `M`, the tune is a beat late. Digits are strokes without the tune.
    private const string Form = "abcdxyefe23f" + "abcd1ghijkl4mo" + "n6" + "CBAFEYX" + "uvw75" + "GHIJKeLM" + "pqcrzqs.";

    // The bars of the tune. Each note names its octave and its length, so that a bar can also be played backwards.
    private const string Call = "a4/4 a4/8 f5/4. r/4", Answer = "e5/4 c5/8 d5/4. r/4", Climb = "c5/8 d5/4 c5/8 d5/4 e5/4", Top = "c6/4. b5/8 a5/4 r/4",
        Descent = "e5/8 d5/8 c5/8 a4/8 b4/4 g#4/4", Last = "a4/2. r/4";

    // Rhythms of the organ, which leaves the rests of the tune free.
    private const string Silent = "........", Halves = "x---x---", Long = "x-----..", Short = "x-.x--..", Late = "..x..x..", Later = "..x---x-", Reply = "..x...x.";

    private static readonly Dictionary<char, Measure> Measures = new()
    {
        ['a'] = new(Call, "Am:3 Dm:5", "a1/4. d2/4 a1/8 r/4", Short),
        ['b'] = new(Answer, "C:3 Bb:5", "c2/4. a#1/4 f1/8 r/4", Short),
        ['c'] = new(Climb, "Am:4 E7/G#:4", "a1/4 c2/4 g#1/4 e1/4", Halves),
        ['d'] = new(Top, "Am/G:4 D/F#:4", "g1/4. g1/8 f#1/4 r/4", "x---x-.."),
        ['x'] = new(Call, "F:3 Dm:5", "f1/4. d2/4 a1/8 r/4", Short),
        ['y'] = new(Answer, "C:3 G/B:5", "c2/4. b1/4 g1/8 r/4", Short),
        ['e'] = new(Descent, "Am:4 E7:4", "a1/4 c2/4 e1/4 b1/4", Halves),
        ['f'] = new(Last, "Am:8", "a1/4. e1/4 a1/8 r/4", Long),
        // The bass climbs below the strokes, back to the last note of the tune.
        ['2'] = new("", "F:4 D/F#:4", "f1/4. f1/8 f#1/4. f#1/8", Reply, "x.x."),
        ['3'] = new("", "A/G:4 G#dim7:4", "g1/4. g1/8 g#1/4 b1/4", Reply, "x..."),
        // The bass answers the stroke with the call of the tune.
        ['1'] = new("", "F:3 Dm:5", "f1/4 f1/8 d2/4. r/4", Reply, "x..."),
        // The strokes take notes of the tune, which continues above a bass that sinks by semitones.
        ['g'] = new("a4/4 a4/8 r/8 r/2", "Am:4 D7/F#:4", "a1/4. a1/8 f#1/4. f#1/8", Reply, "..x."),
        ['h'] = new("f5/4. r/8 e5/4 c5/4", "Dm/F:4 C/E:4", "f1/4. f1/8 e1/4. e1/8", Halves),
        ['i'] = new("r/2 d5/4. r/8", "F7/Eb:4 Dm:4", "d#2/4. d#2/8 d2/4. d2/8", Reply, "x..."),
        ['j'] = new(Climb, "Am/C:4 E7/B:4", "c2/4. c2/8 b1/4. b1/8", Halves),
        ['k'] = new("r/2 d5/4 e5/4", "Dm/Bb:4 E7:4", "a#1/4. a#1/8 e1/4. e1/8", Reply, "x..."),
        ['l'] = new("f5/4 e5/4 r/2", "Am:4 F:4", "a1/4. a1/8 f1/4. f1/8", Reply, "..x."),
        ['4'] = new("", "D/F#:4 A/G:4", "f#1/4. f#1/8 g1/4. g1/8", Reply, "x.x."),
        ['m'] = new(Call, "F:3 Dm:5", "f1/4. d2/4 a1/8 f1/4", Short, "xxxx"),
        ['o'] = new(Climb, "Am/E:4 E7sus4:4", "e1/4 e1/4 e1/4 e1/4", Halves, "xxxx"),
        ['n'] = new("c#6/1+2. r/4", "A:8", "a1/2. r/4", Long, "x..."),
        ['6'] = new("", "F#m:8", "f#1/2. r/4", Long, "x..."),
        // The bass, which sank below the tune, now climbs.
        ['A'] = new(Backwards(Call), "Dm:5 Am:3", "d2/4. f1/4 a1/4.", Late, "x..."),
        ['B'] = new(Backwards(Answer), "Dm/Bb:5 C:3", "a#1/4. f1/4 c2/4.", Late, "x..."),
        ['C'] = new(Backwards(Climb), "E7/G#:4 Am:4", "g#1/4 e1/4 a1/4 c2/4", Halves),
        ['F'] = new(Backwards(Last), "F:8", "f1/4. c2/4 f1/4.", Late, "x.x."),
        ['E'] = new(Backwards(Descent), "E7:4 Am:4", "e1/4 g#1/4 a1/4 c2/4", Halves),
        ['Y'] = new(Backwards(Answer), "Dm/B:5 C:3", "b1/4. d2/4 c2/4.", Late, "x..."),
        ['X'] = new(Backwards(Call), "Dm:5 F:3", "d2/4. a1/4 f1/4.", Late, "x..."),
        // The music box plays alone above the bass. The next stroke is the first one of the song again.
        ['u'] = new("", "Dm:8", "d2/1"),
        ['v'] = new("", "F:8", "f1/1"),
        ['w'] = new("", "Am:8", "a1/1"),
        ['7'] = new("", "Dm:8", "d2/2. r/4"),
        ['5'] = new("", "Am:8", "", Silent, "x..."),
        // The tune runs forwards again.
        ['G'] = new(Climb, "F:4 C/E:4", "f1/4. f1/8 e1/4. e1/8", Halves),
        ['H'] = new("f5/2 d5/2", "Dm:4 G:4", "d2/4. d2/8 g1/4. g1/8", Halves),
        ['I'] = new("r/4 a4/4. a4/8 f5/4", "F:6 Dm:2", "f1/4. c2/4. d2/4", Later, "x..."),
        ['J'] = new("r/4 e5/4. c5/8 d5/4", "Am/C:6 G/B:2", "c2/4. e1/4. b1/4", Later, "x..."),
        ['K'] = new("r/4 c6/4 a5/2", "Am:4 D/F#:4", "a1/4. a1/8 f#1/4. f#1/8", "..x-x---", "x..."),
        ['L'] = new("r/4 c5/4. c5/8 a5/4", "F:6 Dm:2", "f1/4. c2/4. d2/4", Later, "x..."),
        ['M'] = new("r/4 b4/4. b4/8 g#5/4", "B7:6 E7:2", "b1/4. f#1/4. e1/4", Later, "x..."),
        // The strokes fall into the rests of the tune.
        ['p'] = new(Call, "Am:3 Dm:5", "a1/4. d2/4 a1/8 r/4", Short, "...x"),
        ['q'] = new(Answer, "C:3 D7/F#:5", "c2/4. f#1/4 d2/8 r/4", Short, "...x"),
        ['r'] = new(Top, "Am/G:4 D/F#:4", "g1/4. g1/8 f#1/4 r/4", "x---x-..", "...x"),
        ['z'] = new(Call, "F:3 Dm:5", "f1/4. d2/4 a1/8 r/4", Short, "...x"),
        // The last note of the tune is missing.
        ['.'] = new("", "E:8", ""),
        ['s'] = new("e5/8 d5/8 c5/8 a4/8 b4/4 g#4/4+2 r/2", "F:4 E7:4", "f1/4 a1/4 e1/4 r/4", Halves),
    };

    private readonly Song song = new("Chaos", 160, "a b c d e f g") { Hall = 1.8, Ring = 4.5, EchoBeats = 1.5 };
    private readonly Voice lead, organ, bell, box, bass, kick, drums;

    private ChaosSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SquareLead) { Pan = 0.06, Room = 0.14, Echo = 0.1, LowCut = 180 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -8, Pan = -0.15, Room = 0.2, LowCut = 160 });
        bell = song.Add(new Voice(song, "bell", FontInstrument.TubularBells) { Level = -2, Room = 0.35, LowCut = 160, Looseness = 0 });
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
        script.AnswerTheClock();
        script.Marks();
        return script.song;
    }

    // The song begins and ends with a stroke. Before the tune, the pendulum swings once in three beats, through the notes of the tune's first two bars.
    private void Clock()
    {
        song.Harmony.Write(song.Bar(1), "Am");
        bell.Play(1, "a4/1", 0.8);
        box.Play(2, "f6/4 a5/4 r/4 e6/4 a5/4 r/4 c6/4 a5/4 r/4 d6/4 a5/4 r/4", 0.8);
        // Time runs back to the beginning of the song, and the pendulum stops.
        box.Play(Return - 5, "a5/4 d6/4 r/4 a5/4 | c6/2 a5/2 | e6/1 | a5/2 f6/2", 0.9);
        song.Harmony.Write(song.Bar(End), "Am");
        bell.Play(End, "a4/1", 1);
        bass.Play(End, "a1/1", 0.8);
        kick.Hits(End, 1, Drum.Kick, "x...", 0.9);
    }

    // After the strokes before midnight, somebody else answers each time. At last the music box strikes like a small clock.
    private void AnswerTheClock()
    {
        box.Play(15, "r/2 d6/8 b5 g#5 b5", 0.8).Play(24, "r/4 a5/8 c6 r/2", 0.8).Play(28, "r/4 a6 r a6", 0.9);
        drums.Hits(22, 1, Drum.HighBlock, "......x.", 0.8).Hits(22, 1, Drum.LowBlock, ".......x", 0.8).Hits(26, 1, Drum.Snare, "..xx....", 0.7);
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

        var isBackwards = bar is > Midnight and < Return;
        lead.Play(bar, measure.Tune, 0.9, under: isFull ? Under.ChordTone : Under.Nothing);
        if (isBackwards) box.Play(bar, measure.Tune, 0.9, 12);
        foreach (var stroke in Notation.Steps(measure.Strokes, 1, song.BarLength))
            bell.Add(song.Bar(bar) + stroke.Start, 2 * Notation.Beat, Notation.Pitch("a4"), 0.9);
        bass.Play(bar, measure.Bass, 0.8);
        foreach (var note in Notation.Phrase(measure.Bass, song.BarLength)) kick.Add(song.Bar(bar) + note.Start, Notation.Beat, Drum.Kick, 0.8);
        if (measure.Organ == Silent || bar is Midnight or Midnight + 1) return;

        drums.Hits(bar, 1, Drum.ClosedHat, isBackwards ? ".xx.xx.x" : "x.xx.xx.", 0.42);
        if (!measure.Strokes.Contains('x')) drums.Hits(bar, 1, Drum.HighBlock, "...x", 0.7);
        if (isFull) drums.Hits(bar, 1, Drum.Snare, isBackwards ? "..x." : ".x..", 0.62);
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
        song.Tap(34, "x.x...x. | x.x...x. | x.x.g... | x...x... | x.x...x. | x.x...x. | x.x...g. | x...x... | x....... | ..o..... | x.......");
        song.Tap(46, "x...x... | x.x...x. | x.x...x. | x.x.g... | x...x.x. | x.x...x. | x.x...x.");
        song.Tap(Morning, "x..x..x. | x..x..x. | x...x.x. | x...g... | x..x..x. | x..x..x. | x...x.x.");
        song.Finish(End);
    }

    /// <param name="Chords">The chords, each with its length in eighths.</param>
    /// <param name="Organ">The rhythm in which the organ plays the chords.</param>
    /// <param name="Strokes">The beats on which the clock strikes, marked <c>x</c>.</param>
    private sealed record Measure(string Tune, string Chords, string Bass, string Organ = Silent, string Strokes = "....");
}
