namespace Segno.Game;

/// <summary>A button that opens the screen for more cubes.</summary>
public sealed class GetCubesBtn : Component
{
    [SceneCallable] public void Clicked() => GameController.Instance.ChangeState(GameState.GET_CUBES);
}
