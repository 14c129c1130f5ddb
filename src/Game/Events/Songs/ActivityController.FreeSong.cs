using static Segno.Game.LevelInAppName;

namespace Segno.Game;

// Offers one free song each day. A perfect run unlocks it permanently, except for a few songs.
public sealed partial class ActivityController
{
    private static readonly DateTime firstDay = new(2019, 8, 20, 2, 0, 0);

    private static readonly LevelInAppName[] usualSongs =
    [
        Desert, Heaven, Faded8bit, Plains, West, Mountains, Crystal, Autumn, EarthDay, Africa, Cathedral, Christmas, Pirates, Haloween,
        Fantasy, Valentines, Alone, AllAboutUs, TheExodus, Chaos, Maze, Basketball, EpicCathedral, China, ChristmasEve, Race, Football, SpringFestival,
    ];

    private string todayFreeLevelName = "";

    /// <summary>
    /// Returns the name of today's free song; empty if there is none. Once chosen, the song stays the same until the program ends.
    /// </summary>
    public string GetRemoteSongLevelName()
    {
        if (DebugController.Instance is { OffTodayFreeLevel: true }) return "";
        if (todayFreeLevelName.Length == 0)
        {
            var song = ChooseSong((int)(GameUtils.GetServerDate() - firstDay).TotalDays);
            if (LevelsController.INSTANCE.Level(song) != null) todayFreeLevelName = song.ToString();
        }

        return todayFreeLevelName;
    }

    protected override void Created()
    {
        LevelBase.RunCounted += OnEventLevelEnd;
        PopupWindowController.RegisterHandler(PopupWindowType.ActivityPage, ShowActivityPagePopup, []);
    }

    private static LevelInAppName ChooseSong(int days)
    {
        var list = QVXSDKBindings.getCloudStringValue(CloudStringKey.activitySession, CloudStringKey.SongLevelsTodayFree, "");
        if (list.Length == 0) return usualSongs[Math.Max(days % usualSongs.Length, 0)];
        var songs = TextList.Numbers<int>(list);
        return songs[Math.Max(days % songs.Length, 0)] is { } song ? (LevelInAppName)song : LENGTH;
    }

    private void OnEventLevelEnd(LevelBase level)
    {
        if (level.IsPerfectOnCurrentRun && level.LevelInAppName is not (Faded or Faded8bit or Despacito or Alone)
            && !LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName) && level.LevelInAppName.ToString() == todayFreeLevelName)
            LevelUnlockController.Instance.UnlockLevel(level);
    }
}
