namespace Segno.Tools;

/// <summary>
/// In the song of the China level, two bands meet in a narrow street. The dance of the first band knocks three times and leaps up a seventh. The march of the
/// second band falls by a fifth, and then struts in dotted notes. When the bands meet, the leap and the fall shrink until nobody can move. Each band tries the
/// tune of the other, and only the last verse has both at once: one falls when the other one leaps.
/// </summary>
public sealed class ChinaSong
{
    // Both tunes consist of the same five notes. When the dance leaps up, the march falls, and in the seventh bar it is the other way round. The march struts
    // while the dance rests.
    private static readonly string[] Dance =
    [
        "c5/8 c c bb5/4. g5/8 f", "g5/4. d f/4", "g5/2. f/8 d",
        "c5/8 c c bb5/4. g5/8 bb", "c6/4. g5 bb/4", "c6/2. d/8 c",
        "bb5/8 bb bb c5/4. d5/8 f", "g5/8 f d c/2+8",
    ];
    private static readonly string[] March =
    [
        "g5/4. c5/2 d/8", "f5/8. d/16 f/8. g/16 d/2", "bb5/8. g/16 f/8. g/16 bb/4 f",
        "g5/4. c5/2 d/8", "f5/8. d/16 f/8. g/16 d/2", "g5/8. f/16 g/8. bb/16 c6/4 g5",
        "c5/4. g5 bb/4", "c6/8. bb5/16 g/8. f/16 g/2",
    ];

    private readonly Song song = new("China", 134, "c d f g bb") { Hall = 2, Ring = 5 };
    private readonly Voice dulcimer, flute, pizzicato, shawm, horn, distant, bass, taiko, blocks, cymbals;

