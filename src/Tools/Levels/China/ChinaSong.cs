namespace Segno.Tools;

/// <summary>
/// The song of the China level is a festival dance with two tunes of eight bars over the same chords. Both begin on g flat and e flat: the quick tune falls a
/// third, and the slow one leaps up a sixth. They sound together only once, in the last eight bars: in their sixth bar they have the same rhythm and mirror
/// each other, and they end on the same note. The same beats of a low drum lie under both from the first bar on.
/// </summary>
public sealed class ChinaSong
{
    // The bass of both tunes walks down the scale.
    private const string Chords = "Gb Ebm/Gb | Db/F | Ebm | Db | B | Gb/Bb Gb/Db | Abm7 Db | Gb";
    private const string Walk = "gb2/4. gb/8 gb/4 eb | f2/4. f/8 f/4 db | eb2/4. eb/8 eb/4 bb1 | db2/4. db/8 db/4 ab1"
        + " | b1/4. b/8 b/4 gb | bb1/4. bb/8 db2/4 db | ab1/4. ab/8 db2/4 f | gb2/4. gb/8 gb/4 db";
    private const string Stroll = "gb2/2. eb/4 | f2/2. db/4 | eb2/2. bb1/4 | db2/2. ab1/4 | b1/2. gb/4 | bb1/2 db2 | ab1/2 db2/4 f | gb2/2. db/4";

    // The quick tune.
    private const string Dance = "gb5/8. eb/8. db/8 eb/4 bb4 | db5/2 ab | gb5/8 ab bb gb eb/4 gb | ab5/2 db6";
    private const string Spin = "eb5/8. gb/8. ab/8 gb/4 eb | bb5/4. gb/8 db/2 | eb5/8 gb ab bb ab/4 db | gb5/1";

    // The slow tune. Each leap begins after a breath. The first leap returns in the fifth bar, over another chord.
    private const string Leaps = "r/4 gb4/4 eb5/2 | ab4/4. bb/8 db5/2 | r/4 bb4/4 gb5/2";
    private const string Fall = "f5/4 eb/8 db ab4/2";
    private const string Peak = "r/4 gb4/4 eb5/2 | db5/4. gb/8 bb5/2 | ab5/2 f/4 ab | gb5/1";
    private const string River = Leaps + " | " + Fall + " | " + Peak;

    // The pizzicato runs where the quick tune rests.
    private const string Ripple = "..1...1. | .012.321";

    // The beats of the low drum.
    private const string Heart = "X..x..x.X...x...";

    private readonly Song song = new("China", 134, "gb ab bb b db eb f") { Hall = 2, Ring = 5 };
    private readonly Voice dulcimer, flute, fiddle, pizzicato, bass, taiko, blocks, shaker;

