using static Segno.Tools.Drum;
using static Segno.Tools.FontInstrument;
using static Segno.Tools.PhraseKind;

namespace Segno.Tools;

// Ready-made grooves for songs.
public sealed partial record Groove
{
    /// <summary>A waltz: three beats in a bar, with brushes.</summary>
    public static readonly Groove Waltz = new(Brushes, DoubleBass, [(Bridge, "1-----"), (Theme, "1---.. | 5---..")],
        new(Theme, Snare, "..o.o.", 0.6),
        new(Variation, ClosedHat, "..x.xo", 0.5),
        new(Variation, Drum.Kick, "x.....", 0.55),
        new(Climax, Ride, "x.x.x.", 0.5))
    {
        Kick = Brushes,
        KickLevel = -6,
        Low = "e1"
    };

    /// <summary>A jig: two groups of three eighths, with low drums and a tambourine.</summary>
    public static readonly Groove Jig = new(RoomDrums, DoubleBass, [(Bridge, "1--5--"), (Variation, "1-.5-. | 1-.5-a")],
        new(Bridge, LowTom, "X..x..", 0.6),
        new(Theme, LowBongo, "..x.xo", 0.55),
        new(Variation, Tambourine, "..x..x", 0.5),
        new(Climax, Drum.Kick, "x..x..", 0.75),
        new(Climax, Shaker, "xoxxox", 0.5))
    {
        Fill = new(Theme, MidTom, "x.xxxx", 0.65)
    };

    /// <summary>A beat with the accent on the third beat of the bar.</summary>
    public static readonly Groove Dub = new(RoomDrums, FretlessBass, [(Intro, "1-------"), (Bridge, "1-.11-3- ..5-...."), (Climax, "1-.11-3- ..5-.a..")],
        new(Bridge, Rim, "........ x.......", 0.7),
        new(Theme, Drum.Kick, "........ X.......", 0.8),
        new(Theme, ClosedHat, "..x...x. ..x...xo", 0.5),
        new(Variation, Shaker, "xoxoxoxo xoxoxoxo", 0.45),
        new(Climax, Drum.Kick, "x...x... ....x...", 0.7))
    {
        Fill = new(Theme, HighTom, "........ ..x..x..", 0.6),
        BassLevel = -1
    };

    /// <summary>A ragtime beat with a tuba and wood blocks.</summary>
    public static readonly Groove Rag = new(Brushes, Tuba, [(Bridge, "1-..5-.."), (Climax, "1-..5-.. | 1-..5-a-")],
        new(Theme, HighBlock, "..x...x.", 0.5),
        new(Variation, LowBlock, "x..x..x.", 0.5),
        new(Variation, Drum.Kick, "x...x...", 0.6),
        new(Climax, Snare, "..x...xo", 0.6))
    {
        Kick = Drums,
        KickLevel = -4,
        Low = "f1"
    };

    /// <summary>A quiet beat with ten steps in a bar, in groups of six and four.</summary>
    public static readonly Groove Five = new(Drums, FretlessBass, [(Bridge, "1---------"), (Theme, "1-----5---"), (Climax, "1--.1-5-.a")],
        new(Theme, Shaker, "xoxoxoxoxo", 0.4),
        new(Variation, Drum.Kick, "x.....x...", 0.65),
        new(Climax, Rim, "..x.x...x.", 0.5));

    /// <summary>A beat with seven steps in a bar, in groups of two, two and three, with low drums.</summary>
    public static readonly Groove Seven = new(RoomDrums, DoubleBass, [(Bridge, "1------"), (Theme, "1-5-1--"), (Climax, "1-5-1-a")],
        new(Bridge, LowTom, "X...x.o", 0.6),
        new(Theme, HighBongo, "..x..xx", 0.55),
        new(Variation, Tambourine, ".x.x.xx", 0.5),
        new(Climax, Drum.Kick, "X.x.x..", 0.75),
        new(Climax, Clap, "..x...x", 0.5))
    {
        Fill = new(Theme, MidTom, "....xxx", 0.65)
    };

    /// <summary>A gallop with sleigh bells.</summary>
    public static readonly Groove Gallop = new(Drums, DoubleBass, [(Bridge, "1-------"), (Theme, "1.111.11 5.551.11")],
        new(Bridge, SleighBells, "x...x... x...x...", 0.6),
        new(Theme, Drum.Kick, "x...x... x...x...", 0.65),
        new(Variation, Snare, "..oo..xo ..oo..xo", 0.55),
        new(Climax, Drum.Kick, "..x...x. ..x...x.", 0.6),
        new(Climax, Tambourine, "....x... ....x...", 0.6))
    {
        Fill = new(Theme, Snare, "xoxoxoxo xxxxXXXX", 0.6)
    };

