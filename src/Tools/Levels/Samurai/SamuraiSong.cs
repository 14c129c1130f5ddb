namespace Segno.Tools;

/// <summary>
/// The ink level's song. The koto and the shamisen greet each other, share a long sad tune, and then fight a duel through four keys. A blade ends the duel with
/// a single note. In bar 27, the koto begins the tune again, but the shamisen's reply is missing. The song breaks off on the first note of the tune.
/// </summary>
public sealed class SamuraiSong
{
    // The tune: the koto's question, the shamisen's reply, and the end, which both players share. Its last note, an e, is not included.
    private const string Question = "b4/4. c5/8 b4/4 g5> | f#/2. e/4", Reply = "g5/4 f#/8 e g/4 e | c/2 b4", Shared = "b4/4. c5/8 b4/4 g5> | " + Fall;

    // The question's first bar an octave higher, with a leap down instead of up, and the way to the last note.
    private const string Fall = "b5/4. c6/8 b5/4 e> | g/4. f#/8 e/4 d#";

    // The tune in short notes, as far as the first note of `Fall`.
    private const string Gallop = "b4/8> c5 b4 g5/4.> f#/4 | g/8> f# e c/4.> b4/4 | b/8> c5 b4 g5 b> r/4.";

    // The low koto's accompaniment of the question and of the first bar of the reply.
    private const string Waves = "e3/8 b e4 b3 g3 b e4/4 | a3/8 d4 f# d a3 d4 d/4 | g3/8 c4 e c g3 c4 e/4";

    // The three blows, as notes of the taiko drum.
    private const string Blows = "r/2+8 e2/8> e> e>";

    // The notes become shorter and shorter, and each leap from the low note is larger.
    private const string Faster = "b4/2 c5/4+8+16 b4/4. e5/4+16 b4/4 f#5/8. b4 g5/8 b4 b5 r/4.";

    // The run up to the first note of `Fall`.
    private const string Run = "r/2+8 e5/16> f# g> a b c6";

    // The duel. The koto leaps down where the shamisen leaps up, and each stroke is a minor third above the previous one. After four strokes, which each last
    // a bar, the keys begin again with strokes of half a bar.
    private const string KotoStrokes = "b5/8 c6 b5 e/4. g/4> | r/1 | f5/8> gb f bb4/4.> db5/4> | r/1 | b5/8> c6 b5> e> r/2 | f5/8> gb f> bb4> r/2";
    private const string ShamisenStrokes = "r/1 | d5/8> eb d bb/4.> g/4> | r/1 | ab5/8> a ab e6/4.> db/4> | r/2 d5/8> eb d> bb> | r/2 ab5/8> a ab> e6>";

    // The sound of a struck metal bar.
    private static readonly Patch Ringing = new()
    {
        BellRatio = 2.76,
        BellDepth = 2.4,
        BellTime = 1.6,
        Attack = 0.001,
        Decay = 5,
        Release = 2.5,
        Players = 2,
        Detune = 4,
        Noise = 0.3,
        NoiseFrom = 5000,
        NoiseTime = 0.05,
    };

    private readonly Song song = new("Samurai", 104, "b c e f# g") { Hall = 2.8, Ring = 5 };
    private readonly Voice koto, shamisen, flute, low, taiko, steel, kick, drums, bass;

