namespace Segno.Game;

/// <summary>
/// Stands in for a network of ads and sends nothing out: a video is a short page about one of the game's own levels. There are no other ads.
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

    /// <summary>Some time after the last one that was watched, so that other offers have their turn. One that was left is still there.</summary>
    public bool IsVideoReady => PluginManager.IsPluginManagerReady && page.OrNone() is null && SecondsToVideo == 0
        && QVXSDKBindings.getFireBaseBoolValue(SwitchKey, true) && Choose() != null;

    public double SecondsToVideo => Math.Max(nextVideo - Clock.RealTime, 0);

    public void Start() { }
    public void LoadInterstitial() { }
    public void ShowInterstitial() { }

    public void ShowVideo()
    {
        if (Choose().OrNone() is not { } level) return;
        turn++;
        page = VideoPage.Open(level, OnEnded);
        Happened.Raise(AdEvent.VideoOpened, "", level.Name);
    }

    public void LoadBanner(BannerPosition position, BannerType size) { }
    public void DestroyBanner() { }

    // The page hears of it by itself.
    public void SetPaused(bool paused) { }

    // Each in its turn, but not the one that the player is looking at.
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
