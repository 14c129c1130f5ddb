namespace Segno.Tools;

/// <summary>
/// The song of the AllAboutUs level: four choruses of a twelve-bar blues, with swung eighths. Piano and brass quarrel about the third of F: the piano insists
/// on a flat, and the brass on a. Their first common line contains both notes. Each chorus begins with a tune of its own. In the last one, the first tune
/// returns, each player begins with the other's note, and the brass sings what the bass has told them in the third chorus.
/// </summary>
public sealed class AllAboutUsSong
{
    // The players begin with different notes, and later they end with different notes.
    private const string Minor = "ab5/4> f/6 c/12", Major = "a5/4> f/6 c/12", ToMinor = "c6/6 bb5/12 ab/4>", ToMajor = "c6/6 bb5/12 a/4>";

    // The notes that a player strikes while the other one speaks. Neither a nor a flat is among them.
    private const string Strike = "c4&f/4' r", Comp = "c4&eb/4' c&eb/6' c&eb/12'", Stab = "c4&eb/6' c&eb/12' c&eb/4'";

    // The lines that both play together.
    private const string Climb = "f4/6 ab/12 a/6 c5/12 f/4> r", Fall = "f5/6 eb/12 c/6 ab4/12 a/4> r", ToFSharp = "f5/6 eb/12 f/6 eb/12 f#/4> r";
    private const string Scold = "bb5/4> a/6 g/12 f/4> d | e g> r/6 bb/12 a/6 g/12";
    private const string LowScold = "g5/4> f/6 e/12 d/4> bb4 | c5 e> r/6 g/12 e/6 c/12";

    // Above B flat, the brass has to give in.
    private const string MinorOnBFlat = "ab5/4> f/6 d/12", MajorOnBFlat = "a5/12 ab/6 f d/12";

    // The advice of the bass. It slides from a flat to a.
    private const string Advice = "f2/2> ab/12 a/6 c3/4 | eb/2. r/4";
    private const string MoreAdvice = "f2/2> ab/12 bb/6 d3/4 | f/2. r/4 | g/2> f/6 eb/12 c/4 | a2/2 f#";
    private const string LastAdvice = "f3/2> d/6 c/12 bb2/4 | c3/2 e/4 g";

    private readonly Song song = new("AllAboutUs", 118, "f g a bb c d eb") { Hall = 1.3, Ring = 4.5 };
    private readonly Voice clavinet, brass, organ, piano, bass, kick, drums;

