namespace Segno.Game;

/// <summary>The switch of automatic play. While it is on, nothing that happens is kept.</summary>
public sealed class AutoPlayControllerToggle : Component
{
    public static bool ToggleFlag => State.Instance.IsOn;

    [SceneCallable]
    public void Toggle(bool on)
    {
        if (on == ToggleFlag) return;
        State.Instance.IsOn = on;
        foreach (var controller in World.FindAll<AutoPlayController>(includeInactive: true)) controller.Toggle(on);
        PlayerDataStore.Instance.IsKeeping = !on;
        // Everybody goes back to what is stored.
        if (!on) CloudSave.LoadCompleteHandler.Raise();
    }

    private sealed class State : Singleton<State>
    {
        public bool IsOn { get; set; }
    }
}
