/*
 * Builds the card shown when a trial ends and connects its ways out: paying coins, watching a
 * video or closing. `OnStarted` notes the current level, reports the display and starts the level
 * again at once if it is already unlocked for good. `ClickedCancel` uses the noted level to pick
 * the next state.
 */
using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>Opens where a trial ends: coins or a video let the run go on from there.</summary>
public sealed class TrialInfoPanel : UiAnimation
{
    private LevelBase? level;

    public void ClickedCancel()
    {
        EventsSender.TrialInterfaceReport(level, Actions.CloseClicked);
        // Only the level named in `needUnLockNeme`, while `TaskSwitching` is on, leads to the
        // activity. Without a level or with another name, the run ends in GAME_OVER.
        var hasEvent = level != null && ActivityController.TaskSwitching && level.LevelInAppName == ActivityController.Instance.needUnLockNeme;
        GameController.Instance.ChangeState(hasEvent ? GameState.TRIAL_GOTOACTIVITY : GameState.GAME_OVER);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        level = LevelsController.INSTANCE?.CurrentLevel;
        EventsSender.EventNewActivityReport(Actions.UIShow, "LevelTryPlayBuyInBattle");
        if (level == null) return;
        EventsSender.TrialInterfaceReport(level, Actions.InterfaceDisplay);
        if (LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName)) level.StartFromTrialPoint();
    }

    [Template("Panel/TrialPanelOnBattle")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<TrialInfoPanel>("TrialPanelOnBattle", GameState.TRIAL_INFO_POP_UP_ONLEVEL);
        var card = new Card(panel, "trialend");
        card.AddPicture(Icon.Lock, Style.Accent);
        card.AddText("trialgoon");
        var price = card.AddPrice("Unlock", Icon.Coin, 0, static () => { });
        var button = price.SceneObject.Add<UnlockLevelBtn>();
        // The row is made with price 0, so refresh the button first and then copy its price.
        button.RefreshView();
        price.Price = button.Price;
        var video = panel.SceneObject.AddVideo(WatchVideoRewardType.UNLOCK_LEVEL);
        price.Instead = card.AddQuiet("Go on once", video.WatchVideo, Icon.Video).AsFirstChoice();
        card.AddClose(panel.ClickedCancel);
        return panel.SceneObject;
    }
}
