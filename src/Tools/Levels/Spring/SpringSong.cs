namespace Segno.Tools;

/// <summary>
/// The garden level's song, a pop song. The refrain leaves a gap after each line, in which a cuckoo calls and everybody claps. Both verses begin alike.
/// At last a single note is held while the key changes below it, and the cuckoo is the first to sing in the new key.
/// </summary>
public sealed class SpringSong
{
    // The verse: leaps of a sixth, each followed by steps down.
    private const string Verse = "e5/4 c#6 b5/4. a/8 | b5/4 a e/2 | f#5/4 d6 c#/4. b5/8 | e6/4 d b5/2";
    private const string Upwards = "e5/4 c#6 b5/4. a/8 | b5/4 a c#6/2 | f#5/4 d6 c#/4. b5/8 | c#6/4 b5 a#/2";
    private const string Close = "c#6/4. b5/8 a/4 f# | b5/4. a/8 g#/4 e | a5/4. b/8 d6/4 b5 | c#6/2. r/4";

    // A note that knocks twice after each short run, and climbs to the refrain.
    private const string Rising = "f#5/8 a b/4 b c#6 | g#5/8 b c#6/4 c# d | a5/8 c#6 d/4 d/4. c#/8";

    // The refrain says its line three times and rests twice.
    private const string Line = "f#5/4. d6 c#/4", Lines = Line + " | b5/2 r | e5/4. c#6 b5/4 | a5/2 r | " + Line + " | b5/4. c#6/8 e/2";

    // The leap of the verse in the rhythm of the refrain. It wanders through other keys until it stands where the verse began.
    private const string Leaps = "c5/4. a g/8 f | g5/4 f e c | f5/4. d6 c/8 a5 | b5/4 a g/2";
    private const string Home = "a5/1 | b5/2. d6/8 b5 | e5/4. c#6 b5/4 | a#5/4 c#6 e c#";

    private readonly Song song = new("Spring", 140, "a b c# d e f# g#") { Hall = 1.6, Ring = 5.4 };
    private readonly Voice marimba, flute, bells, guitar, strings, bass, kick, drums, shaker;

