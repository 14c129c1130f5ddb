namespace Segno.Tools;

/// <summary>
/// The crystal level's song. A singer calls into a cave, and the echo repeats the last two notes of each call. It comes earlier and earlier, until it sings
/// them before the singer does. In bar 16, it answers with a note that nobody sang, and sings a tune of its own, whose last notes the singer repeats. Later,
/// a call remains without an answer. The last notes are the echo's.
/// </summary>
public sealed class CrystalSong
{
    // The two lines of the call. Each of their first two bars leaves two beats to the echo.
    private const string Call = "d5/8 c# f#/4 b4 r/2 | e5/8 d g/4 c# r/2 | f#5/8 e d/4 c#/2.";
    private const string Home = "d5/8 c# f#/4 b4 r/2 | e5/8 d b/4 g r/2 | f#5/8 e d/4 c# b4/2";

    private readonly Song song = new("Crystal", 108, "b c# d e f# g a", beatsPerBar: 5) { Hall = 3.6, Ring = 6, EchoBeats = 1.5, Ceiling = -2.8 };
    private readonly Voice vibraphone, glass, kalimba, clarinet, boulders;

    private CrystalSong()
    {
        // The vibraphone is the singer, the glass the echo.
        vibraphone = song.Add(new Voice(song, "vibraphone", FontInstrument.Vibraphone) { Level = 0, Pan = 0.05, Room = 0.3, LowCut = 150 });
        glass = song.Add(new Voice(song, "glass", new SynthInstrument(Patch.Glass)) { Level = 1, Pan = 0.3, Room = 0.5, Echo = 0.2, LowCut = 350 });
        kalimba = song.Add(new Voice(song, "kalimba", FontInstrument.Kalimba) { Level = -8, Pan = -0.3, Room = 0.2, LowCut = 120 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -9, Pan = -0.15, Room = 0.4, LowCut = 130 });
        boulders = song.Add(new Voice(song, "boulders", new SynthInstrument(Patch.Boulder)) { Level = -1.5, Room = 0.08, LowCut = 35 });
    }

    public static Song Write()
    {
        var script = new CrystalSong();
        script.CallAndEcho();
        script.Overtake();
        script.Tease();
        script.EchoSings();
        script.CallAlone();
        script.SingTogether();
        script.Form();
        return script.song;
    }

    private void CallAndEcho()
    {
        Chords(1, "Bm Bm Bm G G | Em Em Em A7 A7 | D Em F#7 F#7 F#7 | Bm Bm Bm G G | Em Em Em C C | D Em F#7 Bm Bm");
        vibraphone.Play(1, $"{Call} | {Home}", 0.84);
        glass.Play(1, "r/2. f#5/4 b4 | r/2. g5/4 c#", 0.7).Play(4, "r/2. f#5/4 b4 | r/2. b5/4 g", 0.7);
        boulders.Play(1, "b2/2. g/2 | e2/2. a/2 | d2/4 e f#/2. | b2/2. g/2 | e2/2. c/2 | d2/4 e f# b1/2", 0.7);
    }

    // The singer repeats both lines. The echo comes on time, then a beat early, and in bar 9 together with the singer. From there on, it sings the last
    // notes of the next call, so that the singer repeats them.
    private void Overtake()
    {
        Chords(7, "Bm Bm Bm G G | Em Em Em A7 A7 | D Em F#7 F#7 Bm/F# | Bm Bm Bm G G | Em Em Em F#7 Bm | D Em F#7 Bm Bm");
        vibraphone.Play(7, $"{Call} | {Home}", 0.92);
        glass.Play(7, "r/2. f#5/4 b4 | r/2 g5/4 c#/2 | r/4 d5 c# f# b4", 0.72).Play(10, "r/2. b5/4 g | r/2. c#5/4 b4", 0.84);
        kalimba.Broken(7, 6, ".1.2..1.2.", 0.66, "b3");
        clarinet.Play(7, "d4/2. b3/2 | b3/2. e4/2 | a3/4 b a#/2 b/4 | d4/2. b3/2 | b3/2. a#/4 b | a3/4 b a# f#/2", 0.66);
        boulders.Play(7, "b2/2. g/2 | e2/2. a/2 | d2/4 e f#/2. | b2/2. g/2 | e2/2. f#/4 b1 | d2/4 e f# b1/2", 0.7);
    }

    // The singer tries single notes. Singer and echo alternate with each beat, so that they change places in each bar of five.
    private void Tease()
    {
        Chords(13, "Bm Bm Bm Bm Bm | G G G G G | F#7 F#7 F#7 F#7 F#7");
        vibraphone.Play(13, "b4/4 r d5 r f#5 | r/4 b5 r d6 r | c#6/4 r e r/2", 0.92);
        glass.Play(13, "r/4 b4 r d5 r | f#5/4 r b5 r d6 | r/4 c#6 r e/2", 0.8);
        kalimba.Broken(13, 3, ".1.2..1.2.", 0.44, "b3");
        boulders.Play(13, "b1/2. b/2 | g1/2. g/2 | f#1/2. f#/2", 0.7);
    }

