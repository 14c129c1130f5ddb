namespace Segno.Game;

/// <summary>
/// A local replacement for a network of advertisements that sends no data. A video is a short page about one of the game's own levels. There are no
/// other advertisements.
/// </summary>
public sealed class HouseAds : Singleton<HouseAds>, IAdNetwork
{
    private const string SwitchKey = "REWARDED_VIDEOS";

    private VideoPage? page;
    private double nextVideo;
    private int? turn;

    public Signal<AdEvent, string, string> Happened { get; } = new();

    public bool HasInterstitials => false;
    public bool IsInterstitialReady => false;

    /// <summary>
    /// Whether a video can be shown. After a watched video, there is a pause without videos. A video that the player left early causes no pause.
    /// </summary>
    public bool IsVideoReady => PluginManager.IsPluginManagerReady && page.OrNull() is null && SecondsToVideo == 0
        && QVXSDKBindings.getFireBaseBoolValue(SwitchKey, true) && Choose() != null;

    public double SecondsToVideo => Math.Max(nextVideo - Clock.RealTime, 0);

    public void Start() { }
    public void LoadInterstitial() { }
    public void ShowInterstitial() { }

    public void ShowVideo()
    {
        if (Choose().OrNull() is not { } level) return;
        turn++;
        page = VideoPage.Open(level, OnEnded);
        Happened.Raise(AdEvent.VideoOpened, "", level.Name);
    }

    public void LoadBanner(BannerPosition position, BannerType size) { }
    public void DestroyBanner() { }

    // Does nothing, because the page that shows the video already pauses.
    public void SetPaused(bool paused) { }

    // Returns the level that the next video presents, or null if there is none. Skips the level in focus unless it is the only one.
    private LevelBase? Choose()
    {
        List<LevelBase> levels = [.. LevelsController.INSTANCE.Levels];
        levels.RemoveAll(static level => !level.CanShowHiddenLevel || !VZ_AssetBundleController.IsLevelDownloaded(level.LevelInAppName));
        if (levels.Count > 1) levels.RemoveAll(static level => ReferenceEquals(level, LevelsButtonsController.FocusedLevel));
        turn ??= Chance.Range(0, 100);
        return levels.Count == 0 ? null : levels[turn.Value % levels.Count];
    }

    private void OnEnded(bool isWatched)
    {
        page = null;
        if (isWatched)
        {
            nextVideo = Clock.RealTime + AdsPlaybackController.Instance.AdDelay;
            Happened.Raise(AdEvent.VideoRewarded, "", "");
        }

        Happened.Raise(AdEvent.VideoClosed, "", "");
    }
}
