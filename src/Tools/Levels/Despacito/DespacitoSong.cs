namespace Segno.Tools;

/// <summary>
/// The beach level's song, a lazy dub for a caller and a crowd above a loop of three chords, one in each bar. The crowd has one word, a fall from f, which
/// sinks with the chords. The caller's lines get shorter: four bars, three, two, one, half a bar. From bar 20 on, call and answer are one tune.
/// </summary>
public sealed class DespacitoSong
{
    // The crowd's lines above the three chords.
    private const string Shaded = "bb5/4 g/8 f f db/4.", Home = "a5/4 g/8 f f c/4.", Bright = "bb5/4 g/8 f f d/4.";

    private readonly Song song = new("Despacito", 72, "f g a bb c d e") { Hall = 2.4, Ring = 5, EchoBeats = 0.75, Ceiling = -2.6 };
    private readonly Voice steel, harmonica, trombone, organ, bass, kick, drums;

    private DespacitoSong()
    {
        steel = song.Add(new Voice(song, "steel", FontInstrument.SteelDrums) { Level = 1.5, Pan = 0.08, Room = 0.22, Echo = 0.22, LowCut = 200 });
        harmonica = song.Add(new Voice(song, "harmonica", FontInstrument.Harmonica)
        {
            Level = -4,
            Pan = -0.25,
            Room = 0.3,
            Echo = 0.2,
            LowCut = 200,
            Dip = 1
        });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -8, Pan = -0.35, Room = 0.3, Echo = 0.1, LowCut = 110, Dip = 2 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -14, Pan = 0.3, Room = 0.12, Echo = 0.12, LowCut = 160, Dip = 3 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.FretlessBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0.5, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -2, Room = 0.14, Looseness = 2, LowCut = 90 });
    }

    public static Song Write()
    {
        var script = new DespacitoSong();
        script.Loop();
        script.Call();
        script.Answer();
        script.Together();
        script.Form();
        return script.song;
    }

    // The same groove from the first bar to the last. Only bar 25 leaves the loop: the note that everybody expects has another chord below it.
    private void Loop()
    {
        string[] chords = ["F F7", "Bb", "Bbm6"];
        string[] chops = ["r/8 a3&c4' r a3&c4' r a3&c4' r a3&eb4'", "r/8 bb3&d4' r bb3&d4' r bb3&d4' r bb3&d4'", "r/8 bb3&db4' r bb3&db4' r bb3&db4' r bb3&db4'"];
        string[] walks =
        [
            "f1/4. f/8 r c2 a1/4", "bb1/4. bb/8 r f2 bb1/4", "bb1/4. bb/8 r f2 g1/4",
            "f1/4. f/8 r a1 c2 eb", "bb1/4. bb/8 r f2 bb1 a", "bb1/4. bb/8 r f2 bb1 g",
        ];
        for (var bar = 1; bar < 28; bar++)
        {
            var isAway = bar == 25;
            song.Harmony.Write(song.Bar(bar), isAway ? "Ab" : chords[(bar - 1) % 3]);
            organ.Play(bar, isAway ? "r/8 ab3&c4' r ab3&c4' r ab3&c4' r ab3&c4'" : chops[(bar - 1) % 3], 0.6);
            bass.Play(bar, isAway ? "ab1/4. ab/8 r eb2 ab1 a" : walks[(bar - 1) % 6], 0.8);
        }

        song.Harmony.Write(song.Bar(28), "F");
        organ.Play(28, "a3&c4/1", 0.6);
        bass.Play(28, "f1/1", 0.84);
        kick.Hits(1, 27, Drum.Kick, "........ X.......", 0.8).Hits(28, 1, Drum.Kick, "x...", 0.75);
        drums.Hits(1, 27, Drum.Rim, "........ x.......", 0.7).Hits(1, 27, Drum.ClosedHat, "..x...x. ..x...xo", 0.5).Hits(1, 27, Drum.Shaker, "xoxoxoxo xoxoxoxo", 0.34);
        // The drums call the crowd in.
        foreach (var bar in new[] { 5, 10, 13, 15, 19, 23 }) drums.Hits(bar, 1, Drum.HighTom, "........ ..x..x.x", 0.6);
    }

    // Each line stops where the crowd is expected.
    private void Call()
    {
        steel.Play(2, "f5/4 d/8 f g/4. f/8 | bb5/4. g/8 f/4 db | c5/8 d c a4 c5/4. f/8 | a5/4 g/8 f d/4 r", 0.86);
        steel.Play(8, "r/8 d5/16 d d/8 c d/4 f | r/8 db5/16 db db/8 c db/4 g | a5/4 f/8 a c6/4 r", 0.85);
        steel.Play(12, "bb5/4. g/8 bb/4 db6 | c6/2 a5/8 f r/4", 0.95);
        steel.Play(15, "r/8 db5/16 db db/8 f bb/4 g", 0.85);
        steel.Play(17, "d6/8 bb5/4 r/8 r/2 | db6/8 bb5/4 r/8 r/2 | c6/8 a5/4 r/8 r/2", 0.86);
    }

    private void Answer()
    {
        Sing(1, "r/2 f5/8 c/4.");
        Sing(6, Shaded);
        Sing(7, "f5/8 c/4. f/8 c/4.");
        Sing(11, Bright);
        Sing(14, Bright);
        Sing(16, Home);
        Sing(17, "r/2 f5/8 d/4. | r/2 f5/8 db/4. | r/2 f5/8 c/4.");
    }

    // Men and women sing an octave apart, and clap.
    private void Sing(int bar, string words)
    {
        harmonica.Play(bar, words, 0.8);
        trombone.Play(bar, words, 0.7, shift: -12);
        drums.Hits(bar, words.Count(static sign => sign == '|') + 1, Drum.Clap, words[0] == 'r' ? "........ x...x..." : "x...x... ....x...", 0.6);
    }

    // The crowd's word falls into the caller's long notes.
    private void Together()
    {
        steel.Play(20, "f5/4 d/8 f g/2 | bb5/4. g/8 f/2 | c5/8 d c a4 c5/4. f/8 | a5/4 g/8 f d/2", 0.88);
        harmonica.Play(20, "r/2 f5/8 d/4. | r/2 f5/8 db/4. | r/2 f5/8 c/4. | r/2 f5/8 d/4.", 0.8);
        trombone.Play(20, "r/2 d4/8 bb3/4. | r/2 db4/8 bb3/4. | r/2 c4/8 a3/4. | r/2 d4/8 bb3/4.", 0.7);
        steel.Play(24, $"{Shaded} | c6/2 ab5/8 c6/4. | d6/4 bb5/8 f f d/4. | f5/8 db/4. f/4 db | c5/1", 0.88);
        harmonica.Play(24, "f5/4 db/8 db db bb4/4. | eb5/2 c5/8 eb/4. | f5/4 d/8 d d bb4/4. | db5/8 bb4/4. db5/4 bb4 | r/4 f5/8 c/4. r/4", 0.78);
        trombone.Play(24, "bb3/2. db4/4 | c4/2. eb/4 | d4/2. f/4 | db4/2. bb3/4 | a3/1", 0.7);
        drums.Hits(20, 8, Drum.Clap, "....x... ....x...", 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.84), (20, 0.88), (28, 0.8));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(7, PhraseKind.Theme);
        song.Phrase(11, PhraseKind.Variation, crown: true);
        song.Phrase(15, PhraseKind.Bridge);
        song.Phrase(19, PhraseKind.Theme, crown: true);
        song.Phrase(23, PhraseKind.Climax);
        song.Phrase(27, PhraseKind.Ending);

        song.Tap(1, "....x... | x...x... | x...x... | x.xox... | x.g.x... | x.xox...");
        song.Tap(7, "....x... | ..x.x.x. | ..x.x.o. | x.g.x...");
        song.Tap(11, "....x... | x...g.x. | x...xx.. | ....x...");
        song.Tap(15, "..g.x.x. | ....x... | xx..x... | xx..x...");
        song.Tap(19, "....x... | x.x.x... | x..gx... | x.xox... | x.g.x...");
        song.Tap(24, "x.xxx... | x...xx.. | x.xxx... | x...x.x.");
        song.Finish(28);
    }
}
