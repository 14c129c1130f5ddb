namespace Segno.Tools;

/// <summary>
/// The ink level's song. It only gets faster: a free call, a broken rhythm and a rush are made of the same four notes, b c b g. They are also the last
/// four blows, as they are the first ones.
/// </summary>
public sealed class SamuraiSong
{
    // The call has a leap of a sixth, which grows to a diminished seventh.
    private const string Call = "e5/4. f#/16 e b5/2 | a5/4 g/8 f# g/4 e | c5/4. d/16 c a5/2 | g5/4. f#/8 d#/2";
    private const string Cry = "b4/4. c5/16 b4 g5/2 | c6/2 a5/4 e | d#5/4. e/16 d# c6/2 | b5/2 r";

    // The bars are counted 3 + 3 + 2, and have fewer rests from bar to bar.
    private const string Broken = "b4/4. g5/4. r/4 | r/4. b4/4. g5/4 | c5/4. a5/4. g/4 | f#5/4. d#/4 e/8 f#/4";
    private const string Gathered = "b4/8 c5 b4 g5/4. f#/4 | c5/8 d c a5/4. g/4 | d#5/8 e d# c6/4. b5/4 | a5/8 g f# a g f# e d#";

    private const string Attack = "b4/8> b c5 b4 g5/4> f#/8 e | b5/4.> a/8 g/4 e | a5/4> c5/8 d c/4> e | d#5/4.> f#/8 b/2";

    // The four notes upside down.
    private const string Charge = "g5/8> g f# g b4/4> c5/8 d | d6/4.> c/8 b5/4 g | c6/8> b5 a c6 a5/4 f | f#5/8> f# g f# b5/4> r";
    private const string Storm = "b5/8> b c6 b5 a> a b a | g5/8> g a g f#/4> b4> | b4/8> b c5 b4 g5/4> f#/8 e | b5/4.> a/8 g/4> e | a5/8> a c6 a5 b> b c6 b5 | g6/2.> r/4";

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
    private readonly Voice koto, shamisen, flute, low, strings, strum, taiko, steel, kick, drums, bass;

