namespace Segno.Tools;

/// <summary>
/// The piano level's song, a rondo. Its theme returns over other chords each time: it sinks into E flat, climbs out of a sequence, and at last stands in C
/// major. Between the returns lie a dance that repeats one note, and a tune in three quarters, whose leap from the same c grows wider each time. Piano,
/// cello and double bass play together from the first bar. The only drums are the two kettledrums on the stage, in C major.
/// </summary>
public sealed class PianoSong
{
    private const string Head = "eb5/4. d/8 eb f";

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
        script.Theme();
        script.Skip();
        script.Deep();
        script.Leap();
        script.Climb();
        script.Return();
        script.Brighten();
        script.End();
        script.Form();
        return script.song;
    }

    // The piano plays the theme above long notes of the cello. The left hand turns around one note, as the theme does.
    private void Theme()
    {
        song.Harmony.Write(song.Bar(1), "Cm | Abmaj7 | Fm7 | G7 | Cm | Eb Cm/Eb | Fm7 G7 | Cm Eb7/G");
        right.Play(1, $"{Head} | g5/4. c | ab5/4. g/8 f eb | d5/4. g4", 0.8).Play(5, $"{Head} | g5/2 c6/4 | ab5/4. g/8 f d | c5/4. bb4/8 c5 db", 0.82);
        left.Play(1, "c2/2. | ab | f | g | c | eb | f/4. g | c/4. g", 0.64);
        Turn(1, "r/8 eb3 g f g eb | r eb3 c4 bb3 c4 eb3 | r c3 ab bb ab c | r d3 b c4 b3 d | r g3 c4 bb3 c4 g3 | r bb2 g3 f g c | r c3 ab r d f | r eb3 g r eb db4");
        cello.Play(1, "g3/2. | ab | ab | g | eb | g | ab/4. b | c4/4. bb3", 0.6);
        bass.Play(1, "c2/2. | ab | f | g | c | eb | f/4. g | c/4. g", 0.7, hold: 0.7);
    }

    // A dance that repeats one note, falls by steps and leaps up a sixth. The dance begins in A flat major and returns in F minor. The theme's head leads from
    // one key to the other. In the last bar, the piano repeats the leading note, and the double bass answers in the same way.
    private void Skip()
    {
        song.Harmony.Write(song.Bar(9), "Ab Eb7/G | Ab Ab/C | Bbm | Bbm7/Ab Eb7/G | C7/E C7/G | Fm Fm/Ab | Dm7b5 Dm7b5/Ab | G7");
        right.Play(9, "eb5/4 eb/8 eb/4 db/8 | c5/4. ab | db5/4. c/8 db eb | f5/4 ab/8 bb/4.", 0.82)
            .Play(13, "c6/4 c/8 c/4 bb5/8 | ab5/4. f6 | f6/4 eb/8 d/4 c/8 | b5/4 b/8 b/4.", 0.84);
        left.Play(9, "r/4 eb3&c4/8 r/4 eb3&bb/8 | r/8 eb3 c4 r ab3 eb4 | r f3 db4 r f3 db4 | r f3 bb r eb3 db4", 0.52)
            .Play(13, "r/4 g3&bb/8 r/4 bb3&e4/8 | r/8 c3 ab r f3 c4 | r/4 ab3&c4/8 r/4 f3&c4/8 | r/4 d3&f/8 r/4 d3&f/8", 0.52);
        bass.Play(9, "ab2/4. g | ab2/4. c3 | bb2/4. f | ab2/4. g | e2/4. g | f2/4. ab | d2/4. ab | g2/4. g/8 g g", 0.74, hold: 0.6);
        cello.Play(9, "eb4/2. | eb | f | db", 0.64).Play(13, "c4/2. | c | c | d", 0.7);
    }

    // The cello leads the theme below its accompaniment, from the deceptive cadence to E flat major.
    private void Deep()
    {
        song.Harmony.Write(song.Bar(17), "Ab | Cm/G | Fm Bb7/Ab | Eb/G Eb");
        const string tune = "eb4/4. d/8 eb f | g4/2 c5/4 | ab4/4. bb/8 c5 d | eb5/4. bb4";
        right.Play(17, tune, 0.86);
        cello.Play(17, tune, 0.74);
        Turn(17, "r/8 c6 bb5 c6 eb c | r eb5 g f g eb | r f5 c6 d bb5 f | r bb5 eb6 d eb bb5");
        bass.Play(17, "ab2/2. | g | f/4. ab | g/4. eb", 0.72);
    }

    // The tune counts three quarters in a bar, the left hand two groups of eighths. Each leap from c is wider than the last, and steps lead down from it.
    private void Leap()
    {
        song.Harmony.Write(song.Bar(21), "Ab/C | Eb/Bb | Fm/Ab | Bb7 | Cm | Eb/G | Fm7/Ab | Bb7");
        right.Play(21, "c5/4 ab/2 | g5/4. f/8 eb/4 | c5/4 bb/2 | ab5/4. g/8 f/4", 0.78)
            .Play(25, "c5/4 c6/2 | bb5/4. ab/8 g/4 | c5/4 eb6/2 | d6/2 bb5/4", 0.82);
        left.Play(21, "c3/2. | bb2 | ab | bb | c3 | g2 | ab | bb", 0.62);
        Turn(21, "r/8 eb3 ab bb ab eb | r eb3 g f g eb | r c3 f g f c | r f3 d4 c d f3 | r g3 eb4 d eb g3 | r eb3 g f g eb | r c3 f eb f c | r f3 d4 eb d f3");
        violins.Play(25, "g4/2. | g | ab | f", 0.7);
        bass.Play(21, "c3/2. | bb2 | ab | bb | c3 | g2 | ab | bb", 0.66);
    }

    // The turn of the theme climbs, twice in whole bars, then in half bars, until the theme itself is the next step.
    private void Climb()
    {
        song.Harmony.Write(song.Bar(29), "Eb | Fm | G7 | G7");
        right.Play(29, "g4/4. f/8 g> ab | ab4/4. g/8 ab bb | b4/4. a/8 b d5 | f5/4. g/8 b d6", 0.84);
        left.Play(29, "eb2/2. | f | g | g/4. d", 0.66);
        Turn(29, "r/8 bb2 eb3 d g eb | r c3 f eb f c | r d3 g f g d | r d3 g r b2 f3");
        violins.Play(30, "c5/2. | f | f5/4. g", 0.7);
        bass.Play(30, "f2/2. | g | g/4. d", 0.76);
    }

    // The theme returns high up, far above the left hand. The cello descends with the bass. In A flat major, it takes over the tune.
    private void Return()
    {
        song.Harmony.Write(song.Bar(33), "Cm | C7/Bb | Fm/Ab | G7 | Ab | Ab/C | Db Db/F | G7");
        const string tune = "c5/4. bb4/8 c5 db | eb5/2 ab/4 | f5/4. eb/8 db bb4 | b4/4. d5";
        right.Play(33, "eb6/4. d/8 eb f | g6/4. c | ab6/4. g/8 f eb | d6/4. f", 0.85).Play(37, tune, 0.84, shift: 12);
        cello.Play(33, "c3/2. | bb2/4. e3 | ab2/2. | g2/4. b", 0.7).Play(37, tune, 0.82, shift: -12);
        left.Play(33, "c2/2. | bb1 | ab | g", 0.5).Play(37, "ab1/2. | c2 | db | g1", 0.62);
        Turn(33, "r/8 g2 eb3 g eb g2 | r g2 e3 c4 g3 e | r f2 c3 ab f c | r d2 b f3 b d4");
        Turn(37, "r/8 eb3 ab g ab eb | r eb3 ab bb ab eb | r db3 ab f ab db | r d3 b d4 b3 d");
    }

    // The theme stands in major, in octaves and with all players. Its old key darkens the third bar.
    private void Brighten()
    {
        song.Harmony.Write(song.Bar(41), "C | C7/Bb | F/A Fm/Ab | C/G G7");
        right.Play(41, "e6/4. d/8 e f | g6/2 c7/4 | a6/4. c7/8 ab6 f | e6/4. d", 0.88, under: Under.Octave);
        violins.Play(41, "c5/2. | e/8 d e f g/4 | f5/2. | g5/4. f", 0.8);
        cello.Play(41, "c4/2. | c | c | c4/4. b3", 0.74);
        left.Play(41, "c2/2. | bb1 | a/4. ab | g1/2.", 0.7);
        Turn(41, "r/8 g3 c4 d c g3 | r e3 c4 d c e3 | r f3 c4 r f3 c4 | r e3 c4 r f3 b");
        high.Play(41, "c3/2. | c | c/4. c", 0.8);
        low.Play(41, "r/4. g2 | r g", 0.76).Play(44, "g2/4. g/8 g g", 0.8);
        bass.Play(41, "c2/4. g | bb1/4. e2 | a1/4. ab | g1/4. g2", 0.86);
    }

    // Above a held c, the theme and the leap say goodbye.
    private void End()
    {
        song.Harmony.Write(song.Bar(45), "C | Fm/C | G7/C | C");
        right.Play(45, "e5/4. d/8 e f | c5/4 ab/2 | g5/4 f d | e4&g&c5/2.", 0.8);
        left.Play(45, "c2/2. | c | c | c", 0.62);
        Turn(45, "r/8 g3 c4 b3 c4 g3 | r f3 c4 bb3 c4 f3 | r f3 b d4 b3 f | r g2 e3 g c4 e");
        violins.Play(45, "g4/2. | ab | b4 | g", 0.6);
        bass.Play(45, "c2/2. | c | c | c", 0.7);
    }

    private void Turn(double bar, string notes) => left.Play(bar, notes, 0.54, hold: 1.2);

    private void Form()
    {
        song.Dynamics((1, 0.8), (9, 0.81), (20, 0.83), (21, 0.77), (27, 0.82), (28.9, 0.8), (29, 0.76), (33, 0.84), (41, 0.89), (44, 0.88), (45, 0.8), (49, 0.7));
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

        song.Tap(2, "x..x.. | x..x.. | x..o..");
        song.Tap(5, "x..x.. | x...x. | x..x.. | x..x..");
        song.Tap(9, "x..x.. | x..x.. | x..o.. | x..x..");
        song.Tap(13, "x..x.. | x..g.. | x..x.. | x..x..");
        song.Tap(17, "...... | x...g. | x..x.. | x..x..");
        song.Tap(21, "x.x... | x...x. | x.x... | x...g.");
        song.Tap(25, "x.x... | x...o. | x.x... | x...x.");
        song.Tap(29, "....x. | x..x.. | x..x.. | x..x..");
        song.Tap(33, "x..x.. | x..g.. | x..x.. | x.....");
        song.Tap(37, "x..x.x | x...g. | x..x.x | x..x..");
        song.Tap(41, "x..x.x | x...g. | x..x.. | x..o..");
        song.Tap(45, "x..x.. | x.x... | x.x.x.");
        song.Finish(48);
    }
}
