namespace Segno.Tools;

/// <summary>
/// The song of the chaos level is a mirror with its axis at midnight. A clock has only the note a, and takes this note out of the tune, while the bass sinks by
/// a semitone with each bar. Its twelfth stroke takes the last note. From there, the clock, the drums and the bass notes come back in reverse order below a
/// second tune. When the first tune returns, a music box plays each of its bars backwards at the same time.
/// </summary>
public sealed class ChaosSong
{
    // Numbers of bars.
    private const int Eaten = 17, Strokes = 25, Dark = 29, Midnight = 31, Whole = 45, Close = 57, End = 61;

    // The words of the tune: "Tick, tock, tick, tock, where did you put the morning? Give it back to me!"
    private static readonly Line[] tune =
    [
        new("e5/4. a4/8 e5/4 a4", "Am", "a1/4. a/8 e/4 a", "x-.x--x-"),
        new("d5/8 c b4 c5 d/4 e", "G/B", "b1/4. b/8 g/4 b", "x-.x--x-"),
        new("f5/2. a4/4", "Dm", "d2/4. d/8 a1/4 d2", "x-.x--x-"),
        new("e5/8 d c d b4/2", "E7", "e2/4 d b1 g#", "x-.x--x-"),
    ];

    private static readonly Line[] answer =
    [
        tune[0] with { Chords = "Fmaj7", Ground = "f1/4. f/8 a/4 f" },
        tune[1] with { Chords = "G", Ground = "g1/4. g/8 b/4 g" },
        new("g5/2. a4/4", "A7/C#", "c#2/4. c#/8 a1/4 c#2", "x-.x--x-"),
        new("f5/8 e d b4 a/2", "Dm E7 Am Am", "d2/4 e1 a/4. a/8", "x-x-x---"),
    ];

    // The tune climbs through chords that lead on.
    private static readonly Line[] climb =
    [
        new("r/4 c#5 e g", "A7/C#", "c#2/4 e c# a1", ".x.x.x.x"),
        new("f5/2. d/4", "Dm", "d2/4 f d a1", ".x.x.x.x"),
        new("r/4 d#5 f# a", "B7/D#", "d#2/4 f# d# b1", ".x.x.x.x"),
        new("g#5/2 b", "E7", "e2/4 e e g#", "x---x---", "x.x...xx"),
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
        script.GiveBack();
        script.SingAgain();
        script.StrikeBackwards();
        script.Form();
        script.Tap();
        return script.song;
    }

    // The band strikes every three beats. Between the strokes, all swing like a pendulum.
    private void Strike()
    {
        const string run = "a5/4 e/8 a4 e5 a4 e5 a4 | g5/4 d/8 g4 d5 g4 f5/4 | c/8 f4 c5 f4 a5/4 d/8 a4 | d5 a4 b5/4 e/8 b4 g# b";
        song.Harmony.Write(song.Bar(1), "Am | G G G F | F F Dm Dm | Dm E7sus4 E7 E7");
        Run(1, run);
        foreach (var beat in new[] { 0, 4, 7, 10, 13 }) StrikeAll(1, beat);
    }

    // All run up to each stroke. The strokes are as far from the end as those of the first bars are from the beginning.
    private void StrikeBackwards()
    {
        const string run = "b4/8 e5 b4 e5 b/4 a4/8 d5 | a4 d5 a/4 f4/8 c5 f4 c5 | f/4 g4/8 d5 g4 d5 g/4 | a4/8 e5 a4 e5 a4 e5 a/4";
        song.Harmony.Write(song.Bar(Close), "E7sus4 E7sus4 E7sus4 Dm | Dm Dm F F | F G G G | Am | A");
        Run(Close, run);
        foreach (var beat in new[] { 0, 3, 6, 9, 12, 16 }) StrikeAll(Close, beat);
        // The only plain A major chord of the song.
        lead.Play(End, "e5&a/1", 0.82);
        box.Play(End, "c#6&e&a/1", 0.66);
        bass.Play(End, "a1/1", 0.9);
    }

