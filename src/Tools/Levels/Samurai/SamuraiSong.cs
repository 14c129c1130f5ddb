namespace Segno.Tools;

/// <summary>
/// The ink level's song: single lines, drums and open fifths. The koto's tune has three bars, and three blows answer it. From bar 15 on, the shamisen and the
/// koto fight a duel. Each stroke is a minor third above the previous one, until the keys have come round to the first one. In bar 24, everybody plays the tune
/// a fifth lower and breaks off in bar 26, where a blade alone rings the missing third note. Then the tune sounds in open fifths.
/// </summary>
public sealed class SamuraiSong
{
    // The tune: three short notes and a leap, then a larger leap, then the way back. The rest at the end belongs to the three blows.
    private const string Tune = "b4/8> c5 b4 g5/4.> e/4 | b4/8> c5 b4 b5/4.> g/4 | c6/8> b5 g f#> e> r/4.";

    // The three blows, as notes of the taiko drum and as strokes of the other drums.
    private const string Blows = "r/2+8 e2/8> e> e>", Strokes = "..........X.X.X.";

    // The tune's first bar in free time.
    private const string Call = "b4/2 c5/8 b4/4. | g5/2 e";

    // The second thought, and the three short notes that accompany its long ones.
    private const string Breath = "g5/2.> a5/8 b | a5/2.> f#5/8 d", Reminder = "r/4 b4/8 c5 b4/4 e5> | r/4 a4/8 b a/4 d5";

    // The notes become shorter and shorter, and each leap from the low note is larger.
    private const string Faster = "b4/2 c5/4+8+16 b4/4. e5/4+16 b4/4 f#5/8. b4 g5/8 b4 b5 c6/16 b5 g f# e c";

    // The duel. The shamisen leaps down where the koto leaps up, and each stroke is a minor third above the previous one. After four strokes, which each last
    // a bar, the keys begin again with strokes of half a bar.
    private const string ShamisenStrokes = "b5/8 c6 b5 e/4. g/4> | r/1 | f5/8> gb f bb4/4.> db5/4> | r/1 | b5/8> c6 b5> e> r/2 | f5/8> gb f> bb4> r/2";
    private const string KotoStrokes = "r/1 | d5/8> eb d bb/4.> g/4> | r/1 | ab5/8> a ab e6/4.> db/4> | r/2 d5/8> eb d> bb> | r/2 ab5/8> a ab> e6>";

    // The tune's first two bars a fifth lower.
    private const string Answer = "e4/8> f e c5/4.> a4/4 | e4/8> f e e5/4.> c/4";

