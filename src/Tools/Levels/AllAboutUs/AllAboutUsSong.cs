namespace Segno.Tools;

/// <summary>
/// The song of the AllAboutUs level. Piano and brass quarrel about one note. The tune asks with a leap of a seventh to a long e flat, which wants to go down.
/// The brass leads it to d, into B flat major, and the piano leads it to d flat, into B flat minor. In the last strophe, each gets its way once. At the end
/// the e flat stays where it is, because it was the home note.
/// </summary>
public sealed class AllAboutUsSong
{
    // The tune of both players. It begins with the question, and the first note of the second bar is the answer.
    private const string Question = "f4/4> eb5/2.", ToMajor = "d5/6 c/12 d/6 f/12 bb4/2", ToMinor = "db5/6 c/12 db/6 f/12 bb4/2";
    private const string MajorTune = "bb4/4> ab5/2. | g/6 f/12 g/6 bb/12 eb/2 | g/2> g/6 ab/12 g/4 | f/2> f/6 g/12 f/4 | eb/6 d/12 c/6 d/12 eb/4 a4 | "
        + "bb/2. r/4";
    private const string MinorTune = "bb4/4> ab5/2. | gb/6 f/12 gb/6 bb/12 eb/2 | gb/2> gb/6 ab/12 gb/4 | f/2> f/6 gb/12 f/4 | eb/6 db/12 c/6 db/12 eb/4 a4 | "
        + "bb/2. r/4";

    // Short chords on the second and the fourth beat, and on the last third of each beat.
    private const string Backbeat = "...x.....x..", Afterbeats = "..x..x..x..x";

    private readonly Song song = new("AllAboutUs", 118, "f g a bb c d eb") { Hall = 1.3, Ring = 4.5 };
    private readonly Voice clavinet, brass, organ, piano, bass, kick, drums;

