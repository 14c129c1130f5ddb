using static Segno.Tools.Drum;

namespace Segno.Tools;

/// <summary>
/// The board game level's song, with twelve eighths in a bar. One sentence of five bars returns above its own bass, and only its end changes: the oboe plays
/// it first, then the strings, and at last everyone. Once, an answer takes its place, which rises by a semitone where the sentence sinks, and shares the
/// four blows of its third bar. Once, a tune of peace is heard in major. Once, a lone trumpet plays the sentence, and the note that always sinks stays.
/// </summary>
public sealed class TheWarSong
{
    private const int SentenceBars = 5;

    // The bass of the sentence sinks for three bars, and rises for two. The three quarters that cross the beat carry the blows.
    private const string Ground = $"{Fall} | {Rise}";
    private const string Fall = $"eb3/2. d/4. c | ab2/1. | {DeepBlows}";
    private const string DeepBlows = "a2/4 c3 eb d/2.";
    private const string Rise = "g2/2. bb/4. c3 | d3/2. d2";
    private const string FallChords = "Eb Eb Gm/D Cm | Ab7 | Am7b5 Am7b5/C Adim/Eb D7 D7 D7";
    private const string RiseChords = "Gm Gm Gm/Bb Cm | D7";

    // The cry leaps up a sixth and sinks by a semitone. Four blows answer it.
    private const string Cry = "r/4. bb4 g5/2. | f#5/2. eb5/4 d/8 c/4.";
    private const string Blows = "c5/4 a4 f#4 d5/2.";
    private const string Sigh = "eb5/4 d/8 d/4 c/8 c/4 bb4/8 | a4/2. f#";

    // The answer to the cry.
    private const string Reply = "r/4. g4 d5/2. | eb5/2. c/4 bb4/8 ab/4.";

    // A tune of peace in B flat major, with a bass of its own. It is heard once.
    private const string Peace = "r/4. bb4 eb5 g | f/2. d/4 eb/8 f/4. | g/4. eb a4/4 c5/8 eb/4. | d/2. bb4/4. c5 | d/2. f#";
    private const string PeaceGround = "eb3/2. eb/4. g | d/2. bb2 | c3 f2 | bb/2. a/4. g | d3/2. d2";
    private const string PeaceChords = "Eb | Bb/D | Cm7 Cm7 Cm7 F7 | Bb Bb Bb Gm | D7";

