namespace Segno.Tools;

/// <summary>Few notes in five, three and two, each of which lights a cave.</summary>
public sealed class CrystalSong
{
    private const string Drip = "Bm | G | D | A | Bm | F#m";
    private const string Vein = "G | A | Bm | Bm | G | A | F#m | F#m";

    private const string Light = "f#5/2. b/2 | a5/2. g/2 | f#5/2. d/2 | e5/2. a/2 | f#5/2. b/2 | c#6/2. a5/2";
    private const string Run = "b5/4 d6 g d b5 | c#6/4 e a e c# | d6/4 f# b f# d | f#6/2. d/2";
    private const string Running = "b5/4 d6 g d b5 | c#6/4 e a e c# | a5/4 c#6 f# c# a5 | f#6/2. c#/2";

    private readonly Song song = new("Crystal", 108, "b c# d e f# g a", beatsPerBar: 5) { Hall = 3.6, Ring = 6, EchoBeats = 1.5, Ceiling = -2.8 };
    private readonly Voice vibraphone, celesta, marimba, choir;

    private CrystalSong()
    {
        vibraphone = song.Add(new Voice(song, "vibraphone", FontInstrument.Vibraphone) { Level = -1, Pan = 0.05, Room = 0.35, Echo = 0.15, LowCut = 180 });
        celesta = song.Add(new Voice(song, "celesta", FontInstrument.Celesta) { Level = -5, Pan = 0.3, Room = 0.4, Echo = 0.2, LowCut = 350 });
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = -7, Pan = -0.3, Room = 0.25, LowCut = 120, Dip = 2 });
        choir = song.Add(new Voice(song, "choir", FontInstrument.Choir) { Level = -14, Room = 0.5, LowCut = 160, Dip = 3 });
    }

    public static Song Write()
    {
        var script = new CrystalSong();
        script.Play();
        script.Form();
        (Groove.Five with { BassLevel = -3, KickLevel = -1 }).Play(script.song);
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), "Bm | Bm");
        vibraphone.Play(1, "b4/1+4 | f#5/1+4", 0.78);

        song.Harmony.Write(song.Bar(3), Drip);
        vibraphone.Play(3, Light, 0.82);
        marimba.Broken(5, 4, "0.2.1.2.1.", 0.6, "b3");
        song.Again(3, 6, at: 9);
        marimba.Broken(9, 2, "0.2.1.2.1.", 0.6, "b3");
        celesta.Play(9, "r/2. r/4 f#6 | r/2. r/4 d6 | r/2. r/4 a6 | r/2. r/4 c#6 | r/2. r/4 f#6 | r/2. r/4 a6", 0.66);

        song.Harmony.Write(song.Bar(15), Vein);
        vibraphone.Play(15, Run, 0.8).Play(19, Running, 0.8);
        marimba.Broken(15, 8, "0.2.1.2.1.", 0.64, "b3");
        choir.Hold(19, 4, 0.6, "b3", 3);

        // Drops, and nothing else.
        song.Harmony.Write(song.Bar(23), "Bm | G | Em | F#m");
        celesta.Play(23, "b5/2. f#/2 | g5/2. d/2 | e5/2. b4/2 | c#5/2. a/2", 0.76);

        song.Again(9, 6, at: 27);
        choir.Hold(27, 6, 0.66, "b3", 3);

        song.Harmony.Write(song.Bar(33), "G | B | B");
        vibraphone.Play(33, "b5/2. g/2 | b4&d#5&f#&b/1+4", 0.84);
        celesta.Play(33, "d6/2. b5/2 | f#6/1+4", 0.7);
        choir.Hold(33, 2, 0.64, "b3", 3);
    }

    private void Form()
    {
        song.Dynamics((1, 0.76), (3, 0.8), (9, 0.82), (15, 0.83), (22.9, 0.83), (23, 0.72), (27, 0.83), (33, 0.8));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(9, PhraseKind.Variation);
        song.Phrase(15, PhraseKind.Variation, crown: true);
        song.Phrase(23, PhraseKind.Bridge);
        song.Phrase(27, PhraseKind.Climax, crown: true);
        song.Phrase(33, PhraseKind.Ending);

        song.Tap(2, "x.........");
        song.Tap(3, "x......... | x......... | x......... | x......... | x.....x... | x...g.x...");
        song.Tap(9, "x.....x... | x.....x... | x.....x... | x.....g... | x.....x... | x...g.x...");
        song.Tap(15, "......x... | x.x...x... | x...g.x... | x.....x... | x.x.x.x... | x.x...x... | x...g.x... | x.....g...");
        song.Tap(23, "x.....g... | x......... | x.....g... | x.....x...");
        song.Tap(27, "......x... | x.....x.x. | x...g.x... | x.....x.x. | x...g.x... | x.....x.x.");
        song.Tap(33, "x.....x...");
        song.Finish(34);
    }
}
