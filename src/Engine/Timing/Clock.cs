namespace Segno.Engine;

/// <summary>All clocks of the game; nothing in it asks the system for the time.</summary>
public static class Clock
{
    /// <summary>Scaled seconds since the start, as of this frame.</summary>
    public static double Time => throw new NotImplementedException();

    /// <summary>Scaled length of this frame; 0 while the game stands still.</summary>
    public static float FrameTime => throw new NotImplementedException();
    public static double RealTime => throw new NotImplementedException();
    public static float RealFrameTime => throw new NotImplementedException();

    /// <summary>Average real length of the last frames times the present scale.</summary>
    public static float SmoothFrameTime => throw new NotImplementedException();
    public static float TimeScale { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Length of a physics step, always above 0.</summary>
    public static float PhysicsStep { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static long FrameCount => throw new NotImplementedException();
    public static DateTime Now => throw new NotImplementedException();
    public static DateTime UtcNow => throw new NotImplementedException();
}
