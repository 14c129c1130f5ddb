namespace Segno.Tools;

/// <summary>
/// The song of the race level, a race between a car (lead) and a snail (brass). The car's tune is a call of two notes, a falling sixth, after which the car
/// climbs back by steps. The tune comes three times. In the first lap, the call returns at its old height with another chord. In the second lap, the bass
/// climbs and the snail follows in canon, one bar behind. In the last lap, the bass sinks and the call climbs on. Between these laps, the snail creeps up
/// three steps and stays on a long note.
/// </summary>
public sealed class RaceSong
{
    // Numbers of bars.
    private const int FirstLap = 5, Creep = 13, SecondLap = 21, Night = 29, ThirdLap = 37, Home = 45, End = 48;

    private const string Call = "c#6/4. e5/2+8>", First = $"{Call} | g#/4 f#/8 g# a/4 b", Second = "d#6/4. f#5/2+8> | a/4 g#/8 a b/4 d#6";

    private const string Return = "a5/4 g#/8 a b c#6 d#/4 | e/4. d#/8 c/4 d#", Tune = $"{First} | {Second} | {Call} | {Return} | c#/2 r";

    // In the last lap, the call climbs on instead of returning to its old height.
    private const string Last = $"e6/4. g#5/2+8> | b/4 a/8 b c#6/4 d#/8 e | f#/4. a5/2+8> | {Return}";

    // The snail's canon. Its last call falls only a fifth, to a note of the chord.
    private const string Canon = "c#5/4. e4/2+8> | f#/4 e/8 f# a/4 b | d#5/4. f#4/2+8> | a/4 g#/8 a c#5/4 b4 | c#5/4. f#4/2+8>";

    private const string Snail = "r/4 g#4 a b | e5/2. d#/4 | c#/2 b4 | g#/1";

    // Figures of the bass and of the arpeggio, one for each lap.
    private static readonly string[] Pistons = ["1-118-1- 1-118-1-", "1-18-118 1-18-118", "118-118- 118-1181"];
    private static readonly string[] Wheels = ["0-12--0- 1-2-01-2", "0-1-2-3- 2-1-0-12", "0-230-23 0-231-32"];

    // In the first of two bars, the bass drum also marks the note on which the call of the tune lands.
    private const string Beats = "x.xxx.x. | x.x.x.x.";

    private const string Backbeat = "....x... ....x...", Pickup = "....x... ....x...|....x... ....x..x";

    // Toms between both notes of the call.
    private const string Toms = "...x..x. ........ | ................";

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
    private readonly Voice lead, brass, strings, arp, bass, kick, drums, claps;

