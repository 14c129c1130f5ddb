namespace Segno.Tools;

/// <summary>The garden level's song, fast and light, with a hopping refrain.</summary>
public sealed class SpringSong
{
    private const string Meadow = "A | A/C# | D | E7 | F#m | C#m7 | D E7 | A";
    private const string Sky = "D | E | C#m7 | F#m7 | Bm7 | E7 | A | A";

    private const string Skip = "e5/8 f# a/4 c#6/8 b5 a/4 | b5/8 a e/4 e/2 | f#5/8 a d6/4 f#/8 e d/4 | e6/8 d b5/4 b/2";
    private const string Skipping = "c#6/8 c# c#/4 b5/8 a f#/4 | g#5/8 g# g#/4 b/8 g# e/4 | f#5/8 a d6/4 b5/8 d6 g#5/4 | a5/2. r/4";

    // Most bars consist of groups of three, three and two eighths.
    private const string Hop = "a5/4. d6 a5/4 | b5/4. e6 b5/4 | c#6/4. g#5 c#6/4 | a5/2 c#6/4 e";
    private const string Hopping = "d6/4. b5 d6/4 | d6/4. b5 g#/4 | a5/4. c#6 e/4 | a5/2. r/4";

    // Like `Hop`, but with four even notes in every second bar.
    private const string Run = "a5/4. d6 a5/4 | b5/4 e6 b5 g# | c#6/4. g#5 c#6/4 | a5/4 c#6 e c#";