    private AllAboutUsSong()
    {
        clavinet = song.Add(new Voice(song, "clavinet", FontInstrument.Clavinet) { Level = -1, Pan = 0.08, Room = 0.1, LowCut = 130 });
        brass = song.Add(new Voice(song, "brass", FontInstrument.Brass) { Level = 1.5, Pan = -0.12, Room = 0.2, LowCut = 180 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -12, Pan = 0.3, Room = 0.15, LowCut = 180, Dip = 3 });
        piano = song.Add(new Voice(song, "piano", FontInstrument.ElectricPiano) { Level = 1.2, Pan = -0.2, Room = 0.18, LowCut = 140 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.SlapBass) { Level = 0.3, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -3, Room = 0.12, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new AllAboutUsSong();
        script.Quarrel();
        script.Explain();
        script.Advise();
        script.GiveIn();
        script.Form();
        return script.song;
    }

    private void Quarrel()
    {
        const string climbOnBFlat = "bb4/6 db5/12 d/6 f/12 ab/4> r";
        song.Harmony.Write(song.Bar(1), "Fm7 F7 | F7 | Fm7 F7 | F7 | Bb7 | Bb7 | F7 | F7 D7 | Gm7 | C7 | F7 | Db7 C7");
        piano.Play(1, $"{Minor} {Comp} | {Climb} | {ToMinor} {Stab} | {Fall} | {MinorOnBFlat} d4&f/4' r | {climbOnBFlat} | {Stab} {ToMinor} | {ToFSharp} | "
            + LowScold, 0.86);
        foreach (var (voice, loudness) in new[] { (brass, 0.9), (clavinet, 0.6) })
            voice.Play(1, $"{Strike} {Major} | {Climb} | {Strike} {ToMajor} | {Fall} | d4&f/4' r {MajorOnBFlat} | {climbOnBFlat} | {ToMajor} {Strike} | "
                + $"{ToFSharp} | {Scold}", loudness);
        Insist(11, "ab5", "a5");
        piano.Play(12, "f5/6 db/12 ab4/4> e5/6 c/12 g4/4>", 0.9);
        brass.Play(12, "ab5/6 f/12 db/4> g/6 e/12 c/4>", 0.88);
        bass.Play(1, "f1/4 ab a c2 | eb/4 d c a1 | f/4 ab a c2 | eb/4 c f1 a | bb/4 d2 f d | bb1/4 f2 d b1 | c2/4 f eb c | f/4 c d f#1 | "
            + "g/4 bb d2 f | c/4 bb1 g e | f/4 f2 f1 f2 | db/4 ab1 c2 g1", 0.8);
        Accompany(1, 12);
    }

    // The brass gives a long speech, and the piano interrupts it. In bars 17 to 20, the chords agree with the brass and with the piano by turns.
    private void Explain()
    {
        song.Harmony.Write(song.Bar(13), "F7 | Em7b5 A7 | Dm7 G7 | Cm7 F7 | Bbmaj7 | Bbm7 | Am7 D7 | Abm7 Db7 | Gm7 | C7 | F7 | Db7 C7");
        foreach (var (voice, loudness) in new[] { (brass, 0.98), (clavinet, 0.7) })
            voice.Play(13, "a5/2> r/6 f/12 g/6 a/12 | g/4 bb> a/6 e/12 c#/4 | f/2> r/6 d/12 e/6 f/12 | eb/4 g> f/6 c/12 a4/4", loudness)
                .Play(17, "d5/6 f/12 a/4> r/6 a/12 a/4>", loudness).Play(19, "c5/6 e/12 a/4> r/6 a/12 a/4>", loudness)
                .Play(21, "bb5/2> r/6 g/12 a/6 bb/12 | g/4 bb> a/6 e/12 c/4", loudness).Play(24, "ab5/6 f/12 db/4> r/2", loudness);
        piano.Play(13, "r/4 r/6 bb5/12 ab/4> r | e/4 g> e/6 c#/12 a4/4 | r/4 r/6 a5/12 g/4> r | c/4 eb> c/6 a4/12 f/4", 0.7)
            .Play(18, "db5/6 f/12 ab/4> r/6 ab/12 ab/4>", 0.94).Play(20, "b4/6 eb5/12 ab/4> r/6 ab/12 ab/4>", 0.94)
            .Play(21, "g5/2> r/6 d/12 f/6 g/12 | e/4 g> e/6 c/12 g4/4", 0.7);
        // The other player strikes the accents.
        foreach (var (voice, bar) in new[] { (piano, 17), (brass, 18), (piano, 19), (brass, 20) }) voice.Chords(bar, 1, "...x.....x..", 0.66, "f3", 2);
        Insist(23, "ab5", "a5");
        piano.Play(24, "f5/6 db/12 ab4/4> r/2", 0.9);
        bass.Play(13, "f2/4 c a1 f | e/4 g a c#2 | d/4 f g1 b | c2/4 eb f1 a | bb/4 d2 f d | bb1/4 db2 f db | a1/4 e2 d f# | ab1/4 eb2 db f | "
            + "g1/4 d2 g f | c/4 g e c | f1/4 f2 f1 f2 | db/4 ab1 c2/6 e/12 g/6 bb/12", 0.8);
        Accompany(13, 12);
    }

    // The bass plays a tune above its own roots. While it holds a note, piano and brass quarrel on. At the end, the brass shouts alone.
    private void Advise()
    {
        const string advice = $"{Advice} | f3/2> eb/6 c/12 ab2/12 a/6 | f/2 c/4 eb | {MoreAdvice} | {LastAdvice}";
        song.Harmony.Write(song.Bar(25), "F7 | F7 F7 Fm7 F7 | F7 | F7 F7 Fm7 F7 | Bb7 | Bb7 | F9 | F7 D7 | Gm7 | C7 | F7 | C7");
        bass.Play(25, advice, 0.95).Play(35, "f1/4 f2 f1 f2 | c/4 bb1 g e", 0.84).Bass(25, 10, "1..1.11..1.1", 0.6, "e1");
        clavinet.Play(25, advice, 0.98, shift: 24, Under.Octave).Play(35, "c4&f/4' c&f' c&f' c&f'", 0.8);
        piano.Play(26, "r/2 ab5/4>' r", 0.84).Play(28, "r/2 c6/12 bb5 ab> r/4", 0.84).Play(30, $"{MinorOnBFlat} r/2", 0.74)
            .Play(32, $"{ToMinor} r/2", 0.74).Play(34, "bb5/6 g/12 e/4> r/2", 0.74);
        brass.Play(26, "r/2. a5/4>'", 0.84).Play(28, "r/2. c6/12 bb5 a>", 0.84).Play(30, $"r/2 {MajorOnBFlat}", 0.74)
            .Play(32, $"r/2 {ToMajor}", 0.74).Play(35, "a5/4' a' a' a'", 0.94);
        foreach (var voice in new[] { brass, clavinet }) voice.Play(36, "c5/6 eb/12 e/6 g/12 c6/4> r", 0.94);
        Accompany(25, 12);
    }

    // Each of them begins with the other one's note. Then the piano quarrels with itself, and the brass repeats the advice of the bass.
    private void GiveIn()
    {
        song.Harmony.Write(song.Bar(37), "F7 Fm7 | F7 | Fm7 F7 | F7 | Bb7 | Bdim7 | F9/C | F7 D7 | Gm7 | C7 | F7 | F7");
        piano.Play(37, $"{Major} {Comp} | {Climb} | {ToMinor} {ToMajor} | {Fall} | {MinorOnBFlat} {MajorOnBFlat} | b4/6 d5/12 f/6 ab/12 b/4> r | "
            + $"{ToMajor} {ToMinor} | {ToFSharp} | {Scold}", 0.94);
        brass.Play(37, $"{Strike} {Minor} | {Climb}", 0.84);
        brass.Play(39, $"{Advice} | {MoreAdvice}", 0.86, shift: 24).Play(45, LowScold, 0.8);
        clavinet.Play(39, $"{Advice} | {MoreAdvice} | {LastAdvice}", 0.7, shift: 12);
        Insist(47, "a5", "ab5");
        piano.Play(48, "ab5&c6/2> r", 0.94);
        brass.Play(48, "a4&f5/2> r", 0.92);
        bass.Play(37, "f1/4 a ab c2 | eb/4 d c a1 | f/4 ab a c2 | eb/4 c f1 a | bb/4 d2 f bb1 | b/4 d2 f b1 | c2/4 f eb c | f/4 c d f#1 | "
            + "g/4 bb d2 f | c/4 bb1 g e | f/4 f2 f1 f2 | f1/2 r", 0.84);
        Accompany(37, 11);
        kick.Hits(48, 1, Drum.Kick, "X...........", 0.8);
        drums.Hits(48, 1, Drum.Crash, "x...........", 0.7);
    }

    // Piano and brass shout their notes by turns. This is the eleventh bar of most choruses.
    private void Insist(int bar, string first, string second)
    {
        piano.Play(bar, $"{first}/4' r {first}' r", 0.94);
        brass.Play(bar, $"r/4 {second}/4' r {second}'", 0.9);
        clavinet.Play(bar, "c4&f/4' c&f' c&f' c&f'", 0.8);
    }

    private void Accompany(int bar, int bars)
    {
        Shells(bar, bars);
        kick.Hits(bar, bars, Drum.Kick, "X.....x....x | X.....x.....", 0.8);
        drums.Hits(bar, bars, Drum.Snare, "...X.....X.. | ...X.o...X.. | ...X.....X.. | ...X..o..Xoo", 0.7)
            .Hits(bar, bars, Drum.ClosedHat, "x..x.xx..x.x", 0.5).Hits(bar, 1, Drum.Crash, "x...........", 0.6);
    }

    // The organ plays only the third and the seventh of each chord. Its notes between two beats already have the chord of the next beat.
    private void Shells(int bar, int bars)
    {
        foreach (var (start, length, _) in Notation.Steps("x----x------ | x----x---x--", bars, song.BarLength))
        {
            var tick = song.Bar(bar) + start;
            var chord = song.Harmony.At(tick + Notation.Beat / 3);
            foreach (var pitch in chord.Upwards(Notation.Pitch("g3")).Where(pitch => pitch % 12 == chord.Tones[1] || pitch % 12 == chord.Tones[3]).Take(2))
                organ.Add(tick, length, pitch, 0.6 * song.Accent(tick));
        }
    }

    private void Form()
    {
        song.Dynamics((1, 0.84), (24, 0.84), (25, 0.98), (36, 0.98), (37, 0.84), (48, 0.88));
        // The phrases begin where the chord changes, and so do the lights of the level.
        song.Phrase(1, PhraseKind.Climax);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(37, PhraseKind.Climax, crown: true);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x.....x..... | x.....x..... | x..o..x.....");
        song.Tap(5, "x.....x..... | x..x..x..... | x.....x..... | x..x..g.....");
        song.Tap(9, "x..x..x..x.. | x..x.....x.. | x..x..x..x.. | x..x..x..x..");
        song.Tap(13, "x.....x..x.. | x..x..x..x.. | x.....x..x.. | x..x..x..x..");
        song.Tap(17, "x..x.....x.. | x..g.....x.. | x..x.....x.. | x..g.....x..");
        song.Tap(21, ".........x.. | x..x..x..x.. | x..x..x..x.. | x..x..x.....");
        song.Tap(25, "x..o..x..... | x.....x..x.. | x.....x..... | x.....x..x..");
        song.Tap(29, "x..o..x..... | x.....x..x.. | x.....x..... | x.....g.....");
        song.Tap(33, "x.....x..x.. | x.....x..x.. | x..x..x..x.. | x..x..x.....");
        song.Tap(37, ".........x.. | x..x..x..... | x..o..x..... | x..x..g.....");
        song.Tap(41, "x.....x..... | x..x..x..... | x.....x..... | x..x..g.....");
        song.Tap(45, "x..x..x..x.. | x..x.....x.. | x..x..x.....");
        song.Finish(48);
    }
}
