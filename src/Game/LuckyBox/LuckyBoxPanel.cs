using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>
/// The page of the lucky box: a light runs around its ten rewards and stops at the one that is inside. The player owns it as soon as he has paid; a
/// tap ends the waiting.
/// </summary>
public sealed partial class LuckyBoxPanel : UiAnimation
{
    private const float ButtonRefresh = 5;
    private const float OpenSeconds = 0.9f;

    private LuckyBoxSlot[] ringSlots = [];
    private RewardToShow? reward;
    private Routine? lottery;
    private bool isHurried;

    private static LuckyBoxController Box => LuckyBoxController.Instance;

    private static bool IsVideoOffered => VideoAdManager.Instance.RewardVideoReadyAtStart && VideoAdManager.Instance.IsRewardVideoAvailable();

    /// <summary>For coins; who has too few is led to more.</summary>
    public void BuyLuckyBox()
    {
        EventsSender.ReportLuckyBox(7, 9, 0, 0);
        if (lottery is { IsRunning: true } || !Box.CanOpenLuckyBox) return;
        CollectReward();
        if (CoinsController.Instance.TryBuy(Box.LuckyBoxOpenPrice, ConsumeSources.LuckyBox)) OpenChestBox(viaVideo: false);
    }

    /// <summary>What has been paid for, or watched for.</summary>
    public void OpenChestBox(bool viaVideo)
    {
        CollectReward();
        var drawn = LuckyBoxLotteryManager.Instance.OpenBox(viaVideo);
        reward = new(drawn.reward, drawn.currentRewardValue);
        lottery = Run(LotteryRoutine(drawn));
    }

    /// <summary>Lets what lies on the table fly to its counter.</summary>
    public void CollectReward()
    {
        if (reward is null) return;
        reward.FlyFrom(card.PicturePlace);
        reward = null;
        ShowRing();
    }

    public void ShowInfoPopup() => GameController.Instance.ChangeState(GameState.LUCKY_BOX_POPUP, false);

    /// <summary>A video while there is one, else coins.</summary>
    public void CheckBottomButtonState()
    {
        var isVideoOffered = IsVideoOffered;
        videoButton.SceneObject.IsActive = isVideoOffered;
        priceButton.SceneObject.IsActive = !isVideoOffered;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Listen(video.OnVideoWatchSucces, () => OpenChestBox(viaVideo: true));
        Listen(video.OnVideoWatchFailed, CheckBottomButtonState);
        Listen(Translator.LanguageChanged, _ => FillRewardRing());
        FillRewardRing();
        ShowRing();
        Every(ButtonRefresh, CheckBottomButtonState);
        EventsSender.ReportLuckyBox(7, 1, 0, IsVideoOffered ? 1 : 0);
        EventsSender.ReportLuckyBox(7, IsVideoOffered ? 2 : 8, 0, 0);
    }

    protected override void OnDestroyed()
    {
        reward?.Drop();
        EventsSender.LuckyBoxCloseReport();
        base.OnDestroyed();
    }

    private void FillRewardRing()
    {
        for (var i = 0; i < ringSlots.Length; i++)
            if (Box.GetRewardByLocation(i + 1) is { } record) ringSlots[i].InitSlot(new(record.RewardType, record.Amount, null, null, false, false, ""));
    }

    private IEnumerator LotteryRoutine(RewardParams drawn)
    {
        isHurried = false;
        ShowLottery();
        var target = Array.FindIndex(ringSlots, slot => slot.RewardParams is { } shown && shown.reward == drawn.reward && shown.currentRewardValue == drawn.currentRewardValue);
        var spin = Spin(target);
        while (!isHurried && spin.MoveNext()) yield return spin.Current;

        foreach (var other in ringSlots) other.HideFade();
        ringSlots[target].BlinkAnim();
        box.Tremble(OpenSeconds);
        var open = Clock.RealTime + OpenSeconds;
        yield return Wait.Until(() => isHurried || Clock.RealTime >= open);
        ShowResult(drawn);
    }

    // Fast at first, then slower and slower, until it comes to the right one.
    private IEnumerator Spin(int target)
    {
        var end = Clock.RealTime + Chance.Range(1.2f, 2.2f);
        var index = Chance.Range(0, ringSlots.Length);
        var interval = 0.02f;
        for (var steps = 1; ; steps++)
        {
            var isSlow = Clock.RealTime > end;
            interval += interval / steps * (isSlow ? 1.5f : 0.7f);
            index = (index + 1) % ringSlots.Length;
            ringSlots[index].FadeAnim();
            GuiSoundManager.Instance?.PlaySound(GuiSoundType.LuckyBoxLoterry, 0.5f, 1 + 0.05f * index, false, 0);
            yield return Wait.RealSeconds(interval);
            if (isSlow && index == target) yield break;
        }
    }
}
