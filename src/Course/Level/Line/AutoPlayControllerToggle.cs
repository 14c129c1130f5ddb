namespace Segno.Game;

/// <summary>The switch for automatic play. While it is on, runs do not complete a level, and their percentage is not stored.</summary>
public sealed class AutoPlayControllerToggle : Component
{
    public static bool ToggleFlag => State.Instance.IsOn;

    [SceneCallable]
    public void Toggle(bool on)
    {
        if (on == ToggleFlag) return;
        State.Instance.IsOn = on;
        foreach (var controller in World.FindAll<AutoPlayController>(includeInactive: true)) controller.Toggle(on);
        if (on) return;
        // Discard the percentages of automatic play.
        foreach (var level in World.FindAll<LevelBase>(includeInactive: true)) level.PercentInfo.LoadPercent();
    }

    private sealed class State : Singleton<State>
    {
        public bool IsOn { get; set; }
    }
}
