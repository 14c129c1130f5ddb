using System.Reflection;

namespace Segno.Engine;

/// <summary>Information about the program and the operating system.</summary>
public static class App
{
    private static IPlatform platform = null!;

    /// <summary>Raised with true when the game pauses, for example because its window has lost the focus, and with false when it continues.</summary>
    public static Signal<bool> Paused = new();

    /// <summary>Raised when the program ends. The scenes still exist then.</summary>
    public static Signal Quitting = new();

    /// <summary>Raised after a very long frame. The game does not make up for the lost time.</summary>
    public static Signal Stalled = new();

    public static bool IsPaused { get; internal set; }
    public static string Version { get; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>The folder for the game's own files, such as the preferences.</summary>
    public static string DataFolder { get; private set; } = "";

    /// <summary>The user's folder for pictures. If there is none, a folder in <see cref="DataFolder"/>.</summary>
    public static string PicturesFolder => platform.PicturesFolder is { Length: > 0 } folder ? folder : Path.Combine(DataFolder, "Pictures");

    /// <summary>The code of the player's region, such as "CH"; "US" if unknown.</summary>
    public static string Region => platform.Region is { Length: > 0 } region ? region : "US";

    /// <summary>The language of the operating system as an IETF tag, such as "de-CH".</summary>
    public static string Language => platform.Language;
    public static string DeviceName => platform.DeviceName;

    /// <summary>The text of the system's clipboard; empty if there is none.</summary>
    public static string Clipboard { get => platform.Clipboard; set => platform.Clipboard = value; }

    /// <summary>The memory in megabytes that the program may use.</summary>
    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Opens an absolute http or https address in the browser. For any other text, only logs a warning.</summary>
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
