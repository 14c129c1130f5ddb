namespace Segno.Tools;

/// <summary>
/// The piano level's song has two sentences, which return note for note. The theme turns around one note. The refrain leaps from the same low c, and each
/// leap is wider than the last. In the middle of the song, the high note stays, and the low c sinks by an octave before each leap. At the climax, the
/// refrain returns in major, with the two kettledrums on the stage.
/// </summary>
public sealed class PianoSong
{
    // The theme lacks its fourth bar, which leads to the chord that follows.
    private const string ThemeTune = "eb5/4. d/8 eb f | g5/4. c | ab5/4. g/8 f eb";
    private const string RefrainTune = "c5/4 ab/2 | g5/4. f/8 eb/4 | c5/4 bb/2 | ab5/4. g/8 f/4 | c5/4 c6/2 | bb5/4. ab/8 g/4 | c5/4 eb6/2 | d/2 b5/4";

    private readonly Song song = new("Piano", 96, "c d eb f g ab bb", beatsPerBar: 3, pulse: 1.5) { Hall = 3, EchoBeats = 1, Ring = 5 };
    private readonly Voice right, left, violins, cello, bass, low, high;

    private PianoSong()
    {
        right = song.Add(new Voice(song, "piano", FontInstrument.Piano) { Room = 0.28, Echo = 0.05, Air = 7, Dip = 1 });
        left = song.Add(new Voice(song, "left hand", FontInstrument.Piano)
        {
            Level = -9.5,
            Pan = -0.12,
            Room = 0.22,
            HasPedal = true,
            LowCut = 45,
            Dip = 7,
            Air = 2
        });
        violins = song.Add(new Voice(song, "violins", FontInstrument.Strings) { Level = -7.5, Pan = -0.3, Room = 0.4, LowCut = 180, Dip = 6 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -7.5, Pan = 0.2, Room = 0.35, LowCut = 70, Dip = 2 });
        bass = song.Add(new Voice(song, "double bass", FontInstrument.DoubleBass) { Level = 2.8, Room = 0.08, LowCut = 32 });
        // The course finds the two kettledrums by the first words of these names.
        low = song.Add(new Voice(song, "kick (low kettledrum)", FontInstrument.Timpani) { Level = -7, Pan = -0.15, Room = 0.35, LowCut = 45 });
        high = song.Add(new Voice(song, "drums (high kettledrum)", FontInstrument.Timpani) { Level = -7, Pan = 0.15, Room = 0.35, LowCut = 45 });
    }

    public static Song Write()
    {
        var script = new PianoSong();
        script.Reach();
        script.Theme();
        script.Refrain();
        script.Deep();
        script.Sink();
        script.Climb();
        script.Return();
        script.Brighten();
        script.End();
        script.Form();
        return script.song;
    }

    // The first two leaps of the refrain, a third and a fifth. All other players are silent while the low c sounds, and enter with the high note.
    private void Reach()
    {
        song.Harmony.Write(song.Bar(1), "Cm | G7/B | Abmaj7 | G7");
        right.Play(1, "c5/4 eb/2 | d/4. c/8 b4/4 | c5/4 g/2 | f/4. eb/8 d/4", 0.82);
        const string steps = "r/4 c3/2 | b2/2. | r/4 ab2/2 | g2/2.";
        left.Play(1, steps, 0.62);
        bass.Play(1, steps, 0.68);
        Turn(1, "r/4 g3/8 c4 d c | r d3 g f g d | r/4 eb3/8 c4 d c | r d3 b c4 b3 d");
    }

    // The left hand turns around one note, as the theme does.
    private void Theme()
    {
        song.Harmony.Write(song.Bar(5), "Cm | Abmaj7 | Fm7 | G7 Cm");
        right.Play(5, $"{ThemeTune} | d5/4. c/4 r/8", 0.82);
        left.Play(5, "c2/2. | ab | f | g/4. c", 0.64);
        Turn(5, "r/8 eb3 g f g eb | r eb3 c4 bb3 c4 eb3 | r c3 ab bb ab c | r d3 b r eb3 g");
        cello.Play(5, "g3/2. | c4 | c | b3/4. c4", 0.6);
        bass.Play(5, "c2/2. | ab | f | g/4. c", 0.7, hold: 0.7);
    }

