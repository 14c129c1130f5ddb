namespace Segno.Tools;

/// <summary>The song of the motorway level, a race by night. The first note sounds with the green light.</summary>
public sealed class RaceSong
{
    private const string Lane = "C#m | A | E | B | C#m | A | F#m | G#m";
    private const string Bridge = "F#m | A | E | B | F#m | A | G# | G#";

    // The first two bars of `Tune` and of `Answer`.
    private const string Push = "g#4/8. c#5> e/4 d#/8. c#> | e5/4.' c#/8 a4/2";

    // Bar at which the starting light turns green and the first note sounds. The song is silent before it.
    private const double GreenLight = 1.5;
    private const string Start = "r/2 c#5/8> g#4 c#5 d# | e5/4. c#/8 a4/2 | g#5/4. e/8 b4/2 | f#5/4. d#/8 b4/2";
    private const string Tune = Push + " | g#4/8. b> e5/4 d#/8. b4> | f#5/4. d#/8 b4/2";
    private const string Answer = Push + " | a4/8. c#5> f#/4 e/8. c#> | d#5/4. c#/8 b4/4 g#";
    private const string Steel = "f#4/4 a c#5 a4 | e5/4 c# a4 c#5 | g#4/4 b e5 b4 | f#5/4 d# b4/2";
    private const string Sparks = "a4/4 c#5 f# c# | e5/4 a e c# | d#5/4 c5 g#4 c5 | d#5/4 g# d#/2";

    // Share of a note's length that is played. The gap makes the start of each note audible.
    private const double Touch = 0.68;

    // Rhythm of the hand claps.
    private const string Hands = "x..x..x...x..x.. | x...x.x.x.......";
    private const string Wheels = "0.12..0. 1.2.01.2";

    private static readonly Patch Pluck = new()
    {
        Wave = Wave.Saw,
        Players = 2,
        Detune = 9,
        Attack = 0.002,
        Decay = 0.22,
        Release = 0.08,
        Cutoff = 900,
        Opening = 2,
        OpeningTime = 0.07,
        Resonance = 1.3,
    };

    private readonly Song song = new("Race", 128, "c# d# e f# g# a b") { Hall = 2.6, Ring = 4.5, EchoBeats = 0.75 };
    private readonly Voice lead, arp, pad, brass, claps;

