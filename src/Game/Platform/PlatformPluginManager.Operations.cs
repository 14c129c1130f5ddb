/*
 * Defines what a platform can be asked to do: abstract methods that a concrete platform must
 * write, and virtual ones that already have a fallback. PluginManager forwards its static calls
 * here through its Platform. A fallback does nothing, writes a log line, returns a neutral value
 * or hands over to a simpler method, so the game can call a service that the platform lacks. The
 * private helpers at the end write the log lines and also supply the result. The only state kept
 * here is the touch lock, which two static methods switch on and off, each raising an event when
 * the state changes.
 */
using System.Runtime.CompilerServices;

namespace Segno.Game;

// Services that a platform can provide by overriding these methods. By default, many methods only write to the log that the service is missing.
public abstract partial class PlatformPluginManager
{
    /// <summary>
    /// 0 while touches are enabled and 1 while they are disabled. The guards in the two static
    /// methods below keep those methods from raising it above 1 or lowering it below 0.
    /// </summary>
    private int touchLockCount;

    /// <summary>
    /// A platform class must override each abstract method from here on, or stay abstract itself. A
    /// new service that only some platforms have fits better as a virtual method with a fallback,
    /// because the other platforms then still compile.
    /// </summary>
    public abstract void ShowLeaderboard(string key, LeaderboardTimeScope scope);
    public abstract void ShowLeaderboards(LeaderboardTimeScope scope);
    public abstract bool IsAchievementReached(string id);
    public abstract void ReportAchievement(string id, float progress);
    public abstract void ResetAchievements();
    public abstract void ShowAchievements();
    public abstract void ReportScore(int score, string key);
    public abstract void GetWorldRank(string key);
    public abstract string GetGameCenterPlayerName();
    public abstract bool IsSocialGamingSignedIn();
    public abstract void DisplayAppInStore(string appId);
    public abstract void DisplayAppInStore(string appId, string campaignId, string affiliateId);
    public abstract string GetAppLink();
    public abstract void ShowPopup(string title, string message, string[] buttons);
    /// <summary>
    /// PluginManager sends one or two entries in placeHolders, one for each text that it asks for,
    /// so an override must cope with both lengths.
    /// </summary>
    public abstract void ShowPrompt(string title, string message, string[] placeHolders, bool autocomplete);
    public abstract void ShowUpdatePopup();
    public abstract bool ShowMailComposer(string to, string subject, string text, bool isHtml);
    public abstract bool ShowMailComposerWithAttachment(string path, string mimeType, string fileName, string to, string subject, string body, bool isHtml);

    /// <summary>
    /// Call this before the game opens another page or dialog. On a phone, the player's return then does not count as a return from the background.
    /// </summary>
    public abstract void BlockBackFromBackground();

    public virtual void RegisterPush() => Log.Info("RegisterPush NOT IMPLEMENTED ON THIS PLATFORM");
    public virtual void ReportAchievementStep(string id, int steps) => PMLogger.LogWarning("ReportAchievementStep is not implemented for this platform");
    /// <summary>
    /// The fallback raises no event, so code that asks for a score gets a log line and no answer.
    /// </summary>
    public virtual void GetLeaderboardBestScore(string key, LeaderboardTimeScope scope) =>
        PMLogger.Log("GetLeaderboardBestScore is not implemented for thisplatform");
    public virtual void GameCenterLogIn() => Log.Info("GameCenterLogIn Not implemented on current platform");
    public virtual void GameCenterLogOut() => Log.Info("GameCenterLogOut Not implemented on current platform");
    /// <summary>
    /// Answers true, whereas the helpers for other missing services answer false. Code that checks
    /// the sign-in first therefore goes on as if the player were signed in.
    /// </summary>
    public virtual bool GameCenterIsSignedIn() => Answer(true, "GameCenterIsSignedIn Not implemented on current platform");

    /// <summary>
    /// Drops the banner and opens the store through the overload with one parameter, which each
    /// platform has to supply. A platform that can show a banner overrides this method.
    /// </summary>
    public virtual void DisplayAppInStore(string appId, string banner)
    {
        PMLogger.Log("Displaying Store with banner is not implemented for this platformPluginManager will show Dtore without banner");
        DisplayAppInStore(appId);
    }

    /// <summary>
    /// Falls back to the ordinary store page. An override of DisplayAppInStore(appId) must not call
    /// this fallback, because the two would then call each other without end.
    /// </summary>
    public virtual void DisplayAppReviewPage(string appId)
    {
        Log.Info("PlatformPM.DisplayAppReviewPage");
        DisplayAppInStore(appId);
    }

    public virtual void RequestReview() => PMLogger.Log("RequestReview not implemented on that platform");
    /// <summary>
    /// This fallback and the next five stay silent: the void methods return at once and the counts
    /// are 0, so a caller that tests a count finds nothing to show.
    /// </summary>
    public virtual void ShowMoreGames() { }
    public virtual int CountMoreGames() => 0;
    public virtual void CacheCommercialVideo(string id) { }
    public virtual void ShowOfferWall(string id) { }
    public virtual void GetOfferWallPoints(string id) { }
    public virtual int GetAvailableIconsCount() => 0;
    public virtual void CheckThatAppsAreInstalled(string[] appIds) => PMLogger.Log("CheckThatAppsAreInstalled");
    /// <summary>
    /// False covers both an app that is absent and a platform that cannot look, so a caller cannot
    /// tell the two apart.
    /// </summary>
    public virtual bool AppIsInstalled(string appId) => false;

