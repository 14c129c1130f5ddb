namespace Segno.Game;

/// <summary>Importance of a line in the platform's log.</summary>
public enum PMLogLevel { LOW, NORMAL, HIGH, HIGHER, HIGHEST }

/// <summary>The log of the platform layer, for its developers.</summary>
public static class PMLogger
{
    private const string logInfoString = "LOG INFO : ";
    private const string logWarnString = "LOG WARN : ";
    private const string colonString = " : ";

    /// <summary>Whether this log writes lines; set by a setting of the game. Test this flag before you compose a long line.</summary>
    public static bool DEBUG { get; set; } = true;

    /// <summary>The minimum importance of a line that is written. It does not apply to warnings.</summary>
    public static PMLogLevel LogLevel { get; set; } = PMLogLevel.NORMAL;

    public static void Log(string message, SceneEntity? scriptObject = null)
    {
        if (DEBUG && LogLevel <= PMLogLevel.NORMAL) Engine.Log.Info(logInfoString + NameOf(scriptObject) + message);
    }

    public static void Log(string message, PMLogLevel logLevel, SceneEntity? scriptObject = null)
    {
        if (DEBUG && logLevel >= LogLevel) Engine.Log.Info(logInfoString + NameOf(scriptObject) + message);
    }

    public static void LogWarning(string message, SceneEntity? scriptObject = null)
    {
        if (DEBUG) Engine.Log.Warning(logWarnString + NameOf(scriptObject) + message);
    }

    public static void LogStackTrace(string message) { }

    private static string NameOf(SceneEntity? scriptObject) => scriptObject == null ? "" : scriptObject.GetType().FullName + colonString;
}
