namespace Segno.Tools;

/// <summary>
/// A festival dance of two tunes over a single accompaniment. The quick tune belongs to the dulcimer, the slow one to fiddle and flute. They
/// take turns: eight bars, four, two, one, half a bar. Then both sound together, and are not parted again. The song moves from G flat to D major, and stays
/// there.
/// </summary>
public sealed class ChinaSong
{
    private const string Street = "Gb | Db/F | Ebm | Db";

    // The quick tune. Its second half begins with the first bar upside down.
    private const string Dance = "gb5/8. eb/8. db/8 eb/4 bb4 | db5/2 ab | gb5/8 ab bb gb eb/4 gb | ab5/2 db6";
    private const string Spin = "eb5/8. gb/8. ab/8 gb/4 eb | bb5/2 db | eb5/8 gb ab bb ab/4 db | gb5/2 eb/4 db";

    // The slow tune waits, leaps up a sixth, and sinks by steps.
    private const string River = "r/4 db4/4 bb/2 | ab4/4. gb/8 f/2 | r/4 gb4/4 eb5 db | bb4/4. ab/8 f/2";
    private const string Sea = "r/4 gb4/2 gb/4 | eb5/4. db/8 bb4/2 | b4/2 f/4 ab | gb4/1";

    private readonly Song song = new("China", 134, "gb ab bb b db eb f") { Hall = 2, Ring = 5 };
    private readonly Voice dulcimer, flute, fiddle, pizzicato, bass, taiko, blocks, shaker;

