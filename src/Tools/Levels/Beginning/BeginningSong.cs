namespace Segno.Tools;

/// <summary>
/// The song of the paper hills has one sentence. The right hand of the piano asks a question, and the left hand answers an octave lower while a bell rings on
/// the second and the fourth beat. Both return note for note. The question turns back after its third note, and only once climbs on.
/// </summary>
public sealed class BeginningSong
{
    private const string Question = "a4/4. d5/8 f#/4 e | c#5/2 a4";

    // The first answer stays open, and the second one comes home.
    private const string Open = "b3/4 d4 g/2 | e4/1";
    private const string Closed = "g4/4 f# e/2 | d4/1";

    // In the climax, the question climbs on. Its second bar falls by a third, as always, but more than an octave higher.
    private const string Climb = "a4/4. d5/8 f#/4 a | d6/2 b5";

    // The question begins on another note, and its last note falls into the shade.
    private const string Shade = "b4/4. d5/8 g/4 f# | e5/4. d/8 bb4/2";

    private readonly Song song = new("Beginning", 100, "d e f# g a b c#") { Hall = 2.4, Ring = 5.2 };
    private readonly Voice piano, hand, bells, violins, marimba, bass, kick, drums, shaker;

    private BeginningSong()
    {
        piano = song.Add(new Voice(song, "piano", FontInstrument.Piano) { Room = 0.22, Echo = 0.06, Air = 5 });
        hand = song.Add(new Voice(song, "left hand", FontInstrument.Piano) { Level = -9, Pan = -0.1, Room = 0.2, HasPedal = true, Dip = 3, Air = 2 });
        bells = song.Add(new Voice(song, "bells", FontInstrument.MusicBox) { Level = -6, Pan = 0.35, Room = 0.4, Echo = 0.3, LowCut = 300 });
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
        script.Ask();
        script.Begin();
        script.PlayWithBand();
        script.Doubt();
        script.Lift();
        script.Arrive();
        script.End();
        script.Beat();
        script.Form();
        return script.song;
    }

    // Plays the sentence: two bars of question, and two bars of answer.
    private void Sing(double bar, string answer, double loudness, Under under = Under.Nothing, string question = Question)
    {
        piano.Play(bar, question, loudness, under: under).Play(bar + 2, answer, loudness + 0.06);
        Ring(bar + 2);
    }

    private void Ring(double bar, string rings = "r/4 a5 r a | r a r a") => bells.Play(bar, rings, 0.74);

    // Nobody answers the first question. The bell rings above two chords, where the answer is missing.
    private void Ask()
    {
        song.Harmony.Write(song.Bar(1), "D | A/E | G | A");
        piano.Play(1, Question, 0.78).Play(3, "b3&d4/2 b3&d4 | c#4&e4 c#4&e4", 0.62);
        Ring(3);
        hand.Broken(1, 2, "0-4-3-2-", 0.55, "a2", fromBass: true);
        bass.Play(1, "d2/4. d/8 d/2 | e/4. e/8 e/2 | g/4. g/8 g/2 | a/4. a/8 a/2", 0.74);
    }

    private void Begin()
    {
        song.Harmony.Write(song.Bar(5), "D | A/E | G | A | D/F# | A/E | G A7 | D");
        Sing(5, Open, 0.8);
        Sing(9, Closed, 0.8);
        foreach (var bar in new[] { 5, 9 }) hand.Broken(bar, 2, "0-434232", 0.58, "a2", fromBass: true);
        hand.Play(7, "g3/1 | a3&c#4", 0.5).Play(11, "g3/2 a3&c#4 | f#3&a3/1", 0.5);
        bass.Play(5, "d2/4. d/8 d/2 | e/4. e/8 e/2 | g/4. g/8 g/2 | a/4. a/8 a/2 | f#/4. f#/8 f#/2 | e/4. e/8 e/2 | g/2 a | d/4. d/8 d/2", 0.76);
    }

    // The band plays along, and the violins answer with the left hand. From bar 17 on, darker chords lie below the same tune.
    private void PlayWithBand()
    {
        song.Harmony.Write(song.Bar(13), "D | A/E | G | A | Bm7 | F#m | G A7 | D");
        Sing(13, Open, 0.82, Under.ChordTone);
        // The last question rises higher.
        Sing(17, Closed, 0.84, Under.ChordTone, "a4/4. d5/8 f#/4 g | a5/2 a4");
        foreach (var bar in new[] { 13, 17 }) marimba.Broken(bar, 2, "0.21.321 | 0.21.324", 0.62, "a3");
        violins.Play(13, "f#4/1 | e", 0.55).Play(15, Open, 0.66).Play(17, "f#4/2 a | a c#5", 0.6).Play(19, Closed, 0.68);
        bass.Play(13, "d2/4. d/8 d/2 | e/4. e/8 e/2 | g/4. g/8 g/2 | a/4. a/8 a/2 | b1/4. b/8 b/2 | f#2/4. f#/8 f#/2 | g/2 a | d/4. d/8 d/2", 0.8);
    }

    // The band stops. The piano plays the whole sentence in minor, and the bell rings a third lower.
    private void Doubt()
    {
        song.Harmony.Write(song.Bar(21), "Bm | F#m | Em | F#7");
        piano.Play(21, "f#4/4. b/8 d5/4 c# | a4/2 f#", 0.8).Play(23, "g3/4 b e4/2 | c#4/1", 0.86);
        bells.Play(21, "f#5/2 d6/4 r | a5/2 f#", 0.6);
        Ring(23, "r/4 f#5 r f# | r f# r f#");
        hand.Broken(21, 1, "0-2-3-4-", 0.55, "a2", fromBass: true).Play(22, "f#3/4 c#4 a3 c#4 | e2&b2/1 | f#2&e3&a#", 0.55);
    }

