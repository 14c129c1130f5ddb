namespace Segno.Tools;

/// <summary>
/// The drawing level's song: a waltz for a music box that has lost one tooth, the note g5. In G major, the tune lacks its last note. The box moves to C, and
/// the first note is missing; it moves to D, and the highest one is missing. The other players learn the tune from the box, so they leave the gap, too.
/// Only the last note of the song is a g5.
/// </summary>
public sealed class PlayerGudieSong
{
    // Both lines of the tune end alike, one step before the missing note.
    private const string End = "e5/4 c6/2 | b5/4. a/8 f#/4";
    private const string First = $"d5/4 b5/2 | a5/4. f#/8 d/4 | {End}";
    private const string Second = $"b5/4. c6/8 d/4 | c6/2 a5/4 | {End}";

    // The low teeth of the box accompany the first line.
    private const string EndTeeth = "r/4 g3&c4 g3&c4 | r g3&b3 f#3&c4";
    private const string FirstTeeth = $"r/4 b3&d4 b3&d4 | r a3&c4 a3&c4 | {EndTeeth}";

    private readonly Song song = new("PlayerGudie", 86, "g a b c d e f#", beatsPerBar: 3) { Hall = 2, Ring = 5, Ceiling = -2.6 };
    private readonly Voice box, comb, clarinet, harp, cello, bass, block;

    private PlayerGudieSong()
    {
        box = song.Add(new Voice(song, "box", FontInstrument.MusicBox) { Pan = 0.05, Room = 0.3, Echo = 0.1, LowCut = 200 });
        comb = song.Add(new Voice(song, "comb", FontInstrument.MusicBox) { Level = -9, Pan = -0.15, Room = 0.3, LowCut = 150 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -4, Pan = -0.2, Room = 0.3, LowCut = 130 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -12, Pan = -0.35, Room = 0.25, LowCut = 150 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -9, Pan = 0.25, Room = 0.25, LowCut = 110 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = 0, Pan = 0.1, Room = 0.1, LowCut = 35 });
        block = song.Add(new Voice(song, "block", FontInstrument.Drums) { Level = -4, Pan = 0.05, Room = 0.3, Looseness = 0 });
    }

    public static Song Write()
    {
        var script = new PlayerGudieSong();
        script.LastNoteIsMissing();
        script.FirstNoteIsMissing();
        script.HighestNoteIsMissing();
        script.OthersLeaveTheGap();
        script.LinesMeet();
        script.NoteSounds();
        script.Form();
        return script.song;
    }

    // A dull knock sounds in place of the missing note. The second time, the box tries again and again, and then slips down into C major.
    private void LastNoteIsMissing()
    {
        song.Harmony.Write(song.Bar(1), "G | D7/F# | C/E | G/D G/D D7 | G | Em | Am | C | G/D G/D D7 | G G G7");
        box.Play(1, First, 0.88).Play(6, $"{Second} | r/8 f#5' r f#' r f'", 0.88);
        comb.Play(1, $"{FirstTeeth} | r b3&d4 b3&d4", 0.74)
            .Play(6, "r/8 e4 g b g e | r e4 a r/4 e4/8 | r g4 c5 g4 e c | r d4 g r f#/4", 0.74);
        cello.Play(6, "g3/2. | a3/4 c4 e | g3/2 e4/4 | d4/2 c4/4 | b3/2.", 0.78);
        bass.Play(1, "g2/2. | f#2 | e2 | d2/2 d/4 | r/2.", 0.78)
            .Play(6, "e2/2 b/4 | a2/2 b/4 | c3/2 c/4 | d3/2 d2/4 | r/2.", 0.78);
        block.Hits(5, 1, Drum.LowBlock, "x.....", 0.9).Hits(10, 1, Drum.LowBlock, "x.x.x.", 0.9);
    }

    // C major has its last note, and the box strikes it three times.
    private void FirstNoteIsMissing()
    {
        song.Harmony.Write(song.Bar(11), "C | G7/B | F/A | C/G C/G G7 | C C Am7");
        box.Play(11, "r/4 e6/2 | d6/4. b5/8 r/4 | a5/4 f6/2 | e6/4. d/8 b5/4 | c6/4> c> c>", 0.9);
        comb.Play(11, "r/4 e4&g e4&g | r d4&f r | r c4&f c4&f | r c4&e b3&f4 | r e4&g e4&g", 0.74);
        harp.Play(11, "r/4 c4/8 e g e | r/8 d4 f d r/4 | r/8 c4 f a f c | r e4 g e f d | c4/8 e g e c a3", 0.62);
        cello.Play(11, "g3/2. | f3/2 r/4 | c4/2. | c4/2 d/4 | e4/2 c/4", 0.76);
        bass.Play(11, "c3/2 g2/4 | b2/2 r/4 | a2/2 a/4 | g2/2 g/4 | c3/4 g2 a", 0.82);
        block.Hits(11, 2, Drum.LowBlock, "x..... | ....x.", 0.9);
    }

