/*
 * Stands between the game and an IAdNetwork, at first HouseAds. The Show methods keep the caller's
 * callback and pass the request on; OnHappened receives the network's events, loads again where
 * needed and calls the callback when the advertisement has closed. Created subscribes to the first
 * network, and the Network setter moves that subscription to another. AEFNMUOPED then starts
 * whichever network is set.
 */
namespace Segno.Game;

/// <summary>Access to the network of advertisements. Tries to keep one interstitial loaded.</summary>
public sealed class Advertisements : Singleton<Advertisements>
{
    private const string UserConsentKey = "UserConsent";
    private const string CcpaConsentKey = "CcpaConsent";
    private const float ReloadDelaySeconds = 30;
    private const int maxInterstitialLoadRetries = 10;

    private IAdNetwork network = HouseAds.Instance;
    private Action? interstitialClosedCallback;
    private Action<bool>? rewardedClosedCallback;
    /// <summary>
    /// The last banner asked for, kept so that LoadBanner can repeat the request after a failure.
    /// </summary>
    private (BannerPosition Position, BannerType Type) banner;
    /// <summary>
    /// Counts the reloads after failed loads since an interstitial was last shown.
    /// </summary>
    private int interstitialLoadRetries;
    /// <summary>
    /// Carries the reward from VideoRewarded to VideoClosed, since only the latter calls the
    /// callback.
    /// </summary>
    private bool rewardGranted;
    /// <summary>
    /// Set by HideBanner, so that a load which fails afterwards does not bring the banner back.
    /// </summary>
    private bool stopBannerLoading;
    private bool bannerOnScreen;

    /// <summary>Whether the events of the network are logged in detail.</summary>
    public bool debug;

    internal IAdNetwork Network
    {
        get => network;
        set
        {
            // Unsubscribes first, or events of the former network would still reach OnHappened.
            // The setter does not start the new network.
            network.Happened.Remove(OnHappened);
            network = value;
            network.Happened.Add(OnHappened);
        }
    }

    /// <summary>Starts the network. Call this after the consent to the use of data was set.</summary>
    public void AEFNMUOPED()
    {
        network.Start();
        network.LoadInterstitial();
    }

    public bool IsInterstitialAvailable() => network.IsInterstitialReady;

    /// <summary>Shows an interstitial. If no interstitial is ready, does nothing and does not call the callback.</summary>
    public void ShowInterstitial(Action onClosed)
    {
        if (!network.IsInterstitialReady) return;
        // Stored before the call, so that the callback is in place even if the network raises
        // events while showing.
        interstitialClosedCallback = onClosed;
        network.ShowInterstitial();
    }

    public bool IsRewardVideoAvailable() => network.IsVideoReady;

    /// <inheritdoc cref="IAdNetwork.SecondsToVideo"/>
    public double SecondsToVideo => network.SecondsToVideo;

    /// <summary>
    /// Shows a video; the callback receives whether the player has earned the reward. Without a video that is ready, nothing happens.
    /// </summary>
    public void ShowRewardedVideo(Action<bool> onClosed)
    {
        if (!network.IsVideoReady) return;
        rewardedClosedCallback = onClosed;
        network.ShowVideo();
    }

    public void ShowBanner(BannerPosition position, BannerType type)
    {
        stopBannerLoading = false;
        banner = (position, type);
        LoadBanner();
    }

    public void HideBanner()
    {
        stopBannerLoading = true;
        bannerOnScreen = false;
        network.DestroyBanner();
    }

    public bool IsBannerOnScreen() => bannerOnScreen;

    /// <summary>
    /// Stores 1 for yes and 2 for no. Either answer creates the key, which is all that
    /// UserConsentWasSet looks at.
    /// </summary>
    public void SetUserConsent(bool accept) => Preferences.SetInt(UserConsentKey, accept ? 1 : 2);

    public bool UserConsentWasSet() => Preferences.Has(UserConsentKey);

    public void SetCCPAConsent(bool value) => Preferences.SetInt(CcpaConsentKey, value ? 1 : 2);

    public bool UserCCPAWasSet() => Preferences.Has(CcpaConsentKey);

    protected override void Created()
    {
        network.Happened.Add(OnHappened);
        // Reads the field at each pause, so a network set later is the one that is told.
        App.Paused += paused => network.SetPaused(paused);
    }

