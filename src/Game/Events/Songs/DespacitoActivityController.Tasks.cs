using static Segno.Game.TaskType;

namespace Segno.Game;

// Manages the tasks, which differ from stage to stage.
public sealed partial class DespacitoActivityController
{
    private readonly Dictionary<TaskType, TaskBase> firstStageTasks = [];
    private readonly Dictionary<TaskType, TaskBase> secondStageTasks = [];
    private readonly Dictionary<TaskType, TaskBase> thirdStageTasks = [];

    public override IReadOnlyDictionary<TaskType, TaskBase> tasks => TasksOf(Stage);

    public static bool IsEventLevelUnlocked() => LevelUnlockController.Instance.IsUnlockedPermanently(Activities.needUnLockNeme);

    /// <summary>Counts a watched video for the task that asks for one.</summary>
    public void CompleteWatchAdTask()
    {
        var type = Stage switch { 1 => WatchTheVideo, 2 => WatchAD, 3 => WatchAD_3, _ => TaskType.None };
        if (type == TaskType.None) return;
        ProgressTask(type, 1);
        Save();
        if (NewDespacitoPanel.Inastance == null) return;
        TaskProgressed.Raise(type, false);
        EventsSender.EventActivityAllReport(EventsDataNames.Actions.UIShow, "DespactioTaskOneGetShow", Stage == 3 ? "3" : $"{Activities.configId}", Stage);
    }

    /// <summary>Unlocks the level of a task temporarily and leads the player to it. Called after the player has watched a video.</summary>
    public void GoToTaskLevel()
    {
        var isPercentage = ActivityController.ClickTaskType == PercentageClearance;
        var level = isPercentage
            ? LevelsButtonsController.Instance?.PercentageClearance()
            : LevelsButtonsController.Instance?.GetTheMostSimpleNotClearance(CustomsClearanceMostSimple);
        if (isPercentage) ActivityController.ClickTaskType = TaskType.None;
        if (level == null) return;
        LevelUnlockController.Instance.UnlockTemporarily(level);
        ShowActivityLevel(level.LevelInAppName);
    }

    public bool HasRewardToClaim() => tasks.Values.Any(static task => task.taskDataBase is { currentReceivedState: TaskReceivedState.AgreedButNotReceived });

    private Dictionary<TaskType, TaskBase> TasksOf(int stage) => stage switch { 1 => firstStageTasks, 2 => secondStageTasks, 3 => thirdStageTasks, _ => [] };

    // Distributes the tasks to the stages. The default "2|2|1" of `stagePageCounts` allows three tasks in each stage.
    private void DealTasks(ActivityTaskRecord record)
    {
        var pages = ActivityController.ReadStages(record.stagePageCounts, [2, 2, 1]);
        var (first, second, third) = (pages[0], pages[0] + pages[1] + 1, pages.Sum() + 3);
        foreach (var (place, state) in record.tasks.Index())
        {
            if (place > third || state.taskType == HowMuchHeartCount0 && !HeartsController.Instance.IsHeartsMode) continue;
            TasksOf(place <= first ? 1 : place <= second ? 2 : 3).TryAdd(state.taskType, MakeRunner(state, log));
        }

        foreach (var task in firstStageTasks.Values) task.Refresh();
    }
}