    // The shade lifts by a semitone, from b flat to b. The open answer comes before its question, and without the band.
    private void Lift()
    {
        song.Harmony.Write(song.Bar(25), "G | Gm6 | Em7 | A7");
        piano.Play(25, Shade, 0.82).Play(27, Open, 0.84, shift: 12);
        Ring(27);
        hand.Broken(25, 2, "0-2-3-4-", 0.55, "a2", fromBass: true).Play(27, "e3&b3/1 | a3&g4", 0.5);
        violins.Play(25, "b4/1 | bb | b | c#5", 0.62);
        bass.Play(25, "g2/4. g/8 g/2 | g/4. g/8 g/2 | e/1 | a", 0.76);
    }

    // Violins and marimba ask with the piano, which answers with both hands. Its last note stands above a new chord, and the bell rings a third time.
    // Then the question climbs to the highest note of the song. The closed answer does not come home yet.
    private void Arrive()
    {
        song.Harmony.Write(song.Bar(29), "D | A/E | G | C | D D/F# | G | Em7 A7 | Bm Bm/A");
        piano.Play(29, Question, 0.9, under: Under.Octave).Play(31, Open, 0.92, shift: 12, under: Under.Octave);
        violins.Play(29, Question, 0.9, under: Under.Octave).Play(31, Open, 0.74);
        marimba.Play(29, Question, 0.9, shift: 12, under: Under.Octave);
        Ring(31, "r/4 a5 r a | r a> a> a>");
        piano.Play(33, Climb, 0.94, under: Under.Octave).Play(35, Closed, 0.9, shift: 12, under: Under.Octave);
        violins.Play(33, Climb, 0.86).Play(35, "b5/2 a | f#5/1", 0.62);
        bells.Play(33, Climb, 0.62, shift: 12);
        Ring(35);
        marimba.Broken(33, 4, "0.21.321 | 0.21.324", 0.62, "a3");
        hand.Broken(29, 3, "0-434232", 0.52, "a2", fromBass: true).Play(32, "c3&g&c4/1", 0.5).Broken(33, 4, "0-434232", 0.6, "a2", fromBass: true);
        bass.Play(29, "d2/4. d/8 d/2 | e/4. e/8 e/2 | g/4. g/8 g/2 | c/1 | d/4. d/8 f#/4. f#/8 | g/4. g/8 g/2 | e/2 a | b1/4. b/8 a/2", 0.84);
    }

    // The shade returns, and now sinks home. The question stays on its third note, and needs no answer.
    private void End()
    {
        song.Harmony.Write(song.Bar(37), "G | Gm6 | D | D");
        piano.Play(37, Shade + " | a4/4. d5/8 f#/2 | d4&a&d5/1", 0.8);
        Ring(39, "r/4 a5 r a | r a/2.");
        hand.Broken(37, 3, "0-2-3-4-", 0.55, "a2", fromBass: true);
        violins.Play(37, "b4/1 | bb | a | a", 0.55);
        bass.Play(37, "g2/1 | g | d | d", 0.78);
    }

    private void Beat()
    {
        shaker.Hits(1, 20, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55).Hits(25, 2, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.55).Hits(29, 9, Drum.Shaker, "xoXo xoXo xoXo xoXo", 0.6);
        kick.Hits(1, 12, Drum.Kick, "x... .... x... ....", 0.66).Hits(13, 8, Drum.Kick, "X... ..x. x... ....", 0.76)
            .Hits(25, 2, Drum.Kick, "x... ..x. x... ....", 0.72).Hits(29, 3, Drum.Kick, "x... ..x. x... ....", 0.76).Hits(32, 1, Drum.Kick, "x...............", 0.76)
            .Hits(33, 4, Drum.Kick, "X... ..x. x... ..x.", 0.84).Hits(37, 2, Drum.Kick, "X... .... x... ....", 0.76);
        drums.Hits(1, 12, Drum.Rim, "....x... ....x...", 0.5).Hits(13, 8, Drum.Snare, "....x... ....x...", 0.66)
            .Hits(25, 2, Drum.Rim, "....x... ....x...", 0.55).Hits(29, 3, Drum.Rim, "....x... ....x...", 0.6)
            .Hits(33, 4, Drum.Snare, "....X... ....X...", 0.74).Hits(33, 4, Drum.ClosedHat, "xoxo xoxo xoxo xoxx", 0.52)
            .Hits(34, 1, Drum.Crash, "x...............", 0.8).Hits(37, 2, Drum.Rim, "....x... ....x...", 0.6);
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

        // Taps without a note of the tune lie on the rings of the bell.
        song.Tap(2, "x...x... | x.o.x... | x...x...");
        song.Tap(5, "x...x.x. | x...x... | x.x.x... | x.o.....");
        song.Tap(9, "x...x.x. | x.g.x... | x.x.x... | x.....x.");
        song.Tap(13, "....x.x. | x.g.x... | x.x.x... | x.......");
        song.Tap(17, "x...x.x. | x.g.x... | x.x.x... | x.o...x.");
        song.Tap(21, "x...x.x. | x.g.x... | x.x.x... | x.......");
        song.Tap(25, "......x. | x..ox... | x.x.x... | x.x...x.");
        song.Tap(29, "x..xx.x. | x...x... | x.x.x... | x.x.x.x.");
        song.Tap(33, "x..xx.x. | x.g.x... | x.x.x... | x.....x.");
        song.Tap(37, "x..gx.x. | x..xx...");
        song.Finish(39);
    }
}