    /// <summary>
    /// Differs from the abstract ShowMailComposer in the type of the last argument: a string
    /// selects this overload, a bool the other one.
    /// </summary>
    public virtual bool ShowMailComposer(string to, string subject, string text, string imageAddress) => NotThere("ShowMailComposer");
    public virtual bool ShowSMSComposer(string body) => NotThere("ShowSMSComposer");
    public virtual bool ShowSMSComposer(string[] recipients, string body) => NotThere("ShowSMSComposer");
    public virtual bool IsSMSAvailable() => NotThere("IsSMSAvailable");
    public virtual bool IsEmailAvaileable() => NotThere("IsEmailAvailable");

    /// <summary>
    /// The compiler passes the name of the calling method to Try, so this logs "Try
    /// ShowVideoManager". C# lets the expression body of a void method discard the helper's result.
    /// </summary>
    public virtual void ShowVideoManager() => Try();
    public virtual void StartRecordingVideo() => Try();
    public virtual void StopRecordingVideo() => Try();
    public virtual void PlayLastRecordingVideo() => Try();
    public virtual void TakeThumbnail() => Try();
    public virtual void VideoSharingModal() => Try();
    public virtual void PauseRecordingVideo() => Try();
    public virtual void ResumeRecordingVideo() => Try();
    public virtual void LoadThumbnailFromFile(string path) => Try("TakeThumbnail");
    /// <summary>
    /// Here the false from Try is the answer itself: without a recorder, nothing is paused and
    /// nothing is being recorded.
    /// </summary>
    public virtual bool IsRecordingVideoPaused() => Try();
    public virtual bool IsDuringRecordingVideo() => Try();
    /// <summary>
    /// The log helper's false reaches the caller, so code that asks before it shows recording
    /// controls learns that there is no support.
    /// </summary>
    public virtual bool IsRecordingSupported() => NotImplemented();
    public virtual bool IsVideoManagerSupported() => NotImplemented();
    public virtual void SetDisableCoreDevicesForVideoRecording(bool flag) => NotImplemented();
    public virtual void SetLowMemoryDeviceForVideoRecording(bool flag) => NotImplemented();

    public virtual void OpenSharePanel(string[] items) => NoMethod("ShowSharePanel");
    public virtual void OpenSharePanel(string[] items, string mailTitle) => NoMethod("ShowSharePanel");
    public virtual void OpenSharePanel(string[] items, float x, float y) => NoMethod("ShowSharePanel");
    public virtual void OpenSharePanel(string[] items, string mailTitle, float x, float y) => NoMethod("ShowSharePanel");
    /// <summary>
    /// The end of the chain for sharing with a picture: the fallbacks of the next two overloads
    /// lead here. A platform that overrides this one method serves all three.
    /// </summary>
    public virtual void OpenSharePanel(string[] items, Texture? picture, string mailTitle) => Log.Warning("METHOD ShowSharePanel IN NOT IMPLEMENTED");
    /// <summary>
    /// Wraps the text in an array with one item. The call is virtual, so it reaches a platform's
    /// override of the array overload.
    /// </summary>
    public virtual void OpenSharePanel(string text, Texture? picture, string mailTitle) => OpenSharePanel([text], picture, mailTitle);
    /// <summary>
    /// The fallback does not pass completion on, so a caller can expect that call only from a
    /// platform that overrides this overload.
    /// </summary>
    public virtual void OpenSharePanel(string text, Texture? picture, string mailTitle, AdAction? completion) => OpenSharePanel(text, picture, mailTitle);
    public virtual void OpenShareWithGif(string[] items, string gifPath) => NoMethod();
    public virtual void OpenShareWithGif(string[] items, string gifPath, float x, float y) => NoMethod();
    public virtual bool CanUserTweet() => NoMethod();
    /// <summary>
    /// The three Tweet overloads log the same line, "METHOD Tweet IS NOT IMPLEMENTED", since the
    /// compiler passes the name without the parameters.
    /// </summary>
    public virtual void Tweet(string message) => NoMethod();
    public virtual void Tweet(string message, string second) => NoMethod();
    public virtual void Tweet(string message, string second, string third) => NoMethod();
    public virtual void TweetWithTexture(string message, Texture? picture, string third) => NoMethod();
    public virtual void TweetWithUrlGraphic(string message, string graphicUrl, string third) => NoMethod();
    public virtual void TwitterFollow(string account) => NoMethod();
    public virtual void CheckTwitterFollow(string account) => NoMethod();
    public virtual void LogFiksuEvent(string name) => Log.Warning("Method LogFiksuEvent IS NOT IMPLEMENTED ON THIS PLATFORM");
    public virtual void LogEvent(string name, IDictionary? parameters) => Log.Warning("METHOD LogEvent IS NOT IMPLEMENTED ON THIS PLATFORM");

