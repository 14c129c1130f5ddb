namespace Segno.Game;

/// <summary>The page of the tasks: what to do for points, and the way up along which points bring rewards.</summary>
public sealed partial class ScorePanel : UiAnimation
{
    private readonly List<TaskItem> taskItems = [];

    private static TaskController Tasks => TaskController.Instance;

    /// <summary>The points have changed.</summary>
    public void FreshTaskItems()
    {
        foreach (var item in taskItems) item.FreshProgress();
        ShowScore();
    }

    public void CheckRedPoint()
    {
        mainRedDot.IsActive = Tasks.checkHaveFinishTaskMain();
        todayRedDot.IsActive = Tasks.checkHaveFinishTaskToday();
    }

    /// <summary>The reward of a step was taken.</summary>
    public void HaveRewardOne(int id) => taskItems.Find(item => item.GetScoreDataId() == id).OrNone()?.HaveReward();

    public void OnButtonMainArrowShow() => Unfold(mainBottomObj, true);

    public void OnButtonMainArrowHide() => Unfold(mainBottomObj, false);

    public void OnButtonTodayArrowShow() => Unfold(todayBottomObj, true);

    public void OnButtonTodayArrowHide() => Unfold(todayBottomObj, false);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!PluginManager.IsPluginManagerReady) LoadingPage.Instance?.Show();
        PluginManager.WhenReady(InitTasks);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Listen(video.OnVideoWatchSucces, OnExtraScore);
        Listen(OnHide, HideHandle);
        ScrollToCurrentTask();
    }

    protected override void OnDestroyed()
    {
        PluginManager.PluginManagerIsReadyEvent -= InitTasks;
        base.OnDestroyed();
    }

    private void InitTasks()
    {
        Tasks.ResetTaskToday();
        AddTasks();
        // The way leads upwards.
        foreach (var step in Tasks.GetScoreDataList().Reverse())
        {
            var item = TaskItem.Make(scrollRect.Content.SceneObject);
            item.InitItem(step);
            taskItems.Add(item);
        }

        LoadingPage.Instance?.Hide();
        Tasks.SetShowTaskSystemRedDot(true);
        CheckRedPoint();
        RedAniScoreMode.Instance?.CheckRedPoint();
        ShowScore();
        PlayOwnMusic();
    }

    // The step that the player has just reached or reaches next; the first one when all are reached.
    private void ScrollToCurrentTask() =>
        goItem(Tasks.GetScoreDataList().FirstOrDefault(static step => step.score >= Tasks.LoadTaskScore())?.id ?? 1);

    private void goItem(int id)
    {
        if ((taskItems.Find(item => item.GetScoreDataId() == id).OrNone() ?? taskItems.FirstOrDefault()).OrNone() is not { } item) return;
        scrollRect.NormalizedPosition = scrollRect.PositionFor(item.SceneObject.RectTransform);
    }

    private void OnExtraScore()
    {
        ScoreBuyWindow.IsActive = false;
        FreshTaskItems();
        RedAniScoreMode.Instance?.CheckRedPoint();
        EventsSender.ReportTaskSystem(7, 11, Tasks.LoadTaskScore());
    }
}
