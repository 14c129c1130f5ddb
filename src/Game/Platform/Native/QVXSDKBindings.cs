namespace Segno.Game;

/// <summary>
/// The makers' online services as the game asks for them. None is known here: questions are answered so that the game goes on by itself, and what
/// has no answer does nothing.
/// </summary>
public static partial class QVXSDKBindings
{
    /// <summary>Whether the program was made for China, or the service takes it for that.</summary>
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

    // Computers get no notifications from the game.
    public static string QVXGetNotify() => "";
    public static void CancelledNotification(int notificationId) { }
    public static void ScheduleLocalNotification(int notificationId, string title, string content,
        string attachmentFilePath, string showDate, long intervalTime, string notifyInfo) { }
}