    private ChinaSong()
    {
        dulcimer = song.Add(new Voice(song, "dulcimer", FontInstrument.Dulcimer) { Level = 1, Pan = 0.08, Room = 0.18, LowCut = 130 });
        flute = song.Add(new Voice(song, "flute", FontInstrument.PanFlute) { Level = -2.5, Pan = -0.2, Room = 0.35, LowCut = 220 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -5, Pan = 0.2, Room = 0.3, LowCut = 180 });
        pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -9.5, Pan = -0.35, Room = 0.2, LowCut = 130, Dip = 3 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -0.5, Room = 0.03, LowCut = 35 });
        taiko = song.Add(new Voice(song, "taiko", FontInstrument.RoomDrums) { Level = -3, Room = 0.3, LowCut = 45, Looseness = 2 });
        blocks = song.Add(new Voice(song, "blocks", FontInstrument.RoomDrums) { Level = -8, Pan = 0.3, Room = 0.15, Looseness = 2, LowCut = 200 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.RoomDrums) { Level = -9, Pan = -0.3, Room = 0.1, Looseness = 2, LowCut = 700 });
    }

    public static Song Write()
    {
        var script = new ChinaSong();
        script.TakeTurns();
        script.Join();
        script.Leap();
        script.Exchange();
        script.Mirror();
        script.Accompany();
        script.Form();
        return script.song;
    }

    // The turns become shorter and shorter, until the dulcimer runs from its last half bar straight into the next section.
    private void TakeTurns()
    {
        song.Harmony.Write(song.Bar(1), $"{Street} | B | Gb/Bb | Abm7 Db | Gb");
        dulcimer.Play(1, Dance, 0.9).Play(5, Spin, 0.9);

        song.Harmony.Write(song.Bar(9), "Ebm7 | Db/F | Ebm/Gb | Bbm7 | Gb | Db/F | Ebm7 | Bbm7 | B | Gb/Bb | Abm7 | B");
        PlaySlow(9, River);
        dulcimer.Play(13, "gb5/8. eb/8. db/8 eb/4 bb4 | db5/2 ab", 0.88);
        PlaySlow(15, "gb4/2 eb5/4 db | bb4/4. ab/8 f/2");
        dulcimer.Play(17, "gb5/8. eb/8. db/8 eb/4 gb", 0.88);
        PlaySlow(18, "db4/2 bb");
        dulcimer.Play(19, "ab5/8. gb/8. eb/8 gb/4 ab", 0.9);
        PlaySlow(20, "eb4/4 b r/2");
        dulcimer.Play(20, "r/2 db6/8. b5/8. ab/8", 0.92);
    }

    private void PlaySlow(int bar, string phrase)
    {
        fiddle.Play(bar, phrase, 0.86);
        flute.Play(bar, phrase, 0.8, shift: 12);
    }

    // Both tunes at once. In the middle they change places: the slow one rises above the quick one.
    private void Join()
    {
        song.Harmony.Write(song.Bar(21), $"{Street} | B | Gb/Bb | Abm7 Db | Gb/Bb");
        dulcimer.Play(21, Dance, 0.86).Play(25, "eb4/8. gb/8. ab/8 gb/4 eb | bb4/2 db | eb4/8 gb ab gb ab/4 db | gb4/1", 0.88);
        fiddle.Play(21, River, 0.74);
        flute.Play(25, Sea, 0.68, shift: 12);
    }

    // Each bar of the quick tune begins where the last one stopped. The leap of the slow one widens: a fourth, a fifth, a sixth, an octave.
    private void Leap()
    {
        song.Harmony.Write(song.Bar(29), "Ebm | B | Abm7 | Db7");
        dulcimer.Play(29, "eb5/8. db/8. bb4/8 eb5/4 gb | gb5/8. eb/8. db/8 gb/4 ab | ab5/8. gb/8. eb/8 ab/4 b | db6/8. b5/8. ab/8. f/8. db/4", 0.88);
        fiddle.Play(28, "r/4 db4/4 gb/2 | r/4 eb4/4 bb/2 | r/4 eb4/4 b/2 | r/4 eb4/4 eb5/2 | f5/1", 0.82);
    }

    // The listener waits for G flat, and D major comes. The players have exchanged their tunes. The bass then climbs by steps from e to b.
    private void Exchange()
    {
        song.Harmony.Write(song.Bar(33), "D | A/C# | Bm | F#m | Em7 | D/F# | G A | Bm");
        const string slow = "r/4 a4/4 f#5/2 | e5/4. d/8 c#/2 | r/4 d5/4 b a | f#5/4. e/8 c#/2 | r/4 d5/2 d/4 | b5/4. a/8 f#/2 | b5/2 a/4 e | d5/2 f#";
        dulcimer.Play(33, slow, 0.96);
        fiddle.Play(33, slow, 0.8);
        flute.Play(33, "d6/8. b5/8. a/8 b/4 f# | a5/2 e6 | d6/8 e f# d b5/4 d6 | c#6/2 f#", 0.66)
            .Play(37, "b5/8. d6/8. e/8 d/4 b5 | f#6/2 a5 | d6/8 e f# d c#/4 e | f#6/2 d", 0.66);
    }

    // Three tunes at once: the quick one, its mirror image in the flute, and the slow one in the fiddle. Then all play the leap, and the dance.
    private void Mirror()
    {
        song.Harmony.Write(song.Bar(41), "D | A/C# | Bm | A | G | D/A A7 | D | D");
        dulcimer.Play(41, "d6/8. b5/8. a/8 b/4 f# | a5/2 e6 | d6/8 e f# d b5/4 d6 | e6/2 a5", 0.92)
            .Play(45, "d5/2 b | a5/8. f#/8. d/8 e/4 c# | d5/8. b4/8. a/8 b/4 a | f#4&a&d5/1", 0.94);
        flute.Play(41, "a4/8. d5/8. e/8 d/4 a4 | e5/2 a4 | f#5/8 e d f# d/4 b4 | c#5/2 e", 0.8)
            .Play(45, "b5/2 d6 | d6/8. a5/8. f#/8 g/4 e | d5/8. b4/8. a/8 b/4 a | d5/1", 0.84);
        fiddle.Play(41, "r/4 a3/4 f#4/2 | e4/4. d/8 c#/2 | r/4 d4/4 b a | f#4/4. e/8 c#/2", 0.84)
            .Play(45, "g4/2 d5 | f#4/2 a | d5/8. b4/8. a/8 b/4 a | f#4/1", 0.84);
    }

    // One accompaniment carries the whole song. It stops for the run before D major, and joins the tune for the last call.
    private void Accompany()
    {
        foreach (var (bar, bars) in new[] { (1, 31), (33, 14) })
        {
            pizzicato.Broken(bar, bars, "0.12.12.", 0.6, "f#3");
            bass.Bass(bar, bars, "1-.11-5-", 0.82, "e1");
            taiko.Hits(bar, bars, Drum.LowTom, "X..x..x. X...x...", 0.64).Hits(bar, bars, Drum.Kick, "x...", 0.66);
            blocks.Hits(bar, bars, Drum.HighBlock, "x...x.x.", 0.5);
            shaker.Hits(bar, bars, Drum.Tambourine, "x.o.x.oo x.o.x.oo", 0.5);
        }

        const string run = "x..x..x..x..x...", call = "X..X..X.X...X...";
        bass.Bass(32, 1, "1..1..1..1..5...", 0.84, "e1").Play(47, "d2/8. b1/8. a/8 b/4 a | d2/1", 0.86);
        taiko.Hits(32, 1, Drum.LowTom, run, 0.8).Hits(33, 1, Drum.Crash, "x...", 0.7).Hits(47, 1, Drum.LowTom, call, 0.7).Hits(48, 1, Drum.Kick, "x...", 0.8);
    }

    private void Form()
    {
        song.Dynamics((1, 0.86), (9, 0.82), (13, 0.84), (21, 0.86), (29, 0.87), (33, 0.92), (41, 0.93), (45, 0.96));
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
