/*
 * Adapts the shared task row to the song event: which level a task leads to, which title a
 * finished task shows and what is reported on a click. Task types without a special case here
 * mostly fall through to `TaskRow`.
 */
using static Segno.Game.TaskType;

namespace Segno.Game;

/// <summary>A row for a task of the song event.</summary>
public sealed class NewDespacitoItem : TaskRow
{
    protected override TaskEvent Event => SongEvent;

    private static DespacitoActivityController SongEvent => ActivityController.Instance.getDespactioActivity()!;

    // While one of these three tasks is unfinished, its button leads nowhere.
    protected override bool HasWay(TaskType type) => type is not (Checkpoint or CustomsClearance or CustomsAssignLevel);

    /// <summary>
    /// Both special cases yield null while there is no `LevelsButtonsController`.
    /// </summary>
    protected override LevelBase? FindLevel(TaskType type) => type switch
    {
        CompleteCheckpointGetCrown => LevelsButtonsController.Instance?.GetTheMostSimpleNotClearance(type),
        PercentageClearance => LevelsButtonsController.Instance?.PercentageClearance(),
        _ => base.FindLevel(type),
    };

    protected override string FindClearedTitle(TaskType type) => type switch
    {
        PercentageClearance => SongEvent.percentLevelTitle,
        CompleteCheckpointGetCrown => SongEvent.crownLevelTitle,
        _ => base.FindClearedTitle(type),
    };

    protected override void GoToLevel(TaskType type)
    {
        // Both static values are set before the base call, so they already hold when the jump to
        // the level begins.
        ActivityController.ClickTaskType = type;
        NewGameController.RewardSwitch = false;
        base.GoToLevel(type);
    }

    protected override void Report(TaskType type, bool isClaim)
    {
        // The base report is used only for the way to `UseHeart`. That type has no name below, so
        // the method then returns without a second report.
        if (type == UseHeart && !isClaim) base.Report(type, isClaim);
        var task = type switch
        {
            WatchTheVideo or WatchAD or WatchAD_3 => "One",
            BuyAssignSkin or HowMuchHeartCount0 or HowMuchHeartCount1 => "Two",
            CustomsClearanceMostSimple or PercentageClearance or CompleteCheckpointGetCrown => "Three",
            _ => "",
        };
        if (task.Length == 0) return;
        // For example, claiming `BuyAssignSkin` gives "DespactioTaskTwoGet", and going to it gives
        // "DespactioTaskTwoGo".
        var scene = $"DespactioTask{task}{(isClaim ? "Get" : "Go")}";
        if (type == WatchAD_3 && !isClaim)
            EventsSender.EventActivityAllReport(EventsDataNames.Actions.ButtonClicked, scene, "3", ActivityController.Instance.GetDespcitoStage());
        else SongEventOffer.Report(EventsDataNames.Actions.ButtonClicked, scene);
    }
}
