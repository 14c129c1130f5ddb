namespace Segno.Tools;

/// <summary>
/// A festival dance with two tunes: a quick one on the black keys, and a slow one that rests where the quick one runs. Each is played alone first, then both
/// sound together. Before they join again, the slow tune turns into a song in D major, where one expects G flat.
/// </summary>
public sealed class ChinaSong
{
    private const string Street = "Gb | Db/F | Ebm | Db";
    private const string Bridge = "B | Gb/Bb | Abm7 Db | Gb";

    // The quick tune. Its second half begins with the first bar upside down.
    private const string Dance = "gb5/8. eb/8. db/8 eb/4 bb4 | db5/2 ab | gb5/8 ab bb gb eb/4 gb | ab5/2 db6";
    private const string Spin = "eb5/8. gb/8. ab/8 gb/4 eb | bb5/2 db | eb5/8 gb ab bb ab/4 db | gb5/1";

    // The slow tune.
    private const string River = "r/4 db4/2 gb/4 | ab4/4. f/8 db/2 | r/4 eb4/2 ab/4 | bb4/4. ab/8 f/2";
    private const string Sea = "r/4 gb4/2 db5/4 | eb5/4. db/8 bb4/2 | b4/2 f/4 ab | gb4/1";

    // The pizzicato runs where the quick tune rests.
    private const string Ripple = "..1...1. | .012.321";

    private readonly Song song = new("China", 134, "gb ab bb b db eb f") { Hall = 2, Ring = 5 };
    private readonly Voice dulcimer, flute, fiddle, pizzicato, bass, taiko, blocks, shaker;

