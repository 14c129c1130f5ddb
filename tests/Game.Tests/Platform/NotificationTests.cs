/*
 * Feeds the Android push component with payloads and checks what it announces, what it remembers
 * and what it leaves out of the log. A last test checks the report about the notification that
 * opened the game. Listeners write into `news`, and the tests compare its whole content, so an
 * additional or missing announcement fails as well.
 */
namespace Segno.Game.Tests;

public class NotificationTests : GameTest
{
    private readonly List<string> news = [];

    /// <summary>
    /// In the first case `u` is a text in braces, and the braces are removed before it is passed
    /// on. In the second, `t` decides the start of the type, which gives DRAVU_START, and the
    /// missing data becomes an empty text. The last two cases give no title and data at all.
    /// </summary>
    [Theory]
    [InlineData("""{"title":"Hi","u":"{\"a=1\"}","x":"y"}""", "NORMAL", "Hi|\"a=1\"|PW_NORMAL")]
    [InlineData("Bundle[{title=Hello, t=dravu}]", "START", "Hello||DRAVU_START")]
    [InlineData("Bundle[{t=dravu, title=Hello}]", "BACKGROUND", null)]
    [InlineData("""{"title":""}""", "NORMAL", null)]
    public void ANotificationIsReadInBothOfItsForms(string payload, string when, string? parts)
    {
        PushNotificationsAndroid.ReceivePushEvent += (text, moment) => news.Add($"{moment} {text == payload}");
        PushNotificationsAndroid.ReceivePushWithParamsEvent += (title, data, type) => news.Add($"{title}|{data}|{type}");
        var service = World.Add(new("Push")).Add<PushNotificationsAndroid>();
        if (when == "START") service.onStartPushNotificationsReceived(payload);
        else if (when == "BACKGROUND") service.onPausePushNotificationsReceived(payload);
        else service.onPushNotificationsReceived(payload);
        // The unchanged payload is announced in each case and comes first. Null for `parts` means
        // that no second announcement may follow.
        Assert.Equal(parts is null ? [$"{when} True"] : [$"{when} True", parts], news);
    }

    // The token identifies the player's phone, so it must not appear in the log.
    [Fact]
    public void ATokenIsKeptButNotWrittenDown()
    {
        var service = World.Add(new("Push")).Add<PushNotificationsAndroid>();
        Host.Step();
        service.onRegisteredForPushNotifications("secret-token");
        Assert.Equal((true, "secret-token"), (service.isRegisteredForPushNotifications, PushNotificationsAndroid.PushToken));
        service.onUnRegisteredForPushNotifications("secret-token");
        // A payload can contain the token too, so receiving a notification must not log its text.
        service.onNewPushNotificationsReceived("""{"title":"secret-token"}""", false, false);
        // Unregistering clears only the flag. The token itself stays available.
        Assert.Equal((false, "secret-token"), (service.isRegisteredForPushNotifications, PushNotificationsAndroid.PushToken));
        Assert.DoesNotContain(Host.LogLines, static line => line.Contains("secret-token"));
    }

    [Theory]
    [InlineData("12", "scene=12")]
    [InlineData("abc", "scene=0")]
    public void TheNotificationThatOpenedTheGameIsReported(string notification, string expected)
    {
        AnalyticsReporter.Instance.Initialize();
        // Only what follows the first separator is compared. Text that is not a number, such as
        // "abc", is reported as scene 0.
        AnalyticsReporter.Instance.Taker = (table, data) => news.Add($"{table} {data[(data.IndexOf('&') + 1)..]}");
        PushOpenReporter.Instance.ReportPushOpen(notification);
        Assert.Equal(["vermaze_games_push action=2&" + expected], news);
    }
}
