namespace Segno.Tools;

/// <summary>
/// The mountain level's song: a polka, and a horn that leaps for the octave and lands a semitone below it. From bar 18 on, the band moves its key down to the
/// horn's wrong note, and the horn misses again, faster and faster, through all twelve minor keys. From bar 36 on, the horn lands a semitone too high, and the
/// band follows it up. In bar 41, the horn reaches the octave, but the band waits a semitone below. In bar 47, the band stays on a until the horn comes up.
/// </summary>
public sealed class MountainsSong
{
    // The horn's call in A minor. Other keys transpose the call and the polka.
    private const string RunUp = "a3/4. e4 a3/4>", Miss = "g#4/2 g#/4. r/8";
    private const string Call = $"{RunUp} | {Miss} | e4/4 c b3/2";

    // The horn lands on the first beat and leaps again from the octave below.
    private const string LandAndLeap = "a4/4> a3 e4 a3";

    // The first phrase of the polka, and its bass.
    private const string Step = "e5/8 e d c e/4 a4", First = $"{Step} | d5/8 d c b4 d5/4 g#4 | c5/4 a4 e5/2";
    private const string StepThirds = "c5/8 c b4 a c5/4 e4", FirstThirds = $"{StepThirds} | b4/8 b a g# b/4 e | a4/4 f g#/2";
    private const string StepBass = "a2/4 e a c3", FirstBass = $"{StepBass} | b2/4 e b e | a2/4 d e/2";

    private readonly Song song = new("Mountains", 126, "a b c d e f g") { Hall = 2.6, Ring = 5 };
    private readonly Voice horn, clarinet, strings, marimba, plucked, glockenspiel, bass, kick, drums;

