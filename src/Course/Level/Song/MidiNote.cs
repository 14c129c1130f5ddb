namespace Segno.Game;

/// <summary>A note of a MIDI track.</summary>
public struct MidiNote
{
    /// <summary>The time of the note, in MIDI ticks since the start of the track.</summary>
    public double position;
    public double beatPosition;
    public int note;
    public int velocity;
    public int channel;
}
