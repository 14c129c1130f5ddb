namespace Segno.Game;

/// <summary>Decides when advertisements are shown, and lets players watch videos for rewards.</summary>
public sealed partial class VideoAdManager : Singleton<VideoAdManager>
{
    /// <summary>The settings of the advertisements; null at the start of the program.</summary>
    public static AdsControllerSettings? AdsSettings { get; internal set; }

    private bool isInitialized;

    /// <summary>The minimum time between two interstitials, in seconds.</summary>
    public float InterstitialInterval { get; set; } = 30;

    // Whether videos were available at the start of the game. Whole screens depend on this value, so it is determined only once.
    public bool RewardVideoReadyAtStart { get; private set; }
    public bool InterstitialReadyAtStart { get; private set; }
    public bool AdsAllowedAtStart { get; private set; }

    public bool IsSdkInUse { get; private set; }

    public void SetSdkInUse(bool value) => IsSdkInUse = value;

    public void Initialize() => PluginManager.WhenReady(SetUp);

    /// <summary>Returns whether the player has time without advertisements left.</summary>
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

    // Listens to the platform, which may show advertisements of its own.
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
