namespace Segno.Tools;

/// <summary>
/// The song of the paper hills: a question, and a refrain that answers it. Each close is surer than the last one: the first one ends on another chord, the
/// next ones on an inversion and on the dominant, and only the last bars come home.
/// </summary>
public sealed class BeginningSong
{
    private const string Question = "a4/4. d5/8 f#/4 e | c#5/2 a4 | b4/4. d5/8 g/4 f#";

    // The left hand below the third bar of the question.
    private const string Below = "g3/4 d4/8 g b d g d";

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
        script.Doubt();
        script.Arrive();
        script.End();
        script.Beat();
        script.Form();
        return script.song;
    }

    // The piano begins with the refrain, and the band plays along from the first bar. The last notes of the piano walk down to the question.
    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "D | G | A7/G | D/F# A/E");
        piano.Play(1, "f#5/2 e/8 d a4/4 | b4/4 d5 g/2 | e5/2 d/8 c# a4/4 | d5/2 c#/4 b4", 0.76);
        hand.Broken(1, 4, "0-4-3-2-", 0.55, "a2", fromBass: true);
        bass.Play(1, "d2/4. d/8 d/2 | g/4. g/8 g/2 | g/4. g/8 g/2 | f#/2 e", 0.74);
    }

    private void Theme()
    {
        song.Harmony.Write(song.Bar(5), "D | A/E | G | A | D/F# | Em7 | G A | Bm Bm/A");
        piano.Play(5, Question + " | e5/2. a4/8 c#5", 0.8).Play(9, "d5/4 e/8 f# a/2 | g5/4. e/8 b4/2 | r/8 b4 c#5 d f#/4 e | d5/2. d/8 e", 0.8);
        hand.Broken(5, 2, "0-434232", 0.58, "a2", fromBass: true).Play(7, Below, 0.58).Broken(8, 3, "0-434232", 0.58, "a2", fromBass: true)
            .Play(11, "g3/4 g4/8 d c# e3 a e", 0.58).Broken(12, 1, "0-434232", 0.58, "a2", fromBass: true);
        bass.Play(5, "d2/4. d/8 d/2 | e/4. e/8 e/2 | g/4. g/8 g/2 | a/4. a/8 a/2 | f#/4. f#/8 f#/2 | e/4. e/8 e/2 | g/2 a | b1/2 a", 0.76);
    }

    // The refrain falls a sixth. Its second half leaps up a sixth, and turns upwards where the first half sank.
    private void Refrain()
    {
        song.Harmony.Write(song.Bar(13), "D D/F# | G | A7/G | D/F# | Bm | G | E7/G# E7/B | A");
        piano.Play(13, "f#5/2 e/8 d a4/4 | b4/4 d5 g/2 | e5/4. f#/8 e/4 c# | d5/2. d/8 e", 0.82, under: Under.ChordTone)
            .Play(17, "f#5/2 e/8 d f#/4 | d5/2 b/4 a | e5/4. f#/8 e/4 g# | a5/4 e c#/2", 0.84, under: Under.ChordTone);
        marimba.Broken(13, 8, "0.21.321 | 0.21.324", 0.62, "a3");
        bass.Play(13, "d2/4. d/8 f#/4. f#/8 | g2/4. g/8 g/2 | g2/4. g/8 g/2 | f#2/4. f#/8 f#/2"
            + " | b1/4. b/8 b/2 | g2/4. g/8 d/2 | g#2/4. g#/8 b/2 | a2/4. a/8 a1/2", 0.8);
        violins.Play(13, "a4/1 | b | a | a", 0.55).Play(17, "d5/1 | d | d | c#", 0.6);
    }

    // The band stops. The piano plays a tune in minor, whose main notes the bells play, too. The whole band returns with the answer, which sinks.
    private void Doubt()
    {
        song.Harmony.Write(song.Bar(21), "Bm | F#m | Em | F#7 | G | Gm6 | D/A | A7sus4 A7");
        const string minor = "f#4/4 b/8 c#5 d/4 b4 | c#5/4. a4/8 f#/2 | g4/4 b/8 d5 e/4 b4 | a#4/4 c#5 e f#";
        piano.Play(21, minor, 0.8).Play(25, "g5/2. f#/8 e | e5/4. d/8 bb4/2 | a4/4 d5 f# a | g5/4. f#/8 e/4 c#", 0.82);
        bells.Play(21, "f#5/2 d6 | c# f#5 | g5 e6 | a#5 e6", 0.72);
        hand.Broken(21, 3, "0-2-3-4-", 0.55, "a2", fromBass: true).Play(24, "f#3/4 c#4 e a#3", 0.55).Broken(25, 4, "0-2-3-4-", 0.55, "a2", fromBass: true);
        violins.Play(25, "b4/1 | bb4/1 | f#4/2 a | d5/2 c#", 0.66);
        bass.Play(25, "g2/4. g/8 g/2 | g/4. g/8 g/2 | a/4. a/8 a/2 | a1/4 a a/8 a a/4", 0.78);
    }

    // Violins and marimba sing the question above the piano's chords. It climbs by whole tones into the refrain, which stops one chord before home.
    private void Arrive()
    {
        song.Harmony.Write(song.Bar(29), "D | A/E | G | C | D D/F# | G | A7 | Bm Bm/A");
        const string question = Question + " | e5/2 c/4 d/8 e";
        violins.Play(29, question, 0.95, under: Under.Octave);
        marimba.Play(29, question, 0.95, shift: 12, under: Under.Octave);
        piano.Chords(29, 4, "..x...x.", 0.42, "a3")
            .Play(33, "f#5/2 e/8 d a4/4 | b4/4 d5 g b | a5/2 g/8 e c#/4 | d5/2 f#/8 e d c#", 0.88, under: Under.Octave);
        hand.Broken(29, 2, "0-434232", 0.52, "a2", fromBass: true).Play(31, Below, 0.52).Broken(32, 1, "0-434232", 0.5, "a2", fromBass: true)
            .Broken(33, 4, "0-434232", 0.6, "a2", fromBass: true);
        violins.Play(33, "a4/4. d5/8 a4/4 d5 | g4/4. b/8 d5/4 g | e5/2 a4 | f#4/1", 0.72);
        bells.Play(33, "f#6/2 e/8 d a5/4 | b5/4 d6 g b | a6/2 g/8 e c#/4 | d6/2 r", 0.72);
        marimba.Broken(33, 4, "0.21.321 | 0.21.324", 0.62, "a3");
        bass.Play(29, "d2/4. d/8 d/2 | e2/4. e/8 e/2 | g2/4. g/8 g/2 | c2/1 | d2/4. d/8 f#/4. f#/8 | g2/4. g/8 d/2 | a2/4. a/8 a1/2 | b1/4. b/8 a/2", 0.84);
    }

    private void End()
    {
        song.Harmony.Write(song.Bar(37), "G | Gm6 | D | D");
        piano.Play(37, "b4/4. d5/8 g/4 f# | e5/4. d/8 bb4/2 | a4/4. d5/8 f#/2 | d4&a&d5/1", 0.8);
        hand.Broken(37, 3, "0-2-3-4-", 0.55, "a2", fromBass: true);
        violins.Play(37, "b4/1 | bb | a | a", 0.55);
        bass.Play(37, "g2/1 | g | d | d", 0.78);
    }

    private void Beat()
    {
        shaker.Hits(1, 20, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55).Hits(25, 13, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.6);
        kick.Hits(1, 12, Drum.Kick, "x... .... x... ....", 0.66).Hits(13, 8, Drum.Kick, "X... ..x. x... ....", 0.76)
            .Hits(25, 7, Drum.Kick, "x... ..x. x... ....", 0.74).Hits(32, 1, Drum.Kick, "x...............", 0.76)
            .Hits(33, 4, Drum.Kick, "X... ..x. x... ..x.", 0.84)
            .Hits(37, 2, Drum.Kick, "X... .... x... ....", 0.76);
        drums.Hits(1, 12, Drum.Rim, "....x... ....x...", 0.5).Hits(13, 8, Drum.Snare, "....x... ....x...", 0.66)
            .Hits(25, 7, Drum.Rim, "....x... ....x...", 0.6).Hits(33, 4, Drum.Snare, "....X... ....X...", 0.74)
            .Hits(33, 4, Drum.ClosedHat, "xoxo xoxo xoxo xoxx", 0.52)
            .Hits(33, 1, Drum.Crash, "x...............", 0.8).Hits(37, 2, Drum.Rim, "....x... ....x...", 0.6);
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
