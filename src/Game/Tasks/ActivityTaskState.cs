namespace Segno.Game;

/// <summary>A task of an activity: its goal, the player's progress, and how often it still pays today.</summary>
public sealed class ActivityTaskState
{
    public TaskType taskType;

    /// <summary>The amount that completes the task once.</summary>
    public int maxCount;
    public int currentCount;

    /// <summary>The number of times that the task pays each day; -1 means no limit.</summary>
    public int maxTime;

    /// <summary>How often the task has paid today, but at least 1. Always 1 for a task without a daily limit.</summary>
    public int currentTime;
    public int everyTimeGet;

    /// <summary>The key of the task's text.</summary>
    public string info = "";

    // `isCompleted` is whether the last progress has completed the task, and `isLastTime` whether `currentTime` had then also reached `maxTime`.
    public bool isLastTime;
    public bool isCompleted;

    /// <summary>Whether the task pays only once, not every day.</summary>
    public bool isAOneTime;

    /// <summary>The level that counts; <see cref="LevelInAppName.ComingSoon"/> stands for every level.</summary>
    public LevelInAppName assignLevel = LevelInAppName.ComingSoon;

    /// <summary>The skin that the task is about; <see cref="LineCustomizationNames.Line"/> means no skin.</summary>
    public LineCustomizationNames assignSkin;

    /// <summary>1 until the first reward of the day was taken.</summary>
    public int redDotCurrentNum = 1;
    public TaskReceivedState currentReceivedState = TaskReceivedState.ALackOf;

    /// <summary>The suffix of the activity, which is a part of every storage key.</summary>
    public string activityLog = "";

    private const string LastTime = "VZ_LastTimeReceived";
    private const string ReceivedState = "VZ_CurrentReceivedState";
    private const string RedDotNum = "VZ_CurrentRedDotCurrentNum";

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    private Daily DayOfReward => new(Key(LastTime));

    public void Initialize(string activityLog)
    {
        this.activityLog = activityLog;
        redDotCurrentNum = Store.GetInt(Key(RedDotNum), 1);
        RefreshReceiveState();
        RefreshProgress();
    }

    /// <summary>
    /// Makes the task available again if its rewards were used up on an earlier day, and returns its state. A task that pays only once always returns
    /// `AreadyFinish`.
    /// </summary>
    public TaskReceivedState RefreshReceiveState()
    {
        if (isAOneTime)
        {
            if (currentReceivedState == TaskReceivedState.HaveToReceive) currentReceivedState = TaskReceivedState.AreadyFinish;
            return TaskReceivedState.AreadyFinish;
        }

        if (currentReceivedState != TaskReceivedState.HaveToReceive) return currentReceivedState;
        if (!IsReceivedToday()) currentReceivedState = TaskReceivedState.ALackOf;
        Save();
        return currentReceivedState;
    }

    /// <summary>Returns <see cref="currentTime"/>, which starts again at 1 each day.</summary>
    public int RefreshProgress()
    {
        if (!IsReceivedToday()) currentTime = redDotCurrentNum = 1;
        return currentTime;
    }

    /// <summary>
    /// Whether the task has paid on this day of the local clock. A reward from a later day counts as well, in case the clock was set back.
    /// </summary>
    public bool IsReceivedToday() => !DayOfReward.IsDueAt(Clock.Now);

    public void MarkReceivedNow() => DayOfReward.TryTake(Clock.Now);

    public void Save()
    {
        Store.SetInt(Key(RedDotNum), redDotCurrentNum);
        Store.SetEnum(Key(ReceivedState), currentReceivedState);
    }

    public TaskReceivedState LoadReceivedState(string activityLog) =>
        Store.GetEnum(ReceivedState + activityLog + taskType, TaskReceivedState.ALackOf) is not TaskReceivedState.None and var state
            ? state
            : TaskReceivedState.ALackOf;

    internal string Key(string prefix) => prefix + activityLog + taskType;
}
