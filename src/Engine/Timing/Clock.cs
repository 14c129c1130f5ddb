namespace Segno.Engine;

/// <summary>The clocks of the game. Use them instead of the system's clock, so that runs without a window are repeatable.</summary>
public static class Clock
{
    private const float MinPhysicsStep = 0.001f;

    private static DateTime? startTime;

    /// <summary>The game time in seconds. Each frame advances it by <see cref="FrameTime"/>.</summary>
    public static double Time { get; private set; }

    /// <summary>The seconds by which <see cref="Time"/> has advanced in this frame.</summary>
    public static float FrameTime { get; private set; }
    public static double RealTime { get; private set; }
    public static float RealFrameTime { get; private set; }

    /// <summary>A moving average of the frame length in seconds, multiplied by <see cref="TimeScale"/>.</summary>
    public static float SmoothFrameTime { get; private set; }

    /// <summary>The speed of game time: 1 is normal, 0 stops the time.</summary>
    public static float TimeScale
    {
        get;
        set => field = float.IsFinite(value) ? Math.Max(value, 0) : field;
    } = 1;

    /// <summary>The length of a physics step in seconds. Always above 0.</summary>
    public static float PhysicsStep
    {
        get;
        set => field = float.IsFinite(value) ? Math.Max(value, MinPhysicsStep) : field;
    } = 0.02f;

    public static long FrameCount { get; private set; }
    public static DateTime Now => UtcNow.ToLocalTime();
    public static DateTime UtcNow => startTime is { } start ? start.AddSeconds(RealTime) : DateTime.UtcNow;

    private static float averageFrameTime = 1f / 60;

    internal static void Advance(double seconds)
    {
        FrameCount++;
        RealFrameTime = (float)seconds;
        RealTime += seconds;
        FrameTime = RealFrameTime * TimeScale;
        Time += FrameTime;
        averageFrameTime += (RealFrameTime - averageFrameTime) * 0.1f;
        SmoothFrameTime = averageFrameTime * TimeScale;
    }

    /// <summary>
    /// Resets all clocks. If `start` is not null, the date and time start there and advance with the frames, so that runs are repeatable.
    /// </summary>
    internal static void Reset(DateTime? start)
    {
        startTime = start?.ToUniversalTime();
        Time = 0;
        RealTime = 0;
        FrameTime = 0;
        RealFrameTime = 0;
        FrameCount = 0;
        TimeScale = 1;
        PhysicsStep = 0.02f;
        averageFrameTime = 1f / 60;
        SmoothFrameTime = 0;
    }
}
