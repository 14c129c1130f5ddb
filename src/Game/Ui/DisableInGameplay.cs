namespace Segno.Game;

/// <summary>Disables an object and a canvas during one state of the game, by default during a run.</summary>
public sealed class DisableInGameplay : Component
{
    // The delay in seconds, long enough for the object to leave the screen.
    private const float Delay = 1.5f;

    private GameState previousState = GameState.LAUNCH;
    private GameState currentState = GameState.LAUNCH;

    [Authored] public bool useSwitching { get; set; } = true;
    [Authored] public GameState stateToDisable { get; set; } = GameState.GAMEPLAY;

    /// <summary>The object to disable; null for the component's own object.</summary>
    [Authored] public SceneObject? objectToDisable { get; set; }
    [Authored] public Canvas? canvasToDisable { get; set; }

    protected override void Awake()
    {
        if (objectToDisable == null) objectToDisable = SceneObject;
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (!useSwitching) return;
        (previousState, currentState) = (currentState, state);
        if (previousState != stateToDisable && currentState == stateToDisable)
        {
            After(Delay, SwitchOff);
        }
        else if (previousState == stateToDisable && currentState != stateToDisable)
        {
            EventSystemController.Instance?.SetEventSystem(true);
            Switch(true);
        }
    }

    private void SwitchOff()
    {
        if (GameController.Instance.CurrentState == stateToDisable) Switch(false);
    }

    private void Switch(bool on)
    {
        if (objectToDisable.OrNull() is { } target) target.IsActive = on;
        if (canvasToDisable.OrNull() is { } canvas) canvas.IsEnabled = on;
    }
}
