namespace Segno.Game;

/// <summary>Switches its object off some time after a state has opened.</summary>
[ForLevels]
public sealed class DisableOnGameState : Component
{
    [Authored] public GameState gameState = GameState.TAP_TO_PLAY;

    /// <summary>Seconds.</summary>
    [Authored] public float delay;

    protected override void Awake() => Listen(GameController.Instance.StateChanged, OnGameStateChanged);

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state == gameState) After(delay, () => SceneObject.IsActive = false);
    }
}
