using static Segno.Game.TaskCategory;

namespace Segno.Game;

/// <summary>
/// The tasks that earn points, and the steps at which points earn rewards. Each of four lists offers its tasks one after another; two more tasks are
/// drawn each day.
/// </summary>
public sealed partial class TaskController : Singleton<TaskController>
{
    public const int MaxScore = 9700;

    // Added to the number of a daily task when its points have been taken.
    private const int Taken = 1000;

    private static readonly DateTime firstDay = new(2019, 10, 20, 2, 0, 0);

    private readonly List<ScoreData> scoreDataList = [];
    private readonly List<TaskItemData>[] taskItemLists = [[], [], [], [], [], []];

    /// <summary>The number of the current task in each category. `Taken` is added for daily tasks whose points were taken.</summary>
    public int[] taskIndex { get; } = [1, 1, 1, 1, 1, 1];

    public void Init()
    {
        LoadScore();
        LoadTasks();
        PluginManager.WhenReady(InitData);
    }

    public IReadOnlyList<ScoreData> GetScoreDataList() => scoreDataList;

    public ScoreData? GetScoreData(int id) => scoreDataList.Find(step => step.id == id);

    public TaskItemData? GetTaskItemData(int category, int id) =>
        category is >= (int)One and <= (int)Six ? taskItemLists[category - 1].Find(task => task.id == id) : null;

    /// <summary>Returns the current task of a category; null if its list has no more tasks.</summary>
    public TaskItemData? GetCurrentTask(TaskCategory category) => GetTaskItemData((int)category, taskIndex[(int)category - 1] % Taken);

    /// <summary>Whether the points of today's task have been taken.</summary>
    public bool IsTakenToday(TaskCategory category) => taskIndex[(int)category - 1] >= Taken;

    public void AddScore(int add) => SaveTaskScore(Math.Min(LoadTaskScore() + add, MaxScore));

    /// <summary>Marks the points of the current task as taken. The next task of the list follows; a daily task is done for the day.</summary>
    public void FinishTaskOne(int category)
    {
        if (category <= (int)Four)
        {
            SetTaskMainLineHappen(category, taskIndex[category - 1] + 1);
        }
        else
        {
            taskIndex[category - 1] += Taken;
            SaveTaskTodayHappen(taskIndex[4], taskIndex[5]);
        }
    }

    /// <summary>Gives the player the points of a finished task, once. Returns false if there are no points to take.</summary>
    public bool Claim(TaskCategory category)
    {
        if (IsTakenToday(category) || GetCurrentTask(category) is not { } task || GetTaskState(task) != TaskState.Finish) return false;
        AddScore(task.score);
        FinishTaskOne((int)category);
        return true;
    }

    /// <summary>
    /// Loads the numbers of the current tasks, and draws new daily tasks when the day has changed. The day changes at 2 a.m. in universal time; a
    /// clock that was set back does not change it.
    /// </summary>
    public void ResetTaskToday()
    {
        GetTaskMainLineHappen(out taskIndex[0], out taskIndex[1], out taskIndex[2], out taskIndex[3]);
        LoadTaskTodayHappen(out taskIndex[4], out taskIndex[5]);
        if (taskIndex[4] == 0 && taskIndex[5] == 0) DrawTasksOfDay();
        var day = Math.Max((int)(GameUtils.GetServerDate() - firstDay).TotalDays, 0);
        var daysSince = day - LoadTaskPassDay();
        if (daysSince > 0 || Daily.IsFromWrongClock(daysSince)) SaveTaskPassDay(day);
        if (daysSince <= 0) return;

        SaveTaskLevelPlayToday(0);
        SaveTaskDiamondToday(0);
        SaveTaskLevelReviveToday(0);
        SaveTaskCrownToday(0);
        DrawTasksOfDay();
    }

    /// <summary>Returns the first reached step whose rewards have not been taken yet; null if there is none.</summary>
    public ScoreData? GetWaitingStep()
    {
        var score = LoadTaskScore();
        return scoreDataList.TakeWhile(step => step.score <= score).FirstOrDefault(step => !IsAddTaskHaveGetScoreReward(step.id));
    }

    /// <summary>Gives the rewards of a reached step, once, and returns them.</summary>
    internal IReadOnlyList<(TaskReward Type, int Amount)> AddRewards(int id)
    {
        if (GetScoreData(id) is not { } step || LoadTaskScore() < step.score || IsAddTaskHaveGetScoreReward(id)) return [];
        (TaskReward Type, int Amount)[] due = [.. step.one.Select(static reward => reward.Due)];
        foreach (var (type, amount) in due) AddRewardOne(type, amount);
        AddTaskHaveGetScoreReward(id);
        return due;
    }

