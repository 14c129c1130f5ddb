namespace Segno.Game;

// Parts of the screen: a record for each song, in its colour once it is done.
public sealed partial class LevelAchievementPanel
{
    private const float RecordSize = 196;

    private readonly List<(Tile Tile, Image Record)> LevelRoot = [];
    private SceneObject grid = null!;
    private Text progress = null!;
    private SceneObject travelButton = null!;
    private SceneObject receiveButton = null!;
    private SceneObject RewardObj1 = null!;
    private SceneObject RewardObj2 = null!;

    [Template("Panel/LevelAchievementPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<LevelAchievementPanel>("LevelAchievementPanel", GameState.LEVELACHIEVEMENT_PANEL);
        var list = new Page(panel, "Medal of the first songs").List;
        panel.progress = list.AddLabel("", Style.Heading, bold: true, Style.Accent);
        panel.grid = list.AddGrid(2, 430, 310).FillWindow();
        var reward = list.AddNode("Reward");
        reward.RectTransform.Size = new(Card.Inner, 220);
        panel.RewardObj1 = AchievementActivityReward.AddPreview(reward, withSkin: false);
        panel.RewardObj2 = AchievementActivityReward.AddPreview(reward, withSkin: true);
        panel.travelButton = list.AddButton("To the next song", panel.OnCompleteClick, main: true, width: 640).AsFirstChoice().SceneObject;
        panel.receiveButton = list.AddButton("Collect", panel.OnCompleteReceiveClick, main: true, width: 640).AsFirstChoice().SceneObject;
        return panel.SceneObject;
    }

    private void AddLevels()
    {
        foreach (var (i, id) in medalLevels.Index())
        {
            var level = LevelsController.INSTANCE.Level(id);
            var tile = grid.AddTile(level.OrNone()?.Title ?? "", () => OpenLevel(i));
            LevelRoot.Add((tile, tile.Picture.AddPicture("record", RecordSize, RecordSize, Palette.Of(level.OrNone()?.MenuColorUI?.name).Accent)));
        }
    }

    private void ShowLevel(int index, bool isDone)
    {
        var (tile, record) = LevelRoot[index];
        tile.IsChosen = isDone;
        record.Material = isDone ? null : new(Shaders.Grey);
        record.Color = record.Color.WithAlpha(isDone ? 1 : 0.5f);
    }
}
