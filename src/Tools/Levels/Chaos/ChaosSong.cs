namespace Segno.Tools;

/// <summary>
/// The song of the chaos level is a mirror with its axis at midnight. A clock has only the note a, and takes this note out of the tune. Its twelfth stroke
/// takes the last one. From there, the clock and the drums run backwards below a second tune. The song ends with its first bars backwards.
/// </summary>
public sealed class ChaosSong
{
    // Numbers of bars.
    private const int Eaten = 17, Dark = 29, Midnight = 31, Whole = 45, Close = 57, End = 61;

    // The words of the tune: "Who took the morning out of my day? Clock, give it back!"
    private const string Question = "a4/2. b/8 c5 | e/4. d/8 c/4 b4";

    private static readonly Line[] tune =
    [
        new("a4/2. b/8 c5", "Am", "a1/4. a/8 e/4 a", "x-.x--x-"),
        new("e5/4. d/8 c/4 b4", "C/G", "g1/4. g/8 c2/4 g1", "x-.x--x-"),
        new("a4/4 f5/2 e/4", "F", "f1/4. f/8 a/4 f", "x-.x--x-"),
        new("d5/4. c/8 b4/2", "E7", "e1/4 g# b d2", "x-.x--x-"),
    ];

    private static readonly Line[] answer =
    [
        .. tune[..2],
        new("a4/4 f5/2 d/4", "Dm/F", "f1/4. f/8 a/4 d", "x-.x--x-"),
        new("c5/4 b4 a/2", "Am/E E7 Am Am", "e1/4 e a/4. a/8", "x-x-x---"),
    ];

    // The tune climbs to its highest note while the bass descends.
    private static readonly Line[] climb =
    [
        new("c5/4. d/8 e/4 f", "F", "f1/4. f/8 a/4 f", "x-.x--x-"),
        new("g5/2. e/4", "C/E", "e1/4. e/8 g/4 e", "x-.x--x-"),
        new("f5/4. g/8 a/4 b", "Dm Dm Dm G/D", "d1/4. d/8 a/4 d", "x-.x--x-"),
        new("c6/2 b5", "Am/E Am/E E7 E7", "e1/4 e e g#", "x---x---"),
    ];

    private readonly Song song = new("Chaos", 160, "a b c d e f g") { Hall = 1.8, Ring = 4.5, EchoBeats = 1.5 };
    private readonly Voice lead, organ, bell, box, bass, kick, drums;

