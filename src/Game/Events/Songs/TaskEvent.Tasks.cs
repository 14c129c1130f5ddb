using static Segno.Game.TaskReceivedState;
using static Segno.Game.TaskType;

namespace Segno.Game;

// Counts runs for the tasks, and pays the rewards of tasks.
public abstract partial class TaskEvent
{
    private LevelBase? simplestLevelInRun;

    /// <summary>Raised when the event's page must update a task. The second argument is whether the task's reward was taken.</summary>
    public Signal<TaskType, bool> TaskChanged = new();

    /// <summary>The event's tasks. An event with stages returns only those of the current stage.</summary>
    public abstract IReadOnlyDictionary<TaskType, TaskBase> tasks { get; }

    /// <summary>The title of the level that last advanced the task `CustomsClearanceMostSimple`.</summary>
    public string lastClearedLevelTitle { get; private set; } = "";

    protected virtual bool AreResultsCounted => pageShown;

    public ActivityTaskState? GetTask(TaskType type) => tasks.GetValueOrDefault(type)?.taskDataBase;

    /// <summary>Whether a task has advanced since the latest run began.</summary>
    internal bool HasGainedInRun { get; private set; }

    public bool AddTaskProgress(TaskType type, int amount, LevelInAppName level = LevelInAppName.ComingSoon)
    {
        var hasGained = tasks.GetValueOrDefault(type)?.AddProgress(amount, level) == true;
        HasGainedInRun |= hasGained;
        return hasGained;
    }

    public void ClaimTaskReward(TaskType type)
    {
        if (tasks.GetValueOrDefault(type)?.Receive() == true) Save();
    }

    /// <summary>Whether the icon of an event without stages has a red dot, for example because a daily task has a reward to take.</summary>
    public bool HasRedDot()
    {
        var states = tasks.Values.Select(static task => task.taskDataBase?.RefreshReceiveState()).ToArray();
        return states.Contains(AgreedButNotReceived) || states.Contains(ALackOf) && CountRedDots() > 0;
    }

    public int CountRedDots() => tasks.Values.Select(static task => task.taskDataBase).OfType<ActivityTaskState>().Sum(static task =>
    {
        task.RefreshProgress();
        return task.currentReceivedState == AreadyFinish ? 0 : task.redDotCurrentNum;
    });

    protected virtual void Subscribe()
    {
        LevelBase.LevelStarted += OnLevelStarted;
        LevelBase.RunCounted += OnRunCounted;
        ActivityController.onFirstShowMainPage += OnFirstShowMainPage;
    }

    /// <summary>Closes the event, so that runs no longer count for it.</summary>
    internal virtual void Close()
    {
        activityOpen = false;
        LevelBase.LevelStarted -= OnLevelStarted;
        LevelBase.RunCounted -= OnRunCounted;
        ActivityController.onFirstShowMainPage -= OnFirstShowMainPage;
    }

    protected TaskBase MakeRunner(ActivityTaskState state, string taskLog)
    {
        var task = new TaskBase();
        task.Initialize(OnTaskReturned, state, taskLog);
        return task;
    }

    protected virtual void OnLevelStarted(LevelBase level)
    {
        HasGainedInRun = false;
        if (level.SavePoints.OrNull() is not { } points || points.rescuePoint == null)
        {
            AddTaskProgress(Checkpoint, 1);
            AddTaskProgress(CustomsAssignLevel, 1, level.LevelInAppName);
        }

        simplestLevelInRun = LevelsButtonsController.Instance?.GetTheMostSimpleNotClearance(CustomsClearanceMostSimple);
        if (simplestLevelInRun != level) simplestLevelInRun = null;
    }

    protected virtual void OnRunCounted(LevelBase level)
    {
        if (IsSimplestInRun(level) && level.PercentInfo?.ActualPercent == 100 && AreResultsCounted && AddTaskProgress(CustomsClearanceMostSimple, 1))
            Store.SetString(Keys.LevelTitle + log, lastClearedLevelTitle = level.Title);
    }

    protected bool IsSimplestInRun(LevelBase level) => level == simplestLevelInRun;

    protected virtual bool IsGreetedBy(BoundleDialogType dialog) => dialog == BoundleDialogType.FADED_ACTIVITY_DIALOG;

    /// <summary>
    /// Called when a task has given the player the last piece that the event requires. By default, gives the final rewards immediately.
    /// </summary>
    protected virtual void Win() => GrantFinalRewards();

    protected virtual void OnTaskReturned(TaskType taskType, bool isLastTime, bool isCompleted, int everyTimeGet)
    {
        if (IsTargetReached()) return;
        Collect(everyTimeGet);
        if (IsTargetReached()) Win();
        TaskChanged.Raise(taskType, true);
        Save();
    }

    private void OnFirstShowMainPage(BoundleDialogType dialog)
    {
        if (!activityOpen || pageShown || !IsGreetedBy(dialog)) return;
        // The page marks itself as shown when it opens. The page of a finished event does not open, so mark it here.
        if (IsFinished()) MarkPageShown();
        else GameController.Instance.ChangeState(Page);
    }
}
