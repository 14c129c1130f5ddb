namespace Segno.Tools;

/// <summary>The fair level's song, a ragtime of several strains. It ends in the key of its trio, and its first strain does not return.</summary>
public sealed class ParkSong
{
    // The first strain. The end of its repeat turns to the second strain.
    private const string Stroll = "f5/8 g/16 f/8> d/16 f/8 bb/4 f | g5/8 ab/16 g/8> f/16 d/8 b4/2 | ";
    private const string Home = "c5/8 e/16 g/8 bb/16 g/8 a/4. eb/8 | d5/4 c/8. d/16 bb4/2", Away = "g5/8 bb/16 eb6/8 d/16 c/8 db/4 bb5 | d6/4 b5 c6 a5";

    // The second strain, first in uneven steps, then with a note on each beat, so that the taps for every road fall on notes.
    private const string Cakewalk = "g5/8. bb/8. a/8 f#/4 d | g5/8. d/8. f/8 b4/2 | c5/8. eb/8. g/8 c6/4 bb5 | a5/8. g/8. f/8 c/4 eb";
    private const string Walk = "g5/4 bb a f# | g5/4 d f b4 | c5/4 eb g c6 | ab5/4 f d bb4";
    private const string Quarrel = "g5/4 f# g c6 | gb5/4 f gb c6 | g5/4 bb eb6 bb5 | ab5/4 f d bb4";

    // The trio, and its return in the rhythm of the first strain.
    private const string Wheel = "bb4/4 g5/2 f/4 | eb5/4 c/2 eb/4 | d5/4 b4/2 d5/4 | eb5/2. g/4 | bb4/4 g5/2 f/4 | eb5/4 c6/2 bb5/4 | g5/4 bb g e | f5/4. g/8 f/4 d";
    private const string Wheeling = "bb4/8 g5/16 bb/8 g/16 bb/8 g/4 f | eb5/8 c/16 ab/8> eb/16 ab/8 c/4 eb | d5/8 f/16 b/8> g/16 b/8 f/4 d | eb5/8 g/16 c6/8> bb5/16 g/8 eb/4 g | "
        + "ab5/8 c6/16 eb/8> c/16 ab5/8 b/4 ab | bb5/8 g/16 eb6/8> bb5/16 g/8 e/4 bb";

    private readonly Song song = new("Park", 92, "bb c d eb f g a") { Hall = 1.4, Ring = 5 };
    private readonly Voice piano, left, clarinet, banjo, whistle, shaker;

    private ParkSong()
    {
        piano = song.Add(new Voice(song, "piano", FontInstrument.HonkyTonk) { Level = 0, Room = 0.14, Air = 4, LowCut = 130, Dip = 8 });
        left = song.Add(new Voice(song, "left hand", FontInstrument.HonkyTonk) { Level = -8, Pan = -0.1, Room = 0.14, LowCut = 60, Dip = 4 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -4, Pan = -0.25, Room = 0.22, Air = 2, LowCut = 150, Dip = 3 });
        banjo = song.Add(new Voice(song, "banjo", FontInstrument.Banjo) { Level = -9, Pan = 0.35, Room = 0.12, LowCut = 180, Dip = 2 });
        whistle = song.Add(new Voice(song, "whistle", FontInstrument.Whistle) { Level = -12, Pan = 0.15, Room = 0.35, LowCut = 400 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.Drums) { Level = -13, Pan = -0.4, Room = 0.1, Looseness = 3, LowCut = 900 });
    }

    public static Song Write()
    {
        var script = new ParkSong();
        script.Strains();
        script.Trio();
        script.Shake();
        script.Form();
        (Groove.Rag with { BassLevel = 1.3, KickLevel = -3 }).Play(script.song);
        return script.song;
    }

