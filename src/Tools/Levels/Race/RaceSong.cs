namespace Segno.Tools;

/// <summary>
/// The song of the motorway level, a race by night. Its sentence is eight bars long. Every odd bar is the same word of four notes, which climbs in the later
/// sentences. The answers between the words grow from one note to three. The last answer lacks its last note, and a drum fills the gap. Only the third
/// sentence has this note: the highest one of the song, over its first D major chord. A motor of bass and arpeggio runs below until the last two bars.
/// </summary>
public sealed class RaceSong
{
    // The word, which leaps a sixth and sinks by a semitone.
    private const string Word = "c#4/8. c#/8. a/4 g#/4.";

    // The sentence, without its last note.
    private const string Unfinished = Word + " | r/1 | " + Word + " | b4/2 r | " + Word + " | b4/2 c#5 | " + Word + " | b4/8. c#5/8. e/4 r/4.";

    // The second tune: two long falls, then pairs that climb by sixths. It ends with the word a fifth higher.
    private const string Call = "e5/2. c#/4 | b4/2 b/4 g# | c#4/8 c# a/4 e/8 e c#5/4 | g#4/8 g# e5/4 d#/2";
    private const string CallRoad = "A | E/G# | F#m A | G#";

    // Two blasts of a horn in the second half of a bar, in the rhythm in which the word begins. The lead plays the lower note.
    // `Knock` also holds the first answer of the sentence, a single e.
    private const string Horn = "r/2 c#4&g#4/8. c#4&g#4 r/8", HighHorn = "r/2 e4&b4/8. e4&b4 r/8";
    private const string Knock = "e4/2 c#/8. c# r/8", HighKnock = "r/2 e4/8. e r/8";

    // Bar at which the starting light turns green and the first note sounds. The song is silent before it.
    private const double GreenLight = 1.5;

    // Rhythm of the hand claps. Every other bar has the rhythm of the word.
    private const string Hands = "x..x..x...x..x.. | x...x.x.x.......";

    // Place of the note that the sentence lacks at first.
    private const string Gap = "..........X.....";

    private const string Backbeat = "....X... ....X... | ....X... ....X.o. | ....X... ....X... | ....X..o ....X.oo";

    // Figures of the motor, in three gears.
    private static readonly string[] Wheels = ["0-12--0- 1-2-01-2", "0-1-2-3- 2-1-0-12", "0-230-23 0-231-32"];
    private static readonly string[] Pistons = ["1-118-1- 1-118-1-", "1-18-118 1-18-118", "118-118- 118-1181"];

    // Share of a note's length that is played. The gap makes the start of each note audible.
    private const double Touch = 0.87;

