namespace Segno.Tools;

/// <summary>
/// The song of the race level, a race by night between two players of the same tune. The lead begins, and the brass follows four bars behind. In the
/// second part, the lead slows down to half its speed, and the brass catches up: the brass is one bar behind, then two beats, then one. For four bars,
/// both drive side by side. Then the brass is ahead, and reaches the last note half a bar before the lead.
/// The road leads from C sharp minor through F sharp minor, B minor and E major back home. Its bass climbs from bar 21 to 29, and descends from bar 41 on.
/// </summary>
public sealed class RaceSong
{
    // The long note of the second bar is a semitone above the keynote. Only the last time, the tune reaches the keynote there.
    private const string Tune = "c#5/8. c# g#/8 f#/4 e | b4/8. c#5 e/8 d/2 | c#5/8. c# b/8 g#/4 f# | e5/8. f# g#/8 f#/4 e/8 c#";

    // The second half of the tune. Tune and Lift also fit each other when they sound together.
    private const string Lift = "c#6/4. b5 g#/4 | b5/2. g#/4 | f#5/4. g# b/4 | c#6/1";

    // The second half in the rhythm of the first one.
    private const string FastLift = "c#6/8. c# b5/8 b/4 g# | b5/8. b g#/8 b/2 | f#5/8. f# g#/8 g#/4 b | c#6/8. b5 g#/8";

    // The tune without its last beat, for a player who repeats the tune one beat early.
    private static readonly string Hurried = Tune[..^" e/8 c#".Length] + " r/4";

    // The tune with a last beat that leads up to the second half.
    private static readonly string Climbing = Tune[..^" e/8 c#".Length] + " c6";

    // The tune at half its speed.
    private const string SlowTune = "c#5/4. c# g#/4 | f#5/2 e | b4/4. c#5 e/4 | c#5/1 | c#5/4. c# b/4 | g#5/2 f# | e5/4. f# g#/4 | f#5/2 e/4 c#";

    // Bar at which the starting light turns green and the first note sounds. The song is silent before it.
    private const double GreenLight = 1.5;

    // Rhythm of the hand claps. Every other bar has the rhythm of the tune.
    private const string Hands = "x..x..x...x..x.. | x...x.x.x.......";