    private SamuraiSong()
    {
        koto = song.Add(new Voice(song, "koto", FontInstrument.Koto) { Level = 1, Pan = -0.2, Room = 0.28, LowCut = 110 });
        shamisen = song.Add(new Voice(song, "shamisen", FontInstrument.Shamisen) { Level = -2.5, Pan = 0.3, Room = 0.2, LowCut = 110 });
        flute = song.Add(new Voice(song, "shakuhachi", FontInstrument.Shakuhachi) { Level = -6, Room = 0.45, LowCut = 200 });
        low = song.Add(new Voice(song, "low koto", FontInstrument.Koto) { Level = -7, Pan = 0.2, Room = 0.25, LowCut = 90 });
        taiko = song.Add(new Voice(song, "taiko drum", FontInstrument.Taiko) { Level = -1, Room = 0.35, LowCut = 35 });
        steel = song.Add(new Voice(song, "blade", new SynthInstrument(Ringing)) { Level = -2.2, Pan = 0.1, Room = 0.5, LowCut = 600 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 1.2, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -3, Room = 0.12, LowCut = 90, Looseness = 2 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
    }

    public static Song Write()
    {
        var script = new SamuraiSong();
        script.Greet();
        script.Sing();
        script.Ride();
        script.Duel();
        script.Hurry();
        script.Break();
        script.Remember();
        script.Beat();
        script.Form();
        return script.song;
    }

    // The koto greets with two notes, and the shamisen returns the greeting.
    private void Greet()
    {
        song.Harmony.Write(song.Bar(1), "E5 | E5 | Em");
        koto.Play(2, "b4/2 e5", 0.94);
        shamisen.Play(3, "b4/2 e5", 0.8);
        low.Play(1, "e3&b/1>", 0.66).Play(2, "e3/8 b e4 b3 e3 b e4 b3 | e3 b e4 b3 g3 b e4 b3", 0.5);
        flute.Play(1, "r/4 b4/2.", 0.5);
        taiko.Play(1, "e2/1>", 0.8).Play(3, Blows, 0.7);
    }

    // The koto asks together with the flute, and the shamisen replies. They begin the end of the tune with one voice, and finish it with two.
    private void Sing()
    {
        song.Harmony.Write(song.Bar(4), "Em | D | C | Am G | Em | G G G Em | C C B7sus4 B | Em");
        koto.Play(4, Question, 0.86).Play(8, Shared + " | e/1", 0.88);
        flute.Play(4, Question, 0.78).Play(8, Shared + " | e/1", 0.86);
        shamisen.Play(6, Reply, 1).Play(8, "b4/4. c5/8 b4/4 g5 | g/4. a/8 g/4 b4 | e5/4. d/8 b4/2 | g/1", 0.84);
        low.Play(4, Waves + " | a3/8 e4 a3 e4 g3 d4 g3 d4", 0.64)
            .Play(8, "e3/8 b e4 b3 g3 b e4/4 | g3/8 b d4 b3 g3 b e4/4 | g3/8 c4 e c f#3 b d#4/4 | e3&b/2+8 r/4.", 0.7);
        bass.Play(4, "e2/1 | d | c | a1/2 g | e2/1 | g/2. e/4 | c/2 b1 | e/2+8 r/4.", 0.76);
        taiko.Play(4, "e2/1", 0.7).Play(8, "e2/1", 0.7).Play(10, "r/2 b2>", 0.8).Play(11, Blows, 0.9);
    }

    // The koto and the shamisen play the gallop. The blows on b replace the end of the tune.
    private void Ride()
    {
        song.Harmony.Write(song.Bar(12), "Em Em Em Em D D D D | C C C Am Am Am G G | Em Em Em Em B5 B5 B5 B5");
        koto.Play(12, Gallop, 0.86, under: Under.Octave);
        shamisen.Play(12, Gallop, 0.82);
        low.Chords(12, 2, "x--x--x-", 0.66, "e3", 2).Play(14, "e3&b/4> e&b f#&b/8> r/4.", 0.7);
        bass.Play(12, "e2/2> d> | c/4.> a1> g/4> | e2/4> g b1/8> b> b> b>", 0.82);
    }

    // The koto and the shamisen strike in turns. The flute descends slowly while the keys rise.
    private void Duel()
    {
        song.Harmony.Write(song.Bar(15), "Em | Gm | Bbm | Dbm | Em Gm/D | Bbm Dbm/Ab");
        koto.Play(15, KotoStrokes, 0.96);
        shamisen.Play(15, ShamisenStrokes, 0.9);
        flute.Play(15, "b5/1 | bb | bb | ab | g | f/2 e", 0.46);
        bass.Play(15, "e1/1 | g> | bb> | db2> | e/2> d> | bb1> ab>", 0.84);
        low.Play(15, "e3&b/2. e&b/4 | g3&d4/2. g3&d4/4 | bb3&f4/2. bb3&f4/4 | db4&ab/2. db&ab/4", 0.46)
            .Play(18, "r/2.+8 ab4&db5/8", 0.9).Play(19, "e3&b/4 e&b g3&d4 g3&d4 | bb3&f4 bb3&f4 db&ab db&ab", 0.54);
        taiko.Play(15, "e2/1 | g> | bb> | db3> | e/2> d> | bb2> ab>", 0.6);
    }

    // The koto and the shamisen hurry together, a fifth apart, over the low e. All run up to the blow that ends the duel.
    private void Hurry()
    {
        song.Harmony.Write(song.Bar(21), "Em");
        koto.Play(21, Faster, 0.92).Play(23, Run, 0.94);
        shamisen.Play(21, Faster, 0.74, shift: -7).Play(23, Run, 0.84);
        flute.Play(21, "g5/2 a | b/1 | b/2 r", 0.5);
        bass.Play(21, "e1/2.+8+16> e/2+8+16> e/4+8+16> e/4+16> e2/8> e> e> g> a>", 0.74);
        drums.Hits(21, 3, Drum.LowTom, "X.......X......X | .....X....X...X. | .X..X.X.X.XXXX..", 0.62);
        taiko.Play(21, "b2/1> | r/4+16 b2/2+8+16 | r/2 b2/8> b> b> b>", 0.8);
    }

    // All players play the end of the tune without a chord. The blade adds the last note in the silence.
    private void Break()
    {
        song.Harmony.Write(song.Bar(24), "E5 | B | E5");
        foreach (var (voice, shift) in new[] { (koto, 0), (flute, 0), (shamisen, 0), (low, -12), (bass, -36) }) voice.Play(24, Fall, 0.98, shift);
        taiko.Play(24, "b2/2.> b/4> | b/2.> b/4>", 1);
        steel.Play(26, "r/2. e6/4>", 0.8);
    }

    // The koto asks again, with the same accompaniment, but no reply follows. The accompaniment waits and repeats its bar. The koto begins the reply itself, and
    // the blows interrupt it. The end of the tune lacks its second voice. A single b replaces its last note.
    private void Remember()
    {
        song.Harmony.Write(song.Bar(27), "Em | D | C | C C B5 B5 | Cmaj7 | Em | Am7 Am7 B7sus4 B | B5");
        koto.Play(27, Question, 0.88).Play(30, "g5/4 f#/8 e r/2", 0.82).Play(31, Shared + " | b4/1>", 0.96);
        flute.Play(31, Shared, 0.94);
        low.Play(27, Waves + " | g3/8 c4 e c r/2", 0.68).Chords(31, 2, "x--x--x-", 0.74, "e3", 3).Play(33, "e3&a/2 f#&b", 0.7);
        bass.Play(27, "e2/1 | d | c | c/2 r | c/4. c/8 c/4 c | e/4. e/8 e/4 e | a1/2 b", 0.8);
        taiko.Play(27, "e2/1", 0.6).Play(29, "b2/1", 0.6).Play(30, Blows, 0.9, shift: 7).Play(33, Blows, 1, shift: 7);
    }

    // The drums strike the accents of the gallop and the blows. Only the duel and the end of the last tune have a beat of their own.
    private void Beat()
    {
        const string accents = "X.....X.....X...", closer = "X....... | X....... | X...X... | X...X... | X.X.X.X. | XxXxXxXx",
            slow = "X...........X...";
        drums.Hits(12, 2, Drum.LowTom, accents, 0.66).Hits(14, 1, Drum.LowTom, "X.......X.X.X.X.", 0.8);
        kick.Hits(12, 2, Drum.Kick, accents, 0.8).Hits(14, 1, Drum.Kick, "X.......X.X.X.X.", 0.85);
        kick.Hits(15, 6, Drum.Kick, closer, 0.8);
        drums.Hits(15, 6, Drum.LowTom, closer, 0.6).Hits(15, 4, Drum.LowBlock, "..x...x.", 0.42);
        drums.Hits(24, 2, Drum.LowTom, slow, 0.7);
        kick.Hits(24, 2, Drum.Kick, slow, 0.8);
        drums.Hits(31, 2, Drum.LowTom, "X.....x.X.....x. | X..x..X.X.x.xxxx", 0.7);
        kick.Hits(31, 2, Drum.Kick, "X.....x.X.....x. | X.....X.X...X...", 0.84);
        taiko.Play(14, Blows, 1, shift: 7);
    }

    private void Form()
    {
        song.Dynamics((1, 1.1), (9, 0.98), (12, 0.9), (24, 0.9), (27, 0.88), (33, 0.96), (34, 1));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(4, PhraseKind.Theme);
        song.Phrase(9, PhraseKind.Variation);
        song.Phrase(12, PhraseKind.Climax);
        song.Phrase(15, PhraseKind.Climax, crown: true);
        song.Phrase(24, PhraseKind.Theme);
        song.Phrase(27, PhraseKind.Climax, crown: true);
        song.Phrase(33, PhraseKind.Ending);

        // Each letter or dot stands for a sixteenth note.
        song.Tap(2, "x.......x....... | x.......x.......");
        song.Tap(4, "x...........x... | x.......o...x... | x.......x...x... | x.......g....... | x.......x...x...");
        song.Tap(9, "x.......g...x... | x...........x... | x.........x.....");
        song.Tap(12, "x.....g.....x... | x.....x.....x... | x.........x.x.x.");
        song.Tap(15, "............x... | x.....x.....x... | x.....x.o...x... | x.....g.....x... | x...x...x...x... | x.x.x.x.x.o.x...");
        song.Tap(21, "x.......x......x | .....x....x...x. | .x..x.x.x.x.x...");
        song.Tap(24, "x...........x... | x...........x... | ............x...");
        song.Tap(27, "............x... | x.......o...x... | x.......x....... | x.....g...x..... | x.......x...x...");
        song.Tap(32, "x.......g...x... | x.........x.x...");
        song.Finish(34);
    }
}
