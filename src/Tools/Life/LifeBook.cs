/*
 * Keeps the figures of one simulated player and prints them as tables at the end. BeginDay opens a
 * Day, and the adders, Take and EndDay all write to the latest one, so it must come before them.
 * Take compares the game's balances with the stored ones and books each difference, and EndDay
 * then copies the stored balances and counts songs. Tell gathers troubles by their text, which
 * LifeCommand turns into its exit code.
 */
using System.Diagnostics;
using System.Globalization;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Records a simulated player's income and spending, day by day.</summary>
internal sealed class LifeBook(Habits habits, bool hasDiary)
{
    // The longest time in seconds that a player without energy may wait for a run. A cube comes back every 120 s.
    private const double MaxWait = 180;

    private readonly long start = Stopwatch.GetTimestamp();
    /// <summary>
    /// Sums of goods gained or spent, kept apart by the place passed to Take. Amounts are positive
    /// in both directions; IsSpent tells which it is.
    /// </summary>
    private readonly Dictionary<(Goods Goods, bool IsSpent, GameState Place), int> moves = [];
    private readonly List<Day> days = [];
    private readonly Dictionary<string, int> troubles = [];
    /// <summary>
    /// Balances at the last Take, indexed by the order of Goods. They begin at 0, so whatever the
    /// player owns at the first Take is booked as income.
    /// </summary>
    private readonly int[] balance = new int[3];
    private readonly List<(Way Way, int Presses)> ways = [];
    private Way way;
    private int presses;
    private EventBook? events;

    private enum Goods { Coins, Hearts, Cubes }

    /// <summary>
    /// Counts different texts, not occurrences: one trouble told five times and another told once
    /// give 2.
    /// </summary>
    public int Troubles => troubles.Count;

    /// <summary>
    /// Throws while no day has begun.
    /// </summary>
    private Day Today => days[^1];

    /// <summary>
    /// Created at first use, because a field initializer cannot refer to the instance methods Tell
    /// and Note.
    /// </summary>
    private EventBook Events => events ??= new(Tell, Note);

    public void BeginDay() => days.Add(new());

    /// <summary>Call this at each start of the game.</summary>
    public void Begin(bool wasKilled) => Events.Begin(wasKilled);

    public void AddRun() => Today.Runs++;

    public void AddRevive() => Today.Revives++;

    public void AddVideo() => Today.Videos++;

    /// <summary>
    /// Starts the count of presses anew. EndWay does not reset it, so each way needs its own
    /// BeginWay.
    /// </summary>
    public void BeginWay(Way from) => (way, presses) = (from, 0);

    public void AddPress() => presses++;

    /// <summary>Stores how many presses the player needed to reach a song. Call this when the song is reached.</summary>
    public void EndWay() => ways.Add((way, presses));

    /// <summary>Adds a time in seconds in which the player had to wait for the next run.</summary>
    public void AddWait(double seconds)
    {
        Today.Waits += seconds;
        Today.MaxWait = Math.Max(Today.MaxWait, seconds);
        // Exactly 180 s is still accepted. Whole seconds in the text let similar waits share one
        // entry: 199.8 and 200.2 both become "Waited 200 s for a run".
        if (seconds > MaxWait) Tell(string.Create(CultureInfo.InvariantCulture, $"Waited {seconds:0} s for a run"));
    }

    public void Note(string line)
    {
        if (!hasDiary) return;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{days.Count,3} {Clock.RealTime,7:0.0} {GameController.Instance.CurrentState,-18} {line}"));
    }

    public void Tell(string trouble)
    {
        troubles[trouble] = troubles.GetValueOrDefault(trouble) + 1;
        // Printed only the first time; repeats just raise the count that Summarize shows.
        if (troubles[trouble] == 1) Console.WriteLine($"{habits.Name}, day {days.Count}, {GameController.Instance.CurrentState}: {trouble}");
    }