    private SamuraiSong()
    {
        koto = song.Add(new Voice(song, "koto", FontInstrument.Koto) { Level = 1, Pan = -0.1, Room = 0.28, LowCut = 110 });
        shamisen = song.Add(new Voice(song, "shamisen", FontInstrument.Shamisen) { Level = -2, Pan = 0.15, Room = 0.2, LowCut = 110 });
        flute = song.Add(new Voice(song, "shakuhachi", FontInstrument.Shakuhachi) { Level = -4, Room = 0.45, LowCut = 200 });
        low = song.Add(new Voice(song, "low koto", FontInstrument.Koto) { Level = -8, Pan = 0.2, Room = 0.25, LowCut = 90, Dip = 3, HasPedal = true });
        strings = song.Add(new Voice(song, "strings", FontInstrument.TremoloStrings) { Level = -13, Room = 0.35, LowCut = 140, Dip = 3 });
        strum = song.Add(new Voice(song, "strum", FontInstrument.Shamisen) { Level = -11, Pan = 0.3, Room = 0.2, LowCut = 140, Dip = 3 });
        taiko = song.Add(new Voice(song, "taiko drum", FontInstrument.Taiko) { Level = -1, Room = 0.35, LowCut = 35 });
        steel = song.Add(new Voice(song, "blade", new SynthInstrument(Ringing)) { Level = -3, Pan = 0.1, Room = 0.5, LowCut = 600 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -3, Room = 0.12, LowCut = 90, Looseness = 2 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
    }

    public static Song Write()
    {
        var script = new SamuraiSong();
        script.Listen();
        script.Gather();
        script.Cut();
        script.Rush();
        script.Strike();
        script.Form();
        return script.song;
    }

    // Four blows. The flute makes a call of them, and the koto answers after a silence. Then the koto takes the call over.
    private void Listen()
    {
        Blows(1);
        song.Harmony.Write(song.Bar(2), "E5 | Am/E | B7");
        koto.Play(2, "e4&b4&e5/2 b4 | e4&a4/2 c5&e5 | g5/4 f# b4/2", 0.8);
        flute.Play(2, "r/2 b4/4. c5/16 b4 | a5/1 | r/1", 0.74);

        song.Harmony.Write(song.Bar(5), "Em | C | Am | B7 | Em/G | F | B7 | B7");
        koto.Play(5, Call, 0.82).Play(9, Cry, 0.84);
        low.Broken(6, 6, "0---1-2- | 0-1-2---", 0.7, "g2", fromBass: true).Broken(12, 1, "0-------", 0.7, "g2", fromBass: true);
        bass.Bass(5, 8, "1-------", 0.7, "e1");
        taiko.Play(12, "r/2 b2/8 r b/4", 0.7);
    }

    // The rests disappear one after the other, while the bass climbs.
    private void Gather()
    {
        song.Harmony.Write(song.Bar(13), "Em | Em/G | Am | B7 | Cmaj7 | D7 | D#dim7 | B7/F#");
        shamisen.Play(13, Broken, 0.84).Play(17, Gathered, 0.86);
        koto.Play(17, Gathered, 0.66, shift: -12);
        // The slow figure of the call runs on below the first broken bars, and the new one runs on below the next line.
        low.Broken(13, 2, "0---1-2- | 0-1-2---", 0.72, "g2", fromBass: true).Broken(15, 4, "0..1..2.", 0.72, "g2", fromBass: true);
        strings.Hold(18, 3, 0.7, "g3", 2);
        strum.Chords(19, 2, "..x..x.x", 0.72, "e4", 2);
        bass.Bass(13, 4, "1--1--..", 0.76, "e1").Bass(17, 3, "1--1--15", 0.78, "e1").Bass(20, 1, "11111111", 0.8, "e1");
        drums.Hits(13, 7, Drum.LowTom, "X.....x......... | X.....x.....x... | X.....x.....x.x. | X..x..x...x.x.x. | X..x..X..x..X.x. | X..x..X..x..X.x. | X.xx..X.xx..X.xx", 0.66);
        drums.Hits(20, 1, Drum.LowTom, "X...X...X.X.X...", 0.72);
        kick.Hits(16, 5, Drum.Kick, "X.....X.....X...", 0.75);
    }

    // One blow in a distant key, and two notes in the silence after it.
    private void Cut()
    {
        song.Harmony.Write(song.Bar(21), "F | F");
        koto.Play(21, "f4&c5&f5/1> | c5/2 b4", 0.86);
        taiko.Play(21, "f2/1>", 1);
        bass.Play(21, "f1/1", 0.8);
        steel.Play(21, "f6/1", 0.3);
    }

    private void Rush()
    {
        song.Harmony.Write(song.Bar(23), "Em | Em/G | Am | B7 | Em | G | F | B7");
        koto.Play(23, Attack, 0.84).Play(27, Charge, 0.86);
        strum.Chords(25, 6, ".x.x.x.x | .xx.x.xx", 0.74, "b3", 2);
        bass.Bass(23, 4, "1-111-15", 0.8, "e1").Bass(27, 4, "1-1115-1", 0.8, "e1");
        drums.Hits(23, 8, Drum.LowTom, "X.....X...X..... | X.....X...X.x.xx", 0.7).Hits(28, 6, Drum.LowBlock, "....x.......x..x", 0.5);
        kick.Hits(23, 8, Drum.Kick, "X.......X.......", 0.8);

        // The rush continues in a whisper: two strings take turns, while the wood blocks of the rush play on.
        song.Harmony.Write(song.Bar(31), "Em | C/E | Am7/E | B7/D#");
        koto.Play(31, "b4/8 b c5 b4 r/2 | r/1 | a4/8 a c5 a4 r/2 | f#5/8 f# g f# a a b a", 0.78);
        shamisen.Play(31, "r/1 | e5/8 e f# e r/2 | r/2 e5/8 e g e | f#4/8 f# g f# a a b a", 0.76);
        low.Broken(31, 3, "0-......", 0.6, "d3", fromBass: true);
        bass.Bass(31, 4, "1-------", 0.6, "e1");

        // Two chords in each bar instead of one.
        song.Harmony.Write(song.Bar(35), "Em D | C B7 | C G/B | Am Em/G | F#dim B7 | C");
        koto.Play(35, Storm, 0.88);
        flute.Play(35, "g5/2 f# | e5/2 d# | e5/2 d | c5/2 b4 | c5/2 d# | g5/1", 0.72);
        shamisen.Play(40, "g5/8> g a g e> e f# e", 0.84);
        strings.Hold(37, 4, 0.7, "g3", 2);
        foreach (var bar in new[] { 35, 37, 39 }) strum.Chords(bar, 2, ".xxx.xxx", 0.78, "b3", 2);
        bass.Bass(35, 6, "11151115", 0.82, "e1");
        drums.Hits(36, 4, Drum.MidTom, "x.xxx.xxx.xxx.xx", 0.55).Hits(35, 6, Drum.LowTom, "X.....X.X.....X.", 0.7);
        kick.Hits(35, 6, Drum.Kick, "X...X...X...X...", 0.8);
        steel.Play(23, "e6/1", 0.3).Play(27, "e6/1", 0.3).Play(39, "a6/1", 0.3);
    }

    private void Strike()
    {
        Blows(41);
        song.Harmony.Write(song.Bar(42), "E5");
        koto.Play(42, "e4&b4&e5/1>", 0.92);
        shamisen.Play(42, "e5/1>", 0.92);
        taiko.Play(42, "e2/1>", 1);
        bass.Play(42, "e1/1", 0.9);
        kick.Hits(42, 1, Drum.Kick, "X...", 0.9);
        steel.Play(42, "e6&b/1>", 0.9);
    }

    private void Blows(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "B5 C5 B5 G5");
        koto.Play(bar, "b4&f#5&b5/4> c5&g&c6> b4&f#5&b5> g5&d6&g>", 0.92);
        shamisen.Play(bar, "b4/4> c5> b4> g5>", 0.92);
        taiko.Play(bar, "b2/4> c3> b2> g2>", 1);
        bass.Play(bar, "b1/4> c2> b1> g1>", 0.9);
        kick.Hits(bar, 1, Drum.Kick, "XXXX", 0.9);
        drums.Hits(bar, 1, Drum.LowTom, "XXXX", 0.9);
    }

    private void Form()
    {
        song.Dynamics((1, 0.9), (1.99, 0.9), (2, 0.76), (5, 0.8), (13, 0.8), (20.9, 0.9), (21, 0.94), (22, 0.74), (23, 0.88), (30.9, 0.88), (31, 0.68), (34, 0.74), (35, 0.9), (41, 0.96), (42, 1));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Intro);
        song.Phrase(23, PhraseKind.Climax, crown: true);
        song.Phrase(31, PhraseKind.Theme);
        song.Phrase(35, PhraseKind.Climax, crown: true);
        song.Phrase(41, PhraseKind.Climax);

        // Each letter or dot stands for a sixteenth note.
        song.Tap(2, "x.......x....... | x.......x....... | x...o...x.......");
        song.Tap(5, "x.......x....... | x...g...x...x... | x.......x....... | x.....x.x.......");
        song.Tap(9, "x.......x....... | x.......x...x... | x.....o.x....... | x...............");
        song.Tap(13, "x.....x......... | ......x.....x... | x.....x.....x... | x.....g.....x...");
        song.Tap(17, "x.....x.....x... | x.....x.....x... | x...x.x.....x... | x...x...x.x.x...");
        song.Tap(21, "x............... | x.......x.......");
        song.Tap(23, "............x... | x.......g...x... | x...x...x...x... | x.....x.x.......");
        song.Tap(27, "x.x.x...x...x... | x.....g.x...x... | x.....x.x...x... | x.x.x.x.x.......");
        song.Tap(31, "x.x.x.x......... | x.x.x.x.....o... | x.x.x...x.x.x... | x.x.x.x.x...x...");
        song.Tap(35, "............x... | x...o...x...x... | x.x.x...x...x... | x.....x.g...x... | x.x.x...x.x.x... | x...g...x...x...");
        song.Tap(41, "x...x...x...x...");
        song.Finish(42);
    }
}