    private void Strains()
    {
        song.Harmony.Write(song.Bar(1), "Bb | G7 | C7 F7 | Bb");
        piano.Play(1, Stroll + Home, 0.84);
        Stride(1, 4);

        song.Harmony.Write(song.Bar(5), "Bb | G7/B | Eb Edim | Bb/F G7 C7 F7");
        piano.Play(5, Stroll + Away, 0.84, under: Under.ChordTone);
        banjo.Chords(5, 4, "..x...x.", 0.64, "d4");

        song.Harmony.Write(song.Bar(9), "Gm D7 | Gm G7 | Cm/Eb | F7");
        piano.Play(9, Cakewalk, 0.86);
        clarinet.Play(9, "r/1 | r/2 d4/4 f | eb4/1 | eb4/2 a4", 0.7);
        banjo.Chords(9, 2, "..x...x.", 0.62, "d4").Chords(11, 2, "x..x..x.x...x...", 0.62, "d4");

        song.Harmony.Write(song.Bar(13), "Gm D7/F# | Gm G7 | Cm/Eb | Bb7/D Bb7");
        piano.Play(13, Walk, 0.86, under: Under.Octave);
        banjo.Chords(13, 4, "x.x.x.x.", 0.6, "d4");
    }

    private void Trio()
    {
        song.Harmony.Write(song.Bar(17), "Eb | Ab | G7 | Cm | Eb/G | Ab | Eb/Bb C7 | F7 Bb7");
        clarinet.Play(17, Wheel, 0.86);
        left.Chords(17, 8, "..x...x.", 0.6, "f3");
        banjo.Chords(17, 2, "x.x.x.x.", 0.5, "d4").Broken(19, 6, "0.1.2.1.", 0.6, "d4");
        piano.Play(20, "r/2 r/8 g4/16 c5/8 eb/16 g/8 | r/1 | r/1 | r/1 | r/1", 0.7);

        song.Harmony.Write(song.Bar(25), "Cm | Ab7 | Eb/Bb | Bb7");
        piano.Play(25, Quarrel, 0.86, under: Under.Octave);
        banjo.Chords(25, 2, "x...x...", 0.6, "d4").Chords(27, 2, "x.x.x.x.", 0.6, "d4");

        song.Harmony.Write(song.Bar(29), "Eb | Ab | G7 | Cm | Ab Abm | Eb/Bb C7 | F7 Bb7 | Eb");
        piano.Play(29, Wheeling + " | a5/4 c6 bb5 d6 | eb6&g5/4 r/2.", 0.86);
        clarinet.Play(29, "bb4/4 g5/2 f/4 | eb5/4 c/2 eb/4 | d5/4 b4/2 d5/4 | eb5/2. g/4 | c5/2 b4/2 | bb4/2 bb4 | eb5/4 f d f | g5/4 r/2.", 0.76);
        whistle.Play(33, "eb6/2 eb6 | eb6/2 e6", 0.6);
        banjo.Chords(31, 5, ".x.x.x.x", 0.64, "d4").Chords(36, 1, "x.......", 0.7, "d4");
    }

    // The left hand of a pianist who plays alone: bass notes and chords in turn.
    private void Stride(int bar, int bars) =>
        left.Bass(bar, bars, "1...5...", 0.7, "f2").Chords(bar, bars, "..x...x.", 0.55, "f3");

    // Adds the shaker, which pauses where the player chooses a road.
    private void Shake()
    {
        foreach (var (bar, bars) in new[] { (7, 6), (18, 7), (31, 5) }) shaker.Hits(bar, bars, Drum.Shaker, "x.xox.xo x.xox.xo", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.82), (5, 0.84), (13, 0.83), (17, 0.84), (25, 0.84), (29, 0.88), (35, 0.86));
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
        song.Tap(29, "........x...x... | x..x....x...x... | x..x....g...x... | x..x....x...x...");
        song.Tap(33, "x.......g...x... | x..x....x...o...");
        song.Tap(35, "x.x.x...");
        song.Finish(36);
    }
}
