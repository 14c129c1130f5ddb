namespace Segno.Tools;

/// <summary>
/// The beach level's song, a lazy dub for a caller and a chorus above a loop of four chords. It begins with its whole refrain. The quiet part follows at once,
/// when the tide draws out.
/// </summary>
public sealed class DespacitoSong
{
    // The chord in root position comes only at the end of each refrain.
    private const string Loop = "Bb Bbm6 | F/A | Gm7 | C7";
    private const string Home = "Bb Bbm6 | F";

    // The caller swings between two notes, and the lower one sinks by a semitone.
    private const string Swing = "f5/8 d/4. f/8 db/4.";

    private readonly Song song = new("Despacito", 72, "f g a bb c d e") { Hall = 2.4, Ring = 5, EchoBeats = 0.75, Ceiling = -2.6 };
    private readonly Voice steel, harmonica, trombone, organ, bass, kick, drums;

    private DespacitoSong()
    {
        steel = song.Add(new Voice(song, "steel", FontInstrument.SteelDrums) { Level = 1.5, Pan = 0.08, Room = 0.22, Echo = 0.22, LowCut = 200 });
        harmonica = song.Add(new Voice(song, "harmonica", FontInstrument.Harmonica)
        {
            Level = -6.5,
            Pan = -0.25,
            Room = 0.3,
            Echo = 0.3,
            LowCut = 200,
            Dip = 1
        });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -10, Pan = -0.35, Room = 0.3, Echo = 0.15, LowCut = 110, Dip = 2 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -13.5, Pan = 0.3, Room = 0.12, Echo = 0.12, LowCut = 220, Dip = 3 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.FretlessBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0.5, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -2, Room = 0.14, Looseness = 2, LowCut = 90 });
    }

    public static Song Write()
    {
        var script = new DespacitoSong();
        script.Refrain();
        script.Ebb();
        script.Verse();
        script.Dive();
        script.Rise();
        script.LastRefrain();
        script.Form();
        return script.song;
    }

    // The caller sings, and the chorus answers in each pause: the first answer stays open, and the last one closes.
    private void Refrain()
    {
        song.Harmony.Write(song.Bar(1), $"{Loop} | {Home}");
        steel.Play(1, $"{Swing} | c5/2 r | d5/8 c bb4 c5 d/4 g | e5/2. c/4 | {Swing} | c5/2 r", 0.84);
        harmonica.Play(1, "r/1 | r/2 a4/8 c5/4. | r/1 | r/2 bb4/8 g/4. | r/1 | r/2 a4/8 f/4.", 0.76);
        trombone.Play(1, "f3/1 | r/2 c4/8 a3/4. | bb3/2. d4/4 | r/2 e4/8 c/4. | f3/1 | r/2 c4/8 a3/4.", 0.62);
        bass.Play(1, "bb1/4. bb/8 r f2 db/4 | a1/4. a/8 r c2 f/4 | g1/4. g/8 r d2 bb1/4 | c2/4. c/8 r g1 c2/4", 0.8)
            .Play(5, "bb1/4. bb/8 r f2 db/4 | f1/4. f/8 r c2 f/4", 0.8);
        OffBeat(1, 6);
        Beat(1, 6);
        drums.Hits(1, 1, Drum.Crash, "x...", 0.55).Hits(1, 6, Drum.Shaker, "xoxoxoxo xoxoxoxo", 0.34).Hits(6, 1, Drum.HighTom, "........ ..x..x.x", 0.6);
    }

    // The caller has only the upper note of the swing left, and the chorus has the lower one.
    private void Ebb()
    {
        song.Harmony.Write(song.Bar(7), "Bb | Bbm6 | F/A | Gm7 C7");
        steel.Play(7, "r/2 f5/4 r | f5/4 r/2. | f5/4 r/2. | f5/4 r e r", 0.66);
        harmonica.Play(7, "r/2. d5/4 | r/4 db5/2. | r/4 c5/2. | r/4 bb4 r c5", 0.95);
        organ.Hold(7, 4, 0.38, "f3", 3);
        bass.Play(7, "bb1/2 r/8 f bb d2 | bb1/2 r/8 f bb db2 | a1/2 r/8 c2 f a | g2/4. d/8 c/4. g1/8", 0.74);
        drums.Hits(7, 4, Drum.Rim, "........ ....x... | ....x... ........ | ....x... ........ | ....x... ....x...", 0.7).Hits(7, 4, Drum.ClosedHat, "..o...o. ..o...oo", 0.5);
    }

    // Each call is a new one, and the chorus always answers from the same high note.
    private void Verse()
    {
        song.Harmony.Write(song.Bar(11), "Bb | F/A | Gm7 | C7");
        steel.Play(11, "r/8 bb4/16 bb c5/8 bb4 r/2 | a4/16 a a/8 c5 a4 r/2 | r/8 g4/16 g bb/8 d5 r/2 | e5/8 e/16 e d/8 c bb4 a/16 bb a/8 g", 0.84);
        harmonica.Play(11, "r/2 f5/8 d/4. | r/2 f5/8 c/4. | r/2 f5/8 bb4/4.", 0.8);
        trombone.Play(11, "r/2 d4/8 bb3/4. | r/2 c4/8 a3/4. | r/2 d4/8 g3/4. | c4/1", 0.64);
        bass.Bass(11, 4, "1-.15-8- | 1-.15-.3 | 1-.15-8- | 1-.1 5-3a", 0.8, "f1");
        OffBeat(11, 4);
        Beat(11, 4);
    }

    // Under water, the loop lies a third higher. The chorus calls now, and the caller answers.
    private void Dive()
    {
        song.Harmony.Write(song.Bar(15), "Dbmaj7 | Ab/C | Bbm7 | C7sus4 C7");
        harmonica.Play(15, "ab4/4. c5/8 ab4/2 | eb5/4. c/8 eb/2 | db5/8 c bb4/4 f/2 | bb4/1", 0.68);
        trombone.Play(15, "f3/4. ab/8 f/2 | c4/4. ab3/8 c4/2 | bb3/8 ab f/4 db/2 | g3/1", 0.56);
        steel.Play(15, "r/2 f5/8 c/4. | r/2 f5/8 eb/4. | r/2 f5/8 db/4. | f5/2 f/8 e/4.", 0.9);
        organ.Hold(15, 4, 0.5, "f3", 3);
        bass.Play(15, "db2/2. ab1/4 | c2/2. eb/4 | bb1/2. f/4 | c2/2 c/4 g1", 0.8);
        drums.Hits(15, 4, Drum.LowBongo, "x.x..... x.x.....", 0.62).Hits(15, 4, Drum.Rim, "........ x.......", 0.6)
            .Hits(15, 4, Drum.Shaker, "..x...x. ..x...x.", 0.5);
    }

    // The call no longer waits for its answer. The bass walks.
    private void Rise()
    {
        song.Harmony.Write(song.Bar(19), "Bb | A7 | Dm G7/B | C7");
        steel.Play(19, "r/8 d5/16 d d/8 f g/2 | a5/4. g/8 e/4 c# | f5/8 d/4. f/8 b4/4. | c5/8 d e g bb/2", 0.86);
        harmonica.Play(19, "r/2 d5 | c#5/1 | a4/2 g | bb4/1", 0.62);
        trombone.Play(19, "r/2 bb3 | g3/1 | f3/2 d4 | e4/1", 0.56);
        bass.Play(19, "bb1/4 d2 f d | a1/4 c#2 e a1 | d2/4 a1 b g | c2/4 g1 c2 e", 0.82);
        OffBeat(19, 4);
        Beat(19, 4);
        kick.Hits(19, 4, Drum.Kick, "x...x... ....x...", 0.66);
        drums.Hits(22, 1, Drum.HighTom, "......x. x.x.xxxx", 0.64);
    }

    // Everybody sings the refrain in chords, and its run reaches a third higher. The last answer lies after the finish.
    private void LastRefrain()
    {
        song.Harmony.Write(song.Bar(23), $"{Loop} | Bb Db | F");
        steel.Play(23, $"{Swing} | c5/2 a4/8 c5/4. | d5/8 c bb4 c5 d/4 bb | a5/8 g/4. e/4 c | {Swing} | c5/2 a4/8 f/4.", 0.88);
        harmonica.Play(23, "d5/8 bb4/4. db5/8 bb4/4. | a4/2 f/8 a/4. | bb4/2 bb/4 d5 | e5/2 c/4 bb4 | d5/8 bb4/4. db5/8 ab4/4. | a4/2 f/8 c/4.", 0.72);
        trombone.Play(23, "bb3/8 f/4. bb/8 g/4. | f3/2 c4/8 f/4. | d4/2 d/4 g | c4/2 bb3/4 g | bb3/8 f/4. ab/8 f/4. | f3/2 c4/8 a3/4.", 0.64);
        bass.Play(23, "bb1/8 bb/4 bb/8 r f2 db/4 | a1/8 a/4 a/8 r c2 f/4 | g1/8 g/4 g/8 r d2 g/4 | c2/8 c/4 c/8 r g1 c2/4", 0.84)
            .Play(27, "bb1/4. f2/8 db/4 ab1 | f1/1", 0.84);
        OffBeat(23, 5);
        organ.Chords(28, 1, "x-------", 0.6, "f3");
        Beat(23, 5);
        kick.Hits(23, 5, Drum.Kick, "x...x... ....x...", 0.7).Hits(28, 1, Drum.Kick, "x...", 0.75);
        drums.Hits(23, 1, Drum.Crash, "x...", 0.7).Hits(23, 5, Drum.Shaker, "xoxoxoxo xoxoxoxo", 0.4);
    }

    private void OffBeat(int bar, int bars) => organ.Chords(bar, bars, ".x.x.x.x", 0.62, "f3");

    // The strong beat is the third one.
    private void Beat(int bar, int bars)
    {
        kick.Hits(bar, bars, Drum.Kick, "........ X.......", 0.8);
        drums.Hits(bar, bars, Drum.Rim, "........ x.......", 0.7).Hits(bar, bars, Drum.ClosedHat, "..x...x. ..x...xo", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.84), (6.9, 0.84), (7, 0.76), (11, 0.82), (15, 0.78), (19, 0.84), (23, 0.88), (28, 0.8));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(7, PhraseKind.Theme);
        song.Phrase(11, PhraseKind.Variation, crown: true);
        song.Phrase(15, PhraseKind.Bridge);
        song.Phrase(19, PhraseKind.Theme, crown: true);
        song.Phrase(23, PhraseKind.Climax);
        song.Phrase(27, PhraseKind.Ending);

        song.Tap(1, "....x... | x...x... | x...x... | x...o.x. | x...x... | x...x...");
        song.Tap(7, "....x.x. | x.x...o. | x.x..... | x.x.x.x.");
        song.Tap(11, "....x... | x..gx... | ....x... | x..gx.x.");
        song.Tap(15, "x...x... | x..gx... | ..o.x... | x...xx..");
        song.Tap(19, "....x... | x..gx.x. | x...xx.. | x.o.x...");
        song.Tap(23, "xx..xx.. | x...xx.. | x.g.x.x. | xx..g.x. | xx..xx..");
        song.Finish(28);
    }
}
