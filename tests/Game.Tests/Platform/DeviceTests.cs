/*
 * Covers what the game learns about the machine it runs on and a set of small helpers. The device
 * tests judge hardware values, screen sizes, stored dates and language tags. The others check
 * signatures, text, list and XML helpers, a touch area, and the removal of objects meant for other
 * platforms. The tests do not depend on each other, and those that need a screen, a key or objects
 * create them first.
 */
using System.Security.Cryptography;
using System.Xml;

namespace Segno.Game.Tests;

/// <summary>Tests what the game reads about its device, and the functions that use this information.</summary>
public class DeviceTests : GameTest
{
    /// <summary>
    /// The limits themselves are good enough: 4 cores, 1024 memory and 200 graphics memory give
    /// null. The checks go in that order and stop at the first miss, so the second row names the
    /// cores although all three values are too low.
    /// </summary>
    [Theory]
    [InlineData(4, 1024, 200, null)]
    [InlineData(3, 1023, 199, "3 cores, good is: 4")]
    [InlineData(4, 1023, 199, "1023 memory, good is: 1024")]
    [InlineData(4, 1024, 199, "199 graphics memory, good is: 200")]
    public void TheFirstWeaknessCounts(int cores, int memory, int graphics, string? expected) =>
        Assert.Equal(expected, PMDeviceInfo.WeaknessOf(new() { ProcessorCount = cores, SystemMemorySize = memory, GraphicsMemorySize = graphics }));

    [Fact]
    public void TheDeviceIsReportedOnlyToDevelopers()
    {
        var device = PluginManager.GetDeviceInfo();
        // The information is gathered once and the same object is handed out again.
        Assert.Same(device, PluginManager.GetDeviceInfo());
        Assert.True(device is { ProcessorCount: > 0, ProcessorType.Length: > 0, SystemMemorySize: > 0, GraphicsMemorySize: > 0 });
        var isGood = PluginManager.IsGoodDevice();
        // With DEBUG off the calls below write nothing, although they ask for output. With it on
        // they write ten lines in total, or nine on a machine that is not good enough, so the
        // expected count follows the machine running the test.
        foreach (var (isOn, lines) in (ReadOnlySpan<(bool, int)>)[(false, 0), (true, isGood ? 10 : 9)])
        {
            PMLogger.DEBUG = isOn;
            Assert.Equal(isGood, PluginManager.IsGoodDevice(true));
            PluginManager.ShowDeviceFullInfo();
            PluginManager.ShowDeviceFullInfo(true);
            Assert.Equal(lines, Host.LogLines.Count(static line => line.Contains("PMDeviceInfo : ")));
        }
    }

    [Theory]
    [InlineData(768, 1024, 14)]
    [InlineData(480, 769, 11)]
    [InlineData(1920, 1080, 27)]
    public void TextsOnTheScreenSuitIt(int width, int height, int expected)
    {
        Host.Resize(width, height);
        Host.Step();
        Assert.Equal(expected, PMDeviceInfo.GetFontSizeForGUI());
    }

    /// <summary>
    /// Different notations of the same moment must be read alike. The notation with dots is tried
    /// under German culture. Empty or unreadable text gives the fallback, which is one day later,
    /// so it can't be mistaken for a value that was read.
    /// </summary>
    [Theory]
    [InlineData("2026-03-13 10:00:00")]
    [InlineData("2026,3,13,10,0,0")]
    [InlineData("03/13/2026 10:00:00")]
    [InlineData("13.3.2026 10:00:00", "de-DE")]
    [InlineData("", null, 1)]
    [InlineData("tomorrow", null, 1)]
    public void StoredDatesAreReadAsTheyWereWritten(string stored, string? language = null, int day = 0)
    {
        var before = System.Globalization.CultureInfo.CurrentCulture;
        if (language is not null) System.Globalization.CultureInfo.CurrentCulture = new(language);
        var date = new DateTime(2026, 3, 13, 10, 0, 0);
        Preferences.SetString("Date", stored);
        Assert.Equal(date.AddDays(day), PMFileUtils.GetDateTime("Date", date.AddDays(1)));
        PMFileUtils.SetDateTime("Date", date);
        // What SetDateTime writes has to be readable under the same culture, and the default
        // fallback would show a failure.
        Assert.Equal(date, PMFileUtils.GetDateTime("Date", default));
        // The culture is put back so that code running afterwards is not affected by the German
        // one.
        System.Globalization.CultureInfo.CurrentCulture = before;
    }

    /// <summary>
    /// The region is dropped for "de-CH", but some languages get another code, such as BY for "be"
    /// and IW for "he". "zh-TW" gives EN although "zh" gives ZH, and an unknown language gives EN
    /// as well.
    /// </summary>
    [Theory]
    [InlineData("de-CH", "DE")]
    [InlineData("be", "BY")]
    [InlineData("he-IL", "IW")]
    [InlineData("nb", "NO")]
    [InlineData("zh", "ZH")]
    [InlineData("zh-TW", "EN")]
    [InlineData("tlh", "EN")]
    public void LanguagesHaveTheCodesOfPhones(string tag, string expected) => Assert.Equal(expected, AndroidUtilitiesManager.CodeOf(tag));

