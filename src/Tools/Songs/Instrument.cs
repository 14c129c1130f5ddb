namespace Segno.Tools;

/// <summary>What makes a voice's sound.</summary>
public abstract record Instrument;

/// <summary>An instrument of a sound font, by its General MIDI number from 0, and the seconds that it takes to speak.</summary>
public sealed record FontInstrument(int Program, double Lag = 0) : Instrument
{
    public static readonly FontInstrument Piano = General(0), HonkyTonk = General(3), ElectricPiano = new(4), Clavinet = new(7),
        Organ = General(16), Accordion = General(21, 0.03), Harmonica = General(22, 0.03);

    public static readonly FontInstrument Celesta = new(8), Glockenspiel = new(9), MusicBox = new(10), Vibraphone = new(11), Marimba = new(12),
        Xylophone = new(13), TubularBells = new(14), Dulcimer = new(15), Kalimba = new(108), SteelDrums = new(114) { Cents = 6 };

    public static readonly FontInstrument NylonGuitar = new(24), SteelGuitar = General(25), MutedGuitar = new(28, 0.01), Harp = new(46), Banjo = new(105),
        Shamisen = new(106, 0.012), Koto = new(107) { Cents = 3 };

    public static readonly FontInstrument DoubleBass = new(32), FingerBass = new(33), FretlessBass = General(35), SlapBass = General(36), SynthBass = General(38);

    public static readonly FontInstrument Cello = new(42, 0.08) { Width = 0.5 }, TremoloStrings = new(44, 0.05) { Width = 0.5 }, Pizzicato = new(45, 0.015),
        Strings = new(48, 0.06) { Width = 0.5 }, Choir = new(52, 0.09) { Width = 0.5 }, Fiddle = new(110, 0.05) { Width = 0.5 };

    public static readonly FontInstrument Trumpet = new(56), Trombone = new(57, 0.02), Tuba = new(58, 0.02), Horn = new(60, 0.04) { Width = 0.5 }, Brass = new(61, 0.015),
        SynthBrass = General(62);

    public static readonly FontInstrument Clarinet = General(71, 0.02), Piccolo = new(72, 0.055) { Cents = -5 }, Flute = new(73, 0.025) { Width = 0.5, Cents = -4 },
        Recorder = new(74, 0.018) { Cents = -6 }, PanFlute = new(75, 0.03), Shakuhachi = new(77, 0.045) { Cents = 6 }, Whistle = new(78, 0.045) { Cents = -5 }, Shanai = new(111);

    public static readonly FontInstrument SquareLead = General(80), SawLead = General(81);

    public static readonly FontInstrument Timpani = new(47) { Cents = -7 }, WoodBlock = new(115), Taiko = new(116);

    public static readonly FontInstrument Drums = Kit(0), RoomDrums = Kit(8), ElectronicDrums = Kit(24), Brushes = Kit(40);

    public SoundFont Font { get; init; } = SoundFont.Fluid;

    /// <summary>How much is kept of what parts left from right; too much of it is lost on a single loudspeaker, each tone by another share.</summary>
    public double Width { get; init; } = 1;

    /// <summary>What brings it into tune, in hundredths of a half tone.</summary>
    public double Cents { get; init; }

    public bool IsDrumKit { get; init; }

    private static FontInstrument General(int program, double lag = 0) => new(program, lag) { Font = SoundFont.General };

    private static FontInstrument Kit(int program) => new(program) { IsDrumKit = true };
}

/// <summary>A sound made here.</summary>
public sealed record SynthInstrument(Patch Patch) : Instrument;

/// <summary>Keys of the drum kits.</summary>
public static class Drum
{
    public const int Kick = 36, Rim = 37, Snare = 38, Clap = 39, LowTom = 41, ClosedHat = 42, MidTom = 45, OpenHat = 46, Crash = 49, HighTom = 50,
        Ride = 51, Tambourine = 54, Cowbell = 56, LowBongo = 61, HighBongo = 60, HighBlock = 76, LowBlock = 77, Shaker = 82, SleighBells = 83, Castanets = 85;
}
