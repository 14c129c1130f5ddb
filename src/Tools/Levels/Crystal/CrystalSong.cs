namespace Segno.Tools;

/// <summary>
/// The crystal level's song: a singer calls into a cave, and the echo repeats the last two notes of each call. From bar 7 on, the echo is ahead: it answers
/// with notes that the singer sings next. In bar 15, the echo sings c instead of c#, and the song falls from F#7 to F major. In bar 21, the bass note f leads
/// back to F#7, and the singer and the echo sing together in B minor. At the end, the singer gets no answer, and the echo answers calls that nobody sings.
/// </summary>
public sealed class CrystalSong
{
    // The two lines of the song. Each of their first two bars leaves two beats to the echo.
    private const string Call = "f#4/8 b d5/4 c# r/2", First = $"{Call} | a4/8 d5 e/4 d r/2 | f#5/4. e/8 d/4 c#/2";
    private const string Second = $"{Call} | b4/8 e5 g/4 f# r/2 | e5/4. d/8 c#/4 b4/2";

    private readonly Song song = new("Crystal", 108, "b c# d e f# g a", beatsPerBar: 5) { Hall = 3.6, Ring = 6, EchoBeats = 1.5, Ceiling = -2.8 };
    private readonly Voice vibraphone, glass, kalimba, choir, boulders;

    private CrystalSong()
    {
        // The vibraphone is the singer, the glass the echo.
        vibraphone = song.Add(new Voice(song, "vibraphone", FontInstrument.Vibraphone) { Level = 1.5, Pan = 0.05, Room = 0.3, LowCut = 150 });
        glass = song.Add(new Voice(song, "glass", new SynthInstrument(Patch.Glass)) { Level = 1, Pan = 0.3, Room = 0.5, Echo = 0.2, LowCut = 350 });
        kalimba = song.Add(new Voice(song, "kalimba", FontInstrument.Kalimba) { Level = -8, Pan = -0.3, Room = 0.2, LowCut = 120 });
        choir = song.Add(new Voice(song, "choir", FontInstrument.Choir) { Level = -10, Room = 0.5, LowCut = 150, Dip = 2 });
        boulders = song.Add(new Voice(song, "boulders", new SynthInstrument(Patch.Boulder)) { Level = -2.5, Room = 0.08, LowCut = 35 });
    }

    public static Song Write()
    {
        var script = new CrystalSong();
        script.CallAndEcho();
        script.AnswerTooEarly();
        script.LeadAstray();
        script.SingInF();
        script.SingTogether();
        script.SingApart();
        script.Form();
        return script.song;
    }

    // In the first three bars, the bass falls by a semitone with each chord.
    private void CallAndEcho()
    {
        Chords(1, "Bm Bm Bm F#/A# F#/A# | D/A D/A D/A E7/G# E7/G# | Gmaj7 Gmaj7 Gmaj7 F#7 F#7");
        Chords(4, "Bm Bm Bm F#/A# F#/A# | Em Em Em Gmaj7 Gmaj7 | C#m7b5 C#m7b5 F#7 Bm Bm");
        vibraphone.Play(1, $"{First} | {Second}", 0.88);
        glass.Play(1, "r/2. d5/4 c# | r/2. e5/4 d", 0.86).Play(4, "r/2. d5/4 c# | r/2. g5/4 f#", 0.86);
        boulders.Play(1, "b2/2. a#/2 | a/2. g#/2 | g/2. f#/2 | b/4. b/4. a#/2 | e/4. e/4. g/2 | c#/2 f#/4 b1/2", 0.7);
        kalimba.Broken(1, 3, ".0.1.2.1.2", 0.5, "a3").Broken(4, 3, "0120120212", 0.4, "a3");
    }

    // The tune rises to D major. In bar 11, the echo already sings its end.
    private void AnswerTooEarly()
    {
        Chords(7, "Bm Bm Bm G G | D/F# D/F# D/F# A/E A/E | D D D A/C# A/C# | Bm7 Bm7 Bm7 D/F# D/F# | Em7 Em7 Em7 A7 D | G6 G6 A7 D D/C#");
        vibraphone.Play(7, $"{Call} | a4/8 d5 e/4 d r/2 | f#5/4. e/8 f#/4 a/2 | b5/4. a/8 f#/4 d/2 | g/4 f#/8 g e/4 r/2 | e/4. d/8 c#/4 d/2", 0.88);
        glass.Play(7, "r/2. e5/4 d | r/2. f#5/4 e | r/2. b5/4 a | r/2. g5/4 f# | r/2. c#5/4 d", 0.88);
        boulders.Play(7, "b2/4. b1/4. g2/2 | f#/4. f#/4. e/2 | d/4. d/4. c#/2 | b1/4. b/4. f#2/2 | e/4. e/4. a/4 d | g/2 a/4 d c#", 0.7);
        kalimba.Broken(7, 6, "0120120212", 0.5, "a3");
    }

