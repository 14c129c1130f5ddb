namespace Segno.Game;

// The first revive screen of a player brings hearts along.
public sealed partial class HeartsController
{
    private const string FirstGiftKey = "HeartsButtonFirstClick";
    internal const string GuideGiftKey = "FirstGiveHeartInfinite";

    /// <summary>Set for the panel that shows the gift, which clears it.</summary>
    public bool IsFirstGiftInProgress { get; set; }

    private void GiveFirstHearts()
    {
        var isGuided = NewbieGuideController.IsInGuideLevel;
        if (IsFirstGiftInProgress || Store.GetBool(isGuided ? GuideGiftKey : FirstGiftKey, false) || !isGuided && !IsHeartsMode) return;
        Routine.RunForever(FirstHeartsGiftRoutine(isGuided));
    }

    private IEnumerator FirstHeartsGiftRoutine(bool isGuided)
    {
        IsFirstGiftInProgress = true;
        EventsSender.Report(ReportedMoment.FirstHeartsGiven);
        using (InterfaceInput.Lock())
        {
            RescuePanelLocator.Instance.StopCounting();
            // Before the question, so that nothing covers it while it counts down.
            yield return Wait.NextFrame;
        }

        if (GameController.Instance.CurrentState != GameState.RESCUE)
        {
            // It comes with the next revive.
            IsFirstGiftInProgress = false;
            yield break;
        }

        if (isGuided)
        {
            var rewards = new Dictionary<LuckyBoxController.Reward, int>
            {
                [LuckyBoxController.Reward.InfiniteHeart] = 5,
                [LuckyBoxController.Reward.InfiniteCUBES] = 5
            };
            LuckyBoxLotteryManager.Instance.GrantRewardFromTable(rewards, false, false, null);
            EventsSender.Report(ReportedMoment.GuideGiftGiven);
        }
        else
        {
            Store.SetBool(FirstGiftKey, true);
            LuckyBoxLotteryManager.Instance.GrantAmountReward(LuckyBoxController.Reward.HEART_CUBES, FirstGiftHearts, false, true);
        }
    }
}
