/*
 * Builds the round settings button and decides whether its red dot shows. The dot is worked out
 * afresh when the button is enabled and when the achievements have loaded, and a tap hides it.
 */
namespace Segno.Game;

/// <summary>Opens the settings from the menu. A red dot points to something new, such as an unread message.</summary>
public sealed class SettingsButton : Component
{
    // The same height as the counters beside the button.
    private const float Size = 96;

    [Authored] public SceneObject RedDot = null!;

    /// <summary>
    /// Hides the dot only until the next refresh. What caused it is not marked as seen here.
    /// </summary>
    [SceneCallable] public void Clicked() => RedDot.IsActive = false;

    internal static void Make(SceneObject parent)
    {
        var disc = parent.AddPill("Settings", Size, Size, Style.Glass).At(UiKit.TopRight, -Style.Gap, -40);
        disc.SceneObject.AddBox("Touch", Color.Clear).Sized(Style.Touch, Style.Touch);
        disc.SceneObject.AddIcon(Icon.Gear, 56);
        var settings = disc.SceneObject.Add<SettingsButton>(button => button.RedDot = disc.SceneObject.AddRedDot());
        disc.MakeButton(settings.Clicked).Clicked += static () => GameController.Instance.ChangeState(GameState.SETTINGS);
    }

    protected override void OnEnable() => RefreshRedDot();

    /// <summary>
    /// The achievements may finish loading after OnEnable has run, so the dot is checked again
    /// then.
    /// </summary>
    protected override void Start() => Listen(AchievementManager.OnFinishLoad, RefreshRedDot);

    private static bool IsSomethingWaiting()
    {
        var achievements = AchievementManager.Instance;
        // One reason is enough. The setting card counts only while the ads are off, and a reward
        // only once the achievements are loaded.
        return CloudMessageNotice.Instance.HasNewMessage
            || QVXSDKBindings.QVXCanShowSettingCardRedDot() && VideoAdManager.Instance.AreAdsOff()
            || achievements.redDotState == -1
            || achievements is { isLoaded: true, HasRewardToClaim: true };
    }

    private void RefreshRedDot() => RedDot.IsActive = IsSomethingWaiting();
}
