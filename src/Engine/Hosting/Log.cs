namespace Segno.Engine;

/// <summary>The program's log: writes to the listener, or to standard error if there is no listener.</summary>
public static class Log
{
    private const int MaxAlike = 20;

    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, int> Faults = [];
    private static int generation;

    /// <summary>Receives each line; the second value is true for faults, which fail a test.</summary>
    internal static Action<string, bool>? Listener { get; set; }

    public static void Info(string message) => Write(message);

    public static void Warning(string message) => Write("warning: " + message);

    /// <summary>Logs an error that the game reports on purpose. It does not fail a test.</summary>
    public static void Error(string message) => Write("error: " + message);

    /// <summary>
    /// Logs an exception that a guard has caught; it fails a test. After 20 exceptions at the same place, further ones are not logged.
    /// </summary>
    public static void Caught(Exception exception, string where)
    {
        var times = Count(where);
        if (times <= MaxAlike) Write($"fault: {where}: {exception}", isFault: true);
        else if (times == MaxAlike + 1) Write($"fault: {where}: and so on", isFault: true);
    }

    /// <summary>Logs a mistake of the program that has no exception; it fails a test.</summary>
    public static void Fault(string message) => Write("fault: " + message, isFault: true);

    private static int Count(string where)
    {
        lock (Gate)
        {
            // Each new host counts repeated exceptions from zero.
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
