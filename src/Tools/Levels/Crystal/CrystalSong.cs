namespace Segno.Tools;

/// <summary>
/// The crystal level's song, a round in bars of five beats: each voice repeats the tune a bar after the one before it. Drops of water and stones take the
/// place of drums.
/// </summary>
public sealed class CrystalSong
{
    // Each bar of the round sounds well together with the bar before it and, in a higher voice, with the bar before that.
    private static readonly string[] Round =
    [
        "b4/4 a/8 b d5/4 g/2", "f#5/2. e/4 d", "b4/4 a/8 b d5/4 a/2", "g5/2. f#/4 e",
        "b4/8 a b c#5 d/4 b/2", "a5/8 g f# e d/4 e f#", "e5/2 d/4. c#/8 a4/4", "b4/1+4",
    ];

    private const string Light = "a5/2. f#/2 | e5/4 f# g/4. f#/8 d/4 | b5/2 g/2. | f#5/4 e c#/2. | a5/2 d6/2. | b5/4 c#6 d/4. c#/8 a5/4 | b5/2 g/2. | f#5/4 e c#/2.";

    private readonly Song song = new("Crystal", 108, "b c# d e f# g a", beatsPerBar: 5) { Hall = 3.6, Ring = 6, EchoBeats = 1.5, Ceiling = -2.8 };
    private readonly Voice vibraphone, glass, kalimba, stones, boulders, drops, choir;

    private CrystalSong()
    {
        vibraphone = song.Add(new Voice(song, "vibraphone", FontInstrument.Vibraphone) { Level = -2.2, Pan = 0.05, Room = 0.35, Echo = 0.15, LowCut = 180 });
        glass = song.Add(new Voice(song, "glass", new SynthInstrument(Patch.Glass)) { Level = -7, Pan = 0.3, Room = 0.4, Echo = 0.2, LowCut = 350 });
        kalimba = song.Add(new Voice(song, "kalimba", FontInstrument.Kalimba) { Level = -6, Pan = -0.3, Room = 0.2, LowCut = 120, Dip = 7, Air = 4 });
        stones = song.Add(new Voice(song, "stones", new SynthInstrument(Patch.Stone)) { Level = -8, Pan = 0.35, Room = 0.2, LowCut = 150, Dip = 7, Air = 5 });
        boulders = song.Add(new Voice(song, "boulders", new SynthInstrument(Patch.Boulder)) { Level = 0, Room = 0.08, LowCut = 35 });
        drops = song.Add(new Voice(song, "drops", new SynthInstrument(Patch.Waterdrop)) { Level = -5, Pan = -0.15, Room = 0.5, Echo = 0.4, LowCut = 400 });
        choir = song.Add(new Voice(song, "choir", FontInstrument.Choir) { Level = -12, Room = 0.5, LowCut = 160, Dip = 3 });
    }

    public static Song Write()
    {
        var script = new CrystalSong();
        script.Play();
        script.Form();
        return script.song;
    }

