namespace Segno.Tools;

/// <summary>
/// The amplifier level's song: four choruses of a twelve-bar blues, with swung eighths. Piano and brass say the same line, but the piano ends it on a flat, and
/// the brass on a. In the second chorus, their turns get shorter and shorter until both shout at once. In the third chorus, the bass plays the line alone and
/// ends it on both notes, and in the last one, everybody does.
/// </summary>
public sealed class AllAboutUsSong
{
    // The line says three notes twice, at a distance of three beats. Only its end differs.
    private const string Cell = "c5/6 d/12 f/4>", Line = Cell + " r/4 c/6 d/12 | f/4> r/6 c/12 ";
    private const string Flat = Line + "ab4/2>", Natural = Line + "a4/2>", Both = Line + "ab4/6> a/12+4";

    // The line in one bar.
    private const string Brief = Cell + " r/6 c/12 ";

    // The end of the line with both notes, as an echo.
    private const string Echo = "r/4 r/6 c5/12 ab4/6> a/12+4", LastEcho = "r/4 r/6 c5/12 ab4/6> a/12 f/4'";

    // Everybody agrees on the root.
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
        script.Quarrel();
        script.Interrupt();
        script.BassAlone();
        script.Agree();
        script.Form();
        return script.song;
    }

    // The chords decide which of the two notes fits. In bar 6, the brass has to end on a flat, and in bar 8, the piano has to play a.
    private void Quarrel()
    {
        song.Harmony.Write(song.Bar(1), "F7 | F7 | F7 | F7 F7 F7 B7 | Bb7 | Bb7 Bdim7 | F7/C | D7 | Gm7 | C7 | F7 | F7 F7 Db7 C7");
        piano.Play(1, $"{Flat} | r/4 r/6 c5/12 ab4/4> r | r/4 ab' r/2", 0.9).Play(7, "c5/12 ^ ab4/4> r/2. | a/4' r a' r", 0.9);
        brass.Play(3, "c5/12 ^ a4/4> r/2 r/6 c5/12 | a4/4' r a> r", 0.86).Play(5, $"{Flat} | r/4 r/6 c5/12 a4/4> r | r/4 a' a' r", 0.86);
        PlayAnswer(9);
        piano.Play(11, $"{Knock} r/2 | r/2 ab4/4' r", 0.8);
        brass.Play(11, $"{Knock} r/2 | r/2. a4/4'", 0.88);
        clavinet.Play(11, "r/2 eb5/6> c/12 eb/6 c/12 | f/4' r/2.", 0.86);
        bass.Play(1, "f1/4 a c2 d | eb2/4 d c a1 | f1/4 a c2 d | eb2/4 c f1 b | bb1/4 d2 f d | bb1/4 f2 b1 d2 | c2/4 f eb c | d2/4 c a1 f# | "
            + "g1/4 bb d2 f | c2/4 bb1 g e | f1/6' f/12' f2/4> eb c | f1/4 a db2 c", 0.8);
        Shells(1, 12);
        Shuffle(1, 12);
    }

    // The answer turns the three notes of the line upside down. Piano and brass play it in harmony, because it has neither a nor a flat.
    private void PlayAnswer(int bar)
    {
        brass.Play(bar, "g5/6 f/12 d/4> r/4 g/6 f/12 | e/4> r/6 g/12 bb/2>", 0.88);
        piano.Play(bar, "d5/6 c/12 bb4/4> r/4 d5/6 c/12 | bb4/4> r/6 e5/12 g/2>", 0.68);
    }

    // A turn lasts two bars, then one, a half, and a beat. In the turns of one bar, each chord contains its player's note.
    private void Interrupt()
    {
        song.Harmony.Write(song.Bar(13), "F7 | Bb7 A7 | Dm7 G7 | Cm7 F7 | Bbmaj7 | Bbm7 | Am7 D7 | Abm7 Db7 | Gm7 | C7 | F7 | Db7 C7");
        brass.Play(13, Natural, 0.88).Play(17, Brief + "a4/4>", 0.88).Play(19, "c5/6 d/12 e/4> r/6 c/12 a4/4>", 0.88);
        piano.Play(15, Flat, 0.92).Play(18, "c5/6 db/12 f/4> r/6 c/12 ab4/4>", 0.92).Play(20, "b4/6 db5/12 eb/4> r/6 b4/12 ab/4>", 0.92);
        brass.Play(21, "a4/6 bb/12 d5/4> r/2 | d/6 e/12 g/4> r/2 | a/4' r a' r", 0.88);
        piano.Play(21, "r/2 c5/6 d/12 f/4> | r/2 f/6 g/12 bb/4> | r/4 ab' r ab'", 0.92);
        brass.Play(24, Brief + "a4/4>", 0.9);
        piano.Play(24, Brief + "ab4/4>", 0.92, shift: 12);
        bass.Play(13, "f2/4 eb d c | bb1/4 d2 a1 c#2 | d2/4 f g1 b | c2/4 eb f1 a | bb1/4 d2 f d | bb1/4 db2 f db | a1/4 e2 d f# | ab1/4 eb2 db f | "
            + "g1/4 d2 g f | c2/4 g e c | f1/4 f f f | db2/4' db' r c'", 0.8);
        Shells(13, 11);
        Shuffle(13, 11);
        kick.Hits(24, 1, Drum.Kick, "X..X.....X..", 0.8);
        drums.Hits(24, 1, Drum.Snare, "X..X.....X..", 0.7);
    }

    // The bass plays the line and its own ground in the rests. Piano and brass try its end, first one by one, then together in thirds. At last, the three
    // notes climb by semitones until they are the beginning of the line again.
    private void BassAlone()
    {
        song.Harmony.Write(song.Bar(25), "F7 | F7 | F7 | F7 | Bb7 | Bb7 | F7 | F7 F7 F7 G7/B | C7 C7 C7 Db7 | Db7 Db7 D7 D7 | D7 Eb7 Eb7 Eb7 | E7");
        bass.Play(25, "c3/6 d/12 f/4> f1/4 c3/6 d/12 | f/4> f1/6 c3/12 ab2/6> a/12+4", 0.95).Play(27, "f2/4 eb d c | f1/4 a c2 a1", 0.8)
            .Play(29, "f2/6 g/12 bb/4> bb1/4 f2/6 g/12 | bb/4> bb1/6 f2/12 db/6> d/12+4", 0.95).Play(31, "f2/4 eb d c | f1/4 a c2 b1", 0.8);
        piano.Play(27, Echo, 0.86).Play(31, "r/4 r/6 eb5/12 b4/6> c5/12+4 | r/4 r/6 eb/12 b4/6> c5/12 a4/4'", 0.92);
        brass.Play(28, LastEcho, 0.84).Play(31, $"{Echo} | {LastEcho}", 0.86);
        Shells(27, 2);
        Shells(31, 2);
        for (var step = 0; step < 5; step++)
        {
            var bar = 33 + 0.75 * step;
            brass.Play(bar, Cell + " r/2", 0.86, shift: step - 5);
            piano.Play(bar, Cell + " r/2", 0.88, shift: step + 7);
            clavinet.Play(bar, Cell + " r/2", 0.84, shift: step - 5);
            bass.Play(bar, "c2/4> r c3' r", 0.86, shift: step);
            kick.Hits(bar, 1, Drum.Kick, "X..X........", 0.8);
            drums.Hits(bar, 1, Drum.Snare, "...X........", 0.66);
        }

        kick.Hits(25, 8, Drum.Kick, "X...........", 0.7);
        drums.Hits(25, 12, Drum.ClosedHat, "x..x.xx..x.x", 0.5).Hits(27, 2, Drum.Snare, "...x.....x..", 0.6).Hits(31, 2, Drum.Snare, "...x.....x..", 0.6)
            .Hits(36, 1, Drum.Snare, "......x.xXxX", 0.66);
    }

    // Everybody plays the line with both notes. Then the piano repeats it above changing chords, and the brass sings a long tune below.
    private void Agree()
    {
        song.Harmony.Write(song.Bar(37), "F7 | F7 | F7 | Cm7 F7 | Bb7 | Bbm7 | Am7 D7 | Abm7 Db7 | Gm7 | C7 | F7 | F7");
        const string lines = $"{Both} | {Both} | {Flat} | c5/6 d/12 e/4> r/4 c/6 d/12 | eb/4> r/6 b4/12 ab/2>";
        piano.Play(37, lines, 0.92, shift: 12);
        clavinet.Play(37, lines, 0.62);
        brass.Play(37, Both, 0.88).Play(39, "f4/4 a c5/2 | eb/2 d/4 c | d/2. f/4 | f/2 db | c/2. a4/4 | b/4 db5 f/2", 0.76);
        PlayAnswer(45);
        bass.Play(37, "f1/4 a c2 d | eb2/4 d c a1 | f1/4 a c2 d | c2/4 eb f1 a | bb1/4 d2 f d | bb1/4 db2 f db | a1/4 e2 d f# | ab1/4 eb2 db f | "
            + "g1/4 bb d2 f | c2/4 bb1 g e | f1/6' f/12' f2/4> r/2 | f1/4' r/2.", 0.84);
        Shells(37, 10);
        Shuffle(37, 10);

        // Each gives in and plays the other's note. In the last chord, each is back at its own.
        piano.Play(47, $"{Knock} a5/4'> r | f5&ab/4' r/2.", 0.92);
        brass.Play(47, $"{Knock} r/4 ab4' | c4&a/4' r/2.", 0.92);
        clavinet.Play(48, "eb4/4' r/2.", 0.84);
        kick.Hits(47, 2, Drum.Kick, "X.XX........ | X...........", 0.8);
        drums.Hits(47, 2, Drum.Snare, "...X........ | X...........", 0.66);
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

    private void Shuffle(int bar, int bars)
    {
        kick.Hits(bar, bars, Drum.Kick, "X.....x....x | X.....x.....", 0.8);
        drums.Hits(bar, bars, Drum.Snare, "...X.....X.. | ...X.o...X.. | ...X.....X.. | ...X..o..Xoo", 0.7)
            .Hits(bar, bars, Drum.ClosedHat, "x..x.xx..x.x", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.84), (21, 0.84), (24, 0.94), (25, 0.84), (33, 0.82), (37, 0.84), (48, 0.87));
        // The phrases begin where the chord changes, and so do the lights of the level.
        song.Phrase(1, PhraseKind.Climax);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(37, PhraseKind.Climax, crown: true);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x.....x..... | x.....x..... | x..o..x.....");
        song.Tap(5, "x..x.....x.. | x.....x..... | x.....x..... | x..o..x.....");
        song.Tap(9, "x..x.....x.. | x.....x..... | x..x..x..... | ......x..x..");
        song.Tap(13, "x..x.....x.. | x.....x..... | x..g.....x.. | x.....x.....");
        song.Tap(17, "x..x.....x.. | x..g.....x.. | x..x.....x.. | x..g.....x..");
        song.Tap(21, ".........x.. | x..x..x..x.. | x..x..x..x.. | x..x.....x..");
        song.Tap(25, "x..x.....x.. | x.....x..... | x.....x..... | x.....x..o..");
        song.Tap(29, "x..g.....x.. | x.....x..... | x.....x..... | x.....x..o..");
        song.Tap(33, "x..x.....x.. | x.....x..x.. | ...x..x..... | x..x........");
        song.Tap(37, ".........x.. | x.....x..... | x..g.....x.. | x.....x.....");
        song.Tap(41, "x..g.....x.. | x.....x..... | x..x.....x.. | x.....x.....");
        song.Tap(45, "x..x.....x.. | x.....x..... | x..x..x.....");
        song.Finish(48);
    }
}
