using System.Globalization;

namespace Segno.Tools;

/// <summary>
/// The mountain level's song: one figure from the first bar to the last, which goes faster and faster. Each key lasts one bar less than the key before:
/// nine bars, eight, seven, and so on. The last note of the figure leads to the next key, and so does its slip where a key ends after half a figure. The
/// horn has a tune of its own, which cuts across the figure three times. From bar 40 on, the brass plays this tune in major.
/// </summary>
public sealed class MountainsSong
{
    // The figure climbs by a fifth, slips, and tumbles down.
    private const string Climb = "d3/4. a g#/4>";
    private const string FastClimb = "d3/8. a g#/8>";

    // The figure lasts two bars at first (`Stroll`), then runs without a rest (`Run`), and at last takes only one bar (`Dash`). Its last note is missing
    // here, because this note names the next key. The short figure leaves out two notes, which belong to the chord of the last beat.
    private static readonly (int Bars, string Notes, string Last) Stroll = (2, $"{Climb} | a3/8 g f e f/4' r", "r/2. {0}/4'");
    private static readonly (int Bars, string Notes, string Last) Run = (2, $"{Climb} | a3/8 g f e f e d r", "r/2. r/8 {0}/8");
    private static readonly (int Bars, string Notes, string Last) Dash = (1, $"{FastClimb} a/16 g f e r/4", "r/2. {0}/8'");

    // The horn's tune repeats its first note, leaps up a seventh, and walks home.
    private const string Tune = "e4/2. e/4 | d5/2 f/4 e | c5/2 d/4 b4 | a4/1";

    // The tune in major. It leaps twice: by a seventh, and by an octave.
    private const string Summit = "eb4/2.> eb/4 | db5/2> f/4 eb | c5/2> c/4 d | eb5/2.> bb4/4 | bb5/2> g/4 f# | g5/2> g/4 a";

    private readonly Song song = new("Mountains", 126, "c d e f g a bb") { Hall = 2.2, Ring = 5 };
    private readonly Voice marimba, clarinet, plucked, strings, trombone, trumpet, horn, xylophone, glockenspiel, bass, kick, drums;

