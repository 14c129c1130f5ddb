namespace Segno.Game;

/// <summary>The latency of the sound during a run, in seconds. It follows new measurements smoothly, so that the line does not jump.</summary>
internal sealed class HeardLatency
{
    private const float EaseRate = 3;

    // The largest difference in seconds between the latency and `AudioCalibration.PlayerLatency` that is kept after a pause.
    private const float MaxDifference = 0.1f;

    private float target;

    public float Seconds { get; private set; }

    public void Set(float seconds) => Seconds = target = seconds;

    /// <summary>
    /// Called when a paused run continues. Resets the latency to <see cref="AudioCalibration.PlayerLatency"/> if the two differ too much.
    /// </summary>
    public void EndGap()
    {
        if (Math.Abs(Seconds - AudioCalibration.PlayerLatency) > MaxDifference) Set(AudioCalibration.PlayerLatency);
    }

    /// <summary>Moves the latency towards <see cref="AudioCalibration.RealTimeLatency"/>. Call this once per frame. Changes after the finish are ignored.</summary>
    public void Follow(LevelBase? level)
    {
        if (level.OrNull() is { IsRunCompleted: false }) target = AudioCalibration.RealTimeLatency;
        Seconds = Maths.Lerp(Seconds, target, Clock.FrameTime * EaseRate);
    }
}
