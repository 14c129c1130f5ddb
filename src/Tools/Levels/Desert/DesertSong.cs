namespace Segno.Tools;

/// <summary>
/// The desert level's song, with seven beats in each bar, grouped 2 + 2 + 3. A call of two bars returns, and the ground under it takes another road each time.
/// The ground rests for six bars. Then it climbs step by step, walks up and down around A, and finally sinks by semitones while the tune climbs. The
/// leap of the call stays the same until its last return, in which it becomes an octave.
/// </summary>
public sealed class DesertSong
{
    private const string Call = "b4/2 c5 b4/4 a g# | a4/2 e5/1+4";

    // The strokes of the drum pattern, in the order in which they join: the eighth of the bar, counted from 0, and the drum.
    private static readonly (int Eighth, int Drum)[] Strokes =
    [
        (0, Drum.LowTom), (8, Drum.LowTom), (12, Drum.HighBongo), (4, Drum.LowTom), (6, Drum.HighBongo), (10, Drum.HighBongo),
        (2, Drum.HighBongo), (13, Drum.HighBongo), (9, Drum.HighBongo), (11, Drum.HighBongo), (7, Drum.HighBongo),
    ];

    // How many of the strokes each bar has.
    private static readonly int[] Growth =
    [
        4, 4, 3, 3, 3, 3, 3, 4, 4, 4, 4, 4, 5, 5, 5, 5, 6, 6, 6, 7, 7, 8, 8, 9, 9, 10, 10, 11, 0, 1, 8, 9, 10, 11,
        8, 8, 7, 7, 7, 6, 5, 5, 5, 6, 6, 7, 8, 10, 8, 8, 3,
    ];

    private readonly Song song = new("Desert", 232, "e f g# a b c d", beatsPerBar: 7) { Hall = 1.8, Ring = 5, EchoBeats = 2 };
    private readonly Voice guitar, shanai, harp, cello, bass, drums;

