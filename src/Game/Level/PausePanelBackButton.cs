namespace Segno.Game;

/// <summary>Leaves a paused run for the menu.</summary>
public sealed class PausePanelBackButton : Component
{
    public void BackToMenu()
    {
        // Fades stand still while the game does.
        Clock.TimeScale = 1;
        FadeAnimator.Instance.OrNone()?.Show(SetGameState);
        LevelsController.INSTANCE.OrNone()?.CurrentLevel.OrNone()?.StopLevel();
    }

    public void SetGameState()
    {
        var level = LevelsController.INSTANCE.OrNone()?.CurrentLevel;
        EventsSender.AidsReport(level);
        GameController.Instance.ChangeState(GameState.MENU);
        FadeAnimator.Instance.OrNone()?.Hide();
    }
}