    private ChinaSong()
    {
        dulcimer = song.Add(new Voice(song, "dulcimer", FontInstrument.Dulcimer) { Level = 0, Pan = 0.08, Room = 0.18, LowCut = 130 });
        flute = song.Add(new Voice(song, "flute", FontInstrument.PanFlute) { Level = -2.5, Pan = -0.2, Room = 0.35, LowCut = 220 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -5, Pan = 0.2, Room = 0.3, LowCut = 180 });
        pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -7, Pan = -0.35, Room = 0.2, LowCut = 130, Dip = 3 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -0.5, Room = 0.03, LowCut = 35 });
        taiko = song.Add(new Voice(song, "taiko", FontInstrument.RoomDrums) { Level = -3, Room = 0.3, LowCut = 45, Looseness = 2 });
        blocks = song.Add(new Voice(song, "blocks", FontInstrument.RoomDrums) { Level = -8, Pan = 0.3, Room = 0.15, Looseness = 2, LowCut = 200 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.RoomDrums) { Level = -9, Pan = -0.3, Room = 0.1, Looseness = 2, LowCut = 700 });
    }

    public static Song Write()
    {
        var script = new ChinaSong();
        script.Introduce();
        script.Join();
        script.Lift();
        script.JoinAgain();
        script.Drums();
        script.Form();
        return script.song;
    }

    private void Introduce()
    {
        song.Harmony.Write(song.Bar(1), $"{Street} | {Bridge}");
        dulcimer.Play(1, Dance, 0.84).Play(5, Spin, 0.86);
        pizzicato.Broken(2, 1, ".012.321", 0.6, "db4").Broken(3, 6, Ripple, 0.62, "db4");
        bass.Bass(1, 4, "1-------", 0.74, "e1").Bass(5, 4, "1-..5-1- | 1-..5-1- | 1-..1-5- | 1-..5---", 0.78, "e1");

        song.Harmony.Write(song.Bar(9), "Ebm7 | Db | B | Bbm7 | Ebm7 | Gb | Abm7 Db7 | Gb");
        dulcimer.Play(9, River, 0.82).Play(13, Sea, 0.84);
        fiddle.Play(9, River, 0.84);
        flute.Play(13, Sea, 0.8, shift: 12);
        pizzicato.Broken(9, 8, "0.1.2.1.", 0.6, "gb3");
        bass.Bass(9, 8, "1-----5-", 0.76, "e1");

        // The quick tune climbs back, in place of a repeat.
        song.Harmony.Write(song.Bar(17), "B | Gb/Bb | Abm7 | Db7sus4 Db7");
        dulcimer.Play(17, "b4/8. eb5/8. gb/8 ab/4 gb | db5/2 gb | eb5/8. gb/8. ab/8 b/4 ab | gb5/2 f", 0.84);
        flute.Play(18, "r/2 bb5 | r/1 | b5/2 ab", 0.74);
        pizzicato.Broken(17, 4, Ripple, 0.62, "db4");
        bass.Bass(17, 4, "1-----5- | 1-----5- | 1-----5- | 1---1---", 0.78, "e1");
    }

    private void Join()
    {
        song.Harmony.Write(song.Bar(21), $"{Street} | B | Gb/Bb | Abm7 Db | Gb/Bb");
        dulcimer.Play(21, Dance, 0.86).Play(25, "eb5/8. gb/8. ab/8 gb/4 eb | bb5/2 db | eb5/8 gb ab gb ab/4 db | gb5/1", 0.86);
        fiddle.Play(21, River, 0.78).Play(25, Sea, 0.8);
        pizzicato.Broken(21, 8, "..1..21. | ..12..1.", 0.6, "db4");
        bass.Bass(21, 6, "1-.11-5-", 0.8, "e1").Play(27, "ab1/4. ab/8 db2/4 b1 | bb1/4. bb/8 bb/4 gb", 0.8);

        // The leaps of both tunes over drums.
        song.Harmony.Write(song.Bar(29), "Ebm | B | Abm7 | Db7");
        dulcimer.Play(29, "eb5/8. db/8. bb4/8 gb5/4 eb | gb5/8. ab/8. b/8 gb/4 eb | ab5/8. gb/8. eb/8 ab/4 b | db6/8. b5/8. ab/8. f/8. db/4", 0.86);
        fiddle.Play(30, "r/4 gb4/2 b/4 | eb5/1 | f5/2. r/4", 0.78);
        bass.Bass(29, 4, "1------- | 1------- | 1..1....1...1... | 1..1..1..1..1...", 0.8, "e1");
    }

    // One waits for G flat. The slow tune comes in D major instead.
    private void Lift()
    {
        song.Harmony.Write(song.Bar(33), "D | A/C# | Bm | F#m | D | Em | Db7sus4 Db7/F | Gb Gb/Bb");
        const string low = "r/4 a4/2 d5/4 | e5/4. c#/8 a4/2 | r/4 b4/2 d5/4 | f#5/4. e/8 a4/2", high = "r/4 a5/2 f#/4 | e5/4. d/8 b4/2 | b4/2 ab/4 db5 | bb4/2 db5";
        flute.Play(33, low, 0.9).Play(37, high, 0.9);
        pizzicato.Play(33, low, 0.72).Broken(37, 4, "0.1.2.1.", 0.48, "f#3");
        dulcimer.Broken(33, 4, "..2.1.3.", 0.4, "d4").Play(37, high, 0.78);
        fiddle.Play(37, high, 0.76);
        bass.Play(33, "d2/2 a1 | c#2/2 e | b1/2 f#2 | f#1/2 c#2 | d2/2 d | e2/2 g | db2/2 f | gb2/2 bb1", 0.8);
    }

    // Both tunes at once, in octaves and with a third voice. A last bar of D major reminds of the song.
    private void JoinAgain()
    {
        song.Harmony.Write(song.Bar(41), "B | Gb/Bb | Abm7 Db | D | Db7 | Gb/Bb Gb | Gb | Gb");
        dulcimer.Play(41, "eb5/8. gb/8. ab/8 gb/4 eb | bb5/2 db | eb5/8 gb ab gb ab/4 db", 0.88, under: Under.Octave).Play(44, "gb4&gb5/1 | f5&ab4/2 ab5&f | gb4&gb5/8. eb4&eb5/8. db4&db5/8 eb4&eb5/4 bb4&bb5 | gb5/8. eb/8. db/8 eb/4 db | gb5&db&gb4/1", 0.88);
        pizzicato.Broken(41, 6, "..12..1.", 0.62, "db4");
        flute.Play(41, "r/4 gb5/2 db6/4 | eb6/4. db/8 bb5/2 | b5/2 f/4 ab", 0.84).Play(44, "r/4 d6/2. | b5/2 db6 | db6/1 | gb5/8. eb/8. db/8 eb/4 db | gb5/1", 0.82);
        fiddle.Play(41, "r/4 eb5/2 gb/4 | gb5/4. gb/8 db/2 | gb5/2 f", 0.74).Play(44, "gb5/1 | r | db5/1 | gb4/8. eb/8. db/8 eb/4 db | bb4/1", 0.8);
        bass.Bass(41, 2, "1-.11-5-", 0.82, "e1").Play(43, "ab1/4. ab/8 db2/4 ab1 | d2/4. d/8 d/4 a1 | db2/2 b1 | bb1/2 gb | gb2/8. eb/8. db/8 eb/4 db | gb1/1", 0.82);
    }

    // The drums begin in the middle of the quick tune and never stop. They only gain strokes, and play alone with the tune once.
    private void Drums()
    {
        blocks.Hits(2.5, 45, Drum.HighBlock, "x...x.x.", 0.5);
        taiko.Hits(4.5, 24, Drum.LowTom, "X...x... X..x..x.", 0.62).Hits(28.5, 1, Drum.LowTom, "X...x... ........", 0.62)
            .Hits(29, 4, Drum.LowTom, "X.......X...X... | X.......X...X... | X..X....X...X... | X..X..X..X..X...", 0.8)
            .Hits(29, 4, Drum.MidTom, "....x.x.....x.x. | ....x.x.....x.x. | ......x...x...x. | ..............xx", 0.5)
            .Hits(33, 14, Drum.LowTom, "X..x..x. X...x...", 0.6).Hits(38.5, 8, Drum.MidTom, "..x..x.. ..x..xxx", 0.5).Hits(47, 1, Drum.LowTom, "X..X..X.X...X...", 0.7)
            .Hits(12.5, 16, Drum.Kick, "x.......", 0.7).Hits(36.5, 10, Drum.Kick, "x...", 0.72).Hits(48, 1, Drum.Kick, "x...", 0.8);
        shaker.Hits(6.5, 22, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.5).Hits(6.5, 40, Drum.Shaker, ".x.x.x.x .x.x.x.x", 0.5).Hits(34.5, 12, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (5, 0.84), (9, 0.8), (13, 0.82), (17, 0.85), (21, 0.87), (29, 0.84), (33, 0.84), (41, 0.9), (47, 0.88));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Variation);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(33, PhraseKind.Variation, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(47, PhraseKind.Ending);

        song.Tap(2, "x...x... | x...x... | x.o.x...");
        song.Tap(5, "x.......x...x... | x.......x....... | x.......x...x... | x...o...x.......");
        song.Tap(9, "..x..... | x...g... | ..x...x. | x...x...");
        song.Tap(14, "x...x... | x...x.x. | x.......");
        song.Tap(17, "x..x....x...x... | x.......x....... | x..x....x...x... | x...g...x.......");
        song.Tap(21, "x..x....x...x... | x.......x....... | x...x...x...x... | x...g...x.......");
        song.Tap(25, "x..x....x...x... | x.......x....... | x...x...x...x... | x.......o.......");
        song.Tap(29, "x.......x...x... | x.......x...x... | x..x....x...x... | x..x..x..x..x...");
        song.Tap(34, "x...g... | ..x...x. | x...x...");
        song.Tap(37, "..x...x. | x...g... | x...x.x. | x.o.x...");
        song.Tap(41, "x..x....x...x... | x.......x....... | x...x...x...x... | x...g...x.......");
        song.Tap(45, "x.......x....... | x..x....x...x... | x..x....x.......");
        song.Finish(48);
    }
}
