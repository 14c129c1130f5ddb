using static Segno.Tools.Drum;

namespace Segno.Tools;

/// <summary>
/// The drawing level's song: small dances for a music box that has lost one tooth, the note g5. Its waltz climbs a scale like a staircase with a missing step,
/// and lacks its last note. Each dance begins with rising steps, too, and comes to the gap in another way: neighbouring teeth sound instead, a clarinet helps out
/// two octaves too low, and a key without g only helps for three bars. Only the last note of the song is a g5.
/// </summary>
public sealed class PlayerGudieSong
{
    // The rests among the eighths, and the bar that follows, belong to the missing note.
    private const string Begin = "d5/8 e f# r a b | g6/4. e/8 d/4";
    private const string Fall = "c6/8 b5 a r f# d#";
    private const string End = $"{Fall} | e5/4 c6 f#5";
    private const string EndChords = "F#m7b5 F#m7b5 B7 | Em Am D7";
    private const string EndTeeth = "f#3/4 a3&c4 b3&a4 | e3&g4 a3&e4 d3&c4";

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
        script.ClarinetHelps();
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
        song.Harmony.Write(song.Bar(1), $"G | C | {EndChords} | G G B7");
        box.Play(1, $"{Begin} | {End}", 0.85);
        comb.Play(1, $"g3/4 b3&d4 b3&d4 | c4 e4&g4 e4&g4 | {EndTeeth}", 0.74);
        block.Hits(1, 3, LowBlock, "...x.. | ...... | ...x..", 0.8).Hits(5, 1, LowBlock, "x.....", 0.95);
        clarinet.Play(5, "r/2 f#4/8 a", 0.7);
        harp.Play(5, "r/2 b3&d#4/4", 0.6);
    }

    // In the polonaise, the clarinet leaves its last note, a g, to the box. The tooth above the gap sounds, and then the tooth below the gap. The clarinet
    // builds a chord on each wrong note, as if it were right.
    private void NeighbourSounds()
    {
        song.Harmony.Write(song.Bar(6), "Em Am D7 | E7/G# | Am D7/C D7 | B7/D# | Em C D7");
        clarinet.Play(6, "b4/8 c5/16 d e/8 c b4 a | r/4 g#/8 b d5/4 | c/8 d/16 e f#/8 d b4 a | r/4 f#/8 a d#5/4 | e/4. a4/8 b c5", 0.85);
        box.Play(7, "g#5/4> r/2", 0.95).Play(9, "f#5/4> r/2", 0.95);
        harp.Chords(6, 4, "x.xxx.x.x.x. | ....x.x.x.x.", 0.62, "g3").Chords(10, 1, "x.x.x.", 0.6, "g3");
        cello.Play(6, "g3/4 e f# | r b/2 | c4/4 a3/2 | r/4 a/2 | g/2 f#/4", 0.74);
        bass.Play(6, "e2/4 a d3 | r g#2/2 | a/4 c d | r d#/2 | e/4 c d", 0.8);
    }

    // The clarinet helps out with the missing note, two octaves too low. At the end, it slips past the note, and all arrive in A major.
    private void ClarinetHelps()
    {
        song.Harmony.Write(song.Bar(11), "G | C | Am Am B7 | Em Am/C D7 | G G E7/G#");
        box.Play(11, $"{Begin} | {Fall} | e5/4 e6 f#5", 0.9);
        comb.Play(11, "r/4 b3&d4 b3&d4 | r e4&g4 e4&g4 | r c4&e4 b3&d#4 | r c4&e4 c4&f#4", 0.74);
        clarinet.Play(11, "r/4. g3/8' r/4 | r/2. | r/4. g3/8' r/4 | r/2. | r/8 g3' r g' g#/4 | a/4 r/2", 0.85);
        block.Hits(15, 1, LowBlock, "x.....", 0.95);
        harp.Play(15, "r/2 b3/8 d4", 0.66);
        cello.Play(11, "d4/4. r | e/4. f#/8 g/4 | a/4. r/8 a/4 | g e c", 0.76);
        bass.Play(11, "g2/4. r | c3/2. | a2/2 b/4 | e c3 d | r/2 g#2/4", 0.82);
    }

    // A major has no g, so the staircase of the siciliana is complete. The way back to G major leads into the gap.
    private void NothingIsMissing()
    {
        song.Harmony.Write(song.Bar(16), "A | D Bm | Bm E7 | A A7 | D7");
        box.Play(16, "e5/8. f#/16 g#/8 a/4 c#6/8 | f#/4 e/8 d/4 c#/8 | b5/8. c#6/16 d/8 g#5/4 b/8 | c#6/8. b5/16 a/8 r/4. | f#/2.", 0.92);
        harp.Broken(16, 4, "0.1210", 0.66, "e3").Play(20, "r/8 c5 a4 f# d a3", 0.66);
        cello.Play(16, "c#4/4. e | f#/2. | f#/4. e | e/4. g | f#/2.", 0.76);
        bass.Play(16, "a2/4. a | d3 b2 | b e | a c#3 | d/2.", 0.8);
        block.Hits(19, 1, LowBlock, "...x..", 0.95);
    }

    // The others learn the waltz from the box, so they leave the gap, too. Then they knock the beats, faster and faster.
    private void OthersLeaveTheGap()
    {
        song.Harmony.Write(song.Bar(21), "G | C | F#m7b5 F#m7b5 B7 | Em A7 D7 | G");
        clarinet.Play(21, $"{Begin} | {Fall} | e5/4 c#6 f#5", 0.95, shift: -24);
        box.Play(21, "d6/4. r | r/4 c/8 d e/4 | f#/4. r/8 b5/4 | g6 e c", 0.6);
        harp.Play(21, "r/4 b4&d5 b4&d5 | r c5&e5 c5&e5 | r a4&c5 a4&d#5 | g4&b4 g4&c#5 f#4&c5", 0.66);
        bass.Play(21, "g1/2. | c2 | f#/2 b1/4 | e2 a1 d2", 0.8);
        block.Hits(21, 3, LowBlock, "...x.. | ...... | ...x..", 0.8)
            .Hits(25, 1, LowBlock, "x.....", 1).Hits(25, 1, HighBlock, "....x...x.xx", 0.9).Hits(25, 1, Castanets, "....x...x.xx", 0.8);
    }

    // The fast dance begins one step higher in each bar. So the gap comes earlier each time, and at last on the first beat. Then the spring of the box runs
    // down, and somebody winds it up.
    private void DanceLimps()
    {
        song.Harmony.Write(song.Bar(26), "G C | Am D7 | Bm7 E7/G# | Am D7 | D7");
        box.Play(26, "d5/16 e f# r a b g6/8. e/16 d/8 | e5/16 f# r a b c6 a/8. f#/16 d/8", 0.8)
            .Play(28, "f#5/16 r a b c6 d e/8. d/16 b5/8 | r/16 a b c6 d e c/8. a5/16 f#/8", 0.8);
        clarinet.Play(26, "g4/2. | a | b | c5", 0.58);
        harp.Chords(26, 4, ".xx.xx", 0.5, "g3");
        bass.Play(26, "g2/4. c3 | a2 d3 | b2 g# | a d3", 0.8);
        block.Hits(29, 1, LowBlock, "x.....", 0.8);
        box.Play(30, "f#5/4 r/2", 0.7);
        block.Hits(30, 1, Castanets, "....xxx.xxx.", 0.7);
    }

    private void NoteSounds()
    {
        song.Harmony.Write(song.Bar(31), $"{EndChords} | G");
        box.Play(31, $"{End} | g5/2.", 0.85);
        comb.Play(31, EndTeeth, 0.74);
        bass.Play(31, "f#2/2 b/4 | e a d", 0.74);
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
        song.Tap(26, "x.gx.. | x..x.. | x..x.. | x.gx..");
        song.Tap(31, "x...x. | x.x.x.");
        song.Finish(33);
    }
}
