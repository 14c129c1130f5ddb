namespace Segno.Game;

/// <summary>One note of a track.</summary>
public struct MidiNote
{
    /// <summary>Ticks from the start of the track.</summary>
    public double position;
    public double beatPosition;
    public int note;
    public int velocity;
    public int channel;
}
