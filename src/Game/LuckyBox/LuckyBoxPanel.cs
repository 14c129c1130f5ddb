using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// The page of the lucky box. A light runs around its ten rewards and stops at the drawn reward, once for each box. The player owns all rewards right
/// after the payment.
/// </summary>
public sealed partial class LuckyBoxPanel : UiAnimation
{
    private const float ButtonRefresh = 5;
    private const int BigOpening = 5;

    // Seconds for which taken rewards stay visible. `FlightDelay` is for coins and cubes, which fly to their counters. `LookDelay` is for images that were not
    // fully visible yet.
    private const float FlightDelay = 0.5f;
    private const float LookDelay = 1;

    // Seconds before the next box is bought. `VideoDelay` is the delay before a video.
    private const float BuyDelay = 0.25f;
    private const float VideoDelay = 0.5f;

    private readonly List<RewardParams> drawnRewards = [];
    private readonly List<RewardToShow> flyers = [];
    private List<LuckyBoxHider> hiders = [];
    private bool isOpening;
    private bool isCollecting;
    private bool videoOfferReported;

    /// <summary>What happens after the player has taken the rewards.</summary>
    private enum NextBox { ForVideo = 0, ForCoins = 1, None = 2, FiveForCoins = 3 }

    private static LuckyBoxController Box => LuckyBoxController.Instance;

    private static bool IsVideoOffered =>
        VideoAdManager.Instance.RewardVideoReadyAtStart && VideoAdManager.Instance.IsRewardVideoAvailable() && GameUtils.IsInternetReachable;

    /// <summary>Buys a box for coins. If the player has too few coins, the coin store opens.</summary>
    public void BuyLuckyBox()
    {
        EventsSender.Report(ReportedMoment.BoxBought);
        TryOpenWithCoins(1);
    }

    /// <summary>Buys five boxes for coins.</summary>
    public void BuyLuckyBoxBig()
    {
        EventsSender.Report(ReportedMoment.BoxBought);
        TryOpenWithCoins(BigOpening);
    }

    /// <summary>Opens boxes that are already paid for with coins or a video. Does nothing while other boxes are being opened.</summary>
    /// <param name="videoCount">Not used.</param>
    public void OpenChestBox(bool viaVideo, int count, int videoCount)
    {
        if (!isOpening) ShowOpening([.. Enumerable.Range(0, count).Select(_ => LuckyBoxLotteryManager.Instance.OpenBox(viaVideo))]);
    }

    public void ShowInfoPopup() => GameController.Instance.ChangeState(GameState.LUCKY_BOX_POPUP, false);

    /// <summary>Shows the video button if a video is available, otherwise the price button.</summary>
    public void CheckBottomButtonState()
    {
        var isVideoOffered = IsVideoOffered;
        videoButton.SceneObject.IsActive = isVideoOffered;
        priceButton.SceneObject.IsActive = !isVideoOffered;
        if (!isVideoOffered || videoOfferReported) return;
        videoOfferReported = true;
        EventsSender.Report(ReportedMoment.BoxVideoOffered);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        hiders = World.FindAll<LuckyBoxHider>(includeInactive: true);
        Listen(video.OnVideoWatchSucces, OpenForVideo);
        Listen(video.OnVideoWatchFailed, CheckBottomButtonState);
        Listen(videoAfterReward.OnVideoWatchSucces, OpenForVideo);
        Listen(videoAfterReward.OnVideoWatchFailed, CheckBottomButtonState);
        Listen(Translator.LanguageChanged, _ => FillRewardRing());
        FillRewardRing();
        luck.SetLuckBar(LuckyBoxLotteryManager.LuckCount);
        EventsSender.LuckyBoxUIReport(EventsDataNames.Actions.InterfaceDisplay, VideoAdManager.Instance.IsRewardVideoAvailable());
        EventsSender.Report(ReportedMoment.BoxShown, IsVideoOffered ? 1 : 0);
        if (!IsVideoOffered) EventsSender.Report(ReportedMoment.BoxWithoutVideo);
        ShowRing();
        Every(ButtonRefresh, CheckBottomButtonState);
    }

    protected override void OnDestroyed()
    {
        foreach (var flyer in flyers) flyer.Drop();
        EventsSender.LuckyBoxCloseReport();
        base.OnDestroyed();
    }

    // Starts the video for a box. Does nothing while other boxes are being opened, because the box for the video would then be lost.
    private void WatchForBox()
    {
        if (!isOpening) video.WatchVideo();
    }

    private void OpenForVideo() => OpenChestBox(viaVideo: true, 1, 0);

    private void ShowOpening(IReadOnlyList<RewardParams> drawn)
    {
        isOpening = true;
        drawnRewards.Clear();
        drawnRewards.AddRange(drawn);
        foreach (var reward in drawn) flyers.Add(new(reward.reward, reward.currentRewardValue));
        Run(LotteryRoutine());
    }

    private void TryOpenWithCoins(int count)
    {
        EventsSender.LuckyBoxUIReport(
            count == 1 ? EventsDataNames.Actions.LuckyBox1GiftButtonClick : EventsDataNames.Actions.LuckyBox5GiftsButtonClick,
            VideoAdManager.Instance.IsRewardVideoAvailable());
        if (isOpening || LuckyBoxLotteryManager.Instance.BuyBoxes(count) is not { Count: > 0 } drawn) return;
        ShowOpening(drawn);
    }

    private void FillRewardRing()
    {
        for (var i = 0; i < ringSlots.Length; i++)
            if (Box.GetRewardByLocation(i + 1) is { } record)
                ringSlots[i].InitSlot(new(record.RewardType, record.Amount, null, null, false, false, ""), animate: false);
    }

    // Lets the rewards fly to their counters, then opens the next boxes if the player wants more. Further presses are ignored meanwhile.
    private void CollectReward(NextBox next)
    {
        if (flyers.Count == 0 || isCollecting) return;
        isCollecting = true;
        Run(CollectRoutine(next));
    }

    private IEnumerator CollectRoutine(NextBox next)
    {
        answers.IsActive = false;
        var delay = ShowAllNow() ? LookDelay
            : drawnRewards.Exists(static reward => reward.reward is Reward.COINS or Reward.CUBES) ? FlightDelay
            : 0;
        for (var i = 0; i < flyers.Count; i++) flyers[i].FlyFrom(PlaceOf(i));
        flyers.Clear();
        if (delay > 0) yield return Wait.RealSeconds(delay);
        if (drawnRewards.Exists(static reward => reward.isSpecialReward || reward.reward is Reward.NEW_LEVEL or Reward.LINE_SKIN))
            SocialFollowController.Instance.TryOpenReminder(SocialFollowController.ApplicationType.WEIBO);
        ShowRing();
        if (next != NextBox.None) yield return Wait.RealSeconds(next == NextBox.ForVideo ? VideoDelay : BuyDelay);
        (isOpening, isCollecting) = (false, false);
        switch (next)
        {
            case NextBox.ForVideo:
                videoAfterReward.WatchVideo();
                break;
            case NextBox.None:
                EventsSender.Report(ReportedMoment.BoxRewardLeft);
                LuckyBoxLotteryManager.Instance.CountTowardsInterstitial();
                break;
            default:
                TryOpenWithCoins(next == NextBox.ForCoins ? 1 : BigOpening);
                EventsSender.Report(ReportedMoment.BoxBoughtAgain);
                break;
        }
    }
}
