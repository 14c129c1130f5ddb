namespace Segno.Game;

/// <summary>
/// Seconds by which a run stays behind its clock, since sound is heard later than it is played. What is measured changes by steps; this follows
/// smoothly, or the line would jump.
/// </summary>
internal sealed class HeardLatency
{
    private const float EaseRate = 3;

    // Seconds. Sound devices differ by less from the latency that the player has set.
    private const float LargestDifference = 0.1f;

    private float target;

    public float Seconds { get; private set; }

    public void Set(float seconds) => Seconds = target = seconds;

    /// <summary>
    /// A pause ends, and the song goes on from the line. The time that the song lost in a gap of the sound no longer counts: the line would
    /// hurry to make up for it.
    /// </summary>
    public void EndGap()
    {
        if (Math.Abs(Seconds - AudioCalibration.PlayerLatency) > LargestDifference) Set(AudioCalibration.PlayerLatency);
    }

    /// <summary>Once a frame. A run that has reached its end is measured no more.</summary>
    public void Follow(LevelBase? level)
    {
        if (level.OrNone() is { IsRunCompleted: false }) target = AudioCalibration.RealTimeLatency;
        Seconds = Maths.Lerp(Seconds, target, Clock.FrameTime * EaseRate);
    }
}
