namespace Segno.Tools;

/// <summary>How somebody plays.</summary>
/// <param name="Minutes">A day.</param>
/// <param name="FirstError">Seconds by which his taps usually miss in a song that he does not know.</param>
/// <param name="BestError">What is left of it with practice.</param>
/// <param name="Diamonds">Share of the runs in which he goes for the diamonds.</param>
/// <param name="Revives">How often he goes on after a fall, if he can.</param>
/// <param name="Videos">How often he takes a video that he is offered.</param>
/// <param name="IsCurious">Else he presses only what leads to the next song.</param>
internal sealed record Habits(
    string Name, double Minutes, float FirstError, float BestError, double Diamonds, double Revives, double Videos, bool IsCurious = true)
{
    // Each try leaves so much of what can be learnt.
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
