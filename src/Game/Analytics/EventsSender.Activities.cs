using static Segno.Game.EventsDataNames;

namespace Segno.Game;

// Reports about activities and events.
public static partial class EventsSender
{
    public static void SpecialGemsActivityOpenReport(int openedGifts, string action, string adAction) => Send(Tables.SpecialGemsActivityReport,
        $"action={openedGifts}&icon_action={action == Actions.EventButtonClicked}&ad_action={AdAction(adAction)}");

    public static void TrialInterfaceReport(LevelBase? level, string action) => Send(Tables.TrialUnlockReport, level, $"action={action switch
    {
        Actions.EventButtonClicked => 3,
        Actions.LevelUnlockByCoinsClicked => 5,
        _ => PageAction(action),
    }}");

    public static void EventCubeReport(LevelBase? level, string action, string adAction) => Send(Tables.EventCubeReport, level,
        $"action={action switch { Actions.ButtonClicked => 1, Actions.CloseClicked => 2, _ => 0 }}&ad_action={AdAction(adAction)}");

    public static void EventNewActivityReport(string action, string scene)
    {
        var sceneId = scene switch
        {
            Scenes.WorldCupMainUIActivityIcon => 1,
            Scenes.WorldCupResultsPage => 2,
            Scenes.WorldCupShopActivityIcon => 3,
            Scenes.WorldCupShopSkin => 4,
            Scenes.WorldCupActivityMain => 5,
            Scenes.WorldCupFinalAwardPage => 6,
            Scenes.WorldCupTaskOneVideo => 7,
            Scenes.WorldCupTaskOneReceive => 8,
            Scenes.WorldCupTaskTwoGo => 9,
            Scenes.WorldCupTaskTwoReceive => 10,
            Scenes.WorldCupTaskThreeGo => 11,
            Scenes.WorldCupTaskThreeReceive => 12,
            Scenes.WorldCupTaskFourGo => 13,
            Scenes.WorldCupTaskFourReceive => 14,
            Scenes.WorldCupRules => 17,
            Scenes.WorldCupTempUnLockLevel => 18,
            Scenes.WorldCupTempGoTo => 19,
            Scenes.OpenScreenPlayTry => 21,
            Scenes.ResultCollectFragmentVideo => 22,
            Scenes.DuckMainBannerVideo => 26,
            Scenes.DuckShopBannerVideo => 28,
            _ => 0,
        };
        SendActivity(action, sceneId, $"");
    }

    /// <summary>Reports an action on a screen about an event, with the event's number and stage.</summary>
    public static void EventActivityAllReport(string action, string scene, string activity, int chapter)
    {
        var sceneId = scene switch
        {
            Scenes.DespactioMainPromoteClcik or Scenes.DespactioMainPromoteShow => 1,
            Scenes.DespactioMainBannerClick or Scenes.DespactioMainBannerShow => 2,
            Scenes.DespactioShopBannerInShow or Scenes.DespactioShopBannerInClick => 4,
            Scenes.DespactioEndPageActivityShow or Scenes.DespactioEndPageActivityClick => 6,
            Scenes.DespactioActiyityShow => 7,
            Scenes.DespactioActiyityPageTryShow or Scenes.DespactioActiyityPageTryClick => 8,
            Scenes.DespactioTaskOneGoShow or Scenes.DespactioTaskOneGo => 10,
            Scenes.DespactioTaskOneGetShow or Scenes.DespactioTaskOneGet => 11,
            Scenes.DespactioTaskTwoGoShow or Scenes.DespactioTaskTwoGo => 12,
            Scenes.DespactioTaskTwoGetShow or Scenes.DespactioTaskTwoGet => 13,
            Scenes.DespactioTaskThreeGoShow or Scenes.DespactioTaskThreeGo => 14,
            Scenes.DespactioTaskThreeGetShow or Scenes.DespactioTaskThreeGet => 15,
            Scenes.DespactioAwardPageShow or Scenes.DespactioAwardPageClick => 16,
            Scenes.DespactioEndPageAwardAdClick or Scenes.DespactioEndPageAwardAdShow => 17,
            Scenes.DespactioFirstTrySomeInActivityShow or Scenes.DespactioFirstTrySomeInActivityClick => 19,
            Scenes.DespactioSecondTrySomeInActivityShow or Scenes.DespactioSecondTrySomeInActivityClick => 21,
            Scenes.DespactioNewLevelPromptClcik or Scenes.DespactioNewLevelPromptShow => 27,
            _ => 0,
        };
        var activityId = activity switch
        {
            Activity.Faded => 1,
            Activity.Despacito => 2,
            Activity.Fantasy => 3,
            Activity.HalloweenRemix => 4,
            Activity.Alone => 5,
            Activity.Christmas => 6,
            Activity.TheEnd => 7,
            Activity.EarthRemix => 8,
            Activity.SpringFestival => 9,
            Activity.Ocean => 10,
            Activity.Alley => 11,
            _ => 0,
        };
        SendActivity(action, sceneId, $"activity={activityId}&chapter={chapter}");
    }

    public static void EventSpecialActivityReport(string action, string scene, string activity, int chapter)
    {
        var sceneId = scene switch
        {
            Scenes.SpecialItemReceiveShow or Scenes.SpecialItemReceiveClick => 1,
            Scenes.SpecialItemGiveUpShow or Scenes.SpecialItemGiveUpClick => 2,
            Scenes.SpecialActivityIconShow or Scenes.SpecialActivityIconClick => 3,
            Scenes.SpecialEndActivityShow or Scenes.SpecialEndActivityClick => 4,
            Scenes.SpecialActivityPop => 5,
            Scenes.SpecialVedioReceiveShow or Scenes.SpecialVedioReceiveClick => 6,
            Scenes.SpecialEnterButtonShow or Scenes.SpecialEnterButtonClick => 8,
            Scenes.SpecialActivityFinalAward => 9,
            _ => 0,
        };
        Send(Tables.SpecialActivityReport, $"activity={activity == "1"}&chapter={chapter}&action={ButtonAction(action)}&scene={sceneId}");
    }

    public static void EventTowerActivityReport(int action, int scene, int tower) =>
        Send(Tables.TowerActivityReport, $"action={action}&scene={scene}&reward={tower}");

    public static void ReportSongDiscount(int scene, int action)
    {
        Send(Tables.TableNameSongDiscount, $"scene={scene}&action={action}");
        if (AnalyticsReporter.Instance.IsHeard) CommonUtils.Log("[EventsSender][SongDiscount] action = ", action, " ; scene = ", scene);
    }

    private static void SendActivity(string action, int sceneId, ReportFields more)
    {
        if (!AnalyticsReporter.Instance.IsHeard) return;
        CommonUtils.Log("[EventsSender][EventNewActivityReport] actionId = ", ButtonAction(action), "; sceneId = ", sceneId);
        Send(Tables.NewActivityReport, $"action={ButtonAction(action)}&scene={sceneId}&propnum={ActivityController.Instance.getActivityProcess()}&{more}");
    }
}
