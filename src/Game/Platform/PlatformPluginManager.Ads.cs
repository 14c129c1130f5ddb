/*
 * Decides whether an interstitial, banner or video may appear, and asks `VideoAdManager` to show
 * interstitials and videos. The checks go through possible obstacles in a fixed order: the first
 * one found becomes a text for `Refuse` to log, and null means that nothing forbids the ad. They
 * depend on the block flag, on what is displayed now and on the play time, which
 * `OnApplicationPause` maintains. That method also stores when the game was left, and
 * `OnBackFromBackground` uses this time to decide whether to offer a rating or an ad.
 */
namespace Segno.Game;

// Shows ads, and decides whether an ad may be shown now.
public abstract partial class PlatformPluginManager
{
    private const string LastRateKey = "PM_LastRTADate";

    // Stands for the time of the last ad, in seconds since the start. It never changes, because `VideoAdManager` controls the time between ads.
    private readonly float lastAdTime = -1000;

    private float delayBetweenAds;
    private float delayBeforeFirstAdInFirstSession;
    private float delayBeforeFirstAd;
    private bool noAdsInFirstSession;
    private float sessionTime;
    private double sessionStart;

    /// <summary>
    /// Until the first pause, this old date makes any absence look longer than the background
    /// delay.
    /// </summary>
    private DateTime backgroundTime = new(1970, 1, 1, 8, 0, 0);
    private float backgroundAdDelay = 30;
    private float backgroundRateDelayDays = 1;
    private float videoRetryDelay = 1.5f;

    protected bool IsAdShown => adsInProgress.IsBusy() || moreGamesAdShown;
    protected string ShownAd => moreGamesAdShown ? "More Games Ad" : "Ad";

    // The seconds since the game started or returned from the background, plus the stored time of earlier play.
    private double PlayTime => sessionTime + Clock.RealTime - sessionStart;
    /// <summary>
    /// A delay of zero turns this rule off. Otherwise the play time counts, which includes earlier
    /// sessions.
    /// </summary>
    private bool IsTooEarly => delayBeforeFirstAd > 0 && delayBeforeFirstAd > PlayTime;

    /// <param name="kind">Type of the ad. Videos do not wait for the minimum delays between ads.</param>
    /// <param name="forced">Whether the ad is allowed even while ads are blocked, and without the minimum delays.</param>
    /// <param name="ignoreBlock">Whether the ad is allowed even while ads are blocked. This does not change the minimum delays.</param>
    public bool CanShowAd(PMFunctionality kind, bool forced, bool extraFlag = false, bool variantAd = false, bool ignoreBlock = false)
    {
        PMLogger.Log($"Actual Version={actualVersionText} actualVerionOnAppstore={storeVersionText}");
        // Only a null reason reaches `FinalAdCheck`, so an override can add refusals but cannot
        // lift one found here.
        return WhatForbidsAd(kind, forced, variantAd, ignoreBlock) is { } reason ? Refuse(reason) : FinalAdCheck();
    }

    public bool IsShowingBannerPossible() => WhatForbidsBanner() is not { } reason || Refuse(reason);

    public void ShowAdIfPossible(bool placement)
    {
        // Raised before the check, so listeners must expect `AdFailEvent` to follow when the ad is
        // refused.
        InterstitialWillShowEvent?.Invoke();
        if (CanShowAd(PMFunctionality.interestitials, false)) VideoAdManager.Instance.ShowInterstitialIfDue();
        else AdFailEvent?.Invoke();
    }

    public void ShowAdWithVariant(string variant, bool placement) => ShowAdIfPossible(placement);

    public bool ShowCachedAdWithVariant(string variant, int channel, int mode)
    {
        InterstitialWillShowEvent?.Invoke();
        if (!VideoAdManager.Instance.IsInterstitialAvailable()) return false;
        VideoAdManager.Instance.ShowInterstitialIfDue();
        return true;
    }

    public bool IsAdCached(string variant) => VideoAdManager.Instance.IsInterstitialAvailable();
    public bool IsAdCached(Ad ad) => VideoAdManager.Instance.IsInterstitialAvailable();
    public void CacheAdWithVariant(string variant) { }
    public void ShowScreenAd() => VideoAdManager.Instance.ShowInterstitialIfDue();
    public void HideScreenAd() { }