    public bool checkFinishNotGetReward() => GetWaitingStep() is not null;

    public bool checkHaveFinishTaskMain() => IsOneFinished(One, Two, Three, Four);

    public bool checkHaveFinishTaskToday() => IsOneFinished(Five, Six);

    /// <summary>
    /// Mode 1: the level is available like any other. Mode -1: the level is locked until the player takes the rewards of the step at `score` points;
    /// a `score` of 0 means that there is no such step.
    /// </summary>
    public void LevelIsCanPlayMode(LevelInAppName level, out int mode, out int score)
    {
        (mode, score) = (1, 0);
        if (LevelUnlockController.Instance.IsUnlocked(level) || !IsLevelInTaskSystem(level)) return;
        var step = scoreDataList.Find(step => step.one.Any(reward => reward.type == TaskReward.LevelCoin && reward.amount == (int)level));
        if (step is null) mode = -1;
        else if (!IsAddTaskHaveGetScoreReward(step.id)) (mode, score) = (-1, step.score);
    }

    public bool IsLevelInTaskSystem(LevelInAppName level) => !LevelsController.INSTANCE.levelsNotAddTaskSystem.Contains(level);

    // Levels are not granted here. After their step was taken, the menu offers them like any other level.
    internal void AddRewardOne(TaskReward type, int amount)
    {
        if (type is TaskReward.LevelCoin or TaskReward.LevelInApp) AddTaskLevelUnlcok(amount);
        else Rewards.Give(Rewards.KindOf(type), amount, EventsDataNames.CurrencyFields.ProduceSources.TaskSystem);
        if (type == TaskReward.Line) AddTaskSkinUnlcok(amount);
    }

    private void DrawTasksOfDay()
    {
        for (var i = 4; i < 6; i++) taskIndex[i] = Chance.Range(0, taskItemLists[i].Count) + 1;
        SaveTaskTodayHappen(taskIndex[4], taskIndex[5]);
    }

    private bool IsOneFinished(params ReadOnlySpan<TaskCategory> categories)
    {
        foreach (var category in categories)
            if (!IsTakenToday(category) && GetCurrentTask(category) is { } task && GetTaskState(task) == TaskState.Finish) return true;
        return false;
    }

    private void LoadScore()
    {
        foreach (var row in LocalModelManager.Instance.ScoreTask_Score.GetSortedBeans())
        {
            var (types, amounts) = (TextList.Numbers<int>(row.RewardType), TextList.Numbers<int>(row.RewardValue));
            var (backTypes, backAmounts) = (TextList.Numbers<int>(row.BackupType), TextList.Numbers<int>(row.BackupValue));
            var rewards = new List<ScoreDataOne>();
            for (var i = 0; i < types.Length; i++)
            {
                if (types[i] is { } type && amounts.ElementAtOrDefault(i) is { } amount)
                    rewards.Add(new(type == (int)TaskReward.LevelInApp ? TaskReward.LevelCoin : (TaskReward)type, amount,
                        (TaskReward)(backTypes.ElementAtOrDefault(i) ?? type), backAmounts.ElementAtOrDefault(i) ?? amount));
                else Log.Error($"Step {row.Id} of the score has a reward that cannot be read.");
            }

            scoreDataList.Add(new(row.Id, row.Score, rewards));
        }
    }

    private void LoadTasks()
    {
        var tables = LocalModelManager.Instance;
        Load(One, tables.ScoreTask_TaskOne.GetSortedBeans());
        Load(Two, tables.ScoreTask_TaskTwo.GetSortedBeans());
        Load(Three, tables.ScoreTask_TaskThree.GetSortedBeans());
        LoadCounted(Four, tables.ScoreTask_TaskFour.GetSortedBeans());
        LoadCounted(Five, tables.ScoreTask_TodayOne.GetSortedBeans());
        LoadCounted(Six, tables.ScoreTask_TodayTwo.GetSortedBeans());

        void Load(TaskCategory category, IEnumerable<LevelTaskBean> rows) =>
            taskItemLists[(int)category - 1]
                .AddRange(rows.Select(static row => new TaskItemData(row.Id, TaskSystem.Task.LevelPass, row.Level, row.Progress, row.Score)));

        void LoadCounted(TaskCategory category, IEnumerable<CountedTaskBean> rows) =>
            taskItemLists[(int)category - 1].AddRange(rows.Select(static row => new TaskItemData(row.Id, (TaskSystem.Task)row.Type, 0, row.Value, row.Score)));
    }
}
