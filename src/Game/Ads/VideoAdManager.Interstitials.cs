namespace Segno.Game;

// Ads between two screens, never sooner than some time after the last one.
public sealed partial class VideoAdManager
{
    private const int RunsOfBeginner = 15;

    /// <summary>An ad has come up.</summary>
    public static Signal InterstitialShowEvent = new();

    /// <summary>An ad has gone.</summary>
    public static Signal InterstitialCloseEvent = new();

    /// <summary>The same, with what it was shown for.</summary>
    public Signal<AdsType, bool> InterstitialCloseEventAction = new();

    /// <summary>The answer to <see cref="TryShowInterstitialFor"/>: it may come twice.</summary>
    public Signal<AdsType, bool> AdsResultAction = new();

    private AdsType currentAdsType;
    private double lastInterstitialCloseTime;
    private bool interstitialArmed;
    private bool isHeld;

    /// <summary>The place that reports name for it.</summary>
    public int InterstitialScene { get; private set; } = 1;

    /// <summary>Ads that a result has called up; its screen clears them.</summary>
    public Stack<bool> PendingInterstitials { get; } = new();

    /// <summary>The way in which the level about to start was opened.</summary>
    public static WatchVideoRewardType LevelStartRewardType { get; set; }

    /// <summary>An ad after a run spares the player the one before the next start from a crown.</summary>
    public static bool GetHoldFlag() => Instance.isHeld;

    public static void SetHoldFlag(bool value) => Instance.isHeld = value;

    /// <summary>True when the caller need not wait for anything.</summary>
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
        // Nobody has chosen this one, so nobody is paid for it as for the last.
        currentAdsType = AdsType.Normal;
        if (!AreAdsOff()) ShowInterstitialIfIntervalPassed();
    }

    /// <summary>Counts and reports it.</summary>
    public void OnInterstitialShown(string source, int channel)
    {
        InterstitialShowEvent.Raise();
        if (currentAdsType == AdsType.Normal) isHeld = true;
        Report(EventsDataNames.Actions.SuccessToShowAd, WatchVideoRewardType.LENGTH, source, channel: channel);
        EventsSender.Report(ReportedMoment.AdvertisementShown);
        if (currentAdsType == AdsType.NotWatchVide) OnCrossPromoVideoSucceeded();
        Answer();
    }

    // Whoever asked goes on, with or without an ad.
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

    // The ad that follows a run, once for each way into a level.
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
