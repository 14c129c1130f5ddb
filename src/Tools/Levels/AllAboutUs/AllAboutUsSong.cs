namespace Segno.Tools;

/// <summary>The amplifier level's song: funk with a tune that begins with two short notes and a leap of an octave.</summary>
public sealed class AllAboutUsSong
{
    private const string Street = "Fm7 | Fm7 | Bb7 | Bb7 | Fm7 | Fm7 | Db | C7";
    private const string Roof = "Db | Eb | Fm7 | Fm7 | Db | Eb | C7 | C7";

    private const string Knock = "f4/8' f' f5/4> r/8 eb/4. | c5/8. eb/8. c/8 bb4/4 ab | f4/8' f' f5/4> r/8 d/4. | c5/8. d/8. c/8 bb4/2";
    private const string Leap = "f4/8' f' f5/4> r/8 eb/4. | c5/8. eb/8. c/8 bb4/4 ab | f4/8' f' ab5/4> r/8 f/4. | e5/8. g/8. e/8 c/2";
    private const string Call = "f5/4. ab/8 f/2 | g5/8. bb/8. g/8 eb/2 | c5/4. eb/8 c/2 | ab4/8. c5/8. eb/8 f/2";
    private const string Shout = "f5/4. ab/8 f/2 | g5/8. bb/8. g/8 eb/4 bb | g5/8. bb/8. g/8 e/4 g | c6/2 g5";
    private const string Hum = "c5/4. f/4. ab/4 | g5/4. f/4. c/4 | db5/4. f/4. ab/4 | g5/4. eb/4. bb4/4";

    private readonly Song song = new("AllAboutUs", 118, "f g ab bb c db eb") { Hall = 1.3, Ring = 4.5 };
    private readonly Voice clavinet, brass, guitar, piano;

    private AllAboutUsSong()
    {
        clavinet = song.Add(new Voice(song, "clavinet", FontInstrument.Clavinet) { Level = -0.5, Pan = 0.08, Room = 0.1, LowCut = 130 });
        brass = song.Add(new Voice(song, "brass", FontInstrument.Brass) { Level = -4, Pan = -0.12, Room = 0.2, LowCut = 180 });
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.MutedGuitar) { Level = -10, Pan = 0.4, Room = 0.08, LowCut = 180, Dip = 3 });
        piano = song.Add(new Voice(song, "piano", FontInstrument.ElectricPiano) { Level = -7, Pan = -0.2, Room = 0.18, LowCut = 140, Dip = 2 });
    }

    public static Song Write()
    {
        var script = new AllAboutUsSong();
        script.Play();
        script.Form();
        (Groove.Funk with { KickLevel = 2, BassLevel = -0.5 }).Play(script.song);
        return script.song;
    }

    private void Play()
    {
        // The introduction: piano chords and a short clavinet line.
        song.Harmony.Write(song.Bar(1), "Fm7 | Fm7 | Bb7 | C7");
        piano.Chords(1, 4, "x-------........", 0.66, "ab3");
        clavinet.Play(1, "f4/8' f' f5/4> r/2 | f4/2 f5 | f4/2 d5 | g4/2 e5", 0.84);

        song.Harmony.Write(song.Bar(5), Street);
        clavinet.Play(5, Knock, 0.86).Play(9, Leap, 0.86);
        guitar.Chords(5, 8, "..x...x. ..x...xx", 0.6, "c4", 2);
        song.Again(5, 8, at: 13);
        brass.Play(13, "r/1 | r/2 ab4&c5&eb/4' r | r/1 | r/2 ab4&d5&f/2 | r/1 | r/2 ab4&c5&eb/4' r | r/1 | r/2 g4&bb&e5/2", 0.74);

        song.Harmony.Write(song.Bar(21), Roof);
        brass.Play(21, Call, 0.84).Play(25, Shout, 0.84);
        piano.Chords(21, 8, "x.....x.....x...", 0.62, "ab3");
        clavinet.Play(21, "r/2 f5/4' r | r/2 g5/4' r | r/2 f5/4' r | r/2 f5/4' r | r/2 f5/4' r | r/2 g5/4' r | r/2 g5/4' r | r/2 g5/4' r", 0.78);
        guitar.Chords(21, 8, "..x...x. ..x...xx", 0.6, "c4", 2);

        // The quiet part of the song, in which the line runs across a record.
        song.Harmony.Write(song.Bar(29), "Fm9 | Fm9 | Db | Eb | Fm9 | Fm9 | Db | C7");
        piano.Play(29, Hum, 0.84, under: Under.Octave)
            .Play(33, "c5/4. f/4. ab/4 | g5/4. f/4. c/4 | db5/4. f/4. ab/4 | g5/4. e/4. c/4", 0.84, under: Under.Octave);

        song.Again(21, 8, at: 37);
        clavinet.Play(37,
            "f4/8' f' f5/4> r/2 | g4/8' g' g5/4> r/2 | f4/8' f' f5/4> r/2 | f4/8' f' f5/4> r/2 | "
            + "f4/8' f' f5/4> r/2 | g4/8' g' g5/4> r/2 | e4/8' e' e5/4> r/2 | g4/8' g' g5/4> r/2",
            0.8);

        song.Again(13, 2, at: 45);
        song.Harmony.Write(song.Bar(47), "Db C7 | Fm");
        clavinet.Play(47, "f4/8' f' ab5/4> g5/8. bb/8. g/8", 0.86);
        clavinet.Add(song.Bar(48), song.BarLength, Notation.Pitch("f5"), 0.85);
        brass.Play(48, "f4&ab&c5/1", 0.72);
    }

    private void Form()
    {
        song.Dynamics((1, 0.76), (5, 0.8), (13, 0.83), (21, 0.84), (29, 0.76), (35, 0.78), (37, 0.87), (45, 0.84), (48, 0.82));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(37, PhraseKind.Climax, crown: true);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x.......x....... | x.......x....... | x.......x...o...");
        song.Tap(5,
            "x...x.....x..... | x.......x....... | x...x.....x..... | x..o....x....... | "
            + "x...x.....x..... | x.......x....... | x...x.....x..... | x..g....x.......");
        song.Tap(13,
            "x...x.....x..... | x.......x...x... | x...x.....x..... | x.......x....... | "
            + "x...x.....x..... | x.......x...x... | x...x.....x..... | x..g....x.......");
        song.Tap(21,
            "................ | x.......x....... | x.......x....... | x..x....x....... | "
            + "x.....x......... | x..g....x...x... | x..x....x...x... | x...g...x.......");
        song.Tap(29,
            "x.....x.....x... | x.....x......... | x.....x.....x... | x.....o.....x... | "
            + "x.....x.....x... | x.....g.....x... | x.....x.....x... | x.....x.........");
        song.Tap(37,
            "................ | x.......x....... | x...x...x....... | x..x....x...x... | "
            + "x...x...x....... | x..o....x...x... | x..x....x...x... | x...g...x.......");
        song.Tap(45, "x...x.....x..... | x.......x...x... | x...x...x.......");
        song.Finish(48);
    }
}