    private const string Cloud =
        "c6/2 a5/4 c6 | b5/2 g | g5/4 b d6 b5 | c6/2 e5 |" +
        "a5/4 c6 f e | d6/2 b5 | f5/4 a d6 c | b5/2 g#";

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

    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "A | A | D | E");
        marimba.Play(1, "a4/4 e5 c# e | a4/4 e5 c# a | d5/4 a f# a | e5/4 b g# b", 0.76);
        guitar.Broken(3, 2, "0.2.3.2.", 0.66, "a3");
        shaker.Hits(3, 2, Drum.Shaker, "x.oxx.ox", 0.5);
    }

    // The marimba plays the tune, and the flute answers like a bird.
    private void Theme()
    {
        song.Harmony.Write(song.Bar(5), Meadow);
        marimba.Play(5, Skip, 0.84).Play(9, Skipping, 0.84);
        guitar.Broken(5, 8, "02132132", 0.68, "a3");
        bass.Bass(5, 8, "1...5...", 0.78, "e1");
        kick.Hits(5, 8, Drum.Kick, "x.......", 0.7);
        drums.Hits(5, 8, Drum.HighBlock, "....x...", 0.5);
        shaker.Hits(5, 8, Drum.Shaker, "x.oxx.ox", 0.5);
        flute.Play(6, "r/2 r/8 e6 c# e", 0.62).Play(8, "r/2 r/8 b5 d6 e", 0.62).Play(12, "r/2 e6/8 c# a5 b", 0.64);

        song.Again(5, 4, at: 13);
        kick.Hits(13, 4, Drum.Kick, "....x...", 0.74);
        drums.Hits(13, 4, Drum.Snare, "..x...x.", 0.66).Hits(13, 4, Drum.ClosedHat, ".x.x.x.x", 0.55);
        song.Again(13, 4, at: 17);
        drums.Hits(20, 1, Drum.Snare, "........ x.xxX.XX", 0.72);
    }

    private void Refrain()
    {
        song.Harmony.Write(song.Bar(21), Sky);
        marimba.Play(21, Hop, 0.84, under: Under.ChordTone).Play(25, Hopping, 0.84, under: Under.ChordTone);
        guitar.Chords(21, 8, "x..x..x.", 0.7, "e3");
        bells.Broken(21, 8, "4..3..5. | 5..4..3.", 0.6, "a4");
        bass.Bass(21, 8, "1--1--5-", 0.82, "e1");
        kick.Hits(21, 8, Drum.Kick, "X..x..x.", 0.8);
        drums.Hits(21, 8, Drum.Snare, "....x...", 0.74).Hits(21, 8, Drum.Clap, "....x...", 0.62).Hits(21, 1, Drum.Crash, "x.......", 0.72);
        shaker.Hits(21, 8, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
    }

    // The flute and a low marimba play quietly. Then hand claps lead back to the refrain.
    private void Shade()
    {
        song.Harmony.Write(song.Bar(29), "F | G | Em7 | Am | F | G | Dm7 | E7 | F#m | D/F# | E/G# | E7");
        flute.Play(29, Cloud, 0.78);
        marimba.Play(29, Cloud, 0.66, shift: -12);
        guitar.Broken(29, 8, "0-2-3-2-", 0.62, "a3");
        bass.Bass(33, 4, "1-------", 0.72, "e1");

        marimba.Play(37, "c#5/4 f# a f# | d5/4 f# a f# | e5/4 g# b g# | e5/8 g# b d6 e d b5 g#", 0.8);
        guitar.Chords(37, 4, "x.x.x.x.", 0.7, "e3");
        strings.Play(37, "a4/1 | a4/1 | b4/1 | b4/2 d5", 0.74);
        bass.Bass(37, 4, "1.1.1.1.", 0.78, "e1");
        kick.Hits(37, 3, Drum.Kick, "x.x.x.x.", 0.74).Hits(40, 1, Drum.Kick, "x.x.x...", 0.78);
        drums.Hits(37, 3, Drum.Clap, "..x...x.", 0.7).Hits(39, 1, Drum.Snare, "o.o.o.o.o.o.o.o.", 0.6).Hits(40, 1, Drum.Snare, "xoxoxoxoxxxxX...", 0.72);
        song.Add(new Voice(song, "rise", new SynthInstrument(Patch.Rise)) { Level = -15, Room = 0.3, LowCut = 300, Looseness = 0 })
            .Add(song.Bar(39), song.BarLength * 15 / 8, 60, 0.75);
    }

    // Plays the refrain again, and then a tone higher.
    private void Sun()
    {
        song.Harmony.Copy(song.Bar(21), 4 * song.BarLength, song.Bar(41));
        marimba.Play(41, Hop, 0.86, under: Under.ChordTone);
        flute.Play(41, "f#6/2 d | e6/2 g# | e6/2 c# | c#6/2 a5", 0.74);
        guitar.Chords(41, 4, "x.xx.xx.", 0.74, "e3");
        strings.Hold(41, 4, 0.74, "c#4", 2);
        bass.Bass(41, 4, "1-.1-.58", 0.86, "e1");
        kick.Hits(41, 4, Drum.Kick, "X.x.X.x.", 0.84);
        drums.Hits(41, 4, Drum.Snare, "..X...X.", 0.78).Hits(41, 4, Drum.Clap, "..x...x.", 0.6).Hits(41, 4, Drum.OpenHat, ".x.x.x.x", 0.5);
        shaker.Hits(41, 4, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.6).Hits(41, 4, Drum.Tambourine, "..x...x.", 0.6);
        song.Again(41, 3, at: 45);
        song.Harmony.Write(song.Bar(48), "F#7");
        marimba.Play(48, "a#5/4. c#6 e/4", 0.72);
        bass.Bass(48, 1, "1-------", 0.6, "e1");

        song.Again(41, 4, at: 49, shift: 2, without: "marimba");
        marimba.Play(49, Run, 0.88, shift: 2, under: Under.ChordTone);
        song.Again(49, 3, at: 53);
        song.Again(52, 1, at: 56, without: "marimba");
        marimba.Play(56, "b5/4. d#6 f#/4", 0.88, under: Under.ChordTone);
        foreach (var bar in new[] { 41, 49 }) drums.Hits(bar, 1, Drum.Crash, "x.......", 0.72);
        bells.Broken(49, 8, "4..3..5. | 5..4..3.", 0.66, "b4");
        drums.Hits(56, 1, Drum.Snare, "........ ..XX.XXX", 0.8);
    }

    private void End()
    {
        song.Harmony.Write(song.Bar(57), "E | F# | B | B | B");
        marimba.Play(57, "b5/4. e6 b5/4 | c#6/4. f# c#/4", 0.86, under: Under.ChordTone).Play(59, "b5&d#6&f#/4 r/2.", 0.86);
        marimba.Play(60, "f#4/8 g# b/4 d#5/8 c# b4/4 | b4&d#5&f#&b/4 r/2.", 0.66);
        guitar.Chords(57, 2, "x..x..x.", 0.74, "e3").Chords(59, 3, "x... | ..x. | x...", 0.72, "e3");
        bells.Play(61, "b6/4 r/2.", 0.7);
        bass.Bass(57, 2, "1--1--5-", 0.86, "e1").Bass(59, 3, "1... | .... | 1...", 0.8, "e1");
        kick.Hits(57, 2, Drum.Kick, "X..x..x.", 0.84).Hits(59, 1, Drum.Kick, "X...", 0.84);
        drums.Hits(57, 2, Drum.Snare, "....x...", 0.74).Hits(59, 1, Drum.Crash, "x.......", 0.72);
        shaker.Hits(57, 2, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (5, 0.81), (13, 0.83), (21, 0.85), (28.9, 0.85), (29, 0.76),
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

        song.Tap(2, "x...x... | x...x... | x...o...");
        song.Tap(5, "x...x... | x...x.x. | x...x... | x.o.x...");
        song.Tap(9, "x.x.x... | x.x.x... | x.x.x... | x.g.x...");
        song.Tap(13, "x.x.x... | x...x.x. | x.x.x... | x...x...");
        song.Tap(17, "x.x.x... | x...x.x. | x.x.x.x. | x.g.x...");
        song.Tap(21, "........ | x..x..x. | x..x..x. | x...x.x.");
        song.Tap(25, "x..x..x. | x..x..x. | x..x..x. | x..g....");
        song.Tap(29, "x...x... | x...o... | x...x... | x...g...");
        song.Tap(33, "x...x.x. | x...o... | x...x.x. | x...x...");
        song.Tap(37, "........ | x...x... | x.x.x.x. | x.x.x.x.");
        song.Tap(41, "x..x..x. | x..x.... | x..x..x. | x...x.x.");
        song.Tap(45, "x..x..x. | x..x.... | x..x..x. | x..g....");
        song.Tap(49, "x..x..x. | x.x.x.x. | x..x..x. | x.x.x.x.");
        song.Tap(53, "x..x..x. | x.x.x.x. | x..x..x. | x..g....");
        song.Tap(57, "x..x..x. | x..x....");
        song.Finish(59);
    }
}
