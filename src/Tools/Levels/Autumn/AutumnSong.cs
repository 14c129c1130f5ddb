namespace Segno.Tools;

/// <summary>The autumn level's song: a jig and five variations, each of which is another dance. In the end the jig returns.</summary>
public sealed class AutumnSong
{
    // The jig leaps up a fifth and turns down again. Each later leap is higher or lower.
    private const string Jig = "d5/4 d/8 a/4. | g5/8 f e f/4 d/8 | c5/4 c/8 g/4. | f5/8 e d e/4 c/8";
    private const string Home = "d5/4 d/8 b/4. | a5/8 g f g/4 e/8 | d5/4 g/8 e/4 c#/8 | d5/4. a4/8 b c5";

    // The jig leaps up, the polska falls down to the same d each time: by a fifth, a sixth, a seventh and an octave.
    private const string Polska = "a5/4. a/8 d/4 | f5/8 e f g a/4 | bb5/4. bb/8 d5/4 | g5/8 f e g bb/4 | c6/4. c/8 d5/4 | d6/2 d5/4 | e5/8 f g e c#/4 | d5/2 r/4";

    // Bars with three notes and bars with two notes alternate.
    private const string Galliard = "f5/4 f/8 c6/4. | c6/8 bb5 a bb/4 g/8 | a5/4 g f/8 a | g5/4. c/8 d e | f5/4 f/8 bb d6/4 | c6/8 bb5 a c6/4 a5/8 | bb5/4 a g/8 f | a5/8 g e c#/4.";

    // The turn of the jig comes first, and the leap follows. Each step lasts two quarters. A bar has three, so every second bar begins within a step.
    private const string Courante = "d5/8 c d/4 a/2 g/4 e f/8 e f/4 c6/4. a5/8 bb/2 g/8 f g/4 d6/2 c/4 bb5";

    private const string Tarantella = "d5/4 d/8 a/4. | g5/8 f d e d c | f5/4 f/8 c6/4. | bb5/8 ab f g f eb | eb5/4 eb/8 c6/4. | db6/4 bb5/8 ab/4 f/8 | g5/4 g/8 db6/4. | c#6/4. r";

    // The leap of the jig becomes a fourth, then a sixth, and lands on the highest note of the song.
    private const string Reel = "a5/4 a/8 d6/4. | d6/8 c bb5 f/4. | g5/4 g/8 c6/4. | c6/8 b5 a e/4. | f5/4 f/8 d6/4. | eb6/2 bb5/4 | c#6/4 bb5/8 a/4. | g5/4. a4/8 b c#5";

    private readonly Song song = new("Autumn", 132, "d e f g a b c", beatsPerBar: 3, pulse: 1.5) { Hall = 1.8, EchoBeats = 1.5, Ring = 4.5 };
    private readonly Voice recorder, fiddle, guitar, accordion, wind, kick, drums, bass;