    private RaceSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SawLead) { Level = 0, Pan = 0.05, Room = 0.25, Echo = 0.16, LowCut = 130 });
        brass = song.Add(new Voice(song, "brass", FontInstrument.SynthBrass) { Level = -1, Pan = 0.25, Room = 0.3, LowCut = 150, Dip = 2 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -11, Pan = -0.1, Room = 0.3, LowCut = 200, Dip = 3, Duck = 0.2 });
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
        script.DriveUpAndDown();
        script.CreepAhead();
        script.Climb();
        script.CreepByNight();
        script.RollDown();
        script.Finish();
        script.Form();
        script.Tap();
        return script.song;
    }

    private void Road()
    {
        song.Harmony.Write(song.Bar(1), "E/G# | E/G# | F#m/A | G#7/C");
        song.Harmony.Write(song.Bar(FirstLap), "A | E/G# F#m7 | B | A/C# B/D# | C#m/E | F#m7 | C#m/G# G#7 | C#m");
        song.Harmony.Write(song.Bar(Creep), "E | E | A E/G# | C#m | F#m | F#m | B A | G#7");
        // The tune comes home to the same note as in the first lap, but to another chord.
        song.Harmony.Write(song.Bar(SecondLap), "F#m7 | C#m/G# Amaj7/G# | B7/A | B7 | A/C# | D#m7b5 | F#m7 G#7/F# | Dmaj7");
        song.Harmony.Write(song.Bar(Night), "A | A | F#m7 E/G# | C#m | E/B | Amaj7 | F#m9 | G#7");
        song.Harmony.Write(song.Bar(ThirdLap), "C#m | E/B F#m7/B | B7/A | F#m/A B7/A | E/G# | B/F# F#m7 | F#m/E | D#m7b5");
        // Instead of its home chord, the tune reaches the chord with which it began.
        song.Harmony.Write(song.Bar(Home), "F#m/C# G#7 | A | C#/G# G#7/D# | C#");
    }

    private void Start()
    {
        Drive(lead, 1, "r/2 e5/8 f# g# a | b/2 g# | c#6 a5 | d#6 g#5", 0.81);
        bass.Bass(1, 1, "........ 1-118-1-", 0.8, "e1").Bass(2, 3, Pistons[0], 0.8, "e1");
        arp.Broken(3, 2, Wheels[0], 0.66, "e3");
        kick.Hits(1, 1, Drum.Kick, "..xx", 0.84).Hits(2, 3, Drum.Kick, "xxxx", 0.84);
        drums.Hits(2, 3, Drum.ClosedHat, "..x...x. ..x...x.", 0.42);
    }

    private void DriveUpAndDown()
    {
        Drive(lead, FirstLap, Tune, 0.81);
        Drive(brass, FirstLap, "e4/1 | r | f# | r | c#5 | a4 | g#/2 f# | r e", 0.67);
        bass.Bass(FirstLap, 8, Pistons[0], 0.8, "f#1");
        arp.Broken(FirstLap, 8, Wheels[0], 0.66, "e3");
        kick.Hits(FirstLap, 6, Drum.Kick, Beats, 0.84).Hits(11, 2, Drum.Kick, "xxxx", 0.84);
        drums.Hits(FirstLap, 8, Drum.ClosedHat, "..x...x. ..x...x.", 0.42).Hits(FirstLap, 7, Drum.Snare, Pickup, 0.7)
            .Hits(FirstLap, 6, Drum.MidTom, Toms, 0.5)
            .Hits(12, 1, Drum.Snare, "....x... ..x.xxxx", 0.7);
    }

    private void CreepAhead()
    {
        Drive(brass, Creep, $"{Snail} | r/4 a4 b c#5 | f#/2. e/4 | d#/2 c# | c/1", 0.81);
        Drive(lead, 16, "r/2 f#5/8> g# c#6/4", 0.67);
        Drive(lead, 20, "r/2. g#5/8 c6", 0.63);
        strings.Hold(14, 7, 0.6, "b3", 3);
        bass.Bass(Creep, 8, "1--11--5", 0.8, "e1");
        arp.Broken(Creep, 8, ".0.1.2.1", 0.6, "b3");
        kick.Hits(Creep, 8, Drum.Kick, "x.....x. ....x...", 0.84);
        drums.Hits(Creep, 8, Drum.Rim, ".x.x", 0.5).Hits(Creep, 8, Drum.ClosedHat, "xxxxxxxx", 0.42).Hits(Creep, 7, Drum.Snare, "..x.", 0.7).Hits(20, 1, Drum.Snare, "........ x.x.xxxx", 0.7);
    }

    private void Climb()
    {
        Drive(lead, SecondLap, Tune, 0.86);
        Drive(brass, 22, Canon, 0.7);
        Drive(brass, 27, "a4/2 g# | r a", 0.67);
        bass.Bass(SecondLap, 8, Pistons[1], 0.82, "f#1");
        arp.Broken(SecondLap, 8, Wheels[1], 0.66, "e3");
        kick.Hits(SecondLap, 6, Drum.Kick, Beats, 0.84).Hits(27, 2, Drum.Kick, "xxxx", 0.84);
        drums.Hits(SecondLap, 8, Drum.ClosedHat, "xxxxxxxx", 0.42).Hits(SecondLap, 7, Drum.Snare, Pickup, 0.7)
            .Hits(SecondLap, 6, Drum.MidTom, Toms, 0.6);
        claps.Hits(25, 3, Drum.Clap, Backbeat, 0.8);
    }

    private void CreepByNight()
    {
        Drive(lead, Night, "r/4 g#5 a b | e6/2. d#/4 | c#/2 b5 | g#/2 e/8> g# c#6/4", 0.72);
        Drive(lead, 33, "f#5/8 g# b/4 a/8 g# e/4 | e/8 f# g#/4 f#/8 e c#/4 | e/8 f# g# f# e f# g# a", 0.77);
        Drive(brass, Night, $"{Snail} | g# | g# | g# | g#/2 c5>", 0.72);
        strings.Hold(30, 6, 0.6, "b3", 3);
        bass.Play(Night, "a1/1 | a | f#/2 g# | c#2 g#1", 0.8).Bass(33, 3, "1--11--1", 0.8, "f#1").Play(36, "g#1/1", 0.8);
        arp.Broken(Night, 7, ".0.1.2.1", 0.6, "b3");
        kick.Hits(32, 1, Drum.Kick, "..xx", 0.6).Hits(33, 3, Drum.Kick, "xxxx", 0.84);
        drums.Hits(31, 5, Drum.ClosedHat, "xxxxxxxx", 0.42).Hits(35, 1, Drum.Snare, "x.x.x.x. xxxxxxxx", 0.6);
    }

    // The car is silent in the second line, and the snail sings on alone.
    private void RollDown()
    {
        Drive(lead, ThirdLap, First, 0.83);
        Drive(brass, ThirdLap, First, 0.72, -12);
        Drive(brass, 39, Second, 0.86);
        Drive(lead, 41, $"{Last} | {Call}", 0.83);
        Drive(brass, 41, Last, 0.72, -12);
        strings.Hold(ThirdLap, 9, 0.6, "e4", 3);
        bass.Bass(ThirdLap, 8, Pistons[2], 0.82, "e1").Bass(Home, 1, Pistons[2], 0.82, "a1").Bass(46, 2, Pistons[2], 0.82, "e1");
        arp.Broken(ThirdLap, 11, Wheels[2], 0.66, "e3");
        kick.Hits(ThirdLap, 8, Drum.Kick, Beats, 0.84).Hits(Home, 1, Drum.Kick, "xxxx", 0.84).Hits(46, 2, Drum.Kick, Beats, 0.84);
        drums.Hits(ThirdLap, 10, Drum.ClosedHat, "x.xxx.xx x.xxx.xx", 0.42).Hits(ThirdLap, 10, Drum.OpenHat, "..x...x. ..x...x.", 0.36)
            .Hits(ThirdLap, 10, Drum.Snare, "....x... ....x..x", 0.7).Hits(ThirdLap, 8, Drum.HighTom, Toms, 0.88);
        claps.Hits(ThirdLap, 10, Drum.Clap, Backbeat, 0.8);
    }

    // The snail ends the race with her own three steps.
    private void Finish()
    {
        Drive(brass, 46, "a4/1 | r/4 f5 f# g# | c#&c#6/1", 0.86);
        lead.Play(End, "f5/1", 0.72);
        strings.Hold(46, 3, 0.6, "e4", 3);
        bass.Play(End, "c#2/1", 0.85);
        kick.Hits(End, 1, Drum.Kick, "x...", 0.9);
        drums.Hits(47, 1, Drum.Snare, "....x... x.x.xxxx", 0.7);
    }

    private static void Drive(Voice voice, double bar, string tune, double loudness, int shift = 0) => voice.Play(bar, tune, loudness, shift, hold: Touch);

    private void Form()
    {
        foreach (var bar in new[] { 1.5, FirstLap, SecondLap, 28, ThirdLap, 41, 46, End }) drums.Hits(bar, 1, Drum.Crash, "x...", 0.7);
        song.Dynamics((1, 0.88), (28.99, 0.88), (Night, 0.82), (36.99, 0.82), (ThirdLap, 0.96));
        song.Phrase(1, PhraseKind.Climax);
        song.Phrase(FirstLap, PhraseKind.Theme);
        song.Phrase(Creep, PhraseKind.Variation, crown: true);
        song.Phrase(SecondLap, PhraseKind.Climax);
        song.Phrase(Night, PhraseKind.Bridge, crown: true);
        song.Phrase(ThirdLap, PhraseKind.Climax);
        song.Phrase(Home, PhraseKind.Ending);
        song.Finish(End);
    }

    private void Tap()
    {
        song.Tap(2, "x...x... | x...x... | x...x...");
        song.Tap(FirstLap, "x..x..o. | x.x.x.x. | x..x.... | x.x.x.g. | x..x.... | x.x.x.x. | x...x.x. | x...x...");
        song.Tap(14, "x.....g. | x...x... | x...x... | ..x...x. | x.....x. | x...x... | x...x...");
        song.Tap(SecondLap, "...x.... | x.x.x.x. | x..o.... | x.x.x.g. | x..x.... | x.x.x.x. | x...x.x. | x...x...");
        song.Tap(30, "x....... | x...x... | x...x... | x.x.x.x. | x.x.x.x. | x.x.x.g. | x...x...");
        song.Tap(ThirdLap, "x..x.... | x.x.x.x. | x..o.... | x.x.x.g. | x..x.... | x.x.x.g. | x..x.... | x.x.x.x.");
        song.Tap(Home, "x...x.x. | x..o.... | ..x.x...");
    }
}
