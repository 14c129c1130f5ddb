namespace Segno.Tools;

/// <summary>A note: start and length in ticks, MIDI pitch, and loudness from 0 to 1.</summary>
public readonly record struct Note(int Start, int Length, int Pitch, double Loudness)
{
    public int End => Start + Length;
    public int Velocity => Math.Clamp((int)Math.Round(Loudness * 127), 1, 127);
}
