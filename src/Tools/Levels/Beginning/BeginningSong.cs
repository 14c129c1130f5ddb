namespace Segno.Tools;

/// <summary>
/// The song of the paper hills. The piano sings one line twice, a question and its answer. Then one long line climbs away from it, up to the question turned
/// upside down. Where the loudest place is expected, the piano is left alone with the answer.
/// </summary>
public sealed class BeginningSong
{
    private const string Question = "a4/4. d5/8 f#/4 e | c#5/2 a4 | b4/4. d5/8 g/4 f# | e5/2. a4/8 c#5";

    private readonly Song song = new("Beginning", 100, "d e f# g a b c#") { Hall = 2.4, Ring = 5.2 };
    private readonly Voice piano, hand, bells, violins, bass, kick, drums, shaker;

    private BeginningSong()
    {
        piano = song.Add(new Voice(song, "piano", FontInstrument.Piano) { Room = 0.22, Echo = 0.06, Air = 5 });
        hand = song.Add(new Voice(song, "left hand", FontInstrument.Piano) { Level = -9, Pan = -0.1, Room = 0.2, HasPedal = true, Dip = 3, Air = 2 });
        bells = song.Add(new Voice(song, "bells", FontInstrument.MusicBox) { Level = -8, Pan = 0.35, Room = 0.4, Echo = 0.3, LowCut = 300 });
        violins = song.Add(new Voice(song, "violins", FontInstrument.Strings) { Level = -5.5, Pan = -0.25, Room = 0.35, LowCut = 180, Dip = 2 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.FingerBass) { Level = -0.5, Room = 0.03, LowCut = 35, Duck = 0.35 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 2.5, Room = 0.02, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -4, Room = 0.12, Looseness = 2, LowCut = 120 });
        shaker = song.Add(new Voice(song, "shaker", FontInstrument.Drums) { Level = -14, Pan = 0.4, Room = 0.1, Looseness = 3, LowCut = 900 });
    }

    public static Song Write()
    {
        var script = new BeginningSong();
        script.Ask();
        script.Climb();
        script.Answer();
        script.Accompany();
        script.Form();
        return script.song;
    }

    // The answer is heard first. Then the question comes with its answer, and both come again. The second time, the bass walks down below the question,
    // from f# to b.
    private void Ask()
    {
        song.Harmony.Write(song.Bar(1), "D | Em7 | A7/E | D/F#");
        piano.Play(1, "d5/4 e/8 f# a/2 | g5/4. e/8 b4/2 | c#5/4 d/8 e g/2 | f#5/4. d/8 a4/2", 0.78);

        song.Harmony.Write(song.Bar(5), "D | A/E | G | A | D/F# | Em7 | G A | Bm Bm/A");
        piano.Play(5, Question, 0.8).Play(9, "d5/4 e/8 f# a/2 | g5/4. e/8 b4/2 | r/8 b4 c#5 d f#/4 e | d5/2. d/8 e", 0.8);

        song.Harmony.Write(song.Bar(13), "D/F# | A/E | G/D | A/C# | Bm7 | Em7 | G A | D");
        piano.Play(13, Question, 0.84).Play(17, "d5/4 e/8 f# a/4 f# | g5/4. e/8 b4/4 d5 | b4/4 c#5/8 d f#/4 e | d5/4 e f#/2", 0.84);
    }

    // The long line rises by steps and twice falls back to a. From its summit, each leap of the question goes the other way.
    private void Climb()
    {
        song.Harmony.Write(song.Bar(21), "Bm | D/A | G | D/F# | G | Gm6 | D/A | Bm | D | G | A | C");
        piano.Play(21, "b4/2 b/4 c#5 | d5/2 a4 | d5/2 d/4 e | f#5/2 a4", 0.84)
            .Play(25, "g5/2. f#/8 e | e5/4. d/8 bb4/2 | a4/4 d5 f# a | b5/4. a/8 b/4 c#6", 0.88)
            .Play(29, "d6/4. a5/8 f#/4 g | b5/2 d6 | c#6/4. a5/8 e/4 f# | g5/2 e/4 g", 0.94);
        bells.Play(21, "f#6/2 f#5 | a d6 | b5 g6 | a5 d6", 0.74);
        violins.Play(21, "f#4/1 | f# | g | f#", 0.6).Play(25, "b4/1 | bb | f#4/2 a | d5/1", 0.68).Play(29, "a4/2 d5 | d5 b4 | e5 c# | c5/1", 0.76);
    }

    // The piano has the answer to itself. The last bars take up the end of the question. Its first three notes return last, and stay.
    private void Answer()
    {
        song.Harmony.Write(song.Bar(33), "D | Em7 | A7 | Bm Bm/A | G | Gm6 | D | D");
        piano.Play(33, "d5/4 e/8 f# a/4 f# | g5/4 e b4 d5 | c#5/4 d/8 e g/4 e | f#5/2 d", 0.84)
            .Play(37, "b4/4. d5/8 g/4 f# | e5/4. d/8 bb4/2 | a4/4. d5/8 f#/2 | d4&a&d5/1", 0.8);
        hand.Play(33, "d2/1 | e | a | b/2 a", 0.6).Broken(37, 3, "0-2-3-4-", 0.55, "a2", fromBass: true);
        violins.Play(37, "b4/1 | bb | a | a", 0.55);
        bass.Play(37, "g2/1 | g | d | d", 0.78);
    }

    // One accompaniment carries the song up to the place where the piano is alone. The snare drum joins with the long line.
    private void Accompany()
    {
        hand.Broken(1, 32, "0-434232", 0.56, "f#2", fromBass: true);
        bass.Bass(1, 32, "1--11---", 0.78, "e1");
        kick.Hits(1, 32, Drum.Kick, "x... ..x. x... ....", 0.74);
        drums.Hits(1, 20, Drum.Rim, "....x... ....x...", 0.56).Hits(21, 12, Drum.Snare, "....x... ....x...", 0.66).Hits(29, 1, Drum.Crash, "x...", 0.7);
        shaker.Hits(1, 32, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.58);
    }

    private void Form()
    {
        song.Dynamics((1, 0.78), (5, 0.78), (13, 0.8), (21, 0.82), (25, 0.86), (29, 0.94), (32.9, 0.94), (33, 0.8), (37, 0.78), (40, 0.7));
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
        song.Tap(9, "x...x... | x..gx... | ..x.x.x. | x.......");
        song.Tap(13, "....x.x. | x.g.x... | x...x.x. | x.......");
        song.Tap(17, "x...x.x. | x...x.x. | x...g.x. | x.o.x...");
        song.Tap(21, "x...x.x. | x...x... | x...x.g. | x...x...");
        song.Tap(25, "......x. | x..ox... | x.x.x.x. | x..xx.x.");
        song.Tap(29, "x..xx.x. | x...x... | x..xx.x. | x...x.x.");
        song.Tap(33, "x...x.x. | x.g.x.x. | x...x.x. | x...x...");
        song.Tap(37, "x..gx.x. | x..xx...");
        song.Finish(39);
    }
}
