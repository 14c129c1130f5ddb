namespace Segno.Tools;

/// <summary>
/// The beach level's song, a lazy dub. A caller sings about everything that can wait, and a crowd answers with three notes, as if it sang "mañana". The song
/// begins in the middle of the caller's tune, and fades out while the tune begins once more. The groove never stops and never gets louder.
/// </summary>
public sealed class DespacitoSong
{
    // "If the boat has a hole, then let it have one".
    private const string Tune = "f#5/8 g a d6/4.+16 c#/8. | b5/4. a/8 f#/4+16 e/8.", Below = "d5/8 e f# a/4.+16 a/8. | g/4. f#/8 d/4+16 c#/8.";

    // "Slowly, slowly, slowly, slowly".
    private const string Swing = "b5/8. d6/16+4 b5/8. d6/16+4 | bb5/8. d6/16+4 a5/8. d6/16+4", BelowSwing = "g5/8. b/16+4 g/8. b/16+4 | g/8. bb/16+4 f#/8. a/16+4";

    // "No one ever missed the train yet".
    private const string LastLine = "g5/8. a b/8 e6 d/8. c# | d/2 r", BelowLastLine = "e5/8. f# g/8 c#6 b5/8. a | f#/2 r";

    // The end of the tune is as slow as the words before it.
    private const string Close = "g5/4. b/8 e6/4+16 c#/8. | d/2 r", BelowClose = "e5/4. g/8 c#6/4+16 a5/8. | f#/2 r";

    // "Will you paint the boat today? Will you find the oars, they say? Who will cook, who will look, who will pay?"
    private const string Questions = "d5/16 d d d e f# g/8 r/2 | e/16 e e e f# g b/8 r/2 | b/8. a g/8 b/8. g# e/8 | a/2 r";

    private readonly Song song = new("Despacito", 72, "d e f# g a b c#") { Hall = 2.4, Ring = 6, EchoBeats = 0.75, Ceiling = -2.6 };
    private readonly Voice steel, harmonica, trombone, organ, bass, kick, drums;

