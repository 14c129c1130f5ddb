/*
 * Collects notifications during the game and hands them to ScheduleLocalNotif with the seconds
 * that are left. The daily bonus is a single entry that repeats, while game notifications form a
 * list. Both stay until they are cleared, so ScheduleNotifications can run again with the same
 * entries. A second part copies the notification settings into the preferences when
 * FinishConfigLoad has merged the documents. The two scheduling hooks are empty here, so a
 * subclass has to override them for anything to appear.
 */
namespace Segno.Game;

// Schedules notifications when the player leaves the game. They appear only on a phone.
public abstract partial class PlatformPluginManager
{
    private const string BodyKey = "PM_LOCAL_NOTIFICATION_BODY";
    private const string DifferentTextsKey = "PM_LOCAL_NOTIFICATION_DIFFERENT_TEXTS";
    private const string TextsKey = "PM_LOCAL_NOTIFICATION_TEXTS";
    private const string CountKey = "PM_LOCAL_NOTIFICATIONS_COUNT";
    private const int DefaultRepeats = 10;

    // Limits how many notifications the remote settings can request. A very large number could block the game.
    private const int MaxNotifications = 100;

    private readonly List<PMGameNotif> gameNotifications = [];
    /// <summary>
    /// Null means that no daily bonus is planned. A new call replaces the previous one.
    /// </summary>
    private string? dailyBonusMessage;
    private DateTime dailyBonusFireDate;
    private PMCalendarUnit dailyBonusRepeat;

    public void ScheduleNotificationForDailyBonus(string message, DateTime fireDate, PMCalendarUnit repeatUnit)
    {
        dailyBonusMessage = message;
        dailyBonusFireDate = fireDate;
        dailyBonusRepeat = repeatUnit;
    }

    public void ClearNotificationForDailyBonus() => dailyBonusMessage = null;

    public void ScheduleGameNotification(string message, DateTime fireDate, IDictionary? parameters)
    {
        // From version 26 on, the call is ignored without a message.
        if (PMNativeUtils.GetOSVersion() < 26) gameNotifications.Add(new(message, fireDate, parameters));
    }

    public void ClearGameNotifications() => gameNotifications.Clear();
    public void ClearReceivedLocalNotifications() => ClearLocalNotifs();

    protected virtual void ClearLocalNotifs() { }
    protected virtual void ScheduleLocalNotif(string message, int seconds) { }

    /// <summary>
    /// Saturates, so a date too far away gives int.MaxValue instead of a wrapped number. A past
    /// date gives a negative number.
    /// </summary>
    private static int SecondsUntil(DateTime date) => int.CreateSaturating((date - Clock.Now).TotalSeconds);

    /// <summary>
    /// A month has 31 days here and a year 365. An unknown unit gives 0, so repeats would all fall
    /// on the same second.
    /// </summary>
    private static int SecondsOf(PMCalendarUnit unit) => unit switch
    {
        PMCalendarUnit.Year => 31536000,
        PMCalendarUnit.Month => 2678400,
        PMCalendarUnit.Week => 604800,
        PMCalendarUnit.Day => 86400,
        PMCalendarUnit.Hour => 3600,
        PMCalendarUnit.Minute => 60,
        PMCalendarUnit.Second => 1,
        _ => 0,
    };

    private void ScheduleNotifications()
    {
        if (dailyBonusMessage is { } message)
        {
            // A count of 0 or less schedules nothing, and a missing or invalid one gives 10
            // repeats.
            var repeats = Math.Min(ReadInt(remoteParameters, "PM_DB_REPEAT_COUNT") ?? DefaultRepeats, MaxNotifications);
            var seconds = SecondsUntil(dailyBonusFireDate);
            // The sum may wrap on purpose, as a negative number ends the loop. With yearly repeats
            // from 0 seconds, 69 entries fit, and the next sum exceeds int.MaxValue. A past date
            // ends the loop at once.
            for (; repeats > 0 && seconds >= 0; repeats--, seconds = unchecked(seconds + SecondsOf(dailyBonusRepeat))) ScheduleLocalNotif(message, seconds);
            if (repeats > 0) PMLogger.Log("TOO BIG INT, NOT POSSIBLE TO SCHEDULE NOTIF");
        }

        foreach (var notification in gameNotifications) ScheduleLocalNotif(notification.message, SecondsUntil(notification.fireDate));
    }

