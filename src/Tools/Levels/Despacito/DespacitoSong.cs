namespace Segno.Tools;

/// <summary>
/// The beach level's song, a lazy dub. Whatever a caller asks, the women of a crowd answer with the same three notes, as if they sang "mañana". The men below
/// them often end on another note, which changes the chord. The caller flees to a key in which the word is wrong. The crowd sings it all the same, and pulls
/// him down into minor.
/// </summary>
public sealed class DespacitoSong
{
    // The crowd's answer, which is half a bar long.
    private const string Word = "c5/8 a/8. f/8.";

    // The rhythm of the answer at half its speed.
    private const string Slow = "x...x... ..x.....";

    // The caller's tune. Each line begins with a long note and a falling sixth. The crowd answers in the rests.
    private const string Tune = "a5/4. c/8 d/8. f g/8 | a/2 r | a5/4. c/8 d/8. f g/8 | bb/2 r";

    // The end of the tune. The caller only gets as far as its second note.
    private const string End = "c6/4. eb5/8 f/8. a c6/8 | d/2 c/8 bb5 a g | a/4. c/8 d/8. f g/8 | f/2 r";

    // The chords and the bass of the tune.
    private const string Chords = "F | A7/C# Dm7 | Dm7/C | Bb F/Db";
    private const string Ground = "f1/8. f c2/8 f1/4. a/8 | c#2/8. c# a1/8 d2/2 | c/8. c a1/8 c2/2 | bb1/8. bb f/8 db2/2";

    private readonly Song song = new("Despacito", 72, "f g a bb c d e") { Hall = 2.4, Ring = 5, EchoBeats = 0.75, Ceiling = -2.6 };
    private readonly Voice steel, harmonica, trombone, organ, bass, kick, drums;

    private DespacitoSong()
    {
        steel = song.Add(new Voice(song, "steel", FontInstrument.SteelDrums) { Level = 2.5, Pan = 0.08, Room = 0.22, Echo = 0.22, LowCut = 200 });
        harmonica = song.Add(new Voice(song, "harmonica", FontInstrument.Harmonica)
        {
            Level = -0.8,
            Pan = -0.25,
            Room = 0.3,
            Echo = 0.2,
            LowCut = 200,
            Dip = 1
        });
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
        script.Accompany();
        script.Groove();
        script.Ask();
        script.Flee();
        script.Dive();
        script.ChangePlaces();
        script.Form();
        return script.song;
    }

    private void WriteHarmony()
    {
        song.Harmony.Write(song.Bar(1), $"F | F Bbmaj7 | {Chords} | Cm7 F7/Eb | Dm7 Bbmaj7 | Gm7 C7 | F F/A");
        song.Harmony.Write(song.Bar(11), "D | G D/F# | Em7 A7 | D Dm7 | Gm9 | Ebmaj9 Dm7 | F/A Gm/Bb | A/C# Bb/D");
        song.Harmony.Write(song.Bar(19), $"{Chords} | F7/C F7/Eb | Bb/D Bbm6/Db | F/C C7sus4 | Dm7 Bbmaj7 | Gm7 C7sus4 | F");
        bass.Play(1, "r/2 f1 | f/8. f c2/8 bb1/2", 0.84).Play(3, Ground, 0.84);
        bass.Play(7, "c2/8. c g1/8 eb2/2 | d/8. d a1/8 bb/2 | g/8. g d2/8 c/8. c g1/8 | f/8. f c2/8 a1/2", 0.84);
        bass.Play(11, "d2/4. a1/8 d2/4. a1/8 | g/4. d2/8 f#1/4. a/8 | e2/4. b1/8 a/4. c#2/8 | d/8. d a1/8 d2/2", 0.84);
        bass.Play(15, "g1/1 | eb2/2 d | a1/8. a f/8 bb/8. bb f/8 | c#2/8. c# a1/8 d2/8. d e/8", 0.84).Play(19, Ground, 0.84);
        bass.Play(23, "c2/8. c f1/8 eb2/2 | d/8. d bb1/8 db2/2 | c/8. c g1/8 c2/2 | d/8. d a1/8 bb/2 | g/2 c2 | f1/1", 0.84);
    }

