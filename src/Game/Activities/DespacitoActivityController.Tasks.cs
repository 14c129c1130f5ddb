/*
 * Keeps the event's tasks by stage and lets them be advanced, claimed and counted for the red
 * dots. DealTasks sorts the record's tasks into three dictionaries, and TasksOf picks the one that
 * lookups and claims work on, by the present stage. Each task gets OnTaskClaimed as its callback,
 * which collects the pieces, saves and raises TaskProgressed with true; a watched video raises it
 * with false.
 */
using static Segno.Game.TaskReceivedState;
using static Segno.Game.TaskType;

namespace Segno.Game;

// Each stage has its own tasks, which can be done several times a day.
public sealed partial class DespacitoActivityController
{
    private readonly Dictionary<TaskType, TaskBase> firstStageTasks = [];
    private readonly Dictionary<TaskType, TaskBase> secondStageTasks = [];
    private readonly Dictionary<TaskType, TaskBase> thirdStageTasks = [];

    /// <summary>A task has come on, or its reward was taken.</summary>
    public Signal<TaskType, bool> TaskProgressed = new();

    internal IReadOnlyDictionary<TaskType, TaskBase> StageTasks => TasksOf(Stage);

    public ActivityTaskState? GetTask(TaskType type) => TasksOf(Stage).GetValueOrDefault(type)?.taskDataBase;

    /// <summary>
    /// False also when the present stage has no task of this type.
    /// </summary>
    public bool ProgressTask(TaskType type, int amount, LevelInAppName level) => TasksOf(Stage).GetValueOrDefault(type)?.AddProgress(amount, level) == true;

    public void ClaimTask(TaskType type)
    {
        if (TasksOf(Stage).GetValueOrDefault(type)?.Receive() == true) SaveState();
    }

    /// <summary>A video was watched for the task that asks for one.</summary>
    public void CompleteWatchAdTask()
    {
        var type = Stage switch { 1 => WatchTheVideo, 2 => WatchAD, 3 => WatchAD_3, _ => TaskType.None };
        if (type == TaskType.None) return;
        ProgressTask(type, 1, LevelInAppName.ComingSoon);
        SaveState();
        // The progress is saved by now; without a panel just the signal and the report are left
        // out.
        if (NewDespacitoPanel.Inastance == null) return;
        TaskProgressed.Raise(type, false);
        EventsSender.EventActivityAllReport(EventsDataNames.Actions.UIShow, "DespactioTaskOneGetShow", Stage == 3 ? "3" : $"{Activities.configId}", Stage);
    }

    public bool HasRewardToClaim() => TasksOf(Stage).Values.Any(static task => task.taskDataBase is { currentReceivedState: AgreedButNotReceived });

    /// <summary>Something can be taken, or has not been looked at today.</summary>
    public bool HasRedDot()
    {
        // The first task that is claimable or still lacking decides the answer; those in another
        // state, or without one, are passed over.
        foreach (var task in TasksOf(Stage).Values)
        {
            switch (task.taskDataBase?.RefreshReceiveState())
            {
                case AgreedButNotReceived: return true;
                case ALackOf: return CountRedDots() > 0;
            }
        }

        return false;
    }

    public int CountRedDots() => TasksOf(Stage).Values.Select(static task => task.taskDataBase).OfType<ActivityTaskState>().Sum(static task =>
    {
        // Comes first because the state and the count below are read from the refreshed task.
        task.RefreshProgress();
        return task.currentReceivedState == AreadyFinish ? 0 : task.redDotCurrentNum;
    });

    /// <summary>
    /// Any other stage gives a new, empty dictionary, so callers find no task and need no check of
    /// their own.
    /// </summary>
    private Dictionary<TaskType, TaskBase> TasksOf(int stage) => stage switch { 1 => firstStageTasks, 2 => secondStageTasks, 3 => thirdStageTasks, _ => [] };

    // "2|2|1" are the last places on the pages of the stages, whose count begins at 0: three tasks each.
    private void DealTasks(ActivityTaskRecord record)
    {
        var pages = ActivityController.ReadStages(record.stagePageCounts, [2, 2, 1]);
        // With [2, 2, 1] the limits are 2, 5 and 8: places 0 to 2 go to stage 1, 3 to 5 to stage
        // 2, 6 to 8 to stage 3, and later ones are dropped.
        var (first, second, third) = (pages[0], pages[0] + pages[1] + 1, pages.Sum() + 3);
        foreach (var (place, state) in record.tasks.Index())
        {
            // A skipped heart task still uses up its place, so the tasks after it stay in their
            // stages.
            if (place > third || state.taskType == HowMuchHeartCount0 && !HeartsController.Instance.IsHeartsMode) continue;
            var task = new TaskBase();
            task.Initialize(OnTaskClaimed, state, activityLog);
            // If a type occurs twice within a stage, the first task is kept.
            TasksOf(place <= first ? 1 : place <= second ? 2 : 3).TryAdd(state.taskType, task);
        }

        foreach (var task in firstStageTasks.Values) task.Refresh();
    }

    private void OnTaskClaimed(TaskType taskType, bool isLastTime, bool isCompleted, int everyTimeGet)
    {
        if (IsTargetReached()) return;
        // Collect caps the count at the target: with a target of 100 and 95 collected, a gain of
        // 10 gives 100. As the check above has ruled out an earlier finish, the unlocking below
        // belongs to the claim that reaches the target.
        Collect(everyTimeGet);
        if (IsTargetReached() && EventLevel != LevelInAppName.Despacito) UnlockEventRewards();
        TaskProgressed.Raise(taskType, true);
        SaveState();
    }
}
