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
}
