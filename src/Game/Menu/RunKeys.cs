namespace Segno.Game;

/// <summary>Leaves the keys and the gamepad to the line while a run lasts.</summary>
public sealed class RunKeys : Component
{
    protected override void Awake() => Listen(GameController.Instance.StateChanged, OnGameStateChanged);

    private static void OnGameStateChanged(GameState state, object[] args)
    {
        InterfaceInput.IsSteeredByKeys = state != GameState.GAMEPLAY;
        if (state == GameState.GAMEPLAY) InterfaceInput.Selected = null;
    }
}
