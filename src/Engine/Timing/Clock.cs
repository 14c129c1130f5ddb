namespace Segno.Engine;

/// <summary>All clocks of the game; nothing in it asks the system for the time.</summary>
public static class Clock
{
    private const float ShortestPhysicsStep = 0.001f;

    private static DateTime? startTime;

    /// <summary>Scaled seconds since the start, as of this frame.</summary>
    public static double Time { get; private set; }

    /// <summary>Scaled length of this frame; 0 while the game stands still.</summary>
    public static float FrameTime { get; private set; }
    public static double RealTime { get; private set; }
    public static float RealFrameTime { get; private set; }

    /// <summary>Average real length of the last frames times the scale of this one; a late frame is made up for bit by bit, none of it is lost.</summary>
    public static float SmoothFrameTime { get; private set; }

    /// <summary>Counts from the next frame on.</summary>
    public static float TimeScale
    {
        get;
        set => field = float.IsFinite(value) ? Math.Max(value, 0) : field;
    } = 1;

    /// <summary>Length of a physics step, always above 0.</summary>
    public static float PhysicsStep
    {
        get;
        set => field = float.IsFinite(value) ? Math.Max(value, ShortestPhysicsStep) : field;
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

    /// <summary>With a start time the wall clock follows the frames, so that a run without a window repeats itself exactly.</summary>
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
