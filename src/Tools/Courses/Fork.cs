using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A fork of the path, at which the time of the player's tap decides which road the line takes. Each road needs two taps. On each further road, both
/// taps come later by `Step`.
/// </summary>
/// <param name="Leave">The time of the first tap on the first road.</param>
/// <param name="Meet">The time of the second tap on the first road.</param>
/// <param name="Step">The delay between neighbouring roads in seconds.</param>
/// <param name="First">The number of the first road within the level.</param>
public sealed record Fork(double Leave, double Meet, double Step, int Roads, int First)
{
    /// <summary>One trigger for each road. To react to a certain road, listen to its trigger.</summary>
    public IReadOnlyList<Trigger> Marks { get; } = [.. Enumerable.Range(0, Roads).Select(static _ => new SceneObject("Road mark").Add<Trigger>())];

    /// <summary>The time when the last road has met the others.</summary>
    public double End => Meet + (Roads - 1) * Step;

    /// <summary>Returns the delay of a road behind the first one, in seconds. A number that is too high stands for the last road.</summary>
    public double Delay(int road) => Math.Min(road, Roads - 1) * Step;

    /// <summary>Returns all taps of a run that takes the same road at each fork. Roads count from 0.</summary>
    public static IEnumerable<double> Take(IReadOnlyList<Fork> forks, int road, IEnumerable<double> taps) =>
        taps.Select(tap => tap + (forks.FirstOrDefault(fork => fork.Leave == tap || fork.Meet == tap)?.Delay(road) ?? 0));
}