    private MountainsSong()
    {
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = -1, Pan = -0.2, Room = 0.2, LowCut = 90 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet with { Lag = 0.031 }) { Level = -1, Pan = 0.2, Room = 0.25, LowCut = 120 });
        plucked = song.Add(new Voice(song, "plucked strings", FontInstrument.Pizzicato) { Level = -10, Pan = 0.3, Room = 0.2, LowCut = 120 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -1, Pan = -0.1, Room = 0.3, LowCut = 150 });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -4, Pan = -0.25, Room = 0.25, LowCut = 90 });
        trumpet = song.Add(new Voice(song, "trumpet", FontInstrument.Trumpet) { Level = 0, Pan = 0.15, Room = 0.3, LowCut = 200 });
        horn = song.Add(new Voice(song, "horn", FontInstrument.Horn) { Level = -2, Pan = 0.05, Room = 0.45, LowCut = 110 });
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
        script.Accompany();
        script.Step();
        script.BeatTheDrums();
        script.Form();
        return script.song;
    }

    private void Harmonise()
    {
        // In the second bar of the figure, the bass falls by thirds.
        song.Harmony.Write(song.Bar(1), "Dm | Dm Dm Dm A7 | Dm | F Dm Bb D7 | Gm | Bb Gm Eb A7/C# | Dm | F Dm Bb A7 | Dm Dm Dm E7");
        song.Harmony.Write(song.Bar(10), "Am | C Am F G7 | C | C/E C Am A7 | Dm Dm Dm E7/D | F Dm Bb E7/G# | Am | C Am F G7");
        song.Harmony.Write(song.Bar(18), "Cm | Eb Cm Ab Eb7 | Ab | Ab/C Ab Fm C7 | Fm | Ab Fm Dm7b5 G7 | Cm Cm Cm D7");
        song.Harmony.Write(song.Bar(25), "Gm | Gm7/F Gm7/F Gm7/F G7 | Cm Cm Cm D7/C | Eb Eb Cm D7 | Eb | Eb/G Eb Cm F7");
        song.Harmony.Write(song.Bar(31), "Bbm Bbm Gb F7 | Bbm Bbm Gb Bb7 | Ebm Ebm Cb F7/A | Bbm Bbm Gb F7 | Bbm Bbm Gb C7");
        song.Harmony.Write(song.Bar(36), "Fm Fm Db Ab7 | Db Db Bbm C7 | Fm Fm Db C7 | Fm Fm Db Eb7");
        song.Harmony.Write(song.Bar(40), "Ab Ab Fm Ab7 | Db Db Bbm Eb7 | Ab Ab Fm Bb7 | Eb Eb Cm Bb7 | Eb Eb Cm D7 | G G Em F7 | Bb F/A | C G/B | D");
    }

    // The marimba leads first, then the clarinet, then the strings. From bar 31 to 39, trumpet and strings share the lead.
    private void Lead()
    {
        Slide(Stroll, marimba, 1, "d3", "c#3", 0.66);
        Slide(Stroll, marimba, 3, "d3", "f#3", 0.68);
        Slide(Stroll, marimba, 5, "g3", "a3", 0.72);
        Slide(Stroll, marimba, 7, "d3", "c#3", 0.7);
        marimba.Play(9, Climb, 0.74);
        // The clarinet joins before its own key begins.
        Slide(Stroll, clarinet, 7, "d4", "c#4", 0.62);
        clarinet.Play(9, Climb, 0.7, shift: 12);
        Slide(Stroll, clarinet, 10, "a3", "b3", 0.76);
        Slide(Stroll, clarinet, 12, "c4", "c#4", 0.78, isMajor: true);
        Slide(Stroll, clarinet, 14, "d4", "e4", 0.76);
        Slide(Stroll, trombone, 14, "d3", "e3", 0.94);
        Slide(Stroll, clarinet, 16, "a3", "b3", 0.8);

        Slide(Stroll, strings, 18, "c4", "g3", 0.8);
        Slide(Run, strings, 20, "ab3", "c4", 0.82, isMajor: true);
        Slide(Run, strings, 22, "f4", "b3", 0.84);
        strings.Play(24, Climb, 0.86, shift: 10);
        Slide(Run, strings, 25, "g4", "b4", 0.84);
        Slide(Run, strings, 27, "c5", "d5", 0.84);
        Slide(Run, strings, 29, "eb5", "a4", 0.86, isMajor: true);

        Slide(Dash, trumpet, 31, "bb4", "eb5/8' a4", 0.86);
        Slide(Dash, trumpet, 32, "bb4", "ab4/8' d5", 0.96);
        Slide(Dash, strings, 33, "eb5", "eb5/8' f5", 0.86);
        Slide(Dash, trumpet, 34, "bb4", "eb5/8' a4", 0.98);
        Slide(Dash, trumpet, 35, "bb4", "bb4/8' e5", 0.98);
        Slide(Dash, strings, 36, "f5", "ab5/8' c5", 0.88);
        Slide(Dash, strings, 37, "db5", "g5/8' e5", 0.88, isMajor: true);
        Slide(Dash, strings, 38, "f5", "bb5/8' e5", 0.9);
        Slide(Dash, strings, 39, "f5", "bb5/8' g5", 0.9);

        // From here on, the figure stands in major, and the trumpet has the tune.
        trumpet.Play(40, Summit, 0.94);
        Slide(Dash, strings, 40, "ab5", "c6/8' c6", 0.9, isMajor: true);
        Slide(Dash, strings, 41, "db5", "db5/8' g4", 0.98, isMajor: true);
        Slide(Dash, strings, 42, "ab5", "ab5/8' d6", 1, isMajor: true);
        Slide(Dash, strings, 43, "eb5", "ab5/8' d5", 0.92, isMajor: true);
        Slide(Dash, strings, 44, "eb5", "a5/8' f#5", 0.94, isMajor: true);
        Slide(Dash, strings, 45, "g5", "c6/8' a5", 0.94, isMajor: true);
        foreach (var (voice, shift) in new[] { (trumpet, 0), (strings, 12), (trombone, -12) })
            voice.Play(46, "bb4/8. f5 e/8> f4/8. c5 b4/8> | c5/8. g f#/8> g4/8. d5 c#/8> | d5/4> r/2.", 0.94, shift);
    }

    private void Accompany()
    {
        // The horn enters in the middle of the figure. In bar 29, its tune ends on E flat major in place of G minor.
        horn.Play(13, Tune + " | g4/2 a/4 b | c5/2. r/4", 0.84).Play(26, Tune + " | c5/2 d/4 b4", 0.88, shift: -2)
            .Play(32, "f4/2. f/4 | eb5/2. f/4 | db5/2 bb4/4 c5 | bb4/1", 0.84)
            .Play(36, "ab4/2. c5/4 | db/2. c/4 | c5/2 f/4 e | f/2. eb/4", 0.9)
            .Play(40, "eb4/2.> eb/4 | ab4/2> db5/4 bb4 | ab4/2> ab/4 bb | g4/2.> ab/4 | eb5/2> eb/4 d | d5/2> e/4 eb", 0.86);

        // The marimba climbs with the other players, and leaves the fall to them.
        const string climb = $"{Climb} | a3/4 r/2.";
        foreach (var (bar, first) in new[] { (10, "a3"), (12, "c4"), (14, "d4"), (16, "a3"), (18, "c4"), (20, "ab3"), (22, "f4"), (24, "c4"), (25, "g4"), (27, "c5"), (29, "eb5") })
            marimba.Play(bar, climb, 0.76, Interval(first));
        plucked.Broken(11, 3, "..0...1.", 0.56, "e3").Broken(14, 1, "..0...0.", 0.56, "e3").Broken(15, 3, "..0...1.", 0.56, "e3").Broken(18, 7, ".0.1.0.1", 0.56, "g4").Broken(31, 9, ".0.1.0.1", 0.6, "f3");

        trombone.Play(26, Tune + " | c5/2 d/4 b4", 0.8, shift: -14).Play(40, Summit, 0.84, shift: -12);

        foreach (var (bar, first) in new[] { (33, "eb5"), (36, "f5"), (37, "db5"), (38, "f5"), (39, "f5"), (40, "ab5"), (41, "db5"), (42, "ab5"), (43, "eb5"), (44, "eb5"), (45, "g5") })
            xylophone.Play(bar, $"{FastClimb} r/2", bar < 40 ? 0.84 : 1.2, Interval(first));
        glockenspiel.Play(36, "c7/2. c/4 | ab6/2. g/4 | c7/2. bb6/4 | ab6/2. g/4 | eb7/2. c/4 | db7/2. bb6/4 | c7/2. bb6/4 | bb6/2. ab/4 | g6/2. f#/4 | d7/2. c/4 | d7/2 c | g6/2 b | d7/4 r/2.", 0.74);
    }

    // The steps of the bass: two in a bar, then four, then eight. The root sounds below the slip of the figure, so that the slip sounds as a tritone.
    private void Step()
    {
        foreach (var (bar, bars, steps) in new[]
        {
            (1, 3, "1---5-1- | 1---5---"), (4, 6, "1-1-1-1- | 1---5-1-"), (10, 2, "1---5-1- | 1-1-1-1-"), (12, 13, "1-5-5-1- | 1-1-1-1-"),
            // The bass is silent during the leap in bar 25.
            (26, 1, "1-1-1-1-"), (27, 4, "1-5-5-1- | 1-1-1-1-"), (31, 5, "1-1-1-1-"), (36, 10, "11111111"), (46, 2, "1-1-1-1-"), (48, 1, "1-......"),
        }) bass.Bass(bar, bars, steps, 0.78, "f1");
    }

    // The drums strike the rhythm of the figure. Sleigh bells go faster and faster.
    private void BeatTheDrums()
    {
        int[] climbs = [3, 5, 7, 9, 10, 12, 14, 16, 18, 20, 22, 24, 25, 27, 29];
        for (var bar = 3; bar < 48; bar++)
        {
            if (bar == 25) continue;
            var (knock, step, snap) = bar > 45 ? ("x..x..x.x..x..x.", "x...x...x...x...", "......X.......X.") : bar > 30 ? ("x..x..x.....x.x.", "x.....x.x...x.x.", "......x.ooooX.X.")
                : climbs.Contains(bar) ? ("x..x..x.", "x..x..x.", "......x.") : ("....x.x.", "x...x.x.", "ooooX.X.");
            if (bar < 40) drums.Hits(bar, 1, Drum.LowBlock, knock, 0.45);
            if (bar > 17) kick.Hits(bar, 1, Drum.Kick, step, 0.75);
            if (bar > 18) drums.Hits(bar, 1, Drum.Snare, snap, bar < 33 ? 0.4 : 0.55);
        }

        drums.Hits(7, 7, Drum.SleighBells, "x...x...", 0.4).Hits(14, 8, Drum.SleighBells, "x.x.x.x.", 0.42).Hits(22, 3, Drum.SleighBells, "xoxoxoxo", 0.45)
            .Hits(26, 14, Drum.SleighBells, "xoxoxoxo", 0.45).Hits(40, 8, Drum.SleighBells, "xoooxoooxoooxooo", 0.45);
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

    // Plays the figure from the note `first`. It ends on a note that leads to the next key.
    private static void Slide((int Bars, string Notes, string Last) figure, Voice voice, int bar, string first, string leading, double loudness, bool isMajor = false) =>
        voice.Play(bar, isMajor ? figure.Notes.Replace("f", "f#") : figure.Notes, loudness, Interval(first))
            .Play(bar + figure.Bars - 1, string.Format(CultureInfo.InvariantCulture, figure.Last, leading), loudness);

    // Returns the semitones from the written figure to one that begins with the note `first`.
    private static int Interval(string first) => Notation.Pitch(first) - Notation.Pitch("d3");
}
