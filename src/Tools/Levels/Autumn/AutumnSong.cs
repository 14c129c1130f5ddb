namespace Segno.Tools;

/// <summary>
/// The autumn level's song: a jig about the string of a kite. Each verse begins with a new bar, higher than the last one, and then winds in all earlier
/// bars, down to three tugs of the hand. The ninth verse is a round of two players. Then the tune climbs back along the first notes of these
/// bars, and the song ends on the highest note.
/// </summary>
public sealed class AutumnSong
{
    private const int Hand = 0, Run = 4, Calm = 5, Gust = 6, Sky = 9;

    // The bars of the string, from the hand up to the kite, and the rhythm of the guitar and the bass drum below each.
    private static readonly (string Tune, string Strum, string Beat)[] Line =
    [
        ("a4/4 a a", "x.x.x.", "......"),
        ("c5/4 e/8 b4/4.", "x.xx..", "x..x.."),
        ("d5/8 b4/4 d5/8 b4/4", "x...x.", "x...x."),
        ("e5/8 f e c/4.", "x..x..", "x..x.."),
        ("f5/8 e f a g f", "x.xx.x", "x..x.."),
        ("g5/2.", "x.....", "......"),
        ("a5/8 a a c6/4.", "x..x..", "x..x.."),
        ("b5/4. d6/8 b5 g", "x..x..", "x..x.."),
        ("c6/4. e5", "x.xx..", "x..x.."),
        ("e6/2 d/4", "x...x.", "x...x."),
    ];

    private readonly Song song = new("Autumn", 132, "a b c d e f g", beatsPerBar: 3, pulse: 1.5) { Hall = 1.8, EchoBeats = 1.5, Ring = 4.5 };
    private readonly Voice recorder, fiddle, guitar, accordion, wind, kick, drums, stamps, bass;

    private AutumnSong()
    {
        recorder = song.Add(new Voice(song, "recorder", FontInstrument.Recorder) { Level = 0, Pan = -0.1, Room = 0.3, Echo = 0.06, LowCut = 250 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -1, Pan = 0.15, Room = 0.25, LowCut = 180 });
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
        script.Harmonise();
        script.LearnTheTune();
        script.HoldTheCalm();
        script.BeginWithTheGust();
        script.WaitForTheTugs();
        script.WindInTheDive();
        script.WindInEverything();
        script.LetTheStringGo();
        script.Form();
        return script.song;
    }

    // The three tugs are always the same note. Their chords lead to the next verse.
    private void Harmonise()
    {
        song.Harmony.Write(song.Bar(1), "Am E | Am");
        song.Harmony.Write(song.Bar(3), "G/B | Am E | Am");
        song.Harmony.Write(song.Bar(6), "C | G/B | Am E | Am Am A7/C#");
        song.Harmony.Write(song.Bar(10), "Dm | C | G/B | Am E | F F Dm/G");
        song.Harmony.Write(song.Bar(15), "C | F/A | C/G | G7/F | Am/E E | Am Am/G D/F#");
        song.Harmony.Write(song.Bar(21), "Eb | Bb/D | Cm | Gm/Bb | F/A | Gm D | Gm Gm C/E");
        song.Harmony.Write(song.Bar(28), "Em7 | F | C/G | F/A | Am/C | G/D | Am/E E7 | E7 | Am");
        song.Harmony.Write(song.Bar(37), "C/E | G/D | Am/C | G/B | F/A | C/G | G7/F | Am/E E | Am F Dm/G");
        song.Harmony.Write(song.Bar(46), "C C G7/B | Am | Em/G G | F Am | Em7 | Dm7 | C | G7/B | Am E | Am");
        song.Harmony.Write(song.Bar(56), "Am/C | G/B | Am | Dm/G | Fadd9 | Am/E | G/D G7/F | Am/E E7 | Am");
    }

    // Plays the bars of the string from one down to another.
    private void WindIn(int bar, int from, int to, double loudness, int shift = 0)
    {
        for (var part = from; part >= to; part--) Sing(bar++, part, loudness, shift);
    }

    // In all verses but the last one, the fiddle joins in the same two bars of the tune, so that listeners know them again.
    private void Sing(int bar, int part, double loudness, int shift = 0)
    {
        recorder.Play(bar, Line[part].Tune, loudness, shift, hold: 0.9);
        if (part == Run) fiddle.Play(bar, "d5/8 c d f e d", 0.8 * loudness, shift, hold: 0.9);
        if (part == Gust) fiddle.Play(bar, Line[part].Tune, 0.8 * loudness, shift, hold: 0.9);
    }

