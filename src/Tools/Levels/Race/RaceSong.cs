namespace Segno.Tools;

/// <summary>
/// The song of the race level, a race between two players of the same tune. After each line, the lead teases for half a bar. The brass never
/// does, and so gains half a bar with each line of the chase. When it first draws level, in bar 21, the lead turns round and plays the tune upside down.
/// In bar 37, both play the tune together; while the lead teases, the brass overtakes, and at the end it has half a bar left for teasing.
/// </summary>
public sealed class RaceSong
{
    private const string Tune = "c#5/8. g#4/16 c#5/8 d#/8 e/2 | e/8. b4/16 e5/8 f#/8 g#/2 | c#6/8 b5 g# f# g#/8. e d#/8 | c#/2 ";

    // The tune upside down. Its e remains an e.
    private const string Mirrored = "g#5/8. c#6/16 g#5/8 f#/8 e/2 | e/8. a/16 e/8 d#/8 c#/2 | g#4/8 a c#5 d# c#/8. e f#/8 | g#/2 ";

    // Moves where the tune rests, so that both fit each other.
    private const string Answer = "c#6/2 r/8 g#5 b c#6 | b5/2 r/8 e g# b | a/2 r/8 g# c6 d# | e/2 ";

    // Both players sing this tune side by side.
    private const string Duet = "g#5/4. f#/8 e/4 b | b/4. g#/8 f/2 | f#/8 g# a c#6/2+8 | c/4. a5/8 f#/4 a | "
        + "g#/4. f#/8 e/4 b | e6/4. d#/8 c#/2 | b5/8 c#6 b5 a g#/4 f# | g#/2 ";
    private const string LowerDuet = "b4/4. a/8 g#/4 g# | g#/4. f/8 c#/2 | a/8 b c#5 a4/2+8 | a/4. f#/8 c/4 f# | "
        + "b/4. a/8 g#/4 g# | g#/4. f#/8 e/2 | d#/2 b3/4 d#4 | e/2 ";

    // The call that follows each line of the lead, and the rhythm in which the drums laugh.
    private const string Tease = "b5/8 g# c#6/16 b5 g#/8", Laugh = "....X... x.x.xXX.", Silent = "r/2";

    // Bar at which the starting light turns green and the first note sounds. The song is silent before it.
    private const double GreenLight = 1.5;

    private const string Backbeat = $"....X... ....X... | ....X... ....X.o. | ....X... ....X..o | {Laugh}";

    // Figures of the motor, in three gears.
    private static readonly string[] Wheels = ["0-12--0- 1-2-01-2", "0-1-2-3- 2-1-0-12", "0-230-23 0-231-32"];
    private static readonly string[] Pistons = ["1-118-1- 1-118-1-", "1-18-118 1-18-118", "118-118- 118-1181"];

    // Share of a note's length that is played. The gap makes the start of each note audible.
    private const double Touch = 0.87;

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

    private readonly Song song = new("Race", 128, "c# d e f# g# a b") { Hall = 2.6, Ring = 4.5, EchoBeats = 0.75 };
    private readonly Voice lead, brass, arp, bass, kick, drums, claps;