    private const string Backbeat = "....X... ....X... | ....X... ....X.o. | ....X... ....X... | ....X..o ....X.oo";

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
        brass = song.Add(new Voice(song, "brass", FontInstrument.SynthBrass) { Level = -3, Pan = 0.25, Room = 0.3, LowCut = 150, Dip = 2 });
        arp = song.Add(new Voice(song, "arp", new SynthInstrument(Pluck))
        {
            Level = -8,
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
        song.Harmony.Write(song.Bar(1), "C#m | C#m | D | F#m | C#m | D | E | F#m | A | E7/G# | B/D# | C#m");
        song.Harmony.Write(song.Bar(13), "F#m | A7/C# | A/E | D | Bm | A7/C# | A/E | F#m/A");
        song.Harmony.Write(song.Bar(21), "Bm | Am7 | D7/F# | G | D/A | Bm | A/C# | Bm/D");
        song.Harmony.Write(song.Bar(29), "E | D | E7/B | C#m | E/G# | D | B | A G#7");
        song.Harmony.Write(song.Bar(37), "A | E/G# | B/D# | C#m | D | Bm | E | A | E/G# | F#m | C#m/E B/D# | C#m");
    }

    // The lead plays the main notes of the tune, and then the whole tune.
    private void Start()
    {
        lead.Play(2, "c#5/2 g# | b4/2 d5 | e5/2 c#", 0.88, hold: Touch);
        Drive(lead, 5, Tune, 0.88);
        Drive(lead, 9, Lift, 0.88);
        Drive(brass, 9, Tune, 0.92, -12);
    }

    private void Chase()
    {
        Drive(lead, 13, SlowTune, 0.86, 5);
        Drive(brass, 13, $"{Tune} | {Tune}", 0.88, 5 - 12);

        // The brass is one bar behind, then two beats, and then one.
        Drive(lead, 21, $"{Tune} | {Lift}", 0.92, -2);
        Drive(brass, 22, $"{Tune} | {Lift[..Lift.LastIndexOf('|')]}", 0.86, -2 - 12);
        Drive(lead, 29, $"{Tune} | {Climbing}", 0.92);
        Drive(brass, 29.5, Hurried, 0.9, -12);
        Drive(brass, 33.25, Hurried, 0.92, -12);
    }

    // For four bars, both play the same notes. Then the brass is one beat ahead, and then two.
    private void Finish()
    {
        const string end = "c#5/8. c# g#/8 f#/4 e | b4/8. c#5 e/8 c#/2 | c#5/8. c# g#/8 f#/4 e | c#5/1";
        Drive(lead, 37, $"{FastLift} c#6/2", 0.96);
        Drive(brass, 37, $"{FastLift} c#6/4 r", 0.96, -12);
        Drive(brass, 40.75, Hurried, 0.98);
        Drive(brass, 44.5, end, 0.98);
        Drive(lead, 41, $"{Tune} | {end}", 1, -12);
    }

    private static void Drive(Voice voice, double bar, string tune, double loudness, int shift = 0) => voice.Play(bar, tune, loudness, shift, hold: Touch);

    // Each part of the road has a beat of its own. Bass, arpeggio and drums change at different times.
    private void Motor()
    {
        bass.Bass(1, 11, Pistons[0], 0.8, "a1").Bass(12, 1, Lead(Pistons[0]), 0.8, "a1")
            // Below the slow tune, the bass walks.
            .Bass(13, 6, "1------- 5---a---", 0.84, "a1")
            .Bass(19, 2, Pistons[1], 0.8, "a1").Bass(21, 8, Pistons[1], 0.8, "b1")
            // The bass only plays between the beats.
            .Bass(29, 6, "--1---1- --1---1-", 0.84, "b1")
            .Bass(35, 12, Pistons[2], 0.8, "f#1");
        arp.Broken(1, 16, Wheels[0], 0.66, "e3").Broken(17, 13, Wheels[1], 0.66, "e3").Broken(30, 17, Wheels[2], 0.66, "e3");
        kick.Hits(1, 12, Drum.Kick, "X...x... X...x...", 0.84).Hits(13, 6, Drum.Kick, "X......x ..x.....", 0.84)
            .Hits(19, 28, Drum.Kick, "X...x... X...x...", 0.84);
        drums.Hits(1, 9, Drum.ClosedHat, "..x...x. ..x...x.", 0.42).Hits(10, 13, Drum.ClosedHat, "x.x.x.x. x.x.x.x.", 0.42)
            .Hits(23, 7, Drum.ClosedHat, "x.xox.xo x.xox.xo", 0.42).Hits(30, 6, Drum.OpenHat, "..x...x. ..x...x.", 0.36)
            .Hits(36, 11, Drum.ClosedHat, "x.xox.xo x.xox.xo", 0.42);
        drums.Hits(4, 9, Drum.Snare, Backbeat, 0.72).Hits(13, 6, Drum.Snare, "........ X.......", 0.76).Hits(19, 11, Drum.Snare, Backbeat, 0.72)
            .Hits(36, 1, Drum.Snare, "X...X... X.X.XXXX", 0.66).Hits(37, 10, Drum.Snare, Backbeat, 0.72);
        claps.Hits(29, 7, Drum.Clap, Hands, 0.8).Hits(37, 10, Drum.Clap, Hands, 0.8);
        bass.Play(47, "e2/8. e/8. e/8 d#/8. d#/8. d#/8 | c#2/1", 0.85);
        kick.Hits(47, 2, Drum.Kick, "X..x..X...x..x.. | X...............", 0.84);
        drums.Hits(GreenLight, 1, Drum.Crash, "x...", 0.8).Hits(48, 1, Drum.Crash, "x...", 0.7);

        // Ends the pattern with a note that leads to the next chord.
        static string Lead(string pattern) => pattern[..^1] + "a";
    }

    private void Form()
    {
        song.Dynamics((1, 0), (GreenLight - 0.01, 0), (GreenLight, 0.84), (13, 0.84), (29, 0.88), (41, 0.92), (48, 0.86));
        song.Phrase(1, PhraseKind.Climax);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Climax);
        song.Phrase(29, PhraseKind.Bridge, crown: true);
        song.Phrase(37, PhraseKind.Climax);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x.......x....... | x.......x....... | x.......x.......");
        song.Tap(5, "x..o..x.....x... | x.......x....... | x.....x.....x... | x.....x.....g...");
        song.Tap(9, "x.....x.....x... | x.......x....... | x.....x.....x... | x.....x.........");
        song.Tap(13, "................ | x.......g....... | x.....x.....x... | x...............");
        song.Tap(17, "x.....o.....x... | x.......g....... | x.....x.....x... | x.......x.......");
        song.Tap(21, "......x.....x... | x..x....x....... | x.....x.....x... | x..x....x...x...");
        song.Tap(25, "x.....x.....x... | x.......g....... | x.....x.....x... | x.....x.........");
        song.Tap(29, "................ | x.......x....... | x.....x.....x... | x..x....o...x...");
        song.Tap(33, "x..x....x...x... | x.......g....... | x.....x.....x... | x..x....x...x...");
        song.Tap(37, "x..x....x...x... | x..x....x....... | x..o..x.....x... | x..x....x...x...");
        song.Tap(41, "x..x....x...x... | x.......g....... | x.....x.....x... | x.....x.....x...");
        song.Tap(45, "x..x....x...x... | x..x....x....... | x..x....x.......");
        song.Finish(48);
    }
}
