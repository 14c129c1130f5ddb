namespace Segno.Engine;

/// <summary>Waits for background jobs and delivers their results in the main loop.</summary>
internal static class Background
{
    private static readonly List<(Task Work, Action Done)> Running = [];

    /// <summary>Whether each frame waits for the running background jobs. Results then do not depend on the speed of the machine.</summary>
    public static bool IsAwaited { get; set; }

    /// <summary>Calls `done` in the main loop when the task has ended, even if it has failed.</summary>
    public static void Await(Task work, Action done) => Running.Add((work, done));

    public static void Deliver()
    {
        // Read the number only once, so that jobs that are added in this loop are handled in the next frame.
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
