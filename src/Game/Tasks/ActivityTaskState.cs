namespace Segno.Game;

/// <summary>A task of an activity: its goal, the player's progress, and the rewards that were taken today.</summary>
public sealed class ActivityTaskState
{
    public TaskType taskType;

    /// <summary>The amount that completes the task once.</summary>
    public int maxCount;
    public int currentCount;

    /// <summary>How many times a day the task gives its reward; -1 means no limit.</summary>
    public int maxTime;

    /// <summary>How many times the reward was taken today, but at least 1. Always 1 for a task without a daily limit.</summary>
    public int currentTime;
    public int everyTimeGet;

    /// <summary>The key of the task's text.</summary>
    public string info = "";

    // Whether the latest progress completed the task while `currentTime` was at the daily limit `maxTime`.
    public bool isLastTime;
    public bool isCompleted;

    /// <summary>Whether the task gives its reward only once, not every day.</summary>
    public bool isAOneTime;

    /// <summary>The level that counts for the task; <see cref="LevelInAppName.ComingSoon"/> stands for every level.</summary>
    public LevelInAppName assignLevel = LevelInAppName.ComingSoon;

    /// <summary>The skin that the task is about; <see cref="LineCustomizationNames.Line"/> means no skin.</summary>
    public LineCustomizationNames assignSkin;

    /// <summary>Falls from 1 to 0 when the first reward of the day is taken.</summary>
    public int redDotCurrentNum = 1;
    public TaskReceivedState currentReceivedState = TaskReceivedState.ALackOf;

    /// <summary>The part of the task's storage keys that stands for the activity.</summary>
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
    /// Makes the task available again if its rewards were used up on an earlier day, and returns its state. Always returns `AreadyFinish` for a task that
    /// gives its reward only once.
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
    /// Whether a reward of the task was taken today, by the local clock. A reward from a later day counts as well, in case the clock was set back.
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
