namespace Segno.Tools;

/// <summary>
/// The autumn level's song: a jig whose tune always returns note for note, and only the last time ends high. Two stamps answer each of its leaps.
/// Between the returns, a fiddle climbs a ladder of notes. The second time it climbs too far and breaks off, and a single recorder begins the jig again.
/// </summary>
public sealed class AutumnSong
{
    private const string Head = "d5/4 d/8 a/4. | g5/8 f e f/4 d/8 | c5/4 c/8 g/4. | f5/8 e d e/4 c/8";
    private const string Jig = Head + " | d5/4 d/8 b/4. | a5/8 g f g/4 e/8 | d5/4 g/8 e/4 c#/8 | d5/4. a4/8 b c5";

    // Each rung of the ladder is higher than the last one, and falls back to the same d.
    private const string Ladder = "a5/4. a/8 d/4 | f5/8 e f g a/4 | bb5/4. bb/8 d5/4 | g5/8 f e g bb/4";
    private const string LadderBass = "d2/2 f/4 | a2/2 f/4 | g2/2 f/4 | e2/2 c/4";

    // The turn of the jig comes first, and the leap follows. Each step lasts two quarters. A bar has three, so every second bar begins within a step.
    private const string Courante = "d5/8 c d/4 a/2 g/4 e";

    // The feet stamp the rhythm of the jig's first bar, and then the two stamps that answer it.
    private const string Feet = "x.xxXX";

    private readonly Song song = new("Autumn", 132, "d e f g a b c", beatsPerBar: 3, pulse: 1.5) { Hall = 1.8, EchoBeats = 1.5, Ring = 4.5 };
    private readonly Voice recorder, fiddle, guitar, accordion, wind, kick, drums, stamps, bass;

