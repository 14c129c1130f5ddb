namespace Segno.Game;

/// <summary>Tells the scene when the game enters one of some states, and when it enters another.</summary>
[ForLevels]
public sealed class GameStateTrigger : Component
{
    /// <summary><see cref="GameState.ANY"/> stands for all of them; without a list nobody is told.</summary>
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
