/*
 * Switches the counter between the amount with a countdown, the minutes of free runs, and nothing
 * while a guide panel takes over. RefreshView makes that choice, and Update calls it when free
 * runs end. The countdown is fed by SecondsToNextEnergyRecharge or, if EnergyRestoreNewController
 * counts, by EnergyRestoreNewChanageByTime; both end in SetRrectPostion and ShowCountdown.
 * TakeTextPlaces has to run before the countdown is first shown or hidden, because the amount is
 * moved between the two places it records.
 */
namespace Segno.Game;

// Draws the energy counter. It shows the number of cubes and the time until the next cube, or the remaining time of free runs.
public sealed partial class EnergyController
{
    private const float CounterVisibleYPos = 17;
    private const float FlyDuration = 2;
    private const float FlyHeight = -180;

    /// <summary>Raised when the energy counter is refreshed. The argument is true if a <see cref="CubesPanel"/> has to replace the counter.</summary>
    public static Signal<bool> ShowGuideCubesMode = new();

    private Vector2 energyPostionZero;
    private Vector2 energyPostionMove;
    /// <summary>
    /// Starts at -1 so that 0 minutes also count as a change and are drawn.
    /// </summary>
    private int shownMinutes = -1;
    private bool wasInInfinityMode;

    [Authored] public Text energyText { get; set; } = null!;
    [Authored] public SceneObject EnergyRechargeCounter { get; set; } = null!;
    [Authored] public Text EnergyRechargeCounterText { get; set; } = null!;
    [Authored] public CanvasGroup EnergyAddCanvas { get; set; } = null!;
    [Authored] public Text energyAddedText { get; set; } = null!;
    [Authored] public CanvasGroup EnergyConsumptionCanvas { get; set; } = null!;
    [Authored] public Text infinityModeMinutesLeftText { get; set; } = null!;
    [Authored] public SceneObject NormalModeView { get; set; } = null!;
    [Authored] public SceneObject InfinityModeView { get; set; } = null!;
    [Authored] public SceneObject EnergyButtonContent { get; set; } = null!;

    public void RefreshView()
    {
        var isInfinite = InfinityMode;
        // Without a listener, nothing would replace the counter, so it then stays visible even
        // during free play.
        var isGuided = NewbieGuideController.Instance.IsFreePlayActive() && ShowGuideCubesMode.HasListeners;
        NormalModeView.IsActive = EnergyButtonContent.IsActive = !isInfinite && !isGuided;
        InfinityModeView.IsActive = isInfinite && !isGuided;
        RefreshCounterPosition();
        ShowGuideCubesMode.Raise(isGuided);
    }

    /// <summary>Shows the remaining seconds of the <see cref="EnergyRestoreNewController"/> as a countdown; -1 hides the countdown.</summary>
    public void EnergyRestoreNewChanageByTime(double seconds)
    {
        if (!IsCountedElsewhere) return;
        // Only -1 hides the countdown; at 0 it stays and shows 00:00.
        SetRrectPostion(seconds != -1);
        if (seconds != -1) ShowCountdown(seconds);
    }

    protected override void Update()
    {
        // During a run, `wasInInfinityMode` keeps its value. If free runs end meanwhile, the first
        // update after the run notices it and restores the normal view.
        if (!PluginManager.IsPluginManagerReady || GameController.Instance.CurrentState == GameState.GAMEPLAY) return;
        var isInfinite = InfinityMode;
        if (isInfinite) ShowMinutesLeft();
        else if (wasInInfinityMode) RefreshView();
        wasInInfinityMode = isInfinite;
    }

    private void TakeTextPlaces()
    {
        energyPostionZero = energyText.SceneObject.RectTransform.AnchoredPosition;
        energyPostionMove = energyPostionZero with { Y = CounterVisibleYPos };
    }

    /// <summary>
    /// The amount passes through RewardsUnderWay, so the text can differ from `value`. OnBoxChanged
    /// therefore draws it again when the cubes there change.
    /// </summary>
    private void ShowEnergy(int value) => energyText.Content = $"{RewardsUnderWay.Instance.Seen(LuckyBoxController.Reward.CUBES, value)}/{EnergyForRecharge}";

    private void OnBoxChanged(LuckyBoxController.Reward kind)
    {
        if (kind == LuckyBoxController.Reward.CUBES) ShowEnergy(Energy);
    }

    private void ShowCountdown(double seconds)
    {
        var left = TimeSpan.FromSeconds(seconds);
        // For example, 125 seconds are shown as 02:05.
        EnergyRechargeCounterText.Content = $"{left.Minutes:D2}:{left.Seconds:D2}";
    }

    private void ShowMinutesLeft()
    {
        var minutes = InfinityModeMinutesLeft;
        // Update comes here each frame, so the text is only rebuilt when the whole minute changes:
        // 7.9 and 7.2 both count as 7.
        if ((int)minutes == shownMinutes) return;
        shownMinutes = (int)minutes;
        infinityModeMinutesLeftText.Content = TimeWindow.Format(minutes);
    }

    private void RefreshCounterPosition()
    {
        // If the other controller counts, `secondsToNextEnergyRecharge` says nothing about its
        // countdown. This method then only hides the display, and EnergyRestoreNewChanageByTime
        // shows it.
        if (!IsCountedElsewhere) SetRrectPostion(secondsToNextEnergyRecharge > 0);
        else if (EnergyRestoreNewController.Instance.SecondsLeft < 0) SetRrectPostion(false);
    }

    // Shows or hides the countdown. The amount moves up while the countdown is visible below it.
    private void SetRrectPostion(bool show)
    {
        EnergyRechargeCounter.IsActive = show;
        energyText.SceneObject.RectTransform.AnchoredPosition = show ? energyPostionMove : energyPostionZero;
    }

    /// <summary>
    /// A spent cube drops away from the counter, while added cubes rise towards it from below.
    /// </summary>
    private void ShowCubeSpent() => Fly(EnergyConsumptionCanvas, 0, FlyHeight, Ease.OutCubic);

    private void ShowCubesAdded(int count)
    {
        energyAddedText.Content = $"+{count}";
        Fly(EnergyAddCanvas, FlyHeight, 0, Ease.InCubic);
    }

    private void Fly(CanvasGroup flyer, float from, float to, Ease ease)
    {
        if (!flyer.SceneObject.IsActiveInTree) return;
        var rectangle = flyer.SceneObject.RectTransform;
        // Stops a flight that is still running; otherwise its tweens would go on changing the same
        // opacity and position as the new ones.
        Tween.KillAll(flyer);
        Tween.KillAll(rectangle);
        // The text starts opaque and fades to 0 during the flight, so it ends invisible without
        // further cleanup.
        flyer.Alpha = 1;
        rectangle.AnchoredPosition = rectangle.AnchoredPosition with { Y = from };
        Tween.Alpha(this, flyer, 0, FlyDuration).SetEase(Ease.OutSine);
        Tween.AnchoredPosition(this, rectangle, new(0, to), FlyDuration, Axes.Y).SetEase(ease);
    }
}
