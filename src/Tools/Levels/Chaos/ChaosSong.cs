namespace Segno.Tools;

/// <summary>
/// The song of the chaos level is a mirror with its axis at midnight. A clock, which has only one note, eats the tune until nothing is left. At midnight, time
/// turns, and the clock gives all notes back in reverse order. The song ends with its first bars backwards.
/// </summary>
public sealed class ChaosSong
{
    // Numbers of bars.
    private const int Eaten = 17, Dark = 29, Midnight = 31, Whole = 45, Close = 57, End = 61;

    // The tune. Its last note belongs to the clock.
    private static readonly string[] Tune =
    [
        "e5/4. d/8 c/4 a4", "b4/4. d5/8 g/2", "a5/4 f/2 c/4", "b4/4. e5/8 g#/2", "b5/4. a/8 g#/4 e", "c6/2. a5/4", "g5/4. f/8 d/4 b4",
    ];

    // The chords, the bass and the rhythm of the organ below each bar of the tune.
    private static readonly string[] Chords = ["Am", "G7", "F", "E7", "E7", "F", "G7"];
    private static readonly string[] Ground =
    [
        "a1/4. a/8 e/4 c2", "g1/4. g/8 b/4 a/8 g", "f1/4. f/8 a/4 c2", "e1/4. e/8 b/4 a/8 g#", "e1/4. e/8 b/4 g#", "f1/4. f/8 c2/4 c", "g1/4. g/8 b/4 d2",
    ];
    private static readonly string[] Rhythm = ["x-.x--..", "x--xx---", "x-x---x-", "x--xx---", "x-.xx-x-", "x-----x-", "x-.xx-x-"];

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
        script.Strike();
        script.Sing();
        script.EatHalf();
        script.EatAll();
        script.Remember();
        script.TurnBack();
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
        bell.Add(tick, 2 * Notation.Beat, Notation.Pitch("a4"), 0.9);
        foreach (var pitch in song.Harmony.At(tick).Voicing([], Notation.Pitch("e3"), 3)) organ.Add(tick, Notation.Beat, pitch, 0.8);
        kick.Add(tick, Notation.Beat, Drum.Kick, 0.9);
        drums.Add(tick, Notation.Beat, Drum.Snare, 0.75);
        drums.Add(tick, Notation.Beat, Drum.Crash, 0.45);
    }

    // The tune tries three times to end. Its last bar rises by a semitone before the chord below the stroke is the right one.
    private void Sing()
    {
        PlayTune(5, 1, 7);
        Stroke(12, "F", "f1/4. f/8 c2/4 f1");
        PlayTune(13, 7, 7);
        Stroke(14, "D/F#", "f#1/4. f#/8 d2/4 f#1");
        PlayBar(15, "g#5/4. f/8 d/4 b4", "E7b9", "e1/4. e/8 b/4 e", Rhythm[6]);
        Stroke(16, "Am", "a1/4. a/8 e/4 a");
    }

    private void PlayTune(int bar, int from, int to)
    {
        for (var i = from - 1; i < to; i++) PlayBar(bar + i + 1 - from, Tune[i], Chords[i], Ground[i], Rhythm[i]);
    }

    private void PlayBar(int bar, string tune, string chords, string ground, string rhythm)
    {
        song.Harmony.Write(song.Bar(bar), chords);
        lead.Play(bar, tune, 0.9, under: Under.ChordTone);
        organ.Chords(bar, 1, rhythm, 0.6, "e3");
        PlayGround(bar, ground);
        drums.Hits(bar, 1, Drum.ClosedHat, "x.xx.xx.", 0.42).Hits(bar, 1, Drum.Snare, ".x.x", 0.62);
    }

    private void Stroke(int bar, string chord, string ground)
    {
        PlayBar(bar, "r/1", chord, ground, "..x...x.");
        bell.Play(bar, "a4/1", 0.9);
    }

    private void PlayGround(int bar, string notes, double loudness = 0.8)
    {
        bass.Play(bar, notes, loudness);
        foreach (var note in Notation.Phrase(notes, song.BarLength)) kick.Add(song.Bar(bar) + note.Start, note.Length, Drum.Kick, loudness);
    }

    // The clock takes its own note wherever the tune comes to it, and then more and more of the other notes. The bass plays what is missing.
    private void EatHalf()
    {
        song.Harmony.Write(song.Bar(17), "Am Am Am D7/F# | G7 | F/A F F F | E7 | E7 E7 E7 Am/E | F | G | Bbmaj7");
        lead.Play(17, "e5/4. d/8 c/4 r | b4/4. d5/8 g/2 | r/4 f5/2 c/4 | b4/4. e5/8 g#/2", 0.66);
        box.Play(21, "b5/4. r/8 g#/4 r | c6/2. r/4 | g5/4. r/8 r/2 | r/1", 0.78);
        bell.Play(17, "r/2. a4/4 | r/1 | a4/4 r/2. | r/1 | r/4. a4/8 r/4 a | r/2. a/4 | r/4. a/8 a/4 a | a/1", 1);
        organ.Chords(17, 4, "x-----x- | x------- | x-x----- | x-------", 0.45, "e3").Chords(21, 4, "x-----x- | x------- | x------- | x-------", 0.4, "e3");
        foreach (var (i, ground) in new[] { "a1/4. a/8 e/4 f#", Ground[1], "a1/4 f/2 c2/4", Ground[3] }.Index()) PlayGround(17 + i, ground, 0.75);
        bass.Play(21, "e1/4. a/8 g#/4 e | f1/2. a/4 | g1/4. f/8 d2/4 b1 | bb1/1", 0.76);
        drums.Hits(17, 4, Drum.ClosedHat, "x.xx.xx.", 0.36).Hits(21, 4, Drum.ClosedHat, "x...x.x.", 0.3);
    }

    // The clock has learned the rhythm of the tune, and strikes twelve times. Only the bass still has the notes of the tune.
    private void EatAll()
    {
        song.Harmony.Write(song.Bar(25), "Am | G | F | E5 E");
        bell.Play(25, "a4/4. a/8 a/4 a | a/4. a/8 a/2 | a/4 a/2 a/4 | a/4. a/8 r/2", 0.95);
        bass.Play(25, "e2/4. d/8 c/4 a1 | b1/4. d2/8 g/2 | a2/4 f/2 c/4 | b1/4. e2/8 g#/2", 0.7);
        organ.Chords(25, 4, "x-------", 0.32, "e3");
        drums.Hits(25, 6, Drum.HighBlock, "x.x.", 0.35).Hits(25, 6, Drum.LowBlock, ".x.x", 0.35);
    }

    // The two bars before midnight belong to a music box, which still has the beginning of the tune.
    private void Remember()
    {
        song.Harmony.Write(song.Bar(Dark), "Am | G");
        box.Play(Dark, $"{Tune[0]} | {Tune[1]}", 0.75, 12);
        organ.Hold(Dark, 2, 0.3, "e3", 3);
        bass.Play(Dark, "a1/1 | g/1", 0.45);
    }

    // Copies the bars before midnight backwards. The thirteenth stroke lies on the axis.
    private void TurnBack()
    {
        const int step = Notation.Beat / 4;
        var (from, turn) = (song.Bar(Eaten), song.Bar(Midnight));
        foreach (var start in song.Harmony.Changes.Where(tick => tick >= from).ToArray())
            song.Harmony.Write(2 * turn - Math.Min(turn, song.Harmony.ChangeAfter(start)), song.Harmony.At(start).Name);
        // Players release a note a little early. Rounding down to a sixteenth corrects the beginning of the reversed note.
        foreach (var voice in song.Voices)
            foreach (var note in voice.Notes.Where(note => note.Start >= from).ToArray())
                voice.Add((2 * turn - note.End) / step * step, note.Length, note.Pitch, note.Loudness);
        bell.Play(Midnight, "a4/1", 0.8);
    }

    // The tune is whole again. The music box and the clock play with the band, the clock wherever the tune comes to its note.
    private void SingAgain()
    {
        PlayTune(Whole, 1, 7);
        Stroke(52, "F", "f1/4. f/8 c2/4 f1");
        PlayTune(53, 5, 7);
        Stroke(56, "Am", "a1/4. a/8 e/4 a");
        const string end = "r/4. a4/8 r/2 | r/2. a/4 | r/1";
        box.Play(Whole, string.Join(" | ", Tune), 0.7, 12).Play(53, string.Join(" | ", Tune[4..]), 0.7, 12);
        bell.Play(Whole, $"r/2. a4/4 | r/1 | a/4 r/2. | r/1 | {end}", 0.85).Play(53, end, 0.85);
    }

    private void Form()
    {
        song.Dynamics((1, 0.9), (4.99, 0.9), (5, 1), (16, 1), (17, 0.92), (21, 0.88), (Dark, 0.85), (33, 0.85), (41, 0.88), (44, 0.92), (Whole, 1), (Close, 0.95));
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
        song.Tap(5, "x...x.x. | x...x.o. | x.x..... | x...g... | x...x.x. | x.....x. | x...x.x. | x....... | x...x.x. | x....... | x...x.x. | x...o...");
        song.Tap(18, "x...x... | x.x..... | x...g... | x...x.x. | x.....x. | x...x.x. | x....... | x...x.x. | x...x... | x.x..... | x...x...");
        song.Tap(Dark, "x....... | ........ | x....... | x....o..");
        song.Tap(33, "x....x.. | x.x..... | x....x.. | x.x..g.. | x....... | x.x..x.. | x.x..... | x.x..g.. | x....x.. | x....... | ....o... | x.......");
        song.Tap(46, "x...x... | x.x..... | x...g... | x...x.x. | x.....x. | x...x.x. | x...g...");
        song.Tap(53, "x...x.x. | x.....x. | x...x.x. | x.......");
        song.Tap(Close, "x.....x. | ....x... | ..x..... | x.......");
    }
}
