namespace Segno.Engine;

/// <summary>The program's log.</summary>
public static class Log
{
    public static void Info(string message) => throw new NotImplementedException();
    public static void Warning(string message) => throw new NotImplementedException();

    /// <summary>Something the game reports on purpose; no test fails for it.</summary>
    public static void Error(string message) => throw new NotImplementedException();

    /// <summary>An exception that a guard caught; in tests it fails the test.</summary>
    public static void Caught(Exception exception, string where) => throw new NotImplementedException();
}
