using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>The page of the previous song event.</summary>
public sealed class NewFadedPanel : SingleStagePanel<NewFadedItem>
{
    protected override SingleStageEvent? Event => SongEvent;

    // The bar of this event has no captions.
    protected override float RewardsHeight => 226;

    private static FadedActivityController? SongEvent => Activities.getNewFadedController();

    [Template("Panel/NewFadedPanel")]
    private static SceneObject Make()
    {
        MainPanel.Instance?.ShowLevel(Activities.needUnLockNeme, true);
        var panel = UiKit.MakePanel<NewFadedPanel>("NewFadedPanel", GameState.NEW_FADED);
        panel.Build(Activities.needUnLockNeme, "songskinpieces", WatchVideoRewardType.SPECIAL_EVENT_PAGE, FindName(Activities.needUnlockLine));
        return panel.SceneObject;
    }

    internal static SceneObject MakeIcon() => EdgeIcon.Make("NewFaded", Icon.Piece, static () => Open(Scenes.WorldCupMainUIActivityIcon), static icon =>
    {
        icon.IsDue = static () => SongEvent?.IsActive() == true;
        icon.HasNews = static () => SongEvent?.HasRedDot() == true;
    });

    /// <summary>Opens the page if the event is still active.</summary>
    /// <param name="scene">The screen from which the player comes, for the statistics.</param>
    internal static void Open(string scene)
    {
        if (SongEvent?.IsActive() != true) return;
        GameController.Instance.ChangeState(GameState.NEW_FADED);
        Report(Actions.ButtonClicked, scene);
    }

    protected override void ShowFinishReward(SingleStageEvent shown)
    {
        base.ShowFinishReward(shown);
        Report(Actions.ButtonClicked, Scenes.WorldCupFinalAwardPage);
    }
}
