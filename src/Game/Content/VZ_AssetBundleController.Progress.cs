/*
 * Combines the progress of a level's two packages into one value for the bar, and opens or closes
 * the panel to match. Real progress arrives in OnBundleProgress, while FakeProgressRoutine adds
 * small steps of its own. Both end in ReportProgress, which lets the bar only rise until Follow
 * resets it for another level.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

// Shows the progress of a download.
public sealed partial class VZ_AssetBundleController
{
    private const float FakeStep = 0.01f;
    private const float FakeInterval = 0.4f;
    private const double FakeSeconds = 5;

    private readonly HashSet<string> progressRoutines = [];
    private float lastReportedProgress;
    private bool isUpdateProcess;

    private void Follow(LevelInAppName level)
    {
        // Reset this before the refresh, which reports at once: after a level at 0.8, a level at
        // 0.3 would otherwise not move the bar.
        lastReportedProgress = 0;
        currentLevelName = LevelPackages.NameOf(level);
        RefreshDownloadPanel(level);
    }

    private void OnBundleProgress(float progress, string package, string? namedLevel)
    {
        if (progress > 0)
        {
            BundleStorage.SetProgress(package, progress);
            SaveStorage();
        }

        if (namedLevel is not null) ReportLevelProgress(namedLevel);
        else if (isUpdateProcess || LevelPackages.LevelOf(package) == currentLevelName) ReportLevelProgress(currentLevelName);
    }

    /// <summary>
    /// Each package counts for half, whatever its size: 0.6 and 0.2 give 0.4.
    /// </summary>
    private void ReportLevelProgress(string level) =>
        ReportProgress((BundleStorage.GetProgress(level) + BundleStorage.GetProgress(level + LevelPackages.SceneSuffix)) / 2);

    /// <summary>
    /// Returns false if the bar is already at this position or beyond. This is how
    /// FakeProgressRoutine learns that the real progress has overtaken it.
    /// </summary>
    private bool ReportProgress(float progress)
    {
        if (progress <= lastReportedProgress) return false;
        UpdateDownLoadProgress.Raise(progress);
        lastReportedProgress = progress;
        return true;
    }

    // Moves the bar slowly until the real progress catches up, for about `FakeSeconds` seconds at most.
    private IEnumerator FakeProgressRoutine(string level)
    {
        var end = Clock.RealTime + FakeSeconds;
        // Reports 0.005, 0.01 and so on, one step every 0.4 seconds. Within 5 seconds that makes
        // at most 13 reports, up to 0.065. While another level is in focus, nothing is reported,
        // but the steps and the time go on.
        for (var made = FakeStep; level != currentLevelName || ReportProgress(made / 2); made += FakeStep)
        {
            yield return Wait.Seconds(FakeInterval);
            if (Clock.RealTime > end) break;
        }

        // From now on, DownloadLevel can start a new routine for this level.
        progressRoutines.Remove(level);
    }

    private void RefreshDownloadPanel(LevelInAppName level)
    {
        if (level is ComingSoon or ScoreMode) return;
        var name = LevelPackages.NameOf(level);
        var isOnItsWay = !IsThere(name) && (IsOnItsWay(name) || IsOnItsWay(name + LevelPackages.SceneSuffix));
        if (!isOnItsWay)
        {
            CloseDownloadPanel();
            return;
        }

        OpenDownloadPanel();
        ReportLevelProgress(currentLevelName);
    }

    /// <summary>
    /// A package that is not in the list counts as not on its way.
    /// </summary>
    private bool IsOnItsWay(string package) => BundleStorage.bundles[package] is { IsDownloading: true };

    // Opens the panel with the progress, unless a question to the player is open.
    private static void OpenDownloadPanel()
    {
        if (!GameController.Instance.HasPanel(GameState.QUESTION_POP_UP)) GameController.Instance.ChangeState(GameState.DOWNLOAD_PANEL, false);
    }

    private static void CloseDownloadPanel()
    {
        if (GameController.Instance.HasPanel(GameState.DOWNLOAD_PANEL)) GameController.Instance.CloseState(GameState.DOWNLOAD_PANEL, true);
    }
}