    private ChinaSong()
    {
        dulcimer = song.Add(new Voice(song, "dulcimer", FontInstrument.Dulcimer) { Level = 1.5, Pan = -0.15, Room = 0.18, LowCut = 130 });
        flute = song.Add(new Voice(song, "flute", FontInstrument.Flute) { Level = -4, Pan = -0.25, Room = 0.3, LowCut = 220 });
        pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -7, Pan = -0.35, Room = 0.2, LowCut = 130, Dip = 3 });
        shawm = song.Add(new Voice(song, "shawm", FontInstrument.Shanai) { Level = -1, Pan = 0.2, Room = 0.25, LowCut = 200 });
        horn = song.Add(new Voice(song, "horn", FontInstrument.Horn) { Level = -5, Pan = 0.3, Room = 0.3, LowCut = 120 });
        distant = song.Add(new Voice(song, "distant shawm", FontInstrument.Shanai) { Level = -9, Pan = 0.5, Room = 0.8, LowCut = 500 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -0.5, Room = 0.03, LowCut = 35 });
        taiko = song.Add(new Voice(song, "taiko", FontInstrument.RoomDrums) { Level = -3, Pan = 0.1, Room = 0.3, LowCut = 45, Looseness = 2 });
        blocks = song.Add(new Voice(song, "blocks", FontInstrument.RoomDrums) { Level = -8, Pan = -0.3, Room = 0.15, Looseness = 2, LowCut = 200 });
        cymbals = song.Add(new Voice(song, "cymbals", FontInstrument.RoomDrums) { Level = -10, Pan = 0.3, Room = 0.2, Looseness = 2, LowCut = 300 });
    }

    public static Song Write()
    {
        var script = new ChinaSong();
        script.Begin();
        script.PlayDance();
        script.PlayMarch();
        script.Meet();
        script.Push();
        script.TradeTunes();
        script.Join();
        script.Form();
        script.Tap();
        return script.song;
    }

    private static string Bars(string[] tune, int from, int to) => string.Join(" | ", tune[(from - 1)..to]);

    // The dulcimer knocks its way down to the first note of the dance.
    private void Begin()
    {
        song.Harmony.Write(song.Bar(1), "C7sus4 | G7sus4 | Gm7 | Bb/F");
        dulcimer.Play(1, $"{Bars(Dance, 1, 2)} | bb5/8 bb bb/4 g/8 g g/4 | f5/8 f f/4 d/8 d d/4", 0.88);
        bass.Play(3, "g2/2 d | f2/2 d", 0.8);
        blocks.Hits(3, 2, Drum.HighBlock, "xxx.xxx.", 0.6);
    }

    // Whenever the dance rests, the wind carries a bar of the march over the roofs.
    private void PlayDance()
    {
        song.Harmony.Write(song.Bar(5), "C7sus4 | Bb6 | Gm7 | C7sus4/F | C7sus4/G | C7sus4/Bb | Gm7 Bbadd9/F | C7sus4");
        dulcimer.Play(5, Bars(Dance, 1, 8), 0.9);
        flute.Play(8, Bars(Dance, 4, 8), 0.8);
        bass.Play(5, "c2/4. c g/4 | bb1/4. bb f2/4 | g1/2 d2/4 g1 | f1/4. f c2/4 | g1/4. g c2/4 | bb1/2 f2/4 g | g1/4. f g/4 | c2/4. c g/4", 0.84);
        AccompanyDance(5, 8);
        distant.Play(7, Bars(March, 3, 3), 0.7).Play(10, Bars(March, 6, 6), 0.85);
        foreach (var bar in new[] { 7, 10, 12 }) taiko.Hits(bar, 1, Drum.LowTom, "x...x.x.", 0.4);
    }

    // The dance is at home on c, and the march on g. The horn rises by a fifth where the march falls by one, and falls where it rises.
    private void PlayMarch()
    {
        song.Harmony.Write(song.Bar(13), "G7sus4 | Gm7/F | Gm7/D | G7sus4/C | Gm7/Bb | C7sus4 | C7sus4/F | Gm7");
        shawm.Play(13, Bars(March, 1, 8), 0.88);
        horn.Play(13, "c4/4. g f/4 | bb4/2 g | g4/2 d | c4/4. g f/4 | bb4/2 g | f4/2 g | g4/4. c f/4 | f4/2 d", 0.8);
        bass.Play(13, "g2/4 d g d | f2/4 d f d | d2/4 g1 d2 g1 | c2/4 g1 c2 g1 | bb1/4 f bb f | c2/4 g1 c2 g1 | f2/4 c f c | g2/4 d g1 bb", 0.86);
        AccompanyMarch(13, 8);
        foreach (var bar in new[] { 16, 20 }) blocks.Hits(bar, 1, Drum.HighBlock, "....xxx.", 0.45);
    }

    // The bands take turns. The dance knocks once more in each turn, and leaps less far, and the march falls less far. The knocks gather
    // fourths, and the bass climbs towards them.
    private void Meet()
    {
        song.Harmony.Write(song.Bar(21), "C7sus4 | G7sus4/C | G7sus4/D | Gm7/D | Bbadd9/F | Gm7/F | G7sus4 | Bbadd9");
        const string two = "g4&c5", three = "d4&g4&c5", six = $"{three}/8 {three} {three} {three} {three} {three}";
        const string knock = $"c5/8 c c bb5/4. g5/8 f | r/1 | {two}/8 {two} {two} {two} g5/4. f/8 | r/1 | {three}/8 {three} {three} {three} {three} f5/4. "
            + $"| r/1 | {six} d5/4 | {six} {three} {three}";
        const string strut = "r/1 | g5/4 c f/8. d/16 f/4 | r/1 | g5/4 d f/8. d/16 f/4 | r/1 | f5/4 d f/8. d/16 d/4 | r/1 | d5/4 d d/8. d/16 d/4";
        dulcimer.Play(21, knock, 0.94);
        flute.Play(21, "c5/8 c c bb5/4. g5/8 f | r/1 | r/2 g5/4. f/8 | r/1 | r/2+8 f5/4. | r/1 | r/2. d5/4 | r/1", 0.86);
        shawm.Play(21, strut, 0.88);
        horn.Play(21, strut, 0.68, -12);
        bass.Play(21, "c2/4. c g1/4 | c2/4 g1 c2 g1 | d2/4. d g1/4 | d2/4 g1 d2 g1 | f2/4. f c/4 | f2/4 d f d | g2/4. g d/4 | bb2/4 f bb f", 0.88);
        foreach (var bar in new[] { 21, 23 })
        {
            AccompanyDance(bar, 1);
            AccompanyMarch(bar + 1, 1);
        }

        AccompanyDance(25, 4);
        AccompanyMarch(25, 4);
    }

    // The tune leaps by one step only, and climbs out of the crowd.
    private void Push()
    {
        const string push = "f5/8. g/16 f/8. g/16 f/4 g | g/8 g g bb/4. c6/8 bb5", run = "d6/8 c a5 g f d c a4", climb = "d5/4. f a/4";
        song.Harmony.Write(song.Bar(29), "Gm7 | Gm7/F | Gm7/D | Dm7/C");
        dulcimer.Play(29, $"d5/8 d d f/4. d/8 f | {push} | {run}", 0.96);
        flute.Play(29, $"d5/8 d d f/4. d/8 f | {push} | {run}", 0.88);
        shawm.Play(30, $"{push} | {climb}", 0.86);
        horn.Play(30, $"{push} | {climb}", 0.8, -12);
        bass.Play(29, "g2/4. g d/4 | f2/4 d f d | d2/4. d g1/4 | c2/4. c a1/4", 0.9);
        AccompanyDance(29, 4);
        AccompanyMarch(29, 3);
        taiko.Hits(32, 1, Drum.LowTom, "x.x.x.x.xxxxXXXX", 0.7);
    }

    // The second band plays the dance, and the first band knocks out the march, both above a drone. This scale has an a in place of the bb. In the last two
    // bars, the first band answers the a with the bb.
    private void TradeTunes()
    {
        const string march = "d5/8 d d g4 g g g a | c5/8. a4/16 c5/8. d/16 a4/8 a a/4 | f5/8. d/16 c/8. d/16 f/4 c";
        song.Harmony.Write(song.Bar(33), "G7sus4 | D7sus4/G | D7sus4/G | G7sus4 | D7sus4/G | Dm7/G | G7sus4/F | Gm7/D");
        shawm.Play(33, Bars(Dance, 1, 3), 0.92, -5).Play(39, Bars(Dance, 7, 7), 0.92, -5);
        horn.Play(33, Bars(Dance, 1, 3), 0.7, -17).Play(39, Bars(Dance, 7, 7), 0.7, -17);
        dulcimer.Play(36, $"{march} | r/1 | f5/8 f f g4/4. bb/8 d5", 0.94);
        flute.Play(36, $"{march} | r/1 | f5/8 f f g4/4. bb/8 d5", 0.84, 12);
        bass.Play(33, "g1/4 d2 g1 d2 | g1/4 d2 g1 d2 | g1/4 d2 g1 d2 | g1/4. g d2/4 | g1/4. g d2/4 | g1/4. g d2/4 | f2/4 c f c | d2/4. d g1/4", 0.88);
        AccompanyMarch(33, 3);
        blocks.Hits(35, 1, Drum.HighBlock, "..xxx...", 0.5);
        AccompanyDance(36, 3);
        AccompanyMarch(39, 2);
        taiko.Hits(39, 2, Drum.MidTom, "...X....", 0.7);
    }

    // Both tunes return note for note and sound at once. The bass climbs the scale, one step in each bar. The bands meet on the last note.
    private void Join()
    {
        const string dance = "bb5/8 bb bb c5/4. d5/8 bb4 | c5/8' r/2+4+8", last = "c6/8' r/2+4+8";
        song.Harmony.Write(song.Bar(41), "C7sus4 | G7sus4/D | Gm7/F | C7sus4/G | G7sus4/Bb | C7sus4 | C7sus4/G | C5");
        dulcimer.Play(41, $"{Bars(Dance, 1, 6)} | {dance}", 0.98, 12, Under.Octave);
        flute.Play(41, $"{Bars(Dance, 1, 6)} | {dance}", 0.92);
        shawm.Play(41, $"{Bars(March, 1, 7)} | {last}", 0.82, -12);
        horn.Play(41, $"{Bars(March, 1, 7)} | {last}", 0.62, -12);
        bass.Play(41, "c2/4 g1 c2 c | d2/4 g1 d2 d | f2/4 d f f | g2/4 c g g | bb2/4 f bb bb | c3/4 g2 c3 c | g2/4. f d/4 | c2/8' r/2+4+8", 0.9);
        blocks.Hits(41, 6, Drum.HighBlock, "xxxx..x. | x..x..x.", 0.55);
        AccompanyMarch(41, 6);
        taiko.Hits(47, 2, Drum.LowTom, "XxxX..x. | X.......", 0.78).Hits(47, 2, Drum.Kick, "x..x..x. | x.......", 0.7);
        blocks.Hits(47, 2, Drum.HighBlock, "xxxx..x. | x.......", 0.6);
        cymbals.Hits(48, 1, Drum.Crash, "x...", 0.5);
    }

    private void AccompanyDance(int bar, int bars)
    {
        pizzicato.Chords(bar, bars, "..x..x.x", 0.6, "g3", 2);
        blocks.Hits(bar, bars, Drum.HighBlock, "xxxx..x. | x..x..x.", 0.55);
    }

    private void AccompanyMarch(int bar, int bars)
    {
        taiko.Hits(bar, bars, Drum.LowTom, "X.......X....... | x..xx..xX...x...", 0.74).Hits(bar, bars, Drum.Kick, "x.x.", 0.66);
        cymbals.Hits(bar, bars, Drum.Crash, "x... | ....", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.84), (5, 0.86), (13, 0.9), (21, 0.91), (33, 0.88), (41, 1));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Variation);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(33, PhraseKind.Variation, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(47, PhraseKind.Ending);
        song.Finish(48);
    }

    private void Tap()
    {
        song.Tap(3, "x...x... | x...x...");
        song.Tap(5, "x..x..o. | x..x.... | x.....x. | x..x..g. | x..x.... | x.....x. | x..x.... | x..x....");
        song.Tap(14, "x...x... | x...x.g. | x..x.... | x...x... | x...x.x. | x..x..x. | x...x...");
        song.Tap(21, "x..x..o. | x.x.x... | x.x.x... | x.x...g. | x....x.. | x.x.x... | x..x..x. | x.x.x.x.");
        song.Tap(29, "x..x..o. | x.x.x.x. | x..x..g. | x..x....");
        song.Tap(34, "x..x..x. | x.....x. | x..x.... | x.x.x.g. | x...x.x. | x..x.... | x..x....");
        song.Tap(41, "x..x..x. | x..x..o. | x...x.x. | x..x..g. | x..x..x. | x...x.x. | x..x....");
    }
}
