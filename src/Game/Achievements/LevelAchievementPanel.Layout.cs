/*
 * Builds the fixed parts of the medal screen and one tile for each song. Make creates the heading,
 * the grid, the reward previews and the two buttons, but no tiles, since the levels are not chosen
 * yet. OnStarted then calls LoadingBadgeIcons, AddLevels and RefreshState in that order, and
 * RefreshState passes each song's result to ShowLevel.
 */
namespace Segno.Game;

// Builds the screen: the model of each song, in colour once the song is done and grey before.
public sealed partial class LevelAchievementPanel
{
    private const float StageHeight = 306;
    private const int WideName = 54;
    private const float WideButton = 1.2f;

    /// <summary>
    /// Has one entry for each level in the order of medalLevels, because ShowLevel uses the same
    /// index for both lists.
    /// </summary>
    private readonly List<(Tile Tile, SceneObject? Model)> LevelRoot = [];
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
        var page = new Page(panel, "Medal of the first songs");
        page.Heading.Within(800).SceneObject.RectTransform.AnchoredPosition += new Vector2(0, 76);
        var head = page.Body.AddRow(24).At(UiKit.Top, 0, -222).SceneObject.Aside(0, 130, 1.25f);
        head.AddMedal(184, MedalType.SongMedal);
        panel.progress = head.AddLabel("", Style.Heading, bold: true, Style.AccentText);
        var list = page.List;
        panel.grid = list.AddGrid(2, 480, 340).FillWindow().GrowCells(new(680, 650));
        var reward = list.AddNode("Reward");
        // In a wide window the button below is larger and needs more room.
        reward.FollowWindow(width => reward.RectTransform.Size = new(Card.Inner, WindowShape.HasTwoColumns(width) ? 338 : 308));
        reward.AddTray("Tray", 640, 268).At(UiKit.Top, 0, -28);
        // Both previews take the same place. OnStarted activates one of them: the preview with the
        // skin if the player does not own it permanently, otherwise the other.
        panel.RewardObj1 = AchievementActivityReward.AddPreview(reward, withSkin: false);
        panel.RewardObj2 = AchievementActivityReward.AddPreview(reward, withSkin: true);
        foreach (var preview in new[] { panel.RewardObj1, panel.RewardObj2 }) preview.RectTransform.At(UiKit.Top, 0, -48);
        // RefreshState shows this button while a song is unfinished. The other one appears when
        // all songs are done and the extra reward was not given yet.
        panel.travelButton = list.AddButton("To the next song", panel.OnCompleteClick, main: true, width: 640).AsFirstChoice().SceneObject;
        panel.receiveButton = list.AddButton("Collect", panel.OnCompleteReceiveClick, main: true, width: 640).AsFirstChoice().SceneObject;
        foreach (var button in new[] { panel.travelButton, panel.receiveButton }) button.Aside(0, size: WideButton);
        return panel.SceneObject;
    }

    private void AddLevels()
    {
        // Appends to the grid and to LevelRoot without clearing them, so a second call would add
        // every tile again. Each click handler captures its own index.
        foreach (var (i, id) in medalLevels.Index())
        {
            var level = LevelsController.INSTANCE.Level(id);
            var tile = grid.AddTile(level.OrNull()?.Title ?? "", () => OpenLevel(i));
            var stage = tile.Picture.AddNode("Stage");
            stage.RectTransform.Size = new(StageHeight);
            stage.RectTransform.AnchoredPosition = new(0, -14);
            tile.Caption.SceneObject.RectTransform.AnchoredPosition -= new Vector2(0, 20);
            stage.Aside(0, -14, 1.9f);
            // In a wide window the page is small, so the names are larger.
            tile.SceneObject.FollowWindow(width => tile.Caption.FontSize = WindowShape.HasTwoColumns(width) ? WideName : Style.Small);
            // The tiles have no background, so that the models stand directly on the page.
            tile.SceneObject.Get<Image>()!.Color = Color.Clear;
            // A missing level still gets an entry, with a null model, so that the later indexes
            // keep matching medalLevels.
            LevelRoot.Add((tile, level == null ? null : stage.ShowModel(level, "LuckyBoxPrefabs/Levels")));
        }
    }

    private void ShowLevel(int index, bool isDone)
    {
        // The index must belong to a tile that AddLevels has already made.
        var (tile, model) = LevelRoot[index];
        tile.IsChosen = isDone;
        if (!isDone) model.OrNull()?.Drain();
    }
}
