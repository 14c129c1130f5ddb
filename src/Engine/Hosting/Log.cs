namespace Segno.Engine;

/// <summary>The program's log. Lines go to the listener, or to standard error if there is none.</summary>
public static class Log
{
    private const int MaxAlike = 20;

    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, int> Faults = [];
    private static int generation;

    /// <summary>Called with each line. The second value is true for faults.</summary>
    internal static Action<string, bool>? Listener { get; set; }

    public static void Info(string message) => Write(message);

    public static void Warning(string message) => Write("warning: " + message);

    /// <summary>Logs an error that the game expects and handles, such as a missing file. It does not make tests fail.</summary>
    public static void Error(string message) => Write("error: " + message);

    /// <summary>
    /// Logs a caught exception as a fault. `where` names the code; after 20 exceptions with the same `where`, further ones are not logged.
    /// </summary>
    public static void Caught(Exception exception, string where)
    {
        // The end of a level's budget has its own line.
        if (exception is LevelBudgetException) return;
        var times = Count(where);
        if (times <= MaxAlike) Write($"fault: {where}: {exception}", isFault: true);
        else if (times == MaxAlike + 1) Write($"fault: {where}: and so on", isFault: true);
    }

    /// <summary>Logs a mistake in the program that has caused no exception. Tests fail unless they expect faults.</summary>
    public static void Fault(string message) => Write("fault: " + message, isFault: true);

    private static int Count(string where)
    {
        lock (Gate)
        {
            // The count of repeated exceptions starts again with each new game.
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
            // Logging must not fail because the disk is full or the terminal was closed.
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ObjectDisposedException) { }
        }
    }
}
