using System.Globalization;

namespace Segno.Tools;

/// <summary>Plays the real game like somebody who presses anything at any time, and reports what no player should meet.</summary>
public static class RandomCommand
{
    public const string Help = """
        random [options] [SEED ...]      plays the game by chance, without a window and many times faster than a player
            random --minutes 60 1 2 3

        --minutes 60         of play with each seed          --pictures FOLDER    leaves a picture of each trouble

        Everything is pressed, pulled, typed, left and closed at any time, by a player who steers some runs well and others not at all. Each
        error is reported once with the inputs that led there, so is a screen that nothing leads out of, time that does not go on, and
        progress that is gone after a new start. The same seed leads there again. Ends with 1 when there was trouble.
        """;

    public static int Run(string[] arguments)
    {
        var (minutes, pictures, seeds) = (60.0, (string?)null, new List<int>());
        for (var rest = arguments.AsSpan(); !rest.IsEmpty;)
        {
            switch (rest)
            {
                case ["--minutes", var text, ..] when double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out minutes):
                    rest = rest[2..];
                    break;
                case ["--pictures", var folder, ..]:
                    pictures = folder;
                    rest = rest[2..];
                    break;
                case [var text, ..] when int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var seed):
                    seeds.Add(seed);
                    rest = rest[1..];
                    break;
                default:
                    Console.WriteLine(Help);
                    return 2;
            }
        }

        var troubles = 0;
        foreach (var seed in seeds.DefaultIfEmpty(1))
        {
            var report = new RandomReport(seed);
            using (var game = new RandomGame(seed, report, pictures)) game.Play(minutes * 60);
            report.Summarize();
            troubles += report.Troubles;
        }

        return troubles == 0 ? 0 : 1;
    }
}
