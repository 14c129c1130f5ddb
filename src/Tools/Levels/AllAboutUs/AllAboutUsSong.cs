namespace Segno.Tools;

/// <summary>
/// The amplifier level's song: four choruses of a twelve-bar blues, with swung eighths. Piano and brass quarrel about the third note of the scale. The piano
/// plays a flat, the brass plays a. The chords agree now with the one, now with the other. Twice they share a singing answer of four bars, and the second time
/// each sings the other's note. In the last chord, both notes sound together.
/// </summary>
public sealed class AllAboutUsSong
{
    // The tune as the piano plays it, and as the brass corrects it.
    private const string Flat = "c5/6 eb/12 c/4 ab4/2";
    private const string Natural = "c5/6 d/12 c/4 a4/2";

    // Both insist on their notes.
    private const string FlatAgain = "ab4/6' ab/12' ab/4'", NaturalAgain = "a4/6' a/12' a/4'";

    // The answer to the quarrel. Its first half leaps to a high f and sinks to a flat, and its second half climbs on to a.
    private const string Sinking = "f4/4 g f5/2> | d5/6 c/12 bb4/4 ab/2", Climbing = "f4/4 g f5> f/6 g/12 | a/4> f/6 eb/12 d/2";

    // Everybody agrees on the dominant, and on the three notes that open a chorus with breaks.
    private const string Agreed = "c5/4> bb4/6' c5/12' e/4> c/6' e/12'";
    private const string Knock = "f4/6' f/12' f5/4>";

    private readonly Song song = new("AllAboutUs", 118, "f g a bb c d eb") { Hall = 1.3, Ring = 4.5 };
    private readonly Voice clavinet, brass, organ, piano, bass, kick, drums;

