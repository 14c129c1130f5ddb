namespace Segno.Game;

// Loads the focused level from the menu and opens the view before its run.
public sealed partial class LevelsButtonsController
{
    private const float SongTimeOut = 2;
    private const int FramesToAdCheck = 13;

    /// <summary>
    /// Covers the screen, loads the focused level and opens the view before its run. The caller must have checked that the player may play the level.
    /// </summary>
    public void StartLevel(GameMode gameMode)
    {
        if (CurrentFocusedLevel.OrNull() is not { } level) return;
        LevelsController.INSTANCE.setGameMode(gameMode);
        if (gameMode == GameMode.GameMode_Score) ScoreModeController.Instance.ShowScoreAnim();
        else ScoreModeController.Instance.HideScoreAnim();
        WearUsableSkin();
        if (mainPanel != null) mainPanel.Hide();
        if (bottomBarButtons != null) bottomBarButtons.Hide();
        LoadingPage.Instance?.Show(false);
        if (Controller.Instance is { isInitTutorial: true }) EventsSender.Report(ReportedMoment.FirstRunStarted);
        // Reset the time scale, because a scale of 0 would stop the fade.
        Clock.TimeScale = 1;
        FadeAnimator.Instance?.Show(level.MenuBackgroundInUI, () => Run(Load(level)));
        GameController.Instance.UIState = GameUIState.Loading;
    }

    /// <summary>Closes the skin shop and starts the focused level.</summary>
    public void StartLevelAfterCameraAnim()
    {
        // The menu opens only for a moment before the level starts, so prevent its popups.
        PopupWindowController.SetReturnFlag();
        GameController.Instance.ChangeState(GameState.MENU);
        if (mainPanel != null) mainPanel.Hide();
        if (bottomBarButtons != null) bottomBarButtons.Hide();
        After(0.5f, () => StartLevel(GameMode.GameMode_Normal));
    }

    private static void WearUsableSkin()
    {
        if (LineCustomizationController.Instance is not { } skins) return;
        if ((skins.CurrentSettings == null || !skins.IsUnlocked(skins.CurrentSettings.Type)) && skins.UnlockedHeads.Count > 0)
            skins.SetType(skins.UnlockedHeads[0].Type);
    }

    private IEnumerator Load(LevelBase level)
    {
        ShareImageDownloader.Instance.TryDownload(level, 1);
        // Load the song first, but wait no longer than `SongTimeOut`.
        if (level.LevelSoundtrackObject.OrNull() is { Loaded: false } soundtrack)
        {
            soundtrack.LoadAndPlayMenuMusic(level.LevelInAppName);
            var limit = Clock.RealTime + SongTimeOut;
            yield return Wait.Until(() => soundtrack.Loaded || soundtrack.IsUnreadable || Clock.RealTime > limit);
        }

        // Focus the level again, because the course reads the focused level. A page that opened by itself may have focused another one in the
        // meantime.
        if (!ReferenceEquals(level, CurrentFocusedLevel)) MainPanel.Instance?.ShowLevel(level.LevelInAppName, true);
        level.LoadResources(() => ShowLoaded(level));
    }

    private void ShowLoaded(LevelBase level)
    {
        // Enable the buttons, because the last run may have left them disabled.
        ResurrectionPointsModel.ButtonsEnabled = true;
        LevelsController.INSTANCE.ShowLevel(level, true, GameState.LEVEL_PICK);
        if (CameraHolder.INSTANCE is { } cameras) cameras.PreRenderScene(() => Uncover(level));
        else Uncover(level);
        OnLevelLoaded.Raise(level);
    }

    private void Uncover(LevelBase level)
    {
        foreach (var other in Levels)
            if (other.LevelSoundtrackObject.OrNull() is { } soundtrack && !ReferenceEquals(soundtrack, level.LevelSoundtrackObject))
                soundtrack.StopMenuMusic(true, true);
        Resources.ReleaseUnused();
        GC.Collect();
        FadeAnimator.Instance?.Hide();
        LoadingPage.Instance?.Hide();
        if (Controller.Instance is { isInitTutorial: true } controller)
        {
            controller.isInitTutorial = false;
            if (NewbieGuideController.Instance.IsRunning()) After(0.5f, NewbieGuideController.Instance.RaiseGuideStatus);
            else GameController.Instance.ChangeState(GameState.TUTORIAL);
        }

        MethodInvoker.Instance.CallAfterFrames(CheckLevelStartAd, FramesToAdCheck);
    }

    private void CheckLevelStartAd(object[] args)
    {
        if (CurrentFocusedLevel.OrNull() is not { } level) return;
        var (id, activity) = (level.LevelInAppName, ActivityController.Instance);
        var isOfActivity = activity.IsShowAd(id) && activity.needUnLockNeme != LevelInAppName.Despacito;
        var isConfigured = isShowAds && !LevelUnlockController.Instance.IsUnlockedPermanently(id)
            && LevelConfigController.Instance.GetConfig(id) is { WatchPlaque: true } && FreeSongLevel != id;
        if (isOfActivity || isConfigured) VideoAdManager.Instance.TryShowInterstitialFor(AdsType.SpecialLevelStart, 0, 0);
    }
}
