namespace Segno.Tools;

/// <summary>The base of all instruments.</summary>
public abstract record Instrument;

/// <summary>
/// An instrument of a sound font. `Program` is the number of its MIDI program, counted from 0. `Lag` is the time in seconds until a note becomes audible.
/// </summary>
public sealed record FontInstrument(int Program, double Lag = 0) : Instrument
{
    public static readonly FontInstrument Piano = General(0);
    public static readonly FontInstrument HonkyTonk = General(3);
    public static readonly FontInstrument ElectricPiano = new(4);
    public static readonly FontInstrument Harpsichord = new(6) { Range = "f1 f6" };
    public static readonly FontInstrument Clavinet = new(7);
    public static readonly FontInstrument Organ = General(16);
    public static readonly FontInstrument Accordion = General(21, 0.03) with { Range = "f3 a6" };
    public static readonly FontInstrument Harmonica = General(22, 0.025) with { Range = "c4 c7" };

    public static readonly FontInstrument Celesta = new(8) { Range = "c4 c8" };
    public static readonly FontInstrument Glockenspiel = new(9) { Range = "g5 c8" };

    // The samples up to c4 begin with the pin that lifts the tooth; the tone follows 50 ms later.
    public static readonly FontInstrument MusicBox = new(10, 0.07)
    {
        Samples = [(44, 0.058), (50, 0.051), (55, 0.055), (60, 0.054), (64, 0.014), (70, 0.007), (79, 0.003), (108, 0)],
    };

    public static readonly FontInstrument Vibraphone = new(11) { Range = "f3 f6" };
    public static readonly FontInstrument Marimba = new(12) { Range = "c2 c7" };
    public static readonly FontInstrument Xylophone = new(13) { Range = "f4 c8" };
    public static readonly FontInstrument TubularBells = new(14) { Range = "c4 f5" };
    public static readonly FontInstrument Dulcimer = new(15);
    public static readonly FontInstrument Kalimba = new(108);
    public static readonly FontInstrument SteelDrums = new(114) { Cents = 6, Range = "c3 f6" };

    public static readonly FontInstrument NylonGuitar = new(24) { Range = "e2 b5" };
    public static readonly FontInstrument SteelGuitar = General(25) with { Range = "e2 d6" };
    public static readonly FontInstrument MutedGuitar = new(28, 0.01) { Range = "e2 d6" };
    public static readonly FontInstrument Harp = new(46) { Range = "c1 g7" };
    public static readonly FontInstrument Banjo = new(105) { Range = "c3 g5" };
    public static readonly FontInstrument Shamisen = new(106, 0.012);
    public static readonly FontInstrument Koto = new(107) { Cents = 3 };

    public static readonly FontInstrument DoubleBass = new(32) { Range = "e1 g3" };
    public static readonly FontInstrument FingerBass = new(33, 0.012) { Range = "e1 g3" };
    public static readonly FontInstrument FretlessBass = General(35) with { Range = "e1 g3" };
    public static readonly FontInstrument SlapBass = General(36) with { Range = "e1 g3" };
    public static readonly FontInstrument SynthBass = General(38);

    public static readonly FontInstrument Cello = new(42, 0.08) { Width = 0.5, Range = "c2 a5" };
    public static readonly FontInstrument TremoloStrings = new(44, 0.05) { Width = 0.5 };
    public static readonly FontInstrument Pizzicato = new(45, 0.015);
    public static readonly FontInstrument Strings = new(48, 0.06) { Width = 0.5 };
    public static readonly FontInstrument Choir = new(52, 0.09) { Width = 0.5, Range = "e2 a5" };
    public static readonly FontInstrument Fiddle = new(110, 0.035) { Width = 0.5, Range = "g3 e7" };

    public static readonly FontInstrument Trumpet = new(56) { Range = "f#3 bb5" };
    public static readonly FontInstrument Trombone = new(57, 0.02) { Range = "e2 bb4" };
    public static readonly FontInstrument Tuba = new(58, 0.02) { Range = "d1 f4" };
    public static readonly FontInstrument Horn = new(60, 0.04) { Width = 0.5, Range = "b1 f5" };
    public static readonly FontInstrument Brass = new(61, 0.015) { Range = "e2 c6" };
    public static readonly FontInstrument SynthBrass = General(62);

