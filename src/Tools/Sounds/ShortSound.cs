namespace Segno.Tools;

/// <summary>
/// A sound of the interface or of a run: its length in seconds, its peak in dB, and phrases at 120 beats a minute that start together.
/// </summary>
public sealed record ShortSound(string Name, double Length, double Peak, params (Patch Patch, string Phrase, double Loudness)[] Lines);
