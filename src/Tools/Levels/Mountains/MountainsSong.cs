namespace Segno.Tools;

/// <summary>
/// The mountain level's song: a polka, and a horn that leaps for the octave, lands a semitone below, and falls. The polka has phrases of three, three and two
/// bars, and fits the horn's call. It sounds whole in bar 10. From bar 18 on, the polka learns to leap up where it fell before, and in bar 32, it leaps over
/// the horn's call. In bar 36, the horn misses e5. In bar 41, it reaches e5, and only soft chords change below it. In the last bar, the horn's own a, which it missed in bar 2, is the keynote of a major chord.
/// </summary>
public sealed class MountainsSong
{
    // The horn's call in A minor and in A major. Other keys transpose the call and the polka.
    private const string RunUp = "a3/4. e4 a3/4>", Miss = "g#4/2 g#/4. r/8";
    private const string Call = $"{RunUp} | {Miss} | e4/4 c b3/2", BrightCall = $"{RunUp} | {Miss} | e4/4 c# b3/2";

    // The polka. Its first phrase is in A minor, its second one in C major, and its last one starts like the first and ends.
    private const string First = "e5/8 e d c e/4 a4 | d5/8 d c b4 d5/4 g#4 | c5/4 a4 e5/2", Rise = "g5/8 g f e> g/4 c5 | b4/8 c5 d e f/4 d";
    private const string Second = $"{Rise} | e5/4 c a f", Last = "e5/8 e d c b4/4 g#";

    // The first phrase of the polka when it leaps up. It reaches the octave of the horn, and misses it once.
    private const string Leaps = "e5/8 e d c e/4 a | d5/8 d c b4 d5/4 g# | a5/4 f e/2";

    // The second voice below the second phrase and the end of the polka.
    private const string SecondThirds = "e5/8 e d c e/4 g4 | g4/8 a b c5 d/4 b4 | c5/4 c c d", LastThirds = "c5/8 c b4 a g#/4 e";

    // The bass of the polka.
    private const string FirstBass = "a2/4 e a c3 | b2/4 e b e | a2/4 d e/2", RiseBass = "c3/4 g2 c3 e2 | g2/4 b g b";
    private const string SecondBass = $"{RiseBass} | c3/4 a2 f d", LastBass = "e2/4 a e e";

    private readonly Song song = new("Mountains", 126, "a b c d e f g") { Hall = 2.6, Ring = 5 };
    private readonly Voice horn, clarinet, strings, marimba, plucked, glockenspiel, bass, kick, drums;