    private RaceSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SawLead) { Level = 0, Pan = 0.05, Room = 0.25, Echo = 0.16, LowCut = 130 });
        brass = song.Add(new Voice(song, "brass", FontInstrument.SynthBrass) { Level = -1, Pan = 0.25, Room = 0.3, LowCut = 150, Dip = 2 });
        arp = song.Add(new Voice(song, "arp", new SynthInstrument(Pluck))
        {
            Level = -10,
            Pan = -0.2,
            Room = 0.1,
            Echo = 0.1,
            LowCut = 250,
            Dip = 3,
            Duck = 0.3
        });
        bass = song.Add(new Voice(song, "bass", FontInstrument.SynthBass) { Level = -2, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0.5, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.ElectronicDrums) { Level = -3, Room = 0.12, Looseness = 0, LowCut = 90 });
        claps = song.Add(new Voice(song, "claps", FontInstrument.ElectronicDrums) { Level = -6, Room = 0.15, LowCut = 300, Looseness = 0 });
    }

    public static Song Write()
    {
        var script = new RaceSong();
        script.Road();
        script.Start();
        script.Chase();
        script.Finish();
        script.Motor();
        script.Form();
        return script.song;
    }

    private void Road()
    {
        song.Harmony.Write(song.Bar(1), "E | C#m E | F#m E | A G#7 | C#m | E/G# | Amaj7 G#7 | C#m E | Amaj7 | E/G# | F#m7 G#7 | C#m E");
        song.Harmony.Write(song.Bar(13), "C#m | Amaj9 | E/G# | F#m7 E | F#m9 | E/G# | Amaj7 E6/B | C#m E");
        song.Harmony.Write(song.Bar(21), "C#m | Amaj9 | F#m9 C#m/G# | Amaj7 E/B | Amaj7 | E/G# | F#m7 G#7 | C#m E");
        song.Harmony.Write(song.Bar(29), "E | C#7/F | F#m | Am6 | E/B | A#m7b5 | B7 | E E/G#");
        song.Harmony.Write(song.Bar(37), "Amaj7 | E/G# | F#m7 G#7 | C#m E6");
        song.Harmony.Write(song.Bar(41), "C#m E/B | Amaj9 E6/G# | F#m9 C#m/G# | Amaj7 | E/G# E | F#m9 C#m/G# | Amaj7 C#m7 | C#m");
    }

    // The brass roars, and the lead teases. In the tune, the brass growls where the lead rests. Then it follows a whole line behind.
    private void Start()
    {
        Drive(lead, 1, $"{Silent} {Tease} | c#5/4 r {Tease} | c#5/4 r {Tease} | c#5/4 r g#/8. c6 d#/8", 0.92);
        Drive(brass, 2, "g#3/8. c#4 e/8 r/2 | a3/8. c#4 f#/8 r/2 | a3/8. c#4 e/8 g#/8. f# d#/8", 0.84);
        Drive(lead, 5, Tune + Tease, 0.9);
        Drive(brass, 5, "r/2 g#3/8. c#4 e/8 | r/2 g#3/8. b e4/8 | r/2 g#3/8. c4 d#/8 | e/2 r", 0.78);
        Drive(lead, 9, Answer + Tease, 0.9);
        Drive(brass, 9, Tune + Silent, 0.78, -12);
    }

    private void Chase()
    {
        // The brass is one bar behind, and then half a bar.
        Drive(lead, 13, $"{Tune}{Tease} | {Tune}{Tease}", 0.9);
        Drive(brass, 13, "r/2 g#3/8. c#4 e/8", 0.78);
        Drive(brass, 14, Tune + Silent, 0.71, -12);
        Drive(brass, 17.5, Tune + Silent, 0.71, -12);

        Drive(lead, 21, Mirrored + Tease, 0.92);
        Drive(brass, 21, Tune + Silent, 0.71, -12);
        // Both have exchanged their parts.
        Drive(lead, 25, Tune + Tease, 0.9);
        Drive(brass, 25, Answer + Silent, 0.71, -12);

        Drive(lead, 29, Duet + Tease, 0.92);
        Drive(brass, 29, LowerDuet + Silent, 0.78);
    }

    // Both play the same notes. The brass begins its next line while the lead teases, and the lead has no time for that any more.
    private void Finish()
    {
        Drive(lead, 37, Tune + Tease, 0.8);
        Drive(brass, 37, Tune + Silent, 0.96, -12);
        Drive(brass, 40.5, Tune + Silent, 0.98);
        Drive(brass, 44, $"{Tune}{Tease} | c#5&c#6/1", 0.98);
        Drive(lead, 41, Tune + Silent, 0.62, -12);
        Drive(lead, 44.5, $"{Tune}c#/2", 0.62, -12);
    }

    private static void Drive(Voice voice, double bar, string tune, double loudness, int shift = 0) => voice.Play(bar, tune, loudness, shift, hold: Touch);

    // The motor never stops. Bass, arpeggio and drums change gear at different times.
    private void Motor()
    {
        bass.Bass(1, 12, Pistons[0], 0.8, "a1").Bass(13, 8, Pistons[1], 0.8, "a1").Bass(21, 8, Pistons[0], 0.82, "a1")
            .Bass(29, 8, Pistons[1], 0.82, "a1").Bass(37, 10, Pistons[2], 0.82, "f#1");
        arp.Broken(1, 16, Wheels[0], 0.66, "e3").Broken(17, 12, Wheels[1], 0.66, "e3").Broken(29, 18, Wheels[2], 0.66, "e3");
        kick.Hits(1, 46, Drum.Kick, "X...x... X...x...", 0.84);
        drums.Hits(1, 12, Drum.ClosedHat, "..x...x. ..x...x.", 0.42).Hits(13, 16, Drum.ClosedHat, "x.x.x.x. x.x.x.x.", 0.42)
            .Hits(29, 8, Drum.OpenHat, "..x...x. ..x...x.", 0.36).Hits(37, 10, Drum.ClosedHat, "x.xox.xo x.xox.xo", 0.42);
        drums.Hits(1, 4, Drum.Snare, Laugh, 0.7).Hits(5, 42, Drum.Snare, Backbeat, 0.7).Hits(47, 1, Drum.Snare, Laugh, 0.7);
        claps.Hits(29, 18, Drum.Clap, "....x... ....x...", 0.8);
        bass.Play(47, "a1/8. a/8. a/8 c#2/8 c# c#/16 c# c#/8 | c#/1", 0.85);
        kick.Hits(47, 2, Drum.Kick, "X..X..X. X.X.X.X. | X...............", 0.84);
        foreach (var bar in new[] { GreenLight, 5, 21, 37, 40.5, 48 }) drums.Hits(bar, 1, Drum.Crash, "x...", 0.7);
    }

    private void Form()
    {
        song.Dynamics((1, 0), (GreenLight - 0.01, 0), (GreenLight, 0.86), (29, 0.88), (41, 0.92), (48, 0.88));
        song.Phrase(1, PhraseKind.Climax);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Climax);
        song.Phrase(29, PhraseKind.Bridge, crown: true);
        song.Phrase(37, PhraseKind.Climax);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x.......x....... | x.......x....... | x.......x.......");
        song.Tap(5, "x...o...x....... | x...x...x....... | x...x...x..x.... | x.......g.......");
        song.Tap(9, "x.......x...x... | x.......x...x... | x.......x...x... | x.......x.......");
        song.Tap(13, "...........x.... | x.......x....... | x...x...x..x.... | x.......g.......");
        song.Tap(17, "x...o...x....... | x...x...x....... | x...x...x..x.... | x.......x.......");
        song.Tap(21, "........x....... | x...x...x....... | x...x...x..x.... | x.......g.......");
        song.Tap(25, "x.......x....... | x...x...x....... | x...x...x..x.... | x.......x.......");
        song.Tap(29, "................ | x.......x....... | x.....x......... | x.......g.......");
        song.Tap(33, "x...o...x...x... | x.......x....... | x.......x...x... | x.......g.......");
        song.Tap(37, "x...o...x....... | x...x...x....... | x...x...x..x.... | x.......g.......");
        // From here on, the taps follow the brass.
        song.Tap(41, "x.......x...x... | x.......x...x... | x..x....x....... | x.......x.......");
        song.Tap(45, "x...x...x....... | x...x...x..x.... | x.......x.......");
        song.Finish(48);
    }
}