    public virtual void ChangeNotificationText(string text) { }
    public virtual void SetPushNotificationAlert(bool enable) => NotOffered();
    public virtual bool IsWhatsAppAvailable() => NotOffered();
    public virtual void SendWhatsAppMessage(string message) => NotOffered();
    /// <summary>
    /// The fallbacks for saved games only log. They raise none of the cloud events, not even those
    /// for failure, so a caller must not block the game until one arrives.
    /// </summary>
    public virtual void CheckCloudSaves() => NotOffered();
    public virtual void ShowSelectUI() => NotOffered();
    public virtual void SaveGame(string name, byte[] data) => NotOffered();
    public virtual void SaveGame(string name, byte[] data, byte[] picture) => NotOffered();
    public virtual void DeleteGame(string name) => NotOffered("DaleteGame");
    public virtual void LoadGameData(string name) => NotOffered();
    public virtual void SendView(string screen) => NotOffered();
    public virtual void SendEvent(string category, string action, string label) => NotOffered();
    public virtual void SendEvent(string category, string action, string label, long value, string key, string text) => NotOffered();
    public virtual void SendTiming(string category, long milliseconds) => NotOffered();
    public virtual void SetKey(string key, string value) => NotOffered();
    public virtual void EnableAdvertisingIdCollection() => NotOffered();
    public virtual void ClearKey(string key) => NotOffered();
    public virtual void SetDryRun(bool flag) => NotOffered();

    public virtual bool IsOpenGL2Enabled() => AndroidUtilitiesManager.Instance.IsOpenGL2Enabled();
    /// <summary>
    /// Override this together with GetDeviceTypeString: nothing here ties the enum value to the
    /// text.
    /// </summary>
    public virtual PMDeviceType GetDeviceType() => PMDeviceType.Unknown;
    public virtual string GetDeviceTypeString() => "Unknown";
    /// <summary>
    /// This method and the two for the clipboard are not virtual, so differences between systems
    /// have to be handled inside PMNativeUtils.
    /// </summary>
    public string GetDeviceLanguage() => PMNativeUtils.GetDeviceLang();
    public void CopyToClipboard(string text) => PMNativeUtils.CopyToClipboard(text);
    public string PasteFromClipboard() => PMNativeUtils.PasteFromClipboard();

    /// <summary>Asks the player for a code that gives a reward. Works only on a phone, and only if the settings name a service for these codes.</summary>
    public void GetRewardForCode()
    {
        // Must come before the request on the next line, which relies on what is set up here.
        PMRewardForCode.InitIfDoesntExist(SceneObject);
        PMRewardForCode.GetRewardForCode();
    }

    /// <summary>Raises <see cref="DisableAllTouchesEvent"/>. Does nothing if touches are already disabled.</summary>
    public static void DisableTouchesforPMTesterGUI()
    {
        // The pattern fails for a null instance as well as for a count other than 0. Calls do not
        // add up: after two disables the count is still 1, and a single enable lifts the lock.
        if (instance is not { touchLockCount: 0 } platform) return;
        // Set before the event is raised, so a handler that calls this method again stops at the
        // guard and the event is not raised twice.
        platform.touchLockCount = 1;
        platform.DisableAllTouchesEvent?.Invoke();
    }

    /// <summary>
    /// Lifts the lock and raises EnableAllTouchesEvent. The count drops from 1 to 0 before the
    /// event goes out. A further call, or one without a platform, stops at the guard, so this
    /// method raises no event without a disable before it.
    /// </summary>
    public static void EnableTouchesforPMTesterGUI()
    {
        if (instance is not { touchLockCount: > 0 } platform) return;
        platform.touchLockCount--;
        platform.EnableAllTouchesEvent?.Invoke();
    }

    public static void SetNewStartConfigForTest(int number, string text) { }
    public static void CancelNewStartConfigForTest() { }

    /// <summary>
    /// For fallbacks whose answer should not be the fixed false of the other helpers.
    /// </summary>
    private static bool Answer(bool answer, string line)
    {
        Log.Info(line);
        return answer;
    }

    // Writes a message to the log. Returns false, so that a method without a service can return this result.
    private static bool Say(string line)
    {
        PMLogger.Log(line);
        return false;
    }

    /// <summary>
    /// The compiler fills in the caller's name if the argument is left out. Unlike Say, this helper
    /// logs a warning.
    /// </summary>
    private static bool NoMethod([CallerMemberName] string name = "")
    {
        Log.Warning($"METHOD {name} IS NOT IMPLEMENTED");
        return false;
    }

    private static bool Try([CallerMemberName] string name = "") => Say("Try " + name);
    private static bool NotImplemented([CallerMemberName] string name = "") => Say(name + " NOT IMPLEMENTED");
    private static bool NotOffered([CallerMemberName] string name = "") => Say(name + " not implemented for this platform");
    /// <summary>
    /// Has no CallerMemberName, so each caller must pass the name itself.
    /// </summary>
    private static bool NotThere(string name) => Say(name + " not implemented on that platform");
}
