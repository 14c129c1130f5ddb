namespace Segno.Tools;

/// <summary>
/// The beach level's song, a lazy dub. A caller sings to a crowd, which answers with the same three notes while the chords below them sink by thirds. He
/// sings higher and higher, and in minor. At last he sings the three notes himself, and the crowd answers with his tune.
/// </summary>
public sealed class DespacitoSong
{
    // The crowd's answer, which is half a bar long.
    private const string Word = "c5/8 f/4 f/8";

    // The caller's tune. Each line begins with a long note and a falling sixth. The crowd answers in the rests.
    private const string Tune = "a5/4. c/8 d/8. f g/8 | a/2 r | a5/4. c/8 d/8. f g/8 | bb/2 r | "
        + "c6/4. eb5/8 f/8. a c6/8 | d/2 c/8 bb5 a g | a/8. f d/8 g/2 | c/2 r";

    // The caller's second tune. Each line climbs higher.
    private const string Plea = "eb6/4. bb5/8 c6/8. bb5 g/8 | f/4. c/8 r/2 | c6/4. ab5/8 bb/8. ab f/8 | g/4. c/8 r/2 | ab/4. f/8 ab/8. bb c6/8 | db/2 r";

    private readonly Song song = new("Despacito", 72, "f g a bb c d e") { Hall = 2.4, Ring = 5, EchoBeats = 0.75, Ceiling = -2.6 };
    private readonly Voice steel, harmonica, trombone, organ, bass, kick, drums;

    private DespacitoSong()
    {
        steel = song.Add(new Voice(song, "steel", FontInstrument.SteelDrums) { Level = 2.5, Pan = 0.08, Room = 0.22, Echo = 0.22, LowCut = 200 });
        harmonica = song.Add(new Voice(song, "harmonica", FontInstrument.Harmonica)
        {
            Level = -1.2,
            Pan = -0.25,
            Room = 0.3,
            Echo = 0.2,
            LowCut = 200,
            Dip = 1
        });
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
        script.Accompany();
        script.Groove();
        script.Ask();
        script.Plead();
        script.ChangePlaces();
        script.Form();
        return script.song;
    }

    // The chords below the answers sink by thirds, from F in bar 2 to B flat minor in bar 16. Only D flat, in bar 15, has no answer. When the crowd sings the
    // tune in bars 19 to 22, the bass rises instead.
    private void WriteHarmony()
    {
        song.Harmony.Write(song.Bar(1), "F | F | F | Dm | Dm/C | Bb | F7/Eb | Bb/D C7/Bb | Dm/A A7 | D7 Gm7");
        song.Harmony.Write(song.Bar(11), "Ebadd9 | C7sus4 | Ab6 | Fm | Dbmaj7 | Bbm7 | F5 | F5");
        song.Harmony.Write(song.Bar(19), "F | F/A | Bbmaj7 | C7sus4 | F7/Eb | Bb/D C7/Bb | Dm/A Gm7/Bb | C7 F | Dm7 Bbmaj7 | F");
        bass.Play(1, "r/2 f1 | f/8. f c2/8 f1/2", 0.84);
        bass.Play(3, "f1/8. f c2/8 f1/4. a/8 | d2/8. d a1/8 d2/2 | c/8. c a1/8 c2/2 | bb1/8. bb f/8 bb/4. d2/8", 0.84);
        bass.Play(7, "eb2/8. eb c/8 eb/2 | d/8. d f1/8 bb/2 | a/8. a f/8 a/4. c#2/8 | d/8. d f#1/8 g/2", 0.84);
        bass.Play(11, "r/2 eb2/4. d/8 | c/8. c g1/8 c2/4. bb1/8 | ab/2 ab/4. g/8 | f/8. f c2/8 f1/4. c2/8", 0.84);
        bass.Play(15, "db2/8. db ab1/8 db2/4. c/8 | bb1/8. bb f/8 bb/2", 0.84);
        bass.Play(19, "f1/2 c2 | a1/1 | bb/8. bb f/8 bb/2 | c2/8. c g1/8 c2/4. d/8", 0.84);
        bass.Play(23, "eb2/8. eb c/8 eb/2 | d/8. d f1/8 bb/2 | a/8. a f/8 bb/2 | c2/8. c g1/8 f/2 | d2/2 bb1 | f/1", 0.84);
    }

