namespace Segno.Tools;

/// <summary>
/// The mountain level's song: one figure and one tune, which return in new keys. The figure climbs by a fifth, slips, and tumbles down. Its slip lies a
/// semitone above the next key, so each key slides down a fifth into the next one, sooner and sooner. The tune mostly rests while the figure slips. Its two
/// calls have neither a third nor a sixth, so the same notes fit D minor at the start and D major at the end.
/// </summary>
public sealed class MountainsSong
{
    // The figure lasts two bars at first (`Stroll`), then runs without a rest (`Run`), and at last goes twice as fast (`Dash`). It always ends on its slip.
    private const string Climb = "d3/4. a g#/4>";
    private const string FastClimb = "d3/8. a g#/8>";
    private const string Stroll = $"{Climb} | a3/8 g f e f/4' g#'";
    private const string Run = $"{Climb} | a3/8 g f e f e d g#";
    private const string Dash = $"{FastClimb} a/16 g f e f/8' g#'";

    // The tune calls twice, reaches up, and walks home. Its last five beats are missing here, because they are different each time.
    private const string FirstCall = "d4/4 a/2 r/4";
    private const string Calls = $"{FirstCall} | g4/4 a/2 r/4";
    private const string Tune = $"{Calls} | d5/4 e/2 r/4 | a4/4 e5 c5 bb4 | {Calls} | e5/4 d a4";

    private readonly Song song = new("Mountains", 126, "c d e f g a bb") { Hall = 2.2, Ring = 5 };
    private readonly Voice marimba, clarinet, plucked, strings, trombone, trumpet, horn, xylophone, glockenspiel, bass, kick, drums;

