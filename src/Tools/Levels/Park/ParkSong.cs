namespace Segno.Tools;

/// <summary>
/// The fair level's song, a rag: two strains, and a trio a fourth higher, in which the song ends. The left hand strides from the first bar to the last.
/// The second strain is in minor and belongs to the clarinet. The tune of the first bar comes back in the wrong key, and at last in that of the trio.
/// </summary>
public sealed class ParkSong
{
    // The chords of the left hand, which sound between the bass notes. They omit what the bass or the tune plays.
    private static readonly Dictionary<string, string> Positions = new()
    {
        ["Bb"] = "f3&bb3&d4", ["Bb/F"] = "bb3&f4", ["Bb7"] = "f3&ab3&d4", ["G7"] = "f3&b3&d4", ["G7/B"] = "f3&g3&d4", ["G7/D"] = "f3&g3&d4",
        ["C7"] = "g3&bb3&e4", ["C7/E"] = "g3&bb3&c4", ["F7"] = "f3&c4&eb4", ["F7/A"] = "f3&c4&eb4", ["Gm"] = "g3&d4", ["Gm/Bb"] = "g3&d4",
        ["Gm/F"] = "g3&bb3&d4", ["D7"] = "a3&c4&d4", ["D7/F#"] = "a3&c4", ["Cm"] = "g3&c4&eb4", ["Cm/Eb"] = "g3&c4", ["Cm7"] = "g3&bb3&eb4",
        ["Eb"] = "g3&bb3&eb4", ["Eb/G"] = "bb3&eb4", ["Eb/Bb"] = "g3&eb4", ["Edim"] = "g3&bb3&db4", ["Ab"] = "ab3&c4&eb4", ["Ab/C"] = "ab3&eb4",
        ["Adim"] = "gb3&c4&eb4", ["B"] = "gb3&b3&eb4", ["B7"] = "a3&b3&eb4",
    };

    private readonly Song song = new("Park", 92, "bb c d eb f g a") { Hall = 1.4, Ring = 5 };
    private readonly Voice piano, left, clarinet, xylophone, tuba, drums;

    private ParkSong()
    {
        piano = song.Add(new Voice(song, "piano", FontInstrument.HonkyTonk) { Level = 0, Room = 0.14, Air = 4, LowCut = 130 });
        left = song.Add(new Voice(song, "left hand", FontInstrument.HonkyTonk) { Level = -6, Pan = -0.1, Room = 0.14, LowCut = 50, Dip = 5 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -1.5, Pan = -0.25, Room = 0.22, Air = 2, LowCut = 150 });
        xylophone = song.Add(new Voice(song, "xylophone", FontInstrument.Xylophone) { Level = -1.5, Pan = 0.3, Room = 0.2, LowCut = 250 });
        tuba = song.Add(new Voice(song, "tuba", FontInstrument.Tuba) { Level = 0.5, Room = 0.06, LowCut = 35 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Brushes) { Level = -8, Pan = 0.15, Room = 0.12, Looseness = 3, LowCut = 80 });
    }

    public static Song Write()
    {
        var script = new ParkSong();
        script.FirstStrain();
        script.SecondStrain();
        script.Trio();
        script.TrioAgain();
        script.Beat();
        script.Form();
        return script.song;
    }

    private void FirstStrain()
    {
        song.Harmony.Write(song.Bar(1), "Bb | G7 G7/D | C7 F7 | Bb");
        Stride(1, "bb2 f2 d2 bb1 | g1 b1 d2 g1 | c2 e2 f2 a1 | bb1 f2 bb2 d2");
        piano.Play(1, "f5/8 g/16 f/8> d/16 f/8 bb/4 f | g5/8 ab/16 g/8> f/16 d/8 b4/2 | c5/8 e/16 g/8> bb/16 g/8 a/4. eb/8 | d5/4 c/8. d/16 bb4/2", 0.84);

        song.Harmony.Write(song.Bar(5), "Bb | G7/B G7/D | Eb Edim | Bb/F G7 C7 F7");
        Stride(5, "bb1 f2 d2 bb1 | b1 g2 d2 f2 | eb2 bb1 e2 g2 | f2 g2 c2 f2");
        clarinet.Play(4, "r/2 r/8 c5/16 d eb/8 e", 0.8)
            .Play(5, "f5/8 g/16 f/8> d/16 f/8 bb/4 f | g5/8 ab/16 g/8> f/16 d/8 b/4 g | g5/8 ab/16 g/8> eb/16 g/8 bb/4 g", 0.88);
        xylophone.Play(5, "f5/8 g/16 f/8> d/16 f/8 bb/4 f | g5/8 ab/16 g/8> f/16 d/8 b/4 g", 0.6);
        piano.Play(7, "bb5/8 c6/16 bb5/8> g/16 bb/8 db6/4 bb5 | d6&f5/4 b5&f bb5&g a5&f", 0.88);
    }

