namespace Segno.Tools;

/// <summary>
/// In the song of the China level, two bands meet in a narrow street. The dance of the first band knocks three times and leaps up a seventh. The march of the
/// second band falls by a fifth, and then struts in dotted notes. The bands interrupt each other at ever shorter distances, until all knock on one note. Each
/// band tries the rhythm of the other one. Only the last verse has both tunes at once, and they fit.
/// </summary>
public sealed class ChinaSong
{
    // Both tunes have eight bars, and fit together. One moves while the other one holds its notes.
    private static readonly string[] Dance =
    [
        "c5/8 c c bb5/4. a5/8 f", "e5/4. e/8 g/2", "c5/8 c c bb5/4. a5/8 f", "e5/4. e/8 c6/2",
        "d5/8 d d c6/4. bb5/8 g", "a5/4. a/8 d/2", "c5/8 c c bb5 bb bb g/4", "f5/2 c",
    ];
    private static readonly string[] March =
    [
        "f5/2 bb4", "g5/8. f/16 e/8. d/16 c/4 c", "f5/2 bb4", "g5/8. f/16 e/8. f/16 g/2", "d5/2 g4", "f5/8. e/16 d/8. e/16 f/4 a4", "c5/2 g/4 e", "f5/1",
    ];

    // The second voice above the end of the dance.
    private const string Descant = "f5/2 g | c6/2 a5 | bb5/2 e";

    private const string Major = "F Bb/D | C | F/A Bb | C C/E | Bb Gm | F/A Dm | Gm7 C7 | F", Minor = "Dm Gm | C | Dm Gm | C C/E | Gm Eb | F Dm | C | Dm";

