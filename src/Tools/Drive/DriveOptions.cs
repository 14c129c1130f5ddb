using System.Globalization;
using Segno.Desktop;

namespace Segno.Tools;

/// <summary>The start options of a game that a script controls.</summary>
internal sealed record DriveOptions
{
    public bool IsHeadless { get; init; }

    /// <summary>The template to show instead of the game; null starts the game.</summary>
    public string? Scene { get; init; }
    public (int Width, int Height) Size { get; init; } = (540, 960);
    public required string DataFolder { get; init; }
    public int Seed { get; init; } = 1;

    /// <summary>The day on which a headless game starts, counted from 1.</summary>
    public int Day { get; init; } = 1;

    /// <summary>The name or the code of the language; null leaves the choice to the game.</summary>
    public string? Language { get; init; }

    /// <summary>The commands of the script, in their order.</summary>
    public IReadOnlyList<string[]> Script { get; init; } = [];

    /// <summary>Parses the arguments; returns null if they are invalid. `freshFolder` is the data folder if the arguments name none.</summary>
    public static DriveOptions? Parse(ReadOnlySpan<string> arguments, string freshFolder)
    {
        var options = new DriveOptions { DataFolder = freshFolder };
        var script = new List<string[]>();
        while (!arguments.IsEmpty)
        {
            var taken = 2;
            switch (arguments[0])
            {
                case "--headless":
                    options = options with { IsHeadless = true };
                    taken = 1;
                    break;
                case "--scene" when arguments.Length > 1:
                    options = options with { Scene = arguments[1] };
                    break;
                case "--size" when arguments.Length > 1 && LaunchOptions.ParseSize(arguments[1]) is { } size:
                    options = options with { Size = size };
                    break;
                case "--language" when arguments.Length > 1:
                    options = options with { Language = arguments[1] };
                    break;
                case "--data" when arguments.Length > 1:
                    options = options with { DataFolder = Path.GetFullPath(arguments[1]) };
                    break;
                case "--seed" when arguments.Length > 1
                    && int.TryParse(arguments[1], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var seed):
                    options = options with { Seed = seed };
                    break;
                case "--day" when arguments.Length > 1 && int.TryParse(arguments[1], CultureInfo.InvariantCulture, out var day):
                    options = options with { Day = day };
                    break;
                case var text when !text.StartsWith("--", StringComparison.Ordinal):
                    script.AddRange(DriveScript.Read(text == "-" ? Console.In.ReadToEnd() : File.Exists(text) ? File.ReadAllText(text) : text));
                    taken = 1;
                    break;
                default:
                    return null;
            }

            arguments = arguments[taken..];
        }

        return options with { Script = script };
    }
}
