namespace Segno.Game;

/// <summary>Plays a rewarded video. The button waits a moment until a video is ready, gives the reward once and informs its screen.</summary>
public sealed class WatchVideoBtn : Component
{
    private const float RefreshInterval = 2;

    // The seconds after which the loading page behind a video closes automatically.
    private const float CoverSeconds = 2;

    private Button? button;
    private Routine? watching;
    private float refreshTimer;
    private int watchedCount = -1;
    private bool isWatching;
    private bool isCovering;

    [Authored] public WatchVideoRewardType RewardType { get; set; }

    /// <summary>The object that is hidden when a video is requested. The first refresh after the video shows it again.</summary>
    [Authored] public SceneObject? disableObjectAfterClick;

    /// <summary>The texts that show the amount of the reward.</summary>
    [Authored] public Text[] RewardTexts = [];

    /// <summary>The position from which rewards fly; null for the button's own position.</summary>
    [Authored] public Transform? animPosition;

    // `AvailablePanel` is visible while the button can be pressed, `NotAvailablePanel` while it is disabled.
    [Authored] public CanvasGroup? AvailablePanel;
    [Authored] public CanvasGroup? NotAvailablePanel;

    /// <summary>The graphic that has the accent colour while the button can be pressed.</summary>
    [Authored] public Graphic? Face;

    /// <summary>The countdown until the next video.</summary>
    [Authored] public Countdown? NextVideo;

    /// <summary>The coins for <see cref="WatchVideoRewardType.RECHARGE_COINS"/>.</summary>
    [Authored] public int rechargeCoins = 100;
    [Authored] public Signal OnVideoWatchSucces { get; set; } = new();
    [Authored] public Signal OnVideoWatchFailed { get; set; } = new();

    public bool VideoButtonIsAvailable => VideoAdManager.Instance.IsRewardVideoAvailable();

    /// <summary>Always false: the number of videos is not limited.</summary>
    public bool IsReachedMaxShowedCount => false;

    private static VideoAdManager Videos => VideoAdManager.Instance;

    public void setRewardType(WatchVideoRewardType type) => RewardType = type;

    [SceneCallable]
    public void WatchVideo()
    {
        // A video that is already playing reports its own result.
        if (Videos.IsVideoPlaying()) return;
        AdCallbackStack.Push(StartWatchRoutine);
        StartWatchRoutine();
    }

    protected override void OnEnable()
    {
        if (button == null) button = SceneObject.Find<Button>(includeInactive: true);
        watchedCount = PlayerDataStore.Instance.GetInt(CountKey("WideoWatchedCount"), 0);
        PluginManager.WhenReady(RefreshButton);
        // A page that opens enables all its buttons, so check the state in the next update.
        refreshTimer = RefreshInterval;
    }

    protected override void Update()
    {
        if (isWatching || (refreshTimer += Clock.RealFrameTime) <= RefreshInterval) return;
        RefreshButton();
    }

    protected override void OnDisable()
    {
        ForgetVideo();
        PluginManager.PluginManagerIsReadyEvent -= RefreshButton;
        watching?.Stop();
        if (isCovering) Uncover();
    }

    private string CountKey(string key) => $"{key}_{(RewardType == WatchVideoRewardType.RESCUE ? WatchVideoRewardType.HEARTS : RewardType)}";

    private void RefreshButton()
    {
        refreshTimer = 0;
        if (disableObjectAfterClick != null) disableObjectAfterClick.IsActive = true;
        ShowAvailable();
        var amount = RewardType == WatchVideoRewardType.RECHARGE_COINS ? rechargeCoins : VideoRewards.AmountOf(RewardType);
        if (amount is null or -1) return;
        foreach (var label in RewardTexts)
        {
            if (label.SceneObject.Get<TextTranslator>() is { } translator) translator.Refresh(amount.Value.ToString());
            else label.Content = $"+{amount}";
        }
    }

