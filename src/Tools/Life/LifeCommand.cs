/*
 * Reads the options, then lets each named player live through the days in a Life of its own, which
 * writes to a LifeBook. The books are summarized one after another, and their troubles add up to
 * the exit code.
 */
namespace Segno.Tools;

/// <summary>Simulates players over a number of days and reports what they earned and spent, and how long they waited.</summary>
public static class LifeCommand
{
    public const string Help = """
        life [options] [PLAYER ...]      lives through days of play in the real game, without a window and many times faster
            life --days 14 casual keen bad

        --days 14      how long             --minutes 20   of play a day, instead of the player's own
        --seed 1       start of all chance  --no-videos    for players who never watch one
        --mishaps      the game is killed while it pays, an evening lasts beyond midnight, the clock goes back by a day and on again
        --diary        tells all that the player does

        Each player starts with nothing, comes back every day, plays real runs as well as his hands allow, presses what calls him or what he can
        afford, and leaves. Ends with 1 when something went wrong: an error, a screen that nothing leads out of, more than three minutes without
        a run, an event that pays twice.
        """;

    public static int Run(string[] arguments)
    {
        // Options are taken out of this list first, so that only player names remain for
        // Words.Check.
        var words = arguments.ToList();
        var days = Words.Number<int>(Words.Take(words, "--days") ?? "14");
        var seed = Words.Number<int>(Words.Take(words, "--seed") ?? "1");
        double? minutes = Words.Take(words, "--minutes") is { } text ? Words.Number<double>(text) : null;
        // Remove returns whether the word was there, so each switch is read and taken out in one
        // step.
        var (hasVideos, hasMishaps, hasDiary) = (!words.Remove("--no-videos"), words.Remove("--mishaps"), words.Remove("--diary"));
        Words.Check(words, Habits.All.Select(static habits => habits.Name));

        var troubles = 0;
        // Without names, only the first of Habits.All plays.
        foreach (var name in words.DefaultIfEmpty(Habits.All[0].Name))
        {
            // The lookup relies on Words.Check having refused unknown names.
            var player = Array.Find(Habits.All, habits => habits.Name == name)!;
            // A copy, so the options do not change the shared entry in Habits.All.
            var habits = player with { Minutes = minutes ?? player.Minutes, Videos = hasVideos ? player.Videos : 0 };
            var book = new LifeBook(habits, hasDiary);
            // The life is disposed before the summary is printed, and before the next player
            // starts.
            using (var life = new Life(habits, seed, hasMishaps, book)) life.Live(days);
            book.Summarize();
            troubles += book.Troubles;
        }

        return troubles == 0 ? 0 : 1;
    }
}