    // Plays short chords below the caller, and holds a chord below each answer.
    private void Accompany()
    {
        const string moves = ".x.x.x.x", waits = ".x.xx---", answer = "....x---";
        const string pair = $"{moves} | {waits}", line = $"{pair} | {pair} | {moves} | {moves} | {moves} | {waits}";
        organ.Chords(1, 16, $"{answer} | {waits} | {line} | {pair} | {pair} | {pair}", 0.6, "f3");
        organ.Chords(23, 5, $"{moves} | {moves} | {moves} | {waits} | x---x---", 0.6, "f3").Play(28, "a3&c4/1", 0.6);
    }

    // The drums play the caller's rhythm in the first half of a bar, and leave the second half to the claps of the crowd. In bars 17
    // to 20, the drums are silent.
    private void Groove()
    {
        foreach (var (bar, bars) in new[] { (2, 15), (21, 6) })
        {
            kick.Hits(bar, bars, Drum.Kick, "x..x.... X.......", 0.8);
            drums.Hits(bar, bars, Drum.Rim, "......x. ......x.", 0.7).Hits(bar, bars, Drum.ClosedHat, "....x... ....x...", 0.5)
                .Hits(bar, bars, Drum.Shaker, "x.xox.xo x.xox.xo", 0.34);
        }

        kick.Hits(27, 1, Drum.Kick, "X....... X.......", 0.8).Hits(28, 1, Drum.Kick, "x...", 0.75);
    }

    private void Ask()
    {
        Answer(1);
        steel.Play(2, "a5/4. c/8 r/2", 0.88).Play(3, Tune, 0.9);
        foreach (var bar in new[] { 1.5, 2.5, 4.5, 6.5, 10.5 }) Answer(bar);
    }

    // The caller pleads. Then he sings the crowd's notes, and nobody answers.
    private void Plead()
    {
        steel.Play(11, Plea, 0.9);
        foreach (var bar in new[] { 12.5, 14.5, 16.5 }) Answer(bar);
        steel.Play(17, $"{Word} r/2 | c5/8 f/4 f/8+2", 0.95);
    }

    // The crowd sings the tune, and the caller answers: first in its rests, then also during its long notes. At the very end, the last of the three notes
    // changes once: everybody sings the first note of the tune instead.
    private void ChangePlaces()
    {
        Sing(19, Tune, -12);
        foreach (var bar in new[] { 20.5, 22.5, 23, 24, 25.5, 26.5 })
        {
            steel.Play(bar, $"{Word} r/2", 0.78, bar < 23 ? 0 : 12);
            Clap(bar);
        }

        Sing(26.5, $"{Word} r/2", -12);
        Answer(27);
        const string last = "r/2 c5/8 f/4 a/8";
        Sing(27, last);
        Clap(27.5);
        steel.Play(27, $"{last} | a/1", 0.9);
        harmonica.Play(28, "a5/1", 0.84);
        trombone.Play(28, "f4/1", 0.72);
    }

    private void Answer(double bar)
    {
        Sing(bar, $"{Word} r/2");
        Clap(bar);
    }

    private void Clap(double bar) => drums.Hits(bar, 1, Drum.Clap, "xx.x....", 0.72);

    // Men and women sing an octave apart.
    private void Sing(double bar, string notes, int shift = 0)
    {
        harmonica.Play(bar, notes, 0.84, shift);
        trombone.Play(bar, notes, 0.72, shift - 12);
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
        song.Tap(3, "x.....o. x....... | x....... x....... | x....... x..g.... | x....... x.......");
        song.Tap(7, "........ x..x.... | x....... x.x.o... | x..x..g. x....... | x....... x.x.....");
        song.Tap(11, "........ x..x..x. | x.....x. x.x...g. | x.....x. x..x.... | ......x. x.x.....");
        song.Tap(15, "x..x..x. x..g.... | ........ x....... | x.x...x. ........ | x.x...x. ........");
        song.Tap(19, "........ x....... | x....... x.x..... | x.....x. x..g.... | x...o... x.x.....");
        song.Tap(23, "x.....x. x..x..x. | x...o... x.x.x... | x..x..x. x....... | x...g... x....... | x.x...x. x.x.....");
        song.Finish(28);
    }
}
