namespace Segno.Game;

/// <summary>Switches an object and a canvas off while a state lasts, by default a run.</summary>
public sealed class DisableInGameplay : Component
{
    // Long enough for the object to finish its way off the screen.
    private const float Delay = 1.5f;

    private GameState previousState = GameState.LAUNCH;
    private GameState currentState = GameState.LAUNCH;

    [Authored] public bool useSwitching { get; set; } = true;
    [Authored] public GameState stateToDisable { get; set; } = GameState.GAMEPLAY;

    /// <summary>Its own object when none is set.</summary>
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
        if (objectToDisable.OrNone() is { } target) target.IsActive = on;
        if (canvasToDisable.OrNone() is { } canvas) canvas.IsEnabled = on;
    }
}
