namespace Segno.Tools;

/// <summary>
/// The piano level's song is one long melody. The right hand leaps from the same c, each time wider, and each way home is longer than the last. In the middle,
/// the high note stays, the c sinks by octaves, and the hand falls through the whole piano. Then both hands leap apart, from a third to almost two octaves. The
/// last leap ends a semitone below the goal, so the last way home leads up.
/// </summary>
public sealed class PianoSong
{
    // The first two leaps and their ways home.
    private const string Start = "c5/4 eb/2 | d/4. c/8 b4/4 | c5/4 g/2 | ab/4 g/8 f/4 eb/8";

    private readonly Song song = new("Piano", 96, "c d eb f g ab bb", beatsPerBar: 3, pulse: 1.5) { Hall = 3, EchoBeats = 1, Ring = 5 };
    private readonly Voice right, left, violins, cello, bass, kettledrums;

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
        kettledrums = song.Add(new Voice(song, "kettledrums", FontInstrument.Timpani) { Level = -2.5, Room = 0.35, LowCut = 45 });
    }

    public static Song Write()
    {
        var script = new PianoSong();
        script.Reach();
        script.Sink();
        script.Fall();
        script.Return();
        script.Rise();
        script.Form();
        return script.song;
    }

    // The leaps are a third, a fifth, a seventh and a ninth. The ways home take one, two, three and six bars. All other players are silent while the low c
    // sounds, and each leap brings one more of them. The last way home contains two small leaps, f to a flat and d to f. After them, one expects c to e flat,
    // but the next section leaps an octave further.
    private void Reach()
    {
        song.Harmony.Write(song.Bar(1), "Cm | G7/B | Abmaj7 | Fm7 | G7 | Fm7 | Bb7 | Eb | F7/A");
        song.Harmony.Write(song.Bar(10), "Bb7/Ab | Eb/G | Fm7 | Db/F | Cm/G | Dm7b5/Ab | G7/B");
        right.Play(1, Start, 0.84)
            .Play(5, "d5/4. b4 | c5/4 bb/2 | ab/8 g ab c6 bb5 ab | g/2 eb/4 | f/4. eb/8 d/4 | c5/4 d6/2 | c/2 bb5/4 | ab/4 bb/8 ab/4 g/8", 0.84)
            .Play(13, "f5/4 ab/2 | g/4. f/8 eb/4 | d/4 f/2 | eb/4. d/8 b4/4", 0.86);
        left.Play(1, "r/4 c3/8 g eb4 c | b2 g3 d4 f d g3 | r/4 ab2/8 eb3 c4 eb | f2 c3 ab c4 eb c | g2 d3 b f4 d b3", 0.56)
            .Play(6, "r/4 f2/8 c3 ab c4 | bb2 f3 d4 f d f3 | eb bb eb4 g eb bb3 | a2 f3 c4 eb c f3", 0.56)
            .Play(10, "r/4 ab2/8 f3 bb d4 | g2 eb3 bb eb4 bb3 eb | f c4 eb ab eb c", 0.56)
            .Play(13, "f3/8 ab db4 f db ab3 | g c4 eb g eb c | ab2 f3 c4 d c f3 | b2 f3 g b d4 g3", 0.56);
        bass.Play(1, "r/4 c3/2 | b2/2. | r/4 ab2/2 | f/2. | g | r/4 f/2 | bb/2. | eb | a", 0.68)
            .Play(10, "r/4 ab2/2 | g/2. | f | f | g | ab | b", 0.72);
        cello.Play(3, "r/4 c4 eb | f/2. | f/4. d", 0.56).Play(6, "r/4 eb4 c | d/2. | eb/4. bb3 | c4/2.", 0.58)
            .Play(10, "r/4 bb3 f4 | eb/2. | c | db | eb/4. c | c/2. | f/4. d", 0.62);
        violins.Play(10, "r/4 d5/2 | c/2 bb4/4 | ab/4 bb/8 ab/4 g/8", 0.6).Play(13, "f4/4 ab/2 | g/4. f/8 eb/4 | d/4 f/2 | eb/4. d/8 b3/4", 0.6);
    }

    // The high note stays, and the c below it sinks by an octave each time. The answers begin with the same three notes, and each reaches further up.
    private void Sink()
    {
        song.Harmony.Write(song.Bar(17), "Cm | Bb/Ab | Cm Eb/G Eb/G | Cm/Eb | Bb7/F | Cm7b5/Gb | Fm/Ab | G7");
        right.Play(17, "c5/4 eb6/2 | eb/8 d eb f/4.", 0.88)
            .Play(19, "c4/4 eb6/2 | eb/8 d eb g/4. | f/4 eb/8 d/4 bb5/8", 0.9)
            .Play(22, "c3/4 eb6/2 | eb/8 d eb ab/4. | g/4 f/8 d/4 b5/8", 0.92);
        left.Play(17, "r/4 c3/8 g eb4 g3 | ab2 f3 d4 f d f3 | r/4 g2/8 eb3 bb eb4 | eb2 c3 g c4 g3 c | f2 d3 ab bb ab d", 0.56)
            .Play(22, "r/4 gb2/8 eb3 bb c4 | ab2 f3 c4 f c f3 | g2 d3 b f4 b3 d", 0.58);
        bass.Play(17, "r/4 c3/2 | ab2/2. | r/4 g/2 | eb/2. | f | r/4 gb/2 | ab/2. | g", 0.74);
        violins.Play(17, "r/4 g5/2 | g/8 f g ab/4. | r/4 g/2 | g/8 f g c6/4. | ab5/4 g/8 f/4 d/8", 0.66)
            .Play(22, "r/4 gb5/2 | g/8 f g c6/4. | b5/4 g/8 f/4 d/8", 0.7);
        cello.Play(17, "r/4 g3/2 | d4/2. | r/4 bb3/2 | c4/2. | bb3", 0.62).Play(22, "r/4 c4/2 | c/2. | b3", 0.66);
    }

    // The hand falls from the high note to the kettledrum's c. In the last two bars, the notes get twice as fast each time. The bass rises below them.
    private void Fall()
    {
        song.Harmony.Write(song.Bar(25), "Cm | Ab/Eb | Fm7 | G7");
        right.Play(25, "c2/4 eb6 d | c bb5 ab | g/8 f eb d c bb4 | ab/16 g f eb d c b3 ab g f eb d", 0.92);
        bass.Play(25, "r/4 c2/2 | eb/2. | f | g", 0.8);
        left.Play(25, "r/4 c2&g2/2 | eb2&c3/2. | f2&c3 | g2&d3", 0.6);
        cello.Play(25, "r/4 g3/2 | ab/2. | ab | b", 0.66);
        violins.Play(25, "r/4 eb5/2 | eb/2. | c | d", 0.66);
        kettledrums.Play(28, "g2/16 g g g g g g g g g g g", 0.5);
    }

    // The melody begins again. With each leap, the basses leap down from the kettledrum's c as far as the right hand leaps up. The notes g, a and b lead to
    // the leaps that end on a flat, b flat and c. From above, the violins sigh down to the high c, where the piano meets them.
    private void Return()
    {
        song.Harmony.Write(song.Bar(29), "Ab | G7/B | Fm9 | Fm7 | G7 | Ab/Eb | Db | Cm | F7 | F/C Bb/D Bb/D | Eb | G7");
        right.Play(29, Start, 0.88, under: Under.Octave)
            .Play(33, "d5/4. g | c/4 ab/2 | ab/4. g/8 f/4 | eb/2 g/4 | f/2 a/4 | c/4 bb/2 | ab/4 g f | g/4. b", 0.9, under: Under.Octave);
        violins.Play(29, "c6/2. | b5/4. c6/8 d/4 | c/4 eb/2 | c/2 ab5/4 | b/2 d6/4 | c/2. | db/2 ab5/4 | c6/2 bb5/4 | a/2 c6/4", 0.62)
            .Play(38, "c6/4 f/2 | f/4 eb/2 | eb/4 d/2 | d/4 c/2", 0.64);
        Deep(29, "c3/4 ab2/2 | b/2 g/4 | c3/4 f2/2 | f/4 g/8 ab/4 bb/8 | g/4. b | c3/4 eb2/2 | db/2 db/4 | c/2 eb/4 | f/2 eb/4 | c3/4 d2/2 | eb/2. | g/4. f");
        left.Play(29, "c3/4 ab2/8 eb3 ab eb | b2 d3 f g f d | c/4 f2/8 c3 ab c | f2 c3 eb ab eb c | g2 d3 f b2 f3 g", 0.58)
            .Play(34, "c3/4 eb2/8 c3 ab c | db2 ab f3 ab f ab2 | c2 g eb3 g eb g2 | f c3 eb a eb c", 0.58)
            .Play(38, "c3/4 d2/8 bb f3 bb2 | eb bb g3 bb g bb2 | g d3 f g f d", 0.58);
        kettledrums.Play(29, "c3/4 r/2 | g2/2. | c3/4 r/2 | r/2. | g2/4. g | c3/4 r/2 | r/2. | r | r | c/4 r/2 | r/2. | g2/8 g g g g g", 0.8);
    }

    // The leaps are an octave, a tenth, a twelfth and almost two octaves. Each bar reaches the next note of C major, while the basses sink to f.
    private void Rise()
    {
        song.Harmony.Write(song.Bar(41), "C | G/B | Am | G7sus4 G7sus4 G7 | Fadd9 | Dm7 | C G7 G7 | C");
        right.Play(41, "c5/4 c6/2 | d/4. c/8 b5/4 | c5/4 e6/2 | f/4 e d | c5/4 g6/2 | a/8 g f e d/4 | c5/4 b6/2 | c7/2.", 0.92, under: Under.Octave);
        violins.Play(42, "b5/4. c6/8 d/4 | c/2. | c/2 b5/4 | c6/4 a5/2 | a/2. | c6/4 d/2 | e/2.", 0.74);
        Deep(41, "c3/4 c2/2 | b1/2 g/4 | c3/4 a1/2 | g/2. | c3/4 f1/2 | d2/2 f/4 | c3/4 g1/2 | c2/2.");
        left.Play(41, "c3/4 c2/8 g3 c4 e | b1 g3 b d4 b3 g | c/4 a1/8 e3 c4 e | g1 g3 c4 d b3 g", 0.58)
            .Play(45, "c3/4 f1/8 c4 f a | d2 f3 c4 d c a3 | c3/4 g1/8 f3 b d4 | c2 g3 c4 e g c5", 0.58);
        kettledrums.Play(41, "c3/4 c/2 | g2/4. g | c3/4 c/2 | g2/4. g/8 g g | c3/4 c/2 | r/2. | c/4 g2/16 g g g g g g g | c3/2 c/4", 0.82);
    }

    // The cello plays an octave above the double bass.
    private void Deep(int bar, string phrase)
    {
        bass.Play(bar, phrase, 0.84);
        cello.Play(bar, phrase, 0.76, shift: 12);
    }

    private void Form()
    {
        song.Dynamics((1, 0.76), (10, 0.84), (16.9, 0.8), (17, 0.84), (25, 0.9), (28.9, 0.94), (29, 0.82), (38, 0.88), (47, 0.96), (49, 0.9));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(9, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Theme);
        song.Phrase(17, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Variation);
        song.Phrase(25, PhraseKind.Variation);
        song.Phrase(29, PhraseKind.Theme, crown: true);
        song.Phrase(33, PhraseKind.Theme);
        song.Phrase(37, PhraseKind.Climax);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x..... | x..... | x..o.. | x..... | x.x...");
        song.Tap(7, "x..x.. | x...x. | x...g. | x.x... | x...x. | x..o..");
        song.Tap(13, "x.x... | x...g. | x.x... | x...x.");
        song.Tap(18, "x..x.. | x.x... | x..x.. | x..g.. | x.x... | x..x.. | x..o..");
        song.Tap(25, "x.x.x. | x.x.x. | x..x.. | x.....");
        song.Tap(30, "x..... | x.x... | x..x.. | x..x.. | x.x...");
        song.Tap(35, "x..x.. | x...x. | x...g. | x.x... | x...x. | x..o..");
        song.Tap(41, "x.x... | x...g. | x.x... | x.x.x. | x.x... | x...g. | x.x...");
        song.Finish(48);
    }
}
