namespace Segno.Tools;

/// <summary>
/// In the song of the China level, two bands with five notes each take turns in the same street. The first one walks in twos: its dance knocks three times and
/// leaps up a seventh. The second one walks in threes above a drone. From bar 22 on, each of its answers lowers another note of the dance by half a tone,
/// until the dance has moved from F to D. The way back raises the notes again, and both tunes sound at once.
/// </summary>
public sealed class ChinaSong
{
    // Semitones from the key in which both tunes fit together to the key of the march.
    private const int Away = -3;

    // Both tunes have eight bars. One moves while the other one holds its notes. A sixth of a bar and a twelfth share a beat in the march. The dance has the
    // notes f g bb c d, and the march has f g a c d.
    private static readonly string[] Dance =
    [
        "c5/8 c c bb5/4. g/8 f", "d5/4. d/8 g/2", "c5/8 c c bb5/4. g/8 f", "d5/4. d/8 c6/2",
        "d5/8 d d c6/4. bb5/8 g", "f5/4. f/8 d/2", "c5/8 c c bb5 bb bb g/4", "f5/2 c",
    ];
    private static readonly string[] March =
    [
        "f5/2 d/6 c/12 d/4", "g5/6 f/12 g/4 c/2", "f5/2 d/6 c/12 d/4", "g5/6 f/12 g/4 a/2",
        "d5/4 f g/6 a/12 g/4", "c6/2 a5/6 g/12 f/4", "g5/2 c/4 d", "f5/1",
    ];

    // The second voice of the march, mostly a fourth below it.
    private static readonly string[] Fourths =
    [
        "c5/2 a4/6 g/12 a/4", "d5/6 c/12 d/4 g4/2", "c5/2 a4/6 g/12 a/4", "d5/6 c/12 d/4 f/2",
        "a4/4 c5 d/6 f/12 d/4", "g5/2 f/6 d/12 c/4", "d5/2 g4/4 a", "c5/1",
    ];

    private readonly Song song = new("China", 134, "f g a bb c d e") { Hall = 2, Ring = 5 };
    private readonly Voice dulcimer, flute, pizzicato, shawm, horn, bass, taiko, blocks, cymbals;

