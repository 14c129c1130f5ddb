/*
 * Reports medals, tasks, the newcomers' guide and the infinite hearts activity.
 * EventLevelAchievementReport translates texts and a medal type into numbers, while
 * ReportAchievement receives numbers directly; both end in SendMedals, which decides whether to
 * add the list from ListNumbers. ReportTaskSystem writes to the same table with the medal fields
 * set to 0. The remaining methods fill tables of their own.
 */
using static Segno.Game.EventsDataNames;

namespace Segno.Game;

// Reports about medals, tasks, the guide and hearts.
public static partial class EventsSender
{
    /// <summary>
    /// The scene number for which EventLevelAchievementReport adds the collected numbers.
    /// </summary>
    private const int MedalPanel = 2;
    /// <summary>
    /// The same for ReportAchievement. The two callers use different scenes: scene 2 passed to
    /// ReportAchievement sends "0" instead of the list.
    /// </summary>
    private const int MedalEventPanel = 6;

    public static void EventLevelAchievementReport(string action, string scene, int BadgeNum, MedalType medal)
    {
        // Only showing and clicking a button fall through to ButtonAction, as 1 and 2; other
        // unlisted texts become 0.
        var actionId = action switch
        {
            Actions.ClickOfTheAd => 3,
            Actions.ClickedReceive => 4,
            Actions.ClosePanel => 5,
            Actions.Rewarded => 6,
            Actions.ClickedTab => 7,
            Actions.ClickedRevive => 8,
            Actions.ClickedMedalBtn => 9,
            _ => ButtonAction(action),
        };
        // Showing, clicking and closing parts of one screen share its number, so the action has to
        // tell them apart.
        var sceneId = scene switch
        {
            LevelAchievement.ShowMainIcon or LevelAchievement.ClickMainIcon => 1,
            LevelAchievement.ShowMedalPanel or LevelAchievement.ClickMedalPanel or LevelAchievement.ClickMedalPanelReceiveBtn
                or LevelAchievement.ClickMedalPanelMedalBtn or LevelAchievement.CloseMedalPanel => MedalPanel,
            LevelAchievement.ShowMedalTabBtn or LevelAchievement.ClickMedalTabBtn => 3,
            LevelAchievement.ShowMedalCompleteReceiveWin or LevelAchievement.ClickMedalCompleteVideoBtn
                or LevelAchievement.ClickMedalCompleteDirectlyReceive => 4,
            LevelAchievement.ShowMainAchievementPanel or LevelAchievement.ClickMainAchievementPanelTravelBtn
                or LevelAchievement.ClickMainAchievementPanelReceiveBtn or LevelAchievement.CloseMainAchievementPanel => 5,
            _ => 0,
        };
        // The numbers are spelled out instead of cast, so reordering MedalType does not change the
        // reports. A type that is not listed becomes 0.
        var medalId = medal switch
        {
            MedalType.ConstellaMedal => 1,
            MedalType.LandmarkMedal => 2,
            MedalType.LegendMedal => 3,
            MedalType.HolidayMedal => 4,
            MedalType.SeasonMedal => 5,
            MedalType.SongMedal => 6,
            MedalType.MovementMedal => 7,
            MedalType.EarthMedal => 8,
            MedalType.PianoMedal => 9,
            MedalType.SkinClown => 10,
            _ => 0,
        };
        // The test uses the mapped number, so all five texts of the medal panel bring the list
        // along.
        SendMedals(actionId, sceneId, medalId, BadgeNum, sceneId == MedalPanel);
    }

    /// <summary>Reports an action on a screen for medals.</summary>
    public static void ReportAchievement(int scene, int action, int medal, int complete) =>
        SendMedals(action, scene, medal, complete, scene == MedalEventPanel);

    /// <summary>
    /// Shares the table of the medal reports and adds challenge_score, which those do not send.
    /// </summary>
    public static void ReportTaskSystem(int scene, int action, int score) =>
        Send(Tables.LevelAchievementReport, $"scene={scene}&action={action}&challenge_score={score}&medal=0&complete_num=0&clown_complete=0");

    public static void EventMedalReport(string action, int medalNum) => Send(Tables.Medal, $"action={ButtonAction(action)}&number={medalNum}");

    public static void InfiniteHeartReport(string action, string scene, int task_number, int played_number, int times, bool IsUpLevel, int button_times)
    {
        // Watching an advertisement is 3 and closing is 4; ButtonAction supplies 1, 2 or 0.
        var actionId = action switch { Actions.ButtonClickedDesplayAd => 3, Actions.CloseClicked => 4, _ => ButtonAction(action) };
        var sceneId = scene switch
        {
            Scenes.InfiniteResurreMainIconDidEnd => 1,
            Scenes.InfiniteResurreMainIconEnd => 2,
            Scenes.InfiniteResurreActivityPanel => 3,
            Scenes.InfiniteResurreActivityNHeart => 4,
            Scenes.InfiniteResurreActivityYHeart => 5,
            Scenes.EndPanelModeA => 6,
            Scenes.EndPanelModeB => 7,
            _ => 0,
        };
        // The level is named only if `IsUpLevel` is true; otherwise, or without a current level,
        // the field is empty. The counters are sent as they were passed in.
        Send(Tables.infiniteheart, $"level_name={(IsUpLevel ? CurrentLevelName : "")}&action={actionId}&scene={sceneId}&"
            + $"task_number={task_number}&played_number={played_number}&times={times}&button_times={button_times}");
    }

    /// <summary>Reports a step of the guide for newcomers.</summary>
    public static void NewGuideReport(int scene, int action) => SendEvent(Tables.NewLevelGuide, $"action={action}&scene={scene}&uptime={NowUtcUnix}");

    public static void WithWithoutHeartSystemReport(int type) => Send(Tables.WithWithoutHerat, $"type1={type}");

    /// <summary>
    /// ListNumbers is called inside the interpolated text, so it runs and logs only if reports are
    /// heard. "0" means that the list was not asked for, while an empty field means that no number
    /// is collected yet.
    /// </summary>
    private static void SendMedals(int action, int scene, int medal, int count, bool listsNumbers) => Send(Tables.LevelAchievementReport,
        $"action={action}&scene={scene}&medal={medal}&complete_num={count}&clown_complete={(listsNumbers ? ListNumbers() : "0")}");

    // Lists the roads of the level `Park` that the player has completed in the jester's skin, for example "1,3,".
    private static string ListNumbers()
    {
        // The second argument of Range is a count, so this tests 1 to 7 in ascending order.
        var list = string.Concat(Enumerable.Range(1, 7)
            .Where(LevelAchievementController.Instance.IsClownNumberCollected)
            .Select(static number => $"{number},"));
        // The tag names EventLevelAchievementReport, but calls from ReportAchievement log under it
        // as well.
        Log.Info("[EventsSender][EventLevelAchievementReport] data=" + list);
        return list;
    }
}
