namespace Segno.Game;

/// <summary>Lets the pause button come when the counters have gone: there is no room for both.</summary>
public sealed class PauseButtonEntrance : Component
{
    [Authored] public UiAnimation button = null!;

    protected override void Awake() => Listen(LevelBase.LevelStarted, _ =>
    {
        button.HideNow();
        After(CounterObjects.StayAtStart + Style.Normal, button.Show);
    });
}
