namespace Segno.Game;

/// <summary>Waits for an advertisement behind the loading page, then continues with or without it.</summary>
public sealed class AdsGameHelper : Singleton<AdsGameHelper>
{
    private Routine? enumerator;

    /// <summary>Set when the player presses a button on their own page, so that an advertisement there can be skipped.</summary>
    public bool isClickedFromPersonalCenter;

    /// <summary>How many times an advertisement is requested, once a second, before the game continues without it.</summary>
    public float CommercialInterstitialTimeLimit { get; set; } = 3;

    public void Init() { }

    /// <summary>Starts a new request. A request that is still waiting is dropped, and its callback is not called.</summary>
    public void RequestCommercialInterstitial(float time, string adCampaignVariant, bool isOpenInterstitial, Action onComplete)
    {
        CommercialInterstitialTimeLimit = time;
        enumerator?.Stop();
        enumerator = Routine.RunForever(WatchCommercialInterstitial(isOpenInterstitial, onComplete));
    }

    private IEnumerator WatchCommercialInterstitial(bool isOpenInterstitial, Action onComplete)
    {
        var ads = AdsPlaybackController.Instance;
        LoadingPage.Instance?.Show();
        for (var waited = 1; !VideoAdManager.Instance.IsInterstitialAvailable(); waited++)
        {
            ads.RequestAd(AdsPlaybackController.AdTypeCommercial);
            if (waited >= CommercialInterstitialTimeLimit) break;
            yield return Wait.RealSeconds(1);
        }

        LoadingPage.Instance?.Hide();
        if (isOpenInterstitial) ads.ShowAd(AdsPlaybackController.AdTypeCommercial);
        onComplete();
    }
}
