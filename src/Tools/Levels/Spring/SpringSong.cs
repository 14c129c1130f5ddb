namespace Segno.Tools;

/// <summary>
/// The garden level's song, a pop song. Its refrain begins and ends with the falling third of a cuckoo. The bass walks down the scale below the tune, and
/// reaches a c instead of a c sharp when the tune is at its highest. Two quiet passages lie between the refrains. In the last refrain, bass and tune turn
/// round at the c and climb, until the refrain begins an octave higher.
/// </summary>
public sealed class SpringSong
{
    // The words of the refrain: "Cuckoo! Who told you to come? Cuckoo! Look what have you done: all the rivers and the roofs run over, over, over, cuckoo!"
    private const string Calls = "e5/4 c#/2 a4/4 | f#5/4 e/8 c# b4/2 | f#5/4 d/2 b4/4 | g#5/4 f#/8 e f#/2 | d/8 d e f# a f# g# a";
    private const string Over = "b5/2. g/4 | a/8 f#/4. g#/8 e/4. | e/4 c#/2.";
    private const string Climb = "b5/2. g/4 | c#6/2. a5/4 | d6/4 b5 d#6 b5 | e6/4 c#/2 a5/4 | f#6/4 e/8 c# b5/2 | e6/4 c#/4' r/2";

    // The verse speaks more than it sings: "I had only gone to bring the milk in".
    private const string Verse = "r/8 f#4 f# a/4 a/8 g# a | b/4 a/8 f#/4. e/4 | r/8 f# f# a/4 a/8 g# a | c#5/4 b4/8 a/2+8"
        + " | r/8 f# b c#5 d/4 c#/8 b4 | c#5/4. b4/4. r/4 | r/8 c#5 c# b4 a/4 g#/8 a | f#/4 b/8 d#5/2+8";
    private const string Breath = "f#4/2 a/4 b | c#5/2. b4/4 | a/2 b/4 d5 | b4/2. r/4";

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
        script.song.Again(1, 8, at: 21);
        script.LetItRain();
        script.song.Again(1, 8, at: 41);
        script.song.Again(1, 5, at: 49);
        script.FlyUp();
        script.Form();
        return script.song;
    }

    private void Refrain()
    {
        song.Harmony.Write(song.Bar(1), "A | E/G# | D6/F# | Eadd9 | D | Cmaj7 | Bm7 E7 | A");
        Sing(1, $"{Calls} | {Over}");
        // The bells play only the calls.
        bells.Play(1, "e6/4 c#/4 r/2 | r/1 | f#/4 d/4 r/2 | r/1 | r | b/2. g/4 | a/8 f#/4. g#/8 e/4. | e/4 c#/2.", 0.8);
        Accompany(1, 8);
        bass.Bass(1, 6, "1--1..11", 0.84, "c2").Bass(7, 2, "1--11-11 | 1--1..1a", 0.84, "e1");
    }

    private void Sing(int bar, string tune)
    {
        marimba.Play(bar, tune, 0.9, under: Under.ChordTone);
        flute.Play(bar, tune, 0.86);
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
        guitar.Broken(9, 8, "0.2.1.2.", 0.62, "a3");
        bass.Bass(9, 8, "1-----5-", 0.76, "e1");
        drums.Hits(9, 8, Drum.Rim, "......x.", 0.5);
        shaker.Hits(9, 8, Drum.Shaker, "x.oxx.ox", 0.42);
        TakeBreath(17);
    }

    private void TakeBreath(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "Bm7 | A/C# | D | E7sus4 E7");
        marimba.Play(bar, Breath, 0.88);
        flute.Play(bar, Breath, 0.7);
        strings.Hold(bar, 4, 0.6, "a3", 3);
        guitar.Broken(bar, 4, "02132132", 0.6, "a3");
        bass.Bass(bar, 4, "1-------", 0.78, "e1");
        shaker.Hits(bar, 4, Drum.Shaker, "x.oxx.ox", 0.42);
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
        TakeBreath(37);
    }

    private void FlyUp()
    {
        song.Harmony.Write(song.Bar(54), "Cmaj7 | A/C# | Bm7/D B7/D# | A/E | E7 | A");
        Sing(54, Climb);
        bells.Play(54, "b6/2. g/4 | c#7/2. a6/4 | d7/4 b6 d#7 b6 | e7/4 c#/4 r/2 | r/1 | e7/4 c#/4 r/2", 0.8);
        Accompany(54, 5);
        bass.Bass(54, 5, "1--1..11 | 1--1..11 | 1--11-11 | 1--1..11 | 1--11-11", 0.84, "c2");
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
        song.Tap(41, "x.x...x. | x...x... | x.x...x. | x...x... | x.x.x.x. | x.....x. | x...x... | x.x.....");
        song.Tap(49, "x.x...x. | x...x... | x.x...x. | x...x... | x.x.x.x.");
        song.Tap(54, "x.....g. | x.....x. | x.x.x.x. | x.x...x. | x.x.o...");
        song.Finish(59);
    }
}
