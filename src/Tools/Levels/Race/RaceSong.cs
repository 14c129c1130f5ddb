namespace Segno.Tools;

/// <summary>
/// The song of the motorway level, a race by night. Its tune has two notes at first and gains more each time it is played, until it is eight bars long.
/// Then a second tune answers, whose upbeat is the beginning of the first one. The motor below never stops; its first low note lasts for six bars, and the
/// later ones are shorter and shorter.
/// </summary>
public sealed class RaceSong
{
    // Bar at which the starting light turns green and the first note sounds. The song is silent before it.
    private const double GreenLight = 1.5;

    // Rhythm of the hand claps. Every other bar has the rhythm of the first tune.
    private const string Hands = "x..x..x...x..x.. | x...x.x.x.......";

    private const string Backbeat = "....X... ....X... | ....X... ....X.o. | ....X... ....X... | ....X..o ....X.oo";

    // Figures of the motor, in three gears.
    private static readonly string[] Wheels = ["0-12--0- 1-2-01-2", "0-1-2-3- 2-1-0-12", "0-230-23 0-231-32"];
    private static readonly string[] Pistons = ["1-118-1- 1-118-1-", "1-18-118 1-18-118", "118-118- 118-1181"];

    // Share of a note's length that is played. The gap makes the start of each note audible.
    private const double Touch = 0.87;