    // The last note of the blows lasts until the sigh begins.
    private const string Sentence = $"{Cry} | {Blows}+4. {Sigh}";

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
        script.Storm();
        script.Hope();
        script.End();
        script.BeatTheDrums();
        script.Form();
        return script.song;
    }

    private void Repeat()
    {
        Lay(1, Rise, RiseChords);
        // The bass falls silent for half a bar before the trumpet begins.
        // While the trumpet's note stays, the bass stops.
        for (var bar = 3; bar < 33; bar += SentenceBars)
        {
            if (bar == 13) Lay(bar, PeaceGround, PeaceChords);
            else Lay(bar, bar == 23 ? Ground.Replace("d2", "r") : bar == 28 ? Ground.Replace("ab2/1.", "ab2/2. r") : Ground, $"{FallChords} | {RiseChords}");
        }

        Lay(33, Fall, FallChords);

        void Lay(int bar, string ground, string chords)
        {
            song.Harmony.Write(song.Bar(bar), chords);
            cello.Play(bar, ground, 0.78);
            bass.Play(bar, ground.Replace("d2", "d3"), 0.78, shift: -12);
        }
    }

    private void Lament()
    {
        PlayGround(1, Rise, 0.72);
        oboe.Play(3, Sentence, 0.8).Play(8, $"{Cry} | {Blows}+4. eb5/4 d/8 d/4 eb/8 eb/4 g/8 | f#5/2. a", 0.82);
        harpsichord.Play(3, Below, 0.7);
        Ripple(8, 0.44);
        strings.Play(8, Below, 0.56);

        oboe.Play(13, Peace, 0.84);
        strings.Play(13, Peace, 0.5, shift: -12);
        harpsichord.Play(13, Peace, 0.6);
        harpsichord.Broken(13, 5, "..1..1..1..1", 0.5, "bb3");
    }

    private void Storm()
    {
        // The sighs lie higher this time.
        strings.Play(18, $"{Cry} | {Blows} | r/4. bb5/4 a/8 a/4 g/8 g/4 a/8 | f#5/2. d", 0.92);
        trombone.Play(18, Below, 0.76);
        Ripple(18, 0.5);

        // The strings answer high above the whole band. Then the bass is alone.
        const string fury = "eb3/2. d/4. c | ab2/2. ab";
        trombone.Play(23, fury, 0.9).Play(25, Blows, 0.9, shift: -12);
        timpani.Play(23, $"{fury} | {DeepBlows}", 0.8);
        PlayGround(23, $"{fury} | {DeepBlows}", 0.8);
        strings.Play(23, $"{Reply} | {Blows}", 0.94, shift: 12).Play(25, Blows, 0.94);
    }

    private void Hope()
    {
        // The high note stays, and the blows turn to major.
        song.Harmony.Write(song.Bar(29), "Abmaj7 | F7/A F7/C F7/Eb Bb/D Bb/D Bb/D");
        trumpet.Play(28, Sentence.Replace("f#5", "g5").Replace("f#4", "f4"), 0.86);
    }

    private void End()
    {
        var blows = Blows.Replace("d5/2.", "d5/4.");
        strings.Play(33, $"{Cry} | {blows} c | d5/1.", 0.84).Play(33, $"{Cry} | {blows} c | d5/1.", 0.84, shift: 12);
        trumpet.Play(33, $"{Cry} | {blows} f# | g/1.", 0.84);
        trombone.Play(33, Below[..Below.IndexOf("| g4", StringComparison.Ordinal)], 0.86).Play(36, "g3/1.", 0.86);
        Ripple(33, 0.54, isLast: true);
        harpsichord.Play(36, "g3&d4&g4/1.", 0.8);

        song.Harmony.Write(song.Bar(36), "G5");
        cello.Play(36, "g2/1.", 0.8);
        bass.Play(36, "g1/1.", 0.8);
    }

    // The harpsichord breaks the chords of a sentence, and strikes the blows with the bass.
    private void Ripple(int bar, double loudness, bool isLast = false)
    {
        const string pattern = "012343210123";
        harpsichord.Broken(bar, 2, pattern, loudness, "g3");
        PlayGround(bar + 2, DeepBlows, loudness + 0.2);
        if (!isLast) harpsichord.Broken(bar + 3, 2, pattern, loudness, "g3");
    }

    // The harpsichord plays the bass in octaves.
    private void PlayGround(int bar, string ground, double loudness) => harpsichord.Play(bar, ground, loudness).Play(bar, ground, loudness, shift: 12);

    private void BeatTheDrums()
    {
        // The drums join the blows, except for the trumpet's.
        foreach (var bar in new[] { 5, 10, 20, 25, 35 }) drums.Hits(bar, 1, LowTom, "x.x.x.x.....", bar < 20 ? 0.5 : 0.7);
        drums.Hits(3, 2, LowTom, "x.....x.....", 0.4).Hits(6, 4, LowTom, "x.....x..o..", 0.42).Hits(11, 2, LowTom, "x.....x..o.. | x..x..x..x..", 0.44);
        drums.Hits(17, 1, MidTom, "ooooooxxxxxx", 0.6).Hits(32, 1, MidTom, "ooooooxxxxxx", 0.6);
        drums.Hits(18, 2, Snare, "x..x.ox..xoo", 0.5).Hits(21, 4, Snare, "x..x.ox..xoo", 0.5).Hits(33, 2, Snare, "x..x.ox..xoo", 0.55);
        foreach (var bar in new[] { 18, 23, 33, 36 }) drums.Add(song.Bar(bar), Notation.Beat, Crash, 0.6);
        const string roll = "d3/8 d d d d d d d d d d d";
        timpani.Play(17, roll, 0.7).Play(20, $"{DeepBlows} | g2/4. g g g | d3/4. d d d", 0.7).Play(32, roll, 0.7).Play(35, $"{DeepBlows} | g2/1.", 0.8);
    }

    private void Form()
    {
        song.Dynamics((1, 0.74), (3, 0.8), (12.9, 0.84), (13, 0.74), (16, 0.74), (17, 0.8), (18, 0.92),
            (25.9, 0.96), (26, 0.7), (28, 0.8), (32, 0.84), (33, 0.96));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(18, PhraseKind.Climax);
        song.Phrase(23, PhraseKind.Bridge);
        song.Phrase(28, PhraseKind.Variation, crown: true);
        song.Phrase(33, PhraseKind.Climax);

        song.Tap(1, "......x..... | x.....x.....");
        song.Tap(3, "x.....x..o.. | x.....x..x.. | x.x.x.x..... | ...x..x..x.. | x.....x.....");
        song.Tap(8, "x..g..x..o.. | x.....x..x.. | x.x.x.x..... | ...x..x..x.. | x..g..x.....");
        song.Tap(13, "......x..o.. | x.....x..... | x..x..x..x.. | x.....x..x.. | x.....x.....");
        song.Tap(18, "x..g..x..... | x.....x..x.. | x.x.x.x..... | ...x..x..x.. | x..g..x.....");
        song.Tap(23, "x.....x..... | x..g..x..... | x.x.x.x..... | x.....x..o.. | x...........");
        song.Tap(28, "......x..... | x.....x..x.. | x.x.x.x..... | ...x..x..x.. | x..g..x.....");
        song.Tap(33, "x.....x..... | x.....x..x.. | x.x.x.x.....");
        song.Finish(36);
    }
}