    public static readonly FontInstrument Oboe = new(68, 0.015) { Range = "bb3 f6" };
    public static readonly FontInstrument Clarinet = General(71, 0.02) with { Range = "d3 g6" };
    public static readonly FontInstrument Piccolo = new(72, 0.055) { Cents = -5, Range = "d5 c8" };
    public static readonly FontInstrument Flute = new(73, 0.025) { Width = 0.5, Cents = -4, Range = "c4 c7" };
    public static readonly FontInstrument Recorder = new(74, 0.018) { Cents = -6, Range = "f4 d7" };
    public static readonly FontInstrument PanFlute = new(75, 0.03) { Range = "g4 g6" };
    public static readonly FontInstrument Shakuhachi = new(77, 0.035) { Cents = 6, Range = "d4 d6" };
    public static readonly FontInstrument Whistle = new(78, 0.045) { Cents = -5, Range = "d5 c#7" };
    public static readonly FontInstrument Shanai = new(111) { Range = "b3 c6" };

    public static readonly FontInstrument SquareLead = General(80);
    public static readonly FontInstrument SawLead = General(81);

    public static readonly FontInstrument Timpani = new(47) { Cents = -7, Range = "c2 a3" };
    public static readonly FontInstrument WoodBlock = new(115);
    public static readonly FontInstrument Taiko = new(116);

    public static readonly FontInstrument Drums = Kit(0), RoomDrums = Kit(8), ElectronicDrums = Kit(24), Brushes = Kit(40);

    public SoundFont Font { get; init; } = SoundFont.Fluid;

    /// <summary>Width of the stereo image, from 0 for mono to 1 for full width. Wide sounds partly cancel out on a single loudspeaker.</summary>
    public double Width { get; init; } = 1;

    /// <summary>
    /// The times in seconds until the tone of each sample begins, if they differ. Each sample serves the pitches up to its own one.
    /// </summary>
    public (int Pitch, double Lag)[] Samples { get; init; } = [];

    /// <summary>Correction of the instrument's pitch, in hundredths of a semitone.</summary>
    public double Cents { get; init; }

    /// <summary>The lowest and the highest note that players reach with ease; null if all notes of the sound font are fine.</summary>
    public string? Range { get; init; }

    public bool IsDrumKit { get; init; }

    /// <summary>Whether each note has a sharp beginning, because strings, bars or skins are struck or plucked. Electric pianos begin softly.</summary>
    public bool IsStruck => Program is < 4 or (>= 6 and < 16) or (>= 24 and < 40) or (>= 45 and <= 47) or (>= 104 and <= 108) or (>= 112 and <= 117);

    /// <summary>Returns the time in seconds until a note becomes audible; at most `Lag`.</summary>
    public double LagOf(int pitch)
    {
        // A sample that is played at a lower pitch runs more slowly.
        foreach (var sample in Samples)
            if (pitch <= sample.Pitch) return Math.Min(sample.Lag * Math.Pow(2, (sample.Pitch - pitch) / 12.0), Lag);
        return Lag;
    }

    private static FontInstrument General(int program, double lag = 0) => new(program, lag) { Font = SoundFont.General };

    private static FontInstrument Kit(int program) => new(program) { IsDrumKit = true };
}

/// <summary>A synthesised sound.</summary>
public sealed record SynthInstrument(Patch Patch) : Instrument;

/// <summary>The MIDI keys of the drums in a drum kit.</summary>
public static class Drum
{
    public const int Kick = 36, Rim = 37, Snare = 38, Clap = 39, LowTom = 41, ClosedHat = 42, MidTom = 45, OpenHat = 46, Crash = 49, HighTom = 50,
        Ride = 51, Tambourine = 54, Cowbell = 56, LowBongo = 61, HighBongo = 60, HighBlock = 76, LowBlock = 77, Shaker = 82, SleighBells = 83, Castanets = 85;
}
