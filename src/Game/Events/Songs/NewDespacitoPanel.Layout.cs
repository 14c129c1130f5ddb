using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

public sealed partial class NewDespacitoPanel
{
    private readonly List<Text> num = [];
    private SceneObject[] rewards = [];
    private WatchVideoBtn watchVideoBtnFinishLevel = null!;

    protected override SceneObject? NextReward => rewards.ElementAtOrDefault(Activities.GetDespcitoStage() - 1);

    [Template("Panel/NewDespacitoPanel")]
    private static SceneObject Make()
    {
        if (!isOnEndPanelEnter) Activities.ShowBehindPage(Activities.needUnLockNeme);
        var panel = UiKit.MakePanel<NewDespacitoPanel>("NewDespacitoPanel", GameState.NEW_DESPACITO);
        panel.Build(Activities.needUnLockNeme, "songpieces", WatchVideoRewardType.ACTIVITY);
        panel.watchVideoBtnFinishLevel = panel.SceneObject.AddVideo(WatchVideoRewardType.ACTIVITYTEMPUNLOCK);
        return panel.SceneObject;
    }

    protected override void AddRewards(ProgressBar bar)
    {
        if (SongEvent is not { } songEvent) return;
        rewards = [.. Enumerable.Range(1, 3).Select(stage =>
        {
            var reward = songEvent.RewardOf(stage, out var amount);
            var icon = reward switch { Reward.LINE_SKIN => Icon.Brush, Reward.NEW_LEVEL => Icon.Music, _ => Icon.Coin };
            var caption = reward switch { Reward.LINE_SKIN => FindName((LineCustomizationNames)amount), Reward.NEW_LEVEL => "", _ => $"{amount}" };
            return bar.AddMark((float)DespacitoActivityController.EndOf(stage) / songEvent.needMaxCount, icon, caption);
        })];
    }

    // Each stage has its own, over its part of the bar.
    protected override void AddCounts(ProgressBar bar)
    {
        if (SongEvent is not { needMaxCount: > 0 and var all }) return;
        for (var stage = 1; stage <= 3; stage++)
        {
            var middle = (DespacitoActivityController.EndOf(stage - 1) + DespacitoActivityController.EndOf(stage)) / 2f;
            var count = bar.SceneObject.AddRow(10).AtShare(middle / all).SceneObject;
            count.RectTransform.AnchoredPosition = new(0, 80);
            count.AddPicture("piece", 48, 48).Sprite = PiecePicture;
            num.Add(count.AddLabel("", bold: true));
        }
    }

    protected override void ShowCounts(TaskEvent shown)
    {
        for (var stage = 1; stage <= num.Count; stage++)
        {
            var (start, end) = (DespacitoActivityController.EndOf(stage - 1), DespacitoActivityController.EndOf(stage));
            num[stage - 1].Content = $"{Math.Clamp(shown.GetCollectedCount() - start, 0, end - start)}/{end - start}";
            num[stage - 1].Color = stage == Activities.GetDespcitoStage() ? Style.Text : Style.QuietText;
        }
    }

    private void ShowReward(DespacitoActivityController songEvent, int stage)
    {
        var reward = songEvent.RewardOf(stage, out var amount);
        var (picture, text) = reward switch
        {
            Reward.LINE_SKIN => (FindPicture((LineCustomizationNames)amount), FindName((LineCustomizationNames)amount)),
            Reward.NEW_LEVEL => (Rewards.PictureOf(reward), FindTitle((LevelInAppName)amount)),
            _ => (Rewards.PictureOf(reward), $"{amount}"),
        };
        ShowWindow("songreward", picture, text, "Collect", CloseAnima);
    }
}
