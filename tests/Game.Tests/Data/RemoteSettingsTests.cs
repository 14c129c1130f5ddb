/*
 * Serves XML documents from made-up pages and checks which settings the game ends up with. Start
 * names the document, a time-out and one shipped value, and begins the loading, so pages must be
 * filled or held back before it. Lives reads a setting with the default 1, by which a test tells
 * whether the document was used. Other tests cover the paths of stored copies, a second document
 * with switches, and the limit on waiting for a video.
 */
namespace Segno.Game.Tests;

/// <summary>Tests settings from the web that arrive late, damaged or not at all.</summary>
public class RemoteSettingsTests : SettingsTest
{
    private static int Lives => GameUtils.GetRemoteParameter("Lives", 1);

    [Fact]
    public void TheyGoBeforeThoseOfTheGameAndStayWhileTheirServerIsAway()
    {
        // The document begins with a byte order mark. Blanks around a value are dropped, the first
        // of two equal names wins, and the empty Name leaves the shipped value in place.
        Pages["all/settings.xml"] = "\uFEFF<?xml version=\"1.0\"?><config><!-- some --><Lives> 7 </Lives><Lives>8</Lives><Name/></config>";
        Start();
        Assert.Equal((7, "shipped"), (Lives, GameUtils.GetRemoteParameter("Name", "")));
        // An XML comment is a node with the name "#comment", and is kept under it like a setting.
        Assert.Equal(" some ".Trim(), PluginManager.GetRemoteParameter("#comment"));

        // Now the server has nothing to give, so the 7 can only come from what the first run kept.
        Pages.Clear();
        Restart();
        Start();
        Assert.Equal(7, Lives);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("<config><Lives>7</config>")]
    [InlineData("<!DOCTYPE config [<!ENTITY seven \"7\">]><config><Lives>&seven;</Lives></config>")]
    [InlineData("<other><Lives>7</Lives></other>")]
    public void WithoutThemTheGameStartsAllTheSame(string? document)
    {
        // The cases are no document, a tag that is not closed, an entity declared in a DOCTYPE,
        // and a wrong root. In all four the game gets ready and Lives keeps its default.
        if (document is not null) Pages["all/settings.xml"] = document;
        Start();
        Assert.Equal((true, 1), (PluginManager.IsPluginManagerReady, Lives));
    }

    [Fact]
    public void TheGameWaitsForThemButNotForEver()
    {
        Pages["all/settings.xml"] = "<config><Lives>7</Lives></config>";
        HoldAnswers();
        Start();
        Host.RunFor(1);
        Assert.False(PluginManager.IsPluginManagerReady);
        ReleaseAnswers();
        Host.Step(2);
        Assert.Equal((true, 7), (PluginManager.IsPluginManagerReady, Lives));

        Restart();
        HoldAnswers();
        Start();
        // The time-out of 2 is in seconds: the game still waits at 1.9 and goes on by 2.1. Lives
        // is then 1, so the 7 received before the restart does not step in when the time runs out.
        Host.RunFor(1.9);
        Assert.False(PluginManager.IsPluginManagerReady);
        Host.RunFor(0.2);
        Assert.Equal((true, 1), (PluginManager.IsPluginManagerReady, Lives));
        ReleaseAnswers();
    }

    [Theory]
    [InlineData("https://some.example/a/b.xml", "some.example/a/b.xml")]
    [InlineData("https://content.example/game/VZ_Resources/b.xml", "b.xml")]
    [InlineData("http://127.0.0.1/b.xml", "127.0.0.1/b.xml")]
    [InlineData("https://some.example/../../b.xml", null)]
    [InlineData("https:///etc/b.xml", null)]
    [InlineData("ftp://some.example/b.xml", null)]
    public void CopiesStayInTheirFolder(string address, string? copy)
    {
        // For addresses below this host and path, the part up to VZ_Resources is left out of the
        // copy's name. Other copies go into a folder named after their host. An address that
        // climbs upwards, has no host or is not a web address gets no copy.
        Configure("contentHost", "content.example", "contentPath", "/game/");
        var loader = new SceneObject("Loader").Add<XmlLoader>();
        Assert.Equal(copy is null ? null : Path.Combine(App.DataFolder, "PMXmls", copy), loader.GetCopyPath(address));
    }

    [Theory]
    [InlineData("true", "45.5", "true", 45.5f, 45.5f, true)]
    [InlineData("True", "45.5", "yes", 45.5f, 30, false)]
    [InlineData("true", "soon", "true", 30, 30, false)]
    public void SwitchesHoldUpToTheFirstMistake(string server, string interval, string counter, float adsInterval, float usedInterval, bool moreGames)
    {
        // Values count in order until one cannot be read. With "yes" for the counter, the interval
        // of 45.5 is read but not passed on, and 30 stays in use. With "soon", the interval itself
        // stays at 30. In the first case only "now" fails, which comes after USE_MORE_GAMES.
        Pages["switches"] = $"<DATA><LINKS><USE_NEW_URL>{server}</USE_NEW_URL><AD_INTERVALE>{interval}</AD_INTERVALE>"
            + $"<USE_VIDEO_COUNTER>{counter}</USE_VIDEO_COUNTER>"
                            + "<USE_VIDEO_TIME>false</USE_VIDEO_TIME><USE_MORE_GAMES>true</USE_MORE_GAMES>"
            + "<NOTE_LEVEL_TIME>now</NOTE_LEVEL_TIME><USE_UPDATE_POPUP>no</USE_UPDATE_POPUP></LINKS></DATA>";
        Configure("gameConfigUrl", "~switches");
        var switches = new SceneObject("Switches").Add<GameConfigController>();
        switches.SceneObject.Add<XMLParsing>(parsing => parsing.gameConfig = switches);
        World.Add(switches.SceneObject);
        Host.RunFor(1.2);
        Assert.Equal((true, adsInterval, moreGames), (switches.useNewServer, switches.adsInterval, switches.isMoreGames));
        Assert.Equal(usedInterval, VideoAdManager.Instance.InterstitialInterval);
    }

    [Fact]
    public void NoSettingHoldsThePlayerUpForAVideo()
    {
        Configure("VZ_CommercialVideoWaitTimeLimit", "100000");
        VideoAdManager.Instance.Initialize();
        Host.Step(2);
        // The setting asks for 100000, but the limit does not go above 10.
        Assert.Equal(10, VideoAdManager.Instance.CommercialVideoWaitTimeLimit);
    }

    private void Start() => Configure("xmlUrl", "~all/settings.xml", "timeout", "2", "Name", "shipped");
}