    [Fact]
    public void OnlyTheOwnerOfTheKeyCanSign()
    {
        using var owner = RSA.Create(2048);
        var (key, data) = (Convert.ToBase64String(owner.ExportSubjectPublicKeyInfo()), new byte[] { 1, 2, 3 });
        var signature = owner.SignData(data, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        Assert.True(PMSecurityUtils.VerifyRSADataWithSHA256(data, signature, key));
        Assert.False(PMSecurityUtils.VerifyRSADataWithSHA256([1, 2, 4], signature, key));
        // Forty characters are still valid Base64 but no complete key. This and the text below
        // must give false and not an exception.
        Assert.False(PMSecurityUtils.VerifyRSADataWithSHA256(data, signature, key[..40]));
        Assert.False(PMSecurityUtils.VerifyRSADataWithSHA256(data, signature, "no key"));
    }

    [Fact]
    public void TextsListsAndNodesAreTakenApart()
    {
        // Spaces, tabs and line feeds count as whitespace, but a carriage return does not: it
        // stays in the text and is not reported.
        Assert.Equal(("ab\r", true, false),
            (PMStringUtils.RemoveWhitespaces(" a\n\tb\r"), PMStringUtils.HasWhitespaces("a\t"), PMStringUtils.HasWhitespaces("a\r")));
        // The start mark is removed as often as it occurs, so "--" in front disappears completely,
        // while the space behind it stays. A text made only of marks becomes empty, and null stays
        // null.
        Assert.Equal((" ab", "", null),
            (PMStringUtils.TrimString("-- ab+", "-", "+"), PMStringUtils.TrimString("--", "-", "-"), PMStringUtils.TrimString(null, "", "")));
        // A missing list is written as null, and a missing element leaves an empty place between
        // its commas.
        Assert.Equal(("[1,2,3]", "[]", "null", "[a,,b]"),
            (new[] { 1, 2, 3 }.ToDetailedString(), Array.Empty<int>().ToDetailedString(), ((string[]?)null).ToDetailedString(), new[] { "a", null!, "b" }
                .ToDetailedString()));

        List<int> queue = [];
        queue.Enqueue(1);
        queue.Enqueue(2);
        // The values are read from left to right: Peek leaves the 1 in the list, the first Dequeue
        // takes it, and the second takes the 2.
        Assert.Equal((1, 1, 2), (queue.Peek(), queue.Dequeue(), queue.Dequeue()));
        Assert.Equal("The Queue<System.Int32> is empty.", Assert.Throws<InvalidOperationException>(() => queue.Dequeue()).Message);

        var document = new XmlDocument();
        document.LoadXml("<a b='1'><c/><d/><c/></a>");
        XmlNode node = document.DocumentElement!;
        // Names are compared with regard to case, so "B" finds nothing. A child such as c is not
        // an attribute, and missing attributes or children give null.
        Assert.Equal(("1", null, false, 2, "d", null),
            (node.GetAttribute("b"), node.GetAttribute("B"), node.HasAttribute("c"),
                node.GetChildsWithName("c").Count, node.GetChild("d")?.Name, node.GetChild("e")));
    }

    /// <summary>
    /// Touches count from the bottom of the screen and the area from its top. On a screen 1920
    /// high, y 1900 is therefore 20 below the top and inside an area 100 high, while 1800 is 120
    /// below and outside.
    /// </summary>
    [Fact]
    public void AReleaseInsideTheAreaIsTold()
    {
        Host.Resize(1080, 1920);
        var area = World.Add(new("Area")).Add<PMTouchArea>();
        var count = 0;
        area.AreaTouchUpEvent += () => count++;
        // No area has been set yet, so the release is not told.
        Touch(50, 1900, 0);
        area.SetAreaToMonitor(0, 0, 200, 100);
        Touch(50, 1900, 1);
        Touch(50, 1800, 1);
        // The corner at 0 and 0 belongs to the area, but the right edge at x 200 in the next call
        // does not.
        Touch(0, 1920, 2);
        Touch(200, 1900, 2);
        area.Disable();
        Touch(50, 1900, 2);

        // Presses and releases at one point with a step after each, and then compares the running
        // total of events, not just those of this touch.
        void Touch(float x, float y, int expected)
        {
            Host.Press(new(x, y));
            Host.Step();
            Host.Release();
            Host.Step();
            Assert.Equal(expected, count);
        }
    }

    [Fact]
    public void PartsOfOtherEditionsAreNotThere()
    {
        var names = new List<string>();
        // The test runs as Android, so only the first object stays. An empty list of platforms
        // fits none, and an object that is switched off has to be removed too.
        foreach (var (name, editions, isOn) in (ReadOnlySpan<(string, PlatformType[], bool)>)
            [("usual", [PlatformType.Android, PlatformType.iOS], true), ("other", [PlatformType.iOS], true),
                ("off", [PlatformType.Wendrup], false), ("none", [], true)])
        {
            var part = new SceneObject(name) { IsActive = isOn };
            part.Add<PlatformActivator>(activator => activator.supportPlatforms = [.. editions]);
            World.Add(part);
            names.Add(name);
        }

        PlatformActivationRunner.Instance.OnStart();
        Host.Step();
        // Inactive objects are included in the search, because otherwise one that is merely
        // switched off would pass as removed.
        Assert.Equal(["usual"], names.Where(static name => World.FindObject(name, includeInactive: true) != null));
    }
}
