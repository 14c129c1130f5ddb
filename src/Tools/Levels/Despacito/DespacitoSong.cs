namespace Segno.Tools;

/// <summary>
/// The beach level's song, a lazy dub. A caller sings about everything that can wait, and a crowd answers with three notes, as if it sang "mañana". Twice, the
/// bass climbs past the expected home, D major, to B minor. The first time, it sinks again by semitones below the tune. The second time, it leads home. In
/// between, the beat stops for a slow song, whose leap shrinks by a semitone in each bar.
/// </summary>
public sealed class DespacitoSong
{
    // "If the boat has a hole, then let it have one".
    private const string Tune = "f#5/8 g a e6/4.+16 d/8. | b5/4. a/8 f#/4+16 e/8.";

    // "No one ever missed the train yet".
    private const string LastLine = "g5/8. a b/8 e6 d/8. c#", BelowLastLine = "e5/8. f# g/8 c#6 b5/8. a";

    // "Slowly, slowly, slowly, slowly".
    private const string Swing = "b5/8. d6/16+4 b5/8. d6/16+4 | bb5/8. d6/16+4 a5/8. d6/16+4";
    private const string BelowSwing = "f#5/8. b/16+4 g/8. b/16+4 | g/8. bb/16+4 f#/8. a/16+4";

    // "Will you paint the boat today? Will you find the oars, they say?"
    private const string Questions = "d5/16 d d d e f# g/8 r/2 | e/16 e e e f# g b/8 r/2";

    private readonly Song song = new("Despacito", 72, "d e f# g a b c#") { Hall = 2.4, Ring = 6, EchoBeats = 0.75, Ceiling = -2.6 };
    private readonly Voice steel, harmonica, trombone, organ, bass, kick, drums;

