namespace Segno.Tools;

/// <summary>
/// Tracks a value for each cell of a film, such as its brightness. Counts how often a quarter of the cells changes in the same direction together.
/// </summary>
/// <param name="least">The smallest change of a cell's value that counts.</param>
internal sealed class Swings(int cells, float least)
{
    private const double Together = 0.1;
    private const int Quarter = 4;

    // For each cell, the highest or lowest value since its last change of direction.
    private readonly (float Value, int Way, bool Counts)[] turns = new (float, int, bool)[cells];
    private readonly int[] counts = new int[cells];
    private readonly Queue<Wave> ups = [], downs = [], counted = [];
    private List<int> up = [], down = [];
    private bool hasBegun;

    /// <summary>The last result of <see cref="Count"/>.</summary>
    public int Most { get; private set; }

    /// <summary>The cells with at least <see cref="Most"/> changes.</summary>
    public IEnumerable<int> Places => Enumerable.Range(0, cells).Where(cell => counts[cell] >= Most);

    /// <param name="counts">A change counts if this is true for the value before it or the value after it.</param>
    public void Note(int cell, float value, bool counts)
    {
        ref var turn = ref turns[cell];
        var change = value - turn.Value;
        if (!hasBegun || change * turn.Way > 0)
        {
            (turn.Value, turn.Counts) = (value, counts);
        }
        else if (Math.Abs(change) >= least && (counts || turn.Counts))
        {
            turn = (value, Math.Sign(change), counts);
            (change > 0 ? up : down).Add(cell);
        }
    }

    /// <summary>
    /// Returns how many changes a quarter of the cells has gone through in the last second. A change there and back counts twice. Call this after
    /// each complete frame.
    /// </summary>
    public int Count(double time)
    {
        hasBegun = true;
        Gather(ups, new(time, up));
        Gather(downs, new(time, down));
        (up, down) = ([], []);
        while (counted.TryPeek(out var old) && old.Time <= time - 1)
            foreach (var cell in counted.Dequeue().Cells)
                counts[cell]--;

        int[] sorted = [.. counts.OrderDescending()];
        return Most = sorted[(cells - 1) / Quarter];
    }

    private void Gather(Queue<Wave> waves, Wave next)
    {
        while (waves.TryPeek(out var old) && old.Time <= next.Time - Together) waves.Dequeue();
        waves.Enqueue(next);
        if (waves.Sum(static wave => wave.Cells.Count) * Quarter < cells) return;
        foreach (var wave in waves)
        {
            if (wave.IsCounted) continue;
            wave.IsCounted = true;
            counted.Enqueue(wave);
            foreach (var cell in wave.Cells) counts[cell]++;
        }
    }

    private sealed record Wave(double Time, List<int> Cells)
    {
        public bool IsCounted { get; set; }
    }
}
