using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>
/// Reports what happens in the game, each kind under the name of its table. The parts of this class hold the reports of one area each; a level that
/// is missing is not reported, and a text that a report does not know has the code 0.
/// </summary>
public static partial class EventsSender
{
    private const string SuccessToShowAddCountDateTimeDataName = "SuccessToShowAddCountDateTimeDataName";
    private const string SuccessToShowAddCountInOneDayDataName = "SuccessToShowAddCountInOneDayDataName";

    private static readonly DateTime TimePoint = DateTime.UnixEpoch;

    /// <summary>Seconds since 1970.</summary>
    public static int NowUtcUnix => (int)(Clock.UtcNow - TimePoint).TotalSeconds;

    /// <summary>Ads that were shown today.</summary>
    public static int SuccessToShowAddCountInOneDay
    {
        get
        {
            RefreshSuccessToShowAddCounter();
            return Store.GetInt(SuccessToShowAddCountInOneDayDataName, 0);
        }
        set
        {
            RefreshSuccessToShowAddCounter();
            Store.SetInt(SuccessToShowAddCountInOneDayDataName, value);
        }
    }

    private static PlayerDataStore Store => PlayerDataStore.Instance;
    private static IReadOnlyList<LevelBase> Levels => LevelsController.INSTANCE.Levels;
    private static LevelBase? CurrentLevel => LevelsController.INSTANCE.CurrentLevel;
    private static string? CurrentLevelName => CurrentLevel.OrNone()?.LevelInAppName.ToString();

    public static void SendEvent(string category, ReportFields parameters) => AnalyticsReporter.Instance.SendReport(category, parameters);

    /// <summary>More is the group of the test for <see cref="ReportedMoment.HeartTestJoined"/>, and whether the lucky box has a video.</summary>
    public static void Report(ReportedMoment moment, int more = 0)
    {
        var (table, scene, action) = ((int)moment / 10000, (int)moment / 100 % 100, (int)moment % 100);
        switch (table)
        {
            case 1: EventDnufunnelReport(action, scene, more); break;
            case 2: NewGuideReport(scene, action); break;
            case 3: ReportLuckyBox(scene, action, 0, more); break;
        }
    }

    /// <summary>Place in the list of levels, -1 for a level that is not there.</summary>
    public static int GetLevelIndex(LevelBase? level)
    {
        if (Levels.Count == 0) return 0;
        var index = Levels.Count - 1;
        while (index >= 0 && !ReferenceEquals(Levels[index], level)) index--;
        return index;
    }

    /// <summary>Begins to count anew on another day of the year.</summary>
    public static void RefreshSuccessToShowAddCounter()
    {
        if (Store.GetDateTime(SuccessToShowAddCountDateTimeDataName) is { } day && day.DayOfYear == Clock.Now.DayOfYear) return;
        Store.SetInt(SuccessToShowAddCountInOneDayDataName, 0);
        Store.SetDateTime(SuccessToShowAddCountDateTimeDataName, Clock.Now);
    }

    // Nearly all reports begin with the time, those of a level with the level, too.
    private static void Send(string table, ReportFields fields) => SendEvent(table, $"uptime={NowUtcUnix}&{fields}");

    private static void Send(string table, LevelBase? level, ReportFields fields)
    {
        if (level != null) Send(table, $"level={GetLevelIndex(level)}&level_name={level.Name}&{fields}");
    }

    private static int PageAction(string? action) => action switch { Actions.InterfaceDisplay => 1, Actions.CloseClicked => 2, _ => 0 };

    private static int ButtonAction(string? action) => action switch { Actions.UIShow => 1, Actions.ButtonClicked => 2, _ => 0 };
}
