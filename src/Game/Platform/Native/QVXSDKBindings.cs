namespace Segno.Game;

/// <summary>
/// Access to the developers' online services. No service is available in this edition, so most methods do nothing or return default values.
/// </summary>
public static partial class QVXSDKBindings
{
    /// <summary>Whether this is the Chinese edition; always false here.</summary>
    public static bool isCN => false;

    /// <inheritdoc cref="isCN"/>
    public static bool isCNFromServer => false;

    public static void InitQVX() { }
    public static void QVXInitQuorvixSDK() { }
    public static void QVXSetEngineInit(bool value) { }
    public static void QVXSetEnableDebug(bool value) { }
    public static void QVXOnGamePause() { }
    public static void QVXOnGameResume() { }
    public static void QVXOnGameStop() { }
    public static void QVXPullCloudConfigDataWithLanguage(string language) { }
    public static void QVXSetAppsflyerDeviceId(string appsflyerDeviceId) { }

    public static void QVXReportData(string tableName, string data) => AnalyticsReporter.Instance.Taker?.Invoke(tableName, data);
    public static void ReportEvent(string eventName, object[] args) => Log.Info("[QVXSDK] ReportEvent " + eventName);
    public static void FirebaseCustomEvent(string name, string jsons) => Log.Info($"Firebase data name={name}   jsons={jsons}");

    // Returns the notification with which the player opened the game. Always empty, because the game sends none on computers.
    public static string QVXGetNotify() => "";
    public static void CancelledNotification(int notificationId) { }
    public static void ScheduleLocalNotification(int notificationId, string title, string content,
        string attachmentFilePath, string showDate, long intervalTime, string notifyInfo) { }
}
