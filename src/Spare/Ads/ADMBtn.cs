namespace Segno.Game;

/// <summary>Shows an advertisement, and displays whether an advertisement is ready; for testing.</summary>
public sealed class ADMBtn : Component
{
    /// <summary>Whether to show an interstitial instead of a video.</summary>
    [Authored] public bool bIsInterest { get; set; }
    [Authored] public Text? textStatus { get; set; }

    [SceneCallable]
    public void ShowAdClick()
    {
        if (bIsInterest) VideoAdManager.Instance.ShowInterstitialIfDue();
        else VideoAdManager.Instance.PlayRewardedVideo(1, 0);
    }

    protected override void Update()
    {
        if (textStatus == null) return;
        textStatus.Content = bIsInterest
            ? VideoAdManager.Instance.IsInterstitialAvailable() ? "插屏准备好了" : "插屏没准备好了"
            : VideoAdManager.Instance.IsRewardVideoAvailable() ? "视频准备好了" : "视频没准备好了";
    }
}
