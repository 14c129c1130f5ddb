namespace Segno.Tools;

/// <summary>
/// The song of the motorway level, a race by night. All players begin in the middle of the refrain with the green light. One motor runs below every tune,
/// and loses a part from time to time, until lead and bass are left and chase each other with the same figure.
/// </summary>
public sealed class RaceSong
{
    // Bar at which the starting light turns green and the first note sounds. The song is silent before it.
    private const double GreenLight = 1.5;

    private const string Lane = "C#m | F#m | A | E/G# | C#m/E | F#m | D | G#7";

    // Two short notes, a leap of a sixth and the way back. Each later bar with this rhythm leaps higher.
    private const string Leap = "c#4/8. c#/8. a/4 g#/8. e/8.";
    private const string HighLeap = "c#4/8. c#/8. c#5/4 b4/8. a/8.";
    private const string LastLeap = "f#4/8. f#/8. d5/4 c#/8. a4/8.";

    // Rhythm of the hand claps.
    private const string Hands = "x..x..x...x..x.. | x...x.x.x.......";
    private const string Wheels = "0.12..0. 1.2.01.2", Pistons = "1.118.1. 1.118.1a";

    // Share of a note's length that is played. The gap makes the start of each note audible.
    private const double Touch = 0.72;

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
    private readonly Voice lead, brass, arp, bass, kick, drums, claps;

