namespace Segno.Game;

/// <summary>Waits behind the loading page for an ad, then goes on in any case.</summary>
public sealed class AdsGameHelper : Singleton<AdsGameHelper>
{
    private Routine? enumerator;

    /// <summary>The settings were reached from a page of the player's, which does without its ad once.</summary>
    public bool isClickedFromPersonalCenter;

    /// <summary>Seconds.</summary>
    public float CommercialInterstitialTimeLimit { get; set; } = 3;

    public void Init() { }

    /// <summary>A new request takes the place of one that still waits, whose caller hears nothing any more.</summary>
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
