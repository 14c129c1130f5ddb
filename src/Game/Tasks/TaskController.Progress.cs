/*
 * Turns the events of levels into saved counters, and reads these counters back as the progress of
 * tasks. `InitData` subscribes the handlers and resets the daily tasks. Each handler loads a
 * counter, changes it and saves it; those for ended runs and revives then refresh the red dot. No
 * progress is stored per task: `GetTaskValue` works it out from the counters on each call, and
 * `GetTaskState` compares the two numbers.
 */
using System.Globalization;
using static Segno.Game.TaskSystem.Task;

namespace Segno.Game;

// How runs advance the tasks.
public sealed partial class TaskController
{
    // The level whose song is free today; `LENGTH` if there is none.
    private static LevelInAppName SongOfDay
    {
        get
        {
            var name = ActivityController.Instance.GetRemoteSongLevelName();
            // The check comes first because `Enum.Parse` throws on an unknown name. Such a name
            // counts as no song.
            return Enum.IsDefined(typeof(LevelInAppName), name) ? Enum.Parse<LevelInAppName>(name) : LevelInAppName.LENGTH;
        }
    }

    public void InitData()
    {
        RegisterEvent();
        ResetTaskToday();
    }

    public void RegisterEvent()
    {
        // Removing a handler that is not there does nothing, so this makes repeated calls
        // harmless. Without it, a second call would count each start twice.
        UnRegisterEvent();
        LevelBase.LevelStarted += OnEventLevelStart;
        LevelBase.RunCounted += OnEventLevelEnd;
        LevelBase.RunCounted += OnEventLevelPercent;
        LevelBase.RunCounted += OnEventLevelCrown;
        LevelBase.LevelRevive += OnEventLevelRevive;
    }

    public void UnRegisterEvent()
    {
        LevelBase.LevelStarted -= OnEventLevelStart;
        LevelBase.RunCounted -= OnEventLevelEnd;
        LevelBase.RunCounted -= OnEventLevelPercent;
        LevelBase.RunCounted -= OnEventLevelCrown;
        LevelBase.LevelRevive -= OnEventLevelRevive;
    }

    /// <summary>
    /// The fields differ by goal: `LevelPass` has its level in `key` and the percentage in `value`,
    /// but `LevelPrefect` has its level in `value`. A best run of 37 for a goal of 50 gives 37 and
    /// 50.
    /// </summary>
    public void GetTaskValue(TaskItemData task, out int have, out int need) => (have, need) = task.task switch
    {
        LevelPass => (LoadTaskLevelProgress((LevelInAppName)task.key), task.value),
        LevelPassToday => (LoadTaskLevelProgress(SongOfDay), task.value),
        LevelPrefect => (LoadTaskLevelPerfect((LevelInAppName)task.value) ? 1 : 0, 1),
        LevelPrefectToday => (LoadTaskLevelPerfect(SongOfDay) ? 1 : 0, 1),
        Play => (LoadTaskLevelPlay(), task.value),
        PlayToday => (LoadTaskLevelPlayToday(), task.value),
        Revive => (LoadTaskLevelRevive(), task.value),
        ReviveToday => (LoadTaskLevelReviveToday(), task.value),
        DiamondToday => (LoadTaskDiamondToday(), task.value),
        CrownToday => (LoadTaskCrownToday(), task.value),
        Login => (1, 1),
        _ => (0, 0),
    };

    public TaskState GetTaskState(TaskItemData task)
    {
        GetTaskValue(task, out var have, out var need);
        // Reaching the goal exactly is enough: 49 of 50 is unfinished, 50 of 50 is finished.
        return have < need ? TaskState.Unfinish : TaskState.Finish;
    }

    public string GetTaskTitle(TaskItemData task)
    {
        // The key contains the number of the goal, such as `TaskText1` for `LevelPass`, so
        // renumbering the enumeration would select other texts. A goal added after `Login` also
        // needs the range below to be extended.
        var key = $"TaskText{(int)task.task}";
        return task.task switch
        {
            LevelPass => Translator.GetString(key, ["{0}", "{1}"], [TitleOf(task.key), task.value.ToString(CultureInfo.CurrentCulture)]),
            LevelPrefect => Translator.GetString(key, ["{0}"], [TitleOf(task.value)]),
            > Unknown and <= Login => Translator.GetCounted(key, task.value),
            _ => "Error State",
        };
    }

    /// <summary>Returns the level that a task is about; null for a task without a level.</summary>
    public LevelInAppName? GetLevel(TaskItemData task) => task.task switch
    {
        LevelPass => (LevelInAppName)task.key,
        LevelPrefect => (LevelInAppName)task.value,
        LevelPassToday or LevelPrefectToday when SongOfDay is not LevelInAppName.LENGTH and var song => song,
        _ => null,
    };

    /// <summary>Returns the title of a level, marked if it is a remix. Empty if the game does not contain the level.</summary>
    internal static string TitleOf(int level) =>
        LevelsController.INSTANCE.Level((LevelInAppName)level).OrNull() is { } found ? found.Title + (found.isRemix ? " Remix" : "") : "";

    /// <summary>
    /// Without a dot there is nothing to refresh, and a dot created later runs the same check from
    /// its `Start`.
    /// </summary>
    private static void CheckRedPoint() => RedAniScoreMode.Instance?.CheckRedPoint();

    private void OnEventLevelStart(LevelBase level)
    {
        SaveTaskLevelPlay(LoadTaskLevelPlay() + 1);
        SaveTaskLevelPlayToday(LoadTaskLevelPlayToday() + 1);
    }

    private void OnEventLevelEnd(LevelBase level)
    {
        // Only true is written, so a later run with mistakes does not take the result away.
        if (level.IsPerfectOnCurrentRun) SaveTaskLevelPerfect(level.LevelInAppName, true);
        CheckRedPoint();
    }

    private void OnEventLevelPercent(LevelBase level)
    {
        var percent = level.PercentInfo.ActualPercent;
        // Keeps the best run: with 60 saved, a run to 45 changes nothing and a run to 72 saves 72.
        if (percent > LoadTaskLevelProgress(level.LevelInAppName)) SaveTaskLevelProgress(level.LevelInAppName, percent);
        CheckRedPoint();
    }

    private void OnEventLevelCrown(LevelBase level)
    {
        SaveTaskDiamondToday(LoadTaskDiamondToday() + level.DiamontsSinceStart);
        // Diamonds count from unfinished runs too, but crowns need the whole level. A run to 80
        // percent with 5 diamonds and 2 crowns adds 5 and 0.
        if (level.PercentInfo.ActualPercent >= 100) SaveTaskCrownToday(LoadTaskCrownToday() + level.CurrentRunStarsCollected);
        CheckRedPoint();
    }

    private void OnEventLevelRevive(LevelBase level)
    {
        // The total and the daily count are separate, because `Revive` and `ReviveToday` each read
        // their own.
        SaveTaskLevelRevive(LoadTaskLevelRevive() + 1);
        SaveTaskLevelReviveToday(LoadTaskLevelReviveToday() + 1);
        CheckRedPoint();
    }
}
