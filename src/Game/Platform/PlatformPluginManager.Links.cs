/*
 * Opens the rating page, social pages and music pages, with addresses that the remote settings can
 * replace. The follow methods go through Follow, which fills the name into an address, and then
 * through Leave, which opens it. The methods for interactive icons only write to the log or do
 * nothing.
 */
namespace Segno.Game;

// Opens web pages, such as the page for ratings.
public abstract partial class PlatformPluginManager
{
    public bool CanShowRateThisApp() =>
        PluginManager.IsPluginManagerReady && PluginManager.GetRemoteParameter("PM_RATE_ME_DISABLE") != "TRUE" && !PluginManager.IsInReview();

    public void ShowRateThisApp()
    {
        // A rating that is disabled or not ready reports a failure, but the store filter below
        // returns without any event.
        if (PluginManager.GetRemoteParameter("PM_RATE_ME_DISABLE") == "TRUE" || !PluginManager.IsPluginManagerReady)
        {
            RateThisAppFailEvent?.Invoke();
            return;
        }

        if (PluginManager.GetRemoteParameter("PM_RATE_FILER_AGINST_STORE") == "TRUE") return;
        PluginManager.DisplayAppReviewPage(PluginManager.GetLocalParameter("appId"));
        // Raised as soon as the page was requested, so it does not tell whether the player gave a
        // rating.
        RateThisAppSuccessEvent?.Invoke();
    }

    public void CloseRateThisApp() { }

    public void InstagramFollow(string user) => Follow("INSTAGRAM_LINK", "https://www.instagram.com/%@/", user);
    public void YoutubeSubscribe(string channel) => Follow("YOUTUBE_LINK", "https://www.youtube.com/subscription_center?add_user=%@", channel);
    public void SpotifyFollow(string artist) => SpotifyFollow(artist, false);
    public void SpotifyFollow(string id, bool isTrack) => Follow("SPOTIFY_LINK", $"https://open.spotify.com/{(isTrack ? "track" : "artist")}/%@", id);
    public void AppleMusicAdd(string id) => Follow("APPLE_MUSIC_LINK", "https://itunes.apple.com/artist/id%@", id);

    /// <summary>Opens the page with the game's music. `id` is ignored.</summary>
    public void AppleMusicAdd(string id, bool alternative)
    {
        var address = PluginManager.GetRemoteParameter("ANDROID_MUSIC_LINK");
        // The second address is taken only if it is set; otherwise the first one stays.
        if (alternative && PluginManager.GetRemoteParameter("ANDROID_MUSIC_LINK_1") is { Length: > 0 } other) address = other;
        PMLogger.Log("GOTO: " + address);
        Leave(address);
    }

    public void RegisterInteractiveIconPlace(int x, int y, int size) => TestInteractiveIcon();
    public void RegisterSceneInteractiveIcon(int scene) => TestInteractiveIcon();
    public void UnregisterInteractiveIconPlace(int x, int y, float delay) { }
    public void UnregisterSceneInteractiveIcon(int scene, float delay) { }
    public void UnregisterAllInteractiveIconPlaces(float delay) { }
    public void UnregisterAllInteractiveIcons(float delay) => UnregisterAllInteractiveIconPlaces(delay);

    private void Follow(string key, string usual, string name)
    {
        var form = PluginManager.GetRemoteParameter(key);
        // An empty remote form means the usual address. The name is escaped, so "a b" becomes
        // "a%20b" and a slash or question mark cannot change the structure of the address.
        Leave((form.Length > 0 ? form : usual).Replace("%@", Uri.EscapeDataString(name)));
    }

    // Opens a web page. On a phone, the player's return from it does not count as a return from the background.
    private void Leave(string address)
    {
        // Comes first, because opening the address can send the game to the background.
        BlockBackFromBackground();
        App.OpenAddress(address);
    }

    // Icons of other games are never shown. This method only logs some possible reasons.
    private void TestInteractiveIcon()
    {
        // The default is 1, so a game that has never stored this value goes on. The 0 comes from
        // OnConfigLoadFailed.
        if (IsOn("PM_INTERACTIVE_ICON_KILL") || Preferences.GetInt(HaveXmlKey, 1) == 0) return;
        if (!IsFunctionalityEnable(PMFunctionality.interactive_icons)) PMLogger.Log("Can't show Interactive Icon, functionality disabled!");
        else if (firstLaunch && Clock.RealTime < interactiveIconLaunchDelay) PMLogger.Log("CAN'T SHOW INTERACTIVE ICON, first launch");
    }
}
