/*
 * Turns table rows into medal objects. LoadMedal finds the row by id, converts it with ToMedalInfo
 * and attaches the converted task row; the controller calls it once for each row when it
 * initializes.
 */
namespace Segno.Game;

/// <summary>Reads the medals from their tables.</summary>
public static class LevelAchievementTable
{
    /// <summary>Returns the medal with this number, or null if the table has no such row.</summary>
    public static MedalInfo? LoadMedal(int id)
    {
        var tables = LocalModelManager.Instance;
        if (tables.LevelAchievement_LevelAchievement.GetBeanById(id) is not { } row) return null;
        var medal = ToMedalInfo(row);
        // The task row is optional: without it the medal is still returned, with an empty task
        // list.
        if (tables.LevelAchievement_LevelAchievementTask.GetBeanById(medal.TaskId) is { } task) medal.Tasks.Add(ToMedalTaskInfo(task));
        return medal;
    }

    /// <summary>
    /// Copies the columns as they are; level and reward lists stay text that the controller splits
    /// at "|" on each query.
    /// </summary>
    public static MedalInfo ToMedalInfo(LevelAchievement_LevelAchievement row) => new()
    {
        Id = row.Id,
        BadgePath = row.BadgePath,
        OpenMainAchievement = row.OpenMainAchievement,
        CorrespondLevels = row.CorrespondLevels,
        RewardIcon = row.RewardIcon,
        Reward = row.Reward,
        BadgeName = row.BadgeName,
        BadgeDescribe = row.BadgeDescribe,
        TaskId = row.TaskId,
    };

    public static MedalTaskInfo ToMedalTaskInfo(LevelAchievement_LevelAchievementTask row) => new(row.Id, row.Levels, row.LevelsState, row.TaskDescribeKey);
}