    private readonly Song song = new("China", 134, "f g a bb c d e") { Hall = 2, Ring = 5 };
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
        script.MarchTheDance();
        script.DanceTheMarch();
        script.Join();
        script.Form();
        script.Tap();
        return script.song;
    }

    private static string Bars(string[] tune, int from, int to) => string.Join(" | ", tune[(from - 1)..to]);

    // The dulcimer plays the first and the last two bars of the dance.
    private void Begin()
    {
        song.Harmony.Write(song.Bar(1), "F Bb/D | C | C7 | F");
        dulcimer.Play(1, $"{Bars(Dance, 1, 2)} | {Bars(Dance, 7, 8)}", 0.88);
        bass.Play(3, "c2/4. c/8 g/4 c | f2/2 a", 0.8);
        pizzicato.Chords(3, 2, "..x...x.", 0.6, "a3", 2);
        blocks.Hits(3, 2, Drum.HighBlock, "xxxxxx.. | x...x...", 0.6);
    }

    // The wind carries the drum and some notes of the march over the roofs. They sound where they belong in its eight bars.
    private void PlayDance()
    {
        song.Harmony.Write(song.Bar(5), Major);
        dulcimer.Play(5, Bars(Dance, 1, 8), 0.9);
        flute.Play(9, $"{Descant} | a5/1", 0.8);
        AccompanyDance(5, 8);
        bass.Play(5, "f2/4. f/8 d/2 | c2/4. g/8 c/2 | a1/4. a/8 bb/2 | c2/4. c/8 e/2 | bb1/4. bb/8 g/2 | a1/4. a/8 d2/2 | g1/4. g/8 c2/4 c | f2/2 a", 0.84);
        distant.Play(8, "r/2 g5/2", 0.7).Play(10, "r/2 f5/4 a4 | r/2 g5/4 e | f5/1", 0.8);
        taiko.Hits(7, 6, Drum.LowTom, "x...x... | x..xx...", 0.3);
    }

    // The march is in minor as long as the second band is alone. The dance returns with its last two bars.
    private void PlayMarch()
    {
        song.Harmony.Write(song.Bar(13), Minor);
        shawm.Play(13, Bars(March, 1, 8), 0.88);
        horn.Play(13, "a4/2 g | e4/2 e/4 g | a4/2 g | e4/2 g | bb4/2 g | a4/2 f | e4/2 g | d4/1", 0.78);
        bass.Play(13, "d2/2 g | c2/4 g c g | d2/2 g | c2/4 g e g | g2/2 eb | f2/4 c d a1 | c2/2 e/4 c | d2/2 a", 0.86);
        AccompanyMarch(13, 8);
        blocks.Hits(13, 6, Drum.HighBlock, "xxxx.... | ........", 0.3);
        dulcimer.Play(19, Bars(Dance, 7, 8), 0.55);
    }

    // The bands take turns: first of a bar, then of half a bar, then of a beat. Each turn begins higher than the last one.
    private void Meet()
    {
        song.Harmony.Write(song.Bar(21), "F | Bb C | Gm | C Dm | Am Dm | Bb C/E | F/C C F/C C | C7");
        const string strut = "r/1 | f5/4 bb4 g5/8. f/16 e/4 | r/1 | g5/4 c a/8. g/16 f/4 | r/2 a5/4 d | r/2 bb5/4 e | r/4 c6 r c6 | c6/8 c c c c c c c";
        dulcimer.Play(21, "c5/8 c c bb5/4. a5/8 f | r/1 | d5/8 d d c6/4. bb5/8 g | r/1 | e5/8 e e/4 r/2 | f5/8 f f/4 r/2 | a5/4 r a r | c5/8 c c c c c c c", 0.94);
        flute.Play(21, "c5/8 c c bb5/4. a5/8 f | r/1 | d5/8 d d c6/4. bb5/8 g | r/1 | e5/8 e e/4 r/2 | f5/8 f f/4 r/2 | a5/4 r a r | bb5/1", 0.86);
        shawm.Play(21, strut, 0.86);
        horn.Play(21, strut, 0.66, -12);
        bass.Play(21, "f2/4. f/8 a/2 | bb1/2 c2 | g1/4. g/8 bb/2 | c2/2 d | a1/2 d2 | bb1/2 e2 | c2/4 c c c | c2/8 c c c c c c c", 0.88);
        foreach (var bar in new[] { 21, 23 })
        {
            AccompanyDance(bar, 1);
            AccompanyMarch(bar + 1, 1);
        }

        AccompanyDance(25, 4);
        AccompanyMarch(25, 4);
    }

    // The second band runs away with the end of the dance.
    private void Push()
    {
        song.Harmony.Write(song.Bar(29), "Bb Gm | F/A Dm | Gm7 C7 | F C/E");
        shawm.Play(29, Bars(Dance, 5, 8), 1);
        horn.Play(29, Bars(Dance, 5, 8), 0.8, -12);
        dulcimer.Play(29, $"{Descant} | r/2 f5/8 g a bb", 0.76);
        flute.Play(29, $"{Descant} | r/2 f5/8 g a bb", 0.68);
        bass.Play(29, "bb1/4 d2 g d | a1/4 c2 d a | g1/4 bb c2 e | f2/4 c e c", 0.88);
        AccompanyDance(29, 4);
        AccompanyMarch(29, 4);
    }

    // The second band plays the dance in the rhythm of its march.
    private void MarchTheDance()
    {
        const string tune = "c5/2 bb5 | a5/8. g/16 f/8. d/16 e/4 g | c5/2 bb5 | a5/8. g/16 a/8. bb/16 c6/2";
        song.Harmony.Write(song.Bar(33), "Am Gm | Dm C | Am Gm | Dm C/E");
        shawm.Play(33, tune, 0.9);
        horn.Play(33, "e4/2 g | f4/2 c | e4/2 g | f4/2 g", 0.78);
        bass.Play(33, "a2/2 g | d2/4 a c2 c | a2/2 g | d2/4 a e e", 0.88);
        AccompanyMarch(33, 4);
    }

    // The first band plays the falling fifths of the march in the rhythm of its dance. The last one falls short by a semitone.
    private void DanceTheMarch()
    {
        const string tune = "f5/8 f f bb4/4. c5/8 d | g5/4. g/8 c/2 | a5/8 a a d5/4. e5/8 f | bb5/8 bb bb e5/4. d5/8 c";
        song.Harmony.Write(song.Bar(37), "F Bb/D | C | Dm Gm | C7");
        dulcimer.Play(37, tune, 0.94);
        flute.Play(37, "a5/2 bb | c6/2 g5 | d6/2 bb5 | c6/2 e5", 0.8);
        bass.Play(37, "f2/4. f/8 d/2 | c2/4. g/8 e/2 | d2/4. d/8 g/2 | c2/4. c/8 g/4 c", 0.88);
        AccompanyDance(37, 4);
        taiko.Hits(37, 4, Drum.Kick, "x.x.", 0.66).Hits(37, 4, Drum.LowTom, "xxxX.... | x..xx...", 0.6);
    }

    // Both tunes sound at once. One moves while the other one holds its notes. All players knock in the bar before the last note.
    private void Join()
    {
        const string end = "f5/8' r/2+4+8";
        var (dance, march) = ($"{Bars(Dance, 1, 7)} | {end}", $"{Bars(March, 1, 6)} | {Dance[6]} | {end}");
        song.Harmony.Write(song.Bar(41), Major);
        dulcimer.Play(41, dance, 0.98, under: Under.Octave);
        flute.Play(41, dance, 0.92);
        shawm.Play(41, march, 0.84);
        horn.Play(41, march, 0.7, -12);
        bass.Play(41, "f2/4 c d f | c2/4 g c bb1 | a1/4 c2 bb1 d2 | c2/4 c e e | bb1/4 d2 g d | a1/4 c2 d a | g1/8 g g c2 c c e/4 | f1/8' r/2+4+8", 0.9);
        AccompanyDance(41, 6);
        AccompanyMarch(41, 6);
        pizzicato.Chords(47, 2, "xxxxxxx. | x.......", 0.62, "a3", 2);
        taiko.Hits(47, 2, Drum.LowTom, "XxxXxxX. | X.......", 0.78).Hits(47, 2, Drum.Kick, "x..x..x. | x.......", 0.7);
        blocks.Hits(47, 1, Drum.HighBlock, "xxxxxxx.", 0.6);
        cymbals.Hits(48, 1, Drum.Crash, "x...", 0.5);
    }

    private void AccompanyDance(int bar, int bars)
    {
        pizzicato.Chords(bar, bars, "..x..x.x", 0.62, "a3", 2);
        blocks.Hits(bar, bars, Drum.HighBlock, "xxxx..x. | x..xx.x.", 0.55);
    }

    private void AccompanyMarch(int bar, int bars)
    {
        taiko.Hits(bar, bars, Drum.LowTom, "X.......X....... | x..xx..xX...x...", 0.74).Hits(bar, bars, Drum.Kick, "x.x.", 0.66);
        cymbals.Hits(bar, bars, Drum.Crash, "x... | ....", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.84), (5, 0.86), (13, 0.9), (21, 0.95), (33, 0.9), (41, 0.97));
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
        song.Tap(5, "x..x..o. | x...x... | x..x..g. | x...x... | x..x.... | x...x... | x..x.... | x...x...");
        song.Tap(14, "x...x.g. | x...x... | x.x.x... | x...x... | x.x.x... | x...x.x. | x...x...");
        song.Tap(21, "x..x..x. | x.x.x.g. | x..x..o. | x.x.x.x. | x.x.x.x. | x.x.x.x. | x.x.x.x. | x.x.x.x.");
        song.Tap(29, "x..x..x. | x...x... | x..x..o. | x...x...");
        song.Tap(34, "x...x... | x...x... | x.x.x...");
        song.Tap(37, "x..x..g. | x...x... | x..x..g. | x..x....");
        song.Tap(41, "x..x..x. | x.x.x.g. | x..x..x. | x.x.x... | x..x..o. | x.x.x.x. | x..x.x..");
    }
}
