/*
 * Checks what the game asks of an ad network and how it answers its own callers when videos,
 * interstitials and banners load, fail, show or close. A simulated network takes the place of the
 * real one. It records each call in a list, and Tell raises events through the signal that the
 * game listens to. The tests alternate requests, events and waiting time, then compare the
 * recorded calls and answers.
 */
using static Segno.Game.AdEvent;

namespace Segno.Game.Tests;

/// <summary>Tests the calls and events between the game and an ad network.</summary>
public class AdvertisementsTests : GameTest
{
    private readonly TestAds network = new();

    public AdvertisementsTests() => Ads.Network = network;

    private static Advertisements Ads => Advertisements.Instance;

    [Fact]
    public void EachVideoHasOneAnswer()
    {
        var answers = new List<bool>();
        // No video is ready, so this request reaches neither the network nor the callback.
        Ads.ShowRewardedVideo(answers.Add);
        network.IsVideoReady = true;
        Ads.ShowRewardedVideo(answers.Add);
        // The repeated events add no second answer. Closing without a reward, as below, answers
        // false.
        network.Tell(VideoRewarded, VideoRewarded, VideoClosed, VideoClosed);
        Ads.ShowRewardedVideo(answers.Add);
        network.Tell(VideoClosed);
        Assert.Equal([true, false], answers);
        Assert.Equal(["video", "video"], network.Calls);
    }

    [Fact]
    public void AnInterstitialThatDoesNotComeIsAskedForTenTimes()
    {
        Ads.AEFNMUOPED();
        for (var i = 0; i < 12; i++)
        {
            network.Tell(InterstitialLoadFailed);
            Host.RunFor(31);
        }

        // The first load is followed by ten retries. The last two of the twelve failures start no
        // further one.
        Assert.Equal(1 + 10, network.Calls.Count(static call => call == "load"));
        // A shown interstitial resets the count, so the next failure is retried again.
        network.Tell(InterstitialShown, InterstitialLoadFailed);
        Host.RunFor(31);
        Assert.Equal(1 + 11, network.Calls.Count(static call => call == "load"));
    }

    [Fact]
    public void ABannerIsAskedForUntilItIsHidden()
    {
        Ads.ShowBanner(BannerPosition.TOP, BannerType.Adaptive);
        network.Tell(BannerLoadFailed, BannerLoaded);
        Assert.True(Ads.IsBannerOnScreen());
        Ads.HideBanner();
        network.Tell(BannerLoadFailed);
        Assert.False(Ads.IsBannerOnScreen());
        // Each request removes the old banner before it loads a new one, and the adaptive type is
        // passed on as SmartBanner. The failure after hiding starts no new load.
        Assert.Equal(["no banner", "SmartBanner at TOP", "no banner", "SmartBanner at TOP", "no banner"], network.Calls);
    }

    [Fact]
    public void InterstitialsKeepTheirDistance()
    {
        network.IsInterstitialReady = true;
        var manager = VideoAdManager.Instance;
        var answers = 0;
        manager.AdsResultAction += (_, _) => answers++;
        // The request is accepted, but it comes too soon after the start for an ad.
        Assert.True(manager.TryShowInterstitialFor(AdsType.HintGuildAdsInterstice, 22, 0));
        Assert.DoesNotContain("show", network.Calls);
        Host.RunFor(31);
        manager.TryShowInterstitialFor(AdsType.HintGuildAdsInterstice, 22, 0);
        Host.RunFor(10);
        network.Tell(InterstitialClosed);
        // The ad was shown 35 seconds ago but closed only 25 seconds ago. The distance is measured
        // from the closing, so the next request shows nothing.
        Host.RunFor(25);
        manager.TryShowInterstitialFor(AdsType.HintGuildAdsInterstice, 22, 0);
        Assert.Single(network.Calls, "show");
        // The caller continues after each request, but only ads that were shown are counted.
        Assert.Equal((4, 1), (answers, EventsSender.SuccessToShowAddCountInOneDay));

        LevelPassRewardController.Instance.specialAdFreeMinutes = 1;
        // Enough distance has passed by now, so only the ad-free minute, which is still running,
        // can hold this ad back.
        Host.RunFor(31);
        Assert.True(manager.TryShowInterstitialFor(AdsType.Normal, 0, 0));
        Assert.Single(network.Calls, "show");
    }
}