    // The echo's second note is a new one: d#, which turns B minor into B major.
    private void EchoSings()
    {
        Chords(16, "Bm Bm Bm B B | C#m C#m C#m C#m/E C#m/E | G#m E E F# F#");
        vibraphone.Play(16, "d5/8 c# f#/4 b4 r/2 | e5/8 d# g#/4 c# r/2", 0.92);
        glass.Play(16, "r/2. f#5/4 d#6 | r/2. g#5/4 e6 | d#6/4 c#/8 b5 g#/4 f#/2", 0.96);

        Chords(19, "B B F#/A# F#/A# F#/A# | E E B/D# B/D# B/D# | G#m G#m C#m F#7 F#7");
        Chords(22, "D D A/C# A/C# A/C# | G G D/F# D/F# D/F# | D Em F#7 F#7 F#7");
        glass.Play(19, "f#5/8 b d#6/4 c# r/2 | g#5/8 b e6/4 d# r/2 | d#6/8 c# b5/4 c#6 f#5/2", 0.96)
            .Play(22, "a5/8 d6 f#/4 e r/2 | b5/8 d6 g/4 f# r/2 | f#6/8 e d/4 c# a#5/2", 0.98);
        vibraphone.Play(19, "r/2. d#5/4 c# | r/2. e5/4 d#", 0.84).Play(22, "r/2. f#5/4 e | r/2. g5/4 f#", 0.86);

        kalimba.Broken(16, 9, ".1.2..1.2.", 0.74, "b3");
        clarinet.Play(16, "f#4/2. d#/2 | e4/2. g#/2 | d#4/4 b3/2 c#4/2 | b3/2 c#4/2. | b3/2 f#4/2. | d#4/2 e/4 c#/2", 0.74)
            .Play(22, "f#4/2 e/2. | d4/2 a3/2. | a3/4 b c#4/2.", 0.74);
        boulders.Play(16, "b1/2. b/2 | c#2/2. e/2 | g#1/4 e2/2 f#/2 | b1/2 a#/2. | e2/2 d#/2. | g#1/2 c#2/4 f#1/2", 0.78)
            .Play(22, "d2/2 c#/2. | g1/2 f#/2. | d2/4 e f#/2.", 0.78);
    }

    private void CallAlone()
    {
        Chords(25, "Bm Bm Bm Bm Bm | Em Em Em Em Em | D Em F#7 F#7 F#7");
        kalimba.Broken(25, 3, ".1.2..1.2.", 0.6, "b3");
        boulders.Play(25, "b1/2. b/2 | e2/2. e/2 | d2/4 e f#/2.", 0.7);
        vibraphone.Play(25, "r/4 d5/8 c# f#/4 b4 r | e5/8 d g/4 c# r/2 | f#5/8 e d/4 c# r/2", 0.82);
    }

    private void SingTogether()
    {
        Chords(28, "B B B G#m G#m | C#m C#m C#m A A | B/D# E F#7 B B | B");
        vibraphone.Play(28, "d#5/8 c# f#/4 b4/2. | e5/8 d# g#/4 c#/2. | f#5/8 e d#/4 c# b4/2 | b4/1+4", 0.94);
        glass.Play(28, "r/2. f#5/4 d#6 | r/2. g#5/4 e6 | d#6/8 c# b5/4 a# b/2 | r/2. f#5/4 d#6", 0.9);
        kalimba.Broken(28, 2, ".1.2..1.2.", 0.74, "b3");
        clarinet.Play(28, "f#4/2. d#/2 | e4/2. c#/2 | f#4/4 g# e d#/2 | d#4/1+4", 0.74);
        boulders.Play(28, "b1/2. g#/2 | c#2/2. a1/2 | d#2/4 e f# b1/2 | b1/1+4", 0.8);
    }

    // Writes chords, one for each beat.
    private void Chords(int bar, string chords)
    {
        var (at, last) = (song.Bar(bar), "");
        foreach (var chord in chords.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries))
        {
            if (chord != last) song.Harmony.Write(at, chord);
            (at, last) = (at + Notation.Beat, chord);
        }
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (7, 0.84), (13, 0.86), (16, 0.9), (24.9, 0.92), (25, 0.76), (27.9, 0.76), (28, 0.92), (31, 0.8));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(4, PhraseKind.Theme);
        song.Phrase(7, PhraseKind.Theme);
        song.Phrase(10, PhraseKind.Variation);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(16, PhraseKind.Climax);
        song.Phrase(19, PhraseKind.Variation);
        song.Phrase(22, PhraseKind.Variation);
        song.Phrase(25, PhraseKind.Bridge, crown: true);
        song.Phrase(28, PhraseKind.Ending);

        song.Tap(2, "x......... | x.........");
        song.Tap(4, "x.....o... | x.....o... | x.........");
        song.Tap(7, "x...x.x... | x...x.x... | x...x.x...");
        song.Tap(10, "x...x.x... | x...x.x... | x.g.x.x...");
        song.Tap(13, "......x... | x...o.x... | x.g.x.x...");
        song.Tap(16, "x...x.x.x. | x...x.x... | x.g.x.x...");
        song.Tap(19, "x.o.x.x... | x.g.x.x... | x.x.x.x...");
        song.Tap(22, "x...x.x... | x.g.x.x... | x.x.x.x...");
        song.Tap(25, "......x... | x...x..... | x.g.x.....");
        song.Tap(28, "x...x.x... | x...x.x... | x.x.x.....");
        song.Finish(31);
    }
}
