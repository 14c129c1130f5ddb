namespace Segno.Tools;

/// <summary>A note: start and length in ticks, MIDI pitch, and loudness. A loudness of 1 is the highest MIDI velocity.</summary>
public readonly record struct Note(int Start, int Length, int Pitch, double Loudness)
{
    public int End => Start + Length;
    public int Velocity => Math.Clamp((int)Math.Round(Loudness * 127), 1, 127);
}
