/*
 * Runs a result screen that stays in the scene and is filled again for each run. The flag isReset
 * drives the cycle: a change to LEVEL_PICK, MENU or TAP_TO_PLAY clears the screen and sets it, and
 * the next showing of endView fills the screen and unsets it. After filling, the game moves on to
 * the score mode panel, a hint offer, the retry panel or the end of the song. RefreshRewards
 * separately shows the completed missions, whose coins can be paid once more for a video, and then
 * the banners.
 */
using System.Globalization;
using static Segno.Game.EventsDataNames;
using static Segno.Game.GameState;

namespace Segno.Game;

/// <summary>A result screen that is reused for each run. Not used by the game, which shows <see cref="EndPanelNew"/>.</summary>
public sealed class EndingPanel : Component
{
    /// <summary>
    /// Stored for a level when a run of it reaches 100 percent.
    /// </summary>
    private const int UnlockTipSeen = 2;

    /// <summary>Raised when the screen has been filled with the result of a run.</summary>
    public static Signal onGameOverShow = new();

    /// <summary>
    /// Start passes this value to SongEventOffer.ReadInterval and keeps the answer. With -1 the
    /// offer never opens.
    /// </summary>
    private int fragmentVideoInterval = 2;
    private int fragmentVideoCounter;

    // Whether the screen was reset after the last run, and has to be filled when it opens again.
    private bool isReset;

    [Authored] public UiAnimation endView = null!;
    [Authored] public LevelStarsPanel starsPanel = null!;
    [Authored] public CurrentPercentProgress percentProgress = null!;
    [Authored] public UiAnimation rewardContent = null!;
    [Authored] public TextTranslator? rewardTitle;
    [Authored] public Color rewardCountColor = Style.Coin;
    [Authored] public MissionRows missionSlots = null!;
    [Authored] public ParticlesController? particlesController;
    [Authored] public EndingPanelBannerButtonsController bannerButtons = null!;
    [Authored] public UiAnimation bottomButtons = null!;
    [Authored] public UiAnimation doubleRewardsButtons = null!;

    /// <summary>Opens when the player presses the back button, and offers to double the reward. A second press rejects the offer.</summary>
    [Authored] public UiAnimation doubleRewardsPopUp = null!;
    [Authored] public Text doubleRewardsText = null!;
    [Authored] public WatchVideoBtn doubleRewardsVideoController = null!;
    [Authored] public Transform doubleRewardsAnimPos = null!;
    [Authored] public Button? shareButton;

    /// <summary>Shows the image that the player can share.</summary>
    [Authored] public TextureImage? shareRawImages;
    [Authored] public AnimContainer? shareImageAnim;
    [Authored] public SceneObject? fragmentVideObj;
    [Authored] public Transform? fragmentlightTrans;
    [Authored] public Image[] ActivityEndPanelDebrisImage = [];
    [Authored] public Text[] ActivityEndingText = [];

    private static LevelBase? Level => LevelsController.INSTANCE.CurrentLevel;

    private static EndPanelController Sequence => EndPanelController.Instance;

    private static ActivityController Activity => ActivityController.Instance;

    /// <summary>Shows the missions of the run. If none is complete, shows the banners instead.</summary>
    public void RefreshRewards(float delay)
    {
        if (Level.OrNull() is not { } level) return;
        // Cleared first, so that a run without completed missions leaves 0 instead of the amount
        // of an earlier run.
        LevelsController.INSTANCE.setCurrentGetDiamondNum(0);
        CoinsController.Instance.GetMissionsParams(level, out var done, out _, out var open);
        // The sum is kept in the sequence as well as shown here. Missions worth 50 and 100 give
        // 150, and the offer reads "+150".
        var rewardTotal = Sequence.baseCoins = done.Sum(static mission => mission.reward);
        if (done.Count == 0)
        {
            bannerButtons.RefreshButtons(delay);
            return;
        }

        rewardContent.Delay = delay;
        rewardContent.Show();
        // Exactly one of the two button groups is visible: the one that offers to double the
        // reward needs a ready video.
        var offersVideo = VideoAdManager.Instance.RewardVideoReadyAtStart;
        (offersVideo ? doubleRewardsButtons : bottomButtons).ShowNow();
        (offersVideo ? bottomButtons : doubleRewardsButtons).HideNow();
        EventsSender.FirstTimeLevelCompleted(level, Actions.UIShow);
        // Both callbacks lead to the banners, which take the place of the rewards.
        missionSlots.Play(delay, done, open, HideRewardsShowBanners, HideRewardsShowBanners);
        var total = rewardTotal.ToString("N0", CultureInfo.CurrentCulture);
        rewardTitle.OrNull()?.Refresh($"<b>{GameUtils.ColorText(rewardCountColor, total)}</b>");
        doubleRewardsText.Content = $"+{total}";
        LevelsController.INSTANCE.setCurrentGetDiamondNum(rewardTotal);
    }

