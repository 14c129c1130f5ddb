namespace Segno.Game;

// Interstitials (full-screen advertisements between two screens), with a minimum time between two of them.
public sealed partial class VideoAdManager
{
    private const int RunsOfBeginner = 15;

    public static Signal InterstitialShowEvent = new();

    public static Signal InterstitialCloseEvent = new();

    /// <summary>Raised when an interstitial closes. The first argument is the situation of the last request.</summary>
    public Signal<AdsType, bool> InterstitialCloseEventAction = new();

    /// <summary>Reports the result of a request for an interstitial. One request can raise this event twice, or not at all.</summary>
    public Signal<AdsType, bool> AdsResultAction = new();

    private AdsType currentAdsType;
    private double lastInterstitialCloseTime;
    private bool interstitialArmed;
    private bool isHeld;

    /// <summary>The situation in which an interstitial is shown, as a number for reports. Set by <see cref="TryShowInterstitialFor"/>.</summary>
    public int InterstitialScene { get; private set; } = 1;

    /// <summary>
    /// Gets an entry if an interstitial is ready when one is requested after a run. The result screens consider this for their own offers, and remove the
    /// entries.
    /// </summary>
    public Stack<bool> PendingInterstitials { get; } = new();

    /// <summary>The type of the video that unlocked the next level. The game itself neither sets nor reads it.</summary>
    public static WatchVideoRewardType LevelStartRewardType { get; set; }

    /// <summary>Returns whether an interstitial of the type `Normal` was shown since <see cref="SetHoldFlag"/> last cleared this flag.</summary>
    public static bool GetHoldFlag() => Instance.isHeld;

    public static void SetHoldFlag(bool value) => Instance.isHeld = value;

    /// <summary>Tries to show an interstitial. Returns false only if the network has interstitials but none is ready afterwards.</summary>
    public bool TryShowInterstitialFor(AdsType situation, int scene, int extra)
    {
        if (AreAdsOff()) return true;
        currentAdsType = situation;
        if (situation is AdsType.NotWatchVide or > AdsType.Level_Box) return true;
        InterstitialScene = SceneOf(situation, scene);
        if (situation == AdsType.Normal && IsInterstitialAvailable()) PendingInterstitials.Push(true);
        if (situation == AdsType.SettingPanelAds && !IsInterstitialAvailable()) AdsResultAction.Raise(situation, false);
        ShowInterstitialIfIntervalPassed();
        var isWaitedFor = Advertisements.Instance.Network.HasInterstitials && !IsInterstitialAvailable();
        Answer();
        return !isWaitedFor;
    }

    public void ShowInterstitialIfDue()
    {
        // Reset the type, so that the player does not get the reward of the last request again.
        currentAdsType = AdsType.Normal;
        if (!AreAdsOff()) ShowInterstitialIfIntervalPassed();
    }

    /// <summary>Informs the listeners that an interstitial was shown, and reports it.</summary>
    public void OnInterstitialShown(string source, int channel)
    {
        InterstitialShowEvent.Raise();
        if (currentAdsType == AdsType.Normal) isHeld = true;
        Report(EventsDataNames.Actions.SuccessToShowAd, WatchVideoRewardType.LENGTH, source, channel: channel);
        EventsSender.Report(ReportedMoment.AdvertisementShown);
        if (currentAdsType == AdsType.NotWatchVide) OnCrossPromoVideoSucceeded();
        Answer();
    }

    // Tells the listeners of `AdsResultAction` to continue. A beginner's request of the type `Normal` is not reported.
    private void Answer()
    {
        if (currentAdsType != AdsType.Normal || ActivityController.Instance.GetPlateNumber() > RunsOfBeginner) AdsResultAction.Raise(currentAdsType, true);
    }

    private static int SceneOf(AdsType situation, int scene) => situation switch
    {
        AdsType.Normal => 1,
        AdsType.SpecialLevelStart => 10,
        AdsType.ChestCollect => 24,
        AdsType.AD_LuckyBox => 23,
        AdsType.Achievement => 34,
        AdsType.Level_Box => 37,
        _ => scene,
    };

    private void ShowInterstitialIfIntervalPassed()
    {
        if (Clock.RealTime - lastInterstitialCloseTime < InterstitialInterval || !IsInterstitialAvailable()) return;
        Advertisements.Instance.ShowInterstitial(OnInterstitialClosed);
        OnInterstitialShown("", 0);
    }

    private void OnInterstitialClosed()
    {
        lastInterstitialCloseTime = Clock.RealTime;
        InterstitialCloseEvent.Raise();
        InterstitialCloseEventAction.Raise(currentAdsType, true);
    }

    // Requests an interstitial after a run, at most once each time a level is opened. Requests on the retry panel do not count.
    private void OnGameStateChanged(GameState state, object[] args)
    {
        PluginManager.SetGameState(state == GameState.GAMEPLAY ? PMGameState.gameplay : PMGameState.main_menu);
        interstitialArmed |= state is GameState.LEVEL_PICK or GameState.TAP_TO_PLAY;
        if (!interstitialArmed) return;
        var isDue = state switch
        {
            GameState.RETTRY_PLAY_GAMEPANEL => PendingInterstitials.Count == 0 && EnergyController.Instance is not { Energy: 0 },
            GameState.RESCUE => !AreAdsOff() && !NewbieGuideController.IsInGuideLevel && HeartsController.Instance is { IsHeartsMode: true, Hearts: not 0 },
            GameState.GAME_OVER => PendingInterstitials.Count == 0 && LevelsController.IsScoreMode,
            _ => false,
        };
        if (!isDue) return;
        interstitialArmed = state == GameState.RETTRY_PLAY_GAMEPANEL;
        TryShowInterstitialFor(AdsType.Normal, 0, 0);
    }
}
