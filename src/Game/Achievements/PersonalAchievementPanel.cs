namespace Segno.Game;

/// <summary>
/// The page with the achievements of the levels: a row of icons for each level that has achievements. If a completed achievement has not been received
/// yet, the page also opens the window for it.
/// </summary>
public sealed class PersonalAchievementPanel : UiAnimation
{
    private const float IconSize = 140;
    private const float Width = 920;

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
        var card = Card.Over(panel.SceneObject, "Reward", "");
        var icon = card.AddSpace(340).AddBox("Icon", Color.White).Sized(300, 300);
        panel.reward = card.Layer.Add<AchievementShowReward>(made => (made.rawImage, made.achievementName) = (icon, card.Heading!));
        card.AddOk(panel.reward.OnClickHide);
        return panel.SceneObject;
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
