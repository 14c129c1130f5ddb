namespace Segno.Game;

/// <summary>Tells the time once a second to everything that counts down, also while the game is paused.</summary>
public sealed class SecondBeat : Singleton<SecondBeat>
{
    /// <summary>With the time as <see cref="GameUtils.GetServerTime"/> has it.</summary>
    public Signal<DateTime> Passed = new();

    protected override void Created() => Routine.RunForever(Beat());

    private IEnumerator Beat()
    {
        // Each frame that a beat comes late is made good by the next.
        for (var next = Clock.RealTime + 1; ; next = Math.Max(next + 1, Clock.RealTime))
        {
            yield return Wait.RealSeconds((float)(next - Clock.RealTime));
            Passed.Raise(GameUtils.GetServerTime());
        }
    }
}