    private void Refrain()
    {
        song.Harmony.Write(song.Bar(9), "Ab/C | Eb/Bb | Fm/Ab | Bb7 | Cm | Eb/G | Fm7 | G7");
        right.Play(9, RefrainTune, 0.88);
        const string steps = "r/4 c3/2 | bb2/2. | r/4 ab2/2 | bb2/2. | r/4 c3/2 | g2/2. | r/4 f2/2 | g2/2.";
        left.Play(9, steps, 0.62);
        bass.Play(9, steps, 0.68);
        Turn(9, "r/4 eb3/8 ab bb ab | r eb3 g f g eb | r/4 c3/8 f g f | r f3 d4 c d f3"
            + " | r/4 g3/8 eb4 d eb | r eb3 g f g eb | r/4 c3/8 ab bb ab | r f3 b d4 b3 f");
    }

    // The cello leads the theme an octave lower, below its accompaniment, from the deceptive cadence to E flat major.
    private void Deep()
    {
        song.Harmony.Write(song.Bar(17), "Ab | Cm/G | Fm7 | Bb7 Eb");
        const string tune = $"{ThemeTune} | d5/4. eb/4 r/8";
        right.Play(17, tune, 0.86, shift: -12);
        cello.Play(17, tune, 0.74, shift: -12);
        Turn(17, "r/8 c6 bb5 c6 eb c | r eb5 g f g eb | r f5 c6 bb5 c6 f5 | r f5 d6 eb g5 bb");
        bass.Play(17, "ab2/2. | g | f | bb/4. eb", 0.72);
    }

    // The high note of the refrain's widest leap stays, and the c below it sinks by an octave each time. The answers begin alike, and each falls deeper.
    private void Sink()
    {
        song.Harmony.Write(song.Bar(21), "Ab | Gm7 | Fm7 | Bb7 | Cm | G7/B | Am7b5/C | Eb7/Bb");
        right.Play(21, "c5/4 eb6/2 | d6/4. c/8 bb5/4 | c4/4 eb6/2 | d6/4. c/8 ab5/4", 0.9)
            .Play(25, "c3/4 eb6/2 | d6/4. c/8 g5/4 | c2/4 eb6/2 | db6/4. bb5/8 eb/4", 0.92);
        const string steps = "r/4 ab2/2 | g2/2. | r/4 f2/2 | bb2/2. | r/4 c3/2 | b2/2. | r/4 c2/2 | bb1/2.";
        left.Play(21, steps, 0.56);
        bass.Play(21, steps, 0.68);
        Turn(21, "r/4 eb3/8 c4 bb3 c4 | r d3 bb c4 bb3 d | r/4 c3/8 ab bb ab | r f3 d4 c d f3");
        Turn(25, "r/4 g3/8 eb4 d eb | r d3 g f g d | r/4 eb3/8 a bb a | r g3 db4 c db g3");
        cello.Play(21, "r/4 c4/2 | bb3/2. | r/4 ab3/2 | ab3/2. | r/4 g3/2 | g3/2. | r/4 a3/2 | bb3/2.", 0.52);
        violins.Play(25, "r/4 eb5/2 | f5/2 d/4 | r/4 g5/2 | g5/2 bb4/4", 0.54);
    }

    // The hand finds the low c again and reaches for a third, a fourth and a fifth. Then it slips to b, and the leap ends above the theme's first note.
    private void Climb()
    {
        song.Harmony.Write(song.Bar(29), "Ab | Fm | Cm/G | G7");
        right.Play(29, "r/4 c5 eb | c/4 f/2 | c/4 g/2 | b4/4 ab5/4. f/8", 0.86);
        const string steps = "ab2/4 r ab | r f/2 | r/4 g/2 | r/4 g/2";
        left.Play(29, steps, 0.64);
        bass.Play(29, steps, 0.76);
        Turn(29, "r/2 c3/8 eb | r/4 c3/8 ab bb ab | r/4 eb3/8 c4 d c | r/4 f3/8 b d4 b3");
        violins.Play(29, "c5/4 r/2 | r/4 ab4/2 | r/4 c5/2 | r/4 b4/2", 0.7);
    }

    // The theme returns in octaves, and the violins sing it with the piano. The bass descends below it.
    private void Return()
    {
        song.Harmony.Write(song.Bar(33), "Cm | C7/Bb | Fm/Ab | G7");
        const string tune = $"{ThemeTune} | d5/4. g4/4 r/8";
        right.Play(33, tune, 0.88, under: Under.Octave);
        violins.Play(33, tune, 0.8);
        cello.Play(33, "c3/2. | bb2/4. e3 | ab2/2. | g2/4. b", 0.7);
        left.Play(33, "c2/2. | bb1 | ab | g", 0.6);
        bass.Play(33, "c2/2. | bb1 | ab | g", 0.76);
        Turn(33, "r/8 g2 eb3 g eb g2 | r g2 e3 c4 g3 e | r f2 c3 ab f c | r d2 b f3 b r");
    }