    private void Run(int bar, string notes)
    {
        lead.Play(bar, notes, 0.82);
        box.Play(bar, notes, 0.66, 12);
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
        foreach (var (i, (notes, chords, ground, rhythm, snare)) in lines.Index())
        {
            song.Harmony.Write(song.Bar(bar + i), chords);
            lead.Play(bar + i, notes, 0.82, under: under);
            organ.Chords(bar + i, 1, rhythm, 0.6, "e3");
            PlayGround(bar + i, ground);
            drums.Hits(bar + i, 1, Drum.ClosedHat, "x.xx.xx.", 0.42).Hits(bar + i, 1, Drum.Snare, snare, 0.62);
        }
    }

    private void PlayGround(int bar, string notes, double loudness = 0.8)
    {
        bass.Play(bar, notes, loudness);
        foreach (var note in Notation.Phrase(notes, song.BarLength)) kick.Add(song.Bar(bar) + note.Start, note.Length, Drum.Kick, loudness);
    }

    // The clock takes its own note wherever the tune comes to it, and the note beside it, too. The bass sinks by a semitone with each bar.
    private void EatOwnNote()
    {
        song.Harmony.Write(song.Bar(Eaten), "Am | E7/G# | F/G | D7/F# | Fmaj7 | C/E | Cm6/Eb | Dm");
        lead.Play(Eaten, "e5/4. r/8 e/4 r | d/8 c b4 c5 d/4 e | f/2. r/4 | e/8 d c d r/2", 0.64);
        box.Play(21, "e6/4. r/8 e/4 r | r/2 d/4 e | g/2. r/4 | f/8 e d b5 r/2", 0.88);
        bell.Play(Eaten, "r/4. a4/8 r/4 a | r/1 | r/2. a/4 | r/2 a | r/4. a/8> r/4 a> | r/1 | r/2. a/4> | r/2 a", 0.68);
        organ.Chords(Eaten, 8, "..x-x-..", 0.46, "e3");
        PlayGround(Eaten, "a2/4. e/4 a/4. | g# e/4 g#/4. | g c/4 g/4. | f# d/4 f#/4. | f c/4 f/4. | e c/4 e/4. | d# c/4 d#/4. | d/2 d", 0.75);
        drums.Hits(Eaten, 4, Drum.ClosedHat, "x.xxxx.x", 0.36).Hits(21, 4, Drum.ClosedHat, "x..xx..x", 0.34);
    }

    // The clock strikes eleven times below the climb.
    private void EatOthers()
    {
        song.Harmony.Write(song.Bar(Strokes), "A7/C# | F/C | B7 | Bbmaj7");
        box.Play(Strokes, "r/4 c#6 e g | f/2. d/4 | r/4 d# f# a | f/2. d/4", 0.88);
        bell.Play(Strokes, "a4/2 a/4 a | a a a/2 | a a/4 a | a a r/2", 0.5);
        bass.Play(Strokes, "c#2/2 c# | c c | b1 b | a# a#", 0.7);
        organ.Chords(Strokes, 4, "..x---..", 0.4, "e3");
        drums.Hits(Strokes, 6, Drum.HighBlock, "x.x.", 0.35).Hits(Strokes, 6, Drum.LowBlock, ".x.x", 0.35);
    }

    // The next note of the tune would be an a. It is the stroke of midnight, above another chord than the expected one.
    private void Remember()
    {
        song.Harmony.Write(song.Bar(Dark), "Am7 | E7b9/G# | F | Am7");
        box.Play(Dark, "g6/2. r/4 | f e d b5", 0.74);
        organ.Hold(Dark, 4, 0.3, "e3", 3);
        bass.Play(Dark, "a1/1 | g# | f | a", 0.45);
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
        bell.Play(Midnight, "a4/1", 0.98);
        kick.Hits(Midnight, 1, Drum.Kick, "x...", 0.9);
        drums.Hits(Midnight, 1, Drum.Crash, "x...", 0.6).Hits(Midnight, 1, Drum.LowTom, "x...", 0.8);
    }

