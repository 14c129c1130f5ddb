namespace Segno.Game;

/// <summary>
/// A button that performs `clickActions`. If <see cref="EnergyRestoreNewController.IsUseNew"/> is set, it can open the waiting screen instead.
/// </summary>
public sealed class EnergyEnterButton : Component
{
    /// <summary>The only value with which the button works is <see cref="GameState.GET_CUBES"/>.</summary>
    [Authored] public GameState gameState = GameState.GET_CUBES;
    [Authored] public Signal clickActions { get; set; } = new();

    /// <summary>Whether the waiting screen opens only if there is no energy.</summary>
    [Authored] public bool isCheckEneryZore;

    // Whether the waiting screen is unnecessary: the player has energy, or comes from that screen.
    private static bool HasEnergy =>
        EnergyController.HasEnergy || GameController.Instance.GetPreviousState() == GameState.ENERGYRESTORE_PANEL;

    [SceneCallable]
    public void OnButtonClick()
    {
        if (gameState != GameState.GET_CUBES) return;
        if (!EnergyRestoreNewController.Instance.IsUseNew || isCheckEneryZore && HasEnergy) clickActions.Raise();
        else GameController.Instance.ChangeState(GameState.ENERGYRESTORE_PANEL);
    }
}
