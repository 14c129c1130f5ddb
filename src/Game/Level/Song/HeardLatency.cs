namespace Segno.Game;

/// <summary>The latency of the sound during a run, in seconds. It follows the measured latency smoothly, so that the line does not jump.</summary>
internal sealed class HeardLatency
{
    private const float EaseRate = 3;

    // The largest difference in seconds between the latency and the player's own setting that is kept after a pause.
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

    /// <summary>Moves the latency towards the measured one. Call this once per frame. New measurements are ignored after the finish.</summary>
    public void Follow(LevelBase? level)
    {
        if (level.OrNull() is { IsRunCompleted: false }) target = AudioCalibration.RealTimeLatency;
        Seconds = Maths.Lerp(Seconds, target, Clock.FrameTime * EaseRate);
    }
}
