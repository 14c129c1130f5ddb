using System.Globalization;

namespace Segno.Desktop;

/// <summary>How the program starts; the defaults are the player's.</summary>
public sealed record LaunchOptions
{
    public const string Usage = """
        Segno [--size WIDTHxHEIGHT] [--data FOLDER] [--frames COUNT]

          --size    size of the window, such as 540x960
          --data    folder for progress and settings
          --frames  ends the game after so many frames
        """;

    /// <summary>Size of the window; null for upright and as tall as the screen allows.</summary>
    public (int Width, int Height)? Size { get; init; }

    /// <summary>Ends after as many frames.</summary>
    public int? Frames { get; init; }

    /// <summary>Where settings and progress lie; null for the user's own place.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Start of all chance; null for another one each time.</summary>
    public int? Seed { get; init; }

    /// <summary>Null when the arguments make no sense.</summary>
    public static LaunchOptions? Parse(ReadOnlySpan<string> arguments)
    {
        var options = new LaunchOptions();
        for (; arguments.Length >= 2; arguments = arguments[2..])
        {
            switch (arguments[0])
            {
                case "--size" when ParseSize(arguments[1]) is { } size: options = options with { Size = size }; break;
                case "--frames" when int.TryParse(arguments[1], NumberStyles.None, CultureInfo.InvariantCulture, out var frames):
                    options = options with { Frames = frames };
                    break;
                case "--data": options = options with { DataFolder = Path.GetFullPath(arguments[1]) }; break;
                default: return null;
            }
        }

        return arguments.IsEmpty ? options : null;
    }

    /// <summary>Reads a size such as "720x1280".</summary>
    public static (int Width, int Height)? ParseSize(string text) =>
        text.Split('x') is [var width, var height]
        && int.TryParse(width, NumberStyles.None, CultureInfo.InvariantCulture, out var w)
        && int.TryParse(height, NumberStyles.None, CultureInfo.InvariantCulture, out var h)
        && w > 0 && h > 0 ? (w, h) : null;
}
