namespace Segno.Tools;

/// <summary>
/// The desert level's song, with seven beats in each bar, grouped 2 + 2 + 3: one tune over a drone, without chords. A guitar plays the tune plainly, and a
/// shanai plays the same tune with ornaments. The drone moves three times, each time below a long note that belongs to both places. The call of the first
/// bars returns three times, and its leap becomes wider each time, up to an octave.
/// </summary>
public sealed class DesertSong
{
    // The strokes of the drum pattern, in the order in which they join: the eighth of the bar, counted from 0, and the drum. The bass plays with the low ones.
    private static readonly (int Eighth, int Drum)[] Strokes =
    [
        (0, Drum.LowTom), (8, Drum.LowTom), (12, Drum.HighBongo), (4, Drum.LowTom), (6, Drum.HighBongo), (10, Drum.HighBongo),
        (2, Drum.HighBongo), (13, Drum.HighBongo), (9, Drum.HighBongo), (11, Drum.HighBongo), (7, Drum.HighBongo),
    ];

    // How many of the strokes each bar has.
    private static readonly int[] Growth =
    [
        1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5, 5, 6, 6, 4, 5, 5, 6, 6, 7, 7, 8, 9, 9, 10, 10, 11, 11,
        8, 8, 7, 7, 7, 6, 6, 6, 6, 6, 5, 5, 5, 5, 4, 4, 3,
    ];

    private const int Eighth = Notation.Beat / 2;

    // Bars in which the tune falls through the widest step of the scale to its key note.
    private static readonly int[] Cadences = [8, 11, 40];

    private readonly Song song = new("Desert", 232, "e f g# a b c d", beatsPerBar: 7) { Hall = 1.8, Ring = 5, EchoBeats = 2 };
    private readonly Voice guitar, shanai, drone, bass, drums;

