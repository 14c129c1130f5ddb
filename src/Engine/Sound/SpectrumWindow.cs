namespace Segno.Engine;

/// <summary>The window function that fades the ends of the sound under a spectrum.</summary>
public enum SpectrumWindow { Rectangular, Triangle, Hamming, Hanning, Blackman, BlackmanHarris }
