namespace Segno.Game;

/// <summary>Decides when an ad is shown, and lets players watch a video for a reward.</summary>
public sealed partial class VideoAdManager : Singleton<VideoAdManager>
{
    /// <summary>The settings of the ads, once they are there.</summary>
    public static AdsControllerSettings? AdsSettings { get; internal set; }

    private bool isInitialized;

    /// <summary>Seconds between two ads.</summary>
    public float InterstitialInterval { get; set; } = 30;

    // The setting at the start of the game; whole screens go by it.
    public bool RewardVideoReadyAtStart { get; private set; }
    public bool InterstitialReadyAtStart { get; private set; }
    public bool AdsAllowedAtStart { get; private set; }

    /// <summary>Whether the online services show their own ads.</summary>
    public bool IsSdkInUse { get; private set; }

    public void SetSdkInUse(bool value) => IsSdkInUse = value;

    public void Initialize() => PluginManager.WhenReady(SetUp);

    /// <summary>While the player has a time without ads in hand.</summary>
    public bool AreAdsOff() => LevelPassRewardController.Instance.specialAdFreeMinutes > 0 || EnergyController.Instance is { IsAdFree: true };

    public bool IsInterstitialAvailable() => Advertisements.Instance.IsInterstitialAvailable();

    public bool IsRewardVideoAvailable() => Advertisements.Instance.IsRewardVideoAvailable();

    private static void Report(string action, WatchVideoRewardType video, string source = "", string remark = "", int channel = 0) =>
        EventsSender.AdReport(LevelsButtonsController.FocusedLevel, source, action, remark, video, channel, 1, false);

    private void SetUp()
    {
        if (isInitialized) return;
        isInitialized = true;
        if (GameConfigController.Instance is { } config) InterstitialInterval = config.adsInterval;
        RewardVideoReadyAtStart = IsRewardVideoAvailable();
        InterstitialReadyAtStart = IsInterstitialAvailable();
        ListenToPlatform();
        GameController.Instance.StateChanged += OnGameStateChanged;
        AdsPlaybackController.Instance.RequestAd(AdsPlaybackController.AdTypeCommercial);
        ReadVideoSettings();
        AdsAllowedAtStart = !AreAdsOff();
    }

    // A platform may show ads of its own.
    private void ListenToPlatform()
    {
        PluginManager.InterstitialDisplayedEvent += OnInterstitialShown;
        PluginManager.InterstitialCloseEvent += OnInterstitialClosed;
        PluginManager.InterstitialClickedEvent += source => Report(EventsDataNames.Actions.ClickOfTheAd, WatchVideoRewardType.LENGTH, source);
        PluginManager.InterstitialRequestedEvent += source => Report(EventsDataNames.Actions.AdRequest, WatchVideoRewardType.LENGTH, source);
        PluginManager.InterstitialAvailableEvent += source => Report(EventsDataNames.Actions.AdAvailable, WatchVideoRewardType.LENGTH, source);
        PluginManager.VideoRequestedEvent += source => Report(EventsDataNames.Actions.AdRequest, WatchVideoRewardType.RECHARGE_ENERGY, source);
        PluginManager.VideoClickedEvent += source => Report(EventsDataNames.Actions.ClickOfTheAd, currentRewardType, source);
        PluginManager.VideoAvailableEvent += source => Report(EventsDataNames.Actions.AdAvailable, currentRewardType, source);
    }
}