    /// <summary>Records how the balances have changed since the last call.</summary>
    public void Take(GameState place)
    {
        Events.Take(days.Count, place);
        // Without energy the balances stay untouched, so the next successful call books everything
        // that changed in between.
        if (EnergyController.Instance is not { } energy) return;
        // The order must match Goods, because the index is cast to it below.
        ReadOnlySpan<int> now = [CoinsController.Instance.Coins, HeartsController.Instance.Hearts, energy.Energy];
        for (var i = 0; i < now.Length; i++)
        {
            // Only the net change since the last call is seen: 100 coins that become 70 add 30 to
            // moves and to Out, even if 20 were earned and 50 spent. Frequent calls therefore give
            // truer sums and places.
            var change = now[i] - balance[i];
            if (change == 0) continue;
            balance[i] = now[i];
            var key = ((Goods)i, change < 0, place);
            moves[key] = moves.GetValueOrDefault(key) + Math.Abs(change);
            if (change > 0) Today.In[i] += change;
            else Today.Out[i] -= change;
        }
    }

    public void EndDay()
    {
        LevelBase[] levels = [.. LevelsController.INSTANCE.Levels.Where(static level => level.CanShowHiddenLevel)];
        // Copies the balances of the last Take, so call Take first if anything has changed since.
        Today.Left = [.. balance];
        var (open, finished) = (levels.Count(LevelUnlockController.Instance.IsUnlocked), levels.Count(static level => level.Percent >= 100));
        Today.Songs = (open, finished, levels.Length, levels.Sum(static level => level.StarsCollected));
        Today.Skins = LineCustomizationController.Instance?.UnlockedHeads.Count ?? 0;
        Note(Today.Describe(days.Count));
    }

    public void Summarize()
    {
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"\n{habits.Name}: {habits.Minutes:0} minutes a day, lived in {seconds:0} s"));
        Console.WriteLine("day  runs revives videos | songs open finished crowns | skins | "
            + "coins in   out  left | hearts in  out left | cubes in  out left | waits longest");
        foreach (var (i, day) in days.Index()) Console.WriteLine(day.Describe(i + 1));
        foreach (var goods in Enum.GetValues<Goods>())
            foreach (var isSpent in new[] { false, true })
            {
                // Largest amount first, so the main sources and uses of each of the goods lead the
                // line.
                var places = moves.Where(move => (move.Key.Goods, move.Key.IsSpent) == (goods, isSpent)).OrderByDescending(static move => move.Value);
                Console.WriteLine($"{goods} {(isSpent ? "out" : "in")}: " + string.Join(", ", places.Select(static move => $"{move.Key.Place} {move.Value}")));
            }

        Console.WriteLine($"All songs open: {FirstDay(static songs => songs.Open)}; all finished: {FirstDay(static songs => songs.Finished)}");
        foreach (var group in ways.GroupBy(static way => way.Way).OrderBy(static group => group.Key))
        {
            // Sorted, because the line below reads the middle, the least and the greatest by
            // index. With an even count the upper middle is taken: 3, 5, 8, 20 give 8.
            int[] sorted = [.. group.Select(static way => way.Presses).Order()];
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"Presses to a song, {group.Key}: usually {sorted[sorted.Length / 2]}, {sorted.Average():0.0} in the mean, {sorted[0]} to {sorted[^1]}"));
        }

        Events.Summarize(days.Count);
        foreach (var (trouble, count) in troubles) Console.WriteLine($"  {count} x {trouble}");
    }

    /// <summary>
    /// Compares with the number of songs listed on that same day. FindIndex gives -1 if no day
    /// fits, which becomes "not yet"; index 0 is day 1.
    /// </summary>
    private string FirstDay(Func<(int Open, int Finished, int All, int Crowns), int> count) =>
        days.FindIndex(day => count(day.Songs) == day.Songs.All) is >= 0 and var day ? $"day {day + 1}" : "not yet";

    private sealed class Day
    {
        public int Runs, Revives, Videos, Skins;
        public double Waits, MaxWait;
        /// <summary>
        /// In, Out and Left are indexed by Goods. Left stays empty until EndDay, so Describe throws
        /// for a day that has not ended.
        /// </summary>
        public int[] In = new int[3], Out = new int[3], Left = [];
        public (int Open, int Finished, int All, int Crowns) Songs;

        public string Describe(int number) => string.Create(CultureInfo.InvariantCulture,
            $"{number,3} {Runs,5} {Revives,7} {Videos,6} | {Songs.Open,4} of {Songs.All} {Songs.Finished,8} {Songs.Crowns,6} | {Skins,5} | "
            + $"{In[0],8} {Out[0],5} {Left[0],5} | {In[1],9} {Out[1],4} {Left[1],4} | {In[2],8} {Out[2],4} {Left[2],4} | {Waits,5:0} {MaxWait,7:0}");
    }
}
