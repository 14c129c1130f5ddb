namespace Segno.Tools;

/// <summary>
/// The drawing level's song: a folk song with three verses, whose tune is always the same. Each verse has other players and other chords. After each line,
/// another player echoes its beginning. The last line is sung twice, and the second time its strange note does not want to end.
/// </summary>
public sealed class PlayerGudieSong
{
    // The two lines of the verse, which begin alike. The second one ends with a note from another scale and the way home.
    private const string First = "d5/4. b4/8 g/4 | e5/2 d/4 | c5/4 b4 a | b4/8 a g/4 e | a4/2.";
    private const string Second = "d5/4. b4/8 g/4 | e5/2 d/4 | b4/8 c5 d/4 f | e5/4. c/8 a4/4 | g4/2.";

    // A second tune that fits below the first line. It begins on the last beat with a leap up.
    private const string Below = "r/2 d4/4 | b4/4. g#/8 f#/4 | e4/4 d c | d4/4 b3 g | f#3/2 b/4";

    private readonly Song song = new("PlayerGudie", 86, "g a b c d e f#", beatsPerBar: 3) { Hall = 2, Ring = 5, Ceiling = -2.6 };
    private readonly Voice box, clarinet, harp, cello, bass, brushes;

    private PlayerGudieSong()
    {
        box = song.Add(new Voice(song, "box", FontInstrument.MusicBox) { Pan = 0.05, Room = 0.3, Echo = 0.1, LowCut = 200 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -6, Pan = -0.2, Room = 0.3, LowCut = 130 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -9, Pan = -0.35, Room = 0.25, LowCut = 150 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -9, Pan = 0.25, Room = 0.25, LowCut = 110 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = 0, Pan = 0.1, Room = 0.1, LowCut = 35 });
        brushes = song.Add(new Voice(song, "brushes", FontInstrument.Brushes) { Level = -8, Pan = 0.2, Room = 0.15, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new PlayerGudieSong();
        script.BoxSings();
        script.ClarinetSings();
        script.AllSing();
        script.Form();
        return script.song;
    }

    private void BoxSings()
    {
        song.Harmony.Write(song.Bar(1), "G | C | Am | Em | D | G | C | G7 | C C D7 | G");
        box.Play(1, $"{First} | {Second}", 0.82);
        bass.Play(1, "g2/2 b2/4 | c3/2 b2/4 | a2/2 c3/4 | e2/2 g2/4 | d2/2 a2/4 | g2/2 b2/4 | c3/2 b2/4 | g2/2 b2/4 | c3/2 d2/4 | g2/2.", 0.76);
        clarinet.Play(5, "a4/4. f#/8 d/4", 0.7).Play(7, "g4/2. | d4 | g4/2 f#/4 | d4/4. b3/8 g/4", 0.7);
    }

    // The clarinet sings the first line, with the box above it, and the box sings the second one. The last note is at home, but its chord is not.
    private void ClarinetSings()
    {
        song.Harmony.Write(song.Bar(11), "G | C | Am | Em | D | G/B | Am Am G | G7/B | C C D7 | Eb");
        clarinet.Play(11, "d4/4. b3/8 g/4 | e4/2. | c4/4 b3 a | b3/8 a g/4 e | a3/2.", 0.9)
            .Play(16, "g3/2 b/4 | c4/2 b3/4 | d4/2 b3/4 | e4/4. c/8 a3/4 | g3/2.", 0.9);
        bass.Play(11, "g2/2 d2/4 | c2/2 g2/4 | a2/2 e2/4 | e2/2 b1/4 | d2/2 d/4 | b1/2 d2/4 | a1/2 g/4 | b1/2 d2/4 | c2/2 d/4 | eb2/2.", 0.78);
        box.Play(11, "r/2 d5/4 | g5/2 e/4 | e5/4 d c | b4/4 e5 g | a5/4. f#/8 d/4", 0.82)
            .Play(16, "d5/4. b4/8 g/4 | e5/2 d/4 | d5/8 e f/4 b | c6/4 g5 f# | bb5/4. g/8 eb/4", 0.82);
    }

    private void AllSing()
    {
        song.Harmony.Write(song.Bar(21), "G | E7/G# | Am | G/B G/B C | B7 | Em | C C G/B | G G G7/B | C C D7");
        box.Play(21, $"{First} | {Second[..Second.LastIndexOf('|')].Replace("e5/2", "g5/2")}", 0.88, shift: 12);
        cello.Play(21, Below, 0.8).Play(26, "g3/2 b/4 | g3/2. | d4/2. | g3/2 a/4", 0.74);
        clarinet.Play(25, "r/4 a4/8 f# d#/4 | b4/4 g/2 | e4/2 g/4 | g4/2. | g4/2 f#/4", 0.76);
        bass.Play(21, "g1/2 g/4 | g#/2 g#/4 | a/2 a/4 | b/2 c2/4 | b1/4 b b | e2/2 d/4 | c2/2 b1/4 | g1/2 b/4 | c2/2 d/4", 0.8);

        // The note from the other scale gets its own chord at last.
        song.Harmony.Write(song.Bar(30), "G7 | Bb Bb F/A | C C D7 | G");
        box.Play(30, "b5/8 c6 d/4 f/1 | e6/4. c/8 a5/4 | g5/2.", 0.9);
        clarinet.Play(30, "g4/2. | bb4/2 a/4 | g4/2 f#/4 | b4/2.", 0.78);
        cello.Play(30, "d4/2. | d4/2 c/4 | e4/2 c/4 | d4/2.", 0.76);
        bass.Play(30, "g1/2 g/4 | bb1/2 a/4 | c2/2 d/4 | g1/2.", 0.84);
        harp.Broken(21, 10, ".01210", 0.6, "g4").Broken(31, 2, "012321", 0.62, "g4");
        brushes.Hits(21, 10, Drum.Snare, "..o.x. | ..o.xo", 0.6).Hits(21, 12, Drum.Kick, "x.....", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (11, 0.82), (21, 0.84), (26, 0.87), (33, 0.84));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(6, PhraseKind.Theme);
        song.Phrase(11, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(26, PhraseKind.Climax);
        song.Phrase(30, PhraseKind.Ending);

        song.Tap(2, "x..... | x..... | x..... | x.....");
        song.Tap(6, "x...o. | x...x. | x.o.x. | x...x. | x.....");
        song.Tap(11, "....x. | x..... | x.g.x. | x.x.x. | x.....");
        song.Tap(16, "x..ox. | x...x. | x.g.x. | x.g.x. | x.....");
        song.Tap(21, "....x. | x..... | x...x. | x.g.x. | x.o...");
        song.Tap(26, "x...x. | x...x. | x.x.x. | x..gx. | x.g.x. | x...x. | x...x.");
        song.Finish(33);
    }
}