    private DesertSong()
    {
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.NylonGuitar) { Level = 1, Pan = 0.08, Room = 0.16, LowCut = 110 });
        shanai = song.Add(new Voice(song, "shanai", FontInstrument.Shanai) { Level = -3, Pan = -0.2, Room = 0.3, Echo = 0.12, LowCut = 220 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -9, Pan = -0.3, Room = 0.2, LowCut = 150, Dip = 2 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -9, Pan = 0.2, Room = 0.3, LowCut = 60, Dip = 4 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -2, Room = 0.03, LowCut = 35 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -3, Room = 0.12, Looseness = 2, LowCut = 60 });
    }

    public static Song Write()
    {
        var script = new DesertSong();
        script.Noon();
        script.Evening();
        script.Night();
        script.Feast();
        script.Morning();
        script.Home();
        script.Drums();
        script.Form();
        return script.song;
    }

    // The call over one held note. Then the ground climbs from E to A.
    private void Noon()
    {
        song.Harmony.Write(song.Bar(1), "E5 | E5 | E5 | E5 | E5 | E5 | F | G | E/G# | Am | Dm | G");
        shanai.Play(1, "b4/2 c5/4 d/8 c b4/4 a g# | a4/2 e5/1 f/8 e", 0.7);
        guitar.Play(1, Call, 0.88).Play(3, "d5/4 c b4 a g#/2.", 0.84);
        guitar.Play(4, Call, 0.88).Play(6, "f5/4 e d c b4/2.", 0.84);
        guitar.Play(7, "c5/1 a4/2. | d5/2 b4 g/2.", 0.84).Play(9, Call, 0.88).Play(11, "r/2 a4 f/2. | r/2 d4 g/2.", 0.56);
        shanai.Play(11, "f5/2 g f/4 e d | g5/1 f/4 d c", 0.86);
        cello.Play(1, "e2&b/1+1+1+1+1+1+1+1+1+1+2", 0.7);
        cello.Play(7, "a3/1+2. | b3/1+2. | b3/1 d4/2. | c4/1+2. | a3/1+2. | b3/1 g3/2.", 0.6);
        bass.Play(1, "e1/1+2. | e1/1+2. | e1/1+2. | e1/1 e/2. | e1/1 e/2. | e1/1 e/2.", 0.78);
        bass.Play(7, "f1/1 c2/2. | g1/1 d2/2. | g#1/1 e1/2. | a1/1 a/4 b c2 | d2/1 a1/2. | g1/1 b/2.", 0.8);
    }

    // The call leads to C, and its leap is said again, higher.
    private void Evening()
    {
        song.Harmony.Write(song.Bar(13), "E/B | C | Dm | E | Am | F | Bm7b5 | E");
        guitar.Play(13, Call, 0.88).Play(15, "f5/1 d5/4 e f | e5/2 g#5/1+4 | a5/1 c6/4 b5 a | a5/2 g f/2. | f5/2 d c/4 b4 a | g#4/1+2.", 0.88);
        shanai.Play(13, "b4/2 c5/4 d/8 c b4/4 a g# | a4/2 e5/1 f/8 e", 0.66).Play(19, "r/1 e5/4 d c | b4/1 c5/4 b4 g#", 0.62);
        harp.Play(14, "r/1 g4/4 c5 e | r/2 a4 f/2. | r/1 b4/4 g# e | r/2 c5/4 e c a4 c5 | r/2 a4 f/2.", 0.6);
        cello.Play(13, "g#3/1+2. | g3/1+2. | f3/1 a/2. | g#3/1+2. | c4/1+2. | a3/1+2. | d3/1+2. | e3/1 b2/2.", 0.6);
        bass.Play(13, "b1/1 g#1/2. | c2/1 g1/2. | d2/1 a1/2. | e1/1 b/2. | a1/1 c2/2. | f1/1 a/2. | b1/1 f1/2. | e1/1+2.", 0.82);
    }

    // The leap of the call completes the line before and opens a longer one. Guitar and shanai play the same notes, and the shanai adds ornaments. The second
    // time, the line climbs one step higher. Then it falls through an octave to the b with which the call begins.
    private void Night()
    {
        song.Harmony.Write(song.Bar(21), "Am | Dm | Am | Am/C | Am/C | Dm | E/G# | Dm");
        foreach (var (bar, beat, chord) in new[] { (22, 4, "E7/B"), (23, 2, "E"), (23, 4, "Dm"), (24, 4, "E7/D"), (25, 4, "Am"), (26, 4, "E7/B"), (28, 4, "F") })
            song.Harmony.Write(song.Bar(bar) + beat * Notation.Beat, chord);
        guitar.Play(21, "a4/2 e5/1+4 | f5/1 g#5/2. | a5/2 g#5 f5/4 e d | e5/2 c b4/2.", 0.88);
        guitar.Play(25, "a4/1 e5/2. | r/2 f5 g#5/2. | b5/2 a5 g#5/4 f e | d5/1 c5/2.", 0.9);
        shanai.Play(21, "a4/2 e5/1 f5/8 e | f5/1 g#5/4. f5/8 g#5/4 | a5/2 g#5/4 a5/8 g#5 f5/4 e d | e5/2 c5/4 d5/8 c b4/2.", 0.64);
        shanai.Play(25, "a4/1 e5/4. f5/8 e5/4 | r/2 f5/4 e5/8 f g#5/2. | b5/2 a5/4 b5/8 a g#5/4 f e | d5/2. c5/8 d c5/2.", 0.68);
        harp.Play(20, "r/4 b3&e4 r b3&e4 r b3&e4 b3&e4 | r c4&e r b3&e4 r c4&e c4&e | r d4&f r a3&f4 r b3&e4 b3&e4", 0.42);
        harp.Play(23, "r/4 c4&e r b3&e4 r a3&f4 a3&f4 | r a3&e4 r a3&c4 r g#3&e4 g#3&e4 | r a3&e4 r a3&e4 r c4&e c4&e", 0.42);
        harp.Play(26, "r/4 a3&f4 r a3&f4 r b3&e4 b3&e4 | r b3&e4 r c4&e r d4&g# d4&g# | r a3&f4 r a3&f4 r/2.", 0.44);
        cello.Play(21, "a2/2 b c3/2. | d3/2 c b2/2. | a2/2 e3 d/2. | c3/2 e d/2. | c3/2 b2 a/2. | d3/2 c b2/2. | g#2/2 a b/2. | d3/1 f/2.", 0.68);
        bass.Play(21, "a1/1 c2/2. | d2/1 b1/2. | a1/2 e2 d/2. | c2/1 d/2. | c2/1 a1/2. | d2/1 b1/2. | g#1/2 a b/2. | d2/1 f1/2.", 0.82);
    }

    // The guitar calls alone. Then the ground climbs as in the beginning, but now the tune climbs with it.
    private void Feast()
    {
        const string tune = "d5/2 g b/4 a g | a5/2 b c6/2. | b5/2 a g#/4 f d | e5/1";
        song.Harmony.Write(song.Bar(29), "E | F | G | Am | Bm7b5/D | E");
        guitar.Play(29, Call, 0.92).Play(31, tune + "+2.", 0.88, shift: -12);
        shanai.Play(31, tune + " d5/4 c b4", 0.88);
        harp.Play(31, "g4/4 b d5 b4 g5 d b4 | a4/4 c5 e/2 a4/4 c5 e | b4/2 d5 f/2. | e4/4 g# b e5/1", 0.62);
        cello.Play(30, "a3/1 c4/2. | b3/1 d4/2. | c4/1 e/2. | d4/1 f/2. | e4/1 g#3/2.", 0.68);
        bass.Play(30, "f1/1+2. | g1/2 d2 g1/2. | a1/2 e2 c/2. | d2/2 a1 f/2. | e1/1 g#/2.", 0.84);
    }

    // The shanai has a tune of its own. Below its last note, the guitar calls again, and the ground walks down from D to F, mostly in semitones. The shanai
    // answers a fourth higher. Then both players climb to the call, in its own rhythm.
    private void Morning()
    {
        song.Harmony.Write(song.Bar(35), "Am | Dm | A/C# | Dm | F | Bm7b5 | E7/D | A7/C# | Am/C | E7/B | Bb | Am | G#dim7 | C/G");
        shanai.Play(35, "r/2 c5 e/2. | a5/2 a# a/4 g f | e5/2 f e/4 d c# | d5/2 a/1+4 | c6/1 a5/4 g f | e5/2 d f/2. | e5/1+2.", 0.9);
        guitar.Play(36, "r/1 a4/4 f d | r/2 a4 e/2. | r/1 f4/4 e d | r/1 a4/4 f c | r/1 d4/4 f g#", 0.58);
        guitar.Play(41, Call, 0.9).Play(43, "r/2 c5 a4/2. | g#4/2 b d5/2. | d5/1 a#4/2.", 0.7);
        guitar.Play(46, "c5/2. d/2 c | d5/2 f d/4 b4 g# | c5/2 d e/2.", 0.84);
        shanai.Play(43, "e5/2 f e5/4 d c | d5/2 b g#/2. | a#5/1 f/4 g f | e5/2. f/2 a | g#5/2 a g#/4 f d | e5/2 g c6/2.", 0.9);
        harp.Play(42, "r/4 g4 c#5 g4 e4 g4 a4", 0.58);
        cello.Play(35, "c4/1+2. | a3/1 f/2. | a3/1 e/2. | f3/1+2. | a3/1+2. | d4/1 b3/2. | g#3/1 b/2. | g3/1+2.", 0.62);
        cello.Play(43, "e3/1 a/2. | g#3/1 e/2. | f3/1+2. | e3/1+2. | b3/1+2. | g3/1+2.", 0.62);
        bass.Play(35, "a1/1 c2/2. | d2/1 a1/2. | c#2/1 a1/2. | d2/1 a1/2. | f1/1 a/2. | b1/1 f1/2.", 0.82);
        bass.Play(41, "d2/2 b1 d2/2. | c#2/2 a1 c#2/2. | c2/2 a1 c2/2. | b1/2 g# b/2. | a#1/2 f a#/2. | a1/2. a/2 a | g#1/2 b g#/2. | g1/2 d2 g1/2.", 0.84);
    }

    private void Home()
    {
        song.Harmony.Write(song.Bar(49), "Fdim7 | Am | F | E");
        guitar.Play(49, "b4/2 c5 b4/4 a g# | a4/2 a5/1+4 | a5/2 f e/4 d c | b3&e4&g#&b/1+2.", 0.92);
        shanai.Play(49, "b5/2 c6/4 b5/8 c6 b5/4 a g# | a5/2 c6/1+4 | c6/1 a5/2. | g#5/1+2.", 0.78);
        cello.Play(49, "d4/1 b3/2. | c4/1+2. | a3/1+2. | g#3/1+2.", 0.66);
        bass.Play(49, "f1/2 d2 f1/2. | a1/1 a/2. | f1/1 c2/2. | e1/1+2.", 0.86);
    }

    private void Drums()
    {
        foreach (var (i, count) in Growth.Index())
            foreach (var (eighth, drum) in Strokes[..count])
                drums.Add(song.Bar(1 + i) + eighth * Notation.Beat / 2, Notation.Beat / 2, drum, eighth == 0 ? 0.74 : drum == Drum.LowTom ? 0.62 : 0.5);
        drums.Add(song.Bar(52), Notation.Beat, Drum.LowTom, 0.8);
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (13, 0.83), (20, 0.86), (21, 0.84), (29, 0.88), (34.9, 0.9), (35, 0.8), (41, 0.82), (49, 0.92), (52, 0.84));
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
