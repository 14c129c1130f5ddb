namespace Segno.Game;

/// <summary>A row for a task of the previous song event.</summary>
public sealed class NewFadedItem : TaskRow
{
    protected override TaskEvent Event => SongEvent;

    private static FadedActivityController SongEvent => ActivityController.Instance.getNewFadedController()!;

    protected override bool HasWay(TaskType type) =>
        type is TaskType.WatchTheVideo or TaskType.UseHeart or TaskType.BuyAssignSkin or TaskType.CustomsClearanceMostSimple;

    // Usually shows a video that unlocks the level temporarily. If the level's content is not downloaded, only focuses the level in the menu.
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