    private DesertSong()
    {
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.NylonGuitar) { Level = 1, Pan = 0.08, Room = 0.16, LowCut = 110 });
        shanai = song.Add(new Voice(song, "shanai", FontInstrument.Shanai) { Level = -3, Pan = -0.2, Room = 0.3, Echo = 0.12, LowCut = 220 });
        drone = song.Add(new Voice(song, "drone", FontInstrument.Cello) { Level = -10, Room = 0.3, LowCut = 60, Dip = 4 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -2, Room = 0.03, LowCut = 35 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -3, Room = 0.12, Looseness = 2, LowCut = 60 });
    }

    public static Song Write()
    {
        var script = new DesertSong();
        script.Drone();
        script.Noon();
        script.Evening();
        script.Night();
        script.Morning();
        script.Form();
        return script.song;
    }

    private void Drone()
    {
        song.Harmony.Write(song.Bar(1), "E5");
        song.Harmony.Write(song.Bar(21), "A5");
        song.Harmony.Write(song.Bar(29), "F5");
        song.Harmony.Write(song.Bar(35), "E5");
        // The drone leaves once more, for the last fall.
        song.Harmony.Write(song.Bar(51), "F5 | E5");
        foreach (var (bar, bars) in new[] { (1, 8), (9, 7), (16, 5), (21, 8), (29, 6), (35, 10), (45, 7) })
            drone.Hold(bar, bars, 0.7, "e2", 2);
        foreach (var (i, count) in Growth.Index())
        {
            var bar = song.Bar(1 + i);
            var strokes = Strokes[..count];
            foreach (var (eighth, drum) in strokes)
                drums.Add(bar + eighth * Eighth, Eighth, drum, eighth == 0 ? 0.74 : drum == Drum.LowTom ? 0.62 : 0.5);

            // At the end of some phrases, the bass steps below the drone and back, against the tune.
            if (Cadences.Contains(1 + i))
            {
                bass.Play(1 + i, "e2/2 d e/2.", 0.76);
                continue;
            }

            int[] low = [.. strokes.Where(static stroke => stroke.Drum == Drum.LowTom).Select(static stroke => stroke.Eighth).Order(), 14];
            foreach (var (from, to) in low.Zip(low.Skip(1)))
                bass.Add(bar + from * Eighth, (int)((to - from) * Eighth * 0.92), song.Harmony.At(bar).BassFrom(Notation.Pitch("e1")) + (from == 4 ? 7 : 0), from == 0 ? 0.8 : 0.7);
        }
    }

    // The call, an answer that climbs twice and falls through the widest step of the scale, and the call from above.
    private void Noon()
    {
        guitar.Play(1, "b4/2 c5 b4/4 a g# | a4/2 e5/1+4 | d5/4 c b4 a g#/2.", 0.88);
        guitar.Play(4, "e4/1 f/4 g# a | b4/1 a/2. | a4/1 b/4 c5 d | e5/1 d/2. | g#4/2 f e/2.", 0.84);
        shanai.Play(9, "e5/2 f e/4 d c | d5/2 a/1+4 | g#5/2 f e/2. | d5/4 c b4 a b/2.", 0.82);
        guitar.Play(11, "g#4/2 f e/2. | r/1 a4/4 g# b", 0.74);
    }

    // The leap of the call becomes a sixth. Then the tune whirls.
    private void Evening()
    {
        guitar.Play(13, "b4/2 c5 b4/4 a g# | a4/2 f5/1+4 | e5/4 d c b4 g#/2.", 0.86);
        shanai.Play(13, "b4/4 a/8 b c5/4 d/8 c b4/4 a g# | a4/4 g#/8 a f5/1 g#/8 f | e5/4 d c/8 d c b4 g#/2.", 0.7);
        guitar.Play(16, "e5/4 d e f e d c | d5/4 c d e d c b4 | c5/4 b4 c5 a4 b g# a | b4/2 c5 d/2. | e5/1+2.", 0.86);
        shanai.Play(16, "e5/2 e/4 f e/8 f e d c/4 | d5/2 d/4 e d/8 e d c b4/4 | c5/4 b4 c5 a4 b g# a | b4/2 c5/4 d/8 c d/2. | e5/1 f/8 e d e f e", 0.7);
    }

    // A slow tune over the second drone, then everybody over the third one.
    private void Night()
    {
        guitar.Play(21, "r/2 a4 c5/2. | b4/1 e5/2. | d5/4 e f e c/2. | b4/2 d5 c/4 b4 a | g#4/1 e/2.", 0.82);
        guitar.Play(26, "r/2 a4 c5/2. | d5/4 e f e g#/2. | a5/1+2.", 0.86);
        shanai.Play(26, "r/2 a4/4 b c5/2 d/8 c | d5/4 e f e g#/2 a/8 g# | a5/1 b/8 a g# a b a", 0.76);
        guitar.Play(29, "a4/2 b a/4 g# f | a4/2 c5/1+4 | b4/4 a g# f e/2. | f4/2 a c5/2. | b4/4 c5 b4 a g# f g# | f4/1+2.", 0.9);
        shanai.Play(29, "a5/4 g#/8 a b/4 a/8 b a/4 g# f | a5/2 c6/1 b5/8 c6 | b5/4 a g#/8 a g# f e/2. | f5/4 g#/8 f a/4 b/8 a c6/2. | b5/4 c6 b5 a g# f/8 e g#/4 | f5/1 g#/8 f e f g# f", 0.84);
    }

    // The drone slides home below the last note of the tune, and the guitar is alone again. The leap of the call becomes a seventh, and at last an octave.
    private void Morning()
    {
        guitar.Play(35, "e4/1+2. | b4/1 c5/2. | b4/2 a g#/2. | a4/2 b/4 c5 d c b4 | c5/1 b4/4 a b | g#4/2 f e/2.", 0.84);
        shanai.Play(35, "e5/1+2.", 0.6);
        shanai.Play(41, "b4/2 c5 b4/4 a g# | a4/2 g#5/1+4 | f5/2 e d/2.", 0.92);
        guitar.Play(43, "r/1 d5/4 c b4 | e4/4 f g# a b c5 d | e5/1+2.", 0.84);
        shanai.Play(45, "e5/1 f/8 e d e f e", 0.74);
        guitar.Play(46, "e5/4 d e f e d c | d5/4 c d e d c b4 | c5/2 d e/2.", 0.86);
        shanai.Play(46, "e5/2 e/4 f e/8 f e d c/4 | d5/2 d/4 e d/8 e d c b4/4 | c5/4 b4/8 c5 d/4 c/8 d e/2.", 0.72);
        guitar.Play(49, "b4/2 c5 b4/4 a g# | a4/2 a5/1+4 | g#5/2 f/1+4 | e4&b&e5/1+2.", 0.88);
        shanai.Play(49, "b4/4 a/8 b c5/4 d/8 c b4/4 a g# | a4/4 g#/8 a a5/1+4 | g#5/4 a/8 g# f/1 g#/8 f | e5/1+2.", 0.76);
        drone.Hold(52, 1, 0.7, "e2", 2);
        bass.Play(52, "e1/1+2.", 0.8);
        drums.Add(song.Bar(52), Notation.Beat, Drum.LowTom, 0.8);
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (13, 0.83), (20, 0.86), (21, 0.78), (29, 0.9), (34.9, 0.9), (35, 0.76), (41, 0.82), (49, 0.84), (52, 0.8));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(4, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Climax);
        song.Phrase(35, PhraseKind.Bridge, crown: true);
        song.Phrase(41, PhraseKind.Variation);
        song.Phrase(49, PhraseKind.Ending);

        song.Tap(2, "x...... | x......");
        song.Tap(4, "x...... | x...... | x...o.. | x...x.. | x.g.x..");
        song.Tap(9, "x.x.x.. | x.x.... | x.g.x.. | x...x..");
        song.Tap(13, "x.x.x.. | x.x.... | x...x..");
        song.Tap(16, "x...... | x...x.. | x.x.x.. | x.g.x.. | x......");
        song.Tap(21, "....... | x...x.. | x.x.x.. | x.o.x.. | x...x..");
        song.Tap(26, "..x.x.. | x.x.x.. | x......");
        song.Tap(29, "..x.x.. | x.x.... | x.x.x.. | x.x.x.. | x.g.x.. | x......");
        song.Tap(35, "....... | x...x.. | x.x.x.. | x...o.. | x...x.. | x.x.x..");
        song.Tap(41, "x.x.x.. | x.x.... | x.g.x.. | x.x.x.. | x...o..");
        song.Tap(46, "x..x.x. | x.x.x.. | x.g.x..");
        song.Tap(49, "x.x.x.. | x.x.... | x.x....");
        song.Finish(52);
    }
}
