namespace Segno.Engine;

/// <summary>All clocks of the game. The game takes the time only from here, so that runs without a window are repeatable.</summary>
public static class Clock
{
    private const float MinPhysicsStep = 0.001f;

    private static DateTime? startTime;

    /// <summary>The scaled seconds since the start, updated once a frame.</summary>
    public static double Time { get; private set; }

    /// <summary>The scaled length of this frame in seconds; 0 while the game is paused.</summary>
    public static float FrameTime { get; private set; }
    public static double RealTime { get; private set; }
    public static float RealFrameTime { get; private set; }

    /// <summary>
    /// The average real length of the last frames, multiplied by the present time scale. A late frame is spread over several frames, and no time is
    /// lost.
    /// </summary>
    public static float SmoothFrameTime { get; private set; }

    /// <summary>The speed of the scaled clock; a change takes effect in the next frame.</summary>
    public static float TimeScale
    {
        get;
        set => field = float.IsFinite(value) ? Math.Max(value, 0) : field;
    } = 1;

    /// <summary>The length of a physics step in seconds; always above 0.</summary>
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

    /// <summary>Resets all clocks. With a start time, the wall clock follows the frames, so that runs without a window are repeatable.</summary>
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
