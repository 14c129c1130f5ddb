namespace Segno.Game;

// The missions of the run.
public sealed partial class EndPanelNew
{
    [Authored] public UiAnimation rewardContent { get; set; } = null!;
    [Authored] public MissionRows missionSlots { get; set; } = null!;

    /// <summary>Shows the missions if the run has completed at least one. The row of each completed mission gives the player its coins.</summary>
    public void RefreshRewards(float delay)
    {
        if (level == null) return;
        LevelsController.INSTANCE.setCurrentGetDiamondNum(0);
        CoinsController.Instance.GetMissionsParams(level, out var done, out _, out var open);
        Sequence.baseCoins = Sequence.shownCoins = done.Sum(static mission => mission.reward);
        Sequence.ComputeTotalWithMultipliers();
        if (done.Count == 0)
        {
            GoToBackWindow();
            After(BackButtonDelay, ShowBackButton);
            Settle();
            return;
        }

        canvasGroupThis.IsInteractable = false;
        rewardContent.Delay = delay;
        rewardContent.Show();
        EventsSender.FirstTimeLevelCompleted(level, EventsDataNames.Actions.UIShow);
        EventsSender.Report(ReportedMoment.GuideCoinsShown);
        ReportSlider(EventsDataNames.Actions.UIShow, 0);
        // The first rewards stand in the place of the missions, so the missions wait until they have left.
        if (HasFirstRewards) missionSlots.slotStartDelay += PassEndWindow.SecondsToRead - delay;
        missionSlots.Play(delay, done, open, OnLastSlotShown, HideRewardsThenFinish);
    }

    /// <summary>Called when all missions have been shown and paid.</summary>
    public void ShowAfterAnimatio()
    {
        canvasGroupThis.IsInteractable = true;
        Sequence.resultPageReadyChanged.Raise(true);
        if (CanMultiply) OpenSlider();
        else SkipSlider();
        ShowBackButton();
        Settle();
    }

    // Skips the offer of more coins, because it is not available.
    private void SkipSlider()
    {
        GoToBackWindow();
        EventsSender.Report(ReportedMoment.GuideRulesClosed);
        ReportSlider(EventsDataNames.Actions.CloseClicked, Sequence.multiplierIndex);
    }

    private void OnLastSlotShown() => After(0.5f, HideRewardsThenFinish);

    private void HideRewardsThenFinish()
    {
        rewardContent.Hide();
        After(0.6f, ShowAfterAnimatio);
    }

    // Shows an ad if one is due, and then the reward of the tower event or a reminder. All of them must wait until the coins of the run are paid.
    private void Settle()
    {
        if (VideoAdManager.Instance.PendingInterstitials.Count == 0 && !NewbieGuideController.IsInGuideLevel)
            VideoAdManager.Instance.TryShowInterstitialFor(0, 0, 0);
        if (ShowTowerRewardIfDue())
        {
            VideoAdManager.Instance.PendingInterstitials.Clear();
            return;
        }

        showFragmentVideo();
        SocialFollowController.Instance.StartReminderAfterResult(GameState.GAME_OVER);
        SocialFollowController.Instance.StartRateCounterAfterResult(GameState.GAME_OVER);
    }
}
