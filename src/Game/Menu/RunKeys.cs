namespace Segno.Game;

/// <summary>Reserves the keyboard and the gamepad for the line during a run.</summary>
public sealed class RunKeys : Component
{
    protected override void Awake() => Listen(GameController.Instance.StateChanged, OnGameStateChanged);

    private static void OnGameStateChanged(GameState state, object[] args)
    {
        InterfaceInput.IsSteeredByKeys = state != GameState.GAMEPLAY;
        if (state == GameState.GAMEPLAY) InterfaceInput.Selected = null;
    }
}
