/*
 * Turns a request for a level into downloads of its two packages, one named after the level and
 * one with the suffix "_scene", and records the outcome in BundleStorage. A request passes the
 * network check, then DownloadLevel, then RequestBundle, which hands each missing package to
 * LevelBundleLoader. The result returns to FinishComplete, which completes the package or notes
 * the failure. DownloadAll takes a shorter path with its own callback.
 */
namespace Segno.Game;

// Downloads of levels from the server.
public sealed partial class VZ_AssetBundleController
{
    private const string NoLevel = "comingsoon";

    /// <summary>
    /// Packages from RequestBundle whose FinishComplete is still to come. Cancel leaves them here,
    /// because their downloads go on.
    /// </summary>
    private readonly HashSet<string> awaited = [];

    // Levels whose download has failed. A level has two packages, but the player is told only once.
    private readonly HashSet<string> failedLevels = [];
    /// <summary>
    /// Set by the first failure of a level and cleared when the message is shown, so a failure
    /// during a run waits for the menu.
    /// </summary>
    private bool hasUntoldFailure;

    public void downloadODRWithCheck(bool checkWifi, string levelName)
    {
        if (GameUtils.IsInternetReachable && (!checkWifi || GameUtils.HasFastInternet))
        {
            DownloadLevel(levelName);
            return;
        }

        if (GameUtils.IsInternetReachable) ShowNoWifi(levelName);
        else ShowNoNetwork();
        CloseDownloadPanel();
        DownloadNetworkNotReachable.Raise();
    }

    private void DownloadLevel(string levelName)
    {
        var isNamed = levelName.Length > 0;
        var level = isNamed ? levelName : currentLevelName;
        if (level.Length == 0 || level == NoLevel || !BundleStorage.bundles.ContainsKey(level)) return;
        if (BundleStorage.IsLevelInProgress(level))
        {
            if (!isNamed || !progressRoutines.Contains(level)) return;
            OpenDownloadPanel();
            isUpdateProcess = true;
            return;
        }

        // Forget an earlier failure, so that a new one is told again. The set holds lower-case
        // names, as the packages do.
        failedLevels.Remove(level.ToLowerInvariant());
        // Use `|` instead of `||`: the second package must be requested even if the first request returns true.
        if (!(RequestBundle(level, isNamed ? level : null) | RequestBundle(level + LevelPackages.SceneSuffix, isNamed ? level : null))) return;
        isUpdateProcess |= isNamed;
        if (!progressRoutines.Add(level)) return;
        OpenDownloadPanel();
        Run(FakeProgressRoutine(level));
    }

    // Requests a missing package. If `level` is set, a download that starts now reports its progress for that level.
    private bool RequestBundle(string package, string? level = null)
    {
        package = package.ToLowerInvariant();
        if (BundleStorage.GetDownloaded(package)) return false;
        // Set the mark even if the download already runs: Cancel removes the mark but not the
        // download.
        BundleStorage.SetDownloading(package);
        SaveStorage();
        // A cancelled download may still be running, so it is not started a second time.
        if (awaited.Add(package))
            LevelBundleLoader.DownloadBundle(package, BundleStorage.GetCRC(package), package,
                FinishComplete, (progress, name) => OnBundleProgress(progress, name, level));
        return true;
    }

    private void FinishComplete(bool success, string package)
    {
        awaited.Remove(package);
        isUpdateProcess = false;
        if (success)
        {
            EventsSender.EventDownReport(package, 0, 1);
            Complete(package);
            return;
        }

        EventsSender.EventDownReport(package, 2, 2);
        // "levelpiano" and "levelpiano_scene" both become "levelpiano", so only the first failure
        // adds it. The `|=` keeps a failure of another level that is still untold.
        hasUntoldFailure |= failedLevels.Add(LevelPackages.LevelOf(package));
        // Outside a run, passing MENU shows the message at once. Otherwise TellOfFailure runs
        // again when the game state changes.
        if (!GameController.Instance.InLevelFlow) TellOfFailure(GameState.MENU, []);
        CloseDownloadPanel();
        BundleStorage.StopDownloading(package);
        SaveStorage();
        DownloadFailEvent.Raise();
    }

