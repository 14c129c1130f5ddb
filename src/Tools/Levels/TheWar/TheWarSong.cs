using static Segno.Tools.Drum;

namespace Segno.Tools;

/// <summary>
/// The board game level's song, with twelve eighths in a bar. Its bass repeats the same eight bars throughout, and everything above them changes.
/// </summary>
public sealed class TheWarSong
{
    // The repeated bass line. Its second half also returns alone, at the end.
    private const string Steps = "g2/2. bb/4. c3 | d3/1. | eb3/2. d/4. c | f#3/1.";
    private const string Fall = "g3/4. f eb d | ab2/1. | a2/4 c3 eb d/2. | g2/1.";
    private const string StepChords = "Gm Gm Gm/Bb Cm | D | Eb Eb Eb/D Cm | D7/F#";
    private const string FallChords = "Gm Bb/F Eb Bb/D | Ab | Am7b5 Am7b5/C Cm/Eb D7 D7 D7 | Gm";

    // The tune leaps up a fifth, then a sixth, and runs only where the bass holds a note.
    private const string Leaps = "r/4. g4 d5/2. | d5/4 c/8 bb4/4 a/8 f#/2. | r/4. g4 eb5/2. | eb5/4 d/8 c/4 a4/8 d5/2.";
    private const string Climb = "bb4/4. d5 eb f";

    private readonly Song song = new("TheWar", 138, "g a bb c d eb f", beatsPerBar: 6, pulse: 1.5) { Hall = 2.6, Ring = 5 };
    private readonly Voice trombone, trumpet, bells, tremolo, choir;

