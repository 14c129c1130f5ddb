/*
 * Fills the common single-stage page with the song, texts and line name of one event. Make shows
 * the song's level in the main panel, then creates the panel and has Build fill it.
 */
using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>The page of the song event before the present one.</summary>
public sealed class NewFadedPanel : SingleStagePanel<NewFadedItem>
{
    protected override SingleStageEvent? Event => Activities.getNewFadedController();

    [Template("Panel/NewFadedPanel")]
    private static SceneObject Make()
    {
        MainPanel.Instance?.ShowLevel(Activities.needUnLockNeme, true);
        var panel = UiKit.MakePanel<NewFadedPanel>("NewFadedPanel", GameState.NEW_FADED);
        panel.Build(Activities.needUnLockNeme, "songskinpieces", WatchVideoRewardType.SPECIAL_EVENT_PAGE, FindName(Activities.needUnlockLine));
        return panel.SceneObject;
    }

    protected override void ShowFinishReward(SingleStageEvent shown)
    {
        // The base class shows the reward first; only then is the award page reported.
        base.ShowFinishReward(shown);
        Report(Actions.ButtonClicked, Scenes.WorldCupFinalAwardPage);
    }
}
