/*
 * Sends statistics through three private helpers: `ReportIcon`, `ReportTask` and `ReportAdButton`.
 * The task reports read the counts at the moment of the call, so calling them before or after a
 * change of the counts decides which numbers are sent. Icon reports are dropped when they do not
 * fit the state of the task.
 */
using static Segno.Game.EventsDataNames;

namespace Segno.Game;

// Reports for the statistics: how players use the activity for free revives.
public sealed partial class InfiniteResurreController
{
    public void ReportMainIconShow() => ReportIcon(Actions.UIShow, isFull: false);
    public void ReportFullIconShow() => ReportIcon(Actions.UIShow, isFull: true);
    public void ReportMainIconClick() => ReportIcon(Actions.ButtonClicked, isFull: false);
    public void ReportFullIconClick() => ReportIcon(Actions.ButtonClicked, isFull: true);
    public void ReportPanelShow() => ReportTask(Actions.UIShow, Scenes.InfiniteResurreActivityPanel);
    public void ReportPanelAdClick() => ReportTask(Actions.ButtonClicked, Scenes.InfiniteResurreActivityPanel);
    /// <summary>
    /// Call this after `AddPlayedNumber` and before `ClaimEndReward`, which resets the count: the
    /// last of 7 videos is then sent as 7 of 7, not 0 of 7.
    /// </summary>
    public void ReportPanelVideoWatched() => ReportTask(Actions.ButtonClickedDesplayAd, Scenes.InfiniteResurreActivityPanel);
    public void ReportPanelClose() => ReportTask(Actions.CloseClicked, Scenes.InfiniteResurreActivityPanel);
    public void ReportHeartShow() => ReportTask(Actions.UIShow, Scenes.InfiniteResurreActivityYHeart, isInLevel: true);
    public void ReportHeartClick() => ReportTask(Actions.ButtonClicked, Scenes.InfiniteResurreActivityYHeart, isInLevel: true);
    public void ReportNoHeartShow() => ReportTask(Actions.UIShow, Scenes.InfiniteResurreActivityNHeart, isInLevel: true);
    /// <summary>
    /// Differs from `ReportNoHeartClick` only in the action: `ButtonClicked` here,
    /// `ButtonClickedDesplayAd` there.
    /// </summary>
    public void ReportNoHeartClick2() => ReportTask(Actions.ButtonClicked, Scenes.InfiniteResurreActivityNHeart, isInLevel: true);
    public void ReportNoHeartClick() => ReportTask(Actions.ButtonClickedDesplayAd, Scenes.InfiniteResurreActivityNHeart, isInLevel: true);
    public void ReportAdButtonShow() => ReportAdButton(Actions.NewAdPlayHeartButtonShow);
    public void ReportAdButtonClick() => ReportAdButton(Actions.NewAdPlayHeartButtonClick);

    private static void ReportAdButton(string action) =>
        EventsSender.ReviveInterfaceReport(LevelsButtonsController.FocusedLevel, action, Revive.InfiniteRevivePage, false);

    // Reports an action on the activity's icon, but only if `isFull` tells correctly whether the task is complete.
    private void ReportIcon(string action, bool isFull)
    {
        // Compares from left to right: (played == task) == `isFull`. At 3 of 7, only the main
        // icon's report passes; at 7 of 7, only the full icon's.
        if (PlayedNumber == TaskNumber == isFull)
            EventsSender.InfiniteHeartReport(action, isFull ? Scenes.InfiniteResurreMainIconEnd : Scenes.InfiniteResurreMainIconDidEnd, 0, 0, 0, false, 0);
    }

    private void ReportTask(string action, string scene, bool isInLevel = false) =>
        EventsSender.InfiniteHeartReport(action, scene, TaskNumber, PlayedNumber, TodayRewardNumber, isInLevel, 0);
}
