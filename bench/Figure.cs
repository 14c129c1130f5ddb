using System.Diagnostics;

namespace Segno.Bench;

/// <summary>
/// One line of the results. `Usual` is the typical value, mostly the median. `Wanted` is the highest value that it may have; null for no limit.
/// </summary>
public sealed record Figure(string What, double Usual, double? Best = null, double? Wanted = null)
{
    /// <summary>The 99th percentile: one value in a hundred is higher.</summary>
    public double? Slow { get; private init; }
    public double? Worst { get; private init; }

    /// <summary>The highest value that `Worst` may have; null for no limit.</summary>
    public double? Longest { get; private init; }

    public bool IsMissed => Usual > Wanted || Worst > Longest;

    /// <summary>Measures how many milliseconds an action takes. `runs` is the number of measurements.</summary>
    public static Figure Time(string what, Action action, double? wanted = null, int runs = 600)
    {
        // Runs the action before the measurement, so that the just-in-time compiler has optimised its code.
        for (var i = 0; i < runs; i++) action();
        GC.Collect();
        return Times(what, Enumerable.Range(0, runs).Select(_ => TimeOf(action)), wanted);
    }

    /// <summary>
    /// Returns the median, the best, the 99th percentile and the worst of these times. Other programs on the machine affect the best time least.
    /// </summary>
    public static Figure Times(string what, IEnumerable<double> milliseconds, double? wanted = null, double? longest = null)
    {
        var times = milliseconds.Order().ToArray();
        return new(what + ", ms", times[times.Length / 2], times[0], wanted) { Slow = times[times.Length * 99 / 100], Worst = times[^1], Longest = longest };
    }

    public static double TimeOf(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Measures how many bytes an action allocates on average.</summary>
    public static Figure Memory(string what, Action action, double? wanted = null, int runs = 600)
    {
        var start = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < runs; i++) action();
        return new(what + ", bytes", (GC.GetAllocatedBytesForCurrentThread() - start) / runs, Wanted: wanted);
    }
}
