namespace Segno.Engine;

/// <summary>The window function for a spectrum. All except `Rectangular` fade both ends of the analysed sound.</summary>
public enum SpectrumWindow { Rectangular, Triangle, Hamming, Hanning, Blackman, BlackmanHarris }
