namespace Segno.Tools;

/// <summary>
/// The garden level's song, a pop song. Its refrain begins and ends with the falling third of a cuckoo. In the second refrain, the last note of this call is
/// half a tone too low, and the song of the rain begins. In the third one, the tune comes down and the song of the rain leaps up, until both meet in one
/// note. Then two cuckoos sing the last refrain, and the second one climbs to the highest note of the tune.
/// </summary>
public sealed class SpringSong
{
    // The words of the refrain: "Cuckoo! Who told you to come? Cuckoo! Look what have you done: all the rivers and the roofs run over, over, over, cuckoo!"
    private const string Run = "d5/8 d e f# a f# g# a";
    private const string Calls = $"e5/4 c#/2 a4/4 | f#5/4 e/8 c# b4/2 | f#5/4 d/2 b4/4 | g#5/4 f#/8 e f#/2 | {Run}";
    private const string Over = "b5/2. g/4 | a/8 f#/4. g#/8 e/4. | e/4 c#/2.";

    // In the second refrain, the words "over, over, over, cuckoo" begin higher and end in minor. A flute rises above the words before.
    private const string Clouds = "d6/2. b5/4 | c#6/8 a5/4. b/8 g#/4. | e/4 c/2.";
    private const string Rising = "a5/1 | b/2 r/8 g#/8 b c#6 | d/1 | e/2 r/8 b5 c#6 e | f#/2. e/4";

    // In the third refrain, the second call is higher, and each "over" lasts a bar. The second voice has the words "Let it rain".
    private const string Alone = "e5/4 c#/2 a4/4 | f#5/4 e/8 c# b4/2 | g#5/4 e/2 c#/4 | a5/4 g#/8 f# e/2";
    private const string Falling = $"{Run} | b5/2. g/4 | a/2. f#/4 | g#/2. e/4";
    private const string Leaping = "d5/8 d f#/4 d/8 d e/4 | g4/8 g e5/2. | a4/8 a f#5/2. | b4/8 b g#5/2 b/4";

    // The last refrain is for two cuckoos. From its third bar on, the second one leaps as in the song of the rain, and gets higher with each bar.
    private const string First = $"{Calls} | b5/2. g/4 | c#6/2. a5/4 | f#6/8 d/4. e/8 b5/4.";
    private const string Second = "c#6/4 a5/2 c#6/4 | d/4 c#/8 a5 g#/2 | f#/8 f# d6/2. | g#5/8 g# e6/2. | a5/8 a f#6/2."
        + " | g/2. e/4 | a/2. e/4 | a/8 f#/4. g#/8 e/4.";
    private const string Onwards = "e6/4 c#/2 a5/4 | f#6/4 e/8 c# b5/2 | e6/4 c#/4' r/2";

    // The verse speaks more than it sings: "I had only gone to bring the milk in".
    private const string Verse = "r/8 f#4 f# a/4 a/8 g# a | b/4 a/8 f#/4. e/4 | r/8 f# f# a/4 a/8 g# a | c#5/4 b4/8 a/2+8"
        + " | r/8 f# b c#5 d/4 c#/8 b4 | c#5/4. b4/4. r/4 | r/8 c#5 c# b4 a/4 g#/8 a | f#/4 b/8 d#5/2+8";
    private const string Breath = "f#4/2 a/4 b | c#5/2. b4/4";

    // "Let it rain, let it rain on the roof and the road and the lake. Let it rain, let it rain: there's a bird in my head, he's awake!"
    private const string Rain = "g4/8 g e5/2. | a4/8 a d5/2. | d/8 d f#/4 d/8 d e/4 | d/8 d b4/2."
        + " | g/8 g e5/2. | a4/8 a f#5/2. | d/8 d g/4 f#/8 e d/4 | c#/8 c# f#/2.";

    private readonly Song song = new("Spring", 140, "a b c# d e f# g#") { Hall = 1.6, Ring = 5.4 };
    private readonly Voice marimba, flute, choir, bells, guitar, strings, bass, kick, drums, shaker;