    private AutumnSong()
    {
        recorder = song.Add(new Voice(song, "recorder", FontInstrument.Recorder) { Level = 0, Pan = -0.1, Room = 0.3, Echo = 0.06, LowCut = 250 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -2, Pan = 0.15, Room = 0.25, LowCut = 180 });
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.SteelGuitar) { Level = -8, Pan = -0.25, Room = 0.12, Air = 2, LowCut = 90, Dip = 3 });
        accordion = song.Add(new Voice(song, "accordion", FontInstrument.Accordion) { Level = -13, Pan = 0.3, Room = 0.2, LowCut = 160, Dip = 4 });
        wind = song.Add(new Voice(song, "wind", new SynthInstrument(Patch.Rise)) { Level = -17, Room = 0.3, LowCut = 250, Looseness = 0 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = -1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -4, Room = 0.12, LowCut = 90, Looseness = 2 });
        stamps = song.Add(new Voice(song, "stamps", FontInstrument.RoomDrums) { Level = -2, Room = 0.18, LowCut = 50, Looseness = 0 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = 0, Room = 0.03, LowCut = 35, Duck = 0.3 });
    }

    public static Song Write()
    {
        var script = new AutumnSong();
        script.Open();
        script.Begin();
        script.Climb();
        script.Answer();
        script.PlayCourante();
        script.ClimbTooFar();
        script.PlayAlone();
        script.PlayAll();
        script.End();
        script.Beat();
        script.Form();
        return script.song;
    }

    // The fiddle holds open strings, and feet stamp on a wooden floor.
    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "D5 | D5 | D5 | D5");
        fiddle.Play(1, "d4&a4/2. | d4&a4 | d4&a4 | d4&a4", 0.7);
        Strum(2, 3, "x.....", 0.84);
        bass.Play(2, "d2/2. | d | d", 0.74);
        Stamp(1, 3, "....xX");
        Stamp(4, 1, Feet);
    }

    // Plays the jig with its chords and stamps. Each return adds its own accompaniment.
    private void PlayJig(double bar, double loudness)
    {
        song.Harmony.Write(song.Bar(bar), "Dm Dm/C | G/B | C C/Bb | F/A Am | G/B G | Am C | Gm/Bb A7 | Dm Dm/F");
        recorder.Play(bar, Jig, loudness, hold: 0.86);
        Stamp(bar, 5, "....xX | ......");
    }

    // The bass walks down while the tune leaps up.
    private void Begin()
    {
        PlayJig(5, 0.84);
        guitar.Chords(5, 7, "x.xx.. | x..x..", 0.74, "a3", 2).Chords(12, 1, "..x.x.", 0.74, "a3", 2);
        bass.Play(5, "d2/4. c | b1/4. g | c2/4. bb1 | a1/4. a | b1/4. g | a1/4. c2 | bb1/4. a | d2/4. f", 0.76);
    }

    // The fiddle steps on the first and the third quarter. From bar 17, the bass climbs by semitones to the close. The stamps call the jig back.
    private void Climb()
    {
        song.Harmony.Write(song.Bar(13), "Dm | F/A | Gm Gm Gm/F | C7/E | D7/F# | Gm Gm E7/G# | A7 | Dm");
        fiddle.Play(13, Ladder, 0.86).Play(17, "c6/4. c/8 d5/4 | d6/2 d5/4 | e5/8 f g e c#/4 | d5/2 r/4", 0.86);
        recorder.Play(13, "d5/4 r/2", 0.8);
        accordion.Play(15, "d4/2. | c | c | bb3/2 b/4 | c#4/2. | d/2 r/4", 0.66);
        guitar.Chords(13, 7, "..x.x.", 0.8, "a3", 2);
        bass.Play(13, LadderBass, 0.8).Play(17, "f#2/2 f#/4 | g/2 g#/4 | a2/2 a1/4 | d2/2 r/4", 0.8);
        Stamp(20, 1, "....xX");
    }

    // The head of the jig, in major, begins a broader tune.
    private void Answer()
    {
        song.Harmony.Write(song.Bar(21), "F | Bb Gm/Bb | F/A Gm/Bb F/C | C C/E | Bb/D Bb/D Bb | F/A F | Gm Gm/Bb | A7 A7/E");
        recorder.Play(21, "f5/4 f/8 c6/4. | bb5/4 a/8 g/4. | a5/4 g f | g5/4. c/8 d e", 0.86)
            .Play(25, "f5/4 f d6 | c6/4 a5/8 f/4. | bb5/4 a/8 g/4 f/8 | a5/8 g e c#/4.", 0.86);
        fiddle.Play(21, "a4/4. f | d5/4. bb4 | c5/4 bb4 a | e4/4. g | d5/2 f/4 | a4/2. | d5/4. bb4 | e5/4. g4", 0.62);
        Strum(21, 8, "x.xx.. | x..x..", 0.78);
        bass.Play(21, "f1/4 a f | bb1/4. bb | a1/4 bb c2 | c2/4. e | d2/4 f bb1 | a1/4. f2 | g1/4. bb | a1/4. e2", 0.8);
        Stamp(21, 1, "....xX");
        Stamp(25, 1, "....xX");
    }

    // The fiddle repeats the turn while the recorder holds its high note. The second half begins a fourth higher.
    private void PlayCourante()
    {
        song.Harmony.Write(song.Bar(29), "Bb Bb F | F C/E C/E | Dm Dm F/A | F/A Gm Gm | C C G/B | G/B F/A Gm | Dm/F | A7");
        recorder.Play(29, Courante + "| f5/8 e f/4 c6/4. a5/8 bb/2", 0.86).Play(33, "g5/8 f g/4 d6/2 c/4 bb5 | a5/8 g a/4 f6 | e6/4. a5/8 g e", 0.86);
        fiddle.Play(29, "bb4/2 c5/8 bb4 c5/4 c/2 | a4 f5/8 e f/4 d/2", 0.54).Play(33, "e5/2 g/8 f g/4 a d | d5/2. | c#", 0.54);
        guitar.Broken(29, 8, "0.1.2. | 1.2.1.", 0.74, "f3");
        bass.Play(29, "bb1/2 f2 e | d a1 g | c2 b1 a/4 g | f1/2. | a", 0.64);
        wind.Add(song.Bar(35), song.BarLength * 2, 60, 0.8);
    }

    // The ladder returns. From bar 41, each bar is a new rung, and all players step with the fiddle. The band breaks off on the highest one.
    private void ClimbTooFar()
    {
        song.Harmony.Write(song.Bar(37), "Dm | F/A | Gm Gm Gm/F | C7/E | D7/F# | Gm | A7sus4 | Aaug");
        fiddle.Play(37, Ladder, 0.88).Play(41, "c6/4. c/8 d5/4 | d6/4. d/8 d5/4 | e6/4. e/8 d5/4 | f6/4.> r", 0.9);
        recorder.Play(37, "d5/4 r/2", 0.8);
        guitar.Chords(37, 4, "..x.x.", 0.8, "a3", 2);
        Strum(41, 4, "x..xx. | x..xx. | x..xx. | x.....", 0.84);
        accordion.Chords(37, 7, "x..xx.", 0.7, "f3", 2).Play(44, "f4&c#5/4. r", 0.74);
        bass.Play(37, LadderBass, 0.8).Play(41, "f#2/4. f#/8 f#/4 | g2/4. g/8 g/4 | a2/4. a/8 a/4 | a1/4. r", 0.84);
        wind.Add(song.Bar(42), song.BarLength * 2, 60, 0.8);
    }

    // A single recorder plays the jig above the feet. The band falls in on the third leap.
    private void PlayAlone()
    {
        PlayJig(45, 0.88);
        fiddle.Play(49, "r/4. g5", 0.66).Play(50, "c5/8 b4 a c5/4 g4/8 | bb4/4 bb/8 a/4 g/8 | f4/4. r", 0.66);
        Strum(49, 1, "...x..", 0.9);
        Strum(50, 3, "x.xx.x", 0.8);
        accordion.Chords(49, 1, "...x..", 0.7, "f3", 2).Chords(50, 3, "x..x..", 0.7, "f3", 2);
        bass.Play(49, "r/4. g1 | a1/4. c2 | bb1/4. a | d2/4. f", 0.84);
    }

    // Everybody plays. The jig gets new chords, and its second half rises to the highest note of the song.
    private void PlayAll()
    {
        song.Harmony.Write(song.Bar(53), "Bb F/A | C Dm | F C/E | Dm Am/C | G/B G | Am C | Gm/Bb A7 | Dm Dm/F");
        recorder.Play(53, Head, 0.92, hold: 0.86).Play(57, "d5/4 d/8 d6/4. | c6/8 b5 a c6/4 g5/8 | d6/4 g/8 e/4 c#/8 | d6/2.", 0.92, hold: 0.9);
        Stamp(53, 5, "....xX | ......");
        fiddle.Play(53, "d6/4. c | e6/4. d/8 a5/4 | c6/2. | a5/4. c6/8 a5/4 | d5/2. | e5/4. e/8 e4/4 | d5/4. g4 | f4/4. a/8 b c5", 0.74);
        accordion.Play(53, Head, 0.74, shift: -12);
        Strum(53, 8, "x.xx.. | x.xx.x", 0.82);
        bass.Play(53, "bb1/4. a | c2/4. d | f2/4. e | d2/4. c | b1/4. g | a1/4. c2 | bb1/4. a | d2/4. f", 0.84);
    }

    // The jig turns to major. Then its rhythm is left, without its notes.
    private void End()
    {
        song.Harmony.Write(song.Bar(61), "D | G D | D | D");
        recorder.Play(61, "d5/4 d/8 a/4. | g5/8 f# e f#/4 d/8 | r/2. | d5", 0.9);
        fiddle.Play(61, "a4/4 a/8 f#5/4. | b4/8 a g a/4 f#/8 | r/2. | f#4", 0.66);
        Strum(61, 2, "x.xx.. | x..x..", 0.82);
        Strum(64, 1, "x.....", 0.86);
        bass.Play(61, "d2/4. d | g1/4. d2 | r/2. | d", 0.82);
        Stamp(61, 1, "....xX");
        Stamp(63, 1, Feet);
    }

    // No other drum sounds together with the stamps.
    private void Beat()
    {
        drums.Hits(7, 5, Drum.LowTom, "X..x..", 0.45).Hits(12, 8, Drum.Tambourine, "..x.x.", 0.4)
            .Hits(21, 8, Drum.Tambourine, "..x... | ..x..x", 0.4).Hits(24, 5, Drum.LowTom, "X..x..", 0.5)
            .Hits(29, 3, Drum.Castanets, "x..x.x | x.x.x.", 0.4);
        kick.Hits(14, 6, Drum.Kick, "x...x.", 0.7).Hits(21, 8, Drum.Kick, "x..x..", 0.7)
            .Hits(36, 1, Drum.Kick, "x..x..", 0.75).Hits(37, 4, Drum.Kick, "x...x.", 0.75)
            .Hits(41, 4, Drum.Kick, "x..xx. | x..xx. | x..xx. | x.....", 0.8).Hits(49, 1, Drum.Kick, "...x..", 0.8)
            .Hits(50, 13, Drum.Kick, "x..x..", 0.75).Hits(64, 1, Drum.Kick, "x.....", 0.8);
        drums.Hits(37, 4, Drum.Tambourine, "..x.x.", 0.45).Hits(41, 2, Drum.LowTom, "x..xx.", 0.5).Hits(43, 1, Drum.LowTom, "xxxxXX", 0.55)
            .Hits(44, 1, Drum.Crash, "x.....", 0.6).Hits(49, 1, Drum.Crash, "...x..", 0.7).Hits(50, 13, Drum.LowTom, "X..x..", 0.5)
            .Hits(50, 3, Drum.Tambourine, "..x..x", 0.45).Hits(53, 10, Drum.Tambourine, "x.x... | x.x..x", 0.45);
    }

    // Plays the sound of boots on a wooden floor.
    private void Stamp(double bar, int bars, string pattern) =>
        stamps.Hits(bar, bars, Drum.Kick, pattern, 0.85).Hits(bar, bars, Drum.LowBlock, pattern, 0.5);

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
        song.Dynamics((1, 0.8), (5, 0.8), (13, 0.78), (21, 0.82), (28.9, 0.82), (29, 0.78), (36.9, 0.8), (37, 0.8),
            (41, 0.84), (44, 0.94), (44.9, 0.94), (45, 0.78), (49.4, 0.8), (49.5, 0.88), (53, 0.9), (61, 0.86), (64, 0.8));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Intro);
        song.Phrase(37, PhraseKind.Variation, crown: true);
        song.Phrase(45, PhraseKind.Climax);
        song.Phrase(53, PhraseKind.Climax);
        song.Phrase(61, PhraseKind.Ending);

        // From bar 25 on, the player often taps the first of the two stamps.
        song.Tap(2, "x..... | x..... | x..o..");
        song.Tap(5, "x..... | x..x.. | x..... | x..o.. | x..... | x..x.. | x..x.. | x.....");
        song.Tap(13, "x...x. | x...x. | x...x. | x...g. | x...x. | x...x. | x.x.x. | x.....");
        song.Tap(21, "...... | x..x.. | x...x. | x..g.. | x...x. | x..x.. | x..x.. | x..x..");
        song.Tap(29, "x...x. | ..x... | x...x. | ..o... | x...x. | ..x.g. | x..... | x.....");
        song.Tap(37, "...... | x..... | x...x. | x...o. | x...x. | x...x. | x...x. | x.....");
        song.Tap(45, "x...x. | x..g.. | x...x. | x..x.. | x..x.. | x..x.. | x..x.. | x..g..");
        song.Tap(53, "x..... | x..x.. | x...x. | x..x.. | x...x. | x..x.. | x..g.. | x.....");
        song.Tap(61, "x...x. | x..x.. | x..x..");
        song.Finish(64);
    }
}