    private void SecondStrain()
    {
        // The clarinet sings the whole strain. Its leap of a sixth comes twice. Then the figure of the first bar is in minor, too, and climbs to the
        // highest note in bar 14.
        song.Harmony.Write(song.Bar(9), "Gm D7 | Gm/Bb G7 | Cm/Eb F7 | Bb D7/F#");
        Stride(9, "g2 d2 d2 c2 | bb1 d2 g2 f2 | eb2 g2 f2 c2 | bb1 d2 f#2 a1");
        clarinet.Play(9, "d5/8. bb5/8. a/8 g/4 f# | g5/16 a/8 bb/16 g/4 f/4. d/8 | eb5/8. c6/8. d/8 c/4 a5 | bb5/16 c6/8 d/16 bb5/4 c6 a5", 0.96);

        // The player chooses a road.
        song.Harmony.Write(song.Bar(13), "Gm Gm/F | Eb | C7/E F7 | Bb7");
        Stride(13, "g2 d2 f2 d2 | eb2 bb1 g2 bb1 | e2 c2 f2 c2 | bb1 f2 d2 bb1");
        const string close = "g5/8 a/16 g/8> d/16 g/8 bb/4 d6 | eb6/4. d/8 c/4 bb5 | g5/8 a/16 g/8> e/16 g/8 a/4 c6";
        clarinet.Play(13, close, 0.92);
        xylophone.Play(13, close + " | d6/4. r/8 r/2", 0.6);
    }

    private void Trio()
    {
        song.Harmony.Write(song.Bar(17), "Eb | Ab/C Ab | G7/B G7 | Cm | Eb/G | Ab | Eb/Bb C7 | F7/A Bb7");
        Stride(17, "eb2 bb1 g2 bb1 | c2 eb2 ab1 c2 | b1 d2 g2 b1 | c2 g2 eb2 c2 | g1 bb1 eb2 g1 | ab1 eb2 c2 ab1 | bb1 g1 c2 bb1 | a1 f2 bb1 f2");
        clarinet.Play(16, "d6/4. bb5/8 ab/4 f/8 d | bb4/4 g5/2 f/4 | eb5/4 c/2 eb/4 | d5/4 b4/4. c5/8 d/4 | eb5/2 r", 0.9);
        clarinet.Play(21, "bb4/4 g5/2 f/4 | eb5/4 c6/2 bb5/4 | g5/4 bb e6 c | a5/4. c6/8 bb5/4 d6", 0.92);
        piano.Play(20, "r/2 r/4 g5 | bb4/4 g5/2 f/4 | eb5/4 c6/2 bb5/4", 0.7, under: Under.ChordTone);
    }

    // The trio again. The listener waits for its last chord, but the first tune comes in between, in the wrong key.
    private void TrioAgain()
    {
        song.Harmony.Write(song.Bar(25), "Eb | Ab/C Ab | G7/B G7 | Cm Bb7");
        Stride(25, "eb2 bb1 g2 bb1 | c2 eb2 ab1 c2 | b1 d2 g2 b1");
        left.Play(28, "c2&c3/4' r bb1&ab3&d4/4' r", 0.8);
        piano.Play(25, "g5/8 ab/16 g/8> eb/16 g/8 bb/4 g | ab5/8 bb/16 ab c6/4. ab5/8 eb/4"
            + " | b5/8 c6/16 b5/8> g/16 b/8 d6/4 f | eb6/8 d/16 c/8> g5/16 eb/8 d/8 f/16 ab bb/8 d6", 0.86);

        song.Harmony.Write(song.Bar(29), "Eb/G | Ab Adim | Eb/Bb C7 | F7 Bb7 | B B7 | Eb/Bb Cm7 | F7 Bb7 | Eb");
        Stride(29, "g1 bb1 eb2 bb1 | ab1 eb2 a1 c2 | bb1 eb2 c2 g1 | f2 eb2 d2 bb1 | b1 gb2 eb2 b1 | bb1 eb2 c2 g2 | f2 c2 bb1 bb1");
        piano.Play(29, "g5/8 ab/16 g/8> eb/16 g/8 bb/4 g | ab5/8 bb/16 ab/8> eb/16 ab/8 c6/4 eb | bb5/8 c6/16 bb5/8> g/16 bb/8 g/4 bb | a5/4 c6 bb5 d6", 0.86)
            .Play(33, "gb5/8 ab/16 gb/8> eb/16 gb/8 b/4 a | bb5/8 c6/16 bb5/8> g/16 bb/8 eb6/4 bb5 | c6/8 d/16 c/8> a5/16 c6/8 bb5/4 d6 | eb6&g5/4 r/2.", 0.94);
        clarinet.Play(29, "bb4/4 g5/2. | eb5/4 c/2 eb/4 | g5/4 bb c6 e | f6/2. d/4 | eb6/1 | r/2 g5 | a5/8 bb/16 a/8> f/16 a/8 f/4 ab | g5/4 r/2.", 0.74);
        xylophone.Play(32, "r/2 bb5/4 d6 | eb6/4 r/2. | bb5/8 c6/16 bb5/8> g/16 bb/8 eb6/4 bb5 | c6/8 d/16 c/8> a5/16 c6/8 bb5/4 d6 | eb6/4 r/2.", 0.7);
        left.Play(36, "eb2&eb3/4' r/2.", 0.8);
    }

