namespace Segno.Tools;

/// <summary>
/// The desert level's song, with seven beats in each bar, grouped 2 + 2 + 3. Whenever the tune rests on its last note, g sharp, a mirage appears below
/// the note: D flat major. The mirage vanishes with the next bar. Thirsty players run through the tune at double speed, and tired ones need twice the
/// time. In bar 44 the mirage stays, and everybody sings the same tune in major, with the answer that was heard only once before.
/// </summary>
public sealed class DesertSong
{
    // The tune on E, and its twin in D flat major. Both have the same rhythm and shape, and the same cry an octave above the last note.
    private const string Tune = "b4/2 c5 b4/4 a g# | a4/2 a5/1+4 | f5/4 e d c b4/2.";
    private const string Rest = " | g#4/1+2.";

    // The second half of the song's tune, which climbs where the first half falls. In D flat major, it ends the song.
    private const string Answer = "c5/4 d f/2 a/2. | g5/4 f e/2 c/2. | d5/4 e f/2 e/4 d b4";
    private const string BrightAnswer = "db5/4 eb gb/2 bb/2. | ab5/4 gb f/2 db/2. | eb5/4 f gb/2 f/4 eb c | db5/1+2.";

    private const string Bright = "ab4/2 bb ab/4 gb f | gb4/2 gb5/1+4 | eb5/4 db c bb4 ab/2.";
    private const string BrightSixth = "f5/2 gb f/4 eb db | bb4/2 bb5/1+4 | c6/4 bb5 ab gb eb/2.";

    // The tune at double speed, twice without a rest: 21 beats fill three bars. The second time begins in the middle of a bar.
    private const string Run = "b4/4 c5 b4/8 a g# a/4 a5/2+8 | f5/8 e d c b4/4. b/4 c5 b4/8 a g# | a4/4 a5/2+8 f/8 e d c b4/4.";

    private readonly Song song = new("Desert", 232, "e f g# a b c d", beatsPerBar: 7) { Hall = 1.8, Ring = 5, EchoBeats = 2 };
    private readonly Voice guitar, shanai, harp, cello, bass, drums;

