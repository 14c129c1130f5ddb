namespace Segno.Tools;

/// <summary>A festival dance whose tune is played on the black keys.</summary>
public sealed class ChinaSong
{
    private const string Street = "Gb | Db | Ebm | Db | Gb | Db | Ebm Db | Gb";
    private const string River = "B | Db | Ebm | Bbm | B | Db | Ebm Db | Gb";

    private const string Call = "gb5/8. eb/8. db/8 eb/4 bb4 | db5/8. eb/8. db/8 ab4/2 | gb4/8. ab/8. bb/8 db5/4 eb | db5/4. bb4/8 db5/2";
    private const string Answer = "gb5/8. eb/8. db/8 eb/4 bb4 | db5/8. eb/8. gb/8 ab/2 | bb5/8. ab/8. gb/8 eb/4 db | eb5/4 db/8 eb gb/2";
    private const string Boats = "eb5/4 gb/8 ab bb/4 gb | ab5/4. bb/8 ab/4 db | eb5/4 gb/8 ab bb/4 db6 | bb5/4. ab/8 gb/4 bb";
    private const string Home = "eb5/4 gb/8 ab bb/4 gb | ab5/4. bb/8 ab/4 db | bb5/8. ab/8. gb/8 eb/4 db | eb5/4 db/8 eb gb/2";

    private readonly Song song = new("China", 134, "gb ab bb b db eb f") { Hall = 2, Ring = 5 };
    private readonly Voice dulcimer, flute, fiddle, pizzicato, taiko, shaker;

    private ChinaSong()
    {
        dulcimer = song.Add(new Voice(song, "dulcimer", FontInstrument.Dulcimer) { Level = 0, Pan = 0.08, Room = 0.18, LowCut = 130 });
        flute = song.Add(new Voice(song, "flute", FontInstrument.PanFlute) { Level = -7, Pan = -0.2, Room = 0.35, LowCut = 220 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -8, Pan = 0.2, Room = 0.3, LowCut = 220 });
        pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -8, Pan = -0.35, Room = 0.2, LowCut = 130, Dip = 3 });
        taiko = song.Add(new Voice(song, "taiko", FontInstrument.RoomDrums) { Level = -2, Room = 0.3, LowCut = 45, Looseness = 2 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.RoomDrums) { Level = -9, Pan = -0.3, Room = 0.1, Looseness = 2, LowCut = 700 });
    }

    public static Song Write()
    {
        var script = new ChinaSong();
        script.Play();
        script.Shake();
        script.Form();
        Groove.Festival.Play(script.song);
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), "Gb | Ebm | Db | Db");
        dulcimer.Play(1, "gb5/2 eb | db5/2 eb | bb4/2 db5 | ab4/2 db5", 0.8, under: Under.Octave);

        song.Harmony.Write(song.Bar(5), Street);
        dulcimer.Play(5, Call, 0.86).Play(9, Answer, 0.86);
        pizzicato.Chords(5, 8, "..x...x.", 0.66, "db4");
        song.Again(5, 8, at: 13);
        flute.Play(13, "r/1 | r/2 db6/8 eb db/4 | r/1 | r/2 ab5/8 bb db6/4 | r/1 | r/2 db6/8 eb gb/4 | r/1 | r/2 eb6/8 db bb5/4", 0.74);

        song.Harmony.Write(song.Bar(21), River);
        dulcimer.Play(21, Boats, 0.8).Play(25, Home, 0.8);
        fiddle.Play(21, Boats, 0.74).Play(25, Home, 0.74);
        pizzicato.Broken(21, 8, "0.1.2.1.", 0.62, "gb3");

        song.Harmony.Write(song.Bar(29), "Ebm | Ebm | Ebm | Db");
        dulcimer.Play(29, "eb4/2 gb/4 eb | eb4/2 ab/4 gb | eb4/8. gb/8. eb/8 ab/4 gb | db5/8. eb/8. db/8. bb4/8. ab/4", 0.84);
        taiko.Hits(29, 4, Drum.LowTom, "X.......X...X... | X.......X...X... | X..X....X...X... | X..X..X..X..X...", 0.85)
            .Hits(29, 4, Drum.MidTom, "....x.x.....x.x. | ....x.x.....x.x. | ......x...x...x. | ..............xx", 0.5);

        song.Again(13, 8, at: 33);
        song.Again(21, 8, at: 41);
        flute.Play(41, Boats, 0.74, shift: 12).Play(45, "eb5/4 gb/8 ab bb/4 gb | ab5/4. bb/8 ab/4 db", 0.74, shift: 12);
    }

    // The tambourine and the shaker pause in the bridge.
    private void Shake()
    {
        foreach (var (bar, bars) in new[] { (5, 24), (33, 15) })
            shaker.Hits(bar, bars, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.5).Hits(bar, bars, Drum.Shaker, ".x.x.x.x .x.x.x.x", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.78), (5, 0.82), (13, 0.84), (21, 0.85), (29, 0.8), (33, 0.85), (41, 0.88), (47, 0.86));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Variation);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(33, PhraseKind.Variation, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(47, PhraseKind.Ending);

        song.Tap(2, "x...x... | x...x... | x.o.x...");
        song.Tap(5,
            "x.......x...x... | x..o....x....... | x.......x...x... | x.......x....... | "
            + "x.......x...x... | x..g....x....... | x.......x...x... | x...g...x.......");
        foreach (var bar in (int[])[13, 33])
            song.Tap(bar,
                "................ | x.......x....... | x..x....x...x... | x.......x....... | "
                + "x..x....x...x... | x..o....x....... | x..x....x...x... | x...g...x.......");
        song.Tap(21,
            "x...x...x...x... | x.....x.....x... | x...x...x...x... | x.......g...x... | "
            + "....x...x...x... | x.....x.....x... | x..x....x...x... | x.......x.......");
        song.Tap(29, "x.......x...x... | x.......x...x... | x..x....x...x... | x..x..x..x..x...");
        song.Tap(41, "x...x...x...x... | x.....x.....x... | x...x...x...x... | x.......g...x... | ....x...x...x... | x.....x.....x...");
        song.Tap(47, "x..x....x.......");
        song.Finish(48);
    }
}
