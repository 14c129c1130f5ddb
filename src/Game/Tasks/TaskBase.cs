/*
 * Moves one activity task through its rounds; the counts and the state live in `taskDataBase`, and
 * the player's store keeps them between sessions. `Initialize` must come first, because without a
 * task the other methods change nothing. `AddProgress` fills the count and marks the reward as
 * ready. `Receive` then advances the round, lets `AfterReceive` choose the next state, empties the
 * count, saves and tells the listeners. A task for a skin can skip the counting through
 * `CheckSkinTask`.
 */
using static Segno.Game.TaskReceivedState;

namespace Segno.Game;

/// <summary>
/// Runs a task of an activity: counts the progress, and offers the reward each time that the task is complete, up to the daily limit.
/// </summary>
public class TaskBase
{
    /// <summary>
    /// Both names are parts of stored keys, so a change here makes `Load` miss the saved progress
    /// and fall back to its defaults.
    /// </summary>
    private const string CountKey = "VZ_CurrentCountRecord";
    private const string TimeKey = "VZ_CurrentTimeRecord";

    /// <summary>Raised when the reward of a task was taken.</summary>
    public event OnTaskReturn? onTaskReturn;

    public delegate void OnTaskReturn(TaskType taskType, bool isLastTime, bool isCompleted, int everyTimeGet);

    public ActivityTaskState? taskDataBase { get; private set; }

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    private static bool IsOwned(LineCustomizationNames skin) => LineCustomizationController.Instance?.IsUnlocked(skin) == true;

    /// <summary>
    /// False for `Line`, for other types of task, and while there is no task or no skin controller.
    /// </summary>
    private bool IsAboutOwnedSkin =>
        taskDataBase is { taskType: TaskType.BuyAssignSkin, assignSkin: not LineCustomizationNames.Line and var skin } && IsOwned(skin);

    public virtual void Initialize(OnTaskReturn onTaskReturn, ActivityTaskState taskDataBase, string activityLog)
    {
        // The order matters: `Load` needs the task to be set, and `CheckSkinTask` decides by the
        // state that has been loaded. The listener is added to those already there, so passing the
        // same one twice makes it run twice.
        this.taskDataBase = taskDataBase;
        taskDataBase.activityLog = activityLog;
        this.onTaskReturn += onTaskReturn;
        Load(activityLog);
        taskDataBase.Initialize(activityLog);
        CheckSkinTask();
    }

    public virtual void Load(string activityLog)
    {
        if (taskDataBase is not { } task) return;
        task.currentCount = Store.GetInt(task.Key(CountKey), 0);
        // Rounds are counted from 1, while the progress within a round starts at 0.
        task.currentTime = Store.GetInt(task.Key(TimeKey), 1);
        task.currentReceivedState = task.LoadReceivedState(activityLog);
    }

    /// <summary>Adds progress. Returns false if the task accepts no progress now, or no progress from this level.</summary>
    public virtual bool AddProgress(int amount, LevelInAppName level)
    {
        if (taskDataBase is not { } task) return false;
        if (task.currentCount >= task.maxCount) return Refuse("[TaskBase][Refresh] 任务已经完成了，但是未领取 TaskType = ");
        // A `maxTime` of -1 switches this limit off. `HaveToReceive` is the state that
        // `AfterReceive` sets once `currentTime` has reached `maxTime`.
        if (task.maxTime != -1 && task.currentTime >= task.maxTime && task.RefreshReceiveState() == HaveToReceive)
            return Refuse("[TaskBase][Refresh] 今天的任务已经全部完成，今天无法继续完成新的任务 TaskType = ");
        if (task.RefreshReceiveState() == AgreedButNotReceived) return Refuse("[TaskBase][Refresh] 已经完成一个任务，但是还未领取 TaskType = ");
        // The level counts if it matches, or if either side names no particular level. A task with
        // `ComingSoon` as its level therefore takes progress from every level.
        if (!IsAnyLevel(level) && !IsAnyLevel(task.assignLevel) && level != task.assignLevel) return Refuse("[TaskBase][Refresh] 指定的关卡和传递的关卡不匹配 TaskType = ");
        if (task.currentReceivedState == AreadyFinish) return Refuse("[TaskBase][Refresh] 该任务已经完全完成，无法继续完成了 TaskType = ");

        // The count may pass the goal: 8 of 10 plus 5 gives 13, which is complete.
        task.currentCount += amount;
        task.isCompleted = task.currentCount >= task.maxCount;
        // Fixed here, before `Receive` advances `currentTime`, so listeners learn whether the
        // round just completed was the last one.
        task.isLastTime = task.isCompleted && task.maxTime != -1 && task.currentTime >= task.maxTime;
        if (task.isCompleted)
        {
            task.currentReceivedState = AgreedButNotReceived;
            ReportCompleted(task.taskType);
        }

        Save();
        CheckSkinTask();
        return true;
    }

