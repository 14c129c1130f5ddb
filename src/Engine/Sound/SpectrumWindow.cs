namespace Segno.Engine;

/// <summary>How the stretch of sound under a spectrum fades at its ends.</summary>
public enum SpectrumWindow { Rectangular, Triangle, Hamming, Hanning, Blackman, BlackmanHarris }
