using static Segno.Tools.Drum;

namespace Segno.Tools;

/// <summary>
/// The drawing level's song: small dances for a music box that has lost one tooth, the note g5. A waltz climbs a scale like a staircase with a missing step,
/// and lacks its last note. Between its returns, there are a polonaise, in which the neighbouring tooth sounds, a siciliana in a key without g, and a dance
/// that limps. Only the last note of the song is a g5.
/// </summary>
public sealed class PlayerGudieSong
{
    // The rests among the eighths, and the bar that follows, belong to the missing note.
    private const string Waltz = $"d5/8 e f# r a b | g6/2 d/4 | {End}";
    private const string End = "c6/8 b5 a r f# e | d5/4 c6 f#5";
    private const string WaltzChords = $"G | G/B | {EndChords}";
    private const string EndChords = "Am6 | D7";
    private const string EndTeeth = "a3/4 c4&e4 c4&e4 | d4 f#4&a4 c4&a4";

    private readonly Song song = new("PlayerGudie", 86, "g a b c d e f#", beatsPerBar: 3) { Hall = 2, Ring = 5, Ceiling = -2.6 };
    private readonly Voice box, comb, clarinet, harp, cello, bass, block;

    private PlayerGudieSong()
    {
        box = song.Add(new Voice(song, "box", FontInstrument.MusicBox) { Pan = 0.05, Room = 0.3, Echo = 0.1, LowCut = 200 });
        comb = song.Add(new Voice(song, "comb", FontInstrument.MusicBox) { Level = -9, Pan = -0.15, Room = 0.3, LowCut = 150 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -3, Pan = -0.2, Room = 0.3, LowCut = 130 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -11, Pan = -0.35, Room = 0.25, LowCut = 150 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -9, Pan = 0.25, Room = 0.25, LowCut = 110 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -1, Pan = 0.1, Room = 0.1, LowCut = 35 });
        block = song.Add(new Voice(song, "block", FontInstrument.Drums) { Level = -4, Pan = 0.05, Room = 0.3, Looseness = 0 });
    }

    public static Song Write()
    {
        var script = new PlayerGudieSong();
        script.StepIsMissing();
        script.NeighbourSounds();
        script.ClarinetCoughs();
        script.NothingIsMissing();
        script.OthersLeaveTheGap();
        script.DanceLimps();
        script.NoteSounds();
        script.Form();
        return script.song;
    }

    // A dull knock sounds in place of the missing note.
    private void StepIsMissing()
    {
        song.Harmony.Write(song.Bar(1), $"{WaltzChords} | G");
        box.Play(1, Waltz, 0.85);
        comb.Play(1, $"g3/4 b3&d4 b3&d4 | b3 d4&g4 d4&g4 | {EndTeeth}", 0.74);
        block.Hits(1, 3, LowBlock, "...x.. | ...... | ...x..", 0.8).Hits(5, 1, LowBlock, "x.....", 0.95);
    }

    // In the polonaise, the box has the highest note of each line. The first one is wrong, because the tooth beside the gap sounds.
    private void NeighbourSounds()
    {
        song.Harmony.Write(song.Bar(6), "Em | C | Am D D | B7 | Em Em D7");
        clarinet.Play(6, "b4/8 b/16 b e5/4 f# | r e c | a4/8 a/16 a d5/4 e | r d# b4 | e5/2 r/4", 0.85);
        box.Play(7, "g#5/4> r/2", 0.95).Play(9, "f#5/4> r/2", 0.9);
        harp.Chords(6, 4, "x.xxx.x.x.x.", 0.66, "g3").Play(10, "e4/8 g b e5 f#4 c5", 0.66);
        cello.Play(6, "g3/2. | e3 | c4/4 a3/2 | a3/2. | g3/2 f#3/4", 0.76);
        bass.Play(6, "e2/2 e/4 | c3/2 c/4 | a2/4 d3 d | b2/2 b/4 | e2/2 d3/4", 0.8);
    }

    // The last cough is an e, which leads the others to A major.
    private void ClarinetCoughs()
    {
        song.Harmony.Write(song.Bar(11), $"{WaltzChords} | G G E7");
        box.Play(11, Waltz, 0.9);
        comb.Play(11, "r/4 b3&d4 b3&d4 | r d4&g4 d4&g4 | r e4&a4 e4&a4 | r f#4&a4 c4&a4", 0.74);
        clarinet.Play(11, "r/4. f3/8' r/4 | r/2. | r/4. f3/8' r/4 | r/2. | r/8 f3/8' e' r e/4", 0.8);
        block.Hits(15, 1, LowBlock, "x.....", 0.95);
        harp.Play(15, "r/2 g#3/8 d4", 0.66);
        cello.Play(11, "d4/4. r | d4/2. | c4/4. r | c4/2.", 0.74);
        bass.Play(11, "g2/4. r | b2/2. | a2/4. r | d3/2 d2/4", 0.82);
    }

