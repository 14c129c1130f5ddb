namespace Segno.Tools;

/// <summary>What makes a voice's sound.</summary>
public abstract record Instrument;

/// <summary>An instrument of the sound font, by its General MIDI number from 0.</summary>
public sealed record FontInstrument(int Program, bool IsDrumKit = false) : Instrument
{
    public static readonly FontInstrument Piano = new(0), Celesta = new(8), Glockenspiel = new(9), MusicBox = new(10), Vibraphone = new(11), Marimba = new(12),
        Xylophone = new(13), NylonGuitar = new(24), SteelGuitar = new(25), DoubleBass = new(32), FingerBass = new(33), Violin = new(40), Cello = new(42), Tremolo = new(44),
        Pizzicato = new(45), Harp = new(46), Timpani = new(47), Strings = new(48), SlowStrings = new(49), Choir = new(52), Horn = new(60),
        Oboe = new(68), Clarinet = new(71), Flute = new(73), Whistle = new(78), Kalimba = new(108), ReverseCymbal = new(119);

    public static readonly FontInstrument Drums = new(0, true), RoomDrums = new(8, true), OrchestraDrums = new(48, true);
}

/// <summary>A sound made here.</summary>
public sealed record SynthInstrument(Patch Patch) : Instrument;

/// <summary>Keys of the drum kits.</summary>
public static class Drum
{
    public const int Kick = 36, Rim = 37, Snare = 38, Clap = 39, LowTom = 41, ClosedHat = 42, MidTom = 45, OpenHat = 46, HighTom = 48,
        Crash = 49, Ride = 51, Tambourine = 54, Splash = 55, HighBongo = 60, LowBongo = 61, Cabasa = 69, Maracas = 70, HighBlock = 76, LowBlock = 77, Triangle = 81, Shaker = 82;
}
