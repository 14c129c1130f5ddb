namespace Segno.Tools;

/// <summary>
/// In the song of the China level, two bands take turns. The first band plays a dance with straight eighths, which knocks three times on one note and leaps up
/// an octave. The second band plays a march with triplets. From bar 21 on, each knock takes up the note on which the march has stopped, and so the dance gets
/// from F to D. There, each band plays the tune of the other band in its own rhythm. At the end, both tunes sound at once, in F.
/// </summary>
public sealed class ChinaSong
{
    // Semitones from the key of the dance to the key of the march.
    private const int Away = -3;

    // The first six bars of both tunes fit together. A sixth of a bar and a twelfth share a beat in the march.
    private static readonly string[] Dance =
    [
        "c5/8 c c c6/4. a5/8 g", "a5/4. g/8 d/2", "d5/8 f g a c6/4 a5", "g5/4. a/8 g/2",
        "c5/8 c c c6/4. a5/8 g", "a5/4. g/8 d/2", "f5/8 f f f6/4. d/8 c", "a5/4. g/8 f/2",
    ];
    private static readonly string[] March =
    [
        "a5/2 f/6 e/12 f/4", "d5/6 e/12 f/4 a/2", "f5/2 a/6 g/12 f/4", "d5/6 c/12 d/4 e/2",
        "f5/4 g a/6 g/12 f/4", "d6/2 c/6 a5/12 g/4", "a5/2 g/4 e", "f5/1",
    ];

