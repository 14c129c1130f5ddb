namespace Segno.Tools;

/// <summary>
/// The garden level's song. It begins in the middle of the refrain, which returns after a verse and a lead-up. The bridge heads for C major and turns back
/// just before it arrives, and in the end the refrain goes there. A cuckoo calls in the lead-up, after the first two refrains and after the last chord.
/// </summary>
public sealed class SpringSong
{
    private const string Meadow = "A | A/C# | D | E7 | F#m | C#m7 | D E7 | A";
    private const string Sky = "D | E | C#m7 | F#m7 | Bm7 | E7 | A | A";
    private const string Climb = "Bm7/D | C#m7/E | D/F# | E7sus4 E7";

    private const string Skip = "e5/4 c#6 b5/4. a/8 | b5/4 a e/2 | f#5/4 d6 c#/4. b5/8 | e6/4 d b5/2";
    private const string Skipping = "c#6/4. b5/8 a/4 f# | g#5/4. f#/8 g#/4 b | d6/4. c#/8 b5/4 g# | a5/2. r/4";

    // Two shouts and a tumble. The shouts sink by steps, until a sharpened note in the fourth bar turns them upwards.
    private const string Shout = "c#6/4 c# b5/8 a/4 e/8 | b5/4 b e/2 | a5/4 a g#/8 f#/4 g#/8 | a#5/4 a# c#6/2";

    // Now the shouts come a beat later, each pair after a short run, and climb to the refrain.
    private const string Rising = "f#5/8 a b/4 b c#6 | g#5/8 b c#6/4 c# d | a5/8 c#6 d/4 d/4. e/8";

    // The refrain: two leaps of a sixth, and a run to the highest note.
    private const string Hop = "f#5/4. d6 c#/4 | b5/2 g#/4 b | e5/4. c#6 b5/4 | a5/2. f#/8 a";
    private const string Over = "b5/8 c#6 d/4 b5 d6 | e6/4. d/8 b5/4 g# | c#6/4. b5/8 a/2";

    // The flute's second voice above the refrain. Long notes lie over the tune, and short ones answer where the tune rests.
    private const string Above = "f#6/2. e/4 | e/1 | g#5/4. e6/2+8 | f#/4. e/8 c#/2";

    // The leap of the verse in the rhythm of the refrain. It wanders through other keys until it stands where the verse began. Then the shouts return.
    private const string Leaps = "c5/4. a g/8 f | g5/4 f e c | f5/4. d6 c/8 a5 | b5/4 a g/2";
    private const string Home = "a5/4. e6 d/4 | d6/4 b5 g f | e5/4. c#6 b5/4 | a#5/2 c#6";

    private readonly Song song = new("Spring", 140, "a b c# d e f# g#") { Hall = 1.6, Ring = 5.4 };
    private readonly Voice marimba, flute, bells, guitar, strings, bass, kick, drums, shaker;

