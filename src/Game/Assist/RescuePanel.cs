/*
 * Runs the countdown of the revive screen and the ways to leave it. OnEnable draws the offer and
 * starts the countdown, Update advances it in real time, and once it exceeds timerBound, Cancel
 * gives up the run. StartCounting and StopCounting set isCounting and isCountdownArmed together; a
 * pause clears just the first, so that the countdown can start afresh on return. The offer code of
 * this class stops the countdown before a payment and starts it again when it falls back to coins.
 * Both sides share rescueType, by which clicks are reported.
 */
namespace Segno.Game;

/// <summary>The screen that offers to continue a failed run from the last checkpoint.</summary>
public sealed partial class RescuePanel : UiAnimation
{
    private const float CloseButtonDelay = 2;

    // The countdown ignores frames that last longer than this, in seconds, because the screen did not react meanwhile.
    private const float MaxCountedFrame = 0.1f;

    private float countdownElapsed;
    /// <summary>
    /// The number now in timerText, kept so that the text is set only when it changes.
    /// </summary>
    private int shownSeconds;
    private bool isCounting;

    // Whether a pause restarts the countdown.
    private bool isCountdownArmed;
    private bool leaveWindowShown;

    [Authored] public SceneObject Timer { get; set; } = null!;
    [Authored] public Text timerText { get; set; } = null!;
    [Authored] public Image timerCircle { get; set; } = null!;
    [Authored] public SceneObject CancelButton { get; set; } = null!;
    [Authored] public CurrentPercentProgress percentProgress { get; set; } = null!;
    [Authored] public LevelNameHolder levelNameHolder { get; set; } = null!;
    [Authored] public PassItem passItem { get; set; } = null!;
    [Authored] public SceneObject leaveReviveWindow { get; set; } = null!;

    /// <summary>The content of the screen. It is hidden while a window asks whether to leave.</summary>
    [Authored] public SceneObject Group { get; set; } = null!;

    private static LevelBase? CurrentLevel => LevelsController.INSTANCE.CurrentLevel;

    /// <summary>
    /// When a condition fails, the countdown stands still and later goes on from the same value. In
    /// a guide level it therefore does not run out.
    /// </summary>
    private bool CountsNow =>
        isCounting && !NewbieGuideController.IsInGuideLevel && GameController.Instance.CurrentState == GameState.RESCUE
            && Clock.RealFrameTime < MaxCountedFrame
        && LoadingPage.Instance is not { isLoadingOpening: true } && !VideoAdManager.Instance.IsVideoPlaying();

    public void StartCounting()
    {
        countdownElapsed = 0;
        isCountdownArmed = isCounting = true;
        ShowTimeLeft();
        RefreshMessage();
    }

    /// <summary>
    /// Clearing isCountdownArmed as well keeps OnGamePaused from starting the countdown again after
    /// a pause during a payment or video.
    /// </summary>
    public void StopCounting() => isCountdownArmed = isCounting = false;

    public void ShowCanceButton() => CancelButton.IsActive = !NewbieGuideController.IsInGuideLevel;

    /// <summary>Leaves the screen. If the player would lose rewards by leaving, the first call only shows these rewards.</summary>
    public void Cancel()
    {
        StopCounting();
        // With special items at stake, the first call stops here, with the countdown off, until
        // the player answers. The next call finds leaveWindowShown set, clears the items and
        // leaves.
        if (LevelPassRewardController.Instance.HasSpecialItems && !leaveWindowShown)
        {
            leaveWindowShown = true;
            ShowLeaveWindow(true);
            return;
        }

        LevelPassRewardController.Instance.ClearSpecialItems();
        if (GameController.Instance.CurrentState == GameState.RESCUE)
        {
            EventsSender.AidsReport(CurrentLevel);
            GameController.Instance.ChangeState(GameState.GAME_OVER);
        }

        // The values 0 to 3 are HEART, VIDEO, COINS and HEART_INFINITE, so GETENERY (4) and NONE
        // (5) send no report.
        if (rescueType <= RescueType.HEART_INFINITE) Report(EventsDataNames.Actions.CloseClicked, PageOf(rescueType));
        rescueType = RescueType.NONE;
    }

    /// <summary>Closes the question whether to leave. If the player has hearts or unlimited revives, also tries to continue the run.</summary>
    public void OnButtonGoGame()
    {
        EventsSender.ReviveInterfaceReport(CurrentLevel, "19", "11", false);
        ShowLeaveWindow(false);
        if (Hearts.IsInfiniteMode || Hearts.Hearts > 0 || LevelPassRewardController.Instance.specialHearts > 0) StartFromLastCheckpoint();
    }

    public void OnCloseLeaveReviveWindow()
    {
        ShowLeaveWindow(false);
        StartCounting();
    }

    protected override void OnCreated()
    {
        RescuePanelLocator.Instance.Enter(this);
        Listen(OnShow, OnPanelShown);
        base.OnCreated();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // If the settings arrive after the countdown has started, it goes on with the new
        // timerBound, which is read in each counted frame.
        PluginManager.WhenReady(LoadRemoteSettings);
        percentProgress.Refresh();
        levelNameHolder.Refresh();
        if (GameController.Instance.CurrentState == GameState.LAUNCH) return;
        RefreshButtons();
        StartCounting();
    }

    protected override void OnStarted()
    {
        Listen(GameController.Instance.Paused, OnGamePaused);
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        rescueType = RescueType.NONE;
        EventsSender.Report(ReportedMoment.RescueOffered);
        base.OnStarted();
        NewbieGuideController.Report(ReportedMoment.GuideRescueOffered);

        var passRewards = LevelPassRewardController.Instance;
        passItem.SceneObject.IsActive = passRewards.passRewardPending;
        if (passRewards.passRewardPending && CurrentLevel.OrNull() is { } level) passItem.init(passRewards.FindReward((int)level.LevelInAppName));
    }

    protected override void Update()
    {
        base.Update();
        if (!CountsNow) return;
        countdownElapsed += Clock.RealFrameTime;
        if (countdownElapsed > timerBound)
        {
            Cancel();
            return;
        }

        ShowTimeLeft();
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        PlaceMessage();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // While this flag is set, ShowOffer and ShowCoinsOffer report no display, so clearing it
        // here lets the next opening be reported.
        isReturnFromBG = false;
        StopCounting();
    }

    private void ShowTimeLeft()
    {
        // With a bound of 8 and 2.3 seconds elapsed, 5.7 are left: the circle is filled to 0.7125
        // and the text rounds up to 6, so 0 does not show while time remains.
        var left = timerBound - countdownElapsed;
        timerCircle.FillAmount = left / timerBound;
        var seconds = (int)MathF.Ceiling(left);
        if (shownSeconds == seconds) return;
        shownSeconds = seconds;
        timerText.Content = seconds.ToString();
    }

    private void ShowLeaveWindow(bool isShown)
    {
        leaveReviveWindow.IsActive = isShown;
        Group.IsActive = !isShown;
    }

    private void OnPanelShown()
    {
        CancelButton.IsActive = false;
        After(CloseButtonDelay, ShowCanceButton);
        RefreshScoreBlock();
    }

    private void OnGamePaused(bool paused)
    {
        // The pause itself clears isCounting, so isCountdownArmed tells whether to go on. A player
        // who pauses with 3 of 8 seconds left gets all 8 again.
        if (!isCountdownArmed) return;
        countdownElapsed = 0;
        isCounting = !paused;
        RefreshMessage();
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state is GameState.MENU or GameState.GAME_OVER or GameState.SCORE_PANEL or GameState.END_SCOREMODE_PANEL) rescueType = RescueType.NONE;
    }
}
