/*
 * Reports what happens around levels: ended runs, unlocks, missions, aids, revivals, crowns and
 * music links. Texts and states are mapped to the numbers of a table, and Send or SendToggle adds
 * the time and passes the fields on. Field values are read before Send can check the level for
 * null, so methods that read the level's own members check it first. AidsReport combines the two
 * toggle reports, which can also be called alone.
 */
using static Segno.Game.EventsDataNames;

namespace Segno.Game;

// Reports about levels, runs, help for runs, collected crowns and links to music.
public static partial class EventsSender
{
    /// <summary>
    /// A plate number of 14 is still reported as a new player (1), and 15 as an experienced one
    /// (2).
    /// </summary>
    private const int RunsOfNewPlayer = 15;

    /// <summary>Sends the report of a run that has ended.</summary>
    public static void SendLevelEndReport(LevelBase? level)
    {
        if (level == null || !AnalyticsReporter.Instance.IsHeard) return;
        var (unlocks, aids) = (LevelUnlockController.Instance, LevelStartHintRescueModel.Instance);
        // The ID is shifted by one so that 0 can mean no rescue point: ID 0 is sent as 1.
        var checkpoint = level.SavePoints.OrNull()?.rescuePoint.OrNull()?.ID + 1 ?? 0;
        // The temporary unlock is tested first, so a level unlocked both ways is sent as 2. Only
        // permanently unlocked gives 3, neither gives 1.
        var own = unlocks.IsUnlockedTemporarily(level.LevelInAppName) ? 2 : unlocks.IsUnlockedPermanently(level.LevelInAppName) ? 3 : 1;
        CommonUtils.Log("[SendLevelEndReport] isOpenhint = ", aids.IsHintPathOn, " ; isOpenFreerevive = ", aids.HasLevelRescuesInHeartsMode);
        // "score" takes ActualPercent while "pass" takes Percent. "revives" is a flag, 1 after at
        // least one start from a checkpoint, and not a count.
        Send(Tables.LevelReport, level, $"line_name={SkinName}&score={level.PercentInfo.ActualPercent}&diamonds={level.CurrentDiamontsCollected}&"
            + $"event_diamonds={level.SpecialGemsCollected}&checkpoint={checkpoint}&crowns={level.CurrentRunStarsCollected}&"
            + $"revives={level.StartedFromCheckpointsCounter >= 1}&duration={level.PlayDuration}&session={GameController.Instance.SessionCount}&"
            + $"pass={level.PercentInfo.Percent}&own={own}&challenge={LevelsController.IsScoreMode}&guideline={aids.IsHintPathOn}&"
            + $"freerevive={aids.HasLevelRescuesInHeartsMode}&revivepop=0");
    }

    public static void FirstTimeLevelCompleted(LevelBase? level, string action)
    {
        // The check cannot be left to Send, because PlayerAttempts is read while the fields are
        // built.
        if (level != null) Send(Tables.FirstTimeLevelCompleted, level, $"times={level.PlayerAttempts}&rewards={ButtonAction(action)}");
    }

    /// <summary>
    /// Unlocking for a time is 3 and buying with coins 5; showing and closing come from PageAction
    /// as 1 and 2.
    /// </summary>
    public static void LevelUnlockInterfaceReport(LevelBase? level, string action) => Send(Tables.LevelUnlock, level, $"action={action switch
    {
        Actions.LevelUnlockUnlockTemporarilyClicked => 3,
        Actions.LevelUnlockByCoinsClicked => 5,
        _ => PageAction(action),
    }}");

    public static void SendMissionReport(LevelBase? level, CoinsController.CoinsRewardParams reward) =>
        Send(Tables.MissionReport, level, $"mission={Missions.GetRewardId(reward.types)}");

    /// <summary>Reports the unlocked levels if `action` is 1, or the finished levels if it is 2.</summary>
    public static void ReportUnLockLevelsInfo(int action)
    {
        // Spares the walk through the levels, and also skips the log entry below.
        if (!AnalyticsReporter.Instance.IsHeard) return;
        var unlocked = LevelUnlockController.Instance.GetUnlockedLevels();
        LevelInAppName[] passed = [.. Levels.Where(static level => level.Percent >= 100).Select(static level => level.LevelInAppName)];
        // Each level is written with at least two digits and a comma, so levels 3 and 12 give
        // "03,12,". Any action other than 1 or 2 gives an empty list.
        var names = string.Concat((action switch { 1 => unlocked, 2 => passed, _ => [] }).Select(static level => $"{(int)level:00},"));
        var player = ActivityController.Instance.GetPlateNumber() < RunsOfNewPlayer ? 1 : 2;
        // Both counts are sent whatever the action is; only the list of names depends on it.
        Send(Tables.LevelsUnLockInfo, $"action={action}&level_name_num={names}&unlocknum={unlocked.Count}&passnum={passed.Length}&if_newplayer={player}");
        CommonUtils.Log("[EventsSender][ReportUnLockLevelsInfo] action = ", action, " ; level_name_num = ", names,
            " ; unlocknum = ", unlocked.Count, " ; passnum = ", passed.Length, " ; if_newplayer = ", player);
    }

    /// <summary>Reports whether instant revival is switched on, and also the hint path if the level has one.</summary>
    public static void AidsReport(LevelBase? level)
    {
        // A missing controller counts as switched off.
        GuideLineToggleReport(level, HintPathSettingController.Instance is { UseHintsPaths: true });
        InstantRevivalToggleReport(level, InstantRevivalController.IsArmed);
    }

    public static void GuideLineToggleReport(LevelBase? level, bool toggleState)
    {
        if (HintPathSettingController.Instance is { IsAvailableForCurrentLevel: true })
            SendToggle(Tables.GuideLineToggleReport, "guideline", toggleState, level);
    }

