using static Segno.Tools.Drum;

namespace Segno.Tools;

/// <summary>
/// The board game level's song, with twelve eighths in a bar. Two armies fight: one sings a lament in G minor, and the other one a march in G major. Three
/// blows silence a singer, and the other players end the tune. Later, each tune is sung in the key of the other one. The fife of the march is the last
/// player. It sings the lament of its enemies, and both armies join its last three blows, which end on the home note.
/// </summary>
public sealed class TheWarSong
{
    // The lament sinks by steps, leaps up a sixth, and sinks again until the blows end it: "Sleep, soldier, sleep long; dream, soldier, of home".
    private const string Cry = "g5/4. f/4 eb/8 d/4. bb5";
    private const string Lament = $"{Cry} | a/4. g/4 f/8 eb/4. d";
    private const string Blows = "c5/4 a4 f#4";

    // The answer begins on the fourth blow, and leaps up a sixth, too.
    private const string Answer = "d5/2. | bb/2. c6/4 bb5/8 a/4. | g/4 a/8 f#/4. g/2.";

    // The bass rises where the lament sinks.
    private const string Chords = "Gm F7/A Bb Eb | F F Cm Gm/Bb | Am7b5 Am7b5/C F#dim7/Eb D7 D7 D7 | Gm Gm Cm D7 | Eb D7 Gm Gm";
    private const string Ground = "g2/4. a bb eb3 | f/2. c/4. bb2 | a/4 c3 eb d/2. | g2/2. c3/4. d | eb d g2/2.";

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
        script.AllStandUp();
        script.Form();
        return script.song;
    }

    // All players begin the lament together. The enemies call into its long note.
    private void Clash()
    {
        const string question = $"{Cry} | a/4. g/4 a/8 f/2.";
        Lay(1, "g2/4. a bb eb3 | f/2. bb2/4. d3", "Gm F7/A Bb Eb | F F Bb Bb/D", 0.95);
        trumpet.Play(1, question, 1);
        strings.Play(1, question, 1, under: Under.Octave);
        oboe.Play(1, question, 0.95);
        fife.Play(1, $"{Cry} | a/4. g/4 a/8 f/4. d", 0.9, shift: 12);
        trombone.Play(1, "g3/4. a bb eb4 | c/2. f/4. d", 0.95);
        harpsichord.Chords(1, 2, "x..x..x..x..", 0.8, "a3", 4);
        timpani.Play(1, "g2/4. a bb eb3 | f/4. f bb2/8 bb bb d3 d d", 0.9);
        drums.Hits(1, 2, Snare, "X..x.xX..x.x | X..x.xX.xxxx", 0.75).Hits(1, 2, LowTom, "X.....X.....", 0.8).Hits(1, 1, Crash, "x...........", 0.8);
    }

    private void TrumpetFalls()
    {
        Lay(3, Ground, Chords, 0.85);
        trumpet.Play(3, $"{Lament} | {Blows} r/2.", 0.98);
        oboe.Play(3, $"{Lament} | {Blows} r/2. | g/2. a/4 g/8 f#/4. | eb/4. d/4 c/8 bb4/2.", 0.8);
        strings.Play(3, $"{Lament} | {Blows} r/2.", 0.75, under: Under.ChordTone).Play(5, $"r/2. {Answer}", 1, under: Under.Octave);
        trombone.Play(5, "a3/4 c4 eb d/2.", 0.85).Play(7, "r/2. d4/4. bb3", 0.8);
        fife.Play(7, "r/2. d6/4. bb5", 0.8);
        harpsichord.Broken(3, 2, "012321012321", 0.65, "g3").Play(5, "a3&a4/4 c4&c5 eb4&eb5 d4&d5/2.", 0.8).Broken(6, 2, "012321012321", 0.6, "g3");
        timpani.Play(3, "g2/2. bb | f/2. c3 | a2/4 c3 eb d/4. d/8 d d | g2/2. c3/4. d | eb d g2/8 g g g g g", 0.8);
        drums.Hits(3, 2, Snare, "x..x.xx..x.x", 0.5).Hits(5, 1, LowTom, "x.x.x.X.....", 0.85).Hits(6, 2, Snare, "x..x.xx..x.x | x..x.xx.xxxx", 0.5);
        drums.Add(song.Bar(5.5), Notation.Beat, Crash, 0.8);
    }

    // The march begins with a call of children. Its blows rise.
    private void EnemyMarches()
    {
        const string march = "d6/4. b5 e6/4 d/8 b5/4. | c6/4. a5 d6/4 c/8 a5/4. | g/4 b d6 g/2. | g/4 f#/8 e/4. d/4 c/8 b5/4. | a/4 b/8 c6/4 a5/8 g/2.";
        Lay(8, "g2/4. d3 g2 d3 | d a2 d3 a2 | g/4 b d3 g2/2. | c3/4. c g2 b | d3 d g2/2.",
            "G | D7 | G G/B G/D G G G | C G | D7 G", 0.85);
        fife.Play(8, march, 0.92);
        trombone.Play(8, march, 0.88, shift: -24, Under.ChordTone);
        timpani.Play(8, "g2/4. d3 g2 d3 | d a2 d3 a2 | g/4 b d3 g2/4. g/8 g g | c3/4. c g2 b | d3 d g2 g/8 g g", 0.8);
        drums.Hits(8, 2, Snare, "x..xxxx.xx..", 0.65).Hits(10, 1, LowTom, "X.X.X.X.....", 0.85)
            .Hits(11, 2, Snare, "x.xx..x.xx.. | x.xx..x..xxx", 0.65);
        drums.Add(song.Bar(10.5), Notation.Beat, Crash, 0.7);
    }

    // The trombone falls with the strings.
    private void StringsFall()
    {
        Lay(13, Ground, Chords, 0.78);
        strings.Play(13, $"{Lament} | {Blows} r/2.", 1, under: Under.Octave);
        oboe.Play(13, $"{Lament} | {Blows} {Answer}", 0.9);
        trombone.Play(13, "d4/2. d/4. g | f/2. g3 | a/4 c4 eb r/2.", 0.66);
        harpsichord.Broken(13, 2, ".0.1.2.3.2.1", 0.6, "g3").Broken(16, 2, ".0.1.2.3.2.1", 0.55, "g3");
        timpani.Play(13, "g2/2. bb | f/2. c3 | a2/4 c3 eb d/2. | g2/2. c3 | eb/4. d g2/2.", 0.65);
        drums.Hits(13, 2, Snare, "x..x.ox..x.o", 0.5).Hits(15, 1, LowTom, "x.x.x.X.....", 0.7).Hits(16, 2, Snare, "x.....x.....", 0.4);
    }

    // The oboe and the cello sing the lament in the key of the march. The drums fall last.
    private void OboeFalls()
    {
        const string lament = $"g5/4. f#/4 e/8 d/4. b5 | a/4. g/4 f#/8 e/4. d | {Blows}";
        song.Harmony.Write(song.Bar(18),
            "G D7/A G/B Em | D D Am G/B | Am Am/C F#m7b5/E D7 D7 D7 | G G C D7 | Em D7 G G");
        bass.Play(18, "g2/4. a b e3 | d/2. a2/4. b | a/4 c3 e d/2. | g2/2. c3/4. d | e d g2/2.", 0.75, shift: -12);
        oboe.Play(18, $"{lament} r/2.", 0.92);
        cello.Play(18, $"{lament} r/2.", 0.7, shift: -12).Play(20, "r/2. d4/2. | b/2. c5/4 b4/8 a/4. | g/4 a/8 f#/4. g/2.", 0.95);
        fife.Play(22, "r/2. d6/4. b5", 0.5);
        harpsichord.Broken(18, 2, ".0.1.2.3.2.1", 0.55, "g3").Chords(21, 2, "x..x..x..x..", 0.57, "b3");
        timpani.Play(20, "a2/4 c3 e d/2.", 0.5);
        drums.Hits(18, 2, Snare, "x..xxxx..x..", 0.35).Hits(20, 1, LowTom, "x.x.x.x.....", 0.5).Hits(21, 2, Snare, "x..xxxx..x.. | x..x..x.....", 0.35);
    }

    // The cello sings the march in the key of the lament, and the fife answers.
    private void CelloFalls()
    {
        song.Harmony.Write(song.Bar(23), "Gm | D7/F# | Gm Gm/Bb Gm/D Eb Eb Eb | Cm Gm/Bb | Am7b5 D7");
        bass.Play(23, "g2/2. g | f# f# | g/4 bb d3 eb/2. | c bb2 | a d3", 0.7, shift: -12);
        cello.Play(23, "d4/4. bb3 eb4/4 d/8 bb3/4. | c4/4. a3 d4/4 c/8 a3/4. | g/4 bb d4 r/2.", 0.95);
        fife.Play(25, "r/2. g5/2. | g/4 f/8 eb/4. d/4 c/8 bb4/4. | a/4 bb/8 c5/4. a4/2.", 0.65);
        harpsichord.Broken(23, 2, ".0.31..2..1. | .0..1..2..1.", 0.45, "g4");
        timpani.Play(25, "g2/4 bb d3 eb/2.", 0.45);
    }

    // The fife sings the whole lament, and begins it again.
    private void FifeSings()
    {
        song.Harmony.Write(song.Bar(28), $"{Chords} | Gm F7/A Bb Eb | F F Cm Gm/Bb | Am7b5 Am7b5/C D7 G5 G5 G5");
        fife.Play(28, $"{Lament} | {Blows} {Answer} | {Lament}", 0.68);
        fife.Play(35, $"{Blows}' g/2.", 0.72, hold: 0.85);
        bass.Play(28, $"{Ground} | g/4. a bb eb3 | f/2. c/4. bb2", 0.6, shift: -12);
    }

    // Drums come nearer, and all players strike the last three blows together. The last chord has no third, so it belongs to both armies.
    private void AllStandUp()
    {
        const string ground = "a2/4> c3> d> g2/2.>";
        drums.Hits(32, 1, Snare, "......o..o..", 0.35).Hits(33, 2, Snare, "o..o.oo..o.o | o..x.xx.xxxx", 0.35).Hits(35, 1, LowTom, "X.X.X.X.....", 1);
        drums.Hits(35, 1, Snare, "X.X.X.X.....", 0.9).Hits(35, 1, Crash, "x.....x.....", 0.9);
        timpani.Play(34, $"r/2. bb2/8 bb bb bb bb bb | {ground}", 1);
        foreach (var voice in new[] { trumpet, oboe }) voice.Play(35, $"{Blows}> g/2.>", 1);
        strings.Play(35, $"{Blows}> g/2.>", 1, under: Under.Octave);
        trombone.Play(35, ground, 1, shift: 12);
        cello.Play(35, ground, 1);
        bass.Play(35, ground, 1, shift: -12);
        harpsichord.Play(35, "a3&a4/4> c4&c5> d4&d5> g3&d4&g4/2.>", 1);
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
        song.Tap(23, "x..g..x..... | x.....x..x.. | x.x.x.x..... | x........... | x..x..x.....");
        song.Tap(28, "......x..o.. | x.....x..x.. | x.x.x.x..... | x.....x..x.. | x..g..x.....");
        song.Tap(33, "x..g..x..... | x.....x..o.. | x.x.x.x.....");
        song.Finish(36);
    }
}
