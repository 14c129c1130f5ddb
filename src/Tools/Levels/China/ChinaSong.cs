namespace Segno.Tools;

/// <summary>
/// In the song of the China level, two bands take turns in the same street. The first band walks in twos: its dance in F knocks three times and leaps up a
/// seventh. The second band walks in threes: its march in D swaggers above a drone. Each band passes twice, and takes another way the second time. At
/// the end, both tunes sound at once, in F.
/// </summary>
public sealed class ChinaSong
{
    // Semitones from the key of the dance to the key of the march.
    private const int Away = -3;

    // Both tunes have eight bars, and fit together. One moves while the other one holds its notes. A sixth of a bar and a twelfth share a beat in the march.
    private static readonly string[] Dance =
    [
        "c5/8 c c bb5/4. a5/8 f", "e5/4. e/8 g/2", "c5/8 c c bb5/4. a5/8 f", "e5/4. e/8 c6/2",
        "d5/8 d d c6/4. bb5/8 g", "a5/4. a/8 d/2", "c5/8 c c bb5 bb bb g/4", "f5/2 c",
    ];
    private static readonly string[] March =
    [
        "f5/2 d/6 c/12 d/4", "g5/6 f/12 g/4 c/2", "f5/2 d/6 c/12 d/4", "g5/6 f/12 g/4 a/2",
        "bb5/4 f g/6 a/12 bb/4", "c6/2 a5/6 g/12 f/4", "g5/2 c/4 e", "f5/1",
    ];

    // The second voice below the march.
    private static readonly string[] Second =
    [
        "a4/2 bb/6 a/12 bb/4", "bb4/6 a/12 bb/4 a/2", "a4/2 bb/6 a/12 bb/4", "d5/6 c/12 d/4 c/2",
        "d5/4 d bb4/6 c5/12 d/4", "f5/2 f/6 e/12 d/4", "bb4/2 g/4 bb", "a4/1",
    ];

    // The second voice above the end of the dance.
    private const string Descant = "f5/2 g | c6/2 a5 | bb5/2 e | a5/1";

