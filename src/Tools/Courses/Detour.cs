namespace Segno.Tools;

/// <summary>
/// A way to a diamond beside the path. The player needs three taps: to leave the path, to run beside it, and to return. A player who skips the diamond
/// stays on the path.
/// </summary>
/// <param name="Leave">The time of the first tap.</param>
/// <param name="Back">The time of the second tap.</param>
/// <param name="Turn">The time of the path's own tap, which the detour replaces.</param>
public sealed record Detour(double Leave, double Back, double Turn)
{
    // The maximum time in seconds between the first two taps. A longer detour needs too much room beside the path.
    private const double Longest = 0.7;

    /// <summary>The time of the tap that leads back onto the path.</summary>
    public double Join => Turn + Back - Leave;

    /// <summary>
    /// Returns the detour for a diamond. The player taps to the music on a detour, too, so its second and third tap fall on the notes of as many voices as
    /// possible. Of equally good detours, the shortest one is used.
    /// </summary>
    public static Detour Around(double gem, SongMarks song)
    {
        var turn = song.Taps.First(tap => tap > gem);
        // A diamond on the path may lie where the detour ends, but not beside the detour.
        var end = song.Taps.Concat(song.Crowns).Append(song.End).Where(mark => mark > turn).Select(static mark => mark - SongRules.MinGap)
            .Concat(song.PathGems.Where(other => other > gem)).Min() + 1e-6;
        var least = (int)Math.Ceiling(SongRules.MinGap / song.Step);
        return Enumerable.Range(least, Math.Max((int)(Longest / song.Step) - least, 0) + 1).Select(steps => new Detour(gem, gem + steps * song.Step, turn))
            .Where((detour, index) => index == 0 || detour.Join <= end)
            .MaxBy(detour => (Math.Min(song.Players(detour.Back), song.Players(detour.Join)), song.Players(detour.Back) + song.Players(detour.Join) > 0))!;
    }

    /// <summary>Returns all taps of a run that collects every diamond.</summary>
    public static IEnumerable<double> Insert(IReadOnlyList<Detour> detours, IEnumerable<double> taps) =>
        taps.Except(detours.Select(detour => detour.Turn)).Concat(detours.SelectMany(detour => new[] { detour.Leave, detour.Back, detour.Join })).Order();
}
