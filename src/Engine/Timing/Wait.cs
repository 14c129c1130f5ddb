namespace Segno.Engine;

/// <summary>What a routine can wait for. Each wait lasts at least until the next frame, except <see cref="EndOfFrame"/>.</summary>
public static class Wait
{
    public static object? NextFrame => null;

    /// <summary>Waits until the end of the frame. Objects that were destroyed in this frame may still exist then.</summary>
    public static IWait EndOfFrame { get; } = new Condition(() => true);

    public static IWait Seconds(float seconds) => new Moment(Clock.Time + seconds, isReal: false);

    public static IWait RealSeconds(float seconds) => new Moment(Clock.RealTime + seconds, isReal: true);

    public static IWait Until(Func<bool> condition) => new Condition(condition);

    private sealed class Moment(double time, bool isReal) : IWait
    {
        public bool IsOver => (isReal ? Clock.RealTime : Clock.Time) >= time;
    }

    private sealed class Condition(Func<bool> condition) : IWait
    {
        public bool IsOver => condition();
    }
}
