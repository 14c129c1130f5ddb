namespace Segno.Game;

/// <summary>A medal with its task, as read from the tables.</summary>
public sealed record MedalInfo
{
    public int Id { get; init; }
    public string BadgePath { get; init; } = "";

    /// <summary>1 marks the medal for <see cref="LevelAchievementPanel"/>.</summary>
    public int OpenMainAchievement { get; init; }

    /// <summary>The numbers of the medal's levels, such as "31|21".</summary>
    public string CorrespondLevels { get; init; } = "";
    public string RewardIcon { get; init; } = "";

    /// <summary>A value of <see cref="AchRewardType"/> and an amount, such as "1|5".</summary>
    public string Reward { get; init; } = "";
    public string BadgeName { get; init; } = "";
    public string BadgeDescribe { get; init; } = "";

    /// <summary>The id of the task that the player must complete in each of the medal's levels.</summary>
    public int TaskId { get; init; }
    public List<MedalTaskInfo> Tasks { get; } = [];
}

/// <summary>The task of a medal: a condition that a level must meet.</summary>
public sealed record MedalTaskInfo(int Id, int Levels, int LevelsState, string TaskDescribeKey);
