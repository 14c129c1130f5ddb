namespace Segno.Game;

/// <summary>A button that moves the menu to one level.</summary>
public sealed class MoveToSelectLevel : Component
{
    [Authored] public LevelInAppName levelInAppName = LevelInAppName.Beginning;

    [SceneCallable]
    public void OnClicke()
    {
        if (GameController.Instance.CurrentState == GameState.MENU) MainPanel.Instance?.ShowLevel(levelInAppName, false);
    }
}
