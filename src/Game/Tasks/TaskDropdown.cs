using System.Globalization;

namespace Segno.Game;

/// <summary>
/// The current task of a category. A press on the row takes the points of a finished task. For an unfinished task it opens the menu, at the task's
/// level if there is one.
/// </summary>
public sealed partial class TaskDropdown : Component
{
    private TaskItemData? taskData;

    [Authored] public TaskCategory category;

    /// <summary>Updates the row to the current state of the task.</summary>
    public void FreshItem()
    {
        var tasks = TaskController.Instance;
        taskData = tasks.GetCurrentTask(category);
        var isTaken = tasks.IsTakenToday(category);
        var isFinished = taskData is not null && tasks.GetTaskState(taskData) == TaskState.Finish;
        RewardButton.SceneObject.IsActive = isFinished && !isTaken;
        GoButton.SceneObject.IsActive = taskData is not null && !isFinished && !isTaken;
        finishText.IsActive = isTaken;
        Write(taskData is null ? Translator.GetString("TaskText20") : tasks.GetTaskTitle(taskData), taskData?.score.ToString(CultureInfo.CurrentCulture) ?? "");
    }

    public void OnButtonReward()
    {
        var tasks = TaskController.Instance;
        if (!tasks.Claim(category)) return;
        FreshItem();
        if (GameController.Instance.GetPanel<ScorePanel>(GameState.SCORE_PANEL).OrNull() is { } panel)
        {
            panel.FreshTaskItems();
            panel.CheckRedPoint();
        }

        RedAniScoreMode.Instance?.CheckRedPoint();
        EventsSender.ReportTaskSystem(7, 10, tasks.LoadTaskScore());
    }

    public void OnButtonGo()
    {
        GameController.Instance.ChangeState(GameState.MENU);
        if (taskData is not null) GoTask(taskData);
    }

    /// <summary>Shows the level that a task is about, if there is one.</summary>
    public static void GoTask(TaskItemData task)
    {
        if (TaskController.Instance.GetLevel(task) is { } level) MainPanel.Instance?.ShowLevel(level, true);
    }

    protected override void Start()
    {
        Listen(Translator.LanguageChanged, _ => FreshItem());
        FreshItem();
    }
}
