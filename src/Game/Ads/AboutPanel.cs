/*
 * Shows a card with the app's name, a model, the version and an OK button, all filled from
 * BuildData.
 */
namespace Segno.Game;

/// <summary>Shows the version of the build.</summary>
public sealed class AboutPanel : Component
{
    private const float MarkScale = 1.3f;

    [Authored] public SceneObject? AdButton { get; set; }

    protected override void Start()
    {
        // The button is optional, so it is hidden only if one was assigned.
        if (AdButton != null && AdsPlaybackController.Instance.IsChannelCn()) AdButton.IsActive = false;
    }

    [Template("Panel/AboutPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<AboutPanel>("AboutPanel", GameState.ABOUT_INFO);
        var build = BuildData.Load();
        var card = new Card(panel, build.appName);
        // Multiplies the model's own scale: 2 becomes 2.6.
        card.AddModel(Icon.Segno).Transform.LocalScale *= MarkScale;
        card.AddText($"{build.mainVersion} ({build.buildVersion})");
        card.AddOk();
        return panel.SceneObject;
    }
}