    // Tells the player about a failed download, but not during a run, because the message would take the player's taps.
    private void TellOfFailure(GameState state, object[] args)
    {
        if (!hasUntoldFailure || state != GameState.MENU) return;
        hasUntoldFailure = false;
        MessageBox.Instance.Show(Translator.GetString("Error download"), CloseDownloadPanel);
    }

    private void Complete(string package)
    {
        BundleStorage.SetDownloaded(package);
        SaveStorage();
        var level = LevelPackages.LevelOf(package);
        // The package that arrives first stops here, because a level needs both. The second one
        // refreshes the panel and raises the event.
        if (!IsThere(level)) return;
        if (Enum.TryParse<LevelInAppName>(level, ignoreCase: true, out var id)) RefreshDownloadPanel(id);
        else Log.Error($"Can't parse to enum LevelInAppName value: {level}");
        DownloadCompleteEvent.Raise(level);
    }

    /// <summary>
    /// Removes only the marks in the storage. The operations continue, and FinishComplete still
    /// stores what arrives.
    /// </summary>
    private void Cancel()
    {
        if (!BundleStorage.bundles.ContainsKey(currentLevelName)) return;
        BundleStorage.StopDownloading(currentLevelName);
        BundleStorage.StopDownloading(currentLevelName + LevelPackages.SceneSuffix);
        SaveStorage();
        isUpdateProcess = false;
        DownloadFailEvent.Raise();
    }

    // Downloads all missing packages at once. The player sees neither progress nor error messages.
    private void DownloadAll()
    {
        // These packages do not enter `awaited`. If one is already being fetched, ContentPackages
        // lets both requests share the operation, and each gets its own callback.
        foreach (var bundle in BundleStorage.bundles.Where(static bundle => !bundle.IsDownloaded))
            LevelBundleLoader.DownloadBundle(bundle.Name, bundle.CRC, bundle.Name, OnDownloadAllFinished, null);
    }

    private void OnDownloadAllFinished(bool success, string package)
    {
        if (!success) return;
        BundleStorage.SetDownloaded(package);
        SaveStorage();
        if (LevelPackages.LevelOf(package) is var level && IsThere(level)) DownloadCompleteEvent.Raise(level);
    }

    /// <summary>
    /// Called from Update while the network is gone and a level is in progress. Clearing the marks
    /// also keeps the next frame from repeating the message.
    /// </summary>
    private void LoseNetwork()
    {
        ShowNoNetwork();
        CloseDownloadPanel();
        ContentPackages.Instance.DropDownloads();
        // Dropped operations end without calling FinishComplete, so their names must be removed
        // here. Otherwise RequestBundle would take them for running and not start them again.
        awaited.Clear();
        BundleStorage.ClearAllDownloading();
        SaveStorage();
    }

    private static void ShowNoNetwork()
    {
        EventsSender.EventDownReport("none", 1, 2);
        MessageBox.Instance.Show(Translator.GetString("No network."), null);
    }

    private void ShowNoWifi(string levelName)
    {
        EventsSender.EventDownReport("none", 1, 2);
        var level = levelName.Length > 0 ? levelName : currentLevelName;
        // The `??` applies to the whole sum: if either package is not in the list, the sum is null
        // and the size becomes 0.
        var size = BundleStorage.bundles[level]?.Size + BundleStorage.bundles[level + LevelPackages.SceneSuffix]?.Size ?? 0;
        var question = Translator.GetString("No WiFi", ["{0}"], [size.ToString("0.#", System.Globalization.CultureInfo.CurrentCulture)]);
        // Calls DownloadLevel directly, so that the Wi-Fi check does not ask again. An empty name
        // is resolved only then, to the level in focus at that time.
        MessageBox.Instance.Show(question, () => DownloadLevel(levelName), OpenDownloadPanel);
    }
}
