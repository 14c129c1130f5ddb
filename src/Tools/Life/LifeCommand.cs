using System.Globalization;

namespace Segno.Tools;

/// <summary>Lets players live some weeks with the game, and tells what they earned, spent and waited for.</summary>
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
        afford, and leaves. Ends with 1 when something went wrong: an error, a screen that nothing leads out of, more than a minute without a run, an
        event that pays twice.
        """;

    public static int Run(string[] arguments)
    {
        var (days, minutes, seed, watchesVideos, hasMishaps, hasDiary, players) = (14, (double?)null, 1, true, false, false, new List<Habits>());
        for (var rest = arguments.AsSpan(); !rest.IsEmpty;)
        {
            var taken = 2;
            switch (rest)
            {
                case ["--days", var text, ..] when int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out days): break;
                case ["--seed", var text, ..] when int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out seed): break;
                case ["--minutes", var text, ..] when double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var given):
                    minutes = given;
                    break;
                case ["--no-videos", ..]: (watchesVideos, taken) = (false, 1); break;
                case ["--mishaps", ..]: (hasMishaps, taken) = (true, 1); break;
                case ["--diary", ..]: (hasDiary, taken) = (true, 1); break;
                case [var name, ..] when Array.Find(Habits.All, habits => habits.Name == name) is { } player: players.Add(player); taken = 1; break;
                default:
                    Console.WriteLine(Help);
                    return 2;
            }

            rest = rest[taken..];
        }

        var troubles = 0;
        foreach (var player in players.DefaultIfEmpty(Habits.All[0]))
        {
            var habits = player with { Minutes = minutes ?? player.Minutes, Videos = watchesVideos ? player.Videos : 0 };
            var book = new LifeBook(habits, hasDiary);
            using (var life = new Life(habits, seed, hasMishaps, book)) life.Live(days);
            book.Summarize();
            troubles += book.Troubles;
        }

        return troubles == 0 ? 0 : 1;
    }
}
