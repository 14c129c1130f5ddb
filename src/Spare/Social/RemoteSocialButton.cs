using static Segno.Game.EventsDataNames.MusicButtonsFields;
using static Segno.Game.RemoteSocialButtonsController;

namespace Segno.Game;

/// <summary>Opens a page on a music or social service. Visible only if the settings name an account on this service for the level.</summary>
public sealed class RemoteSocialButton : Component
{
    private RemoteSocialTypeData? socialData;

    /// <summary>The screen that contains the button.</summary>
    [Authored] public GameState gameState;
    [Authored] public RemoteSocialType type;
    [Authored] public RemoteLevelParams[] levelParams = [];

    public string Caption { get; private set; } = "";

    public void RefreshContent(LevelInAppName level)
    {
        if (Array.Find(levelParams, entry => entry.onLevel == level) is { } picture && picture.image != null) picture.image.Sprite = picture.sprite;
        socialData = RemoteSocialButtonsController.Instance.GetSocialTypeData(level, type);
        Refresh();
    }

    /// <summary>Sets the caption, and hides the button or shows it again. It stays hidden if the settings do not allow it on this screen.</summary>
    public void Init(bool show, string caption)
    {
        Caption = caption;
        SceneObject.IsActive = show;
    }

    [SceneCallable]
    public void ButtonClicked()
    {
        if (socialData is not { socialUserID: var account }) return;
        var platform = type switch
        {
            RemoteSocialType.APPLE_MUSIC => MusicPlatform.iTunesMusic,
            RemoteSocialType.SPOTIFY => MusicPlatform.Spotify,
            RemoteSocialType.YOUTUBE => MusicPlatform.YouTube,
            _ => MusicPlatform.Instgram,
        };
        EventsSender.MusicButtonsReport(LevelsButtonsController.Instance?.CurrentFocusedLevel, platform);
        switch (type)
        {
            case RemoteSocialType.APPLE_MUSIC: PluginManager.AppleMusicAdd(account, true); break;
            case RemoteSocialType.SPOTIFY: PluginManager.SpotifyFollow(account, true); break;
            case RemoteSocialType.YOUTUBE: PluginManager.YoutubeSubscribe(account); break;
            case RemoteSocialType.INSTAGRAM: PluginManager.InstagramFollow(account); break;
        }
    }

    protected override void Awake()
    {
        if (SceneObject.Name != "AppleMusicContent") return;
        var isAndroid = OperatingSystem.IsAndroid();
        if (SceneObject.Child("Icon") is { } icon) icon.IsActive = !isAndroid;
        if (SceneObject.Child("IconAndroid") is { } other) other.IsActive = isAndroid;
    }

    protected override void OnEnable() => Refresh();

    private void Refresh() => SceneObject.IsActive = socialData?.IsActive(gameState) ?? false;
}

/// <summary>The image of a button for one level.</summary>
[Authored]
public sealed class RemoteLevelParams
{
    public LevelInAppName onLevel;
    public Image? image;
    public Sprite? sprite;
}
