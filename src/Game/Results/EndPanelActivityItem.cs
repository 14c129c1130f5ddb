using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>The pieces collected in the present stage of the song event, on the result.</summary>
public sealed class EndPanelActivityItem : EndPanelEventItem
{
    /// <summary>Show the stage that the event is in.</summary>
    [Authored] public Image[] ActivityEndPanelDebrisImage = [];

    /// <summary>The events before the present one: only a developer opens them.</summary>
    internal static bool IsOldEventOpen => IsWorldCupOpen || IsFadedOpen;

    private static ActivityController Activity => ActivityController.Instance;

    private static bool IsWorldCupOpen => Activity.getFootballActivity() is { activityOpen: true } football && !football.IsTargetReached();
    private static bool IsFadedOpen => Activity.getNewFadedController()?.IsActive() == true;

    protected override void Awake()
    {
        base.Awake();
        Listen(TaskEvent.OnCurrentCountChange, Refresh);
    }

    protected override void Refresh()
    {
        var songEvent = Activity.getDespactioActivity();
        if (SongEventOffer.IsRunning && ActivityEndPanelDebrisImage.Length > 0) Activity.ActivityRefreshUI(ActivityEndPanelDebrisImage, UIState.ENDING);
        // Its pieces are counted on its own page.
        if (IsWorldCupOpen) progressText.Content = Translator.GetString("World Cup");
        if (Activity.getNewFadedController() is { } faded) ShowCount(faded.GetCollectedCount());
        ShowLook(songEvent?.HasRewardToClaim() == true);
        if (songEvent is not null && DespacitoActivityController.IsStageKnown) ShowCount(songEvent.StageCount);
    }

    // Each event that runs opens its page; the newest stays.
    protected override void OnClickItem()
    {
        if (IsWorldCupOpen) OpenOld(GameState.WORLDCUP);
        if (IsFadedOpen) OpenOld(GameState.NEW_FADED);
        if (Activity.getDespactioActivity()?.IsActive() != true) return;
        NewDespacitoPanel.isOnEndPanelEnter = true;
        GameController.Instance.ChangeState(GameState.NEW_DESPACITO);
        SongEventOffer.Report(Actions.ButtonClicked, Scenes.DespactioEndPageActivityClick);
    }

    private void ShowCount(int pieces) => progressText.Content = $"x{pieces}";

    private static void OpenOld(GameState page)
    {
        GameController.Instance.ChangeState(page);
        EventsSender.EventNewActivityReport(Actions.ButtonClicked, Scenes.WorldCupResultsPage);
    }
}
