namespace Segno.Game;

/// <summary>
/// The page with all medals, and with the achievements of the levels: a row of icons for each level that has achievements. If a completed achievement
/// has not been received yet, the page also opens the window for it.
/// </summary>
public sealed class PersonalAchievementPanel : UiAnimation
{
    private const float IconSize = 140;
    private const float Width = 920;
    private const int Columns = 3;
    private const float MedalScale = 1.35f;

    // The distance from the upper edge of a medal's place to its name, in units.
    private const float NamePlace = 284;
    private const float LockPlace = -60;
    private static readonly Vector2 Cell = new(320, AchievementIcon.Height * MedalScale + 46);

    // The scale of the list in a wide window, where two rows hold all medals.
    private const float WideSize = 1.4f;

    private SceneObject list = null!;
    private AchievementShowReward reward = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var level in LevelsController.INSTANCE.Levels)
            if (AchievementManager.Instance.GetEntries(level.LevelInAppName) is { Count: > 0 } achievements) AddLevel(level.Title, achievements);
        reward.Show(AchievementManager.Instance.FirstClaimableTask);
    }

    [Template("Panel/PersonalAchievementPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<PersonalAchievementPanel>("PersonalAchievementPanel", GameState.PERSONAL_ACHIEVEMENTS);
        panel.list = new Page(panel, "Medals").List;
        // The list has no controls, so Enter can press the back button.
        panel.SceneObject.Find<BackButton>()!.SceneObject.Add<LastChoice>();
        panel.list.AddParagraph("AchievementGuide tips1", Width, color: Style.QuietText);
        var medals = panel.list.AddGrid(Columns, Cell.X, Cell.Y, gap: 0).FillWindow(WideSize);
        panel.list.FindAbove<ScrollView>()!.Magnify(WideSize);
        medals.Get<GridLayout>()!.CentersLastRow = true;
        foreach (var medal in LevelAchievementController.Instance.Medals.Where(AchievementPanel.HasPlace)) AddMedal(medals, medal);
        var card = Card.Over(panel.SceneObject, "Reward", "");
        var icon = card.AddSpace(340).AddBox("Icon", Color.White).Sized(300, 300);
        panel.reward = card.Layer.Add<AchievementShowReward>(made => (made.rawImage, made.achievementName) = (icon, card.Heading!));
        card.AddOk(panel.reward.OnClickHide);
        return panel.SceneObject;
    }

    private static void AddMedal(SceneObject grid, MedalType medal)
    {
        var place = grid.AddNode("Place");
        // The medals of this page only show what the player has.
        var icon = AchievementIcon.Make(place, medal).At(UiKit.Top).SceneObject;
        icon.Transform.LocalScale = new(MedalScale);
        icon.Get<Button>()!.IsEnabled = false;
        // There is no shelf on this page, so the lock is on the rim of the medal.
        var padlock = icon.Child("Lock")!;
        padlock.RectTransform.AnchoredPosition = new(0, LockPlace);
        padlock.AddPill("Plate", 46, 46, Style.Ink).SceneObject.SiblingIndex = 0;
        place.AddLabel(MedalTexts.Name(medal), Style.Small, bold: true).Within(Cell.X - 20).At(UiKit.Top, 0, -NamePlace);
    }

    private void AddLevel(string title, IReadOnlyList<AchievementTaskEvaluator> achievements)
    {
        var column = list.AddColumn(16).SceneObject;
        column.AddLabel(title, Style.Body, bold: true).Within(Width);
        var row = column.AddRow(24).SceneObject;
        var item = row.AddBox("Icon", Color.White).Sized(IconSize, IconSize).SceneObject;
        item.IsActive = false;
        var info = column.AddLabel("AchievementGuide tips2", Style.Small, color: Style.QuietText).Within(Width);
        column.Add<AchievementMainUIShow>(strip => (strip.Item, strip.parent, strip.info) = (item, row, info)).RefreshUIShow(achievements);
    }
}
