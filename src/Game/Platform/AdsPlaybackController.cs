namespace Segno.Game;

/// <summary>Shows an ad by its type, and knows the store that the game came from: it came from none.</summary>
public sealed class AdsPlaybackController : Singleton<AdsPlaybackController>
{
    public const int AdTypeRewardedVideo = 1;

    /// <summary>Like every number but the other.</summary>
    public const int AdTypeCommercial = 2;

    private const float UsualDelay = 180;

    private readonly string channel = "";

    /// <summary>Seconds from one video to the next.</summary>
    public float AdDelay { get; private set; } = UsualDelay;

    public void Initialize() => PluginManager.WhenReady(LoadAdDelay);

    public void Shutdown() => PluginManager.PluginManagerIsReadyEvent -= LoadAdDelay;

    /// <summary>Whether there is another one, of whatever type, after this.</summary>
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

    /// <summary>An ad at a place of the screen; the last number is 1 after a run and 0 in the menu. None is shown.</summary>
    public void ShowAdIcon(int x, int y, int width, int height, int isAfterRun) { }

    public void HideAdIcon() { }
    public void RequestExit() { }

    private void LoadAdDelay()
    {
        var seconds = GameUtils.GetRemoteParameter("DELAY_BETWEEN_ADS", UsualDelay);
        AdDelay = seconds >= 0 ? seconds : UsualDelay;
    }
}
