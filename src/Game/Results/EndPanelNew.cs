using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>
/// The result of a run: the crowns and the percentage, the missions with their coins, videos for more coins, and finally the buttons that continue.
/// </summary>
public sealed partial class EndPanelNew : UiAnimation
{
    private const float BackButtonDelay = 2;
    private const float SummaryRest = -132;
    private const int FewestScraps = 6;
    private const int MaxScraps = 24;

    private LevelBase? level;
    private LevelBase? nextLevel;
    private bool isFirstShow;
    private bool isPerfect;

    /// <summary>Can block the buttons of the page, but not those of the window with the first rewards.</summary>
    [Authored] public CanvasGroup canvasGroupThis { get; set; } = null!;
    [Authored] public LevelStarsPanel levelStarsPanel { get; set; } = null!;
    [Authored] public CurrentPercentProgress percentProgress { get; set; } = null!;
    [Authored] public ParticlesController? particlesController { get; set; }

    /// <summary>The sheet with the crowns and the percentage. It moves down when the buttons that continue appear.</summary>
    [Authored] public SceneObject summary { get; set; } = null!;

    /// <summary>Contains the offers and the buttons that continue, but not the back button.</summary>
    [Authored] public SceneObject Centre_Back { get; set; } = null!;
    [Authored] public SceneObject repeatButton { get; set; } = null!;
    [Authored] public SceneObject nextLevelButton { get; set; } = null!;
    [Authored] public SceneObject backButton { get; set; } = null!;
    [Authored] public EndpanelPackages endpanelPackages { get; set; } = null!;

    /// <summary>The window with the rewards for the first completion of a level.</summary>
    [Authored] public SceneObject passEndReward { get; set; } = null!;

    private static EndPanelController Sequence => EndPanelController.Instance;

    private int ActualPercent => level.OrNull()?.PercentInfo?.ActualPercent ?? 0;

    // Whether the run has earned the rewards for the first completion of the level, and they were not shown yet.
    private bool HasFirstRewards => level.OrNull() is { } played && ActualPercent > 99
        && LevelPassRewardController.Instance is { passRewardPending: true } rewards && rewards.FindReward((int)played.LevelInAppName) is not null;

    public void OnInitialize()
    {
        level = LevelsController.INSTANCE.CurrentLevel;
        if (nextLevel == null) nextLevel = LevelStarter.FindNextAfterRun();
        fragmentVideoInterval = SongEventOffer.ReadInterval(fragmentVideoInterval);
        Centre.IsActive = Centre_Back.IsActive = repeatButton.IsActive = nextLevelButton.IsActive = backButton.IsActive = share.IsActive = false;
        levelStarsPanel.RefreshView(level);
        percentProgress.Refresh();
        percentProgress.RefreshDropWaterPercent();
        if (Sequence.RewardsShown)
        {
            if (CanMultiply) OpenSlider();
            else GoToBackWindow();
            ShowBackButton();
            return;
        }

        Sequence.MarkRewardsShown();
        RunSummary.CountUp(percentProgress, ActualPercent);
        isFirstShow = true;
        isPerfect = level.OrNull() is { IsPerfectOnCurrentRun: true } or { IsPerfectReachedBefore: true };
        Sequence.resultPageReadyChanged.Raise(false);
        particlesController.OrNull()?.StopParticles(true);
        if (ActualPercent == 100 || level.OrNull()?.PercentInfo is { ReachedHighScore: true }) Celebrate();
        RefreshRewards(1);
        if (ActualPercent == 100) EventsSender.Report(ReportedMoment.SongFinished);
        EventsSender.Report(ReportedMoment.ResultShown);
        Report(EventsDataNames.Actions.InterfaceDisplay);
    }

    /// <summary>Shows the back button. In the guided level, the button stays hidden when it would lead to the menu.</summary>
    public void ShowBackButton()
    {
        if (!SceneObject.IsActiveInTree) return;
        share.IsActive = true;
        backButton.IsActive = modeBPanelOpen || !NewbieGuideController.IsInGuideLevel;
        backPlace.IsActive = false;
    }

    /// <summary>Handles a press of the back button, which also closes the offer of more coins.</summary>
    public void OnClickBack()
    {
        AnniversaryEventController.Instance.currentItemId = -1;
        if (ReturnToNotes() || !backButton.IsActiveInTree) return;
        if (modeBPanelOpen)
        {
            LeaveSlider();
            return;
        }

        if (Towers.InTowerRun)
        {
            LeaveTower();
            return;
        }

        endpanelPackages.HideAds();
        LeaveToMenu(ActivityController.Instance.ShowOLDLevels);
        ChestCollectController.Instance.SetCollectType(true);
        Report(EventsDataNames.Actions.EndPanelCloseButtonClick);
    }

    public void GetNextLevelButton()
    {
        AnniversaryEventController.Instance.currentItemId = -1;
        if (ReturnToNotes()) return;
        if (Towers.InTowerRun)
        {
            EnterNextTowerLevel();
            return;
        }

        if (nextLevel.OrNull() is not { } next) return;
        LevelUnlockController.Instance.ClearNewlyUnlocked();
        LevelsButtonsController.Instance?.ShowLevel(next);
        ActivityController.Instance.OLDLevelClear();
        LeaveToMenu();
        isJumpLevel(next.LevelInAppName);
        Report(EventsDataNames.Actions.EndPanelNextLevelClick);
        var guide = NewbieGuideController.Instance;
        if (guide.IsCurrentStepNextLevel()) guide.SetStep(null, GuideEnum.Guide_All_Finish);
        NewbieGuideController.Report(ReportedMoment.GuideNextLevelPressed);
    }

    public void OnClickShare() => ShareController.Instance.Share();

