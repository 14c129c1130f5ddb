/*
 * Hands requests of the game to the current platform object through the Platform property. Reading
 * Platform goes through Instance, so the first call can create the plugin manager with the editor
 * platform. Platform is null after the manager was destroyed, and also while the manager is still
 * being built; then requests do nothing and queries return a fixed default. Requests return no
 * result, so outcomes have to come through the static events. Device information, MakeRect and
 * SetResolution do not use the platform.
 */
namespace Segno.Game;

// Methods for accounts, saved games, notifications and other services.
public partial class PluginManager
{
    /// <summary>Whether to show the icon of the game centre; true without a platform.</summary>
    public static bool DisplayGameCenterIcon => Platform?.displayGameCenterIcon ?? true;

    /// <summary>The received push notifications. The list is always empty, because no platform adds any yet; null without a platform.</summary>
    public static IReadOnlyList<PMPush>? PMPushes => Platform?.PMPushes;

    /// <summary>
    /// Without a platform the call ends here and raises neither LoginInGCSuccessfullEvent nor
    /// LoginInGCFailEvent, so do not block the game until one of them comes.
    /// </summary>
    public static void GameCenterLogIn() => Platform?.GameCenterLogIn();
    public static void GameCenterLogOut() => Platform?.GameCenterLogOut();
    /// <summary>
    /// False can mean signed out or no platform. The `?.` makes the result a nullable bool, and
    /// `??` turns its null into false.
    /// </summary>
    public static bool GameCenterIsSignedIn() => Platform?.GameCenterIsSignedIn() ?? false;
    /// <summary>
    /// The `??` also covers a platform that returns null, so callers always get a text.
    /// </summary>
    public static string GetGameCenterPlayerName() => Platform?.GetGameCenterPlayerName() ?? "";
    public static void ShowLeaderboard(string key, LeaderboardTimeScope scope = LeaderboardTimeScope.all) => Platform?.ShowLeaderboard(key, scope);
    public static void ShowLeaderboards(LeaderboardTimeScope scope) => Platform?.ShowLeaderboards(scope);
    public static void ReportScore(int score, string key) => Platform?.ReportScore(score, key);
    /// <summary>
    /// Returns nothing, so add listeners for the rank events before the call, in case the platform
    /// answers within it.
    /// </summary>
    public static void GetWorldRank(string key) => Platform?.GetWorldRank(key);
    public static void GetLeaderboardBestScore(string key, LeaderboardTimeScope scope = LeaderboardTimeScope.all) =>
        Platform?.GetLeaderboardBestScore(key, scope);
    public static void ShowAchievements() => Platform?.ShowAchievements();
    /// <summary>
    /// The progress is passed on without a check or a change of scale, so the caller must use the
    /// range that the platform expects.
    /// </summary>
    public static void ReportAchievement(string id, float progress) => Platform?.ReportAchievement(id, progress);
    public static void ReportAchievementStep(string id, int steps) => Platform?.ReportAchievementStep(id, steps);
    public static void ResetAchievements() => Platform?.ResetAchievements();
    public static bool IsAchievementReached(string id) => Platform?.IsAchievementReached(id) ?? false;

    public static void CheckCloudSaves() => Platform?.CheckCloudSaves();
    public static void ShowSelectUI() => Platform?.ShowSelectUI();
    public static void SaveGame(string name, byte[] data) => Platform?.SaveGame(name, data);
    /// <summary>
    /// Without a picture, use the shorter overload: a null as third argument still selects this one
    /// and reaches the platform as null.
    /// </summary>
    public static void SaveGame(string name, byte[] data, byte[] picture) => Platform?.SaveGame(name, data, picture);
    public static void DeleteGame(string name) => Platform?.DeleteGame(name);
    public static void LoadGameData(string name) => Platform?.LoadGameData(name);

    /// <summary>
    /// The date is handed on as it is, with no conversion between local time and UTC. Without
    /// parameters the platform receives null, not an empty dictionary.
    /// </summary>
    public static void ScheduleGameNotification(string message, DateTime fireDate, IDictionary? parameters = null) =>
        Platform?.ScheduleGameNotification(message, fireDate, parameters);
    public static void ScheduleNotificationForDailyBonus(string message, DateTime fireDate, PMCalendarUnit repeatUnit) =>
        Platform?.ScheduleNotificationForDailyBonus(message, fireDate, repeatUnit);
    /// <summary>
    /// This and the two methods below each pass on a single request; none of them calls another, so
    /// a full cleanup needs each call.
    /// </summary>
    public static void ClearNotificationForDailyBonus() => Platform?.ClearNotificationForDailyBonus();
    public static void ClearGameNotifications() => Platform?.ClearGameNotifications();
    public static void ClearReceivedLocalNotifications() => Platform?.ClearReceivedLocalNotifications();
    public static void ChangeNotificationText(string text) => Platform?.ChangeNotificationText(text);
    public static void RegisterPush() => Platform?.RegisterPush();
    public static void SetPushNotificationAlert(bool enable) => Platform?.SetPushNotificationAlert(enable);

