using System.Globalization;
using static Segno.Game.EventsDataNames;

namespace Segno.Game;

// The offer to multiply the coins of the missions by watching videos.
public sealed partial class EndPanelNew
{
    // Seconds from the end of a video until its coins are shown.
    private const float VideoRest = 0.5f;

    private Tween? counting;
    private bool sliderFullReported;

    /// <summary>Whether the offer of more coins is open.</summary>
    private bool modeBPanelOpen;

    [Authored] public SceneObject Centre { get; set; } = null!;
    [Authored] public WatchVideoBtn doubleRewardsVideoNewRewardAdd { get; set; } = null!;
    [Authored] public ProgressBar sliderImage { get; set; } = null!;
    [Authored] public float ModeB_sliderMove { get; set; } = 0.5f;
    [Authored] public Text Model_B_AreadyGetCount { get; set; } = null!;
    [Authored] public TextTranslator? Model_B_Info { get; set; }
    [Authored] public Text Model_B_Process { get; set; } = null!;
    [Authored] public Text Model_B_AddCount { get; set; } = null!;
    [Authored] public TextTranslator? Model_B_Rules { get; set; }
    [Authored] public SceneObject ModeB_Rules { get; set; } = null!;

    /// <summary>The question that appears when the player leaves the offer of more coins while a video could still add some.</summary>
    [Authored] public SceneObject OneTimeBG { get; set; } = null!;

    // Whether videos can still add coins.
    private static bool CanMultiply =>
        Sequence.modeBAvailable && Sequence.shownCoins < Sequence.totalReward && VideoAdManager.Instance.RewardVideoReadyAtStart;

    public void OnClickShowModeB_Rule() => (ModeB_Rules.IsActive, OneTimeBG.IsActive) = (!ModeB_Rules.IsActive, false);

    public void OnClickModeBWatchVideo()
    {
        ReportSlider(Actions.ButtonClicked, Sequence.multiplierIndex + 1);
        EventsSender.Report(ReportedMoment.GuideCoinsDoubled);
        OneTimeBG.IsActive = false;
    }

    /// <summary>Shows the coins of the latest video. They are already credited.</summary>
    public void ShowModeBAnimation()
    {
        Rewards.Fly(LuckyBoxController.Reward.COINS, Sequence.modeBReward, Model_B_AddCount.Transform.Position);
        doubleRewardsVideoNewRewardAdd.SceneObject.IsActive = Sequence.modeBAvailable;
        if (Sequence.modeBAvailable) ShowStep();
        RefreshSlider(Sequence.shownCoins, immediate: false);
        canvasGroupThis.IsInteractable = true;
        Sequence.resultPageReadyChanged.Raise(true);
    }

    public void RefreshSlider(int value, bool immediate)
    {
        counting?.Kill();
        if (immediate) ShowSliderValue(value);
        else counting = Tween.Value(this, static () => 0, ShowSliderValue, value, ModeB_sliderMove).SetRealTime();
    }

    private void OnStepVideoWatched()
    {
        canvasGroupThis.IsInteractable = false;
        Sequence.resultPageReadyChanged.Raise(false);
        ReportSlider(Actions.ButtonClickedDesplayAd, Sequence.multiplierIndex + 1);
        Sequence.PayStep();
        After(VideoRest, ShowModeBAnimation);
    }

    private void OpenSlider()
    {
        modeBPanelOpen = Centre.IsActive = true;
        ModeB_Rules.IsActive = OneTimeBG.IsActive = false;
        var steps = Sequence.coinMultipliers.Count.ToString(CultureInfo.CurrentCulture);
        Model_B_Info.OrNull()?.Refresh(steps);
        Model_B_Rules.OrNull()?.Refresh(steps);
        MarkSteps();
        ShowStep();
        RefreshSlider(Sequence.shownCoins, immediate: true);
        NameBack("Continue", UiKit.Onward);
    }

    // Adds a mark to the progress bar for each video, at the total number of coins after this video.
    private void MarkSteps()
    {
        var reached = Sequence.baseCoins;
        foreach (var step in Sequence.Steps) sliderImage.AddMark((float)(reached += step) / Sequence.totalReward, Icon.Coin);
    }

    private void ShowStep() => Model_B_AddCount.Content = $"+{Sequence.ComputeModeBReward().ToString("N0", CultureInfo.CurrentCulture)}";

    private void ShowSliderValue(int value)
    {
        Model_B_AreadyGetCount.Content = value.ToString("N0", CultureInfo.CurrentCulture);
        Model_B_Process.Content = $"{value}/{Sequence.totalReward}";
        sliderImage.Share = Math.Max(sliderImage.Share, (float)value / Sequence.totalReward);
        // Report the full bar only once, although the counter can report its final value several times.
        if (value < Sequence.totalReward || !modeBPanelOpen || sliderFullReported) return;
        sliderFullReported = true;
        ReportSlider(Actions.CloseClicked, Sequence.multiplierIndex);
        if (!NewbieGuideController.IsInGuideLevel) EventsSender.Report(ReportedMoment.BoxSeenAtResult);
        GoToBackWindow();
    }

    // Leaves the offer of more coins. If another video could add coins, asks the player first.
    private void LeaveSlider()
    {
        if (CanMultiply && !OneTimeBG.IsActive)
        {
            (OneTimeBG.IsActive, ModeB_Rules.IsActive) = (true, false);
            // A double press must not answer the question before the player has read it.
            PressGuard.Protect(OneTimeBG);
            backButton.Get<BackButton>()!.AddCallback();
            return;
        }

        if (OneTimeBG.IsActive) EventsSender.Report(ReportedMoment.GuideRulesClosed);
        ReportSlider(Actions.CloseClicked, Sequence.multiplierIndex);
        GoToBackWindow();
    }

    private static void ReportSlider(string action, int step) => EventsSender.InfiniteHeartReport(action, Scenes.EndPanelModeB, 0, 0, 0, false, step);
}
