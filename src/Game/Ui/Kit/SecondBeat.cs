namespace Segno.Game;

/// <summary>Sends the time once a second to all countdowns, even while the game is paused.</summary>
public sealed class SecondBeat : Singleton<SecondBeat>
{
    /// <summary>Raised each second, with the time of <see cref="GameUtils.GetServerTime"/>.</summary>
    public Signal<DateTime> Passed = new();

    protected override void Created() => Routine.RunForever(Beat());

    private IEnumerator Beat()
    {
        // The next beat makes up for a delay of this one, so that the beats do not drift.
        for (var next = Clock.RealTime + 1; ; next = Math.Max(next + 1, Clock.RealTime))
        {
            yield return Wait.RealSeconds((float)(next - Clock.RealTime));
            Passed.Raise(GameUtils.GetServerTime());
        }
    }
}
