/*
 * Plays the result of one mission in two stages, on a row inside a holder that keeps its place in
 * the column. ShowAnim resets the row, slides it in and queues tweens in slotTweens; the fill
 * tween ends in OnFillComplete, which pays, reports and, for ActualDone, starts Leave. Leave
 * slides the row out while the holder collapses, and OnCollapseComplete then hides the holder and
 * restores its size. SkipAnim cuts the first stage short, and isAnimating makes it do nothing once
 * that stage is over.
 */
namespace Segno.Game;

/// <summary>
/// The row of a mission after a run: slides in and fills up. If the run has completed the mission, the row pays its coins and leaves, and the rows
/// below move up.
/// </summary>
public sealed partial class MissionSlotAnim : UiAnimation
{
    private const float TextDuration = 0.75f;
    /// <summary>
    /// The fill image is off for Undone, so this times just the percentage and the call of
    /// onFinished.
    /// </summary>
    private const float UndoneFillDuration = 0.25f;
    private const float LeaveDuration = 0.45f;
    private const float LeaveDistance = 1300;
    private const float CollapseDuration = 0.5f;

    private readonly List<Tween> slotTweens = [];
    private Action? onFinished;
    private Action<int, bool>? onCoinsPaid;
    private int rewardAmount;
    private MissionDoneType slotDoneType;
    private bool isAnimating;
    private List<MissionSlotColorHelper> colorHelpers = [];
    /// <summary>
    /// The holder around the row, not the row itself. Its height decides how much room the column
    /// leaves.
    /// </summary>
    private RectTransform rowRect = null!;
    private Vector2 rowSize;
    private ColumnLayout? rowLayoutGroup;
    /// <summary>
    /// Kept out of slotTweens, because hiding the row kills those, and the collapse has to outlive
    /// the Hide call in Leave.
    /// </summary>
    private Tween? collapseTween;

    /// <summary>Whether the description and the reward are typed letter by letter.</summary>
    [Authored] public bool textAnim { get; set; } = true;
    [Authored] public Text[] txt_descriptions { get; set; } = [];
    [Authored] public Text[] txt_rewards { get; set; } = [];
    [Authored] public Text[] txt_fill { get; set; } = [];
    [Authored] public Image fill { get; set; } = null!;

    /// <summary>The images that change colour while the row fills.</summary>
    [Authored] public Image[] imageChangeColor { get; set; } = [];
    [Authored] public Text[] textChangeColor { get; set; } = [];
    [Authored] public Color startColor { get; set; } = new(0.5f, 0.5f, 0.5f);
    [Authored] public Color endColor { get; set; } = new(0, 1, 0);

    /// <summary>The position from which the coins fly. If null, the row pays nothing.</summary>
    [Authored] public Transform? coinAnimPosition { get; set; }
    [Authored] public SceneObject[] diamontObjects { get; set; } = [];
    [Authored] public SceneObject[] crownObjects { get; set; } = [];

    public void ShowAnim(string description, int reward, float progress, bool isDiamond,
        MissionDoneType doneType, Action? onFinished, Action<int, bool>? onCoinsPaid)
    {
        (this.onFinished, this.onCoinsPaid) = (onFinished, onCoinsPaid);
        rewardAmount = reward;
        slotDoneType = doneType;
        isAnimating = true;
        foreach (var part in diamontObjects) part.IsActive = isDiamond;
        foreach (var part in crownObjects) part.IsActive = !isDiamond;
        fill.FillAmount = 0;
        fill.IsEnabled = doneType != MissionDoneType.Undone;
        foreach (var text in txt_fill) text.Content = "";
        SetSlotColor(startColor);
        foreach (var helper in colorHelpers) helper.SetColor(doneType);
        Show();

        WriteInto(txt_descriptions, description);
        WriteInto(txt_rewards, reward.ToString("N0"));
        var fillDuration = doneType == MissionDoneType.Undone ? UndoneFillDuration : TextDuration;
        Queue(Tween.Value(this, () => startColor, SetSlotColor, endColor, TextDuration).SetEase(Ease.Linear));
        Queue(Tween.Value(this, () => 0f, SetFill, progress, fillDuration).OnComplete(OnFillComplete));
    }

    /// <summary>Sets the width of the row in units.</summary>
    internal void SetWidth(float width)
    {
        // The collapse and the restored size both come from rowSize, so without this the holder
        // would return to its old width.
        rowSize.X = width;
        rowRect.Size = rowRect.Size with { X = width };
        rectTrans.Size = rectTrans.Size with { X = width };
    }

