namespace Segno.Tools;

/// <summary>The crystal level's song, in bars of five beats. Drops of water and stones take the place of drums.</summary>
public sealed class CrystalSong
{
    private const string Drip = "Bm | G | D | A | Bm | F#m";
    private const string Vein = "G | A | Bm | Bm | G | A | Bm | F#m";

    private const string Light = "f#5/2. b/2 | a5/2. g/2 | f#5/2. d/2 | e5/2. a/2 | f#5/2. b/2 | c#6/2. a5/2";
    private const string Run = "b5/4 d6 g d b5 | c#6/4 e a e c# | d6/4 f# b f# d | f#6/2. d/2";
    private const string Running = "b5/4 d6 g d b5 | c#6/4 e a e c# | d6/4 f# b f# d | f#6/2. c#/2";

    private const string Steps = "0.2.1.2.1.", Between = ".1.0.2.0.2", Dripping = "....2...1. | ..1....0..";

    private readonly Song song = new("Crystal", 108, "b c# d e f# g a", beatsPerBar: 5) { Hall = 3.6, Ring = 6, EchoBeats = 1.5, Ceiling = -2.8 };
    private readonly Voice vibraphone, glass, kalimba, stones, boulders, drops, choir;

    private CrystalSong()
    {
        vibraphone = song.Add(new Voice(song, "vibraphone", FontInstrument.Vibraphone) { Level = -2.2, Pan = 0.05, Room = 0.35, Echo = 0.15, LowCut = 180 });
        glass = song.Add(new Voice(song, "glass", new SynthInstrument(Patch.Glass)) { Level = -7, Pan = 0.3, Room = 0.4, Echo = 0.2, LowCut = 350 });
        kalimba = song.Add(new Voice(song, "kalimba", FontInstrument.Kalimba) { Level = -6, Pan = -0.3, Room = 0.2, LowCut = 120, Dip = 7, Air = 4 });
        stones = song.Add(new Voice(song, "stones", new SynthInstrument(Patch.Stone)) { Level = -8, Pan = 0.35, Room = 0.2, LowCut = 150, Dip = 7, Air = 5 });
        boulders = song.Add(new Voice(song, "boulders", new SynthInstrument(Patch.Boulder)) { Level = 3.5, Room = 0.08, LowCut = 35 });
        drops = song.Add(new Voice(song, "drops", new SynthInstrument(Patch.Waterdrop)) { Level = -5, Pan = -0.15, Room = 0.5, Echo = 0.4, LowCut = 400 });
        choir = song.Add(new Voice(song, "choir", FontInstrument.Choir) { Level = -12, Room = 0.5, LowCut = 160, Dip = 3 });
    }

    public static Song Write()
    {
        var script = new CrystalSong();
        script.Play();
        script.Form();
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), "Bm | Bm");
        vibraphone.Play(1, "b4/1+4 | f#5/1+4", 0.78);
        drops.Broken(1, 2, Dripping, 0.8, "f#5");

        // The theme, which more and more instruments join.
        song.Harmony.Write(song.Bar(3), Drip);
        vibraphone.Play(3, Light, 0.82);
        drops.Broken(3, 6, Dripping, 0.74, "f#5");
        boulders.Bass(3, 6, "1-----5---", 0.72, "b1");
        kalimba.Broken(5, 4, Steps, 0.66, "b3");
        song.Again(3, 6, at: 9);
        kalimba.Broken(9, 2, Steps, 0.66, "b3");
        stones.Broken(9, 6, Between, 0.66, "f#4");
        glass.Play(9, "r/2. r/4 f#6 | r/2. r/4 d6 | r/2. r/4 a6 | r/2. r/4 c#6 | r/2. r/4 f#6 | r/2. r/4 a6", 0.66);

        song.Harmony.Write(song.Bar(15), Vein);
        vibraphone.Play(15, Run, 0.8).Play(19, Running, 0.8);
        kalimba.Broken(15, 8, Steps, 0.68, "b3");
        stones.Broken(15, 8, Between, 0.7, "f#4");
        boulders.Bass(15, 7, "1-----5--a", 0.72, "b1").Bass(22, 1, "1-----5---", 0.72, "b1");
        drops.Broken(15, 8, Dripping, 0.74, "f#5");
        // Voices take the place of a snare drum.
        choir.Chords(15, 8, "......x.x.", 0.78, "b3");

        // Only glass and drops play here.
        song.Harmony.Write(song.Bar(23), "Bm | G | Em | F#m");
        glass.Play(23, "b5/2. f#/2 | g5/2. d/2 | e5/2. b4/2 | c#5/2. a/2", 0.76);
        drops.Broken(23, 4, Dripping, 0.8, "f#5");

        // All instruments play.
        song.Again(9, 6, at: 27);
        boulders.Bass(27, 6, "...1....5.", 0.66, "b1");
        stones.Broken(27, 6, "3...3...3...3...3...", 0.6, "f#4");
        choir.Hold(27, 6, 0.66, "b3", 3);

        song.Harmony.Write(song.Bar(33), "G | B | B");
        vibraphone.Play(33, "b5/2. g/2 | b4&d#5&f#&b/1+4", 0.84);
        glass.Play(33, "d6/2. b5/2 | f#6/1+4", 0.7);
        boulders.Bass(33, 2, "1---------", 0.72, "b1");
        drops.Broken(33, 2, Dripping, 0.7, "f#5");
        choir.Hold(33, 2, 0.64, "b3", 3);
    }

    private void Form()
    {
        song.Dynamics((1, 0.76), (3, 0.8), (9, 0.82), (15, 0.82), (22.9, 0.83), (23, 0.76), (27, 0.87), (32.9, 0.88), (33, 0.8));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(9, PhraseKind.Variation);
        song.Phrase(15, PhraseKind.Variation, crown: true);
        song.Phrase(23, PhraseKind.Bridge);
        song.Phrase(27, PhraseKind.Climax, crown: true);
        song.Phrase(33, PhraseKind.Ending);

        song.Tap(2, "x.........");
        song.Tap(3, "x...o..... | x......... | x......... | x......... | x.....x... | x...o.x...");
        song.Tap(9, "x.....x... | x.....x... | x.....x... | x.....g... | x.....x... | x...g.x...");
        song.Tap(15, "......x... | x.x...x... | x...g.x... | x.....x... | x.x.x.x... | x.x...x... | x...g.x... | x.....o...");
        song.Tap(23, "x......... | x......... | x.....g... | x.....x...");
        song.Tap(27, "......x... | x.....x.x. | x...o.x... | x.....x.x. | x...g.x... | x.....x.x.");
        song.Tap(33, "x.....x...");
        song.Finish(34);
    }
}
