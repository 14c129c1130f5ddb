namespace Segno.Tools;

/// <summary>
/// A sound of the interface or of a run. `Length` is in seconds and `Peak` in dB. The phrases have 120 beats a minute and start together.
/// </summary>
public sealed record ShortSound(string Name, double Length, double Peak, params (Patch Patch, string Phrase, double Loudness)[] Lines);
