using System.Globalization;
using static Segno.Game.TaskReceivedState;
using static Segno.Game.TaskType;

namespace Segno.Game;

/// <summary>A task of an event: what to do, how far it is, what it brings, and the way there or the reward.</summary>
public abstract partial class TaskRow : Component
{
    private ActivityTaskState taskData = null!;
    private Action<TaskType>? onFinishedClick;

    protected abstract TaskEvent Event { get; }

    /// <summary>Its reward.</summary>
    protected virtual Icon Piece => Icon.Piece;

    /// <summary>Shows how much of the task is done, and how much there is to do.</summary>
    protected virtual string CountFormat => "({0}/{1})";

    /// <summary>Plays the video of a task.</summary>
    protected WatchVideoBtn watchVideoBtn { get; private set; } = null!;

    public void RefreshTaskData(ActivityTaskState task, Action<TaskType> onFinishedClick)
    {
        (taskData, this.onFinishedClick) = (task, onFinishedClick);
        var isOver = task.currentReceivedState is HaveToReceive or AreadyFinish;
        info.Content = Describe(task);
        num.Content = string.Format(CultureInfo.InvariantCulture, CountFormat, isOver ? task.maxCount : task.currentCount, task.maxCount);
        reward.Content = $"X{task.everyTimeGet}";
        ShowState(task.currentReceivedState);
    }

    public void OnClickButton()
    {
        if (Event.IsFinished()) onFinishedClick?.Invoke(taskData.taskType);
        else if (taskData.currentReceivedState == ALackOf) GoToTask(taskData.taskType);
        else if (taskData.currentReceivedState == AgreedButNotReceived) Claim(taskData.taskType);
    }

    // Any run counts for the other tasks: their button leads nowhere.
    protected virtual bool HasWay(TaskType type) => type is not (Checkpoint or CustomsClearance or CustomsAssignLevel);

    /// <summary>The level that the task asks for now.</summary>
    protected virtual LevelBase? FindLevel(TaskType type) =>
        type == CustomsClearanceMostSimple ? LevelsButtonsController.Instance?.GetTheMostSimpleNotClearance(type) : null;

    /// <summary>The level that has brought the task on.</summary>
    protected virtual string FindClearedTitle(TaskType type) => type == CustomsClearanceMostSimple ? Event.lastClearedLevelTitle : "";

    protected virtual void GoToLevel(TaskType type)
    {
        if (FindLevel(type).OrNone() is not { } level) return;
        if (LevelsButtonsController.CanPlay(level.LevelInAppName)) Event.ShowActivityLevel(level.LevelInAppName);
        else GoToLocked(level);
    }

    /// <summary>To a level that the player does not have yet.</summary>
    protected virtual void GoToLocked(LevelBase level)
    {
        Event.ReturnToMenu();
        MainPanel.Instance?.ShowLevel(level.LevelInAppName, false);
    }

    protected virtual void Report(TaskType type, bool isClaim)
    {
        var scene = type switch
        {
            WatchTheVideo => isClaim ? "task one receive" : "task one video",
            UseHeart => isClaim ? "two receive" : "task two go",
            BuyAssignSkin or Checkpoint => isClaim ? "three receive" : "three go",
            CustomsClearanceMostSimple or CustomsClearance => isClaim ? "task four receive" : "task four go",
            _ => "",
        };
        if (scene.Length > 0) EventsSender.EventNewActivityReport(EventsDataNames.Actions.ButtonClicked, "WorldCup " + scene);
    }

    private string Describe(ActivityTaskState task)
    {
        var level = task.currentReceivedState == ALackOf ? FindLevel(task.taskType).OrNone()?.Title ?? "" : FindClearedTitle(task.taskType);
        var name = task.taskType == BuyAssignSkin ? LineCustomizationController.Instance?.GetName(task.assignSkin, true) ?? "" : level;
        return name.Length > 0 ? Translator.GetString(task.info, ["{0}"], [name]) : Translator.GetCounted(task.info, task.maxCount);
    }

    private void GoToTask(TaskType type)
    {
        if (!HasWay(type)) return;
        switch (type)
        {
            case WatchTheVideo or WatchAD or WatchAD_3:
                if (Event.IsTargetReached()) return;
                watchVideoBtn.WatchVideo();
                break;
            case BuyAssignSkin:
                Event.BuySkinForTask(taskData.assignSkin);
                break;
            case CustomsClearanceMostSimple or CompleteCheckpointGetCrown or PercentageClearance:
                GoToLevel(type);
                break;
            default:
                Event.ReturnToMenu();
                break;
        }

        Report(type, isClaim: false);
    }

    private void Claim(TaskType type)
    {
        Event.ClaimTaskReward(type);
        Report(type, isClaim: true);
    }
}
