namespace Segno.Engine;

/// <summary>
/// Tells what is heard of a song. The device takes samples in steps and says nothing in between, but one thing is certain: what sounds now
/// came with its last step. So the frames count the time, and each look at the device holds the count within that step.
/// </summary>
internal sealed class SongClock
{
    private bool stoodStill;

    /// <summary>Seconds from the song's beginning; never less than before, unless it is set.</summary>
    public double Heard { get; private set; }

    public void Set(double seconds)
    {
        Heard = seconds;
        stoodStill = true;
    }

    /// <summary>Counts one frame on, between what had been taken before the device's last step and what has been taken now.</summary>
    public void Advance(double frame, double taken, double step)
    {
        // A song that was silent began to sound at some moment of this frame: half of it is the best guess.
        var counted = Heard + (stoodStill ? frame / 2 : frame);
        var heard = Math.Max(Heard, Math.Clamp(counted, taken - step, taken));
        stoodStill = heard == Heard;
        Heard = heard;
    }
}
