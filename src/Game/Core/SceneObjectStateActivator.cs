namespace Segno.Game;

/// <summary>
/// Activates and deactivates its own object when the state of the game changes. The object must be active once, so that this component starts to
/// listen.
/// </summary>
[ForLevels]
public sealed class SceneObjectStateActivator : Component
{
    private bool? appliedActive;

    [Authored] public List<GameState> statesToActivate { get; set; } = [];

    /// <summary>The states that deactivate the object. If the list is empty, all states except those in `statesToActivate` do.</summary>
    [Authored] public List<GameState> statesToDeactivate { get; set; } = [];

    protected override void Awake() => Listen(GameController.Instance.StateChanged, OnGameStateChanged);

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (statesToActivate.Contains(state)) Apply(true);
        else if (statesToDeactivate.Count == 0 || statesToDeactivate.Contains(state)) Apply(false);
    }

    private void Apply(bool active)
    {
        if (appliedActive == active) return;
        appliedActive = active;
        SceneObject.IsActive = active;
    }
}
