namespace Segno.Tools;

/// <summary>
/// The mountain level's song. A horn leaps for the octave, lands a semitone below, and falls. Each key lies a semitone above the last one, so the horn always
/// reaches the note that it missed before, and misses the next one. In bar 41, it reaches the octave, and everybody else is silent. The last bars return
/// to the horn's first leap, and its last note is the one that was missing in bar 2.
/// </summary>
public sealed class MountainsSong
{
    // The horn's call and the fast tune of the slope, both in A minor. Other keys transpose them.
    private const string RunUp = "a3/4. e4 a3/4>", Miss = "g#4/2 g#/4. r/8", Fall = "e4/4 c b3/2";
    private const string Call = $"{RunUp} | {Miss} | {Fall}";
    private const string Turn = "d5/8 d c b4 d5/4 g#4", Slope = $"e5/8 e d c e/4 a4 | {Turn} | c5/4. a4 f/4 | eb4/2 r/4 a3";

    // The bass of the call. At its end, it either leads back to the same key, or stays on f, which leads to the next key.
    private const string Home = "e2/2. d3/4 | c3/4 d e2/2", Higher = "e2/2. d3/4 | c3/4 f2 f/2>";

    // The bass of the call in bar 32, which begins two keys too low and has to leap up.
    private const string Slip = "e2/2. d3/4 | c3/4 f2 g/2>";

    private readonly Song song = new("Mountains", 126, "a b c d e f g") { Hall = 2.6, Ring = 5 };
    private readonly Voice horn, clarinet, strings, marimba, plucked, glockenspiel, bass, kick, drums;

