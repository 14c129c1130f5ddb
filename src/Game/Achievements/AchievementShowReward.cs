/*
 * Opens a window for a completed achievement and marks that achievement as received when the
 * window closes. Awake hides the window, Show keeps the achievement and activates the window, and
 * OnClickHide uses the kept achievement.
 */
namespace Segno.Game;

/// <summary>Presents a completed achievement. Closing the window marks the achievement as received.</summary>
public sealed class AchievementShowReward : Component
{
    private AchievementTaskEvaluator? achievementData;

    [Authored] public Image rawImage = null!;
    [Authored] public Text achievementName = null!;

    public void Show(AchievementTaskEvaluator? achievement)
    {
        if (achievement is null) return;
        achievementData = achievement;
        SceneObject.IsActive = true;
        rawImage.ShowAchievement(achievement.unlockIcon);
        achievementName.Content = Translator.GetString(achievement.nameKey);
    }

    [SceneCallable]
    public void OnClickHide()
    {
        SceneObject.IsActive = false;
        // Writes the state to the player data; GetState then keeps it while the conditions hold.
        achievementData?.SetState(AchievementState.HaveToReceive);
    }

    protected override void Awake() => SceneObject.IsActive = false;
}
