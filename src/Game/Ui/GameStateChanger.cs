namespace Segno.Game;

/// <summary>Opens the menu from anywhere in a scene.</summary>
public sealed class GameStateChanger : Component
{
    [SceneCallable] public void SetMenuGameState() => GameController.Instance.ChangeState(GameState.MENU);
}