    private AllAboutUsSong()
    {
        clavinet = song.Add(new Voice(song, "clavinet", FontInstrument.Clavinet) { Level = 0.8, Pan = 0.08, Room = 0.1, LowCut = 130 });
        // The brass often plays alone, and then its attack is heard a little earlier.
        brass = song.Add(new Voice(song, "brass", FontInstrument.Brass with { Lag = 0.012 })
        {
            Level = 1.5, Pan = 0.2, Room = 0.2, LowCut = 180, Dip = 1, Air = 1.5,
        });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -12, Pan = 0.3, Room = 0.15, LowCut = 180, Dip = 3 });
        piano = song.Add(new Voice(song, "piano", FontInstrument.ElectricPiano) { Level = 1.2, Pan = -0.25, Room = 0.18, LowCut = 140 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.SlapBass) { Level = 0.8, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -2.4, Room = 0.12, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new AllAboutUsSong();
        script.Quarrel();
        script.AnswerInMajor();
        script.StepDown();
        script.AnswerInMinor();
        script.SwallowBoth();
        script.PlayTogether();
        script.ComeHome();
        script.Form();
        return script.song;
    }

    // Both strike the same note and lead it to different ones.
    private void Quarrel()
    {
        const string scold = "eb5/6 c/12 a4/4 c5/6 a4/12 f/4";
        song.Harmony.Write(song.Bar(1), "Bbm Bb | Ebm Eb | Bbm Bb | F7");
        piano.Play(1, "eb5/4> db r/2 | ab/4> gb r/2 | eb/4> db r/2", 0.94, under: Under.Octave).Play(4, scold, 0.9);
        brass.Play(1, $"r/2 eb5/4> d | r/2 ab/4> g | r/2 eb/4> d | {scold}", 0.86);
        bass.Play(1, "bb1/2 bb | eb2 eb | bb1 bb | f/4 c2 f1 a", 0.8);
        Beat(1, 4);
    }

    private void AnswerInMajor()
    {
        song.Harmony.Write(song.Bar(5), "F7 | Bb | Bb7/D | Eb | Eb Edim7 | Bb/F G7 | Cm7 F7 | Bb");
        brass.Play(5, $"{Question} | {ToMajor} | {MajorTune}", 0.95);
        // The piano objects with its own notes.
        piano.Play(6, "r/2. db6/4'", 0.8, under: Under.Octave).Play(8, "r/2. gb6/4'", 0.8, under: Under.Octave)
            .Play(12, "r/4 db6/4' r db'", 0.8, under: Under.Octave);
        piano.Chords(5, 1, Backbeat, 0.6, "f3").Chords(7, 1, Backbeat, 0.6, "f3").Chords(9, 3, Backbeat, 0.6, "f3");
        organ.Hold(5, 8, 0.6, "f3", 3);
        bass.Play(5, "f1/2 a | bb f | d2 f | eb bb1 | eb2 e | f g | c f1 | bb/2 bb/4 a", 0.8);
        Beat(5, 8);
    }

    // Three long notes in a bar come down while the bass goes up.
    private void StepDown()
    {
        song.Harmony.Write(song.Bar(13), "Gm | Gm | F7/A | F7/A | Eb/Bb | Bb | F7/C | F7/C");
        brass.Play(13, "r/3 g5 f | d/1 | r/3 f eb | c/1 | r/3 eb d | bb4 c5 d | eb/1 | r/3 d c", 0.9, hold: 0.8);
        piano.Play(14, "r/4+6 bb4/12 d5/6 f/12 g/4'", 0.8).Play(16, "r/4+6 a4/12 c5/6 eb/12 f/4'", 0.8).Play(19, "r/4 a4/6> c5/12 eb/6 f/12 a/4'", 0.92);
        organ.Hold(13, 8, 0.6, "f3", 3);
        bass.Play(13, "g1/2. d2/4 | g1/2. ab/4 | a/2. c2/4 | a1/2. a/4 | bb/2. f2/4 | bb1/2. b/4 | c2/2. g/4 | c/2 a1", 0.8);
        kick.Hits(13, 8, Drum.Kick, "X...x...x... | X....x......", 0.8);
        drums.Hits(13, 7, Drum.Snare, "......X.....", 0.7).Hits(20, 1, Drum.Snare, "......X..Xoo", 0.7).Hits(13, 8, Drum.ClosedHat, "x..x.xx..x.x", 0.5);
    }

    // The bass waits on f for seven bars. When the piano comes home to b flat, the bass goes up to g flat.
    private void AnswerInMinor()
    {
        song.Harmony.Write(song.Bar(21), "F7 | Bbm/F | Bb7/F | Ebm/F | Ebm/F | Bbm/F | F7 | Gb");
        piano.Play(21, $"{Question} | {ToMinor} | {MinorTune}", 0.95, under: Under.Octave);
        brass.Play(21, "r/2. f4&c5/4' | r/2. d/4'", 0.8).Play(24, "r/2. g5/4'", 0.8).Chords(25, 3, Backbeat, 0.6, "f3", 2);
        organ.Hold(21, 8, 0.6, "f3", 3);
        bass.Play(21, "f1/2. f/4 | f/2. f/4 | f/2 f | f f | f/4 f f f | f f f f | f/6 f/12 f/6 f/12 f/6 f/12 f/6 f/12 | gb/4 gb gb gb", 0.8);
        Beat(21, 8);
        drums.Hits(28, 1, Drum.Crash, "x...........", 0.6);
    }

    // The clavinet and the bass sing the long notes far below, and the two quarrel on above them. In the end, only the e flat is left.
    private void SwallowBoth()
    {
        const string low = "r/3 bb4 ab | f/1 | r/3 ab gb | eb/1 | r/3 f eb | c/1", scold = "eb5/6 c/12 a4/6 f/12 eb/4 r";
        song.Harmony.Write(song.Bar(29), "Gb | Bbm/F | Ebm7 | Ebm7 | F7sus4 | F7sus4 | F7 | F7");
        clavinet.Play(29, low, 0.98, under: Under.Octave);
        bass.Play(29, low, 0.9, shift: -24).Play(35, "f1/2. r/4 | f/4 r/2.", 0.84);
        foreach (var bar in new[] { 30, 32, 34 })
        {
            piano.Play(bar, "eb6/4' db>' r/2", 0.94, under: Under.Octave);
            brass.Play(bar, "r/2 eb5/4 d>'", 0.92);
        }

        foreach (var voice in new[] { piano, brass }) voice.Play(35, scold, 0.94);
        brass.Play(36, "r/2. eb5/4", 0.94);
        organ.Hold(29, 6, 0.6, "f3", 3);
        kick.Hits(29, 6, Drum.Kick, "X...........", 0.8);
        drums.Hits(29, 6, Drum.Rim, "......x..... | ...x..x.....", 0.7).Hits(35, 1, Drum.Snare, "x..x..x.....", 0.7);
    }

    // The piano gets its answer first, and then the brass. While the brass goes on, the piano sings the long notes once more. The tune climbs home.
    private void PlayTogether()
    {
        const string tune = $"{Question} | {ToMinor} | bb4/4> ab5/2. | g/6 f/12 g/6 bb/12 eb/2";
        const string home = "eb5/6 d/12 eb/6 f/12 g/4 a | bb/2. r/4";
        song.Harmony.Write(song.Bar(37), "F7 | Bbm | Bb7/D | Eb | Eb Edim7 | Bb/F G7 | Cm7 F7 | Bb");
        brass.Play(37, $"{tune} | g5/2> g/6 ab/12 g/4 | f/2> f/6 g/12 f/4 | {home}", 0.94, under: Under.ChordTone);
        piano.Play(37, tune, 0.9, shift: 12).Play(41, "r/3 g6 e | d/2 b5/4 d6", 0.9).Play(43, home, 0.9, shift: 12);
        clavinet.Chords(37, 8, Afterbeats, 0.6, "bb3", 2);
        bass.Play(37, "f1/4 a c2 a1 | bb db2 f db | d f bb1 d2 | eb g bb1 db2 | eb bb1 e2 db | f d g1 b | c2 eb f1 f | bb d2 f d", 0.84);
        Beat(37, 8);
        drums.Hits(41, 1, Drum.Crash, "x...........", 0.6);
    }

    // Everybody waits for d or d flat. The e flat stays, and the chord below it is E flat major.
    private void ComeHome()
    {
        song.Harmony.Write(song.Bar(45), "F7 | Bbm Bb | Bb7sus4 | Eb");
        piano.Play(45, $"{Question} | eb/4> db r/2 | {Question}", 0.9, shift: 12).Play(48, "eb6&g&bb/1", 0.94);
        brass.Play(45, $"{Question} | r/2 eb/4> d | {Question} | eb/1", 0.94, under: Under.ChordTone);
        clavinet.Play(45, $"{Question} | r/1 | {Question} | eb/1", 0.8, shift: -12);
        organ.Hold(45, 1, 0.6, "f3", 3).Play(46, "bb3&f4/1", 0.6).Hold(47, 2, 0.6, "f3", 3);
        bass.Play(45, "f1/1 | bb/2 bb | bb/2 f/4 bb | eb2/1", 0.84);
        kick.Hits(45, 1, Drum.Kick, "X..x........", 0.8).Hits(47, 1, Drum.Kick, "X.....x.....", 0.8).Hits(48, 1, Drum.Kick, "X...........", 0.8);
        drums.Hits(45, 1, Drum.Crash, "x...........", 0.6).Hits(47, 1, Drum.Snare, "...X.....X..", 0.7).Hits(47, 1, Drum.ClosedHat, "x..x.xx..x.x", 0.5)
            .Hits(47, 2, Drum.Crash, "x...........", 0.6);
    }

    private void Beat(int bar, int bars)
    {
        kick.Hits(bar, bars, Drum.Kick, "X.....x....x | X.....x.....", 0.8);
        drums.Hits(bar, bars, Drum.Snare, "...X.....X.. | ...X.o...X.. | ...X.....X.. | ...X.o...Xoo", 0.7)
            .Hits(bar, bars, Drum.ClosedHat, "x..x.xx..x.x", 0.5);
        if (bar > 1) drums.Hits(bar, 1, Drum.Crash, "x...........", 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.82), (4.9, 0.82), (5, 0.76), (12.9, 0.78), (13, 0.74), (20.9, 0.78), (21, 0.78), (28.9, 0.82), (29, 0.74), (36.9, 0.8), (37, 0.82),
            (44.9, 0.83), (45, 0.86));
        // The phrases begin where the chord changes, and so do the lights of the level.
        song.Phrase(1, PhraseKind.Climax);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(37, PhraseKind.Climax, crown: true);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x.....x..... | x.....x..... | x..o..x.....");
        song.Tap(5, "x..x........ | x..x..x..x.. | x..x........ | x..x..x..g..");
        song.Tap(9, "x.....x..x.. | x.....x..x.. | x..x..x..x.. | x..g.....x..");
        song.Tap(13, "....x...x... | x........x.. | ....x...x... | x...........");
        song.Tap(17, "....x...x... | x...x...x... | x..g.....x.. | ....x...x...");
        song.Tap(21, ".........x.. | x..x..x..x.. | x..x........ | x..x..x..g..");
        song.Tap(25, "x.....x..x.. | x.....x..x.. | x..x..x..x.. | x..o..x.....");
        song.Tap(29, "....x...x... | x..g..x..... | ....x...x... | x...........");
        song.Tap(33, "....x...x... | x..o..x..... | x..x..x..... | x........x..");
        song.Tap(37, "............ | x..x..x..... | x..x........ | x..x..g.....");
        song.Tap(41, "x.....x..x.. | x.....x..x.. | x..x..x..x.. | x.....o.....");
        song.Tap(45, "x..x........ | x..x..x..x.. | x..x........");
        song.Finish(48);
    }
}
