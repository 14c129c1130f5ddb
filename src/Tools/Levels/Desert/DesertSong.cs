namespace Segno.Tools;

/// <summary>
/// The desert level's song, with seven beats in each bar, grouped 2 + 2 + 3. Its ground climbs from E to A in four bars. Two tunes belong to the ground and
/// return note for note; only the last bar of the second one changes. Each tune moves while the other one holds its notes. The tunes follow each other until
/// bar 45, where they sound together. At the end, the ground walks down.
/// </summary>
public sealed class DesertSong
{
    private const string Call = "b4/2 c5 b4/4 a g# | a4/2 e5/1+4";

    // The first tune.
    private const string Sentence = Call + " | f5/4 e d c b4/2. | c5/1 a4/2.";

    // The first three bars of the second tune. The fourth one climbs to the note with which the tune begins, or closes with the last notes of the call's
    // first bar.
    private const string Climb = "e5/2 e b/2. | a5/2 c6 b5/4 a g | g5/2 g d6/2.";
    private const string Onward = " | a5/2 c6 e/2.";
    private const string Close = " | b5/2 a g#/2.";

    // The bass of the ground. The fourth bar arrives on A or waits on G sharp.
    private const string Ground = "e1/2 b e/2. | f1/2 c2 f1/2. | g1/2 d2 g1/2.";
    private const string Arrival = " | a1/2 e2 a1/2.";
    private const string Delay = " | g#1/2 b g#/2.";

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
        8, 8, 7, 7, 7, 6, 6, 6, 7, 1, 9, 9, 10, 11, 8, 8, 3,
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
        script.Rest();
        script.Drums();
        script.Form();
        return script.song;
    }

    // The guitar plays the first tune over one held note. The tune breaks off on b and begins again from there. Three chords climb
    // in the rhythm of the bar. Then the ground begins, and the shanai plays the second half of the tune.
    private void Noon()
    {
        song.Harmony.Write(song.Bar(1), "E5 | E5 | E5 | E5 | E5 | E5 | Am");
        Step(8, "E", "F", "G");
        shanai.Play(1, "b4/2 c5/4 d/8 c b4/4 a g# | a4/2 e5/1 f/8 e", 0.7);
        guitar.Play(1, Call + " | f5/4 e d c b4/2.", 0.86).Play(4, Sentence, 0.88).Play(8, "b3&e4&g#/2 c4&f&a d4&g&b/2.", 0.8);
        cello.Play(1, "e2&b/1+1+1+1+1+1+1+1+1+1+2", 0.7).Play(7, "e3/1+2. | g#3/2 a b/2.", 0.6);
        bass.Play(1, "e1/1+2. | e1/1+2. | e1/1+2. | e1/1 e/2. | e1/1 e/2. | e1/1 e/2. | a1/1 a/2. | e1/2 f g/2.", 0.78);

        PlayGround(9);
        guitar.Play(9, Call, 0.88).Play(11, "d5/4 c b4 a g/2. | a4/1 e/2.", 0.62);
        shanai.Play(11, "f5/4 e d c b4/2. | c5/1 a4/4 b/8 a a/4", 0.86);
        harp.Play(10, "r/1 c5/4 a4 f", 0.6);
        cello.Play(9, "g#3/1 b/2. | a3/1 c4/2. | b3/1 d4/2. | c4/1 a3/2.", 0.6);
    }

    // The guitar's second tune climbs to the e with which the shanai begins it again, an octave higher.
    private void Evening()
    {
        PlayGround(13);
        PlayGround(17, isOpen: true);
        guitar.Play(13, Climb + Onward, 0.92, shift: -12).Play(17, Climb + Close, 0.8, shift: -12);
        shanai.Play(17, Climb + Close, 0.84);
        harp.Broken(13, 4, "0.1.2..", 0.5, "b4").Broken(17, 3, "0121210", 0.5, "g#4");
        cello.Play(13, "g#3/1+2. | a3/1+2. | g3/1+2. | e3/1+2. | b3/1 g#3/2. | c4/1 a3/2. | d4/1 b3/2. | e3/1 b2/2.", 0.6);
    }

    // The leap of the call completes the line before and opens a longer one. Guitar and shanai play the same notes, and the shanai adds ornaments. The second
    // time, the line climbs one step higher. Then it falls through an octave to the b with which the call begins.
    private void Night()
    {
        song.Harmony.Write(song.Bar(21), "Am | Dm | Am | Am/C | Am/C | Dm | E/G# | Dm");
        foreach (var (bar, beat, chord) in new[]
            { (22, 4, "E7/B"), (23, 2, "E"), (23, 4, "Dm"), (24, 4, "E7/D"), (25, 4, "Am"), (26, 4, "E7/B"), (28, 4, "F") })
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

    // The guitar calls alone. All players answer with the second tune, whose last bar climbs with the ground.
    private void Feast()
    {
        const string answer = Climb + " | b5/1 g#/4 a b";
        song.Harmony.Write(song.Bar(29), "E | F");
        PlayGround(31, isOpen: true);
        guitar.Play(29, Call, 0.92).Play(31, answer, 0.88, shift: -12);
        shanai.Play(31, answer, 0.88);
        harp.Broken(31, 4, "0123210", 0.62, "g#4");
        cello.Play(30, "a3/1 c4/2. | b3/1 g#3/2. | c4/1 a3/2. | d4/1 b3/2. | e4/1 d/2.", 0.68);
        bass.Play(30, "f1/1+2.", 0.84);
    }

    // The ground rests. The shanai plays the turn of the call in D minor, twice. The second time, the guitar joins in thirds, and the line sinks to the b with
    // which the call begins.
    private void Morning()
    {
        song.Harmony.Write(song.Bar(35), "Am | Dm | A/C# | Dm/C | Bb Bb Bb Bb Dm Dm Dm");
        Step(40, "Am", "G", "F");
        shanai.Play(35, "r/2 c5 e/2. | a5/2 a# a/4 g f | e5/2 f e/4 d c# | d5/2 a/1+4 | a5/2 a# a/4 g f | e5/2 f e/4 d c", 0.9);
        guitar.Play(36, "r/1 a4/4 f d | r/2 a4 e/2. | r/1 f4/4 a d5 | f5/2 g f/4 e d | c5/2 d c/4 b4 a", 0.64);
        cello.Play(35, "c4/1+2. | a3/1 f/2. | a3/1 e/2. | f3/1 a/2. | d3/1+2. | e3/2 d c/2.", 0.62);
        bass.Play(35, "a1/1 c2/2. | d2/1 a1/2. | c#2/1 a1/2. | c2/1 a1/2. | a#1/1 d2/2. | a1/2 g f/2.", 0.82);
    }

    // The players gather under the first tune: the cello plays the ground, and the harp plays the rhythm of the night. Then the shanai climbs to the second
    // tune, and both tunes sound together, each in octaves.
    private void Home()
    {
        const string together = Climb + " | a5/2 e c6/2.";
        PlayGround(41);
        PlayGround(45);
        guitar.Play(41, Sentence, 0.92).Play(45, Sentence, 0.96);
        shanai.Play(44, "a4/2 c5 e/2.", 0.8).Play(45, together, 0.88);
        harp.Play(41, "r/4 b3&e4 r b3&e4 r b3&e4 b3&e4 | r c4&f4 r c4&f4 r c4&f4 c4&f4 | r b3&d4 r b3&d4 r b3&d4 b3&d4", 0.46)
            .Play(45, together, 0.8, shift: 12);
        cello.Play(41, Ground + Arrival, 0.7, shift: 12).Play(45, Sentence, 0.72, shift: -12);
    }

    // Guitar and shanai join in the call, and its leap becomes an octave. The ground walks down from A to E.
    private void Rest()
    {
        song.Harmony.Write(song.Bar(49), "E/G# | Am/G | F | E");
        guitar.Play(49, "b4/2 c5 b4/4 a g# | a4/2 a5/1+4 | a5/2 f e/4 d c | b3&e4&g#&b/1+2.", 0.92);
        shanai.Play(49, "b5/2 c6/4 b5/8 c6 b5/4 a g# | a5/2 c6/1+4 | c6/1 a5/2. | g#5/1+2.", 0.78);
        cello.Play(49, "e4/1 b3/2. | c4/1+2. | a3/1+2. | g#3/1+2.", 0.66);
        bass.Play(49, "g#1/2 b g#/2. | g1/2 c2 g1/2. | f1/2 c2 f1/2. | e1/1+2.", 0.86);
    }

    // Plays the ground with its chords. Before a checkpoint, which begins in A minor, the ground climbs only to G sharp.
    private void PlayGround(double bar, bool isOpen = false)
    {
        song.Harmony.Write(song.Bar(bar), isOpen ? "E | F | G | E/G#" : "E | F | G | Am");
        bass.Play(bar, Ground + (isOpen ? Delay : Arrival), 0.84);
    }

    // Writes a chord for each of the three groups of beats in a bar.
    private void Step(double bar, params string[] chords)
    {
        foreach (var (i, chord) in chords.Index()) song.Harmony.Write(song.Bar(bar) + 2 * i * Notation.Beat, chord);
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
        song.Dynamics((1, 0.8), (13, 0.83), (20, 0.86), (21, 0.84), (29, 0.88), (34.9, 0.9), (35, 0.8), (41, 0.82), (44.9, 0.84), (45, 0.92), (52, 0.84));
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
        song.Tap(46, "x.x.x.. | x.x.x.. | x.g.x..");
        song.Tap(49, "x.x.x.. | x.x.... | x.x....");
        song.Finish(52);
    }
}
