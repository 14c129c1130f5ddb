namespace Segno.Tools;

/// <summary>
/// The song of the paper hills. Its tune in D major contains a mistake: f instead of f sharp. The band stops, and the piano corrects the note. In bar 29 the
/// band goes on and moves to B flat major, which contains the f, and the refrain begins on that note.
/// </summary>
public sealed class BeginningSong
{
    private const string Start = "d5/8 e/4 f#/8 a4/2", Mistake = "f5/4 r f#/2";
    private const string Tune = Start + " | " + Mistake + " | e5/8 d/4 b4/8 d5/2 | a4/2. r/4";
    private const string Close = "e5/8 d/4 b4/8 c#5/2";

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
        script.Refrain();
        script.Search();
        script.Arrive();
        script.End();
        script.Beat();
        script.Form();
        return script.song;
    }

    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "D | D | G | A");
        piano.Play(1, Tune, 0.8);
    }

    // The band stops at the mistake. The second time, the bells play the right note first.
    private void Theme()
    {
        song.Harmony.Write(song.Bar(5), "D | D | G | A A/C# | D | D | Em7 A7 | D");
        piano.Play(5, Tune, 0.82).Play(9, $"{Start} | {Mistake} | {Close} | d5/2. d/8 e", 0.82);
        bells.Play(10, "r/4 f#6/2.", 0.7);
        foreach (var bar in new[] { 5, 9 })
            hand.Broken(bar, 1, "0-2-3-2-", 0.56, "g2", fromBass: true).Broken(bar + 1, 1, "....0-2-", 0.56, "g2", fromBass: true)
                .Broken(bar + 2, 2, "0-2-3-2-", 0.56, "g2", fromBass: true);
        bass.Play(5, "d2/4. a1/8 d2/2 | r/2 d/4 f# | g/4. d/8 g/2 | a/2 c#", 0.78)
            .Play(9, "d2/4. a1/8 d2/2 | r/2 d/4 f# | e/2 a | d/4. a1/8 d2/2", 0.78);
    }

    // The refrain slips from the right note to the mistake and back, and falls by a sixth. Its third bar contains the mistake again. The second time, it
    // begins on the mistake, and the whole band corrects it in the middle of the bar. Its second close ends on the mistake.
    private void Refrain()
    {
        song.Harmony.Write(song.Bar(13), "D D/F# | Em7 | F#m7 A7 | D | Bdim Bdim Bm/A Bm/A | G G/B | Em7 A7 | D");
        piano.Play(13, "f#5/4. f/8 f#/4 a4 | b4/4 d5 g/2 | a5/4. g/8 f/4 e | d5/2. d/8 e", 0.86)
            .Play(17, "f5/4. f/8 f#/4 a4 | b4/4 d5 g/2 | a5/4. g/8 f#/4 e", 0.84, under: Under.ChordTone).Play(20, "f5/4 r/2.", 0.86);
        marimba.Broken(13, 4, "02-31---", 0.62, "a3").Play(17, "b3/8 f4/4 b/8 b3/2", 0.62).Broken(18, 2, "02-31---", 0.62, "a3");
        bass.Play(13, "d2/4. d/8 f#/4. f#/8 | e/4. e/8 e/2 | f#/4. f#/8 a1/2 | d2/4. d/8 d/4 c#"
            + " | b1/4. b/8 a/4. a/8 | g2/4. g/8 b1/2 | e2/4. e/8 a1/2", 0.8);
        violins.Play(13, "a4/1 | b | a | a | b/2 a | b/1 | g", 0.55);
    }

    // The piano tries the mistake and the right note in turn, in the rhythm of the tune's first bar. Then it leaps from a to each of them, above a bass that
    // stays on a. The chord below the mistake leads to B flat major: the f stays, and the other notes rise by a semitone.
    private void Search()
    {
        song.Harmony.Write(song.Bar(21), "Bm | Bm G | G#m7b5 G#dim7 | A7sus4 A7 | D/A | Aaug | D/A Aaug | A7");
        piano.Play(21, "f5/8 f#/4 f/8 f#/2 | d5/4. c#/8 b4/2 | f#5/8 f/4 f#/8 f/2 | d5/4. b4/8 c#5/2", 0.8)
            .Play(25, $"a4/4 r f#5/2 | a4/4 r f5/2 | a4/4 f#5 a4 f5 | {Start}", 0.8);
        hand.Play(22, "b2&f#3/2 g2&d3&g3 | g#2&d3&b3/1 | a2&e3&g3", 0.55).Broken(25, 4, "0-1-3-1-", 0.55, "g2", fromBass: true);
        violins.Play(25, "d5/1 | c# | d/2 c# | e/1", 0.5);
        bass.Play(25, "a2/2 a1 | a2/2 a1 | a2/4 a a a | a a a a", 0.76);
    }

    // The refrain returns on the f, which is the fifth of the chord. Then the tune returns, with the same chord below its mistake.
    private void Arrive()
    {
        song.Harmony.Write(song.Bar(29), "Bbmaj7 | F/A | Gm7 | A7 | D | Bbmaj7 D/A | G A7 | D");
        const string refrain = "f5/2. d/8 e | f5/4. e/8 f/4 a4 | bb4/4 d5 g/2 | a5/4. g/8 f#/4 e";
        piano.Play(29, refrain, 0.92, under: Under.ChordTone).Play(29, "a4/2. r/4", 0.7)
            .Play(33, $"{Start} | f5/2 f# | {Close} | d5/2. r/4", 0.9, under: Under.ChordTone);
        violins.Play(29, refrain, 0.7).Play(33, "f#4/1 | a | b4/2 g | f#4/1", 0.6);
        bells.Play(34, "r/2 f#6", 0.72);
        hand.Broken(29, 8, "0-235323", 0.56, "g2", fromBass: true);
        bass.Play(29, "bb1/4. bb/8 bb/2 | a/4. a/8 a/2 | g2/4. g/8 bb1/2 | a/4. a/8 a/2"
            + " | d2/4. a1/8 d2/2 | bb1/2 a | g2/2 a | d/4. a1/8 d2/2", 0.84);
    }

    // The piano plays the mistake once more, alone. The right note only comes with the last chord.
    private void End()
    {
        song.Harmony.Write(song.Bar(37), "D");
        piano.Play(37, $"{Start} | f5/4 r/2. | d4&a&d5&f#/1", 0.8);
        bells.Play(39, "f#6/1", 0.7);
        hand.Play(39, "d3&a/1", 0.6);
        bass.Play(39, "d2/1", 0.78);
    }

    private void Beat()
    {
        const string stop = "........ x.......";
        shaker.Hits(13, 7, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55).Hits(29, 8, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.6);
        kick.Hits(5, 8, Drum.Kick, $"x... .... x... .... | {stop} | x... .... x... .... | x... .... x... ....", 0.7)
            .Hits(13, 7, Drum.Kick, "X... ..x. x... ....", 0.76).Hits(25, 4, Drum.Kick, "x... .... x... ....", 0.66)
            .Hits(29, 8, Drum.Kick, "X... ..x. x... ..x.", 0.84);
        drums.Hits(5, 8, Drum.Rim, "....x... ....x... | ............x... | ....x... ....x... | ....x... ....x...", 0.5)
            .Hits(13, 7, Drum.Snare, "....x... ....x...", 0.66)
            .Hits(28, 1, Drum.Snare, "....x... x.x.xxxx", 0.5).Hits(29, 8, Drum.Snare, "....X... ....X...", 0.74).Hits(29, 1, Drum.Crash, "x...............", 0.8);
    }

    private void Form()
    {
        song.Dynamics((1, 0.95), (4.9, 0.95), (5, 0.78), (13, 0.82), (19.9, 0.84), (20, 0.98), (20.9, 0.98), (21, 0.84), (24.9, 0.84), (25, 0.76),
            (28.9, 0.86), (29, 0.9), (36.9, 0.88), (37, 0.92));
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

        song.Tap(2, "x...x... | x..ox... | x.......");
        song.Tap(5, "x...x... | x...x... | x..ox... | x.......");
        song.Tap(9, "x...x... | x.g.x... | x..xx... | x.......");
        song.Tap(13, "....x.x. | x.g.x... | x...x.x. | x.....o.");
        song.Tap(17, "x...x.x. | x.x.x... | x...g.x. | x.......");
        song.Tap(21, "x...x... | x...x... | x..gx... | x...x...");
        song.Tap(25, "....x... | x...x... | x.x.x.x. | x..xx...");
        song.Tap(29, "x.....x. | x...x... | x.g.x... | x..xx.x.");
        song.Tap(33, "x..xx... | x...x... | x..ox... | x.......");
        song.Tap(37, "x..gx... | x.......");
        song.Finish(39);
    }
}
