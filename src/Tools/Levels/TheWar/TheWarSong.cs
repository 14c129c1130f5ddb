using static Segno.Tools.Drum;

namespace Segno.Tools;

/// <summary>
/// The board game level's song, with twelve eighths in a bar. A lament of five bars returns above its own bass without a break. A trombone hunts the lament
/// with the same tune, and is closer behind it each time: a bar, half a bar, a beat, an eighth. Then the lament and its bass change places. At last, all
/// play the lament together.
/// </summary>
public sealed class TheWarSong
{
    // The bass of the sentence sinks for three bars, and rises for two. The three quarters that cross the beat carry the blows.
    private const string Ground = $"{Fall} | {Rise}";
    private const string Fall = $"eb3/2. d/4. c | ab2/1. | {DeepBlows}";
    private const string DeepBlows = "a2/4 c3 eb d/2.";
    private const string Rise = "g2/2. bb/4. c3 | d3/2. d2";
    private const string FallChords = $"{FirstChords} | Ab7 | {BlowChords}";
    private const string FirstChords = "Eb Eb Gm/D Cm";
    private const string BlowChords = "Am7b5 Am7b5/C Adim/Eb D7 D7 D7";
    private const string RiseChords = "Gm Gm Gm/Bb Cm | D7";

    // Semitones by which the third round of the hunt is higher.
    private const int Higher = 2;

    // The bass strikes each beat twice, until the hunter has caught up.
    private const string Gallop = "eb3/8 eb/4 eb/8 eb/4 d/8 d/4 c/8 c/4 | ab2/8 ab/4 ab/8 ab/4 ab/8 ab/4 ab/8 ab/4 | a2/8 a c3 c eb eb d d/8+2"
        + " | g2/8 g/4 g/8 g/4 bb/8 bb/4 c3/8 c/4 | d3/8 d d d d d d d d d d d";

    // The cry leaps up a sixth and sinks by a semitone. Four blows answer it. Their last note lasts until the sigh begins.
    private const string Sentence = $"{Cry} | {Blows}+4. {Sigh} | a4/2. f#";
    private const string Cry = "r/4. bb4 g5/2. | f#5/2. eb5/4 d/8 c/4.";
    private const string Blows = "c5/4 a4 f#4 d5/2.";
    private const string Sigh = "eb5/4 d/8 d/4 c/8 c/4 bb4/8";

    // The second voice moves while the tune holds a note.
    private const string Below = "eb4/4 d/8 eb/4 f/8 g/4. eb | c4/4 bb3/8 c4/4 d/8 eb/4. ab3 | eb4/4 c a3 f#4/4. a | g4/4. g f eb | d4/4. f# a d";

    private readonly Song song = new("TheWar", 138, "g a bb c d eb f", beatsPerBar: 6, pulse: 1.5) { Hall = 2.4, Ring = 5 };
    private readonly Voice oboe, strings, trumpet, harpsichord, trombone, cello, bass, timpani, drums;

