namespace Segno.Tools;

/// <summary>The ink level's song, a duel of drums and strings that ends with the last cut of the blade.</summary>
public sealed class SamuraiSong
{
    private const string Stance = "Em | C | Em | B5 | Em | C | Em | B5";
    private const string Assault = "Em | Em | C | B5 | Em | Em | C | B5";

    private const string Salute = "e5/8. b4 c5/8 e5/4 f# | g5/4. f#/8 e/4 b4 | e5/8. b4 c5/8 e5/4 g | f#5/4. e/8 b4/2";
    private const string Reply = "e5/8. b4 c5/8 e5/4 f# | g5/8. b e/8 c6/4 b5 | g5/8. f# e/8 c5/4 e | b4/2 r/4 b4";
    private const string Breath = "r/2 b5/2 | g5/1 | r/2 g5/2 | f#5/1 | r/2 b5/2 | e6/1 | b5/1 | f#5/2 r";
    private const string Blade = "e4/8 b e5 b4 e5/4 f# | g5/8 e b4 e5 b4/2 | c5/8 e g e c5/4 g | f#5/8 e c5 b4 f#5/2";
    private const string Parry = "e4/8 b e5 b4 e5/4 f# | g5/8 e b4 e5 b5/2 | c6/8 b5 g e c5/4 e | b4/8 c5 e f# b5/2";

    // The sound of a struck metal bar.
    private static readonly Patch Ringing = new()
    {
        BellRatio = 2.76,
        BellDepth = 2.4,
        BellTime = 1.6,
        Attack = 0.001,
        Decay = 5,
        Release = 2.5,
        Players = 2,
        Detune = 4,
        Noise = 0.3,
        NoiseFrom = 5000,
        NoiseTime = 0.05,
    };

    private readonly Song song = new("Samurai", 104, "b c e f# g") { Hall = 2.8, Ring = 5 };
    private readonly Voice koto, shamisen, flute, taiko, steel;

    private SamuraiSong()
    {
        koto = song.Add(new Voice(song, "koto", FontInstrument.Koto) { Level = 0, Pan = -0.15, Room = 0.28, LowCut = 110 });
        shamisen = song.Add(new Voice(song, "shamisen", FontInstrument.Shamisen) { Level = -2, Pan = 0.2, Room = 0.2, LowCut = 110 });
        flute = song.Add(new Voice(song, "shakuhachi", FontInstrument.Shakuhachi) { Level = -6, Room = 0.45, LowCut = 200 });
        taiko = song.Add(new Voice(song, "taiko drum", FontInstrument.Taiko) { Level = 0, Room = 0.35, LowCut = 35 });
        steel = song.Add(new Voice(song, "blade", new SynthInstrument(Ringing)) { Level = -1, Pan = 0.1, Room = 0.5, LowCut = 600 });
    }

    public static Song Write()
    {
        var script = new SamuraiSong();
        script.Play();
        script.Form();
        Groove.Duel.Play(script.song);
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), "Em | Em | C | B5");
        koto.Play(1, "e4&b/1 | e5/2 b4 | c5/2 g4 | f#5/2 b4", 0.8);
        flute.Play(1, "r/1 | r/1 | g5/1 | f#5/1", 0.6);
        taiko.Play(1, "e2/1", 0.9);

        song.Harmony.Write(song.Bar(5), Stance);
        koto.Play(5, Salute, 0.84).Play(9, Reply, 0.84);
        song.Again(5, 8, at: 13);
        flute.Play(13, Breath, 0.66);

        // Long notes accompany the first cut of the sword.
        song.Harmony.Write(song.Bar(21), "E5 | B5");
        taiko.Play(21, "e2/1> | b2/1", 1);
        koto.Play(21, "e3&b&e4&b/1> | b4/1", 0.84);

        song.Harmony.Write(song.Bar(23), Assault);
        shamisen.Play(23, Blade, 0.84).Play(27, Parry, 0.84);
        taiko.Play(23, "e2/2 r | r/2 e/2", 0.86).Play(25, "e2/2 r | r/2 e/2", 0.86).Play(27, "e2/2 r | r/2 e/2", 0.86).Play(29, "e2/2 r | r/2 e/2", 0.86);

        song.Again(13, 4, at: 31);

        song.Harmony.Write(song.Bar(35), "Em | Em | C | B5 | Em | C");
        shamisen.Play(35, Blade, 0.86).Play(39, "e4/8 b e5 b4 e5/4 f# | c6/8 b5 g e c5/4 b4", 0.86);
        koto.Play(35, Salute, 0.82).Play(39, "e5/8. b4 c5/8 e5/4 f# | g5/8. b e/8 c6/4 b5", 0.82);
        taiko.Play(35, "e2/2 r | r/2 e/2", 0.9).Play(37, "e2/2 r | r/2 e/2", 0.9).Play(39, "e2/2 r | r/2 e/2", 0.9);

        // Heavy notes on each beat lead up to the last cut of the sword.
        song.Harmony.Write(song.Bar(41), "B5 | Em | Em");
        koto.Play(41, "b5/4> f#> b> f#> | e4&b&e5&b/1>", 0.88);
        shamisen.Play(41, "b4/4 f# b f# | e4&b&e5/1>", 0.9);
        taiko.Play(41, "b2/4 b b/8 b b b | e2/1>", 1);
        foreach (var cut in new[] { 23, 27, 39 }) steel.Play(cut, "e6/1", 0.3);
        steel.Play(42, "e6&b/1>", 0.9);
    }

    private void Form()
    {
        song.Dynamics((1, 0.76), (5, 0.8), (13, 0.84), (20.9, 0.84), (21, 0.9), (22, 0.74), (23, 0.86), (31, 0.78), (35, 0.84), (41, 0.88), (42, 1));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Intro);
        song.Phrase(23, PhraseKind.Climax, crown: true);
        song.Phrase(31, PhraseKind.Theme);
        song.Phrase(35, PhraseKind.Climax, crown: true);
        song.Phrase(41, PhraseKind.Climax);

        // Each letter or dot stands for a sixteenth note.
        song.Tap(2, "x.......x....... | x.......x....... | x...o...x.......");
        song.Tap(5, "x..x....x...x... | x.....o.x....... | x..x....x...x... | x.....g.x.......");
        song.Tap(9, "x..x....x...x... | x..x....x...x... | x..x....x...x... | x...........x...");
        song.Tap(13, "x..x....x...x... | x.....o.x....... | x..x....x...x... | x.....g.x.......");
        song.Tap(17, "x..x....x...x... | x..x....x...x... | x..x....x...x... | x...............");
        song.Tap(21, "x............... | x.......x.......");
        song.Tap(23, "............x... | x.....g.x....... | x.x.....x...x... | x...x...x.......");
        song.Tap(27, "x.x.....x...x... | x.....o.x....... | x.x.x...x...x... | x...x...x.......");
        song.Tap(31, "x..x....x...x... | x.....g.x....... | x..x....x...x... | x.......x.......");
        song.Tap(35, "............x... | x...x.g.x....... | x.x.x...x...x... | x.x...g.x....... | x.x.x...x...x... | x.x.x.x.x...x...");
        song.Tap(41, "x...x...x...x...");
        song.Finish(42);
    }
}
