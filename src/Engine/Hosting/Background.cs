namespace Segno.Engine;

/// <summary>Runs background jobs and brings their results back to the main loop, never inside the call that asked.</summary>
internal static class Background
{
    private static readonly List<(Task Work, Action Done)> Running = [];

    /// <summary>Whether frames wait for the work, so that no result depends on how busy the machine is.</summary>
    public static bool IsAwaited { get; set; }

    /// <summary>Calls back on the main loop once the work has ended, well or badly.</summary>
    public static void Await(Task work, Action done) => Running.Add((work, done));

    public static void Deliver()
    {
        // A job that a callback starts answers in a later frame.
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            var (work, done) = Running[i];
            if (IsAwaited) Task.WaitAny(work);
            if (!work.IsCompleted) continue;
            Running.RemoveAt(i--);
            count--;
            try { done(); }
            catch (Exception exception) { Log.Caught(exception, $"result for {done.Method.DeclaringType?.Name}"); }
        }
    }

    public static void Reset()
    {
        Running.Clear();
        IsAwaited = EngineHost.IsHeadless;
    }
}