    // The echo calls first, and the singer follows.
    private void LeadAstray()
    {
        Chords(13, "Bm Bm Bm F#/A# F#/A# | Bm/A Bm/A Bm/A E7/G# E7/G# | Em/G Em/G Em/G F#7 F#7");
        glass.Play(13, $"{Call} | f#4/8 b f#5/4 e r/2 | g5/4. f#/8 e/4 c# c", 0.96);
        vibraphone.Play(13, "r/2. d5/4 c# | r/2. f#5/4 e", 0.8);
        boulders.Play(13, "b2/4. b/4. a#/2 | a/4. a/4. g#/2 | g/4. g/4. f#/2", 0.74);
        kalimba.Broken(13, 3, "0120120202", 0.54, "a3");
    }

    // The singer's call becomes a broad tune in F major. The echo sings the next notes in advance.
    private void SingInF()
    {
        Chords(16, "F F F Gm7 Gm7 | Bb Bb Bb F/C F/C | Bb/D Bb/D Bb/D C7sus4 C7sus4");
        Chords(19, "F F F D7/F# D7/F# | Gm Gm Gm C7 C7 | C#7/F C#7/F C#7/F F#7 F#7");
        vibraphone.Play(16, "c5/4. f/8 a/4 g/2 | d/4. f/8 bb/4 a/2 | g/4 a/8 g f/4 g/2", 0.94)
            .Play(19, "c5/4. f/8 a/4 c6/2 | c/4 bb5/8 a g/4 e/2 | f/2 g#/4 f#/2", 0.96);
        glass.Play(16, "r/2. d5/4 f | r/2. g5/4 a | r/2. c/4 f | r/2. bb/4 a | r/2. g/4. f#/8 | r/2. d/4 c#", 0.74);
        boulders.Play(16, "f2/4. f/4. g/2 | bb1/4. bb/4. c2/2 | d/4. d/4. c/2 | f/4. f/4. f#/2 | g/4. g/4. c/2 | f/4. f/4. f#/2", 0.8);
        choir.Hold(16, 5, 0.7, "f3", 3).Play(21, "f4&g#&b/2. e4&a#/2", 0.7);
        kalimba.Broken(16, 6, "0120120212", 0.56, "a3");
    }

    private void SingTogether()
    {
        Chords(22, "Bm Bm F# G F# | Em Em Bm A7 D | C#m7b5/E C#m7b5/E F#7 Bm Bm");
        vibraphone.Play(22, "f#4/8 b d5/4 c# d c# | b4/8 e5 g/4 f# g f# | e/4. d/8 c#/4 b4/2", 0.94);
        glass.Play(22, "d5/8 f# b/4 a# b a# | g/8 b e6/4 d e d | c#/4. d/8 e/4 d/2", 0.74);
        boulders.Play(22, "b2/2 f#/4 g f# | e/2 b/4 a d | e/2 f#/4 b1/2", 0.8);
        kalimba.Broken(22, 3, "0120120212", 0.56, "a3");
    }

    private void SingApart()
    {
        Chords(25, "Bm Bm Bm A/C# A/C# | D D D Em7 Em7 | D/F# D/F# D/F# F#7/A# F#7/A#");
        Chords(28, "Bm Bm Bm F#/A# F#/A# | Em Em Em C F#7/C | C#m7b5 C#m7b5 F#7 Bm Bm");
        // The singer begins a beat late, and then answers himself.
        vibraphone.Play(25, "r/4 f#4/8 b d5/4 c# r | a4/8 d5 e/4 d r/2 | f#5/4. e/8 d/4 c#/2", 0.88).Play(26, "r/2. e4/4 d", 0.6);
        // The kalimba fills the places of the calls that nobody sings.
        glass.Play(28, "r/2. d5/4 c# | r/2. g5/4 f# | r/2 c#5/4 b4/2", 0.9);
        kalimba.Broken(28, 3, ".0.1.2.... | .0.1.2.... | .0.1......", 0.6, "a3");
        boulders.Play(25, "b1/2. c#2/2 | d/2. e/2 | f#/2. a#/2 | b/2. a#/2 | e/2. c/2 | c#/2 f#/4 b1/2", 0.66);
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
        song.Tap(16, "x...x.x.x. | x..gx.x... | x..gx.x...");
        song.Tap(19, "x...o.x... | x..gx.x... | x...x.x.x.");
        song.Tap(22, "x.g.x.x... | x.....x.x. | x...x.....");
        song.Tap(25, "......x... | x.g.x..... | x...x.....");
        song.Tap(28, "x.....x.x. | x.....x.x. | x...x.....");
        song.Finish(31);
    }
}