    private SpringSong()
    {
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = 0, Dip = 4, Room = 0.18, Echo = 0.05, Air = 4, LowCut = 150 });
        flute = song.Add(new Voice(song, "flute", FontInstrument.Flute) { Level = -5, Dip = 2, Pan = -0.15, Room = 0.35, Echo = 0.12, LowCut = 250 });
        choir = song.Add(new Voice(song, "choir", FontInstrument.Choir) { Level = -5, Pan = 0.1, Room = 0.35, LowCut = 180 });
        bells = song.Add(new Voice(song, "bells", FontInstrument.Glockenspiel) { Level = -7, Pan = 0.4, Room = 0.4, Echo = 0.2, LowCut = 600 });
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.SteelGuitar) { Level = -9, Pan = -0.35, Room = 0.15, Air = 3, LowCut = 120, Dip = 9 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -11.5, Air = 3, Pan = 0.2, Room = 0.35, LowCut = 180, Dip = 9 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -0.8, Room = 0.04, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0.5, Room = 0.02, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -2, Room = 0.1, Air = 3, Looseness = 2, LowCut = 110 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.Drums) { Level = -9.5, Pan = 0.45, Room = 0.1, Looseness = 3, LowCut = 900 });
    }

    public static Song Write()
    {
        var script = new SpringSong();
        script.Refrain();
        script.Tell();
        script.CloudOver();
        script.LetItRain();
        script.Meet();
        script.FlyUp();
        script.Form();
        return script.song;
    }

    private void Refrain()
    {
        song.Harmony.Write(song.Bar(1), "A | E/G# | D6/F# | Eadd9 | D | Cmaj7 | Bm7 E7 | A");
        Sing(1, $"{Calls} | {Over}");
        flute.Play(1, $"{Calls} | {Over}", 0.86);
        // The bells play only the calls.
        bells.Play(1, "e6/4 c#/4 r/2 | r/1 | f#/4 d/4 r/2 | r/1 | r | b/2. g/4 | a/8 f#/4. g#/8 e/4. | e/4 c#/2.", 0.8);
        Accompany(1, 8);
        bass.Bass(1, 6, "1--1..11", 0.84, "c2").Bass(7, 2, "1--11-11 | 1--1..1a", 0.84, "e1");
    }

    private void Sing(int bar, string tune)
    {
        marimba.Play(bar, tune, 0.9, under: Under.ChordTone);
        choir.Play(bar, tune, 0.8, shift: -12);
    }

    private void Accompany(int bar, int bars)
    {
        guitar.Chords(bar, bars, "x.xxx.x.", 0.7, "e3", 2);
        kick.Hits(bar, bars, Drum.Kick, "X..xX...", 0.8);
        drums.Hits(bar, bars, Drum.Clap, "..x...x.", 0.7).Hits(bar, bars, Drum.Snare, "..x...x.", 0.55).Hits(bar, 1, Drum.Crash, "x.......", 0.65);
        shaker.Hits(bar, bars, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
    }

    private void Tell()
    {
        song.Harmony.Write(song.Bar(9), "F#m7 | F#m7 | Dmaj7 | Dmaj7 | Bm7 | E/G# | F#m7 | B7");
        marimba.Play(9, Verse, 0.86);
        // A note for the way to the diamond.
        marimba.Add(song.Bar(15.5625), Notation.Beat / 4, Notation.Pitch("c#5"), 0.85);
        guitar.Broken(9, 8, "0.2.1.2.", 0.62, "a3");
        bass.Bass(9, 8, "1-----5-", 0.76, "e1");
        drums.Hits(9, 8, Drum.Rim, "......x.", 0.5);
        shaker.Hits(9, 8, Drum.Shaker, "x.oxx.ox", 0.42);
        TakeBreath(17, "Bm7 | A/C# | D | E7sus4 E7", $"{Breath} | a/2 b/4 d5 | b4/2. r/4");
    }

    private void TakeBreath(int bar, string chords, string tune)
    {
        song.Harmony.Write(song.Bar(bar), chords);
        marimba.Play(bar, tune, 0.88);
        flute.Play(bar, tune, 0.7);
        strings.Hold(bar, 4, 0.6, "a3", 3);
        guitar.Broken(bar, 4, "02132132", 0.6, "a3");
        bass.Bass(bar, 4, "1-------", 0.78, "e1");
        shaker.Hits(bar, 4, Drum.Shaker, "x.oxx.ox", 0.42);
    }

    private void CloudOver()
    {
        song.Again(1, 5, at: 21, without: "flute");
        song.Harmony.Write(song.Bar(26), "Gmaj7 | A/E E7 | Am7");
        Sing(26, Clouds);
        flute.Play(21, Rising, 0.5).Play(26, Clouds, 0.8);
        bells.Play(26, "d7/2. b6/4 | r/1 | e/4 c/2.", 0.8);
        Accompany(26, 3);
        bass.Bass(26, 3, "1--1..11 | 1--11-11 | 1--1..1a", 0.84, "e1");
    }

    // The middle part stays in the light of the chord that surprises in the refrain.
    private void LetItRain()
    {
        song.Harmony.Write(song.Bar(29), "Cmaj7 | D/C | Bm7 | Em7 | Cmaj7 | D/C | G/B | F#7");
        marimba.Play(29, Rain, 0.84);
        flute.Play(29, Rain, 0.84);
        strings.Hold(29, 8, 0.62, "g3", 3);
        guitar.Broken(29, 8, "0.21.2.1", 0.58, "g3");
        bass.Bass(29, 8, "1-------", 0.78, "e1");
        drums.Hits(29, 8, Drum.Rim, "......x.", 0.5);
        shaker.Hits(29, 8, Drum.Shaker, "xoxoxoxo", 0.4);
        TakeBreath(37, "Bm7 | A/C# | D | C#7", $"{Breath} | d5/2 e/4 f# | g#/2. r/4");
    }

    private void Meet()
    {
        song.Harmony.Write(song.Bar(41), "Dmaj9 | E/D | C#m7 | F#m7 | Bm7 | Cmaj7 | D | E7");
        marimba.Play(41, Alone, 0.86);
        choir.Play(41, Alone, 0.95, shift: -12);
        drums.Hits(41, 4, Drum.Clap, "..x...x.", 0.6);
        guitar.Broken(43, 2, "02132132", 0.6, "g#3");
        bass.Bass(41, 4, "1-------", 0.8, "c2");

        Sing(45, Falling);
        flute.Play(45, Leaping, 0.85);
        strings.Play(45, Leaping, 0.8);
        Accompany(45, 4);
        bass.Bass(45, 4, "1--1..11", 0.84, "b1");
    }

    private void FlyUp()
    {
        song.Harmony.Write(song.Bar(49), "A | E/G# | D6/F# | Eadd9 | D | Cmaj7 | A/C# | Bm7/D E7 | A | E/G# | A");
        foreach (var (tune, loudness) in new[] { (First, 0.62), (Second, 0.7) })
        {
            marimba.Play(49, tune, loudness);
            choir.Play(49, tune, loudness, shift: -12);
        }

        flute.Play(49, $"{Second} | {Onwards}", 0.76);
        Sing(57, Onwards);
        bells.Play(49, "e6/4 c#/4 r/2 | r/1 | r | r | r | g/2. e/4 | a/2. e/4 | a/8 f#/4. g#/8 e/4.", 0.8);
        bells.Play(57, "e7/4 c#/4 r/2 | r/1 | e/4 c#/4 r/2", 0.8);
        Accompany(49, 8);
        Accompany(57, 2);
        bass.Bass(49, 7, "1--1..11", 0.84, "c2").Bass(56, 3, "1--11-11 | 1--1..11 | 1--11-11", 0.84, "c2");
        guitar.Chords(59, 1, "x.x.....", 0.74, "e3");
        bass.Bass(59, 1, "1.1.....", 0.84, "e1");
        kick.Hits(59, 1, Drum.Kick, "X.X.....", 0.84);
        drums.Hits(59, 1, Drum.Clap, "..x.....", 0.7).Hits(59, 1, Drum.Crash, "x.......", 0.65);
    }

    private void Form()
    {
        song.Dynamics((1, 0.88), (8.9, 0.88), (9, 0.8), (20.9, 0.8), (21, 0.88), (28.9, 0.88), (29, 0.8), (40.9, 0.82), (41, 0.9));
        song.Phrase(1, PhraseKind.Climax);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Theme, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(37, PhraseKind.Bridge, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(49, PhraseKind.Climax);
        song.Phrase(57, PhraseKind.Ending);

        song.Tap(2, "x...o... | x....... | x...o... | x....... | x.....x. | x...x... | x.x.....");
        song.Tap(9, "...x..x. | x..x..g. | ...x..x. | x..x.... | ...x..x. | x..g.... | ...x..x. | x..x....");
        song.Tap(17, "x...x.x. | x.....g. | x...x.x. | x.......");
        song.Tap(22, "x...x... | x.x...x. | x...x... | x.x.x.x. | x.....x. | x...x... | x.x.....");
        song.Tap(29, "x.x..... | x.x..... | x.x..... | x.o..... | x.x..... | x.x..... | x.x...x. | x.x.....");
        song.Tap(38, "x.....g. | x...x.g. | x.......");
        song.Tap(41, "x.x...x. | x...x... | x.x...x. | x...x... | x.x.x.x. | x.....x. | x.....x. | x.x.....");
        song.Tap(49, "x.x...x. | x...x... | x.x...x. | x...x... | x.x.x.x.");
        song.Tap(54, "x.....g. | x.....x. | x...x... | x.x...x. | x.x.o...");
        song.Finish(59);
    }
}