    /// <summary>Marks the reward of a complete task as taken. Returns false if there is no reward to take.</summary>
    public virtual bool Receive()
    {
        if (taskDataBase is not { } task) return false;
        if (task.currentReceivedState == AreadyFinish) return RefuseReward("[TaskBase][Received] 该任务已经全部完成，无法再继续:" + task.taskType);
        if (task.currentCount < task.maxCount) return RefuseReward("[TaskBase][Received] 该任务未完成");
        // The round advances before `AfterReceive`, which compares it with `maxTime`. The minimum
        // holds it at the limit: with `maxTime` 1, it stays at 1.
        if (task.maxCount != -1 && task.RefreshProgress() <= task.maxTime) task.currentTime = Math.Min(task.currentTime + 1, task.maxTime);
        AfterReceive();
        ResetCount();
        // Must follow `AfterReceive`, which has just set the state that is tested. With the skin
        // already owned, the task goes to its final state, from which no further progress is
        // accepted.
        if (task.currentReceivedState == HaveToReceive && IsAboutOwnedSkin) task.currentReceivedState = AreadyFinish;
        if (task.redDotCurrentNum > 0) task.redDotCurrentNum--;
        Save();
        // Listeners run last, when the count is back at 0 and the new state is saved.
        onTaskReturn?.Invoke(task.taskType, task.isLastTime, task.isCompleted, task.everyTimeGet);
        Log.Info("[TaskBase][Received] 已经领取任务: taskType = " + task.taskType);
        return true;
    }

    // Records that a reward was taken. `RefreshProgress` runs first, because it restarts the count on a new day only until `MarkReceivedNow` has run.
    public virtual void AfterReceive()
    {
        if (taskDataBase is not { } task) return;
        task.RefreshProgress();
        task.MarkReceivedNow();
        // A one-time task is finished at once. Otherwise, round 2 with `maxTime` 3 gives
        // `ALackOf`, which allows more progress, and round 3 gives `HaveToReceive`.
        task.currentReceivedState = task.isAOneTime ? AreadyFinish : task.maxTime == -1 || task.currentTime < task.maxTime ? ALackOf : HaveToReceive;
        // This type of task finds its level by a search, so it ends when the search returns none.
        if (task is { isAOneTime: false, taskType: TaskType.CustomsClearanceMostSimple }
            && LevelsButtonsController.Instance?.GetTheMostSimpleNotClearance(TaskType.CustomsClearanceMostSimple) == null)
            task.currentReceivedState = AreadyFinish;
    }

    public virtual void ResetCount()
    {
        if (taskDataBase is { } task) task.currentCount = 0;
    }

    public virtual void Save()
    {
        if (taskDataBase is not { } task) return;
        Store.SetInt(task.Key(CountKey), task.currentCount);
        Store.SetInt(task.Key(TimeKey), task.currentTime);
        task.Save();
    }

    /// <summary>Updates the task, because a new day may have begun.</summary>
    public void Refresh()
    {
        taskDataBase?.RefreshReceiveState();
        taskDataBase?.RefreshProgress();
    }

    /// <summary>Completes a task that asks for a skin if the player already has that skin.</summary>
    public void CheckSkinTask()
    {
        // The two excluded states mean that the reward was already taken, so an owned skin does
        // not offer it again. The count of 1 satisfies the check in `Receive` for a task whose
        // goal is 1.
        if (!IsAboutOwnedSkin || taskDataBase is not { currentReceivedState: not (AreadyFinish or HaveToReceive) } task) return;
        (task.currentReceivedState, task.currentCount) = (AgreedButNotReceived, 1);
        Save();
    }

    /// <summary>
    /// These two values stand for no particular level.
    /// </summary>
    private static bool IsAnyLevel(LevelInAppName level) => level is LevelInAppName.ComingSoon or LevelInAppName.ScoreMode;

    private static void ReportCompleted(TaskType type)
    {
        var scene = type switch
        {
            TaskType.BuyAssignSkin or TaskType.HowMuchHeartCount0 or TaskType.HowMuchHeartCount1 => "DespactioTaskTwoGetShow",
            TaskType.CustomsClearanceMostSimple or TaskType.PercentageClearance or TaskType.CompleteCheckpointGetCrown => "DespactioTaskThreeGetShow",
            _ => "",
        };
        if (scene.Length > 0) SongEventOffer.Report(EventsDataNames.Actions.UIShow, scene);
    }

    /// <summary>
    /// Logs the reason and returns false, so each check in `AddProgress` can leave in one
    /// statement.
    /// </summary>
    private bool Refuse(string reason)
    {
        CommonUtils.Log(reason, taskDataBase?.taskType);
        return false;
    }

    private static bool RefuseReward(string reason)
    {
        Log.Error(reason);
        return false;
    }
}
