using static Segno.Tools.Drum;

namespace Segno.Tools;

/// <summary>
/// The board game level's song, with twelve eighths in a bar. Its bass repeats the same five bars throughout. The tune above it ignores their seams: its
/// phrases are seven, eight, seven, four and five bars long. The same fall by a semitone returns above other bars of the bass, and so above other chords.
/// </summary>
public sealed class TheWarSong
{
    private const int GroundBars = 5;

    // The repeated bass line. Three quarters cross the beat in its last bar.
    private const string Ground = "g2/2. bb/4. c3 | d3/2. d2 | eb3/2. d/4. c | ab2/1. | a2/4 c3 eb d/2.";
    private const string GroundChords = "Gm Gm Gm/Bb Cm | D7 | Eb Eb Gm/D Cm | Ab7 | Am7b5 Am7b5/C Adim/Eb D7 D7 D7";

    // The cry leaps up a sixth and falls back by a semitone. The fall also fits the first two bars of the bass.
    private const string Cry = "g5/2. | f#5/2. eb5/4 d/8 c/4.";

    // The tune falls where the bass climbs. Its long note lasts until the next bar, above the first note of the bass.
    private const string Sobs = "c5/4 a4 f#4 d5/2.+4. eb5/4 d/8 d/4 c/8 c/4 bb4/8";

    // The second voice moves while the tune holds a note.
    private const string Below = "eb4/4 d/8 eb/4 f/8 g/4. eb | c4/4 bb3/8 c4/4 d/8 eb/4. ab3 | eb4/4 c a3 f#4/4. a | g4/4. g f eb | d4/4. f# a d";

    private readonly Song song = new("TheWar", 138, "g a bb c d eb f", beatsPerBar: 6, pulse: 1.5) { Hall = 2.4, Ring = 5 };
    private readonly Voice oboe, strings, trumpet, harpsichord, trombone, cello, bass, timpani, drums;

