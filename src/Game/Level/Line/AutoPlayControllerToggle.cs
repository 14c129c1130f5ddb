namespace Segno.Game;

/// <summary>The switch of automatic play. While it is on, no percent is kept.</summary>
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
        // Back to what is stored.
        foreach (var level in World.FindAll<LevelBase>(includeInactive: true)) level.PercentInfo.LoadPercent();
    }

    private sealed class State : Singleton<State>
    {
        public bool IsOn { get; set; }
    }
}
