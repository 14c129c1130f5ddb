namespace Segno.Tools;

/// <summary>How a simulated player plays.</summary>
/// <param name="Minutes">How many minutes the player plays each day.</param>
/// <param name="FirstError">The typical error of the player's taps in an unknown song, in seconds.</param>
/// <param name="BestError">The error that remains after much practice, in seconds.</param>
/// <param name="Diamonds">The share of runs in which the player tries to collect the diamonds. The player always does so to earn the free song of the day.</param>
/// <param name="Revives">The share of falls after which the player continues the run, if possible.</param>
/// <param name="Videos">The share of offered videos that the player watches.</param>
/// <param name="IsCurious">Whether the player explores all controls. If false, the player only tries to reach the next song.</param>
internal sealed record Habits(
    string Name, double Minutes, float FirstError, float BestError, double Diamonds, double Revives, double Videos, bool IsCurious = true)
{
    // With each try, the difference between the player's error and `BestError` is multiplied by this factor.
    private const double Forgetting = 0.9;

    public static readonly Habits[] All =
    [
        new("casual", 20, 0.075f, 0.045f, 0.55, 0.5, 0.3),
        new("keen", 90, 0.055f, 0.03f, 0.9, 0.6, 0.5),
        new("bad", 45, 0.12f, 0.06f, 0.35, 0.8, 0.5),
        new("hurried", 20, 0.04f, 0.015f, 0.55, 0, 0, IsCurious: false),
    ];

    public float ErrorAfter(int tries) => BestError + (FirstError - BestError) * (float)Math.Pow(Forgetting, tries);
}
