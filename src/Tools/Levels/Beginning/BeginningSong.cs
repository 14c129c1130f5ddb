namespace Segno.Tools;

/// <summary>
/// The song of the paper hills: a question, and answers that reach higher each time. All answers stop on the leading note, until the last one ends on the
/// tonic.
/// </summary>
public sealed class BeginningSong
{
    private const string Walk = "D | A/C# | G/B | A";
    private const string Question = "a4/4. d5/8 f#/4 e | c#5/2 a4 | b4/4. d5/8 g/4 f# | e5/2. r/4";

    private readonly Song song = new("Beginning", 100, "d e f# g a b c#") { Hall = 2.4, Ring = 5.2 };
    private readonly Voice piano, hand, bells, violins, marimba, bass, kick, drums, shaker;

    private BeginningSong()
    {
        piano = song.Add(new Voice(song, "piano", FontInstrument.Piano) { Room = 0.22, Echo = 0.06, Air = 5 });
        hand = song.Add(new Voice(song, "left hand", FontInstrument.Piano) { Level = -9, Pan = -0.1, Room = 0.2, HasPedal = true, Dip = 3, Air = 2 });
        bells = song.Add(new Voice(song, "bells", FontInstrument.MusicBox) { Level = -8, Pan = 0.35, Room = 0.4, Echo = 0.3, LowCut = 300 });
        violins = song.Add(new Voice(song, "violins", FontInstrument.Strings) { Level = -8, Pan = -0.25, Room = 0.35, LowCut = 180, Dip = 2 });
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
        script.Talk();
        script.Doubt();
        script.Arrive();
        script.End();
        script.Form();
        return script.song;
    }

    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "D | D A | Bm7 | G A");
        piano.Play(1, "a4/2 d5 | f#5/2 e | a4/2 d5 | g5/2 f#/4 e", 0.76);
        hand.Broken(1, 4, "0-2-4-2-", 0.55, "a2", fromBass: true);
        bells.Play(3, "r/1 | r/2. a5/8 b", 0.6);
    }

    // The question reaches g5, the first answer a5. A soft kick drum and rim clicks join with the answer.
    private void Theme()
    {
        song.Harmony.Write(song.Bar(5), $"{Walk} | D/F# | Em7 | G A | A");
        piano.Play(5, Question, 0.8).Play(9, "r/8 d5 e f# a/2 | g5/4. e/8 b4/2 | r/8 b4 c#5 d f#/4 e | c#5/2. r/4", 0.8);
        hand.Broken(5, 8, "02342432", 0.58, "a2", fromBass: true);
        bass.Bass(5, 8, "1-------", 0.76, "a1");
        bells.Play(8, "r/2 a5/8 e6 c# a5", 0.6);
        shaker.Hits(7, 6, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
        kick.Hits(9, 4, Drum.Kick, "x... .... x... ....", 0.72);
        drums.Hits(9, 4, Drum.Rim, "....x... ....x...", 0.6);
    }

    // Question and answer follow each other faster. The answers reach b5 and c#6.
    private void Talk()
    {
        song.Harmony.Write(song.Bar(13), "D | A7/C# | G | A | Em7 | Bm7 | F#m7 | G A7");
        piano.Play(13, "a4/4. d5/8 f#/4 a | g5/2 e/4 c# | e5/8 e f# g b/4 g | a5/4. f#/8 e/4 c#", 0.8, under: Under.ChordTone)
            .Play(17, "b4/4 e5 g b | a5/2 f#/4 d | f#5/8 f# g a c#6/2 | b5/4 g/8 e c#/2", 0.82, under: Under.ChordTone);
        marimba.Broken(13, 8, "0.21.321 | 0.21.324", 0.62, "a3");
        bass.Bass(13, 8, "1-.15-.1 | 1-.15-1a", 0.8, "a1");
        violins.Play(17, "g4/1 | f#4/1 | e4/1 | d4/2 c#", 0.6);
        kick.Hits(13, 8, Drum.Kick, "X... ..x. x... ....", 0.78);
        drums.Hits(13, 8, Drum.Snare, "....x... ....x...", 0.66).Hits(13, 8, Drum.ClosedHat, "x.o. x.o. x.o. x.oo", 0.5);
        shaker.Hits(13, 8, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55);
    }

    // The question in minor, with bells. The answer sinks instead of rising.
    private void Doubt()
    {
        song.Harmony.Write(song.Bar(21), "Bm | F#m/A | Em/G | F#7 | G | Gm6 | D/A | A7sus4 A7");
        const string minor = "f#4/4. b/8 d5/4 c# | a4/2 f# | g4/4. b/8 e5/4 d | c#5/2 a#4/4 c#5";
        marimba.Broken(21, 2, "0.21.321", 0.56, "a3");
        piano.Play(21, minor, 0.8).Play(25, "g5/2. f#/8 e | e5/4. d/8 bb4/2 | a4/4 d5 f# a | g5/4. f#/8 e/4 c#", 0.82);
        bells.Play(21, minor, 0.72, shift: 12);
        hand.Broken(21, 8, "0-2-3-4-", 0.55, "a2", fromBass: true);
        violins.Play(25, "b4/1 | bb4/1 | f#4/2 a | b4/2 c#5", 0.66);
        bass.Bass(21, 7, "1-------", 0.74, "a1").Bass(28, 1, "1-1-111.", 0.8, "a1");
        kick.Hits(25, 3, Drum.Kick, "x... .... x... ....", 0.6).Hits(28, 1, Drum.Kick, "x... x... x.x. ....", 0.76);
        drums.Hits(28, 1, Drum.Snare, "o.o. o.o. xoxx X...", 0.72);
        song.Add(new Voice(song, "rise", new SynthInstrument(Patch.Rise)) { Level = -14, Room = 0.3, LowCut = 300, Looseness = 0 })
            .Add(song.Bar(27.75), song.BarLength * 19 / 16, 60, 0.7);
    }

    // The last answer repeats the steps of all others, a5, b5 and c#6, and ends on d6.
    private void Arrive()
    {
        song.Harmony.Write(song.Bar(29), "D | A/C# | G/B | C | D/F# | G | A | D");
        piano.Play(29, "a4/4. d5/8 f#/4 e | c#5/2 a4 | b4/4. d5/8 g/4 f# | e5/4 g c6 g", 0.86, under: Under.Octave)
            .Play(33, "d5/8 d e f# a/2 | e5/8 e f# g b/2 | f#5/8 f# g a c#6/2 | d6/2 a5/4 f#", 0.88, under: Under.ChordTone);
        hand.Broken(29, 8, "02342432", 0.6, "a2", fromBass: true);
        violins.Play(29, "f#5/1 | e5/1 | d5/1 | c5/2 e | f#5/1 | g5/1 | a5/2 g | f#5/1", 0.72);
        marimba.Broken(31, 6, "0.21.321 | 0.21.324", 0.62, "a3");
        bells.Play(36, "r/4 a5/8 d6 f# a d6 f#", 0.7);
        bass.Bass(29, 8, "1-.15-.1 | 1-.15-1a", 0.84, "a1");
        kick.Hits(29, 8, Drum.Kick, "X... ..x. x... ..x.", 0.84);
        drums.Hits(29, 8, Drum.Snare, "....X... ....X...", 0.74)
            .Hits(33, 4, Drum.Clap, "....x... ....x...", 0.6)
            .Hits(29, 8, Drum.ClosedHat, "xoxo xoxo xoxo xoxx", 0.52)
            .Hits(29, 1, Drum.Crash, "x...............", 0.8).Hits(36, 1, Drum.Crash, "x...............", 0.8);
        shaker.Hits(29, 8, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.6);
    }

    private void End()
    {
        song.Harmony.Write(song.Bar(37), "G | Gm6 | D | D");
        piano.Play(37, "b4/4. d5/8 g/4 f# | e5/4. d/8 bb4/2 | a4/4. d5/8 f#/2 | d4&a&d5/1", 0.8);
        hand.Broken(37, 3, "0-2-3-4-", 0.55, "a2", fromBass: true);
        violins.Play(37, "b4/1 | bb4/1 | a4/1 | a4/1", 0.55);
        bells.Play(39, "r/1 | r/4 a5/8 d6 f#/2", 0.55);
        bass.Bass(37, 4, "1-------", 0.78, "a1");
        kick.Hits(37, 2, Drum.Kick, "X... .... x... ....", 0.76);
        drums.Hits(37, 2, Drum.Rim, "....x... ....x...", 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.78), (5, 0.78), (9, 0.8), (13, 0.82), (20, 0.85), (21, 0.76),
            (25, 0.79), (28.9, 0.85), (29, 0.86), (36, 0.9), (36.9, 0.88), (37, 0.78), (40, 0.7));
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
        song.Tap(9, "..x.x... | x..gx... | ..x.x.x. | x.......");
        song.Tap(13, "....x.x. | x..gx.x. | x.x.x.x. | x..xx.x.");
        song.Tap(17, "x.x.x.x. | x..gx.x. | x.x.x... | x...o...");
        song.Tap(21, "x...x.x. | x...x... | x...x.g. | x...x.x.");
        song.Tap(25, "......x. | x..ox... | x.x.x.x. | x..xx.x.");
        song.Tap(29, "x..xx.x. | x..gx... | x..xx.x. | x.x.x.x.");
        song.Tap(33, "x.x.x... | x.x.x... | x.x.x... | x...x...");
        song.Tap(37, "x..gx.x. | x..xx...");
        song.Finish(39);
    }
}
