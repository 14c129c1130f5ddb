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
    /// <summary>The time of the tap that leads back onto the path.</summary>
    public double Join => Turn + Back - Leave;

    /// <summary>Returns the detour for a diamond. The time between its first two taps is at least the minimum time between taps.</summary>
    public static Detour Around(double gem, SongMarks song) =>
        new(gem, gem + Math.Ceiling(SongRules.MinGap / song.Step) * song.Step, song.Taps.First(tap => tap > gem));

    /// <summary>Returns all taps of a run that collects every diamond.</summary>
    public static IEnumerable<double> Insert(IReadOnlyList<Detour> detours, IEnumerable<double> taps) =>
        taps.Except(detours.Select(detour => detour.Turn)).Concat(detours.SelectMany(detour => new[] { detour.Leave, detour.Back, detour.Join })).Order();
}
