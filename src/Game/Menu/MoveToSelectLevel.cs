namespace Segno.Game;

/// <summary>A button that opens one level in the menu.</summary>
public sealed class MoveToSelectLevel : Component
{
    [Authored] public LevelInAppName levelInAppName = LevelInAppName.Beginning;

    [SceneCallable]
    public void OnClicke()
    {
        if (GameController.Instance.CurrentState == GameState.MENU) MainPanel.Instance?.ShowLevel(levelInAppName, false);
    }
}
