/*
 * Builds the page of the song event and fills its progress bar with rewards and piece counts.
 * `AddRewards` and `AddCounts` create the marks once and keep them in `rewards` and `num`, both
 * ordered by stage; `ShowCounts` later rewrites only the texts and colours. `ShowReward` opens the
 * window whose button pays the waiting stage through `CloseAnima`.
 */
using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

public sealed partial class NewDespacitoPanel
{
    private const float RewardWidth = 230;

    // The extra distance of the rewards' captions from the progress bar, because the icons of the rewards are large.
    private const float CaptionGap = 10;
    private const float FadeSeconds = 0.8f;

    private readonly List<Text> num = [];
    private SceneObject[] rewards = [];
    /// <summary>
    /// Plays the video for a trial when the song is not free; set in `Make`, right after the panel
    /// is created.
    /// </summary>
    private WatchVideoBtn watchVideoBtnFinishLevel = null!;

    /// <summary>
    /// Stages count from 1 and the array from 0. Before `AddRewards` has filled the array, the
    /// result is null.
    /// </summary>
    protected override SceneObject? NextReward => rewards.ElementAtOrDefault(Activities.GetDespcitoStage() - 1);

    [Template("Panel/NewDespacitoPanel")]
    private static SceneObject Make()
    {
        // Focus the event's level first, because the page takes its colours from the focused level.
        if (!isOnEndPanelEnter) MainPanel.Instance?.ShowLevel(Activities.needUnLockNeme, true);
        var panel = UiKit.MakePanel<NewDespacitoPanel>("NewDespacitoPanel", GameState.NEW_DESPACITO);
        panel.ShowHideDuration = FadeSeconds;
        panel.Build(Activities.needUnLockNeme, "songpieces", WatchVideoRewardType.ACTIVITY);
        panel.watchVideoBtnFinishLevel = panel.SceneObject.AddVideo(WatchVideoRewardType.ACTIVITYTEMPUNLOCK);
        return panel.SceneObject;
    }

    protected override void AddRewards(ProgressBar bar)
    {
        if (SongEvent is not { } songEvent) return;
        rewards = [.. Enumerable.Range(1, DespacitoActivityController.PaidStages).Select(stage =>
        {
            var isSkin = songEvent.RewardOf(stage, out var amount) == Reward.LINE_SKIN;
            // The cast prevents an integer division, which would put each mark before the end of
            // the bar at 0.
            var share = (float)DespacitoActivityController.EndOf(stage) / songEvent.needMaxCount;
            // Only the reward of the second stage has a name in front of its amount.
            var name = stage == 2 ? Translator.GetValidatedString(isSkin ? "get skin" : "get demonds2") + " " : "";
            // For a skin, `amount` holds the skin's id and not a quantity, so the caption shows 1.
            var caption = $"{name}x{(isSkin ? 1 : amount)}";
            return bar.AddMark(share, isSkin ? Icon.Brush : Icon.Coin, caption, PrizeDisc);
        }), bar.AddMark(1, Icon.Music, size: PrizeDisc)];
        foreach (var reward in rewards)
        {
            // A mark without a text has no caption to move.
            if (reward.Find<Text>().OrNull() is not { } caption) continue;
            caption.Within(RewardWidth).SceneObject.RectTransform.AnchoredPosition -= new Vector2(0, CaptionGap);
        }
    }

    // Adds a count of pieces above each reward.
    protected override void AddCounts(ProgressBar bar)
    {
        // The total is a divisor below, so it must be above zero. Otherwise no labels are made and
        // `ShowCounts` has nothing to update.
        if (SongEvent is not { needMaxCount: > 0 and var all }) return;
        for (var stage = 1; stage <= 3; stage++)
        {
            var count = bar.SceneObject.AddRow(10).AtShare((float)DespacitoActivityController.EndOf(stage) / all).SceneObject;
            count.RectTransform.AnchoredPosition = new(0, 86);
            count.AddPicture("piece", 48, 48).Sprite = PiecePicture;
            num.Add(count.AddLabel("", bold: true));
        }
    }

    protected override void ShowCounts(TaskEvent shown)
    {
        for (var stage = 1; stage <= num.Count; stage++)
        {
            // `EndOf` is a running total, so a stage needs only the difference: with ends at 10
            // and 30, the second stage would need 20.
            var needed = DespacitoActivityController.EndOf(stage) - DespacitoActivityController.EndOf(stage - 1);
            num[stage - 1].Content = $"{SongEvent?.CountOf(stage) ?? 0}/{needed}";
            num[stage - 1].Color = stage == Activities.GetDespcitoStage() ? Style.Text : Style.QuietText;
        }
    }

    private void ShowReward(DespacitoActivityController songEvent, int stage)
    {
        var reward = songEvent.RewardOf(stage, out var amount);
        // The skin's id in `amount` selects its picture and name; other rewards show `amount` as a
        // number.
        var (picture, text) = reward == Reward.LINE_SKIN
            ? (FindPicture((LineCustomizationNames)amount), FindName((LineCustomizationNames)amount))
            : (Rewards.PictureOf(reward), $"{amount}");
        ShowWindow("songreward", picture, text, "Collect", CloseAnima);
    }
}
