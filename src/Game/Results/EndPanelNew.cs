using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>
/// The result of a run, in four phases: crowns and percent; the missions, whose rows pay their coins; videos for more of these coins; the ways on. The
/// panel is made anew when a screen that covered the result closes, and continues with the phase that was left.
/// </summary>
public sealed partial class EndPanelNew : UiAnimation
{
    private const float BackButtonDelay = 2;
    private const float SummaryRest = -290;
    private const int FewestScraps = 6;
    private const int MostScraps = 24;

    private LevelBase? level;
    private LevelBase? nextLevel;
    private bool isFirstShow;
    private bool isPerfect;

    /// <summary>Blocks everything but the window of first rewards while missions are paid.</summary>
    [Authored] public CanvasGroup canvasGroupThis { get; set; } = null!;
    [Authored] public LevelStarsPanel levelStarsPanel { get; set; } = null!;
    [Authored] public CurrentPercentProgress percentProgress { get; set; } = null!;
    [Authored] public ParticlesController? particlesController { get; set; }

    /// <summary>Crowns and percent, which come down to the middle once no missions are below them.</summary>
    [Authored] public SceneObject summary { get; set; } = null!;

    /// <summary>The ways on.</summary>
    [Authored] public SceneObject Centre_Back { get; set; } = null!;
    [Authored] public SceneObject repeatButton { get; set; } = null!;
    [Authored] public SceneObject nextLevelButton { get; set; } = null!;
    [Authored] public SceneObject backButton { get; set; } = null!;
    [Authored] public EndpanelPackages endpanelPackages { get; set; } = null!;

    /// <summary>The window that pays for completing a level the first time.</summary>
    [Authored] public SceneObject passEndReward { get; set; } = null!;

    private static EndPanelController Sequence => EndPanelController.Instance;

    private int ActualPercent => level.OrNone()?.PercentInfo?.ActualPercent ?? 0;

    public void OnInitialize()
    {
        level = LevelsController.INSTANCE.CurrentLevel;
        if (nextLevel == null) nextLevel = LevelsController.INSTANCE.FindNextAfterRun();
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
        isPerfect = level.OrNone() is { IsPerfectOnCurrentRun: true } or { IsPerfectReachedBefore: true };
        Sequence.resultPageReadyChanged.Raise(false);
        particlesController.OrNone()?.StopParticles(true);
        if (ActualPercent == 100 || level.OrNone()?.PercentInfo is { ReachedHighScore: true }) Celebrate();
        RefreshRewards(1);
        if (ActualPercent == 100) EventsSender.Report(ReportedMoment.SongFinished);
        EventsSender.Report(ReportedMoment.ResultShown);
        Report(EventsDataNames.Actions.InterfaceDisplay);
    }

    /// <summary>The guided level has no way to the menu, but it has the button that leaves the coins.</summary>
    public void ShowBackButton()
    {
        if (!SceneObject.IsActiveInTree) return;
        share.IsActive = true;
        backButton.IsActive = modeBPanelOpen || !NewbieGuideController.IsInGuideLevel;
    }

    /// <summary>From the coins to the ways on, and from there to the menu.</summary>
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

        if (nextLevel.OrNone() is not { } next) return;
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

    /// <summary>Some levels start by themselves the first time that the player is led to them.</summary>
    public void isJumpLevel(LevelInAppName level)
    {
        if (level is Piano or Beginning or Spring or SpringAwake) LevelsController.INSTANCE.JumpOnce(level);
        else ChestCollectController.Instance.SetCollectType(true);
    }

    /// <summary>The same level once more, if there is energy for it.</summary>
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
        if (LevelsController.INSTANCE.CurrentLevel.OrNone() is not { } current) return;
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
        passEndReward.IsActive = LevelPassRewardController.Instance.passRewardPending && ActualPercent > 99;
    }

    protected override void OnDestroyed()
    {
        levelStarsPanel.StopIncreasedStarsAnimation();
        CoinsController.Instance.PayOwedMissions();
        base.OnDestroyed();
    }

    // The crowns of a perfect level have one sound together, the others one each.
    private void CrownLands(int index)
    {
        if (!isFirstShow) return;
        if (!isPerfect) GuiSoundManager.Instance?.PlaySound(GuiSoundType.CrownCollected1 + index);
        else if (index == 0) levelStarsPanel.PlayCrownSound();
    }

    private static void Report(string action) =>
        EventsSender.ReviveInterfaceReport(LevelsButtonsController.FocusedLevel, action, EventsDataNames.Revive.EndingPanel, false);

    // As much confetti as the run was long.
    private void Celebrate()
    {
        if (particlesController == null) return;
        foreach (var scraps in particlesController.SceneObject.FindAll<ParticleSystem>())
            scraps.Bursts = [new(RunSummary.CountSeconds, Math.Max(MostScraps * ActualPercent / 100, FewestScraps))];
        particlesController.PlayParticles();
    }

    private static void LeaveToMenu(Action? then = null) => FadeAnimator.ChangeScreen(
        () =>
        {
            GameController.Instance.ChangeState(GameState.MENU, UiAnimationStateChangeSettings.BehindFade);
            then?.Invoke();
        },
        LevelsButtonsController.FocusedLevel.OrNone()?.MenuBackgroundInUI ?? Color.Black);

    // A run for music notes leads back to where they are spent.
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
        if (backButton.IsActiveInTree) backButton.Get<BackButton>()!.AddCallback();
        endpanelPackages.Refresh(false);
        RefreshNextOrRepeatButton();
        Centre_Back.IsActive = true;
        if (isFirstShow && seasonGems != null) seasonGems.ShowVideoContent();
        Sequence.resultPageReadyChanged.Raise(true);
    }

    private void RefreshNextOrRepeatButton()
    {
        var leadsOn = ActualPercent == 100 && nextLevel.OrNone() is { } next && next.LevelInAppName is not (ComingSoon or ScoreMode or Intro);
        nextLevelButton.IsActive = leadsOn;
        repeatButton.IsActive = !leadsOn;
        if (!leadsOn) return;
        var isOpen = LevelsButtonsController.CanPlay(nextLevel!.LevelInAppName);
        nextLevelButton.Child("Row")!.Find<Image>()!.Sprite = UiKit.Picture(isOpen ? UiKit.Onward : Icon.Lock);
        NewbieGuideController.Instance.SetStep(nextLevelButton, GuideEnum.Guide_NextLevel);
        CheckCompleteChallengeButtonShow();
    }
}
