using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>Starts levels: after a press of the play button, which usually costs energy, and automatically after a result or an event.</summary>
public sealed class LevelStarter : Component
{
    private const int PercentForStartPoints = 30;

    private bool isJumpToLevel;
    private bool offersStartPoints;

    public static LevelStarter Instance => SceneSingleton<LevelStarter>.Instance ?? new SceneObject("LevelStarter").Add<LevelStarter>();

    /// <summary>Whether the next completed download starts a level automatically.</summary>
    public bool IsDownloadAseetResource { get; private set; }

    /// <summary>Whether an unlocked level still has to be announced to the player.</summary>
    public static bool CanShow => LevelUnlockController.Instance.GetLastNewlyUnlockedLevel() != null;

    /// <summary>Starts a run of the current level, which usually costs energy. If the player has too little, opens a screen that offers energy.</summary>
    public static void PlayLevel(LevelsController levels)
    {
        if (levels.CurrentLevel.OrNull() is not { CanStart: true } level) return;
        var guide = NewbieGuideController.Instance;
        var isFree = guide.IsGuideLevel(level.LevelInAppName) && guide.IsFreePlayActive();
        if (EnergyController.Instance?.ConsumeEnergy(isFree) != false) level.StartLevel();
        else GameController.Instance.ChangeState(EnergyRestoreNewController.Instance.OfferState);
    }

    /// <summary>If `value` is true, the next return to the menu starts the selected level.</summary>
    public void setJumpToLevel(bool value) => isJumpToLevel = value;

    public bool GetJumpToLevelState() => isJumpToLevel;

    public void jumpToLevel() => Run(LoadLevel());

    /// <summary>Returns to the menu with `level` selected.</summary>
    public void JumpLevel(LevelInAppName level)
    {
        LevelUnlockController.Instance.ClearNewlyUnlocked();
        if (LevelsController.INSTANCE.Level(level).OrNull() is { } target) LevelsButtonsController.Instance?.ShowLevel(target);
        ActivityController.Instance.OLDLevelClear();
        if (LevelsController.FocusedOrCurrentLevel.OrNull() is { } focused) FadeAnimator.Instance?.Show(focused.MenuBackgroundInUI, SetGameStateNextLevel);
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
    internal static LevelBase? FindNextAfterRun() => LevelsButtonsController.FocusedLevel.OrNull() is { IsRunCompleted: true } focused
        ? LevelsController.INSTANCE.Levels.SkipWhile(other => other != focused).Skip(1).FirstOrDefault(static other => other.CanShowHiddenLevel)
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

    protected override void Awake()
    {
        SceneSingleton<LevelStarter>.Register(this);
        PopupWindowController.RegisterHandler(PopupWindowType.GetLevel, ShowGetUnlockedLevel, []);
        Listen(GameController.Instance.StateChanged, StateChanged);
        Listen(LevelsController.Opening, level =>
        {
            offersStartPoints = OffersStartPoints(level);
            if (offersStartPoints) ResurrectionPointPlane.IsEndShow = false;
        });
        Listen(LevelsController.Opened, _ =>
        {
            if (!offersStartPoints) CharactersBar.Instance?.ChangeStateUI(false);
        });
        Listen(LevelBase.Preparing, EndTemporaryUnlock);
        Listen(LevelBase.LoadingFailed, ReturnToMenu);
    }

    private static bool ShowGetUnlockedLevel(object[] args) => CanShow && PopupWindowController.Open(GameState.LEVELUNLOCKED_PANEL);

    private static bool OffersStartPoints(LevelBase level)
    {
        if (ActivityController.IsBeginner) return false;
        var key = ResurrectionPointsModel.KeyOf(level);
        if (level.Percent >= PercentForStartPoints) ResurrectionPointsModel.Instance.SaveIsSavePoint(key);
        return ResurrectionPointsModel.Instance.IsSavePoint(key) == 1
            && (ActivityController.Instance.needUnLockNeme != level.LevelInAppName || LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName));
    }

    private static void EndTemporaryUnlock(LevelBase level)
    {
        var id = level.LevelInAppName;
        var isOver = Controller.Instance is { IsOpenTemporaryUnlock: 1 } controller
            ? controller.TempLevelNames.Contains(id)
            : ActivityController.Instance.needUnLockNeme == id;
        if (isOver) LevelUnlockController.Instance.EndTemporaryUnlock(id);
    }

    // Returns to the menu after a level could not be loaded. If a run was already waiting for the content, the player also gets one energy.
    private static void ReturnToMenu()
    {
        if (GameController.Instance.CurrentState == GameState.GAMEPLAY) EnergyController.Instance?.AddEnergy(1);
        FadeAnimator.Instance?.Hide();
        LoadingPage.Instance?.Hide();
        GameController.Instance.ChangeState(GameState.MENU);
        LevelsButtonsController.Instance?.mainPanel.OrNull()?.Show();
        LevelsButtonsController.Instance?.bottomBarButtons.OrNull()?.Show();
        MessageBox.Instance.Show(Translator.GetString("Error download"), null);
    }

    // Starts the selected level after a return to the menu, if a result or an event has asked for that.
    private void StateChanged(GameState state, object[] args)
    {
        if (state is GameState.MENU or GameState.SCORE_PANEL && isJumpToLevel) jumpToLevel();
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