    // The music box climbs back through its last notes. Then the second tune begins, and the bass climbs by a semitone with each bar.
    private void GiveBack()
    {
        const string rise = "f5/2. d/4 | r/4 d# f# a | g/2. e/4 | a/8 g f g a/2 | r/4 f# a c6 | b5/2. g/4 | r/4 g# b d6 | c/2 r";
        song.Harmony.Write(song.Bar(33), "Bbmaj7 | Bm7b5 | C6 | A7/C# | Dm | B7/D# | Em | F | D7/F# | G | E7/G# | Am");
        box.Play(32, "b5/8 d6 e f g/2", 0.7).Play(33, "a6/2. f/4 | r/4 b5 d6 f | e/2. c/4 | r/4 c# e g", 0.8).Play(37, rise, 0.85, 12).Play(37, "r/4 a5 r/2", 0.85);
        lead.Play(37, rise, 0.66);
        organ.Hold(33, 4, 0.34, "e3", 3).Chords(37, 7, "..x-x-..", 0.48, "e3");
        bass.Play(33, "a#1/2 a# | b b | c2 c | c# c# | d d", 0.65)
            .Play(38, "d#2/4. b1/4 d#2/4. | e b1/4 e2/4. | f c/4 f/4. | f# d/4 f#/4. | g d/4 g/4. | g# e/4 g#/4. | a/2 r", 0.78);
    }

    // The clock strikes together with the tune, and takes nothing. The tune comes home upwards.
    private void SingAgain()
    {
        PlayLines(Whole, [tune[0], answer[1], tune[2] with { Chords = "F", Ground = answer[0].Ground }, tune[3] with { Ground = "e1/4 g# b d2" }]);
        string[] grounds = ["c#2/4 a1 e2 a1", "d2/4 a1 d2 d", "d#2/4 b1 f#2 b1", climb[3].Ground];
        PlayLines(49, [.. climb.Zip(grounds, static (line, ground) => line with { Ground = ground })]);
        PlayLines(53, [answer[0] with { Chords = "F" }, .. answer[1..3], answer[3] with { Notes = "f5/8 e f g# a/2" }], Under.ChordTone);
        // The music box plays each bar of the lead backwards.
        foreach (var (i, line) in new[] { tune, climb, answer[..3] }.SelectMany(static lines => lines).Index())
            foreach (var note in Notation.Phrase(line.Notes, song.BarLength))
                box.Add(song.Bar(Whole + i + 1) - note.Start - note.Length, (int)(0.96 * note.Length), note.Pitches[0] + 12, 0.52);
        foreach (var bar in new[] { Whole, 47, 49, 51, 53, 55 }) bell.Play(bar, "a4/2 r", 0.85);
        bell.Play(56, "r/2 a4", 0.85);
        foreach (var bar in new[] { 5, 13, Whole, 53 }) drums.Hits(bar, 1, Drum.Crash, "x...", 0.4);
    }

    private void Form()
    {
        song.Dynamics((1, 0.9), (4.99, 0.9), (5, 1), (16, 1), (Eaten, 0.95), (Strokes, 0.92), (Dark, 0.87), (33, 0.87), (44, 0.95), (Whole, 1), (Close, 0.95));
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
        song.Tap(5, "x..x..x. | x...x.o. | x.....x. | x....... | x..x..x. | x...x.x. | x.....x. | x.g.x... | ..x.x.x. | x.....x. | ..x.x.x. | x...o...");
        song.Tap(18, "x.g.x... | x.....x. | x....... | x..x..x. | ....x.x. | x.....x. | x...x...");
        song.Tap(Strokes, "..x.x.x. | x.....x. | ..x.x.x. | x.....x. | x....... | x...x... | x....... | ....o...");
        song.Tap(33, "x.....x. | ..x.x.x. | x.....x. | ..x.x.g. | x....... | ..x.x.x. | x.....g. | x...x... | ..x.x.x. | x....... | ....o... | x.......");
        song.Tap(46, "x...x... | x.....g. | x...x... | ..x.x.x. | x.....x. | ..x.x.x. | x.......");
        song.Tap(53, "x..x..x. | x...x.x. | x.....x. | x.g.x...");
        song.Tap(Close, "x.....x. | ....x... | ..x..... | x.......");
    }

    /// <summary>A bar of a tune, with the bass below it and the rhythms of the organ and the snare drum.</summary>
    private readonly record struct Line(string Notes, string Chords, string Ground, string Rhythm, string Snare = ".x.x");
}