    // The guitar and the bass drum follow the rhythm of each bar of the string.
    private void Accompany(int bar, int from, int to, double loudness)
    {
        for (var part = from; part >= to; part--, bar++)
        {
            Strum(bar, 1, Line[part].Strum, loudness);
            kick.Hits(bar, 1, Drum.Kick, Line[part].Beat, 0.75);
            if (part != Calm) drums.Hits(bar, 1, Drum.Tambourine, "..x..x", 0.42);
        }
    }

    private void Tug(int bar, double loudness = 0.84, int shift = 0)
    {
        stamps.Hits(bar, 1, Drum.Kick, "X.X.X.", loudness).Hits(bar, 1, Drum.LowBlock, "X.X.X.", 0.6 * loudness);
        Strum(bar, 1, Line[Hand].Strum, loudness);
        fiddle.Play(bar, "a4/4 a a", 0.7 * loudness, shift, hold: 0.9);
    }

    // In the first four verses, the bass takes the same way home.
    private void LearnTheTune()
    {
        foreach (var (bar, from) in new[] { (1, 1), (3, 2), (6, 3), (10, Run) })
        {
            WindIn(bar, from, Hand, 0.86);
            if (bar > 1) Accompany(bar, from, 1, 0.78);
            Tug(bar + from);
        }

        bass.Play(2, "a1/4 a a | b1/4. g | a1/4. e2 | a1/4 a a", 0.8)
            .Play(6, "c2/4. g | b1/4. g | a1/4. e2 | a1/4 a c#2 | d2/4. f | c2/4. g | b1/4. g | a1/4. e2 | f2/4 f g", 0.8);
    }

    // A long note interrupts the run. Everybody holds it.
    private void HoldTheCalm()
    {
        WindIn(15, Calm, Hand, 0.86);
        Accompany(15, Calm, 1, 0.78);
        Tug(20);
        fiddle.Play(15, "c5&e/2.", 0.5);
        bass.Play(15, "c2/2. | a1/4. f | g1/4. c2 | f2/4. g | e2/4. e | a2/4 g f#", 0.8);
    }

    // The gust takes the tune down to G minor. While the tune returns to the hand, the fiddle stays on the note of the gust.
    private void BeginWithTheGust()
    {
        const int shift = -2;
        WindIn(21, Gust, Hand, 0.88, shift);
        Accompany(21, Gust, 1, 0.8);
        Tug(27, shift: shift);
        fiddle.Play(22, "d5/2.", 0.5).Play(24, "g5/2.+2.+4. f#/4. | g/4 g g", 0.42);
        bass.Play(21, "eb2/4. bb1 | d2/2. | c2/4. eb | bb1/4. d2 | a1/4. f | g1/4. d2 | g1/4 g e2", 0.82);
    }

    // The hand tugs below each bar of the tune, and climbs towards it. The three tugs come a bar too late, and the fiddle runs up to them.
    private void WaitForTheTugs()
    {
        WindIn(28, 7, 2, 0.88);
        recorder.Play(34, "c5/4 e/8 b4/4.+2.", 0.9, hold: 1);
        Sing(36, Hand, 0.9);
        fiddle.Play(35, "e4/8 g# b e5 g# b", 0.76);
        drums.Hits(34, 2, Drum.Tambourine, "x..x.. | x.xxxx", 0.46);
        Tug(36, 0.96);
        bass.Play(28, "e2/4 e e | f f f | g g g | a a a | c3 c c | d d d | e/4. e2/4.+2. | a1/4 a a", 0.8, hold: 0.9);
        Strum(28, 6, Line[Hand].Strum, 0.76);
        stamps.Hits(28, 6, Drum.Kick, Line[Hand].Strum, 0.6);
        wind.Add(song.Bar(35), song.BarLength, 60, 0.8);
    }