    public virtual void BlockAllAds()
    {
        // Affects later checks only; an ad already on screen stays. Banners always obey the flag,
        // while other ads can pass it with `forced` or `ignoreBlock`.
        allAdsBlocked = true;
        if (adsInProgress.IsBusy()) PMLogger.Log($"You still display ad {actualAd.Name} if possible PluginManager will kill this");
    }

    public virtual void UnlockAllAds() => allAdsBlocked = false;

    public bool AdmobVideoIsReady() => VideoAdManager.Instance.IsRewardVideoAvailable();

    /// <summary>
    /// True means that playback was requested, not that the video was watched. The outcome arrives
    /// through the events that `RelayVideos` connects.
    /// </summary>
    public bool ShowVideoForCoin(string id, bool flag, int a, int b)
    {
        if (!AdmobVideoIsReady()) return false;
        VideoAdManager.Instance.PlayRewardedVideo(a, b);
        return true;
    }

    public void CacheVideo(string id) => Run(AwaitVideo());

    /// <summary>
    /// With the remote switch on, gameplay is stored as the main menu, so `GetGameState` returns
    /// that and `OnBackFromBackground` does not hold back its offers.
    /// </summary>
    public void SetGameState(PMGameState state) =>
        gameState = state == PMGameState.gameplay && PluginManager.GetRemoteParameter("PM_DISABLE_GAMEPLAY_STATE") == "TRUE" ? PMGameState.main_menu : state;

    public PMGameState GetGameState() => gameState;
    public void SetInGameplay(bool flag) { }

    /// <summary>Returns whether the ad may be shown on this platform. Override this to add conditions.</summary>
    protected virtual bool FinalAdCheck() => true;

    protected virtual void OnApplicationPause(bool paused)
    {
        if (!paused)
        {
            // Restarting the count here keeps the time spent in the background out of `PlayTime`.
            sessionStart = Clock.RealTime;
            ClearReceivedLocalNotifications();
            return;
        }

        if ((noAdsInFirstSession || delayBeforeFirstAd > 0) && readyDone)
        {
            // With 100 s stored, a start at 0 and a pause at 40, this becomes 140. After a return
            // at 90, the play time at 100 is 150.
            sessionTime = (float)PlayTime;
            Preferences.SetFloat("PM_SESSION_TIME", sessionTime);
            // Can only clear the flag: once the play time reaches the minimum, the first session
            // is over for good in this run.
            firstSession &= sessionTime < MinFirstSession;
        }

        backgroundTime = Clock.Now;
        ScheduleNotifications();
    }

    protected void OnBackFromBackground()
    {
        PMLogger.Log("PPM OnBackFromBackground");
        RefreshConfigIfStale();
        ClearReceivedLocalNotifications();
        BackFromBackgroundEvent?.Invoke();
        var isWelcome = gameState != PMGameState.gameplay || PluginManager.GetRemoteParameter("PM_BCKG_ON_GAMEPLAY") == "TRUE";
        // The absence must be longer than the delay, so with the initial 30 s an absence of
        // exactly 30 s brings no offer.
        if (isWelcome && !IsOn("DISABLE_PM_BACKGROUND") && (Clock.Now - backgroundTime).TotalSeconds > backgroundAdDelay) OfferAfterBackground();
    }

    /// <summary>
    /// Always returns false, so callers can return it directly. An empty reason refuses without a
    /// log entry.
    /// </summary>
    private static bool Refuse(string reason)
    {
        if (reason.Length > 0) PMLogger.Log(reason);
        return false;
    }

    private void OfferAfterBackground()
    {
        if (CanShowRateThisApp() && PluginManager.GetRemoteParameter("PM_ENABLE_BCKG_RATE") == "TRUE"
            && (Clock.Now - PMFileUtils.GetDateTime(LastRateKey, Clock.Now)).TotalDays > backgroundRateDelayDays)
        {
            // Stored before the prompt, so the next rating offer waits for the full delay whatever
            // the player answers. The return below keeps an ad from following the prompt.
            PMFileUtils.SetDateTime(LastRateKey, Clock.Now);
            PluginManager.ShowRateThisApp();
            return;
        }

        var variant = PluginManager.GetLocalParameter("background_sequence");
        if (PluginManager.IsBackgroundAdActive) PluginManager.ShowAdWithVariant(variant.Length > 0 ? variant : "FROM_BACKGROUND");
    }