    // The whole tune at twice its speed, which then breaks upwards to the koto's highest note.
    private const string Charge = "b4/8> c5 b4 g5> b4 c5 b4 b5> | c6/8> b5 g c6> a5 f e6/4>", Summit = "g6/4> e6/8 c6 b5> g f# e";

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
        koto = song.Add(new Voice(song, "koto", FontInstrument.Koto) { Level = 1, Pan = -0.1, Room = 0.28, LowCut = 110 });
        shamisen = song.Add(new Voice(song, "shamisen", FontInstrument.Shamisen) { Level = -3, Pan = 0.15, Room = 0.2, LowCut = 110 });
        flute = song.Add(new Voice(song, "shakuhachi", FontInstrument.Shakuhachi) { Level = -6, Room = 0.45, LowCut = 200 });
        low = song.Add(new Voice(song, "low koto", FontInstrument.Koto) { Level = -7, Pan = 0.2, Room = 0.25, LowCut = 90 });
        taiko = song.Add(new Voice(song, "taiko drum", FontInstrument.Taiko) { Level = -1, Room = 0.35, LowCut = 35 });
        steel = song.Add(new Voice(song, "blade", new SynthInstrument(Ringing)) { Level = 1.8, Pan = 0.1, Room = 0.5, LowCut = 600 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -3, Room = 0.12, LowCut = 90, Looseness = 2 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
    }

    public static Song Write()
    {
        var script = new SamuraiSong();
        script.Listen();
        script.Hurry(9, "B5 | A5 | G5 B5/F#", "b1/1 | a1/1 | g1/2 f#/4 f#");
        script.Ride();
        script.Duel();
        script.Break();
        script.Return();
        script.Beat();
        script.Strike();
        script.Form();
        return script.song;
    }

    // The koto plays the tune's first bar slowly, and then the whole tune into the silence. The flute answers with the second thought.
    private void Listen()
    {
        song.Harmony.Write(song.Bar(1), "E5 | E5 | E5 | E5 | G5 | A5 | E5 | D5");
        koto.Play(2, Call, 0.82).Play(4, Tune, 0.9).Play(7, Reminder, 0.84).Play(7, "e4/4> r/2. | d4/4> r/2.", 0.84);
        low.Play(1, "e3&b/1>", 0.8).Play(4, "e3&b/1 | g3&d4/1 | a3&e4/2+8 r/4. | e3&b/1 | d3&a/1", 0.62);
        flute.Play(1, "r/2 b4/4. c5/8 | b4/1", 0.6).Play(7, Breath, 0.74);
        taiko.Play(1, "e2/1>", 0.8).Play(3, Blows, 0.7).Play(6, Blows, 0.9).Play(7, "e2/1", 0.7);
        bass.Play(4, "e1/1 | g1/1 | a1/2+8 r/4. | e1/1 | d2/1", 0.72);
    }

    // The koto and the shamisen play the quickening notes. The interval between them is given in semitones.
    private void Hurry(int bar, string chords, string ground, int interval = 0)
    {
        song.Harmony.Write(song.Bar(bar), chords);
        koto.Play(bar, Faster, 0.84);
        shamisen.Play(bar, Faster, 0.8, interval);
        bass.Play(bar, ground, 0.74);
        drums.Hits(bar, 3, Drum.LowTom, "X.......X......X | .....X....X...X. | .X..X.X.X.XXXXXX", 0.62);
        taiko.Play(bar, "b2/1> | r/4+16 b2/2+8+16 | r/2 b2/8> b> b> b>", 0.8);
    }

    // The bass descends while the leaps of the tune rise. Then the drums, the taiko and the bass answer with the three blows.
    private void Ride()
    {
        song.Harmony.Write(song.Bar(12), "E5 | E5/B | A5");
        song.Harmony.Write(song.Bar(12.375), "G5/D");
        song.Harmony.Write(song.Bar(12.75), "C5");
        song.Harmony.Write(song.Bar(13.375), "G5");
        song.Harmony.Write(song.Bar(13.75), "E5");
        song.Harmony.Write(song.Bar(14.375), "B5");
        song.Harmony.Write(song.Bar(14.5), "E5");
        koto.Play(12, Tune, 0.86, under: Under.Octave);
        shamisen.Play(12, Tune, 0.82);
        low.Chords(12, 2, "x--x--x-", 0.66, "e3", 2).Chords(14, 1, "x--x....", 0.66, "e3", 2);
        bass.Play(12, "e1/4.> d2/4.> c/4> | b1/4.> g/4.> e/4> | a1/4.> b/8 e/8 e> e> e>", 0.82);
    }

    // The shamisen and the koto strike in turns. The flute descends slowly while the keys rise.
    private void Duel()
    {
        song.Harmony.Write(song.Bar(15), "E5 | G5 | Bb5 | Db5 | E5 G5/D | Bb5 Db5/Ab");
        shamisen.Play(15, ShamisenStrokes, 0.96);
        koto.Play(15, KotoStrokes, 0.96);
        flute.Play(15, "b5/1 | bb | bb | ab | g | f/2 e", 0.66);
        bass.Play(15, "e1/1 | g> | bb> | db2> | e/2> d> | bb1> ab>", 0.84);
        low.Chords(15, 4, "x-----x-", 0.56, "e3", 2).Chords(19, 2, "x-x-x-x-", 0.6, "e3", 2);
        // Both hurry together, a fifth apart, over the low e.
        Hurry(21, "E5 | E5 | E5", "e1/2.+8+16> e/2+8+16> e/4+8+16> e/4+16> e/8> e> e> e> e>", interval: -7);
        flute.Play(21, "g5/2 a | b/1 | b/2 r", 0.6);
        taiko.Play(15, "e2/1 | g> | bb> | db3> | e/2> d> | bb2> ab>", 0.6);
    }

    // Everybody plays the answer, the bass, too. The blade completes it in the silence.
    private void Break()
    {
        song.Harmony.Write(song.Bar(24), "A5 | A5 | A5");
        foreach (var (voice, shift) in new[] { (koto, 0), (shamisen, 0), (low, -12), (bass, -24) }) voice.Play(24, Answer + " | e4/8> f> r/2.", 0.88, shift);
        taiko.Play(24, "e2/4.> e> e/4> | e/4.> e> e/4> | e/8> e> r/2.", 0.9);
        steel.Play(26, "r/2. e6/4>", 0.9);
    }

    // The tune returns note for note, and the shamisen strikes each note of the answer again and again at the same time.
    private void Return()
    {
        song.Harmony.Write(song.Bar(27), "C5 | E5/G | F5/A | E5 G5/D E5/B G5 | A5 | E5 B5");
        song.Harmony.Write(song.Bar(27.75), "A5");
        song.Harmony.Write(song.Bar(28.375), "E5");
        song.Harmony.Write(song.Bar(28.75), "C5");
        song.Harmony.Write(song.Bar(29.375), "B5");
        song.Harmony.Write(song.Bar(29.5), "E5");
        song.Harmony.Write(song.Bar(31.375), "F5");
        song.Harmony.Write(song.Bar(31.75), "E5");
        koto.Play(27, Tune, 0.9, under: Under.Octave).Play(30, Charge, 0.9, under: Under.Octave).Play(32, Summit, 0.94, under: Under.Octave);
        shamisen.Play(27, "e4/16> e f f e e c5> c c c c c a4> a a a | e4> e f f e e e5> e e e e e c> c c c | f> f e e c c b4> b b b e5/8> e> e>", 0.84)
            .Play(30, Charge, 0.84).Play(32, Summit, 0.84, shift: -12);
        low.Play(27, Answer + " | f5/8> e c b4/4 r/4.", 0.84).Chords(30, 1, "x-x-x-x-", 0.76, "e3", 2).Chords(31, 2, "x--x--x-", 0.8, "e3", 2);
        // The flute sings a long line in the rhythm of the second thought at the same time.
        flute.Play(27, "g5/2. a5/8 b | b5/2. g5/8 d | a5/4. b/8 b r/4. | b5/2. g5/4 | a5/4. c6 b5/4 | b5/2 f#", 0.66);
        bass.Play(27, "c2/4.> e2/4. a1/4 | g1/4.> e/4. c2/4 | a1/4.> b/8 e/8 e> e> e> | e1/4> d2> b1> g> | a1/4.> f/4.> e/4> | e1/4.> e/8 b/4.> b/8", 0.84);
    }

    // The drums strike the accents of the tune and answer it. Only the duel and the charge have a beat of their own.
    private void Beat()
    {
        const string accents = "X.....X.....X...";
        foreach (var bar in new[] { 12, 27 })
        {
            drums.Hits(bar, 2, Drum.LowTom, accents, 0.66).Hits(bar + 2, 1, Drum.LowTom, Strokes, 0.8);
            kick.Hits(bar, 2, Drum.Kick, accents, 0.8).Hits(bar + 2, 1, Drum.Kick, "X.........X.X.X.", 0.85);
            taiko.Play(bar + 2, Blows, 1);
        }

        const string closer = "X....... | X....... | X...X... | X...X... | X.X.X.X. | XxXxXxXx";
        kick.Hits(15, 6, Drum.Kick, closer, 0.8);
        drums.Hits(15, 6, Drum.LowTom, closer, 0.6).Hits(15, 4, Drum.LowBlock, "..x...x.", 0.42);
        drums.Hits(24, 2, Drum.LowTom, accents, 0.7).Hits(26, 1, Drum.LowTom, "X.X.............", 0.75);
        kick.Hits(24, 2, Drum.Kick, "X.....x.....x...", 0.8).Hits(26, 1, Drum.Kick, "X.X.............", 0.85);
        drums.Hits(27, 2, Drum.MidTom, "..xx....xx....x.", 0.5).Hits(30, 3, Drum.MidTom, "..xx....xx....x.", 0.5)
            .Hits(30, 3, Drum.LowTom, "X.....X...x.X... | X..x..X.....X.xx", 0.7);
        kick.Hits(30, 3, Drum.Kick, "X.....x...x.x...", 0.8);
    }

    private void Strike()
    {
        song.Harmony.Write(song.Bar(33), "B5 | E5");
        song.Harmony.Write(song.Bar(33.625), "F5");
        // Everybody plays the three short notes and the three blows. The blows are a semitone too high, and the final one resolves them.
        koto.Play(33, "b5/8> c6 b5 r/4 c5&f/8> c&f> c&f>", 0.92, under: Under.Octave).Play(34, "e4&b4&e5/1>", 0.92);
        shamisen.Play(33, "b4/8> c5 b4 r/4 f5/8> f> f>", 0.92).Play(34, "e5/1>", 0.92);
        taiko.Play(33, Blows, 1, shift: 1).Play(34, "e2/1>", 1);
        bass.Play(33, "b1/8> c2 b1 r/4 f1/8> f> f>", 0.9).Play(34, "e1/1", 0.9);
        kick.Hits(33, 1, Drum.Kick, "X.........X.X.X.", 0.9).Hits(34, 1, Drum.Kick, "X...", 0.9);
        drums.Hits(33, 1, Drum.LowTom, Strokes, 0.9);
        steel.Play(34, "e6&b/1>", 0.9);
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
        song.Phrase(33, PhraseKind.Climax);

        // Each letter or dot stands for a sixteenth note.
        song.Tap(2, "x.......x....... | x.......x.......");
        song.Tap(4, "x.....x.o....... | x.....x.....x... | x.........x..... | x.....g.....x... | x...............");
        song.Tap(9, "x.......x......x | .....x....x...x. | .x..x.x.x.x.x...");
        song.Tap(12, "x.....g.....x... | x.....x.....x... | x.........x.x.x.");
        song.Tap(15, "............x... | x.....x.....x... | x.....x.o...x... | x.....g.....x... | x...x...x...x... | x.x.x.x.x.o.x...");
        song.Tap(21, "x.......x......x | .....x....x...x. | .x..x.x.x.x.x...");
        song.Tap(24, "x.....x.....x... | x.....x.....g... | x...........x...");
        song.Tap(27, "............x... | x.....g.....x... | x.........x.x.x. | x...x.x.....x.x. | x.o...x.....x... | x...x...g...x...");
        song.Tap(33, "x...x.....x.....");
        song.Finish(34);
    }
}