    // Plays short chords below the caller, and leaves the chords of the answers to the crowd.
    private void Accompany()
    {
        const string moves = ".x.x.x.x", waits = ".x.x....", halves = "x---x---";
        organ.Chords(2, 9, $"{waits} | {moves} | {waits} | {moves} | {waits} | {waits} | .x....xx | {moves} | {waits}", 0.6, "f3");
        organ.Broken(11, 3, "01232123", 0.5, "a3").Chords(14, 2, $"{waits} | x-------", 0.6, "f3").Chords(16, 3, halves, 0.5, "f3");
        organ.Chords(23, 5, $"{moves} | {moves} | {moves} | {waits} | {halves}", 0.6, "f3").Play(28, "a3&c4/1", 0.6);
    }

    // The drums play the caller's rhythm in the first half of a bar, and leave the second half to the claps of the crowd. While the caller flees, they
    // play on every beat.
    private void Groove()
    {
        foreach (var (bar, bars) in new[] { (2, 9), (14, 1), (17, 10) })
        {
            kick.Hits(bar, bars, Drum.Kick, "x..x.... X.......", 0.8);
            drums.Hits(bar, bars, Drum.Rim, "......x. ........", 0.7).Hits(bar, bars, Drum.ClosedHat, "....x... ....x...", 0.5);
        }

        drums.Hits(2, 25, Drum.Shaker, "x.xox.xo x.xox.xo", 0.34);
        kick.Hits(11, 3, Drum.Kick, "x...x...x...x...", 0.8);
        drums.Hits(11, 3, Drum.ClosedHat, "..x...x...x...x.", 0.5).Hits(11, 3, Drum.Clap, "....x.......x...", 0.5);
        kick.Hits(15, 2, Drum.Kick, Slow, 0.8);
        kick.Hits(27, 1, Drum.Kick, "X....... X.......", 0.8).Hits(28, 1, Drum.Kick, "x...", 0.75);
    }

    // The crowd answers the first two lines in time. Then the men interrupt the third line, and the women interrupt it even earlier. At last the caller sings
    // too quickly to be interrupted.
    private void Ask()
    {
        steel.Play(2, "a5/4. c/8 r/2", 0.77).Play(3, Tune, 0.9);
        steel.Play(7, "c6/4. eb5/8 r/2 | c6/4 r/2 bb5/16 bb c6 c | d d d c c c bb5 bb a a a g g g a bb | c6/2 r", 1);
        harmonica.Play(1, $"{Word} r/2", 0.84);
        Clap(1);
        Answer(1.5, "a4", "f4/8 d/8. c/8.");
        Answer(2.5, "d5", "f4/8 d/8. bb3/8.");
        Answer(4.5, "c5", "f4/8 e/8. d/8.");
        trombone.Play(5, "r/4 d4/4. f/8 e/4 | d/2 r", 0.38);
        Answer(6.5, "a4", "f4/8 eb/8. db/8.");
        trombone.Play(7.5, "a3&c4/8 eb4&a4/8. c4&f4/8. r/2", 0.74);
        harmonica.Play(8.25, "a4&c5/8 c5&a5/8. d5&f5/8. r/2", 0.84);
        Clap(7.5);
        Clap(8.25);
        trombone.Play(9, "r/8 d4/4. r/8 e/4. | f/2 r", 0.4);
        Answer(10.5, "a4", "f4/8 e/8. c/8.");
    }

    // The caller sings a second tune in D major, and the crowd hums below it. He ends on f sharp, and the crowd answers with its f.
    private void Flee()
    {
        steel.Play(11, "f#5/8 g a d6/4.+16 c#/8. | b5/4. a/8 f#/4+16 e/8. | g/8. a b/8 e6 d/8. c# | d/4. f#5/8 r/2", 1);
        trombone.Play(11, "c#4/4 d/4 f#/2 | g/4 d a3/2 | b/4 e4 g e | f#/2 r", 0.48);
        harmonica.Play(13, "e4/4. g/8 a/2 | a/2 r", 0.54);
        Answer(14.5, "c5", "f4/8 e/8. d/8.");
    }