    private DespacitoSong()
    {
        steel = song.Add(new Voice(song, "steel", FontInstrument.SteelDrums) { Level = 2.5, Pan = 0.08, Room = 0.22, Echo = 0.22, LowCut = 200 });
        harmonica = song.Add(new Voice(song, "harmonica", FontInstrument.Harmonica) { Level = -0.8, Pan = -0.25, Room = 0.3, Echo = 0.2, LowCut = 200, Dip = 1 });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -7.5, Pan = -0.35, Room = 0.3, Echo = 0.1, LowCut = 110, Dip = 2 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -14, Pan = 0.3, Room = 0.12, Echo = 0.12, LowCut = 160, Dip = 3 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.FretlessBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0.5, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -4, Room = 0.14, Looseness = 2, LowCut = 90 });
    }

    public static Song Write()
    {
        var script = new DespacitoSong();
        script.WriteHarmony();
        script.Groove();
        script.Sing();
        script.SingToSleep();
        script.SingSlowly();
        script.Form();
        return script.song;
    }

    private void WriteHarmony()
    {
        const string home = "d2/4. a/8 d3/4. a2/8", lastGround = "e2/8. e b1/8 a/4. c#2/8";
        song.Harmony.Write(song.Bar(1), "Em7 A7 | D | D | G D/F# | Em7 A7 | Bm7 | G | Em7 | G E7/G# | A7 F#7/A#");
        song.Harmony.Write(song.Bar(11), "Bm F#7/A# | Bm7/A E7/G# | G A7 | D7/A | G | Gm6 | D/F# | Em7 A7");
        song.Harmony.Write(song.Bar(19), "D A/C# | G/B A7sus4 | G F#m7 | B7 Em7 | Em7 Em7 D/F# E7/G# | A7sus4 A7 F#7/A# F#7");
        song.Harmony.Write(song.Bar(25), "Bm7 G | Gm6 D/F# | Em7 A7 | D | D");
        bass.Play(1, $"{lastGround} | {home}", 0.84)
            .Play(3, "d2/8. d a1/8 d2/4. a1/8 | g/8. g d2/8 f#1/8 f#/4 a/8 | e2/8. e b1/8 a/4. a#/8 | b/4. f#2/8 b/4. f#/8", 0.84)
            // The bass waits for the end of each question, and answers with the crowd.
            .Play(7, "g1/4. r/8 g2/8 d/8. b1/8. | e2/4. r/8 e/8 g/8. b/8.", 0.84)
            // The bass climbs by semitones up to b, and sinks from there.
            .Play(9, "g1/8. g d2/8 g#1/4. b/8 | a/8. a e2/8 a#1/4. c#2/8", 0.84)
            .Play(11, "b1/8. b f#/8 a#/4. f#/8 | a/8. a f#/8 g#/4. b/8 | g/8. g d2/8 a1/4. e/8 | a/8. a d2/8 a1/4. a/8", 0.84)
            .Play(15, "g1/2. d2/4 | g1/2. bb/4 | f#/2. a/4 | e2/2 a1/4. a/8", 0.84)
            .Play(19, "d2/4. a1/8 c#2/4. a1/8 | b/4. g/8 a/4. e/8 | g/4. b/8 f#/4. a/8 | b/4. f#/8 e2/4. b1/8", 0.84)
            .Play(23, "e2/4. e1/8 f#/4 g# | a/4. e2/8 a#1/4. f#/8", 0.84)
            .Play(25, $"b1/8. b f#/8 g/4. d2/8 | g1/8. g bb/8 f#/4. a/8 | {lastGround} | d2/4 a/4. d2&d3/4.+1", 0.84);
    }

    private void Groove()
    {
        const string answer = "........ x.x..x..", afterbeats = "....x... ....x...", offbeats = "..x...x. ..x...x.";
        foreach (var (bar, bars, steps) in new[]
        {
            (1, 14, "x..x.... X......."), (15, 3, "x....... o......."), (19, 6, "x....... ....x... | x....... ..x....."), (25, 3, "x..x.... X......."),
            (28, 1, "x...x... ..X....."),
        })
            kick.Hits(bar, bars, Drum.Kick, steps, 0.8);

        foreach (var (bar, bars, drum, steps, loudness) in new[]
        {
            (1, 14, Drum.Shaker, "x.xox.xo x.xox.xo", 0.34), (18, 12, Drum.Shaker, "x.xox.xo x.xox.xo", 0.34),
            // The crowd claps the rhythm of its answer.
            (1, 2, Drum.Clap, answer, 0.56), (27, 1, Drum.Clap, answer, 0.56),
            (1, 6, Drum.Rim, "......x. ........", 0.7), (1, 6, Drum.ClosedHat, afterbeats, 0.5),
            // Two drums talk while the caller asks and the crowd answers.
            (7, 4, Drum.HighBongo, "..x..x.. ........ | ..x..xx. ........", 0.6),
            (7, 4, Drum.LowBongo, "x....... ...x...x | x....... ...x..xx", 0.6),
            (11, 4, Drum.Rim, "....x... ....x..o", 0.66), (11, 4, Drum.OpenHat, "......x. ........", 0.36),
            (15, 3, Drum.LowBongo, "x....... x.......", 0.5), (15, 2, Drum.HighBongo, "...x.... ...x....", 0.5),
            (19, 6, Drum.Clap, afterbeats, 0.76), (24, 1, Drum.Rim, "x....... ........", 0.8),
            // The drums rock with the tune.
            (25, 2, Drum.LowBongo, "x....... x.......", 0.6), (25, 2, Drum.HighBongo, "...x..o. ...x..o.", 0.6),
            (27, 2, Drum.Rim, "......x. ........", 0.7), (27, 2, Drum.ClosedHat, afterbeats, 0.5),
        })
            drums.Hits(bar, bars, drum, steps, loudness);

        foreach (var bar in new[] { 10, 18, 24 })
            drums.Hits(bar, 1, Drum.HighTom, "........ ....x...", 0.56).Hits(bar, 1, Drum.MidTom, "........ ......x.", 0.56)
                .Hits(bar, 1, Drum.LowTom, "........ .......x", 0.6);
        organ.Chords(1, 6, offbeats, 0.6, "f3").Chords(7, 2, "........ ..x...x.", 0.6, "f3").Chords(9, 6, offbeats, 0.6, "f3").Hold(15, 4, 0.3, "f3", 3)
            .Chords(23, 5, offbeats, 0.6, "f3").Chords(28, 1, "..x...x. ..x-----", 0.6, "f3");
    }

    private void Sing()
    {
        // Everybody sings.
        Lead(steel, 1, $"{LastLine} | d/2 r");
        Follow(harmonica, 1, $"{BelowLastLine} | f#/2 r");
        Answer(2.5, "f#4&a4 a4&f#5 f#4&d5", "d4 b3 a");

        // The tune comes home to d, but the chord below it is B minor.
        Lead(steel, 3, $"{Tune} | {LastLine} | d/2 r");
        Hum(3, "a4/1 | g/2 a | r/4 g/2. | f#/2 r");
        Answer(6.5, "f#4&a4 b4&f#5 f#4&d5", "b3 a f#");

        Lead(steel, 7, $"{Questions} | b/8. a g/8 b/8. g# e/8 | a/4. r/8 r/2");
        Answer(7.5, "g4&b4 b4&g5 g4&d5", "d4 b3 g");
        Answer(8.5, "g4&b4 b4&g5 g4&e5", "e4 b3 g");
        Hum(9, "r/8 d4/4. r/8 d/4. | r/8 c#/4. r/2");
        Answer(10.5, "f#4&a#4 c#5&f#5 e4&c#5", "e4 c# f#3");

        // The tune slides past its home note, down to c.
        Lead(steel, 11, "f#5/8 g a e6/4. d/16 c#/8. | b5/4. a/8 f#/4+16 e/8. | b/8. a g/8 e6 d/8. c# | c/2 r");
        Hum(11, "r/4. d4/8 c# e f#/4 | d/4. f#/8 e d b3/4 | b d4 e g | f#/2 r");
        Answer(14.5, "f#4&a4 c5&f#5 f#4&d5", "d4 c a3");

        Lead(steel, 25, $"{Swing} | {LastLine} | d6/1");
        Follow(harmonica, 25, $"{BelowSwing} | {BelowLastLine} | f#4&a4/4 a4&f#5/4. f#4&d5");
        trombone.Play(28, "d4/4 b3/4. a", 0.6);
    }

    // The crowd sings a sixth, a minor sixth and a fifth, above a drum that swings like a hammock.
    private void SingToSleep()
    {
        harmonica.Play(15, "d5/4 b/2. | d/4 bb/2. | d/4 a/4. b/8 a/4 | g/4. r/8 r/2", 0.7, hold: 1);
        Lead(steel, 15, "g4/8. d5/16+4 g4/8. d5/16+4 | g4/8. d5/16+4 g4/8. d5/16+4 | a4/4. d5/8 f#/4+16 d/8. | e/2 r");
        Answer(18.5, "e4&a4 c#5&g5 g4&e5", "e4 c# a3");
    }

    // The crowd sings the tune in two parts at half speed. The caller urges the crowd on three times, and then joins it.
    private void SingSlowly()
    {
        harmonica.Play(19, "f#4/4 g a> e5/4+2+8 d/4. | g4&b4/2 f#/4 a | f#/2+8 e/4.", 0.92, hold: 1);
        harmonica.Play(19, "d4/4 e e/2 | g/2+8 r/4.", 0.46).Play(22, "d#4/2 d", 0.6);
        trombone.Play(19, "a3/2 c#4 | d e | d e | b3 g | b d4 | e/1", 0.34);
        steel.Play(20, $"{Questions} | f#/16 f# f# f# a b d#6/8 e/2", 0.74);
        Lead(harmonica, 23, "g5/4. a b/8 d6 | g/8> g f#/4. e/8. c#");
        Lead(steel, 23, "e5/4. d d/8 b | d6/8> d c#/4. c#/8. a#5");
    }

    private static void Lead(Voice voice, double bar, string tune) => voice.Play(bar, tune, 0.95);

    private static void Follow(Voice voice, double bar, string tune) => voice.Play(bar, tune, 0.76);

    private void Hum(double bar, string line) => trombone.Play(bar, line, 0.44);

    private void Answer(double bar, string women, string men)
    {
        var (high, low) = (women.Split(' '), men.Split(' '));
        harmonica.Play(bar, $"{high[0]}/8 {high[1]}/8. {high[2]}/8. r/2", 0.74);
        trombone.Play(bar, $"{low[0]}/8 {low[1]}/8. {low[2]}/8. r/2", 0.6);
        drums.Hits(bar, 1, Drum.Clap, "x.x..x.. ........", 0.72);
    }

    private void Form()
    {
        song.Dynamics((1, 0.86), (28.9, 0.86), (30, 0.3));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(7, PhraseKind.Theme);
        song.Phrase(11, PhraseKind.Variation, crown: true);
        song.Phrase(15, PhraseKind.Bridge);
        song.Phrase(19, PhraseKind.Theme, crown: true);
        song.Phrase(23, PhraseKind.Climax);
        song.Phrase(27, PhraseKind.Ending);

        song.Tap(1, "........ x....... | x....... x.......");
        song.Tap(3, "x.....o. x....... | x.....g. x....... | x..x..x. g....... | x....... x.x..x..");
        song.Tap(7, "......x. x.x..g.. | x.....x. x.x..x.. | x..x..x. x..x..x. | x....... x.x..x..");
        song.Tap(11, "......x. .....o.. | x.....g. x....x.. | x..x..x. x.x..x.. | ........ x.x..x..");
        song.Tap(15, "x..x.... x..x.... | ........ x..x.... | x.....x. x....x.. | ........ x.x..x..");
        song.Tap(19, "........ x...x... | g.....x. ..x..... | x.....x. ....x... | x.....x. x.......");
        song.Tap(23, "x.....x. ....g... | x...x... ..x..o.. | x..x.... x..x.... | ........ x..x.... | x..x..x. ..o.....");
        song.Finish(28);
    }
}