    // Loudness of the brass while it accompanies the tune.
    private const double Line = 0.5;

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
        lead = song.Add(new Voice(song, "lead", FontInstrument.SawLead) { Level = -0.5, Pan = 0.05, Room = 0.25, Echo = 0.16, LowCut = 130 });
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
        script.Grow();
        script.Cry();
        script.Chase();
        script.Turn();
        script.Double();
        script.Motor();
        script.Form();
        return script.song;
    }

    // The first low note lasts for six bars, the next ones for one. From bar 15 on, the chords fall by fifths to A major. Then its highest note, E, becomes
    // E sharp: C sharp major, which sounds again before the last climax, and ends the song.
    private void Road()
    {
        song.Harmony.Write(song.Bar(1), "C#m | C#m | C#m | C#m | C#m | F#m/C#");
        song.Harmony.Write(song.Bar(7), "F#m/A | E | Bm7 | F#m | A/C# | E7");
        song.Harmony.Write(song.Bar(13), "Dmaj7 | E7 | C#m7 | F#m | Bm7 | E7 | A | C#");
        song.Harmony.Write(song.Bar(21), "F#m | D | Bm | E | A D/F# | E D | E/B A | E");
        song.Harmony.Write(song.Bar(29), "C#m | A | F#m | A/E | D | E | Bm7 | E C#");
        song.Harmony.Write(song.Bar(37), "F#m D | A E | Bm F#m | A/C# E7");
        song.Harmony.Write(song.Bar(41), "Dmaj7 | E7 | C#m7 F#m | Bm7 E | D | E/D | C# | C#");
    }

    // The leap grows from a sixth to an octave, and then the tune is whole. In bars 6, 8, 10 and 12, each line ends on another note.
    private void Grow()
    {
        lead.Play(2, "c#4/2 a | c#4/2 a4/4 g# | c#4/4. a4/4. g#/4", 0.84, hold: Touch)
            .Play(5, "c#4/8. c#/8. a/4 g#/8. e/8. | f#4/4. e/8 c#/4. b3/8 | c#4/8. c#/8. b/4 a/8. f#/8. | g#4/2. r/4", 0.84, hold: Touch)
            .Play(9, "d4/4. d5/4 b4/4. | a4/4. g#/8 f#/2 | a4/4. f#5/4 e/8. c#/8. | b4/2. r/4", 0.86, hold: Touch);
        brass.Play(8, "r/2 e4/8 e b/4 | f#4/1 | c#4/1 | e4/2 a | g#4/2 e/8 g# d5/4", Line, hold: Touch);
    }

    // The second tune: a cry, and then the first five notes of the tune, whose leap now crosses the bar line. The next leap is wider. The line climbs to
    // E sharp in place of E.
    private void Cry()
    {
        lead.Play(13, "e5/2. c#/8 c# | a5/4.> g#/8 e/2 | g#5/4. e/4 c#/8. b4/8. | a4/2 c#5/4 c#", 0.88, hold: Touch)
            .Play(17, "b5/4.> b/8 a/4 f# | g#5/4 e/8 e b4/2 | c#5/4. d/4 e/4. | f5/2 c#", 0.88, hold: Touch);
        brass.Play(13, "f#4/2 a | e4/2 b | e4/2 g# | f#4/1", Line, hold: Touch)
            .Play(17, "f#4/2 d | d4/2 g# | e4/4. f#/4 a/4. | g#4/2 c#/8 c# g#/4", Line, hold: Touch);
    }

    // The leap of the first tune climbs by one step each time: at first once in two bars, and the brass answers with a falling leap, then twice in each bar.
    private void Chase()
    {
        lead.Play(21, "c#4/8. c#/8. a/4. g#/4 | f#4/2 r | d4/8. d/8. b/4. a/4 | g#4/2 r", 0.88, hold: Touch)
            .Play(25, "e4/8 e c#5/4 f#4/8 f# d5/4 | g#4/8 g# e5/4 a4/8 a f#5/4 | b4/8 b g#5/4 c#/8 c# a/4 | g#5/2 e", 0.88, hold: Touch);
        brass.Play(22, "f#5/8 f# a4/4 d5/2 | r/1 | g#5/8 g# b4/4 e5/2", 0.82, hold: Touch)
            .Play(25, "c#4&e4/2 d4&f#4 | e4&g#4 f#4&a4 | g#4&b4 a4&c#5 | g#4&b4/1", Line, hold: Touch);
    }

    // The tune upside down: the leap of the brass falls, and a long line climbs back, twice. The lead answers with the leap that climbs. At the end both leap
    // together, first to E, and then to E sharp.
    private void Turn()
    {
        brass.Play(29, "c#5/8. c#/8. e4/4 f#/8. g#/8.> | a4/4. b/8 c#5/2 | e5/4. c#/4 b4/8. a/8.> | c#5/2 d/4 e", 0.95, hold: Touch)
            .Play(33, "f#5/2 e/4 d | e5/4 d/8 c# b4/4 g# | b4/4. c#5/4. d/4 | g#4/8 g# e5/4 g#4/8 g# f5/4>", 0.95, hold: Touch);
        lead.Play(30, "r/2 c#4/8 c# a/4 | r/1 | r/2 e4/8 e c#5/4 | r/1 | g#4/2 e", 0.88, hold: Touch)
            .Play(35, "f#4/4. d/4. f#/4 | b3/8 b g#4/4 c#/8 c# g#/4", 0.7, hold: Touch);
    }

    // The first tune returns an octave higher than before, and so does the second one, whose leap falls now. Then the leap climbs once more. The last one
    // is the first one in major.
    private void Double()
    {
        lead.Play(37, "c#5/8. c#/8. a/4 f#/8. d/8. | f#5/4 e c# b4 | d5/8. d/8. b/4 a/8. f#/8. | e5/4 a b d6", 0.88, under: Under.Octave, hold: Touch)
            .Play(41, "e6/2.> c#/4 | d6/8 c# b5/4 g#/2 | e5/8. e/8. c#6/4 a5/8. f#/8. | f#5/8 f# d6/4 g#5/8 g# e6/4>", 0.9, under: Under.Octave, hold: Touch)
            .Play(45, "f#5/8. f#/8. d6/4 c#/8. a5/8. | b5/2 g# | c#5/8. c#/8. a#/4 g#/8. f/8. | c#5/1", 0.88, hold: Touch);
        brass.Play(37, "f#4&a4/4. f#4&a4/8 f#4&a4/2 | e4&a4/4. e4&a4/8 e4&g#4/2 | d4&f#4/4. d4&f#4/8 c#4&f#4/2 | e4&a4/4. e4&a4/8 e4&g#4/2", Line, hold: Touch)
            .Play(41, "f#4&a4/1 | g#4/2 b | e4&g#4/2 a4&c#5 | f#4&d5/2 g#4&b4", Line, hold: Touch)
            .Play(45, "a4/8. a/8. f#5/4 e/8. d/8. | e5/2 b4 | f4/8. f/8. c#5/4 a#4/8. g#/8. | f4/1", 0.66, hold: Touch);
    }

    // The motor never stops, but each part of the road has a beat of its own. Bass, arpeggio and drums change at different times.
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
        song.Tap(9, "x.....x...x..... | x.......x....... | x.....x...x..x.. | x.......x.......");
        song.Tap(13, "................ | x.......g....... | x.....x...x..x.. | x.......x...x...");
        song.Tap(17, "x.......o...x... | x...x...x....... | x.....x...x..... | x.......x.......");
        // The line leaps to another car on every other bar line, so no tap follows soon after the leap.
        song.Tap(21, "................ | x............... | ............x... | x.......x.......");
        song.Tap(25, "............x... | x.......x....... | ............x... | x.......x.......");
        song.Tap(29, ".............g.. | x.......x....... | x.....x...x..g.. | x.......x...x...");
        song.Tap(33, "x.......o...x... | x...x...x...x... | x.....x.....x... | x...x...x...x...");
        song.Tap(37, "x.....x...x..x.. | x...x...x...x... | x..o..x...x..... | x...x...x...x...");
        song.Tap(41, "x...........x... | x...x...g....... | x.....x...x..... | x...x...x...x...");
        song.Tap(45, "x.....x...x..x.. | x.......x.......");
        song.Finish(48);
    }
}