    private MountainsSong()
    {
        horn = song.Add(new Voice(song, "horn", FontInstrument.Horn with { Lag = 0.021 }) { Level = 6, Pan = 0.05, Room = 0.4, LowCut = 110 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet with { Lag = 0.031 }) { Level = -1, Pan = 0.2, Room = 0.25, LowCut = 120 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -3, Pan = -0.15, Room = 0.35, LowCut = 150 });
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = -1, Pan = -0.2, Room = 0.2, LowCut = 90 });
        plucked = song.Add(new Voice(song, "plucked strings", FontInstrument.Pizzicato) { Level = -8, Pan = 0.3, Room = 0.25, LowCut = 120 });
        glockenspiel = song.Add(new Voice(song, "glockenspiel", FontInstrument.Glockenspiel) { Level = 1, Pan = 0.35, Room = 0.45, LowCut = 500 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.Tuba) { Level = 2.5, Room = 0.06, LowCut = 35, Duck = 0.2 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = -1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -7, Room = 0.14, LowCut = 90, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new MountainsSong();
        script.Harmonise();
        script.Climb();
        script.Dance();
        script.FallThroughTheKeys();
        script.FollowTheHornUp();
        script.StandOnTop();
        script.BeatTheDrums();
        script.Form();
        return script.song;
    }

    private void Harmonise()
    {
        song.Harmony.Write(song.Bar(1), "Am | E7 | Am Am E7 E7 | Am | E7 | Am Dm7 E7 E7 | C | G7 | C Am Dm/F E7");
        song.Harmony.Write(song.Bar(10), "Am | E7 | Am Dm7 E7 E7 | C | G7 | C Am F Dm | Am/E E7 | Am");
        song.Harmony.Write(song.Bar(18), "Am | G#m | G#m C#m7 D#7 D#7 | G#m | Gm | Gm | F#m");
        song.Harmony.Write(song.Bar(25), "F#m | Fm | Em | D#m | Dm C#m | Cm Bm A#m Am | G#7");
        song.Harmony.Write(song.Bar(32), "C#m | G#7 | C#m F#m7 G#7 G#7 | C#m | Dm | Dm | D#m | E5");
        song.Harmony.Write(song.Bar(40), "E | E | E | B7/D# | E/B B7 | E E7 | Am | Am | A5");
    }

    private void Climb()
    {
        foreach (var (bar, key) in new[] { (1, 0), (4, 0), (10, 0), (32, 4) }) horn.Play(bar, Call, 0.9, key);
        horn.Play(7, $"{RunUp} | {Miss} | e4/4 c# b3/2", 0.9, 3);
        bass.Play(3, "r/2 e2", 0.95);
        plucked.Broken(3, 1, "....0...", 0.95, "c3", fromBass: true);

        // The main notes of the polka already fit the horn's second and third call.
        marimba.Play(4, "e5/4. c a4/4 | d5/4 b4 d5/2 | c5/4 a4 g#/2 | g5/4. e c/4 | b4/4 d5 f/2 | e5/4 c a g#", 0.8);
        bass.Play(4, "a2/2 c3 | b2/2 e | a2/4 d e/2 | c3/2 e2 | g2/2 b | c3/4 a2 f e", 0.76);
        plucked.Chords(4, 6, "..x..xx.", 0.5, "a3", 2);
    }

    private void Dance()
    {
        clarinet.Play(10, First, 0.74);
        marimba.Play(10, FirstThirds, 0.68);
        Sing(13, "g5/8 g f e> g/4 c5 | b4/8 c5 d e f/4 d | e5/4 c a f | e5/8 e d c> b4/4 g# | a4/2 r/4 e5", 0,
            "e5/8 e d c e/4 g4 | g4/8 a b c5 d/4 b4 | c5/4 c c d | c5/8 c b4 a> g#/4 e | c4/2 r/4 c5");
        bass.Play(10, $"{FirstBass} | c3/4 g2 c3 e2 | g2/4 b g b | c3/4 a2 f d | e2/4 a e e | a2/4 e a e", 0.78);
        plucked.Chords(10, 8, ".x.x.x.x", 0.46, "a3", 2);
    }

    private void FallThroughTheKeys()
    {
        // The band strikes its own keynote above the horn's miss. Then the band gives in and repeats the horn's note.
        const string giveIn = "a5/4>' r g#' g#>'", giveInBass = "a2/4>' r g#' d#'";
        foreach (var (bar, key) in new[] { (18, 0), (21, -1), (23, -2) })
        {
            horn.Play(bar, $"{RunUp} | {Miss}", 0.95, key);
            clarinet.Play(bar, $"{Step} | {giveIn}", 0.88, key);
            marimba.Play(bar, $"{Step} | {giveIn}", 0.9, key);
            bass.Play(bar, $"{StepBass} | {giveInBass}", 0.8, key);
            plucked.Chords(bar, 1, ".x.x.x.x", 0.46, "a3", 2).Play(bar + 1, "a4&c5&e/4>' r g#4&b&d#5' g#4&b&d#5'", 0.55, key);
        }

        // The polka ends its first phrase in the horn's key.
        horn.Play(20, "e4/4 c b3/2", 0.9, -1);
        clarinet.Play(20, "c5/4 a4 e5/2", 0.8, -1);
        marimba.Play(20, "c5/4 a4 e5/2", 0.74, -1);
        bass.Play(20, "a2/4 d e/2", 0.78, -1);
        plucked.Chords(20, 1, ".x.x.x.x", 0.46, "a3", 2);

        // The polka keeps a whole bar in each key, then half a bar, then a quarter.
        horn.Play(25, RunUp, 0.95, -3);
        bass.Play(25, StepBass, 0.8, -3);
        for (var bar = 26; bar < 29; bar++)
        {
            horn.Play(bar, LandAndLeap, 0.95, 22 - bar);
            Sing(bar, Step, 34 - bar);
            bass.Play(bar, StepBass, 0.84, 22 - bar);
        }

        horn.Play(29, "d4/4> a3/8 d c#4/4> g#3/8 c# | c4/8> c3 b3> b2 a#3> a#2 a3> a2 | g#3/1>", 0.95);
        Sing(29, "a5/8 a g f g# g# f# e | g g f# f# f f e e | g#4/4> r/2.", 0);
        bass.Play(29, "d2/4 a1 c#2 g#1 | c2 b1 a#1 a1 | g#1/1>", 0.88);
        plucked.Chords(25, 6, ".x.x.x.x", 0.42, "a3", 2).Play(31, "r/4 c4&f# d#4&f# f#4&c5", 0.5);
    }

    private void FollowTheHornUp()
    {
        Sing(32, $"{First} | {Step} | a5/4>' r a#' a#'", 4, $"{FirstThirds} | {StepThirds} | e5/4>' r f' f'");
        bass.Play(32, $"{FirstBass} | {StepBass} | a2/4>' r a#' f'", 0.8, 4 - 12);
        horn.Play(35, $"{RunUp} | a#4/2 a#/4. r/8", 1, 4);
        plucked.Chords(32, 4, ".x.x.x.x", 0.46, "a3", 2).Play(36, "g#4&c#5&e/4>' r a4&d5&f' a4&d5&f'", 0.55);

        horn.Play(37, RunUp, 1, 5).Play(38, LandAndLeap, 1, 6).Play(39, "a4/4> r/2.", 1, 7);
        Sing(37, Step, 5);
        Sing(38, Step, 6);
        Sing(39, "e5/4> r/2.", 0);
        bass.Play(37, StepBass, 0.8, 5 - 12).Play(38, StepBass, 0.8, 6 - 12).Play(39, "e2/4> r/2.", 0.85);
        plucked.Chords(37, 2, ".x.x.x.x", 0.46, "a3", 2);
    }

    private void Sing(int bar, string tune, int key, string? second = null)
    {
        clarinet.Play(bar, tune, 0.74, key);
        marimba.Play(bar, second ?? tune, 0.82, key);
        strings.Play(bar, tune, 0.4, key);
    }

    private void StandOnTop()
    {
        horn.Play(40, "e4/4. b e/4> | e5/1", 0.85);
        bass.Play(40, "e2/4 b1 e2 b1", 0.8);
        kick.Hits(40, 1, Drum.Kick, "x..x..x.", 0.8);
        plucked.Chords(40, 1, ".x.x.x.x", 0.46, "a3", 2);
        // The band expects another miss and strikes a semitone below the horn. Then the band comes up.
        clarinet.Play(41, "d#5/4>' r e' e'", 0.85);
        plucked.Play(41, "f#4&a#/4>' r g#4&b' g#4&b'", 0.7);
        bass.Play(41, "d#2/4>' r e/2 | e/1", 0.7);
        strings.Play(41, "r/2 g#4&b | g#4&b/1", 0.42);
        // The horn plays the polka only after the horn has reached the octave.
        horn.Play(42, "b4/8 b a g# b/4 e | a4/8 a g# f# a/4 d# | b4/8 b a g# f#/4 d# | e4/2 d", 0.7);
        glockenspiel.Play(42, "b6/8 b a g# b/4 e | a6/8 a g# f# a/4 d# | b6/8 b a g# f#/4 d# | e6/2 d", 0.8);
        strings.Play(43, "f#4&a/1 | g#4&b/2 f#&a | e4&g#/1", 0.4);
        bass.Play(43, "d#2/1 | b1 | e2", 0.66);

        // The band keeps its keynote above the horn's miss, and the horn comes up.
        horn.Play(46, $"{RunUp} | g#4/2 g# | a4/4> r/2.", 0.95);
        strings.Play(46, "e4&c5/1 | r | a4&a5/4> r/2.", 0.5);
        const string stay = "a5/4>' r a' a' | a> r/2.";
        clarinet.Play(47, stay, 0.84);
        marimba.Play(47, stay, 0.8);
        plucked.Play(47, stay, 0.7, -12);
        bass.Play(46, "a1/1 | a2/4>' r a' a' | a1> r/2.", 0.85);
    }

    private void BeatTheDrums()
    {
        drums.Hits(4, 6, Drum.LowBlock, "x...x... | x...x... | x.x.x...", 0.55);
        foreach (var (bar, bars) in new[] { (10, 9), (20, 2), (23, 1), (25, 6), (32, 4), (37, 2) })
        {
            drums.Hits(bar, bars, Drum.SleighBells, "xoxoxoxo", 0.5);
            kick.Hits(bar, bars, Drum.Kick, "x...x...", 0.75);
            if (bar > 23) drums.Hits(bar, bars, Drum.Snare, "..x...x.", 0.45);
        }

        foreach (var bar in new[] { 19, 22, 24, 36, 41, 47 })
        {
            kick.Hits(bar, 1, Drum.Kick, "x...", 0.85);
            drums.Hits(bar, 1, Drum.LowBlock, "x.xx", 0.6);
        }

        drums.Hits(29, 2, Drum.Snare, "x.xxx.xx | xxxxxxxx", 0.5).Hits(31, 1, Drum.Snare, "..x.xxxx", 0.45).Hits(39, 1, Drum.Snare, "..x.xxxx", 0.45);
        foreach (var bar in new[] { 31, 39, 48 }) kick.Hits(bar, 1, Drum.Kick, "x...", 0.9);
        foreach (var bar in new[] { 26, 31, 39, 48 }) drums.Add(song.Bar(bar), Notation.Beat, Drum.Crash, 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.9), (4, 0.8), (13, 0.82), (25, 0.84), (31, 1), (32, 0.84), (39, 0.95), (39.9, 0.95), (40, 0.86), (46, 0.9), (48, 1));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(10, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(18, PhraseKind.Variation);
        song.Phrase(25, PhraseKind.Variation);
        song.Phrase(32, PhraseKind.Variation, crown: true);
        song.Phrase(36, PhraseKind.Variation);
        song.Phrase(40, PhraseKind.Climax);
        song.Phrase(46, PhraseKind.Ending);

        song.Tap(2, "x...x... | x...x... | x..x.... | x.o.x... | x...x... | x..x.... | x.g.x... | x...x...");
        song.Tap(10, "x..x..x. | x...x... | x...x...");
        song.Tap(14, "x.g.x... | x.o.x.x. | x..x..x. | x.....x.");
        song.Tap(18, "x..x..x. | x...x.x. | x.g.x... | ....x.x. | x...x.x. | x.o.x.x. | x...x.x.");
        song.Tap(25, "x..x.... | x...x... | x...x... | x...x... | x...x... | x.x.x.x. | x.......");
        song.Tap(33, "x.g.x... | x.o.x... | x..x..x. | x...x.x. | x.g.x... | x...x... | x.......");
        song.Tap(40, "x..x..x. | x....... | x...x... | x.g.x... | x...x.x. | x...x...");
        song.Tap(46, "x..x..x.");
        song.Finish(48);
    }
}
