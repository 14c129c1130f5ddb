namespace Segno.Game;

/// <summary>Shows ads by their type.</summary>
public sealed class AdsPlaybackController : Singleton<AdsPlaybackController>
{
    public const int AdTypeRewardedVideo = 1;

    /// <summary>Type of an interstitial. Every other number except <see cref="AdTypeRewardedVideo"/> means the same.</summary>
    public const int AdTypeCommercial = 2;

    private const float DefaultDelay = 180;

    private readonly string channel = "";

    /// <summary>The setting "DELAY_BETWEEN_ADS" in seconds, or 180 if it is missing or negative.</summary>
    public float AdDelay { get; private set; } = DefaultDelay;

    public void Initialize() => PluginManager.WhenReady(LoadAdDelay);

    public void Shutdown() => PluginManager.PluginManagerIsReadyEvent -= LoadAdDelay;

    /// <summary>Shows an ad. Returns whether another ad of any type is available afterwards.</summary>
    public bool ShowAd(int adType)
    {
        if (adType == AdTypeRewardedVideo) Advertisements.Instance.ShowRewardedVideo(OnRewardedVideoResult);
        else VideoAdManager.Instance.ShowInterstitialIfDue();
        return IsAdAvailable(AdTypeCommercial) || IsAdAvailable(AdTypeRewardedVideo);
    }

    public bool IsAdAvailable(int adType) =>
        adType == AdTypeRewardedVideo ? Advertisements.Instance.IsRewardVideoAvailable() : Advertisements.Instance.IsInterstitialAvailable();

    public void RequestAd(int adType) { }

    public void OnRewardedVideoResult(bool watched)
    {
        if (watched)
        {
            Nativeutil.Instance.onChannelVideoClosed("1");
            return;
        }

        Nativeutil.Instance.onChannelVideoFailed("0");
        Log.Info("Reward Video Closed");
    }

    public bool IsRewardVideoUnavailable() => !VideoAdManager.Instance.RewardVideoReadyAtStart;

    public string GetChannel() => channel;
    public bool IsChannelCn() => channel == "cn";
    public bool IsWendrupChannel() => channel == "wendrup";
    public bool AlwaysFalse() => false;
    public bool AlwaysFalse2() => false;

    /// <summary>Does nothing: this edition has no ad icons. `isAfterRun` is 0 in the menu, otherwise 1.</summary>
    public void ShowAdIcon(int x, int y, int width, int height, int isAfterRun) { }

    public void HideAdIcon() { }
    public void RequestExit() { }

    private void LoadAdDelay()
    {
        var seconds = GameUtils.GetRemoteParameter("DELAY_BETWEEN_ADS", DefaultDelay);
        AdDelay = seconds >= 0 ? seconds : DefaultDelay;
    }
}