    private TheWarSong()
    {
        oboe = song.Add(new Voice(song, "oboe", FontInstrument.Oboe) { Level = 0, Pan = 0.25, Room = 0.3, LowCut = 200 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = 1.3, Pan = 0.15, Room = 0.3, LowCut = 180 });
        trumpet = song.Add(new Voice(song, "trumpet", FontInstrument.Trumpet) { Level = 0.5, Pan = 0.2, Room = 0.3, LowCut = 200 });
        harpsichord = song.Add(new Voice(song, "harpsichord", FontInstrument.Harpsichord) { Level = -4, Pan = -0.1, Room = 0.2, LowCut = 110 });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -0.5, Pan = -0.45, Room = 0.25, LowCut = 90 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -5, Room = 0.15, LowCut = 60 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -2, Room = 0.04, LowCut = 35 });
        timpani = song.Add(new Voice(song, "timpani", FontInstrument.Timpani) { Level = -5, Room = 0.25, LowCut = 50 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -5, Room = 0.15, LowCut = 80, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new TheWarSong();
        script.LayTheGround();
        script.Lament();
        script.Hunt();
        script.ChangePlaces();
        script.End();
        script.BeatTheDrums();
        script.Form();
        return script.song;
    }

    private void LayTheGround()
    {
        Lay(1, Rise, RiseChords);
        Lay(3, Ground, $"{FallChords} | {RiseChords}");
        // The chords follow the notes of the hunter.
        Lay(8, Ground, $"{FirstChords} | Ab7 Abmaj7 | {BlowChords} | D7 D7 Gm/Bb Cm | D7");
        Lay(13, "g3/2. f/4. eb | c3/1. | c3/4 eb c f2/2. | bb2/2. d3/4. eb | f2/2. d2", "Gm Gm Bb/F Eb | Cm6 Cm7 | Cm Cm/Eb F7/C F F F | Bb Bb Bb/D Cm/Eb | F D7");
        // This round is a tone higher. The next one begins a semitone below its last chord.
        Lay(18, Ground, "F F Am/E Dm | Bb Bb7 Bb7 Bb7 | Bm7b5 Bm7b5/D Bdim/F E7 E7 E7 | Am Am Am/C Dm | E7", Higher);
        Lay(23, Ground, $"{FallChords} | {RiseChords}");
        Lay(33, Fall, FallChords);

        void Lay(int bar, string ground, string chords, int shift = 0)
        {
            song.Harmony.Write(song.Bar(bar), chords);
            cello.Play(bar, ground, 0.78, shift);
            bass.Play(bar, ground.Replace("d2", "d3"), 0.78, shift - 12);
        }
    }

    private void Lament()
    {
        PlayGround(1, Rise, 0.72);
        oboe.Play(3, Sentence, 0.8);
        harpsichord.Play(3, Below, 0.7);
    }

    private void Hunt()
    {
        // The trombone is a bar behind, with the same notes an octave lower.
        oboe.Play(8, Sentence, 0.84);
        trombone.Play(9, $"{Cry} | {Blows}+4. {Sigh}", 0.86, shift: -12);
        Ripple(8, 0.44);

        // The trombone is half a bar behind and a third lower. In this round, the sentence is in B flat major.
        const string inMajor = "r/4. d5 bb/2. | a5/2. g/4 f/8 eb/4. | eb5/4 c a4 f5/2.+4. g/4 f/8 f/4 eb/8 eb/4 d/8 | c5/2. a4";
        strings.Play(13, inMajor, 0.96);
        harpsichord.Play(13, inMajor, 0.52);
        trombone.Play(13.5, "r/4. bb3 g4/2. | f4/2. eb/4 d/8 c/4. | c4/4 a3 f d4/2.+4. c/4 bb3/8 bb/4 a/8 a/4 g/8 | f#3/2. r", 0.72);
        harpsichord.Broken(13, 5, "..1..1..1..1", 0.3, "bb3");

        // The trombone is a beat behind. The ends of its lines go along with the tune.
        oboe.Play(18, Sentence, 0.94, Higher);
        strings.Play(18, Sentence, 0.9, Higher);
        trombone.Play(18.25, $"{Cry} | {Blows}+4. bb4/4 a/8 a/4 g/8 g/4 f#/8 | d5/2.+4. r/4.", 0.88, Higher - 12);
        Ripple(18, 0.42, Higher);

        // The trombone is an eighth behind, so that each note of the tune is struck twice.
        strings.Play(23, Sentence, 0.9).Play(23, Sentence, 0.94, shift: 12);
        trombone.Play(23 + 1 / 12.0, $"{Cry} | {Blows}+4. eb5/4 d/8 d/4 c/8 c/4 r/8", 0.94, shift: -12);
        // In the last bar, the trombone has caught up.
        trombone.Play(27, "a3/2. f#", 0.96);
        harpsichord.Play(23, Gallop, 0.7);
        timpani.Play(23, Gallop, 0.8);
    }

    // The low voices play the sentence, and the high ones play its bass.
    private void ChangePlaces()
    {
        song.Harmony.Write(song.Bar(28), "Eb Eb/Bb Gm Cm/G | Ab7/F# Ab7/F# Ab7/Eb Ab/C | Am7b5/C Am7b5 F#dim7 D7 D7 D7 | Gm/D Cm/Eb Gm/D Cm | D7/A D7/F#");
        trombone.Play(28, Sentence, 0.92, shift: -12).Play(28, Sentence, 0.92, shift: -24);
        cello.Play(28, Sentence, 0.9, shift: -24);
        bass.Play(28, Sentence, 0.82, shift: -36);
        strings.Play(28, Ground, 0.6, shift: 36);
        harpsichord.Broken(28, 5, "012343210123", 0.4, "g3");
    }

    private void End()
    {
        var blows = Blows.Replace("d5/2.", "d5/4.");
        strings.Play(33, $"{Cry} | {blows} c | d5/1.", 0.84).Play(33, $"{Cry} | {blows} c | d5/1.", 0.84, shift: 12);
        trumpet.Play(33, $"{Cry} | {blows} f# | g/1.", 0.84);
        trombone.Play(33, $"{Cry} | {blows} f# | g/1.", 0.8, shift: -12);
        Ripple(33, 0.54, isLast: true);
        harpsichord.Play(36, "g3&d4&g4/1.", 0.8);

        song.Harmony.Write(song.Bar(36), "G5");
        cello.Play(36, "g2/1.", 0.8);
        bass.Play(36, "g1/1.", 0.8);
    }

    // The harpsichord breaks the chords of a sentence, and strikes the blows with the bass.
    private void Ripple(int bar, double loudness, int shift = 0, bool isLast = false)
    {
        const string pattern = "012343210123";
        harpsichord.Broken(bar, 2, pattern, loudness, "g3");
        PlayGround(bar + 2, DeepBlows, loudness + 0.2, shift);
        if (!isLast) harpsichord.Broken(bar + 3, 2, pattern, loudness, "g3");
    }

    // The harpsichord plays the bass in octaves.
    private void PlayGround(int bar, string ground, double loudness, int shift = 0) =>
        harpsichord.Play(bar, ground, loudness, shift).Play(bar, ground, loudness, shift + 12);

    private void BeatTheDrums()
    {
        const string blows = "x.x.x.x.....", march = "x..x.ox..xoo", gallop = "xo.xo.xo.xo.";
        drums.Hits(3, 2, LowTom, "x.....x.....", 0.4).Hits(5, 1, LowTom, blows, 0.5).Hits(6, 2, LowTom, "x.....x..o..", 0.42);
        // The drums strike the blows of both the tune and the hunter.
        drums.Hits(8, 2, LowTom, "x.....x..x..", 0.46).Hits(10, 2, LowTom, blows, 0.55).Hits(12, 1, LowTom, "x..x..x..x..", 0.44);
        drums.Hits(13, 2, LowTom, "x..o..x..x..", 0.46).Hits(15, 1, LowTom, "x.x.x.x.x.x.", 0.55).Hits(16, 1, LowTom, "x.....x..o..", 0.5);
        drums.Hits(17, 1, MidTom, "XoooooXxxxxx", 0.6).Hits(32, 1, MidTom, "ooooooxxxxxx", 0.6);
        drums.Hits(18, 2, Snare, march, 0.5).Hits(20, 1, LowTom, "x.xxxxxx.x..", 0.7).Hits(21, 2, Snare, march, 0.5);
        drums.Hits(23, 2, Snare, gallop, 0.55).Hits(25, 1, LowTom, "xxxxxxxx....", 0.75).Hits(26, 1, Snare, gallop, 0.55).Hits(27, 1, Snare, "XoooooXxxxxx", 0.55);
        drums.Hits(28, 2, LowTom, "x..x..x..x..", 0.6).Hits(30, 1, LowTom, blows, 0.7).Hits(31, 1, LowTom, "x..x..x..x..", 0.6);
        drums.Hits(33, 2, Snare, march, 0.55).Hits(35, 1, LowTom, blows, 0.7);
        foreach (var bar in new[] { 18, 23, 28, 33, 36 }) drums.Add(song.Bar(bar), Notation.Beat, Crash, 0.6);
        const string roll = "d3/8 d d d d d";
        timpani.Play(17, $"r/2. {roll}", 0.7).Play(20, $"{DeepBlows} | g2/4. g g g | d3/4. d d d", 0.7, Higher);
        timpani.Play(32, $"{roll} {roll}", 0.7).Play(35, $"{DeepBlows} | g2/1.", 0.8);
    }

    private void Form()
    {
        song.Dynamics((1, 0.82), (3, 0.9), (18, 0.86), (23, 0.9), (33, 0.96));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(18, PhraseKind.Climax);
        song.Phrase(23, PhraseKind.Bridge);
        song.Phrase(28, PhraseKind.Variation, crown: true);
        song.Phrase(33, PhraseKind.Climax);

        song.Tap(1, "......x..... | x.....x.....");
        song.Tap(3, "x.....x..o.. | x.....x..x.. | x.x.x.x..... | ...x..x..x.. | x.....x.....");
        song.Tap(8, "x..g..x..o.. | x.....x..x.. | x.x.x.x..... | x.x.x.x..x.. | x..g..x.....");
        song.Tap(13, "......x..o.. | x.....x..x.. | x.x.x.x.x.x. | x..x..x..x.. | x.....x.....");
        song.Tap(18, "x..g..x..... | x.....x..x.. | x.x.x.x..x.. | x.....x..x.. | x..g..x.....");
        song.Tap(23, "x.....x..... | x..g..x..... | x.x.x.x..... | x.....x..o.. | x.....x.....");
        song.Tap(28, "......x..... | x.....x..x.. | x.x.x.x..... | ...x..x..x.. | x..g..x.....");
        song.Tap(33, "x.....x..... | x.....x..x.. | x.x.x.x.....");
        song.Finish(36);
    }
}