    /// <summary>
    /// Events not listed give an empty text, which OnHappened does not log.
    /// </summary>
    private static string Describe(AdEvent news, string subject, string info) => news switch
    {
        AdEvent.BannerClicked => " BannerAdClickedEvent " + info,
        AdEvent.BannerPresented => " BannerAdScreenPresentedEvent : " + info,
        AdEvent.BannerDismissed => " BannerAdScreenDismissedEvent : " + info,
        AdEvent.BannerLeftApplication => " BannerAdLeftApplicationEvent : " + info,
        AdEvent.InterstitialReady => " InterstitialAdReadyEvent : " + info,
        AdEvent.InterstitialShown => " Interstitial Showed : " + info,
        AdEvent.InterstitialShowFailed => $" Interstitial Failed To Show {subject}   AdInfo : {info}",
        AdEvent.InterstitialOpened => " InterstitialAdOpenedEvent : " + info,
        AdEvent.InterstitialClicked => " InterstitialAdClickedEvent : " + info,
        AdEvent.VideoOpened => " RewardedVideoAdOpenedEvent " + info,
        AdEvent.VideoClosed => " RewardedVideoAdClosedEvent " + info,
        AdEvent.VideoAvailable => " RewardedVideoAvailableEvent : ADInfo : " + info,
        AdEvent.VideoUnavailable => " RewardedVideoUnvailableEvent",
        AdEvent.VideoShowFailed => $" RewardedVideoAdShowFailedEvent Error : {subject}    AdInfo : {info}",
        AdEvent.VideoRewarded => $" RewardedVideoAdRewardedEvent {subject}{info}",
        AdEvent.VideoClicked => $"ReardedVideoOnAdClickedEvent With Placement {subject}    And AdInfo {info}",
        _ => "",
    };

    private void OnHappened(AdEvent news, string subject, string info)
    {
        if (debug && Describe(news, subject, info) is { Length: > 0 } text) Log.Info((news == AdEvent.VideoClicked ? "" : nameof(Advertisements)) + text);
        switch (news)
        {
            case AdEvent.BannerLoaded:
                bannerOnScreen = true;
                if (debug) Log.Info("Banner is on screen");
                break;
            // Has to stand before the general case, which would load the banner again.
            case AdEvent.BannerLoadFailed when stopBannerLoading:
                Log.Info("Stop Loading Banners");
                break;
            case AdEvent.BannerLoadFailed:
                LoadBanner();
                break;
            // Counts of 0 to 9 pass, which allows ten reloads. The next failure matches no case
            // and starts none, and the count returns to 0 only when an interstitial is shown.
            case AdEvent.InterstitialLoadFailed when interstitialLoadRetries < maxInterstitialLoadRetries:
                interstitialLoadRetries++;
                ReloadInterstitial();
                break;
            case AdEvent.InterstitialShown:
                interstitialLoadRetries = 0;
                break;
            case AdEvent.InterstitialShowFailed:
                ReloadInterstitial();
                break;
            case AdEvent.InterstitialClosed:
                // The next interstitial is requested before the callback runs, so the callback
                // cannot hold it up.
                network.LoadInterstitial();
                Take(ref interstitialClosedCallback)?.Invoke();
                break;
            case AdEvent.VideoRewarded:
                rewardGranted = true;
                break;
            case AdEvent.VideoClosed:
                // Copied and cleared before the callback, which may open another video. HouseAds
                // raises VideoRewarded before VideoClosed for a watched video, giving true; for
                // one left early it raises only VideoClosed, giving false.
                var isEarned = rewardGranted;
                rewardGranted = false;
                Take(ref rewardedClosedCallback)?.Invoke(isEarned);
                break;
        }
    }

    // Returns a callback and clears its field. The field must be empty before the call, because the callback may request the next advertisement.
    private static T? Take<T>(ref T? callback) where T : class
    {
        var taken = callback;
        callback = null;
        return taken;
    }

    /// <summary>
    /// Waits 30 seconds after a failed load or a failed show. Only failed loads count towards the
    /// limit.
    /// </summary>
    private void ReloadInterstitial() => DelayedCall.Start(ReloadDelaySeconds, network.LoadInterstitial);

    private void LoadBanner()
    {
        // Removes the former banner first. Until BannerLoaded arrives, IsBannerOnScreen returns
        // false.
        network.DestroyBanner();
        bannerOnScreen = false;
        // Any type other than Banner is requested as SmartBanner.
        network.LoadBanner(banner.Position, banner.Type == BannerType.Banner ? BannerType.Banner : BannerType.SmartBanner);
    }
}
