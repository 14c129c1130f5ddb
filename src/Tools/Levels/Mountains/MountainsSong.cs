namespace Segno.Tools;

/// <summary>
/// The mountain level's song: a polka that slips down a semitone in the second bar of each phrase, and climbs back. In bar 19, nobody climbs back. The polka
/// falls through all twelve keys, until it is in its own key again, an octave lower. From bar 32 on, a broad melody climbs up by semitones. The last bar is a
/// slip, too, and a stamp puts it right.
/// </summary>
public sealed class MountainsSong
{
    // The first bar of the polka in G major. The next bar is the same, a semitone lower.
    private const string Step = "g5/4. d5/8 e d b4/4", StepBelow = "b4/4. b/8 c5 b4 g/4", StepBass = "g2/4 d g d";

    private readonly Song song = new("Mountains", 126, "g a b c d e f#") { Hall = 2.6, Ring = 5 };
    private readonly Voice horn, clarinet, strings, marimba, accordion, glockenspiel, bass, kick, drums;

    private MountainsSong()
    {
        horn = song.Add(new Voice(song, "horn", FontInstrument.Horn with { Lag = 0.021 }) { Level = 1, Pan = 0.05, Room = 0.4, LowCut = 110 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet with { Lag = 0.031 }) { Level = 1, Pan = 0.2, Room = 0.25, LowCut = 120 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -3, Pan = -0.15, Room = 0.35, LowCut = 150 });
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = -1, Pan = -0.2, Room = 0.2, LowCut = 90 });
        accordion = song.Add(new Voice(song, "accordion", FontInstrument.Accordion) { Level = -11, Pan = 0.3, Room = 0.2, LowCut = 160, Dip = 3 });
        glockenspiel = song.Add(new Voice(song, "glockenspiel", FontInstrument.Glockenspiel) { Level = -4, Pan = 0.35, Room = 0.45, LowCut = 500 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.Tuba) { Level = 2.5, Room = 0.06, LowCut = 35, Duck = 0.2 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -7, Room = 0.14, LowCut = 90, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new MountainsSong();
        script.Harmonise();
        script.Dance();
        script.Stamp();
        script.Slide();
        script.Fall();
        script.StandOnTop();
        script.SlipOnceMore();
        script.BeatTheDrums();
        script.Form();
        return script.song;
    }

    private void Harmonise()
    {
        song.Harmony.Write(song.Bar(1), "G | F# | D7 | G | F# | D7 G | Em | Eb | D7 | G | F# | D7 G");
        song.Harmony.Write(song.Bar(13), "D | A7 | A7 | D | D7");
        song.Harmony.Write(song.Bar(18), "G | F# | C#7 | D#m | D | C#7 | F | E | Eb | D | Db | C B | Bb A Ab G | G7");
        song.Harmony.Write(song.Bar(32), "C | F | C/E C/E F D7 | G | C | F | Em Em Am A7 | Dm7 Dm7 G Gaug");
        song.Harmony.Write(song.Bar(40), "C | F F F A7/C# | Dm | Fm | C/G | G7 | C | B | C");
    }

    private void Dance()
    {
        foreach (var bar in new[] { 1, 4, 10 })
        {
            PlayStep(bar, 0);
            PlayStep(bar + 1, -1);
            horn.Play(bar, "g4/2. d/4 | f#4/2. c#/4", 0.8);
        }

        PlayOpenEnd(3, 0);
        foreach (var bar in new[] { 6, 12 })
        {
            clarinet.Play(bar, "a4/8 c5 b4 a g/2", 0.8);
            marimba.Play(bar, "f#4/8 a g f# d/2", 0.72);
            bass.Play(bar, "d2/4 f# g d", 0.8);
            horn.Play(bar, "c4/2 b3", 0.8);
        }

        PlayMiddle(7, 0);
        accordion.Chords(1, 12, ".x.x.x.x", 0.6, "g3");
    }

    // The second tune of the polka. Its stamped notes go down by semitones, from d to c, which leads back to G major.
    private void Stamp()
    {
        const string tune = "d5/4> d> d> e/8 f# | a5/4. g/8 e/2 | c#5/4> c#> c#> d/8 e | g5/4. f#/8 d/2 | c5/4> c> c> d/8 f#";
        clarinet.Play(13, tune, 0.8);
        strings.Play(13, tune, 0.5);
        marimba.Play(13, "a4/4> a> a> c#5/8 d | e5/4. e/8 c#/2 | a4/4> a> a> b/8 c#5 | e5/4. d/8 a4/2 | a4/4> a> a> a/8 c5", 0.8);
        bass.Play(13, "d2/4> d> d> d | a1 e2 a1 e2 | a1> a> a> c#2 | d a1 d2 a1 | d2> d> d> f#", 0.82);
        accordion.Chords(13, 5, "x.x.x... | .x.x.x.x", 0.6, "g3");
    }

    // The polka goes on in the wrong key. When its first phrase returns, that phrase slips, too.
    private void Slide()
    {
        foreach (var (bar, key) in new[] { (18, 0), (19, -1), (24, -2) })
        {
            PlayStep(bar, key);
            horn.Play(bar, "g4/2. d/4", 0.85, key);
        }

        PlayOpenEnd(20, -1);
        PlayMiddle(21, -1);
        accordion.Chords(18, 7, ".x.x.x.x", 0.6, "g3");

        // There is no ground below the band: its feet still run.
        clarinet.Play(25, "e5/8> d# e d# e> d# e d#", 0.8);
        marimba.Play(25, "e5/8> d# e d# e> d# e d#", 0.9);
        strings.Play(25, "g#5&b/1", 0.5);
    }

    private void Fall()
    {
        for (var bar = 26; bar < 29; bar++)
        {
            PlayStep(bar, 22 - bar);
            horn.Play(bar, Step, 0.95, 10 - bar);
            strings.Play(bar, Step, 0.55, 34 - bar);
        }

        // The polka stays for half a bar in each key, then for a quarter.
        const string tumble = "c5/8> g4 a e b> f# g# d# | a#> f a> e g#> d# g> d";
        clarinet.Play(29, tumble, 0.84);
        marimba.Play(29, tumble, 0.9);
        strings.Play(29, tumble, 0.55, 12);
        horn.Play(29, tumble, 0.95, -12);
        bass.Play(29, "c2/4 g1 b1 f#1 | a#1> a> g#> g>", 0.9);
        accordion.Chords(26, 5, ".x.x.x.x", 0.6, "g3");

        horn.Play(31, "g3/2> b/4 d4", 0.95);
        bass.Play(31, "g1/1>", 0.95);
        foreach (var voice in new[] { clarinet, marimba, strings }) voice.Play(31, "g4/4> r/2.", 0.85);
        accordion.Play(31, "r/2 f4&b/2", 0.6);
    }

    private void StandOnTop()
    {
        const string rise = "e4/4. g/8 c5/2 | d5/4. c/8 a4/2";
        const string melody = $"{rise} | g4/4. e/8 f/4 f# | g/1 | {rise} | g4/4. a/8 c5/4 c# | d/2. d#/4 "
            + "| e5/2. g4/4 | f5/2. e/4 | d/4. c/8 a4/2 | g#4 c5 | e4/4. g/8 c5/2 | d5 b4";
        horn.Play(32, melody, 1);
        strings.Play(32, melody, 0.66, 12);
        glockenspiel.Play(32, melody, 0.6, 24);
        clarinet.Play(32, "g4/2 e5 | f c | c c | b4/2 d5/4 f | e/2 e | f c | b4 e5 | f b4 | c5/4 g e c | c f a/2 | f/2 d | c/1 | g5/2 e | f d", 0.56);
        bass.Play(32, "c2/2 g | f c | e2 f/4 d | g/2 d | c/2 g | f c | e a | d g | c e | f f/4 c# | d/2 a1 | f2/2 c | g2 c | g2 g1", 0.78);
        accordion.Hold(32, 8, 0.4, "g3", 3).Chords(40, 6, ".x.x.x.x", 0.45, "g3");
    }

    private void SlipOnceMore()
    {
        PlayStep(46, 5);
        PlayStep(47, 4);
        horn.Play(46, Step, 1, -7).Play(47, Step, 1, -8).Play(48, "c5/4> r/2.", 1);
        strings.Play(46, Step, 0.75, 5).Play(47, Step, 0.75, 4);
        accordion.Chords(46, 2, ".x.x.x.x", 0.6, "g3").Play(48, "g4&c5&e/4>' r/2.", 0.7);
        clarinet.Play(48, "c6/4>' r/2.", 0.9);
        strings.Play(48, "c6/4>' r/2.", 0.7);
        marimba.Play(48, "e5&c6/4> r/2.", 0.9);
        bass.Play(48, "c2/4> r/2.", 0.95);
    }

    // Plays the first bar of the polka, transposed by `key` semitones.
    private void PlayStep(int bar, int key)
    {
        clarinet.Play(bar, Step, 0.8, key);
        marimba.Play(bar, StepBelow, 0.74, key);
        bass.Play(bar, StepBass, 0.8, key);
    }

    // Plays the third bar of the polka.
    private void PlayOpenEnd(int bar, int key)
    {
        clarinet.Play(bar, "a4/8 b c5 e d/2", 0.8, key);
        marimba.Play(bar, "f#4/8 g a c5 a4/2", 0.72, key);
        bass.Play(bar, "d2/4 a1 d2 f#", 0.8, key);
        horn.Play(bar, "c4/2 a", 0.8, key);
    }

    // Plays the middle phrase of the polka. Its top note stays, and only the notes below it slip.
    private void PlayMiddle(int bar, int key)
    {
        clarinet.Play(bar, "b4/8 e5 g/4 g/8 f# e/4 | a#4/8 d#5 g/4 g/8 f d#/4 | a4/8 d5 f#/4 a/2", 0.82, key);
        marimba.Play(bar, "g4/8 b e5/4 e/8 d b4/4 | g4/8 a# d#5/4 d#/8 d a#4/4 | f#4/8 a d5/4 f#/2", 0.74, key);
        bass.Play(bar, "e2/4 b1 e2 b1 | d#2 a#1 d#2 a#1 | d2 a1 d2 f#", 0.8, key);
        horn.Play(bar, "g4/1 | g | f#4/2 c5", 0.8, key);
    }

    private void BeatTheDrums()
    {
        foreach (var (bar, bars) in new[] { (1, 24), (26, 5), (32, 16) })
        {
            kick.Hits(bar, bars, Drum.Kick, "x...x...", 0.78);
            drums.Hits(bar, bars, Drum.SleighBells, "xoxoxoxo", 0.45);
        }

        foreach (var (bar, bars) in new[] { (1, 12), (18, 7), (26, 3), (40, 8) }) drums.Hits(bar, bars, Drum.Snare, "..x...x.", 0.42);
        foreach (var bar in new[] { 2, 5, 8, 11, 19, 22, 24, 47 }) drums.Hits(bar, 1, Drum.LowBlock, "x..x.xx.", 0.7);
        drums.Hits(13, 5, Drum.LowTom, "x.x.x... | ........", 0.7).Hits(25, 1, Drum.HighBlock, "xxxxxxxx", 0.5);
        drums.Hits(29, 2, Drum.Snare, "x.xxx.xx | xxxxxxxx", 0.5).Hits(31, 1, Drum.Snare, "....xxxx", 0.45);
        foreach (var bar in new[] { 31, 48 }) kick.Hits(bar, 1, Drum.Kick, "x...", 0.95);
        foreach (var bar in new[] { 1, 26, 31, 32, 40, 48 }) drums.Add(song.Bar(bar), Notation.Beat, Drum.Crash, 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.92), (13, 0.9), (18, 0.92), (25, 0.84), (26, 0.9), (31, 1), (32, 0.86), (40, 0.94), (46, 1.04), (48, 1.1));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(10, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(18, PhraseKind.Variation);
        song.Phrase(25, PhraseKind.Variation);
        song.Phrase(32, PhraseKind.Theme, crown: true);
        song.Phrase(36, PhraseKind.Variation);
        song.Phrase(40, PhraseKind.Climax);
        song.Phrase(46, PhraseKind.Ending);

        song.Tap(2, "x...x... | x...x... | x...x... | x.o.x... | x...x... | ..x...x. | ..x...x. | x.g.x...");
        song.Tap(10, "x...x.x. | x.o.x... | x...x...");
        song.Tap(14, "x...x... | x...x... | x.g.x... | x.x.x.x.");
        song.Tap(18, "x...x.x. | x.o.x.x. | x.g.x... | ....x.x. | x...x... | x.x.x... | x...x.x.");
        song.Tap(25, "x...x... | x...x.x. | x...x.x. | x...x.x. | x...x... | x.x.x.x. | x.......");
        song.Tap(33, "x...x... | x.g.x... | x....... | x...x... | x...x... | x.g.x... | x.....x.");
        song.Tap(40, "x...x... | x.o.x... | x...x... | x.g.x... | x...x... | x...x...");
        song.Tap(46, "x...x...");
        // The diamonds beside the path lie on soft beats, so a wood block marks them.
        foreach (var gem in song.Gems) drums.Add(gem, Notation.Beat / 2, Drum.LowBlock, 0.9);
        song.Finish(48);
    }
}