    private DespacitoSong()
    {
        steel = song.Add(new Voice(song, "steel", FontInstrument.SteelDrums) { Level = 2.5, Pan = 0.08, Room = 0.22, Echo = 0.22, LowCut = 200 });
        harmonica = song.Add(new Voice(song, "harmonica", FontInstrument.Harmonica) { Level = -0.8, Pan = -0.25, Room = 0.3, Echo = 0.2, LowCut = 200, Dip = 1 });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -6.5, Pan = -0.35, Room = 0.3, Echo = 0.1, LowCut = 110, Dip = 2 });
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
        script.Form();
        return script.song;
    }

    private void WriteHarmony()
    {
        const string ground = "d2/8. d a1/8 d2/4. a1/8 | g/8. g d2/8 f#1/4. a/8", lastGround = "e2/8. e b1/8 a/4. c#2/8 | d/8. d a1/8 d2/4. a1/8";
        const string tune = "D | G D/F#", swing = "Gmaj7 | Gm6 D/F#", lastLine = "Em7 A7 | D";
        song.Harmony.Write(song.Bar(1), $"{lastLine} | {tune} | {lastLine} | G Bm7 | Em7 F#m7 | Gmaj7 E7/G# | A7sus4 A7");
        bass.Play(1, $"{lastGround} | {ground} | {lastGround}", 0.84)
            .Play(7, "g1/8. g d2/8 b1/4. f#/8 | e2/8. e b1/8 f#/4. a/8 | g/8. g d2/8 g#1/4. b/8 | a/8. a e2/8 a1/4. c#2/8", 0.84);
        foreach (var bar in new[] { 11, 19 })
        {
            song.Harmony.Write(song.Bar(bar), $"{tune} | Em7 A7 | D D7 | {swing} | {lastLine}");
            bass.Play(bar, $"{ground} | {lastGround} | g1/8. g d2/8 g1/4. d2/8 | g1/8. g bb/8 f#/4. a/8 | {lastGround}", 0.84);
        }

        song.Harmony.Write(song.Bar(27), $"{tune} | Em7 A7");
        bass.Play(27, $"{ground} | e2/8. e b1/8 a/4. c#2/8", 0.84);
    }

    // The groove is the same in each bar. Its second half has the rhythm of the crowd's answer.
    private void Groove()
    {
        const int bars = 29;
        kick.Hits(1, bars, Drum.Kick, "x..x.... X.......", 0.8);
        drums.Hits(1, bars, Drum.Rim, "......x. ........", 0.7).Hits(1, bars, Drum.ClosedHat, "....x... ....x...", 0.5)
            .Hits(1, bars, Drum.Shaker, "x.xox.xo x.xox.xo", 0.34).Hits(1, bars, Drum.Clap, "........ x.x..x..", 0.56);
        organ.Chords(1, bars, "..x...x. ..x...x.", 0.6, "f3");
    }

    private void Sing()
    {
        // Everybody sings.
        Lead(steel, 1, LastLine);
        Follow(harmonica, 1, BelowLastLine);
        Answer(2.5);

        Lead(steel, 3, $"{Tune} | {LastLine}");
        Hum(3, "f#4/1 | g/2 f# | r/4 g/2. | f#/2 r");
        Answer(6.5);

        Lead(steel, 7, Questions);
        Answer(7.5, "f#4", "d4/8 b3/8. f#/8.");
        Answer(8.5, "a4", "c#4/8 a3/8. f#/8.", "c#5");
        Hum(9, "r/8 d4/4. r/8 e/4. | r/8 d/4. r/2");
        harmonica.Play(10.5, "e4&a4/8 c#5&g/8. a4&e5/8. r/2", 0.84);
        trombone.Play(10.5, "e4/8 d/8. c#/8. r/2", 0.6);

        // The tune gets a second half. It swings like a hammock between a low note, which sinks, and a high one.
        Lead(steel, 11, $"{Tune} | {LastLine} | {Swing} | {Close}");
        Hum(11, "f#4/2 a | g/2 f# | g/2 e | f#/2 r | d/2 b3 | bb/2 a | b/4 e4 g e | f#/2 r");
        Answer(14.5, "c5", "f#4/8 e/8. c/8.");
        Answer(18.5);

        // The women sing the tune, and the caller sings below them. After four bars, they change places.
        Lead(harmonica, 19, $"{Tune} | {LastLine}");
        Follow(steel, 19, $"{Below} | {BelowLastLine}");
        Lead(steel, 23, $"{Swing} | {Close}");
        Follow(harmonica, 23, $"{BelowSwing} | {BelowClose}");
        Answer(22.5, "c5", "f#4/8 e/8. c/8.");
        Answer(26.5);

        Lead(steel, 27, $"{Tune} | g5/8. a b/8 e6 d/8. c#");
        Follow(harmonica, 27, $"{Below} | e5/8. f# g/8 c#6 b5/8. a");
    }

    private static void Lead(Voice voice, double bar, string tune) => voice.Play(bar, tune, 0.95);

    private static void Follow(Voice voice, double bar, string tune) => voice.Play(bar, tune, 0.76);

    private void Hum(double bar, string line) => trombone.Play(bar, line, 0.44);

    // The women sing the answer in two parts, of which the lower one ends on `women`.
    private void Answer(double bar, string women = "f#4", string men = "d4/8 c#/8. a3/8.", string last = "d5")
    {
        harmonica.Play(bar, $"f#4&a4/8 a4&f#5/8. {women}&{last}/8. r/2", 0.84);
        trombone.Play(bar, $"{men} r/2", 0.6);
        drums.Hits(bar, 1, Drum.Clap, "x.x..x.. ........", 0.72);
    }

    private void Form()
    {
        song.Dynamics((1, 0.86), (28, 0.86), (30, 0.2));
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
        song.Tap(19, "......x. .....o.. | x.....g. x....x.. | x..x..x. x.x..x.. | ........ x.x..x..");
        song.Tap(23, "x..x.... x..x.... | ........ x..x.... | x.....x. x....x.. | ........ x.x..g.. | x...o.x. ........");
        song.Finish(28);
    }
}
