namespace Segno.Game;

/// <summary>
/// Pays for watching a video. It waits a moment for one to come, credits what its purpose gives, once for each, and tells the screen that it
/// belongs to.
/// </summary>
public sealed class WatchVideoBtn : Component
{
    private const float RefreshInterval = 2;

    // The loading page that lies below a video goes by itself.
    private const float CoverSeconds = 2;

    private Button? button;
    private Routine? watching;
    private float refreshTimer;
    private int watchedCount = -1;
    private bool isWatching;
    private bool isCovering;

    [Authored] public WatchVideoRewardType RewardType { get; set; }

    /// <summary>Hidden while a video is tried.</summary>
    [Authored] public SceneObject? disableObjectAfterClick;

    /// <summary>Tell how much there is to earn.</summary>
    [Authored] public Text[] RewardTexts = [];

    /// <summary>Where rewards set out; else from the button.</summary>
    [Authored] public Transform? animPosition;

    // The looks with a video and without
    [Authored] public CanvasGroup? AvailablePanel;
    [Authored] public CanvasGroup? NotAvailablePanel;

    /// <summary>Filled while there is a video.</summary>
    [Authored] public Graphic? Face;

    /// <summary>Tells when the next one comes.</summary>
    [Authored] public Countdown? NextVideo;

    /// <summary>Coins for <see cref="WatchVideoRewardType.RECHARGE_COINS"/>.</summary>
    [Authored] public int rechargeCoins = 100;
    [Authored] public Signal OnVideoWatchSucces { get; set; } = new();
    [Authored] public Signal OnVideoWatchFailed { get; set; } = new();

    public bool VideoButtonIsAvailable => VideoAdManager.Instance.IsRewardVideoAvailable();

    /// <summary>There is no limit.</summary>
    public bool IsReachedMaxShowedCount => false;

    private static VideoAdManager Videos => VideoAdManager.Instance;

    public void setRewardType(WatchVideoRewardType type) => RewardType = type;

    [SceneCallable]
    public void WatchVideo()
    {
        // One that is on the screen has its own answer to wait for.
        if (Videos.IsVideoPlaying()) return;
        AdCallbackStack.Push(StartWatchRoutine);
        StartWatchRoutine();
    }

    protected override void OnEnable()
    {
        if (button == null) button = SceneObject.Find<Button>(includeInactive: true);
        watchedCount = PlayerDataStore.Instance.GetInt(CountKey("WideoWatchedCount"), 0);
        PluginManager.WhenReady(RefreshButton);
        // A page that opens switches all its buttons on.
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
        // Counts by itself, unless somebody has set the clock.
        if (Math.Abs((NextVideo.End - next).TotalSeconds) > 1) NextVideo.End = next;
    }

    // Counted for each purpose; a day that is over begins anew.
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

    // Before anything is credited: whatever comes later belongs to nobody.
    private void ForgetVideo()
    {
        isWatching = false;
        Videos.VideoSuccessEvent -= VideoWatchSuccess;
        Videos.VideoFailEvent -= VideoWatchFailed;
        Videos.VideoFailNoReturnEvent -= VideoWatchFailedNoReturn;
    }

    private void VideoWatchSuccess()
    {
        LoadingPage.Instance?.Hide();
        ForgetVideo();
        SetWatchedCount(GetWatchedCount() + 1);
        VideoRewards.Grant(RewardType, rechargeCoins, (animPosition.OrNone() ?? Transform).Position);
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

    // Another try may follow.
    private void VideoWatchFailedNoReturn()
    {
        LoadingPage.Instance?.Hide();
        ForgetVideo();
    }
}
