namespace Segno.Tools;

/// <summary>
/// The beach level's song, a lazy dub. A caller sings to a crowd, which answers each line with the same three notes. He tries it high, low, fast and in
/// minor. At last he sings the three notes himself, and the crowd answers with his tune.
/// </summary>
public sealed class DespacitoSong
{
    // The crowd's answer, and the caller's tune, which leaves it three gaps.
    private const string Word = "c5/8 f/4 f/8";
    private const string Tune = "a4/8 c5 d/4 r/2 | a4/8 c5 f/4 r/2 | bb5/4. a/8 g f e/4 | f5/8 a g/4 r/2";

    // Bars of the tune, counted from 0, in which the crowd answers.
    private static readonly int[] Gaps = [0, 1, 3];

    private readonly Song song = new("Despacito", 72, "f g a bb c d e") { Hall = 2.4, Ring = 5, EchoBeats = 0.75, Ceiling = -2.6 };
    private readonly Voice steel, harmonica, trombone, organ, bass, kick, drums;

    private DespacitoSong()
    {
        steel = song.Add(new Voice(song, "steel", FontInstrument.SteelDrums) { Level = 2.5, Pan = 0.08, Room = 0.22, Echo = 0.22, LowCut = 200 });
        harmonica = song.Add(new Voice(song, "harmonica", FontInstrument.Harmonica)
        {
            Level = -2,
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
        script.Groove();
        script.AskTwice();
        script.TryEverything();
        script.ChangePlaces();
        script.Form();
        return script.song;
    }

    // The same groove runs through the whole song, and stops only in bars 17 and 18, where nobody answers. The crowd's notes never change, but the chords do.
    private void Groove()
    {
        song.Harmony.Write(song.Bar(1), "F | F | F/A | Dm | Gm7 C7 | F | F/A | Dm | Gm7 C7 | F Db");
        song.Harmony.Write(song.Bar(11), "Dm | Bb | Gm7 | C7sus4 | Fm | Db | Bbm7 | C7");
        song.Harmony.Write(song.Bar(19), "F/A | Dm | Gm7 C7 | F | F/A | Dm | Gm7 C7 | F Db | Bb Bbm | F");
        Walk(1, "f1 c2 | f1 c2 | a1 f | d2 a1 | g1 c2 | f1 c2 | a1 f | d2 a1 | g1 c2 | f1 db2");
        Walk(11, "d2 a1 | bb1 f | g1 d2 | c2 g1 | f1 c2 | db2 ab1");
        Walk(19, "a1 f | d2 a1 | g1 c2 | f1 c2 | a1 f | d2 a1 | g1 c2 | f1 db2 | bb1 db2");
        bass.Play(17, "bb1/4. bb/8 r/2 | c2/4. c/8 r/2", 0.8).Play(28, "f1/1", 0.84);
        organ.Chords(17, 2, ".x.x....", 0.6, "a3", 2).Play(28, "a3&c4/1", 0.6);
        kick.Hits(28, 1, Drum.Kick, "x...", 0.75);
        foreach (var (bar, bars) in new[] { (1, 16), (19, 9) })
        {
            organ.Chords(bar, bars, ".x.x.x.x", 0.6, "a3", 2);
            kick.Hits(bar, bars, Drum.Kick, "........ X.......", 0.8);
            drums.Hits(bar, bars, Drum.Rim, "........ x.......", 0.7).Hits(bar, bars, Drum.ClosedHat, "..x...x. ..x...xo", 0.5)
                .Hits(bar, bars, Drum.Shaker, "xoxoxoxo xoxoxoxo", 0.34);
        }
    }

    // Plays the bass figure. Each bar has two notes: the root, and the note of its second half.
    private void Walk(int bar, string roots)
    {
        foreach (var pair in roots.Split('|', StringSplitOptions.TrimEntries))
        {
            var notes = pair.Split(' ');
            bass.Play(bar++, $"{notes[0]}/4. {notes[0]}/8 r {notes[1]} {notes[1]}/4", 0.8);
        }
    }

    private void AskTwice()
    {
        Answer(1, 0, 2);
        steel.Play(2, "f5/4 c r/2", 0.8);
        Answer(2, 2);
        steel.Play(3, Tune, 0.88).Play(7, Tune, 0.88);
        foreach (var gap in Gaps) Answer(3 + gap, 2);
        // The second time, the crowd does not wait for the end of the long line, and then has nothing left to say.
        Answer(7, 2);
        Answer(8, 2);
        Answer(9, 0);
    }

    // The caller sings high, low, fast, not at all, and in minor.
    private void TryEverything()
    {
        steel.Play(11, "d6/4. c/8 r/2 | f5/8 d bb4/4 r/2 | g5/16 a bb a g/4 r/2", 0.92);
        steel.Play(15, "ab5/4. g/8 r/2 | f5/8 ab db6/4 r/2", 0.92);
        for (var bar = 11; bar <= 16; bar++) Answer(bar, 2);
        steel.Play(17, $"{Word} r/2 | {Word} r/2", 0.95);
    }

    // The crowd sings the tune, and the caller answers. Then everybody sings everything.
    private void ChangePlaces()
    {
        Sing(19, Tune);
        Sing(23, Tune);
        foreach (var gap in Gaps)
        {
            steel.Play(19 + gap, $"r/2 {Word}", 0.95);
            Answer(23 + gap, 2);
        }

        steel.Play(21, "d6/4. c/8 bb5 a g/4", 0.86).Play(23, "a5/8 c6 d/4 a5/4. a/8 | a5/8 c6 f/4 a5/4. a/8 | d6/4. c/8 bb5 a g/4 | a5/8 c6 e/4 ab5/4. ab/8", 0.95);
        Answer(27, 0, 2);
        steel.Play(27, $"{Word} {Word} | f/1", 0.95, shift: 12);
        Sing(28, "f5/1");
    }

    // Lets the crowd answer on these beats of a bar, counted from 0.
    private void Answer(int bar, params int[] beats)
    {
        foreach (var beat in beats)
        {
            Sing(bar, beat == 0 ? Word + " r/2" : "r/2 " + Word);
            Clap(bar, beat);
        }
    }

    private void Clap(int bar, int beat) => drums.Hits(bar, 1, Drum.Clap, beat == 0 ? "xx.x...." : "....xx.x", 0.6);

    // Men and women sing an octave apart.
    private void Sing(int bar, string words)
    {
        harmonica.Play(bar, words, 0.84);
        trombone.Play(bar, words, 0.72, shift: -12);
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

        song.Tap(1, "....x... | x...x... | x...x... | x.o.x... | x...x.g. | x...x...");
        song.Tap(7, "....xx.. | x.o.xx.. | xx..x.g. | x.x.....");
        song.Tap(11, "....x... | x...xx.x | x.g.x... | ....xx.x");
        song.Tap(15, "x.g.x... | ....x... | xx.x.... | xx.x....");
        song.Tap(19, "....x... | x...xx.. | x..xx.g. | x.o.xx..");
        song.Tap(23, "x.x.xx.x | x.o.xx.x | x..xx.x. | x.g.x... | xx.xxx..");
        song.Finish(28);
    }
}
