namespace Segno.Tools;

/// <summary>
/// The drawing level's song: a folk song with three verses. It has no chords, only single lines. In the second verse the tune becomes the bass of another
/// tune. The last verse begins with both, and goes on where the others closed.
/// </summary>
public sealed class PlayerGudieSong
{
    // The two lines of a verse.
    private const string First = "d5/4. b4/8 g/4 | e5/2 d/4 | c5/4 b4 a | b4/8 a g/4 e | a4/2.";
    private const string Second = "e5/4. d/8 b4/4 | g5/2 a4/4 | b4/8 c5 d/4 f | e5/4. c/8 a4/4";

    // The first line of the other tune, which begins on the last beat with a leap up. It fits above and below the first line of the verse.
    private const string Answer = "r/2 d5/4 | b5/4. g/8 f#/4 | e5/4 d c | d5/4 b g";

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
        script.BassSings();
        script.GoOn();
        script.Form();
        return script.song;
    }

    private void BoxSings()
    {
        song.Harmony.Write(song.Bar(1), "G | C C G/B | Am | G G C | D | C C Em/G | Em Em D/F# | G G G7/B | C C D7 | G");
        box.Play(1, $"{First} | {Second} | g4/2.", 0.82);
        bass.Play(1, "g2/2 b2/4 | c3/2 b2/4 | a2/2. | g2/2 c3/4 | d3/4 a2 b2 | c3/2 g2/4 | e2/2 f#2/4 | g2/2 b2/4 | c3/2 d2/4 | g2/2.", 0.76);
        clarinet.Play(2, "g4/2 g/4 | e4/2. | d4/2 c/4", 0.66).Play(5, "r/4 d4/8 e f# d | g4/2 e/4 | b3/2 d4/4 | d4/2. | g4/2 f#/4 | d4/4 b3 g", 0.74);
        harp.Broken(1, 5, "..0.1.", 0.6, "d4").Broken(6, 5, "..0121", 0.6, "b3");
    }

    // The tune lies below the other lines here, so it changes the chords. Its last note is at home, but the line above it begins the tune in another key.
    private void BassSings()
    {
        song.Harmony.Write(song.Bar(11), "G | Em Em D | C G/B Am | G/B G Em | D7/A | Em Em G/B | C/G C/G D/A | G/B G/D F | C/E C/E D7/A | Eb/G");
        clarinet.Play(11, $"{First} | {Second} | g4/2.", 0.84, shift: -12);
        bass.Play(11, $"{First} | {Second} | g4/2.", 0.82, shift: -24);
        box.Play(11, $"{Answer} | f#5/2 d/4", 0.78);
        box.Play(16, "b5/4. c6/8 d/4 | e6/2 c/4 | d6/4 b5 a | g5/4 e6 c | bb5/4. g/8 eb/4", 0.8);
        harp.Broken(11, 10, ".01210", 0.6, "a4");
    }

    private void GoOn()
    {
        // The bass rises by steps. The tune continues an octave higher, and its highest note gets an unexpected chord.
        song.Harmony.Write(song.Bar(21), "G | E7/G# | Am | G/B G/B C | B7 | Em | Eb Eb D | G G G7/B | C C D7");
        box.Play(21, "d5/4. b4/8 g/4 | e5/4. g#/8 b/4 | c6/4 b5 a | b5/8 a g/4 e", 0.86).Play(25, "r/4 b4/8 d#5 f# a", 0.76).Play(26, Second, 0.84, shift: 12);
        clarinet.Play(21, "b4/4. g4/8 d4/4 | e4/2 g#4/4 | e4/2. | d4/2 e4/4 | f#4/4 d#/2 | e4/4 g/2 | bb4/2 f#/4 | g4/2. | g4/2 f#/4", 0.78);
        bass.Play(21, "g1/2 g/4 | g#/2 g#/4 | a/2 a/4 | b/2 c2/4 | b1/4 b b | e2/2 e/4 | eb/2 d/4 | g1/2 b/4 | c2/2 d/4", 0.8);

        // Where the tune closed before, it begins its second line again, and falls home from the highest note.
        song.Harmony.Write(song.Bar(30), "Em | C C Cm | G/D G/D D7 | G");
        box.Play(30, "e6/4. d/8 b5/4 | g6/2 eb/4 | d6/2 a5/4 | g5/2.", 0.86);
        clarinet.Play(30, "g4/2. | e4/2 g/4 | b4/2 c5/4 | b4/2.", 0.78);
        bass.Play(30, "e2/2 b1/4 | c2/2 c/4 | d/2 d/4 | g1/2.", 0.82);
        // The other tune returns below the first one.
        cello.Play(21, $"{Answer.Replace("g/8", "g#/8")} | f#5/2 b/4", 0.84, shift: -24);
        cello.Play(26, "e3/4 g b | g3/2 a/4 | b3/4 d4/2 | c4/4. e/8 c/4 | b3/8 c4 b3 a g/4 | c4/2 g3/4 | g3/2 f#/4 | d3/2.", 0.74);
        harp.Broken(21, 5, ".01210", 0.62, "g4").Broken(26, 7, "012321", 0.62, "g4");
        brushes.Hits(21, 12, Drum.Snare, "..o.x. | ..o.xo", 0.6).Hits(21, 12, Drum.Kick, "x.....", 0.5);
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
        song.Tap(26, "x...x. | x...x. | x.x.x. | x..gx. | x..gx. | x...x. | x...x.");
        song.Finish(33);
    }
}
