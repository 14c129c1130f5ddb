namespace Segno.Tools;

/// <summary>The song of the paper hills, with a simple piano tune.</summary>
public sealed class BeginningSong
{
    private const string Walk = "D | A/C# | G/B | A | D/F# | Em7 | G A | D";

    private const string Tune = "a4/4. d5/8 f#/4 e | c#5/4. b4/8 a/2 | b4/4. d5/8 g/4 f# | e5/2. r/4";
    private const string Answer = "a5/4. f#/8 d/4 f# | g5/4. f#/8 e/4 d | b4/4. d5/8 c#/4 e | d5/2. r/4";
    private const string Dance = "f#5/4 f#/8 e d/4 a4 | e5/4 e/8 d c#/4 a4 | d5/4 d/8 f# g/4 d | e5/4. f#/8 e/4 c#";
    private const string Turn = "f#5/2. e/8 d | e5/2 c# | d5/2. b4/8 d5 | a4/2 d5/4 f#";
    private const string Return = "g5/2. f#/8 e | e5/4. d/8 bb4/2 | a4/4 d5 f# a | g5/4. f#/8 e/4 c#";

    private readonly Song song = new("Beginning", 100, "d e f# g a b c#") { Hall = 2.4, Ring = 5.2 };
    private readonly Voice piano, hand, bells, violins, marimba, bass, kick, drums, shaker;