    private RaceSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SawLead) { Level = -0.5, Pan = 0.05, Room = 0.25, Echo = 0.16, LowCut = 200 });
        arp = song.Add(new Voice(song, "arp", new SynthInstrument(Pluck))
        {
            Level = -6.5,
            Pan = -0.2,
            Room = 0.1,
            Echo = 0.1,
            LowCut = 250,
            Dip = 3,
            Duck = 0.3
        });
        pad = song.Add(new Voice(song, "pad", new SynthInstrument(Patch.WarmPad)) { Level = -14, Room = 0.4, LowCut = 160, Dip = 3, Duck = 0.5 });
        brass = song.Add(new Voice(song, "brass", FontInstrument.SynthBrass) { Level = -7, Pan = 0.25, Room = 0.3, LowCut = 150, Dip = 1 });
        claps = song.Add(new Voice(song, "claps", FontInstrument.ElectronicDrums) { Level = -4, Room = 0.15, LowCut = 300, Looseness = 0 });
    }

    public static Song Write()
    {
        var script = new RaceSong();
        script.Play();
        script.Form();
        Groove.Night.Play(script.song);
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), Lane[..Lane.IndexOf(" | C#m")]);
        arp.Broken(1, 4, Wheels, 0.66, "g#3");
        lead.Play(1, Start, 0.84, hold: Touch);
        brass.Play(1, Start, 0.78, shift: -12, hold: Touch);
        claps.Add(song.Bar(GreenLight), Notation.Beat, Drum.Crash, 1);

        song.Harmony.Write(song.Bar(5), Lane);
        arp.Broken(5, 8, Wheels, 0.66, "g#3");
        lead.Play(5, Tune, 0.82, hold: Touch).Play(9, Answer, 0.82, hold: Touch);

        song.Again(5, 8, at: 13);
        pad.Hold(13, 8, 0.62, "g#3", 3);
        claps.Hits(17, 4, Drum.Clap, Hands, 0.6);

        // Synthetic horns play a tune during the ride on the cars.
        song.Harmony.Write(song.Bar(21), "A | B | C#m | E | A | B | C#m | G#m");
        arp.Broken(21, 8, Wheels, 0.7, "g#3");
        brass.Play(21, "e5/4. c#/8 a4/2 | b4/2 f#5 | g#4/2. c#5/4 | e5/2 g#", 0.82);
        brass.Play(25, "a4/2. c#5/4 | f#5/2 b | g#4/2. c#5/4 | d#5/2 b4", 0.82);

        song.Harmony.Write(song.Bar(29), Bridge);
        lead.Play(29, Steel, 0.82, hold: Touch).Play(33, Sparks, 0.82, hold: Touch);
        pad.Hold(29, 8, 0.66, "g#3", 3);
        arp.Broken(33, 4, Wheels, 0.66, "g#3");
        brass.Play(33, Sparks, 0.7, shift: -12);

        song.Again(13, 8, at: 37, shift: 0, "claps");
        // Doubles the second note of the tune an octave higher, or the cymbal would cover it.
        lead.Add(song.Bar(37 + 3 / 16.0), Notation.Beat / 2, Notation.Pitch("c#6"), 0.8);
        // The horns double the tune an octave lower.
        brass.Play(37, Tune, 0.74, shift: -12, hold: Touch).Play(41, Answer, 0.74, shift: -12, hold: Touch);
        claps.Hits(37, 8, Drum.Clap, Hands, 0.8);

        song.Harmony.Write(song.Bar(45), "A | B | C#m | C#m");
        lead.Play(45, "e5/2 c# | d#5/2 f# | g#5/1", 0.8);
        arp.Broken(45, 3, Wheels, 0.66, "g#3");
        pad.Hold(45, 4, 0.66, "g#3", 3);
        lead.Add(song.Bar(48), song.BarLength, Notation.Pitch("c#5"), 0.7);
    }

    private void Form()
    {
        song.Dynamics((1, 0), (GreenLight - 0.01, 0), (GreenLight, 0.72));
        song.Dynamics((5, 0.54), (13, 0.57), (21, 0.64), (28.9, 0.64), (29, 0.42), (33, 0.46), (36.95, 0.66), (37, 0.9), (45, 0.72), (48, 0.7));
        song.Phrase(1, PhraseKind.Climax);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Climax);
        song.Phrase(29, PhraseKind.Bridge, crown: true);
        song.Phrase(37, PhraseKind.Climax);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x.......x....... | x.......x...o... | x.......x.......");
        song.Tap(5, "x.....x...x..... | x.......x....... | x.....x...x..... | x...o...x.......");
        song.Tap(9, "x.....x...x..... | x.......x....... | x.....x...x..... | x...g...x.......");
        song.Tap(13, ".............x.. | g.......x....... | x..x..x...x..x.. | x...o...x.......");
        song.Tap(17, "x..x..x...x..x.. | x...g...x....... | x..x..x...x..x.. | x.......x.......");
        // The line leaps to another car on every other bar line, so no tap follows soon after the leap.
        song.Tap(21, "................ | x............... | ............x... | x.......x.......");
        song.Tap(25, "............x... | x.......x....... | ............x... | x.......x.......");
        song.Tap(29, "............x... | g...x.......x... | x...x...x...x... | x...o...x.......");
        song.Tap(33, "x...x...x...x... | x.......x....... | x...x...x...x... | x...x...x.......");
        song.Tap(37, "x..x..x...x..x.. | x...g...x....... | x..x..x...x..x.. | x.......x.......");
        song.Tap(41, "x..x..x...x..x.. | x...g...x....... | x..x..x...x..x.. | x.......x...x...");
        song.Tap(45, "x.......x....... | x.......x.......");
        song.Finish(48);
    }
}
