/*
 * Turns the signals of play, such as starts, exits, percents, crowns and revives, into progress of
 * the event's tasks. SubscribeEvents attaches the handlers once the tasks are dealt, and Close
 * detaches them. OnLevelStarted notes whether the run is on the simplest open level, and the exit
 * and crown handlers compare with that note. When such a task comes on, the title of the level is
 * stored, so that it can be loaded again later.
 */
using static Segno.Game.TaskType;

namespace Segno.Game;

// What runs do for the tasks.
public sealed partial class DespacitoActivityController
{
    private const int LeastPercent = 30;
    private const int AllCrowns = 3;

    /// <summary>
    /// Set anew at each start, and null unless the started level is the one that
    /// GetTheMostSimpleNotClearance returns. While it is null, neither an exit nor a crown counts.
    /// </summary>
    private LevelBase? simpleLevelOfRun;
    private LevelBase? percentageLevel;

    // The levels that have brought the tasks on, for their rows
    public string percentLevelTitle { get; private set; } = "";
    public string simpleLevelTitle { get; private set; } = "";
    public string crownLevelTitle { get; private set; } = "";

    /// <summary>
    /// The title keys end in activityLog, so BuildSaveKeys has to run before they are used; this
    /// keeps the titles of different events apart.
    /// </summary>
    private string PercentTitleKey => "1VZ3_LastLevelTitle_" + activityLog;
    private string SimpleTitleKey => "2VZ3_LastLevelTitle_" + activityLog;
    private string CrownTitleKey => "3VZ3_LastLevelTitle_" + activityLog;

    /// <summary>Another event follows, or none: this one counts no more.</summary>
    internal void Close()
    {
        isOpen = false;
        // Must mirror SubscribeEvents: a handler missing here would still be called after the
        // event has closed.
        CloudSave.LoadCompleteHandler -= OnCloudDataLoaded;
        HeartsController.Instance.ReviveCountChanged -= OnReviveCountChanged;
        LevelBase.LevelStarted -= OnLevelStarted;
        LevelBase.LevelExit -= OnLevelExit;
        LevelBase.LevelPercent -= OnLevelPercent;
        LevelBase.LevelCrown -= OnLevelCrown;
        ActivityController.onFirstShowMainPage -= HandleFirstShowMainPage;
    }

    /// <summary>Notes whether the event's level has still to be won, which the results ask.</summary>
    internal static void OnCloudDataLoaded()
    {
        // Stores "True" while the level is still locked and "False" once it is unlocked for good.
        // If the event's level is Spring, nothing is written.
        if (EventLevel != LevelInAppName.Spring) Preferences.SetString("isShowTask" + Activities.ThisAcitivityLog, (!IsEventLevelUnlocked()).ToString());
    }

    private void SubscribeEvents()
    {
        CloudSave.LoadCompleteHandler += OnCloudDataLoaded;
        HeartsController.Instance.ReviveCountChanged += OnReviveCountChanged;
        LevelBase.LevelStarted += OnLevelStarted;
        LevelBase.LevelExit += OnLevelExit;
        LevelBase.LevelPercent += OnLevelPercent;
        LevelBase.LevelCrown += OnLevelCrown;
        ActivityController.onFirstShowMainPage += HandleFirstShowMainPage;
    }

    private void LoadTitles() =>
        (percentLevelTitle, simpleLevelTitle, crownLevelTitle) = (Store.GetString(PercentTitleKey, ""), Store.GetString(SimpleTitleKey, ""), Store.GetString(CrownTitleKey, ""));

    private void HandleFirstShowMainPage(BoundleDialogType type)
    {
        if (type != BoundleDialogType.FADED_ACTIVITY_DIALOG || !isOpen || pageShown) return;
        // A finished event is marked as shown too; just the change of screen below depends on it
        // being unfinished.
        MarkPageShown();
        if (!IsFinished()) GameController.Instance.ChangeState(GameState.NEW_DESPACITO);
    }

    private void OnReviveCountChanged(int count)
    {
        if (ActivityController.TaskSwitching) ProgressTask(Stage switch { 1 => HowMuchHeartCount0, 2 => HowMuchHeartCount1, _ => UseHeart }, count, LevelInAppName.ComingSoon);
    }

    private void OnLevelStarted(LevelBase level)
    {
        // A run counts as a new start if the level has no save points or no rescue point is set.
        if (level.SavePoints.OrNone() is not { } points || points.rescuePoint == null)
        {
            ProgressTask(Checkpoint, 1, LevelInAppName.ComingSoon);
            ProgressTask(CustomsAssignLevel, 1, level.LevelInAppName);
        }

        // Asked at the start and kept, so that the exit and the crown are judged by the choice
        // made before the run, whatever the same question would return afterwards.
        simpleLevelOfRun = LevelsButtonsController.Instance?.GetTheMostSimpleNotClearance(CustomsClearanceMostSimple);
        if (simpleLevelOfRun != level) simpleLevelOfRun = null;
        percentageLevel = LevelsButtonsController.Instance?.PercentageClearance();
        if (percentageLevel != null && ActivityController.TaskSwitching) AssignPercentageLevel(percentageLevel.LevelInAppName);
    }

    // It keeps its level until it is done.
    private void AssignPercentageLevel(LevelInAppName level)
    {
        if (GetTask(PercentageClearance) is { } task && (task.assignLevel == LevelInAppName.ComingSoon || task.RefreshReceiveState() == TaskReceivedState.AreadyFinish))
            task.assignLevel = level;
    }

    private void OnLevelExit(LevelBase level)
    {
        // Advance stands last because it changes the task, so the other checks must have passed by
        // then. A missing PercentInfo is unequal to 100 and ends the method.
        if (level != simpleLevelOfRun || level.PercentInfo?.ActualPercent != 100 || !Advance(CustomsClearanceMostSimple, LevelInAppName.ComingSoon)) return;
        Store.SetString(SimpleTitleKey, simpleLevelTitle = level.Title);
    }

    private void OnLevelPercent(LevelBase level)
    {
        // At 29 percent nothing happens; at 30 the task is tried, and the title is stored if it
        // came on. A missing PercentInfo makes the comparison false.
        if (level.PercentInfo?.ActualPercent >= LeastPercent && Advance(PercentageClearance, level.LevelInAppName)) Store.SetString(PercentTitleKey, percentLevelTitle = level.Title);
    }

    private void OnLevelCrown(LevelBase level)
    {
        if (level != simpleLevelOfRun || level.CurrentRunStarsCollected != AllCrowns || !Advance(CompleteCheckpointGetCrown, LevelInAppName.ComingSoon)) return;
        Store.SetString(CrownTitleKey, crownLevelTitle = level.Title);
    }

    // Only for a player who has seen what it is for.
    private bool Advance(TaskType type, LevelInAppName level) => ActivityController.TaskSwitching && pageShown && ProgressTask(type, 1, level);
}