    /// <summary>
    /// Returns the first obstacle, or null. `forced` skips the review rule, the block and the
    /// delays, but not the checks for Internet, readiness or something already on display.
    /// </summary>
    private string? WhatForbidsAd(PMFunctionality kind, bool forced, bool variantAd, bool ignoreBlock)
    {
        if (!GameUtils.IsInternetReachable) return "There is no Internet";
        if (WhatIsNotReady() is { } missing) return missing;
        // Both conditions must hold: a disabled kind is refused here only while `IsInReview` is
        // true.
        if (!forced && !variantAd && !IsFunctionalityEnable(kind) && IsInReview()) return "In this version we will not showing any ads.";
        if (IsAdShown) return $"Now {ShownAd} is displayed must wait some time before ad will hide";
        if (allAdsBlocked && !forced && !ignoreBlock) return "Now all ads are blocked, we must wait for unlock of ads";
        if (gameCenterShown) return "Now GameCenter is displayed must wait some time before game center will hide";
        if (popupShown) return "Now etcetera is displayedmust wait some time before etcetera will hide";
        if (kind == PMFunctionality.videos || variantAd || forced) return null;

        // As the last time is fixed at -1000, this is the running time plus 1000. At 5 s it is
        // 1005, so a delay of 60 refuses nothing.
        var sinceLast = Clock.RealTime - lastAdTime;
        if (delayBetweenAds > sinceLast)
            return $"Last ads was displayed {sinceLast:0} time ago, and applicationmust wait more time before next Ad";
        // Measured from the start of this run, unlike `IsTooEarly`, which adds stored play time.
        if (firstLaunch && Clock.RealTime < delayBeforeFirstAdInFirstSession)
            return $"On first session you must wait {delayBeforeFirstAdInFirstSession}before you can see ad";
        if (noAdsInFirstSession && firstSession) return "On first session noads";
        return IsTooEarly ? $"On first session noads and additionly you must wait {delayBeforeFirstAd}before you can see ad" : null;
    }

    /// <summary>
    /// Stricter than the check for other ads in two ways: a disabled banner is refused even outside
    /// review, and nothing can bypass the block.
    /// </summary>
    private string? WhatForbidsBanner()
    {
        if (!IsFunctionalityEnable(PMFunctionality.banners)) return "IsShowingBannerPossible BANNERS ARE DISABLED";
        if (WhatIsNotReady() is { } missing) return missing;
        if (IsAdShown) return $"Now {ShownAd} is displayed wait before showing banner";
        if (allAdsBlocked) return "Now all ads are blocked, we must wait before showing banner";
        if (gameCenterShown) return "Now GameCenter is displayed must wait some time before showing banner";
        if (popupShown) return "Now etcetera is displayedmust wait some time before game center will hide";
        // The empty text still counts as a reason, so the banner is refused, but `Refuse` writes
        // nothing to the log.
        if (noAdsInFirstSession && firstSession) return "";
        return IsTooEarly ? $"On first session noads and additionly you must wait {delayBeforeFirstAd}before you can see banner" : null;
    }

    private string? WhatIsNotReady() =>
        !xmlRead ? "XML is not readed, wait for reading xml or error from server"
        : !initialized ? "Plugin Manager is still not initialized, wiat some moment, initialization in progress."
        : null;

    /// <summary>
    /// Checks again after each wait, 1.5 s at first, until a video is ready. The delay is read anew
    /// each round, so setting it to zero ends the loop.
    /// </summary>
    private IEnumerator AwaitVideo()
    {
        while (!AdmobVideoIsReady() && videoRetryDelay > 0) yield return Wait.RealSeconds(videoRetryDelay);
    }

    /// <summary>
    /// The lambdas look up each event when a result arrives, so listeners added after this call are
    /// reached too. Each call registers all the handlers again, so call it once per manager.
    /// </summary>
    private void RelayVideos(VideoAdManager videos)
    {
        videos.AddStringResultHandler(source => VideoDisplayedEvent?.Invoke(source));
        videos.AddIntResultHandler(result => VideoWatchedWithSuccessEvent?.Invoke(result));
        videos.AddActionHandler(() => VideoWatchingCancelledEvent?.Invoke());
        videos.AddVideoUnavailableHandler(() => FailWhileWathchingVideoEvent?.Invoke());
    }
}
