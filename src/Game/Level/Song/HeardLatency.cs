namespace Segno.Game;

/// <summary>
/// The sound latency in seconds for a run. Measured values change in steps; this value follows them smoothly, because otherwise the line would jump.
/// </summary>
internal sealed class HeardLatency
{
    private const float EaseRate = 3;

    // The largest latency in seconds that is kept after a pause, relative to the player's own setting.
    private const float MaxDifference = 0.1f;

    private float target;

    public float Seconds { get; private set; }

    public void Set(float seconds) => Seconds = target = seconds;

    /// <summary>
    /// Called when a pause ends and the song continues at the position of the line. Discards a large latency, which an interruption of the sound can
    /// cause.
    /// </summary>
    public void EndGap()
    {
        if (Math.Abs(Seconds - AudioCalibration.PlayerLatency) > MaxDifference) Set(AudioCalibration.PlayerLatency);
    }

    /// <summary>Updates the latency; call this once per frame. After the finish, the measured value is no longer followed.</summary>
    public void Follow(LevelBase? level)
    {
        if (level.OrNull() is { IsRunCompleted: false }) target = AudioCalibration.RealTimeLatency;
        Seconds = Maths.Lerp(Seconds, target, Clock.FrameTime * EaseRate);
    }
}