    private SpringSong()
    {
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = 0, Dip = 4, Room = 0.18, Echo = 0.05, Air = 4, LowCut = 150 });
        flute = song.Add(new Voice(song, "flute", FontInstrument.Flute) { Level = -6, Dip = 4, Pan = -0.15, Room = 0.35, Echo = 0.12, LowCut = 250 });
        bells = song.Add(new Voice(song, "bells", FontInstrument.Glockenspiel) { Level = -13, Pan = 0.4, Room = 0.4, Echo = 0.2, LowCut = 600 });
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.SteelGuitar) { Level = -9, Pan = -0.35, Room = 0.15, Air = 3, LowCut = 120, Dip = 9 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -10.5, Air = 3, Pan = 0.2, Room = 0.35, LowCut = 180, Dip = 9 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -0.8, Room = 0.04, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0.5, Room = 0.02, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -2, Room = 0.1, Air = 3, Looseness = 2, LowCut = 110 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.Drums) { Level = -9.5, Pan = 0.45, Room = 0.1, Looseness = 3, LowCut = 900 });
    }

    public static Song Write()
    {
        var script = new SpringSong();
        script.Open();
        script.Theme();
        script.Refrain();
        script.Shade();
        script.Sun();
        script.End();
        script.Form();
        return script.song;
    }

    // The second line of the refrain, and the cuckoo.
    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "D | E | F#m7 | D A/C#");
        marimba.Play(1, "f#5/4. d6 c#/4 | b5/2 g#/4 b | c#6/4. b5/8 a/2 | f#5/4 b a/2", 0.86, under: Under.ChordTone);
        flute.Play(4, "r/2 e6/4 c#", 0.66);
        guitar.Chords(1, 4, "x..x..x.", 0.7, "e3", 2);
        bass.Bass(1, 3, "1--1--5-", 0.82, "e1").Bass(4, 1, "1--11-1-", 0.82, "e1");
        kick.Hits(1, 4, Drum.Kick, "X..x..x.", 0.8);
        drums.Hits(1, 4, Drum.Snare, "....x...", 0.7).Hits(1, 4, Drum.Clap, "....x...", 0.6);
        shaker.Hits(1, 4, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
    }

    private void Theme()
    {
        song.Harmony.Write(song.Bar(5), Meadow);
        marimba.Play(5, Skip, 0.84).Play(9, Skipping, 0.84);
        guitar.Broken(5, 8, "02132132", 0.68, "a3");
        bass.Bass(5, 8, "1...5...", 0.78, "e1");
        kick.Hits(5, 8, Drum.Kick, "x.......", 0.7);
        drums.Hits(5, 8, Drum.HighBlock, "....x...", 0.5);
        shaker.Hits(5, 8, Drum.Shaker, "x.oxx.ox", 0.5);

        // The flute takes the tune over. Marimba and claps join its shouts, and the cuckoo answers in the marimba.
        song.Harmony.Write(song.Bar(13), "A | E/G# | F#m | F#7/C#");
        flute.Play(12, "r/2 e5/8 f# a b", 0.8).Play(13, Shout, 0.92);
        marimba.Play(13, "e5&c#6/4 e5&c#6 r/2 | e5&b/4 e&b r b/8 g# | c#5&a/4 c#&a r/2 | c#5&a#/4 c#&a# r e6/8 c#", 0.66);
        guitar.Broken(13, 2, "02132132", 0.64, "a3").Chords(15, 2, "..x...x.", 0.66, "e3");
        bass.Bass(13, 4, "1.1.1---", 0.8, "e1");
        kick.Hits(13, 4, Drum.Kick, "x...x...", 0.74);
        drums.Hits(13, 4, Drum.Clap, "x.x.....", 0.5);
        shaker.Hits(13, 4, Drum.Shaker, "x.oxx.ox", 0.5);
        LeadUp(17, "e6/2. r/4");
    }

    private void LeadUp(int bar, string last)
    {
        song.Harmony.Write(song.Bar(bar), Climb);
        flute.Play(bar, $"{Rising} | {last}", 0.9);
        marimba.Play(bar, $"{Rising} | {last}", 0.86);
        guitar.Chords(bar, 4, "x.x.x.x. | x.x.x.x. | x.x.x.x. | x---x---", 0.68, "e3");
        bass.Bass(bar, 4, "1.1.1.1. | 1.1.1.1. | 11111111 | 1---1...", 0.8, "e1");
        kick.Hits(bar, 3, Drum.Kick, "x.x.x.x.", 0.76).Hits(bar + 3, 1, Drum.Kick, "x...x...", 0.78);
        drums.Hits(bar, 3, Drum.Clap, "..x...x.", 0.6).Hits(bar + 3, 1, Drum.Clap, "x.......", 0.7);
    }

    private void Refrain()
    {
        song.Harmony.Write(song.Bar(21), Sky);
        marimba.Play(21, Hop, 0.86, under: Under.ChordTone).Play(25, Over, 0.86, under: Under.ChordTone);
        // The cuckoo's second call announces the cloud.
        song.Harmony.Write(song.Bar(28), "A Am");
        flute.Play(28, "e6/4 c# e c", 0.74);
        marimba.Play(28, "e5/4 c# e c", 0.7);
        guitar.Chords(21, 8, "x..x..x.", 0.7, "e3", 2);
        bass.Bass(21, 8, "1--1--5-", 0.82, "e1");
        kick.Hits(21, 8, Drum.Kick, "X..x..x.", 0.8);
        drums.Hits(21, 8, Drum.Snare, "....x...", 0.74).Hits(21, 8, Drum.Clap, "....x...", 0.62).Hits(21, 1, Drum.Crash, "x.......", 0.65);
        shaker.Hits(21, 8, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
    }

    // A cloud hides the sun. From the fourth bar on, the bass climbs by steps until the refrain is near.
    private void Shade()
    {
        song.Harmony.Write(song.Bar(29), "F | C/E | Dm7 | G | Fmaj7/A | G7/B | A/C# | F#7/C#");
        marimba.Play(29, Leaps, 0.8).Play(33, Home, 0.82);
        flute.Play(29, Leaps, 0.72).Play(33, Home, 0.74);
        guitar.Chords(29, 8, "..x...x.", 0.6, "e3");
        strings.Play(33, "c4/1 | d4/1 | e4/1 | f#4/1", 0.62);
        bass.Bass(29, 3, "1--1----", 0.76, "d2").Bass(32, 5, "1--1----", 0.78, "e1");
        shaker.Hits(29, 8, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.42);
        kick.Hits(33, 4, Drum.Kick, "x..x....", 0.66);
        drums.Hits(29, 7, Drum.Rim, "....x...", 0.55).Hits(36, 1, Drum.Clap, "x.x.....", 0.5);
        // The tumble of the shouts leads down to the first note of the refrain.
        LeadUp(37, "e6/4 e d/8 b5/4 g#/8");
        strings.Play(37, "f#4/1 | g#4/1 | a4/1 | a4/2 b", 0.7);
    }

    // The refrain again, and then in the key that the bridge has promised.
    private void Sun()
    {
        song.Harmony.Write(song.Bar(41), Sky);
        song.Harmony.Write(song.Bar(48), "C7");
        marimba.Play(41, Hop, 0.88, under: Under.ChordTone).Play(45, Over, 0.88, under: Under.ChordTone);
        Sunshine(41);
        marimba.Play(48, "g5/4. c6 bb5/4", 0.86, under: Under.ChordTone);
        flute.Play(41, Above, 0.72).Play(45, "f#6/1 | g#/2 e | e/2 c#/8 d e/4 | e/1", 0.74);

        song.Harmony.Write(song.Bar(49), "F | G | Em7 | Am7 | Dm7 | G7 | Em7 | Am7");
        marimba.Play(49, Hop, 0.9, shift: 3, under: Under.ChordTone)
            .Play(53, "d6/8 e f/4 d f | g6/4. f/8 d/4 b5 | e6/4. d/8 b5/2 | a5/8 c6 e/4 g/2", 0.9, under: Under.ChordTone);
        Sunshine(49);
        flute.Play(49, Above, 0.74, shift: 3).Play(53, "a6/2 f | d/2 f | g/2 e/8 f g/4 | e/2 c", 0.76);
        bells.Play(49, "c6/2 a5 | b5/2 d6 | g5/2 b | c6/1 | a5/2 f6 | b5/2 f6 | e6/2 b5 | c6/1", 0.7);
    }

    private void Sunshine(int bar)
    {
        guitar.Chords(bar, 8, "x.xx.xx.", 0.74, "e3", 2);
        strings.Hold(bar + 4, 4, 0.72, "c#4", 2);
        bass.Bass(bar, 8, "1-.1-.55", 0.86, "e1");
        kick.Hits(bar, 8, Drum.Kick, "X.x.X.x.", 0.84);
        drums.Hits(bar, 8, Drum.Snare, "..X...X.", 0.74).Hits(bar, 8, Drum.OpenHat, ".x.x.x.x", 0.42).Hits(bar, 1, Drum.Crash, "x.......", 0.65);
        shaker.Hits(bar, 8, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55).Hits(bar + 2, 6, Drum.Tambourine, "..x...x.", 0.55);
    }

    // The last line of the refrain once more. After the last chord, only the cuckoo is left.
    private void End()
    {
        song.Harmony.Write(song.Bar(57), "F Fm | G7 | C | C | C");
        marimba.Play(57, "f6/4. e/8 c/4 ab5 | g6/4. f/8 d/4 b5 | c6&e&g/4 r/2.", 0.88, under: Under.ChordTone);
        flute.Play(60, "g6/4 e r/2 | g6/4 e r/2", 0.66);
        guitar.Chords(57, 2, "x..x..x.", 0.74, "e3").Chords(59, 1, "x...", 0.72, "e3");
        bass.Bass(57, 2, "1--1--5-", 0.86, "e1").Bass(59, 1, "1...", 0.8, "e1");
        kick.Hits(57, 2, Drum.Kick, "X..x..x.", 0.84).Hits(59, 1, Drum.Kick, "X...", 0.84);
        drums.Hits(57, 2, Drum.Snare, "....x...", 0.74).Hits(59, 1, Drum.Crash, "x.......", 0.65);
        shaker.Hits(57, 2, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.86), (4.9, 0.86), (5, 0.81), (13, 0.83), (21, 0.85), (28.9, 0.85), (29, 0.76),
            (36, 0.78), (37, 0.79), (40.9, 0.87), (41, 0.88), (59, 0.88), (60, 0.78));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Theme, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(37, PhraseKind.Bridge, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(49, PhraseKind.Climax);
        song.Phrase(57, PhraseKind.Ending);

        song.Tap(2, "x...x... | x...x... | x.o.x...");
        song.Tap(5, "x...x... | x...x... | x...x... | x.o.x...");
        song.Tap(9, "x...x.x. | x...x.x. | x...x.x. | x.......");
        song.Tap(13, "x.x.x... | x.x.x... | x.x.x... | x.g.x...");
        song.Tap(17, "x.x.x.x. | x.x.x.x. | x.x.x... | x.......");
        song.Tap(21, "........ | x...x... | x..x..x. | x.......");
        song.Tap(25, "x.x.x... | x...x.x. | x...g... | x...x...");
        song.Tap(29, "x..x.... | x...x.o. | x..x.... | x...g...");
        song.Tap(33, "x..x..x. | x...o... | x..x..x. | x...x...");
        song.Tap(37, "........ | x...x... | x.x.x... | x.x.x...");
        song.Tap(41, "x..x..x. | x...x.x. | x..x..x. | x.....x.");
        song.Tap(45, "x.x.x.x. | x...x.x. | x...g... | x..x..x.");
        song.Tap(49, "x..x..x. | x...x.x. | x..x..x. | x.....x.");
        song.Tap(53, "x.x.x.x. | x...x.x. | x...g... | x...g...");
        song.Tap(57, "x...x.x. | x...x...");
        song.Finish(59);
    }
}
