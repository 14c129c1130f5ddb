namespace Segno.Tools;

/// <summary>
/// A festival dance with two tunes: a quick one on the black keys, and a slow one that rests where the quick one runs. Each is played alone first. Then
/// they sound together, and later they change places: the quick tune lies below the slow one.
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

    private readonly Song song = new("China", 134, "gb ab bb b db eb f") { Hall = 2, Ring = 5 };
    private readonly Voice dulcimer, flute, fiddle, pizzicato, taiko, shaker;

    private ChinaSong()
    {
        dulcimer = song.Add(new Voice(song, "dulcimer", FontInstrument.Dulcimer) { Level = 0, Pan = 0.08, Room = 0.18, LowCut = 130 });
        flute = song.Add(new Voice(song, "flute", FontInstrument.PanFlute) { Level = -5, Pan = -0.2, Room = 0.35, LowCut = 220 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -5, Pan = 0.2, Room = 0.3, LowCut = 180 });
        pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -8, Pan = -0.35, Room = 0.2, LowCut = 130, Dip = 3 });
        taiko = song.Add(new Voice(song, "taiko", FontInstrument.RoomDrums) { Level = -2, Room = 0.3, LowCut = 45, Looseness = 2 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.RoomDrums) { Level = -9, Pan = -0.3, Room = 0.1, Looseness = 2, LowCut = 700 });
    }

    public static Song Write()
    {
        var script = new ChinaSong();
        script.Introduce();
        script.Join();
        script.ChangePlaces();
        script.Shake();
        script.Form();
        (Groove.Festival with { Bass = [], Fill = null, DrumsLevel = -2.5 }).Play(script.song);
        script.PlayBass();
        return script.song;
    }

    private void Introduce()
    {
        song.Harmony.Write(song.Bar(1), $"{Street} | {Bridge}");
        dulcimer.Play(1, Dance, 0.84).Play(5, Spin, 0.86);
        pizzicato.Chords(2, 3, "..x.x... | ..x...x. | ..x.x.x.", 0.6, "db4").Chords(5, 4, "..x...x.", 0.66, "db4");

        song.Harmony.Write(song.Bar(9), "Ebm7 | Db | B | Bbm7 | Ebm7 | Gb | Abm7 G7 | Gb");
        dulcimer.Play(9, River, 0.82).Play(13, Sea, 0.84);
        fiddle.Play(9, River, 0.84);
        flute.Play(13, Sea, 0.8, shift: 12);
        pizzicato.Chords(9, 2, "..x...x.", 0.6, "db4").Broken(11, 6, "0.1.2.1.", 0.6, "gb3");

        // The head of the quick tune in D major, whose third is the tonic of the song.
        song.Harmony.Write(song.Bar(17), "D | A/C# | Bm | D Db7sus4");
        dulcimer.Play(17, "d5/8. b4/8. a/8 b/4 f# | a4/2 e5 | d5/8 e f# d b4/4 d5 | f#5/1", 0.84);
        flute.Play(17, "r/1 | r/2 c#5 | r/1 | a5/2 ab", 0.74);
        pizzicato.Broken(17, 2, "0.1.2.1.", 0.6, "f#3").Chords(19, 2, "..x...x.", 0.66, "d4");
    }

    private void Join()
    {
        song.Harmony.Write(song.Bar(21), $"{Street} | {Bridge}");
        dulcimer.Play(21, Dance, 0.86).Play(25, Spin, 0.86);
        fiddle.Play(21, River, 0.74).Play(25, Sea, 0.76);
        pizzicato.Chords(21, 4, "..x...x.", 0.6, "db4").Chords(25, 4, "..xx..x.", 0.6, "db4");

        // The leaps of both tunes over drums.
        song.Harmony.Write(song.Bar(29), "Ebm | Ebm | Abm7 | Db");
        dulcimer.Play(29, "eb5/8. db/8. bb4/8 db5/4 ab4 | bb4/2 eb5/4 db | eb4/8. gb/8. ab/8 b/4 eb5 | db5/8. f/8. ab/8. f/8. ab/4", 0.84);
        fiddle.Play(30, "r/4 eb4/2 bb/4 | ab4/1 | ab4/1", 0.78);
        taiko.Hits(29, 4, Drum.LowTom, "X.......X...X... | X.......X...X... | X..X....X...X... | X..X..X..X..X...", 0.85)
            .Hits(29, 4, Drum.MidTom, "....x.x.....x.x. | ....x.x.....x.x. | ......x...x...x. | ..............xx", 0.5);
    }

    private void ChangePlaces()
    {
        song.Harmony.Write(song.Bar(33), $"{Street} | B | Gb/Bb | Abm7 Db | Ebm");
        dulcimer.Play(33, Dance, 0.88, shift: -12).Play(37, Spin, 0.88, shift: -12).Play(40, "r/2 bb4", 0.84);
        pizzicato.Play(33, Dance, 0.7, shift: -12).Play(37, Spin, 0.7, shift: -12);
        flute.Play(33, River, 0.86, shift: 12).Play(37, Sea, 0.86, shift: 12);
        fiddle.Play(37, Sea, 0.6, shift: 12);

        // The end of both tunes again. Their last note is held over D major before it comes home.
        song.Harmony.Write(song.Bar(41), "B | Gb/Bb | Abm7 Db | D | D E | Gb | Gb | Gb");
        dulcimer.Play(41, Spin, 0.88, under: Under.ChordTone).Play(45, "gb5&d/2 ab&e | bb5&gb/2 db6&gb5/4 bb&gb | gb5/8. eb/8. db/8 eb/4 db | gb5&db&gb4/1", 0.88);
        fiddle.Play(41, Sea, 0.86).Play(45, "a4/2 b | db5/1 | gb4/8. eb/8. db/8 eb/4 db | bb4/1", 0.84);
        flute.Play(44, "r/4 a5/2. | a5/2 b | db6/1 | gb5/8. eb/8. db/8 eb/4 db | gb5/1", 0.8);
        pizzicato.Chords(41, 6, "..xx..x. | ..xx.xx.", 0.64, "db4");
    }

    private void PlayBass() => song.Voices.Single(static voice => voice.Name == "bass")
        .Bass(1, 4, "1-------", 0.74, "e1").Bass(5, 6, "1-..5-1-", 0.78, "e1").Bass(11, 8, "1-----5-", 0.76, "e1")
        .Bass(19, 2, "1-..5-1-", 0.78, "e1").Bass(21, 8, "1-.11-5-", 0.8, "e1").Bass(29, 2, "1-------", 0.8, "e1").Bass(31, 2, "1..1....1...1... | 1..1..1..1..1...", 0.8, "e1")
        .Bass(33, 8, "1-..1-5-", 0.8, "e1").Bass(41, 6, "1-.11-5-", 0.82, "e1").Play(47, "gb2/8. eb/8. db/8 eb/4 db", 0.84);

    // The tambourine and the shaker pause while the drums play alone.
    private void Shake()
    {
        foreach (var (bar, bars) in new[] { (7, 23), (35, 11) })
            shaker.Hits(bar, bars, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.5).Hits(bar, bars, Drum.Shaker, ".x.x.x.x .x.x.x.x", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (5, 0.84), (9, 0.8), (13, 0.82), (17, 0.85), (21, 0.87), (29, 0.8), (33, 0.86), (41, 0.9), (47, 0.88));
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
        song.Tap(17, "x..x....x...x... | x.......x....... | x...x...x...x... | x...g...x.......");
        song.Tap(21, "x..x....x...x... | x.......x....... | x...x...x...x... | x...g...x.......");
        song.Tap(25, "x..x....x...x... | x.......x....... | x...x...x...x... | x.......o.......");
        song.Tap(29, "x.......x...x... | x.......x...x... | x..x....x...x... | x..x..x..x..x...");
        song.Tap(34, "x.g.x... | x.x.x.x. | x...x...");
        song.Tap(37, "x..x....x...x... | x...g...x....... | x...x...x...x... | x...o...x.......");
        song.Tap(41, "x..x....x...x... | x.......x....... | x...x...x...x... | x...g...x.......");
        song.Tap(45, "x.......x....... | x.......x...x... | x..x....x.......");
        song.Finish(48);
    }
}