    private TheWarSong()
    {
        oboe = song.Add(new Voice(song, "oboe", FontInstrument.Oboe) { Level = 0, Pan = 0.15, Room = 0.3, LowCut = 200 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = 1.3, Pan = -0.1, Room = 0.3, LowCut = 180 });
        trumpet = song.Add(new Voice(song, "trumpet", FontInstrument.Trumpet) { Level = 0.5, Pan = 0.2, Room = 0.3, LowCut = 200 });
        harpsichord = song.Add(new Voice(song, "harpsichord", FontInstrument.Harpsichord) { Level = -4, Pan = -0.25, Room = 0.2, LowCut = 110 });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -6, Pan = -0.2, Room = 0.25, LowCut = 90 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -5, Room = 0.15, LowCut = 60 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -2, Room = 0.04, LowCut = 35 });
        timpani = song.Add(new Voice(song, "timpani", FontInstrument.Timpani) { Level = -5, Room = 0.25, LowCut = 50 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -5, Room = 0.15, LowCut = 80, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new TheWarSong();
        script.Repeat();
        script.Lament();
        script.BreakTheStorm();
        script.Fight();
        script.BeatTheDrums();
        script.Form();
        return script.song;
    }

    private void Repeat()
    {
        for (var bar = 1; bar < 36; bar += GroundBars)
        {
            song.Harmony.Write(song.Bar(bar), GroundChords);
            cello.Play(bar, Ground, 0.78);
            bass.Play(bar, Ground.Replace("d2", "d3"), 0.78, shift: -12);
        }

        song.Harmony.Write(song.Bar(36), "G");
        cello.Play(36, "g2/1.", 0.8);
        bass.Play(36, "g1/1.", 0.8);
        harpsichord.Play(1, "g2&g3/2. bb2&bb3/4. c3&c4 | d3&d4/2. d2&d3", 0.72);
    }

    private void Lament()
    {
        oboe.Play(3, $"r/4. bb4 {Cry} | {Sobs} | a4/2. f#", 0.8)
            .Play(8, "bb4/4. eb5 g eb | gb5/4. eb/4 d/8 c/2.", 0.78);
        harpsichord.Play(3, Below, 0.7).Play(8, "bb3/4. eb4 g bb3/4 c4/8 | c4/4. ab3/4 bb/8 c4/4. eb", 0.7);

        // The oboe leaps to the same e flat four times. Three times, the note sinks by a semitone, and the first and the third wait until the ground begins again.
        // The last one stays, and the storm breaks. In the middle, the leap becomes an octave, and the fall takes two bars.
        song.Harmony.Write(song.Bar(11), "Eb/G Gm Gm/Bb Cm");
        oboe.Play(10, "g4/2. eb5/2.+4. d5/4. bb4/4 a/8 g/4. | f#4/4. eb5 d/4 c/8 a4/4. | g4/2. g5 | gb5/2. f", 0.8)
            .Play(15, "eb5/4 c a4 eb5/2. | d5/2. bb4/4. g | f#4/4. a eb5/2.", 0.8);
        harpsichord.Play(10, "eb4/4 c a3 f#4/4. a | g4/4. g/4 f/8 d/4. eb | c4/4. f# f# d | bb3/4. eb4 bb c5 | c5/4 bb4/8 ab/4. c5 ab4", 0.66)
            .Play(15, "c5/4 a4 f# f#/4 g/8 a/4. | bb4/4. g d eb | c4/4. f# a/2.", 0.66);
    }

    private void BreakTheStorm()
    {
        strings.Play(17, "r/2. d4/8 f# a c5 eb c", 0.84).Play(18, $"bb4/2. {Cry} | {Sobs} | a4/4. d5 f# a | bb5/2. g/4. eb | f#5/2.+4. r/4.", 0.88);
        trombone.Play(18, Below, 0.8).Play(23, "g4/4 f/8 eb/4 f/8 g/4. bb | c4/4 eb/8 c/4 eb/8 ab/4. r", 0.82);
        harpsichord.Broken(18, 7, "012343210123", 0.5, "g3");
    }

    private void Fight()
    {
        harpsichord.Play(25, "a2&a3/4 c3&c4 eb3&eb4 d3&d4/2. | g2&g3/2. bb2&bb3/4. c3&c4", 0.74);
        oboe.Play(25, "c5/4 a4 f# d5/2. | bb4/2. d5/4. eb", 0.78);

        // For four bars, the same bass carries B flat major.
        song.Harmony.Write(song.Bar(27), "Bb/D | Eb Eb Bb/D Cm7 | Ab | F7/A F7/C F7/Eb D D D");
        trumpet.Play(27, "bb4/2. g5/4. f | g5/2. f/4. eb | c5/4. eb/4 f/8 ab/4. g | f5/4 eb c f#/2.", 0.88);
        strings.Play(27, "d4/4. f bb4 d5 | bb4/2. d5/4. g4 | ab4/4. c5 eb4 c5 | c5/4 a4 a a/2.", 0.74);

        // The strings play the last cry in octaves. The trumpet answers them, and joins them for three quarters.
        const string end = "c5/4 a4 f#4 d5/4.";
        const string last = $"bb4/2. {Cry} | {end} c | b4/1.";
        strings.Play(31, "g5/4. bb/4 a/8 g/4. eb | f#5/2. eb/4 d/8 c/4.", 0.94).Play(33, last, 0.78).Play(33, last, 0.84, shift: 12);
        trumpet.Play(31, $"bb4/4. g4 d5 c5 | c5/1 a4/8 a/4. | g4/2. bb4/4. eb5 | c5/2. c/4 bb4/8 ab/4. | {end} f# | g5/1.", 0.84);
        trombone.Play(31, "d4/4 c/8 d/4 eb/8 d/4. eb | a3/4. d4 f#/2.", 0.84).Play(33, Below[..Below.IndexOf("| g4", StringComparison.Ordinal)], 0.86).Play(36, "d4/1.", 0.84);
        harpsichord.Broken(27, 9, "012343210123", 0.54, "g3").Play(36, "g3&b3&d4&g4/1.", 0.8);
    }

    private void BeatTheDrums()
    {
        // All drums join the three quarters that cross the beat.
        for (var bar = GroundBars; bar < 36; bar += GroundBars)
            drums.Hits(bar, 1, LowTom, "x.x.x.x.....", bar < 20 ? 0.5 : 0.7);
        drums.Hits(3, 2, LowTom, "x.....x.....", 0.4).Hits(6, 4, LowTom, "x.....x..o..", 0.42).Hits(17, 1, MidTom, "ooooooxxxxxx", 0.6);
        drums.Hits(18, 2, Snare, "x..x.ox..xoo", 0.5).Hits(21, 4, Snare, "x..x.ox..xoo", 0.5).Hits(28, 2, Snare, "x..x.ox..xoo", 0.5).Hits(31, 4, Snare, "x..x.ox..xoo", 0.55);
        foreach (var bar in new[] { 18, 23, 28, 31, 36 }) drums.Add(song.Bar(bar), Notation.Beat, Crash, 0.6);
        timpani.Play(17, "d3/8 d d d d d d d d d d d", 0.7).Play(21, "g2/4. g g g | d3/4. d d d", 0.7).Play(31, "g2/4. g g g | d3/4. d d d", 0.74).Play(35, "r/2. d3/8 d d d d d | g2/1.", 0.8);
    }

    private void Form()
    {
        song.Dynamics((1, 0.74), (3, 0.8), (10, 0.74), (13, 0.8), (16, 0.7), (17, 0.8), (18, 0.92), (24.9, 0.94), (25, 0.84), (27, 0.88), (31, 0.94), (36, 0.96));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(10, PhraseKind.Variation, crown: true);
        song.Phrase(18, PhraseKind.Climax);
        song.Phrase(25, PhraseKind.Bridge);
        song.Phrase(27, PhraseKind.Variation, crown: true);
        song.Phrase(31, PhraseKind.Climax);

        song.Tap(1, "......x..... | x.....x.....");
        song.Tap(3, "x.....x..o.. | x.....x..x.. | x.x.x.x..... | ...x..x..x.. | x.....x..... | x..o..x..x.. | x..x..x.....");
        song.Tap(10, "......x..... | ...x..x..... | x..g..x..... | x.....x..... | x.....o..... | x.x.x.x..... | x.....x..x.. | x..g..x.....");
        song.Tap(18, "x.....x..... | x..g..x..... | x.x.x.x..... | ...x..x..x.. | x..x..x..... | x..g..x..... | x.....x.....");
        song.Tap(25, "x.x.x.x..... | x.....o.....");
        song.Tap(27, "......x..x.. | x..g..x..... | x..x..x..... | x.x.x.x.....");
        song.Tap(31, "x..x..x..... | x..g..x..... | x.....x..... | x.....x..x.. | x.x.x.x.....");
        song.Finish(36);
    }
}
