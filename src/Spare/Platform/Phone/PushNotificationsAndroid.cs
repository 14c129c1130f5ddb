/*
 * Turns calls of a push service into static events for the game. Registration calls store their
 * result and then raise an event, or write the error to the log. The three methods for received
 * notifications differ only in the state they pass on; all of them lead to
 * `onNewPushNotificationsReceived`, which first raises the whole notification and then its parts,
 * cut out by searching for fixed marks. Access through `instance` and `PushToken` works only after
 * `Start` has registered the component.
 */
namespace Segno.Game;

/// <summary>
/// Receives messages of a phone's push service and passes notifications on to the listeners. This class does not log their texts.
/// </summary>
public sealed class PushNotificationsAndroid : Component
{
    private const string RegisteredKey = "PM_REGISTER_FOR_PUSH_NOTIFICATIONS";

    /// <summary>
    /// Notifications come in two notations, and each form holds the marks for one of them. The
    /// character after the title mark ends the title: a comma here, a quote in the other form. The
    /// data ends with a closing brace in both.
    /// </summary>
    private static readonly Form BundleForm = new("u={", "title=", ',', "t=dravu");
    private static readonly Form JsonForm = new("\"u\":\"{", "\"title\":\"", '"', "\"t\":\"dravu\"");

    /// <summary>
    /// The events are static and do not belong to one component, so listeners stay attached when
    /// the component is destroyed and must remove themselves.
    /// </summary>
    public static Signal<string> OnRegisteredForPushNotificationsEvent = new();
    public static Signal<string> OnUnRegisteredForPushNotificationsEvent = new();

    /// <summary>Raised with the whole notification and the state of the game when it arrived: START, BACKGROUND or NORMAL.</summary>
    public static Signal<string, string> ReceivePushEvent = new();

    /// <summary>Raised with title, additional data and type, if the notification has a title.</summary>
    public static Signal<string, string, string> ReceivePushWithParamsEvent = new();

    private string pushToken = "";
    private bool _isRegisteredForPushNotifications;

    public static PushNotificationsAndroid? instance => SceneSingleton<PushNotificationsAndroid>.Instance;

    /// <summary>The token of the last registration; empty before it.</summary>
    public static string PushToken => instance is { } service ? service.pushToken : "";

    public bool isRegisteredForPushNotifications
    {
        get => _isRegisteredForPushNotifications;
        set
        {
            // Store the value as well, so that it outlasts the session; the getter reads only the
            // field.
            Preferences.SetInt(RegisteredKey, value ? 1 : 0);
            _isRegisteredForPushNotifications = value;
        }
    }

    // Called by the push service.
    public void onRegisteredForPushNotifications(string token)
    {
        PMLogger.Log("REGISTERED FOR PUSH NOTIFICATIONS! ");
        isRegisteredForPushNotifications = true;
        // Set the state and the token before raising the event, so that a listener that reads them
        // already gets the new values.
        pushToken = token;
        OnRegisteredForPushNotificationsEvent.Raise(token);
    }

    public void onUnRegisteredForPushNotifications(string token)
    {
        PMLogger.Log("UNREGISTERED FROM PUSH NOTIFICATIONS");
        isRegisteredForPushNotifications = false;
        OnUnRegisteredForPushNotificationsEvent.Raise(token);
    }

    public void onFailedToRegisteredForPushNotifications(string error)
    {
        PMLogger.Log("FAILED TO REGISTER PUSH NOTIFICATION");
        // A failure also clears an earlier registration, in the field and in the preferences. No
        // event tells listeners about it.
        isRegisteredForPushNotifications = false;
        Log.Info(error);
    }

    /// <summary>
    /// No flag is set here, which gives NORMAL; the next two methods give START and BACKGROUND.
    /// </summary>
    public void onPushNotificationsReceived(string payload) => Receive(nameof(onPushNotificationsReceived), payload, false, false);
    public void onStartPushNotificationsReceived(string payload) => Receive(nameof(onStartPushNotificationsReceived), payload, true, false);
    public void onPausePushNotificationsReceived(string payload) => Receive(nameof(onPausePushNotificationsReceived), payload, false, true);

