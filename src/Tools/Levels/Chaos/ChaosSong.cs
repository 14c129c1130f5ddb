namespace Segno.Tools;

/// <summary>
/// A fast song that reverses in the middle. Its theme is its own mirror: the second half is the first half backwards, so the tune sings in both
/// directions, and the reversal cuts it at its axis. What changes direction is the clockwork below: rising chords and groups of 3 + 3 + 2 before the
/// reversal, falling chords and groups of 2 + 3 + 3 after it.
/// </summary>
public sealed class ChaosSong
{
    // The bar in which the song reverses.
    private const double Middle = 31;

    // The theme begins with a rising sixth and ends with the same sixth falling.
    private const string There = "a4/2 f5 | e5/4 d/8 b4 g# b/4. | c5/4 a/4. g/8 e/4 | f5/4. e/8 f g a/4";
    private const string Back = "a5/4 g/8 f e f/4. | e5/4 g/8 a/4. c/4 | b4/4. g#/8 b d5 e/4 | f5/2 a4";
    private const string Way = "Am F | E7 | Am | F | Dm | Am/C | E7 | F Am";

    // The clockwork turns once in three beats, so it begins together with a bar only every third time.
    private const string Forth = "0123..01 | 23..0123 | ..0123..", Reverse = "3210..32 | 10..3210 | ..3210..";

    private readonly Song song = new("Chaos", 160, "a b c d e f g g#") { Hall = 1.8, Ring = 4.5, EchoBeats = 1.5 };
    private readonly Voice lead, harp, tape, kick, drums, bass;

