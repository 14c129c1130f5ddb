namespace Segno.Game;

// The first revive screen of a player brings hearts along.
public sealed partial class HeartsController
{
    // A panel opens inside the call that asks for it; what has not come by then will not come.
    private const double PanelPatience = 0.1;

    private const string FirstGiftKey = "HeartsButtonFirstClick";
    private const string GuideGiftKey = "FirstGiveHeartInfinite";

    /// <summary>Set for the panel that shows the gift, which clears it.</summary>
    public bool IsFirstGiftInProgress { get; set; }

    private static bool HasGiftPanel => GameController.Instance.HasPanel(GameState.LUCKY_BOX_ANIMNEW);

    private void GiveFirstHearts()
    {
        if (NewbieGuideController.IsInGuideLevel)
        {
            if (Store.GetBool(GuideGiftKey, false)) return;
        }
        else
        {
            if (Store.GetBool(FirstGiftKey, false) || !IsHeartsMode) return;
            Store.SetBool(FirstGiftKey, true);
        }

        Routine.RunForever(FirstHeartsGiftRoutine());
    }

    private IEnumerator FirstHeartsGiftRoutine()
    {
        IsFirstGiftInProgress = true;
        EventsSender.EventDnufunnelReport(1, 9, 0);
        using var inputLock = InterfaceInput.Lock();
        yield return Wait.NextFrame;

        RescuePanelLocator.Instance.StopCounting();
        if (NewbieGuideController.IsInGuideLevel)
        {
            var rewards = new Dictionary<LuckyBoxController.Reward, int> { [LuckyBoxController.Reward.InfiniteHeart] = 5, [LuckyBoxController.Reward.InfiniteCUBES] = 5 };
            LuckyBoxLotteryManager.Instance.GrantRewardFromTable(rewards, false, false, null);
            EventsSender.NewGuideReport(18, 1);
        }
        else
        {
            LuckyBoxLotteryManager.Instance.GrantAmountReward(LuckyBoxController.Reward.HEART_CUBES, FirstGiftHearts, false, true);
        }

        yield return Wait.NextFrame;

        // Before the panel has faded in far enough to be read.
        RescuePanelLocator.Instance.RefreshButtons();
        var end = Clock.RealTime + PanelPatience;
        while (!HasGiftPanel && Clock.RealTime < end) yield return Wait.NextFrame;
        if (!HasGiftPanel) IsFirstGiftInProgress = false;
        if (GameController.Instance.CurrentState != GameState.RESCUE) yield break;
        RescuePanelLocator.Instance.RefreshButtons();
        if (!HasGiftPanel && !NewbieGuideController.IsInGuideLevel) RescuePanelLocator.Instance.ShowGift(FirstGiftHearts);
        if (HasGiftPanel) yield return Wait.RealSeconds(1);
        RescuePanelLocator.Instance.StartCounting();
    }
}
