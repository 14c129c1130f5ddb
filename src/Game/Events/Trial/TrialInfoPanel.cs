/*
 * Offers to unlock the level or go on once after a video, and decides where a player who declines
 * goes next. Make builds the card, then OnStarted remembers the current level and calls ShowWay,
 * which sets the price and the video offer and runs again when the countdown ends.
 */
using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>Opens where a trial of a level ends. The player can pay coins or watch a video to continue the run.</summary>
public sealed class TrialInfoPanel : UiAnimation
{
    private LevelBase? level;
    private PriceButton price = null!;
    private Countdown nextVideo = null!;

    public void ClickedCancel()
    {
        EventsSender.TrialInterfaceReport(level, Actions.CloseClicked);
        // Only the song of the running event leads to the page that offers this event. Any other
        // level, or none, leads to the game over screen.
        var hasEvent = level != null && ActivityController.TaskSwitching && level.LevelInAppName == ActivityController.Instance.needUnLockNeme;
        GameController.Instance.ChangeState(hasEvent ? GameState.TRIAL_GOTOACTIVITY : GameState.GAME_OVER);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        level = LevelsController.INSTANCE.CurrentLevel;
        ShowWay();
        // Offers the video again as soon as the wait is over, without reopening the page.
        Listen(nextVideo.Ended, ShowWay);
        EventsSender.EventNewActivityReport(Actions.UIShow, "LevelTryPlayBuyInBattle");
        if (level == null) return;
        EventsSender.TrialInterfaceReport(level, Actions.InterfaceDisplay);
        // A level that is already unlocked for good needs no offer, so the run goes on from the
        // trial point at once.
        if (LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName)) level.StartFromTrialPoint();
    }

    private void ShowWay()
    {
        VideoOffer.ShowWay(price.Instead!.SceneObject, nextVideo);
        // Copies the price from UnlockLevelBtn, because Make creates the button with a price of 0.
        price.Price = price.SceneObject.Get<UnlockLevelBtn>()!.Price;
    }

    [Template("Panel/TrialPanelOnBattle")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<TrialInfoPanel>("TrialPanelOnBattle", GameState.TRIAL_INFO_POP_UP_ONLEVEL);
        var card = new Card(panel, "trialend");
        var played = LevelsController.INSTANCE.CurrentLevel;
        card.AddLevelStage().ShowModel(played.OrNull() ?? LevelsButtonsController.FocusedLevel, "LuckyBoxPrefabs/Levels");
        card.AddText("trialgoon");
        if (played != null && ActivityController.Instance.WouldEndWith(played.LevelInAppName)) card.AddText("songbuy", Style.Small);
        panel.price = card.AddPrice("Unlock", Icon.Coin, 0, static () => { });
        panel.price.SceneObject.Add<UnlockLevelBtn>().RefreshView();
        var video = panel.SceneObject.AddVideo(WatchVideoRewardType.UNLOCK_LEVEL);
        // ShowWay uses `Instead` without a null check, so it must be set here.
        panel.price.Instead = card.AddQuiet("Go on once", video.WatchVideo, Icon.Video).AsFirstChoice();
        panel.nextVideo = card.Column.AddCountdown(default, "Next video in {0}");
        card.AddClose(panel.ClickedCancel);
        return panel.SceneObject;
    }
}
