/*
 * Handles the game's requests to things outside it on a phone. Store pages go through `storeKit`
 * and share panels through `sharing`, which `InitUtilityProviders` creates, while requests about
 * accounts, scores and mail mostly return fixed values or do nothing. Installed apps are found in
 * two ways, by app id or by a product name from a web service, and both end in
 * `OnCheckAppsInstalled`. Leaderboard requests read the state of ads and popups, which other parts
 * of this class also use.
 */
namespace Segno.Game;

// Services of a phone: its store, other apps and sharing. No service exists for accounts, scores, mail and text messages.
public partial class AndroidPluginManager
{
    public override void DisplayAppInStore(string appId) => storeKit.DisplayAppInStore(appId);
    /// <summary>
    /// The campaign and the affiliate are dropped, because the address of a store page holds only
    /// the app's id.
    /// </summary>
    public override void DisplayAppInStore(string appId, string campaignId, string affiliateId) => DisplayAppInStore(appId);
    /// <summary>
    /// Opens the app's ordinary store page, as the address has no separate form for reviews.
    /// </summary>
    public override void DisplayAppReviewPage(string appId) => DisplayAppInStore(appId);
    /// <summary>
    /// Uses the game's own `appId`, which `ParsePlist` reads from the local settings, so the link
    /// is complete only after `Initialize`.
    /// </summary>
    public override string GetAppLink() => AndroidStorePage.AddressOf(appId);

    public override void DisplayAppInStore(string appId, string banner)
    {
        storeKit.DisplayAppInStore(appId, banner);
        BlockBackFromBackground();
    }

    public override bool AppIsInstalled(string appId) => PMNativeUtils.HasAppInstalledById(appId);

    public override bool IsWhatsAppAvailable()
    {
        var isThere = PluginManager.AppIsInstalled("com.whatsapp");
        PMLogger.Log(isThere ? "Application Whatsapp found on device" : "Application Whatsapp NOT found on device");
        return isThere;
    }

    /// <summary>
    /// Checks which apps are installed. The result is raised as an event at the end of the frame. Without a network, an empty result is raised
    /// immediately.
    /// </summary>
    public override void CheckThatAppsAreInstalled(string[] appIds)
    {
        // The apps are checked during this call, because the list is filled before the coroutine
        // gets it; only the event waits for the end of the frame. Without a network the event
        // comes before this method returns, so a caller has to listen before it calls.
        PMLogger.Log("{PM}  CheckThatAppsAreInstalled for ANDROID");
        if (GameUtils.IsInternetReachable) Run(SendInstalledApps([.. appIds.Where(PluginManager.AppIsInstalled)]));
        else OnCheckAppsInstalled([]);
    }

    /// <summary>
    /// Without a sharing component, as before `InitUtilityProviders` has run, this and the other
    /// overloads do nothing.
    /// </summary>
    public override void OpenSharePanel(string[] items) => sharing.OrNull()?.OpenSharePanel(items);
    public override void OpenSharePanel(string[] items, string mailTitle) => sharing.OrNull()?.OpenSharePanel(items, mailTitle);
    public override void OpenSharePanel(string[] items, float x, float y) => sharing.OrNull()?.OpenSharePanel(items, x, y);
    public override void OpenSharePanel(string[] items, string mailTitle, float x, float y) => sharing.OrNull()?.OpenSharePanel(items, mailTitle, x, y);
    public override void OpenSharePanel(string text, Texture? picture, string mailTitle) => sharing.OrNull()?.OpenSharePanel(text, picture, mailTitle);
    public override void OpenSharePanel(string text, Texture? picture, string mailTitle, AdAction? completion) =>
        sharing.OrNull()?.OpenSharePanel(text, picture, mailTitle, completion);
    /// <summary>
    /// Does not use `sharing`, so it works independently of that component.
    /// </summary>
    public override void SendWhatsAppMessage(string message) => OstrelAndroidNative.Instance.ShareWithWhatsApp(message);

    /// <summary>
    /// The mail methods return false to tell the caller that no composer was opened; the log line
    /// shows which of them was called.
    /// </summary>
    public override bool ShowMailComposer(string to, string subject, string text, bool isHtml) => NoMail("{PM} AndroidPluginManager ShowMailComposer");
    public override bool ShowMailComposer(string to, string subject, string text, string imageAddress) => NoMail("AndroidPluginManager ShowMailComposer");
    public override bool ShowMailComposerWithAttachment(string path, string mimeType, string fileName, string to, string subject, string body, bool isHtml) =>
        NoMail("ShowMailComposerWithAttachment: " + path);
    public override bool ShowSMSComposer(string body) => false;
    public override bool ShowSMSComposer(string[] recipients, string body) => false;
    public override bool IsSMSAvailable() => false;
    public override bool IsEmailAvaileable() => false;

    // There are no leaderboards to show. The call can only write a message to the log.
    public override void ShowLeaderboard(string key, LeaderboardTimeScope scope) => IsShowingLeaderboardPossible();
    public override void ShowLeaderboards(LeaderboardTimeScope scope) => IsShowingLeaderboardPossible();
    public override void ShowAchievements() => IsShowingLeaderboardPossible();

