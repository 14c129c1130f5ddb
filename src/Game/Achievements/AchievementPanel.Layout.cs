namespace Segno.Game;

public sealed partial class AchievementPanel
{
    // The number of medals in a row of an upright window. In a wide window, all medals stand in one row.
    private const int UprightColumns = 5;
    private const float WallTop = 256;
    private const float WallHeight = 2 * AchievementIcon.Size + 40;
    private const float WideWallTop = 176;
    private const float WideMargin = 80;
    private const float MaxWideWall = 1.62f;
    private const float ListGap = 28;

    // In a wide window, the heading stands above the first medal, beside the counters.
    private const float HeadingInset = 150;
    private const float WideHeadingTop = 52;

    [Template("Panel/MatchPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<AchievementPanel>("MatchPanel", GameState.MATCH);
        panel.SceneObject.Add<MatchPanelSoundtrack>();
        var page = new Page(panel, "Medals", isTab: true);
        var medals = LevelAchievementController.Instance.Medals;
        var wall = page.Body.AddGrid(UprightColumns, AchievementIcon.Size, AchievementIcon.Size, gap: 0);
        wall.Get<GridLayout>()!.At(UiKit.Top).CentersLastRow = true;
        panel.icons = [.. medals.Select(medal => AchievementIcon.Make(wall, medal))];

        var list = page.AddList(below: WallHeight);
        panel.scrollRect = list.FindAbove<ScrollView>()!;
        var main = medals.Any(LevelAchievementController.Instance.IsOpenInMainAchievement) ? AddMainMedal(list) : null;
        var rows = list.AddGrid(1, AchievementItem.Width, AchievementItem.Height, ListGap);
        panel.items = [.. medals.Select(medal => AchievementItem.Make(rows, medal))];
        Arrange(page, wall, panel.scrollRect.SceneObject, main, rows.Get<GridLayout>()!);
        return panel.SceneObject;
    }

    private static void Arrange(Page page, SceneObject wall, SceneObject list, Image? main, GridLayout rows)
    {
        const float WideList = 2 * AchievementItem.Width + ListGap;
        // The width of nine medals: all except the jester's medal.
        const float Shelf = 9 * AchievementIcon.Size;
        var (heading, view) = (page.Heading.SceneObject.RectTransform, list.RectTransform);
        var (title, top, size) = (heading.AnchoredPosition, view.AnchoredPosition.Y, view.Size);
        wall.FollowWindow(width =>
        {
            var isWide = WindowShape.HasTwoColumns(width);
            var medals = wall.Get<GridLayout>()!;
            medals.Columns = isWide ? wall.Children.Count : UprightColumns;
            var wallScale = isWide ? Math.Min(MaxWideWall, (width - 2 * WideMargin) / (medals.Columns * AchievementIcon.Size)) : 1;
            wall.RectTransform.AnchoredPosition = new(0, isWide ? -WideWallTop : -WallTop);
            wall.Transform.LocalScale = new(wallScale);
            var start = (Shelf * wallScale / 2 - HeadingInset) * (Translator.rightToLeft ? 1 : -1);
            heading.AnchoredPosition = isWide ? new(start, -WideHeadingTop) : title;
            rows.Columns = isWide ? 2 : 1;
            if (main != null) main.Sized(isWide ? WideList : AchievementItem.Width, Style.ButtonHeight);
            // In a wide window, the list is as wide as the row of medals and reaches as far down as in an upright window.
            var listScale = isWide ? wallScale * Shelf / WideList : 1;
            var listTop = isWide ? -WideWallTop - (AchievementIcon.Size + ListGap) * wallScale : top;
            view.AnchoredPosition = new(0, listTop);
            view.Size = new Vector2(isWide ? WideList + 2 * WideMargin : size.X, size.Y + listTop - top) / new Vector2(1, listScale);
            view.LocalScale = new(listScale);
        });
    }

    private static Image AddMainMedal(SceneObject list)
    {
        var row = list.AddEntry(Icon.Trophy, "Medal of the first songs", room: 40).Row;
        row.Sized(AchievementItem.Width, Style.ButtonHeight)
            .MakeButton(static () => GameController.Instance.ChangeState(GameState.LEVELACHIEVEMENT_PANEL))
            .AsFirstChoice();
        row.AddArrow();
        return row;
    }
}
