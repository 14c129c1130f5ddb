namespace Segno.Game;

public sealed partial class AchievementPanel
{
    // The number of medals on a shelf of an upright window. In a wide window, all medals stand on one shelf.
    private const int UprightColumns = 5;
    private const float WallTop = 244;
    private const float WideWallTop = 160;
    private const float WideMargin = 72;
    private const float MaxWideWall = 1.78f;
    private const float MaxWideList = 1.5f;
    private const float ListGap = 28;

    // The distance in units from the usual end of a list to the tabs. The medals scroll behind the tabs and end at this distance above them.
    private const float AboveTabs = 26;

    // The distance by which the showcase and the shelves reach beyond the edges of the window.
    private const float Overhang = 100;

    // The angle in degrees by which the shelves are tilted, so that they are seen slightly from above.
    private const float Tilt = -20;

    private const float ShelfDepth = 52;
    private const float ShelfHeight = 36;

    // The distance from the lower edge of a shelf to the next row of medals, in units.
    private const float ShelfGap = 22;

    // The upper part of the page, from the edge of the window to the last shelf.
    private SceneObject showcase = null!;

    [Template("Panel/MatchPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<AchievementPanel>("MatchPanel", GameState.MATCH);
        panel.SceneObject.Add<MatchPanelSoundtrack>();
        var page = new Page(panel, "Medals", isTab: true);
        var medals = LevelAchievementController.Instance.Medals;
        panel.showcase = page.Body.AddNode("Showcase");
        SceneObject[] shelves = [AddShelf(page.Body), AddShelf(page.Body)];
        var wall = page.Body.AddGrid(UprightColumns, AchievementIcon.Width, AchievementIcon.Height, gap: 0);
        wall.Get<GridLayout>()!.At(UiKit.Top).CentersLastRow = true;
        panel.icons = [.. medals.Select(medal => AchievementIcon.Make(wall, medal))];

        var list = page.AddList();
        panel.scrollRect = list.FindAbove<ScrollView>()!;
        var main = medals.Any(LevelAchievementController.Instance.IsOpenInMainAchievement) ? AddMainMedal(list) : null;
        var rows = list.AddGrid(1, AchievementItem.Width, AchievementItem.Height, ListGap);
        panel.items = [.. medals.Select(medal => AchievementItem.Make(rows, medal))];
        panel.Arrange(wall, shelves, main, rows.Get<GridLayout>()!);
        return panel.SceneObject;
    }

    private void Arrange(SceneObject wall, SceneObject[] shelves, Image? main, GridLayout rows)
    {
        const float WideList = 2 * AchievementItem.Width + ListGap;
        var medals = wall.Get<GridLayout>()!;
        var view = scrollRect.SceneObject.RectTransform;
        var size = view.Size;
        var bottom = view.AnchoredPosition.Y - size.Y - AboveTabs;
        scrollRect.Content.SceneObject.Get<ColumnLayout>()!.Padding += new Vector4(0, AboveTabs, 0, 0);
        wall.FollowWindow(width =>
        {
            var isWide = WindowShape.HasTwoColumns(width);
            medals.Columns = isWide ? icons.Length : UprightColumns;
            var shown = icons.Count(static icon => HasPlace(icon.medalType));
            var wallScale = isWide ? Math.Min(MaxWideWall, (width - 2 * WideMargin) / (shown * AchievementIcon.Width)) : 1;
            var wallTop = isWide ? WideWallTop : WallTop;
            wall.RectTransform.AnchoredPosition = new(0, -wallTop);
            wall.Transform.LocalScale = new(wallScale);
            var end = wallTop - ShelfGap * wallScale;
            foreach (var (place, shelf) in shelves.Index())
            {
                shelf.IsActive = place * medals.Columns < shown;
                if (!shelf.IsActive) continue;
                end += AchievementIcon.Height * wallScale;
                shelf.RectTransform.AnchoredPosition = new(0, -end);
                shelf.Transform.LocalScale = new(width + 2 * Overhang, wallScale, wallScale);
            }

            showcase.RectTransform.Place(UiKit.Top, new(0, Overhang), new(width + 2 * Overhang, end + Overhang - GuideMask.Room));
            rows.Columns = isWide ? 2 : 1;
            if (main != null) main.Sized(isWide ? WideList : AchievementItem.Width, Style.ButtonHeight);
            var listScale = isWide ? Math.Min(MaxWideList, (width - 2 * WideMargin) / WideList) : 1;
            view.AnchoredPosition = new(0, -end);
            view.Size = new Vector2(isWide ? WideList + 2 * WideMargin : size.X, -end - bottom) / new Vector2(1, listScale);
            view.LocalScale = new(listScale);
        });
    }

    // Adds a board that is one unit long. `Arrange` stretches it beyond both sides of the window.
    private static SceneObject AddShelf(SceneObject body)
    {
        var shelf = body.AddNode("Shelf").RectTransform.At(UiKit.Top).SceneObject;
        var paint = new Material(Shaders.Diffuse) { Color = Diorama.Lit(Color.Lerp(Palette.Current.Surface, Color.White, 0.08f)) };
        shelf.Solid("Cube", new(0, ShelfHeight / 2, 0), new(1, ShelfHeight, ShelfDepth), paint, new(Tilt, 0, 0));
        return shelf;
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