    public override void GameCenterLogIn() { }
    public override void GameCenterLogOut() { }
    public override bool GameCenterIsSignedIn() => false;
    public override string GetGameCenterPlayerName() => "";
    public override void ReportScore(int score, string key) { }
    public override void GetWorldRank(string key) { }
    public override void GetLeaderboardBestScore(string key, LeaderboardTimeScope scope) { }
    public override void ReportAchievement(string id, float progress) { }
    public override void ReportAchievementStep(string id, int steps) { }
    public override void ResetAchievements() { }
    public override bool IsAchievementReached(string id) => false;
    public override void CheckCloudSaves() { }
    public override void ShowSelectUI() { }
    public override void SaveGame(string name, byte[] data) { }
    public override void SaveGame(string name, byte[] data, byte[] picture) { }
    public override void DeleteGame(string name) { }
    public override void LoadGameData(string name) { }
    public override void LogEvent(string name, IDictionary? parameters) { }

    public override bool IsSocialGamingSignedIn()
    {
        PMLogger.Log("Not implemented on Android");
        return true;
    }

    public override void SetPushNotificationAlert(bool enable) => Log.Info("Not implemented yet on android -> SetPushNotificationAlert");
    public override bool IsOpenGL2Enabled() => PMNativeUtils.IsOpenGL2Enabled();
    public override PMDeviceType GetDeviceType() => PMNativeUtils.GetDeviceType();
    public override string GetDeviceTypeString() => PMNativeUtils.GetDeviceTypeString();

    /// <summary>Returns whether a leaderboard could be shown now. Blocked ads do not prevent this.</summary>
    public bool IsShowingLeaderboardPossible()
    {
        // The first matching case decides, so the order matters: a displayed ad gives false even
        // while all ads are blocked. The last case has an empty reason, which means that nothing
        // needs to be logged.
        var (isPossible, reason) = IsAdShown ? (false, $"{{PM}} Now {ShownAd} is displayed must wait some time before ad will hide")
            : allAdsBlocked ? (true, "{PM} Now all ads are blocked, we must wait for unlock of ads")
            : gameCenterShown ? (false, "{PM} Now GameCenter is displayed must wait some time before game center will hide")
            : popupShown ? (false, "{PM} Now etcetera is displayedmust wait some time before game center will hide")
            : (true, "");
        if (reason.Length > 0) PMLogger.Log(reason);
        return isPossible;
    }

    private static bool NoMail(string line)
    {
        PMLogger.Log(line);
        return false;
    }

    /// <summary>
    /// Checks which apps are installed, by the product names that a web service returns. Finds none unless the settings contain the address of this
    /// service.
    /// </summary>
    public IEnumerator CheckAppsInstalled(string[] appIds)
    {
        // Counts the lookups that are still running. They run side by side and share this counter
        // and the list, so `found` is in the order in which the lookups finish, which can differ
        // from the order of `appIds`.
        var asked = new BusyCounter();
        var found = new List<string>();
        foreach (var appId in appIds)
        {
            // Count the lookup before it starts. It has nothing to wait for if there is no service
            // address, and could otherwise release the counter before it was added.
            asked.Add();
            Run(CheckAppInstalled(appId, asked, found));
        }

        while (asked.IsBusy()) yield return Wait.EndOfFrame;
        // Reached only when the counter is free again, so listeners get one complete list. With no
        // ids the loops are skipped and the list is empty.
        OnCheckAppsInstalled([.. found]);
    }

    /// <summary>Returns the last part of the app's id in the store's reply, such as "segno" for "com.example.segno"; null if the reply contains no id.</summary>
    public static string? GetProductNameFromAppInfo(string text)
    {
        // The mark includes the opening quote of the value, so the text after it begins with the
        // id itself.
        const string mark = "bundleId\":\"";
        var start = text.IndexOf(mark, StringComparison.Ordinal);
        // For `"bundleId":"com.example.segno","price":0` the text after the mark is cut at the
        // next quote to `com.example.segno`, and the last part between dots is `segno`. An id
        // without dots is returned whole. Only the first id in the reply counts.
        return start < 0 ? null : text[(start + mark.Length)..].Split('"')[0].Split('.')[^1];
    }

    /// <summary>
    /// Looks up one app and adds its id, not its product name, to `found` if the device has the
    /// product.
    /// </summary>
    private static IEnumerator CheckAppInstalled(string appId, BusyCounter asked, List<string> found)
    {
        var service = PluginManager.GetLocalParameter("appLookupUrl");
        WebAnswer? answer = null;
        if (service.Length > 0) yield return Web.Get($"{service}?id={Uri.EscapeDataString(appId)}", result => answer = result);
        // The answer is still null if no service address is set, so this case is treated like a
        // failed request: a warning, and the app counts as not installed.
        if (answer is not { IsGood: true }) Log.Warning("{PM} WARNING problem with connections to get itunes info about app " + appId);
        else if (GetProductNameFromAppInfo(answer.Text) is { } product && PMNativeUtils.HasAppInstalled(product)) found.Add(appId);
        // Each path has to reach this line, after failures too, or `CheckAppsInstalled` would wait
        // forever.
        asked.Release();
    }

    private IEnumerator SendInstalledApps(string[] appIds)
    {
        // Delays the event until after the caller's own code in this frame, so a listener added
        // right after the call is still in time.
        yield return Wait.EndOfFrame;
        OnCheckAppsInstalled(appIds);
    }
}
