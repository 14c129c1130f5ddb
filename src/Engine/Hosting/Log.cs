namespace Segno.Engine;

/// <summary>The program's log: standard error, and all that listen to it.</summary>
public static class Log
{
    private const int MostAlike = 20;

    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, int> Faults = [];
    private static int generation;

    /// <summary>Takes each line as it is written, with what the guards caught marked as a fault.</summary>
    internal static Action<string, bool>? Listener { get; set; }

    public static void Info(string message) => Write(message);

    public static void Warning(string message) => Write("warning: " + message);

    /// <summary>Something the game reports on purpose; no test fails for it.</summary>
    public static void Error(string message) => Write("error: " + message);

    /// <summary>An exception that a guard caught; in tests it fails the test. What goes wrong in every frame is soon no longer told.</summary>
    public static void Caught(Exception exception, string where)
    {
        var times = Count(where);
        if (times <= MostAlike) Write($"fault: {where}: {exception}", isFault: true);
        else if (times == MostAlike + 1) Write($"fault: {where}: and so on", isFault: true);
    }

    /// <summary>A mistake of the program itself that needs no exception; in tests it fails the test.</summary>
    public static void Fault(string message) => Write("fault: " + message, isFault: true);

    private static int Count(string where)
    {
        lock (Gate)
        {
            // A new host counts anew.
            if (generation != EngineHost.Generation) Faults.Clear();
            generation = EngineHost.Generation;
            return Faults[where] = Faults.GetValueOrDefault(where) + 1;
        }
    }

    private static void Write(string line, bool isFault = false)
    {
        lock (Gate)
        {
            try
            {
                if (Listener is { } listener) listener(line, isFault);
                else Console.Error.WriteLine(line);
            }
            // A caller that only reports something must not fail because a disk is full or a terminal is gone.
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ObjectDisposedException) { }
        }
    }
}