    // The left hand of a rag: a bass note on each beat, and a chord after it.
    private void Stride(int bar, string bass)
    {
        left.Play(bar, bass, 0.72, hold: 0.8);
        for (var tick = song.Bar(bar); tick < song.Bar(bar + bass.Count(static c => c == '|') + 1); tick += Notation.Beat)
            foreach (var note in Positions[song.Harmony.At(tick).Name].Split('&'))
                left.Add(tick + Notation.Beat / 2, Notation.Beat / 3, Notation.Pitch(note), 0.5);
    }

    // The tuba supports the strong beats of the left hand. The drums go on through all strains and gain strokes on the way; both pause for the piano's break.
    private void Beat()
    {
        foreach (var note in left.Notes
            .Where(note => note.Pitch < Notation.Pitch("c3") && note.Start % (2 * Notation.Beat) == 0 && note.Start >= song.Bar(6.5)).ToArray())
            tuba.Add(note.Start, (int)(0.8 * Notation.Beat), note.Pitch, 0.78);

        foreach (var (bar, bars) in new[] { (4.5, 8), (12.5, 8), (20.5, 7), (29, 7) }) drums.Hits(bar, bars, Drum.Snare, "..x...x. ..x...xo", 0.5);
        drums.Hits(27.5, 1, Drum.Snare, "..x...x. ........", 0.5).Hits(33, 1, Drum.Crash, "x.......", 0.6).Hits(36, 1, Drum.Kick, "x...", 0.7);
        drums.Hits(12.5, 15, Drum.HighBlock, "x..x..x. x...x...", 0.45).Hits(29, 7, Drum.HighBlock, "x..x..x. x...x...", 0.45);
        drums.Hits(20.5, 7, Drum.Kick, "x...x...", 0.6).Hits(29, 7, Drum.Kick, "x...x...", 0.65);
    }

    private void Form()
    {
        song.Dynamics((1, 0.82), (9, 0.84), (17, 0.82), (25, 0.85), (29, 0.86), (36, 0.88));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Bridge);
        song.Phrase(17, PhraseKind.Variation, crown: true);
        song.Phrase(25, PhraseKind.Bridge);
        song.Phrase(29, PhraseKind.Climax, crown: true);
        song.Phrase(35, PhraseKind.Ending);

        song.Tap(2, "x...x... | x.o.x... | x.x.x...");
        song.Tap(5, "x..x....x...x... | x..x....x...o... | x..x....g...x... | x...x...x...x...");
        song.Tap(9, "x..x....x...x... | x..x....x....... | x..x....x...x... | x..x....x...g...");
        // The rhythm of the taps on the first road, where the player chooses one of four roads.
        song.Tap(13, "x...x... | x....... | x...x... | x...x...");
        song.Tap(17, "......x. | x.x...x. | x.x...o. | x.....x. | x.x...x. | x.x...g. | x.x.x... | x..x..g.");
        // The rhythm of the taps on the first road, where the player chooses one of three roads.
        song.Tap(25, "x...x... | ..x..... | x...x.x. | x...x...");
        song.Tap(29, "........x...x... | x..x....x...x... | x..x....g...x... | x...x...x...x...");
        song.Tap(33, "x..x....g...x... | x..x....x...o... | x..x....x.......");
        song.Finish(36);
    }
}
