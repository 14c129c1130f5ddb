using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>The pieces collected for the song event, on the result.</summary>
public sealed class EndPanelActivityItem : EndPanelEventItem
{
    /// <summary>Show the stage that the event is in.</summary>
    [Authored] public Image[] ActivityEndPanelDebrisImage = [];

    private static ActivityController Activity => ActivityController.Instance;

    protected override void Awake()
    {
        base.Awake();
        Listen(TaskEvent.OnCurrentCountChange, Refresh);
    }

    protected override void Refresh()
    {
        var songEvent = Activity.getDespactioActivity();
        if (SongEventOffer.IsRunning && ActivityEndPanelDebrisImage.Length > 0) Activity.ActivityRefreshUI(ActivityEndPanelDebrisImage, UIState.ENDING);
        if (Activity.getNewFadedController() is { } faded) ShowCount(faded);
        if (songEvent is null) return;
        ShowLook(songEvent.HasRewardToClaim());
        ShowCount(songEvent);
    }

    // Each event that runs opens its page; the newest stays.
    protected override void OnClickItem()
    {
        if (Activity.getFootballActivity() is { activityOpen: true } football && !football.IsTargetReached()) OpenOld(GameState.WORLDCUP);
        if (Activity.getNewFadedController()?.IsActive() == true) OpenOld(GameState.NEW_FADED);
        if (Activity.getDespactioActivity()?.IsActive() != true) return;
        NewDespacitoPanel.isOnEndPanelEnter = true;
        GameController.Instance.ChangeState(GameState.NEW_DESPACITO);
        SongEventOffer.Report(Actions.ButtonClicked, Scenes.DespactioEndPageActivityClick);
    }

    private void ShowCount(TaskEvent shown) => progressText.Content = $"x{shown.GetCollectedCount()}";

    private static void OpenOld(GameState page)
    {
        GameController.Instance.ChangeState(page);
        EventsSender.EventNewActivityReport(Actions.ButtonClicked, Scenes.WorldCupResultsPage);
    }
}
