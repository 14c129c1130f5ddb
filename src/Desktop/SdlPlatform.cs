/*
 * Answers the engine's questions about the system by forwarding them to the window, SDL and .NET.
 * Language and region are read once, on construction; the other values are queried at each access.
 */
using Segno.Engine;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>Information and services of the operating system.</summary>
internal sealed class SdlPlatform : IPlatform
{
    private readonly SdlWindow window;

    public SdlPlatform(SdlWindow window)
    {
        this.window = window;
        (Language, Region) = ReadLocale();
    }

    public string Language { get; }
    public string Region { get; }
    public string DeviceName => Environment.MachineName;
    public float Dpi => window.Dpi;
    public string PicturesFolder => Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify);

    public bool IsFullScreen
    {
        get => window.IsFullScreen;
        set => window.IsFullScreen = value;
    }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set
        {
            if (!SDL_SetClipboardText(value)) Log.Warning($"The text could not be copied: {SDL_GetError()}");
        }
    }

    /// <summary>
    /// Takes pixels, but the window is sized in system units: at a density of 2, 1080 x 1920
    /// becomes 540 x 960. Fractions are cut off.
    /// </summary>
    public void Resize(int width, int height) => window.Resize((int)(width / window.PixelDensity), (int)(height / window.PixelDensity));

    public void OpenAddress(string address)
    {
        if (!SDL_OpenURL(address)) Log.Warning($"The browser did not open an address: {SDL_GetError()}");
    }

    private static unsafe (string Language, string Region) ReadLocale()
    {
        // The names point into this list's memory, so they must become strings before it is
        // disposed.
        using var locales = SDL_GetPreferredLocales();
        if (locales is null || locales.Count == 0) return ("en-US", "US");
        var first = locales[0];
        var language = PtrToStringUTF8(first.language) is { Length: > 0 } name ? name : "en";
        var region = PtrToStringUTF8(first.country) ?? "";
        // "de" with "AT" gives "de-AT"; without a country, it stays "de" and the region is empty.
        return (region.Length > 0 ? $"{language}-{region}" : language, region);
    }
}
