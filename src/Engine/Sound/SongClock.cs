namespace Segno.Engine;

/// <summary>
/// Calculates the heard position of a song. The device takes samples in steps, and the sound that is heard now belongs to its last step. Frames count
/// the time, and each look at the device keeps the count within that step.
/// </summary>
internal sealed class SongClock
{
    private bool stoodStill;

    /// <summary>The position in seconds since the song's beginning. It never decreases, unless it is set.</summary>
    public double Heard { get; private set; }

    public void Set(double seconds)
    {
        Heard = seconds;
        stoodStill = true;
    }

    /// <summary>Adds one frame, limited by the samples that the device had taken before its last step and has taken now.</summary>
    public void Advance(double frame, double taken, double step)
    {
        // After a standstill, the song became audible at an unknown moment of this frame, so half the frame is the best guess.
        var counted = Heard + (stoodStill ? frame / 2 : frame);
        var heard = Math.Max(Heard, Math.Clamp(counted, taken - step, taken));
        stoodStill = heard == Heard;
        Heard = heard;
    }
}
