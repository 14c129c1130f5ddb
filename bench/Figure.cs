using System.Diagnostics;

namespace Segno.Bench;

/// <summary>One line of the table. What is wanted is the most that the usual value may be.</summary>
public sealed record Figure(string What, double Usual, double? Best = null, double? Wanted = null)
{
    /// <summary>Of a hundred, one takes longer.</summary>
    public double? Slow { get; private init; }
    public double? Worst { get; private init; }

    /// <summary>The most that the worst may be.</summary>
    public double? Longest { get; private init; }

    public bool IsMissed => Usual > Wanted || Worst > Longest;

    /// <summary>Milliseconds that an action takes.</summary>
    public static Figure Time(string what, Action action, double? wanted = null, int runs = 600)
    {
        // The compiler makes its best code only of what has run a while.
        for (var i = 0; i < runs; i++) action();
        GC.Collect();
        return Times(what, Enumerable.Range(0, runs).Select(_ => TimeOf(action)), wanted);
    }

    /// <summary>Of many times the middle one, the best, which a busy machine disturbs least, and those that somebody notices.</summary>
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

    /// <summary>Bytes that an action allocates each time.</summary>
    public static Figure Memory(string what, Action action, double? wanted = null, int runs = 600)
    {
        var start = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < runs; i++) action();
        return new(what + ", bytes", (GC.GetAllocatedBytesForCurrentThread() - start) / runs, Wanted: wanted);
    }
}
