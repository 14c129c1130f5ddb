/*
 * Keeps the progress of the tasks in PlayerDataStore, as single values and as lists of numbers
 * joined by "-". The list methods go through ReadList and WriteList. The numbers of the current
 * tasks also live in taskIndex: the setters here change both copies, while the getters only return
 * the stored numbers, which ResetTaskToday puts into taskIndex. That load has to come before the
 * first change, because a setter writes neighbouring entries of taskIndex too.
 */
using System.Globalization;

namespace Segno.Game;

// Stored state of the tasks.
public sealed partial class TaskController
{
    /// <summary>
    /// The keys name saved data, so changing one makes the progress stored under it unreachable.
    /// </summary>
    private const string MainLineKey = "Task_MainLine_Happen";
    private const string TodayKey = "Task_Today_Happen";
    private const string StepsTakenKey = "Task_HaveGet_ScoreReward";
    private const string LevelsGivenKey = "Add_Task_Level_Unlock";
    private const string SkinsGivenKey = "Add_Task_Skin_Unlock";

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    public int LoadTaskScore() => Store.GetInt("TaskScore", 0);
    /// <summary>
    /// Stores the value as given; the limit of MaxScore is applied in AddScore.
    /// </summary>
    public void SaveTaskScore(int value) => Store.SetInt("TaskScore", value);
    public int GetTaskScoreHaveGet() => Store.GetInt("TaskScore_HaveGet", 0);
    public void SetTaskScoreHaveGet(int value) => Store.SetInt("TaskScore_HaveGet", value);

    public int LoadTaskLevelPlay() => Store.GetInt("TaskLevel_Play", 0);
    public void SaveTaskLevelPlay(int value) => Store.SetInt("TaskLevel_Play", value);
    public int LoadTaskLevelRevive() => Store.GetInt("TaskLevel_Revive", 0);
    public void SaveTaskLevelRevive(int value) => Store.SetInt("TaskLevel_Revive", value);

    /// <summary>
    /// ResetTaskToday sets the four counters of the day back to 0 when the day number has risen.
    /// </summary>
    public int LoadTaskLevelPlayToday() => Store.GetInt("TaskLevel_Play_Today", 0);
    public void SaveTaskLevelPlayToday(int value) => Store.SetInt("TaskLevel_Play_Today", value);
    public int LoadTaskLevelReviveToday() => Store.GetInt("TaskLevel_Revive_Today", 0);
    public void SaveTaskLevelReviveToday(int value) => Store.SetInt("TaskLevel_Revive_Today", value);
    public int LoadTaskDiamondToday() => Store.GetInt("TaskDiamond_Today", 0);
    public void SaveTaskDiamondToday(int value) => Store.SetInt("TaskDiamond_Today", value);
    public int LoadTaskCrownToday() => Store.GetInt("TaskCrown_Today", 0);
    public void SaveTaskCrownToday(int value) => Store.SetInt("TaskCrown_Today", value);
    /// <summary>
    /// The day number that ResetTaskToday last stored, counted in whole days from firstDay. The
    /// difference to the current number decides whether new tasks are drawn.
    /// </summary>
    public int LoadTaskPassDay() => Store.GetInt("Task_Pass_Day", 0);
    public void SaveTaskPassDay(int value) => Store.SetInt("Task_Pass_Day", value);

    /// <summary>
    /// The name of the level is part of the key, so renaming an enum member loses its stored
    /// progress.
    /// </summary>
    public int LoadTaskLevelProgress(LevelInAppName level) => Store.GetInt($"{level}_TaskLevel_Progress", 0);
    public void SaveTaskLevelProgress(LevelInAppName level, int percent) => Store.SetInt($"{level}_TaskLevel_Progress", percent);
    public bool LoadTaskLevelPerfect(LevelInAppName level) => Store.GetBool($"{level}_TaskLevel_Perfect", false);
    public void SaveTaskLevelPerfect(LevelInAppName level, bool value) => Store.SetBool($"{level}_TaskLevel_Perfect", value);

    /// <summary>Whether the player has visited the tasks.</summary>
    public bool IsShowTaskSystemRedDot() => Store.GetBool("Is_Show_TaskSystem_RedDot", false);
    public void SetShowTaskSystemRedDot(bool value) => Store.SetBool("Is_Show_TaskSystem_RedDot", value);

    /// <summary>
    /// Accepts only exactly four positive numbers: "3-1-2-5" gives 3, 1, 2, 5. With "3-0-2-5", or
    /// with an entry missing, all four lists start again at 1.
    /// </summary>
    public void GetTaskMainLineHappen(out int one, out int two, out int three, out int four) =>
        (one, two, three, four) = ReadList(MainLineKey) is [> 0 and var first, > 0 and var second, > 0 and var third, > 0 and var fourth]
            ? (first, second, third, fourth)
            : (1, 1, 1, 1);

    public void SetTaskMainLineHappen(int category, int id)
    {
        // Daily categories are ignored here, as SaveTaskTodayHappen stores them.
        if (category is < (int)TaskCategory.One or > (int)TaskCategory.Four) return;
        taskIndex[category - 1] = id;
        // Writes all four numbers, not just the changed one.
        WriteList(MainLineKey, taskIndex[..4]);
    }

    /// <summary>
    /// Anything but two numbers gives 0 and 0, on which ResetTaskToday draws new tasks.
    /// </summary>
    public void LoadTaskTodayHappen(out int one, out int two) => (one, two) = ReadList(TodayKey) is [var first, var second] ? (first, second) : (0, 0);

    /// <summary>
    /// A number of 1000 or more means that the points were taken: task 3 is then stored as 1003.
    /// </summary>
    public void SaveTaskTodayHappen(int one, int two)
    {
        (taskIndex[4], taskIndex[5]) = (one, two);
        WriteList(TodayKey, [one, two]);
    }

    /// <summary>
    /// AddRewards calls this after giving the rewards of a step, and its check of the same list
    /// prevents a second payout.
    /// </summary>
    public void AddTaskHaveGetScoreReward(int id) => AddTo(StepsTakenKey, id);
    public bool IsAddTaskHaveGetScoreReward(int id) => ReadList(StepsTakenKey).Contains(id);
    public void AddTaskLevelUnlcok(int level) => AddTo(LevelsGivenKey, level);
    public bool IsAddTaskLevelUnlock(int level) => ReadList(LevelsGivenKey).Contains(level);
    public void AddTaskSkinUnlcok(int skin) => AddTo(SkinsGivenKey, skin);
    public bool IsAddTaskSkinUnlock(int skin) => ReadList(SkinsGivenKey).Contains(skin);

    // Entries that cannot be read are skipped.
    private static int[] ReadList(string key) => [.. TextList.Numbers<int>(Store.GetString(key, ""), "-").OfType<int>()];

    /// <summary>
    /// The separator is also the minus sign, so a negative number would not survive being written
    /// and read back.
    /// </summary>
    private static void WriteList(string key, IEnumerable<int> numbers) =>
        Store.SetString(key, string.Join('-', numbers.Select(static number => number.ToString(CultureInfo.InvariantCulture))));

    /// <summary>
    /// Appends without looking for duplicates; a repeated number does not change what the Contains
    /// checks return.
    /// </summary>
    private static void AddTo(string key, int number) => WriteList(key, [.. ReadList(key), number]);
}
