namespace Segno.Engine;

/// <summary>The program and the system it runs on.</summary>
public static class App
{
    /// <summary>True when the window is minimised or loses the focus, false when it is back; only on a change.</summary>
    public static Signal<bool> Paused = new();
    public static Signal Quitting = new();
    public static bool IsPaused => throw new NotImplementedException();
    public static string Version => throw new NotImplementedException();

    /// <summary>The user's own folder for the game's data.</summary>
    public static string DataFolder => throw new NotImplementedException();

    /// <summary>Two letters of the region, never empty.</summary>
    public static string Region => throw new NotImplementedException();

    /// <summary>The system's language as an IETF tag such as "de-CH".</summary>
    public static string Language => throw new NotImplementedException();
    public static string DeviceName => throw new NotImplementedException();

    /// <summary>Opens an absolute http or https address in the browser; logs and ignores anything else.</summary>
    public static void OpenAddress(string address) => throw new NotImplementedException();
    public static void Quit() => throw new NotImplementedException();
}
