/*
 * Serves small configuration documents from a local test server and checks which further document
 * each one leads to. Start points the game at the page "first", and names of campaigns are looked
 * up below "configs/". The settings of the chain are combined, and AskedCount tells how many
 * documents were requested. Other tests cover rings, long chains, broken downloads and a missing
 * address. The pages have to be filled before Start is called, because the download begins there.
 */
namespace Segno.Game.Tests;

/// <summary>Tests downloaded settings that refer to further documents.</summary>
public class ConfigurationTests : SettingsTest
{
    /// <summary>
    /// Both counters run on across a restart within one test, since they belong to the test object
    /// and not to the game.
    /// </summary>
    private int readyCount;
    private int changeCount;

    /// <summary>
    /// The device counts as being in the US. A campaign for its own country beats the one for a
    /// list of countries, which beats the usual one. For a tier the key itself is the document's
    /// name and its value 1 is not used, and the key with a trailing underscore goes first. The
    /// review document is chosen when the store's version, 0.1, is below the game's, but not with
    /// 99.
    /// </summary>
    [Theory]
    [InlineData("ADS_CAMPAIGN=usual", "usual")]
    [InlineData("ADS_CAMPAIGN=usual|LOCATION_CAMPAIGN=near|LOCATIONS_FOR_CHANGE_CAMPAIGN=pl;us", "near")]
    [InlineData("ADS_CAMPAIGN=usual|LOCATION_CAMPAIGN=near|LOCATIONS_FOR_CHANGE_CAMPAIGN=pl;us|LOCATION_CAMPAIGN_US=home", "home")]
    [InlineData("ADS_CAMPAIGN=usual|ADS_CAMPAIGN_Unknown=device", "device")]
    [InlineData("ADS_CAMPAIGN=usual|PM_TIERS={\"t1\":[\"PL\",\"US\"]}|ADS_CAMPAIGN_T1=1", "ADS_CAMPAIGN_T1")]
    [InlineData("ADS_CAMPAIGN=usual|PM_TIERS={\"t1\":[\"PL\",\"US\"]}|ADS_CAMPAIGN_T1_=1|ADS_CAMPAIGN_T1=1", "ADS_CAMPAIGN_T1_")]
    [InlineData("ADS_CAMPAIGN=usual|PM_TIERS={\"t1\":\"US\"}|ADS_CAMPAIGN_T1=1", "usual")]
    [InlineData("ADS_CAMPAIGN=usual|ACTUAL_VERSION_ON_APPSTORE=0.1|REVIEW_CAMPAIGN=review", "review")]
    [InlineData("ADS_CAMPAIGN=usual|ACTUAL_VERSION_ON_APPSTORE=99|REVIEW_CAMPAIGN=review", "usual")]
    [InlineData("ADS_CAMPAIGN_URL=~configs/whole", "whole")]
    [InlineData("ADS_CAMPAIGN_URL=~configs/whole|LOCATION_CAMPAIGN_US=home", "home")]
    [InlineData("OVERRIDED_URL=last", "last")]
    public void ADocumentNamesTheNext(string entries, string expected)
    {
        foreach (var name in (ReadOnlySpan<string>)["usual", "near", "home", "device", "ADS_CAMPAIGN_T1", "ADS_CAMPAIGN_T1_", "review", "whole", "last"])
            Pages["configs/" + name] = $"<config><Chosen>{name}</Chosen></config>";
        Pages["first"] = Document(entries);
        Start();
        // Two requests mean the first document and exactly one other, so the candidates that lost
        // were not even asked for.
        Assert.Equal((expected, 2), (PluginManager.GetRemoteParameter("Chosen"), AskedCount));
    }

    [Fact]
    public void TheEarlierOfTwoHoldsAndARingEnds()
    {
        Pages["first"] = Document("A=1|ADS_CAMPAIGN=second");
        Pages["configs/second"] = Document("A=2|B=2|ADS_CAMPAIGN=third");
        Pages["configs/third"] = Document("B=3|C=3|ADS_CAMPAIGN=second");
        Start();
        // A stays 1 from the first document, B stays 2 from the second, and C comes from the
        // third. The third points back to the second, which is not loaded again, so there are
        // three requests.
        Assert.Equal(("1", "2", "3", 3),
            (PluginManager.GetRemoteParameter("A"), PluginManager.GetRemoteParameter("B"), PluginManager.GetRemoteParameter("C"), AskedCount));

        // Refreshed settings replace all earlier ones, and the event for the first settings is not raised again.
        Pages["first"] = Document("C=4");
        PluginManager.RefreshConfig();
        Host.Step(3);
        Assert.Equal(("", "4", 1, 2), (PluginManager.GetRemoteParameter("A"), PluginManager.GetRemoteParameter("C"), readyCount, changeCount));
    }

