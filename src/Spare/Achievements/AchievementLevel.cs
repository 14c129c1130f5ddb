namespace Segno.Game;

/// <summary>A level with its image, its name and a row for each achievement. The game does not use this component.</summary>
public sealed class AchievementLevel : Component
{
    private readonly Dictionary<int, AchievementItem> itemsByIndex = [];

    [Authored] public TextureImage levelIcon = null!;
    [Authored] public Text levelName = null!;
    [Authored] public Transform parent = null!;

    /// <summary>The template of the rows.</summary>
    [Authored] public SceneObject item = null!;

    public void Refresh(int level, IReadOnlyList<AchievementTaskEvaluator> achievements)
    {
        if (LevelsController.INSTANCE.Level((LevelInAppName)level).OrNull() is { } shown) levelName.Content = shown.Title;
        levelIcon.Texture = Resources.Load<Texture>($"Textures/Achievement/Level/icon_level_{(LevelInAppName)level}");
        for (var i = 0; i < achievements.Count; i++)
            if (itemsByIndex.GetValueOrDefault(i) == null)
                itemsByIndex[i] = item.Clone(parent.SceneObject, static copy => copy.IsActive = true).Get<AchievementItem>()!;
    }
}
