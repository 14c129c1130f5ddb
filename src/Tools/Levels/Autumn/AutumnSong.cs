namespace Segno.Tools;

/// <summary>The autumn level's song, a jig with a quiet part in the middle.</summary>
public sealed class AutumnSong
{
    private const string Gusts = "Dm | Dm | C | C | Dm | G | Am | Dm";
    private const string Sunlight = "F | F | G | G | C | C | Dm | Am";

    // The tune leaps up a fifth and turns down again, then repeats this a step lower.
    private const string Tune = "d5/4 d/8 a/4. | g5/8 f e f/4 d/8 | c5/4 c/8 g/4. | f5/8 e d e/4 c/8";
    private const string Answer = "d5/4 d/8 a/4. | b5/8 a g a/4 b/8 | c6/8 b5 a g/4 e/8 | d5/4. r";

    // In this tune, bars with three notes and bars with two notes alternate.
    private const string Dance = "f5/4 g a | c6/4. a5 | g5/4 a b | d6/4. b5";
    private const string Dancing = "c6/4 b5 a | g5/4. e | f5/4 e d | e5/4. a";

    // A quiet tune, mostly in half notes. A bar has three quarters, so every second bar begins in the middle of a note.
    private const string Calm = "a5/2 g e | f5/2 e c | d5/2 e g | a5/1.";

    private readonly Song song = new("Autumn", 132, "d e f g a b c", beatsPerBar: 3, pulse: 1.5) { Hall = 1.8, EchoBeats = 1.5, Ring = 4.5 };
    private readonly Voice recorder, fiddle, guitar, accordion, wind;

    private AutumnSong()
    {
        recorder = song.Add(new Voice(song, "recorder", FontInstrument.Recorder) { Level = -2.5, Pan = -0.1, Room = 0.3, Echo = 0.06, LowCut = 250 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -2.5, Pan = 0.15, Room = 0.25, LowCut = 180 });
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.SteelGuitar) { Level = -4, Pan = -0.25, Room = 0.12, Air = 2, LowCut = 90, Dip = 3 });
        accordion = song.Add(new Voice(song, "accordion", FontInstrument.Accordion) { Level = -10, Pan = 0.3, Room = 0.2, LowCut = 160, Dip = 4 });
        wind = song.Add(new Voice(song, "wind", new SynthInstrument(Patch.Rise)) { Level = -17, Room = 0.3, LowCut = 250, Looseness = 0 });
    }

    public static Song Write()
    {
        var script = new AutumnSong();
        script.Open();
        script.Jig();
        script.Sun();
        script.Lull();
        script.Storm();
        script.End();
        script.Form();
        (Groove.Jig with { KickLevel = 0, BassLevel = 0 }).Play(script.song);
        return script.song;
    }

    // Plays the introduction: a call of the recorder, and the answer of the guitar.
    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "Dm | Dm | C | C");
        recorder.Play(1, "d5/4 d/8 a/4. | r/2. | c5/4 c/8 g/4. | r/2.", 0.8);
        guitar.Play(1, "d3&a&d4/2. | g4/8 f e f/4 d/8 | c3&g&c4/2. | f4/8 e d e/4 c/8", 0.76);
    }

    // The recorder plays the tune over guitar chords, and a fiddle joins in the repeat.
    private void Jig()
    {
        song.Harmony.Write(song.Bar(5), Gusts);
        recorder.Play(5, Tune + " | " + Answer, 0.82);
        guitar.Chords(5, 8, "x..x..", 0.7, "a3");
        song.Again(5, 8, at: 13);
        fiddle.Play(13, "f4/2. | f | e | e | f | d | c | d", 0.66);
    }

    private void Sun()
    {
        song.Harmony.Write(song.Bar(21), Sunlight);
        fiddle.Play(21, Dance + " | " + Dancing, 0.84);
        guitar.Chords(21, 8, "x.x.x. | x..x..", 0.74, "a3");
        accordion.Hold(21, 8, 0.66, "f3", 3);
    }

    private void Lull()
    {
        song.Harmony.Write(song.Bar(29), "Dm Dm C | C Am Am | F F C | C Am Am | G G C | C G G | Am | Am");
        recorder.Play(29, Calm, 0.7);
        guitar.Broken(29, 8, "0.1.2. | 1.2.1.", 0.7, "d3");
        wind.Add(song.Bar(35), song.BarLength * 2, 60, 0.8);
    }

    // Repeats the jig and the second tune (`Dance`), and then the jig once more.
    private void Storm()
    {
        song.Again(13, 8, at: 37);
        song.Again(21, 8, at: 45);
        recorder.Play(45, Dance + " | " + Dancing, 0.6);
        song.Again(37, 8, at: 53, without: ["fiddle", "recorder"]);
        accordion.Chords(53, 8, "..x..x", 0.66, "f3");
        fiddle.Play(53, Tune + " | " + Answer, 0.84, under: Under.ChordTone);
        recorder.Play(53, Tune + " | " + Answer, 0.62, shift: 12);
    }

    private void End()
    {
        song.Again(5, 2, at: 61);
        song.Harmony.Write(song.Bar(63), "C | D | D");
        recorder.Play(63, "e5/8 f g a/4 b/8 | d6/2.", 0.8);
        guitar.Chords(63, 2, "x..x.. | x.....", 0.74, "a3");
    }

    private void Form()
    {
        song.Dynamics((1, 0.86), (5, 0.8), (13, 0.8), (21, 0.82), (28.9, 0.82), (29, 0.86), (36.9, 0.86), (37, 0.8), (45, 0.82), (53, 0.85), (61, 0.85));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        // The kind `Intro` makes this phrase quiet: it has no bass, and has drums only in the last bar.
        song.Phrase(29, PhraseKind.Intro);
        song.Phrase(37, PhraseKind.Variation, crown: true);
        song.Phrase(45, PhraseKind.Climax);
        song.Phrase(53, PhraseKind.Climax);
        song.Phrase(61, PhraseKind.Ending);

        song.Tap(2, "x..... | x..... | x..o..");
        song.Tap(5, "x..... | x..x.. | x..... | x..o.. | x..... | x..x.. | x..... | x.....");
        song.Tap(13, "x..x.. | x..x.. | x..x.. | x..g.. | x..... | x..x.. | x..... | x.....");
        song.Tap(21, "...... | x..x.. | x.x.x. | x..g.. | x...x. | x..... | x.x.x. | x..x..");
        song.Tap(29, "x...x. | ..x... | x...x. | ..o... | x...x. | ..x.g. | x..... | x.....");
        song.Tap(37, "...... | x..x.. | x..x.. | x.x... | x..x.. | x.x... | x..o.. | x.....");
        song.Tap(45, "x.x.x. | x..x.. | x.x.x. | x..g.. | x...x. | x..x.. | x.x.x. | x..g..");
        song.Tap(53, "x..... | x.x... | x..x.. | x.x... | x..x.. | x.x... | x..g.. | x.....");
        song.Tap(61, "x..x.. | x..x.. | x..x..");
        song.Finish(64);
    }
}
