namespace Segno.Tools;

/// <summary>
/// The crystal level's song: a singer calls into a cave, and the echo repeats the last two notes of each call. When the singer repeats the song, the echo is
/// ahead: it answers with the notes that the singer sings next. From bar 13 on, the echo sings first, and the singer follows. In bar 25, the singer calls
/// again and gets no answer. In bar 28, the echo answers calls that nobody sings.
/// </summary>
public sealed class CrystalSong
{
    // The two lines of the song. Each of their first two bars leaves two beats to the echo.
    private const string Call = "f#4/8 g a/4 d5 r/2", First = $"{Call} | d5/8 c# b4/4 f# r/2 | g4/4. f#/8 e/4 a/2";
    private const string Second = $"{Call} | d5/8 e f#/4 b4 r/2 | e5/4. d/8 c#/4 d/2";

    // A tune that only the echo knows. The singer follows two beats later.
    private const string Ahead = "b4/2. d5/4 e | f#/2. e/4 d | b4/2. d5/4 e | a/2. f#/2 | b/2. a/4 f#";

    private readonly Song song = new("Crystal", 108, "d e f# g a b c#", beatsPerBar: 5) { Hall = 3.6, Ring = 6, EchoBeats = 1.5, Ceiling = -2.8 };
    private readonly Voice vibraphone, glass, kalimba, boulders;

    private CrystalSong()
    {
        // The vibraphone is the singer, the glass the echo.
        vibraphone = song.Add(new Voice(song, "vibraphone", FontInstrument.Vibraphone) { Level = 0, Pan = 0.05, Room = 0.3, LowCut = 150 });
        glass = song.Add(new Voice(song, "glass", new SynthInstrument(Patch.Glass)) { Level = 1, Pan = 0.3, Room = 0.5, Echo = 0.2, LowCut = 350 });
        kalimba = song.Add(new Voice(song, "kalimba", FontInstrument.Kalimba) { Level = -8, Pan = -0.3, Room = 0.2, LowCut = 120 });
        boulders = song.Add(new Voice(song, "boulders", new SynthInstrument(Patch.Boulder)) { Level = -1.5, Room = 0.08, LowCut = 35 });
    }

    public static Song Write()
    {
        var script = new CrystalSong();
        script.CallAndEcho();
        script.AnswerTooEarly();
        script.LetTheEchoLead();
        script.SingAlone();
        script.Form();
        return script.song;
    }

    private void CallAndEcho()
    {
        Chords(1, "D D D D D | Bm Bm Bm Bm Bm | Em Em Em A A | D D D D D | Gmaj7 Gmaj7 Gmaj7 Gmaj7 Gmaj7 | Em Em A7 D D");
        vibraphone.Play(1, $"{First} | {Second}", 0.88);
        glass.Play(1, "r/2. a4/4 d5 | r/2. b4/4 f#", 0.92).Play(4, "r/2. a4/4 d5 | r/2. f#5/4 b4", 0.92);
        boulders.Play(1, "d2/2. a1/2 | b1/2. f#2/2 | e2/2. a1/2 | d2/2. a1/2 | g1/2. b/2 | e2/2 a1/4 d2/2", 0.7);
        kalimba.Broken(1, 6, ".0.1.2.1.2", 0.5, "a3");
    }

    // In bar 11, the echo already sings the end of the song, and the chords end with the echo.
    private void AnswerTooEarly()
    {
        Chords(7, "D D D Bm Bm | Bm Bm Bm A A | Em Em Em A7sus4 A7sus4 | D D D Bm Bm | Gmaj7 Gmaj7 Gmaj7 A7 D | Em Em A7 D D");
        vibraphone.Play(7, $"{First} | {Second}", 0.88);
        glass.Play(7, "r/2. b4/4 f# | r/2. e4/4 a | r/2. a4/4 d5 | r/2. f#5/4 b4 | r/2. c#5/4 d | r/2. a4/4 d5", 0.84);
        boulders.Play(7, "d2/2. b1/2 | b/2. a/2 | e2/2. a1/2 | d2/2. b1/2 | g1/2. a/4 d2 | e2/2 a1/4 d2/2", 0.7);
        kalimba.Broken(7, 6, ".0.1.2.1.2", 0.5, "a3");
    }

    private void LetTheEchoLead()
    {
        Chords(13, "Bm7 Bm7 Bm7 Bm7 Bm7 | Gmaj7 Gmaj7 Gmaj7 Gmaj7 Gmaj7 | Em Em Em A A");
        glass.Play(13, First, 0.9);
        vibraphone.Play(13, "r/2. a4/4 d5 | r/2. b4/4 f# | r/2. e4/4 a", 0.64);
        boulders.Play(13, "b1/2. f#2/2 | g1/2. b/2 | e2/2. a1/2", 0.7);

        song.Harmony.Write(song.Bar(16), "Bm | D/F# | Em7 | D/A | Gmaj7 | D/F# | Bm | Em7 | A");
        glass.Play(16, $"{Ahead} | a5/2. f#/4 e | d e f# b4/2 | e5/2. d/4 b4 | a/1+4", 1);
        vibraphone.Play(16.4, $"{Ahead} | a5/2. r/2", 0.66, -12);
        // Here the echo's tune is almost the fifth bar of the song, so the singer can sing with the echo.
        vibraphone.Play(22, "d4/4 e f# b3/2 | g4/2. f#/4 d | c#/2 e/2.", 0.8);
        boulders.Play(16, "b1/2. b/2 | f#/2. a/2 | e2/2. b1/2 | a/2. a/2 | g/2. b/2 | f#/2. a/2 | b/2. b/2 | e2/2. b1/2 | a/2. a/2", 0.76);
        kalimba.Broken(13, 12, ".0.1.2.1.2", 0.54, "a3");
    }

    private void SingAlone()
    {
        Chords(25, "D D D D D | Bm Bm Bm Bm Bm | Em Em Em A A | D D D D D | Gmaj7 Gmaj7 Gmaj7 Gmaj7 Gmaj7 | Em Em A7 D D");
        // The singer waits for the echo, and begins a beat late.
        vibraphone.Play(25, "r/4 f#4/8 g a/4 d5 r | d5/8 c# b4/4 f# r/2 | g4/4. f#/8 e/4 a/2", 0.88);
        // The kalimba fills the places of the calls that nobody sings.
        glass.Play(28, "r/2. a4/4 d5 | r/2. f#5/4 b4 | r/2 c#5/4 d/2", 0.9);
        kalimba.Broken(28, 3, ".0.1.2.... | .0.1.2.... | .0.1......", 0.6, "a3");
        boulders.Play(25, "d2/2. a1/2 | b1/2. f#2/2 | e2/2. a1/2 | d2/1+4 | g1/1+4 | e2/2 a1/4 d2/2", 0.6);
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
        song.Tap(10, "x...x.x... | x.g.x.x... | x...x.x...");
        song.Tap(13, "......x... | x...o.x... | x...x.x...");
        song.Tap(16, "x...x.x.x. | x.g.x.x... | x.g.x.x...");
        song.Tap(19, "x.o...x... | x...g.x.x. | x...x.x.x.");
        song.Tap(22, "x.g.x.x... | x.....x.x. | x...x.....");
        song.Tap(25, "......x... | x.g.x..... | x...x.....");
        song.Tap(28, "x.....x.x. | x.....x.x. | x...x.....");
        song.Finish(31);
    }
}
