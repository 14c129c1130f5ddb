namespace Segno.Tools;

/// <summary>
/// The autumn level's song: a jig whose verses wind in a thread, down to three tugs on the same note. No verse is shorter than the last one, and each has a
/// beginning of its own. At the end, the tune climbs in waves, and stops on its highest note.
/// </summary>
public sealed class AutumnSong
{
    // The bars that the verses share. `Tugs` ends each verse, and `Fall` comes right before it.
    private const string Tugs = "a4/4 a a";
    private const string Fall = "e5/4. d/8 c b4";
    private const string Home = $"a4/4 b c5/8 d | {Fall} | {Tugs}";
    private const string Call = "e5/4. c/4.";
    private const string Flight = "f5/8 e f a/4.";
    private const string Clouds = "c6/4. b5/8 a g | a/4. e/4. | b/4. a/8 g f | g/2.";

    private readonly Song song = new("Autumn", 132, "a b c d e f g", beatsPerBar: 3, pulse: 1.5) { Hall = 1.8, EchoBeats = 1.5, Ring = 4.5 };
    private readonly Voice recorder, fiddle, solo, guitar, accordion, wind, kick, drums, stamps, bass;

    private AutumnSong()
    {
        recorder = song.Add(new Voice(song, "recorder", FontInstrument.Recorder) { Level = 0, Pan = -0.1, Room = 0.3, Echo = 0.06, LowCut = 250 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -1, Pan = 0.15, Room = 0.25, LowCut = 180 });
        solo = song.Add(new Voice(song, "solo guitar", FontInstrument.SteelGuitar) { Level = -1, Pan = -0.05, Room = 0.2, Air = 2, LowCut = 120 });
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
        script.LearnTheTune();
        script.HoldTheCalm();
        script.BeginWithTheGust();
        script.WaitForTheTugs();
        script.FallFromTheClouds();
        script.WindInEverything();
        script.LetTheThreadGo();
        script.Form();
        return script.song;
    }

    // Everybody tugs in the last bar of each verse.
    private void Tug(int bar, double loudness = 0.84)
    {
        stamps.Hits(bar, 1, Drum.Kick, "X.X.X.", loudness).Hits(bar, 1, Drum.LowBlock, "X.X.X.", 0.6 * loudness);
        Strum(bar, 1, "x.x.x.", loudness);
        fiddle.Play(bar, Tugs, 0.7 * loudness, hold: 0.9);
    }

    private void Accompany(int bar, int bars, string strum, string beat, double loudness)
    {
        Strum(bar, bars, strum, loudness);
        kick.Hits(bar, bars, Drum.Kick, beat, 0.75);
        drums.Hits(bar, bars, Drum.Tambourine, "..x..x", 0.42);
    }

    // Each of the first four verses adds a bar at the top.
    private void LearnTheTune()
    {
        song.Harmony.Write(song.Bar(1), "Am E | Am");
        song.Harmony.Write(song.Bar(3), "F | Am/E E | Am");
        song.Harmony.Write(song.Bar(6), "C | F | Am/E E | Am Am A7/C#");
        song.Harmony.Write(song.Bar(10), "Dm | C/E | F | Am/E E | Am F Dm/G");
        solo.Play(1, $"{Fall} | {Tugs}", 0.86).Play(3, Home, 0.7);
        recorder.Play(3, Home, 0.86, hold: 0.9).Play(6, $"{Call} | {Home}", 0.86, hold: 0.9).Play(10, $"{Flight} | {Call} | {Home}", 0.86, hold: 0.9);
        fiddle.Play(13, "c5/4. b4/8 a g#", 0.6, hold: 0.9);
        Strum(3, 2, "x.x.x. | x..x..", 0.72);
        Accompany(6, 3, "x..x.x | x.x.x. | x..x.x", "x..x.. | x.x.x. | x..x..", 0.76);
        Accompany(10, 4, "x..x.x | x..x.x | x.x.x. | x..x.x", "x..x.. | x..x.. | x.x.x. | x..x..", 0.78);
        foreach (var bar in new[] { 2, 5, 9, 14 }) Tug(bar);
        bass.Play(3, "f1/2. | e/4. e | a/4 a a", 0.78)
            .Play(6, "c2/4. g1 | f/4 f f | e/4. e | a/4 a c#2", 0.8)
            .Play(10, "d2/4. a1 | e2 c | f1/4 f f | e/4. e | a/4 f g", 0.8);
    }

