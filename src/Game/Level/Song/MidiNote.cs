namespace Segno.Game;

/// <summary>A note of a MIDI track.</summary>
public struct MidiNote
{
    /// <summary>MIDI ticks since the start of the track.</summary>
    public double position;
    public double beatPosition;
    public int note;
    public int velocity;
    public int channel;
}