    /// <summary>Ends the animation that fills the row. With `force`, its coins do not fly.</summary>
    public void SkipAnim(bool force)
    {
        if (!isAnimating) return;
        if (force)
        {
            isAnimating = false;
            // Pay and onFinished are called directly below. With its callback still attached,
            // completing the fill tween would run OnFillComplete and pay a second time.
            foreach (var tween in slotTweens) tween.OnComplete(null);
            Pay();
            // Removes the holder at once, without the sliding and shrinking of Leave.
            if (slotDoneType == MissionDoneType.ActualDone) OnCollapseComplete();
            onFinished?.Invoke();
        }

        // Iterates over a copy, because without force the end of the fill tween runs
        // OnFillComplete, which clears slotTweens during the loop.
        foreach (var tween in slotTweens.ToArray()) tween.Complete();
        KillSlotTweens();
        ShowNow();
    }

    protected override void OnCreated()
    {
        rowRect = SceneObject.Parent!.RectTransform;
        rowSize = rowRect.Size;
        rowLayoutGroup = SceneObject.FindAbove<ColumnLayout>();
        colorHelpers = SceneObject.FindAll<MissionSlotColorHelper>(includeInactive: true);
        Listen(OnHide, KillSlotTweens);
        base.OnCreated();
    }

    // Adds a tween that starts after the row has slid in and runs on real time.
    private void Queue(Tween tween) => slotTweens.Add(tween.SetDelay(Delay + ShowHideDuration).SetRealTime());

    private void WriteInto(Text[] texts, string content)
    {
        foreach (var text in texts)
        {
            // Typing starts only after the row has slid in, so typed text must be empty until
            // then.
            text.Content = textAnim ? "" : content;
            if (textAnim) Queue(Tween.Typed(this, text, content, TextDuration).SetEase(Ease.Linear));
        }
    }

    private void SetSlotColor(Color color)
    {
        foreach (var image in imageChangeColor) image.Color = color;
        foreach (var text in textChangeColor) text.Color = color;
    }

    private void SetFill(float value)
    {
        fill.FillAmount = value;
        // Halves round to the even number: 0.125 shows 12%, and 0.375 shows 38%.
        foreach (var text in txt_fill) text.Content = $"{MathF.Round(value * 100)}%";
    }

    private void OnFillComplete()
    {
        // Cleared before the callbacks, so that a call of SkipAnim from one of them returns at
        // once.
        isAnimating = false;
        // Pay has already given the coins, and the flight only shows them. Its true result also
        // guarantees that coinAnimPosition is not null.
        if (Pay()) Rewards.Fly(LuckyBoxController.Reward.COINS, rewardAmount, coinAnimPosition!.Position);
        onFinished?.Invoke();
        if (slotDoneType == MissionDoneType.ActualDone) Leave();
        KillSlotTweens();
    }

    private void Leave()
    {
        HidePos = ShowPos - new Vector2(LeaveDistance, 0);
        ShowHideDuration = LeaveDuration;
        Hide();
        // Set back after Hide has started, so that the next Show slides in from the usual side.
        // With the DeltaPos from Add, that is 80 units to the right.
        HidePos = ShowPos + DeltaPos;
        // Starts together with the slide but lasts 0.5 seconds against 0.45, so the row is out
        // before its holder is deactivated.
        collapseTween = Tween.Size(this, rowRect, rowSize with { Y = 0 }, CollapseDuration).SetEase(Ease.InOutSine).SetRealTime()
            .OnUpdate(RefreshRowLayout).OnComplete(OnCollapseComplete);
    }

    private void RefreshRowLayout() => rowLayoutGroup.OrNull()?.Arrange();

    private void OnCollapseComplete()
    {
        collapseTween?.Kill();
        collapseTween = null;
        // Hides the holder before its height returns, so that the gap does not open again.
        rowRect.SceneObject.IsActive = false;
        rowRect.Size = rowSize;
    }

    private void KillSlotTweens()
    {
        foreach (var tween in slotTweens) tween.Kill();
        slotTweens.Clear();
    }

    private bool Pay()
    {
        // Only ActualDone pays; a row in another state can fill up without giving coins.
        if (slotDoneType != MissionDoneType.ActualDone || coinAnimPosition == null) return false;
        CoinsController.Instance.PayMissions(rewardAmount);
        onCoinsPaid?.Invoke(rewardAmount, false);
        return true;
    }
}