    public void ClickedVideoForDoubleRewards()
    {
        EventsSender.FirstTimeLevelCompleted(Level, Actions.ButtonClicked);
        // Pays nothing yet; the coins follow in OnDoubleRewardsVideoWatched once the video has
        // been watched.
        doubleRewardsVideoController.WatchVideo();
    }

    public void ClickedBackDoubleRewards()
    {
        if (doubleRewardsPopUp.IsShowed)
        {
            CloseDoubleRewards();
            return;
        }

        // CloseDoubleRewards brings the counters back, so each way out of the offer has to go
        // through it.
        CountersController.Instance?.HideAndSaveCounters(true);
        doubleRewardsPopUp.Show();
    }

    /// <summary>Offers a piece of the event's song for a video, at most once in `fragmentVideoInterval` results.</summary>
    public void showFragmentVideo()
    {
        var marks = VideoAdManager.Instance.PendingInterstitials;
        // Must be read before Clear empties the same collection. A pending interstitial holds back
        // the offer for this result only.
        var isHeldBack = marks.Count > 0;
        marks.Clear();
        // The order of the conditions matters: the counter rises only if nothing is held back and
        // the event is running. With an interval of 2, the first call counts to 1 and returns; the
        // second reaches 2, starts again from 0 and opens the offer. An interval of 1 opens it on
        // each counted call.
        if (isHeldBack || !SongEventOffer.IsRunning || ++fragmentVideoCounter < fragmentVideoInterval || fragmentVideoInterval == -1) return;
        fragmentVideoCounter = 0;
        if (fragmentVideObj != null) SongEventOffer.Open(fragmentVideObj);
    }

    public void AddDebris()
    {
        // The offer stays open unless AddPiece returns true.
        if (SongEventOffer.AddPiece()) ClickHideFragmentVideo();
    }

    public void ClickHideFragmentVideo() => SongEventOffer.Close(fragmentVideObj, fragmentlightTrans);

    protected override void OnEnable()
    {
        percentProgress.Refresh();
        percentProgress.RefreshDropWaterPercent();
        // The images and texts below belong to the song event, so they are left alone while it is
        // not running.
        if (!SongEventOffer.IsRunning) return;
        if (ActivityEndPanelDebrisImage.Length > 0) Activity.ActivityRefreshUI(ActivityEndPanelDebrisImage, UIState.ENDING);
        if (ActivityEndingText.Length > 0) Activity.ActivityRefreshlocalization(ActivityEndingText, UIState.ENDING);
    }

    protected override void Start()
    {
        Listen(endView.OnShow, OnEndViewShown);
        Listen(endView.OnHide, OnEndViewHidden);
        Listen(doubleRewardsVideoController.OnVideoWatchSucces, OnDoubleRewardsVideoWatched);
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        fragmentVideoInterval = SongEventOffer.ReadInterval(fragmentVideoInterval);
        if (shareButton != null) Listen(shareButton.Clicked, ShareController.Instance.Share);
    }

