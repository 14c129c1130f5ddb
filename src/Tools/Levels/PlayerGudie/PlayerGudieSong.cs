namespace Segno.Tools;

/// <summary>
/// The drawing level's song: a waltz for a music box that has lost one tooth, the home note g5. Each line of the tune leads to this note, and there is a gap.
/// The other players try notes of their own in the gaps. Only the last note of the song is the missing one.
/// </summary>
public sealed class PlayerGudieSong
{
    // The two lines of the tune. The rests at the start of bars 2, 7 and 10 stand in place of the missing note.
    private const string First = "d5/4. e/8 f#/4 | r/4 d5/8 b4 g/4 | e5/4. d/8 c/4 | b4/4 d5/2 | a4/2.";
    private const string Second = "d5/4. e/8 f#/4 | r/4 d5/8 b4 g/4 | c5/4. d/8 e/4 | a5/2 f#/4 | r/2.";
    private const string LastLine = "c5/4. d/8 e/4 | a5/2 f#/4 | g5/2.";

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
        script.BoxPlaysAlone();
        script.ClarinetGuesses();
        script.OthersSing();
        script.AllGuess();
        script.NoteSounds();
        script.Form();
        return script.song;
    }

    // Only a dull knock sounds in the gaps. The low teeth of the box move while the tune rests on a note.
    private void BoxPlaysAlone()
    {
        song.Harmony.Write(song.Bar(1), "D7 | G | C | G/B | A7/C# | D7/C | G/B | Am7 | D7 | G");
        box.Play(1, $"{First} | {Second}", 0.86);
        comb.Play(1, "r/8 f#4 a r/4 a/8 | r/2 b3/8 d4 | r/8 e4 g r/4 g/8 | r/4. g4/8 d g | r/8 e4 g e c#/4", 0.8)
            .Play(6, "r/8 f#4 a r/4 a/8 | r/2 b3/8 d4 | r/8 e4 g r/4 g/8 | r/8 f#4 a c5 r/8 a4", 0.8);
        cello.Play(6, "f#3/2 a/4 | r/4 d4/2 | c4/4 b3 a | f#3/2 c4/4", 0.76);
        bass.Play(1, "d2/2 f#/4 | r/4 g2/2 | c3/2 c/4 | b2/2 b/4 | c#3/2 c#/4 | c3/2 c/4 | r/4 b2/2 | a2/2 e/4 | d2/2 d/4 | r/2.", 0.78);
        block.Hits(2, 1, Drum.LowBlock, "x.....", 0.9).Hits(7, 1, Drum.LowBlock, "x.....", 0.9).Hits(10, 1, Drum.LowBlock, "x.....", 0.9);
    }

    // The clarinet tries a note that is too low. Then it takes the tune, tries a note that is too high, and at last a strange one that it likes.
    private void ClarinetGuesses()
    {
        song.Harmony.Write(song.Bar(11), "Bm | Em | Am | G/B | F | D7/F# | G | Am7 | D7 | Eb");
        box.Play(11, First, 0.86).Play(16, "f#4/4. g/8 a/4 | r/4 b4/8 g d/4 | a4/4. b/8 c5/4 | c5/4 d c", 0.78);
        clarinet.Play(11, "r/2. | e5/4' r/2 | a3/8 c4 e/4 d/8 c | b3/8 d4 g/4 f#/8 d | f4/8 e f/4 c/4", 0.8)
            .Play(16, "d5/4. e/8 f#/4 | a5/4' d5/8 b4 g/4 | c5/4. d/8 e/4 | a5/2 f#/4 | bb4/2.", 0.96);
        comb.Broken(11, 9, ".12..1 | ....12 | .12..1 | ...121 | .12321 | .12..1 | ....12 | .12..1 | .12321", 0.74, "b3");
        cello.Play(16, "a3/2 c4/4 | b3/2 d4/4 | e4/4 d c | f#3/4 a c4 | g3/2.", 0.78);
        bass.Play(11, "b1/2 d2/4 | e2/2 g/4 | a2/2 a/4 | b2/4 g d | f2/2 f/4 | f#2/2 a/4 | g2/2 b/4 | a2/4 g e | d2/2 d/4 | eb2/2.", 0.8);
    }

    // The box is silent. The clarinet has a tune that leaps one step higher in each bar, and so it meets the same gap.
    private void OthersSing()
    {
        song.Harmony.Write(song.Bar(21), "Em | Bm/D | C | Am | B7");
        clarinet.Play(21, "b4/8 c5 b4/4 e5 | b4/8 c5 b4/4 f#5 | b4/8 c5 b4/4 r | a5/4. e/8 c/4 | b4/2.", 0.96);
        cello.Play(21, "g3/2 b/4 | f#3/2 d4/4 | e3/4 g r | c4/2 e/4 | d#4/4 c# b3", 0.82);
        harp.Broken(21, 5, ".12321 | .12321 | .123.. | .12321 | .12321", 0.66, "e3");
        bass.Play(21, "e2/2 e/4 | d2/2 d/4 | c2/2 r/4 | a1/4 c2 a1 | b1/4 c#2 d#", 0.82);
        block.Hits(23, 1, Drum.LowBlock, "....x.", 0.9);
    }

    // Everybody finds the right note, but an octave too low.
    private void AllGuess()
    {
        song.Harmony.Write(song.Bar(26), "D7 | G/B | Am7 | D7");
        box.Play(26, Second, 0.9);
        clarinet.Play(26, "a4/8 b a/4 c5 | g4/4 b/2 | e4/8 f# e/4 a | c5/8 d c/4 a4", 0.78);
        cello.Play(26, "f#3/2 a/4 | g3/4 b/2 | c4/2 e/4 | f#4/4 e d", 0.76);
        comb.Broken(26, 4, ".12..1 | ....12 | .12..1 | .12321", 0.76, "b3");
        harp.Broken(26, 4, ".12321", 0.6, "e3");
        bass.Play(26, "d2/4 c a1 | b1/2 g/4 | a1/4 c2 e | d2/4 d d", 0.84);
    }

    // The box has the last line almost for itself. Below its highest note, the chord darkens before the missing note sounds.
    private void NoteSounds()
    {
        song.Harmony.Write(song.Bar(30), "G | C | Cm6 Cm6 D7 | G");
        block.Hits(30, 1, Drum.LowBlock, "x...x.", 0.95);
        box.Play(31, LastLine, 0.92);
        comb.Play(31, "r/8 e4 g r/4 g/8 | r/8 eb4 g/4 c/4", 0.76);
        bass.Play(31, "c2/2. | c2/2 d/4 | g1/2.", 0.8);
        cello.Play(32, "eb4/2 c/4 | b3/2.", 0.66);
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
        song.Tap(6, "x...o. | x...x. | x..gx. | x...x. | x.....");
        song.Tap(11, "....x. | x...x. | x..gx. | x.x... | x.....");
        song.Tap(16, "x..ox. | x...x. | x..gx. | x...x. | x.....");
        song.Tap(21, "....x. | x...x. | x...o. | x...g. | x.....");
        song.Tap(26, "x..ox. | x.x.x. | x..gx. | x...x. | x...x. | x..gx. | x...x.");
        song.Finish(33);
    }
}
