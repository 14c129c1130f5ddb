using System.Diagnostics;

namespace Segno.Bench;

/// <summary>One line of the table. What is wanted is the most that it may be.</summary>
public sealed record Figure(string What, double Usual, double? Best = null, double? Wanted = null)
{
    /// <summary>Milliseconds that an action takes: the middle of many runs, and the best one, which a busy machine disturbs least.</summary>
    public static Figure Time(string what, Action action, double? wanted = null, int runs = 600)
    {
        // The compiler makes its best code only of what has run a while.
        for (var i = 0; i < runs; i++) action();
        GC.Collect();
        var times = new double[runs];
        for (var i = 0; i < runs; i++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        Array.Sort(times);
        return new(what + ", ms", times[runs / 2], times[0], wanted);
    }

    /// <summary>Bytes that an action allocates each time.</summary>
    public static Figure Memory(string what, Action action, double? wanted = null, int runs = 600)
    {
        var start = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < runs; i++) action();
        return new(what + ", bytes", (GC.GetAllocatedBytesForCurrentThread() - start) / runs, Wanted: wanted);
    }
}