    private void OnEndViewShown()
    {
        // The view can be shown again for the same run, for instance after being hidden. It then
        // keeps its content and only the report is sent.
        if (!isReset)
        {
            EventsSender.Report(ReportedMoment.ResultShown);
            return;
        }

        // Unset before the state changes below, because OnGameStateChanged ignores changes while
        // the flag is set.
        isReset = false;
        ShareController.Instance.RegisterSharePreview(shareImageAnim, shareRawImages, previewFirst: false);
        if (shareButton != null) shareButton.SceneObject.IsActive = !AdsPlaybackController.Instance.IsChannelCn();
        if (Level.OrNull() is not { } level) return;
        percentProgress.Refresh();
        starsPanel.RefreshView(level);
        if (level.IsPerfectOnCurrentRun || level.IsPerfectReachedBefore) starsPanel.PlayCrownSound();
        starsPanel.SceneObject.IsActive = true;
        // Stops the particles of an earlier result, so that they play only for a finished song or
        // a new high score.
        particlesController.OrNull()?.StopParticles(true);
        var isAtEnd = level.PercentInfo.ActualPercent == 100;
        if (isAtEnd || level.PercentInfo.ReachedHighScore) particlesController.OrNull()?.PlayParticles();
        // Score mode has its own panel and skips the rest. Otherwise, if the hint offer defers the
        // retry state, ContinueAfterRun must not run, since it would change the state itself.
        if (LevelsController.IsScoreMode) GameController.Instance.ChangeState(END_SCOREMODE_PANEL);
        else if (!LevelStartHintRescueModel.Instance.DeferStateForHintOffer(RETTRY_PLAY_GAMEPANEL)) ContinueAfterRun(level, isAtEnd);
        // Raised on each of these paths, but not if there is no current level.
        onGameOverShow.Raise();
    }

    private void ContinueAfterRun(LevelBase level, bool isAtEnd)
    {
        // Only exactly 100 percent counts as the end; a run that stopped at 99 goes to the retry
        // panel, and the song piece is offered half a second later.
        if (!isAtEnd)
        {
            GameController.Instance.ChangeState(RETTRY_PLAY_GAMEPANEL);
            After(0.5f, showFragmentVideo);
            return;
        }

        EventsSender.ReviveInterfaceReport(LevelsButtonsController.FocusedLevel, Actions.InterfaceDisplay, Revive.EndingPanel, false);
        // The key is separate for each level, as it ends with the level's name.
        PlayerDataStore.Instance.SetInt("RP_SHOWUNLOCKCOUNT" + level.Name, UnlockTipSeen);
        After(0, showFragmentVideo);
        EventsSender.Report(ReportedMoment.SongFinished);
    }

    private void OnEndViewHidden()
    {
        // In the LAUNCH state the particles, stars and progress are left as they are.
        if (GameController.Instance.CurrentState == LAUNCH) return;
        particlesController.OrNull()?.StopParticles(true);
        starsPanel.StopIncreasedStarsAnimation();
        percentProgress.Hide();
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (isReset) return;
        // Runs on each state change until the reset, even on those that keep the result.
        missionSlots.Hurry();
        if (state is not (LEVEL_PICK or MENU or TAP_TO_PLAY)) return;
        // From here on, further state changes are ignored until the view has been filled again.
        isReset = true;
        bannerButtons.HideButtons();
        bottomButtons.ShowNow();
        rewardContent.HideNow();
        doubleRewardsButtons.HideNow();
        doubleRewardsPopUp.HideNow();
        missionSlots.Clear();
    }

    private void HideRewardsShowBanners()
    {
        rewardContent.Hide();
        bannerButtons.RefreshButtons(0);
    }

    private void OnDoubleRewardsVideoWatched()
    {
        // PayBaseAgain returns the number of coins that fly from the button's position to the
        // counter.
        Rewards.Fly(LuckyBoxController.Reward.COINS, Sequence.PayBaseAgain(), doubleRewardsAnimPos.Position);
        CloseDoubleRewards();
    }

    private void CloseDoubleRewards()
    {
        // Shared by the second back press and the watched video: restores the counters, then
        // replaces the offer with the normal buttons.
        CountersController.Instance?.ShowSavedCounetrs(false);
        doubleRewardsPopUp.Hide();
        doubleRewardsButtons.Hide();
        bottomButtons.Show();
    }
}
