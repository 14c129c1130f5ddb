namespace Segno.Game;

/// <summary>Does what it is set to, unless there is no energy and a wait for it: then it leads there.</summary>
public sealed class EnergyEnterButton : Component
{
    /// <summary>The button rests in all other states.</summary>
    [Authored] public GameState gameState = GameState.GET_CUBES;
    [Authored] public Signal clickActions { get; set; } = new();

    /// <summary>Leads there only without energy; else always.</summary>
    [Authored] public bool isCheckEneryZore;

    // A player who comes from there has made his choice.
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
