using static Segno.Game.EventsDataNames.Actions;

namespace Segno.Game;

/// <summary>Offers additional season gems after a run. The player has to watch a video for them, and they then fly to the gift button.</summary>
public sealed partial class SpecialGiftVideoButton : Component
{
    private const string IntervalKey = "VZ_SPECIAL_GIFT_VIDEO_BUTTON_INTERVAL";
    private const string MaxKey = "VZ_SPECIAL_GIFT_VIDEO_BUTTON_MAX";

    private LevelBase? offerLevel;
    private bool armed;
    private int showRequests;

    // With a `videoInterval` of 3, only every third request shows the offer. `videoRemaining` is the number of offers that are still allowed (-1: no limit).
    private int videoInterval = 1;
    private int videoRemaining = -1;

    [Authored] public WatchVideoBtn videoButton = null!;
    [Authored] public SpecialGiftButton specialGiftButton = null!;
    [Authored] public UiAnimation videoContentAnim = null!;
    [Authored] public Text lastGemsCount = null!;

    /// <summary>The object that flies to the gift button.</summary>
    [Authored] public Transform videoGems = null!;

    public bool IsShowed { get; private set; }

    private int OfferedGems => SpecialGemsController.Instance.GemsByVideoOnEnd is not 0 and var gems ? gems : offerLevel.OrNull()?.SpecialGemsCollected ?? 0;

    /// <summary>Shows the offer if one is due.</summary>
    public void ShowVideoContent()
    {
        if (!armed || videoButton.IsReachedMaxShowedCount) return;
        armed = false;
        videoContentAnim.HideNow();
        videoGems.SceneObject.IsActive = false;
        offerLevel = LevelsButtonsController.FocusedLevel;
        if (offerLevel.OrNull() is not { SpecialGemsCollected: > 0 } || OfferedGems < 1) return;
        showRequests++;
        if (videoInterval >= 1 && showRequests % videoInterval != 0 || videoRemaining == 0) return;
        if (videoRemaining > 0) videoRemaining--;
        CountersController.Instance?.HideAndSaveCounters(false);
        IsShowed = true;
        lastGemsCount.Content = $"+{OfferedGems}";
        videoContentAnim.Show();
    }

    [SceneCallable]
    public void HideVideoContent()
    {
        if (!IsShowed) return;
        EventsSender.EventCubeReport(offerLevel, CloseClicked, SuccessToShowAd);
        CountersController.Instance?.ShowSavedCounetrs(false);
        IsShowed = false;
        videoContentAnim.Hide(0.5f);
    }

    [SceneCallable]
    public void WatchVideo()
    {
        if (!GameUtils.IsInternetReachable)
        {
            VideoAdManager.Instance.ShowNoConnectionMessage(static () => { });
            return;
        }

        Report(VideoAdManager.Instance.IsRewardVideoAvailable() ? AdAvailable : AdRequest);
        // Remove the handlers of an earlier press, so that a second press before the video does not double the reward.
        ForgetVideo();
        Listen(videoButton.OnVideoWatchFailed, OnVideoFailed);
        Listen(videoButton.OnVideoWatchSucces, OnVideoSucceeded);
        videoButton.WatchVideo();
    }

    protected override void Awake()
    {
        // If the result screen is already open, this button belongs to the run that has just ended.
        armed = GameController.Instance.CurrentState == GameState.GAME_OVER;
        Listen(GameController.Instance.StateChanged, OnStateChanged);
        PluginManager.WhenReady(OnPlatformReady);
    }

    protected override void OnDestroy() => PluginManager.PluginManagerIsReadyEvent -= OnPlatformReady;

    private void OnPlatformReady()
    {
        videoInterval = GameUtils.GetRemoteParameter(IntervalKey, 1);
        videoRemaining = Math.Max(GameUtils.GetRemoteParameter(MaxKey, -1), -1);
    }

    // Allows an offer before a run. Once a result screen can show this offer, ignores further runs.
    private void OnStateChanged(GameState state, object[] args)
    {
        if (state is GameState.LEVEL_PICK or GameState.TAP_TO_PLAY) armed = true;
        else if (state == GameState.GAME_OVER && armed) GameController.Instance.StateChanged.Remove(OnStateChanged);
    }

    private void Report(string adAction) => EventsSender.EventCubeReport(offerLevel, ButtonClicked, adAction);

    private void OnVideoSucceeded()
    {
        Report(SuccessToShowAd);
        Report(AdRequest);
        ForgetVideo();
        if (offerLevel != null) Run(VideoRewardRoutine());
    }

    private void OnVideoFailed()
    {
        Report(FailedToShowAd);
        ForgetVideo();
    }

    private void ForgetVideo()
    {
        videoButton.OnVideoWatchFailed.Remove(OnVideoFailed);
        videoButton.OnVideoWatchSucces.Remove(OnVideoSucceeded);
    }

    private IEnumerator VideoRewardRoutine()
    {
        using var inputLock = InterfaceInput.Lock();
        yield return Wait.RealSeconds(0.1f);
        var gemsToAdd = OfferedGems;
        SpecialGemsController.Instance.Increase(gemsToAdd);
        videoGems.SceneObject.IsActive = true;
        yield return Tween.Position(this, videoGems, specialGiftButton.Transform.Position, Style.Slow).SetEase(Ease.InOutSine).SetRealTime();
        videoGems.SceneObject.IsActive = false;
        specialGiftButton.ShowAddedGemsAnim(SpecialGemsController.Instance.LastSpecialGemsIncreaseAmount(), gemsToAdd);
        HideVideoContent();
    }
}