    private MountainsSong()
    {
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = -3, Pan = -0.2, Room = 0.2, LowCut = 90 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet with { Lag = 0.031 }) { Level = -3, Pan = 0.2, Room = 0.25, LowCut = 120 });
        plucked = song.Add(new Voice(song, "plucked strings", FontInstrument.Pizzicato) { Level = -10, Pan = 0.3, Room = 0.2, LowCut = 120 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -1, Pan = -0.1, Room = 0.3, LowCut = 150 });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -4, Pan = -0.25, Room = 0.25, LowCut = 90 });
        trumpet = song.Add(new Voice(song, "trumpet", FontInstrument.Trumpet) { Level = 1, Pan = 0.15, Room = 0.3, LowCut = 200 });
        horn = song.Add(new Voice(song, "horn", FontInstrument.Horn) { Level = 0, Pan = 0.05, Room = 0.45, LowCut = 110 });
        xylophone = song.Add(new Voice(song, "xylophone", FontInstrument.Xylophone) { Level = -6, Pan = 0.3, Room = 0.2, LowCut = 300 });
        glockenspiel = song.Add(new Voice(song, "glockenspiel", FontInstrument.Glockenspiel) { Level = -8, Pan = 0.35, Room = 0.35, LowCut = 500 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.Tuba) { Level = -1, Room = 0.05, LowCut = 35, Duck = 0.2 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = -1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -5, Room = 0.14, LowCut = 90, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new MountainsSong();
        script.Harmonise();
        script.Lead();
        script.Sing();
        script.Accompany();
        script.Step();
        script.BeatTheDrums();
        script.Form();
        return script.song;
    }

    // Each turn of the figure has one chord, and its slip leads to the next one.
    private void Harmonise()
    {
        song.Harmony.Write(song.Bar(1), "Dm | Dm Dm Dm E7 | Am | Am Am Am Eb7 | Bb | Bb Bb Bb G#dim7 | Dm | Dm Dm Dm G#dim7 | Dm Dm Dm G#dim7");
        song.Harmony.Write(song.Bar(10), "Dm | Dm Dm Dm E7 | Am | Am Am Am Eb7 | Bb | Bb Bb Bb G#dim7 | Dm | Gm Dm Dm Ab7");
        song.Harmony.Write(song.Bar(18), "Gm | Gm Gm Gm A7 | Dm | Dm Dm Dm Ab7 | Eb | Eb Eb Eb C#dim7 | Gm Gm Gm Db7");
        song.Harmony.Write(song.Bar(25), "Cm | Cm Cm Cm F#dim7 | Ab | Ab Ab Ab Gb7 | Fm | Fm Fm Fm Bdim7 | Fm Fm Fm B7");
        song.Harmony.Write(song.Bar(32), "Bbm Bbm Bbm Edim7 | Gb Gb Gb E7 | Ebm Ebm Ebm Adim7 | B B B A7 | Abm Abm Abm D7"
            + " | Dbm Dbm Dbm G7 | Gb Gb B B | E E A7 A7");
        // The tune stands in major. When it returns, the bass leaves the key.
        song.Harmony.Write(song.Bar(40), "D | D/F# | A | F#m | Bb | C | A7sus4 A7sus4 A7 A7 | D | D");
    }

    // The marimba has the figure first, then the clarinet, the strings, and at last the xylophone.
    private void Lead()
    {
        foreach (var (bar, first) in new[] { (1, "d3"), (3, "a3"), (5, "d3"), (7, "d3") }) Slide(Stroll, marimba, bar, first, 0.7);
        Slide(Stroll, clarinet, 7, "d4", 0.62);
        // The figure sticks on its slip and begins again, and the horn begins the tune.
        Slide(Climb, marimba, 9, "d3", 0.74);
        Slide(Climb, clarinet, 9, "d4", 0.7);
        foreach (var (bar, first) in new[] { (10, "d3"), (12, "a3"), (14, "d3"), (16, "d3") }) Slide(Stroll, clarinet, bar, first, 0.66);

        Slide(Stroll, strings, 18, "g3", 0.7);
        Slide(Run, strings, 20, "d4", 0.7);
        Slide(Run, strings, 22, "g3", 0.72);
        Slide(Climb, strings, 24, "g3", 0.74);
        foreach (var (bar, first) in new[] { (25, "c4"), (27, "c4"), (29, "f5") }) Slide(Run, strings, bar, first, 0.74);
        Slide(Climb, xylophone, 25, "c5", 0.9);

        foreach (var (bar, first) in new[] { (31, "f5"), (32, "bb5"), (33, "bb5"), (34, "eb5"), (35, "eb5"), (36, "ab5"), (37, "db5") })
        {
            Slide(Dash, strings, bar, first, 0.76);
            Slide($"{FastClimb} r/2", xylophone, bar, first, 0.84);
        }

        // Two keys share each bar.
        foreach (var voice in new[] { strings, xylophone }) voice.Play(38, "gb5/8. db6 c/8> b5/8. f#6 f/8> | e5/8. b bb/8> a5/8. e6 eb/8>", 0.8);

        foreach (var (bar, first, isMajor) in new[]
            { (40, "d6", true), (41, "d6", true), (42, "a5", true), (43, "a5", true), (44, "d6", false), (45, "c6", true) })
        {
            Slide(Dash, xylophone, bar, first, 1.15, isMajor);
            // The middle voices stay below the tune.
            var octave = bar < 43 ? -2 : -1;
            Slide(Dash, marimba, bar, first, 0.74, isMajor, octave);
            Slide(Dash, clarinet, bar, first, 0.66, isMajor, octave);
        }
    }

    // The horn has the tune first, then the trumpet. From bar 25 on, they call each other in turn. From bar 40 on, everybody sings.
    private void Sing()
    {
        // Before, the horn calls from afar.
        horn.Play(5, "f4/4. d/2+8 | f4/4 g f/2 | a4/4. d5/2+8 | c5/4 a4 f/2", 0.66);
        Call(horn, 10, $"{Tune} r | g4/4 d/2.", "d4", 1);
        // The last bar of the tune leaps up instead of down, and becomes the first bar of the next key.
        Call(trumpet, 18, $"{Tune} r", "g4", 0.94);
        Call(trumpet, 25, Calls, "c5", 0.94);
        horn.Play(18, "bb3/1 | bb/2. a/4 | a/1 | a/2. ab/4 | bb/1 | bb | bb/2. ab/4", 0.7);
        horn.Play(27, "c4/4. eb ab/4 | c5/4 bb4 ab gb", 1.04);
        trombone.Play(27, "c4/4. eb ab/4 | c5/4 bb4 ab gb", 1, -12);
        Call(trumpet, 29, Calls, "f4", 0.92);
        // A long line connects the calls.
        trumpet.Play(32, "bb4/4 f5/2 db/4 | eb5/4 f gb ab | gb5/4 eb bb4 eb5 | gb5/2 eb/4 db", 0.84);
        Answer(34, Calls, "eb4");
        Call(trumpet, 36, FirstCall, "ab4", 0.94);
        Answer(37, FirstCall, "db4");
        foreach (var (voice, shift) in new[] { (trumpet, 0), (horn, -12), (trombone, -12) })
            voice.Play(38, "gb4/4 db5 b4 f#5 | e4 b a e5'", 0.94, shift);

        // The last bar of the tune is the figure, as slow as in the first bar.
        const string end = "d5/4. a g#/4> | d5/4> r/2.";
        strings.Play(40, $"d5/4> a/2> f#/4 | g5/4 a/2 r/4 | d6/4 e/2 c#/4 | a5/1 | d6/4> f/2> r/4 | e6/4 g/2 r/4 | a6/4 g e c# | {end}", 1);
        const string below = $"d5/4> a/2> f#/4 | g5/4 a/2 r/4 | d5/4 e/2 c#/4 | a5/1 | d5/4> f/2> r/4 | e5/4 g/2 r/4 | a5/4 g e c# | {end}";
        trumpet.Play(40, below, 0.96);
        trombone.Play(40, below, 0.84, -24);
        // The horn adds the thirds that the tune leaves out.
        horn.Play(40, "f#4/4> f#/2> r/4 | e4/4 f#/2 r/4 | a4/4 c#5/2 r/4 | c#5/1 | bb4/4> d5/2> r/4"
            + " | c5/4 e/2 r/4 | a4/2 c#5 | d4/4. a g#/4> | f#4/4> r/2.", 0.9);

        void Answer(int bar, string phrase, string first)
        {
            Call(horn, bar, phrase, first, 1.04);
            Call(trombone, bar, phrase, first, 1, octave: -1);
        }
    }

    private void Accompany()
    {
        // The marimba climbs with the other players, and leaves the fall to them.
        const string climb = $"{Climb} | a3/4 r/2.";
        foreach (var (bar, first) in new[]
            { (10, "d3"), (12, "a3"), (14, "d3"), (16, "d3"), (18, "g3"), (20, "d4"), (22, "g3"), (24, "g3"), (25, "c4"), (27, "c4"), (29, "f4") })
            Slide(bar == 24 ? Climb : climb, marimba, bar, first, 0.76);
        plucked.Broken(3, 1, "....1...", 0.8, "e3").Broken(11, 3, "..0...1.", 0.56, "e3").Broken(14, 1, "..0...0.", 0.56, "e3")
            .Broken(15, 2, "..0...1.", 0.56, "e3").Broken(17, 1, "1.0...1.", 0.56, "e3").Broken(18, 7, ".0.1.0.1", 0.56, "g4")
            .Broken(31, 9, ".0.1.0.1", 0.6, "f3");
        glockenspiel.Play(36, "eb7/2. d/4 | ab6/2. g/4 | gb6/2. gb/4 | e7/2. e/4"
            + " | f#6/2. a/4 | a6/2. f#/4 | e7/2. c#/4 | c#7/2. a6/4 | d7/2. bb6/4 | e7/2. c/4 | d7/2 c# | d7/2 d | d7/4 r/2.", 0.74);
    }

    // The steps of the bass: two in a bar, then four, then eight. The root sounds below the slip of the figure, so that the slip sounds as a tritone.
    private void Step()
    {
        foreach (var (bar, bars, steps) in new[]
        {
            (1, 3, "1---5-1- | 1---5---"), (4, 6, "1-1-1-1- | 1---5-1-"), (10, 2, "1---5-1- | 1-1-1-1-"), (12, 13, "1-5-5-1- | 1-1-1-1-"),
            // The bass is silent during the leap in bar 25.
            (26, 1, "1-1-1-1-"), (27, 4, "1-5-5-1- | 1-1-1-1-"), (31, 5, "1-1-1-1-"), (36, 10, "11111111"), (46, 1, "1-1-1-1-"), (48, 1, "1-......"),
        }) bass.Bass(bar, bars, steps, 0.78, "f1");
        bass.Play(47, Climb, 0.84, -12);
    }

    // The drums strike the rhythm of the figure. Sleigh bells go faster and faster.
    private void BeatTheDrums()
    {
        int[] climbs = [3, 5, 7, 9, 10, 12, 14, 16, 18, 20, 22, 24, 25, 27, 29];
        for (var bar = 3; bar < 48; bar++)
        {
            if (bar == 25) continue;
            var (knock, step, snap) = bar > 46 ? ("", "x..x..x.", "x..x..X.")
                : bar > 45 ? ("", "x.x.x.x.", "..X...X.")
                : bar > 30 ? ("x..x..x.....x.x.", "x.....x.x...x.x.", "......x.ooooX.X.")
                : climbs.Contains(bar) ? ("x..x..x.", "x..x..x.", "......x.") : ("x...x.x.", "x...x.x.", "ooooX.X.");
            if (bar < 40) drums.Hits(bar, 1, Drum.LowBlock, knock, 0.45);
            if (bar > 17) kick.Hits(bar, 1, Drum.Kick, step, 0.75);
            if (bar > 18) drums.Hits(bar, 1, Drum.Snare, snap, bar < 33 ? 0.4 : 0.55);
        }

        drums.Hits(7, 7, Drum.SleighBells, "x...x...", 0.4).Hits(14, 8, Drum.SleighBells, "x.x.x.x.", 0.42).Hits(22, 3, Drum.SleighBells, "xoxoxoxo", 0.45)
            .Hits(26, 14, Drum.SleighBells, "xoxoxoxo", 0.45).Hits(40, 7, Drum.SleighBells, "xoooxoooxoooxooo", 0.45);
        kick.Hits(48, 1, Drum.Kick, "x...", 0.9);
        foreach (var bar in new[] { 26, 40, 43, 46, 48 }) drums.Add(song.Bar(bar), Notation.Beat, Drum.Crash, 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.66), (9, 0.74), (13, 0.8), (24, 0.84), (32, 0.86), (36, 0.88), (40, 0.92), (47, 0.98));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(10, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(18, PhraseKind.Variation);
        song.Phrase(25, PhraseKind.Variation);
        song.Phrase(32, PhraseKind.Variation, crown: true);
        song.Phrase(36, PhraseKind.Variation);
        song.Phrase(40, PhraseKind.Climax);
        song.Phrase(46, PhraseKind.Ending);

        song.Tap(2, "x...x... | x...x... | x.o.x... | x..x.... | x...x... | x..x.... | x.g.x... | x..x..x.");
        song.Tap(10, "x..x..x. | x...x.x. | x..x....");
        song.Tap(14, "x..x..x. | x.o.x... | x..x..x. | x.g.x...");
        song.Tap(18, "x..x..x. | x.g.x... | x..x..x. | ....x... | x..x..x. | x...x.x. | x..x..x.");
        song.Tap(25, "x..x.... | x...x.x. | x..x..x. | x...x... | x..x..x. | x...x... | x.......");
        song.Tap(33, "x.......x....... | x.......o...x... | x..x....x....... | x.....x.....x... | x...g...x....... | x..x....x...x... | x.......o...x...");
        song.Tap(40, "x.....x.....x... | x...g...x....... | x..x....x...x... | x...g...x....... | x.......x....... | x.......x....... | x.......x.......");
        song.Finish(48);
    }

    // Plays the figure from the note `first`.
    private static void Slide(string figure, Voice voice, int bar, string first, double loudness, bool isMajor = false, int octave = 0) =>
        voice.Play(bar, isMajor ? figure.Replace("f", "f#") : figure, loudness, Notation.Pitch(first) - Notation.Pitch("d3") + 12 * octave);

    // Plays the tune, or a part of it, from the note `first`.
    private static void Call(Voice voice, int bar, string phrase, string first, double loudness, int octave = 0) =>
        voice.Play(bar, phrase, loudness, Notation.Pitch(first) - Notation.Pitch("d4") + 12 * octave);
}