    private ChinaSong()
    {
        dulcimer = song.Add(new Voice(song, "dulcimer", FontInstrument.Dulcimer) { Level = 1.5, Pan = 0.08, Room = 0.18, LowCut = 130 });
        flute = song.Add(new Voice(song, "flute", FontInstrument.Flute) { Level = -2.5, Pan = -0.2, Room = 0.35, LowCut = 220 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -4.5, Pan = 0.2, Room = 0.3, LowCut = 180 });
        pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -8, Pan = -0.35, Room = 0.2, LowCut = 130, Dip = 3 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -0.5, Room = 0.03, LowCut = 35 });
        taiko = song.Add(new Voice(song, "taiko", FontInstrument.RoomDrums) { Level = -3, Room = 0.3, LowCut = 45, Looseness = 2 });
        blocks = song.Add(new Voice(song, "blocks", FontInstrument.RoomDrums) { Level = -8, Pan = 0.3, Room = 0.15, Looseness = 2, LowCut = 200 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.RoomDrums) { Level = -9, Pan = -0.3, Room = 0.1, Looseness = 2, LowCut = 700 });
    }

    public static Song Write()
    {
        var script = new ChinaSong();
        script.PlayQuick();
        script.PlaySlow();
        script.PlayQuickAgain();
        script.PlaySlowAgain();
        script.Lift();
        script.PlayBoth();
        script.Drums();
        script.Form();
        return script.song;
    }

    private void PlayQuick()
    {
        song.Harmony.Write(song.Bar(1), Chords);
        dulcimer.Play(1, Dance, 0.88).Play(5, Spin, 0.92);
        flute.Play(1, Dance, 0.74).Play(5, Spin, 0.76);
        fiddle.Chords(1, 7, "..x..xx.", 0.52, "db4", 2).Play(8, "r/4 bb4/4 gb db", 0.74);
        pizzicato.Broken(1, 8, Ripple, 0.62, "db4");
        bass.Play(1, Walk, 0.82);
    }

    // The fiddle sings over the bass and the low drum, and the dulcimer plucks its notes. The flute joins in at the return of the first
    // leap, and answers the last note as the fiddle does in the quick tune.
    private void PlaySlow()
    {
        song.Harmony.Write(song.Bar(9), Chords);
        fiddle.Play(9, River, 0.9);
        flute.Play(13, WithoutEnd(Peak), 0.8).Play(16, "gb5/4 bb gb db", 0.74);
        dulcimer.Play(9, River, 0.8);
        pizzicato.Broken(13, 4, "0.1.2.1.", 0.56, "gb3");
        bass.Play(9, Stroll, 0.76);
    }

    // The tune reaches higher, and the flute dances below it, mostly in thirds and fourths.
    private void PlayQuickAgain()
    {
        song.Harmony.Write(song.Bar(17), Chords);
        dulcimer.Play(17, "gb5/8. eb/8. db/8 eb/4 bb4 | db5/2 ab | gb5/8 ab bb db6 eb/4 bb5 | db6/4 bb5 ab/2", 0.9).Play(21, Spin, 0.92);
        flute.Play(17, "db5/8. bb4/8. ab/8 bb/4 gb | ab4/2 f5 | eb5/8 f gb eb bb4/4 eb5 | f5/2 ab", 0.66)
            .Play(21, "b4/8. eb5/8. eb/8 eb/4 b4 | gb5/4. db/8 bb4/2 | b4/8 eb5 eb gb f/4 ab4 | bb4/1", 0.66);
        fiddle.Chords(17, 7, "..x..xx.", 0.52, "db4", 2).Play(24, "r/4 bb4/4 gb db", 0.74);
        pizzicato.Broken(17, 8, Ripple, 0.62, "db4");
        bass.Play(17, Walk, 0.84);
    }

    // The slow tune comes over the drums and the bass of the quick one. Its last note is the third of the next chord.
    private void PlaySlowAgain()
    {
        song.Harmony.Write(song.Bar(25), Chords);
        fiddle.Play(25, River, 0.9);
        flute.Play(25, River, 0.88);
        dulcimer.Play(25, WithoutEnd(River), 0.84).Play(32, "gb4/8. bb/8. db5/8. bb4/8. gb5/4", 0.9);
        pizzicato.Chords(25, 7, "x..x..x.", 0.56, "db4", 2);
        bass.Play(25, WithoutEnd(Walk), 0.84).Play(32, "gb2/8. gb/8. gb/8. gb/8. gb/4", 0.86);
    }

    // Both tunes move to D major, one after the other. The slow one comes home within its sentence, over the low drum and a single bass note.
    private void Lift()
    {
        const int toD = -4;
        song.Harmony.Write(song.Bar(33), "D Bm/D | A/C# | Bm | A | D Bm/D | A/C# | Bm | Db7");
        dulcimer.Play(33, Dance, 0.9, toD, Under.Octave).Play(37, Leaps, 0.88, toD + 12).Play(40, Fall, 0.84, 12);
        flute.Play(33, "f#5/1 | e | f# | e5/2 c#", 0.66).Play(37, Leaps, 0.9, toD + 12).Play(40, Fall, 0.88, 12);
        fiddle.Chords(33, 4, "..x..xx.", 0.56, "a3", 2).Play(37, Leaps, 0.88, toD).Play(40, Fall, 0.84);
        pizzicato.Broken(33, 4, Ripple, 0.62, "a3").Chords(37, 3, "x..x..x.", 0.56, "a3", 2);
        bass.Play(33, "d2/4. d/8 d/4 b1 | c#2/4. c#/8 c#/4 a1 | b1/4. b/8 b/4 f# | a1/4. a/8 a/4 c#2", 0.86)
            .Play(37, "d2/4. d/8 d/4 b1 | c#2/4. c#/8 c#/4 a1 | b1/4. b/8 b/4 b | db2/1", 0.86);
    }

    // Both tunes sound together, the slow one above.
    private void PlayBoth()
    {
        song.Harmony.Write(song.Bar(41), Chords);
        dulcimer.Play(41, Dance, 0.9, under: Under.Octave).Play(45, Spin, 0.94, under: Under.Octave);
        flute.Play(41, River, 0.86, 12);
        fiddle.Chords(41, 4, "..x..xx.", 0.52, "db4", 2).Play(45, Peak, 0.86);
        pizzicato.Broken(41, 4, Ripple, 0.6, "db4").Broken(45, 3, "..1..21. | ..12..1.", 0.6, "db4").Play(48, "db4&gb&bb/1", 0.7);
        bass.Play(41, WithoutEnd(Walk), 0.86).Play(48, "gb1/1", 0.88);
    }

    // The low drum never stops. At the end, its beats are left under the last note.
    private void Drums()
    {
        taiko.Hits(1, 8, Drum.LowTom, Heart, 0.66).Hits(9, 8, Drum.LowTom, Heart, 0.42).Hits(17, 15, Drum.LowTom, Heart, 0.64)
            .Hits(32, 1, Drum.LowTom, "X..X..X..X..X...", 0.8).Hits(33, 7, Drum.LowTom, Heart, 0.68).Hits(40, 1, Drum.LowTom, Heart, 0.56)
            .Hits(41, 7, Drum.LowTom, Heart, 0.7).Hits(48, 1, Drum.LowTom, "X..x..x.X.......", 0.66)
            .Hits(29, 3, Drum.MidTom, "....x.x.....x.x.", 0.46).Hits(33, 7, Drum.MidTom, "..x..x.. ..x..xxx", 0.46)
            .Hits(41, 7, Drum.MidTom, "..x..x.. ..x..xxx", 0.5)
            .Hits(1, 8, Drum.Kick, "x...", 0.66).Hits(17, 15, Drum.Kick, "x...", 0.66)
            .Hits(33, 7, Drum.Kick, "x...", 0.72).Hits(41, 8, Drum.Kick, "x...", 0.74);
        blocks.Hits(1, 8, Drum.HighBlock, "x...x.x.", 0.5).Hits(17, 15, Drum.HighBlock, "x...x.x.", 0.5)
            .Hits(33, 7, Drum.HighBlock, "x...x.x.", 0.5).Hits(41, 7, Drum.HighBlock, "x...x.x.", 0.5);
        shaker.Hits(1, 8, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.5).Hits(13, 4, Drum.Shaker, ".x.x.x.x .x.x.x.x", 0.4)
            .Hits(17, 15, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.5).Hits(33, 7, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.5)
            .Hits(41, 7, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.54);
    }

    private static string WithoutEnd(string tune) => tune[..tune.LastIndexOf('|')];

    private void Form()
    {
        song.Dynamics((1, 0.87), (8.9, 0.87), (9, 0.8), (16.9, 0.82), (17, 0.86), (29, 0.88), (33, 0.92),
            (39.9, 0.92), (40, 0.82), (40.9, 0.82), (41, 0.92), (45, 0.95));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Variation);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(33, PhraseKind.Variation, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(47, PhraseKind.Ending);

        // When the slow tune returns, some of its rests have a tap on the drum.
        song.Tap(2, "x...x... | x...x... | x.o.x...");
        song.Tap(5, "x.......x...x... | x.......x....... | x.......x...x... | x...o...x.......");
        song.Tap(9, "..x.x... | x...g... | ....x... | x...x...");
        song.Tap(14, "x...x... | x...x.x. | x.......");
        song.Tap(17, "x..x....x...x... | x.......x....... | x...x...x...x... | x...g...x.......");
        song.Tap(21, "x..x....x...x... | x.......x....... | x...x...x...x... | x...g...x.......");
        song.Tap(25, "....x...x....... | x.......x....... | x...x...x....... | x...o...x.......");
        song.Tap(29, "x...x...x....... | x.......x....... | x.......x...x... | x..x..x..x..x...");
        song.Tap(34, "x...g... | x...x.x. | x...x...");
        song.Tap(37, "..x.x... | x...x... | ..x.g... | x.o.x...");
        song.Tap(41, "x..x....x...x... | x.......x....... | x...x...x...x... | x...g...x.......");
        song.Tap(45, "x..x....x...x... | x.......x....... | x...x...x.......");
        song.Finish(48);
    }
}
