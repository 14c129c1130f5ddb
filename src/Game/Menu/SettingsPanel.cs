namespace Segno.Game;

/// <summary>What players can set, and the ways to the pages of language and sound.</summary>
public sealed partial class SettingsPanel : Component
{
    [Authored] public SceneObject adjustButton = null!;

    /// <summary>The way to other games, where it is offered.</summary>
    [Authored] public SceneObject? moreGames;

    [SceneCallable] public void ClickPrivacy() => App.OpenAddress(GameUtils.PrivacyAddress);

    protected override void Awake()
    {
        adjustButton.IsActive = true;
        if (moreGames != null) moreGames.IsActive = GameConfigController.Instance is { isMoreGames: true };
    }
}
