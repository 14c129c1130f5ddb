using static Segno.Tools.Drum;

namespace Segno.Tools;

/// <summary>
/// The board game level's song, with twelve eighths in a bar. Two armies fight: one sings a lament, and the other one a mocking march. Three blows silence
/// whoever sings the lament. The fourth blow belongs to another player, who can lead the tune to another key. The fife of the march is the last player. It
/// sings the lament of its enemies, and only its last blow is the home note.
/// </summary>
public sealed class TheWarSong
{
    // Every statement of the lament begins with these bars. The tune leaps up a sixth and sinks by a semitone.
    private const string Cry = "r/4. bb4 g5/2. | f#5/2. eb5/4 d/8 c/4.";
    private const string Blows = "c5/4 a4 f#4";

    // The answer leaps up a sixth from the fourth blow, and sinks by a semitone, too.
    private const string Answer = "d5/2. | bb/2. a/4 g/8 f/4.";

    // The taunt is a call of children.
    private const string Taunt = "a5/4. f# b/4 a/8 f#/4.";

    // The enemies mock the long notes of the lament.
    private const string Mockery = "r/2. c4/4 bb3/8 g/4.";

    private readonly Song song = new("TheWar", 138, "g a bb c d eb f", beatsPerBar: 6, pulse: 1.5) { Hall = 2.4, Ring = 5 };
    private readonly Voice trumpet, strings, oboe, cello, harpsichord, bass, fife, trombone, timpani, drums;

