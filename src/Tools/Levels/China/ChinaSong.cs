namespace Segno.Tools;

/// <summary>
/// A festival dance with two tunes: a quick one on the black keys, and a slow one that rests where the quick one runs. Everybody begins. Each tune is played
/// alone first, then both sound together. They are loudest in D major, where the listener expects G flat, and stay together when the song is at home again.
/// </summary>
public sealed class ChinaSong
{
    private const string Street = "Gb | Db/F | Ebm | Db";
    private const string Bridge = "B | Gb/Bb | Abm7 Db | Gb";

    // The quick tune. Its second half begins with the first bar upside down.
    private const string Dance = "gb5/8. eb/8. db/8 eb/4 bb4 | db5/2 ab | gb5/8 ab bb gb eb/4 gb | ab5/2 db6";
    private const string Spin = "eb5/8. gb/8. ab/8 gb/4 eb | bb5/4. gb/8 db/2 | eb5/8 gb ab bb ab/4 db | gb5/1";

    // The slow tune. Each climb ends higher than the last one, and a leap of a sixth reaches the top.
    private const string River = "r/4 db4/4 eb gb | ab4/4. gb/8 f/4 db | r/4 eb4/4 gb bb | db5/4 bb4/8 ab f/2";
    private const string Sea = "r/4 gb4/2 gb/4 | eb5/4. db/8 bb4/2 | b4/2 f/4 ab | gb4/1";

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

    // Everybody plays the quick tune. Then only the slow one is left, over the bass.
    private void Introduce()
    {
        song.Harmony.Write(song.Bar(1), $"{Street} | {Bridge}");
        dulcimer.Play(1, Dance, 0.88).Play(5, Spin, 0.92);
        flute.Play(1, Dance, 0.74).Play(5, "r/4 gb5/2 b/4 | db6/1 | eb6/2 db | bb5/2 r", 0.6);
        fiddle.Chords(1, 7, "..x..xx.", 0.6, "db4", 2).Play(8, "r/4 bb4/4 gb eb", 0.74);
        pizzicato.Broken(1, 8, Ripple, 0.62, "db4");
        bass.Bass(1, 8, "1-.11-5-", 0.82, "e1");

        song.Harmony.Write(song.Bar(9), "Ebm7 | Db/F | Ebm/Gb | Bbm7 | Ebm7 | Gb | Abm7 Db7 | Gb");
        // The slow tune closes in the rhythm of the quick one, with which the flute answers before.
        const string close = "gb4/8. bb/8. db5/8 eb/4 gb | bb5/4. ab/8 gb/2 | b5/8. ab/8. gb/8 ab/4 f | gb5/1";
        dulcimer.Play(9, River, 0.86).Play(13, close, 0.82);
        fiddle.Play(9, River, 0.78);
        flute.Play(10, "r/2 ab5/8. bb/8. db6/8", 0.6).Play(12, "r/2 f5/8. ab/8. bb/8", 0.6).Play(13, close, 0.8);
        pizzicato.Broken(13, 4, "0.1.2.1.", 0.6, "gb3");
        bass.Bass(9, 8, "1-----5-", 0.76, "e1");

        // The quick tune climbs back, in place of a repeat.
        song.Harmony.Write(song.Bar(17), "B | Gb/Bb | Abm7 | Db7sus4 Db7");
        dulcimer.Play(17, "b4/8. eb5/8. gb/8 ab/4 gb | db5/2 gb | eb5/8. gb/8. ab/8 b/4 ab | gb5/2 f", 0.84);
        flute.Play(18, "r/2 bb5 | r/1 | b5/2 ab", 0.74);
        pizzicato.Broken(17, 4, Ripple, 0.62, "db4");
        bass.Bass(17, 4, "1-----5- | 1-----5- | 1-----5- | 1---1---", 0.78, "e1");
    }

    // Both tunes at once. In the middle they change places: the slow one rises above the quick one.
    private void Join()
    {
        song.Harmony.Write(song.Bar(21), $"{Street} | B | Gb/Bb | Abm7 Db | Gb/Bb");
        dulcimer.Play(21, Dance, 0.86).Play(25, "eb4/8. gb/8. ab/8 gb/4 eb | bb4/2 db | eb4/8 gb ab gb ab/4 db | gb4/1", 0.88);
        fiddle.Play(21, River, 0.78);
        flute.Play(25, Sea, 0.74, shift: 12);
        pizzicato.Broken(21, 4, "..1..21. | ..12..1.", 0.5, "db4");
        bass.Bass(21, 6, "1---1-5-", 0.8, "e1").Play(27, "ab1/2 db2/4 b1 | bb1/2 bb/4 gb", 0.8);

        // The quick tune over drums. Each bar begins on the same note and reaches higher.
        song.Harmony.Write(song.Bar(29), "Ebm | B | Abm7 | Db7");
        dulcimer.Play(29, "eb5/8. db/8. bb4/8 gb5/4 bb | eb5/8. db/8. b4/8 gb5/4 b | eb5/8. gb/8. ab/8 b/4 eb6 | f5/8. ab/8. b/8. ab/8. db6/4", 0.86);
        fiddle.Play(30, "r/4 gb4/2 b/4 | eb5/1 | f5/2. r/4", 0.78);
        bass.Bass(29, 4, "1------- | 1------- | 1..1....1...1... | 1..1..1..1..5...", 0.8, "e1");
    }