    private ChinaSong()
    {
        dulcimer = song.Add(new Voice(song, "dulcimer", FontInstrument.Dulcimer) { Level = 1.5, Pan = -0.15, Room = 0.18, LowCut = 130 });
        flute = song.Add(new Voice(song, "flute", FontInstrument.Flute) { Level = -5, Pan = -0.25, Room = 0.3, LowCut = 220 });
        pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -7, Pan = -0.35, Room = 0.2, LowCut = 130, Dip = 3 });
        shawm = song.Add(new Voice(song, "shawm", FontInstrument.Shanai) { Level = -1, Pan = 0.2, Room = 0.25, LowCut = 200 });
        horn = song.Add(new Voice(song, "horn", FontInstrument.Horn) { Level = -6, Pan = 0.3, Room = 0.3, LowCut = 120 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -0.5, Room = 0.03, LowCut = 35 });
        taiko = song.Add(new Voice(song, "taiko", FontInstrument.RoomDrums) { Level = -3, Pan = 0.1, Room = 0.3, LowCut = 45, Looseness = 2 });
        blocks = song.Add(new Voice(song, "blocks", FontInstrument.RoomDrums) { Level = -8, Pan = -0.3, Room = 0.15, Looseness = 2, LowCut = 200 });
        cymbals = song.Add(new Voice(song, "cymbals", FontInstrument.RoomDrums) { Level = -10, Pan = 0.3, Room = 0.2, Looseness = 2, LowCut = 300 });
    }

    public static Song Write()
    {
        var script = new ChinaSong();
        script.BeginInTheMiddle();
        script.DancePast();
        script.MarchPast();
        script.TradeNotes();
        script.RunAway();
        script.DanceInThrees();
        script.FindTheWayBack();
        script.Join();
        script.Form();
        script.Tap();
        return script.song;
    }

    private static string Bars(string[] tune, int from, int to) => string.Join(" | ", tune[(from - 1)..to]);

    // The song begins with the second half of the dance.
    private void BeginInTheMiddle()
    {
        song.Harmony.Write(song.Bar(1), "Bb Gm7 | Bb/D Gm7 | C7sus4 | F5");
        dulcimer.Play(1, Bars(Dance, 5, 8), 0.94);
        flute.Play(1, "f5/2 g | d6/2 bb5 | f/2 f6/4 d | c/1", 0.8);
        bass.Play(1, "bb1/4. bb/8 g/4 bb | d2/4. d/8 g1/2 | c2/4. c/8 g/4 c | f2/2 c", 0.86);
        AccompanyDance(1, 4);
    }

    // The dance ends on d instead of f, and d is the drone of the march.
    private void DancePast()
    {
        song.Harmony.Write(song.Bar(5), "C7sus4/F Gm7 | Bb/D C7sus4 | C7sus4/Bb Gm7 | Bb/D F5 | Bb Gm7 | Bb/D Gm7 | Bb/F Gm7 | Gm7/D");
        dulcimer.Play(5, $"{Bars(Dance, 1, 6)} | f5/8 f f d6 d d c/4 | bb5/4 g d/2", 0.94);
        flute.Play(5, $"{Bars(Dance, 1, 4)} | f5/2 g | d6/2 bb5 | d6/2 f | d/2 bb5", 0.8);
        bass.Play(5, "f2/4. f/8 g/2 | d2/4. d/8 c/2 | bb1/4. bb/8 g/2 | d2/4. d/8 f/2"
            + " | bb1/4. bb/8 g/4 bb | d2/4. d/8 g1/2 | f2/4. f/8 g/4 f | d2/4. d/8 d/2", 0.86);
        AccompanyDance(5, 8);
    }

    // The first half of the march stands on a drone.
    private void MarchPast()
    {
        song.Harmony.Write(song.Bar(13), "D6 | E7sus4/D Asus4/D | D6 | E7sus4/D D6 | Bm7/D E7sus4/B | E7sus4 D6 | E7sus4/B D6/A | D5");
        shawm.Play(13, Bars(March, 1, 8), 0.94, Away);
        horn.Play(13, Bars(Fourths, 1, 8), 0.8, Away);
        PlayDrone(13);
        bass.Play(17, "d2/4 d b1/6 b/12 b/4 | e2/4 e d/6 d/12 d/4 | b1/4 b a/6 a/12 e2/4 | d2/4 a1 d2/2", 0.88);
        AccompanyMarch(13, 8);
    }

    private void PlayDrone(int bar) => bass.Play(bar, "d2/4 a/6 d/12 d/2 | d2/4 d a/6 d/12 a/4 | d2/4 a/6 d/12 d/2 | d2/4 d a/6 d/12 a/4", 0.88);

    // The bands take turns with each bar. The last note of each answer is new, and the dance takes it over: a for b flat, e for f, b for c, and f sharp for g.
    // Only the d stays.
    private void TradeNotes()
    {
        song.Harmony.Write(song.Bar(21), "C7sus4/F Gm7 | Gm7 F | F Dm7 | Dm7 C | C Am7 | Am7 G | G Em7 | Em7 D");
        const string wait = "d5/4. d/8 r/2";
        var dance = $"{Dance[0]} | {wait} | c5/8 c c a/4. g/8 f | {wait} | c5/8 c c a/4. g/8 e | {wait} | b4/8 b b a5/4. g/8 e | {wait}";
        dulcimer.Play(21, dance, 1);
        flute.Play(21, dance, 0.7);
        shawm.Play(21, "r/1 | g5/6 f/12 g/4 a/2 | r/1 | d/6 c/12 d/4 e/2 | r/1 | a/6 g/12 a/4 b/2 | r/1 | e/6 d/12 e/4 f#/2", 0.82);
        horn.Play(21, "r/1 | d5/6 c/12 d/4 f/2 | r/1 | a4/6 g/12 a/4 c5/2 | r/1 | e4/6 d/12 e/4 g/2 | r/1 | b4/6 a/12 b/4 d5/2", 0.6);
        bass.Play(21, "f2/4. f/8 g/2 | g2/4 g f/6 f/12 f/4 | f2/4. f/8 d/2 | d2/4 d c/6 c/12 c/4"
            + " | c2/4. c/8 a1/2 | a1/4 a g/6 g/12 g/4 | g1/4. g/8 e/2 | e1/4 e d2/6 d/12 d/4", 0.87);
        foreach (var bar in new[] { 21, 23, 25, 27 })
        {
            AccompanyDance(bar, 1);
            AccompanyMarch(bar + 1, 1);
        }
    }

    // In the key of the march, the dance leaps higher with each bar, and dives.
    private void RunAway()
    {
        song.Harmony.Write(song.Bar(29), "D6 Bm7 | Bm7 E7sus4 | E7sus4 Asus4 | D6/A");
        dulcimer.Play(29, "b4/8 b b a5/4. f#/8 e | d/8 d d b/4. a/8 f# | e/8 e e d6 d d b5/4 | a/4 f#/8 e d/4 b4", 0.94);
        flute.Play(29, "f#5/2 d6 | f#/2 e | b5/2 a/4 d6 | a5/2 d6/4 f#", 0.8);
        bass.Play(29, "d2/4. d/8 b1/2 | b1/4. b/8 e2/2 | e2/4. e/8 a1/2 | a1/4. a/8 a/4 a", 0.86);
        AccompanyDance(29, 4);
    }

    // The second band plays the knocks and the leap of the dance in its own step.
    private void DanceInThrees()
    {
        song.Harmony.Write(song.Bar(33), "D6 | D6 Asus4/D | D6 Bm7/D | D6");
        shawm.Play(33, "b4/6 b/12 b/4 a5/2 | f#/4 d/6 f#/12 e/2 | d/6 d/12 d/4 b/2 | a/6 f#/12 e/4 f#/2", 0.94);
        horn.Play(33, "f#4/6 f#/12 f#/4 e5/2 | d/4 a4/6 d5/12 a4/2 | a/6 a/12 a/4 d5/2 | e/6 d/12 b4/4 d5/2", 0.8);
        PlayDrone(33);
        AccompanyMarch(33, 4);
    }

    // With each bar, one note of the dance rises to its place again: g, c, f and b flat.
    private void FindTheWayBack()
    {
        song.Harmony.Write(song.Bar(37), "Em7/B | Am7/C | Dm7/A | Gm7/Bb C7sus4");
        shawm.Play(37, "e5/6 d/12 e/4 g/4 b | a/6 g/12 a/4 c6/2 | d5/6 c/12 d/4 f/4 a | g/6 f/12 g/4 bb/2", 0.95);
        horn.Play(37, "b4/6 a/12 b/4 d5/4 e | e/6 d/12 e/4 e/2 | a4/6 g/12 a/4 c5/4 d | d/6 c/12 d/4 f/2", 0.8);
        dulcimer.Play(39, "d5/8 d d c6/4. a5/8 f | g4/8 g g f5/4. g/8 bb", 0.8);
        bass.Play(37, "b1/4 b b/6 b/12 b/4 | c2/4 c c/6 c/12 c/4 | a1/4 a a/6 a/12 a/4 | bb1/4 bb c2/6 c/12 c/4", 0.88);
        AccompanyMarch(37, 4);
    }

    // Both tunes sound at once. All players knock in the bar before the last note.
    private void Join()
    {
        const string end = "f5/8' r/2+4+8";
        var (dance, march) = ($"{Bars(Dance, 1, 7)} | {end}", $"{Bars(March, 1, 6)} | {Dance[6]} | {end}");
        song.Harmony.Write(song.Bar(41), "C7sus4/F Bb | Gm7/D C7sus4 | C7sus4/F Gm7 | Gm7/Bb F/A | Bb Gm7 | F/A Dm7 | Gm7 C7sus4 | F");
        dulcimer.Play(41, dance, 1, under: Under.Octave);
        flute.Play(41, dance, 0.86, 12);
        shawm.Play(41, march, 0.81);
        horn.Play(41, march, 0.56, -12);
        bass.Play(41, "f2/4. f/8 bb1/2 | d2/4. d/8 c/2 | f2/4. f/8 g/2 | bb1/4. bb/8 a/2"
            + " | bb1/4. bb/8 g/4 bb | a1/4. a/8 d2/2 | g1/8 g g c2 c c g/4 | f1/8' r/2+4+8", 0.9);
        AccompanyDance(41, 6);
        taiko.Hits(41, 6, Drum.LowTom, "X..x..X.xx.. | X.xx..X.xx.x", 0.74);
        cymbals.Hits(41, 6, Drum.Crash, "x... | ....", 0.5);
        pizzicato.Chords(47, 2, "xxxxxxx. | x.......", 0.62, "a3", 2);
        taiko.Hits(47, 2, Drum.LowTom, "XxxXxxX. | X.......", 0.78).Hits(47, 2, Drum.Kick, "x..x..x. | x.......", 0.7);
        blocks.Hits(47, 1, Drum.HighBlock, "xxxxxxx.", 0.6);
        cymbals.Hits(48, 1, Drum.Crash, "x...", 0.5);
    }

    private void AccompanyDance(int bar, int bars)
    {
        pizzicato.Chords(bar, bars, "..x..x.x", 0.62, "a3", 2);
        taiko.Hits(bar, bars, Drum.Kick, "x..xx...", 0.66);
        blocks.Hits(bar, bars, Drum.HighBlock, "xxxx..x. | x..xx.x.", 0.6).Hits(bar, bars, Drum.Tambourine, "..x...x.", 0.6);
    }

    private void AccompanyMarch(int bar, int bars)
    {
        taiko.Hits(bar, bars, Drum.LowTom, "X..x.xX.xx.. | X.xx..X..x.x", 0.76).Hits(bar, bars, Drum.Kick, "x.x.", 0.66);
        cymbals.Hits(bar, bars, Drum.Crash, "x... | ....", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.92), (40, 0.92), (41, 0.97));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Theme, crown: true);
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
        song.Tap(5, "x..x..o. | x...x... | x..x..g. | x...x... | x..x..x. | x...x... | x..x..x. | x...x...");
        song.Tap(14, "x.o.x... | x...x.x. | x.x.x... | x.x.x.x. | x...x.g. | x...x.x. | x...g...");
        song.Tap(21, "x..x..x. | x...x... | x..x..g. | x...x... | x..x..x. | x...x... | x..x..x. | x...x...");
        song.Tap(29, "x..x..x. | x..x..x. | x..x..o. | x...x...");
        song.Tap(34, "x...x... | x.x.x... | x.x.x... | x.x.x.g. | x...x... | x.x.x.x. | x...x...");
        song.Tap(41, "x..x..x. | x.x.x.g. | x..x..x. | x.x.x... | x..x..o. | x...x.x. | x..x.x..");
    }
}