    [Fact]
    public void AChainWithoutEndIsCut()
    {
        Pages["first"] = Document("ADS_CAMPAIGN=0");
        for (var i = 0; i < 20; i++) Pages[$"configs/{i}"] = Document($"ADS_CAMPAIGN={i + 1}");
        Start();
        // The pages would allow 21 requests, but the chain ends after 8 including the first, and
        // the game still becomes ready.
        Assert.Equal((true, 8), (PluginManager.IsPluginManagerReady, AskedCount));
    }

    /// <summary>
    /// The rows name a missing page, a connection that breaks off, a redirect, an oversized
    /// document, one nested too deeply and a web page in place of settings. They share the same set
    /// of pages, and only the one named by the row is asked for.
    /// </summary>
    [Theory]
    [InlineData("gone")]
    [InlineData("cut")]
    [InlineData("moved")]
    [InlineData("huge")]
    [InlineData("deep")]
    [InlineData("page")]
    public void AFailureEndsItWithTheSettingsOfTheLastTime(string second)
    {
        Pages["first"] = Document("DELAY_BETWEEN_ADS=7.5|UPDATE_DESCRIPTION=new");
        Start();
        Restart();

        Pages["first"] = Document("A=1|ADS_CAMPAIGN=" + second);
        Pages["configs/page"] = "<!DOCTYPE html><html><body>Please log in</body></html>";
        Pages["configs/deep"] = $"<config>{string.Concat(Enumerable.Repeat("<a>", 100_000))}{string.Concat(Enumerable.Repeat("</a>", 100_000))}</config>";
        Pages["configs/huge"] = $"<config>{new string(' ', 2_000_000)}</config>";
        Moved["configs/moved"] = "http://example.com/";
        Files["configs/cut"] = new byte[100_000];
        BreaksOff = true;
        Start();
        // The first document arrived intact, but its A is dropped too, because a failure later in
        // the chain discards the whole download. The ready event still comes once for each of the
        // two starts.
        Assert.Equal((true, 2, ""), (PluginManager.IsPluginManagerReady, readyCount, PluginManager.GetRemoteParameter("A")));
        // The delay of 7.5 from the successful first start survives the restart and the failed
        // download.
        Assert.Equal(7.5f, Preferences.GetFloat("delayBetweenAds"));
    }

    [Fact]
    public void WithoutAnAddressNobodyIsAsked()
    {
        Configure("configBaseUrl", "~configs/");
        // Without xmlUrl there is nothing to wait for, so the manager is ready without a request.
        // Settings handed over directly still work.
        Assert.Equal((true, 0), (PluginManager.IsPluginManagerReady, AskedCount));
        PluginManager.RefreshConfig(new Dictionary<string, string> { ["A"] = "1" });
        Assert.Equal("1", PluginManager.GetRemoteParameter("A"));
    }

    /// <summary>
    /// Turns "A=1|B=2" into a config element with the children A and B. An entry needs an equals
    /// sign, and a value must not contain one, because only the first two pieces are used.
    /// </summary>
    private static string Document(string entries) =>
        $"<config>{string.Concat(entries.Split('|').Select(entry => entry.Split('=')).Select(pair => $"<{pair[0]}>{pair[1]}</{pair[0]}>"))}</config>";

    private void Start()
    {
        // The handlers are attached before Configure, so an event raised while the settings are
        // applied is counted as well.
        PluginManager.PluginManagerIsReadyEvent += () => readyCount++;
        PlatformPluginManager.ConfigurationWasChangedEvent += () => changeCount++;
        // The tilde stands for the server's address, and only the first document has it replaced
        // here, so other pages must not use it.
        Pages["first"] = Pages["first"].Replace("~", Address);
        Configure("xmlUrl", "~first", "configBaseUrl", "~configs/");
        Host.Step(20);
    }
}
