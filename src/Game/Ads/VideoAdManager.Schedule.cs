namespace Segno.Game;

// Videos that are scheduled for a screen and a level.
public sealed partial class VideoAdManager
{
    private readonly List<ScheduledVideoSetting> scheduledVideos = [];

    /// <summary>Returns whether a video is scheduled for this screen; a null level matches every level.</summary>
    public bool IsVideoScheduledFor(GameState state, LevelBase? level) => scheduledVideos.Exists(video => video.IsFor(state, level));

    public void AddScheduledVideo(ScheduledVideoSetting setting, int reportType)
    {
        Report(EventsDataNames.Actions.DelayedVideo, (WatchVideoRewardType)reportType);
        scheduledVideos.Add(setting);
    }

    public void RemoveScheduledVideo(GameState state, LevelBase? level)
    {
        var index = scheduledVideos.FindIndex(video => video.IsFor(state, level));
        if (index >= 0) scheduledVideos.RemoveAt(index);
    }

    /// <summary>The screens and levels for which a video is offered.</summary>
    public sealed class ScheduledVideoSetting
    {
        public List<GameState> states = [];
        public List<LevelInAppName> levels = [];

        internal bool IsFor(GameState state, LevelBase? level) => states.Contains(state) && (level == null || levels.Contains(level.LevelInAppName));
    }
}
