namespace Segno.Game;

/// <summary>A place on a card for the small model of a level.</summary>
internal static class LevelStage
{
    private const float Height = 530;
    private const float ModelSize = 0.6f;

    // More of a model stands above its middle than below.
    private const float ModelPlace = -40;

    public static SceneObject AddLevelStage(this Card card, float height = Height) => card.AddSubject(height);

    /// <summary>As large as the place is high; none where the game has no model of the level.</summary>
    public static SceneObject? ShowModel(this SceneObject stage, LevelBase level, string folder = "LevelThumbs")
    {
        if (Resources.Load<SceneObject>($"{folder}/{level.Name}") is not { } model) return null;
        model.SetParent(stage, keepWorldPose: false);
        var share = stage.RectTransform.Size.Y / Height;
        model.Transform.LocalScale *= ModelSize * share;
        model.RectTransform.AnchoredPosition = new(0, ModelPlace * share);
        return model;
    }

    /// <summary>
    /// Fills a page that has little to show: the level in focus stands beside its content in a wide window, and at a height above the middle in an
    /// upright one; without such a height it shows only in the wide one.
    /// </summary>
    public static void AddFocusedLevel(this Page page, float? upright = null)
    {
        const float distance = 660;
        const float uprightSize = 0.52f;
        if (LevelsButtonsController.FocusedLevel.OrNone() is not { } level) return;
        page.Body.Aside(distance);
        var stage = page.Body.Parent!.AddNode("Level");
        stage.RectTransform.Size = new(1200, 1100);
        var model = stage.ShowModel(level, "LuckyBoxPrefabs/Levels");
        if (model == null) return;
        stage.FollowWindow(width =>
        {
            var isBeside = WindowShape.HasTwoColumns(width);
            model.IsActive = isBeside || upright is not null;
            stage.RectTransform.AnchoredPosition = isBeside ? new(Translator.rightToLeft ? distance : -distance, 0) : new(0, upright ?? 0);
            stage.Transform.LocalScale = Vector3.One * (isBeside ? 1 : uprightSize);
        });
    }
}
