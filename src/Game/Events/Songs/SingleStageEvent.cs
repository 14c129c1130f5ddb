using static Segno.Game.TaskType;

namespace Segno.Game;

/// <summary>An event whose tasks are all open from the start. It counts every video that is watched on its page.</summary>
public abstract class SingleStageEvent(EventKeys keys) : TaskEvent(keys)
{
    private readonly Dictionary<TaskType, TaskBase> runners = [];
    private int lastHeartsCount;

    /// <summary>The page is open: videos count for the task that asks for them.</summary>
    public bool watchVideoTaskArmed { get; private set; }

    /// <summary>The video that comes now is for a try of the event's level.</summary>
    public bool trialVideoPending { get; set; }

    public override IReadOnlyDictionary<TaskType, TaskBase> tasks => runners;

    private string CountedKey => Keys.CountedLevels + log;

    /// <summary>Opens the event. Nothing in the game does: a developer rehearses it.</summary>
    public void Initialize() => PluginManager.WhenReady(() => MethodInvoker.Instance.CallAfterFrames(_ => SetUp(), 0));

    /// <summary>Takes the song and the skin, and ends the event.</summary>
    public void ClaimFinalReward()
    {
        if (receivedState != TaskReceivedState.AgreedButNotReceived) return;
        GrantFinalRewards();
        MarkFinalRewardReceived();
    }

    /// <summary>The page comes or goes. A video that was asked for before and never came is forgotten.</summary>
    internal void SetPageOpen(bool isOpen)
    {
        watchVideoTaskArmed = isOpen;
        OnVideoCancelled();
    }

    /// <summary>Lends the event's level to whoever has still to win it.</summary>
    public override void ShowActivityLevel()
    {
        Lend();
        base.ShowActivityLevel();
    }

    /// <summary>The same, and starts it.</summary>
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

    protected override void OnLevelExit(LevelBase level)
    {
        base.OnLevelExit(level);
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