    private ChaosSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SquareLead) { Level = 0.8, Pan = 0.06, Room = 0.14, Echo = 0.1, LowCut = 180 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -10, Pan = -0.15, Room = 0.2, LowCut = 160 });
        bell = song.Add(new Voice(song, "bell", FontInstrument.TubularBells) { Level = -2.5, Room = 0.35, LowCut = 160, Looseness = 0 });
        box = song.Add(new Voice(song, "music box", FontInstrument.MusicBox) { Level = -1.5, Pan = -0.25, Room = 0.25, Echo = 0.1, LowCut = 250 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.SynthBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -2, Room = 0.12, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new ChaosSong();
        script.Strike();
        script.Sing();
        script.EatOwnNote();
        script.EatOthers();
        script.Remember();
        script.TurnBack();
        script.Wake();
        script.SingAgain();
        script.StrikeBackwards();
        script.Form();
        script.Tap();
        return script.song;
    }

    // The band strikes every three beats. After each stroke, all run down.
    private void Strike()
    {
        const string run = "a5/4 e/8 d c b4 a g | g5/4 d/8 c b4 g f5/4 | c/8 a4 g f a5/4 f/8 e | d a4 b5/4 g#/8 f e d";
        song.Harmony.Write(song.Bar(1), "Am | G G G F | F F Dm Dm | Dm E7sus4 E7 E7");
        Run(1, run);
        foreach (var beat in new[] { 0, 4, 7, 10, 13 }) StrikeAll(1, beat);
    }

    // All run up to each stroke. The strokes are as far from the end as those of the first bars are from the beginning.
    private void StrikeBackwards()
    {
        const string run = "e5/8 d e f g#/4 b/8 a4 | d5/8 e f/4 a/8 f4 g a | c5/4 f/8 g4 b c5 d/4 | g5/8 g4 a b c5 d e/4";
        song.Harmony.Write(song.Bar(Close), "Am E7 E7 E7sus4 | Dm Dm Dm F | F F F G G G G G | G Am Am Am | Am");
        Run(Close, run);
        foreach (var beat in new[] { 0, 3, 6, 9, 12, 16 }) StrikeAll(Close, beat);
        lead.Play(End, "a5/1", 0.9, under: Under.ChordTone);
        bass.Play(End, "a1/1", 0.9);
    }

    private void Run(int bar, string notes)
    {
        lead.Play(bar, notes, 0.9);
        box.Play(bar, notes, 0.7, 12);
        bass.Play(bar, notes, 0.85, -36);
        drums.Hits(bar, 4, Drum.ClosedHat, "xxxxxxxx", 0.4);
    }

    private void StrikeAll(int bar, int beat)
    {
        var place = bar + beat / 4.0;
        var tick = song.Bar(place);
        bell.Add(tick, 2 * Notation.Beat, Notation.Pitch("a4"), 0.95);
        foreach (var pitch in song.Harmony.At(tick).Voicing([], Notation.Pitch("e3"), 3)) organ.Add(tick, Notation.Beat, pitch, 0.8);
        kick.Add(tick, Notation.Beat, Drum.Kick, 0.9);
        drums.Add(tick, Notation.Beat, Drum.Snare, 0.75);
        drums.Add(tick, Notation.Beat, Drum.Crash, 0.45);
    }

    private void Sing()
    {
        PlayLines(5, tune);
        PlayLines(9, answer);
        PlayLines(13, climb);
        bell.Play(12, "r/2 a4", 0.85);
    }

    private void PlayLines(int bar, Line[] lines, Under under = Under.Nothing)
    {
        foreach (var (i, (notes, chords, ground, rhythm)) in lines.Index())
        {
            song.Harmony.Write(song.Bar(bar + i), chords);
            lead.Play(bar + i, notes, 0.9, under: under);
            organ.Chords(bar + i, 1, rhythm, 0.6, "e3");
            PlayGround(bar + i, ground);
            drums.Hits(bar + i, 1, Drum.ClosedHat, "x.xx.xx.", 0.42).Hits(bar + i, 1, Drum.Snare, ".x.x", 0.62);
        }
    }

    private void PlayGround(int bar, string notes, double loudness = 0.8)
    {
        bass.Play(bar, notes, loudness);
        foreach (var note in Notation.Phrase(notes, song.BarLength)) kick.Add(song.Bar(bar) + note.Start, note.Length, Drum.Kick, loudness);
    }

    // The clock takes its own note wherever the tune comes to it. In bar 21, it also takes the two notes behind, and keeps only their rhythm.
    private void EatOwnNote()
    {
        song.Harmony.Write(song.Bar(17), "Fmaj7 | C/E | Dm | E7 | Fmaj7 | C/E | Dm | E7 E7 Am Am");
        lead.Play(17, "r/2. b4/8 c5 | e/4. d/8 c/4 b4 | r/4 f5/2 e/4 | d/4. c/8 b4/2", 0.7);
        box.Play(21, "r/1 | e6/4. d/8 c/4 b5 | r/4 f6/2 d/4 | c/4 b5 r/2", 0.98);
        bell.Play(17, "a4/2. r/4 | r/1 | a/4 r/2. | r/1 | a/2. a/8 a | r/1 | a/4 r/2. | r/2 a", 0.66);
        organ.Chords(17, 8, "..x-x-..", 0.46, "e3");
        PlayGround(17, "f1/4. a/4 f/4. | e g/4 e/4. | d a/4 d/4. | e b/4 e/4. | f a/4 f/4. | e g/4 e/4. | d a/4 d/4. | e/2 a", 0.75);
        drums.Hits(17, 4, Drum.ClosedHat, "x.xxxx.x", 0.36).Hits(21, 4, Drum.ClosedHat, "x..xx..x", 0.34);
    }

    // The clock strikes eleven times below the climb.
    private void EatOthers()
    {
        song.Harmony.Write(song.Bar(25), "F | Am7/E | Dm7 | Am/E Am/E E7sus4 E7");
        box.Play(25, string.Join(" | ", climb.Select(line => line.Notes)), 0.98, 12);
        bell.Play(25, "a4/2 a/4 a | a a a/2 | a a/4 a | a a r/2", 0.5);
        bass.Play(25, "f1/2 f | e e | d d | e e", 0.7);
        organ.Chords(25, 4, "..x---..", 0.4, "e3");
        drums.Hits(25, 6, Drum.HighBlock, "x.x.", 0.35).Hits(25, 6, Drum.LowBlock, ".x.x", 0.35);
    }

    // The next note of the tune would be an a. It is the stroke of midnight.
    private void Remember()
    {
        song.Harmony.Write(song.Bar(Dark), "Am | C/G");
        box.Play(Dark, Question, 0.75, 12);
        organ.Hold(Dark, 2, 0.3, "e3", 3);
        bass.Play(Dark, "a1/1 | g", 0.45);
    }

    // Copies the clock and the drums backwards. The twelfth stroke lies on the axis.
    private void TurnBack()
    {
        const int step = Notation.Beat / 4;
        var (from, turn) = (song.Bar(Eaten), song.Bar(Midnight));
        // Players release a note a little early. Rounding down to a sixteenth corrects the beginning of the reversed note.
        foreach (var voice in new[] { bell, kick, drums })
            foreach (var note in voice.Notes.Where(note => note.Start >= from).ToArray())
                voice.Add((2 * turn - note.End) / step * step, note.Length, note.Pitch, note.Loudness);
        bell.Play(Midnight, "a4/1", 0.8);
    }

    // The music box plays its last two bars backwards. Then the second tune begins.
    private void Wake()
    {
        const string rise = "r/4 f5 g a | g/2. e/4 | r/4 d e f | d/2. r/4", onwards = "r/4 f5 g a | b/2. g/4 | c6/4. b5/8 a/4 g | a/1";
        const string down = "f5/2 e/4 d | e/2. c/4 | d/4. c/8 b4/4 a | b/2 e5";
        song.Harmony.Write(song.Bar(Midnight), "Fmaj7 | Am/C | Fmaj7 | C/E | Dm7 | G | Fmaj7 | G | Am Am Am/G Am/G | F | Dm7 | Am/C | Bm7b5 | E7sus4");
        box.Play(Midnight, "b5/4 c6 d/8 e/4. | c/8 b5 a/2.", 0.75).Play(33, rise, 0.9, 12).Play(37, onwards, 0.95, 12).Play(41, down, 0.8, 12);
        lead.Play(37, onwards, 0.62).Play(41, down, 0.8);
        organ.Hold(Midnight, 6, 0.34, "e3", 3).Chords(37, 8, "..x-x-..", 0.48, "e3");
        bass.Play(Midnight, "f1/1 | c2 | f1/2 f | e e | d d | g g", 0.6)
            .Play(37, "f1/4. a/4 f/4. | g b/4 g/4. | a a/4 g/4. | f a/4 f/4. | d a/4 d/4. | c2 e/4 c/4. | b1 d2/4 b1/4. | e/4 e e e", 0.78);
    }

    // The clock strikes together with the tune, and takes nothing. The tune comes home upwards.
    private void SingAgain()
    {
        PlayLines(Whole, tune);
        PlayLines(49, climb);
        PlayLines(53, [.. answer[..3], answer[3] with { Notes = "e5/4 g# a/2", Chords = "E7 E7 Am Am" }], Under.ChordTone);
        box.Play(Whole, "r/4 e6/8 d c/4 r | r/1 | r | r/2 g#6/8 b a g#", 0.6)
            .Play(49, "a6/2. g/4 | e/2. g/4 | a/2 f | e g#", 0.62)
            .Play(53, "r/4 e6/8 d c/4 r", 0.6);
        foreach (var bar in new[] { Whole, 47, 53, 55 }) bell.Play(bar, "a4/2 r", 0.85);
        bell.Play(56, "r/2 a4", 0.85);
    }

    private void Form()
    {
        song.Dynamics((1, 0.9), (4.99, 0.9), (5, 1), (16, 1), (17, 0.95), (25, 0.92), (Dark, 0.87), (33, 0.87), (44, 0.95), (Whole, 1), (Close, 0.95));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(Eaten, PhraseKind.Variation, crown: true);
        song.Phrase(Dark, PhraseKind.Bridge);
        song.Phrase(Midnight, PhraseKind.Bridge);
        song.Phrase(33, PhraseKind.Variation);
        song.Phrase(Whole, PhraseKind.Theme, crown: true);
        song.Phrase(Close, PhraseKind.Ending);
        song.Finish(End);
    }

    private void Tap()
    {
        song.Tap(2, "x.....x. | ....x... | ..x.....");
        song.Tap(5, "x.....x. | x...x.o. | x.x..... | x...g... | x.....x. | x...x... | x.x...x. | x.x.x... | x...x.x. | x.....x. | x...x.x. | x...o...");
        song.Tap(18, "x...x... | x.x..... | x...g... | x.....x. | x...x... | x.x...x. | x.x.x... | x...x.x. | x.....x. | x...x... | x...x...");
        song.Tap(Dark, "x....... | ....x... | x....... | ..o.....");
        song.Tap(33, "..x.x.x. | x.....x. | ..x.x.x. | x....... | ..x.x.x. | x.....g. | x.....x. | g....... | x...x.x. | x....... | ....o... | x.......");
        song.Tap(46, "x...x... | x.x..... | x...g... | x...x.x. | x.....x. | x...x.x. | x...g...");
        song.Tap(53, "x.....x. | x...x... | x.x...x. | x.x.x...");
        song.Tap(Close, "x.....x. | ....x... | ..x..... | x.......");
    }

    /// <summary>A bar of a tune, with the bass and the rhythm of the organ below it.</summary>
    private readonly record struct Line(string Notes, string Chords, string Ground, string Rhythm);
}
