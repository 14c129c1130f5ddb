/*
 * Keeps a hearts display in step with HeartsController by listening to its signals. RefreshMode
 * picks which of three containers is visible, and OnHeartsChanged updates the number, either at
 * once or through a tween that calls ShowValue at each step. Both ways go through displayedHearts,
 * which holds the number on screen and is where the next count starts. The number follows changes
 * only after Start has found the text and subscribed.
 */
namespace Segno.Game;

/// <summary>Shows the number of hearts, or the remaining time of free revives.</summary>
public sealed class HeartsCounterScript : Component
{
    /// <summary>
    /// A rise from 10 to 14 counts for 0.4 seconds. A rise from 10 to 30 would take 2, which
    /// OnHeartsChanged cuts to 1.
    /// </summary>
    private const float SecondsPerHeart = 0.1f;

    private int displayedHearts;
    private Tween? countTween;

    /// <summary>Whether to show the maximum beside the number of hearts.</summary>
    [Authored] public bool useMaxPattern { get; set; }

    /// <summary>Whether the number counts up step by step when it increases.</summary>
    [Authored] public bool useAnimCount { get; set; }
    [Authored] public ParticlesController? particles { get; set; }
    [Authored] public SceneObject? normalModeContainer { get; set; }
    [Authored] public Text? heartsCounterText { get; set; }
    [Authored] public SceneObject? infinityModeContainer { get; set; }
    [Authored] public Text? infinityHeartTimeText { get; set; }
    [Authored] public SceneObject? guideModeContainer { get; set; }

    private static HeartsController Hearts => HeartsController.Instance;

    public void RefreshMode()
    {
        // Free play outranks infinite mode, and the three conditions exclude each other.
        var isGuided = NewbieGuideController.Instance.IsFreePlayActive();
        guideModeContainer.SetActive(isGuided);
        infinityModeContainer.SetActive(!isGuided && Hearts.IsInfiniteMode);
        normalModeContainer.SetActive(!isGuided && !Hearts.IsInfiniteMode);
    }

    public void ShowValue(int value)
    {
        displayedHearts = value;
        var number = GameUtils.ColorText(value > Hearts.MaxHearts ? Hearts.OverMaxCountColor : Hearts.NormalCountColor, value.ToString());
        heartsCounterText!.Content = useMaxPattern ? $"{number}/{Hearts.MaxHearts}" : number;
    }

    protected override void OnEnable() => RefreshMode();

    protected override void Start()
    {
        if (infinityHeartTimeText != null) Listen(HeartsController.OnInfiniteHeartsTimeLeftChanged, ShowMinutesLeft);
        NewbieGuideController.Instance.AddStatusChanged(RefreshMode);
        if (heartsCounterText == null) heartsCounterText = SceneObject.Get<Text>();
        if (heartsCounterText == null)
        {
            this.Remove();
            return;
        }

        // The colour of the number is part of the string that ColorText returns, so the text must
        // be rich.
        heartsCounterText.IsRich = true;
        Listen(Hearts.HeartsValueChanged, OnHeartsChanged);
        Listen(RewardsUnderWay.Instance.Changed, OnBoxChanged);
        ShowValue(Hearts.Hearts);
        RefreshMode();
    }

    protected override void OnDestroy() => NewbieGuideController.Instance.RemoveStatusChanged(RefreshMode);

    private void OnBoxChanged(LuckyBoxController.Reward kind)
    {
        if (kind == LuckyBoxController.Reward.HEART_CUBES) OnHeartsChanged(Hearts.Hearts);
    }

    private void OnHeartsChanged(int value)
    {
        value = RewardsUnderWay.Instance.Seen(LuckyBoxController.Reward.HEART_CUBES, value);
        // HeartsController.Tick also raises this signal when no free minutes are left, which
        // brings the number back here.
        RefreshMode();
        // Otherwise later steps of the old count would overwrite the new number.
        countTween?.Kill();
        if (!useAnimCount || value <= displayedHearts || !SceneObject.IsActiveInTree)
        {
            if (value != displayedHearts) ShowValue(value);
            return;
        }

        particles.OrNull()?.PlayParticles();
        var seconds = Math.Min(1, (value - displayedHearts) * SecondsPerHeart);
        countTween = Tween.Value(this, () => displayedHearts, ShowValue, value, seconds).SetEase(Ease.Linear);
    }

    private void ShowMinutesLeft(float minutes)
    {
        // The signal is also raised outside infinite mode, and the text is then left alone.
        if (Hearts.IsInfiniteMode) infinityHeartTimeText!.Content = TimeWindow.Format(minutes);
    }
}