    private SpringSong()
    {
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = 0, Dip = 4, Room = 0.18, Echo = 0.05, Air = 4, LowCut = 150 });
        flute = song.Add(new Voice(song, "flute", FontInstrument.Flute) { Level = -6, Dip = 4, Pan = -0.15, Room = 0.35, Echo = 0.12, LowCut = 250 });
        bells = song.Add(new Voice(song, "bells", FontInstrument.Glockenspiel) { Level = -9, Pan = 0.4, Room = 0.4, Echo = 0.2, LowCut = 600 });
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.SteelGuitar) { Level = -9, Pan = -0.35, Room = 0.15, Air = 3, LowCut = 120, Dip = 9 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -10.5, Air = 3, Pan = 0.2, Room = 0.35, LowCut = 180, Dip = 9 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -0.8, Room = 0.04, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0.5, Room = 0.02, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -2, Room = 0.1, Air = 3, Looseness = 2, LowCut = 110 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.Drums) { Level = -9.5, Pan = 0.45, Room = 0.1, Looseness = 3, LowCut = 900 });
    }

    public static Song Write()
    {
        var script = new SpringSong();
        script.Open();
        script.Verses();
        script.Refrain(21, 0, 0.86);
        script.Beat(21, 8);
        // After the first refrain, the cuckoo calls in minor and announces a cloud.
        script.song.Harmony.Write(script.song.Bar(27), "A | A Am");
        script.marimba.Play(27, "c#6/4. b5/8 a/2 | e5/4 c# e c", 0.86, under: Under.ChordTone);
        script.flute.Play(28, "e6/4 c# e c", 0.74);
        script.Shade();
        script.Sun();
        script.End();
        script.Form();
        return script.song;
    }

    // The marimba plays the first line of the refrain. Then the cuckoo calls.
    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "D | E | F#m7 | A/C# E7");
        marimba.Play(1, $"{Line} | b5/2 r", 0.86, under: Under.ChordTone).Play(2, "r/2 e5/4 c# | e5/2 c# | e5/4 c# b g#", 0.8);
        flute.Play(2, "r/2 e6/4 c# | e6/2 c# | e6/4 c# r/2", 0.86);
        guitar.Chords(1, 4, "x..x..x. | x..x.... | x..x..x. | x..xx.x.", 0.7, "e3", 2);
        bass.Bass(1, 4, "1--1--5- | 1--1.... | 1--1--5- | 1--11-1-", 0.82, "e1");
        kick.Hits(1, 4, Drum.Kick, "X..x..x.", 0.8);
        drums.Hits(1, 4, Drum.Snare, "....x... | ........", 0.7).Hits(2, 1, Drum.Clap, "....x.x.", 0.7);
        shaker.Hits(1, 4, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
    }

    private void Verses()
    {
        song.Harmony.Write(song.Bar(5), "A | A/C# | D | E7 | F#m | C#m7 | D E7 | A");
        marimba.Play(5, $"{Verse} | {Close}", 0.84);
        guitar.Broken(5, 8, "02132132", 0.68, "a3");
        bass.Bass(5, 8, "1...5...", 0.78, "e1");
        kick.Hits(5, 8, Drum.Kick, "x.......", 0.7);
        drums.Hits(5, 8, Drum.HighBlock, "....x...", 0.5);

        // The second verse answers upwards and leads to the refrain. The flute sings a lower voice.
        song.Harmony.Write(song.Bar(13), "A | A/C# | D | F#7/C#");
        // The cuckoo calls into the long notes of the verse.
        flute.Play(6, "r/2 e6/4 c#", 0.66).Play(8, "r/2 e6/4 c#", 0.66).Play(12, "r/2 e6/4 c#", 0.66)
            .Play(13, "a5/2 g# | e/4 f# a/2 | a5/2 f# | e5/2 c#", 0.7);
        marimba.Play(13, Upwards, 0.84);
        guitar.Broken(13, 4, "02132132", 0.66, "a3");
        bass.Bass(13, 4, "1.1.5...", 0.8, "e1");
        kick.Hits(13, 4, Drum.Kick, "x...x...", 0.74);
        drums.Hits(13, 4, Drum.HighBlock, "..x...x.", 0.5);
        shaker.Hits(5, 12, Drum.Shaker, "x.oxx.ox", 0.5);
        LeadUp(17, "d6/2. r/4");
    }

    private void LeadUp(int bar, string last, bool isInterrupted = false)
    {
        song.Harmony.Write(song.Bar(bar), "Bm7/D | C#m7/E | D/F# | E7sus4 E7");
        var tune = (isInterrupted ? Rising[..Rising.LastIndexOf('|')] + "| a5/8 c#6/8' r/2." : Rising) + " | " + last;
        flute.Play(bar, tune, 0.9);
        marimba.Play(bar, tune, 0.86);
        guitar.Chords(bar, 4, "x.x.x.x. | x.x.x.x. | x.x.x.x. | x---x---", 0.68, "e3");
        bass.Bass(bar, 4, "1.1.1.1. | 1.1.1.1. | 11111111 | 1---1...", 0.8, "e1");
        kick.Hits(bar, 3, Drum.Kick, "x.x.x.x.", 0.76).Hits(bar + 3, 1, Drum.Kick, "x...x...", 0.78);
        drums.Hits(bar, 3, Drum.Clap, "..x...x.", 0.6).Hits(bar + 3, 1, Drum.Clap, "x.......", 0.7);
    }

    // Plays six bars of the refrain, `shift` semitones higher. Bass and guitar rest in the gaps.
    private void Refrain(int bar, int shift, double loudness)
    {
        song.Harmony.Write(song.Bar(bar), shift == 0 ? "D | E | C#m7 | F#m7 | D | E7" : "F | G | Em7 | Am7 | F | G7");
        marimba.Play(bar, Lines, loudness, shift: shift, under: Under.ChordTone);
        flute.Play(bar + 1, "r/2 e6/4 c# | r/1 | r/2 e6/4 c#", 0.9, shift: shift);
        guitar.Chords(bar, 6, "x..x..x. | x..x.... | x..x..x. | x..x.... | x..x..x. | x..x..x.", 0.72, "e3", 2);
        bass.Bass(bar, 6, "1--1--5- | 1--1.... | 1--1--5- | 1--1.... | 1--1--5- | 1--1--5-", 0.84, "e1");
        drums.Hits(bar, 4, Drum.Clap, "........ | ....X.X.", 0.8).Hits(bar, 1, Drum.Crash, "x.......", 0.65);
    }

    private void Beat(int bar, int bars)
    {
        kick.Hits(bar, bars, Drum.Kick, "X..x..x. | X..x....", 0.8);
        drums.Hits(bar, bars, Drum.Snare, "....x... | ........", 0.74);
        shaker.Hits(bar, bars, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
    }

    // A cloud hides the sun. From the fourth bar on, the bass climbs by steps until the refrain is near.
    private void Shade()
    {
        guitar.Chords(27, 2, "x..x..x.", 0.7, "e3", 2);
        bass.Bass(27, 2, "1--1--5-", 0.82, "e1");
        song.Harmony.Write(song.Bar(29), "F | C/E | Dm7 | G | Fmaj7/A | G7/B | A/C# | F#7/C#");
        marimba.Play(29, $"{Leaps} | {Home}", 0.8);
        flute.Play(29, $"{Leaps} | {Home}", 0.72);
        guitar.Chords(29, 8, "..xx..xx", 0.6, "e3");
        strings.Play(33, "c4/1 | d4/1 | e4/1 | f#4/1", 0.62);
        bass.Bass(29, 3, "1--1----", 0.76, "d2").Bass(32, 5, "1--1----", 0.78, "e1");
        shaker.Hits(29, 8, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.42);
        kick.Hits(33, 4, Drum.Kick, "x..x....", 0.66);
        drums.Hits(29, 8, Drum.Rim, "....x...", 0.55);
        // The cuckoo interrupts the tune on its way to the refrain. The band plays on.
        LeadUp(37, "d6/4 d c#/8 b5/4 g#/8", isInterrupted: true);
        flute.Play(39, "r/2 e6/4 c#", 0.9);
        bells.Play(39, "r/2 e6/4 c#", 0.7);
        strings.Play(37, "f#4/1 | g#4 | a4 | a4/2 b", 0.7);
    }

    // The refrain returns. One note stays alone until the chord below it changes, and the refrain begins once more in C major.
    private void Sun()
    {
        Refrain(41, 0, 0.88);
        song.Harmony.Write(song.Bar(47), "A | C7");
        marimba.Play(47, "c#6/4. d/8 e/2", 0.88, under: Under.ChordTone);
        flute.Play(47, "r/2 e6/2+2 g/4 e", 0.86);
        strings.Play(47, "c#5&a4/1 | c5&bb4/1", 0.8);
        guitar.Chords(47, 2, "x...", 0.72, "e3");
        bass.Play(47, "a1/2 r | c2/1", 0.86);
        drums.Hits(48, 1, Drum.Clap, "....X.X.", 0.84);
        Beat(41, 6);
        Shine(41, 6);

        Refrain(49, 3, 0.9);
        // Everybody waits for the cuckoo, which is late.
        song.Harmony.Write(song.Bar(55), "Am7 | Am7");
        marimba.Play(55, "e6/4. d/8 c/4' r", 0.9, under: Under.ChordTone);
        flute.Play(56, "r/2 g6/4 e", 0.8);
        bells.Play(56, "r/2 g6/4 e", 0.6);
        guitar.Chords(55, 1, "x..xx...", 0.72, "e3", 2);
        bass.Bass(55, 1, "1--11...", 0.84, "e1");
        kick.Hits(55, 1, Drum.Kick, "X..xx...", 0.8);
        Beat(49, 6);
        Shine(49, 6);
        // The bells play the tune of the bridge above the refrain.
        bells.Play(49, "c6/4. a g/4 | g6/4 f b5/2 | b5/4. g6 d/4 | e6/4 d c/2 | c6/4. a g/4 | g6/2 d | e6/4. r r/4", 0.9);
    }

    private void Shine(int bar, int bars)
    {
        strings.Hold(bar, bars, 0.72, "c#4", 2);
        drums.Hits(bar, bars, Drum.OpenHat, ".x.x.x.x", 0.42);
        shaker.Hits(bar, bars, Drum.Tambourine, "..x...x.", 0.55);
    }

    // The line of the refrain leads home. After the last chord, only the cuckoo is left.
    private void End()
    {
        song.Harmony.Write(song.Bar(57), "F | G7 | C | C | C");
        marimba.Play(57, $"{Line} | b5/4. c#6/8 e/2", 0.92, shift: 3, under: Under.ChordTone).Play(59, "c6&e&g/4 r/2.", 0.88);
        flute.Play(59, "r/2 g6/4 e | r/2 g6/4 e", 0.7);
        guitar.Chords(57, 2, "x..x..x.", 0.74, "e3").Chords(59, 1, "x...", 0.72, "e3");
        bass.Bass(57, 2, "1--1--5-", 0.86, "e1").Bass(59, 1, "1...", 0.8, "e1");
        Beat(57, 2);
        kick.Hits(59, 1, Drum.Kick, "X...", 0.84);
        drums.Hits(59, 1, Drum.Crash, "x.......", 0.65).Hits(59, 1, Drum.Clap, "....x.x.", 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.86), (4.9, 0.86), (5, 0.81), (13, 0.83), (21, 0.85), (28.9, 0.85), (29, 0.76),
            (36, 0.78), (37, 0.79), (40.9, 0.87), (41, 0.88), (59, 0.88), (60, 0.78));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Theme, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(37, PhraseKind.Bridge, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(49, PhraseKind.Climax);
        song.Phrase(57, PhraseKind.Ending);

        song.Tap(2, "x...x... | x...x... | x.o.x...");
        song.Tap(5, "x...x... | x...x... | x...x... | x.o.x...");
        song.Tap(9, "x...x.x. | x...x.x. | x...x.x. | x.......");
        song.Tap(13, "x.x.x... | x.x.x... | x.x.x... | x.g.x...");
        song.Tap(17, "x.x.x.x. | x.x.x.x. | x.x.x... | x.......");
        song.Tap(21, "........ | x...x... | x..x..x. | x...x.x.");
        song.Tap(25, "x..x..x. | x...g... | x...g... | x...x...");
        song.Tap(29, "x..x.... | x...x.o. | x..x.... | x...g...");
        song.Tap(33, "x....... | x.....o. | x..x..x. | x...x...");
        song.Tap(37, "........ | x...x... | x...x.x. | x.x.x...");
        song.Tap(41, "x..x..x. | x...x.x. | x..x..x. | x...x.x.");
        song.Tap(45, "x..x..x. | x...x... | x...g... | x...x.x.");
        song.Tap(49, "x..x..x. | x...x.x. | x..x..x. | x...x.x.");
        song.Tap(53, "x..x..x. | x...g... | x...x... | ....x...");
        song.Tap(57, "x..x..x. | x...x...");
        song.Finish(59);
    }
}
