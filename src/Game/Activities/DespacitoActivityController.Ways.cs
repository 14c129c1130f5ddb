namespace Segno.Game;

// Where the screens of the event lead, and what it unlocks.
public sealed partial class DespacitoActivityController
{
    private static bool IsSkinOwned => LineCustomizationController.Instance?.IsUnlocked(Activities.needUnlockLine) == true;

    public static bool IsEventLevelUnlocked() => LevelUnlockController.Instance.IsUnlockedPermanently(EventLevel);

    /// <summary>Leaves the present screen for the menu; false when that has led there already.</summary>
    public bool ReturnToMenu()
    {
        var game = GameController.Instance;
        game.Back();
        if (game.GetPreviousState() == GameState.MENU)
        {
            game.Back();
            return true;
        }

        if (game.CurrentState == GameState.MENU) return false;
        ActivityController.FadeToMenu();
        return true;
    }

    public void ShowActivityLevel() => MainPanel.Instance?.ShowLevel(EventLevel, false);

    /// <summary>Goes to a level of a task, and starts it if it can be played.</summary>
    public void ShowActivityLevel(LevelInAppName level)
    {
        if (VZ_AssetBundleController.IsLevelDownloaded(level)) LevelsController.INSTANCE.setJumpToLevel(true);
        // The menu starts what is in focus.
        MainPanel.Instance?.ShowLevel(level, false);
        ReturnToMenu();
    }

    /// <summary>To the level of a task that a video has opened for once.</summary>
    public void GoToTaskLevel()
    {
        var isPercentage = ActivityController.ClickTaskType == TaskType.PercentageClearance;
        var level = isPercentage
            ? LevelsButtonsController.Instance?.PercentageClearance()
            : LevelsButtonsController.Instance?.GetTheMostSimpleNotClearance(TaskType.CustomsClearanceMostSimple);
        if (isPercentage) ActivityController.ClickTaskType = TaskType.None;
        if (level == null) return;
        LevelUnlockController.Instance.UnlockTemporarily(level);
        ShowActivityLevel(level.LevelInAppName);
    }

    /// <summary>Starts the focused level in the next frame.</summary>
    public void StartRoutine() => MethodInvoker.Instance.CallAfterFrames(static _ => LevelsButtonsController.Instance?.StartLevel(GameMode.GameMode_Normal), 1);

    public void RaiseChanged() => Changed.Raise();

    public void BuyTaskSkin(LineCustomizationNames skin) => SkinShopController.Instance.BuyHead(skin);

    public void UnlockEventLevel()
    {
        if (!IsEventLevelUnlocked()) LevelUnlockController.Instance.UnlockLevel(EventLevel == LevelInAppName.LENGTH ? LevelInAppName.Intro : EventLevel);
    }

    public void UnlockEventSkin()
    {
        if (!IsSkinOwned) LineCustomizationController.Instance?.Unlock(Activities.needUnlockLine, UnlockLineSource.NewDespacito);
    }

    public void UnlockEventRewards()
    {
        UnlockEventLevel();
        UnlockEventSkin();
    }
}
