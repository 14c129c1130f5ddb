namespace Segno.Tools;

/// <summary>The fair level's song, a ragtime.</summary>
public sealed class ParkSong
{
    private const string Fair = "Bb | Bb | Eb | Bb | G7 | C7 | F7 | Bb";
    private const string Wheel = "Eb | Bb | C7 | F7 | Eb | Bb | C7 F7 | Bb";

    private const string Rag = "d5/8 f/16 bb/8 d6/16 f/8 d/4 bb5 | c6/8 bb5/16 c6/8 d/16 c/8 bb5/2 | "
        + "g5/8 bb/16 eb6/8 g/16 eb/8 g/4 eb | f6/8 d/16 f/8 d/16 bb5/8 d6/2";
    private const string Ragged = "b5/8 d6/16 f/8 d/16 b5/8 g6/4 f | e6/8 c/16 e/8 g/16 e/8 c/4 bb5 | "
        + "a5/8 c6/16 eb/8 c/16 a5/8 f6/4 eb | d6/8 bb5/16 f/8 d/16 f/8 bb/2";
    private const string Turn = "g5/4. bb/8 eb6/4 d | d6/4. bb5/8 f/2 | e5/4. g/8 c6/4 bb5 | a5/4. c6/8 f/2";
    private const string Turning = "g5/4. bb/8 eb6/4 d | d6/4. f/8 bb5/2 | g5/4 c6 a5 eb6 | d6/8 c bb5/4 bb/2";
    private const string Walk = "bb5/4 c6 d eb | f6/4 eb d c | bb5/4 c6 d f | f6/4 c a5 f";

    private readonly Song song = new("Park", 92, "bb c d eb f g a") { Hall = 1.4, Ring = 5 };
    private readonly Voice piano, clarinet, banjo, whistle, shaker;

    private ParkSong()
    {
        piano = song.Add(new Voice(song, "piano", FontInstrument.HonkyTonk) { Level = 0, Room = 0.14, Air = 4, LowCut = 130, Dip = 6 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -4, Pan = -0.25, Room = 0.22, Air = 2, LowCut = 150, Dip = 3 });
        banjo = song.Add(new Voice(song, "banjo", FontInstrument.Banjo) { Level = -9, Pan = 0.35, Room = 0.12, LowCut = 180, Dip = 2 });
        whistle = song.Add(new Voice(song, "whistle", FontInstrument.Whistle) { Level = -12, Pan = 0.15, Room = 0.35, LowCut = 400 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.Drums) { Level = -13, Pan = -0.4, Room = 0.1, Looseness = 3, LowCut = 900 });
    }

    public static Song Write()
    {
        var script = new ParkSong();
        script.Play();
        script.Shake();
        script.Form();
        (Groove.Rag with { BassLevel = 1.3, KickLevel = -3 }).Play(script.song);
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), "Bb | Eb | F7 | Bb");
        piano.Play(1, "bb5/2 f | g5/2 bb | a5/2 c6 | bb5/4 f bb r", 0.8, under: Under.Octave);
        banjo.Chords(1, 4, "..x...x.", 0.6, "d4");

        song.Harmony.Write(song.Bar(5), Fair);
        piano.Play(5, Rag, 0.84).Play(9, Ragged, 0.84);
        banjo.Chords(5, 8, "..x...x.", 0.64, "d4");

        Fork(13);
        song.Harmony.Write(song.Bar(17), Wheel);
        clarinet.Play(17, Turn, 0.84).Play(21, Turning, 0.84);
        banjo.Chords(17, 8, "..x...x.", 0.64, "d4");
        piano.Chords(17, 8, "..x...x.", 0.6, "f4");
        song.Again(13, 4, at: 25);

        song.Again(5, 6, at: 29);
        clarinet.Play(29, "r/2 f6/4 d | r/2 d6/4 bb5 | r/2 eb6/4 g | r/2 d6/4 f | r/2 b5/4 d6 | r/2 e6/4 g", 0.72);
        whistle.Play(33, "r/2 g6/2 | r/2 c7/2", 0.6);

        song.Harmony.Write(song.Bar(35), "F7 | Bb | Bb");
        piano.Play(35, "a5/4 c6 eb f | bb5&d6&f/4 r/2.", 0.86);
        clarinet.Play(35, "eb5/4 f a c6 | d6/4 r/2.", 0.76);
        banjo.Chords(35, 1, "x.x.x.x.", 0.66, "d4").Chords(36, 1, "x.......", 0.7, "d4");
    }

    // Adds the shaker, which pauses where the player chooses a road.
    private void Shake()
    {
        foreach (var (bar, bars) in new[] { (5, 8), (17, 8), (29, 7) }) shaker.Hits(bar, bars, Drum.Shaker, "x.xox.xo x.xox.xo", 0.5);
    }

    // Writes a part with a note on each beat, so that the taps for every road fall on notes.
    private void Fork(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "Bb | Bb7 | Eb | F7");
        piano.Play(bar, Walk, 0.84, under: Under.Octave);
        banjo.Chords(bar, 4, "x.x.x.x.", 0.6, "d4");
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
        song.Tap(5, "x.....x. ....x... | x.....o. x....... | x.....x. ....x... | x.....g. x.......");
        song.Tap(9, "x.....x. ....x... | x....... x...x... | x.....x. ....x... | x.....g. x.......");
        // The rhythm of the taps on the first road, where the player chooses one of four roads.
        song.Tap(13, "x...x... | x....... | x...x... | x...x...");
        song.Tap(17, "....x... | x..x.... | x..x..x. | x...o...");
        song.Tap(21, "x..x..x. | x...g... | x.x.x.x. | g...x...");
        // The rhythm of the taps on the first road, where the player chooses one of three roads.
        song.Tap(25, "x...x... | ..x..... | x...x.x. | x...x...");
        song.Tap(29, "........ x...x... | x.....o. x....... | x..x.... x...x... | x.....g. x.......");
        song.Tap(33, "x..x.... x...x... | x.....g. x...x...");
        song.Tap(35, "x.x.x...");
        song.Finish(36);
    }
}
