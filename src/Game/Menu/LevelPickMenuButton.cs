/*
 * Chooses between raising the pillars and fading out of the level. Both ways switch off the shared
 * flag `ResurrectionPointsModel.ButtonsEnabled`, which makes `BackToMenuOrShowCharacter` ignore
 * further presses; in this class only the end of the fade switches it on again. `BackToMenu` does
 * not check the flag itself.
 */
namespace Segno.Game;

/// <summary>
/// Handles the back button before a run. If the pillars of <see cref="StartAnimation"/> are down, a press raises them. Otherwise, or before a run
/// from a checkpoint, a press leaves the level.
/// </summary>
public sealed class LevelPickMenuButton : Component
{
    public void BackToMenuOrShowCharacter()
    {
        if (!ResurrectionPointsModel.ButtonsEnabled) return;
        if (StartAnimation.Instance is not { isShowed: true } pillars || LevelsButtonsController.FocusedLevel.OrNull() is { StartingFromCheckpoint: true })
        {
            BackToMenu();
            return;
        }

        ResurrectionPointsModel.ButtonsEnabled = false;
        pillars.PlayAnimationUp();
        // For a beginner, or without a current level, the pillars rise but the game state stays
        // the same.
        if (ActivityController.IsBeginner
            || LevelsController.INSTANCE.CurrentLevel.OrNull() is not { } level)
            return;
        if (!HasReachedSavePoint(level)) return;
        ResurrectionPointPlane.IsEndShow = false;
        GameController.Instance.ChangeState(GameState.LEVEL_PICK);
    }

    public void BackToMenu()
    {
        // Disable the start, so that no run begins while the screen fades.
        ResurrectionPointsModel.ButtonsEnabled = false;
        FadeAnimator.ChangeScreen(OnFadeToMenuCompleted, LevelsButtonsController.FocusedLevel.OrNull()?.MenuBackgroundInUI ?? Style.Ink);
        ChestCollectController.Instance.SetCollectType(true);
        EventsSender.Report(ReportedMoment.StartPointsLeft);
        // The report depends on the current state, so it must come before the end of the fade
        // changes that state.
        ReportCloseButton();
    }

    private static bool HasReachedSavePoint(LevelBase level)
    {
        var key = ResurrectionPointsModel.KeyOf(level);
        // The result is stored, so it outlasts a lower percentage: after 20 percent once, a later
        // value of 5 still counts as reached.
        if (level.Percent >= 20) Preferences.SetInt(key, 1);
        // The level named by the activity must also be unlocked permanently; for other levels the
        // stored mark is enough.
        return Preferences.GetInt(key, 0) == 1
            && (level.LevelInAppName != ActivityController.Instance.needUnLockNeme
                || LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName));
    }

    private static void ReportCloseButton()
    {
        const string Closed = EventsDataNames.Actions.CloseClicked;
        // Only the unlock and cube screens are reported; in other states nothing is sent.
        if (LevelsButtonsController.FocusedLevel.OrNull() is not { } level) return;
        if (GameController.Instance.CurrentState == GameState.LEVEL_UNLOCK) EventsSender.LevelUnlockInterfaceReport(level, Closed);
        else if (GameController.Instance.CurrentState == GameState.GET_CUBES) EventsSender.GetHPInterfaceReport(level, Closed);
    }

    private void OnFadeToMenuCompleted()
    {
        // Release the flag before changing the state, whichever screen follows.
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
