namespace Segno.Game;

/// <summary>Shows interstitial ads and rewarded videos.</summary>
public sealed class AdsPlaybackController : Singleton<AdsPlaybackController>
{
    public const int AdTypeRewardedVideo = 1;

    /// <summary>The ad type of an interstitial, for `ShowAd`.</summary>
    public const int AdTypeCommercial = 2;

    private const float DefaultDelay = 180;

    private readonly string channel = "";

    /// <summary>The loaded value of the setting "DELAY_BETWEEN_ADS" in seconds; 180 if there is no valid value.</summary>
    public float AdDelay { get; private set; } = DefaultDelay;

    public void Initialize() => PluginManager.WhenReady(LoadAdDelay);

    public void Shutdown() => PluginManager.PluginManagerIsReadyEvent -= LoadAdDelay;

    /// <summary>Tries to show an ad of the given type. Returns whether an ad of any type is available afterwards.</summary>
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

    /// <summary>Does nothing, because this edition has no ad icons.</summary>
    public void ShowAdIcon(int x, int y, int width, int height, int isAfterRun) { }

    public void HideAdIcon() { }
    public void RequestExit() { }

    private void LoadAdDelay()
    {
        var seconds = GameUtils.GetRemoteParameter("DELAY_BETWEEN_ADS", DefaultDelay);
        AdDelay = seconds >= 0 ? seconds : DefaultDelay;
    }
}
