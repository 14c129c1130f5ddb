namespace Segno.Tools;

/// <summary>Fast and light: wood, plucked strings and a hopping refrain that comes back a tone higher.</summary>
public static class SpringSong
{
    private const string Meadow = "A | A/C# | D | E7 | F#m | C#m7 | D E7 | A";
    private const string Sky = "D | E | C#m7 | F#m7 | Bm7 | E7 | A | A";
    private const string HigherSky = "E | F# | D#m7 | G#m7 | C#m7 | F#7 | B | B";

    private const string Skip =
        "e5/8 f# a/4 c#6/8 b5 a/4 | b5/8 a e/4 e/2 | f#5/8 a d6/4 f#/8 e d/4 | e6/8 d b5/4 b/2 |" +
        "c#6/8 c# c#/4 b5/8 a f#/4 | g#5/8 g# g#/4 b/8 g# e/4 | f#5/8 a d6/4 b5/8 d6 g#5/4 | a5/2. r/4";

    // Three, three and two eighths: each bar hops up and back.
    private const string Hop =
        "a5/4. d6 a5/4 | b5/4. e6 b5/4 | c#6/4. g#5 c#6/4 | a5/2 c#6/4 e |" +
        "d6/4. b5 d6/4 | d6/4. b5 g#/4 | a5/4. c#6 e/4 | a5/2. r/4";

    // The same hop, with a run in every second bar.
    private const string Run =
        "a5/4. d6 a5/4 | b5/4 e6 b5 g# | c#6/4. g#5 c#6/4 | a5/4 c#6 e c# |" +
        "d6/4. b5 d6/4 | d6/4 b5 g# b | a5/4. c#6 e/4 | a5/2. r/4";

    private const string Cloud =
        "c6/2 a5/4 c6 | b5/2 g | g5/4 b d6 b5 | c6/2 e5 |" +
        "a5/4 c6 f e | d6/2 b5 | f5/4 a d6 c | b5/2 g#";

    public static Song Write()
    {
        var song = new Song("Spring", 140, "a b c# d e f# g#") { Hall = 1.6, Ring = 5.4 };
        song.Harmony.Write(song.Bar(1), "A | A | D | E");
        song.Harmony.Write(song.Bar(5), Meadow);
        song.Harmony.Write(song.Bar(13), Meadow);
        song.Harmony.Write(song.Bar(21), Sky);
        song.Harmony.Write(song.Bar(29), "F | G | Em7 | Am | F | G | Dm7 | E7");
        song.Harmony.Write(song.Bar(37), "F#m | D/F# | E/G# | E7");
        song.Harmony.Write(song.Bar(41), Sky);
        song.Harmony.Write(song.Bar(48), "F#7");
        song.Harmony.Write(song.Bar(49), HigherSky);
        song.Harmony.Write(song.Bar(57), "E | F# | B | B | B");
        song.Dynamics((1, 0.84), (5, 0.86), (13, 0.92), (20, 0.94), (21, 0.96), (28, 0.96), (29, 0.82), (36, 0.86), (37, 0.86), (40.9, 1), (41, 1), (57, 1), (59, 1), (60, 0.84));

        Melody(song);
        Chords(song);
        Bass(song);
        Drums(song);
        Form(song);
        return song;
    }