    /// <summary>
    /// Instant revival is reported under the table and key for fever time, so look for it there.
    /// </summary>
    public static void InstantRevivalToggleReport(LevelBase? level, bool toggleState) =>
        SendToggle(Tables.FeverTimeToggleReport, "fever_time", toggleState, level);

    public static void CrownCollectReport(eAction action, eCrownCollectScene scene) =>
        Send(Tables.crownchest, $"action={(int)action}&scene={(int)scene}&level_name={LevelsButtonsController.FocusedLevelName.ToString()}");

    /// <summary>
    /// Scene 2 is the game over screen; every other state is 1.
    /// </summary>
    public static void MusicButtonsReport(LevelBase? level, MusicButtonsFields.MusicPlatform musicPlatform) =>
        Send(Tables.MusicButtonsReport, level, $"scene={(GameController.Instance.CurrentState == GameState.GAME_OVER ? 2 : 1)}&platform={(int)musicPlatform}");

    /// <summary>Reports an action on a screen that offers help or another run. For the screen "10", the report names the focused level instead of `level`.</summary>
    public static void ReviveInterfaceReport(LevelBase? level, string action, string scene, bool videoWatched)
    {
        // This must come before the null check: `level` may be null for this screen, and the
        // focused level that replaces it may be missing too.
        if (scene == "10") level = LevelsButtonsController.FocusedLevel;
        if (level == null || !AnalyticsReporter.Instance.IsHeard) return;
        // Text without an arm of its own is accepted as a number from 14 to 22: "15" gives 15,
        // while "23" or " 15" gives 0.
        var actionId = action switch
        {
            Actions.InterfaceDisplay or "1" => 1,
            Actions.CloseClicked => 2,
            Actions.ContinueButtonClicked => 3,
            Actions.HintPathWindowsShouldShow => 6,
            Actions.NewAdPlayHeartButtonClick => 7,
            Actions.NewAdPlayHeartButtonShow => 8,
            Actions.EndPanelRetryPlayClick => 9,
            Actions.EndPanelNextLevelClick => 10,
            Actions.EndPanelCloseButtonClick => 13,
            _ => NumberIn(action, 14, 22),
        };
        // Named screens take 1 to 8, and NumberIn lets 9 to 12 through as text, so the "10"
        // handled above is sent as 10.
        var sceneId = scene switch
        {
            Revive.ReviveHeartPage => 1,
            Revive.ReviveVideoPage => 2,
            Revive.ReviveGemsPage => 3,
            Revive.RetryPlayGame => 4,
            Revive.RetryPlayGameGetEnery => 5,
            Revive.EndingPanel => 6,
            Revive.BootlinePopUpPanel => 7,
            Revive.InfiniteRevivePage => 8,
            _ => NumberIn(scene, 9, 12),
        };
        // The star ID is shifted by one, like the checkpoint in SendLevelEndReport.
        Send(Tables.ReviveReport, level, $"action={actionId}&scene={sceneId}&checkpoint={level.CurrentStarID + 1}&if_ads={videoWatched}&"
            + $"revive_page={(LevelPassRewardController.Instance.PassRewardSwitch == 1 ? 2 : 1)}");
        // Logs the scene as it was passed in, not the number that was sent.
        CommonUtils.Log("[ReviveInterfaceReport]", "Action = ", actionId, ", Scene = ", scene);
    }

    /// <summary>Reports an action on an offer of start points or hints.</summary>
    public static void EventResurrecPointAllReport(string action, string scene)
    {
        // Showing and clicking the same offer share a number; the action tells them apart.
        var sceneId = scene switch
        {
            ResurrePoint.GuideHintPointButton => 1,
            ResurrePoint.GuideBuyHintPointButton => 2,
            ResurrePoint.ShowOneResurrePointButton or ResurrePoint.ClickOneResurrePointButton => 3,
            ResurrePoint.ShowTwoResurrePointButton or ResurrePoint.ClickTwoResurrePointButton => 4,
            ResurrePoint.ShowEndPageUnLockTip or ResurrePoint.ClickEndPageUnLockTip => 5,
            ResurrePoint.ShowEndPageUserTip or ResurrePoint.ClickEndPageUserTip => 6,
            _ => 0,
        };
        Log.Info($"[EventsSender][EventResurrecPointAllReport] actionId = {ButtonAction(action)}; sceneId = {sceneId}");
        // Without a current level the key level_name is left out entirely instead of being sent
        // empty.
        if (CurrentLevelName is { } level) Send(Tables.ResurrePointReport, $"action={ButtonAction(action)}&scene={sceneId}&level_name={level}");
        else Send(Tables.ResurrePointReport, $"action={ButtonAction(action)}&scene={sceneId}");
    }

    /// <summary>
    /// Null if the controller or its settings are missing, which leaves line_name empty in the
    /// reports.
    /// </summary>
    private static string? SkinName => LineCustomizationController.Instance?.CurrentSettings.OrNull()?.KeyName;

    /// <summary>
    /// Writes the state as 1 or 0 ahead of the level, so the order of fields differs from the Send
    /// overload that takes a level. It therefore checks for null itself.
    /// </summary>
    private static void SendToggle(string table, string key, bool state, LevelBase? level)
    {
        if (level != null) Send(table, $"{key}={state}&level={GetLevelIndex(level)}&level_name={level.Name}");
    }

    // Returns the number in `text`. Returns 0 if the text is not a number from `first` to `last`.
    private static int NumberIn(string? text, int first, int last) =>
        int.TryParse(text, System.Globalization.NumberStyles.None, null, out var number) && number >= first && number <= last ? number : 0;
}
