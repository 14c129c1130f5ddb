namespace Segno.Game;

/// <summary>A row for a task of the previous song event.</summary>
public sealed class NewFadedItem : TaskRow
{
    protected override TaskEvent Event => SongEvent;

    private static FadedActivityController SongEvent => ActivityController.Instance.getNewFadedController()!;

    protected override void Report(TaskType type, bool isClaim)
    {
        if (type is not (TaskType.Checkpoint or TaskType.CustomsClearance)) base.Report(type, isClaim);
    }

    // If the level's content is downloaded, a video unlocks it for one run.
    protected override void GoToLocked(LevelBase level)
    {
        if (AdsPlaybackController.Instance.IsChannelCn() || !VZ_AssetBundleController.IsLevelDownloaded(level.LevelInAppName))
        {
            SongEvent.ShowActivityLevel(level.LevelInAppName);
            return;
        }

        SongEvent.simplestLevelVideoPending = true;
        watchVideoBtn.WatchVideo();
    }
}