    private void ShowAvailable()
    {
        var isAvailable = VideoButtonIsAvailable || !Videos.CanUseNotAvailableLabel;
        if (button != null) button.IsInteractable = isAvailable;
        if (AvailablePanel != null) AvailablePanel.Alpha = isAvailable ? 1 : 0;
        if (NotAvailablePanel != null) NotAvailablePanel.Alpha = isAvailable ? 0 : 1;
        if (Face != null) Face.Color = isAvailable ? Style.Accent : Style.Surface;
        if (isAvailable || NextVideo == null) return;
        var now = GameUtils.GetServerTime();
        var next = now.AddSeconds(Advertisements.Instance.SecondsToVideo);
        // The countdown runs by itself, so set it only if it differs.
        if (Math.Abs((NextVideo.End - next).TotalSeconds) > 1) NextVideo.End = next;
    }

    // Returns the count of watched videos for this reward. `RESCUE` shares the count of `HEARTS`.
    private int GetWatchedCount()
    {
        if (PlayerDataStore.Instance.GetDateTime(CountKey("LastVideoWatchedDay")) is { } day && day <= GameUtils.GetServerTime()) SetWatchedCount(0);
        return watchedCount;
    }

    private void SetWatchedCount(int count)
    {
        watchedCount = count;
        PlayerDataStore.Instance.SetInt(CountKey("WideoWatchedCount"), count);
    }

    private void StartWatchRoutine()
    {
        if (SceneObject == null) return;
        watching?.Stop();
        watching = Run(WatchCommercialVideoCourutine());
    }

    private IEnumerator WatchCommercialVideoCourutine()
    {
        var hasBegun = TryWatch(isTry: 0);
        VideoRewards.ReportClick(RewardType);
        if (!hasBegun)
        {
            isCovering = true;
            if (RewardType == WatchVideoRewardType.DOUBLE_SPECIAL_GEMS) LoadingPage.Instance?.Show(new(0.5f, 0.5f, 0.5f));
            else LoadingPage.Instance?.Show();
            for (var waited = 1; !VideoButtonIsAvailable && waited < Videos.CommercialVideoWaitTimeLimit; waited++) yield return Wait.RealSeconds(1);
            Uncover();
            hasBegun = TryWatch(isTry: 1);
        }

        if (hasBegun) LoadingPage.Instance?.Show(true, CoverSeconds);
    }

    private void Uncover()
    {
        isCovering = false;
        LoadingPage.Instance?.Hide();
    }

    private bool TryWatch(int isTry)
    {
        ForgetVideo();
        isWatching = true;
        if (disableObjectAfterClick != null) disableObjectAfterClick.IsActive = false;
        Videos.VideoSuccessEvent += VideoWatchSuccess;
        Videos.VideoFailEvent += VideoWatchFailed;
        Videos.VideoFailNoReturnEvent += VideoWatchFailedNoReturn;
        return Videos.StartRewardedVideo(RewardType, isTry);
    }

    // Clears the request for a video. This happens before the reward is given, so that later events have no effect.
    private void ForgetVideo()
    {
        isWatching = false;
        StopListening();
    }

    private void StopListening()
    {
        Videos.VideoSuccessEvent -= VideoWatchSuccess;
        Videos.VideoFailEvent -= VideoWatchFailed;
        Videos.VideoFailNoReturnEvent -= VideoWatchFailedNoReturn;
    }

    private void VideoWatchSuccess()
    {
        LoadingPage.Instance?.Hide();
        ForgetVideo();
        SetWatchedCount(GetWatchedCount() + 1);
        VideoRewards.Grant(RewardType, rechargeCoins, (animPosition.OrNull() ?? Transform).Position);
        ShowAvailable();
        OnVideoWatchSucces.Raise();
    }

    private void VideoWatchFailed()
    {
        LoadingPage.Instance?.Hide();
        ForgetVideo();
        ShowAvailable();
        OnVideoWatchFailed.Raise();
    }

    // Called when there was no video. The button stays busy, because another attempt follows.
    private void VideoWatchFailedNoReturn()
    {
        LoadingPage.Instance?.Hide();
        StopListening();
    }
}
