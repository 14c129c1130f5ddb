namespace Segno.Engine;

/// <summary>The waits of a routine; each lasts at least one frame.</summary>
public static class Wait
{
    public static object? NextFrame => null;

    /// <summary>After drawing, before the destroyed objects go.</summary>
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
