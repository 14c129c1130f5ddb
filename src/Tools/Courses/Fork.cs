using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A place where the beat on which one taps picks the road. The roads are a ladder: all share two rails, and each has a rung of its own. The first
/// is the one that the song's taps take; each further one makes the same two taps a step later.
/// </summary>
/// <param name="Leave">The tap of the first road from rail to rung.</param>
/// <param name="Meet">The tap that leads on along the other rail.</param>
/// <param name="Step">Seconds from road to road.</param>
/// <param name="First">Number of the first road within the level.</param>
public sealed record Fork(double Leave, double Meet, double Step, int Roads, int First)
{
    /// <summary>One on each rung; what should happen on that road alone hangs on its event.</summary>
    public IReadOnlyList<Trigger> Marks { get; } = [.. Enumerable.Range(0, Roads).Select(static _ => new SceneObject("Road mark").Add<Trigger>())];

    /// <summary>When the last road has met the others.</summary>
    public double End => Meet + (Roads - 1) * Step;

    /// <summary>Seconds by which a road comes later than the first; where there are fewer, it is the last one.</summary>
    public double Delay(int road) => Math.Min(road, Roads - 1) * Step;

    /// <summary>All taps of a run that takes the same road at each fork, counted from 0.</summary>
    public static IEnumerable<double> Take(IReadOnlyList<Fork> forks, int road, IEnumerable<double> taps) =>
        taps.Select(tap => tap + (forks.FirstOrDefault(fork => fork.Leave == tap || fork.Meet == tap)?.Delay(road) ?? 0));
}
