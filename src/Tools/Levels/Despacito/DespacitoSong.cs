namespace Segno.Tools;

/// <summary>A lazy dub by the sea: the organ stands on every other beat, and in the middle only echoes are left.</summary>
public sealed class DespacitoSong
{
    private const string Ebb = "F | Bb | Gm | C7";
    private const string Echo = "Dm | Bb | F | C7";

    private const string Lazy = "c5/4 f a g/8 f | d5/4 f bb/2 | bb5/4 a g f/8 e | g5/2. r/4";
    private const string Wave = "f5/4. e/8 d/4 a | bb5/4. a/8 f/2 | c6/4. a5/8 f/4 a | g5/4. bb/8 e/2";

    private readonly Song song = new("Despacito", 72, "f g a bb c d e") { Hall = 2.4, Ring = 5, EchoBeats = 0.75 };
    private readonly Voice harmonica, organ, steel, trombone;

    private DespacitoSong()
    {
        harmonica = song.Add(new Voice(song, "harmonica", FontInstrument.Harmonica) { Level = -2, Pan = -0.1, Room = 0.25, Echo = 0.2, LowCut = 200 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -9, Pan = 0.3, Room = 0.15, Echo = 0.25, LowCut = 250, Dip = 2 });
        steel = song.Add(new Voice(song, "steel", FontInstrument.SteelDrums) { Level = -5, Pan = 0.2, Room = 0.3, Echo = 0.2, LowCut = 220 });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -8, Pan = -0.35, Room = 0.35, Echo = 0.15, LowCut = 120 });
    }

    public static Song Write()
    {
        var script = new DespacitoSong();
        script.Play();
        script.Form();
        Groove.Dub.Play(script.song);
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), "F | C7");
        organ.Chords(1, 2, "..x...x.", 0.62, "f3");
        steel.Play(1, "c5/2 f | e5/2 g", 0.74);

        song.Harmony.Write(song.Bar(3), Ebb);
        organ.Chords(3, 4, "..x...x.", 0.66, "f3");
        harmonica.Play(3, Lazy, 0.8);
        song.Again(3, 4, at: 7);
        steel.Play(7, "r/2 c6/8 a5 f/4 | r/2. f5/8 bb | r/2 d6/8 bb5 g/4 | r/4 c6/8 bb5 g/4 e", 0.7);

        song.Harmony.Write(song.Bar(11), Echo);
        organ.Chords(11, 4, "..x...x.", 0.66, "f3");
        steel.Play(11, Wave, 0.8);
        trombone.Play(11, "r/2 d4/4 f | r/2 bb4/4 f | r/2 c4/4 f | r/2 e4/4 c", 0.66);

        // The tune is gone; what one hears is what it has left in the air.
        song.Harmony.Write(song.Bar(15), Echo);
        steel.Play(15, "f5/4. a f/4 | r/1 | a5/4. c6 a5/4 | g5/4. e c/4", 0.72);
        organ.Chords(15, 4, "......x.", 0.6, "f3");

        song.Again(7, 4, at: 19);
        trombone.Play(19, "r/2 a4/4 f | r/2 bb4/4 f | r/2 g4/4 bb | r/2 c4/4 e", 0.68);
        song.Again(11, 4, at: 23);
        harmonica.Play(23, Wave, 0.76);

        song.Harmony.Write(song.Bar(27), "Bb C7 | F | F");
        harmonica.Play(27, "d5/4 f e g | f5/1", 0.78);
        steel.Play(27, "bb5/4 d6 c bb5 | a5/1", 0.74);
        organ.Chords(27, 1, "..x...x.", 0.66, "f3").Chords(28, 1, "x-------", 0.6, "f3");
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (3, 0.82), (11, 0.84), (14.9, 0.84), (15, 0.74), (19, 0.85), (23, 0.87), (28, 0.78));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(7, PhraseKind.Variation);
        song.Phrase(11, PhraseKind.Variation, crown: true);
        song.Phrase(15, PhraseKind.Bridge);
        song.Phrase(19, PhraseKind.Variation, crown: true);
        song.Phrase(23, PhraseKind.Climax);
        song.Phrase(27, PhraseKind.Ending);

        song.Tap(1, "....x...");
        song.Tap(2, "x...x...");
        song.Tap(3, "x...x... | x...x... | x.x.x... | x.g.x...");
        song.Tap(7, "x.x.x... | x.x.x.x. | x.x.x... | x.g.x...");
        song.Tap(11, "....x... | x..xx... | x..xx.x. | x..g.x..");
        song.Tap(15, "x..x..x. | x...g... | x..x..x. | x..g..x.");
        song.Tap(19, "....x... | x.g.x.x. | x.x.x.xx | x.g.x...");
        song.Tap(23, "x..xx.x. | x..xx... | x..xx.xx | x..g..x.");
        song.Tap(27, "x.x.x...");
        song.Finish(28);
    }
}
