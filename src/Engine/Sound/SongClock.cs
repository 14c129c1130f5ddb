namespace Segno.Engine;

/// <summary>
/// Estimates the position that the player hears. The device takes samples in blocks, so only the current block is known. The estimate advances with
/// the frame time and stays within that block.
/// </summary>
internal sealed class SongClock
{
    private bool stoodStill;

    /// <summary>The audible position in seconds. It never decreases, unless it is set.</summary>
    public double Heard { get; private set; }

    public void Set(double seconds)
    {
        Heard = seconds;
        stoodStill = true;
    }

    /// <summary>
    /// Adds the time of a frame. `taken` is the position up to which the device has taken samples, and `step` the length of its last block, in
    /// seconds.
    /// </summary>
    public void Advance(double frame, double taken, double step)
    {
        // If the song was silent before, it became audible at an unknown moment of this frame. On average, that is the middle of the frame.
        var counted = Heard + (stoodStill ? frame / 2 : frame);
        var heard = Math.Max(Heard, Math.Clamp(counted, taken - step, taken));
        stoodStill = heard == Heard;
        Heard = heard;
    }
}