    private AllAboutUsSong()
    {
        clavinet = song.Add(new Voice(song, "clavinet", FontInstrument.Clavinet) { Level = -1, Pan = 0.08, Room = 0.1, LowCut = 130 });
        brass = song.Add(new Voice(song, "brass", FontInstrument.Brass) { Level = 3, Pan = -0.12, Room = 0.2, LowCut = 180 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -12, Pan = 0.3, Room = 0.15, LowCut = 180, Dip = 3 });
        piano = song.Add(new Voice(song, "piano", FontInstrument.ElectricPiano) { Level = 2.7, Pan = -0.2, Room = 0.18, LowCut = 140 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.SlapBass) { Level = -0.5, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -3, Room = 0.12, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new AllAboutUsSong();
        script.Head();
        script.Verse();
        script.StopTime();
        script.LastHead();
        script.Form();
        return script.song;
    }

    private void Head()
    {
        song.Harmony.Write(song.Bar(1), "F7 | F7 | F7 | F7 B7 | Bb7 | Bb7 Bdim7 | F7/C | F7 F7 F7 G7/B | C7 | Db7 | F7 | F7 C7");
        piano.Play(1, $"{Flat} | r/1 | c5/6 eb/12 c/4 {FlatAgain} | r/1 | {Flat}", 0.9).Play(8, FlatAgain + " r/2", 0.9);
        // Above the fourth degree, a flat is right, and the brass gives in. One bar later, the chord has changed.
        brass.Play(2, $"{Natural} | r/1 | {NaturalAgain} r/2", 0.86).Play(6, $"{Natural.Replace("a4", "ab4")} | {Natural} | r/2 {NaturalAgain}", 0.86);
        PlayTurn(9);
        piano.Play(12, "r/2 ab4/4' r", 0.9);
        brass.Play(12, "r/2. a4/4'", 0.9);
        clavinet.Play(4, "r/2 f#3/6 a/12 b/4", 0.8);
        bass.Play(1, "f1/4 a/6 a/12 c2/4 d | f1/4 a c2 d | eb2/4 d c a1 | f1/4 c2/6 c/12 b1/4 f# | bb1/4 d2 f ab | ab2/4 f b1 d2 | c2/4 f eb c | "
            + "f1/4 a/6 a/12 c2/4 b1 | c2/4 e g bb | db3/4 db b2 ab | f2/4 eb c a1 | f1/4 a c2 e", 0.8);
        Shells(1, 12);
        Shuffle(1, 12);
    }

    // Piano and brass play the last line of a chorus in octaves.
    private void PlayTurn(int bar)
    {
        brass.Play(bar, $"{Agreed} | f5/2.> db/4 | {Knock} r/2", 0.88);
        piano.Play(bar, $"{Agreed} | f5/2.> ab/4 | {Knock} r/2", 0.86);
    }

    // Each takes the last note of the tune out of the other's hands, and the chords agree with the thief. Then they share the answer.
    private void Verse()
    {
        song.Harmony.Write(song.Bar(13), "F7 | F7 Fm7 | F7 | F7 | Bb7 | Bb7 | F7/C | F7 G7/B | C7 | Bb7 Bdim7 | F7/C | F7 F7 F7 C7");
        const string quick = "c5/6 eb/12 r/4 c/6 eb/12 r/4", quickAnswer = "r/4 c5/6 d/12 r/4 a4/4'";
        piano.Play(13, $"c5/6 eb/12 c/4 r/2 | r/2 ab4/2 | {quick} | {FlatAgain} r/2", 0.9);
        brass.Play(13, $"r/2 a4/2 | c5/6 d/12 c/4 r/2 | {quickAnswer} | r/2 {NaturalAgain}", 0.86);
        ShareTheAnswer(17, piano, brass);
        // Then both climb to a high f.
        piano.Play(21, "c5/6 c/12 d/6 d/12 eb/12 e/6 g/4 | ab/2> ab/6' ab/12' ab/4 | ab> c6 eb/4' r | f/4'> r/2.", 0.9);
        brass.Play(21, "r/2. e5/4 | f/2 f/6' f/12' f/4 | f f f/4' r | f/4' r/2.", 0.72);
        clavinet.Play(24, "r/2 r/6 eb5/12 e/4'", 0.84);
        bass.Play(13, "f2/4 eb d c | f1/4 a f c2 | f2/4 eb c ab1 | f1/4 ab c2 a1 | bb1/4 f2 d f | bb2/4 ab f d | c2/4 f a c3 | "
            + "f2/4 c b1 g | c2/4 bb1 g c2 | bb1/4 d2 b1 d2 | c2/4 a1 f c2 | f2/4 eb c/4' r", 0.8);
        Shells(13, 12);
        Shuffle(13, 12);
    }

    // The first voice sings down to a flat, and the second one up to a. Each holds a long note below the other.
    private static void ShareTheAnswer(int bar, Voice first, Voice second)
    {
        first.Play(bar, Sinking, 0.96).Play(bar + 2, "r/4 eb4/2. | c4/2 f/2", 0.62);
        second.Play(bar, "r/4 d4/2. | f4/2 d/2", 0.62).Play(bar + 2, Climbing, 0.96);
    }

    // Everybody plays the three notes on which they agree. Piano and brass go on alone in turn, each to its own note. At last, the three notes climb by
    // semitones until the last chorus begins.
    private void StopTime()
    {
        song.Harmony.Write(song.Bar(25), "F7 | F7 | F7 | F7 | Bb7 | Bb7 Bdim7 | F7 | F7 D7 | C7 | Db7 | D7 Eb7 | E7");
        foreach (var (bar, shift) in new[] { (25, 0), (27, 0), (29, 5), (31, 0), (33, -5), (34, -4), (35, -3), (35.5, -2), (36, -1) })
        {
            foreach (var voice in new[] { clavinet, brass, piano }) PlayKnock(voice, bar, shift);
            PlayKnock(bass, bar, (shift + 12) % 12 - 36);
            kick.Hits(bar, 1, Drum.Kick, "X.XX........", 0.8);
            drums.Hits(bar, 1, Drum.Snare, "...X........", 0.66);
        }

        piano.Play(25, "r/2 r/6 eb5/12 c/6 bb4/12 | ab4/6 bb/12 c5/4 ab4/2", 0.92).Play(29, "r/2 r/6 f5/12 eb/6 db/12 | d5/6 f/12 ab/4 f/6 d/12 ab4/4'", 0.92);
        brass.Play(27, "r/2 r/6 d5/12 c/6 bb4/12 | a4/6 bb/12 c5/4 a4/2", 0.88).Play(31, "r/2 r/6 f5/12 d/6 c/12 | a4/6 c5/12 d/4 f# a", 0.88);
        bass.Play(26, "f2/4 a c3 a2", 0.84).Play(28, "f2/4 eb d c", 0.84);
        piano.Play(33, "r/2 r/6 e5/12 c/6 bb4/12", 0.9);
        brass.Play(34, "r/2 r/6 f5/12 db/6 b4/12", 0.88);
        drums.Hits(25, 12, Drum.ClosedHat, "x..x.xx..x.x", 0.5);
    }

    // The piano plays an octave higher than before, so that a flat lies above a and both notes make one chord. In the answer, each sings the other's note.
    private void LastHead()
    {
        song.Harmony.Write(song.Bar(37), "F7 | F7 | F7 | F7 | Bb7 | Bb7 | F7/C | F7 G7/B | C7 | Db7 | F7 | F7");
        foreach (var bar in new[] { 37, 39 })
        {
            piano.Play(bar, $"{Flat} | {FlatAgain} r/2", 0.92, shift: 12);
            brass.Play(bar, $"{Natural} | {NaturalAgain} r/2", 0.9);
        }

        ShareTheAnswer(41, brass, piano);
        clavinet.Play(38, "r/2 r/6 eb4/12 f/4'", 0.84).Play(40, "r/2 r/6 eb4/12 f/4'", 0.84);
        PlayTurn(45);
        bass.Play(37, "f1/4 a/6 a/12 c2/4 d | f1/6' f/12' f2/4> eb/4 c | f1/4 a/6 a/12 c2/4 d | f1/6' f/12' f2/4> c/4 a1 | bb1/4 f2/6 f/12 d/4 ab | "
            + "bb1/6' bb/12' bb2/4> ab/4 d | c2/4 f eb c | f1/6' f/12' f2/4> b1/4 d2 | c2/4 e g bb | db3/4 db b2 ab | f1/6' f/12' f2/4> r/2", 0.84);
        Shells(37, 10);
        Shuffle(37, 10);

        // Each says its note once more. Then both sound in the last chord.
        piano.Play(47, "r/2 ab5/4' r | f5&ab/4' r/2.", 0.92);
        brass.Play(47, "r/2. a4/4' | c4&a/4' r/2.", 0.92);
        clavinet.Play(48, "eb4/4' r/2.", 0.84);
        bass.Play(48, "f1/4' r/2.", 0.9);
        kick.Hits(47, 2, Drum.Kick, "X.XX........ | X...........", 0.8);
        drums.Hits(47, 2, Drum.Snare, "...X........ | X...........", 0.66);
    }

    // The organ plays only the third and the seventh of each chord. They move by a semitone from chord to chord.
    private void Shells(int bar, int bars)
    {
        foreach (var (start, length, _) in Notation.Steps("x----x------ | x----x---x--", bars, song.BarLength))
        {
            var tick = song.Bar(bar) + start;
            var chord = song.Harmony.At(tick);
            foreach (var pitch in chord.Upwards(Notation.Pitch("g3")).Where(pitch => pitch % 12 == chord.Tones[1] || pitch % 12 == chord.Tones[3]).Take(2))
                organ.Add(tick, length, pitch, 0.6 * song.Accent(tick));
        }
    }

    private static void PlayKnock(Voice voice, double bar, int shift) => voice.Play(bar, Knock + " r/2", 0.84, shift);

    private void Shuffle(int bar, int bars)
    {
        kick.Hits(bar, bars, Drum.Kick, "X.....x....x | X.....x.....", 0.8);
        drums.Hits(bar, bars, Drum.Snare, "...X.....X.. | ...X.o...X.. | ...X.....X.. | ...X..o..Xoo", 0.7)
            .Hits(bar, bars, Drum.ClosedHat, "x..x.xx..x.x", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.84), (25, 0.82), (37, 0.87), (48, 0.87));
        // The phrases begin where the chord changes, and so do the lights of the level.
        song.Phrase(1, PhraseKind.Climax);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(37, PhraseKind.Climax, crown: true);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x.....x..... | x.....x..... | x..o........");
        song.Tap(5, "x..x..x..... | x.....x..... | x..x..x..... | x..x..x..x..");
        song.Tap(9, "x..x..x..x.. | x........x.. | x..x........ | ......x..x..");
        song.Tap(13, "x..x..x..... | x..g..x..... | x..x..x..x.. | x..o..x.....");
        song.Tap(17, "x..x..x..... | x..g..x..... | x..x..x..x.. | x..x..x..x..");
        song.Tap(21, ".........x.. | x.....o..x.. | x..x..x..... | x...........");
        song.Tap(25, "x..x....x... | x..x..x..... | x..x....x... | x..g..x.....");
        song.Tap(29, "x..x....x... | x..x..x..g.. | x..x....x... | x..x..x..x..");
        song.Tap(33, "x..x....x... | x..x....x... | x..x..x..x.. | x..x........");
        song.Tap(37, "............ | x..x........ | x..g..x..... | x..x........");
        song.Tap(41, "x..x..x..... | x..x........ | x..g..x..... | x..x........");
        song.Tap(45, "x..x..x..x.. | x........o.. | x..x..x.....");
        song.Finish(48);
    }
}
