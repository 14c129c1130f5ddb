namespace Segno.Tools;

/// <summary>The first song that a player meets: a piano tune over a bass that walks down, warm and plain.</summary>
public static class BeginningSong
{
    private const string Walk = "D | A/C# | G/B | A | D/F# | Em7 | G A | D";

    private const string Tune =
        "a4/4. d5/8 f#/4 e | c#5/4. b4/8 a/2 | b4/4. d5/8 g/4 f# | e5/2. r/4 |" +
        "a5/4. f#/8 d/4 f# | g5/4. f#/8 e/4 d | b4/4. d5/8 c#/4 e | d5/2. r/4";

    private const string Dance =
        "f#5/4 f#/8 e d/4 a4 | e5/4 e/8 d c#/4 a4 | d5/4 d/8 f# g/4 d | e5/4. f#/8 e/4 c# |" +
        "f#5/4 f#/8 g a/4 d | b5/4 a/8 g f#/4 e | g5/4 f#/8 e e/4 c# | d5/2. r/4";

    private const string Turn =
        "f#5/2. e/8 d | e5/2 c# | d5/2. b4/8 d5 | a4/2 d5/4 f# |" +
        "g5/2. f#/8 e | e5/4. d/8 bb4/2 | a4/4 d5 f# a | g5/4. f#/8 e/4 c#";

    public static Song Write()
    {
        var song = new Song("Beginning", 100, "d e f# g a b c#") { Hall = 2.4, Ring = 5.2 };
        song.Harmony.Write(song.Bar(1), "D | A/C# | G/B | A");
        song.Harmony.Write(song.Bar(5), Walk);
        song.Harmony.Write(song.Bar(13), Walk);
        song.Harmony.Write(song.Bar(21), "Bm7 | F#m7 | G | D/F# | Em7 | Gm6 | D/A | A7sus4 A7");
        song.Harmony.Write(song.Bar(29), "D | A/C# | G/B | A | D/F# | Em7 | G A | Bm7");
        song.Harmony.Write(song.Bar(37), "G | Gm6 | D | D");
        song.Dynamics((1, 0.84), (5, 0.86), (12, 0.89), (13, 0.93), (20, 0.95), (21, 0.84), (25, 0.88), (28.9, 0.98), (29, 1), (36.9, 1), (37, 0.86), (40, 0.76));

        Melody(song);
        Chords(song);
        Bass(song);
        Drums(song);
        Form(song);
        return song;
    }

    private static void Melody(Song song)
    {
        var piano = song.Add(new Voice(song, "piano", FontInstrument.Piano) { Room = 0.22, Echo = 0.06, Air = 2 });
        piano.Play(1, "a4/2 d5 | c#5/2 a4 | b4/2 d5 | e5/2 a4/4 b4", 0.74);
        piano.Play(5, Tune, 0.8);
        piano.Play(13, Dance, 0.8, under: Under.ChordTone);
        piano.Play(21, Turn, 0.8);
        piano.Play(29, Tune, 0.86, shift: 12, under: Under.Octave);
        piano.Play(37, "g4&b/4. d5/8 g/4 d | e5/4. d/8 bb4/2 | f#4&a/4. d5/8 f#/4 e | d4&a&d5/1", 0.8);

        // A touch of glass on the tune, once it is known.
        var glass = song.Add(new Voice(song, "glass", new SynthInstrument(Patch.Glass)) { Level = -12, Pan = 0.2, Room = 0.4, Echo = 0.2, LowCut = 300, Looseness = 0 });
        glass.Play(9, Tune[(Tune.IndexOf("|a5") + 1)..], 0.6, shift: 12);
        glass.Play(13, Dance, 0.65, shift: 12);
        glass.Play(29, Dance, 0.75, shift: 12);

        // Small bells answer where the tune rests.
        var bells = song.Add(new Voice(song, "bells", FontInstrument.MusicBox) { Level = -8, Pan = 0.35, Room = 0.4, Echo = 0.3, LowCut = 300 });
        bells.Play(4, "r/2. a5/8 b", 0.6);
        bells.Play(8, "r/4 a5/8 e6 c# a5 b a", 0.62);
        bells.Play(12, "r/4 f#5/8 a d6/4 a5", 0.65);
        bells.Play(21, Turn[..Turn.IndexOf("|g5")], 0.72, shift: 12);
        bells.Play(32, "r/4 e6/8 c# a5 c#6 e a", 0.7);
        bells.Play(39, "r/1 | r/4 a5/8 d6 f#/2", 0.55);

        // The violins carry the climax with a slow line of their own.
        var violins = song.Add(new Voice(song, "violins", FontInstrument.Strings) { Level = -5, Pan = -0.25, Room = 0.35, LowCut = 180 });
        violins.Play(17, "r/2 f#4/2 | g4/1 | b4/2 a | a4/1", 0.6);
        violins.Play(25, "b4/1 | bb4/1 | f#4/2 a | b4/2 c#5", 0.66);
        violins.Play(29, "d5/2. c#5/4 | e5/2 a4/4 c#5 | d5/2. b4/4 | c#5/2 e | f#5/2. d/4 | e5/2 b4 | d5/2 c# | d5/1", 0.78, under: Under.ChordTone);
        violins.Play(37, "d5/1 | d5/2 bb4 | a4/1 | a4/1", 0.55);
    }

