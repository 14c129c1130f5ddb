using System.Globalization;
using static Segno.Game.TaskReceivedState;
using static Segno.Game.TaskType;

namespace Segno.Game;

/// <summary>
/// A row for a task of an event: its description, progress and pieces. A button takes the reward, and can also lead to an unfinished task.
/// </summary>
public abstract partial class TaskRow : Component
{
    private ActivityTaskState taskData = null!;
    private Action<TaskType>? onFinishedClick;

    protected abstract TaskEvent Event { get; }

    /// <summary>The icon of the pieces that the task gives.</summary>
    protected virtual Icon Piece => Icon.Piece;

    /// <summary>The format of the progress: {0} is the current count, {1} the required count.</summary>
    protected virtual string CountFormat => "({0}/{1})";

    /// <summary>Plays a video for the task.</summary>
    protected WatchVideoBtn watchVideoBtn { get; private set; } = null!;

    public void RefreshTaskData(ActivityTaskState task, Action<TaskType> onFinishedClick)
    {
        (taskData, this.onFinishedClick) = (task, onFinishedClick);
        var isOver = task.currentReceivedState is HaveToReceive or AreadyFinish;
        info.Content = Describe(task);
        // Move the texts farther apart if the description has two lines.
        var isLong = info.PreferredHeight > InfoHeight / 2 + 10;
        info.AtStart(TextPlace, isLong ? 24 : LinePlace);
        counts.Get<RowLayout>()!.AtStart(TextPlace, isLong ? -48 : -LinePlace);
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

    /// <summary>
    /// Whether the button of an unfinished task does something for the task, such as play its video or open the menu. If false, the button only takes
    /// the reward.
    /// </summary>
    protected abstract bool HasWay(TaskType type);

    /// <summary>Returns the level that the game chooses for the task; null for none.</summary>
    protected virtual LevelBase? FindLevel(TaskType type) =>
        type == CustomsClearanceMostSimple ? LevelsButtonsController.Instance?.GetTheMostSimpleNotClearance(type) : null;

    /// <summary>Returns the title of the level that last advanced the task; empty if the game chooses no level for the task.</summary>
    protected virtual string FindClearedTitle(TaskType type) => type == CustomsClearanceMostSimple ? Event.lastClearedLevelTitle : "";

    protected virtual void GoToLevel(TaskType type)
    {
        if (FindLevel(type).OrNull() is not { } level) return;
        if (LevelsButtonsController.CanPlay(level.LevelInAppName)) Event.ShowActivityLevel(level.LevelInAppName);
        else GoToLocked(level);
    }

    /// <summary>Called when the task's button leads to a locked level. By default, shows the level in the menu.</summary>
    protected virtual void GoToLocked(LevelBase level)
    {
        Event.ReturnToMenu();
        MainPanel.Instance?.ShowLevel(level.LevelInAppName, false);
    }

    protected virtual void Report(TaskType type, bool isClaim)
    {
        if (!HasWay(type)) return;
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
        var level = task.currentReceivedState == ALackOf ? FindLevel(task.taskType).OrNull()?.Title ?? "" : FindClearedTitle(task.taskType);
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
