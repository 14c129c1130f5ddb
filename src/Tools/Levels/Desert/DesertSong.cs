namespace Segno.Tools;

/// <summary>
/// The desert level's song, a dance with seven beats in each bar, grouped 2 + 2 + 3. After a free solo, a refrain of two bars returns without a change
/// between verses that are always new and climb higher each time.
/// </summary>
public sealed class DesertSong
{
    // Verse 3 lies in the far key of F minor.
    private const string FarKey = "Fm | Fm | Db | Db | Bbm7 | Gbadd9/Bb | Fm/C | Caug";

    private readonly Song song = new("Desert", 232, "e f g# a b c d", beatsPerBar: 7) { Hall = 1.8, Ring = 5, EchoBeats = 2 };
    private readonly Voice guitar, shanai, kalimba, harp, choir, bass, kick, drums;

    private DesertSong()
    {
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.NylonGuitar) { Level = 1, Pan = 0.05, Room = 0.16, LowCut = 110 });
        shanai = song.Add(new Voice(song, "shanai", FontInstrument.Shanai) { Level = -4, Pan = -0.2, Room = 0.3, Echo = 0.12, LowCut = 220 });
        kalimba = song.Add(new Voice(song, "kalimba", FontInstrument.Kalimba) { Level = -8, Pan = 0.3, Room = 0.2, LowCut = 160, Dip = 2 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -11, Pan = -0.3, Room = 0.2, LowCut = 150, Dip = 2 });
        choir = song.Add(new Voice(song, "choir", FontInstrument.Choir) { Level = -13, Room = 0.4, LowCut = 160, Dip = 2 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -2, Room = 0.12, Looseness = 2, LowCut = 90 });
    }

    public static Song Write()
    {
        var script = new DesertSong();
        script.Solo();
        script.Refrain(5, "Am/C");
        script.Verse1();
        script.Refrain(13, "Fmaj7");
        script.Verse2();
        script.Verse3();
        script.Refrain(29, "C6");
        script.Run();
        script.Verse4();
        script.Refrain(41, "F#m7b5");
        script.Verse5();
        script.Refrain(49, "A");
        script.End();
        script.Form();
        return script.song;
    }

    // A free solo over a held note.
    private void Solo()
    {
        song.Harmony.Write(song.Bar(1), "E | E | E | E");
        guitar.Play(1, "e4/1 f/8 g# a b c5/4 | b4/2. a/8 b c5 b4 a/4 g# | a4/1 f/8 g# a c5 d/4 | e5/2. d/8 c b4 a g#/4 a", 0.84);
        choir.Play(1, "e3&b&e4/1+2. | e3&b&e4/1+2. | e3&b&e4/1+2. | e3&b&e4/1+2.", 0.7);
        bass.Play(1, "e1/1+2. | e1/1+2. | e1/1+2. | e1/1+2.", 0.7);
        drums.Hits(4, 1, Drum.LowTom, "....x.x", 0.6);
    }

    /// <param name="last">The chord under the last, long note of the refrain. It is another one each time.</param>
    private void Refrain(int bar, string last)
    {
        song.Harmony.Write(song.Bar(bar), $"E | {last}");
        guitar.Play(bar, "b4/2 c5 b4/4 a g# | a4/2 e5/1+4", 0.88);
        harp.Chords(bar, 2, "x-..x.x | ....x--", 0.66, "e3");
        bass.Bass(bar, 2, "1---1-- | 1-5-1--", 0.82, "e1");
        drums.Hits(bar, 2, Drum.LowTom, "X...x..", 0.66).Hits(bar, 2, Drum.Clap, "x.x.x.. | x.x....", 0.6).Hits(bar, 2, Drum.HighBongo, "..x..xx", 0.5);
    }

    // The refrain sinks step by step below its leap. The highest note is f5.
    private void Verse1()
    {
        song.Harmony.Write(song.Bar(7), "Dm E7 | F | E/G# | F/A | Bm7b5 E7 | Am");
        guitar.Play(7, "d5/2 e d/4 c b4 | c5/2 f e/2. | b4/2 d5 c/4 b4 a | c5/2 f/1+4 | e5/4 d c d c b4 g# | a4/2 e a/2.", 0.84);
        harp.Chords(7, 6, "x---x-- | x-..x.x", 0.6, "e3");
        bass.Bass(7, 6, "1---1-- | 1-5-1--", 0.8, "e1");
        Drums(7, 6);
    }

    // The highest note is a5. The last note already belongs to the next verse's key.
    private void Verse2()
    {
        song.Harmony.Write(song.Bar(15), "Dm | E7 | Am | F | Bm7b5 E7 | E");
        guitar.Play(15, "r/2 d5 e/4 f e | g#5/2 f e/2. | a5/1+4 g#/4 f | e5/4 f e c a4/2. | b4/2 d5 c/4 b4 a | e4/1 g#/2.", 0.86);
        shanai.Play(15, "a4/1+2. | b4/1+2. | c5/1+2. | a4/1+2. | f4/1 e/2. | e4/1+2.", 0.56);
        harp.Chords(15, 5, "x---x-- | x-..x.x", 0.6, "e3");
        bass.Bass(15, 6, "1-5-1-- | 1-5-8-- | 1---5-- | 1-5-1-- | 1---1-- | 1------", 0.8, "e1");
        Drums(15, 5);
        drums.Hits(15, 5, Drum.Tambourine, ".x.x.xx", 0.45);
    }

    // The highest note is a#5.
    private void Verse3()
    {
        song.Harmony.Write(song.Bar(21), FarKey);
        guitar.Play(21, "r/2 d#4 f/2. | g#4/1 c5/2. | f5/1+2. | r/2 d#5 c#/2. | r/2 f5 g#/2. | a#5/1+4 g#/2 | f5/1 c/2. | e5/2 c g#4/2.", 0.84);
        choir.Hold(21, 8, 0.72, "f3", 3);
        kalimba.Broken(21, 8, "..2.1.. | ....2.1", 0.62, "c5");
        bass.Bass(21, 8, "1------", 0.78, "e1");
        kick.Hits(21, 8, Drum.Kick, "x...... | ....x..", 0.5);
        drums.Hits(21, 8, Drum.LowTom, "o...... | ....o.o", 0.7);
    }

    private void Run()
    {
        song.Harmony.Write(song.Bar(31), "E7b9 | E");
        guitar.Play(31, "d4/8 e f g# b a b c5 d c d e f e | g#5/1+2.", 0.86);
        bass.Play(31, "e1/2 e e/4 e e | e1/1+2.", 0.8);
        drums.Hits(31, 1, Drum.MidTom, "..x.xxx", 0.66).Hits(31, 1, Drum.LowTom, "X.x.x..", 0.66);
    }

    // The shanai leads, up to b5.
    private void Verse4()
    {
        song.Harmony.Write(song.Bar(33), "Am | Dm | G | C | F | Dm | Bm7b5 | E7");
        shanai.Play(33, "r/2 c5 e/2. | d5/4 e f e d/2. | g5/2 b/1+4 | a5/4 b a g e/2. | a5/2 f c/2. | f5/4 e d c d/2. | b4/2 d5 f/2. | e5/1 b4/2.", 0.86);
        kalimba.Broken(33, 8, "0.2.1.2", 0.42, "a4");
        harp.Chords(33, 8, "x-..x.x", 0.62, "e3");
        bass.Bass(33, 8, "1-5-8-- | 1-5-1-a", 0.82, "e1");
        Drums(33, 8);
        kick.Hits(33, 8, Drum.Kick, "x...x..", 0.66);
        drums.Hits(33, 8, Drum.Tambourine, ".x.x.xx", 0.45);
    }

    // Everybody, up to c6: the last leap of the refrain in another key.
    private void Verse5()
    {
        const string tune = "d5/4 f a f b/2 a/4 | c5/2 a/1+4 | g#5/2 b a/4 g# f | f5/2 c6/1+4 | b5/4 a f a g# f d | e5/2 c a4/2.";
        song.Harmony.Write(song.Bar(43), "Dm | Am/C | E7/G# | F | Bm7b5 E7 | Am");
        shanai.Play(43, tune, 0.88);
        guitar.Play(43, tune, 0.8, shift: -12);
        choir.Hold(43, 6, 0.7, "a3", 3);
        harp.Chords(43, 6, "x-..x.x", 0.64, "e3");
        bass.Bass(43, 6, "1-5-1-a", 0.84, "e1");
        Drums(43, 6);
        kick.Hits(41, 10, Drum.Kick, "X.x.x..", 0.78);
        drums.Hits(41, 1, Drum.Crash, "x......", 0.7).Hits(43, 6, Drum.Tambourine, ".x.x.xx", 0.5).Hits(43, 6, Drum.Clap, "..x...x", 0.5);
    }

    private void End()
    {
        song.Harmony.Write(song.Bar(51), "E7 | A");
        guitar.Play(51, "e5/2 d b4/2. | a3&e4&a&c#5/1+2.", 0.88);
        harp.Chords(51, 1, "x-x-x--", 0.64, "e3");
        bass.Play(51, "e1/2 e e/2. | a1/1+2.", 0.82);
        kick.Hits(51, 1, Drum.Kick, "X.x.x..", 0.78).Hits(52, 1, Drum.Kick, "X......", 0.8);
        drums.Hits(51, 1, Drum.LowTom, "X.x.xxx", 0.66);
    }

    private void Drums(int bar, int bars) =>
        drums.Hits(bar, bars, Drum.LowTom, "X...x.o", 0.6).Hits(bar, bars, Drum.HighBongo, "..x..xx", 0.5);

    private void Form()
    {
        song.Dynamics((1, 0.82), (5, 0.84), (13, 0.85), (20.9, 0.85), (21, 0.76), (29, 0.84), (33, 0.84), (41, 0.9), (52, 0.82));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(33, PhraseKind.Variation, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(49, PhraseKind.Ending);

        song.Tap(2, "x...... | x...... | x...o..");
        song.Tap(5, "x...... | x......");
        song.Tap(7, "x...x.. | x...x.. | x...x.. | x.x.... | x...x.. | x.g.x..");
        song.Tap(13, "x.x.x.. | x.x....");
        song.Tap(15, "..x.x.. | x...... | x....x. | x...x.. | x.g.x.. | x...x..");
        song.Tap(21, "....... | x...x.. | x.o.... | ..x.x.. | ..x.x.. | x....x. | x...x.. | x.x.x..");
        song.Tap(29, "....x.. | x.x.... | x.o.x.. | x......");
        song.Tap(33, "....... | x...x.. | x.x.... | x.o.x.. | x.x.x.. | x.x.x.. | x.x.x.. | x...g..");
        song.Tap(41, "x.x.x.. | x.x....");
        song.Tap(43, "x..x.x. | x.x.g.. | x.x.x.. | x.x.g.. | x.x.x.. | x.g.x..");
        song.Tap(49, "x.x.x.. | x.x.... | x.x....");
        song.Finish(52);
    }
}