    // Reads the texts and times of notifications from the remote settings, and stores them in the preferences.
    private static void LoadNotificationsFromServer(IReadOnlyDictionary<string, string> parameters)
    {
        // The local body is a precondition: without it, the remote one is not looked at.
        if (PluginManager.GetLocalParameter(BodyKey) is { Length: > 0 } body)
            Preferences.SetString(BodyKey, PluginManager.GetRemoteParameter(BodyKey) is { Length: > 0 } newer ? newer : body);
        LoadNotificationTexts();
        if (ReadInt(parameters, CountKey) is not { } count) return;
        Preferences.SetInt(CountKey, count);
        // The numbers in the keys start at 1. The limit applies to this loop, so a count of 5000
        // reads 100 entries.
        for (var i = 1; i <= Math.Min(count, MaxNotifications); i++) LoadNotification(parameters, i);
    }

    private static void LoadNotificationTexts()
    {
        var wish = PluginManager.GetRemoteParameter(DifferentTextsKey).ToUpperInvariant();
        // A remote "TRUE" or "FALSE" decides, in any case of letters. Any other value, also an
        // empty one, leaves the choice to the local parameter.
        var isOn = wish == "TRUE" || wish != "FALSE" && PluginManager.GetLocalParameter(DifferentTextsKey).ToUpperInvariant() == "TRUE";
        var texts = isOn && PluginManager.GetLocalParameter(TextsKey) is { Length: > 0 } name ? Resources.Load<TextFile>(name) : null;
        if (texts is not null) Preferences.SetString(TextsKey, texts.Text);
        // Without a local file this is "FALSE" at first, and a good answer from the web switches
        // it on later. If the request fails, the local texts stored above stay in use.
        Preferences.SetString(DifferentTextsKey, texts is not null ? "TRUE" : "FALSE");
        if (!isOn || PluginManager.GetRemoteParameter(TextsKey) is not { Length: > 0 } address) return;
        Web.Get(address, answer =>
        {
            if (!answer.IsGood || answer.Body.Length > XmlLoader.MaxDocument)
            {
                Log.Warning("WARNING problem with connections to get quotes file");
                return;
            }

            PMLogger.Log("ACHTUNG " + address);
            Preferences.SetString(TextsKey, answer.Text);
            Preferences.SetString(DifferentTextsKey, "TRUE");
        });
    }

    private static void LoadNotification(IReadOnlyDictionary<string, string> parameters, int number)
    {
        PMLogger.Log($"LoadNotificationsFromServer {number}");
        var bodyKey = $"{BodyKey}_{number}";
        var body = parameters.GetValueOrDefault($"{bodyKey}_{Translator.LanguageOf(App.Language).ToUpperInvariant()}") ?? "";
        // The text for the player's language goes first, and the general one is the fallback.
        if (body.Length == 0) body = parameters.GetValueOrDefault(bodyKey) ?? "";
        var dateKey = $"PM_LOCAL_NOTIFICATION_FIREDATE_{number}";
        // Checked before anything is stored, so an entry without a text or a valid time leaves the
        // older values of this number untouched.
        if (body.Length == 0 || !TryGetFloat(parameters, dateKey, out var fireDate)) return;
        foreach (var key in (ReadOnlySpan<string>)[$"PM_LOCAL_NOTIFICATION_DAYS_{number}", $"PM_LOCAL_NOTIFICATION_TIME_{number}"])
            if (parameters.GetValueOrDefault(key) is { Length: > 0 } text) Preferences.SetString(key, text);
        var periodKey = $"PM_LOCAL_NOTIFICATION_PERIOD_{number}";
        if (ReadInt(parameters, periodKey) is { } period) Preferences.SetInt(periodKey, period);
        PMLogger.Log(FormattableString.Invariant($"LoadNotificationsFromServer {number} with firedate={fireDate}"));
        Preferences.SetString(bodyKey, body);
        Preferences.SetFloat(dateKey, fireDate);
    }
}
