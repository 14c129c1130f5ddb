namespace Segno.Game;

public sealed partial class AchievementPanel
{
    private const float ShelfWidth = 1000;
    private const float ShelfHeight = 150;
    private const float MaxIcon = 132;
    private const float WideScale = 1.3f;

    [Template("Panel/MatchPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<AchievementPanel>("MatchPanel", GameState.MATCH);
        panel.SceneObject.Add<MatchPanelSoundtrack>();
        var page = new Page(panel, "Medals", isTab: true);
        var medals = LevelAchievementController.Instance.Medals;
        var shelf = page.Body.AddRow(0).At(UiKit.Top, 0, -250).SceneObject;
        var place = Math.Min(ShelfWidth / Math.Max(medals.Count, 1), MaxIcon + 16);
        panel.icons = [.. medals.Select(medal => AchievementIcon.Make(shelf, medal, place, place - 12))];

        var list = page.AddList(below: ShelfHeight);
        panel.scrollRect = list.FindAbove<ScrollView>()!;
        if (medals.Any(LevelAchievementController.Instance.IsOpenInMainAchievement)) AddMainMedal(list);
        var grid = list.AddGrid(1, AchievementItem.Width, AchievementItem.Height, list.Get<ColumnLayout>()!.Spacing.Y).FillWindow(WideScale);
        panel.scrollRect.Magnify(WideScale);
        panel.items = [.. medals.Select(medal => AchievementItem.Make(grid, medal))];
        return panel.SceneObject;
    }

    private static void AddMainMedal(SceneObject list)
    {
        var row = list.AddEntry(Icon.Trophy, "Medal of the first songs", room: 40).Row;
        row.Sized(AchievementItem.Width, Style.ButtonHeight)
            .MakeButton(static () => GameController.Instance.ChangeState(GameState.LEVELACHIEVEMENT_PANEL))
            .AsFirstChoice();
        row.AddArrow();
    }
}
