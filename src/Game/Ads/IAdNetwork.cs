namespace Segno.Game;

/// <summary>
/// A source of advertisements, which also shows them. An advertisement never ends inside the call that shows it. The reward of a video is reported
/// before its end.
/// </summary>
public interface IAdNetwork
{
    /// <summary>
    /// Raised when something happens to an advertisement. The arguments are the event, a detail such as the error, and a description of the advertisement.
    /// </summary>
    Signal<AdEvent, string, string> Happened { get; }

    /// <summary>Whether the network has interstitials. If not, callers do not wait for an interstitial.</summary>
    bool HasInterstitials { get; }
    bool IsInterstitialReady { get; }
    bool IsVideoReady { get; }

    /// <summary>The seconds that remain of the pause after a video; 0 if there is no pause.</summary>
    double SecondsToVideo { get; }

    void Start();
    void LoadInterstitial();
    void ShowInterstitial();
    void ShowVideo();
    void LoadBanner(BannerPosition position, BannerType size);
    void DestroyBanner();
    void SetPaused(bool paused);
}

/// <summary>The events of an <see cref="IAdNetwork"/>.</summary>
public enum AdEvent
{
    BannerLoaded, BannerLoadFailed, BannerClicked, BannerPresented, BannerDismissed, BannerLeftApplication,
    InterstitialReady, InterstitialLoadFailed, InterstitialShown, InterstitialShowFailed, InterstitialOpened, InterstitialClicked, InterstitialClosed,
    VideoOpened, VideoClosed, VideoAvailable, VideoUnavailable, VideoShowFailed, VideoRewarded, VideoClicked,
}

/// <summary>The position of a banner on the screen.</summary>
public enum BannerPosition { TOP, BOTTOM }

/// <summary>The size of a banner.</summary>
public enum BannerType { Banner, SmartBanner, Adaptive }
