namespace Segno.Game;

/// <summary>A button that opens the screen for more cubes.</summary>
public sealed class GetCubesBtn : Component
{
    [SceneCallable]
    public void Clicked()
    {
        // Do nothing while a popup is open: the player must answer it first.
        var game = GameController.Instance;
        if (game.CurrentState == game.CurrentNonOverlayState) game.ChangeState(GameState.GET_CUBES);
    }
}