    private AutumnSong()
    {
        recorder = song.Add(new Voice(song, "recorder", FontInstrument.Recorder) { Level = 0, Pan = -0.1, Room = 0.3, Echo = 0.06, LowCut = 250 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -2, Pan = 0.15, Room = 0.25, LowCut = 180 });
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.SteelGuitar) { Level = -8, Pan = -0.25, Room = 0.12, Air = 2, LowCut = 90, Dip = 3 });
        accordion = song.Add(new Voice(song, "accordion", FontInstrument.Accordion) { Level = -13, Pan = 0.3, Room = 0.2, LowCut = 160, Dip = 4 });
        wind = song.Add(new Voice(song, "wind", new SynthInstrument(Patch.Rise)) { Level = -17, Room = 0.3, LowCut = 250, Looseness = 0 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = -1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -4, Room = 0.12, LowCut = 90, Looseness = 2 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = 0, Room = 0.03, LowCut = 35, Duck = 0.3 });
    }

    public static Song Write()
    {
        var script = new AutumnSong();
        script.Open();
        script.PlayJig();
        script.PlayPolska();
        script.PlayGalliard();
        script.PlayCourante();
        script.PlayTarantella();
        script.PlayReel();
        script.Chase();
        script.End();
        script.Beat();
        script.Form();
        return script.song;
    }

    // The players call each other with the first notes of the jig.
    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "Dm | Am | F | Am");
        recorder.Play(1, "d5/4 d/8 a/4. | r/2. | f5/4 f/8 c6/4. | a5/4. a4/8 b c5", 0.82);
        fiddle.Play(1, "r/2. | a4/4 a/8 e5/4. | r/2. | r", 0.82);
        Strum(1, 2, "x.....", 0.66);
        Strum(4, 1, "x.....", 0.66);
        bass.Play(3, "f2/2. | a1", 0.7);
    }

    // The bass walks down while the tune leaps up.
    private void PlayJig()
    {
        song.Harmony.Write(song.Bar(5), "Dm Dm/C | G/B | C C/Bb | F/A Am | G/B G | Am C | Gm/Bb A7 | Dm Dm/F");
        recorder.Play(5, Jig, 0.84).Play(9, Home, 0.84);
        guitar.Chords(5, 7, "x.xx.x | x..x..", 0.74, "a3", 2).Chords(12, 1, "..x.x.", 0.74, "a3", 2);
        bass.Play(5, "d2/4. c | b1/4. g | c2/4. bb1 | a1/4. a | b1/4. g | a1/4. c2 | bb1/4. a | d2/4. f", 0.76);
    }

    // The fiddle leads. Its dance steps on the first and the third quarter. From bar 17, the bass climbs by semitones to the close.
    private void PlayPolska()
    {
        song.Harmony.Write(song.Bar(13), "Dm | F/A | Gm Gm Gm/F | C7/E | D7/F# | Gm Gm E7/G# | A7 | Dm Dm C");
        fiddle.Play(13, Polska, 0.86);
        recorder.Play(13, "d5/4 r/2", 0.8).Play(20, "r/2 c5/8 e", 0.8);
        accordion.Play(15, "d4/2. | c | c | bb3/2 b/4 | c#4/2. | d/2 e/4", 0.66);
        guitar.Chords(13, 7, "..x.x.", 0.8, "a3", 2);
        bass.Play(13, "d2/2 f/4 | a2/2 f/4 | g2/2 f/4 | e2/2 c/4 | f#2/2 f#/4 | g/2 g#/4 | a2/2 a1/4 | d2/2 c/4", 0.8);
    }

    private void PlayGalliard()
    {
        song.Harmony.Write(song.Bar(21), "F | Bb Gm/Bb | F/A Gm/Bb F/C | C C/E | Bb/D Bb/D Bb | F/A F | Gm F/A Gm/Bb | A7 A7/E");
        recorder.Play(21, Galliard, 0.86);
        fiddle.Play(21, "a4/4. f | d5/4. bb4 | c5/4 bb4 a | e4/4. g | d5/2 f/4 | a4/2. | d5/4 c bb4 | e5/4. g4", 0.62);
        Strum(21, 8, "x.x.x. | x..x..", 0.78);
        bass.Play(21, "f1/4 a f | bb1/4. bb | a1/4 bb c2 | c2/4. e | d2/4 f bb1 | a1/4. f2 | g1/4 a bb | a1/4. e2", 0.8);
    }

    // The fiddle repeats the turn while the recorder holds its high note.
    private void PlayCourante()
    {
        song.Harmony.Write(song.Bar(29), "Bb Bb F | F C/E C/E | Dm Dm F/A | F/A Gm Gm | C C G/B | G/B F/A Gm | Dm/F | A7");
        recorder.Play(29, Courante, 0.86).Play(35, "a5/8 g a/4 d | e5/4. a4/8 b c#5", 0.8);
        fiddle.Play(29, "bb4/2 c5/8 bb4 c5/4 c/2 a4 f5/8 e f/4 d/2 e g/8 f g/4 a d5", 0.54).Play(35, "a4/2. | g", 0.54);
        guitar.Broken(29, 8, "0.1.2. | 1.2.1.", 0.74, "f3");
        bass.Play(29, "bb1/2 f2 e d a1 g c2 b1 a/4 g", 0.64).Play(35, "f1/2. | a", 0.66);
        wind.Add(song.Bar(35), song.BarLength * 2, 60, 0.8);
    }

    // Each repeat is a minor third higher. The last d flat is held as c sharp, which leads home. Everybody stops for the upbeat of the next dance.
    private void PlayTarantella()
    {
        song.Harmony.Write(song.Bar(37), "Dm Dm/F | Gm C7 | Fm Fm/Ab | Bbm Eb7 | Ab Ab/Eb | Bbm Bbm/Ab | Gm7b5 Gm7b5/Db | A7");
        fiddle.Play(37, Tarantella, 0.86);
        recorder.Play(44, "r/4. e5/8 f g", 0.82);
        guitar.Chords(37, 7, ".xx.xx", 0.8, "a3", 2);
        accordion.Chords(37, 7, "x..x..", 0.7, "f3", 2);
        bass.Play(37, "d2/4. f/4 d/8 | g1/4. c2/4 e/8 | f2/4. ab/4 f/8 | bb1/4. eb2/4 g/8 | ab1/4. eb2/4 c/8 | bb1/4. ab/4 f/8 | g1/4. db2/4 bb1/8 | a1/4. r", 0.8);
    }

    // The recorder holds the second half of each bar, in which the fiddle runs. Both stop on E flat major.
    private void PlayReel()
    {
        song.Harmony.Write(song.Bar(45), "Dm Dm/F | Bb Bb/D | C C/E | Am Am/C | Bb Gm/Bb | Eb Eb Eb/G | A7 A7/C# | A7/E A7");
        recorder.Play(45, Reel, 0.9);
        fiddle.Play(45, "f5/4. f/8 e d | d5/4. d/8 c bb4 | e5/4. e/8 d c | c5/4. a4/8 b c5 | d5/4. d/8 f g | g5/2 eb/4 | e5/4. c#/8 d e | c#5/2.", 0.7);
        Strum(45, 5, "x.xx.x", 0.8);
        Strum(50, 1, "x...x.", 0.9);
        Strum(51, 2, "x.xx.x", 0.8);
        accordion.Chords(45, 8, "x..x..", 0.7, "f3", 2);
        bass.Play(45, "d2/4. f | bb1/4. d2 | c2/4. e | a1/4. c2 | bb1/4. bb | eb2/2 g/4 | a1/4. c#2 | e2/4. a1", 0.82);
    }

    // The fiddle runs while the recorder holds its high notes. The last line of the jig sounds an octave higher.
    private void Chase()
    {
        song.Harmony.Write(song.Bar(53), "Bb Bb/F | C Dm | F F/A | G/B C | G/B G | F C | Gm/Bb A7 | Dm Dm/F");
        recorder.Play(53, "d5/4 d/8 d6/4. | g5/8 f e f/4 d/8 | c5/4 c/8 c6/4. | f5/8 e d e/4 c/8", 0.86)
            .Play(57, "g5/4 g/8 d6/4. | f6/8 e d e/4 c/8 | d6/4 g/8 e/4 c#/8 | d6/4. a5/8 g e", 0.88);
        fiddle.Play(53, "f4/4. d5/8 c bb4 | c5/4 c/8 a4/4 f/8 | a4/4. c5/8 bb4 a | g4/4. g | g4/4. d5/8 c b4 | c5/4 a4/8 c5/4 g4/8 | bb4/4. e5 | f5/4. a4", 0.68);
        Strum(53, 7, "x.xx.x", 0.82);
        Strum(60, 1, "x.xx..", 0.82);
        accordion.Play(53, "f4/2. | e/4. f | f/4. c | d/4. e | d/2. | a/4. g | g/4. e | f/2.", 0.66);
        bass.Play(53, "bb1/4. f2 | c2/4. d | f2/4. a1 | b1/4. c2 | b1/4. g | f1/4. c2 | bb1/4. a | d2/4. f", 0.82);
    }

    // The jig closes in major, by way of the chord on which the reel stopped.
    private void End()
    {
        song.Harmony.Write(song.Bar(61), "D/F# D | Eb | A7 A7/E | D");
        recorder.Play(61, "d5/4 d/8 a/4. | g5/8 f eb bb/4 g/8 | e5/4 e/8 c#6/4. | d6/2.", 0.86);
        fiddle.Play(61, "a4/4. f# | bb4/4. eb5 | c#5/4. g | f#5/2.", 0.6);
        Strum(61, 4, "x.xx.x | x.xx.x | x.xx.x | x.....", 0.8);
        bass.Play(61, "f#2/4. d | eb2/4. eb | a1/4. e2 | d2/2.", 0.8);
    }

    // Most drums begin and stop within a dance, so that the dances flow into each other.
    private void Beat()
    {
        drums.Hits(2, 10, Drum.LowTom, "X..x..", 0.55).Hits(7, 6, Drum.LowBongo, "..x.xo", 0.5).Hits(12, 11, Drum.Tambourine, "..x.x.", 0.4)
            .Hits(20, 12, Drum.Castanets, "x.x.x. | x..x.x", 0.4).Hits(24, 5, Drum.LowTom, "X..x.. | X.x.x.", 0.55);
        kick.Hits(14, 7, Drum.Kick, "x...x.", 0.7).Hits(21, 8, Drum.Kick, "x..... | x..x..", 0.7).Hits(36, 8, Drum.Kick, "x..x..", 0.75).Hits(45, 16, Drum.Kick, "x..x..", 0.75)
            .Hits(61, 4, Drum.Kick, "x.....", 0.75);
        drums.Hits(38, 6, Drum.Tambourine, "xoxxox", 0.45).Hits(40, 4, Drum.LowTom, "X..x..", 0.5).Hits(45, 18, Drum.LowTom, "X..x..", 0.5)
            .Hits(47, 3, Drum.LowBongo, "..x.xo", 0.5).Hits(51, 8, Drum.LowBongo, "..x.xo", 0.5).Hits(53, 10, Drum.Tambourine, "..x..x", 0.45)
            .Hits(50, 1, Drum.Crash, "x.....", 0.7);
    }

    // Strums chords as on open strings: their middle note sounds an octave lower.
    private void Strum(double bar, int bars, string pattern, double loudness)
    {
        int[] before = [];
        foreach (var step in Notation.Steps(pattern, bars, song.BarLength))
        {
            var start = song.Bar(bar) + step.Start;
            before = song.Harmony.At(start).Voicing(before, Notation.Pitch("a3"), 3);
            foreach (var pitch in new[] { before[1] - 12, before[0], before[2] }) guitar.Add(start, step.Length, pitch, loudness * song.Accent(start));
        }
    }

    private void Form()
    {
        song.Dynamics((1, 0.84), (5, 0.8), (13, 0.78), (21, 0.82), (28.9, 0.82), (29, 0.78), (36.9, 0.8), (37, 0.84), (45, 0.86), (53, 0.88), (61, 0.82), (64, 0.72));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Intro);
        song.Phrase(37, PhraseKind.Variation, crown: true);
        song.Phrase(45, PhraseKind.Climax);
        song.Phrase(53, PhraseKind.Climax);
        song.Phrase(61, PhraseKind.Ending);

        song.Tap(2, "x..... | x..... | x..o..");
        song.Tap(5, "x..... | x..x.. | x..... | x..o.. | x..... | x..x.. | x..x.. | x.....");
        song.Tap(13, "x...x. | x...x. | x...x. | x...g. | x...x. | x...x. | x.x.x. | x.....");
        song.Tap(21, "...... | x..x.. | x.x.x. | x..g.. | x...x. | x..... | x.x.x. | x..x..");
        song.Tap(29, "x...x. | ..x... | x...x. | ..o... | x...x. | ..x.g. | x..... | x.....");
        song.Tap(37, "...... | x..x.. | x..x.. | x..x.. | x..x.. | x..x.. | x..o.. | x.....");
        song.Tap(45, "x..x.. | x..x.. | x..x.. | x..g.. | x..... | x...x. | x..x.. | x..g..");
        song.Tap(53, "x..... | x..x.. | x..x.. | x..x.. | x..x.. | x..x.. | x..g.. | x.....");
        song.Tap(61, "x..x.. | x..x.. | x..x..");
        song.Finish(64);
    }
}