    // The refrain stands in major, and its leaps end on brighter notes. Only the high kettledrum sounds below the low c.
    private void Brighten()
    {
        song.Harmony.Write(song.Bar(37), "F/A | C | C7/E | F | Am | Em/G | F | G7");
        right.Play(37, "c5/4 a/2 | g5/4. f/8 e/4 | c5/4 bb/2 | a5/4. g/8 f/4>", 0.9, under: Under.Octave)
            .Play(41, "c5/4 c6/2 | b5/4. a/8 g/4 | c5/4 e6/2 | d6/2 b5/4", 0.9, under: Under.Octave);
        violins.Play(37, "r/4 c5/2 | c5/2. | r/4 g4/2 | a4/2. | r/4 e5/2 | e5/2. | r/4 a5/2 | g5/4. f", 0.78);
        cello.Play(37, "r/4 f4/2 | e4/2. | r/4 e4/2 | f4/2. | r/4 e4/2 | e4/2. | r/4 a3/2 | b3/4. d4", 0.72);
        const string steps = "r/4 a1/2 | c2/2. | r/4 e2/2 | f2/2. | r/4 a2/2 | g2/2. | r/4 f2/2 | g2/2.";
        left.Play(37, steps, 0.7);
        bass.Play(37, steps, 0.84);
        Turn(37, "r/4 f3/8 a c4 a3 | r g3 c4 b3 c4 g3 | r/4 g3/8 bb c4 bb3 | r a3 c4 bb3 c4 a3");
        Turn(41, "r/4 e3/8 a c4 a3 | r e3 b c4 b3 e | r/4 c3/8 a c4 a3 | r f3 b d4 b3 f");
        high.Play(37, "c3/4 c/2 | r/2. | c/4 c/2 | r/2. | c/4 c/2 | r/2. | c/4 c/2", 0.8);
        low.Play(42, "g2/4. g", 0.76).Play(44, "g2/4. g/8 g g", 0.82);
    }

    // The tune leaps to its highest note, sinks from there, and comes home with a last leap.
    private void End()
    {
        song.Harmony.Write(song.Bar(45), "C | Fm/C | G7/C | C");
        right.Play(45, "c5/4 g6/2>", 0.88, under: Under.Octave).Play(46, "f6/4. eb/8 d/4 | c5/4 b/2 | c6/2.", 0.84);
        left.Play(45, "r/4 c2&g3&e4/2", 0.74).Play(46, "c2/2. | r/4 c2/2 | c2/2.", 0.62);
        Turn(46, "r/8 f3 ab c4 ab3 f | r/4 f3/8 g b g | r g3 c4 e g c5");
        violins.Play(45, "r/4 e5/2 | ab4/2. | r/4 f4/2 | e4/2.", 0.6);
        bass.Play(45, "r/4 c2/2 | c2/2. | r/4 c2/2 | c2/2.", 0.7);
    }

    private void Turn(double bar, string notes) => left.Play(bar, notes, 0.54);

    private void Form()
    {
        song.Dynamics((1, 0.8), (9, 0.81), (20, 0.83), (21, 0.8), (27, 0.86), (28.9, 0.82), (29, 0.76), (33, 0.84), (41, 0.89),
            (44.9, 0.9), (45, 0.84), (49, 0.7));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(9, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(17, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Bridge);
        song.Phrase(25, PhraseKind.Bridge);
        song.Phrase(29, PhraseKind.Bridge, crown: true);
        song.Phrase(33, PhraseKind.Climax);
        song.Phrase(37, PhraseKind.Climax);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x..... | x..... | x..o..");
        song.Tap(5, "x..... | x..... | x..x.. | x..x..");
        song.Tap(9, "x.x... | x..... | x.x... | x...o.");
        song.Tap(13, "x.x... | x...g. | x.x... | x...x.");
        song.Tap(17, "...... | x..g.. | x..x.. | x..x..");
        song.Tap(21, "x.x... | x...x. | x.x... | x...g.");
        song.Tap(25, "x.x... | x...o. | x.x... | x...x.");
        song.Tap(29, "....x. | x.x... | x.x... | x.x...");
        song.Tap(33, "x..x.. | x..g.. | x..x.. | x.....");
        song.Tap(37, "x.x... | x...g. | x.x... | x...x.");
        song.Tap(41, "x.x... | x...g. | x.x... | x...o.");
        song.Tap(45, "x.x... | x...x. | x.x...");
        song.Finish(48);
    }
}
