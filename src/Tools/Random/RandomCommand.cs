/*
 * Plays one RandomGame after another, one for each seed, and lets each write to its own
 * RandomReport. The troubles of all reports together decide between exit codes 0 and 1.
 */
namespace Segno.Tools;

/// <summary>Plays the real game with random input at any time, and reports faults that no player should meet.</summary>
public static class RandomCommand
{
    public const string Help = """
        random [options] [SEED ...]      plays the game by chance, without a window and many times faster than a player
            random --minutes 60 1 2 3

        --minutes 60         of play with each seed          --pictures FOLDER    leaves a picture of each trouble

        Everything is pressed, pulled, typed, left and closed at any time, by a player who steers some runs well and others not at all. Each
        error is reported once with the inputs that led there, so is a screen that nothing leads out of, time that does not go on, a frame
        of more than a second, coins that go for nothing, and progress that is gone after a new start. The same seed leads there again.
        Ends with 1 when there was trouble.
        """;

    public static int Run(string[] arguments)
    {
        var words = arguments.ToList();
        // Read before the seeds, because all words left after the options are parsed as numbers.
        var minutes = Words.Number<double>(Words.Take(words, "--minutes") ?? "60");
        var pictures = Words.Take(words, "--pictures");

        var troubles = 0;
        // ToArray parses all seeds before the first game starts, so a mistyped last seed fails at
        // once and not after hours of play. Without seeds, 1 is used.
        foreach (var seed in words.Select(Words.Number<int>).DefaultIfEmpty(1).ToArray())
        {
            var report = new RandomReport(seed);
            // Play is given seconds. The game is disposed before its report is summarized.
            using (var game = new RandomGame(seed, report, pictures)) game.Play(minutes * 60);
            report.Summarize();
            troubles += report.Troubles;
        }

        return troubles == 0 ? 0 : 1;
    }
}
