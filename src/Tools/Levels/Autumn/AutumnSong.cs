namespace Segno.Tools;

/// <summary>The autumn level's song: a jig and six variations, each of which is another dance.</summary>
public sealed class AutumnSong
{
    // The jig leaps up a fifth and turns down again. Each later leap is higher or lower.
    private const string Jig = "d5/4 d/8 a/4. | g5/8 f e f/4 d/8 | c5/4 c/8 g/4. | f5/8 e d e/4 c/8";
    private const string Home = "d5/4 d/8 b/4. | a5/8 g f g/4 e/8 | f5/4 d/8 e/4 c/8 | d5/4. a4/8 b c5";

    private const string Waltz = "d5/4 d a | bb5/2 a/4 | c#5/4 c# g | f5/2 e/4 | d5/4 d bb | a5/2 f/4 | e5/4 g c# | d5/2 e/4";

    // Bars with three notes and bars with two notes alternate.
    private const string Galliard = "f5/4 f/8 c6/4. | bb5/4. g | a5/4 g f | g5/4. c | f5/2 d6/4 | c6/4. bb5/8 a f | bb5/4 a g | a5/4. c#";

    // Most notes last two quarters. A bar has three, so every second bar begins in the middle of a note.
    private const string Pavane = "d5/2 a g f c d d bb a5/4 f";

    private const string Tarantella = "d5/4 d/8 a/4. | g5/8 f d e d c | f5/4 f/8 c6/4. | bb5/8 ab f g f eb | ab5/4 ab/8 eb6/4. | db6/8 c bb5 c6 bb5 ab | bb5/4 bb/8 d6/4. | c#6/4. r";
    private const string Descant = "d6/4 a5 f | g5/4. b | c6/4 g5 e | f5/4. a4 | bb5/2 f/4 | g5/4. bb | a5/4 g e | a5/4. a4/8 b c#5";

    private readonly Song song = new("Autumn", 132, "d e f g a b c", beatsPerBar: 3, pulse: 1.5) { Hall = 1.8, EchoBeats = 1.5, Ring = 4.5 };
    private readonly Voice recorder, fiddle, guitar, accordion, wind, kick, drums, bass;