    private RaceSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SawLead) { Level = -0.5, Pan = 0.05, Room = 0.25, Echo = 0.16, LowCut = 130 });
        brass = song.Add(new Voice(song, "brass", FontInstrument.SynthBrass) { Level = -10, Pan = 0.25, Room = 0.3, LowCut = 150, Dip = 2 });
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
        script.Start();
        script.Field();
        script.Chase();
        script.Ride();
        script.Duel();
        script.Everybody();
        script.Finish();
        script.Form();
        return script.song;
    }

    // The end of a refrain: three bars and a half.
    private void Start()
    {
        const string refrain = "r/2 g#4/8. a/8. b/8 | c#5/8. c#/8. a/8 a g#/8. e/8. | f#5/4. e/8 c#/4 f# | a5/2 g#";
        song.Harmony.Write(song.Bar(1), "C#m | C#m | F#m | A E/G#");
        lead.Play(1, refrain, 0.86, hold: Touch);
        brass.Play(1, refrain, 0.84, shift: -12, hold: Touch);
        Drive(1, 4);
        claps.Hits(1, 4, Drum.Clap, Hands, 0.7);
        drums.Hits(GreenLight, 1, Drum.Crash, "x...", 0.8);
    }

    private void Field()
    {
        song.Harmony.Write(song.Bar(5), Lane);
        lead.Play(5, $"{Leap} | f#4/4. e/8 c#/2 | {HighLeap} | b4/2 g#/4 b", 0.84, hold: Touch)
            .Play(9, $"e4/8. e/8. c#5/4 b4/8. g#/8. | a4/4. b/8 c#5/2 | {LastLeap} | c5/4 c d# f#", 0.84, hold: Touch);
        brass.Play(5, "c#5/1 | r/4 c#5/2. | e5/1 | r/4 e5/2. | e5/1 | r/4 f#5/2. | f#5/1 | d#5/4 d# f# c6", 0.7, hold: Touch);
        Drive(5, 8);
        claps.Hits(5, 6, Drum.Clap, Hands, 0.7);
    }

    // The claps and the brass are gone, and the snare drum leaves after two bars, but the motor goes on. The tune is high and new.
    private void Chase()
    {
        song.Harmony.Write(song.Bar(13), "A | E/G# | F#m | C#m/E | D | C#m | D#m7b5 | G#7");
        lead.Play(13, "r/2+8. e5/4+16 | e5/4. b4/8 g#5/4 f# | e5/8 f# e/4 c# a4 | g#4/4 c#5/2 e/4", 0.82, hold: Touch)
            .Play(17, "f#5/4. d/8 a/4 g# | g#5/8 a g#/4 e c# | f#5/8. f#/8. a/4 f#/8. d#/8. | c5/2 g#4", 0.82, hold: Touch);
        Drive(13, 2);
        Motor(15, 6);
    }

    // The chords rise with each car. After four bars, the bass drum leaves, too.
    private void Ride()
    {
        song.Harmony.Write(song.Bar(21), "F#m | F#m | G#m | G#m | A | A | F#7/A# | B");
        lead.Play(21, "r/4 f#4/2 g#/4 | a4/1 | r/4 g#4/2 b/4 | d#5/2 b4", 0.82, under: Under.ChordTone)
            .Play(25, "r/4 a4/2 c#5/4 | a5/2 g# | r/4 f#5/2 e/4 | d#5/2 f#", 0.82, under: Under.ChordTone);
        Motor(21, 4);
        arp.Broken(25, 4, Wheels, 0.62, "g#3");
        bass.Bass(25, 4, Pistons, 0.78, "c#1");
    }

    // Two players are left. In every other bar, the bass has the figure that the lead had in the bar before.
    private void Duel()
    {
        song.Harmony.Write(song.Bar(29), Lane);
        lead.Play(29, $"{Leap} | f#4/4. e/8 c#/2 | {HighLeap} | b4/2 g#/4 b", 0.84, hold: Touch)
            .Play(33, $"e4/8. e/8. c#5/4 b4/8. g#/8. | a4/4. b/4 c#5/4. | {LastLeap} | c5/4 d# f# r", 0.86, hold: Touch);
        bass.Play(29, "c#2/4 r/2. | f#1/8. f#/8. d2/4 c#/8. a1/8. | a1/4 r/2. | g#1/8. g#/8. e2/4 d#/8. b1/8.", 0.88, hold: Touch)
            .Play(33, "e2/4 r/2. | f#1/8. f#/8. f#2/4 e/8. c#/8. | d2/4 r/4 d/8. d/8. d/8 | g#1/8. g#/8. g#2/4 f#/8. d#/8.", 0.9, hold: Touch);
        // The wheels run out below the first bars, and start again before the others return.
        arp.Broken(29, 2, Wheels, 0.54, "g#3").Broken(34, 3, Wheels, 0.56, "g#3");
        drums.Hits(29, 8, Drum.ClosedHat, "x.x.x.x. x.x.x.x.", 0.42);
        kick.Hits(32, 5, Drum.Kick, "X...x... X...x...", 0.84);
    }

    private void Everybody()
    {
        song.Harmony.Write(song.Bar(37), "C#m | F#7/A# | A | E/G# | C#7/F | F#m | D | G#7");
        lead.Play(37, $"{Leap} | f#4/4. g#/8 a#/2 | {HighLeap} | b4/4 g# b e5", 0.88, shift: 12, hold: Touch)
            .Play(41, $"f4/8. f/8. c#5/4 b4/8. g#/8. | c#5/4. b4/8 a/2 | {LastLeap} | c5/4 g#4 d#5 c", 0.88, shift: 12, hold: Touch);
        brass.Play(37, "e4/2. g#/4 | r/4 f#4/2. | e4/2. a/4 | r/4 g#4/2. | f4/2. g#/4 | r/4 a4/2. | a4/2. f#/4 | d#4/4 d# f# f#", 0.84, hold: Touch);
        Drive(37, 8);
        claps.Hits(39, 8, Drum.Clap, Hands, 0.8);
        drums.Hits(41, 6, Drum.OpenHat, "..x...x. ..x...x.", 0.45).Hits(37, 1, Drum.Crash, "x...", 0.7);
    }

    // The last word is the figure of the refrain in major.
    private void Finish()
    {
        const string finish = "a5/2 g# | f#5/2 d6 | c#5/8. c#/8. a#/4 g#/8. f/8. | c#5/1";
        song.Harmony.Write(song.Bar(45), "A C#m/G# | F#m D | C# | C#");
        lead.Play(45, finish, 0.86, hold: Touch);
        brass.Play(45, finish, 0.84, shift: -12, hold: Touch);
        Drive(45, 3);
        bass.Play(48, "c#2/1", 0.8);
        kick.Hits(48, 1, Drum.Kick, "X...", 0.8);
        drums.Hits(48, 1, Drum.Crash, "x...", 0.7);
    }

    private void Drive(int bar, int bars)
    {
        Motor(bar, bars);
        drums.Hits(bar, bars, Drum.Snare, "....X... ....X...", 0.72);
    }

    private void Motor(int bar, int bars)
    {
        arp.Broken(bar, bars, Wheels, 0.66, "g#3");
        bass.Bass(bar, bars, Pistons, 0.8, "c#1");
        kick.Hits(bar, bars, Drum.Kick, "X...x... X...x...", 0.84);
        drums.Hits(bar, bars, Drum.ClosedHat, "x.x.x.x. x.x.x.x.", 0.42);
    }

    private void Form()
    {
        song.Dynamics((1, 0), (GreenLight - 0.01, 0), (GreenLight, 0.9));
        song.Dynamics((5, 0.86), (13, 0.8), (21, 0.76), (29, 0.84), (36.9, 0.84), (37, 0.92), (45, 0.88), (48, 0.82));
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
        song.Tap(13, "...........x.... | x.......x...g... | x.......x...x... | x...o.......x...");
        song.Tap(17, "x.....x.....x... | x.......x...x... | x..x..x...x..x.. | x.......x.......");
        // The line leaps to another car on every other bar line, so no tap follows soon after the leap.
        song.Tap(21, "................ | x............... | ............x... | x.......x.......");
        song.Tap(25, "............x... | x.......x....... | ............x... | x.......x.......");
        song.Tap(29, ".............g.. | x.......x....... | x.....x...x..... | x.......x...g...");
        song.Tap(33, "x.....x...x..... | x.....o...x..... | x..x..x...x..x.. | x...x...x.......");
        song.Tap(37, "x..x..x...x..x.. | x...g...x....... | x..x..x...x..x.. | x.......x.......");
        song.Tap(41, "x..x..x...x..x.. | x...g...x....... | x..x..x...x..x.. | x.......x...x...");
        song.Tap(45, "x.......x....... | x.......x.......");
        song.Finish(48);
    }
}
