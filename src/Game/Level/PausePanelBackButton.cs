namespace Segno.Game;

/// <summary>Leaves a paused run for the menu.</summary>
public sealed class PausePanelBackButton : Component
{
    public void BackToMenu()
    {
        FadeAnimator.ChangeScreen(SetGameState);
        LevelsController.INSTANCE.CurrentLevel.OrNone()?.StopLevel();
    }

    public void SetGameState()
    {
        var level = LevelsController.INSTANCE.CurrentLevel;
        EventsSender.AidsReport(level);
        GameController.Instance.ChangeState(GameState.MENU);
    }
}
