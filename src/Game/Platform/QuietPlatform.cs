namespace Segno.Game;

/// <summary>Asks a phone about itself; no window has a notch, and no computer shakes.</summary>
public sealed class AndroidUtilitiesManager : Singleton<AndroidUtilitiesManager>
{
    internal bool HasNotch;

    /// <summary>Shakes the device for a while; null where nothing can.</summary>
    internal Action<long>? Vibrator;

    public bool CanVibrate => Vibrator is not null;

    public void VibrateDevice(long duration) => Vibrator?.Invoke(duration);

    public bool IsHeteromorphismScreen() => HasNotch;

    /// <summary>The three letters of the region.</summary>
    public string getISOCountry()
    {
        try { return new System.Globalization.RegionInfo(App.Region).ThreeLetterISORegionName; }
        catch (ArgumentException) { return ""; }
    }

    public int GetSDKVersion() => 0;

    public Signal FalseBackFromBackgroundEvent = new();
    public Signal<string> PromptWithOneFieldFinishedEvent = new();
    public Signal<string, string> PromptWithTwoFieldFinishedEvent = new();
    public Signal PromptCancelledEvent = new();
    public Signal<string> PopUpFinishedEvent = new();
    public Signal PopUpCancelledEvent = new();
    public Signal UpdatePopupFinnishedEvent = new();

    public bool IsAndroidTV() => false;
    public void ShowPopUp(string title, string msg, string[] buttons) { }
    public void ShowPrompt(string title, string msg, string[] placeholders) { }
    public void ShowUpdatePopUp(string actualVersion, string updateDescription) => UpdatePopupFinnishedEvent.Raise();
    public void InitDataSeat() { }
    public void DataSeat() { }

    public bool IsOpenGL2Enabled() => true;
}

/// <summary>The device and its programs; a computer tells little.</summary>
public static class PMNativeUtils
{
    public static bool HasAppInstalledById(string appId) => false;
    public static bool HasAppInstalled(string productName) => false;
    public static bool IsOpenGL2Enabled() => true;
    public static PMDeviceType GetDeviceType() => PMDeviceType.Unknown;
    public static string GetDeviceTypeString() => "Unknown";
    public static string GetBundleIdentifier() => PluginManager.GetLocalParameter("appId");
    public static float GetOSVersion() => AndroidUtilitiesManager.Instance.GetSDKVersion();
    public static string GetDeviceLang() => App.Language;
    public static void CopyToClipboard(string text) => App.Clipboard = text;
    public static string PasteFromClipboard() => App.Clipboard;
    public static void ConsentChange(bool isAgreed) { }
}

/// <summary>What the game runs on.</summary>
public sealed class DeviceInfoRecord;

/// <summary>Judges the device.</summary>
public static class PMDeviceInfo
{
    private static readonly DeviceInfoRecord Device = new();

    public static DeviceInfoRecord GetDeviceInfo() => Device;
    public static void ShowDeviceInfo() { }
    public static void ShowDeviceFullInfo(bool flag) { }
    public static bool IsGoodDevice(bool log) => true;
}

/// <summary>A notification that is to come.</summary>
public readonly record struct PMGameNotif(string message, DateTime fireDate, IDictionary? parameters);

/// <summary>A push that has come.</summary>
public sealed class PMPush;

/// <summary>Gives rewards for codes; no service knows any.</summary>
public static class PMRewardForCode
{
    public static Signal<string, int> GetRewardSuccessEvent = new();
    public static Signal<string> FailToGetRewardEvent = new();

    public static void InitIfDoesntExist(SceneObject? parent) { }
    public static void GetRewardForCode() { }
}

/// <summary>How a dialog has ended.</summary>
public enum AndroidDialogResult { YES, NO, RATED, REMIND, DECLINED, CLOSED }

/// <summary>What a phone shows around the game; a computer shows nothing.</summary>
public static class NativeScreenHooks
{
    public static void SetStatusBar(bool value) { }
}

/// <summary>Plays films over the whole screen. The game has no decoder for them, so it says which one is not shown.</summary>
public static class MoviePlayer
{
    public static void PlayFullScreen(string path, Color background, MovieControls controls) => Log.Warning($"There is no player for the film {path}");
}

/// <summary>What a player can do with a film.</summary>
public enum MovieControls { All, PauseOnly, TouchEnds, None }

/// <summary>Reports that a notification opened the game.</summary>
public sealed class PushOpenReporter : Singleton<PushOpenReporter>
{
    public void Initialize() { }
    public void OnStart() { }
    public void Unsubscribe() { }
}

/// <summary>Removes what does not belong to this platform.</summary>
public sealed class PlatformActivationRunner : Singleton<PlatformActivationRunner>
{
    public void OnStart() { }
}

/// <summary>Shares pictures with other programs; none is known here.</summary>
public sealed class AndroidSharingProvider : Component
{
    public Signal FalseBackFromBackgroundEvent = new();

    public static bool ShareWithFacebook => false;

    public void Initialize(SceneObject parent) => SceneObject.SetParent(parent);
    public void OpenSharePanel(string[] items) { }
    public void OpenSharePanel(string[] items, string mailTitle) { }
    public void OpenSharePanel(string[] items, float position_x, float position_y) { }
    public void OpenSharePanel(string[] items, string mailTitle, float position_x, float position_y) { }
    public void OpenSharePanel(string message, Texture? picture, string mailTitle) { }
    public void OpenSharePanel(string message, Texture? picture, string mailTitle, AdAction? close) { }
}

/// <summary>The system's own way to share; there is none.</summary>
public sealed class OstrelAndroidNative : Singleton<OstrelAndroidNative>
{
    public void ShareWithWhatsApp(string message) { }
}

/// <summary>Notifications of phones; none are sent.</summary>
public sealed class PushNotificationsAndroid : Component
{
    public void scheduleLocalNotification(string message, int seconds) { }
    public void clearLocalNotifications() { }
}

/// <summary>A dialog with one button, which nobody sees yet.</summary>
public sealed class AndroidMessage : Component
{
    public Signal OnComplete = new();

    public static AndroidMessage Create(string title, string message, string ok = "Ok") => World.Add(new("AndroidPopUp")).Add<AndroidMessage>();
}

/// <summary>A dialog with two buttons, which nobody sees yet.</summary>
public sealed class AndroidDialog : Component
{
    public Signal<AndroidDialogResult> OnComplete = new();

    public static AndroidDialog Create(string title, string message, string yes = "Yes", string no = "No") => World.Add(new("AndroidPopUp")).Add<AndroidDialog>();
}

/// <summary>Passes on that the device wants the game to pause.</summary>
public sealed class AndroidPauseCollector : Component
{
    public Signal PMMakePauseEvent = new();

    [SceneCallable] public void CollectPause() => PMMakePauseEvent.Raise();
}

/// <summary>Places of files.</summary>
public static class PMFileUtils
{
    public static string GetPersistentDataPath() => App.DataFolder;

    public static void SetDateTime(string key, DateTime date) => Preferences.SetString(key, PlayerDataStore.FormatDateTime(date));

    public static DateTime GetDateTime(string key, DateTime defaultValue) => PlayerDataStore.ParseDateTime(Preferences.GetString(key)) ?? defaultValue;
}
