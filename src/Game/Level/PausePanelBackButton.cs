namespace Segno.Game;

/// <summary>The button that leaves a paused run for the menu.</summary>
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
