namespace Segno.Tools;

/// <summary>
/// The song of the paper level. Its tune in D major contains a mistake: f instead of f sharp. The f returns with another chord in each section, until the
/// band stops on it in bar 20. In bar 21, it becomes the first note of a broad melody in B flat major. In the dance that follows, it is the root of a chord.
/// </summary>
public sealed class BeginningSong
{
    private const string Start = "d5/8 e/4 f#/8 a4/2", Mistake = "f5/4 r f#/2", Slip = "f#5/4. f/8 f#/4 a4";

    private readonly Song song = new("Beginning", 100, "d e f# g a b c#") { Hall = 2.4, Ring = 5.2 };
    private readonly Voice piano, hand, bells, violins, marimba, bass, kick, drums, shaker;

    private BeginningSong()
    {
        piano = song.Add(new Voice(song, "piano", FontInstrument.Piano) { Room = 0.22, Echo = 0.06, Air = 5 });
        hand = song.Add(new Voice(song, "left hand", FontInstrument.Piano) { Level = -9, Pan = -0.1, Room = 0.2, HasPedal = true, Dip = 3, Air = 2 });
        bells = song.Add(new Voice(song, "bells", FontInstrument.MusicBox) { Level = -8, Pan = 0.35, Room = 0.4, Echo = 0.3, LowCut = 300 });
        violins = song.Add(new Voice(song, "violins", FontInstrument.Strings) { Level = -5.5, Pan = -0.25, Room = 0.35, LowCut = 180, Dip = 2 });
        marimba = song.Add(new Voice(song, "marimba", FontInstrument.Marimba) { Level = -4.5, Pan = 0.3, Room = 0.2, LowCut = 150, Dip = 3 });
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
        script.Sing();
        script.Answer();
        script.Dance();
        script.End();
        script.Beat();
        script.Form();
        return script.song;
    }

