namespace Segno.Engine;

/// <summary>
/// Estimates the position in the song that the player hears. The sound device takes samples in blocks, so only the current block is known. The estimate
/// advances with the frame time, but not beyond the block.
/// </summary>
internal sealed class SongClock
{
    private bool stoodStill;

    /// <summary>The position that the player hears, in seconds. Only `Set` can decrease it.</summary>
    public double Heard { get; private set; }

    public void Set(double seconds)
    {
        Heard = seconds;
        stoodStill = true;
    }

    /// <summary>
    /// Advances the estimate by the time of a frame. `taken` is the position up to which the device has taken samples. `step` is the length of a
    /// block. All values are in seconds.
    /// </summary>
    public void Advance(double frame, double taken, double step)
    {
        // After a standstill, the song continued at an unknown moment of this frame. On average, that is the middle of the frame.
        var counted = Heard + (stoodStill ? frame / 2 : frame);
        var heard = Math.Max(Heard, Math.Clamp(counted, taken - step, taken));
        stoodStill = heard == Heard;
        Heard = heard;
    }
}
