using System.Runtime.InteropServices;

namespace Segno.Desktop;

/// <summary>
/// Lets the game run on a Linux without the ICU library, where .NET would end the program. Numbers and dates then have a neutral, English-like
/// format.
/// </summary>
internal static class LanguageLibrary
{
    private const int Newest = 90;
    private const int Oldest = 50;

    /// <summary>
    /// Turns off culture data on a Linux without a known version of the ICU library. Must run first, because most of .NET depends on this setting.
    /// </summary>
    public static void UseInvariantCultureWithoutIcu()
    {
        // Culture data can also be turned off by an environment variable, on any system. The game must still be able to name its languages.
        AppContext.SetSwitch("System.Globalization.PredefinedCulturesOnly", false);
        if (!OperatingSystem.IsLinux()) return;
        for (var version = Newest; version >= Oldest; version--)
            if (NativeLibrary.TryLoad("libicuuc.so." + version, out _)) return;
        AppContext.SetSwitch("System.Globalization.Invariant", true);
    }
}
