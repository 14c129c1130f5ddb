using static Segno.Game.LevelInAppName;

namespace Segno.Game;

// Starts levels automatically after a result or an event.
public sealed partial class LevelsController
{
    private bool isJumpToLevel;

    /// <summary>Whether the next completed download starts a level automatically.</summary>
    public bool IsDownloadAseetResource { get; private set; }

    /// <summary>If `value` is true, the next return to the menu starts the selected level.</summary>
    public void setJumpToLevel(bool value) => isJumpToLevel = value;

    public bool GetJumpToLevelState() => isJumpToLevel;

    public void jumpToLevel() => Run(LoadLevel());

    /// <summary>Returns to the menu with `level` selected.</summary>
    public void JumpLevel(LevelInAppName level)
    {
        LevelUnlockController.Instance.ClearNewlyUnlocked();
        if (Level(level).OrNull() is { } target) LevelsButtonsController.Instance?.ShowLevel(target);
        ActivityController.Instance.OLDLevelClear();
        if (FocusedOrCurrentLevel.OrNull() is { } focused) FadeAnimator.Instance?.Show(focused.MenuBackgroundInUI, SetGameStateNextLevel);
        isJumpLevel(level);
    }

    /// <summary>
    /// For `Piano`, `Beginning` and `SpringAwake`, makes the next return to the menu start the selected level, once for each of them. Does nothing
    /// during a run in a tower.
    /// </summary>
    public void isJumpLevel(LevelInAppName level)
    {
        if (TowerController.Instance.InTowerRun) return;
        if (level is not (Piano or Beginning or SpringAwake))
        {
            ChestCollectController.Instance.SetCollectType(true);
            return;
        }

        JumpOnce(level);
    }

    /// <summary>After a completed run of the focused level, returns the next visible level, or null if there is none.</summary>
    internal LevelBase? FindNextAfterRun() => LevelsButtonsController.FocusedLevel.OrNull() is { IsRunCompleted: true } focused
        ? Levels.SkipWhile(other => other != focused).Skip(1).FirstOrDefault(static other => other.CanShowHiddenLevel)
        : null;

    /// <summary>Makes the next return to the menu start the selected level. This works only once for each `level`.</summary>
    internal void JumpOnce(LevelInAppName level)
    {
        var key = "JumpTo" + level;
        if (PlayerDataStore.Instance.GetInt(key, 0) > 0) return;
        PlayerDataStore.Instance.SetInt(key, 1);
        isJumpToLevel = true;
        ActivityController.Instance.SetIsBoundleDialogValue(false);
    }

    public void SetGameStateNextLevel()
    {
        GameController.Instance.ChangeState(GameState.MENU, UiAnimationStateChangeSettings.BehindFade);
        FadeAnimator.Instance?.Hide();
    }

    public void AseetBundleDetectJumpScene() => AseetBundleDetectJumpScene(ActivityController.Instance.needUnLockNeme);

    public void AseetBundleDetectJumpScene(LevelInAppName levelName)
    {
        isJumpToLevel |= VZ_AssetBundleController.IsLevelDownloaded(levelName);
        ActivityController.Instance.BackToMenu();
        ScrollAndDownload(levelName);
    }

    public void AseetBundleDetectJumpScene(LevelInAppName levelName, bool isSpecialGift)
    {
        isJumpToLevel |= VZ_AssetBundleController.IsLevelDownloaded(levelName);
        ScrollAndDownload(levelName);
    }

    public void AseetBundleDetectJumpDespacitoScene(LevelInAppName levelName)
    {
        if (VZ_AssetBundleController.IsLevelDownloaded(levelName)) LevelsButtonsController.Instance?.StartLevel(GameMode.GameMode_Normal);
        else AseetBundleDetectJumpScene(levelName);
    }

    private IEnumerator LoadLevel()
    {
        yield return Wait.NextFrame;
        isJumpToLevel = false;
        LevelsButtonsController.Instance?.StartLevel(GameMode.GameMode_Normal);
    }

    // Selects the level first, because `StartDownload` downloads the selected level.
    private void ScrollAndDownload(LevelInAppName level)
    {
        ActivityController.Instance.OLDLevelClear();
        MainPanel.Instance?.ShowLevel(level, false);
        if (!VZ_AssetBundleController.IsLevelDownloaded(level)) StartDownload();
    }

    private void StartDownload()
    {
        IsDownloadAseetResource = true;
        Listen(VZ_AssetBundleController.DownloadCompleteEvent, DownloadAseetBundComplete);
        Listen(VZ_AssetBundleController.DownloadFailEvent, DownloadAseetBundFail);
        VZ_AssetBundleController.DownloadODR(false, "");
    }

    private void DownloadAseetBundComplete(string level)
    {
        GameController.Instance.ChangeState(GameState.HEAD_STORE);
        PopupWindowController.SetReturnFlag();
        GameController.Instance.ChangeState(GameState.MENU);
        LevelsButtonsController.Instance?.StartLevel(GameMode.GameMode_Normal);
        VZ_AssetBundleController.DownloadCompleteEvent.Remove(DownloadAseetBundComplete);
        MethodInvoker.Instance.CallAfterFrames(WaitingResetIsDownloadAseetResource, 2);
    }

    private void DownloadAseetBundFail()
    {
        VZ_AssetBundleController.DownloadCompleteEvent.Remove(DownloadAseetBundComplete);
        IsDownloadAseetResource = false;
    }

    private void WaitingResetIsDownloadAseetResource(object[] args) => IsDownloadAseetResource = false;
}
