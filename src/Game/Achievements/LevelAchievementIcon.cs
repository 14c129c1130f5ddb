/*
 * Adds a medal picture to a menu row and shows it only if the reward of the level's medal was
 * taken. Add builds the picture and links it to the row's preview button, from which
 * UpdateBadgeIcon reads the level each time.
 */
namespace Segno.Game;

/// <summary>Shows the medal beside a level's results in the menu once the player has taken its reward.</summary>
public sealed class LevelAchievementIcon : Component
{
    private const float Size = 72;

    [Authored] private Image LevelBadge = null!;
    [Authored] private LevelPreviewButton levelPreview = null!;

    internal static void Add(SceneObject row, LevelPreviewButton entry) => row.AddNode("Medal").Add<LevelAchievementIcon>(icon =>
    {
        icon.SceneObject.RectTransform.Size = new(Size);
        icon.LevelBadge = icon.SceneObject.AddMedal(Size);
        icon.levelPreview = entry;
    });

    public void UpdateBadgeIcon()
    {
        var medals = LevelAchievementController.Instance;
        // Without a level the medal is `NONE`, whose task state is never Complete, so the icon
        // stays hidden.
        var medal = levelPreview.Level.OrNull() is { } level ? medals.GetMedalOfLevel(level.LevelInAppName) : MedalType.NONE;
        var isWon = medals.GetMedalTaskState(medal) == LevelAchTaskType.Complete;
        LevelBadge.SceneObject.IsActive = isWon;
        SceneObject.RectTransform.Size = isWon ? new(Size) : default;
        if (!isWon) return;
        LevelBadge.ShowMedal(medal);
        LevelBadge.Material = MedalTexts.Lit;
    }

    protected override void OnEnable()
    {
        // The signal may have been raised before this icon was enabled, so IsLoaded covers medals
        // that are already read.
        Listen(LevelAchievementController.Instance.onInitComplete, UpdateBadgeIcon);
        if (LevelAchievementController.IsLoaded) UpdateBadgeIcon();
    }
}