    private AutumnSong()
    {
        recorder = song.Add(new Voice(song, "recorder", FontInstrument.Recorder) { Level = 0, Pan = -0.1, Room = 0.3, Echo = 0.06, LowCut = 250 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -2, Pan = 0.15, Room = 0.25, LowCut = 180 });
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.SteelGuitar) { Level = -8, Pan = -0.25, Room = 0.12, Air = 2, LowCut = 90, Dip = 3 });
        accordion = song.Add(new Voice(song, "accordion", FontInstrument.Accordion) { Level = -13, Pan = 0.3, Room = 0.2, LowCut = 160, Dip = 4 });
        wind = song.Add(new Voice(song, "wind", new SynthInstrument(Patch.Rise)) { Level = -17, Room = 0.3, LowCut = 250, Looseness = 0 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = -1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -4, Room = 0.12, LowCut = 90, Looseness = 2 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = 0, Room = 0.03, LowCut = 35, Duck = 0.3 });
    }

    public static Song Write()
    {
        var script = new AutumnSong();
        script.Open();
        script.PlayJig();
        script.PlayWaltz();
        script.PlayGalliard();
        script.PlayPavane();
        script.PlayTarantella();
        script.PlayDescant();
        script.Chase();
        script.End();
        script.Form();
        return script.song;
    }

    // The players call each other with the first notes of the jig.
    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "Dm | Am | F | Am");
        recorder.Play(1, "d5/4 d/8 a/4. | r/2. | f5/4 f/8 c6/4. | r/2.", 0.82);
        fiddle.Play(1, "r/2. | a4/4 a/8 e5/4. | r/2. | e5/4. a4/8 b c5", 0.82);
        guitar.Chords(1, 4, "x.....", 0.8, "a3");
        bass.Bass(3, 2, "1-----", 0.7, "e1");
        drums.Hits(3, 2, Drum.LowTom, "X..x..", 0.55);
    }

    private void PlayJig()
    {
        song.Harmony.Write(song.Bar(5), "Dm | G/B | C | F/A | G | Am C/E | G7 Am | Dm");
        recorder.Play(5, Jig, 0.84).Play(9, Home, 0.84);
        guitar.Chords(5, 7, "x.xx.x | x..x..", 0.74, "a3").Chords(12, 1, "..x.x.", 0.74, "a3");
        bass.Bass(5, 8, "1--5--", 0.76, "e1");
        drums.Hits(5, 7, Drum.LowTom, "X..x..", 0.55).Hits(7, 5, Drum.LowBongo, "..x.xo", 0.5);
    }

    private void PlayWaltz()
    {
        song.Harmony.Write(song.Bar(13), "Dm | Gm/Bb | A7/C# | Dm | Gm | Dm | A7/E | Bb C7");
        fiddle.Play(13, Waltz, 0.84);
        accordion.Hold(15, 6, 0.66, "f3", 3);
        guitar.Chords(13, 8, "..x.x.", 0.8, "a3");
        bass.Bass(13, 8, "1-----", 0.8, "e1");
        kick.Hits(13, 8, Drum.Kick, "x.....", 0.7);
        drums.Hits(12, 9, Drum.Tambourine, "..x.x.", 0.4);
    }

    private void PlayGalliard()
    {
        song.Harmony.Write(song.Bar(21), "F | Bb Gm/Bb | F/A Dm | C | Bb | F/A | Gm/Bb | A7");
        recorder.Play(21, Galliard, 0.86);
        fiddle.Play(21, "a4/4. f | d5/4. bb4 | c5/4 bb4 a | e4/4. g | d5/2 f/4 | a4/4. c5 | d5/4 c bb4 | e5/4. g4", 0.62);
        guitar.Chords(21, 8, "x.x.x. | x..x..", 0.78, "a3");
        bass.Bass(21, 8, "1-5-1- | 1--5--", 0.8, "e1");
        drums.Hits(21, 10, Drum.Castanets, "x.x.x. | x..x.x", 0.4).Hits(23, 6, Drum.LowTom, "X.x.x. | X..x..", 0.55);
        kick.Hits(21, 8, Drum.Kick, "x..... | x..x..", 0.7);
    }

    private void PlayPavane()
    {
        foreach (var (i, chord) in new[] { "Bb", "F/A", "Gm", "Dm", "Am/C", "Bb", "Gm", "C7/E", "F" }.Index()) song.Harmony.Write(song.Bar(29 + i * 2.0 / 3), chord);
        song.Harmony.Write(song.Bar(35), "Gm/Bb | A7");
        recorder.Play(29, Pavane, 0.84).Play(35, "g5/2. | a5/4. a4/8 b c#5", 0.78);
        fiddle.Play(29, "f4/4 g a/2 bb a/4 f e/2 f bb/4 a g/2 a/4 c5", 0.6).Play(35, "bb4/4. d5 | c#5/2.", 0.6);
        guitar.Broken(29, 8, "0.1.2. | 1.2.1.", 0.8, "f3", fromBass: true);
        accordion.Hold(29, 8, 0.6, "f3", 3);
        bass.Bass(35, 2, "1-----", 0.66, "e1");
        wind.Add(song.Bar(35), song.BarLength * 2, 60, 0.8);
    }

    // Each repeat is a minor third higher.
    private void PlayTarantella()
    {
        song.Harmony.Write(song.Bar(37), "Dm | Gm C7 | Fm | Bbm Eb7 | Ab | Bbm Fm | Gm/Bb | A7");
        fiddle.Play(37, Tarantella, 0.86);
        recorder.Play(44, "r/4. a4/8 b c#5", 0.8);
        guitar.Chords(37, 7, ".xx.xx", 0.8, "a3");
        accordion.Chords(37, 7, "x..x..", 0.7, "f3");
        bass.Bass(37, 8, "1--1-5", 0.8, "e1");
        kick.Hits(37, 7, Drum.Kick, "x..x..", 0.75);
        drums.Hits(37, 7, Drum.Tambourine, "xoxxox", 0.45).Hits(40, 5, Drum.LowTom, "X..x..", 0.5);
    }

    // A slow tune lies above a quick accompaniment.
    private void PlayDescant()
    {
        song.Harmony.Write(song.Bar(45), "Dm | G7 | C | F | Bb | Gm/E | A7 | A7/C#");
        recorder.Play(45, Descant, 0.88);
        fiddle.Play(45, "f5/2. | d5 | e5 | c5 | d5 | d5 | c#5 | e5", 0.64);
        guitar.Broken(45, 8, "012321", 0.84, "d4");
        accordion.Chords(45, 8, "x..x..", 0.7, "f3");
        bass.Bass(45, 5, "1--5--", 0.82, "e1").Bass(50, 1, "1-----", 0.82, "e1").Bass(51, 2, "1--5--", 0.82, "e1");
        Stamp(45, 8);
    }

    // The fiddle follows the recorder.
    private void Chase()
    {
        song.Harmony.Write(song.Bar(53), "Bb | C Dm | F/A | G/B C | G | F C/E | G7 A7 | Dm");
        recorder.Play(53, "d5/4 d/8 d6/4. | g5/8 f e f/4 d/8 | a5/4. f | d5/4. g", 0.86).Play(57, Home.Replace("e/4 c/8", "e/4 c#/8"), 0.88);
        fiddle.Play(53, "f4/4. bb | c5/4 g4/8 a/4 f/8 | c5/4 c/8 c6/4. | f5/8 e d e/4 c/8 | b4/4. g | c5/4 a4/8 c5/4 g4/8 | b4/4. c#5 | d5/4. f", 0.78);
        guitar.Chords(53, 8, "x.xx.x", 0.82, "a3");
        accordion.Hold(53, 8, 0.66, "f3", 3);
        bass.Bass(53, 8, "1--5-5", 0.82, "e1");
        Stamp(53, 8);
    }

    private void End()
    {
        song.Harmony.Write(song.Bar(61), "D | G/B | Em A7 | D");
        recorder.Play(61, "d5/4 d/8 a/4. | g5/4 f#/8 d/4. | g5/4 f#/8 e/4. | d5/2.", 0.86);
        fiddle.Play(61, "f#4/4. a | b4/4. g | b4/4. c#5 | a4/2.", 0.6);
        guitar.Chords(61, 4, "x.xx.x | x.xx.x | x.xx.x | x.....", 0.8, "a3");
        bass.Bass(61, 4, "1--5-- | 1--5-- | 1--1-- | 1-----", 0.8, "e1");
        drums.Hits(61, 3, Drum.LowTom, "X..x..", 0.5);
        kick.Hits(61, 4, Drum.Kick, "x.....", 0.75);
    }

    private void Stamp(double bar, int bars)
    {
        kick.Hits(bar, bars, Drum.Kick, "x..x..", 0.75);
        drums.Hits(bar, bars, Drum.LowTom, "X..x..", 0.5).Hits(bar, bars, Drum.LowBongo, "..x.xo", 0.5).Hits(bar, bars, Drum.Tambourine, "..x..x", 0.45)
            .Add(song.Bar(bar), Notation.Beat, Drum.Crash, 0.6);
    }

    private void Form()
    {
        song.Dynamics((1, 0.84), (5, 0.8), (13, 0.78), (21, 0.82), (28.9, 0.82), (29, 0.78), (36.9, 0.8), (37, 0.84), (45, 0.86), (53, 0.88), (61, 0.82), (64, 0.72));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Intro);
        song.Phrase(37, PhraseKind.Variation, crown: true);
        song.Phrase(45, PhraseKind.Climax);
        song.Phrase(53, PhraseKind.Climax);
        song.Phrase(61, PhraseKind.Ending);

        song.Tap(2, "x..... | x..... | x..o..");
        song.Tap(5, "x..... | x..x.. | x..... | x..o.. | x..... | x..x.. | x..x.. | x.....");
        song.Tap(13, "x...x. | x...x. | x...x. | x...g. | x...x. | x...x. | x.x.x. | x.....");
        song.Tap(21, "...... | x..x.. | x.x.x. | x..g.. | x...x. | x..... | x.x.x. | x..x..");
        song.Tap(29, "x...x. | ..x... | x...x. | ..o... | x...x. | ..x.g. | x..... | x.....");
        song.Tap(37, "...... | x..x.. | x..x.. | x..x.. | x..x.. | x..x.. | x..o.. | x.....");
        song.Tap(45, "x.x.x. | x..x.. | x.x.x. | x..g.. | x...x. | x..x.. | x.x.x. | x..g..");
        song.Tap(53, "x..... | x..x.. | x..x.. | x..x.. | x..x.. | x..x.. | x..g.. | x.....");
        song.Tap(61, "x..x.. | x..x.. | x..x..");
        song.Finish(64);
    }
}
