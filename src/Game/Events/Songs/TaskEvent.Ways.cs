namespace Segno.Game;

// Opens levels and the menu from the event's screens, and unlocks its rewards.
public abstract partial class TaskEvent
{
    public virtual LevelInAppName eventLevel => Activities.needUnLockNeme;
    public virtual LineCustomizationNames rewardSkin => Activities.needUnlockLine;

    protected abstract UnlockLineSource SkinSource { get; }

    protected bool IsEventLevelOwned => LevelUnlockController.Instance.IsUnlockedPermanently(eventLevel);

    // Whether the player owns the event's skin. A skin that is only lent does not count.
    protected bool IsSkinOwned => LineCustomizationController.Instance?.IsPermanentUnlocked(rewardSkin) == true;

    /// <summary>Returns to the menu. Returns false if the menu opened after a single step back.</summary>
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

    /// <summary>Focuses a level, and starts it if its content is downloaded.</summary>
    public void ShowActivityLevel(LevelInAppName level)
    {
        if (VZ_AssetBundleController.IsLevelDownloaded(level)) LevelsController.INSTANCE.setJumpToLevel(true);
        // Focus the level, because the menu starts the level that is in focus.
        MainPanel.Instance?.ShowLevel(level, false);
        ReturnToMenu();
    }

    /// <summary>Starts the focused level in the next frame.</summary>
    public void StartLevelNextFrame() =>
        MethodInvoker.Instance.CallAfterFrames(static _ => LevelsButtonsController.Instance?.StartLevel(GameMode.GameMode_Normal), 1);

    /// <summary>Buys the skin that a task requires, if the player has enough coins.</summary>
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
