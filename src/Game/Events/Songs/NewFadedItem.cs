namespace Segno.Game;

/// <summary>A task of the song event before the present one.</summary>
public sealed class NewFadedItem : TaskRow
{
    protected override TaskEvent Event => SongEvent;

    private static FadedActivityController SongEvent => ActivityController.Instance.getNewFadedController()!;

    protected override void Report(TaskType type, bool isClaim)
    {
        if (type is not (TaskType.Checkpoint or TaskType.CustomsClearance)) base.Report(type, isClaim);
    }

    // A video lends it, once its content is there.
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
