namespace Segno.Game;

/// <summary>Layout of result screens: in a wide window, the played level is shown beside the result.</summary>
internal static class BesideLevel
{
    // Distance of the level and of the result from the middle of the window, in interface units.
    private const float Distance = 640;

    /// <summary>Darkens the last picture of the run behind the texts of the result.</summary>
    public static void VeilResult(this SceneObject panel) => PanelShade.VeilAside(panel, Translator.rightToLeft ? -Distance : Distance);

    /// <summary>Adds the part of a result panel that moves aside to make room for the level.</summary>
    public static SceneObject AddResultBody(this SceneObject panel) => panel.AddBody().Aside(Distance);

    public static void AddPlayedLevel(this SceneObject panel)
    {
        var stage = panel.AddNode("Level");
        stage.RectTransform.Size = new(1200, 1100);
        stage.RectTransform.AnchoredPosition = new(Translator.rightToLeft ? Distance : -Distance, 0);
        stage.FollowWindow(width =>
        {
            var isShown = WindowShape.HasTwoColumns(width);
            if (isShown && stage.Children.Count == 0 && LevelsController.INSTANCE.CurrentLevel.OrNull() is { } played)
                stage.ShowModel(played, "LuckyBoxPrefabs/Levels");
            foreach (var model in stage.Children) model.IsActive = isShown;
        });
    }
}
