namespace Segno.Game;

/// <summary>Raises a signal once a second, even while the game is paused.</summary>
public sealed class SecondBeat : Singleton<SecondBeat>
{
    /// <summary>Raised once a second. The argument is the time of <see cref="GameUtils.GetServerTime"/>.</summary>
    public Signal<DateTime> Passed = new();

    protected override void Created() => Routine.RunForever(Beat());

    private IEnumerator Beat()
    {
        // If a signal is late, the next wait is shorter, so that delays do not add up.
        for (var next = Clock.RealTime + 1; ; next = Math.Max(next + 1, Clock.RealTime))
        {
            yield return Wait.RealSeconds((float)(next - Clock.RealTime));
            Passed.Raise(GameUtils.GetServerTime());
        }
    }
}
