namespace Segno.Tools;

/// <summary>
/// The way past a diamond: a double tap leads off the path before a turn and along it, and meets it again behind the turn. Who leaves it out
/// just goes on.
/// </summary>
/// <param name="Leave">First tap of the two.</param>
/// <param name="Back">Second tap.</param>
/// <param name="Turn">The tap of the path that the detour goes round.</param>
public sealed record Detour(double Leave, double Back, double Turn)
{
    /// <summary>The tap that leads back onto the path.</summary>
    public double Join => Turn + Back - Leave;

    /// <summary>As near to the path as two taps in time can follow each other.</summary>
    public static Detour Around(double gem, SongMarks song) =>
        new(gem, gem + Math.Ceiling(SongRules.ShortestGap / song.Step) * song.Step, song.Taps.First(tap => tap > gem));

    /// <summary>All taps of a run that takes every diamond.</summary>
    public static IEnumerable<double> Insert(IReadOnlyList<Detour> detours, IEnumerable<double> taps) =>
        taps.Except(detours.Select(detour => detour.Turn)).Concat(detours.SelectMany(detour => new[] { detour.Leave, detour.Back, detour.Join })).Order();
}
