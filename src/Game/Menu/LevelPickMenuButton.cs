namespace Segno.Game;

/// <summary>The way back from the view before a run: first the pillars rise again, then it leads to the menu.</summary>
public sealed class LevelPickMenuButton : Component
{
    public void BackToMenuOrShowCharacter()
    {
        if (!ResurrectionPointsModel.ButtonsEnabled) return;
        if (StartAnimation.Instance is not { isShowed: true } pillars || LevelsButtonsController.FocusedLevel.OrNone() is { StartingFromCheckpoint: true })
        {
            BackToMenu();
            return;
        }

        ResurrectionPointsModel.ButtonsEnabled = false;
        pillars.PlayAnimationUp();
        if (ActivityController.IsBeginner
            || LevelsController.INSTANCE.CurrentLevel.OrNone() is not { } level)
            return;
        if (!HasReachedSavePoint(level)) return;
        ResurrectionPointPlane.IsEndShow = false;
        GameController.Instance.ChangeState(GameState.LEVEL_PICK);
    }

    public void BackToMenu()
    {
        // A player who leaves does not start any more.
        ResurrectionPointsModel.ButtonsEnabled = false;
        FadeAnimator.ChangeScreen(OnFadeToMenuCompleted, LevelsButtonsController.FocusedLevel.OrNone()?.MenuBackgroundInUI ?? Style.Ink);
        ChestCollectController.Instance.SetCollectType(true);
        EventsSender.Report(ReportedMoment.StartPointsLeft);
        ReportCloseButton();
    }

    private static bool HasReachedSavePoint(LevelBase level)
    {
        var key = ResurrectionPointsModel.KeyOf(level);
        if (level.Percent >= 20) Preferences.SetInt(key, 1);
        return Preferences.GetInt(key, 0) == 1
            && (level.LevelInAppName != ActivityController.Instance.needUnLockNeme
                || LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName));
    }

    private static void ReportCloseButton()
    {
        const string Closed = EventsDataNames.Actions.CloseClicked;
        if (LevelsButtonsController.FocusedLevel.OrNone() is not { } level) return;
        if (GameController.Instance.CurrentState == GameState.LEVEL_UNLOCK) EventsSender.LevelUnlockInterfaceReport(level, Closed);
        else if (GameController.Instance.CurrentState == GameState.GET_CUBES) EventsSender.GetHPInterfaceReport(level, Closed);
    }

    private void OnFadeToMenuCompleted()
    {
        ResurrectionPointsModel.ButtonsEnabled = true;
        if (LevelsController.IsScoreMode)
        {
            GameController.Instance.ChangeState(GameState.SCORE_PANEL);
        }
        else
        {
            GameController.Instance.ChangeState(GameState.MENU, UiAnimationStateChangeSettings.BehindFade);
            if (ActivityController.Instance.OLDInAppName != LevelInAppName.LENGTH) ActivityController.Instance.ShowOLDLevels();
        }
    }
}
