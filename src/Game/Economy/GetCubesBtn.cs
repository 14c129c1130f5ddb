namespace Segno.Game;

/// <summary>A button that leads to the screen for cubes.</summary>
public sealed class GetCubesBtn : Component
{
    [SceneCallable]
    public void Clicked()
    {
        // A popup wants its answer first.
        var game = GameController.Instance;
        if (game.CurrentState == game.CurrentNonOverlayState) game.ChangeState(GameState.GET_CUBES);
    }
}