    private TheWarSong()
    {
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -2, Pan = -0.15, Room = 0.25, LowCut = 70 });
        trumpet = song.Add(new Voice(song, "trumpet", FontInstrument.Trumpet) { Level = -0.3, Pan = 0.2, Room = 0.3, LowCut = 200 });
        bells = song.Add(new Voice(song, "bells", FontInstrument.TubularBells) { Level = -7, Pan = 0.3, Room = 0.4, LowCut = 160 });
        tremolo = song.Add(new Voice(song, "tremolo", FontInstrument.TremoloStrings) { Level = -12, Room = 0.35, LowCut = 160, Dip = 3 });
        choir = song.Add(new Voice(song, "choir", FontInstrument.Choir) { Level = -14, Room = 0.45, LowCut = 160, Dip = 3 });
    }

    public static Song Write()
    {
        var script = new TheWarSong();
        script.Open();
        script.Sing();
        script.TurnOver();
        script.Fight();
        script.Form();
        (Groove.March with { Bass = [], Fill = null }).Play(script.song);
        script.PlayBass();
        script.Drum();
        return script.song;
    }

    // The bass line alone. Bells toll while it holds a note.
    private void Open()
    {
        song.Harmony.Write(song.Bar(1), $"{StepChords} | {FallChords}");
        trombone.Play(1, Steps, 0.84).Play(5, Fall, 0.86);
        bells.Play(2, "r/2. d4&a/2.", 0.8).Play(4, "r/2. d4&c5/2.", 0.8).Play(6, "r/2. eb4&c5/2.", 0.8).Play(8, "r/2. d4&bb/2.", 0.8);
        tremolo.Hold(5, 4, 0.6, "g3", 3);
    }

    private void Sing()
    {
        song.Harmony.Write(song.Bar(9), $"{StepChords} | {FallChords}");
        song.Harmony.Write(song.Bar(10), "Bb/D D");
        trumpet.Play(9, Leaps, 0.82).Play(13, $"{Climb} | g5/2. f/4 eb/8 c/4. | c5/4 a4 g f#/2. | g4/1.", 0.84);
        tremolo.Chords(9, 8, "x--...x--...", 0.62, "g3");
        choir.Hold(11, 6, 0.66, "g3", 3);
        trombone.Play(13, "d4/4. bb3 g3 bb | c4/4. eb c/2. | eb4/4 eb c a3/2. | bb3/2. g3/8 a bb c4/4. | db4/2. r", 0.58);
    }

    // The bass line moves to the top, in B flat minor. The trombone runs below its long notes.
    private void TurnOver()
    {
        song.Harmony.Write(song.Bar(17), "Gb Gb Gb Ebm/Gb | Db/F | Ebm Ebm Bb/D B | F7/C | Bbm Fm/C Gb/Db Bb/D | B/Eb | "
            + "Cm7b5/Eb Adim/C Ebm/Bb F7/A F7/A F7/A | Bbm");
        trumpet.Play(17, Steps, 0.84, shift: 27).Play(21, Fall, 0.86, shift: 27);
        trombone.Play(18, "f3/8 gb f db4/4 c/8 ab3/2.", 0.86).Play(20, "f3/8 gb f eb4/4 c/8 a3/2.", 0.88)
            .Play(22, "gb3/8 ab gb eb4/4 db/8 b3/2.", 0.9).Play(24, "f4/4 db/8 bb3/4 f/8 db/2.", 0.84);
        tremolo.Chords(17, 3, "x--...x--...", 0.64, "gb3").Chords(20, 4, ".xx.xx.xx.xx", 0.66, "gb3", 2);
        choir.Hold(17, 5, 0.68, "gb3", 3);
    }

    // Only bells play the first two bars of the bass line. The others enter in its third bar.
    private void Fight()
    {
        song.Harmony.Write(song.Bar(25), $"{StepChords} | {FallChords} | {FallChords}");
        song.Harmony.Write(song.Bar(32), "Eb/G");
        song.Harmony.Write(song.Bar(34), "Fm7/Ab Ab");
        song.Harmony.Write(song.Bar(36), "G");
        bells.Play(25, "g4/2. bb/4. c5 | d5/1.", 0.84).Play(28, "r/2. d4&c5/2.", 0.8).Play(30, "r/2. eb4&c5/2.", 0.8).Play(36, "g4/1.", 0.8);
        trumpet.Play(27, "r/4. g4 eb5/2. | a4/8 bb a eb5/4 d/8 c/2.", 0.88)
            .Play(29, $"{Climb} | c5/8 db c ab5/4 g/8 eb/2. | c5/4 eb g f#/2. | g5/4. eb bb4/2.", 0.88)
            .Play(33, "d5/4. f g bb | bb5/4. ab g/4 f/8 eb/4. | a4/4 c5 eb d/2. | g5/1.", 0.9);
        trombone.Play(27, Steps[Steps.IndexOf("eb3")..], 0.84).Play(29, Fall, 0.84).Play(33, Fall, 0.86);
        choir.Hold(28, 5, 0.72, "g3", 3);
    }

    private void PlayBass()
    {
        var bass = song.Voices.Single(static voice => voice.Name == "bass");
        bass.Play(1, Steps, 0.8, shift: -12).Play(5, Fall, 0.8, shift: -12).Play(9, Steps, 0.8, shift: -12).Play(13, Fall, 0.8, shift: -12)
            .Play(17, "gb1/4. gb gb gb | f1/4. f f f | eb2/4. eb d b1 | c2/4. c c c | bb1/4. c2 db d | eb2/4. eb eb eb | eb2/4 c bb1 a/2. | bb1/1.", 0.82)
            .Play(27, Steps[Steps.IndexOf("eb3")..], 0.84, shift: -12).Play(29, Fall, 0.84, shift: -12).Play(33, Fall[..Fall.LastIndexOf('|')], 0.84, shift: -12);
    }

    // The drums join the three quarters that cross the beat in the seventh bar of the bass line.
    private void Drum()
    {
        var drums = song.Voices.Single(static voice => voice.Name == "drums");
        foreach (var bar in new[] { 7, 15, 23, 31, 35 })
            drums.Hits(bar, 1, MidTom, "x.x.x.x.....", bar == 35 ? 0.6 : 0.8).Hits(bar, 1, Snare, "x.x.x.x.....", bar == 35 ? 0.4 : 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (3, 0.82), (9, 0.84), (17, 0.86), (24.9, 0.88), (25, 0.7), (27, 0.9), (33, 0.88), (36, 0.76));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(11, PhraseKind.Variation, crown: true);
        song.Phrase(19, PhraseKind.Variation);
        song.Phrase(25, PhraseKind.Intro);
        song.Phrase(27, PhraseKind.Climax, crown: true);
        song.Phrase(35, PhraseKind.Ending);

        song.Tap(1, "......x..... | x.....x.....");
        song.Tap(3, "x.....x..o.. | x.....x..... | x..x..x..x.. | x.....o..... | x.x.x.x..... | x.....x.....");
        song.Tap(9, "...x..x..... | x..g..x.....");
        song.Tap(11, "......x..... | x..x..x..... | x..x..x..x.. | x..g..x..... | x.x.x.x..... | x.....x..o..");
        song.Tap(17, "x.....x..x.. | x..x..x.....");
        song.Tap(19, "x.....x..x.. | x..g..x..... | x..x..x..x.. | x..g..x..... | x.x.x.x..... | x..g..x.....");
        song.Tap(25, "x.....o..... | x...........");
        song.Tap(27, "......x..... | x..x..x..... | x..x..x..x.. | x..x..x..... | x.x.x.x..... | x..x..x.....");
        song.Tap(33, "x..x..x..x.. | x..g..x.....");
        song.Tap(35, "x.x.x.x.....");
        song.Finish(36);
    }
}
