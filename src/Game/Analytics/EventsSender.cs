using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>Sends reports about events in the game. Each kind of report has the name of a table.</summary>
public static partial class EventsSender
{
    private const string SuccessToShowAddCountDateTimeDataName = "SuccessToShowAddCountDateTimeDataName";
    private const string SuccessToShowAddCountInOneDayDataName = "SuccessToShowAddCountInOneDayDataName";

    private static readonly DateTime TimePoint = DateTime.UnixEpoch;

    /// <summary>The seconds since 1970.</summary>
    public static int NowUtcUnix => (int)(Clock.UtcNow - TimePoint).TotalSeconds;

    /// <summary>The number of advertisements shown today.</summary>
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
    private static string? CurrentLevelName => CurrentLevel.OrNull()?.LevelInAppName.ToString();

    public static void SendEvent(string category, ReportFields parameters) => AnalyticsReporter.Instance.SendReport(category, parameters);

    /// <summary>
    /// Reports a moment of the game. Some moments need `more`: the player's group for `HeartTestJoined`, and 1 for `BoxShown` if a video is offered.
    /// </summary>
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

    /// <summary>Returns the index of a level in the list of all levels, or -1 if the list does not contain the level. If the list is empty, returns 0.</summary>
    public static int GetLevelIndex(LevelBase? level)
    {
        if (Levels.Count == 0) return 0;
        var index = Levels.Count - 1;
        while (index >= 0 && !ReferenceEquals(Levels[index], level)) index--;
        return index;
    }

    /// <summary>Resets the number of advertisements shown today, unless the last reset was on the same day of the year.</summary>
    public static void RefreshSuccessToShowAddCounter()
    {
        if (Store.GetDateTime(SuccessToShowAddCountDateTimeDataName) is { } day && day.DayOfYear == Clock.Now.DayOfYear) return;
        Store.SetInt(SuccessToShowAddCountInOneDayDataName, 0);
        Store.SetDateTime(SuccessToShowAddCountDateTimeDataName, Clock.Now);
    }

    // Sends a report that begins with the current time.
    private static void Send(string table, ReportFields fields) => SendEvent(table, $"uptime={NowUtcUnix}&{fields}");

    private static void Send(string table, LevelBase? level, ReportFields fields)
    {
        if (level != null) Send(table, $"level={GetLevelIndex(level)}&level_name={level.Name}&{fields}");
    }

    private static int PageAction(string? action) => action switch { Actions.InterfaceDisplay => 1, Actions.CloseClicked => 2, _ => 0 };

    private static int ButtonAction(string? action) => action switch { Actions.UIShow => 1, Actions.ButtonClicked => 2, _ => 0 };
}
