namespace Segno.Game;

/// <summary>The buttons below a reward of the lucky box: take the reward, or open another box for a video or for coins.</summary>
public sealed class UILuckyBoxGetReward : Component
{
    private const int RewardedVideo = 1;

    [Authored] public SceneObject VideoButton = null!;
    [Authored] public SceneObject OpenBoxOneButton = null!;
    [Authored] public SceneObject GetRewardOK = null!;

    protected override void OnEnable()
    {
        var isVideoOffered = VideoAdManager.Instance.RewardVideoReadyAtStart
            && AdsPlaybackController.Instance.IsAdAvailable(RewardedVideo)
            && GameUtils.IsInternetReachable;
        VideoButton.IsActive = isVideoOffered;
        OpenBoxOneButton.IsActive = !isVideoOffered;
        GetRewardOK.IsActive = true;
    }

    protected override void Start() => EventsSender.Report(ReportedMoment.BoxRewardShown);
}