    public void onNewPushNotificationsReceived(string payload, bool start, bool background)
    {
        Log.Info("PushNotificationsAndroid onNewPushNotificationsReceived");
        var when = WhenPush(start, background);
        // Raised for each notification, even if no title is found below.
        OnReceivePush(payload, when);
        // The beginning of the text decides which marks are searched for; whatever does not start
        // with "Bundle" is read as JSON.
        var form = payload.StartsWith("Bundle", StringComparison.Ordinal) ? BundleForm : JsonForm;
        var type = payload.Contains(form.Type) ? "DRAVU" : "PW";
        // Example: `Bundle[{title=Hello, u={"a":1}}]`, received in normal state, gives the title
        // `Hello`, the data `"a":1` and the type `PW_NORMAL`. In JSON the data is nested as text,
        // with a backslash before each quote, so the backslashes are removed. Missing data gives
        // an empty text and does not stop the event.
        if (Between(payload, form.Title, form.TitleEnd) is { Length: > 0 } title)
            OnReceivePushWithParams(title, Between(payload, form.Data, '}').Replace("\\", ""), $"{type}_{when}");
        // The game is running, so reminders to return to the game are no longer needed.
        clearLocalNotifications();
    }

    /// <summary>
    /// The start has priority: if both flags are set, the result is START.
    /// </summary>
    public string WhenPush(bool start, bool background) => start ? "START" : background ? "BACKGROUND" : "NORMAL";

    public void OnReceivePush(string json, string when)
    {
        Log.Info("PushNotificationsAndroid OnReceivePush when: " + when);
        ReceivePushEvent.Raise(json, when);
    }

    public void OnReceivePushWithParams(string text, string additionalData, string type)
    {
        Log.Info("PushNotificationsAndroid OnReceivePushWithParams type: " + type);
        ReceivePushWithParamsEvent.Raise(text, additionalData, type);
    }

    /// <summary>
    /// The user data is not passed on.
    /// </summary>
    public void scheduleLocalNotification(string message, int seconds, string userdata) => scheduleLocalNotification(message, seconds);

    // The methods from here to `StupidHack` have no effect, because the game sends no notifications on computers.
    public void scheduleLocalNotification(string message, int seconds) { }
    public void clearLocalNotifications() { }
    /// <summary>
    /// Does not return the token of a registration; `PushToken` does.
    /// </summary>
    public string getPushToken() => "";
    public string getPushwooshHWID() => "";
    public void registerForPushNotifications() { }
    public void unregisterForPushNotifications() { }
    public void InitPushwoosh() { }
    public void setIntTag(string tagName, int tagValue) { }
    public void setStringTag(string tagName, string tagValue) { }
    public void setListTag(string tagName, IReadOnlyList<object> tagValues) { }
    public void sendLocation(double lat, double lon) { }
    public void startTrackingGeoPushes() { }
    public void stopTrackingGeoPushes() { }
    public void setMultiNotificationMode() { }
    public void setSimpleNotificationMode() { }
    public void setSoundNotificationType(int soundNotificationType) { }
    public void setVibrateNotificationType(int vibrateNotificationType) { }
    public void setLightScreenOnNotification(bool lightsOn) { }
    public void setEnableLED(bool ledOn) { }
    public static void StupidHack() { }

    protected override void Start()
    {
        // Makes this component available through `instance`, which `PushToken` depends on.
        SceneSingleton<PushNotificationsAndroid>.Register(this);
        Listen(App.Quitting, static () => Log.Info("OnApplicationQuit received"));
    }

    /// <summary>
    /// Returns the text between the first `start` and the next `end` after it, without either: from
    /// `title=Hi, x` with `title=` and a comma it takes `Hi`. If one of them is missing the result
    /// is empty, so a title without its end mark counts as no title.
    /// </summary>
    private static string Between(string text, string start, char end)
    {
        var from = text.IndexOf(start, StringComparison.Ordinal);
        if (from < 0) return "";
        from += start.Length;
        // Search only behind the start mark, since the same end character may also occur before
        // it.
        var to = text.IndexOf(end, from);
        return to < 0 ? "" : text[from..to];
    }

    private void Receive(string message, string payload, bool start, bool background)
    {
        Log.Info("PushNotificationsAndroid " + message);
        onNewPushNotificationsReceived(payload, start, background);
    }

    // Texts that mark the parts of a notification.
    private sealed record Form(string Data, string Title, char TitleEnd, string Type);
}