    private const string Opening = "F Bb | C | F/A Bb | C F", Close = "Bb Gm | F/A Dm | Gm7 C7 | F";
    private const string OpeningBass = "f2/4. f/8 bb1/2 | c2/4. g/8 c/2 | a1/4. a/8 bb/2 | c2/4. c/8 f/2";
    private const string CloseBass = "bb1/4. bb/8 g/4 bb | a1/4. a/8 d2/2 | g1/4. g/8 c2/4 c | f2/2 a";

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
        script.CloseDance(1);
        script.OpenDance(5);
        script.CloseDance(9);
        script.OpenMarch(13);
        script.CloseMarch();
        script.OpenDance(21);
        script.LeaveTheStreet();
        script.CloseDance(29);
        script.OpenMarch(33);
        script.TurnTheMarch();
        script.Join();
        script.Form();
        script.Tap();
        return script.song;
    }

    private static string Bars(string[] tune, int from, int to) => string.Join(" | ", tune[(from - 1)..to]);

    private void OpenDance(int bar)
    {
        song.Harmony.Write(song.Bar(bar), Opening);
        dulcimer.Play(bar, Bars(Dance, 1, 4), 0.94);
        flute.Play(bar, Bars(Dance, 1, 4), 0.8);
        bass.Play(bar, OpeningBass, 0.86);
        AccompanyDance(bar, 4);
    }

    private void CloseDance(int bar)
    {
        song.Harmony.Write(song.Bar(bar), Close);
        dulcimer.Play(bar, Bars(Dance, 5, 8), 0.94);
        flute.Play(bar, Descant, 0.8);
        bass.Play(bar, CloseBass, 0.86);
        AccompanyDance(bar, 4);
    }

    // Between the halves of the dance, the first band walks down a side street. The bass sinks by semitones.
    private void LeaveTheStreet()
    {
        song.Harmony.Write(song.Bar(25), "Dm A/C# | F/C G/B | Gm/Bb A7 | Dm F7/A");
        dulcimer.Play(25, "a5/8 a a f e/4 a | c6/8 c c a5 g/2 | d6/2 e5/4 g | f5/8 f f e f/4 eb", 0.92);
        flute.Play(25, "a5/4. f/8 e/4 a | c6/4. a5/8 g/2 | d6/2 e5/4 g | f5/4. e/8 f/4 eb", 0.9);
        bass.Play(25, "d2/4. d/8 c#/2 | c2/4. c/8 b1/2 | bb1/4. bb/8 a/2 | d2/4. d/8 a1/2", 0.86);
        AccompanyDance(25, 4);
    }

    // The first half of the march stands on a drone.
    private void OpenMarch(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "D G/D | Em/D D | D G/D | Em/D D");
        shawm.Play(bar, Bars(March, 1, 4), 0.94, Away);
        horn.Play(bar, Bars(Second, 1, 4), 0.8, Away);
        bass.Play(bar, "d2/4 a/6 d/12 d/2 | d2/4 d a/6 d/12 a/4 | d2/4 a/6 d/12 d/2 | d2/4 d a/6 d/12 a/4", 0.88);
        AccompanyMarch(bar, 4);
    }

    private void CloseMarch()
    {
        song.Harmony.Write(song.Bar(17), "G Em | D/F# Bm | Em/G A7 | D");
        shawm.Play(17, Bars(March, 5, 8), 0.94, Away);
        horn.Play(17, Bars(Second, 5, 8), 0.8, Away);
        bass.Play(17, "g2/4 g e/6 e/12 e/4 | f#2/4 f# b1/6 b/12 b/4 | g2/4 g a1/6 a/12 a/4 | d2/4 a1 d2/2", 0.88);
        AccompanyMarch(17, 4);
    }

    // The sixth bar of the march has an f instead of an f sharp. This semitone turns the march to F, the key of the first band.
    private void TurnTheMarch()
    {
        song.Harmony.Write(song.Bar(37), "G Em | F Dm | Gm/Bb Gm | C7");
        shawm.Play(37, March[4], 0.94, Away).Play(38, "a5/2 f/6 e/12 d/4 | g5/6 f/12 g/4 bb/2 | c6/2. e5/4", 0.96);
        horn.Play(37, Second[4], 0.8, Away).Play(38, "c5/2 a4/6 g/12 f/4 | bb4/6 a/12 bb/4 d5/2 | e5/2. bb4/4", 0.8);
        bass.Play(37, "g2/4 g e/6 e/12 e/4 | f2/4 f d/6 d/12 d/4 | bb1/4 bb g2/6 g/12 g/4 | c2/4 c e/6 e/12 e/4", 0.88);
        AccompanyMarch(37, 4);
    }

    // Both tunes sound at once. All players knock in the bar before the last note.
    private void Join()
    {
        const string end = "f5/8' r/2+4+8";
        var (dance, march) = ($"{Bars(Dance, 1, 7)} | {end}", $"{Bars(March, 1, 6)} | {Dance[6]} | {end}");
        song.Harmony.Write(song.Bar(41), $"{Opening} | {Close}");
        dulcimer.Play(41, dance, 1, under: Under.Octave);
        flute.Play(41, dance, 0.86, 12);
        shawm.Play(41, march, 0.81);
        horn.Play(41, march, 0.56, -12);
        bass.Play(41, $"{OpeningBass} | bb1/4. bb/8 g/4 bb | a1/4. a/8 d2/2 | g1/8 g g c2 c c e/4 | f1/8' r/2+4+8", 0.9);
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
        song.Tap(21, "x..x..x. | x...x... | x..x..g. | x...x... | x..x..x. | x...x... | x...x.x. | x..x..x.");
        song.Tap(29, "x..x..x. | x...x... | x..x..o. | x...x...");
        song.Tap(34, "x...x... | x...x.x. | x.x.x... | x.x.x.g. | x...x.x. | x.x.x... | x.....x.");
        song.Tap(41, "x..x..x. | x.x.x.g. | x..x..x. | x.x.x... | x..x..o. | x.x.x.x. | x..x.x..");
    }
}
