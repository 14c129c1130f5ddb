namespace Segno.Game;

/// <summary>Disables its object some time after the game has entered a state.</summary>
[ForLevels]
public sealed class DisableOnGameState : Component
{
    [Authored] public GameState gameState = GameState.TAP_TO_PLAY;

    /// <summary>The delay in seconds.</summary>
    [Authored] public float delay;

    protected override void Awake() => Listen(GameController.Instance.StateChanged, OnGameStateChanged);

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state == gameState) After(delay, () => SceneObject.IsActive = false);
    }
}
