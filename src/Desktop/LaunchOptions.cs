using System.Globalization;

namespace Segno.Desktop;

/// <summary>The start options. Without arguments, the defaults apply.</summary>
public sealed record LaunchOptions
{
    public const string Usage = """
        Segno [--size WIDTHxHEIGHT] [--data FOLDER] [--frames COUNT]

          --size    size of the window, such as 540x960
          --data    folder for progress and settings
          --frames  ends the game after so many frames
        """;

    // The largest width or height of the window. Systems and graphics drivers fail with larger ones.
    private const int MaxSide = 16384;

    /// <summary>
    /// The size of the window, in units of the operating system. If it is null, the window gets its last size, or the default size.
    /// </summary>
    public (int Width, int Height)? Size { get; init; }

    /// <summary>The number of frames after which the program ends; null or 0 for no limit.</summary>
    public int? Frames { get; init; }

    /// <summary>The folder for settings and progress. Null for the default in the user's folder.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The seed of all random numbers. Null for a different one at each start.</summary>
    public int? Seed { get; init; }

    /// <summary>Reads the command line. Returns null if it is invalid.</summary>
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
                case "--data" when arguments[1].Length > 0: options = options with { DataFolder = Path.GetFullPath(arguments[1]) }; break;
                default: return null;
            }
        }

        return arguments.IsEmpty ? options : null;
    }

    /// <summary>Reads a size such as "720x1280". Returns null if it is invalid.</summary>
    public static (int Width, int Height)? ParseSize(string text) =>
        text.Split('x') is [var width, var height]
        && int.TryParse(width, NumberStyles.None, CultureInfo.InvariantCulture, out var w)
        && int.TryParse(height, NumberStyles.None, CultureInfo.InvariantCulture, out var h)
        && w is > 0 and <= MaxSide && h is > 0 and <= MaxSide ? (w, h) : null;
}