    private MountainsSong()
    {
        horn = song.Add(new Voice(song, "horn", FontInstrument.Horn with { Lag = 0.021 }) { Level = 2, Pan = 0.05, Room = 0.4, LowCut = 110 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet with { Lag = 0.031 }) { Level = -1, Pan = 0.2, Room = 0.25, LowCut = 120 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -3, Pan = -0.15, Room = 0.35, LowCut = 150 });
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = -1, Pan = -0.2, Room = 0.2, LowCut = 90 });
        plucked = song.Add(new Voice(song, "plucked strings", FontInstrument.Pizzicato) { Level = -8, Pan = 0.3, Room = 0.25, LowCut = 120 });
        glockenspiel = song.Add(new Voice(song, "glockenspiel", FontInstrument.Glockenspiel) { Level = -2, Pan = 0.35, Room = 0.45, LowCut = 500 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.Tuba) { Level = 1, Room = 0.06, LowCut = 35, Duck = 0.2 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = -1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -7, Room = 0.14, LowCut = 90, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new MountainsSong();
        script.Harmonise();
        script.Climb();
        script.Slide();
        script.StandOnTop();
        script.BeatTheDrums();
        script.Form();
        return script.song;
    }

    private void Harmonise()
    {
        song.Harmony.Write(song.Bar(1), "Am | E7 | Am Am E7 E7 | Am | E7 | Am Dm7 E7 E7 | C | G7 | C Am Dm/F E7");
        song.Harmony.Write(song.Bar(10), "Am | E7 | Am Dm7 E7 E7 | C | G7 | C Am F Dm | Am/E E7 | Am Am A7 A7");
        song.Harmony.Write(song.Bar(18), "Dm | A7/C# | Dm/A Bb/F A7/E A7/E | F | C7 | Dm/A A7 | Dm");
        song.Harmony.Write(song.Bar(25), "Bm | F#7 | Bm Bm F#7 F#7 | D | A7 | D/A G#7 | G#7");
        song.Harmony.Write(song.Bar(32), "C#m | G#7 | C#m F#m7 G#7 G#7 | E | B7 | E C#m F#m/A F#m | C#m/G# G#7 | C#m");
        song.Harmony.Write(song.Bar(40), "E | C | E | B7/D# | E/B B7 | E E7 | Am | E7 | A");
    }

    private void Climb()
    {
        foreach (var (bar, key) in new[] { (1, 0), (4, 0), (10, 0), (25, 2), (32, 4) }) horn.Play(bar, Call, 0.9, key);
        horn.Play(7, BrightCall, 0.9, 3).Play(35, BrightCall, 0.9, 7);
        bass.Play(3, "r/2 e2", 0.95).Play(27, "r/2 f#2", 0.95);
        plucked.Broken(3, 1, "....0...", 0.95, "c3", fromBass: true).Broken(27, 1, "....0...", 0.95, "c3", fromBass: true);
        kick.Hits(25, 2, Drum.Kick, "x...", 0.8);

        // The main notes of the polka already fit the horn's second and third call.
        marimba.Play(4, "e5/4. c a4/4 | d5/4 b4 d5/2 | c5/4 a4 g#/2 | g5/4. e c/4 | b4/4 d5 f/2 | e5/4 c a g#", 0.8);
        bass.Play(4, "a2/2 c3 | b2/2 e | a2/4 d e/2 | c3/2 e2 | g2/2 b | c3/4 a2 f e", 0.76);
        plucked.Chords(4, 6, "..x...x.", 0.5, "a3", 2);
    }

    private void Slide()
    {
        clarinet.Play(10, First, 0.8);
        marimba.Play(10, First, 0.74);
        Sing(13, $"{Second} | {Last} | a4/2 r/4 a", 0, $"{SecondThirds} | {LastThirds} | c4/2 r/4 c#");
        bass.Play(10, $"{FirstBass} | {SecondBass} | {LastBass} | a2/4 e a g", 0.78);
        plucked.Chords(10, 8, ".x.x.x.x", 0.46, "a3", 2);

        // The tuba leaps and misses, too.
        bass.Play(18, Call, 0.9, 5 - 24);
        horn.Play(20, "r/2 c#4", 0.7);
        clarinet.Play(18, Leaps, 0.84, 5 - 12);
        marimba.Play(18, Leaps, 0.7, 5 - 12);
        Sing(21, "g4/8 g f e g/4 c5 | b4/8 c5 d e f/4 g | a5/8 a g f e/4 g# | a5/2 r", 5);
        bass.Play(21, $"{RiseBass} | {LastBass} | a2/2 r", 0.78, 5 - 12);
        plucked.Chords(21, 3, ".x.x.x.x", 0.46, "a3", 2);

        // The polka ends on the first note of its return.
        Sing(28, Rise, 2);
        Sing(30, "f#5/8 f# e d c/4 d# | g#5/2 r", 0);
        bass.Play(28, RiseBass, 0.78, 2 - 12).Play(30, "a1/2 g# | g#1/2 r", 0.8);
        plucked.Chords(28, 3, ".x.x.x.x", 0.46, "a3", 2).Play(31, "c4&f#/2 r", 0.5);

        Sing(32, Leaps, 4);
        Sing(35, $"{Second} | e5/8 e c a b/4 g# | a5/4> r/2.", 4, $"{SecondThirds} | c5/8 c a4 c5 d/4 b4 | c5/4> r/2.");
        bass.Play(32, $"{FirstBass} | {SecondBass} | {LastBass} | a2/4> r/2.", 0.8, 4 - 12);
        plucked.Chords(32, 7, ".x.x.x.x", 0.46, "a3", 2);

        void Sing(int bar, string tune, int key, string? second = null)
        {
            clarinet.Play(bar, tune, 0.84, key);
            marimba.Play(bar, second ?? tune, 0.9, key);
            strings.Play(bar, tune, 0.66, key);
        }
    }

    private void StandOnTop()
    {
        // The chord below the highest note changes its colour.
        horn.Play(40, "e4/4. b e/4> | e5/1+2 r/2", 0.9);
        strings.Play(41, "g4&c5/1 | g#4&b/1", 0.42);
        bass.Play(41, "c2/1 | e2/1", 0.62);
        // The polka sounds from the valley.
        glockenspiel.Play(42, "b6/8 b a g# b/4 e | a6/8 a g# f# a/4 d# | b6/8 b a g# f#/4 d# | e6/2 d", 0.8);
        strings.Play(43, "f#4&a/1 | g#4&b/2 f#&a | e4&g#/1", 0.4);
        bass.Play(43, "d#2/1 | b1 | e2", 0.66);

        horn.Play(46, $"{RunUp} | {Miss} | a4/4> r/2.", 0.92);
        const string end = "e5/8 e d c b4/4 d5 | c#5/4> r/2.";
        clarinet.Play(47, end, 0.8);
        marimba.Play(47, end, 0.8);
        strings.Play(46, "e4&c5/1 | r | e5&a/4> r/2.", 0.5);
        bass.Play(46, "a1/1 | e2/2 e | a1/4> r/2.", 0.85);
    }

    private void BeatTheDrums()
    {
        drums.Hits(4, 6, Drum.LowBlock, "x...x... | x...x... | x.x.x...", 0.55);
        foreach (var (bar, bars) in new[] { (10, 7), (21, 3), (28, 3), (32, 7) })
        {
            drums.Hits(bar, bars, Drum.SleighBells, "xoxoxoxo", 0.5);
            kick.Hits(bar, bars, Drum.Kick, "x...x...", 0.75);
            if (bar > 10) drums.Hits(bar, bars, Drum.Snare, "..x...x.", 0.45);
        }

        drums.Hits(18, 3, Drum.LowBlock, "x..x..x. | x...x... | x.x.x...", 0.6);
        kick.Hits(17, 1, Drum.Kick, "x...", 0.75).Hits(24, 1, Drum.Kick, "x...", 0.9).Hits(39, 1, Drum.Kick, "x...", 0.9).Hits(48, 1, Drum.Kick, "x...", 0.9);
        foreach (var bar in new[] { 28, 39, 48 }) drums.Add(song.Bar(bar), Notation.Beat, Drum.Crash, 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.9), (4, 0.8), (13, 0.82), (25, 0.86), (32, 0.84), (39, 0.95), (39.9, 0.95), (40, 0.86), (46, 0.9), (48, 1));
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
        song.Tap(18, "x..x..x. | x.g.x... | x...x... | ....x.x. | x.o.x.x. | x..x..x. | x.......");
        song.Tap(25, "x..x.... | x...x... | x...x... | x...x... | x...x.x. | x..x..x. | x.......");
        song.Tap(33, "x.g.x... | x.o.x... | x..x..x.");
        song.Tap(36, "x.g.x... | x...x... | x..x..x. | x.......");
        song.Tap(40, "x..x..x. | x....... | x...x... | x.g.x... | x...x.x. | x...x...");
        song.Tap(46, "x..x..x.");
        song.Finish(48);
    }
}