    private BeginningSong()
    {
        piano = song.Add(new Voice(song, "piano", FontInstrument.Piano) { Room = 0.22, Echo = 0.06, Air = 5 });
        hand = song.Add(new Voice(song, "left hand", FontInstrument.Piano) { Level = -9, Pan = -0.1, Room = 0.2, HasPedal = true, Dip = 3, Air = 2 });
        bells = song.Add(new Voice(song, "bells", FontInstrument.MusicBox) { Level = -8, Pan = 0.35, Room = 0.4, Echo = 0.3, LowCut = 300 });
        violins = song.Add(new Voice(song, "violins", FontInstrument.Strings) { Level = -7, Pan = -0.25, Room = 0.35, LowCut = 180, Dip = 2 });
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = -8, Pan = 0.3, Room = 0.2, LowCut = 150, Dip = 3 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.FingerBass) { Level = -0.5, Room = 0.03, LowCut = 35, Duck = 0.35 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 2.5, Room = 0.02, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -4, Room = 0.12, Looseness = 2, LowCut = 120 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.Drums) { Level = -14, Pan = 0.4, Room = 0.1, Looseness = 3, LowCut = 900 });
    }

    public static Song Write()
    {
        var script = new BeginningSong();
        script.Open();
        script.Theme();
        script.Dancing();
        script.Bridge();
        script.Climax();
        script.End();
        script.Form();
        return script.song;
    }

    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "D | A/C# | G/B | A");
        piano.Play(1, "a4/2 d5 | c#5/2 a4 | b4/2 d5 | e5/2 a4/4 b4", 0.74);
        hand.Broken(3, 2, "0-2-4-2-", 0.55, "a2", fromBass: true);
        bells.Play(4, "r/2. a5/8 b", 0.6);
    }

    // Plays the tune over broken chords. A soft kick drum and rim clicks join in its second half.
    private void Theme()
    {
        song.Harmony.Write(song.Bar(5), Walk);
        piano.Play(5, Tune, 0.8).Play(9, Answer, 0.8);
        hand.Broken(5, 8, "02342432", 0.6, "a2", fromBass: true);
        bass.Bass(5, 8, "1-------", 0.76, "a1");
        bells.Play(8, "r/4 a5/8 e6 c# a5 b a", 0.62).Play(12, "r/4 f#5/8 a d6/4 a5", 0.65);
        shaker.Hits(5, 8, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
        kick.Hits(9, 4, Drum.Kick, "x... .... x... ....", 0.72);
        drums.Hits(9, 4, Drum.Rim, "....x... ....x...", 0.6);
    }

    private void Dancing()
    {
        song.Harmony.Write(song.Bar(13), Walk[..Walk.IndexOf("| D/F#")]);
        piano.Play(13, Dance, 0.8, under: Under.ChordTone);
        marimba.Broken(13, 4, "0.21.321 | 0.21.324", 0.62, "a3");
        bass.Bass(13, 4, "1-.15-.1 | 1-.15-1a", 0.8, "a1");
        kick.Hits(13, 4, Drum.Kick, "X... ..x. x... ....", 0.78);
        drums.Hits(13, 4, Drum.Snare, "....x... ....x...", 0.66).Hits(13, 4, Drum.ClosedHat, "x.o. x.o. x.o. x.oo", 0.5);
        shaker.Hits(13, 4, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
        song.Again(13, 4, at: 17);
        drums.Hits(20, 1, Drum.MidTom, "........ ..x.x.xx", 0.7);
    }

    // Plays a calm tune on the piano, together with bells in the first half and violins in the second.
    private void Bridge()
    {
        song.Harmony.Write(song.Bar(21), "Bm7 | F#m7 | G | D/F# | Em7 | Gm6 | D/A | A7sus4 A7");
        piano.Play(21, Turn, 0.8).Play(25, Return, 0.82);
        hand.Broken(21, 8, "0-2-3-4-", 0.55, "a2", fromBass: true);
        bells.Play(21, Turn, 0.72, shift: 12);
        violins.Play(25, "b4/1 | bb4/1 | f#4/2 a | b4/2 c#5", 0.66);
        bass.Bass(25, 3, "1-------", 0.74, "a1").Bass(28, 1, "1-1-111.", 0.8, "a1");
        kick.Hits(28, 1, Drum.Kick, "x... x... x.x. ....", 0.76);
        drums.Hits(28, 1, Drum.Snare, "o.o. o.o. xoxx X...", 0.72);
        song.Add(new Voice(song, "rise", new SynthInstrument(Patch.Rise)) { Level = -14, Room = 0.3, LowCut = 300, Looseness = 0 })
            .Add(song.Bar(27.75), song.BarLength * 19 / 16, 60, 0.7);
    }

    // Plays the first half of the tune of `Theme` twice, with more instruments.
    private void Climax()
    {
        song.Harmony.Copy(song.Bar(5), 4 * song.BarLength, song.Bar(29));
        piano.Play(29, Tune, 0.82, shift: 12, under: Under.Octave);
        hand.Broken(29, 4, "02342432", 0.6, "a2", fromBass: true);
        violins.Play(29, "d5/2. c#5/4 | e5/2 a4/4 c#5 | d5/2. b4/4 | c#5/2 e", 0.76);
        marimba.Broken(29, 4, "0.21.321 | 0.21.324", 0.62, "a3");
        bells.Play(32, "r/4 e6/8 c# a5 c#6 e a", 0.7);
        bass.Bass(29, 4, "1-.15-.1 | 1-.15-1a", 0.84, "a1");
        kick.Hits(29, 4, Drum.Kick, "X... ..x. x... ..x.", 0.84);
        drums.Hits(29, 4, Drum.Snare, "....X... ....X...", 0.74)
            .Hits(29, 4, Drum.Clap, "....x... ....x...", 0.6)
            .Hits(29, 4, Drum.ClosedHat, "xoxo xoxo xoxo xoxx", 0.52);
        shaker.Hits(29, 4, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.6);
        song.Again(29, 4, at: 33);
        drums.Hits(29, 1, Drum.Crash, "x...............", 0.8);
    }

    // Ends with parts of the tunes of `Theme` and `Bridge`.
    private void End()
    {
        song.Harmony.Write(song.Bar(37), "G | Gm6 | D | D");
        piano.Play(37, "b4/4. d5/8 g/4 f# | e5/4. d/8 bb4/2 | a4/4. d5/8 f#/4 e | d4&a&d5/1", 0.8);
        hand.Broken(37, 3, "0-2-3-4-", 0.55, "a2", fromBass: true);
        violins.Play(37, "b4/1 | bb4/1 | a4/1 | a4/1", 0.55);
        bells.Play(39, "r/1 | r/4 a5/8 d6 f#/2", 0.55);
        bass.Bass(37, 4, "1-------", 0.78, "a1");
        kick.Hits(37, 1, Drum.Kick, "X... .... .... ....", 0.84);
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (5, 0.8), (12, 0.82), (13, 0.84), (20, 0.85), (21, 0.76),
            (25, 0.78), (28.9, 0.85), (29, 0.86), (36.9, 0.86), (37, 0.78), (40, 0.7));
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

        song.Tap(2, "x...x... | x.o.x... | x...x...");
        song.Tap(5, "x...x.x. | x...x... | x..ox.x. | x.......");
        song.Tap(9, "x...x.x. | x..gx.x. | x...x.x. | x.......");
        song.Tap(13, "....x.x. | x..gx.x. | x.x.x.x. | x..xx.x.");
        song.Tap(17, "x.x.x.x. | x..gx.x. | x.xxx.x. | x...o...");
        song.Tap(21, "x.....x. | x...x... | x.....g. | x...x.x.");
        song.Tap(25, "......x. | x..ox... | x.x.x.x. | x..xx.x.");
        song.Tap(29, "x..xx.x. | x..gx... | x..xx.x. | x.x.x.x.");
        song.Tap(33, "x..xx.x. | x...x.x. | x..xx.x. | x...x...");
        song.Tap(37, "x..gx.x. | x..xx...");
        song.Finish(39);
    }
}
