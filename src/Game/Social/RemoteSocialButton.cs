/*
 * Ties one button to one service and shows it only while the current level has a link that is
 * active on the button's screen. RefreshContent looks up the link and stores it; visibility and
 * clicks both depend on that stored link. Until a lookup succeeds, Refresh hides the button and a
 * click does nothing. Init sets visibility directly, but the next Refresh, which OnEnable also
 * triggers, decides again from the link.
 */
using static Segno.Game.EventsDataNames.MusicButtonsFields;
using static Segno.Game.RemoteSocialButtonsController;

namespace Segno.Game;

/// <summary>Leads to a level's music on another service, where the settings name an account for it.</summary>
public sealed class RemoteSocialButton : Component
{
    /// <summary>
    /// Null before the first RefreshContent, and again after a level that has no link for this
    /// service.
    /// </summary>
    private RemoteSocialTypeData? socialData;

    /// <summary>The screen that the button lies on.</summary>
    [Authored] public GameState gameState;
    [Authored] public RemoteSocialType type;
    [Authored] public RemoteLevelParams[] levelParams = [];

    public string Caption { get; private set; } = "";

    public void RefreshContent(LevelInAppName level)
    {
        // A level without an entry, or whose entry has no image, leaves the previous picture in
        // place.
        if (Array.Find(levelParams, entry => entry.onLevel == level) is { } picture && picture.image != null) picture.image.Sprite = picture.sprite;
        socialData = RemoteSocialButtonsController.Instance.GetSocialTypeData(level, type);
        Refresh();
    }

    /// <summary>Shows the button or hides it, under a name for whoever asks.</summary>
    public void Init(bool show, string caption)
    {
        Caption = caption;
        SceneObject.IsActive = show;
    }

    [SceneCallable]
    public void ButtonClicked()
    {
        if (socialData is not { socialUserID: var account }) return;
        // The last arm serves INSTAGRAM. A new service needs an arm here and a case below, or it
        // is reported as Instgram and opens nothing.
        var platform = type switch
        {
            RemoteSocialType.APPLE_MUSIC => MusicPlatform.iTunesMusic,
            RemoteSocialType.SPOTIFY => MusicPlatform.Spotify,
            RemoteSocialType.YOUTUBE => MusicPlatform.YouTube,
            _ => MusicPlatform.Instgram,
        };
        // Reports the level in focus at the click, not the one given to RefreshContent; it is null
        // when there is no levels controller.
        EventsSender.MusicButtonsReport(LevelsButtonsController.Instance?.CurrentFocusedLevel, platform);
        switch (type)
        {
            case RemoteSocialType.APPLE_MUSIC: PluginManager.AppleMusicAdd(account, true); break;
            case RemoteSocialType.SPOTIFY: PluginManager.SpotifyFollow(account, true); break;
            case RemoteSocialType.YOUTUBE: PluginManager.YoutubeSubscribe(account); break;
            case RemoteSocialType.INSTAGRAM: PluginManager.InstagramFollow(account); break;
        }
    }

    protected override void OnEnable() => Refresh();

    /// <summary>
    /// A missing link counts as inactive. A link with the state MENU and the excluded region DE
    /// shows a button whose gameState is MENU everywhere but in DE.
    /// </summary>
    private void Refresh() => SceneObject.IsActive = socialData?.IsActive(gameState) ?? false;
}

/// <summary>The picture of a button on one level.</summary>
[Authored]
public sealed class RemoteLevelParams
{
    public LevelInAppName onLevel;
    public Image? image;
    public Sprite? sprite;
}