    private static void Melody(Song song)
    {
        var marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = -1, Room = 0.18, Echo = 0.05, Air = 4, LowCut = 150 });
        marimba.Play(1, "a4/4 e5 c# e | a4/4 e5 c# a | d5/4 a f# a | e5/4 b g# b", 0.76);
        marimba.Play(5, Skip, 0.84, under: Under.ChordTone);
        marimba.Play(13, Skip, 0.86, under: Under.ChordTone);
        marimba.Play(21, Hop, 0.84, under: Under.ChordTone);
        marimba.Play(29, Cloud, 0.72, shift: -12);
        marimba.Play(37, "c#5/4 f# a f# | d5/4 f# a f# | e5/4 g# b g# | e5/8 g# b d6 e d b5 g#", 0.8);
        marimba.Play(41, Hop, 0.86, under: Under.ChordTone);
        marimba.Play(49, Run, 0.88, shift: 2, under: Under.ChordTone);
        marimba.Play(57, "b5/4. e6 b5/4 | c#6/4. f# c#/4 | b5&d#6&f#/4 r/2.", 0.88);
        marimba.Play(60, "f#4/8 g# b/4 d#5/8 c# b4/4 | b4&d#5&f#&b/4 r/2.", 0.66);

        var xylophone = song.Add(new Voice(song, "xylophone", FontInstrument.Xylophone) { Level = -9, Pan = 0.3, Room = 0.25, Echo = 0.12, LowCut = 400 });
        xylophone.Play(13, Skip, 0.7, shift: 12);
        xylophone.Play(41, Hop, 0.7, shift: 12);
        xylophone.Play(49, Run, 0.74, shift: 14);

        // A bird that answers, and takes the tune over in the shade.
        var flute = song.Add(new Voice(song, "flute", FontInstrument.Flute) { Level = -4, Pan = -0.15, Room = 0.35, Echo = 0.12, LowCut = 250 });
        flute.Play(6, "r/2 r/8 e6 c# e", 0.62);
        flute.Play(8, "r/2 r/8 b5 d6 e", 0.62);
        flute.Play(12, "r/2 e6/8 c# a5 b", 0.64);
        flute.Play(14, "r/2 r/8 e6 c# e", 0.66);
        flute.Play(16, "r/2 r/8 b5 d6 e", 0.66);
        flute.Play(21, Hop, 0.74);
        flute.Play(29, Cloud, 0.76);
        flute.Play(41, "f#6/2 d | e6/2 g# | e6/2 c# | c#6/2 a5 | b5/2 f#6 | e6/2 d | c#6/2 e | c#6/2. r/4", 0.74);
        flute.Play(49, "g#6/2 e | f#6/2 a# | f#6/2 d# | d#6/2 b5 | c#6/2 g#6 | f#6/2 e | d#6/2 f# | d#6/2. r/4", 0.78);

        var bells = song.Add(new Voice(song, "bells", FontInstrument.Glockenspiel) { Level = -12, Pan = 0.4, Room = 0.4, Echo = 0.2, LowCut = 600 });
        bells.Broken(21, 8, "4..3..5. | 5..4..3.", 0.6, "a4");
        bells.Broken(41, 16, "4..3..5. | 5..4..3.", 0.66, "a4");
        bells.Play(61, "b6/4 r/2.", 0.7);
    }

    private static void Chords(Song song)
    {
        var guitar = song.Add(new Voice(song, "guitar", FontInstrument.SteelGuitar) { Level = -6, Pan = -0.35, Room = 0.15, Air = 3, LowCut = 120 });
        guitar.Broken(3, 2, "0.2.3.2.", 0.66, "a3");
        guitar.Broken(5, 16, "02132132 | 02132431", 0.68, "a3");
        guitar.Chords(21, 8, "x..x..x.", 0.7, "e3", 4);
        guitar.Broken(29, 8, "0-2-3-2-", 0.62, "a3");
        guitar.Chords(37, 4, "x.x.x.x.", 0.7, "e3", 4);
        guitar.Chords(41, 16, "x.xx.xx. | x.xx.xxx", 0.74, "e3", 4);
        guitar.Chords(57, 2, "x..x..x.", 0.74, "e3", 4);
        guitar.Chords(59, 1, "x...", 0.74, "e3", 4);

        var pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -6, Pan = 0.25, Room = 0.25, LowCut = 120 });
        pizzicato.Chords(1, 4, "..x...x.", 0.66, "c#4");
        pizzicato.Chords(5, 16, "..x...x. | ..x...xx", 0.7, "c#4");
        pizzicato.Chords(29, 8, "....x...", 0.62, "c4");
        pizzicato.Chords(37, 4, "x.x.x.x.", 0.72, "c#4");
        pizzicato.Chords(59, 3, "x... | ..x. | x...", 0.72, "c#4");

        var strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -7, Air = 3, Pan = -0.1, Room = 0.35, LowCut = 180 });
        strings.Hold(21, 8, 0.66, "c#4", 3);
        strings.Hold(29, 8, 0.56, "c4", 3);
        strings.Play(37, "a4/1 | a4/1 | b4/1 | b4/2 d5", 0.74, under: Under.ChordTone);
        strings.Hold(41, 18, 0.76, "c#4");

        var pluck = song.Add(new Voice(song, "pluck", new SynthInstrument(Patch.Pluck)) { Level = -11, Room = 0.25, Echo = 0.25, Duck = 0.3, LowCut = 200, Looseness = 0 });
        pluck.Broken(13, 8, "3.2.3.1.", 0.55, "a4");
        pluck.Broken(41, 16, "3243 5243 4243 5342", 0.62, "a4");
    }

    private static void Bass(Song song)
    {
        var bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -3, Room = 0.04, LowCut = 35, Duck = 0.3 });
        bass.Bass(5, 8, "1...5... | 1...5.a.", 0.76, "e1");
        bass.Bass(13, 8, "1..15.5. | 1..15.a.", 0.8, "e1");
        bass.Bass(21, 8, "1--1--5- | 1--1--a-", 0.82, "e1");
        bass.Bass(29, 8, "1-------", 0.72, "e1");
        bass.Bass(37, 3, "1.1.1.1.", 0.78, "e1");
        bass.Bass(40, 1, "1.1.111.", 0.82, "e1");
        bass.Bass(41, 16, "1-.1-.58 | 1-.1-.5a", 0.86, "e1");
        bass.Bass(57, 2, "1--1--5-", 0.86, "e1");
        bass.Bass(59, 3, "1... | .... | 1...", 0.8, "e1");
    }

    private static void Drums(Song song)
    {
        var kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0, Room = 0.02, LowCut = 30, Looseness = 0 });
        kick.Hits(5, 8, Drum.Kick, "x.......", 0.7);
        kick.Hits(13, 8, Drum.Kick, "X...x... | X...x..x", 0.78);
        kick.Hits(21, 7, Drum.Kick, "X..x..x.", 0.8);
        kick.Hits(28, 1, Drum.Kick, "X..x....", 0.8);
        kick.Hits(37, 3, Drum.Kick, "x.x.x.x.", 0.74);
        kick.Hits(40, 1, Drum.Kick, "x.x.x...", 0.78);
        kick.Hits(41, 16, Drum.Kick, "X.x.X.x. | X.x.X.xx", 0.84);
        kick.Hits(57, 2, Drum.Kick, "X..x..x.", 0.84);
        kick.Hits(59, 1, Drum.Kick, "X...", 0.84);

        var drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -2, Room = 0.1, Air = 3, Looseness = 2, LowCut = 110 });
        drums.Hits(5, 8, Drum.HighBlock, "....x... | ....x.x.", 0.5);
        drums.Hits(13, 7, Drum.Snare, "..x...x. | ..x...xo", 0.66);
        drums.Hits(20, 1, Drum.Snare, "....x... xoxx X.XX", 0.72);
        drums.Hits(21, 7, Drum.Snare, "....x...", 0.74);
        drums.Hits(28, 1, Drum.Snare, "........ x.x.xxX.", 0.74);
        drums.Hits(21, 8, Drum.Clap, "....x...", 0.62);
        drums.Hits(37, 3, Drum.Clap, "..x...x.", 0.7);
        drums.Hits(39, 1, Drum.Snare, "o.o.o.o.o.o.o.o.", 0.6);
        drums.Hits(40, 1, Drum.Snare, "xoxoxoxoxxxxX...", 0.72);
        drums.Hits(41, 7, Drum.Snare, "..X...X. | ..X...Xo", 0.78);
        drums.Hits(48, 1, Drum.Snare, "....X... X.XXXXXX", 0.78);
        drums.Hits(49, 7, Drum.Snare, "..X...X. | ..X...Xo", 0.8);
        drums.Hits(56, 1, Drum.Snare, "....X... ..XX.XXX", 0.8);
        drums.Hits(57, 2, Drum.Snare, "....x...", 0.74);
        drums.Hits(41, 16, Drum.Clap, "..x...x.", 0.6);
        drums.Hits(13, 8, Drum.ClosedHat, ".x.x.x.x", 0.55);
        drums.Hits(41, 16, Drum.OpenHat, ".x.x.x.x", 0.5);
        foreach (var bar in new[] { 13, 21, 41, 49, 59 })
            drums.Hits(bar, 1, Drum.Crash, "x.......", 0.72);

        var shaker = song.Add(new Voice(song, "shaker", FontInstrument.Drums) { Level = -10, Pan = 0.45, Room = 0.1, Looseness = 3, LowCut = 900 });
        shaker.Hits(3, 10, Drum.Shaker, "x.oxx.ox", 0.5);
        shaker.Hits(13, 16, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
        shaker.Hits(33, 4, Drum.Shaker, "x.o.x.o.", 0.45);
        shaker.Hits(41, 18, Drum.Tambourine, "..x...x.", 0.6);
        shaker.Hits(41, 18, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.6);

        var rise = song.Add(new Voice(song, "rise", new SynthInstrument(Patch.Rise)) { Level = -15, Room = 0.3, LowCut = 300, Looseness = 0 });
        rise.Add(song.Bar(39), song.BarLength * 15 / 8, 60, 0.75);
    }

    private static void Form(Song song)
    {
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Theme, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(37, PhraseKind.Bridge, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(49, PhraseKind.Climax);
        song.Phrase(57, PhraseKind.Ending);

        song.Tap(2, "x...x... | x...x... | x...x...");
        song.Tap(5, "x...x... | x...x... | x...x... | x.g.x...");
        song.Tap(9, "x.x.x... | x.x.x... | x.x.x... | x.g.x...");
        song.Tap(13, "x.x.x.x. | x.x.x... | x.x.x.x. | x.g.x...");
        song.Tap(17, "x.x.x.x. | x.x.x... | x.x.x.x. | x.g.x...");
        song.Tap(21, "........ | x..x..x. | x..x..x. | x...x.x.");
        song.Tap(25, "x..x..x. | x..x..x. | x..x..x. | x..g....");
        song.Tap(29, "x...x... | x...g... | x...x... | x...g...");
        song.Tap(33, "x...x.x. | x...g... | x...x.x. | x...x...");
        song.Tap(37, "........ | x...x... | x.x.x.x. | x.x.x.x.");
        song.Tap(41, "x..x..x. | x..x..x. | x..x..x. | x...x.x.");
        song.Tap(45, "x..x..x. | x..x..x. | x..x..x. | x..g....");
        song.Tap(49, "x..x..x. | x.x.x.x. | x..x..x. | x.x.x.x.");
        song.Tap(53, "x..x..x. | x.x.x.x. | x..x..x. | x..g....");
        song.Tap(57, "x..x..x. | x..x....");
        song.Finish(59);
    }
}
