namespace Segno.Game;

/// <summary>
/// A source of ads, which shows them, too. It never answers inside the call that asked, and tells of a reward before it tells that the video has closed.
/// </summary>
public interface IAdNetwork
{
    /// <summary>The event, the ad that it concerns, and the reason.</summary>
    Signal<AdEvent, string, string> Happened { get; }

    /// <summary>False for one that only knows videos: then nobody waits for another ad.</summary>
    bool HasInterstitials { get; }
    bool IsInterstitialReady { get; }
    bool IsVideoReady { get; }

    /// <summary>Until the next one, as far as that is known.</summary>
    double SecondsToVideo { get; }

    void Start();
    void LoadInterstitial();
    void ShowInterstitial();
    void ShowVideo();
    void LoadBanner(BannerPosition position, BannerType size);
    void DestroyBanner();
    void SetPaused(bool paused);
}

/// <summary>The news of an <see cref="IAdNetwork"/>.</summary>
public enum AdEvent
{
    BannerLoaded, BannerLoadFailed, BannerClicked, BannerPresented, BannerDismissed, BannerLeftApplication,
    InterstitialReady, InterstitialLoadFailed, InterstitialShown, InterstitialShowFailed, InterstitialOpened, InterstitialClicked, InterstitialClosed,
    VideoOpened, VideoClosed, VideoAvailable, VideoUnavailable, VideoShowFailed, VideoRewarded, VideoClicked,
}

/// <summary>The edge of the screen for a banner.</summary>
public enum BannerPosition { TOP, BOTTOM }

/// <summary>The size of a banner.</summary>
public enum BannerType { Banner, SmartBanner, Adaptive }