    private static void Chords(Song song)
    {
        var hand = song.Add(new Voice(song, "left hand", FontInstrument.Piano) { Level = -8, Pan = -0.1, Room = 0.2, HasPedal = true });
        hand.Broken(3, 2, "0-2-4-2-", 0.55, "a2", fromBass: true);
        hand.Broken(5, 8, "02342432", 0.6, "a2", fromBass: true);
        hand.Broken(21, 8, "0-2-3-4-", 0.55, "a2", fromBass: true);
        hand.Broken(29, 8, "02342432", 0.64, "a2", fromBass: true);
        hand.Broken(37, 3, "0-2-4---", 0.55, "a2", fromBass: true);

        var pad = song.Add(new Voice(song, "pad", new SynthInstrument(Patch.WarmPad)) { Level = -11, Room = 0.35, LowCut = 160, Duck = 0.4, Looseness = 0 });
        pad.Hold(1, 40, 0.7, "f#3");

        var marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = -7, Pan = 0.3, Room = 0.2, LowCut = 150 });
        marimba.Broken(13, 8, "0.21.321 | 0.21.324", 0.62, "a3");
        marimba.Broken(29, 8, "02132132 | 02132435", 0.66, "a3");

        var pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -9, Pan = -0.35, Room = 0.3, LowCut = 120 });
        pizzicato.Chords(9, 4, "..x...x.", 0.62, "d4");
        pizzicato.Chords(13, 8, "..x...x. | ..x...xx", 0.66, "d4");
        pizzicato.Chords(29, 8, "..x...x. | ..x...xx", 0.7, "d4");

        // A low singer moves while the tune stands still.
        var cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -6, Pan = 0.15, Room = 0.32, LowCut = 80 });
        cello.Play(15, "r/1 | r/4 a3/4 b c#4 | d4/2 a3 | b3/2 e4 | d4/2 e | d4/4 c#/8 b3 a/2", 0.68);
        cello.Play(21, "d4/2. c#4/8 b3 | c#4/2 a3 | b3/2. g3/8 a | a3/2 f# | g3/2 b | bb3/2 d4 | d4/2 f# | e4/2 c#", 0.74);
        cello.Play(29, "f#3/2 a | a3/2 e4 | d4/2 b3 | c#4/4 b3 a e | a3/2 d4 | e4/2 b3 | b3/2 e4 | d4/1", 0.72);
        cello.Play(37, "d4/1 | d4/2 bb3 | a3/1 | f#3/1", 0.64);
    }

    private static void Bass(Song song)
    {
        var bass = song.Add(new Voice(song, "bass", FontInstrument.FingerBass) { Level = -3, Room = 0.03, LowCut = 35, Duck = 0.35 });
        bass.Bass(5, 4, "1-------", 0.74, "a1");
        bass.Bass(9, 4, "1--15--- | 1-----a-", 0.76, "a1");
        bass.Bass(13, 8, "1-.15-.1 | 1-.15-1a", 0.8, "a1");
        bass.Bass(21, 7, "1-------", 0.74, "a1");
        bass.Bass(28, 1, "1-1-111.", 0.8, "a1");
        bass.Bass(29, 7, "1-.15-81 | 1-.1581a", 0.84, "a1");
        bass.Bass(36, 5, "1-------", 0.78, "a1");
    }

    private static void Drums(Song song)
    {
        var kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0, Room = 0.02, LowCut = 30, Looseness = 0 });
        kick.Hits(9, 4, Drum.Kick, "x... .... x... .... | x... .... x... ..o.", 0.72);
        kick.Hits(13, 7, Drum.Kick, "X... ..x. x... .... | X... ..x. x... ..o.", 0.78);
        kick.Hits(20, 1, Drum.Kick, "X... ..x. x... ....", 0.78);
        kick.Hits(25, 3, Drum.Kick, "x... .... .... ....", 0.74);
        kick.Hits(28, 1, Drum.Kick, "x... x... x.x. ....", 0.76);
        kick.Hits(29, 7, Drum.Kick, "X... ..x. x..x .... | X... ..x. x... ..x.", 0.84);
        kick.Hits(36, 2, Drum.Kick, "X... .... .... ....", 0.84);

        var drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -4, Room = 0.12, Looseness = 2, LowCut = 120 });
        drums.Hits(9, 4, Drum.Rim, "....x... ....x...", 0.6);
        drums.Hits(13, 7, Drum.Snare, "....x... ....x... | ....x... ....x..o", 0.66);
        drums.Hits(20, 1, Drum.Snare, "....x... .... oxxX", 0.7);
        drums.Hits(20, 1, Drum.MidTom, ".... .... x.x. ....", 0.7);
        drums.Hits(28, 1, Drum.Snare, "o.o. o.o. xoxx X...", 0.72);
        drums.Hits(29, 7, Drum.Snare, "....X... ....X..o | ....X..o ....X...", 0.74);
        drums.Hits(29, 7, Drum.Clap, "....x... ....x...", 0.6);
        drums.Hits(13, 7, Drum.ClosedHat, "x.o. x.o. x.o. x.oo", 0.5);
        drums.Hits(29, 7, Drum.ClosedHat, "xoxo xoxo xoxo xo.. | xoxo xoxo xoxo xoxx", 0.54);
        drums.Hits(29, 7, Drum.OpenHat, "........ ......x. | ................", 0.5);
        drums.Hits(13, 1, Drum.Crash, "x...............", 0.6);
        drums.Hits(29, 1, Drum.Crash, "x...............", 0.8);
        drums.Hits(33, 1, Drum.Crash, "x...............", 0.66);
        drums.Hits(36, 1, Drum.Crash, "x...............", 0.66);

        var shaker = song.Add(new Voice(song, "shaker", FontInstrument.Drums) { Level = -15, Pan = 0.4, Room = 0.1, Looseness = 3, LowCut = 900 });
        shaker.Hits(5, 16, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
        shaker.Hits(25, 3, Drum.Shaker, "o.x. o.x. o.x. o.x.", 0.5);
        shaker.Hits(29, 8, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.6);

        var air = song.Add(new Voice(song, "rise", new SynthInstrument(Patch.Rise)) { Level = -14, Room = 0.3, LowCut = 300, Looseness = 0 });
        air.Add(song.Bar(27.75), song.BarLength * 19 / 16, 60, 0.7);
    }

    private static void Form(Song song)
    {
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(9, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(17, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Bridge);
        song.Phrase(25, PhraseKind.Bridge, crown: true);
        song.Phrase(29, PhraseKind.Climax);
        song.Phrase(33, PhraseKind.Climax);
        song.Phrase(37, PhraseKind.Ending);

        // Half bars first, then the tune's own beat without its short note, then all of it.
        song.Tap(2, "x...x... | x...x... | x...x...");
        song.Tap(5, "x...x.x. | x...x... | x..gx.x. | x.......");
        song.Tap(9, "x..xx.x. | x..gx.x. | x..xx.x. | x.......");
        song.Tap(13, "....x.x. | x..gx.x. | x.x.x.x. | x..xx.x.");
        song.Tap(17, "x.x.x.x. | x..gx.x. | x.xxx.x. | x...g...");
        song.Tap(21, "x.....x. | x...x... | x.....g. | x...x.x.");
        song.Tap(25, "......x. | x..gx... | x.x.x.x. | x..xx.x.");
        song.Tap(29, "x..xx.x. | x..gx... | x..xx.x. | x.x.x.x.");
        song.Tap(33, "x..xx.x. | x..gx.x. | x..xx.x. | x...x...");
        song.Tap(37, "x..gx.x. | x..xx...");
        song.Finish(39);
    }
}
