namespace Segno.Engine;

/// <summary>Delivers the results of background jobs in the main loop. A job never delivers its result inside the call that started it.</summary>
internal static class Background
{
    private static readonly List<(Task Work, Action Done)> Running = [];

    /// <summary>Whether frames wait for background jobs to finish, so that results do not depend on the speed of the machine.</summary>
    public static bool IsAwaited { get; set; }

    /// <summary>Calls `done` in the main loop when the task has ended, even if it has failed.</summary>
    public static void Await(Task work, Action done) => Running.Add((work, done));

    public static void Deliver()
    {
        // The number is read only once. Jobs that a callback starts are therefore handled in a later frame.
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
