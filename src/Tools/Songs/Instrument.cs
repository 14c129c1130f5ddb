namespace Segno.Tools;

/// <summary>What makes a voice's sound.</summary>
public abstract record Instrument;

/// <summary>An instrument of the sound font, by its General MIDI number from 0, and the seconds that it takes to speak.</summary>
public sealed record FontInstrument(int Program, double Lag = 0, bool IsDrumKit = false) : Instrument
{
    public static readonly FontInstrument Piano = new(0), Celesta = new(8), Glockenspiel = new(9), MusicBox = new(10), Marimba = new(12),
        Xylophone = new(13), SteelGuitar = new(25), DoubleBass = new(32), FingerBass = new(33), Cello = new(42, 0.08),
        Pizzicato = new(45, 0.015), Timpani = new(47), Strings = new(48, 0.06), Choir = new(52, 0.09), Horn = new(60, 0.04), Flute = new(73, 0.025);

    public static readonly FontInstrument Drums = new(0, IsDrumKit: true), RoomDrums = new(8, IsDrumKit: true);
}

/// <summary>A sound made here.</summary>
public sealed record SynthInstrument(Patch Patch) : Instrument;

/// <summary>Keys of the drum kits.</summary>
public static class Drum
{
    public const int Kick = 36, Rim = 37, Snare = 38, Clap = 39, LowTom = 41, ClosedHat = 42, MidTom = 45, OpenHat = 46, Crash = 49,
        Ride = 51, Tambourine = 54, HighBlock = 76, Shaker = 82;
}
