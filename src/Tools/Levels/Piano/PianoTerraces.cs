namespace Segno.Tools;

/// <summary>The steps of the piano. Where the path climbs or falls, all keys and strings behind that place lie as much higher or lower.</summary>
internal sealed class PianoTerraces
{
    private readonly float first, key;

    // The white keys, counted from the start of the song, from which the piano lies at another height.
    private readonly List<(int Key, float Height)> edges = [];

    /// <param name="key">The width of a white key in world units.</param>
    public PianoTerraces(CourseBuilder course, float key)
    {
        // The time in seconds for which the line flies at least before the step.
        const double flight = 0.1;
        this.key = key;
        var seconds = key / CourseWay.Ahead(1);
        first = course.Steps[0].Height;
        foreach (var step in course.Steps.Skip(1))
        {
            // A higher part begins below the flying line. A lower one begins a little before the end of the floor, which juts out over the edge.
            var flown = course.Jumps.Find(jump => Math.Abs(jump.To - step.From) < 0.01);
            var edge = flown.To > 0 ? Math.Ceiling((flown.From + flight) / seconds) : Math.Floor(step.From / seconds) - 1;
            edges.Add(((int)edge, step.Height));
        }
    }

    /// <summary>The steps: the white key at which each begins, and the heights of the path before and behind it.</summary>
    public IEnumerable<(int Key, float Before, float Behind)> Steps =>
        edges.Select((edge, i) => (edge.Key, i == 0 ? first : edges[i - 1].Height, edge.Height));

    /// <summary>Returns the height of the path at a position, which is counted in bars of the song.</summary>
    public float HeightAt(float bar)
    {
        var edge = edges.FindLastIndex(edge => edge.Key <= bar * Keyboard.WhiteKeys + 0.001f);
        return edge < 0 ? first : edges[edge].Height;
    }

    /// <summary>Returns whether a step lies between two depths in world units.</summary>
    public bool HasStep(float from, float to) => edges.Exists(edge => edge.Key * key > from && edge.Key * key < to);

    /// <summary>Returns the parts of a bar that lie at one height each: their first white key and the one behind the last, 0 to 7, and the height.</summary>
    public IEnumerable<(int From, int To, float Height)> In(int bar)
    {
        var from = bar * Keyboard.WhiteKeys;
        var end = (bar + 1) * Keyboard.WhiteKeys;
        int[] cuts = [from, .. edges.Select(static edge => edge.Key).Where(key => key > from && key < end), end];
        for (var i = 1; i < cuts.Length; i++) yield return (cuts[i - 1] - from, cuts[i] - from, HeightAt((float)cuts[i - 1] / Keyboard.WhiteKeys));
    }
}
