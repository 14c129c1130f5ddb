namespace Segno.Engine;

/// <summary>Runs background jobs and delivers their results in the main loop, never inside the call that started them.</summary>
internal static class Background
{
    private static readonly List<(Task Work, Action Done)> Running = [];

    /// <summary>Whether frames wait for background jobs, so that results do not depend on the speed of the machine.</summary>
    public static bool IsAwaited { get; set; }

    /// <summary>Calls `done` in the main loop after the task has ended, successfully or not.</summary>
    public static void Await(Task work, Action done) => Running.Add((work, done));

    public static void Deliver()
    {
        // The number is read only once, so that jobs that a callback starts are handled in a later frame.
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