    private const string Question = "F | Dm | Bb F/A | Gm7 C";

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
        script.DancePast();
        script.MarchPast();
        script.TradeNotes();
        script.DanceTheMarch();
        script.MarchTheDance();
        script.TurnHome();
        script.Join();
        script.Form();
        script.Tap();
        return script.song;
    }

    private static string Bars(string[] tune, int from, int to) => string.Join(" | ", tune[(from - 1)..to]);

    // After the eight bars of the dance, a third line climbs to its last two bars again.
    private void DancePast()
    {
        const string third = "d5/8 d d d6/4. c/8 d | c/4. a5/8 f/2";
        song.Harmony.Write(song.Bar(1), $"{Question} | F | Dm | Bb Gm7 | C F | Bb | F/A | Bb Gm7 | C F");
        var tune = $"{Bars(Dance, 1, 8)} | {third} | {Bars(Dance, 7, 8)}";
        dulcimer.Play(1, tune, 0.94);
        flute.Play(1, tune, 0.8);
        AccompanyDance(1, 8);
        AccompanyDance(9, 4);
    }

    private void MarchPast()
    {
        song.Harmony.Write(song.Bar(13), "D | Bm F#m | G D/F# | Em A | Bm | G D/F# | D/A A7 | D");
        shawm.Play(13, Bars(March, 1, 8), 0.94, Away);
        AccompanyMarch(13, 8);
    }

    // The march stops on e, b, f sharp, and c sharp. The dance knocks on the first three of these notes, and the last one leads to D.
    private void TradeNotes()
    {
        song.Harmony.Write(song.Bar(21), "F | C/E | Am | G/B | Em | D/F# | Bm | A7");
        const string dance = "c5/8 c c c6/4. a5/8 g | r/1 | e5/8 e e e6/4. c/8 b5 | r/1 | b4/8 b b b5/4. g/8 f# | r/1 | f#5/8 f# f# f#6/4. d/8 c# | r/1";
        dulcimer.Play(21, dance, 1);
        flute.Play(21, dance, 0.8);
        shawm.Play(21, "r/1 | g4/6 c5/12 d/4 e/2 | r/1 | d5/6 g/12 a/4 b/2 | r/1 | a5/6 g/12 e/4 f#/2 | r/1 | a5/6 g/12 e/4 c#/2", 0.77);
        foreach (var bar in new[] { 21, 23, 25, 27 })
        {
            AccompanyDance(bar, 1);
            AccompanyMarch(bar + 1, 1);
        }
    }

    // The first band plays the first half of the march in twos.
    private void DanceTheMarch()
    {
        const string tune = "f#5/8 f# f# d/4. c#/8 a4 | b4/8 c#5 d f#/4. e/4 | d5/8 d d f#/4. e/8 d | b4/4. a/8 c#5/2";
        song.Harmony.Write(song.Bar(29), "D | Bm | G D/F# | Em A");
        dulcimer.Play(29, tune, 0.94);
        flute.Play(29, tune, 0.8, 12);
        AccompanyDance(29, 4);
    }

    // The second band plays the first half of the dance in threes.
    private void MarchTheDance()
    {
        song.Harmony.Write(song.Bar(33), "D | F#m Bm | G D/F# | Em A");
        shawm.Play(33, "a4/6 a/12 a/4 a5/2 | f#/4 f#/6 e/12 b4/2 | b4/6 d5/12 e/4 a f# | e/4 f# e/2", 0.94);
        AccompanyMarch(33, 4);
    }

    // The second half of the march has b flat for b, and f for f sharp. These notes lead back to F.
    private void TurnHome()
    {
        song.Harmony.Write(song.Bar(37), "Bm | Bb F/A | Gm7 | C7");
        shawm.Play(37, March[4], 0.94, Away).Play(38, "bb5/2 a/6 f/12 e/4 | d5/4 f g bb | c6/2 bb5", 0.95);
        AccompanyMarch(37, 4);
    }

    // Both tunes sound at once. All players knock in the bar before the last note.
    private void Join()
    {
        song.Harmony.Write(song.Bar(41), $"{Question} | F | Dm | Bb Bb Bb C | F");
        var dance = $"{Bars(Dance, 1, 6)} | f5/8 f f f6 f f d c | f6/8' r/2+4+8";
        var march = $"{Bars(March, 1, 6)} | f5/8 f f f f f g e | f5/8' r/2+4+8";
        dulcimer.Play(41, dance, 1);
        flute.Play(41, dance, 0.9);
        shawm.Play(41, march, 0.8, -12);
        horn.Play(41, march, 0.34, -12);
        AccompanyDance(41, 6);
        taiko.Hits(41, 6, Drum.LowTom, "X..x..X.xx.. | X.xx..X.xx.x", 0.74);
        cymbals.Hits(41, 6, Drum.Crash, "x... | ....", 0.5);
        bass.Play(47, "bb1/8 bb bb bb bb bb c2 c | f1/8' r/2+4+8", 0.9);
        pizzicato.Chords(47, 2, "xxxxxxxx | x.......", 0.62, "a3", 2);
        taiko.Hits(47, 2, Drum.LowTom, "XxxXxxXx | X.......", 0.78).Hits(47, 2, Drum.Kick, "x..x..x. | x.......", 0.7);
        blocks.Hits(47, 1, Drum.HighBlock, "xxxxxxxx", 0.6);
        cymbals.Hits(48, 1, Drum.Crash, "x...", 0.5);
    }

    private void AccompanyDance(int bar, int bars)
    {
        bass.Bass(bar, bars, "1--15-1-", 0.86, "a1");
        pizzicato.Chords(bar, bars, "..x..x.x", 0.58, "a3", 2);
        taiko.Hits(bar, bars, Drum.Kick, "x..xx...", 0.66);
        blocks.Hits(bar, bars, Drum.HighBlock, "xxxx..x. | x..xx.x.", 0.6).Hits(bar, bars, Drum.Tambourine, "..x...x.", 0.6);
    }

    private void AccompanyMarch(int bar, int bars)
    {
        bass.Bass(bar, bars, "1--5--1-15--", 0.88, "a1");
        horn.Hold(bar, bars, 0.5, "f#3", 3);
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
        song.Tap(41, "x..x..x. | x.x.x.g. | x...x.x. | x.x.x... | x..x..o. | x...x.x. | x..x.x..");
    }
}
