namespace Segno.Tools;

/// <summary>
/// The beach level's song, a lazy dub for a caller and a crowd above one groove. The crowd has one word, a fall from f, first to d and then to d flat. The
/// caller's lines get shorter: four bars, two, half a bar. In bar 14, the crowd's sad d flat becomes the root of a major chord, and the song begins again a
/// minor third higher. From bar 19 on, both sing together above the chords of the beginning.
/// </summary>
public sealed class DespacitoSong
{
    private const string Word = "f5/8 d/4. f/8 db/4.";

    private readonly Song song = new("Despacito", 72, "f g a bb c d e") { Hall = 2.4, Ring = 5, EchoBeats = 0.75, Ceiling = -2.6 };
    private readonly Voice steel, harmonica, trombone, organ, bass, kick, drums;

    private DespacitoSong()
    {
        steel = song.Add(new Voice(song, "steel", FontInstrument.SteelDrums) { Level = 2.5, Pan = 0.08, Room = 0.22, Echo = 0.22, LowCut = 200 });
        harmonica = song.Add(new Voice(song, "harmonica", FontInstrument.Harmonica)
        {
            Level = -5,
            Pan = -0.25,
            Room = 0.3,
            Echo = 0.2,
            LowCut = 200,
            Dip = 1
        });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -9.5, Pan = -0.35, Room = 0.3, Echo = 0.1, LowCut = 110, Dip = 2 });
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

    // The same groove runs from the first bar to the last. The loop has five bars. In bar 11, everybody expects its beginning, but the song turns to minor.
    private void Loop()
    {
        song.Harmony.Write(song.Bar(1), "Bb Bbm6 | F/A | Gm7 | C7 | F F7 | Bb Bbm6 | F/A | Gm7 | C7 | F A7/E");
        song.Harmony.Write(song.Bar(11), "Dm | Gm/Bb | A7 | Db Dbm6 | Ab/C | Bbm7 | Gm7 | C7");
        song.Harmony.Write(song.Bar(19), "Bb Bbm6 | F/A | Gm7 | C7 | F F7 | Bb Bbm6 | Ab | Gm7 C7 | Bb Bbm6 | F");
        organ.Chords(1, 14, ".x.x.x.x", 0.6, "a3", 2).Chords(15, 4, ".x.x.x.x", 0.6, "a3", 2).Chords(19, 9, ".x.x.x.x", 0.6, "a3", 2).Play(28, "a3&c4/1", 0.6);

        bass.Play(1, "bb1/4. bb/8 r db2 bb1/4 | a1/4. a/8 r c2 a1/4 | g1/4. g/8 r d2 g1 bb | c2/4. c/8 r g1 c2/4 | f1/4. f/8 r a1 c2 eb", 0.8)
            .Play(6, "bb1/4. f/8 r db2 bb1/4 | a1/4. a/8 r f a/4 | g1/4. d2/8 r bb1 g/4 | c2/4. c/8 r g1 bb/8 g | f1/4. f/8 r e a c#2", 0.8)
            .Play(11, "d2/4. d/8 r a1 d2/4 | bb1/4. bb/8 r d2 bb1 g | a1/4. a/8 r e a/4 | db2/4. db/8 r e db/4", 0.8)
            .Play(15, "c2/4. c/8 r ab1 c2/4 | bb1/4. bb/8 r f bb/8 ab | g1/4. g/8 r d2 g1 bb | c2/4. c/8 r g1 c2/4", 0.8)
            .Play(19, "bb1/4. bb/8 r db2 bb1/4 | a1/4. a/8 r c2 a1/4 | g1/4. g/8 r d2 g1 bb | c2/4. c/8 r g1 bb/8 g | f1/4. f/8 r a1 c2 eb", 0.82)
            .Play(24, "bb1/4. f/8 r db2 bb1/4 | ab1/4. ab/8 r eb2 ab1/4 | g1/4. d2/8 r c c g1 | bb1/4. bb/8 r db2 bb1 g | f1/1", 0.84);
        kick.Hits(1, 27, Drum.Kick, "........ X.......", 0.8).Hits(28, 1, Drum.Kick, "x...", 0.75);
        drums.Hits(1, 27, Drum.Rim, "........ x.......", 0.7).Hits(1, 27, Drum.ClosedHat, "..x...x. ..x...xo", 0.5)
            .Hits(1, 27, Drum.Shaker, "xoxoxoxo xoxoxoxo", 0.34);
        // The drums call the crowd in.
        foreach (var bar in new[] { 5, 10, 13, 15, 18, 23 }) drums.Hits(bar, 1, Drum.HighTom, "........ ..x..x.x", 0.6);
    }

    // Up to bar 18, the caller makes room for the crowd. He rests, or holds a note.
    private void Call()
    {
        steel.Play(2, "c5/4 a4/8 c5 f/4. e/8 | d5/4. bb4/8 g5/2 | g5/8 a bb g e/4. c/8 | a5/4 f/8 g a r/4.", 0.86);
        steel.Play(7, "c5/4 a4/8 c5 f/2 | r/8 d5/16 d d/8 f bb/4 a | r/8 e5/16 e e/8 g c6/4 bb5 | a5/4 c6/8 a5 c#6 a5/4.", 0.88);
        // The second tune begins a step higher in each bar.
        steel.Play(12, "d6/4. c6/8 bb5/4 g | e6/2 c#6/8 a5/4.", 0.94);
        // The first tune returns in A flat. Then the caller sings the crowd's word upwards and downwards, and climbs to the high f for the word itself.
        steel.Play(15, "eb5/4 c5/8 eb ab/4 g | bb5/8 db6/4. db/8 bb5/4.", 0.9);
        steel.Play(17, "bb5/8 d6/4. d/8 bb5/4. | c6/8 e/4. e/8 c/4. | f6/8 d/4. f/8 db/4.", 0.92);
    }

    private void Answer()
    {
        Sing(1, Word);
        // From here to bar 7, the lower note of the word sinks from e flat to c.
        Sing(5, "r/2 f5/8 eb/4.");
        Sing(6, "bb5/4 f/8 d f db/4.");
        Sing(7, "r/2 f5/8 c/4.");
        // Above the unexpected chord, the word turns upwards.
        Sing(11, "f5/8 d/4. f/8 a/4.");
        // The word of bar 1, a minor third higher.
        Sing(14, "ab5/8 f/4. ab/8 e/4.");
        // The lower note of the word rises from d flat to e, and at last the upper one follows.
        Sing(16, "r/2 f5/8 db/4. | r/2 f5/8 d/4. | r/2 g5/8 e/4.");
        Sing(19, Word);
    }

    // Plays a line of the crowd: men and women sing an octave apart, and clap.
    private void Sing(int bar, string words)
    {
        harmonica.Play(bar, words, 0.8);
        trombone.Play(bar, words, 0.7, shift: -12);
        drums.Hits(bar, words.Count(static sign => sign == '|') + 1, Drum.Clap, words[0] == 'r' ? "........ x...x..." : "x...x... ....x...", 0.6);
    }

    // The caller and the crowd sing the first tune together, in unison or an octave apart. The trombone keeps the crowd's word.
    private void Together()
    {
        steel.Play(20, "c6/4 a5/8 c6 f/4 e | d6/4. bb5/8 g/4 bb | g5/8 a bb g e6/4. c/8 | a5/4 c6 f/2", 0.9);
        harmonica.Play(20, "c5/4 a4/8 c5 f/4 e | d5/4. bb4/8 g5/2 | g5/8 a bb g e/4. c/8 | a5/4 f/8 g f eb/4.", 0.72);
        trombone.Play(20, "r/2 f4/8 c/4. | r/2 f4/8 d/4. | r/2 e4/8 c/4. | r/2 f4/8 eb/4.", 0.76);
        // In bar 25, A flat major takes the place of the expected F major.
        steel.Play(24, "f6/4 d/8 f db bb5/4. | eb6/2 c/8 ab5/4. | d6/4 bb5/8 d6 e/4. c/8 | f6/4. d6/8 f6/4 db6 | c6/1", 0.9);
        harmonica.Play(24, $"{Word} | eb5/2 c5/8 eb/4. | f5/4 d/8 f g/4. e/8 | d5/4. bb4/8 db5/4 bb4 | r/4 f5/8 c/4. r/4", 0.78);
        trombone.Play(24, "bb3/2 bb/4 g | c4/2. eb/4 | d4/2 c/4 bb3 | f4/2 db/4 g3 | a3/1", 0.7);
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
        song.Tap(19, "....x... | x...x.x. | x..gx... | x.xox... | x.g.x...");
        song.Tap(24, "x.xxx... | x...xx.. | x.xxx... | x...x.x.");
        song.Finish(28);
    }
}