    private DesertSong()
    {
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.NylonGuitar) { Level = 1, Pan = 0.08, Room = 0.16, LowCut = 110 });
        shanai = song.Add(new Voice(song, "shanai", FontInstrument.Shanai) { Level = -3, Pan = -0.2, Room = 0.3, Echo = 0.12, LowCut = 220 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -7, Pan = -0.3, Room = 0.3, Echo = 0.1, LowCut = 150, Dip = 2 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -9, Pan = 0.2, Room = 0.3, LowCut = 60, Dip = 4 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -2, Room = 0.03, LowCut = 35 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -3, Room = 0.12, Looseness = 2, LowCut = 60 });
    }

    public static Song Write()
    {
        var script = new DesertSong();
        script.Walk();
        script.Hurry();
        script.Night();
        script.Chase();
        script.Noon();
        script.Water();
        script.Form();
        return script.song;
    }

    // The guitar plays the tune twice, first over one held note, then over a ground that climbs. Then it plays the answer.
    private void Walk()
    {
        song.Harmony.Write(song.Bar(1), "E5 | E5 | E5");
        guitar.Play(1, Tune + Rest, 0.88).Play(5, Tune + Rest, 0.88).Play(9, Answer + Rest, 0.9);
        bass.Play(1, "e1/1+2. | e1/1+2. | e1/1+2.", 0.78);
        Mirage(4);
        Ground(5);
        song.Harmony.Write(song.Bar(9), "F | C/E | G");
        bass.Play(9, "f1/2 c2 f1/2. | e1/2 c2 e1/2. | g1/2 d2 g1/2.", 0.84);
        cello.Play(9, "a3/1 c4/2. | g3/1 e/2. | b3/1 d4/2.", 0.66);
        Mirage(12);
        drums.Hits(1, 8, Drum.LowTom, "x.......x.....", 0.72).Hits(1, 8, Drum.HighBongo, "............x.", 0.5);
        drums.Hits(9, 4, Drum.LowTom, "x...x...x.....", 0.72).Hits(9, 4, Drum.HighBongo, "......x.....xx", 0.5);
    }

    // The guitar runs to the mirage. Then it runs the same way again, an octave lower, while the shanai walks. Both arrive together.
    private void Hurry()
    {
        QuickGround(13);
        Mirage(16);
        guitar.Play(13, Run + Rest, 0.76);
        harp.Broken(13, 3, "0.1.2..0.1.2..", 0.56, "b3");
        cello.Play(13, "g#3/2.+8 a | b g# | a b", 0.64);

        song.Harmony.Write(song.Bar(17), "E | F E | F G");
        bass.Play(17, "e1/2 b e/2. | f1/4 c2 f1/4. e/4 b e/4. | f1/4 c2 f1/4. g/4 d2 g1/4.", 0.84);
        Mirage(20);
        shanai.Play(17, Tune + Rest, 0.98);
        guitar.Play(17, Run + Rest, 0.66, shift: -12);
        harp.Play(17, Run, 0.56, shift: 12);
        foreach (var bar in new[] { 13, 17 })
        {
            drums.Hits(bar, 3, Drum.LowTom, "x......x......", 0.76).Hits(bar, 3, Drum.HighBongo, "..x.x....x.x.x", 0.5);
            drums.Hits(bar + 3, 1, Drum.LowTom, "x.......x.....", 0.74).Hits(bar + 3, 1, Drum.HighBongo, "............xx", 0.5);
        }
    }

    // The shanai sings the tune without drums. This time the mirage sings, too, and breaks off in the middle of its third bar.
    private void Night()
    {
        song.Harmony.Write(song.Bar(21), "Am | F | Dm");
        shanai.Play(21, Tune + Rest, 0.9);
        harp.Broken(21, 3, ".1.2.12", 0.5, "a3");
        cello.Play(21, "e3/1 a/2. | a3/1 c4/2. | a3/1 f/2.", 0.66);
        bass.Play(21, "a1/1+2. | f1/1+2. | d2/1+2.", 0.78);
        Mirage(24);

        song.Harmony.Write(song.Bar(25), "Db | Gb | Ab7 | E5");
        harp.Play(25, "ab5/2 bb ab/4 gb f | gb5/2 gb6/1+4 | eb6/4 db c r/1", 0.9);
        guitar.Play(25, "f4/2 gb f/4 eb db | bb4/2 bb5/1+4 | gb5/4 f eb r/1 | f4/2 e/1+4", 0.76);
        cello.Play(25, "ab3/1+2. | bb3/1+2. | c4/2. r/1", 0.66);
        drums.Hits(28, 1, Drum.LowTom, "x...x...x.x.x.", 0.7).Hits(28, 1, Drum.HighBongo, "......x...xxxx", 0.5);
        bass.Play(25, "db2/1+2. | gb1/1+2. | ab1/2. r/1 | e1/1+2.", 0.8);
    }

    // All players run after the mirage. Instead of resting on g sharp, the tune climbs from there to a higher octave, and there is nothing.
    private void Chase()
    {
        const string climb = " | g#4/4 b c5 d e f g#";
        QuickGround(29);
        song.Harmony.Write(song.Bar(32), "E/G# | E | F");
        guitar.Play(29, Run + climb + " | b4/2 c5 b4/4 a g# | a4/1 r/2.", 0.82);
        shanai.Play(29, Run + climb + " | b5/2 c6 b5/4 a g# | a5/1 r/2.", 0.92);
        harp.Broken(29, 3, "01212100121210", 0.6, "b3").Play(32, "g#5/4 b c6 d e f g#", 0.6).Broken(33, 1, "0121210", 0.6, "b3");
        cello.Play(29, "g#3/2.+8 a | b g# | a b | e3/1 g#/2. | g#/1 b/2. | c4/1 r/2.", 0.7);
        bass.Play(32, "g#1/2 b g#/2. | e1/2 b e/2. | f1/1 r/2.", 0.86);
        drums.Hits(29, 3, Drum.LowTom, "x......x......", 0.8).Hits(29, 3, Drum.HighBongo, "..x.x.x..x.x.x", 0.54);
        drums.Hits(32, 2, Drum.LowTom, "x...x...x.....", 0.78).Hits(32, 2, Drum.HighBongo, "..x.x.x..xx.xx", 0.54).Hits(34, 1, Drum.LowTom, "x...x...x.x.x.", 0.8);
    }

    // The guitar is too tired for more than the first two bars of the tune, at half speed.
    private void Noon()
    {
        song.Harmony.Write(song.Bar(35), "E5 | E5 | E5 | Am | Am | Dm");
        shanai.Play(35, "g#5/1+2.", 0.6);
        drums.Hits(35, 6, Drum.LowTom, "x.......x.....", 0.6).Hits(35, 6, Drum.HighBongo, "............x.", 0.4);
        guitar.Play(36, "b4/1 c5/2. | b4/2 a g#/2. | a4/1+2. | a5/1+2. | f5/1 d/2.", 0.84);
        cello.Play(35, "e2&b/1+1+1+1+1+4 | e3/1+2. | a3/1 f/2.", 0.66);
        bass.Play(35, "e1/2 b e/2. | e1/2 b e/2. | e1/2 b e/2. | a1/2 e a/2. | a1/2 e a/2. | d2/2 a1 d2/2.", 0.7);
        // The mirage only glimmers.
        harp.Play(37, "r/1 f5/8 ab c#6 f ab c#7", 0.5).Broken(38, 3, "0.1.2..1.2.1..", 0.5, "a3");
    }

    // The tune returns, and the mirage below its last note stays.
    private void Water()
    {
        Ground(41);
        guitar.Play(41, Tune + Rest, 0.92);
        cello.Play(41, "g#3/1 b/2. | a3/1 c4/2. | d4/1 b3/2.", 0.66);
        drums.Hits(41, 3, Drum.LowTom, "x...x...x.....", 0.74).Hits(41, 3, Drum.HighBongo, "......x.....xx", 0.5);

        song.Harmony.Write(song.Bar(45), "Db | Gb | Ab7 | Db/F | Gb | Db/F | Ab7 | Db");
        guitar.Play(45, Bright + " | f4/1 ab/2.", 0.94).Play(49, BrightAnswer, 0.96);
        shanai.Play(45, BrightSixth + " | db5/1 f/2.", 0.84).Play(49, "bb4/4 bb db5/2 gb/2. | f5/4 eb db/2 ab4/2. | c5/4 db eb/2 db/4 c ab4 | f5/1+2.", 0.86);
        harp.Broken(45, 7, "0123212", 0.66, "f4").Play(52, "ab5/1+2.", 0.7);
        cello.Play(45, "ab3/1 db4/2. | bb3/1 gb/2. | eb4/1 c/2. | db4/1 ab3/2. | bb3/1 db4/2. | ab3/1 f/2. | c4/1 gb3/2. | f3/1+2.", 0.72);
        bass.Play(45, "db2/2 ab1 db2/2. | gb1/2 db2 gb1/2. | ab1/2 eb2 ab1/2. | f1/2 ab f/2.", 0.88)
            .Play(49, "gb1/2 db2 gb1/2. | f1/2 db2 f1/2. | ab1/2 eb2 ab1/2. | db2/1+2.", 0.88);
        drums.Hits(45, 7, Drum.LowTom, "x...x...x.....", 0.8).Hits(45, 7, Drum.HighBongo, "..x.x.x..xx.xx", 0.56).Hits(52, 1, Drum.LowTom, "x.............", 0.8);
    }

    // Plays the ground, four bars that climb from E to G sharp.
    private void Ground(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "E | F | G");
        bass.Play(bar, "e1/2 b e/2. | f1/2 c2 f1/2. | g1/2 d2 g1/2.", 0.84);
        Mirage(bar + 3);
    }

    // Plays the first three bars of the ground at double speed, twice.
    private void QuickGround(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "E F | G E | F G");
        bass.Play(bar, "e1/4 b e/4. f/4 c2 f1/4. | g1/4 d2 g1/4. e/4 b e/4. | f1/4 c2 f1/4. g/4 d2 g1/4.", 0.84);
    }

    // Turns E major into D flat major in the last three beats of a bar. The bass and the tune stay, and the notes between them rise by a semitone or two.
    private void Mirage(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "E/G#");
        song.Harmony.Write(song.Bar(bar) + 4 * Notation.Beat, "Db/Ab");
        bass.Play(bar, "g#1/1 g#/2.", 0.8);
        cello.Play(bar, "e3&b/1 f3&c#4/2.", 0.7);
        harp.Play(bar, "r/1 f5/8 ab c#6 f ab c#7", 0.76);
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (13, 0.84), (20.9, 0.86), (21, 0.8), (29, 0.88), (34.9, 0.92), (35, 0.74), (41, 0.82), (44.9, 0.84), (45, 0.94), (52, 0.86));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(4, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Climax);
        song.Phrase(35, PhraseKind.Bridge, crown: true);
        song.Phrase(41, PhraseKind.Variation);
        song.Phrase(49, PhraseKind.Ending);

        song.Tap(2, "x...... | x......");
        song.Tap(4, "x...... | x...... | x...... | x.o.x.. | x...g..");
        song.Tap(9, "x.x.x.. | x.x.x.. | x.o.x.. | x...x..");
        song.Tap(13, "x...x....x.... | x...x..x...x.. | ..x....x...x.. | x......");
        song.Tap(17, "x...x....x.... | x...x..x...g.. | ..x....x...x.. | x...x..");
        song.Tap(21, "....... | x.x.... | x.o.x.. | x...x..");
        song.Tap(25, "x.x.x.. | x.g.... | x.x.... | x.x....");
        song.Tap(29, "x...x....x.... | x...x..x...x.. | ..x....x...g.. | x.x.x.. | x.x.x.. | x......");
        song.Tap(35, "....... | x...x.. | x.x.x.. | x...... | x...... | x...g..");
        song.Tap(41, "x.x.x.. | x.x.... | x.o.x.. | x...x..");
        song.Tap(45, "x.x.x.. | x.x.... | x.g.x.. | x...x..");
        song.Tap(49, "x.x.x.. | x.x.x.. | x.x....");
        song.Finish(52);
    }
}
