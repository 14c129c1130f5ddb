namespace Segno.Game;

/// <summary>Opens the menu on request.</summary>
public sealed class GameStateChanger : Component
{
    [SceneCallable] public void SetMenuGameState() => GameController.Instance.ChangeState(GameState.MENU);
}
