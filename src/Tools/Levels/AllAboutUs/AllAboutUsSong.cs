namespace Segno.Tools;

/// <summary>
/// The amplifier level's song: funk. All players begin with the tune in unison, then solos follow each other, until everybody interrupts them with
/// the first notes of the tune. It returns with its answer turned upside down.
/// </summary>
public sealed class AllAboutUsSong
{
    // The call leaps up an octave, and the answer climbs the same octave step by step. At the end of the song, it climbs down.
    private const string Call = "f4/8' f' f5/4> r/8 eb/4. | c5/8. eb/8. c/8 bb4/4 ab", Higher = "f4/8' f' ab5/4> r/8 g/4. | e5/8. g/8. e/8 c/2";
    private const string Up = "f4/4 ab/8 bb c5/4. eb/8", Down = "f5/4 eb/8 c bb4/4. ab/8";

    private const string Shout = "f5/4. ab/8 f/2 | g5/8. bb/8. g/8 eb/2 | c5/4. eb/8 c/2 | ab4/8. c5/8. eb/8 f/2";

    private readonly Song song = new("AllAboutUs", 118, "f g ab bb c db eb") { Hall = 1.3, Ring = 4.5 };
    private readonly Voice clavinet, brass, guitar, piano, bass, kick, drums;

    private AllAboutUsSong()
    {
        clavinet = song.Add(new Voice(song, "clavinet", FontInstrument.Clavinet) { Level = 1, Pan = 0.08, Room = 0.1, LowCut = 130 });
        brass = song.Add(new Voice(song, "brass", FontInstrument.Brass) { Level = -2, Pan = -0.12, Room = 0.2, LowCut = 180 });
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.MutedGuitar) { Level = -10, Pan = 0.4, Room = 0.08, LowCut = 180, Dip = 3 });
        piano = song.Add(new Voice(song, "piano", FontInstrument.ElectricPiano) { Level = -4, Pan = -0.2, Room = 0.18, LowCut = 140, Dip = 2 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.SlapBass) { Level = -0.5, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -3, Room = 0.12, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new AllAboutUsSong();
        script.Tune();
        script.Solos();
        script.Breaks();
        script.Return();
        script.Form();
        return script.song;
    }

    private void Tune()
    {
        song.Harmony.Write(song.Bar(1), "Fm7 | Fm7 | Dbmaj7 | Bb7");
        PlayAll(1, Call + " | " + Up + " | f5/4. d/8 bb4/4 ab", 0.84);
        kick.Hits(1, 4, Drum.Kick, "X.X.X... ..X..... | X..X..X. X....... | X...X... X....... | X.....X. X.......", 0.8);
        drums.Hits(1, 4, Drum.Snare, "....X... ....X...", 0.66);

        // The bass climbs from bar to bar.
        song.Harmony.Write(song.Bar(5), "Db Eb | C7/E | Fm7 | Gm7b5 C7 | Dbmaj9 | Ab/C | Bbm7 | C7");
        clavinet.Play(5, Higher + " | " + Up + " | db5/8. eb/8. c/8 g4/2 | " + Call + " | " + Up + " | e5/8' r/8 r/4 bb4/8' r/8 r/4", 0.86);
        bass.Play(5, "db2/8. db/16 r/8 db3 eb2/8. eb/16 g/8 bb | e2/4 r/8 g c/8. c/16 e/8 c | f1/8. f/16 r/8 f2 eb c ab1 f | g1/4 db2/8 bb1 c2/4 e/8 c | "
            + "db2/8. db/16 r/8 ab db c bb1 ab | c2/4 r/8 c eb c ab1 b | bb1/8. bb/16 r/8 db2 f db bb1 b | c2/8. c/16 r/8 g bb g e c", 0.8);
        guitar.Chords(6, 7, "..x...x. ..x...xx", 0.6, "c4", 2);
        brass.Play(9, "r/2 f4&ab&eb5/4' r | r/2 eb4&ab&c5/4' r | r/2 f4&ab&bb/4' r | e4&bb&e5/8' r/8 r/2.", 0.7);
        Beat(5, 8);
    }

    // Piano, clavinet, brass and bass play one after the other. Everybody cuts the clavinet off after three bars.
    private void Solos()
    {
        song.Harmony.Write(song.Bar(13), "Fm7 | Bb7 | Eb | Ab | Dbmaj7 | Gm7b5 | C7 | Fm7");
        piano.Play(13, "c5/4. ab4/4. eb5/4 | d5/8 f d bb4/4. f5/4 | g5/4. f/8 eb/4 bb4 | c5/8 eb/4 c/8 ab4/2", 0.88, under: Under.ChordTone);
        clavinet.Play(17, "f5/8 ab/4 f/8 c/4. ab4/8 | bb4/8' bb' db5/4> r/8 f/4. | e5/8. g/8. bb/8 g/4 e", 0.86);
        PlayAll(20, "f4/8' f' f5/4> eb/4' c'", 0.84);
        guitar.Chords(15, 5, "..x...x. ..x...xx", 0.6, "c4", 2);
        bass.Play(13, "f1/4. c2/8 f eb c a1 | bb1/4. f2/8 ab f d/4 | eb2/4. bb1/8 eb2 g bb a | ab2/4. eb/8 c eb ab1 c2 | "
            + "db2/8. db/16 r/8 f ab/4 f/8 ab | g2/8. g/16 r/8 f db/4 g1/8 b | c2/8. c/16 r/8 g bb/4 g/8 e", 0.8);
        Beat(13, 4, "X.......x.x.....", Drum.Rim);
        Beat(17, 3);
        drums.Hits(17, 3, Drum.Tambourine, "..x...x...x...x.", 0.45).Hits(20, 1, Drum.Snare, "....X... X...X...", 0.7);
        kick.Hits(20, 1, Drum.Kick, "X...X... X.......", 0.8);

        song.Harmony.Write(song.Bar(21), "Db | Eb | Fm7 | Fm7/Ab | Bbm7 | Eb7 | C7 | C7/E");
        brass.Play(21, Shout, 0.88, under: Under.ChordTone);
        piano.Chords(21, 4, "x.....x.....x...", 0.4, "ab3");
        bass.Play(21, "db2/4 r/8 ab1 db2 f ab d | eb2/4 r/8 bb1 eb2 g bb e | f2/4 r/8 c f ab c3 ab2 | ab1/8. c2/8. eb/8 f/4 c", 0.8);
        bass.Play(25, "bb1/8' bb' bb2/4> r/8 ab/8 f/4 | eb2/8. g/8. bb/8 db3/4 bb2 | c2/8' c' c3/4> r/8 bb2/8 g/4 | e2/8 g bb g c3/4 r", 0.9);
        clavinet.Play(25, "bb3/8' bb' bb4/4> r/8 ab/8 f/4 | eb4/8. g/8. bb/8 db5/4 bb4 | c4/8' c' c5/4> r/8 bb4/8 g/4 | e4/8 g bb g c5/4 r", 0.8);
        brass.Play(25, "r/1 | r/2 r/8 g4&db5/8' r/4 | r/1 | r/2 r/8 e4&bb&e5/8' r/4", 0.66);
        guitar.Chords(21, 8, "..x...x. ..x...xx", 0.6, "c4", 2);
        Beat(21, 4, "X..x..x.X.......");
        drums.Hits(21, 4, Drum.OpenHat, "..x...x...x...x.", 0.4);
        Beat(25, 4, "X...x...........", Drum.Clap);
    }

    // Everybody plays the first three notes of the tune, and one player continues alone.
    private void Breaks()
    {
        song.Harmony.Write(song.Bar(29), "Fm7 | Fm7 | Bb7 | Bb7 | Db | Eb | C7 | C7");
        const string knock = "f4/8' f' f5/4' r/2";
        PlayAll(29, knock, 0.84);
        piano.Play(29, "r/2 r/8 eb5/8 c/4 | d5/8 f/4 d/8 c/4 ab4", 0.88, under: Under.ChordTone);
        PlayAll(31, knock, 0.84);
        bass.Play(31, "r/2 r/8 ab2/8 f/4 | bb1/8 d2 f/4 ab/8 f d/4", 0.9);
        PlayAll(33, "ab4/8' ab' ab5/4' r/2", 0.84);
        brass.Play(33, "r/2 r/8 f5/8 db/4 | eb5/4. g/8 bb/2>", 0.88, under: Under.ChordTone);
        PlayAll(35, "g4/8' g' g5/4' r/2", 0.84);
        clavinet.Play(35, "r/2 r/8 e5/8 c/4", 0.88);
        foreach (var bar in new[] { 29, 31, 33, 35 })
        {
            kick.Hits(bar, 1, Drum.Kick, "X.X.X... ........", 0.8);
            drums.Hits(bar, 1, Drum.Snare, "....X... ........", 0.66);
        }

        drums.Hits(29, 7, Drum.ClosedHat, "o...o... o...o...", 0.5);
        drums.Hits(36, 1, Drum.LowTom, "X..X..X. ........", 0.85).Hits(36, 1, Drum.Snare, "........ X.......", 0.8);
        kick.Hits(36, 1, Drum.Kick, "X..X..X. X.......", 0.8);
    }

    private void Return()
    {
        // This time, the bass climbs down, and the clavinet is alone with the tune at first.
        song.Harmony.Write(song.Bar(37), "Fm7 | Fm7/Eb | Db | Fm7/C | Bbm7 Eb | C7/E | Db Eb | Fm7");
        clavinet.Play(37, Call + " | " + Down + " | f4/8. g/8. ab/8 c5/2 | " + Higher + " | " + Down + " | f4/8. g/8. ab/8 c5/4 eb", 0.88);
        brass.Play(41, Higher + " | " + Down + " | f4/8. g/8. ab/8 c5/4 eb", 0.8, under: Under.ChordTone);
        piano.Chords(39, 6, "....x.....x.....", 0.55, "ab3");
        guitar.Chords(37, 8, "..x...x. ..x...xx", 0.6, "c4", 2);
        bass.Play(37, "f1/8. f/16 r/8 f2 f1 f2 eb e | eb2/8. eb/16 r/8 eb3 eb2 c eb d | db2/8. db/16 r/8 db3 ab2 f ab1 db2 | c2/8. c/16 r/8 c3 ab2 c ab1 a | "
            + "bb1/8. bb/16 r/8 bb2 eb/8. eb/16 g/8 bb | e2/8. e/16 r/8 e3 c bb2 g e | db2/8. db/16 r/8 ab eb/8. eb/16 g/8 eb | f2/8. f/16 r/8 c3 f2 eb c e", 0.82);
        Beat(37, 8);

        // The answer climbs up and down at the same time.
        song.Harmony.Write(song.Bar(45), "Fm7 | Fm7 | Dbmaj7 | Fm");
        PlayAll(45, Call, 0.86);
        clavinet.Play(47, Down, 0.88);
        brass.Play(47, Up, 0.86);
        piano.Play(47, Down, 0.8);
        bass.Play(47, "f1/4 ab/8 bb c2/4. eb/8", 0.84);
        kick.Hits(45, 3, Drum.Kick, "X.X.X... ..X..... | X..X..X. X....... | X...X... X.......", 0.8);
        drums.Hits(45, 3, Drum.Snare, "....X... ....X...", 0.66);
        PlayAll(48, "f5/1", 0.84);
        brass.Play(48, "ab4&c5/1", 0.7);
        kick.Hits(48, 1, Drum.Kick, "X... ....", 0.8);
        drums.Add(song.Bar(48), Notation.Beat, Drum.Crash, 0.7);
    }

    // Plays a phrase in unison, the bass three octaves lower.
    private void PlayAll(int bar, string phrase, double loudness)
    {
        foreach (var voice in new[] { clavinet, brass, guitar, piano }) voice.Play(bar, phrase, loudness);
        bass.Play(bar, phrase, loudness, shift: -36);
    }

    private void Beat(int bar, int bars, string steps = "X..x......x..... | X..x..x...x..x..", int drum = Drum.Snare)
    {
        kick.Hits(bar, bars, Drum.Kick, steps, 0.8);
        drums.Hits(bar, bars, drum, "....X..o.o..X... | ....X..o....X.oo", 0.7)
            .Hits(bar, bars, Drum.ClosedHat, "x.o.x.o.x.o.x.oo | x.o.x.o.x.x.x...", 0.5).Hits(bar, bars, Drum.OpenHat, "................ | ..............x.", 0.4);
    }

    private void Form()
    {
        song.Dynamics((1, 0.82), (5, 0.8), (13, 0.82), (21, 0.84), (29, 0.78), (35, 0.8), (37, 0.87), (45, 0.86), (48, 0.82));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(37, PhraseKind.Climax, crown: true);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x.......x....... | x.......x....... | x.......x...o...");
        song.Tap(5,
            "x...x.....x..... | x..x....x....... | x...x...x....... | x..o....x....... | "
            + "x...x.....x..... | x.......x...x... | x...x...x....... | x.......g.......");
        song.Tap(13,
            "x.....x.....x... | x.....x.....x... | x.......x...x... | x.....g.x....... | "
            + "x.......x....... | x...x.....x..... | x..x....x...x... | x...x...x.......");
        song.Tap(21,
            "................ | x.......x....... | x.......x....... | x..x....x....... | "
            + "x...x.....x..... | x..g....x....... | x...x.....x..... | x...o...x.......");
        song.Tap(29,
            "x...x.....x..... | x.......x...x... | x...x.....x..... | x...g...x...x... | "
            + "x...x.....x..... | x.......x....... | x...x.....x..... | x..x....x.......");
        song.Tap(37,
            "..........x..... | x.......x...x... | x...x...x....... | x..g....x....... | "
            + "x...x.....x..... | x..x....x....... | x...x...x....... | x..o....x...x...");
        song.Tap(45, "x...x.....x..... | x..g....x...x... | x...x...x.......");
        song.Finish(48);
    }
}
