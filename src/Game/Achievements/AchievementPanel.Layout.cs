namespace Segno.Game;

public sealed partial class AchievementPanel
{
    // The wall has five medals in a row above the list, or three beside it.
    private const int UprightColumns = 5;
    private const int WideColumns = 3;
    private const float WallTop = 256;
    private const float WallHeight = 2 * AchievementIcon.Size + 40;
    private const float WideWall = 2.3f;
    private const float WideList = 1.3f;

    // The distance of the wall and of the list from the middle of a wide window, as a share of its width.
    private const float WidePlace = 0.22f;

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
        if (medals.Any(LevelAchievementController.Instance.IsOpenInMainAchievement)) AddMainMedal(list);
        panel.items = [.. medals.Select(medal => AchievementItem.Make(list, medal))];
        PlaceBeside(page, wall, panel.scrollRect.SceneObject);
        return panel.SceneObject;
    }

    // In a wide window, the wall stands beside the list, and the heading above the list.
    private static void PlaceBeside(Page page, SceneObject wall, SceneObject list)
    {
        var (heading, view) = (page.Heading.SceneObject.RectTransform, list.RectTransform);
        var (title, top, height) = (heading.AnchoredPosition, view.AnchoredPosition.Y, view.Size.Y);
        wall.FollowWindow(width =>
        {
            var isWide = WindowShape.HasTwoColumns(width);
            var aside = !isWide ? 0 : Translator.rightToLeft ? -width * WidePlace : width * WidePlace;
            wall.Get<GridLayout>()!.Columns = isWide ? WideColumns : UprightColumns;
            wall.RectTransform.AnchoredPosition = new(-aside, isWide ? -200 : -WallTop);
            wall.Transform.LocalScale = new(isWide ? WideWall : 1);
            heading.AnchoredPosition = title + new Vector2(aside, 0);
            view.AnchoredPosition = new(aside, isWide ? top + WallHeight : top);
            view.Size = view.Size with { Y = isWide ? (height + WallHeight) / WideList : height };
            view.LocalScale = new(isWide ? WideList : 1);
        });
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
