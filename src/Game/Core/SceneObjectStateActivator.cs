namespace Segno.Game;

/// <summary>Switches its own object with the state of the game, also while the object is off.</summary>
[ForLevels]
public sealed class SceneObjectStateActivator : Component
{
    private bool? appliedActive;

    [Authored] public List<GameState> statesToActivate { get; set; } = [];

    /// <summary>Empty: every other state switches the object off.</summary>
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
