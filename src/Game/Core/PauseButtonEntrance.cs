namespace Segno.Game;

/// <summary>Shows the pause button after the counters have moved away, because both need the same space.</summary>
public sealed class PauseButtonEntrance : Component
{
    [Authored] public UiAnimation button = null!;

    protected override void Awake() => Listen(LevelBase.LevelStarted, _ =>
    {
        button.HideNow();
        After(CounterObjects.StayAtStart + Style.Normal, button.Show);
    });
}