    private ChaosSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SquareLead) { Pan = 0.06, Room = 0.14, Echo = 0.16, LowCut = 180 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -6, Pan = -0.25, Room = 0.25, Echo = 0.1, LowCut = 160 });
        tape = song.Add(new Voice(song, "tape", FontInstrument.Harp) { Level = -7, Pan = 0.25, Room = 0.3, Echo = 0.1, LowCut = 160, IsBackwards = true });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -2, Room = 0.12, Looseness = 2 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.SynthBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
    }

    public static Song Write()
    {
        var script = new ChaosSong();
        script.Forwards();
        script.Turn();
        script.Backwards();
        script.Drums();
        script.Form();
        return script.song;
    }

    private void Forwards()
    {
        // The first notes of the theme, each as long as one turn of the clockwork.
        Chords(1, "Am:1 Am:3 F:3 C:3 E7:3 Am:3");
        lead.Play(1, "r/4 a4/2. | f5/2. e/4+2 b4/2+4 c5/4. e/4.", 0.84, under: Under.Octave);

        song.Harmony.Write(song.Bar(5), Way);
        lead.Play(5, There, 0.84).Play(9, Back, 0.84);

        // Falling sixths, each a step higher.
        song.Harmony.Write(song.Bar(13), "F | G | Am | E7/G#");
        lead.Play(13, "f5/4. a4 c5/4 | g5/4. b4 d5/4 | a5/4 c e a | b5/2 g#", 0.84);

        Chords(17, "C:3 F:3 G:3 C/E:3 F:2 G:2 Am:3 F:3 Dm:3 Bm7b5:3 E7:4");
        lead.Play(17, "e5/2. c6 b5 g a5/4 b c6 d | e6/2. c a5 f e/4 g# b d6", 0.85, under: Under.ChordTone);

        // The theme again, up to its axis.
        song.Harmony.Write(song.Bar(25), "Am F | E7 | Am | F");
        lead.Play(25, "a4/2 f5 | e5/4 d/8 b4 g# b/4. | c5/4. a g/4 | f5/4 g a/2", 0.88, under: Under.Octave);

        // The clockwork pauses where the sixths rise, and the chords strike together.
        harp.Broken(1, 12, Forth, 0.72, "e3").Chords(13, 4, "x..x..x.", 0.55, "e3").Broken(17, 12, Forth, 0.72, "e3");
        bass.Bass(3, 6, "1-------", 0.76, "e1").Bass(9, 4, "1--1--5-", 0.78, "e1").Bass(13, 3, "1--1--1-", 0.8, "e1").Bass(16, 1, "1-1-5-8-", 0.8, "e1")
            .Bass(17, 6, "1.5.8.1. | 5.8.1.5. | 8.1.5.8.", 0.8, "e1").Bass(23, 2, "11111111", 0.8, "e1").Bass(25, 4, "1-5-1-8-", 0.8, "e1");
    }

    // The clockwork runs down and stops. Then it starts again in the other direction.
    private void Turn()
    {
        song.Harmony.Write(song.Bar(29), "F | E7 | E7 | F");
        lead.Play(29, "a5/8 g f e d/4 c | b4/2 g# | g#4/2 b | c5/4 d e/8 f g a", 0.84);
        drums.Hits(29, 4, Drum.Rim, "xxxxx.x. | x...x... | x...x... | x.x.xxxx", 0.7);
        harp.Play(29, "f3&c4/1 | e3&b3/1", 0.7);
        tape.Play(Middle, "e3&b3/1 | f3&c4/1", 0.8);
        bass.Play(29, "f1/1 | e1/2 r | r/2 e1 | f1/1", 0.78);
    }

    private void Backwards()
    {
        song.Harmony.Write(song.Bar(33), "Dm | Am/C | E7 | F Am");
        lead.Play(33, "a5/2 g/4 f | g5/4 a/4. c5 | b4/4. g#/8 b d5 e/4 | f5/2 a4", 0.88, under: Under.Octave);

        Chords(37, "E7:4 Dm:3 F:3 Am:3 C:3 Dm7:2 G7:2 C:3 G/B:3 F/A:2 C/G:4");
        lead.Play(37, "d6/4 b5 g# e | f5/2. a c6 e d/4 c b5 a | g5/2. b c6/2 e5/1", 0.86, under: Under.ChordTone);

        // The sixths rise now, and each one is a step lower.
        song.Harmony.Write(song.Bar(45), "E7/G# | Am | G | F");
        lead.Play(45, "g#5/2 b | a5/4 e c a | d5/4 b4/4. g5 | c5/4 a4/4. f5", 0.84);

        // The whole theme returns, with both directions of the clockwork at once.
        song.Harmony.Write(song.Bar(49), Way);
        lead.Play(49, There, 0.88).Play(53, Back, 0.88);
        harp.Broken(49, 8, Forth, 0.7, "e3");

        // The beginning backwards.
        Chords(57, "Am/C:2 E7:3 C:3 F:4 Am:4");
        lead.Play(57, "c5/2 b4/2. e5 f/1 | a4/1", 0.86, under: Under.Octave);

        tape.Broken(33, 27, Reverse, 0.76, "e3");
        bass.Bass(33, 4, "1-8--5--", 0.8, "e1").Bass(37, 2, "11111111", 0.8, "e1").Bass(39, 6, "1-5--1--", 0.8, "e1").Bass(45, 4, "1-1--1--", 0.8, "e1")
            .Bass(49, 4, "1-5--1--", 0.8, "e1").Bass(53, 7, "1-------", 0.78, "e1").Play(60, "a1/1", 0.8);
        kick.Hits(60, 1, Drum.Kick, "x...", 0.8);
        harp.Play(60, "a3&e4&c5/1", 0.8);
    }

    // The drums grow from a ticking hat to toms, and shrink again after the reversal.
    private void Drums()
    {
        Mirror(drums, 1, 6, Drum.ClosedHat, "x..x..x.", 0.45);
        Mirror(kick, 3, 4, Drum.Kick, "X.......", 0.78);
        Mirror(kick, 7, 6, Drum.Kick, "X..x..x.", 0.8);
        Mirror(drums, 7, 8, Drum.ClosedHat, "xoxoxoxo", 0.45);
        Mirror(drums, 9, 4, Drum.Snare, "....X...", 0.7);
        Mirror(kick, 13, 4, Drum.Kick, "X..X..X.", 0.8);
        Mirror(drums, 15, 2, Drum.LowTom, "x.....xx", 0.45);
        Mirror(kick, 17, 6, Drum.Kick, "X...X...", 0.8);
        Mirror(drums, 17, 6, Drum.Snare, "..X...X.", 0.72);
        Mirror(drums, 19, 6, Drum.OpenHat, ".x.x.x.x", 0.4);
        Mirror(kick, 23, 2, Drum.Kick, "X.X.X.X.", 0.8);
        Mirror(drums, 23, 2, Drum.MidTom, "x.xxx.xx", 0.55);
        Mirror(kick, 25, 4, Drum.Kick, "X..x..x.", 0.82);
        Mirror(drums, 25, 4, Drum.Snare, "..X...Xo", 0.72);
        Mirror(drums, 27, 2, Drum.ClosedHat, "xoxoxoxo", 0.45);
    }

    // Plays a rhythm of one bar, and plays it backwards at the same distance from the middle of the song.
    private static void Mirror(Voice voice, int bar, int bars, int drum, string rhythm, double loudness) =>
        voice.Hits(bar, bars, drum, rhythm, loudness)
            .Hits(2 * Middle - bar - bars, bars, drum, string.Concat(rhythm[..1], string.Concat(rhythm[1..].Reverse())), loudness);

    // Writes chords with their lengths in beats, because many of them last longer than their bar.
    private void Chords(double bar, string chords)
    {
        foreach (var chord in chords.Split(' '))
        {
            var parts = chord.Split(':');
            song.Harmony.Write(song.Bar(bar), parts[0]);
            bar += int.Parse(parts[1]) / 4.0;
        }
    }

    private void Form()
    {
        song.Dynamics((1, 0.78), (5, 0.84), (17, 0.86), (29, 0.76), (30.9, 0.74), (31, 0.86), (33, 0.9), (45, 0.86), (57, 0.78));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(17, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Intro);
        song.Phrase(Middle, PhraseKind.Bridge);
        song.Phrase(33, PhraseKind.Climax);
        song.Phrase(45, PhraseKind.Theme, crown: true);
        song.Phrase(57, PhraseKind.Ending);

        song.Tap(2, "x.....x. | ....x... | ..x..o..");
        song.Tap(5, "x...x... | x...x... | x.x...x. | x...g... | x...x... | x.x...x. | x...x... | x...g...");
        song.Tap(13, "x..x..x. | x..x..x. | x.x...x. | x...x...");
        song.Tap(18, "....x... | ..x..... | x.x.x.x. | x.....x. | ....x... | ..x..... | x.x.x.x.");
        song.Tap(25, "x...x... | x...g... | x..x..x. | x.o.x...");
        song.Tap(29, "x.......");
        song.Tap(Middle, "x....... | x.......");
        song.Tap(33, "x...x... | x....x.. | x....g.. | x...x... | x.x.x.x. | x.....x. | ....x... | ..x..... | x.x.x... | x.......");
        song.Tap(44, "x.......");
        song.Tap(46, "x...x... | x.x..x.. | x.x..x.. | x...o... | x.x..x.. | x.x...x. | x....x.. | x.x..o.. | x..x..x. | x....g.. | x...g...");
        song.Tap(57, "....x... | ..x..... | x.......");
        song.Finish(60);
    }
}