    private void Play()
    {
        // The vibraphone begins the round, and the kalimba follows.
        Write(1, "Bm G | Bm Em7 | Bm D | Em7 D/F# | G Em | D/F# Em | A7/C# F#m | G Bm");
        Sing(vibraphone, 1, 8, 0.82);
        Sing(kalimba, 2, 7, 0.66, octave: -1);
        boulders.Play(3, "b1/2. d2/2 | e2/2. f#/2 | g2/2 f#/4 e/2 | f#2/2. e/4 d | c#2/2 d/4 f#/2 | g2/2. b1/2", 0.7);
        drops.Broken(1, 8, "....2..... | ..1....0..", 0.72, "f#5");
        stones.Broken(7, 2, "..1..0..2.", 0.6, "f#4");

        // The kalimba leads, with two followers above it, until all voices meet in the same notes.
        Write(9, "Em7 Cmaj7 | Bm Em7 | G A7 | Em7 D/F# | G Bm7 | D A7");
        Sing(kalimba, 9, 5, 0.95, octave: -1);
        Sing(vibraphone, 10, 4, 0.72);
        Sing(glass, 11, 3, 0.7, octave: 1);
        boulders.Play(9, "e2/2. c/2 | b1/2. e2/4 f# | g2/2 e/4 a/2 | e2/2 g/4 f#/2 | g2/2 d/4 b1/2", 0.7);
        stones.Broken(9, 5, "..1..0..2. | ..0..2..1.", 0.62, "f#4");
        drops.Broken(9, 5, "....2..... | ..1....0..", 0.7, "f#5");
        foreach (var (voice, octave) in new[] { (vibraphone, 0), (kalimba, -1), (boulders, -3) })
            voice.Play(14, "a5/8 g f# e d/4 e/2", 0.82, shift: 12 * octave);

        // A second tune over voices, in D major. Its last two bars repeat earlier ones over chords that lead back to the round.
        Write(15, "D | G | Em | A/C# | D/F# | G | C | F#7/A#");
        vibraphone.Play(15, Light, 0.84);
        stones.Broken(15, 3, "..1..0..2. | ..0..2..1.", 0.62, "f#4");
        choir.Chords(18, 5, "x---x-----", 0.7, "a3");
        kalimba.Broken(16, 7, "0.21.2.1.2 | 0.1.20.2.1", 0.6, "a3");
        boulders.Play(15, "d2/1+4 | g2/2 d/2. | e2/2 b1/2. | c#2/2 a1/2. | f#2/2 d/2. | g2/2 b/2. | c2/2 g/2. | a#1/2 f#2/2 c#/4", 0.7);
        drops.Broken(15, 2, "....2..... | ..1....0..", 0.72, "f#5").Broken(17, 6, "........2. | ......1...", 0.72, "f#5");

        // The round returns from the depth, and each voice enters an octave above the last one.
        Write(23, "Bm G | Bm Em7 | Bm A7 | G A7");
        choir.Chords(23, 2, "x---x-----", 0.6, "a3");
        Sing(boulders, 23, 3, 0.8, octave: -2);
        boulders.Play(26, "g3/2. a/2", 0.8);
        Sing(kalimba, 24, 3, 0.78, octave: -1);
        Sing(vibraphone, 25, 2, 0.8);
        Sing(glass, 26, 1, 0.74, octave: 1);
        drops.Broken(23, 2, "....2..... | ..1....0..", 0.76, "f#5");

        // Below the round, the boulders and the choir sing its first three bars at half speed.
        Write(27, "Bm G/B | G Em/G | Bm/F# D/F# | Em7 D | G/B Em/B | Em/B");
        song.Harmony.Write(song.Bar(32.2), "F#7/A#");
        const string slowly = "b3/2 a/4 b d4/2 g/1 f#/1+4 e/2. d/2 b3/2 b/4 b b/2 a#/1";
        boulders.Play(27, slowly, 0.78, shift: -24);
        choir.Play(27, slowly, 0.8);
        Sing(vibraphone, 27, 5, 0.88);
        Sing(kalimba, 28, 4, 0.7, octave: -1);
        vibraphone.Play(32, "e6/4. d/8 c#/4 a#5/2", 0.88);
        kalimba.Play(32, "g4/4 f#/2 c#/2", 0.8);
        glass.Play(29, "b5/4 a/8 b d6/4 f#/2 | e6/2. d/4 f# | b5/8 a b a b/4 d6/2 | g6/4 f#/1", 0.66);
        stones.Broken(25, 4, "..1.0...2. | ..0.2...1.", 0.6, "f#4");
        drops.Broken(27, 6, "....2..... | ..1....0..", 0.7, "f#5");

        // The call reaches its highest note, in major.
        Write(33, "B | B");
        vibraphone.Play(33, "b4/4 a#/8 b d#5/4 d#6/2 | b4&d#5&f#&b/1+4", 0.86);
        kalimba.Play(33, "b3/4 a#/8 b d#4/4 f#/2", 0.78);
        boulders.Play(33, "b1/2. b/2 | b1/1+4", 0.74);
        choir.Hold(33, 2, 0.68, "b3", 3);
        drops.Broken(33, 1, "..1.2.....", 0.7, "f#5");
    }

    // Sings the first bars of the round.
    private void Sing(Voice voice, int bar, int bars, double loudness, int octave = 0) =>
        voice.Play(bar, string.Join(" | ", Round[..bars]), loudness, shift: 12 * octave);

    // Writes chords. The second chord of a bar begins on its fourth beat.
    private void Write(int bar, string symbols)
    {
        foreach (var (i, names) in symbols.Split(" | ").Index())
            foreach (var (j, name) in names.Split(' ').Index())
                song.Harmony.Write(song.Bar(bar + i) + 3 * Notation.Beat * j, name);
    }

    private void Form()
    {
        song.Dynamics((1, 0.76), (3, 0.8), (9, 0.82), (15, 0.82), (22.9, 0.83), (23, 0.76), (27, 0.87), (30, 0.87), (33, 0.72), (34, 0.66));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(9, PhraseKind.Variation);
        song.Phrase(15, PhraseKind.Variation, crown: true);
        song.Phrase(23, PhraseKind.Bridge);
        song.Phrase(27, PhraseKind.Climax, crown: true);
        song.Phrase(33, PhraseKind.Ending);

        song.Tap(2, "x.........");
        song.Tap(3, "x...o..... | x......... | x......... | x......... | x.....x... | x...o.x...");
        song.Tap(9, "x.....x... | x.....x... | x...g.x... | x.x.x.x... | x...g.x... | x...x.x...");
        song.Tap(15, "......x... | x...x...x. | x...x..... | x.g.x..... | x...x..... | x...x...x. | x...x..... | x.x.x...o.");
        song.Tap(23, "x.....x... | x...g.x... | x.x.x.x... | x.....x...");
        song.Tap(27, "......x... | x...g.x... | x.x.x.x... | x..o..x... | x.x.x.x... | x...g.x...");
        song.Tap(33, "x.x.x.x...");
        song.Finish(34);
    }
}