    // The listener waits for G flat. Both tunes come in D major instead, and everybody plays. The d of the last bar but one sinks by a half step, and is at
    // home.
    private void Lift()
    {
        song.Harmony.Write(song.Bar(33), "D | A/C# | Bm | F#m | D | Em | G | Db7sus4 Db7");
        const string low = "r/4 a4/4 b d5 | e5/4. c#/8 a4/2 | r/4 b4/2 d5/4 | f#5/4. e/8 a4/2", high = "r/4 d5/2 d/4 | b5/4. a/8 g/2 | g5/2 b/4 d6 | db6/2 ab5";
        flute.Play(33, low, 0.9, shift: 12).Play(37, high, 0.9);
        fiddle.Play(33, low, 0.86).Play(37, "r/4 a4/2 a/4 | e5/4. e/8 b4/2 | d5/2 g/4 g | gb5/2 f", 0.8);
        dulcimer.Play(33, "d5/8. b4/8. a/8 b/4 f# | a4/2 e5 | d5/8 e f# d b4/4 d5 | c#5/2 f#", 0.84, under: Under.Octave)
            .Play(37, "r/4 a5 f# a | b5/4. a/8 g/2 | g5/8. b/8. d6/8 b5/4 d6 | db6/8. b5/8. ab/8 f/4 ab", 0.86, under: Under.Octave);
        pizzicato.Broken(33, 4, Ripple, 0.6, "d4").Play(37, "d4/8. f#/8. a/8 f#/4 d | e4/8. g/8. b/8 g/4 e | d4/8. g/8. b/8 g/4 b | db4/8. gb/8. ab/8 f/4 b", 0.66);
        bass.Play(33, "d2/4. d/8 a1/4 a | c#2/4. c#/8 e/4 e | b1/4. b/8 f#2/4 f# | f#1/4. f#/8 c#2/4 c# | d2/4. d/8 a1/4 d2 | e2/4. e/8 b1/4 e2 | g1/4. g/8 g/4 b | db2/2 db", 0.86);
    }

    // Everybody plays both tunes at home. Then the db of the quick tune rises to d once more.
    private void JoinAgain()
    {
        song.Harmony.Write(song.Bar(41), $"{Street} | D | Gb/Db Db7 | Gb | Gb");
        dulcimer.Play(41, Dance, 0.9, under: Under.Octave).Play(45, "d6/2 a5 | db6/8. bb5/8. gb/8 ab/4 f | gb5/8. eb/8. db/8 eb/4 db", 0.92, under: Under.Octave).Play(48, "gb5&db&gb4/1", 0.9);
        fiddle.Play(41, River, 0.82).Play(45, "f#5/1 | gb5/2 f | gb4/8. eb/8. db/8 eb/4 db | bb4/1", 0.84);
        flute.Play(41, River, 0.8, shift: 12).Play(45, "f#6/2 d | db6/2 b5/4 ab | gb5/8. eb/8. db/8 eb/4 db | gb5/1", 0.84);
        pizzicato.Broken(41, 4, "..1..21. | ..12..1.", 0.56, "db4").Broken(45, 2, "..12..1.", 0.62, "db4");
        bass.Bass(41, 4, "1-.11-5-", 0.84, "e1").Play(45, "d2/4. d/8 f#/4 f# | db2/4. db/8 db/4 db | gb2/8. eb/8. db/8 eb/4 db | gb1/1", 0.86);
    }

    // The drums go on across the seams of the tunes.
    private void Drums()
    {
        blocks.Hits(1, 39, Drum.HighBlock, "x...x.x.", 0.5).Hits(41, 6, Drum.HighBlock, "x...x.x.", 0.5);
        taiko.Hits(1, 8, Drum.LowTom, "X...x... X..x..x.", 0.66).Hits(18.5, 10, Drum.LowTom, "X...x... X..x..x.", 0.62).Hits(28.5, 1, Drum.LowTom, "X...x... ........", 0.62)
            .Hits(29, 4, Drum.LowTom, "X.......X...X... | X.......X...X... | X..X....X...X... | X..X..X..X..X...", 0.8)
            .Hits(29, 4, Drum.MidTom, "....x.x.....x.x. | ....x.x.....x.x. | ......x...x...x. | ..............xx", 0.5)
            .Hits(33, 7, Drum.LowTom, "X..x..x. X...x...", 0.66).Hits(33, 7, Drum.MidTom, "..x..x.. ..x..xxx", 0.5).Hits(40, 1, Drum.LowTom, "X.......X.......", 0.7)
            .Hits(41, 6, Drum.LowTom, "X..x..x. X...x...", 0.7).Hits(41, 6, Drum.MidTom, "..x..x.. ..x..xxx", 0.5).Hits(47, 1, Drum.LowTom, "X..X..X.X...X...", 0.7)
            .Hits(1, 8, Drum.Kick, "x...", 0.66).Hits(33, 7, Drum.Kick, "x...", 0.72).Hits(41, 6, Drum.Kick, "x...", 0.74).Hits(48, 1, Drum.Kick, "x...", 0.8);
        shaker.Hits(1, 8, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.5).Hits(12.5, 27, Drum.Shaker, ".x.x.x.x .x.x.x.x", 0.5).Hits(33, 7, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.5).Hits(41, 6, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.87), (8.9, 0.87), (9, 0.8), (17, 0.82), (29, 0.84), (33, 0.92), (40.9, 0.9), (41, 0.92), (45, 0.94));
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