    public static void SendView(string screen) => Platform?.SendView(screen);
    public static void SendEvent(string category, string action, string label) => Platform?.SendEvent(category, action, label);
    public static void SendEvent(string category, string action, string label, long value, string key, string text) =>
        Platform?.SendEvent(category, action, label, value, key, text);
    public static void SendTiming(string category, long milliseconds) => Platform?.SendTiming(category, milliseconds);
    public static void SetKey(string key, string value) => Platform?.SetKey(key, value);
    public static void ClearKey(string key) => Platform?.ClearKey(key);
    public static void SetDryRun(bool flag) => Platform?.SetDryRun(flag);
    public static void EnableAdvertisingIdCollection() => Platform?.EnableAdvertisingIdCollection();
    public static void LogFiksuEvent(string name) => Platform?.LogFiksuEvent(name);

    /// <summary>
    /// Unknown is also the answer without a platform, so it does not prove that the platform failed
    /// to recognise the device.
    /// </summary>
    public static PMDeviceType GetDeviceType() => Platform?.GetDeviceType() ?? PMDeviceType.Unknown;
    public static string GetDeviceTypeString() => Platform?.GetDeviceTypeString() ?? "";
    public static string GetDeviceLanguage() => Platform?.GetDeviceLanguage() ?? "";
    public static bool IsOpenGL2Enabled() => Platform?.IsOpenGL2Enabled() ?? false;
    /// <summary>
    /// Takes no code and returns no reward. Rewards are reported through GetRewardSuccessEvent,
    /// once for each, and a failure through FailToGetRewardEvent.
    /// </summary>
    public static void GetRewardForCode() => Platform?.GetRewardForCode();

    /// <summary>
    /// This and the next three methods ask PMDeviceInfo directly, so the defaults for a missing
    /// platform do not apply to them.
    /// </summary>
    public static DeviceInfoRecord GetDeviceInfo() => PMDeviceInfo.GetDeviceInfo();
    public static void ShowDeviceInfo() => PMDeviceInfo.ShowDeviceInfo();
    public static void ShowDeviceFullInfo(bool flag = false) => PMDeviceInfo.ShowDeviceFullInfo(flag);
    public static bool IsGoodDevice(bool log = false) => PMDeviceInfo.IsGoodDevice(log);

    public static void ShowVideoManager() => Platform?.ShowVideoManager();
    public static void StartRecordingVideo() => Platform?.StartRecordingVideo();
    public static void StopRecordingVideo() => Platform?.StopRecordingVideo();
    public static void PauseRecordingVideo() => Platform?.PauseRecordingVideo();
    public static void ResumeRecordingVideo() => Platform?.ResumeRecordingVideo();
    public static void PlayLastRecordingVideo() => Platform?.PlayLastRecordingVideo();
    public static void TakeThumbnail() => Platform?.TakeThumbnail();
    public static void VideoSharingModal() => Platform?.VideoSharingModal();
    public static void LoadThumbnailFromFile(string path) => Platform?.LoadThumbnailFromFile(path);
    /// <summary>
    /// False does not prove that a recording is running, because it is also the answer without a
    /// platform. Ask IsDuringRecordingVideo for that.
    /// </summary>
    public static bool IsRecordingVideoPaused() => Platform?.IsRecordingVideoPaused() ?? false;
    public static bool IsDuringRecordingVideo() => Platform?.IsDuringRecordingVideo() ?? false;
    public static bool IsRecordingSupported() => Platform?.IsRecordingSupported() ?? false;
    public static bool IsVideoManagerSupported() => Platform?.IsVideoManagerSupported() ?? false;
    public static void SetDisableCoreDevicesForVideoRecording(bool flag) => Platform?.SetDisableCoreDevicesForVideoRecording(flag);
    public static void SetLowMemoryDeviceForVideoRecording(bool flag) => Platform?.SetLowMemoryDeviceForVideoRecording(flag);

    /// <summary>Returns an area of the screen in pixels. The position and the size are given as shares of the screen's width and height, 0 to 1.</summary>
    public static Rect MakeRect(float x, float y, float width, float height, bool exact = false)
    {
        // Only the position is cut to whole pixels; the size keeps its fraction. On a screen of
        // 1366 x 768, x = 0.25 and y = 0.5 give 341.5 and 384, so the area starts at 341, 384, or
        // at 341.5, 384 if `exact` is true. A width of 0.5 gives 683 in both cases. Truncation
        // goes towards zero, so -0.5 becomes 0, not -1. Shares outside 0 to 1 are not limited.
        var (left, top) = (Screen.Width * x, Screen.Height * y);
        return new(exact ? left : MathF.Truncate(left), exact ? top : MathF.Truncate(top), Screen.Width * width, Screen.Height * height);
    }

    /// <summary>Sets the resolution. `refreshRate` is ignored.</summary>
    public static void SetResolution(int width, int height, bool fullscreen, int refreshRate = 0) => Screen.SetResolution(width, height, fullscreen);
}
