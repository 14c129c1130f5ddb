using System.Reflection;

namespace Segno.Engine;

/// <summary>The program and the system it runs on.</summary>
public static class App
{
    private static IPlatform platform = null!;

    /// <summary>True when the window is minimised or loses the focus, false when it is back; only on a change.</summary>
    public static Signal<bool> Paused = new();

    /// <summary>After the last pause notice, before the scenes end.</summary>
    public static Signal Quitting = new();

    /// <summary>A frame took so long that its time was dropped.</summary>
    public static Signal Stalled = new();

    public static bool IsPaused { get; internal set; }
    public static string Version { get; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>The user's own folder for the game's data.</summary>
    public static string DataFolder { get; private set; } = "";

    /// <summary>The folder in which players look for pictures.</summary>
    public static string PicturesFolder => platform.PicturesFolder is { Length: > 0 } folder ? folder : Path.Combine(DataFolder, "Pictures");

    /// <summary>Two letters of the region, never empty.</summary>
    public static string Region => platform.Region is { Length: > 0 } region ? region : "US";

    /// <summary>The system's language as an IETF tag such as "de-CH".</summary>
    public static string Language => platform.Language;
    public static string DeviceName => platform.DeviceName;

    /// <summary>The text that is passed from program to program; empty while there is none.</summary>
    public static string Clipboard { get => platform.Clipboard; set => platform.Clipboard = value; }

    /// <summary>Memory of the machine, or what the program may have of it.</summary>
    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Opens an absolute http or https address in the browser; logs and ignores anything else.</summary>
    public static void OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp))
            platform.OpenAddress(uri.AbsoluteUri);
        else
            Log.Warning("Not an address to open");
    }

    public static void Quit() => WantsToQuit = true;

    internal static bool WantsToQuit { get; private set; }

    internal static void Reset(IPlatform system, string dataFolder)
    {
        platform = system;
        DataFolder = dataFolder;
        IsPaused = WantsToQuit = false;
    }
}
