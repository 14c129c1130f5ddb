namespace Segno.Tools;

public enum Wave { Sine, Triangle, Saw, Square }

/// <summary>The settings of a synthesised sound. Times are in seconds.</summary>
public sealed record Patch
{
    public Wave Wave { get; init; }

    /// <summary>The number of parallel oscillators, which are spread over `Detune` cents and over both channels.</summary>
    public int Players { get; init; } = 1;
    public double Detune { get; init; }

    public double Attack { get; init; } = 0.003;
    public double Decay { get; init; } = 0.4;
    public double Sustain { get; init; }
    public double Release { get; init; } = 0.15;

    /// <summary>
    /// Used only if `Wave` is `Sine`: a second sine modulates the tone. `BellRatio` is the ratio of the two pitches, and `BellDepth` is the strength.
    /// `BellTime` tells how slowly the modulation fades.
    /// </summary>
    public double BellRatio { get; init; } = 1;
    public double BellDepth { get; init; }
    public double BellTime { get; init; } = 0.2;

    /// <summary>
    /// The cutoff of the low-pass filter in hertz. At the start of a note, it is higher by `Opening` octaves times the note's loudness. A negative
    /// `Opening` makes it lower.
    /// </summary>
    public double Cutoff { get; init; } = 18000;
    public double Opening { get; init; }
    public double OpeningTime { get; init; } = 0.2;
    public double Resonance { get; init; } = 0.7;

    /// <summary>How many semitones too high a note starts. Negative values start it too low.</summary>
    public double Drop { get; init; }
    public double DropTime { get; init; } = 0.03;

    /// <summary>The share of noise in the sound. `NoiseFrom` is its lowest frequency in hertz, and `NoiseTime` tells how slowly it fades.</summary>
    public double Noise { get; init; }
    public double NoiseFrom { get; init; } = 1000;
    public double NoiseTime { get; init; } = 0.1;

    /// <summary>The share of the tone; 0 leaves only the noise.</summary>
    public double Tone { get; init; } = 1;

    /// <summary>The fixed pitch in hertz for all notes, as for drums; 0 follows the notes.</summary>
    public double Fixed { get; init; }

    /// <summary>The number of the most similar General MIDI instrument, counted from 0, for MIDI files.</summary>
    public int Program { get; init; }

    public static readonly Patch Kick = new()
    {
        Fixed = 49,
        Drop = 30,
        DropTime = 0.022,
        Decay = 0.32,
        Release = 0.1,
        Noise = 0.25,
        NoiseFrom = 2500,
        NoiseTime = 0.006
    };
    public static readonly Patch Sub = new()
    {
        Program = 38,
        Wave = Wave.Triangle,
        Cutoff = 260,
        Opening = 1.6,
        OpeningTime = 0.08,
        Attack = 0.006,
        Decay = 1.2,
        Sustain = 0.55,
        Release = 0.09
    };
    public static readonly Patch WarmPad = new()
    {
        Program = 89,
        Wave = Wave.Saw,
        Players = 6,
        Detune = 22,
        Attack = 0.5,
        Decay = 1,
        Sustain = 0.85,
        Release = 0.9,
        Cutoff = 900,
        Opening = -0.8,
        OpeningTime = 0.9
    };
    public static readonly Patch Glass = new()
    {
        Program = 92,
        BellRatio = 3.01,
        BellDepth = 1.1,
        BellTime = 0.12,
        Attack = 0.002,
        Decay = 1.4,
        Release = 0.5,
        Players = 2,
        Detune = 5
    };
    public static readonly Patch Rise = new()
    {
        Tone = 0,
        Noise = 1,
        NoiseFrom = 500,
        NoiseTime = 60,
        Attack = 2.2,
        Decay = 9,
        Sustain = 1,
        Release = 0.08,
        Cutoff = 6500,
        Opening = -4,
        OpeningTime = 1.1
    };
    public static readonly Patch Mallet = new()
    {
        Program = 12,
        BellRatio = 3.98,
        BellDepth = 0.9,
        BellTime = 0.03,
        Attack = 0.002,
        Decay = 0.5,
        Release = 0.12,
        Noise = 0.05,
        NoiseFrom = 1500,
        NoiseTime = 0.008
    };
    public static readonly Patch Felt = new()
    {
        Program = 4,
        Wave = Wave.Triangle,
        Cutoff = 500,
        Opening = 1.2,
        OpeningTime = 0.04,
        Attack = 0.003,
        Decay = 0.3,
        Release = 0.1,
        Noise = 0.15,
        NoiseFrom = 400,
        NoiseTime = 0.01
    };
    public static readonly Patch Breath = new()
    {
        Tone = 0,
        Noise = 1,
        NoiseFrom = 900,
        NoiseTime = 0.12,
        Attack = 0.02,
        Decay = 0.6,
        Release = 0.1,
        Cutoff = 5000
    };
    public static readonly Patch Click = new()
    {
        Wave = Wave.Triangle,
        Attack = 0.0005,
        Decay = 0.05,
        Release = 0.02,
        Noise = 0.3,
        NoiseFrom = 3000,
        NoiseTime = 0.004
    };

    /// <summary>A struck stone slab.</summary>
    public static readonly Patch Stone = new()
    {
        Program = 12,
        BellRatio = 2.76,
        BellDepth = 1.5,
        BellTime = 0.025,
        Attack = 0.001,
        Decay = 0.42,
        Release = 0.1,
        Noise = 0.1,
        NoiseFrom = 1800,
        NoiseTime = 0.006
    };
    public static readonly Patch Boulder = Stone with { Program = 108, BellDepth = 1.9, BellTime = 0.05, Decay = 1.7, Release = 0.16, Noise = 0.3, NoiseFrom = 500 };
}
