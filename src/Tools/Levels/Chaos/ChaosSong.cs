namespace Segno.Tools;

/// <summary>A fast song that reverses in the middle: from there on, the tune runs backwards note by note.</summary>
public sealed class ChaosSong
{
    // The bar in which the song reverses.
    private const double Middle = 31;

    private const string Falls = "Am | F | C | G";
    private const string Doubts = "Dm | F | Am | E";
    private const string Climbs = "F | G | Am | Em";

    // The tune, which the second half of the song plays backwards.
    private const string Tune = "e5/4. c/8 a4/2 | f5/4. c/8 a4/2 | e5/4. g/8 c6/4 g5 | d5/4. b4/8 g/2";
    private const string Question = "f5/4. d/8 a4/2 | f5/4. c/8 a4/4 c5 | e5/4. c/8 a4/4 e5 | g#5/4. e/8 b4/2";
    private const string Song = "a5/2 f/4 a | b5/2 g/4 b | c6/4. b5/8 a/4 e | b5/4. g/8 e/2";

    private readonly Song song = new("Chaos", 160, "a b c d e f g g#") { Hall = 1.8, Ring = 4.5, EchoBeats = 1.5 };
    private readonly Voice lead, harp, tape, pad;

    private ChaosSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SquareLead) { Pan = 0.06, Room = 0.14, Echo = 0.16, LowCut = 180 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -4, Pan = -0.25, Room = 0.25, Echo = 0.1, LowCut = 160 });
        tape = song.Add(new Voice(song, "tape", FontInstrument.Harp) { Level = -7, Pan = 0.25, Room = 0.3, Echo = 0.1, LowCut = 160, IsBackwards = true });
        pad = song.Add(new Voice(song, "pad", new SynthInstrument(Patch.WarmPad)) { Level = -13, Room = 0.3, LowCut = 160, Dip = 3, Duck = 0.5 });
    }

    public static Song Write()
    {
        var script = new ChaosSong();
        script.Play();
        script.Form();
        Groove.Breaks.Play(script.song);
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), "Am | Am | F | E");
        // The accents are three notes apart, although each bar has four notes.
        harp.Play(1, "a3/4 e4 a c5 | a5/4> e c e> | c5/4 a4 f5> c | b4/4 e5> b4 g#", 0.8);

        song.Harmony.Write(song.Bar(5), Falls);
        lead.Play(5, Tune, 0.82);
        song.Again(5, 4, at: 9);
        harp.Broken(9, 4, "0213", 0.66, "a4");
        song.Harmony.Write(song.Bar(13), Doubts);
        lead.Play(13, Question, 0.82);
        harp.Broken(13, 4, "0213", 0.66, "a4");

        song.Harmony.Write(song.Bar(17), Climbs);
        lead.Play(17, Song, 0.84);
        pad.Hold(17, 4, 0.7, "f3", 3);
        song.Again(17, 4, at: 21);
        harp.Broken(21, 4, "0123", 0.66, "a4");
        song.Harmony.Write(song.Bar(25), Falls);
        lead.Play(25, Tune, 0.84);
        harp.Broken(25, 4, "0123", 0.66, "a4");
        pad.Hold(25, 4, 0.7, "f3", 3);

        // A quiet moment before the reversal.
        song.Harmony.Write(song.Bar(29), "Am | E");
        lead.Play(29, "a5/4. e/8 c/2 | e5/2. r/4", 0.78);
        harp.Play(29, "a5/4 e c a4 | b4/2 g#", 0.7);

        song.Harmony.Return(song.Bar(Middle));
        lead.Return(Middle, lead);
        tape.Return(Middle, harp);
        pad.Return(Middle, pad);
        lead.Play(Middle, "e5/4 r/2.", 0.9);
        harp.Play(57, "g#4/4 b e5> b4 | c5 f> a4 c5 | e5> c e a> | c5 a4 e a3", 0.8);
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
        song.Tap(5, "x...x... | x..x.... | x...x.x. | x..g....");
        song.Tap(9, "x..x.... | x....... | x...x.x. | x..x....");
        song.Tap(13, "x..x.... | x..o.... | x...x.x. | x..x....");
        song.Tap(18, "x...x... | x...x.x. | x..g....");
        song.Tap(21, "x...x.x. | x...x.x. | x..o.... | x..x....");
        song.Tap(25, "x..x.... | x..g.... | x...x.x. | x..x....");
        song.Tap(29, "x.......");
        song.Tap(Middle, "x....... | x.......");
        song.Tap(33, "x...x... | x.x.x... | x....x.. | x...g...");
        song.Tap(37, "x...x... | x.x.x... | x.x..... | x.x.g...");
        song.Tap(41, "x....x.. | x.x.....");
        song.Tap(44, "x.......");
        song.Tap(46, "x...x... | x.x.x... | x...o...");
        song.Tap(49, "x....x.. | x.x.x... | x....x.. | x...g...");
        song.Tap(53, "x....x.. | x.x.x... | x....x.. | x...x...");
        song.Tap(57, "....x... | ..x..... | x.......");
        song.Finish(60);
    }
}
