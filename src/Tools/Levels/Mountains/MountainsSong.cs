namespace Segno.Tools;

/// <summary>The mountain level's song, a gallop that moves up by a tone at the end.</summary>
public sealed class MountainsSong
{
    private const string Summit = "C | F | C | G | Am | F | G | C";
    private const string Village = "F | G | Em | Am | F | G | C | C";

    private const string Call = "g5/4. g/8 c6/4 e | f6/4. e/8 c/2 | e6/4. d/8 c/4 g5 | d6/2 b5/4 g";
    private const string Answer = "a5/4. c6/8 e/4 c | f6/4. e/8 c/4 a5 | b5/4 d6 g d | c6/2. r/4";
    private const string Bells = "a5/4 c6 f/2 | b5/4 d6 g/2 | g5/4 b e6/2 | e6/4 c a5/2";
    private const string Lights = "a5/4 c6 f/2 | b5/4 d6 g/2 | e6/4 g e c | c6/2. r/4";
    private const string Slope = "c5/8 e g e c6/4 g5 | c5/8 e g e c6/4 g5 | a4/8 c5 f c a5/4 f | a4/8 c5 f c a5/4 f";

    private readonly Song song = new("Mountains", 126, "c d e f g a b") { Hall = 2.2, Ring = 5 };
    private readonly Voice horn, trumpet, glockenspiel, strings, harp;

    private MountainsSong()
    {
        horn = song.Add(new Voice(song, "horn", FontInstrument.Horn) { Level = -2, Pan = -0.2, Room = 0.35, LowCut = 110 });
        trumpet = song.Add(new Voice(song, "trumpet", FontInstrument.Trumpet) { Level = -5, Pan = 0.1, Room = 0.3, LowCut = 200 });
        glockenspiel = song.Add(new Voice(song, "glockenspiel", FontInstrument.Glockenspiel) { Level = -9, Pan = 0.35, Room = 0.35, LowCut = 500 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -9, Room = 0.3, LowCut = 150, Dip = 3 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -3, Pan = -0.05, Room = 0.25, LowCut = 120 });
    }

    public static Song Write()
    {
        var script = new MountainsSong();
        script.Play();
        script.Form();
        Groove.Gallop.Play(script.song);
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), "C | C | F | G");
        harp.Play(1, "c5/2 g | c6/2 g5 | f5/2 c6 | g5/2 b", 0.78, under: Under.Octave);
        horn.Play(3, "f4/1 | g4/1", 0.66);

        song.Harmony.Write(song.Bar(5), Summit);
        trumpet.Play(5, Call, 0.82).Play(9, Answer, 0.82);
        harp.Play(5, Call, 0.74, shift: -12).Play(9, Answer, 0.74, shift: -12);
        song.Again(5, 8, at: 13);
        glockenspiel.Play(13, "r/2 e6/4 g | r/2 a6/4 f | r/2 g6/4 e | r/2 b6/4 g | r/2 a6/4 e | r/2 a6/4 f | r/2 b6/4 d | c6/8 e g c7 r/2", 0.7);

        // The part for the sledge ride down the slope.
        song.Harmony.Write(song.Bar(21), "C | C | F | F | C | C | G | G | Am | Am | F | G");
        harp.Play(21, Slope, 0.84);
        song.Again(21, 2, at: 25);
        harp.Play(27, "b4/8 d5 g d b5/4 g | b4/8 d5 g d b5/4 g | a4/8 c5 e c a5/4 e | a4/8 c5 e c a5/4 e | a4/8 c5 f c a5/4 f | b4/8 d5 g b d6/4 g5", 0.84);
        strings.Hold(21, 12, 0.62, "c4", 3);
        horn.Play(29, "e4/1 | c5/1 | a4/1 | d5/1", 0.68);
        glockenspiel.Play(29, "a5/4 c6 e/2 | a5/4 c6 e/2 | f5/4 a c6/2 | d6/1", 0.7);

        song.Harmony.Write(song.Bar(33), Village);
        glockenspiel.Play(33, Bells, 0.78).Play(37, Lights, 0.78);
        harp.Play(33, Bells, 0.8, shift: -12).Play(37, Lights, 0.8, shift: -12);
        strings.Hold(33, 8, 0.64, "c4", 3);

        song.Again(5, 6, at: 41, shift: 2);
        horn.Play(41, "f#4/1 | g4/1 | f#4/1 | e4/1 | d5/1 | b4/1", 0.72);

        song.Harmony.Write(song.Bar(47), "A | D | D");
        trumpet.Play(47, "c#6/4 e a e | f#6/1", 0.84);
        harp.Play(47, "c#5/4 e a e | d5&f#&a&d6/1", 0.8);
        horn.Play(47, "e4/1 | f#4/1", 0.7);
    }

    private void Form()
    {
        song.Dynamics((1, 0.78), (5, 0.82), (13, 0.84), (21, 0.8), (29, 0.84), (33, 0.84), (41, 0.88), (48, 0.82));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Bridge);
        song.Phrase(33, PhraseKind.Variation, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(47, PhraseKind.Ending);

        song.Tap(2, "x...x... | x...x... | x.o.x...");
        song.Tap(5, "x...x.x. | x.o.x... | x...x.x. | x.g.x... | x...x.x. | x.g.x... | x...x.x. | x...x...");
        song.Tap(13, "........ | x...x... | x..x..x. | x.o.x... | x..x..x. | x.g.x... | x..x..x. | x...x...");
        song.Tap(21, "....x... | x...x... | x...x.x. | x...x... | x...x... | x...x.x. | x...x... | x...x.x. | x.x.x... | x.x.x... | x.x.x... | x.......");
        song.Tap(33, "........ | x...x... | x.x.x... | x.o.x... | x.x.x... | x.g.x... | x.x.x.x. | x...x...");
        song.Tap(41, "x..x..x. | x.g.x... | x..x..x. | x.g.x... | ..x...x. | ..x...x.");
        song.Finish(48);
    }
}
