/*
 * Checks the rules that all platforms share, partly through static helpers and partly through the
 * running platform. Tests that need the platform first read `IsPluginManagerReady`, which must
 * still be false, and then let three frames pass before they send settings or ask for anything.
 * Settings go in through `PluginManager.RefreshConfig`, and the answers are read from the
 * platform, the log or the preferences.
 */
namespace Segno.Game.Tests;

/// <summary>Tests features of all platforms: versions, ads and their delays, the return to the game, and notifications.</summary>
public class PlatformTests : GameTest
{
    private static PlatformPluginManager Platform => PlatformPluginManager.instance!;

    /// <summary>
    /// Missing parts count as zero, so "2.0" equals "2.0.0". Parts are compared as numbers, so 9 is
    /// less than 10, and a comma separates like a dot. A part that is not a number, as in "1.x.3",
    /// causes no error.
    /// </summary>
    [Theory]
    [InlineData("2.0", "2.0.0", 0)]
    [InlineData("2.0.1", "2.0", 1)]
    [InlineData("1.9", "1.10", -1)]
    [InlineData("1,5", "1.5", 0)]
    [InlineData("", "0", 0)]
    [InlineData("1.x.3", "1.0.2", 1)]
    public void VersionsAreComparedPartByPart(string a, string b, int order) =>
        Assert.Equal(order, PlatformPluginManager.CompareVersions(PlatformPluginManager.ParseVersion(a), PlatformPluginManager.ParseVersion(b)));

    /// <summary>
    /// The case of the letters does not matter. SCG shows that the code is not just cut to its
    /// first two letters. Whatever has no entry, including an empty text, becomes US.
    /// </summary>
    [Theory]
    [InlineData("usa", "US")]
    [InlineData("TJK", "TJ")]
    [InlineData("SCG", "CS")]
    [InlineData("ATA", "US")]
    [InlineData("", "US")]
    [InlineData("AF ", "US")]
    public void CountriesHaveTwoLetters(string three, string two) => Assert.Equal(two, CountryCodes.ToTwoLetters(three));

    /// <summary>
    /// Without settings, interstitials are allowed, but videos only when forced or when the setting
    /// for the store version is given. A value that cannot be read, such as "perhaps", leaves ads
    /// on. A delay of 60 holds back an ordinary ad, while a forced one passes.
    /// </summary>
    [Theory]
    [InlineData("", PMFunctionality.interestitials, false, true)]
    [InlineData("", PMFunctionality.videos, false, false)]
    [InlineData("", PMFunctionality.videos, true, true)]
    [InlineData("ACTUAL_VERSION_ON_APPSTORE=99", PMFunctionality.videos, false, true)]
    [InlineData("ENABLE_INTERESTITIALS=false", PMFunctionality.interestitials, false, false)]
    [InlineData("ENABLE_INTERESTITIALS=perhaps", PMFunctionality.interestitials, false, true)]
    [InlineData("PM_NO_ADS_IN_FIRST_RUN=true", PMFunctionality.interestitials, false, false)]
    [InlineData("PM_DELAY_BEFORE_FIRST_AD=60", PMFunctionality.interestitials, false, false)]
    [InlineData("PM_DELAY_BEFORE_FIRST_AD=60", PMFunctionality.interestitials, true, true)]
    [InlineData("DELAY_BEFORE_FIRST_AD_IN_FIRST_SESSION=60", PMFunctionality.interestitials, false, false)]
    public void AdsHaveTheirTime(string setting, PMFunctionality kind, bool forced, bool expected)
    {
        Assert.False(PluginManager.IsPluginManagerReady);
        // Before the platform is ready, even a forced ad is refused.
        Assert.False(Platform.CanShowAd(kind, forced: true));
        Host.Step(3);
        Configure(setting);
        Assert.Equal(expected, Platform.CanShowAd(kind, forced));
        PluginManager.BlockAllAds();
        // Blocking stops ordinary ads only. Forced ones keep the answer they had before.
        Assert.Equal(expected && forced, Platform.CanShowAd(kind, forced));
    }

    [Fact]
    public void TheFirstSessionEndsWithSomeSecondsOfPlay()
    {
        Assert.False(PluginManager.IsPluginManagerReady);
        Host.Step(3);
        Configure("PM_NO_ADS_IN_FIRST_RUN=true");
        // Each round ends with a trip to the background and back. After 8 seconds of play the
        // banner is still held back, and after the second 8 seconds it is possible.
        foreach (var (seconds, expected) in (ReadOnlySpan<(int, bool)>)[(8, false), (8, true)])
        {
            Host.RunFor(seconds);
            Host.SetPaused(true);
            Host.SetPaused(false);
            Assert.Equal(expected, Platform.IsShowingBannerPossible());
        }
    }

    [Fact]
    public void AnswersAndLinksFindTheirWay()
    {
        Assert.False(PluginManager.IsPluginManagerReady);
        Host.Step(3);
        var answers = new List<string>();
        PluginManager.PromptWithTwoFieldFinishedEvent += (first, second) => answers.Add(first + second);
        Platform.OnPomptFinished("a", "b");
        Assert.Equal(["ab"], answers);
        Assert.True(Platform.CanShowAd(PMFunctionality.interestitials, false));

        PluginManager.CopyToClipboard("code");
        Assert.Equal("code", PluginManager.PasteFromClipboard());
        PluginManager.InstagramFollow("a b/../c");
        // The name is escaped, so a slash in it becomes %2F and cannot add a step to the path.
        Assert.Contains("Opened https://www.instagram.com/a%20b%2F..%2Fc/", Host.LogLines);
        PluginManager.AppleMusicAdd("id", true);
        // "id" is not a web address, so it is noted in the log instead of being opened.
        Assert.Contains(Host.LogLines, line => line.Contains("Not an address to open"));
    }

    [Fact]
    public void NotificationsFromAfarAreKeptForWhoeverSendsThem()
    {
        Assert.False(PluginManager.IsPluginManagerReady);
        Host.Step(3);
        // The count is far larger than the number of entries, so going through all the numbers up
        // to it would take very long. The first entry has no date and must not be stored.
        PluginManager.RefreshConfig(new Dictionary<string, string>
        {
            ["PM_LOCAL_NOTIFICATIONS_COUNT"] = "2000000000",
            ["PM_LOCAL_NOTIFICATION_BODY_1"] = "without a date",
            ["PM_LOCAL_NOTIFICATION_BODY_2"] = "two",
            ["PM_LOCAL_NOTIFICATION_BODY_2_ENGLISH"] = "second",
            ["PM_LOCAL_NOTIFICATION_FIREDATE_2"] = "1.5",
            ["PM_LOCAL_NOTIFICATION_PERIOD_2"] = "7",
        });
        Assert.False(Preferences.Has("PM_LOCAL_NOTIFICATION_BODY_1"));
        // The English body takes the place of the general one, and the date and period are stored
        // as numbers rather than texts.
        Assert.Equal(("second", 1.5f, 7), (Preferences.GetString("PM_LOCAL_NOTIFICATION_BODY_2"),
            Preferences.GetFloat("PM_LOCAL_NOTIFICATION_FIREDATE_2"), Preferences.GetInt("PM_LOCAL_NOTIFICATION_PERIOD_2")));
    }

    /// <summary>
    /// Only a text with exactly one equals sign becomes a setting. An empty text gives an empty
    /// dictionary, which stands for a configuration without entries.
    /// </summary>
    private static void Configure(string setting) =>
        PluginManager.RefreshConfig(setting.Split('=') is [var key, var value] ? new Dictionary<string, string> { [key] = value } : []);
}
