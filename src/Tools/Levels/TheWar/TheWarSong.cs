namespace Segno.Tools;

/// <summary>The board game level's song, a march with twelve eighths in a bar, and a quiet passage before its loudest part.</summary>
public sealed class TheWarSong
{
    private const string Board = "Gm | Gm | Eb | D | Gm | Cm | D | Gm";
    private const string Storm = "Gm | Eb | Bb | F | Gm | Eb | D | D";

    private const string Pawn = "g4/4. bb d5/4 c/2 | bb4/4. a g/2. | g4/4. bb eb5/4 d/2 | d5/4. c d/2.";
    private const string Rook = "g4/4. bb d5/4 g/2 | eb5/4. c g/2. | f#5/4 g a d/2. | bb4/4. a g/2.";
    private const string Bishop = "c5/4. eb g/4 eb/2 | d5/4. bb4 g/2. | c5/4. eb g/4 eb/2";
    private const string Queen = "d5/4. g bb/4 a/2 | g5/4. bb eb6/2. | f5/4 g bb d6/2. | c6/4. a5 f/2.";
    private const string King = "d5/4. g bb/4 a/2 | g5/4. bb eb6/2. | d6/4 c a5 f#/2. | a5/2. d6";

    private readonly Song song = new("TheWar", 138, "g a bb c d eb f", beatsPerBar: 6, pulse: 1.5) { Hall = 2.6, Ring = 5 };
    private readonly Voice trombone, trumpet, bells, tremolo, choir;

    private TheWarSong()
    {
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -1, Pan = -0.15, Room = 0.25, LowCut = 90 });
        trumpet = song.Add(new Voice(song, "trumpet", FontInstrument.Trumpet) { Level = -5, Pan = 0.2, Room = 0.3, LowCut = 200 });
        bells = song.Add(new Voice(song, "bells", FontInstrument.TubularBells) { Level = -7, Pan = 0.3, Room = 0.4, LowCut = 160 });
        tremolo = song.Add(new Voice(song, "tremolo", FontInstrument.TremoloStrings) { Level = -11, Room = 0.35, LowCut = 160, Dip = 3 });
        choir = song.Add(new Voice(song, "choir", FontInstrument.Choir) { Level = -13, Room = 0.45, LowCut = 160, Dip = 3 });
    }

    public static Song Write()
    {
        var script = new TheWarSong();
        script.Play();
        script.Form();
        Groove.March.Play(script.song);
        script.Drum();
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), "Gm | D");
        bells.Play(1, "g4/2. d5 | d5/2. a4", 0.8);

        song.Harmony.Write(song.Bar(3), Board);
        trombone.Play(3, Pawn, 0.84).Play(7, Rook, 0.84);
        song.Again(3, 8, at: 11);
        trumpet.Play(11, "r/2. r/4 g5/2 | r/2. d5 | r/2. r/4 bb5/2 | r/2. f#5 | r/2. r/4 g5/2 | r/2. eb5 | r/2. a5 | r/2. d5", 0.72);

        song.Harmony.Write(song.Bar(19), "Cm | Gm | Cm | D | Cm | D");
        trumpet.Play(19, Bishop, 0.82).Play(22, "d5/4 f# d a/2. | c5/4. eb g/4 eb/2 | d5/4 f# d a/2.", 0.84);
        tremolo.Hold(19, 6, 0.66, "g3", 3);

        // Only the bells play here, until a drum fill in the second bar.
        song.Harmony.Write(song.Bar(25), "D | D");
        bells.Play(25, "d4/2. a4 | d4/2. f#", 0.84);

        song.Harmony.Write(song.Bar(27), Storm);
        trumpet.Play(27, Queen, 0.86).Play(31, King, 0.86);
        trombone.Play(27, Queen, 0.8, shift: -12).Play(31, King, 0.8, shift: -12);
        choir.Hold(27, 8, 0.7, "g3", 3);

        song.Harmony.Write(song.Bar(35), "Cm D | Gm | Gm");
        trumpet.Play(35, "eb5/4. g f#/4 a/2 | g5/1.", 0.86);
        trombone.Play(35, "c4/4. eb d/4 f#/2 | g4&d5/1.", 0.84);
        bells.Play(36, "g4/1.", 0.8);
    }

    // The drums stress a rhythm of three against two, which would be hard to hear otherwise.
    private void Drum()
    {
        var drums = song.Voices.Single(static voice => voice.Name == "drums");
        foreach (var bar in new[] { 9, 17, 22, 29, 33 })
            drums.Hits(bar, 1, Tools.Drum.MidTom, "x.x.x.x.....", 0.85).Hits(bar, 1, Tools.Drum.Snare, "x.x.x.x.....", 0.7);
        drums.Hits(35, 1, Tools.Drum.Snare, "x..x..x.x...", 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.76), (3, 0.82), (11, 0.84), (19, 0.84), (24.9, 0.86), (25, 0.7), (27, 0.9), (36, 0.82));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(11, PhraseKind.Variation, crown: true);
        song.Phrase(19, PhraseKind.Variation);
        song.Phrase(25, PhraseKind.Intro);
        song.Phrase(27, PhraseKind.Climax, crown: true);
        song.Phrase(35, PhraseKind.Ending);

        song.Tap(1, "......x.....");
        song.Tap(2, "x.....x.....");
        song.Tap(3, "x..o..x..... | x.....x..... | x.....x.x... | x..o..x..... | x..x..x.x... | x.....x..... | x.x.x.x..... | x..g..x.....");
        song.Tap(11, "......x..... | x..x..x..... | x..x..x.x... | x..g..x..... | x.....x.x... | x..x..x..... | x.x.x.x..... | x..g..x.....");
        song.Tap(19, "x..x..x.x... | x.....x..... | x..x..x.x... | x.x.x.x..... | ...x..x.x... | x..g..x.....");
        song.Tap(25, "x.....o..... | x...........");
        song.Tap(27, "......x..... | x..x..x..... | x.x.x.x..... | x..o..x..... | x..x..x.x... | x..g..x..... | x.x.x.x..... | x..g..x.....");
        song.Tap(35, "x..x..x.x...");
        song.Finish(36);
    }
}
