namespace Segno.Game;

/// <summary>Shows the small model of a level on a card or a page.</summary>
internal static class LevelStage
{
    private const float Height = 530;
    private const float ModelSize = 0.6f;

    // The vertical offset in units that roughly centres a model, because most models extend further up than down.
    private const float ModelPlace = -62;

    public static SceneObject AddLevelStage(this Card card, float height = Height) => card.AddSubject(height);

    /// <summary>
    /// Shows the model of a level in `stage`, scaled to the height of `stage` and then by `size`. Returns null if `level` is null or `folder` has no model
    /// of the level.
    /// </summary>
    public static SceneObject? ShowModel(this SceneObject stage, LevelBase? level, string folder = "LevelThumbs", float size = 1)
    {
        if (level == null || Resources.Load<SceneObject>($"{folder}/{level.Name}") is not { } model) return null;
        model.SetParent(stage, keepWorldPose: false);
        var share = stage.RectTransform.Size.Y / Height;
        model.Transform.LocalScale *= ModelSize * share * size;
        model.RectTransform.AnchoredPosition = new(0, ModelPlace * share);
        return model;
    }

    /// <summary>
    /// Adds the model of the focused level to a page with little content. In a wide window, the model stands beside the content. In an upright
    /// window, the model stands `upright` units above the middle; null hides it there.
    /// </summary>
    public static void AddFocusedLevel(this Page page, float? upright = null)
    {
        if (LevelsButtonsController.FocusedLevel.OrNull() is not { } level) return;
        page.AddSubject(stage => stage.ShowModel(level, "LuckyBoxPrefabs/Levels"), upright);
    }

    /// <summary>Adds a model or an image to a page with little content, at the position that <see cref="AddFocusedLevel"/> uses.</summary>
    /// <param name="page">Its content moves aside in a wide window.</param>
    /// <param name="show">
    /// Creates the model or image in the given object, which is 1200 units wide and 1100 high. Returns null if there is nothing to show.
    /// </param>
    /// <param name="upright">The height above the middle in an upright window; null hides the model or image there.</param>
    public static void AddSubject(this Page page, Func<SceneObject, SceneObject?> show, float? upright = null)
    {
        const float distance = 660;
        const float uprightSize = 0.58f;
        page.Body.Aside(distance);
        var stage = page.Body.Parent!.AddNode("Subject");
        stage.RectTransform.Size = new(1200, 1100);
        var model = show(stage);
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
