using System.Globalization;
using System.Text;
using Segno.Engine;

namespace Segno.Desktop;

/// <summary>
/// The position and size of the window, in units of the operating system. They are stored in a separate file, because the window opens before the
/// player's data is read.
/// </summary>
public readonly record struct WindowPlace(int X, int Y, int Width, int Height, bool IsMaximized, bool IsFullScreen)
{
    private const string FileName = "window.txt";
    private const string Maximized = "maximized";
    private const string FullScreen = "fullscreen";

    /// <summary>Reads the stored position and size. Returns null if they are missing or invalid.</summary>
    public static WindowPlace? Load(string folder)
    {
        try
        {
            var words = File.ReadAllText(Path.Combine(folder, FileName)).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            return words is [var x, var y, var width, var height, .. var state]
                && TryRead(x, out var left) && TryRead(y, out var top) && TryRead(width, out var w) && TryRead(height, out var h) && w > 0 && h > 0
                ? new(left, top, w, h, state.Contains(Maximized), state.Contains(FullScreen))
                : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public bool HasSizeOf(WindowPlace? other) =>
        other is { } place && (Width, Height, IsMaximized, IsFullScreen) == (place.Width, place.Height, place.IsMaximized, place.IsFullScreen);

    public void Save(string folder)
    {
        try
        {
            var text = string.Create(CultureInfo.InvariantCulture, $"{X} {Y} {Width} {Height}");
            if (IsMaximized) text += " " + Maximized;
            if (IsFullScreen) text += " " + FullScreen;
            SafeFile.Write(Path.Combine(folder, FileName), Encoding.ASCII.GetBytes(text));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window's place could not be kept: {exception.Message}");
        }
    }

    private static bool TryRead(string text, out int number) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);
}
