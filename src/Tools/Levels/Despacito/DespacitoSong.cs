namespace Segno.Tools;

/// <summary>
/// The beach level's song, a lazy dub. Whatever a caller asks, a crowd answers with the same three notes, as if it sang "mañana". It interrupts him, completes
/// the word when he breaks it off, and once only claps it. When the line dives, the word sinks in slow motion, and then climbs back to the surface. At
/// last the crowd sings the tune that it never let him finish.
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
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -5, Pan = -0.35, Room = 0.3, Echo = 0.1, LowCut = 110, Dip = 2 });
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
        script.Tease();
        script.Dive();
        script.ChangePlaces();
        script.Form();
        return script.song;
    }

    // The bass sinks by thirds, in bars 1 to 10 from F down to the next F, with two notes between. It sinks again from bar 14 to 16.
    private void WriteHarmony()
    {
        song.Harmony.Write(song.Bar(1), "F | F | F | Dm | Dm/C | Bb Gm7 | F7/Eb | C7sus4 | F/A C7/G | F");
        song.Harmony.Write(song.Bar(11), "Dm7 | Gm7 | C7 | F | Dm7 | Bbmaj7 Gm7 | F/C Gm/C | Am/C Bb/C");
        song.Harmony.Write(song.Bar(19), "F | F/A | Bbmaj7 | C7sus4 | F7/Eb | Bb/D Gm7 | F/C C7sus4 | Dm7 Bbmaj7 | Gm7 C7sus4 | F");
        bass.Play(1, "r/2 f1 | f/8. f c2/8 f1/2", 0.84);
        bass.Play(3, "f1/8. f c2/8 f1/4. a/8 | d2/8. d a1/8 d2/2 | c/8. c a1/8 c2/2 | bb1/8. bb f/8 g/2", 0.84);
        bass.Play(7, "eb2/8. eb c/8 eb/2 | c/8. c g1/8 c2/4. bb1/8 | a/8. a f/8 g/8. g c2/8 | f1/8. f c2/8 f1/2", 0.84);
        bass.Play(11, "d2/8. d a1/8 d2/2 | g1/8. g d2/8 g1/2 | c2/8. c g1/8 c2/2 | f1/8. f c2/8 f1/2", 0.84);
        bass.Play(15, "d2/1 | bb1/2 g | c2/8. c g1/8 c2/8. c g1/8 | c2/8. c g1/8 c2/8. c c/8", 0.84);
        bass.Play(19, "f1/8. f c2/8 f1/4. c2/8 | a1/8. a f/8 a/2 | bb/8. bb f/8 bb/2 | c2/8. c g1/8 c2/4. d/8", 0.84);
        bass.Play(23, "eb2/8. eb c/8 eb/2 | d/8. d f1/8 g/2 | c2/8. c g1/8 c2/2 | d/8. d a1/8 bb/2 | g/2 c2 | f1/1", 0.84);
    }

    // Plays short chords below the caller, and holds a chord below each answer.
    private void Accompany()
    {
        const string moves = ".x.x.x.x", waits = ".x.xx---", pair = $"{moves} | {waits}";
        organ.Chords(1, 10, $"....x--- | {waits} | {pair} | {pair} | {waits} | .xx---.x | {pair}", 0.6, "f3");
        organ.Chords(11, 8, $"{waits} | {waits} | .x.xx--- | {waits} | x------- | x---x--- | x---x--- | x---x---", 0.6, "f3");
        organ.Chords(23, 5, $"{moves} | {moves} | {pair} | x---x---", 0.6, "f3").Play(28, "a3&c4/1", 0.6);
    }

    // The drums play the caller's rhythm in the first half of a bar, and leave the second half to the claps of the crowd.
    private void Groove()
    {
        foreach (var (bar, bars) in new[] { (2, 13), (17, 10) })
        {
            kick.Hits(bar, bars, Drum.Kick, "x..x.... X.......", 0.8);
            drums.Hits(bar, bars, Drum.Rim, "......x. ........", 0.7).Hits(bar, bars, Drum.ClosedHat, "....x... ....x...", 0.5)
                .Hits(bar, bars, Drum.Shaker, "x.xox.xo x.xox.xo", 0.34);
        }

        kick.Hits(15, 2, Drum.Kick, Slow, 0.8);
        drums.Hits(15, 2, Drum.Shaker, "x.xox.xo x.xox.xo", 0.34);
        kick.Hits(27, 1, Drum.Kick, "X....... X.......", 0.8).Hits(28, 1, Drum.Kick, "x...", 0.75);
    }

    // The crowd answers the first two lines in time. Then the men interrupt the third line, and the women interrupt it even earlier. At last the caller sings
    // too quickly to be interrupted.
    private void Ask()
    {
        steel.Play(2, "a5/4. c/8 r/2", 0.77).Play(3, Tune, 0.9);
        steel.Play(7, "c6/4. eb5/8 r/2 | c6/4 r/2 bb5/16 bb c6 c | d d d c c c bb5 bb a a a g g g a bb | c6/2 r", 1);
        foreach (var bar in new[] { 1, 1.5, 2.5, 4.5, 6.5, 10.5 }) Answer(bar);
        trombone.Play(7.5, $"{Word} r/2", 0.96, -12);
        harmonica.Play(8.25, $"{Word} r/2", 0.84);
        Clap(7.5);
        Clap(8.25);
    }

    // The caller begins the crowd's word, and the crowd has to complete it: one note, then two. The third time, it only claps the word.
    private void Tease()
    {
        steel.Play(11, "d6/4. f5/8 c/8 a/8. r | bb/4. d/8 c/8 r/4. | c6/8. d e/8 r/2 | f/2 r", 0.98);
        Sing(11.5, "r/8 r/8. f5/8. r/2");
        Sing(12.5, "r/8 a5/8. f/8. r/2");
        Clap(11.5, ".....x..");
        Clap(12.5, "..x..x..");
        Clap(13.5);
        Answer(14.5);
    }

    // The word sinks by thirds at half its speed. Then the caller and the crowd take turns, and sing it one step higher each time.
    private void Dive()
    {
        Sing(15, "a4/4 f5/4. d | f4/4 d5/4. bb4");
        drums.Hits(15, 2, Drum.Clap, Slow, 0.6);
        steel.Play(17, $"{Word} r/2 | e5/8 c6/8. a5 r/2", 0.74);
        Sing(17, "r/2 d5/8 bb/8. g | r/2 f5/8 d6/8. bb5", -24);
        foreach (var bar in new[] { 17, 17.5, 18, 18.5 }) Clap(bar);
    }

    // The crowd sings the tune to its end. The caller answers with the word, and interrupts each of its last lines. At the very end, the crowd
    // leaves the last note of the word to him.
    private void ChangePlaces()
    {
        Sing(19, $"{Tune} | {End}", -24);
        foreach (var bar in new[] { 20.5, 22.5, 23, 24, 25, 26.5, 27 })
        {
            steel.Play(bar, $"{Word} r/2", 0.8);
            Clap(bar);
        }

        Sing(26.5, $"{Word} {Word}");
        Sing(27.5, "c5/8 a/4. r/2");
        Clap(27.5, "x.x.....");
        steel.Play(28, "a4&c5&f5/1", 0.9);
        harmonica.Play(28, "c5/1", 0.6);
        trombone.Play(28, "f3/1", 0.56);
    }

    private void Answer(double bar)
    {
        Sing(bar, $"{Word} r/2");
        Clap(bar);
    }

    private void Clap(double bar, string pattern = "x.x..x..") => drums.Hits(bar, 1, Drum.Clap, $"{pattern} ........", 0.72);

    // The harmonica is the women of the crowd. The trombone is the men, who sing one or two octaves lower.
    private void Sing(double bar, string notes, int men = -12)
    {
        harmonica.Play(bar, notes, 0.84);
        trombone.Play(bar, notes, 0.56, men);
    }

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
