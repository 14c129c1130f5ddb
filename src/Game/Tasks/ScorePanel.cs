namespace Segno.Game;

/// <summary>The page of the tasks, which earn points, and the road of rewards for these points.</summary>
public sealed partial class ScorePanel : UiAnimation
{
    private const int FramesToReveal = 10;

    private readonly List<TaskItem> taskItems = [];
    private bool isLoading;

    private static TaskController Tasks => TaskController.Instance;

    /// <summary>Refreshes all steps on the road of rewards, and the number of points, after the points have changed.</summary>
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

    /// <summary>Shows the reward of a step as taken.</summary>
    public void HaveRewardOne(int id) => taskItems.Find(item => item.GetScoreDataId() == id).OrNull()?.HaveReward();

    public void OnButtonMainArrowShow() => Unfold(mainBottomObj, true);

    public void OnButtonMainArrowHide() => Unfold(mainBottomObj, false);

    public void OnButtonTodayArrowShow() => Unfold(todayBottomObj, true);

    public void OnButtonTodayArrowHide() => Unfold(todayBottomObj, false);

    protected override void OnCreated()
    {
        base.OnCreated();
        isLoading = true;
        LoadingPage.Instance?.Show();
        scrollRect.SceneObject.IsActive = false;
        PluginManager.WhenReady(InitTasks);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Listen(video.OnVideoWatchSucces, OnExtraScore);
        Listen(OnHide, HideHandle);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        MethodInvoker.Instance.CallAfterFrames(SwitchToScoreMusic, 2);
    }

    protected override void OnDestroyed()
    {
        PluginManager.PluginManagerIsReadyEvent -= InitTasks;
        MethodInvoker.Instance.RemoveInvokedMethod(RevealList);
        EndLoading();
        base.OnDestroyed();
    }

    private void InitTasks()
    {
        Tasks.ResetTaskToday();
        AddTasks();
        // The road leads upwards, so the last step is added first.
        foreach (var step in Tasks.GetScoreDataList().Reverse())
        {
            var item = TaskItem.Make(scrollRect.Content.SceneObject);
            item.InitItem(step);
            taskItems.Add(item);
        }

        var front = scrollRect.Content.SceneObject.AddNode("Front");
        front.RectTransform.Stretch();
        front.Add<LayoutElement>(static element => element.IsIgnored = true);
        foreach (var (i, item) in taskItems.Index()) item.RaiseMarker(front, -(i + 0.5f) * TaskItem.StepHeight);

        Tasks.SetShowTaskSystemRedDot(true);
        CheckRedPoint();
        RedAniScoreMode.Instance?.CheckRedPoint();
        ShowScore();
        PlayOwnMusic();
        MethodInvoker.Instance.CallAfterFrames(RevealList, FramesToReveal);
    }

    private void RevealList(object[] args)
    {
        EndLoading();
        scrollRect.SceneObject.IsActive = true;
        // Scroll in the next frame, because the list has its size only after the next layout.
        After(0, ScrollToCurrentTask);
    }

    private void EndLoading()
    {
        if (isLoading) LoadingPage.Instance?.Hide();
        isLoading = false;
    }

    // Scrolls to the first step that needs at least as many points as the player has; to step 1 if there is none.
    private void ScrollToCurrentTask() =>
        goItem(Tasks.GetScoreDataList().FirstOrDefault(static step => step.score >= Tasks.LoadTaskScore())?.id ?? 1);

    private void goItem(int id)
    {
        if ((taskItems.Find(item => item.GetScoreDataId() == id).OrNull() ?? taskItems.FirstOrDefault()).OrNull() is not { } item) return;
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