    // The clarinet plays the second voice, and so it is alone where the highest note is missing.
    private void HighestNoteIsMissing()
    {
        song.Harmony.Write(song.Bar(16), "D | A7/C# | G/B | D/A D/A A7 | D D D7/F#");
        box.Play(16, "a4/4 f#5/2 | e5/4. c#/8 a4/4 | b4/4 r/2 | f#5/4. e/8 c#/4 | d5/2.", 0.96);
        clarinet.Play(16, "f#4/4 d5/2 | c#5/4. a4/8 e/4 | g4/4 d5/2 | d5/4. c#/8 a4/4 | a4/2 c5/4", 0.74);
        comb.Play(16, "r/4 f#4&a f#4&a | r e4&g e4&g | r/2. | r/4 d4&f# c#4&g | r d4&f# c4&f#", 0.7);
        harp.Play(16, "r/8 d4 f# a f# d | r c#4 e g e c# | r/2. | r/8 d4 f# d e c# | d4 f# a f# d a3", 0.62);
        cello.Play(16, "a3/2 f#/4 | g3/2 e/4 | d3/4 r/2 | a3/2 g/4 | f#3/2 a/4", 0.76);
        bass.Play(16, "d3/2 a2/4 | c#3/2 c#/4 | b2/4 r/2 | a2/2 a/4 | d3/2 f#2/4", 0.84);
        block.Hits(18, 1, Drum.LowBlock, "..x...", 1);
    }

    // The box is silent. The clarinet could play the missing note, but all players stop and knock the beats of the waltz.
    private void OthersLeaveTheGap()
    {
        song.Again(6, 4, at: 21, 0, "box", "comb");
        clarinet.Play(21, Second, 0.96, shift: -12);
        harp.Broken(21, 4, ".12321", 0.68, "e3");
        song.Harmony.Write(song.Bar(25), "G");
        block.Hits(25, 1, Drum.LowBlock, "x.....", 1).Hits(25, 1, Drum.HighBlock, "..x.x.", 0.9).Hits(25, 1, Drum.Castanets, "..x.x.", 0.8);
    }

    // The box plays the first line and the clarinet the second one, until both reach the same end.
    private void LinesMeet()
    {
        song.Harmony.Write(song.Bar(26), "G | D7/F# | C/E | G/D G/D D7");
        box.Play(26, First, 0.96);
        clarinet.Play(26, Second, 0.84, shift: -12);
        comb.Play(26, FirstTeeth, 0.78);
        harp.Broken(26, 4, ".12321", 0.64, "g3");
        cello.Play(26, "d4/2 g3/4 | a3/2 d4/4 | g3/2 c4/4 | d4/2 c4/4", 0.8);
        bass.Play(26, "g2/4 d g | f#2/4 d f# | e2/4 g e | d2/4 d d", 0.86);
    }

    // After one more knock, somebody winds up the box. It repeats the end of the line, and the missing note sounds.
    private void NoteSounds()
    {
        song.Harmony.Write(song.Bar(30), "G | C/E | G/D G/D D7 | G");
        block.Hits(30, 1, Drum.LowBlock, "x.....", 1).Hits(30, 1, Drum.Castanets, "....xxx.xxx.", 0.7);
        box.Play(31, $"{End} | g5/2.", 0.92);
        comb.Play(31, $"{EndTeeth} | b3&d4/2.", 0.72);
        bass.Play(31, "e2/2. | d2/2 d/4 | g1/2.", 0.8);
        cello.Play(33, "b3/2.", 0.66);
        clarinet.Play(33, "d4/2.", 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (11, 0.82), (21, 0.85), (29, 0.9), (31, 0.8), (33, 0.86));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(6, PhraseKind.Theme);
        song.Phrase(11, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(26, PhraseKind.Climax);
        song.Phrase(30, PhraseKind.Ending);

        song.Tap(2, "x..... | x..... | x..... | x.....");
        song.Tap(6, "x..o.. | x...x. | x.x... | x..gx. | x.....");
        song.Tap(11, "....x. | x..ox. | x.x... | x..gx. | x.x...");
        song.Tap(16, "x.x... | x..ox. | x.x... | x..gx. | x.....");
        song.Tap(21, "....x. | x...x. | x.x... | x..gx. | x...x.");
        song.Tap(26, "x.x... | x..ox. | x.x... | x..gx. | x.....");
        song.Tap(31, "x.g... | x...x.");
        song.Finish(33);
    }
}
