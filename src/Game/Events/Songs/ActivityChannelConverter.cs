/*
 * Turns table rows into the records that song events run on. `FromId` finds the event row,
 * resolves its task numbers through `GetTaskRow` and `TaskFromRow`, and passes the list to
 * `RecordFromRow`, which adds the rewards. Each call reads the tables again and builds new
 * objects.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>A song event, as stored in the game's tables.</summary>
public sealed record ActivityTaskRecord(int specific, int order, int id, string name,
    bool isOpen, string stageTargets, int needMaxCount, string stagePageCounts,
    List<ActivityTaskState> tasks, LevelInAppName rewardLevel = ComingSoon, LineCustomizationNames rewardSkin = LineCustomizationNames.Line);

/// <summary>Reads the song events from the game's tables. The results are not cached.</summary>
public static class ActivityChannelConverter
{
    /// <summary>Stands for "no level". `DefaultSkin` stands for "no skin".</summary>
    public const LevelInAppName DefaultLevel = ComingSoon;
    public const LineCustomizationNames DefaultSkin = LineCustomizationNames.Line;

    private const int None = -1;

    /// <summary>
    /// Null if the event has no row. A null task number becomes 0, for which `GetTaskRow` returns
    /// null, and `OfType` drops such tasks, so the list can be shorter than `TaskArray`.
    /// </summary>
    public static ActivityTaskRecord? FromId(int id) => LocalModelManager.Instance.ActivityChannels_Activity.GetBeanById(id) is { } row
        ? RecordFromRow([.. TextList.Numbers<int>(row.TaskArray, ";|")
            .Select(static task => GetTaskRow(task ?? 0)).OfType<Activity_ActivityTask>().Select(TaskFromRow)],
            row)
        : null;

    /// <summary>Returns the row of a task, or null. The number of a task is also its <see cref="TaskType"/>.</summary>
    public static Activity_ActivityTask? GetTaskRow(int id) => id == 0 ? null : LocalModelManager.Instance.Activity_ActivityTask.GetBeanById(id);

    /// <summary>
    /// A level or skin of -1 becomes the default; other numbers are cast without checking that the
    /// enum defines them.
    /// </summary>
    public static ActivityTaskState TaskFromRow(Activity_ActivityTask row) => new()
    {
        taskType = (TaskType)row.Id,
        maxCount = row.MaxCount,
        maxTime = row.MaxTime,
        info = row.Info,
        isAOneTime = row.IsAOneTime != 0,
        everyTimeGet = row.EveryTimeGet,
        assignLevel = row.AssignLevelEnum == None ? DefaultLevel : (LevelInAppName)row.AssignLevelEnum,
        assignSkin = row.AssignSkin == None ? DefaultSkin : (LineCustomizationNames)row.AssignSkin,
    };

    public static ActivityTaskRecord RecordFromRow(List<ActivityTaskState> tasks, ActivityChannels_Activity row)
    {
        var record = new ActivityTaskRecord(row.Specific, row.Order, row.Id, row.Name,
            row.IsOpen == 1, row.NeedStageMaxCount, row.NeedMaxCount, row.PhaseDisplayCount, tasks);
        // Each entry is a kind and a number: "1,12;2,3" sets `rewardLevel` to 12 and `rewardSkin`
        // to 3. A later entry of the same kind replaces the earlier one, and unknown kinds or
        // entries with fewer than two numbers change nothing.
        foreach (var entry in TextList.Words(row.Reward, ";"))
        {
            record = TextList.Numbers<int>(entry, ",") switch
            {
                [1, var level, ..] => record with { rewardLevel = (LevelInAppName)(level ?? 0) },
                [2, var skin, ..] => record with { rewardSkin = (LineCustomizationNames)(skin ?? 0) },
                _ => record,
            };
        }

        return record;
    }
}
