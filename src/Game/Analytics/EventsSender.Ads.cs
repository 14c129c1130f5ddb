/*
 * Turns advertisement steps, opened notifications, downloads and a new player's first steps into
 * numbered fields for the analytics tables. AdReport finds the scene through AdScene and the
 * action through its own switch, backed by AdAction, then calls SendEvent directly. The other
 * reports go through Send, which puts the time first. AdReport shares the stored daily counter
 * with the rest of the class and raises it before it checks whether reports are heard.
 */
using static Segno.Game.EventsDataNames;
using static Segno.Game.WatchVideoRewardType;

namespace Segno.Game;

// Reports about advertisements, notifications, downloads and the first steps of a new player.
public static partial class EventsSender
{
    /// <summary>Returns the number that stands for the screen of a video in reports. It usually depends on the reward for the video.</summary>
    public static int AdScene(WatchVideoRewardType videoType) => videoType switch
    {
        RECHARGE_ENERGY => 3,
        UNLOCK_LEVEL => 2,
        OPEN_LUCKYBOX => 6,
        RESCUE => 5,
        HEARTS => 4,
        DOUBLE_REWARDS => 8,
        ACTIVITY => 9,
        ACTIVITYTEMPUNLOCK => 10,
        REWARD_FRAGMENT => 11,
        TASK_TEMP_UNLOCK => 12,
        TRY_PLAY_TEMP_UNLOCK => 13,
        RECHARGE_COINS => 14,
        DUCK_OPENSCREEN_TRY => 15,
        UNLOCK_LEVEL_MAIN_TRY => 16,
        UNLOCK_LEVEL_SHOP_TRY => 17,
        UNLOCK_LEVEL_RESURREPOINT2 => 18,
        DROP_WEATER => 19,
        DROP_WEATER_ENDING => 20,
        DROP_WEATER_ENDINGSECOND => 21,
        DROP_WEATER_TRYPLAY => 23,
        UNLOCK_LEVEL_SCOREMODE => 24,
        LEVELSTART_OPENHINT => 22,
        LEVELSTART_GETRESCUECOUNT => 26,
        INFINTERESURRE_BUTTON => 28,
        RECHARGE_ENERGY_NEW => 30,
        ENDPANEL_NEW_ADDITIONAL_COIN => 29,
        ENDPANEL_LUCKYBOX => 31,
        Achievement_RewardAd => 33,
        AD_Tower_Ticket => 35,
        AD_Tower_TryLevel => 36,
        Ad_LevelBox_Reward => 38,
        _ => GameController.Instance.CurrentState switch
        {
            GameState.GAME_OVER => 1,
            GameState.LEVEL_UNLOCK => 2,
            GameState.GET_CUBES => 3,
            GameState.GET_HEARTS => 4,
            GameState.RESCUE => 5,
            GameState.LUCKY_BOX or GameState.LUCKY_BOX_CHEST_ANIM => 6,
            _ => 0,
        },
    };

    /// <summary>Reports a step of an advertisement. The reward type <see cref="LENGTH"/> stands for an interstitial.</summary>
    public static void AdReport(LevelBase? level, string source, string action, string remark,
        WatchVideoRewardType videoType, int channel, int iFirst, bool isNativeAds)
    {
        // Counts the advertisement even if no report is sent.
        if (action == Actions.SuccessToShowAd) SuccessToShowAddCountInOneDay++;
        // ReportFields skips its values by itself when nobody listens, but the lookups below run
        // before the text is built, so they need this check.
        if (!AnalyticsReporter.Instance.IsHeard) return;
        var isBetweenScreens = videoType == LENGTH;
        // Score mode takes the name from its own controller, so `level` may be null there.
        // Otherwise a missing level leaves the name empty.
        var name = LevelsController.IsScoreMode ? ScoreModeController.Instance.LevelId.ToString() : level.OrNull()?.Name;
        // AdScene has no arm for LENGTH and would fall back to the game state, so interstitials
        // take their scene from the ad manager.
        var scene = isBetweenScreens ? VideoAdManager.Instance.InterstitialScene : AdScene(videoType);
        var actionId = action switch
        {
            Actions.ClickOfTheAd => 5,
            Actions.DelayedVideo => 6,
            Actions.DontDisplayShowWatchVideo => 7,
            Actions.DontDisplayShowWatchVideoRetry => 8,
            Actions.ShouldToShowAD => 9,
            Actions.ShowAD => 18,
            Actions.ShowADFailed => 19,
            _ => AdAction(action),
        };
        // A missing level is sent as 0, which is also the index of the first level. Native ads
        // give ad_type 3 even if the reward type is LENGTH; otherwise interstitials give 1 and
        // other videos 2. The counter was raised above, so the first advertisement shown on a day
        // is sent with ad_times=1.
        SendEvent(Tables.AdReport, $"level={(level == null ? 0 : GetLevelIndex(level))}&level_name={name}&uptime={NowUtcUnix}&scene={scene}&"
            + $"ad_type={(isNativeAds ? 3 : isBetweenScreens ? 1 : 2)}&action={actionId}&commercial={source != "crosspromo"}&"
            + $"ad_times={SuccessToShowAddCountInOneDay}&remove_ads={VideoAdManager.Instance.AreAdsOff()}&failure=&remark={remark}&channel_name={channel}&"
            + $"admob_id={Store.GetInt("AdmobId", -1)}&firsttime={iFirst}&challenge={LevelsController.IsScoreMode}");
    }

    /// <summary>Reports that a notification has opened the game.</summary>
    public static void EventPushReport(int scene, int action) => Send(Tables.Push, $"action={action}&scene={scene}");

    /// <summary>
    /// The level index is fixed at 0, so only the name identifies the level. `result` is sent under
    /// the key "failure".
    /// </summary>
    public static void EventDownReport(string levelName, int result, int action) =>
        Send(Tables.Down, $"level=0&level_name={levelName}&failure={result}&action={action}");

    /// <summary>Reports the progress of a new player.</summary>
    public static void EventDnufunnelReport(int actionId, int sceneId, int heartAB)
    {
        // Reports stop once the player no longer counts as new. Report leads here for table 1: a
        // moment of 10203 becomes scene 2 and action 3.
        if (Controller.Instance is not { isNewPlayer: true } game || !AnalyticsReporter.Instance.IsHeard) return;
        // Before the plugins are ready, the levels are not touched: the name stays empty, and
        // passed levels and score are sent as 0.
        var isReady = PluginManager.IsPluginManagerReady;
        var level = isReady ? CurrentLevel : null;
        Send(Tables.Dnufunnel, $"action={actionId}&scene={sceneId}&level_name={level.OrNull()?.LevelInAppName.ToString()}&"
            + $"levels_pass={(isReady ? LevelsController.INSTANCE.getPassLevelnum() : 0)}&start_times={game.lanchTimes}&"
            + $"score={level.OrNull()?.PercentInfo.ActualPercent ?? 0}&heart_ab={heartAB}");
    }

    /// <summary>
    /// Covers the actions that AdReport's switch does not list; null or unknown text gives 0.
    /// </summary>
    private static int AdAction(string? action) => action switch
    {
        Actions.AdRequest => 1,
        Actions.AdAvailable => 2,
        Actions.SuccessToShowAd => 3,
        Actions.FailedToShowAd => 4,
        _ => 0,
    };
}
