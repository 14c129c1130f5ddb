namespace Segno.Engine;

/// <summary>The program's log: standard error, and whoever else listens.</summary>
public static class Log
{
    private static readonly Lock Gate = new();

    /// <summary>Takes each line as it is written, with what the guards caught marked as a fault.</summary>
    internal static Action<string, bool>? Listener { get; set; }

    public static void Info(string message) => Write(message);

    public static void Warning(string message) => Write("warning: " + message);

    /// <summary>Something the game reports on purpose; no test fails for it.</summary>
    public static void Error(string message) => Write("error: " + message);

    /// <summary>An exception that a guard caught; in tests it fails the test.</summary>
    public static void Caught(Exception exception, string where) => Write($"fault: {where}: {exception}", isFault: true);

    /// <summary>A mistake of the program itself that needs no exception; in tests it fails the test.</summary>
    public static void Fault(string message) => Write("fault: " + message, isFault: true);

    private static void Write(string line, bool isFault = false)
    {
        lock (Gate)
        {
            if (Listener is { } listener) listener(line, isFault);
            else Console.Error.WriteLine(line);
        }
    }
}
