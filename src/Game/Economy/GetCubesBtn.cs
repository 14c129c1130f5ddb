namespace Segno.Game;

/// <summary>A button that leads to the screen for cubes.</summary>
public sealed class GetCubesBtn : Component
{
    [SceneCallable] public void Clicked() => GameController.Instance.ChangeState(GameState.GET_CUBES);
}
