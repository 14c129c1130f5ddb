using static Segno.Game.TaskType;

namespace Segno.Game;

/// <summary>An event whose tasks are all available from the start.</summary>
public abstract class SingleStageEvent(EventKeys keys) : TaskEvent(keys)
{
    private readonly Dictionary<TaskType, TaskBase> runners = [];
    private int lastHeartsCount;

    /// <summary>Whether the event's page is open. Only then do videos count for the task that asks for them.</summary>
    public bool watchVideoTaskArmed { get; private set; }

    /// <summary>Whether the next video is for a trial of the event's level.</summary>
    public bool trialVideoPending { get; set; }

    public override IReadOnlyDictionary<TaskType, TaskBase> tasks => runners;

    private string CountedKey => Keys.CountedLevels + log;

    /// <summary>Opens the event. The game itself never does this; it is for developers.</summary>
    public void Initialize() => PluginManager.WhenReady(() => MethodInvoker.Instance.CallAfterFrames(_ => SetUp(), 0));

    /// <summary>Gives the player the song and the skin, and ends the event. Does nothing if this reward is not due.</summary>
    public void ClaimFinalReward()
    {
        if (receivedState != TaskReceivedState.AgreedButNotReceived) return;
        GrantFinalRewards();
        MarkFinalRewardReceived();
    }

    /// <summary>Called when the event's page opens or closes. Also resets <see cref="trialVideoPending"/>.</summary>
    internal void SetPageOpen(bool isOpen)
    {
        watchVideoTaskArmed = isOpen;
        OnVideoCancelled();
    }

    /// <summary>Focuses the event's level in the menu, and unlocks it temporarily if the player cannot play it otherwise.</summary>
    public override void ShowActivityLevel()
    {
        Lend();
        base.ShowActivityLevel();
    }

    /// <summary>
    /// Starts the event's level, or only focuses it if its content is not downloaded. Unlocks it temporarily if the player cannot play it otherwise.
    /// </summary>
    public void GoToEventLevel()
    {
        Lend();
        ShowActivityLevel(eventLevel);
    }

    internal override void Close()
    {
        base.Close();
        VideoAdManager.Instance.VideoSuccessEvent -= OnVideoCompleted;
        VideoAdManager.Instance.VideoFailEvent -= OnVideoCancelled;
        HeartsController.Instance.HeartsValueChanged -= OnHeartsChanged;
    }

    protected abstract void SetUp();

    protected void Open(ActivityTaskRecord record, string taskLog)
    {
        activityOpen = true;
        Load(record.needMaxCount);
        foreach (var state in record.tasks)
            if (state.taskType != UseHeart || HeartsController.Instance.IsHeartsMode) runners[state.taskType] = MakeRunner(state, taskLog);
        foreach (var task in runners.Values) task.Refresh();
        Subscribe();
        CheckRewardsOwned();
    }

    protected override void Subscribe()
    {
        base.Subscribe();
        VideoAdManager.Instance.VideoSuccessEvent += OnVideoCompleted;
        VideoAdManager.Instance.VideoFailEvent += OnVideoCancelled;
        HeartsController.Instance.HeartsValueChanged += OnHeartsChanged;
        lastHeartsCount = HeartsController.Instance.Hearts;
    }

    protected virtual void OnVideoCompleted()
    {
        if (trialVideoPending)
        {
            trialVideoPending = false;
            TrialVideoWatched.Raise();
        }
        else if (watchVideoTaskArmed)
        {
            AddTaskProgress(WatchTheVideo, 1);
            Save();
            TaskChanged.Raise(WatchTheVideo, false);
        }
    }

    protected virtual void OnVideoCancelled() => trialVideoPending = false;

    protected override void OnRunCounted(LevelBase level)
    {
        base.OnRunCounted(level);
        if (level.PercentInfo?.ActualPercent != 100) return;
        var counted = TextList.Words(Store.GetString(CountedKey, ""));
        var name = level.LevelInAppName.ToString();
        if (counted.Length < GetTask(CustomsClearance)?.maxCount && !counted.Contains(name) && AddTaskProgress(CustomsClearance, 1))
            Store.SetString(CountedKey, string.Join(',', [.. counted, name]));
    }

    protected override void OnTaskReturned(TaskType taskType, bool isLastTime, bool isCompleted, int everyTimeGet)
    {
        if (taskType == CustomsClearance) Store.SetString(CountedKey, "");
        base.OnTaskReturned(taskType, isLastTime, isCompleted, everyTimeGet);
    }

    private void Lend()
    {
        if (!LevelsButtonsController.CanPlay(eventLevel)) LevelUnlockController.Instance.UnlockTemporarily(eventLevel);
    }

    private void OnHeartsChanged(int hearts)
    {
        if (hearts < lastHeartsCount) AddTaskProgress(UseHeart, lastHeartsCount - hearts);
        lastHeartsCount = hearts;
    }
}
