/*
 * Runs the Android platform classes on the desktop host. Start registers a property list as the
 * LocalParameters resource and only then starts the plugin manager, which reads its settings from
 * there. The tests then use the static PluginManager functions and look at events, the log, the
 * clipboard or a written file. For notifications SendingPlatform takes the place of the real
 * platform and collects what would be scheduled.
 */
using System.Text;

namespace Segno.Game.Tests;

/// <summary>Tests the classes for Android, which also run on a desktop computer.</summary>
public class AndroidPlatformTests : GameTest
{
    /// <summary>
    /// Holds enough keys for a start without an error. The empty xmlUrl counts as present, whereas
    /// leaving the key out, as in the second row, is an error.
    /// </summary>
    private const string Whole = "<key>debug</key><false/><key>xmlUpdateInterval_hours</key><real>1.5</real>"
        + "<key>appId</key><string>a.b</string><key>xmlUrl</key><string/>";

    [Theory]
    [InlineData(Whole, false)]
    [InlineData("<key>debug</key><false/><key>xmlUpdateInterval_hours</key><real>1.5</real><key>appId</key><string>a.b</string>", true)]
    [InlineData("<key>debug</key><string>perhaps</string>", true)]
    [InlineData("<key>debug</key><true/><key>debug</key><true/>", true)]
    [InlineData("<key>", true)]
    public void WithoutItsSettingsItAsksToEnd(string settings, bool ends)
    {
        Start(settings);
        Assert.Equal(ends, Host.LogLines.Any(line => line.Contains("ERROR WHILE PARSING PLIST for android")));
    }

    [Fact]
    public void AReturnFromItsOwnPagesIsNone()
    {
        Start(Whole);
        Host.Step(3);
        var returns = 0;
        PluginManager.BackFromBackgroundEvent += () => returns++;
        Assert.Equal("market://details?id=a.b", PluginManager.GetAppLink());
        PluginManager.DisplayAppInStore("a.b");
        PluginManager.SpotifyFollow("artist");
        // Two pages were opened by the game itself, and each excuses one return. The first two
        // returns therefore raise no event, and the third and fourth count as 1 and 2.
        foreach (var expected in (ReadOnlySpan<int>)[0, 0, 1, 2])
        {
            Host.SetPaused(true);
            Host.SetPaused(false);
            Assert.Equal(expected, returns);
        }
    }

    [Fact]
    public void InstalledProgramsAreToldAtTheEndOfTheFrame()
    {
        Start(Whole);
        var answers = new List<string[]>();
        PluginManager.CheckAppsInstalledEvent += answers.Add;
        PluginManager.CheckThatAppsAreInstalled(["a", "b"]);
        // The answer must not arrive inside the call, so a caller can finish its own work before
        // the handler runs.
        Assert.Empty(answers);
        Host.Step();
        // One answer with an empty list is expected, since neither program is found here.
        Assert.Equal([[]], answers);
        // The product name is the last part of the bundleId, "game" for "com.some.game", and null
        // without a bundleId.
        Assert.Equal("game", AndroidPluginManager.GetProductNameFromAppInfo("{\"bundleId\":\"com.some.game\",\"x\":\"1\"}"));
        Assert.Null(AndroidPluginManager.GetProductNameFromAppInfo("{}"));
    }

    /// <summary>
    /// The first reminder is due in 3 hours and the unit gives the distance to the next: 24 hours
    /// for Day, 168 for Week, so two weekly ones fall on 3 and 171. Weekday adds nothing and
    /// repeats the same hour. An empty or unreadable count gives ten reminders, and -1 gives none.
    /// </summary>
    [Theory]
    [InlineData("", PMCalendarUnit.Day, "3 27 51 75 99 123 147 171 195 219")]
    [InlineData("2", PMCalendarUnit.Week, "3 171")]
    [InlineData("many", PMCalendarUnit.Weekday, "3 3 3 3 3 3 3 3 3 3")]
    [InlineData("-1", PMCalendarUnit.Day, "")]
    public void NotificationsAreSentOnTheirWayWhenTheGameIsLeft(string repeats, PMCalendarUnit unit, string hours)
    {
        Start<SendingPlatform>(Whole);
        Host.Step(3);
        PluginManager.RefreshConfig(new Dictionary<string, string> { ["PM_DB_REPEAT_COUNT"] = repeats });
        PluginManager.ScheduleNotificationForDailyBonus("bonus", Clock.Now.AddHours(3), unit);
        PluginManager.ScheduleGameNotification("energy", Clock.Now.AddMinutes(5));
        // Scheduling only notes the notifications down; going to the background hands them to the
        // platform, as seconds from now.
        Host.SetPaused(true);
        var sent = ((SendingPlatform)PlatformPluginManager.instance!).Sent;
        Assert.Equal(hours, string.Join(" ", sent.Where(entry => entry.Message == "bonus").Select(entry => entry.Seconds / 3600)));
        // Five minutes are 300 seconds, and the game notification is sent after the daily ones.
        Assert.Equal(("energy", 300), sent[^1]);
    }

    [Fact]
    public void WhatIsSharedHasTheGamesPage()
    {
        Start(Whole + "<key>VZ_StoreGameLink</key><string>https://example.com/segno</string>");
        var sharing = OstrelAndroidNative.Instance;
        PluginManager.SendWhatsAppMessage("Hello");
        Assert.Equal("Hello\nhttps://example.com/segno", App.Clipboard);
        sharing.OpenSharePanel("abc", "");
        // A text shared without a picture is copied as it is, while the message above and the
        // pictures below get the link to the game's page on a second line.
        Assert.Equal("abc", App.Clipboard);
        foreach (var size in (ReadOnlySpan<int>)[1, 2])
        {
            sharing.OpenSharePanel("Look", "", new Texture(size, size));
            Host.Step(3);
        }

        Assert.Equal("Look\nhttps://example.com/segno", App.Clipboard);
        // The second picture is 2 pixels wide, so this shows that it has replaced the file of the
        // first.
        Assert.Equal(2, Texture.Decode(File.ReadAllBytes(Path.Combine(App.DataFolder, "ShareScreen.png")))!.Width);
    }

    private static void Start(string settings) => Start<AndroidPluginManager>(settings);

    private static void Start<TPlatform>(string settings) where TPlatform : PlatformPluginManager, new()
    {
        // The resource must be registered before the manager starts, because the platform reads it
        // during its start.
        Resources.Register("PluginManager/Android/LocalParameters",
            new TextFile("LocalParameters", Encoding.UTF8.GetBytes($"<plist><dict>{settings}</dict></plist>")));
        PluginManager.StartPluginManager<TPlatform>();
    }

    /// <summary>Records notifications instead of scheduling them.</summary>
    private sealed class SendingPlatform : AndroidPluginManager
    {
        /// <summary>
        /// Keeps the order of scheduling, which the test uses to find the game notification at the
        /// end.
        /// </summary>
        public List<(string Message, int Seconds)> Sent { get; } = [];

        protected override void ScheduleLocalNotif(string message, int seconds) => Sent.Add((message, seconds));
    }
}
