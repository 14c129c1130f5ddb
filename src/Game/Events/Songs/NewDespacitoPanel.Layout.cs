using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

public sealed partial class NewDespacitoPanel
{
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