    // The recorder sings in long notes. Below it, the fiddle winds in the thread.
    private void HoldTheCalm()
    {
        song.Harmony.Write(song.Bar(15), "C | Dm | C/E | F | Am/E E | Am Am Am/G");
        recorder.Play(15, $"g5/2. | a/4. f | g e | f/4 g e/8 d | {Fall} | {Tugs}", 0.88);
        fiddle.Play(15, "e5/2.", 0.5).Play(16, $"{Flight} | {Call}", 0.62, -12).Play(18, "a4/4 b c5/8 d | c/4. b4/8 a g#", 0.6);
        Accompany(15, 5, "x..... | x..x.x | x..x.x | x.x.x. | x..x.x", "x..... | x..x.. | x..x.. | x.x.x. | x..x..", 0.78);
        Tug(20);
        bass.Play(15, "c2/2. | d/4. a1 | e2 c | f1/4 f f | e/4. e | a/4 a g", 0.8);
    }

    // The gust lifts the tune by a major chord. The recorder comes down by steps, and the fiddle has the end of the thread.
    private void BeginWithTheGust()
    {
        song.Harmony.Write(song.Bar(21), "D7/F# | G | C/E | F | Dm | Am/E E | Am Am Dm/G");
        recorder.Play(21, $"a5/8 a a c6/4. | b5/2. | a/4 g/8 e/4. | {Flight} | a/4 g f/8 d | c/4. b4/8 a g# | {Tugs}", 0.9, hold: 0.92);
        fiddle.Play(21, "f#5/8 f# f# a/4. | g/4. d | e/4 e/8 c/4.", 0.6).Play(25, $"a4/4 b c5/8 d | {Fall}", 0.66);
        Accompany(21, 6, "x.xx.. | x..x.. | x.xx.. | x..x.. | x.x.x. | x..x.x", "x..x.. | x..x.. | x..x.. | x..x.. | x.x.x. | x..x..", 0.8);
        Tug(27);
        bass.Play(21, "f#1/4. a | g b | e2 c | f1 a | d2/4 d d | e1/4. e | a/4 a g", 0.82);
    }

    // A tune in major flies above the tugs of the hand. The last three tugs come a bar too late, and the fiddle runs up to them.
    private void WaitForTheTugs()
    {
        song.Harmony.Write(song.Bar(28), "C | F | C/E | Dm | C/E | Dm/F | Am/E E | E7 | Am");
        foreach (var voice in new[] { recorder, solo }) voice.Play(28, "e5/4 f/8 g/4. | a/4 g/8 f/4. | e/2. | d/4 e/8 f/4. | g/4 f/8 e/4. | d/2 c/4", 0.9);
        recorder.Play(34, $"e5/4. d/8 c b4/8+2. | {Tugs}", 0.9, hold: 1);
        fiddle.Play(35, "e4/8 g# b e5 g# b", 0.76);
        drums.Hits(34, 2, Drum.Tambourine, "x..x.. | x.xxxx", 0.46);
        Tug(36, 0.96);
        bass.Play(28, "c2/4 c c | f1 f f | e e e | d2 d d | e e e | f1 f f | e/4. e/4.+2. | a/4 a a", 0.8, hold: 0.9);
        Strum(28, 6, "x.x.x.", 0.62);
        stamps.Hits(28, 6, Drum.Kick, "x.x.x.", 0.6);
        wind.Add(song.Bar(35), song.BarLength, 60, 0.8);
    }

