namespace Segno.Game;

/// <summary>
/// A button that performs `clickActions`. If <see cref="EnergyRestoreNewController.IsUseNew"/> is set, it can open the
/// <see cref="EnergyRestorePanel"/> instead.
/// </summary>
public sealed class EnergyEnterButton : Component
{
    /// <summary>The button works only if this value is <see cref="GameState.GET_CUBES"/>.</summary>
    [Authored] public GameState gameState = GameState.GET_CUBES;
    [Authored] public Signal clickActions { get; set; } = new();

    /// <summary>Whether the <see cref="EnergyRestorePanel"/> opens only for players without energy.</summary>
    [Authored] public bool isCheckEneryZore;

    // Whether the player has energy, or comes from the `EnergyRestorePanel`.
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
