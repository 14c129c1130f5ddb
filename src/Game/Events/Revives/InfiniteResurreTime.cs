/*
 * Keeps the video task in step with InfiniteResurreController. Enabling the component subscribes
 * the progress view to the controller and the rescue panel, then loads the configuration and
 * prepares the view. Each finished video is counted, displayed and rewarded, in that order, before
 * the progress is claimed or refreshed.
 */
namespace Segno.Game;

/// <summary>Shows the video task on the revive screen, and counts the videos that the player watches on that screen.</summary>
public sealed class InfiniteResurreTime : Component
{
    private InfiniteResurreProgress progress = null!;

    private static InfiniteResurreController Activity => InfiniteResurreController.Instance;

    protected override void OnEnable()
    {
        Listen(InfiniteResurreController.OnInitializationComplete, progress.RefreshProgress);
        Listen(InfiniteResurrePanel.OnRefreshProcessComplete, progress.RefreshProgress);
        Listen(RescuePanel.OnWatchVedioComplete, OnWatchVedioComplete);
        // Runs after the subscriptions, so that a signal raised during loading still reaches the
        // progress view.
        Activity.LoadConfig();
        progress.InitTimeData();
        progress.SetCentext();
        if (GameController.Instance.CurrentState is not (GameState.MENU or GameState.LAUNCH)) progress.ClaimOrRefresh();
    }

    private void OnWatchVedioComplete(WatchVedioComplete video)
    {
        Activity.AddPlayedNumber(1);
        progress.RefreshProgress();
        Activity.GiveVideoReward(video.addiStartPos.OrNull()?.Transform, video.addiEndPos.OrNull()?.Transform, video.IsAddiReward, video.IsOpenAnim);
        progress.ClaimOrRefresh();
    }

    internal static SceneObject Make()
    {
        var root = SceneObject.Rect("InfiniteRevive");
        root.AddPill("Back", 1000, 120, PanelShade.SheetColor);
        // OnEnable uses `progress` without a null check, so it must be set before the component is
        // enabled.
        root.Add<InfiniteResurreTime>(block => block.progress = InfiniteResurreProgress.Add(root, 640, isOneLine: true));
        root.IsActive = Activity.IsRunning && !LevelsController.IsScoreMode;
        return root;
    }
}
