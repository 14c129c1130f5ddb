using static Segno.Game.CountersController;
using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// The gift window. For each reward, a box drops in, the player opens the box, and the reward rises on a card. The player usually owns the rewards
/// already.
/// </summary>
public sealed partial class LuckyBoxAnimNew : UiAnimation
{
    private const float DropSeconds = 1;
    private const float TrembleSeconds = 1.5f;
    private const float TakeSeconds = 0.5f;

    private readonly Stack<(RewardParams Reward, RewardToShow? Flyer)> rewardsStack = [];
    private IReadOnlyList<RewardParams> rewards = [];
    private (RewardParams Reward, RewardToShow? Flyer) currentReward;
    private LuckBoxState currentLuckBoxState = LuckBoxState.None;
    private CounterType? shownCounter;
    private bool isSpecialGift;

    // Whether this window has hidden the counters. They must then be shown again when the window closes.
    private bool areCountersHidden;

    private enum LuckBoxState { None = -1, PreparationStage = 0, WaitToInupt1 = 5, WaitToInupt3 = 7, ShowGetReward = 8, ShowGetReward1 = 9, EndState = 11, ExiteState = 12 }

    /// <summary>Receives the list of rewards, whether an event gives them itself, and two values that this window does not use.</summary>
    public override void setData(object[] args)
    {
        if (args is [IReadOnlyList<RewardParams> gifts, bool isSpecial, ..]) SetRewardAndShow(gifts, isSpecial);
        // Without rewards, leave immediately.
        else After(0, Leave);
    }

    public void SetRewardAndShow(IReadOnlyList<RewardParams> gifts, bool isSpecial)
    {
        // Copy the list, because the caller may reuse it.
        (rewards, isSpecialGift) = ([.. gifts], isSpecial);
        if (isSpecial) box.Wrap(EventPaper, EventRibbon);
        foreach (var reward in rewards.Reverse()) rewardsStack.Push((reward, isSpecial ? null : new(reward.reward, reward.currentRewardValue)));
        EventsSender.LuckyBoxUIReport("Display of the interface", VideoAdManager.Instance.IsRewardVideoAvailable());
        ShowLeft(rewardsStack.Count);
        TakeNext();
    }

    /// <summary>Handles a tap anywhere: opens the box, or takes the current reward if more rewards follow.</summary>
    public void OnButtonClick()
    {
        if (currentLuckBoxState == LuckBoxState.WaitToInupt1) OpenBox();
        else if (currentLuckBoxState == LuckBoxState.WaitToInupt3) TakeReward();
    }

    /// <summary>Takes the last reward and closes the window.</summary>
    public void OnCloseButtonClick()
    {
        if (currentLuckBoxState != LuckBoxState.EndState) return;
        LetFly();
        Leave();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        AdsIconShowController.HideIcon();
        AdsIconShowController.SetGameStateInit(true);
        CountersController.Instance?.HideAndSaveCounters(false);
        areCountersHidden = true;
    }

    protected override void OnDestroyed()
    {
        // Rewards that the player has not taken are added to their counters without a flight.
        foreach (var (_, flyer) in rewardsStack.Append(currentReward)) flyer?.Drop();
        if (areCountersHidden) CountersController.Instance?.ShowSavedCounetrs(true);
        AdsIconShowController.SetGameStateInit(false);
        PopupWindowController.Instance.ClearBlocked();
        base.OnDestroyed();
    }

    private static CounterType? CounterOf(Reward kind) => kind switch
    {
        Reward.CUBES => CounterType.CUBES,
        Reward.COINS => CounterType.GEMS,
        Reward.HEART_CUBES => CounterType.HEARTS,
        _ => null,
    };

    private void TakeNext()
    {
        currentLuckBoxState = LuckBoxState.PreparationStage;
        if (!rewardsStack.TryPop(out currentReward))
        {
            Leave();
            return;
        }

        ShowBox();
        GoOnAfter(DropSeconds, () =>
        {
            currentLuckBoxState = LuckBoxState.WaitToInupt1;
            // Hide the counter of the previous reward.
            ShowCounter(null);
            ShowTapHint();
            NewbieGuideController.Report(ReportedMoment.GuideGiftReady);
        });
    }

    private void OpenBox()
    {
        currentLuckBoxState = LuckBoxState.ShowGetReward;
        if (HeartsController.Instance.IsFirstGiftInProgress) EventsSender.Report(ReportedMoment.FirstHeartsOpened);
        ShowTrembling(TrembleSeconds);
        GoOnAfter(TrembleSeconds, Reveal);
    }

    private void Reveal()
    {
        ShowReward(currentReward.Reward, rewardsStack.Count);
        ShowCounter(CounterOf(currentReward.Reward.reward));
        currentLuckBoxState = rewardsStack.Count > 0 ? LuckBoxState.WaitToInupt3 : LuckBoxState.EndState;
    }

    // Shows only the counter to which the reward will fly.
    private void ShowCounter(CounterType? counter)
    {
        if (shownCounter is { } last && last != counter) CountersController.Instance?.HideCounter(last);
        if (counter is { } next) CountersController.Instance?.ShowCounters(next);
        shownCounter = counter;
    }

    private void TakeReward()
    {
        currentLuckBoxState = LuckBoxState.ShowGetReward1;
        LetFly();
        card.Leave();
        GoOnAfter(TakeSeconds, TakeNext);
    }

    private void LetFly()
    {
        if (currentReward.Reward.reward == Reward.InfiniteHeart) NewbieGuideController.Report(ReportedMoment.GuideGiftFlies);
        // Only coins and cubes fly. All other rewards just appear in their counter.
        if (currentReward.Reward.reward is Reward.COINS or Reward.CUBES) currentReward.Flyer?.FlyFrom(card.PicturePlace);
        else currentReward.Flyer?.Drop();
    }

    private void Leave()
    {
        if (currentLuckBoxState == LuckBoxState.ExiteState) return;
        currentLuckBoxState = LuckBoxState.ExiteState;
        if (HeartsController.Instance.IsFirstGiftInProgress) EventsSender.Report(ReportedMoment.FirstHeartsTaken);
        HeartsController.Instance.IsFirstGiftInProgress = false;
        NewbieGuideController.Report(ReportedMoment.GuideGiftTaken);
        if (isSpecialGift) DropsWaterGameController.Instance.LuckyBoxRewardCallBack(rewards, card.Transform);
        PopupWindowController.PopOpenPopup();
        GameController.Instance.Back();
    }

    private void GoOnAfter(float seconds, Action next)
    {
        Run(Steps());

        IEnumerator Steps()
        {
            yield return Wait.RealSeconds(seconds);
            next();
        }
    }
}