    /// <summary>A march: four groups of three eighths, led by a snare drum.</summary>
    public static readonly Groove March = new(Drums, DoubleBass, [(Bridge, "1-----------"), (Theme, "1--5--1--5--"), (Climax, "1--5--1--5-a")],
        new(Bridge, Snare, "x..x..x.X.xx", 0.5),
        new(Theme, Drum.Kick, "X.....x.....", 0.75),
        new(Variation, LowTom, "...x.....x.x", 0.55),
        new(Climax, Ride, "x..x..x..x..", 0.5),
        new(Climax, Drum.Kick, "...x.....x..", 0.65))
    {
        Fill = new(Theme, Snare, "xxxxxxXxXXXX", 0.6)
    };

    public static readonly Groove Funk = new(Drums, SlapBass, [(Bridge, "1-------"), (Theme, "1..1..8. ..1.5.a."), (Climax, "1..1.18. .81.5.a.")],
        new(Bridge, ClosedHat, "x.o.x.o. x.o.x.oo", 0.5),
        new(Theme, Drum.Kick, "X..x.... ..x.....", 0.8),
        new(Theme, Snare, "....X..o .o..X...", 0.7),
        new(Variation, Tambourine, "..x...x. ..x...x.", 0.45),
        new(Climax, Clap, "....x... ....x...", 0.6))
    {
        Fill = new(Theme, Snare, "........ x.xxX.XX", 0.7),
        BassLevel = -2
    };

    /// <summary>A straight electronic beat.</summary>
    public static readonly Groove Night = new(ElectronicDrums, SynthBass, [(Bridge, "1-------"), (Theme, "1.1.1.8. 1.1.1.8.")],
        new(Bridge, ClosedHat, "x.x.x.x. x.x.x.x.", 0.45),
        new(Theme, Drum.Kick, "X...x... X...x...", 0.8),
        new(Variation, Snare, "....X... ....X...", 0.75),
        new(Climax, OpenHat, "..x...x. ..x...x.", 0.5))
    {
        Fill = new(Theme, MidTom, "........ x..x..x.", 0.75),
        BassLevel = -2
    };

    /// <summary>Broken beats over a slow bass.</summary>
    public static readonly Groove Breaks = new(Drums, SynthBass, [(Intro, "1-------"), (Theme, "1-----.. ..1-5-..")],
        new(Bridge, ClosedHat, "x.x.x.x. x.x.x.x.", 0.45),
        new(Theme, Drum.Kick, "X....... ..x.....", 0.85),
        new(Theme, Snare, "....X... ....X...", 0.75),
        new(Variation, Snare, ".......o .o.....o", 0.6),
        new(Climax, Ride, "x...x... x...x...", 0.5))
    {
        Fill = new(Theme, Snare, "......x. ..x.xxXX", 0.7),
        BassLevel = -1
    };

    /// <summary>A festive beat with big drums and wood blocks.</summary>
    public static readonly Groove Festival = new(RoomDrums, DoubleBass, [(Bridge, "1-------"), (Theme, "1---5--- 1---5-a-")],
        new(Bridge, HighBlock, "x...x.x. x...x.x.", 0.5),
        new(Theme, LowTom, "X..x..x. X...x...", 0.65),
        new(Variation, Drum.Kick, "x....... x.......", 0.75),
        new(Climax, MidTom, "..x..x.. ..x..xxx", 0.6),
        new(Climax, Tambourine, "....x... ....x...", 0.6))
    {
        Fill = new(Theme, LowTom, "x.x.x.x. xxxxXXXX", 0.65)
    };

    /// <summary>A tense beat with low drums: few beats at first, and more in the climax.</summary>
    public static readonly Groove Duel = new(RoomDrums, DoubleBass, [(Theme, "1------- --------"), (Climax, "1---1--- 1---1-1-")],
        new(Theme, LowTom, "X.....x. ..x.....", 0.7),
        new(Variation, LowBlock, "....x... ....x..x", 0.5),
        new(Climax, Drum.Kick, "X...x... X...x...", 0.8),
        new(Climax, MidTom, "..x..x.. ..x.x.xx", 0.6))
    {
        Fill = new(Theme, LowTom, "x...x... x.x.xxXX", 0.7)
    };

    /// <summary>A simple pop beat with four beats in a bar.</summary>
    public static readonly Groove Pop = new(RoomDrums, FingerBass, [(Bridge, "1-------"), (Theme, "1-..1-5-"), (Climax, "1-.11-5a")],
        new(Theme, Shaker, "xoXoxoXo xoXoxoXo", 0.5),
        new(Variation, Drum.Kick, "X.....x. x.......", 0.78),
        new(Variation, Snare, "....x... ....x...", 0.66),
        new(Climax, Clap, "....x... ....x...", 0.6))
    {
        Fill = new(Theme, Snare, "........ ....oxxX", 0.66)
    };
}