    private TheWarSong()
    {
        trumpet = song.Add(new Voice(song, "trumpet", FontInstrument.Trumpet) { Level = 1, Pan = 0.2, Room = 0.3, LowCut = 200 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = 1, Pan = 0.15, Room = 0.3, LowCut = 180 });
        oboe = song.Add(new Voice(song, "oboe", FontInstrument.Oboe) { Level = -1, Pan = 0.25, Room = 0.3, LowCut = 200 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -3, Room = 0.2, LowCut = 60 });
        harpsichord = song.Add(new Voice(song, "harpsichord", FontInstrument.Harpsichord) { Level = -5, Pan = 0.1, Room = 0.2, LowCut = 110 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -2, Room = 0.04, LowCut = 35 });
        fife = song.Add(new Voice(song, "fife", FontInstrument.Flute) { Level = -0.8, Pan = -0.25, Room = 0.35, LowCut = 200 });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -1, Pan = -0.45, Room = 0.25, LowCut = 90 });
        timpani = song.Add(new Voice(song, "timpani", FontInstrument.Timpani) { Level = -5, Room = 0.25, LowCut = 50 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -4, Pan = -0.1, Room = 0.15, LowCut = 80, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new TheWarSong();
        script.Clash();
        script.TrumpetFalls();
        script.EnemyMarches();
        script.StringsFall();
        script.OboeFalls();
        script.CelloFalls();
        script.FifeSings();
        script.Form();
        return script.song;
    }

    // All players strike at once. The march mocks, and the lament answers with the same two notes.
    private void Clash()
    {
        const string answer = "d5/4. d d d | a/2. f#";
        Lay(1, "d3/4. a2 d3 a2 | d3/2. d2", "D | D7", 0.95);
        fife.Play(1, $"{Taunt} | a5/4. a a f#", 0.95).Play(1, $"{Taunt} | a5/4. a a f#", 0.7, shift: 12);
        trombone.Play(1, $"{Taunt} | a5/2. f#", 1, shift: -24, Under.ChordTone);
        trumpet.Play(1, answer, 1);
        strings.Play(1, answer, 1).Play(1, answer, 1, shift: 12);
        oboe.Play(1, answer, 0.95);
        harpsichord.Chords(1, 2, "x..x..x.xx..", 0.9, "a3", 4);
        timpani.Play(1, "d3/4. a2 d3/8 d d a2/4. | d3/4. d d/8 d d d d d", 0.95);
        drums.Hits(1, 2, Snare, "X..x..X.xx.. | X..x..Xxxxxx", 0.75).Hits(1, 2, LowTom, "X.....X.....", 0.8).Hits(1, 2, Crash, "x...........", 0.8);
    }

    private void TrumpetFalls()
    {
        Lay(3, "eb3/2. d/4. c | ab2/2. ab/4. ab | a2/4 c3 eb d/2. | g/4. f eb d | c/2. d",
            "Eb Eb Gm/D Cm | Ab7 | Am7b5 Am7b5/C F#dim7/Eb D7 D7 D7 | Gm Gm/F Eb Bb/D | Cm D7", 0.85);
        trumpet.Play(3, $"{Cry} | {Blows} r/2.", 0.95);
        oboe.Play(3, $"{Cry} | {Blows} r/2. | r/4. d5 c bb4 | g/2. a", 0.85);
        strings.Chords(3, 2, "x.xx.xx.xx.x", 0.6, "g3", 4);
        strings.Play(5, $"r/2. {Answer} | eb/2. d", 0.95, under: Under.Octave);
        foreach (var (voice, shift) in new[] { (trombone, 0), (fife, 24) })
            voice.Play(3, $"{Mockery} | ab3/4 gb/8 eb/4. r/2.", 0.8, shift).Play(7, "r/2. c4/4 a3/8 f#/4.", 0.8, shift);
        harpsichord.Broken(3, 2, "012343210123", 0.7, "g3").Play(5, "a3&a4/4 c4&c5 eb4&eb5 d4&d5/2.", 0.85).Broken(6, 2, "012343210123", 0.65, "g3");
        timpani.Play(3, "eb3/4. eb d c | ab2 ab ab ab | a2/4 c3 eb d/4. d/8 d d | g2/4. f3 eb d | c c d2 d/8 d d", 0.85);
        drums.Hits(3, 2, Snare, "x.xx.xx.xx.x", 0.55).Hits(5, 1, LowTom, "x.x.x.X.....", 0.85).Hits(6, 2, Snare, "x..x.xx..xxx", 0.5);
        drums.Add(song.Bar(5.5), Notation.Beat, Crash, 0.8);
    }

    // The second half of the march ends in the key from which the lament begins again.
    private void EnemyMarches()
    {
        const string march = $"{Taunt} | g/4. e a/4 g/8 e/4. | f#/4 a c6 d/2. | b5/4 c6/8 d/4. c/4 bb5/8 a/4. | bb/4 c6/8 d/4. f/2.";
        Lay(8, "d3/4. a2 d3 a2 | c3 g2 c3 g2 | d3/4 f a d/2. | g2/4. b f c3 | bb2 f bb/2.", "D | C | D F Am D D D | G F | Bb", 0.85);
        fife.Play(8, march, 0.92);
        trombone.Play(8, march, 0.88, shift: -24, Under.ChordTone);
        timpani.Play(8, "d3/4. a2 d2 a2 | c3 g2 c3 g2 | d3/4 f a d/4. d/8 d d | g2/4. d f c3 | bb2 f bb bb/8 bb bb", 0.8);
        drums.Hits(8, 2, Snare, "x..xxxx.xx..", 0.65).Hits(10, 1, LowTom, "X.X.X.X.....", 0.85)
            .Hits(11, 1, Snare, "x.xx..x.xx..", 0.65).Hits(12, 1, Snare, "x.xx..x..xxx", 0.7);
        drums.Add(song.Bar(10.5), Notation.Beat, Crash, 0.7);
    }

    // The third blow is lower, and opens a major key. The answer rises in it. The trombone falls with the strings.
    private void StringsFall()
    {
        const string verse = $"{Cry} | c5/4 a4 f r/2.";
        Lay(13, "eb3/2. d/4. c | bb2/2. f | a2/4 c3 eb d/2. | eb/2. f2/4. a | bb/2. a",
            "Eb Eb Gm/D Cm | Ebm/Bb F7 | F7/A F7/C F7/Eb Bb/D Bb/D Bb/D | Eb Eb F F7/A | Bb A7", 0.8);
        strings.Play(13, verse, 1).Play(13, verse, 0.98, shift: 12);
        oboe.Play(15, "r/2. d5/2. | bb/2. a/4 bb/8 c6/4. | d/2. c#", 0.72);
        trombone.Play(13, $"{Mockery} | bb3/4 gb/8 eb/4. r/2. | a3/4 c4 eb r/2.", 0.66);
        harpsichord.Broken(13, 2, ".0.1.2.3.2.1", 0.6, "g3").Broken(16, 2, "0.12.13.12.1", 0.6, "g3");
        timpani.Play(13, "eb3/2. d/4. c | bb2/2. f | a2/4 c3 eb d/2. | eb/2. f2/4. a | bb/2. a", 0.7);
        drums.Hits(13, 2, Snare, "x..x.ox..xoo", 0.5).Hits(15, 1, LowTom, "x.x.x.X.....", 0.7);
    }

    // The oboe and the cello sing above the drone of the march. Their blows rise, but the march takes the fourth one and ends in its own key. The drums fall
    // last.
    private void OboeFalls()
    {
        song.Harmony.Write(song.Bar(18), "Gm/D | D D7b9 | D7b9 D | G A7 | D");
        bass.Play(18, "d2/1. | d | d | g1/2. a | d2/4. a1 d2/2.", 0.75);
        cello.Play(18, "r/4. g3 bb/2. | a/2. c4/4 bb3/8 a/4. | a/4 c4 d r/2.", 0.7);
        oboe.Play(18, $"{Cry} | c5/4 eb f# r/2.", 0.92);
        fife.Play(20, "r/2. a5/2. | b/4 c6/8 d/4. e/4 d/8 c#/4. | d/4. a5 d/2.", 0.62);
        harpsichord.Broken(18, 2, ".0.1.2.3.2.1", 0.6, "g3").Chords(21, 2, "...x.....x.. | ...x........", 0.5, "g3");
        timpani.Play(18, "d3/4. d2 d3 d2 | d3 d2 d3 d2 | d3/4 d d d/2.", 0.6);
        drums.Hits(18, 2, Snare, "x..xxxX.xx..", 0.4).Hits(20, 1, LowTom, "x.x.x.x.....", 0.5)
            .Hits(21, 1, Snare, "x.xx..x.xx..", 0.4).Hits(22, 1, Snare, "x..x........", 0.4);
    }

    // The fife is alone with the taunt, and with the two notes that all players struck in the second bar.
    private void CelloFalls()
    {
        song.Harmony.Write(song.Bar(23), "Cm7 Cm7/Bb | Ab7 | Fm Fm/Ab Fm/C Db Db Db | Db | D7");
        bass.Play(23, "c3/2. bb2 | ab/2. ab/4. ab | f/4 ab c3 db/2. | db/2. ab2 | d3/2. d", 0.7, shift: -12);
        cello.Play(23, "r/4. bb3 g4/2. | gb/2. eb/4 db/8 c/4. | c/4 ab3 f r/2.", 0.83);
        harpsichord.Broken(23, 2, ".0..1..2..1.", 0.5, "g4");
        timpani.Play(25, "f2/4 ab c3 db/2.", 0.5);
        fife.Play(25, "r/2. db5/2.", 0.62).Play(26, Taunt, 0.6, shift: -13).Play(27, "a4/2. f#", 0.62);
    }

    // The lament begins with the home note in the bass for the first time, and the bass falls with its blows. The answer ends in a long fall. In the last
    // statement, the tune loses notes, and the bass falls silent at the first blow.
    private void FifeSings()
    {
        song.Harmony.Write(song.Bar(28),
            "Gm Gm Eb Cm | D7 D7 Cm Ab | F#dim7/Eb Am7b5/C F#dim/A D7 D7 D7 | Gm Gm Cm Bb/D | Am7b5 D7 | Eb Gm/D | Ab7 Ab7/Eb | Am7b5 Am7b5 D7 G5 G5 G5");
        fife.Play(28, $"{Cry} | {Blows} {Answer} | eb/4 d/8 c/4. bb4/4 a/8 f#/4.", 0.65);
        fife.Play(33, $"r/4. bb4 g5/2. | f#/2. r | {Blows}' g/2.+1.", 0.68, hold: 0.85);
        bass.Play(28, "g3/2. eb/4 d/8 c/4. | d/2. c/4. ab2 | eb3/4 c a2 d3/2. | g2/2. c3/4. d | a2/2. d3 | eb/2. d | ab2 eb3 | a2/4 r/1+4", 0.6, shift: -12);
    }

    // The cello and the bass play the same line.
    private void Lay(int bar, string ground, string chords, double loudness)
    {
        song.Harmony.Write(song.Bar(bar), chords);
        cello.Play(bar, ground, loudness);
        bass.Play(bar, ground.Replace("d2", "d3"), loudness, shift: -12);
    }

    private void Form()
    {
        song.Phrase(1, PhraseKind.Climax);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(18, PhraseKind.Variation);
        song.Phrase(23, PhraseKind.Bridge);
        song.Phrase(28, PhraseKind.Theme, crown: true);
        song.Phrase(33, PhraseKind.Ending);

        song.Tap(1, "......x..... | x.....x.....");
        song.Tap(3, "x.....x..o.. | x.....x..x.. | x.x.x.x..... | x.....x..x.. | x.....x.....");
        song.Tap(8, "x..x..x..x.. | x..x..x..x.. | x.x.x.x..... | x..x..x..x.. | x..g..x.....");
        song.Tap(13, "......x..o.. | x.....x..x.. | x.x.x.x..... | x.....x..x.. | x.....x.....");
        song.Tap(18, "x..g..x..... | x.....x..x.. | x.x.x.x..... | x..x..x..x.. | x..g..x.....");
        song.Tap(23, "x..g..x..... | x.....x..x.. | x.x.x.x..... | x..g..x..... | x.....x.....");
        song.Tap(28, "......x..o.. | x.....x..x.. | x.x.x.x..... | x.....x..x.. | x.....x.....");
        song.Tap(33, "x..g..x..o.. | x.....x..... | x.x.x.x.....");
        song.Finish(36);
    }
}