    private MountainsSong()
    {
        horn = song.Add(new Voice(song, "horn", FontInstrument.Horn with { Lag = 0.021 }) { Level = 2, Pan = 0.05, Room = 0.4, LowCut = 110 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet with { Lag = 0.031 }) { Level = -1, Pan = 0.2, Room = 0.25, LowCut = 120 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -3, Pan = -0.15, Room = 0.35, LowCut = 150 });
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = -1, Pan = -0.2, Room = 0.2, LowCut = 90 });
        plucked = song.Add(new Voice(song, "plucked strings", FontInstrument.Pizzicato) { Level = -8, Pan = 0.3, Room = 0.25, LowCut = 120 });
        glockenspiel = song.Add(new Voice(song, "glockenspiel", FontInstrument.Glockenspiel) { Level = -5, Pan = 0.35, Room = 0.45, LowCut = 500 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.Tuba) { Level = 0, Room = 0.06, LowCut = 35, Duck = 0.2 });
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
        song.Harmony.Write(song.Bar(1), "Am | E7 | Am Am E7 E7 | Am Am/G | E7 | Am/C F F7 F7 | Bbm Bbm/Ab | F7 | Bbm/Db Gb Gb7 Gb7");
        song.Harmony.Write(song.Bar(10), "Bm Bm/A | F#7 | Bm/D Em7 F#7 F#7 | Bm | Bm | F#7/A# | G | G7");
        song.Harmony.Write(song.Bar(18), "Cm Cm/Bb | G7 | Cm/Eb Fm7 G7 G7 | Cm | G7/B | Ab | Ab7");
        song.Harmony.Write(song.Bar(25), "C#m | G#7 | C#m/E F#m7 G#7 G#7 | C#m | D/F# | A | G7");
        song.Harmony.Write(song.Bar(32), "Cm Cm/Bb | G7 | Cm/Eb Ab Bb7 Bb7 | Ebm Ebm/Db | Bb7 | Ebm/Gb B B7 B7 | B | B7");
        song.Harmony.Write(song.Bar(40), "E | E | C | E/G# E B7 B7 | E | E7 | A | E7 | A");
    }

    // The horn calls from higher and higher keys.
    private void Climb()
    {
        horn.Play(1, Call, 0.86);
        foreach (var (bar, key, way) in new[]
            { (4, 0, Higher), (7, 1, Higher), (10, 2, Home), (18, 3, Home), (25, 4, Home), (32, 3, Slip), (35, 6, Higher) })
        {
            var octave = key > 1 ? -12 : 0;
            horn.Play(bar, Call, 0.9, key);
            bass.Play(bar + 1, way, 0.76, key + octave);
            // While the horn repeats its wrong note, the marimba hints at the tune of the slope.
            var hints = bar is 18 or 32 or 35;
            if (hints) marimba.Play(bar + 1, Turn, 0.62, key);
            plucked.Broken(bar + 1, 1, hints ? "0...2..." : "0.1.2.3.", 0.6, "c5");
            // The horn leaps over the crevasse in bar 25 alone.
            if (bar == 25) continue;
            bass.Play(bar, "a2/2 g", 0.76, key + octave);
            plucked.Chords(bar, 1, "x.x..x..", 0.56, "a4", 2);
        }

        bass.Play(3, "r/2 e2", 0.95);
        foreach (var bar in new[] { 3, 6, 9, 12, 20, 27, 34, 37 }) plucked.Broken(bar, 1, "....0...", 0.95, "c3", fromBass: true);
        kick.Hits(25, 2, Drum.Kick, "x...", 0.8);
        // The horn lands on its first note before others go on.
        horn.Play(13, "b3/1", 0.8).Play(21, "c4/4 eb/2. | d/1 | c | gb4/2 r", 0.55).Play(28, "c#4/4 r/2.", 0.8);
        strings.Play(32, "g3&eb4/1 | d4&f | c4&eb/2 d&ab | bb3&gb4/1 | f4&ab | eb4&gb/2 eb&a", 0.6);
    }

    // After some calls, everybody slides down. The slide ends a semitone below the next key.
    private void Slide()
    {
        const string ground = "a2/4 e a e | g#2/4 e g# e | f2/2 c | f2/2 r";
        foreach (var (bar, key) in new[] { (14, 2), (21, 3) })
        {
            clarinet.Play(bar, Slope, 0.8, key);
            marimba.Play(bar, Slope, 0.8, key);
            bass.Play(bar, ground, 0.78, key - 12);
        }

        strings.Play(21, Slope, 0.76, 3);
        // The last slide first rises, to a major chord.
        foreach (var voice in new[] { clarinet, marimba, strings })
            voice.Play(28, "g#5/8 g# f# e g#/4 c# | a5/8 a g f# a/4 d | e5/4. c# a4/4 | g4/2 r", 0.8);
        bass.Play(28, "c#2/4 g#1 c#2 g#1 | f#1/4 a d2 a1 | a1/2 e2 | g1/2 r", 0.78);
        foreach (var bar in new[] { 13, 14, 15, 16, 21, 22, 23, 28, 29, 30 }) plucked.Chords(bar, 1, ".x.x.x.x", 0.5, "a3", 2);

        bass.Play(13, "b1/4 f# b f#", 0.76);
        foreach (var voice in new[] { clarinet, marimba, strings }) voice.Play(38, "f#5/4. d# b4/4 | a4/4 r/2.", 0.88);
        bass.Play(38, "b1/2 f#2 | b1/4 r/2.", 0.84);
    }

    private void StandOnTop()
    {
        horn.Play(40, "e4/4. b e/4> | e5/1+1", 0.9).Play(43, "b4/4 g# f#/2 | e4/1 | r", 0.84);
        strings.Play(42, "c4&g/1 | b3&e4/2 a3&d#4 | g#3&b/1 | g#3&d4", 0.5);
        bass.Play(42, "c2/1 | g#1/4 e2 b1/2 | e2/1 | e", 0.66);
        // The tune of the slope sounds from the valley.
        glockenspiel.Play(42, "g6/2 e | r/1 | b6/8 b a g# b/4 e | g#6/8 g# f# e g#/4 d", 0.8);

        horn.Play(46, $"{RunUp} | {Miss} | a4/4> r/2.", 0.92);
        strings.Play(48, "c#5&e/4> r/2.", 0.9);
        marimba.Play(48, "a4/4> r/2.", 0.9);
        glockenspiel.Play(48, "c#6/4> r/2.", 0.8);
        bass.Play(48, "a1/4> r/2.", 0.9);
    }

    private void BeatTheDrums()
    {
        foreach (var bar in new[] { 4, 7, 10, 18, 32, 35 })
            drums.Hits(bar, 3, Drum.LowBlock, "x..x..x. | x....... | x.x.x...", 0.6);
        foreach (var (bar, bars) in new[] { (13, 4), (21, 3), (28, 3) })
        {
            drums.Hits(bar, bars, Drum.SleighBells, "xoxoxoxo", 0.5);
            kick.Hits(bar, bars, Drum.Kick, "x...x...", 0.75);
            if (bar > 13) drums.Hits(bar, bars, Drum.Snare, "..x...x.", 0.45);
        }

        kick.Hits(32, 7, Drum.Kick, "x...x...", 0.75).Hits(39, 1, Drum.Kick, "x...", 0.9).Hits(48, 1, Drum.Kick, "x...", 0.9);
        drums.Hits(35, 4, Drum.SleighBells, "xoxoxoxo", 0.5).Hits(38, 1, Drum.Snare, "x..x..x.", 0.6);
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