    // The last three notes lead to the next phrase.
    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "D | D | G | D");
        piano.Play(1, $"{Start} | {Mistake} | e5/8 d/4 b4/8 d5/2 | a4/2 r/8 a/8 b c#5", 0.8);
    }

    // The piano climbs in runs while the bass descends, and the f is a step on the way. Then the tune returns. The band goes on below the mistake, whose
    // chord leads to F sharp minor. From there, the tune's first steps continue up to a.
    private void Theme()
    {
        song.Harmony.Write(song.Bar(5), "A/C# | G7/B | D/A D/F# | Em7/G A7 | D | C#7 F#m | Bm7 E7 | A7");
        piano.Play(5, "e5/2 r/8 b4/8 c#5 d | f5/2 r/8 d/8 e f | f#5/4. g/8 a/2 | g5/4. f#/8 e/4 c#", 0.84)
            .Play(9, $"{Start} | {Mistake} | d5/8 e/4 f#/8> g#/2 | a/2. d5/8 e", 0.84);
        bells.Play(10, "r/2 f#6", 0.7);
        hand.Broken(5, 8, "0-2-3-2-", 0.56, "g2", fromBass: true);
        violins.Play(9, "f#4/1 | g#4/2 a | f#/2 e | e/2 g", 0.5);
        bass.Play(5, "c#2/2. c#/4 | b1/2. b/4 | a/2 f# | g/2 a", 0.78)
            .Play(9, "d2/4. a1/8 d2/2 | c#/2 f# | b1/2 e2 | a/2 a/4 c#", 0.78);
    }

    // The refrain slips from the right note to the mistake and back, and falls by a sixth. The second time, the violins make the same slip slowly. Their f
    // is the seventh of G minor and pulls the band towards B flat major. The piano rises to the leading note, and then only the f follows.
    private void Sing()
    {
        song.Harmony.Write(song.Bar(13), "D D/F# | Em7 | F#m7 A7 | D | D D7/F# | Gm7 | Cm7 F7 | F");
        piano.Play(13, $"{Slip} | b4/4 d5 g/2 | a5/4. g/8 f/4 e | d5/2. d/8 e", 0.86)
            .Play(17, $"{Slip} | bb4/4 d5 f/2 | eb5/8 d eb f g/4 a | f5/2. r/4", 0.88);
        marimba.Broken(13, 7, "02-31---", 0.62, "a3");
        bass.Play(13, "d2/4. d/8 f#/4. f#/8 | e/4. e/8 e/2 | f#/4. f#/8 a1/2 | d2/4. d/8 d/4 a1"
            + " | d2/4. d/8 f#/4. f#/8 | g/4. g/8 g/4 d | c/4. c/8 f/2", 0.8);
        violins.Play(13, "f#4/1 | g | a/2 g | f#/1", 0.55).Play(17, "a4/2 f# | f/2 g/4 a | bb/2 a/4 c5", 0.66);
    }

    // The f opens the broad melody. The second time, the melody leaps to its highest note, and then descends to the first note of the dance.
    private void Answer()
    {
        const string melody = "f5/2. d/4 | a4/4 c5/2 d/4 | g5/2. f/4 | d5/4 c/2.", summit = "f5/2. d/4 | bb4/4 c5/2 d/4 | bb5/2. a/4 | g5/4 f/2 e/4";
        song.Harmony.Write(song.Bar(21), "Bb | F/A | Gm7 | F | Bb/D | Eb6 | Em7b5 | A7");
        piano.Play(21, melody, 0.92, under: Under.ChordTone).Play(25, summit, 0.94, under: Under.ChordTone);
        violins.Play(21, melody, 0.72).Play(25, "bb4/4 c5 d/2 | eb5/2 g | e5/4 g/2. | c#5/1", 0.62);
        bells.Play(21, "r/4 bb5/8 c6/4 d/8 f/4", 0.7);
        hand.Broken(21, 8, "0-235323", 0.5, "g2", fromBass: true);
        bass.Play(21, "bb1/2. bb/4 | a/2. a/4 | g/2. g/4 | f/2 f/4 a | d2/2. d/4 | eb/2. eb/4 | e/2. e/4 | a1/2 a/4 a", 0.86);
    }

    // The tune becomes a dance. The mistake is not corrected: it starts the tune again, a minor third higher, and the last note leaps up instead of down. The
    // bells answer with the tune's steps downwards. Then the refrain returns, and the f lifts it to the piano's highest note.
    private void Dance()
    {
        song.Harmony.Write(song.Bar(29), "D | F | G | A7 | D | G | Bb Bb Gm C/E | D");
        piano.Play(29, $"{Start} | f5/8 g/4 a/8 c6/2 | b5/8 a/4 g/8 d/2 | e/2. d/8 e", 0.92, under: Under.Octave)
            .Play(33, $"{Slip} | b4/4 d5 g/2 | f5/4. f/8 bb/4 c6 | d6/2 r", 0.92, under: Under.ChordTone);
        bells.Play(29, "r/2 f#6/8 e/4 d/8 | r/2 a6/8 g/4 f/8 | r/2 b6/8 a/4 g/8", 0.7);
        marimba.Chords(29, 7, ".x.x.x.x", 0.56, "f#3").Chords(36, 1, ".x.xx...", 0.56, "f#3");
        violins.Play(33, "a4/2. d5/4 | b4/2 g/4 b | d5/2. e/4 | f#/2 r", 0.62);
        bass.Play(29, "d2/4' a1' d2' a1' | f2' c' f' c' | g' d' g' d' | a' e' a' c#'", 0.86)
            .Play(33, "d2/4' a1' d2' a1' | g2' b1' d2' b1' | bb1' f2' g' e' | d' a1' d2' r", 0.86);
    }

    // The piano begins the tune again. In place of the right note, the bass plays b flat, and the last chord keeps the mistake.
    private void End()
    {
        song.Harmony.Write(song.Bar(37), "D | Bbmaj7 | Bbmaj7");
        piano.Play(37, $"{Start} | f5/1 | d4&a&d5&f/1", 0.8);
        bells.Play(39, "f6/1", 0.7);
        hand.Play(39, "bb2&f3/1", 0.6);
        bass.Play(38, "r/2 bb1 | bb/1", 0.78);
    }

    private void Beat()
    {
        const string broad = "X....... ........ | X....... ....x...";
        shaker.Hits(13, 7, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55).Hits(29, 7, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.6);
        kick.Hits(5, 8, Drum.Kick, "x... .... x... ....", 0.7).Hits(13, 7, Drum.Kick, "X... ..x. x... ....", 0.76)
            .Hits(21, 8, Drum.Kick, broad, 0.84).Hits(29, 7, Drum.Kick, "X... x... X... x...", 0.8).Hits(36, 1, Drum.Kick, "X... x... X... ....", 0.8);
        drums.Hits(5, 8, Drum.Rim, "....x... ....x...", 0.5).Hits(13, 7, Drum.Snare, "....x... ....x...", 0.66)
            .Hits(21, 7, Drum.Snare, "........ X.......", 0.72).Hits(28, 1, Drum.Snare, "........ X...x.xx", 0.66)
            .Hits(21, 1, Drum.Crash, "x...............", 0.8)
            .Hits(29, 7, Drum.Snare, "..x...x. ..x..xx.", 0.6).Hits(36, 1, Drum.Snare, "..x...x. X.......", 0.66);
    }

    private void Form()
    {
        song.Dynamics((1, 0.95), (4.9, 0.95), (5, 0.78), (13, 0.82), (19.9, 0.84), (20, 0.98), (20.9, 0.98), (21, 0.9), (28.9, 0.92), (29, 0.84),
            (36.9, 0.88), (37, 0.92));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(9, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(17, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Climax);
        song.Phrase(25, PhraseKind.Climax, crown: true);
        song.Phrase(29, PhraseKind.Variation);
        song.Phrase(33, PhraseKind.Variation);
        song.Phrase(37, PhraseKind.Ending);

        song.Tap(2, "x...x... | x..ox... | x....x..");
        song.Tap(5, "x....x.. | x....x.. | x..gx... | x.......");
        song.Tap(9, "x...x... | x...x... | x..gx... | x.....o.");
        song.Tap(13, "....x.x. | x.g.x... | x...x.x. | x.....o.");
        song.Tap(17, "x...x.x. | x.g.x... | x...x.x. | x.......");
        song.Tap(21, "x.....x. | x.x...x. | x.....x. | x.x.....");
        song.Tap(25, "......x. | x.x...x. | x.....x. | x.x...x.");
        song.Tap(29, "x..xx... | x..xx... | x..xx... | x.....o.");
        song.Tap(33, "x...x.x. | x.g.x... | x...x.x. | x.......");
        song.Tap(37, "x..gx... | x.......");
        song.Finish(39);
    }
}
