using static Segno.Tools.Drum;

namespace Segno.Tools;

/// <summary>
/// The drawing level's song: a waltz for a music box that has lost one tooth, the note g5. The accompaniment plays on through the gaps. In the second half of
/// the waltz, the neighbouring teeth sound instead. A siciliana in A major needs no g. Later, the whole waltz returns at double speed. Only the last note of
/// the song is a g5.
/// </summary>
public sealed class PlayerGudieSong
{
    // "Turn, oh turn with me, round (and) round, sing my (song)". Both words in brackets fall on the missing note.
    private const string Waltz = "b5/2 d/4 | d6/4. c/8 b5/4 | e/4. r/8 a/4 | c6/2 a5/4";
    private const string WaltzChords = $"G | G7/F | {CloseChords}";
    private const string CloseChords = "C6/E | D7";
    private const string WaltzTeeth = $"g3/4 b3&d4 b3&d4 | f3 b3&d4 b3&d4 | {CloseTeeth}";
    private const string CloseTeeth = "e3/4 g3&c4 g3&c4 | d3 f#3&c4 f#3&c4";
    private const string WaltzBass = "g2/2. | f | e | d";

    // The second voice of the waltz rises while the bass falls.
    private const string SecondVoice = "d4/4 e f | g/2 a/4 | g/2 e/4";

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
        script.NoteIsMissing();
        script.NeighbourSounds();
        script.ClarinetHelps();
        script.NothingIsMissing();
        script.OthersLeaveTheGap();
        script.DanceSpeedsUp();
        script.NoteSounds();
        script.Form();
        return script.song;
    }

    // A dull knock sounds in place of the missing note.
    private void NoteIsMissing()
    {
        song.Harmony.Write(song.Bar(1), $"{WaltzChords} | G");
        box.Play(1, $"{Waltz} | r/4 b5 d6", 0.88);
        comb.Play(1, $"{WaltzTeeth} | g3 b3&d4 b3&d4", 0.74);
        block.Hits(3, 1, LowBlock, "...x..", 0.8).Hits(5, 1, LowBlock, "x.....", 0.95);
        harp.Play(5, "r/4 g4/8 b d5 b4", 0.5);
    }

    // The notes c, b and a lead to the gap again, twice. First the tooth above it sounds, and then the tooth below it. The tune ends an octave too high.
    private void NeighbourSounds()
    {
        song.Harmony.Write(song.Bar(6), "Am | E7/G# | Am | D7 | G");
        box.Play(6, "c6/4 b5 a | g#/2> e6/4 | c b5 a | f#/2> d6/4 | g/2.", 0.9);
        clarinet.Play(6, "e5/4 d c | b4/2 d5/4 | e d c | a4/2 c5/4 | b4 d5 b4", 0.62);
        harp.Chords(6, 5, "..x.x.", 0.6, "g3");
        bass.Play(6, "a2/2. | g# | a | d3 | g2/2.", 0.8);
    }

    // The clarinet helps out with the missing note, two octaves too low. It is too early, then in time, and then too late.
    private void ClarinetHelps()
    {
        song.Harmony.Write(song.Bar(11), $"{WaltzChords} | G G E7/G#");
        box.Play(11, $"{Waltz} | r/4 b5 d6", 0.9);
        comb.Play(11, $"{WaltzTeeth} | g3 b3&d4 b3&d4", 0.7);
        clarinet.Play(11, "r/4. g3/8' r/4 | r/2. | r/4. g3/8' r/4 | r/2. | r/8 g3/4 g/8 g#/4", 0.85);
        cello.Play(11, $"{SecondVoice} | f#4/4 d c | b3/2 b/4", 0.8);
        bass.Play(11, $"{WaltzBass} | g2/2 g#/4", 0.82);
        block.Hits(15, 1, LowBlock, "x.....", 0.9);
    }

    // The last bar leads back to G major.
    private void NothingIsMissing()
    {
        song.Harmony.Write(song.Bar(16), "A | D | A/C# F#m | E7 A | D7");
        box.Play(16, "e5/8. f#/16 g#/8 a/4 c#6/8 | f#/4 e/8 d/4 f#/8 | e/4 c#/8 a5/4 c#6/8 | b5/8. c#6/16 g#5/8 a/4. | f#/8 a c6 f#/4.", 0.92);
        harp.Broken(16, 5, "0.1210", 0.66, "e3");
        cello.Play(16, "c#4/4. e | f#/2. | e/4. c# | d c# | c/2.", 0.76);
        bass.Play(16, "a2/4. a | d3 d | c# f#2 | e a | d3/2.", 0.8);
    }

    // The clarinet sings the waltz and leaves the gap, too. The box plays the second voice above it. Only here, the way home leads through C minor.
    private void OthersLeaveTheGap()
    {
        song.Harmony.Write(song.Bar(21), "G | G7/F | C6/E | Cm/Eb Cm/Eb D7 | G G D7");
        clarinet.Play(21, Waltz, 1, shift: -12);
        box.Play(21, SecondVoice, 0.7, shift: 24).Play(24, "eb6/4 d c | b5/4. a/8 b c6", 0.7);
        harp.Chords(21, 5, "..x.x.", 0.62, "g3");
        bass.Play(21, "g2/2. | f | e | eb/2 d/4 | g/2 d/4", 0.8);
        block.Hits(23, 1, LowBlock, "...x..", 0.8).Hits(25, 1, LowBlock, "x.....", 1).Hits(25, 1, HighBlock, "..x.x.", 0.6);
    }

    // Each bar contains two bars of the waltz.
    private void DanceSpeedsUp()
    {
        song.Harmony.Write(song.Bar(26), "G G7/F | C6/E D7 | G Am | E7/G# Am | D7 G");
        box.Play(26, "b5/4 d/8 d6/8. c/16 b5/8 | e/8. r/16 a/8 c6/4 a5/8 | r b d6 c b5 a | g#/4 e6/8 c b5 a | f#/4 d6/8 g/4.", 0.85);
        // A note for the way to the diamond. It must not be the missing one.
        box.Add(song.Bar(26 + 2 / 3.0), Notation.Beat / 2, Notation.Pitch("f5"), 0.72);
        clarinet.Play(26, "d4/8 e f g/4 a/8 | g/4 e/8 f# d c | b3/4. e4/8 d c | b3/4 d4/8 e d c | a3/4 c4/8 b3/4.", 0.7);
        harp.Chords(26, 5, ".xx.xx", 0.5, "g3");
        bass.Play(26, "g2/4. f | e d | g a | g# a | d3 g2", 0.8);
        block.Hits(28, 1, LowBlock, "x.....", 0.9);
    }

    // The way home climbs one note higher, and then the missing note sounds.
    private void NoteSounds()
    {
        song.Harmony.Write(song.Bar(31), $"{CloseChords} | G");
        box.Play(31, "e5/4. r/8 a/4 | c6/4 d a5 | g/2.", 0.85);
        comb.Play(31, CloseTeeth, 0.74);
        bass.Play(31, "e2/2. | d", 0.7);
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
