using static Segno.Game.CoinsController;

namespace Segno.Game;

// The missions of the run: those just done pay one after the other, then those still open show how far they are.
public sealed partial class EndPanelNew
{
    private const int MostOpenShown = 3;

    private MissionSlotAnim[] missionSlots = [];
    private int slotsUsed;
    private bool canHurry;
    private float slotDelayCursor;

    [Authored] public UiAnimation rewardContent { get; set; } = null!;
    [Authored] public float slotStartDelay { get; set; } = 0.5f;
    [Authored] public float slotDelayOffset { get; set; } = 0.3f;
    [Authored] public float undoneSlotDelayOffset { get; set; } = 0.3f;
    [Authored] public float slotDuration { get; set; } = 0.3f;

    /// <summary>Looks at the missions, which happens once after a run, and shows them if one is done.</summary>
    public void RefreshRewards(float delay)
    {
        if (level == null) return;
        LevelsController.INSTANCE.setCurrentGetDiamondNum(0);
        CoinsController.Instance.GetMissionsParams(level, out var done, out _, out var open);
        Sequence.baseCoins = Sequence.shownCoins = done.Sum(static mission => mission.reward);
        Sequence.ComputeTotalWithMultipliers();
        if (done.Count == 0)
        {
            TryShowInterstitial();
            GoToBackWindow();
            After(BackButtonDelay, ShowBackButton);
            AskToFollow();
            return;
        }

        canvasGroupThis.IsInteractable = false;
        // Taps before that may still belong to the run.
        After(delay, () => canHurry = true);
        rewardContent.Delay = delay;
        rewardContent.Show();
        slotsUsed = 0;
        slotDelayCursor = slotStartDelay + delay;
        EventsSender.FirstTimeLevelCompleted(level, EventsDataNames.Actions.UIShow);
        for (var i = 0; i < done.Count; i++) ShowSlot(done[i], slotDelayOffset, i == done.Count - 1 && open.Count == 0 ? OnLastSlotShown : null);
        for (var i = 0; i < open.Count; i++)
        {
            // Of many, the later ones stand there at once and nobody waits for them.
            Action? finished = i != Math.Min(open.Count, MostOpenShown) - 1 ? null : open.Count > MostOpenShown ? HideRewardsThenFinish : OnLastSlotShown;
            var slot = ShowSlot(open[i], undoneSlotDelayOffset, finished);
            if (i >= MostOpenShown && slot != null) slot.SkipAnim(true);
        }
    }

    /// <summary>All missions have been shown and paid.</summary>
    public void ShowAfterAnimatio()
    {
        canHurry = false;
        TryShowInterstitial();
        canvasGroupThis.IsInteractable = true;
        GoToBackWindow();
        ShowBackButton();
        AskToFollow();
    }

    // A tap is enough for players who want to go on: they are paid all the same.
    protected override void Update()
    {
        base.Update();
        if (!canHurry || !Input.TapDown) return;
        canHurry = false;
        foreach (var slot in missionSlots.Take(slotsUsed)) slot.SkipAnim(true);
    }

    private static void AskToFollow()
    {
        SocialFollowController.Instance.StartReminderAfterResult(GameState.GAME_OVER);
        SocialFollowController.Instance.StartRateCounterAfterResult(GameState.GAME_OVER);
    }

    private static void TryShowInterstitial()
    {
        if (VideoAdManager.Instance.PendingInterstitials.Count == 0 && !NewbieGuideController.IsInGuideLevel) VideoAdManager.Instance.TryShowInterstitialFor(0, 0, 0);
    }

    private void CollectSlots() => missionSlots = [.. rewardContent.SceneObject.FindAll<MissionSlotAnim>(includeInactive: true)];

    private MissionSlotAnim? ShowSlot(CoinsRewardParams mission, float pause, Action? finished)
    {
        if (slotsUsed == missionSlots.Length) return null;
        var slot = missionSlots[slotsUsed++];
        slot.SceneObject.Parent!.IsActive = true;
        slot.Delay = slotDelayCursor;
        slot.ShowHideDuration = slotDuration;
        slotDelayCursor += pause;
        slot.ShowAnim(mission.description, mission.reward, mission.percent_0_1, mission.IsDiamont, mission.doneType, finished, null);
        return slot;
    }

    private void OnLastSlotShown() => After(0.5f, HideRewardsThenFinish);

    private void HideRewardsThenFinish()
    {
        rewardContent.Hide();
        After(0.6f, ShowAfterAnimatio);
    }
}