    // A major has no g, so the box plays its siciliana without a gap.
    private void NothingIsMissing()
    {
        song.Harmony.Write(song.Bar(16), "A | D | Bm E7 | A/E E7 | A D7");
        box.Play(16, "e5/8. f#/16 e/8 c#6/4 b5/8 | a/8. b/16 a/8 f#/4. | d6/4 c#/8 b5/4 g#/8 | a/8. g#/16 f#/8 e/4 g#/8 | a/2.", 0.92);
        harp.Broken(16, 4, "0.1210", 0.66, "e3").Play(20, "a3/8 c#4 e a/8 f#4 c5", 0.66);
        cello.Play(16, "c#4/4. e | f#4/2. | f#4/4. g#3 | c#4 d4 | c#4 c4", 0.78);
        bass.Play(16, "a2/4. a | d3 d | b2 e2 | e2 e | a2 d3", 0.8);
    }

    // The others learn the waltz from the box, so they leave the gap, too. In the last bar, they knock the beats.
    private void OthersLeaveTheGap()
    {
        song.Harmony.Write(song.Bar(21), $"{WaltzChords} | G");
        clarinet.Play(21, Waltz, 0.95, shift: -24);
        harp.Play(21, "r/4 b4&d5 b4&d5 | r b4&d5 b4&d5 | r c5&e5 c5&e5 | r a4&c5 a4&c5", 0.7);
        bass.Play(21, "g1/2. | b1 | a1 | d2/2 d/4", 0.8);
        block.Hits(21, 3, LowBlock, "...x.. | ...... | ...x..", 0.8)
            .Hits(25, 1, LowBlock, "x.....", 1).Hits(25, 1, HighBlock, "..x.x.", 0.9).Hits(25, 1, Castanets, "..x.x.", 0.8);
    }

    // The gap makes the fast dance limp. Then the spring of the box runs down, and somebody winds it up.
    private void DanceLimps()
    {
        song.Harmony.Write(song.Bar(26), "C C F/A | F/A G/B G/B | Am | D7 | D7");
        box.Play(26, "e6/16 c r e5 c> e r c6 f c r f5 | c f r c6 d b5 r d b4 d5 r b | c6 a5 r e c e r a c6 a5 r e | c6/4 a5/8 f#/4.", 0.86);
        clarinet.Play(26, "e5/2 f/2 d/2 | a4/4 c5 e | d/2.", 0.8);
        harp.Chords(26, 3, "..x.x.", 0.6, "g3");
        bass.Play(26, "c3/2 a2 b | a/2. | d3/2.", 0.8);
        box.Play(30, "f#5/4 r/2", 0.7);
        block.Hits(30, 1, Castanets, "....xxx.xxx.", 0.7);
    }

    private void NoteSounds()
    {
        song.Harmony.Write(song.Bar(31), $"{EndChords} | G");
        box.Play(31, $"{End} | g5/2.", 0.85);
        comb.Play(31, EndTeeth, 0.74);
        bass.Play(31, "a2/2. | d3/2 d2/4", 0.74);
        block.Hits(31, 1, LowBlock, "...x..", 0.8);
    }

    private void Form()
    {
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(6, PhraseKind.Variation);
        song.Phrase(11, PhraseKind.Theme, crown: true);
        song.Phrase(21, PhraseKind.Theme, crown: true);
        song.Phrase(26, PhraseKind.Bridge);
        song.Phrase(30, PhraseKind.Ending);

        song.Tap(2, "x..... | x..... | x..... | x.....");
        song.Tap(6, "x.o.x. | x.g.x. | x.o.x. | x.g.x. | x.....");
        song.Tap(11, "....x. | x...x. | x.o.x. | x.x.x. | x.....");
        song.Tap(16, "x..x.. | x.gx.. | x..x.. | x.gx.. | x.....");
        song.Tap(21, "....x. | x...x. | x.o.x. | x.x.x. | x.....");
        song.Tap(26, "x.g.x. | ..x... | x.x.x. | x.gx..");
        song.Tap(31, "x...x. | x.x.x.");
        song.Finish(33);
    }
}
