/*
 * Stands in for a phone's platform layer on a computer, so that callers can use the same methods
 * everywhere. Initialize reads the local settings and then hands over to the base class. Most
 * requests only write a log line or return a fixed value, while sharing really opens a sheet.
 * Where a caller may expect a result, as with the world rank or the update popup, the inherited
 * handler is called at once, before the method returns.
 */
namespace Segno.Game;

/// <summary>The platform for computers. It has no store, no accounts and no notifications.</summary>
public sealed class EditorPluginManager : PlatformPluginManager
{
    private const string ConfigPath = "PluginManager/Editor/EditorConfig";

    public override void Initialize()
    {
        // Load the settings first, because they decide whether `PMLogger` writes messages.
        LoadEditorConfig();
        PMLogger.Log("initialize editor");
        base.Initialize();
    }

    public override void ShowLeaderboard(string key, LeaderboardTimeScope scope) => Log.Warning("NOT IMPLEMENTED FOR EDITOR");
    public override void ShowLeaderboards(LeaderboardTimeScope scope) => PMLogger.Log("ShowLeaderboards NOT IMPLEMENTED FOR EDITOR");
    public override void ReportScore(int score, string key) => Log.Warning("NOT IMPLEMENTED FOR EDITOR");

    /// <summary>
    /// Reports rank "100" for any key, through the inherited success handler, so the caller's
    /// success path runs without a leaderboard.
    /// </summary>
    public override void GetWorldRank(string key)
    {
        Log.Warning("GetWorldRank NOT IMPLEMENTED FOR EDITOR");
        OnGetWorldRankSucesfull("100");
    }

    public override void ReportAchievement(string id, float progress) { }
    public override void ResetAchievements() { }
    public override void ShowAchievements() { }
    public override string GetGameCenterPlayerName() => "";
    /// <summary>
    /// True although there are no accounts: code that tests for a sign-in goes on to the
    /// achievement methods, which do nothing here.
    /// </summary>
    public override bool IsSocialGamingSignedIn() => true;

    public override bool IsAchievementReached(string id)
    {
        PMLogger.Log("IsAchievementReached NOT IMPLEMENTED FOR EDITOR");
        return false;
    }

    public override void DisplayAppInStore(string appId) => PMLogger.Log("DisplayAppInStore NOT IMPLEMENTED FOR EDITOR");
    /// <summary>
    /// The campaign and affiliate ids are dropped.
    /// </summary>
    public override void DisplayAppInStore(string appId, string campaignId, string affiliateId) => DisplayAppInStore(appId);

    public override string GetAppLink()
    {
        Log.Warning("GetAppLink IS NOT IMPLEMENTED FOR EDITOR");
        return "";
    }

    public override void ShowPopup(string title, string message, string[] buttons) => Log.Info("CAN'T SHOW POPUP! OnGUI disabled!!! Add define: ");

    /// <summary>
    /// No field appears and no answer or cancellation is reported from here, so a caller must not
    /// block until one arrives.
    /// </summary>
    public override void ShowPrompt(string title, string message, string[] placeHolders, bool autocomplete) =>
        Log.Info("CAN'T SHOW PROMPT! OnGUI disabled!!! Add define: ");

    /// <summary>
    /// The overloads all end in the one that takes a single text. Items are joined by line breaks,
    /// so "a" and "b" become two lines.
    /// </summary>
    public override void OpenSharePanel(string[] items) => OpenSharePanel(string.Join('\n', items), null, "", null);
    public override void OpenSharePanel(string[] items, string mailTitle) => OpenSharePanel(items);
    /// <summary>
    /// The position is ignored, as is the mail title in the overloads that take one.
    /// </summary>
    public override void OpenSharePanel(string[] items, float x, float y) => OpenSharePanel(items);
    public override void OpenSharePanel(string[] items, string mailTitle, float x, float y) => OpenSharePanel(items);
    public override void OpenSharePanel(string[] items, Texture? picture, string mailTitle) =>
        OpenSharePanel(string.Join('\n', items), picture, mailTitle, null);
    /// <summary>
    /// The completion may be null; the wrapper gives the sheet a callback in either case.
    /// </summary>
    public override void OpenSharePanel(string text, Texture? picture, string mailTitle, AdAction? completion) =>
        ShareSheet.Open(text, picture, () => completion?.Invoke());

    /// <summary>
    /// There is no popup to wait for, so its end is reported immediately.
    /// </summary>
    public override void ShowUpdatePopup()
    {
        OnUpdatePopupFinnished();
        PMLogger.Log("UPDATE POPUP FOR EDITOR IS NOT IMPLEMENTED");
    }

    /// <summary>
    /// False tells the caller that no mail window was opened.
    /// </summary>
    public override bool ShowMailComposer(string to, string subject, string text, bool isHtml)
    {
        Log.Warning("ShowMailComposer IS NOT IMPLEMENTED FOR EDITOR");
        return false;
    }

    public override bool ShowMailComposerWithAttachment(string path, string mimeType, string fileName, string to, string subject, string body, bool isHtml)
    {
        Log.Warning("ShowMailComposerWithAttachment IS NOT IMPLEMENTED FOR EDITOR");
        return false;
    }

    public override void BlockBackFromBackground() => Log.Info("BlockBackFromBackground IS NOT IMPLEMENTED FOR EDITOR");

    protected override void PrepareUpdatePopup(string storeVersionText) { }

    protected override void OnApplicationPause(bool paused)
    {
        PMLogger.Log("OVERRIDED ON APPLICATION PAUSE");
        OnBackFromBackground();
        base.OnApplicationPause(paused);
    }

    /// <summary>
    /// Passes on the base result unchanged, because LoadEditorConfig uses it to detect missing
    /// settings. The first line has the highest level and appears whenever the log is on; the
    /// second appears only if the minimum is NORMAL or lower.
    /// </summary>
    protected override bool ParsePlist(IReadOnlyDictionary<string, string> entries)
    {
        var isWhole = base.ParsePlist(entries);
        PMLogger.Log("PARSE PLIST PARSE PLIST", PMLogLevel.HIGHEST, this);
        PMLogger.Log("ACTUAL VERSION IS " + actualVersionText);
        return isWhole;
    }

    private void LoadEditorConfig()
    {
        // Null means that no settings were loaded; LocalParameters then keeps its value and
        // startup continues.
        if (LoadParameters(ConfigPath) is not { } entries)
        {
            Log.Info("LOL not exists");
            return;
        }

        // Missing settings are only logged, because the game can continue without them.
        if (!ParsePlist(entries))
            Log.Error($"ERROR WHILE PARSING PLIST : {PMNativeUtils.GetBundleIdentifier()}"
                + ".plist , check this plist, you must add this to xcode manualy, but this is in xcode catalog");
        PMLogger.Log("Initialization params from plist");
        // Reached even after a failed parse, so the entries that do exist can still be used.
        LocalParameters = entries;
    }
}
