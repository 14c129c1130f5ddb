using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>The card of a song event on the result screen. It can show the number of collected pieces of the song.</summary>
public sealed class EndPanelActivityItem : EndPanelEventItem
{
    /// <summary>Images that show a piece of the event's song.</summary>
    [Authored] public Image[] ActivityEndPanelDebrisImage = [];

    /// <summary>Whether one of the earlier events, World Cup or Faded, is open and not completed yet.</summary>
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
        // The World Cup event counts its pieces only on its own page, so show its name instead.
        if (IsWorldCupOpen) progressText.Content = Translator.GetString("World Cup");
        if (Activity.getNewFadedController() is { } faded) ShowCount(faded.GetCollectedCount());
        ShowLook(songEvent?.HasRewardToClaim() == true);
        if (songEvent is not null && DespacitoActivityController.IsStageKnown) ShowCount(songEvent.StageCount);
    }

    // Opens the page of the newest running song event. Going back from there leads through the pages of the older ones.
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