    // Loudness of the brass while it accompanies the tune.
    private const double Soft = 0.5;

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
        script.Begin();
        script.Cry();
        script.Ride();
        script.Cross();
        script.Complete();
        script.Motor();
        script.Form();
        return script.song;
    }

    // The bass climbs below the first two sentences. Below the third one it falls, and leaves out D until the highest note has sounded.
    private void Road()
    {
        const string climb = "C#m | C#m | A/E E | E | F#m | E/G# A | A/C# | E";
        song.Harmony.Write(song.Bar(1), "C#m | C#m | C#m | C#m");
        song.Harmony.Write(song.Bar(5), climb);
        song.Harmony.Write(song.Bar(13), CallRoad + " | " + CallRoad);
        song.Harmony.Write(song.Bar(21), climb);
        song.Harmony.Write(song.Bar(29), CallRoad + " | C#m | E/B | A F#m | G#");
        song.Harmony.Write(song.Bar(37), "A | C#m/G# G# | F#m | E | A/C# | E/B A | F#m | E A/C#");
        song.Harmony.Write(song.Bar(45), "D | E/D | C# | C#");
    }

    // The word comes together note by note. Then the lead plays the sentence alone, and a horn answers.
    private void Begin()
    {
        lead.Play(2, "c#4/2 a | c#4/2 a4/4 g# | c#4/4. a4/4. g#/4", 0.9, hold: Touch).Play(5, Unfinished, 0.86, hold: Touch);
        Honk(5);
    }

    // Answers the first two words of a sentence.
    private void Honk(double bar)
    {
        brass.Play(bar + 1, Horn, 0.8, hold: Touch).Play(bar + 3, HighHorn, 0.8, hold: Touch);
        lead.Play(bar + 1, Knock, 0.76, hold: Touch).Play(bar + 3, HighKnock, 0.76, hold: Touch);
    }

    // The brass holds chords below the second tune at first. Then it sings along.
    private void Cry()
    {
        lead.Play(13, Call + " | " + Call, 0.88, hold: Touch);
        brass.Play(13, "c#4&a4/1 | b3&e4 | a3/2 c#4 | c4&g#4/1", Soft, hold: Touch)
            .Play(17, "c#5/2. a4/4 | g#4/2. e/4 | f#3/8 f# c#4/4 a3/8 a e4/4 | c4/8 c g#/4 g#/2", 0.62, hold: Touch);
    }

    // The sentence returns, and its word climbs in the second half. The brass is a second voice below it.
    private void Ride()
    {
        const string below = "e3/8. e/8. c#4/4 b3/4.";
        lead.Play(21, $"{Word} | r/1 | {Word} | b4/2 r | e4/8. e/8. c#5/4 a4/4. | b4/2 c#5"
            + " | a4/8. a/8. f#5/4 e/4. | e5/8. f#/8. g#/8. r/4+8+16", 0.88, hold: Touch);
        foreach (var bar in new[] { 21, 23 }) brass.Play(bar, below, 0.66, hold: Touch);
        brass.Play(27, "c#4/8. c#/8. a/4 c#5/4.", 0.66, hold: Touch);
        brass.Play(25, "a3/8. a/8. c#4/4 a3/4. | g#4/2 a", 0.66, hold: Touch).Play(28, "g#4/8. a/8. b/4 r/4.", 0.66, hold: Touch);
        Honk(21);
    }

    // The brass plays the second tune, and the lead has the horn's part. The second time, the bass sinks from C sharp. The last upbeat leads back to the word.
    private void Cross()
    {
        const string knocks = HighKnock + " | " + HighKnock;
        brass.Play(29, Call + " | " + Call[..^4] + "d#/4 c4/8 c", 0.95, hold: Touch);
        lead.Play(29, knocks, 0.74, hold: Touch).Play(33, knocks + " | a3/8 a e4/4 a3/8 a f#4/4 | c4/8 c g#/4 g#/4 c/8 c", 0.74, hold: Touch);
    }

    // The sentence stands an octave higher, and every other word climbs. The horn's first answer is now the whole word. The last answer of the sentence gets
    // its last note, which sinks like the word. The word ends the song in major.
    private void Complete()
    {
        lead.Play(37, $"{Word} | r/1 | e4/8. e/8. c#5/4 a4/4. | b4/2 r | {Word} | b4/2 c#5 | a4/8. a/8. f#5/4 e/4.",
                0.92, shift: 12, under: Under.Octave, hold: Touch)
            .Play(38, "g#3/8. g#/8. e4/4 d#/4.", 0.8, hold: Touch).Play(40, HighKnock, 0.8, hold: Touch)
            .Play(44, "b4/8. c#5/8. e/4 a/1+4.> | g#5/1", 0.96, shift: 12, under: Under.Octave, hold: 0.96)
            .Play(47, "c#4/8. c#/8. a#/4 g#/4. | c#5/1", 0.92, shift: 12, under: Under.Octave, hold: Touch);
        brass.Play(37, "c#4&e4/1", Soft, hold: Touch).Play(38, "g#4/8. g#/8. e5/4 d#/4.", 0.92, hold: Touch).Play(39, "c#4&f#4/1", Soft, hold: Touch)
            .Play(40, HighHorn, 0.86, hold: Touch)
            .Play(41, "c#4&e4/1 | e4&g#4/2 e4&a4 | c#4&f#4/1 | e4&g#4/4. g#4/4 a4/4.", Soft, hold: Touch)
            .Play(45, "f#4/8. f#/8. d5/4 c#/4. | b4/2 e4&b4/8. e4&b4 r/8 | f4/8. f/8. c#5/2+8 | f4&g#4/1", 0.92, hold: Touch);
    }

    // Each part of the road has a beat of its own. Bass, arpeggio and drums change at different times.
    private void Motor()
    {
        bass.Bass(1, 11, Pistons[0], 0.8, "a1").Bass(12, 1, Lead(Pistons[0]), 0.8, "a1")
            // Below the second tune, the bass walks.
            .Bass(13, 6, "1------- 5---a---", 0.84, "a1")
            .Bass(19, 9, Pistons[1], 0.8, "a1").Bass(28, 1, Lead(Pistons[1]), 0.8, "a1")
            // The bass only plays between the beats.
            .Bass(29, 6, "--1---1- --1---1-", 0.84, "a1")
            .Bass(35, 11, Pistons[2], 0.8, "a1").Bass(46, 1, Lead(Pistons[2]), 0.8, "a1");
        arp.Broken(1, 16, Wheels[0], 0.66, "e3").Broken(17, 13, Wheels[1], 0.66, "e3").Broken(30, 17, Wheels[2], 0.66, "e3");
        kick.Hits(1, 12, Drum.Kick, "X...x... X...x...", 0.84).Hits(13, 6, Drum.Kick, "X......x ..x.....", 0.84)
            .Hits(19, 28, Drum.Kick, "X...x... X...x...", 0.84);
        drums.Hits(1, 9, Drum.ClosedHat, "..x...x. ..x...x.", 0.42).Hits(10, 13, Drum.ClosedHat, "x.x.x.x. x.x.x.x.", 0.42)
            .Hits(23, 7, Drum.ClosedHat, "x.xox.xo x.xox.xo", 0.42).Hits(30, 6, Drum.OpenHat, "..x...x. ..x...x.", 0.36)
            .Hits(36, 11, Drum.ClosedHat, "x.xox.xo x.xox.xo", 0.42);
        drums.Hits(4, 9, Drum.Snare, Backbeat, 0.72).Hits(13, 6, Drum.Snare, "........ X.......", 0.76).Hits(19, 11, Drum.Snare, Backbeat, 0.72)
            .Hits(36, 1, Drum.Snare, "X...X... X.X.XXXX", 0.66).Hits(37, 10, Drum.Snare, Backbeat, 0.72);
        claps.Hits(29, 7, Drum.Clap, Hands, 0.8).Hits(37, 10, Drum.Clap, Hands, 0.8);
        // The drum in the place of the missing note.
        foreach (var bar in new[] { 12, 28 })
        {
            claps.Hits(bar, 1, Drum.Clap, Gap, 0.9);
            drums.Hits(bar, 1, Drum.LowTom, Gap, 0.9);
        }

        bass.Play(47, "c#2/8. c#/8. c#/4 c#/8. c#/8. | c#2/1", 0.85);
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

        song.Tap(2, "x.......x....... | x.......x...g... | x.....x.....x...");
        song.Tap(5, "x..o..x...x..... | x.......x....... | x.....x...x..... | x.......g.......");
        // The last tap is in the place of the missing note.
        song.Tap(9, "x.....x...x..... | x.......x....... | x.....x...x..... | x.....x...x.....");
        song.Tap(13, "................ | x.......g....... | x.......x....... | x...x...x.......");
        song.Tap(17, "x.......o...x... | x...........x... | x...x.......x... | x...x...x.......");
        // The line leaps to another car on every other bar line, so no tap follows soon after the leap.
        song.Tap(21, "................ | x............... | ..........x..... | x..........x....");
        song.Tap(25, "..........x..... | x.......x....... | ..........x..... | x.....x.........");
        song.Tap(29, ".............g.. | x.......x....... | x.......x....g.. | x.......x.......");
        song.Tap(33, "x.......o...x... | x.......x...x... | x...x...x...x... | x...x...x...x...");
        song.Tap(37, "x.....x...x..... | x.....x...x..... | x..o..x...x..... | x..........x....");
        song.Tap(41, "x.....x...x..... | x.......g....... | x.....x...x..... | x..x..x...x.....");
        song.Tap(45, "x..x..x...x..... | x.......x.......");
        song.Finish(48);
    }
}
