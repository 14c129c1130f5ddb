namespace Segno.Game;

// Gives the player hearts when the first revive screen opens. In the guided level, the gift is free runs and free revives instead.
public sealed partial class HeartsController
{
    private const string FirstGiftKey = "HeartsButtonFirstClick";
    internal const string GuideGiftKey = "FirstGiveHeartInfinite";

    /// <summary>Whether the gift is being shown. The panel that shows the gift resets this flag.</summary>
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
            // Wait a frame, so that the countdown of the revive screen stops before the gift covers the screen.
            yield return Wait.NextFrame;
        }

        if (GameController.Instance.CurrentState != GameState.RESCUE)
        {
            // The player has left the revive screen. The next revive screen gives the gift.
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