    // The band plays one blow in each bar, then two, and at last the three tugs. Only here, the last bar before the tugs falls to g sharp.
    private void WindInTheDive()
    {
        const string blows = "x..... | x..... | x..... | x..... | x..x.. | x..x.. | x...x. | x..x..";
        WindIn(37, 8, 2, 0.9);
        recorder.Play(44, "c5/4 e/8 g#4/4.", 0.9, hold: 0.9);
        Sing(45, Hand, 0.9);
        Tug(45, 0.9);
        bass.Play(37, "e2/4 r/2 | d/4 r/2 | c/4 r/2 | b1/2. | a/4. f | g c2 | f2/2 f/4 | e/4. e | a2/4 f g", 0.88);
        Strum(37, 8, blows, 0.88);
        accordion.Chords(37, 8, blows, 0.76, "f3", 2);
        kick.Hits(37, 8, Drum.Kick, blows, 0.8);
        drums.Hits(37, 8, Drum.LowTom, blows, 0.6);
    }

    // The longest verse is a round: the fiddle follows the recorder at a distance of two bars. Only its last note is another one, so that both reach the
    // hand together.
    private void WindInEverything()
    {
        for (var part = Sky; part > Hand; part--) recorder.Play(55 - part, Line[part].Tune, 0.92, hold: 0.9);
        for (var part = Sky; part > 3; part--) fiddle.Play(57 - part, Line[part].Tune, 0.64, shift: -12);
        fiddle.Play(54, "e4/8 f e g#/4.", 0.64);
        Accompany(46, Sky, 1, 0.84);
        Sing(55, Hand, 0.92);
        Tug(55, 0.96);
        bass.Play(46, "c3/2 b2/4 | a2/4. a | g2/4. g | f2/4. a | e2/2. | d2/4. d | c2/4. c | b1/2. | a1/4. e2 | a2/4 a a", 0.86);
    }

    // Each bar begins one step higher and leads up to the next one, while the bass descends.
    private void LetTheStringGo()
    {
        recorder.Play(56, "c5/4 b4/8 e5/4. | d5/8 b4/4 d5/8 g/4 | e5/8 f e a/4. | f5/8 e f a g f | g5/2 e/8 g", 0.92, hold: 0.95)
            .Play(61, "a5/8 a a c6/4. | b5/8 b b d6/4. | c6/8 b5 c6 d/4. | e6/2.+2.", 0.94, hold: 0.95);
        fiddle.Play(59, Line[Run].Tune, 0.74).Play(60, "c5/2.", 0.5).Play(61, "e5/4. a | g5/8 g g b/4. | a5/8 g# a b/4. | c6/2.+2.", 0.66);
        bass.Play(56, "c3/4. c | b2 b | a a | g g | f2/2. | e2/4. e | d f | e e | a1/2.", 0.86);
        for (var part = 1; part < Sky; part++) Accompany(55 + part, part, part, 0.84);
        accordion.Chords(60, 4, "x----- | x..x.. | x..x.. | x..x..", 0.74, "f3", 2);
        Strum(64, 1, "x-----", 0.8);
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
        song.Dynamics((1, 0.82), (15, 0.84), (21, 0.88), (27.9, 0.88), (28, 0.8), (34, 0.92), (46, 0.92), (55.9, 0.92), (56, 0.82), (64, 0.94));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Intro);
        song.Phrase(37, PhraseKind.Variation, crown: true);
        song.Phrase(45, PhraseKind.Climax);
        song.Phrase(53, PhraseKind.Climax);
        song.Phrase(61, PhraseKind.Ending);

        // The player tugs together with the band.
        song.Tap(2, "x.....");
        song.Tap(3, "x..... | x..o.. | x.....");
        song.Tap(6, "x..... | x...x. | x..x.. | x.x.x.");
        song.Tap(10, "x..x.. | x..g.. | x...x. | x..x.. | x.x.x.");
        song.Tap(15, "x..... | x..o.. | x..g.. | x...x. | x..x.. | x.x.x.");
        song.Tap(21, "...... | x..... | x..x.. | x..g.. | x...x. | x..x.. | x.x.x.");
        song.Tap(28, "x..x.. | x..x.. | x..... | x..o.. | x..g.. | x...x. | x..x.. | ...... | x.x.x.");
        song.Tap(37, "...... | x..x.. | x..o.. | x..... | x..x.. | x..g.. | x...x. | x..x.. | x.x.x.");
        song.Tap(46, "x...x. | x..x.. | x..x.. | x..g.. | x..... | x..x.. | x..x.. | x...x. | x..x.. | x.x.x.");
        song.Tap(56, "x..x.. | x...x. | x..x.. | x..x.. | x..... | x..x.. | x..x.. | x..x..");
        song.Finish(64);
    }
}