    /// <summary>
    /// Makes the next return to the menu start the focused level, if `level` is one of four early levels. Works only once for each of them.
    /// </summary>
    public void isJumpLevel(LevelInAppName level)
    {
        if (level is Piano or Beginning or Spring or SpringAwake) LevelStarter.Instance.JumpOnce(level);
        else ChestCollectController.Instance.SetCollectType(true);
    }

    /// <summary>Shows the same level again for another run. If the player has no energy, opens a screen that offers some.</summary>
    public void RepeatLevelWithoutSkinPicker()
    {
        if (!EnergyController.HasEnergy)
        {
            GameController.Instance.ChangeState(EnergyRestoreNewController.Instance.OfferState);
            return;
        }

        RepeatLevel();
        SpecialGemsHelper.Instance?.OpenAllSpecialGems();
    }

    public void RepeatLevel()
    {
        if (LevelsController.INSTANCE.CurrentLevel.OrNull() is not { } current) return;
        PlayAgain(current);
        Report(EventsDataNames.Actions.EndPanelRetryPlayClick);
    }

    internal static void PlayAgain(LevelBase level, GameState from = GameState.LEVEL_PICK)
    {
        VideoAdManager.Instance.PendingInterstitials.Clear();
        LevelsController.INSTANCE.ShowLevel(level, true, from);
        ResurrectionPointsModel.ButtonsEnabled = false;
        StartAnimation.Instance?.PlayAnimationUp();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (LevelsController.IsScoreMode)
        {
            GameController.Instance.ChangeState(GameState.END_SCOREMODE_PANEL);
            return;
        }

        Listen(doubleRewardsVideoNewRewardAdd.OnVideoWatchSucces, OnStepVideoWatched);
        if (doubleRewardsVideoController != null) Listen(doubleRewardsVideoController.OnVideoWatchSucces, WaiteToModeA_AddCount);
        OnInitialize();
        passEndReward.IsActive = HasFirstRewards;
    }

    protected override void OnDestroyed()
    {
        levelStarsPanel.StopIncreasedStarsAnimation();
        CoinsController.Instance.PayOwedMissions();
        base.OnDestroyed();
    }

    // Plays one sound for all crowns, and only if the player has ever completed the level perfectly.
    private void FirstCrownLands()
    {
        if (isFirstShow && isPerfect) levelStarsPanel.PlayCrownSound();
    }

    private static void Report(string action) =>
        EventsSender.ReviveInterfaceReport(LevelsButtonsController.FocusedLevel, action, EventsDataNames.Revive.EndingPanel, false);

    // Starts the confetti. A long run gets more of it than a very short one.
    private void Celebrate()
    {
        if (particlesController == null) return;
        foreach (var scraps in particlesController.SceneObject.FindAll<ParticleSystem>())
            scraps.Bursts = [new(RunSummary.CountSeconds, Math.Max(MaxScraps * ActualPercent / 100, FewestScraps))];
        particlesController.PlayParticles();
    }

    private static void LeaveToMenu(Action? then = null) => FadeAnimator.ChangeScreen(
        () =>
        {
            GameController.Instance.ChangeState(GameState.MENU, UiAnimationStateChangeSettings.BehindFade);
            then?.Invoke();
        },
        LevelsButtonsController.FocusedLevel.OrNull()?.MenuBackgroundInUI ?? Color.Black);

    // If the run was started for music notes, opens the page of the note event. Otherwise, returns false.
    internal static bool ReturnToNotes()
    {
        var notes = MusicNoteActivityManager.Instance;
        if (!notes.isPlayingActivityLevel) return false;
        notes.isPlayingActivityLevel = false;
        GameController.Instance.ChangeState(GameState.MusicialActPanel);
        return true;
    }

    private void GoToBackWindow()
    {
        if (Sequence.modeBAvailable && !NewbieGuideController.IsInGuideLevel) EventsSender.Report(ReportedMoment.BoxSeenAtResult);
        Sequence.modeBAvailable = modeBPanelOpen = Centre.IsActive = false;
        Tween.AnchoredPosition(this, summary.RectTransform, new(0, SummaryRest), Style.Slow).SetEase(Style.Landing);
        if (Towers.InTowerRun) NameBack("Tower of songs", Icon.Tower);
        else NameBack("Menu", Icon.Home);
        backButton.IsActive &= !NewbieGuideController.IsInGuideLevel;
        backPlace.IsActive = !backButton.IsActive && !NewbieGuideController.IsInGuideLevel && !Towers.InTowerRun;
        if (backButton.IsActiveInTree) backButton.Get<BackButton>()!.AddCallback();
        endpanelPackages.Refresh(false);
        RefreshNextOrRepeatButton();
        Centre_Back.IsActive = true;
        if (isFirstShow && seasonGems != null) seasonGems.ShowVideoContent();
        Sequence.resultPageReadyChanged.Raise(true);
    }

    private void RefreshNextOrRepeatButton()
    {
        var leadsOn = ActualPercent == 100 && nextLevel.OrNull() is { } next && next.LevelInAppName is not (ComingSoon or ScoreMode);
        nextLevelButton.IsActive = leadsOn;
        repeatButton.IsActive = !leadsOn;
        if (!leadsOn) return;
        // In the tower, the button starts the next song of the tower, which needs no unlock.
        var isOpen = Towers.InTowerRun || LevelsButtonsController.CanPlay(nextLevel!.LevelInAppName);
        nextLevelButton.Child("Row")!.Find<Image>()!.Sprite = UiKit.Picture(isOpen ? UiKit.Onward : Icon.Lock);
        NewbieGuideController.Instance.SetStep(nextLevelButton, GuideEnum.Guide_NextLevel);
        CheckCompleteChallengeButtonShow();
    }
}
