namespace Segno.Game;

/// <summary>A task of an activity: what it asks for, how far the player has come, and how often it still pays today.</summary>
public sealed class ActivityTaskState
{
    public TaskType taskType;

    /// <summary>The amount that completes it once.</summary>
    public int maxCount;
    public int currentCount;

    /// <summary>How often a day it pays; -1 is no limit.</summary>
    public int maxTime;

    /// <summary>The time that is on its way today, from 1.</summary>
    public int currentTime;
    public int everyTimeGet;

    /// <summary>Key of its text.</summary>
    public string info = "";

    // What the last step has brought
    public bool isLastTime;
    public bool isCompleted;

    /// <summary>Paid once and for all.</summary>
    public bool isAOneTime;

    /// <summary><see cref="LevelInAppName.ComingSoon"/> is any.</summary>
    public LevelInAppName assignLevel = LevelInAppName.ComingSoon;

    /// <summary><see cref="LineCustomizationNames.Line"/> is none.</summary>
    public LineCustomizationNames assignSkin;

    /// <summary>1 until the first reward of the day.</summary>
    public int redDotCurrentNum = 1;
    public TaskReceivedState currentReceivedState = TaskReceivedState.ALackOf;

    /// <summary>The activity, as part of every stored key.</summary>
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

    /// <summary>Opens what was used up on an earlier day. A task that pays only once always counts as finished here.</summary>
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

    /// <summary>The time that is on its way, which begins anew each day.</summary>
    public int RefreshProgress()
    {
        if (!IsReceivedToday()) currentTime = redDotCurrentNum = 1;
        return currentTime;
    }

    /// <summary>It has paid on this day of the local clock, or on a later one from which the clock was set back.</summary>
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
