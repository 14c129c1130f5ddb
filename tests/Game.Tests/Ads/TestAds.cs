namespace Segno.Game.Tests;

/// <summary>A simulated ad network. The test raises its events.</summary>
internal sealed class TestAds : IAdNetwork
{
    public Signal<AdEvent, string, string> Happened { get; } = new();
    public bool HasInterstitials => true;
    public bool IsInterstitialReady { get; set; }
    public bool IsVideoReady { get; set; }
    public double SecondsToVideo => 0;

    /// <summary>The names of the calls that the network received, in order.</summary>
    public List<string> Calls { get; } = [];

    public void Tell(params ReadOnlySpan<AdEvent> events)
    {
        foreach (var news in events) Happened.Raise(news, "", "");
    }

    public void Start() => Calls.Add("start");
    public void LoadInterstitial() => Calls.Add("load");
    public void ShowInterstitial() => Calls.Add("show");
    public void ShowVideo() => Calls.Add("video");
    public void LoadBanner(BannerPosition position, BannerType size) => Calls.Add($"{size} at {position}");
    public void DestroyBanner() => Calls.Add("no banner");
    public void SetPaused(bool paused) { }
}
