using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Records the actions of a random player, and reports each kind of trouble once, with the actions before it.</summary>
internal sealed partial class RandomReport(int seed)
{
    private const int LinesOfTrouble = 10;
    private const int InputsBefore = 24;

    private readonly long start = Stopwatch.GetTimestamp();
    private readonly Queue<string> diary = [];
    private readonly Dictionary<string, int> troubles = [];
    private readonly SortedDictionary<GameState, int> visits = [];
    private readonly SortedDictionary<GameState, int> purchases = [];
    private readonly SortedSet<string> missing = [];
    private int inputs;

    /// <summary>Seconds of play, over all starts of the game.</summary>
    public double Time { get; set; }

    public int Seed => seed;
    public int Troubles => troubles.Count;

    /// <summary>The most recent inputs and events.</summary>
    public IReadOnlyList<string> Diary => [.. diary];

    private string Now => string.Create(CultureInfo.InvariantCulture, $"{Time,8:0.00}");

    public void Note(string input)
    {
        inputs++;
        Add(input);
    }

    /// <summary>Adds an event to the diary, without counting it as an input.</summary>
    public void Add(string news)
    {
        diary.Enqueue($"{Now}  {GameController.Instance.CurrentState,-20} {news}");
        if (diary.Count > InputsBefore) diary.Dequeue();
    }

    public void Visit(GameState state) => visits[state] = visits.GetValueOrDefault(state) + 1;

    public void NotePurchase(GameState state) => purchases[state] = purchases.GetValueOrDefault(state) + 1;

    public void NoteMissing(string line) => missing.Add(line);

    /// <summary>Reports a fault, unless a similar fault was reported before. Returns whether the fault was reported.</summary>
    public bool Tell(string trouble, IReadOnlyList<string> cause)
    {
        var lines = trouble.Split('\n', StringSplitOptions.TrimEntries);
        // The same fault may appear with different numbers and in copies of an object, so numbers and "(Clone)" are removed.
        var kind = Numbers().Replace(lines[0] + lines.ElementAtOrDefault(1), "");
        troubles[kind] = troubles.GetValueOrDefault(kind) + 1;
        if (troubles[kind] > 1) return false;
        Console.WriteLine($"\nSeed {seed}, {Now.Trim()} s, {GameController.Instance.CurrentState}: {string.Join("\n    ", lines.Take(LinesOfTrouble))}");
        foreach (var line in cause) Console.WriteLine("  " + line);
        return true;
    }

    public void Summarize()
    {
        // Excludes panels that never become the current game state.
        var screens = StatePanel.Known.Except(PopupGameStates.Instance.notifyOnlyStates);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"\nSeed {seed}: {Time / 60:0} minutes in {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s, {inputs} inputs, {troubles.Count} troubles"));
        foreach (var (kind, count) in troubles) Console.WriteLine($"  {count,5} x {kind}");
        foreach (var line in missing) Console.WriteLine("  " + line);
        Console.WriteLine("  seen: " + string.Join(", ", visits.Select(static visit => $"{visit.Key} {visit.Value}")));
        Console.WriteLine("  bought: " + string.Join(", ", purchases.Select(static purchase => $"{purchase.Key} {purchase.Value}")));
        Console.WriteLine("  never seen: " + string.Join(", ", screens.Where(state => !visits.ContainsKey(state))));
    }

    [GeneratedRegex(@"\d+|\(Clone\)")]
    private static partial Regex Numbers();
}
