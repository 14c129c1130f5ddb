namespace Segno.Game;

/// <summary>The button that ends a paused run and returns to the menu.</summary>
public sealed class PausePanelBackButton : Component
{
    public void BackToMenu()
    {
        FadeAnimator.ChangeScreen(SetGameState);
        LevelsController.INSTANCE.CurrentLevel.OrNull()?.StopLevel();
    }

    public void SetGameState()
    {
        var level = LevelsController.INSTANCE.CurrentLevel;
        EventsSender.AidsReport(level);
        GameController.Instance.ChangeState(GameState.MENU);
    }
}
