namespace Segno.Game;

// Where the screens of the event lead, and what it unlocks.
public abstract partial class TaskEvent
{
    public virtual LevelInAppName eventLevel => Activities.needUnLockNeme;
    public virtual LineCustomizationNames rewardSkin => Activities.needUnlockLine;

    protected abstract UnlockLineSource SkinSource { get; }

    protected bool IsEventLevelOwned => LevelUnlockController.Instance.IsUnlockedPermanently(eventLevel);

    // One that is lent has still to be won.
    protected bool IsSkinOwned => LineCustomizationController.Instance?.IsPermanentUnlocked(rewardSkin) == true;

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

    public virtual void ShowActivityLevel() => MainPanel.Instance?.ShowLevel(eventLevel, false);

    /// <summary>Goes to a level of a task, and starts it if it can be played.</summary>
    public void ShowActivityLevel(LevelInAppName level)
    {
        if (VZ_AssetBundleController.IsLevelDownloaded(level)) LevelsController.INSTANCE.setJumpToLevel(true);
        // The menu starts what is in focus.
        MainPanel.Instance?.ShowLevel(level, false);
        ReturnToMenu();
    }

    /// <summary>Starts the focused level in the next frame.</summary>
    public void StartLevelNextFrame() =>
        MethodInvoker.Instance.CallAfterFrames(static _ => LevelsButtonsController.Instance?.StartLevel(GameMode.GameMode_Normal), 1);

    /// <summary>Buys the skin that a task asks for, if the player has the coins.</summary>
    public void BuySkinForTask(LineCustomizationNames skin)
    {
        if (SkinShopController.Instance.BuyHead(skin)) TaskChanged.Raise(TaskType.BuyAssignSkin, false);
    }

    public void GrantFinalRewards()
    {
        UnlockEventLevel();
        UnlockEventSkin();
    }

    public void UnlockEventLevel()
    {
        if (!IsEventLevelOwned) LevelUnlockController.Instance.UnlockLevel(eventLevel == LevelInAppName.LENGTH ? LevelInAppName.Intro : eventLevel);
    }

    public void UnlockEventSkin()
    {
        if (!IsSkinOwned) LineCustomizationController.Instance?.Unlock(rewardSkin, SkinSource);
    }
}
