namespace Segno.Tools;

/// <summary>
/// A fast song that reverses in the middle: from there on, everything runs backwards. The tune begins and ends on its keynote, so it closes in both
/// directions, and its chords follow each other in fifths when they are played backwards.
/// </summary>
public sealed class ChaosSong
{
    // The bar in which the song reverses.
    private const double Middle = 31;

    private const string Way = "Am | F | C | G | Dm | Am/C | E7 | Am";
    private const string Tune = "a4/2 e5/4. d/8 | c5/4. a4/8 f5/2 | e5/4 g/4. e/8 c/4 | d5/2. b4/4 | f5/4. e/8 d/2 | e5/4 a/2 e/4 | g#5/4. b/8 g#/4 e | a5/1";

    // Small wheels: three notes in a bar of four beats.
    private const string Wheels = "f5/4. d a4/4 | g5/4. e b4/4 | a5/4 c6 a5 f | b5/2 g/4 d";

    // Large wheels: each note lasts three beats, so only every fourth one begins together with a bar.
    private const string Rising = "g5/2. b d6 e a5/4 c6 d f#";
    private const string Sinking = "g6/2. e c a5 g#/4 b d6 b5";

    private readonly Song song = new("Chaos", 160, "a b c d e f g g#") { Hall = 1.8, Ring = 4.5, EchoBeats = 1.5 };
    private readonly Voice lead, harp, tape, pad;

    private ChaosSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SquareLead) { Pan = 0.06, Room = 0.14, Echo = 0.16, LowCut = 180 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -6, Pan = -0.25, Room = 0.25, Echo = 0.1, LowCut = 160 });
        tape = song.Add(new Voice(song, "tape", FontInstrument.Harp) { Level = -8, Pan = 0.25, Room = 0.3, Echo = 0.1, LowCut = 160, IsBackwards = true });
        pad = song.Add(new Voice(song, "pad", new SynthInstrument(Patch.WarmPad)) { Level = -13, Room = 0.3, LowCut = 160, Dip = 3, Duck = 0.5 });
    }

    public static Song Write()
    {
        var script = new ChaosSong();
        script.Forwards();
        script.Backwards();
        script.Form();
        Groove.Breaks.Play(script.song);
        return script.song;
    }

    private void Forwards()
    {
        // The accents are three notes apart, although each bar has four notes.
        song.Harmony.Write(song.Bar(1), "Am | Am | Am Dm | Dm E7 E7 E7");
        harp.Play(1, "a3/4 e4 a e | a5> e4 a e5> | e4 a d5> f4 | a4 b> e g#", 0.8);

        song.Harmony.Write(song.Bar(5), Way);
        lead.Play(5, Tune, 0.84);
        harp.Broken(5, 4, "0.2.1.2.", 0.68, "a3").Broken(9, 4, "01232123", 0.68, "a3");

        song.Harmony.Write(song.Bar(13), "Dm | Em | F | G");
        lead.Play(13, Wheels, 0.84);
        harp.Broken(13, 4, "0.12.12.", 0.7, "a3");

        foreach (var (i, chord) in new[] { "C", "G/D", "Em7", "Fmaj7" }.Index()) song.Harmony.Write(song.Bar(17 + 0.75 * i), chord);
        song.Harmony.Write(song.Bar(20), "D7/F#");
        foreach (var (i, chord) in new[] { "G", "E7/G#", "Am", "F" }.Index()) song.Harmony.Write(song.Bar(21 + 0.75 * i), chord);
        song.Harmony.Write(song.Bar(24), "E7");
        lead.Play(17, Rising, 0.84).Play(21, Sinking, 0.86);
        harp.Broken(17, 8, "01232123", 0.68, "g3");
        pad.Hold(17, 8, 0.7, "f3", 3);

        // The tune starts again, but does not get home.
        song.Harmony.Write(song.Bar(25), "Am | F | Am/C | E7");
        lead.Play(25, "a4/2 e5/4. d/8 | c5/4. a4/8 f5/2 | e5/4. c6/8 b5/4 a | g#5/2 b", 0.88, under: Under.Octave);
        harp.Broken(25, 4, "01232123", 0.7, "a3");
        pad.Hold(25, 4, 0.7, "f3", 3);

        // The last notes before the reversal fall, and the first ones after it rise again.
        song.Harmony.Write(song.Bar(29), "F | E7");
        lead.Play(29, "c6/4 a5 f c | b4/1", 0.8);
        harp.Play(29, "f4/4 a c5 a4 | e4/4 g# b/2", 0.7);
    }

    private void Backwards()
    {
        song.Harmony.Return(song.Bar(Middle));
        lead.Return(Middle, lead);
        tape.Return(Middle, harp);
        pad.Return(Middle, pad);

        // One blow turns the clockwork for a second time.
        harp.Play(44, "d4&g&b&d5/4> r/2.", 0.9);
        pad.Hold(45, 12, 0.66, "f3", 3);
        harp.Play(60, "a3&e4&c5/1", 0.8);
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