    // The band plays one blow in each bar, then two, and at last the three tugs.
    private void FallFromTheClouds()
    {
        const string blows = "x..... | x..... | x..... | x..... | x..x.. | x..x.. | x.x.x. | x..x..";
        song.Harmony.Write(song.Bar(37), "Am/C | F C/E | G | C/E | Dm | C/E | F | Am/E E | Am Am D/F#");
        recorder.Play(37, $"{Clouds} | {Flight} | {Call} | {Home}", 0.9, hold: 0.92);
        Tug(45, 0.9);
        bass.Play(37, "c2/4 r/2 | f1/4. e | g/4 r/2 | e/2. | d2/4. d | e e | f1/4 f f | e/4. e | a/4 a f#", 0.88);
        Strum(37, 8, blows, 0.88);
        accordion.Chords(37, 8, blows, 0.76, "f3", 2);
        kick.Hits(37, 8, Drum.Kick, blows, 0.8);
        drums.Hits(37, 8, Drum.LowTom, blows, 0.6);
    }

    // The longest verse has two players. The fiddle has the long notes that the recorder had in the calm.
    private void WindInEverything()
    {
        song.Harmony.Write(song.Bar(46), "G | Am | F C/E | G | C/E | Dm | C/E | F | C/G E/G# | Am Am Am/G");
        recorder.Play(46, $"d6/2 b5/4 | {Clouds} | {Flight} | {Call} | {Home}", 0.92, hold: 0.92);
        fiddle.Play(46, "b5/2 g/4 | e/4. d/8 c b4 | c5/2. | d/4. c/8 b4 a | c5/2. | a4/4. f | g e | f/4 g e/8 d | c5/4. b4/8 a g#", 0.64);
        Accompany(46, 9, "x.xx.x | x.xx.x | x.xx.x | x.xx.x | x..x.. | x..x.x | x..x.x | x.x.x. | x..x.x",
            "x..x.. | x..x.. | x..x.. | x..x.. | x..x.. | x..x.. | x..x.. | x.x.x. | x..x..", 0.84);
        Tug(55, 0.96);
        bass.Play(46, "g1/4. b | a2 e | f e | g1 b | e2 c | d a1 | e2 c | f1/4 f f | g/4. g# | a/4 a g", 0.86);
    }

    // The tune rises in waves. The last one does not come down again.
    private void LetTheThreadGo()
    {
        song.Harmony.Write(song.Bar(56), "F | Am/E E | C | G/B | Am/C | E7/B | Am E/G# | F G E7/G# | Am");
        recorder.Play(56, $"a4/4 b c5/8 d | {Fall} | c5/4 d e/8 f | g/4. f/8 e d | e/4 f g/8 a | b/2. | c6/4. b5/8 a g#", 0.92, hold: 0.95)
            .Play(63, "a5/4 b c6/8 d | e/2.", 0.96, hold: 1);
        fiddle.Play(57, "c5/4. b4/8 a g# | e4/4 f g/8 a | b/4. a/8 g b | c5/4 d e/8 f | g#/2. | a/4. g#/8 e d | c/4 d e/8 g# | a/2.", 0.64);
        Accompany(56, 8, "x.x.x. | x..x.x | x.x.x. | x..x.x | x.x.x. | x..x.x | x..x.x | x.x.x.",
            "x.x.x. | x..x.. | x.x.x. | x..x.. | x.x.x. | x..x.. | x..x.. | x.x.x.", 0.84);
        accordion.Chords(60, 4, "x..... | x----- | x..x.. | x.x.x.", 0.74, "f3", 2);
        Strum(64, 1, "x-----", 0.8);
        bass.Play(56, "f1/4 f f | e/4. e | c2/4 c c | b1/4. b | c2/4 c c | b1/4. b | a g# | f/4 g g# | a/2.", 0.86);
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
        song.Phrase(6, PhraseKind.Theme);
        song.Phrase(15, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(28, PhraseKind.Intro);
        song.Phrase(37, PhraseKind.Variation, crown: true);
        song.Phrase(46, PhraseKind.Climax);
        song.Phrase(56, PhraseKind.Climax);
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
        song.Tap(56, "x...x. | x..x.. | x...x. | x..x.. | x...x. | x..... | x..x.. | x.x...");
        song.Finish(64);
    }
}