    // The crowd sings the second tune slowly in D minor. Then the caller and the crowd take turns, and sing the word one step higher each time.
    private void Dive()
    {
        harmonica.Play(15, "f4/4 g/8. a d5/4. | c/4 bb4/4. a", 1);
        trombone.Play(15, "r/4 d4/4 bb3/2 | g/4 bb d4/4 f", 0.38);
        drums.Hits(15, 2, Drum.Clap, Slow, 0.6);
        steel.Play(17, $"{Word} r/2 | e5/8 c#6/8. a5 r/2", 0.68);
        harmonica.Play(17, "r/2 d5/8 bb/8. g | r/2 f5/8 d6/8. bb5", 0.88);
        trombone.Play(17, "c4/2 g3/8 d4/8. d | e/4 r d/8 f/8. g", 0.42);
        foreach (var bar in new[] { 17, 17.5, 18, 18.5 }) Clap(bar);
    }

    // The women sing the tune to its end, above a tune of the men. The caller answers with the word, once with the beginning of his second tune, and
    // interrupts each of the last lines. At the very end, the crowd leaves the last note of the word to him.
    private void ChangePlaces()
    {
        harmonica.Play(19, $"{Tune} | {End}", 0.96);
        trombone.Play(19, "f3/4 a/4. c4 | r/8 b3 c#4 e d/2 | f/4 e/4. d/4 a3/8 | r/8 bb c4 d f/2", 0.44);
        trombone.Play(23, "a4/4 f c/4. eb/8 | f/4 bb3 g4 f | c/4. a3/8 bb/2 | a/2 r", 0.5);
        foreach (var bar in new[] { 20.5, 24, 25, 26.5, 27 }) steel.Play(bar, $"{Word} r/2", 0.74, under: Under.ChordTone);
        steel.Play(22.5, "a5/8 bb/8. c6 f/8 eb/8. c", 0.74);
        foreach (var bar in new[] { 20.5, 22.5, 23, 24, 25, 26.5, 27 }) Clap(bar);
        harmonica.Play(26.5, $"{Word} {Word}", 0.84).Play(27.5, "c5/8 a/4. r/2", 0.84);
        trombone.Play(26.5, "f4/8 d/8. bb3 d4/8 c/8. bb3 | bb/8 g/4. r/2", 0.6);
        Clap(27.5, "x.x.....");
        steel.Play(28, "a4&c5&f5/1", 0.9);
        harmonica.Play(28, "c5/1", 0.6);
        trombone.Play(28, "f3/1", 0.56);
    }

    // The women sing the word in two parts. Their lower part ends on the note `women`.
    private void Answer(double bar, string women, string men)
    {
        harmonica.Play(bar, $"a4&c5/8 c5&a5/8. {women}&f5/8. r/2", 0.84);
        trombone.Play(bar, $"{men} r/2", 0.5);
        Clap(bar);
    }

    private void Clap(double bar, string pattern = "x.x..x..") => drums.Hits(bar, 1, Drum.Clap, $"{pattern} ........", 0.72);

    private void Form()
    {
        song.Dynamics((1, 0.84), (20, 0.88), (28, 0.8));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(7, PhraseKind.Theme);
        song.Phrase(11, PhraseKind.Variation, crown: true);
        song.Phrase(15, PhraseKind.Bridge);
        song.Phrase(19, PhraseKind.Theme, crown: true);
        song.Phrase(23, PhraseKind.Climax);
        song.Phrase(27, PhraseKind.Ending);

        song.Tap(1, "........ x....... | x....... x.......");
        song.Tap(3, "x.....o. x....... | x....... x....... | x....... x..g.... | x....... x.x..x..");
        song.Tap(7, "......x. x.x..x.. | x...x.x. .x..o... | x..x.... x..x..x. | x....... x.x..x..");
        song.Tap(11, "......x. .....x.. | x.....g. x....x.. | x..x..x. x.x..x.. | ........ x.x..x..");
        song.Tap(15, "x...g... ..x..... | ........ ..x..... | x.x..x.. x.x..x.. | x.x..x.. x.x..x..");
        song.Tap(19, "......g. x....... | x....... x.x..x.. | x.....x. x..g.... | x...o... x.x..x..");
        song.Tap(23, "..x..x.. x..x.... | x.x..x.. x...o... | x.x..x.. x..g.... | x....... x.x..x.. | x.x..x.. x.x.....");
        song.Finish(28);
    }
}
