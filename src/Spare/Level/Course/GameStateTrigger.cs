namespace Segno.Game;

/// <summary>Raises an event when the game enters one of the listed states, and a different event when it enters any other state.</summary>
[ForLevels]
public sealed class GameStateTrigger : Component
{
    /// <summary>The states for which `OnTriggered` is raised. <see cref="GameState.ANY"/> means all states. If null, no event is raised.</summary>
    [Authored] public GameState[]? TriggerGameStates;
    [Authored] public Signal OnTriggered { get; set; } = new();
    [Authored] public Signal OnInvalidState { get; set; } = new();

    protected override void Start() => Listen(GameController.Instance.StateChanged, StateChanged);

    private void StateChanged(GameState state, object[] args)
    {
        if (TriggerGameStates is not { } wanted) return;
        if (wanted.Contains(state) || wanted.Contains(GameState.ANY)) OnTriggered.Raise();
        else OnInvalidState.Raise();
    }
}
