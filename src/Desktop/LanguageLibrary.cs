using System.Runtime.InteropServices;

namespace Segno.Desktop;

/// <summary>
/// What a Linux knows of languages lies in a library that not every one has, and .NET ends programs that ask for it in vain. The game can do
/// without: numbers and dates are written the English way then.
/// </summary>
internal static class LanguageLibrary
{
    private const int Newest = 90;
    private const int Oldest = 50;

    /// <summary>Comes before all else, since most of what .NET does asks for it.</summary>
    public static void DoWithoutWhereMissing()
    {
        if (!OperatingSystem.IsLinux()) return;
        for (var version = Newest; version >= Oldest; version--)
            if (NativeLibrary.TryLoad("libicuuc.so." + version, out _)) return;
        AppContext.SetSwitch("System.Globalization.Invariant", true);
        AppContext.SetSwitch("System.Globalization.PredefinedCulturesOnly", false);
    }
}
