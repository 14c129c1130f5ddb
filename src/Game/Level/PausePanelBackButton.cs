namespace Segno.Game;

/// <summary>Leaves a paused run for the menu.</summary>
public sealed class PausePanelBackButton : Component
{
    public void BackToMenu()
    {
        // Fades stand still while the game does.
        Clock.TimeScale = 1;
        FadeAnimator.Instance?.Show(SetGameState);
        LevelsController.INSTANCE?.CurrentLevel.OrNone()?.StopLevel();
    }

    public void SetGameState()
    {
        var level = LevelsController.INSTANCE?.CurrentLevel;
        EventsSender.AidsReport(level);
        GameController.Instance.ChangeState(GameState.MENU);
        FadeAnimator.Instance?.Hide();
    }
}
